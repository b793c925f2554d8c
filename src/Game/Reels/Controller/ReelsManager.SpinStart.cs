using System.Collections;

namespace Brightwin;

/// <summary>From the request for a spin to reels that turn.</summary>
public sealed partial class ReelsManager
{
    public SpinDirectionPattern[] spinDirectionsNormal = [new(), new()];
    public SpinDirectionPattern[] spinDirectionsFreespin = [new(), new(), new(), new()];

    /// <summary>A reel without any time left wouldn't wait for its turn to stop.</summary>
    const float LeastSpinTime = 0.001f;

    int currentPattern;

    /// <summary>Whether the spin that runs, or the one that began its set of respins, has hit a jackpot.</summary>
    public bool jackpotWonThisSet { get; private set; }

    /// <summary>The spin button: spins, or stops the reels that turn.</summary>
    public void SpinButtonPressed()
    {
        if (spinState == SpinState.Idle) slotsEngine.PlayerPressSpinButton();
        else StopButtonPressed();
    }

    /// <summary>One press for all that a game asks of its player: opens the chest, starts the free spins, collects what they have won, or else spins.</summary>
    public void SpinButtonPressedFromWeb()
    {
        var round = FreeSpinUI.Instance;
        var asked = round?.status switch
        {
            FreeSpinStatus.WaitingForUserChoice => Find.One<PrizeChest3DController>()?.treasureButton.Object,
            FreeSpinStatus.WaitingForUserToStartFreespins => round.freeSpinStartBar is { Running: true, buttonCollider: { Enabled: true } button } ? button.Object : null,
            FreeSpinStatus.InProgress or FreeSpinStatus.Ended => Find.Tagged("FreespinContinue"),
            _ => null,
        };
        if (asked is not null) Pointer.ClickByKey(asked);
        else if (round is null or { status: FreeSpinStatus.Disabled } && (slotsEngine.IsIdle || SlotMachine.Current.spinType == SpinType.NORMAL)) SpinButtonPressed();
    }

    /// <summary>The player wants to go on: the coins of the last win leave with its amount.</summary>
    internal void HurryWin()
    {
        if (!IsCallWaiting(nameof(WinPost))) return;
        CancelCalls(nameof(WinPost));
        WinPost();
    }

    IEnumerator OnSlotsEngine_SpinStarted()
    {
        HurryWin();
        (spinCancelled, allStopped, hasTurned, hasMoreToShow) = (false, false, false, null);
        Sound.StoppedTogether = 1;
        yield return StartRoutine(ActuallyDoSpinStart());
        if (hasTurned) yield break;

        // no reel will ever report that it has stopped: all are locked, or something has failed on the way
        SetSpinState(SpinState.EndOfSpin);
        ReportAllStopped();
    }

    IEnumerator ActuallyDoSpinStart()
    {
        Sound.PlaySpinButtonSound();
        // the press that resumes a saved spin would stop the one that the player has just begun
        CancelCalls(nameof(ResumeSpin));
        SetSpinState(SpinState.Windup);
        UnlockSymbols();
        WinBoxes.Instance?.ShowUnderneithSymbol(true);
        ReelWinCycler.Instance?.HideWinnings();
        yield return Wait.Seconds(0.1f);

        LockSymbols(false);
        RefreshLockedTopSymbols();
        yield return StartRoutine(currentmachineReelsHandler.DoWindUpSpecialAnimations());

        SetSpinStyle();
        SetSpinDirections();
        if (IsFreeSpinToken) FreeSpinUI.Instance?.UpdateFreeSpinsRemaining();
        (ReelsSpinning, ReelsWindingUp, nextReelToStop) = (0, 0, 0);
        extraWaitTimeAfterResults = 0;
        Telling.Forget();
        if (SlotMachine.Current.spinType != SpinType.RESPIN) jackpotWonThisSet = SlotMachine.Current.jackpotHit;
        CalculateSpinTimes();
        ReelFXTypeAnticipation.IsNewSpin = true;
        StartReels();
        yield return StartRoutine(currentmachineReelsHandler.OnSpinStart());

        Sound.PlaySpinSound(IsFreeSpinToken);
        NotificationCenter.Post(News.OnSpinStarted, this);
    }

    static bool IsFreeSpinToken => SlotMachine.Current.spinType == SpinType.FREESPIN;

    /// <summary>A round of free spins turns in the other style, and so do the respins in it.</summary>
    void SetSpinStyle()
    {
        if (SlotMachine.Current.spinType == SpinType.RESPIN) return;
        var usual = LevelManager.CurrentLevel.spinStyle;
        spinStyle = !IsFreeSpinToken ? usual : usual == SpinStyle.Staggered ? SpinStyle.Classic : SpinStyle.Staggered;
    }

    void SetSpinDirections()
    {
        if (currentmachineReelsHandler.SpinsBackward)
        {
            foreach (var reel in reels) reel.SetSpinDirection(-1);
            return;
        }

        var patterns = IsFreeSpinToken ? spinDirectionsFreespin : spinDirectionsNormal;
        if (++currentPattern >= patterns.Length) currentPattern = 0;
        foreach (var reel in reels) reel.SetSpinDirection(patterns.Length == 0 ? 1 : patterns[currentPattern].Of(reel.reelNumber));
    }

    /// <summary>Lets the next spin turn the reels as the first pattern says.</summary>
    public void ResetCurrentSpinPattern() => currentPattern = -1;

    /// <summary>A reel's time counts from the moment at which the one before it stops. Nobody waits for one that stands still.</summary>
    void CalculateSpinTimes()
    {
        var machine = SlotMachine.Current;
        var tense = machine.numFreespinSymbols + machine.numMinigameSymbols >= 2;
        var extras = tense ? animConfig.scatterSpinTimeIncrements : animConfig.normalSpinTimeIncrements;

        foreach (var reel in reels)
        {
            reel.PlayAnticipationEffects(false);
            var seconds = reel.reelNumber == 0 ? animConfig.spinTime : animConfig.spinTimeIncrement;
            seconds *= machine.reelSpinModifiers[reel.reelNumber].timeMultiplier * currentmachineReelsHandler.SpinTime;
            if (reel.reelNumber > 1 && !IsFreeSpinToken && extras.Length > 0) seconds += extras[Chance.Range(0, extras.Length)];
            reel.SetSpinTime(reel.reelNumber > 0 && IsStill(reel) ? LeastSpinTime : seconds);
        }
    }

    /// <summary>Lets all reels turn that aren't locked.</summary>
    void StartReels()
    {
        var machine = SlotMachine.Current;
        foreach (var reel in reels)
            if (machine.reelsLocked[reel.reelNumber]) reelFX?.Play<ReelFXTypeReelLock>(reel.reelNumber);

        var free = reels.Where(reel => !machine.reelsLocked[reel.reelNumber]).ToList();
        if (free.Count == 0) return;
        nextReelToStop = free[0].reelNumber;
        free[0].SetSpinTime(reels[0].GetSpinTime());

        foreach (var reel in free)
        {
            if (machine.nudging)
            {
                reel.Nudge(machine.reelNudgeSteps[reel.reelNumber], 0);
                HighlightNudge();
                SetSpinState(SpinState.Nudging);
            }
            else
            {
                reel.Spin();
                ReelsWindingUp++;
            }
        }
    }

    /// <summary>Marks the reels that are nudged, at once or some seconds later.</summary>
    public void HighlightNudgeReel(float delay)
    {
        if (delay > 0) CallLater(nameof(HighlightNudge), delay);
        else HighlightNudge();
    }

    void HighlightNudge()
    {
        currentmachineReelsHandler.HighlightNudge();
        WinBoxes.Instance?.Undarken();
        foreach (var reel in reels)
            if (SlotMachine.Current.reelNudgeSteps[reel.reelNumber] != 0) reelFX?.Play<ReelFXTypeNudge>(reel.reelNumber);
    }
}
