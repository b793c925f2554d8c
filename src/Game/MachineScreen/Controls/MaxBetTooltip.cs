namespace Brightwin;

/// <summary>Says over the button for the highest bet, while the pointer rests on it, what a spin will then cost.</summary>
public sealed class MaxBetTooltip : Component
{
    public SceneObject tip;
    public Label betChangeToLabel, amountLabel;

    public void Setup(decimal target)
    {
        betChangeToLabel.shrinkToFit = true;
        amountLabel.text = Game.useMetricDisplay ? MetricSystem.Abbreviate(target, 3, maxValueWithoutAbbr: 1000) : target.InFull();
    }

    public void SetActive(bool shown) => tip.SetActive(shown);

    void OnHover(bool isOver)
    {
        var price = SlotMachine.Current.PlayPriceForBetLevel(SlotsEngine.Instance.HighestLastingBet());
        if (isOver) Setup(price);
        SetActive(isOver && !BetLock.Holds(challengeCounts: true) && price != SlotMachine.Current.currentPlayPrice);
    }

    void OnClick() => SetActive(false);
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
