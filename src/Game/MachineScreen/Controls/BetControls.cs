namespace Brightwin;

/// <summary>Shows the bet of the machine screen and lets the player change it.</summary>
public sealed class BetControls : MonoSingleton<BetControls>
{
    static readonly PerGame<bool> tells = new(false);

    readonly List<string> texts = [];
    bool initialized, soundsEnabled;

    /// <summary>The one whose bet is shown: the next machine sets its own while this screen still stands.</summary>
    SlotMachine? machine;

    /// <summary>The value shown last.</summary>
    decimal lastBet;

    /// <summary>The label that shows the bet.</summary>
    public Label? betPopupLabel;

    public Button? buttonMinus, buttonPlus;

    /// <summary>The unlit digits behind a bet that is shown in segments, as on classic machines.</summary>
    public Label? betUnlitLabel;

    /// <summary>Played when another bet is shown.</summary>
    public WidgetTween? betHighlight1, betHighlight2;

    /// <summary>Comes up when the player changes the bet.</summary>
    public Panel? betChangedPanelActivate;

    /// <summary>Shows what a spin costs, not the bet per line.</summary>
    public bool displayMultipliedBets = true;

    /// <summary>What the bets of the ladder read like.</summary>
    public IReadOnlyList<string> betList => texts;

    /// <summary>Logs each bet that is shown, with the selected and the lowest one.</summary>
    public static ref bool debugLog => ref tells.Value;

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
        if (betPopupLabel == null || machine != Engine.machine) return;
        var bet = Shown(SlotsEngine.StakedBet);
        if (debugLog) Log.Error($"BetPopupList - SetText: {StoredText.Of(bet)}, {StoredText.Of(SlotsEngine.SelectedBet)}, {StoredText.Of(Economy.getBet(0))}");
        var text = Game.useMetricDisplay ? MetricSystem.Abbreviate(bet, maxValueWithoutAbbr: 1000) : bet.InFull();

        if (betPopupLabel.text != text && initialized)
        {
            PlayBetChangedEffect(betHighlight1);
            PlayBetChangedEffect(betHighlight2);
            if (soundsEnabled && bet != lastBet) PlayBetChangedSound(betRaised: bet > lastBet);
        }

        lastBet = bet;
        betPopupLabel.text = text;
    }

    /// <summary>Lights as many places behind the bet as it has.</summary>
    public void SetUnlitText()
    {
        if (betUnlitLabel == null)
        {
            Log.Error("Classics needs an unlit label, please add it!");
            return;
        }

        var shown = betPopupLabel?.text ?? "";
        var point = shown.IndexOf('.');
        betUnlitLabel.text = (point < 0 ? 0 : shown.Length - 1 - point) switch
        {
            4 => "00.0000",
            3 => "000.000",
            2 => "0000.00",
            _ => "000000",
        };
    }

    /// <summary>Lets a change of the bet be heard from now on.</summary>
    public void EnableSounds()
    {
        CancelCalls();
        soundsEnabled = true;
    }

    /// <summary>Follows a ladder that has changed.</summary>
    public void UpdateBetPopupChoices(bool selectMin)
    {
        MakeBetList();
        if (selectMin && texts.Count > 0 && betPopupLabel != null) betPopupLabel.text = texts[0];
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnBetSelectionChange, News.OnLineSelectionChange, "OnBetButtonLock", "OnBetButtonUnlock");

    // one step up and one down: a bet between two entries of the ladder falls to the lower one
    protected override void OnEnable()
    {
        machine = Engine.machine;
        Engine.SelectUnasked(() =>
        {
            Engine.IncrementBet(false);
            Engine.DecrementBet(false);
        });
        UpdateBetPopupChoices(true);
        SetText();
    }

    protected override void OnLateUpdate()
    {
        if (initialized) return;
        SetText();
        initialized = true;
        EnableSounds();
    }

    void OnBetSelectionChange() => SetText();

    void OnLineSelectionChange() => SetText();

    void OnBetButtonLock() => SetUsable(false);

    void OnBetButtonUnlock() => SetUsable(true);

    void SetUsable(bool usable)
    {
        if (buttonMinus != null) buttonMinus.interactable = usable;
        if (buttonPlus != null) buttonPlus.interactable = usable;
    }

    void TellChange()
    {
        NotificationCenter.Post(News.OnBetSelectionChange, this);
        if (betChangedPanelActivate is { Object.ActiveSelf: true }) UIChangeBetTipInfo.Instance?.Refresh();
        else betChangedPanelActivate?.Object.SetActive(true);
        ButtonAutoSpin.Instance?.CancelAutoSpin();
    }

    void MakeBetList()
    {
        texts.Clear();
        for (var i = 0; i < Economy.getBetCount(); i++) texts.Add(Shown(Economy.getBet(i)).InFull());
    }

    static void PlayBetChangedEffect(WidgetTween? highlight)
    {
        if (highlight == null) return;
        highlight.PlayForward();
        highlight.Reset();
    }

    static void PlayBetChangedSound(bool betRaised)
    {
        var sounds = SlotsSoundManager.controls;
        SlotsSoundManager.PlaySound(betRaised ? sounds.betRaised : sounds.betLowered, SoundCaps.Ui, false);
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
