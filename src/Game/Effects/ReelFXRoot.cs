namespace Brightwin;

/// <summary>Root of the effects on the reels.</summary>
public static class ReelFXRoot
{
    static readonly PerGame<bool> always = new(false);

    /// <summary>Debug switch: the later reels always show their anticipation.</summary>
    public static ref bool alwaysAnticipate => ref always.Value;
}
