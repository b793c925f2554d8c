namespace Brightwin;

/// <summary>
/// Keeps windows back that nobody has asked for, such as a new level's or an offer, while the reels turn and until the win
/// on them has been told: its reason, its celebration, the count of the balance. A machine's own windows are marked with ofSpin.
/// </summary>
sealed class WaitForWin
{
    /// <summary>No win takes longer without a window of its own: something has gone wrong with it.</summary>
    const float Longest = 6;

    float? began;

    /// <summary>What opens in the frame of a tap is the player's own wish.</summary>
    public static bool IsAskedFor => Pointer.WasPressed || Pointer.WasReleased;

    /// <summary>The most urgent of these windows that may come up now, or null.</summary>
    public WindowAttributes? FirstFree(IEnumerable<WindowAttributes> inOrder)
    {
        var reels = ReelsManager.Instance;
        began = reels is { IsTellingWin: true } ? began ?? Time.Now : null;
        var waits = Time.Now - began < Longest || reels is { IsTurning: true };
        foreach (var turn in inOrder)
            if (!waits || turn.isAskedFor || IsOfSpin(turn)) return turn;
        return null;
    }

    static bool IsOfSpin(WindowAttributes turn) =>
        QConsts.IsOfWin(turn.priorityIndex) || turn.windowObject == null || turn.windowObject.Get<QueuedWindow>() is { ofSpin: true };

    /// <summary>A window has come up, for as long as it wants.</summary>
    public void BeginAnew() => began = null;
}
