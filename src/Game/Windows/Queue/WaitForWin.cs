namespace Brightwin;

/// <summary>
/// Keeps windows back that nobody has asked for, such as a new level's, an offer or a tournament's result, while the reels
/// turn and until their win has been told: its reason, its celebration, the count of the balance. They wait as well until a
/// collected reward has been counted, and until what flies off the reels has arrived. What tells of the win itself, and a machine's own windows, are marked with ofSpin. While
/// the scene changes none comes up, as it would go with the old scene, and none below the page about a machine or a dialog of
/// the device, where it might close by itself unseen.
/// </summary>
sealed class WaitForWin
{
    /// <summary>Once the spin is over no win takes longer without a window of its own: something has gone wrong with it.</summary>
    const float Longest = 6;

    /// <summary>Reels that wait for their last symbol take half of it, and two wheels above them or a count of many prizes the rest.</summary>
    const float LongestSpin = 30;

    (bool Turning, bool Playing, bool Telling) present;
    float began;
    long lastLook;

    /// <summary>The reels turn, or their win is still being told.</summary>
    public static bool IsSpinUntold => AreTurning || IsTelling;

    static bool IsTelling => WinTelling.IsOn || CurrencyStatView.CountsInSight || WinBoxes.IsCollecting;

    /// <summary>A collected reward's coins, and the balance that has come down for them, would stand over the next window, free spins' too.</summary>
    internal static bool IsBankOpen => CoinsEffectsManager.Instance is { coinEffectsStart: true };

    // the spin ends only with the prize that the player picks, and that waits for these windows
    internal static bool AreTurning => ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle }
        && FreeSpinUI.Instance is not { status: FreeSpinStatus.WaitingToShowChestPicker };

    /// <summary>What a tap opens is the player's own wish, but not a new level's window while he taps on STOP.</summary>
    public static bool IsAskedFor => Pointer.IsHeard;

    /// <summary>The most urgent of these windows that may come up now, or null.</summary>
    public WindowAttributes? FirstFree(IEnumerable<WindowAttributes> inOrder)
    {
        // the lobby takes some frames to begin the way into a machine
        if (TransitionUI.CoversScreen || MachineStateManager_03.Instance is { levelIsLoading: true }) return null;
        // over a machine's own game the player may take his time
        var now = (Turning: AreTurning, Playing: MiniGameManager.Instance is { IsOpen: true }, Telling: IsTelling);
        // who waits looks in every frame; after a pause, such as a window that was open, the time begins anew
        if (now != present || Time.Frame > lastLook + 1) (present, began) = (now, Time.Now);
        lastLook = Time.Frame;
        var waits = now.Playing || ((now.Turning || now.Telling) && Time.Now - began < (now.Turning ? LongestSpin : Longest));
        var isBankOpen = IsBankOpen;
        foreach (var turn in inOrder)
            if ((!isBankOpen || (IsWish(turn) && !IsOfSpin(turn))) && (waits ? IsPartOfSpin(turn) : !WaitsForRound(turn))) return turn;
        return null;
    }

    /// <summary>Nobody speaks between two free spins of a round either, however long it takes; so the next one can't wait for such a window.</summary>
    public static bool WaitsForRound(WindowAttributes turn) => FreeSpinUI.IsRoundPlaying && !IsPartOfSpin(turn);

    static bool IsPartOfSpin(WindowAttributes turn) => IsWish(turn) || IsOfSpin(turn);

    /// <summary>The player has tapped for it.</summary>
    public static bool IsWish(WindowAttributes turn) => turn.isAskedFor && turn.windowObject?.Get<QueuedWindow>() is not { unasked: true };

    static bool IsOfSpin(WindowAttributes turn) =>
        turn.windowObject == null || turn.windowObject.Get<QueuedWindow>() is { ofSpin: true };
}
