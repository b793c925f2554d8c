namespace Brightwin;

/// <summary>What the staff can switch on the reels of all machines, until the game closes.</summary>
public sealed class ReelTweaks
{
    /// <summary>A reel changes between its symbols and its drum only after the frame has been drawn.</summary>
    public bool hideMotionBlurAtEndOfFrame = true;

    public bool playCoinStackAnimation = true;

    /// <summary>A big win is paid and shown like any other.</summary>
    public bool sparesBigWinPopups;
}
