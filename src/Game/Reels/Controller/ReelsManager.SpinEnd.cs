using System.Collections;

namespace Brightwin;

/// <summary>Shows the wins of a spin that has been paid out, and holds the next one back until that is done.</summary>
public sealed partial class ReelsManager
{
    internal const string Ending = "ReelsManager.OnSlotsEngine_SpinEnded";

    /// <summary>Seconds from the win effects to the announcement of the win.</summary>
    public float winDelay = 1.3f;

    /// <summary>Seconds for which a win stands before a respin or a free spin follows.</summary>
    public float respinWaitTime = 2;

    /// <summary>Shows big wins before the win lines instead of after them.</summary>
    public bool bigWinBeforeResults;

    /// <summary>For so long the lines of a big win can be seen before its celebration covers them, and those of a win that respins begin with.</summary>
    const float SecondsOfLines = 1;

    /// <summary>For so long auto-spin lets the sum of a celebrated win stand, and the sign over a line across all reels.</summary>
    internal const float SecondsOfSum = 0.8f;

    /// <summary>The same as <see cref="winDelay"/> where the player waits for free spins that he has won.</summary>
    const float WinDelayBeforeRound = 0.7f;

    float extraWaitTimeAfterResults;

    /// <summary>When the wins of the last spin had been lit and celebrated.</summary>
    float shownAt;

    /// <summary>What the scene says of <see cref="respinWaitTime"/>.</summary>
    public float originalRespinWaitTime { get; private set; }

    public void SetRespinWaitTime(float seconds) => respinWaitTime = seconds;

    public void SetRespinWaitTimeToDefault() => respinWaitTime = originalRespinWaitTime;

    /// <summary>Holds the next spin back for some more seconds.</summary>
    public void AddExtraWaitTimeAfterResults(float seconds) => extraWaitTimeAfterResults += seconds;

    // the wins are shown by a routine of their own: should it fail, the next spin can begin all the same
    IEnumerator OnSlotsEngine_SpinEnded()
    {
        var spun = SlotMachine.Current;
        using var ending = slotsEngine.HoldSpin(Ending);
        Telling.Begin(spun);
        yield return StartRoutine(ShowWins());
        Telling.EndCelebration(spun);
        SlotsSoundManager.ResetGrenadeSound();
        SlotsSoundManager.ResetSoundSequences();
        if (spinState is SpinState.EndOfSpin or SpinState.Nudging) SetSpinState(SpinState.Idle);

        if (spun.finalCreditPayout > 0 && spun.HasWonSpins)
        {
            using var delay = slotsEngine.HoldSpin(Ending + ".delay");
            if (MachineReelsHandler.RespinsBegin || IsSignDue) yield return LetStandInSight();
            // counted frame by frame, this would end just after the next spin has asked to begin, which then waits for its next turn
            else if (!spinCancelled) yield return Wait.Seconds(respinWaitTime);
        }

        // a round of free spins holds the next bet back by itself while its total counts
        var endsInRound = isFreeSpin;
        // whatever has gone wrong with it, a win that isn't told by now never will be
        if (Telling.isComing && !IsCallWaiting(nameof(WinPost))) Telling.TellBalance();
        if (MachineReelsHandler.RespinsBegin) yield return AbstractWindowsManager.LetBeSeen(0);
        while (IsSignDue && WinTelling.IsOn) yield return null;
        Sound.BeginAnnouncement();
        NotificationCenter.Post(News.OnSpinEnded, this);
        // a round's own windows open by now: they wait for this end, not it for them
        for (var left = extraWaitTimeAfterResults; left > 0; left -= AbstractWindowsManager.CoversScene && !FreeSpinUI.IsWindowDue ? 0 : Time.Delta) yield return null;
        while (!endsInRound && IsNextBetInCount) yield return null;
    }

    /// <summary>Lets a win stand before respins or a sign. What greets a line across all reels makes way for that.</summary>
    IEnumerator LetStandInSight()
    {
        // a respin also waits for a window to be closed, but a round's own start window lies over the win
        for (var left = SecondsToStand; left > 0; left -= MachineReelsHandler.RespinsBegin && AbstractWindowsManager.CoversScene ? 0 : Time.Delta)
        {
            if (left <= FiveOfAKind.SecondsToLeave && IsSignDue) Find.One<FiveOfAKind>()?.GiveWay();
            yield return null;
        }
    }

    /// <summary>The end of the spin brings a sign that tells of spins to come.</summary>
    bool IsSignDue => currentmachineReelsHandler.AnnouncesNextSpin || FreeSpinUI.Instance is { HasAddedSpinsToTell: true };

    /// <summary>
    /// For so long a win stands before other spins follow. Who has stopped the reels is in a hurry, but has yet to read what a series
    /// of respins begins with, unless the machine lets it stand anyway.
    /// </summary>
    float SecondsToStand => !spinCancelled ? respinWaitTime : MachineReelsHandler.RespinsBegin ? SecondsOfLines - (Time.Now - shownAt) - extraWaitTimeAfterResults : 0;

    /// <summary>
    /// Auto-spin's next bet would go off while the balance counts up, which would then grow by less than the player was told. Coins land only
    /// after that bet, and in free time there is none.
    /// </summary>
    bool IsNextBetInCount => slotsEngine.HasState(SlotsEngine.State.AUTOSPIN | SlotsEngine.State.TURBOSPIN) && WinTelling.IsSpinWinUntold
        && !Telling.HasCoins && (CurrencyStatView.InSight?.IsBehind ?? BalanceComesBack) && SlotMachine.Current.IsNextSpinPaid && !SlotsEngine.IsSpinFree;

    /// <summary>The bars had given way to what a machine counts in its respins.</summary>
    bool BalanceComesBack => SlotMachine.Current.spinType == SpinType.RESPIN && !isFreeSpin;

    IEnumerator ShowWins()
    {
        for (var i = 0; i < 3; i++) yield return null;

        // an animated one would begin anew with the wins, and seem to be one of them
        var showsHeld = currentmachineReelsHandler.ShowsHeldSymbolsWithWin;
        if (!showsHeld) WinBoxes.Instance?.HideLocks();

        if (currentmachineReelsHandler.KeepsBoxesAtSpinEnd)
        {
            WinBoxes.Instance?.HideMisses();
        }
        else
        {
            WinBoxes.Instance?.ShowUnderneithSymbol(true);
            yield return null;
            WinBoxes.Instance?.HideOnlyCyclingWins(true);
            yield return Wait.Seconds(0.1f);
        }

        isPreHighlighting = false;
        var won = Telling.WinValue > 0;

        if (won && bigWinBeforeResults)
        {
            yield return StartRoutine(Telling.Celebrate());
            yield return Wait.Seconds(0.2f);
            Telling.DropCoins();
        }

        // a celebration counts up to the amount, which must not be known before
        var countsUp = won && !bigWinBeforeResults && (Telling.HasBigWinWindow || Telling.playingBigWinEffect || currentmachineReelsHandler.CountsWinItself);
        // over a lost board nothing but the sum of the series explains the celebration
        var hasLostLast = SlotMachine.Current is { spinType: SpinType.RESPIN, finalCreditPayout: 0 };
        if (!countsUp) Telling.ShowWinAmount();
        else if (SlotMachine.Current.spinType is SpinType.RESPIN or SpinType.BONUS && !hasLostLast) WinTelling.HandSumToCelebration();
        yield return StartRoutine(InSight(currentmachineReelsHandler.OnSpinEndedBeforeWinLine));

        HighlightWinningLines();
        yield return Wait.Seconds(0.08f);
        if (currentmachineReelsHandler.OnWinLinesLit() is { } beforeLock) yield return StartRoutine(beforeLock);

        if (showsHeld) LockSymbols(true);
        if (!currentmachineReelsHandler.HoldsBackFreeSpins)
        {
            UnlockSymbols();
            WinBoxes.Instance?.ClearLocks();
        }
        WinBoxes.Instance?.SynchronizeEffects();

        if (won)
        {
            var announcement = countsUp ? currentmachineReelsHandler.AnnounceWin() : null;
            if (!bigWinBeforeResults)
            {
                if (countsUp) yield return LetReasonBeSeen();
                if (announcement is not null) yield return StartRoutine(announcement);
                if (countsUp && hasLostLast) WinTelling.HandSumToCelebration();
                yield return StartRoutine(Telling.Celebrate());
                if (countsUp) Telling.ShowWinAmount();
                if (countsUp || Telling.HasFiveOfAKindWindow) LetStandInAutoSpin();
                Telling.DropCoins();
            }
            // the field names the sum only now
            if (spinCancelled && announcement is null) WinPost();
            else CallLater(nameof(WinPost), Math.Max(SlotMachine.Current.freespinFeatureTriggered ? WinDelayBeforeRound : winDelay, WinValueDisplay.Instance?.SecondsLeft ?? 0));
        }

        shownAt = Time.Now;
        if (!currentmachineReelsHandler.HoldsBackFreeSpins) LeadThroughFreeSpins();
        yield return StartRoutine(currentmachineReelsHandler.OnSpinEndedAfterWinLine());
    }

    /// <summary>Who opens a window over the lines of a win, however briefly, sees them once more before its celebration.</summary>
    IEnumerator LetReasonBeSeen()
    {
        var seconds = IsReasonSeen(SlotMachine.Current) ? 0 : SecondsOfLines;
        for (var left = seconds; left > 0 || AbstractWindowsManager.CoversScene; left = AbstractWindowsManager.CoversScene ? seconds : left - Time.Delta) yield return null;
    }

    /// <summary>
    /// The row of a jackpot has been seen before its celebration, and so has what the machine has told itself before the payout.
    /// </summary>
    bool IsReasonSeen(SlotMachine machine) =>
        (machine.jackpotHit && machine.finalCreditPayout == machine.jackpotCreditValue) || (Telling.isTold && machine.lineCreditValues.Total == 0);

    void LetStandInAutoSpin()
    {
        if (slotsEngine.HasState(SlotsEngine.State.AUTOSPIN | SlotsEngine.State.TURBOSPIN)) AddExtraWaitTimeAfterResults(SecondsOfSum);
    }

    void HighlightWinningLines()
    {
        ReelWinCycler.Instance?.ShowWinnings();
        if (SlotMachine.Current.waysPay) DoWaysPayWinEffecs();
        else currentmachineReelsHandler.DoStandardLineWinEffects();
        if (slotsEngine.debugShowAllSymbols) HighlightBoard();
    }

    /// <summary>Puts a box over every cell, for a look at all symbols.</summary>
    void HighlightBoard()
    {
        var cells =
            from reel in reels
            from row in Enumerable.Range(0, SlotMachine.Current.ReelHeight(reel.reelNumber))
            select new SymbolCoordinates(reel.reelNumber, row);
        ReelWinCycler.Instance?.AddWinProperty([.. cells], new(0, 1, 1), false, "", 0, true);
    }

    /// <summary>The player's win counts from here on.</summary>
    void WinPost()
    {
        Telling.TellBalance();
        currentmachineReelsHandler.WinPost();
        NotificationCenter.Post(News.OnPlayerWin, this);
        if (isFreeSpin && !currentmachineReelsHandler.HoldsBackFreeSpins) FreeSpinUI.Instance?.UpdateFreeSpinsText(areSpinsTold: false);
    }

    /// <summary>A feature that has held the free spins back is over: they begin, go on or end. Without any the bars come back, and the balance counts.</summary>
    public void OnRespinDelayedFinished()
    {
        if (isFreeSpin && SlotMachine.Current.NextToken() == SpinType.FREESPIN)
        {
            FreeSpinUI.Instance?.ResumeRound();
            return;
        }
        if (!isFreeSpin)
        {
            FreeSpinUI.ShowControls();
            FreeSpinUI.Instance?.ReleaseBalance(SlotMachine.Current.finalCreditPayout);
        }
        LeadThroughFreeSpins();
    }

    /// <summary>Ends the round with its last spin, and opens one that the spin has triggered.</summary>
    void LeadThroughFreeSpins()
    {
        if (isFreeSpin && !SlotMachine.Current.HasWonSpins) FreeSpinUI.Instance?.EndFreeSpin();
        if (SlotMachine.Current.freespinFeatureTriggered) FreeSpinUI.Instance?.ShowFreeSpinWindow();
    }
}
