using System.Collections;

namespace Brightwin;

/// <summary>How the reels come to rest: one after another by themselves, or at once when the player wants it.</summary>
public sealed partial class ReelsManager
{
    static readonly PerGame<bool> cascadeStop = new(true);
    static readonly PerGame<bool> bounceOnCancel = new(true);
    static readonly PerGame<float> cancelBounce = new(0.0625f);

    /// <summary>For so long the symbols stand once nothing covers them any more.</summary>
    const float SecondsOfSymbols = 0.6f;

    /// <summary>A window that the player opens from another comes up sooner after that.</summary>
    const float SecondsBetweenWindows = 0.3f;

    bool stopQueued, hasTurned, allStopped;
    bool? hasMoreToShow;
    int nextReelToStop;

    /// <summary>Whether reels that the player stops fall one in each frame and not all together.</summary>
    public static ref bool cascadeStopOnSpinCancel => ref cascadeStop.Value;

    public static ref bool secondaryMotionOnSpinCancel => ref bounceOnCancel.Value;

    public static ref float spinCancelSecondaryMotionStrength => ref cancelBounce.Value;

    /// <summary>Whether the player has stopped the reels of this spin.</summary>
    public bool spinCancelled { get; private set; }

    /// <summary>True from the moment at which all reels turn to the end of the spin.</summary>
    public bool isPreHighlighting { get; private set; }

    public int ReelsSpinning { get; private set; }

    public int ReelsWindingUp { get; private set; }

    /// <summary>
    /// Something lies over the reels, and this spin has more to show than lines, which stay lit: it waits until that is closed. Any other
    /// ends behind it.
    /// </summary>
    public bool IsMissed => AbstractWindowsManager.CoversScene && (hasMoreToShow ??= SlotMachine.Current.bringsMoreThanLines);

    /// <summary>Waits until the player looks at the reels again. He may have gone on to the next window, so whoever waits asks <see cref="IsMissed"/> once more.</summary>
    internal static IEnumerator AwaitPlayer() => AbstractWindowsManager.LetBeSeen(SecondsBetweenWindows);

    /// <summary>Leaves the board as it has landed for so long, and on while a window that came up meanwhile covers it.</summary>
    public IEnumerator LetBoardBeSeen(float seconds)
    {
        yield return Wait.Seconds(seconds);
        while (IsMissed) yield return AwaitPlayer();
    }

    /// <summary>Leaves a sign up until the player has seen it for so long at a stretch: a window may have come over it and gone meanwhile.</summary>
    public IEnumerator LetSignBeRead(float seconds)
    {
        for (var ends = Time.Now + seconds; Time.Now < ends;)
        {
            yield return null;
            if (IsMissed) ends = Time.Now + seconds;
        }
    }

    /// <summary>Runs after the last reel has come to rest, before the spin controller hears of it.</summary>
    public Func<IEnumerator>? preReelStoppedAnims { get; set; }

    public int GetReelsSpinning() => ReelsSpinning;

    /// <summary>The only reel whose time counts down.</summary>
    public int GetNextReelToStop() => nextReelToStop;

    /// <summary>Stops all reels that turn. While they wind up they can't be stopped yet: it then happens right after.</summary>
    public void StopButtonPressed()
    {
        if (spinCancelled || slotsEngine.HasState(SlotsEngine.State.AUTOSPIN)) return;
        if (spinState == SpinState.Windup) stopQueued = true;
        if (spinState is not (SpinState.Spin or SpinState.EndOfSpin)) return;

        spinCancelled = true;
        Sound.StoppedTogether = reels.Count(reel => reel.GetReelState() == Reel.ReelState.spinning && !IsStill(reel));
        NotificationCenter.Post(News.OnSpinCancelled, this);
        Sound.EndSpinSound();
        StartRoutine(StopReels());
    }

    IEnumerator StopReels()
    {
        foreach (var reel in reels)
        {
            if (reel.GetReelState() != Reel.ReelState.spinning) continue;
            reel.Stop();
            if (cascadeStopOnSpinCancel) yield return null;
        }
    }

    /// <summary>A reel has ended its wind-up.</summary>
    public void OnReelsFinishedWindUp()
    {
        if (--ReelsWindingUp <= 0) SetSpinState(SpinState.Spin);
    }

    /// <summary>A reel begins to stop: the next one counts its time from now on.</summary>
    public void OnReelsStopping(int reelNumber)
    {
        if (spinState == SpinState.Spin)
        {
            SetSpinState(SpinState.EndOfSpin);
            Sound.LeaveWordToReels();
        }
        ShowLockedJackpots(reelNumber);
        currentmachineReelsHandler.OnReelStop(reelNumber + 1);
        StartRoutine(TellOrnaments(reelNumber + 1));

        var next = Array.FindIndex(SlotMachine.Current.reelsLocked, reelNumber + 1, locked => !locked);
        if (next < 0)
        {
            Sound.CalmSpinSound();
            return;
        }
        nextReelToStop = next;
        reels[next].PlayAnticipationEffects(true);
    }

    /// <summary>They may let something fly from its cells, which has to be seen.</summary>
    IEnumerator TellOrnaments(int stopping)
    {
        while (IsMissed) yield return AwaitPlayer();
        NotificationCenter.Post(News.OnEngineReelStopping, this, new() { ["reel"] = stopping });
    }

    /// <summary>A reel has begun to move or has come to rest.</summary>
    public void ReelChangedSpinningState(bool isAnimating)
    {
        hasTurned |= isAnimating;
        ReelsSpinning = Math.Max(0, ReelsSpinning + (isAnimating ? 1 : -1));
        if (ReelsSpinning == SlotMachine.Current.numberOfReels) isPreHighlighting = true;
        if (ReelsSpinning == 0) ReportAllStopped();
    }

    void ReportAllStopped()
    {
        if (allStopped) return;
        allStopped = true;
        StartRoutine(AllReelsHaveStopped());
    }

    IEnumerator AllReelsHaveStopped()
    {
        Sound.EndSpinSound();
        currentmachineReelsHandler.EndTension();
        stopQueued = false;
        slotsEngine.ResultIsSeen();
        // whatever is won, collected or begins comes in sight, after the symbols that have brought it
        var isMissed = IsMissed;
        // there is nothing left to stop, however long it takes
        if (isMissed || preReelStoppedAnims is not null) NotificationCenter.Post(News.OnSpinStateChanged, this);
        while (IsMissed) yield return AbstractWindowsManager.LetBeSeen(SecondsOfSymbols);
        if (preReelStoppedAnims is { } last) yield return StartRoutine(InSight(last));

        // some features are earned only now
        if (hasMoreToShow == false) hasMoreToShow = null;
        slotsEngine.ReelsStopped();
        SlotsSoundManager.reels.StopSpinLongerLoop();
        NotificationCenter.Post(News.OnSpinStateChanged, this);
    }
}
