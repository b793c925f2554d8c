namespace Brightwin;

/// <summary>Shows the bet of the machine screen and lets the player change it.</summary>
public sealed class BetControls : MonoSingleton<BetControls>
{
    readonly List<string> texts = [];
    bool initialized;

    /// <summary>The value shown last.</summary>
    decimal lastBet;

    /// <summary>The label that shows the bet.</summary>
    public Label? betPopupLabel;

    public Button? buttonMinus, buttonPlus;

    /// <summary>Played when another bet is shown.</summary>
    public WidgetTween? betHighlight1;

    /// <summary>Shows what a spin costs, not the bet per line.</summary>
    public bool displayMultipliedBets = true;

    /// <summary>What the bets of the ladder read like.</summary>
    public IReadOnlyList<string> betList => texts;

    static SlotsEngine Engine => SlotsEngine.Instance;

    public void BetPlusButton()
    {
        Engine.IncrementBet(false);
        TellChange();
    }

    public void BetMinusButton()
    {
        Engine.DecrementBet(false);
        TellChange();
    }

    /// <summary>Shows the current bet.</summary>
    public void SetText()
    {
        if (betPopupLabel == null) return;
        var bet = Shown(SlotsEngine.betLevelSelection);
        var text = Game.useMetricDisplay ? MetricSystem.Abbreviate(bet, maxValueWithoutAbbr: 1000) : bet.ToString(Game.numberFormatInt);

        if (betPopupLabel.text != text && initialized)
        {
            PlayBetChangedEffect();
            if (bet != lastBet) PlayBetChangedSound(betRaised: bet > lastBet);
        }

        lastBet = bet;
        betPopupLabel.text = text;
    }

    /// <summary>Follows a ladder that has changed.</summary>
    public void UpdateBetPopupChoices(bool selectMin)
    {
        MakeBetList();
        if (selectMin && texts.Count > 0 && betPopupLabel != null) betPopupLabel.text = texts[0];
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, "OnBetSelectionChange");

    // one step up and one down: a bet between two entries of the ladder falls to the lower one
    protected override void OnEnable()
    {
        Engine.IncrementBet(false);
        Engine.DecrementBet(false);
        UpdateBetPopupChoices(true);
        SetText();
    }

    protected override void OnLateUpdate()
    {
        if (initialized) return;
        SetText();
        initialized = true;
    }

    void OnBetSelectionChange() => SetText();

    void TellChange()
    {
        NotificationCenter.Post("OnBetSelectionChange", this);
        ButtonAutoSpin.Instance?.CancelAutoSpin();
    }

    void MakeBetList()
    {
        texts.Clear();
        for (var i = 0; i < Economy.getBetCount(); i++) texts.Add(Shown(Economy.getBet(i)).ToString(Game.numberFormatInt));
    }

    void PlayBetChangedEffect()
    {
        if (betHighlight1 == null) return;
        betHighlight1.PlayForward();
        betHighlight1.Reset();
    }

    static void PlayBetChangedSound(bool betRaised)
    {
        var sounds = SlotsSoundManager.controls;
        SlotsSoundManager.PlaySound(betRaised ? sounds.betRaised : sounds.betLowered, "UI", false);
    }

    decimal Shown(decimal betLevel) => displayMultipliedBets ? Engine.machine.PlayPriceForBetLevel(betLevel) : betLevel;
}

/// <summary>One of the two buttons that change the bet.</summary>
public sealed class BetPlusMinusButton : Component
{
    public enum PlusOrMinus { Plus, Minus }

    public PlusOrMinus plusOrMinus;

    void OnClick()
    {
        if (plusOrMinus == PlusOrMinus.Minus) BetControls.Instance?.BetMinusButton();
        else BetControls.Instance?.BetPlusButton();
    }
}
