namespace Brightwin;

/// <summary>The way of a spin from the request to the payout, and on to the next one.</summary>
public sealed partial class SlotsEngine
{
    const float SecondsToNextSpin = 0.8f, SecondsAfterNudge = 1.2f, SecondsToRetry = 0.1f;
    const int MostFailuresInRow = 3;

    /// <summary>Who lets the next spin wait in place of a payment.</summary>
    internal static readonly QuestionTable<SlotsEngine> suppliers = new("the next spin is supplied");

    internal static readonly QuestionTable freeSpins = new("spins are free");

    enum SpinProgress { None, Drawn, Seen, Stopped }

    /// <summary>How far the spin has come that isn't paid out yet.</summary>
    SpinProgress progress;

    /// <summary>How often the machine has failed at the waiting spin of a round.</summary>
    int failuresInRow;

    /// <summary>Requests for a spin since the game began, refused ones included.</summary>
    public int currentSpin { get; private set; }

    /// <summary>The player's credits before he paid for the spin, which may have been at an earlier visit.</summary>
    public decimal cachedCredits { get; private set; }

    /// <summary>Price paid for the spin; 0 when it was free.</summary>
    public decimal creditsSpentThisSpin { get; private set; }

    /// <summary>The player doesn't pay for his spins now. One that has come back stays what it was, whatever has begun or ended meanwhile.</summary>
    public static bool IsSpinFree => Instance.IsResuming ? Instance.HasResumedGiven : freeSpins.IsTrue();

    /// <summary>Experience symbols that the reels have stopped on. They count, though a wild may take their place afterwards.</summary>
    public int landedExperienceSymbols { get; private set; }

    /// <summary>Whether the spin started by itself.</summary>
    public bool isAutoSpinning { get; private set; }

    /// <summary>Whether the next spin has to wait: for an overlay, the way into a machine, or what lies over the reels, a window or a dialog of the device.</summary>
    public bool IsHeldBack => HasState(State.OVERLAY) || IsEntering
        || (SpinScreen.reelsStand.IsTrue() && (Native.CoversGame || AbstractWindowsManager.Instance is { HoldsSpin: true }));

    public void PlayerPressSpinButton()
    {
        if (state is State.IDLE or State.AUTOSPIN or State.TURBOSPIN) Spin();
    }

    public void PlayerToggleAutospinButton(bool on) => Toggle(State.AUTOSPIN, on);

    /// <summary>Spins follow each other as in auto-spin; a machine may heed the difference.</summary>
    public void PlayerToggleTurbospinButton(bool on) => Toggle(State.TURBOSPIN, on);

    public decimal GetLastWinPoints() => machine.finalCreditPayout;

    /// <summary>Ends auto-spin. A respin or a round of free spins goes on.</summary>
    public void CancelAutoAndPending()
    {
        ClearState(State.AUTOSPIN);
        ClearState(State.TURBOSPIN);
        if (!HasState(State.RESPIN)) CancelPending();
    }

    void CancelPending()
    {
        CancelCalls();
        Raceway.CancelCalls();
    }

    /// <summary>Calls off the spin that would start by itself next.</summary>
    public void CancelSpinInvoke() => CancelCalls(nameof(Spin));

    /// <summary>Lets auto-spin go on after a bonus that has ended without the round of free spins that it waits for.</summary>
    public void ResumeAutoSpin()
    {
        if (HasState(State.AUTOSPIN | State.TURBOSPIN)) SpinIn(SecondsToNextSpin);
    }

    void Toggle(State how, bool on)
    {
        NotificationCenter.Post(on ? News.OnAutoSpinStart : News.OnAutoSpinEnd);
        if (on)
        {
            SetState(how);
            Spin();
            return;
        }

        CancelAutoAndPending();
        // the bet's buttons go by the state, which was still that of auto-spin when its end was told
        NotificationCenter.Post(News.CheckStatus);
    }

    /// <summary>Starts a spin, if the controller is free and a spin waits or can be paid.</summary>
    internal void Spin()
    {
        currentSpin++;
        var held = IsHeldBack;
        if (held && HasState(Continuing)) SpinIn(SecondsToRetry);
        if (held || (state & ~Continuing) != 0) return;

        TurnToNextSpin();
        if (machine.NextToken() == SpinType.NONE) SupplyToken();
        // it keeps its bet until it has been told, even if its end gives the player his own back
        FollowWaitingSpin();

        if (machine.NextToken() != SpinType.NONE) StartSpin();
        else if (HasState(State.AUTOSPIN | State.TURBOSPIN)) NotificationCenter.Post(News.OnSlotsEngine_CancelAutospin, this);
    }

    void TurnToNextSpin()
    {
        creditsSpentThisSpin = 0;
        FollowWaitingSpin();
    }

    void SupplyToken()
    {
        if (!suppliers.IsTrueOf(this)) PayForToken();
    }

    void StartSpin()
    {
        if (Draw(machine)) NotificationCenter.Post(News.OnSlotsEngine_SpinStarted, this);
    }

    /// <summary>Books the next waiting spin and works out its result; false when the machine fails.</summary>
    bool Draw(SlotMachine spun)
    {
        // what earlier spins have promised for it has been seen, and another visit would lack it; so may its result have been, before the program was killed
        var drawn = spun.owesNextSpin || spun.numbers.IsNextKnown ? SpinProgress.Seen : SpinProgress.Drawn;

        SetState(State.SPINNING);
        spinStart.Run(this, spun);
        if (!spun.isNextCounted) spinCounted.Run(this, spun);

        spun.numbers.Begin();
        if (!Try(spun.RunMachineReelsSpinning))
        {
            GiveSpinBack(spun);
            KeepRoundGoing(spun, out var isDropped);
            if (isDropped) TellSpinEnded(this, spun);
            return false;
        }

        progress = drawn;
        spun.numbers.EndDraws();
        resultDrawn.Run(this, spun);
        return true;
    }

    /// <summary>A machine that can't draw its result or work out its payout leaves the spin waiting, and stored if it was paid.</summary>
    void GiveSpinBack(SlotMachine spun)
    {
        spun.ReturnToken();
        // the machine may fail at these numbers, or at what it remembers, as often as they come back
        UnfinishedSpin.KeepOrigin(spun.storedAs, null);
        spun.numbers.SettleNext();
        ClearState(State.SPINNING | State.RESPIN);
        if (HasState(Continuing)) NotificationCenter.Post(News.OnSlotsEngine_CancelAutospin, this);
        CancelAutoAndPending();
    }

    /// <summary>
    /// Within a round the player has no button for a spin that was given back, so it comes again by itself. One that keeps
    /// failing is dropped, for the round must come to its end.
    /// </summary>
    void KeepRoundGoing(SlotMachine spun, out bool isDropped)
    {
        isDropped = false;
        if (playsUnseen || spun.spinType is not (SpinType.FREESPIN or SpinType.RESPIN)) return;

        failuresInRow = (failuresInRow + 1) % MostFailuresInRow;
        isDropped = failuresInRow == 0;
        if (isDropped) spun.DropToken();
        if (!spun.HasWonSpins) return;

        SetState(State.RESPIN);
        SpinIn(SecondsToNextSpin);
    }

    /// <summary>
    /// Whatever shows the first of what was drawn calls this: mostly a reel that stops, on some machines a wild or a symbol that comes
    /// before. From now on the spin counts, however the player leaves.
    /// </summary>
    public void ResultIsSeen()
    {
        AwaitResultOnDisk();
        if (progress == SpinProgress.Drawn) progress = SpinProgress.Seen;
    }

    /// <summary>The reels presentation calls this when every reel has come to rest.</summary>
    public void ReelsStopped()
    {
        if (IsEntering) return;
        StopReels();
        NotificationCenter.Post(News.OnSlotsEngine_Postspin, this);
    }

    void StopReels()
    {
        if (progress != SpinProgress.None) progress = SpinProgress.Stopped;
        landedExperienceSymbols = machine.CountLanded(SlotMachine.SYMBOL_XP);
        TryPart(SpinPart.Stop, machine.RunMachineReelsStopped);
    }

    /// <summary>The reels presentation calls this when its animations after the spin are over: the spin is paid out.</summary>
    public void PostspinFinished()
    {
        if (HasState(State.SPINNING) && !IsEntering) Settle(machine);
    }

    /// <summary>Pays the spin out and books it; false when the machine fails.</summary>
    bool Settle(SlotMachine spun)
    {
        SetState(State.REDEEMING);
        ClearState(State.SPINNING);
        var isWorkedOut = TryPart(SpinPart.Payout, spun.RunMachinePayout);
        progress = SpinProgress.None;

        if (isWorkedOut)
        {
            failuresInRow = 0;
            spinEnd.Run(this, spun);
            if (spun == machine) GoOn();
        }
        else
        {
            GiveSpinBack(spun);
            KeepRoundGoing(spun, out _);
            TellSpinEnded(this, spun);
        }

        ClearState(State.REDEEMING);
        return isWorkedOut;
    }

    /// <summary>
    /// Lets the next spin come by itself during auto-spin, respins and free spins; a round of free spins starts its
    /// first spin on its own.
    /// </summary>
    void GoOn()
    {
        ClearState(State.RESPIN);
        var next = machine.NextToken();
        if (next == SpinType.RESPIN || (next == SpinType.FREESPIN && machine.spinType == SpinType.FREESPIN)) SetState(State.RESPIN);
        if (!HasState(Continuing) || machine.freespinFeatureTriggered) return;
        SpinIn(machine.nudging && machine.finalCreditPayout > 0 ? SecondsAfterNudge : SecondsToNextSpin);
    }

    void SpinIn(float seconds)
    {
        if (!IsCallWaiting(nameof(Spin))) CallLater(nameof(Spin), seconds);
    }
}
