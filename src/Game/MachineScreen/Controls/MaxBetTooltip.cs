namespace Brightwin;

/// <summary>Says over the button for the highest bet, while the pointer rests on it, what a spin will then cost.</summary>
public sealed class MaxBetTooltip : Component
{
    bool hovered;

    public SceneObject tip;
    public Label betChangeToLabel, amountLabel;

    public void Setup(decimal target)
    {
        betChangeToLabel.shrinkToFit = true;
        amountLabel.text = Game.useMetricDisplay ? MetricSystem.Abbreviate(target, 3, maxValueWithoutAbbr: 1000) : target.InFull();
    }

    public void SetActive(bool shown) => tip.SetActive(shown);

    // spins go on under a pointer that rests
    protected override void OnUpdate()
    {
        if (hovered) Show();
    }

    void OnHover(bool isOver)
    {
        hovered = isOver;
        if (isOver) Show();
        else SetActive(false);
    }

    void OnClick() => OnHover(false);

    // a button that goes isn't told when the pointer leaves its place
    protected override void OnDisable() => OnHover(false);

    void Show()
    {
        var price = SlotMachine.Current.PlayPriceForBetLevel(SlotsEngine.Instance.HighestLastingBet());
        Setup(price);
        // the hint that the highest bet is too dear stands in the same place
        var hasRoom = GameControlUI.Instance?.notCreditsMaxBetPrompt is not { Active: true };
        SetActive(hasRoom && !BetLock.Holds(challengeCounts: true) && price != SlotMachine.Current.currentPlayPrice);
    }
}

/// <summary>Selects the highest bet that the player can pay.</summary>
public sealed class ButtonSetBestBet : Component
{
    void OnClick()
    {
        SlotsEngine.Instance.SetHighestAffordableBet(false);
        BetControls.Instance?.SetText();
    }
}
