namespace Brightwin;

/// <summary>Keeps the win field alive: wishes luck while there is no win, and tells what each line pays.</summary>
public sealed class WinFieldShow : Component
{
    const float SecondsToInvite = 0.2f, Jump = 1.5f;

    /// <summary>From button to button beside the field.</summary>
    const float WidestJump = 630;

    /// <summary>The amount that the field shows; the other texts give way to it.</summary>
    public Label amount;

    /// <summary>Stands over the amount.</summary>
    public Label caption;

    /// <summary>Fills the field while there is no amount.</summary>
    public Label invitation;

    /// <summary>Flashes with every win.</summary>
    public TweenAlpha? flash;

    /// <summary>Lets the amount jump when it comes up.</summary>
    public TweenScale? pop;

    ReelWinCycler? cycler;

    /// <summary>False while the reels turn.</summary>
    bool waitsForPlayer = true, isSpinOver;

    /// <summary>The key of what the field wishes.</summary>
    string wished = "";

    /// <summary>Comes as soon as the last amount has faded away, which keeps its words until then.</summary>
    string? nextCaption;

    /// <summary>A win is shown on the reels, and greeted here as soon as its amount comes up.</summary>
    bool greetsAmount;

    /// <summary>The amount that the caption was last chosen for, while it tells of lines.</summary>
    string? explained;

    /// <summary>What the spin has paid that led to the last respins.</summary>
    decimal paidBeforeRespins;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinStarted, News.OnSpinEnded);

    protected override void OnStart()
    {
        cycler = ReelWinCycler.Instance;
        if (cycler == null) return;
        cycler.onAllWinsHighlighted.Add(ShowAllWins);
        cycler.onWinLineHighlighted.Add(Explain);
    }

    protected override void OnLateUpdate()
    {
        // SPIN doesn't answer before a window that is about to come, such as a new level's
        waitsForPlayer |= isSpinOver && AbstractWindowsManager.Instance is not { HoldsSpin: true };
        // what he has won comes first, and asks for itself if he has to choose
        var invites = waitsForPlayer && !FreeSpinUI.IsRoundOpen && ButtonAutoSpin.Instance is not { autoSpinActive: true };
        var wish = invites ? "spin_to_win" : "good_luck";
        if (wish != wished) invitation.text = Localization.Localize(wished = wish);
        caption.alpha = Math.Min(caption.alpha, amount.alpha);
        if (nextCaption is not null && explained is null && (amount.alpha == 0 || WinValueDisplay.Instance is { mainWinLabel.showingWin: true })) (caption.text, nextCaption) = (nextCaption, null);
        // both stand in the same place, so the invitation waits until the amount has faded away; so does the button that ends a celebration
        var isTaken = amount.alpha > 0 || WinTelling.Instance is { IsCelebrating: true };
        // a win that is known needs no luck, and what has given way to something else doesn't come back once the reels stop
        isTaken |= WinTelling.Instance is { isComing: true } || (invitation.alpha == 0 && ReelsManager.Instance?.GetSpinState() > ReelsManager.SpinState.Spin);
        // a mini game tells its sum before this field does
        isTaken |= MiniGameManager.Instance is { IsOpen: true };
        isTaken |= WinValueDisplay.Instance is { addition.IsPlaying: true, incrementWinLabel.showingWin: true } or { mainWinLabel.showingWin: true };
        invitation.alpha = isTaken ? 0 : Math.Min(1, invitation.alpha + Time.Delta / SecondsToInvite);
        // before a celebration the field still has the sum of the spins before
        if (greetsAmount && amount.alpha > 0 && WinTelling.Instance is not { IsCelebrating: true } && WinValueDisplay.Instance is not { IsAddingUp: true }) GreetAmount();
        // on the way to another machine the wins are no longer those of the current one
        if (explained is not null && !ReferenceEquals(explained, amount.text) && !SlotsEngine.Instance.IsEntering) Explain();
    }

    // a machine may have something to announce before its reels turn
    void OnSlotsEngine_SpinStarted() => waitsForPlayer = isSpinOver = false;

    void OnSpinStarted() => (greetsAmount, explained, nextCaption) = (false, null, Localization.Localize("win_upper"));

    void OnSpinEnded()
    {
        isSpinOver = true;
        if (SlotMachine.Current.spinType != SpinType.RESPIN) paidBeforeRespins = SlotMachine.Current.finalCreditPayout;
        // no line tells of itself after a last free spin that wins nothing, nor where all wins stay together, and the sum of the round comes up all the same
        if (cycler is { numberOfWins: 0 } || SlotMachine.Current.alwaysShowAllWins) explained ??= "";
    }

    void ShowAllWins()
    {
        greetsAmount = SlotMachine.Current.finalCreditPayout > 0;
        // where it is the only win it has no turn, nor has any before spins that are won; a lost board explains no sum
        if (LonePayer is not null || SlotMachine.Current.finalCreditPayout == 0) explained ??= "";
    }

    void GreetAmount()
    {
        greetsAmount = false;
        if (flash != null) flash.Replay();
        if (pop == null) return;
        var scale = Math.Clamp(WidestJump / Math.Max(amount.Measured.X, 1), 1, Jump);
        pop.from = new(scale, scale, 1);
        pop.Replay();
    }

    /// <summary>
    /// Says over the amount what it is for. What the player has gambled for since, or a wheel has multiplied, is more than the
    /// reels paid, and just a win.
    /// </summary>
    void Explain()
    {
        explained = amount.text;
        // a line of the last spin would not explain the sum of them all
        var (sum, words) = SeriesWon ?? (SlotMachine.Current.finalCreditPayout, WordsOfLine);
        caption.text = amount.text == sum.InFull() ? words : Localization.Localize("win_upper");
    }

    (decimal Sum, string Words)? SeriesWon
    {
        get
        {
            var spun = SlotMachine.Current;
            var isRespin = spun.spinType == SpinType.RESPIN;
            if (spun.HasWonSpins || (!isRespin && spun.spinType != SpinType.FREESPIN)) return null;
            var sum = spun.countsWithRound ? spun.totalFreespinPayout : spun.totalRespinPayout;
            // respins that a free spin has led to belong to its round
            var isOfRespins = isRespin && (spun.playsStreaks || !spun.countsWithRound);
            if (isOfRespins && sum == paidBeforeRespins) return null;
            return sum > spun.finalCreditPayout ? (sum, Localization.Localize(isOfRespins ? "all_respins_won" : "all_free_spins_won")) : null;
        }
    }

    /// <summary>Symbols that explain the whole sum, whatever else is lit beside them.</summary>
    ReelWinProperties? LonePayer =>
        SlotMachine.Current.finalCreditPayout is > 0 and var sum ? cycler?.Find(win => win is { lineNumber: 0, isWay: false } && win.pays == sum) : null;

    string WordsOfLine
    {
        get
        {
            var (machine, word) = (SlotMachine.Current, Localization.Localize("win_upper"));
            if (cycler is not { ReelWinPropCount: > 0 }) return word;
            var win = LonePayer ?? cycler.currentCyclingWin;
            var (pays, cells) = (win.pays, win.reelSymbolPos);
            // where wins stay together or only blink none has a turn, and one that isn't all would not explain the sum
            var haveTurns = !machine.alwaysShowAllWins && (!machine.waysPay || LevelManager.CurrentLevel.IsAnimated);
            if (pays <= 0 || (!haveTurns && pays != machine.finalCreditPayout)) return word;
            if (win.lineNumber == 0) return ReelsManager.Instance!.currentmachineReelsHandler.WordsOfPay(cells.Count, pays);
            // a number tells nothing where no line is drawn, or the pay table shows none
            var (key, number) = machine is { drawsWinLines: true, explainsLines: true }
                ? ("line_x_pays", machine.NumberOfLine(win.lineNumber - 1))
                : ("x_in_a_row_pay", cells.DistinctBy(static cell => cell.column).Count());
            return Localization.Format(key, number, pays.InFull());
        }
    }
}
