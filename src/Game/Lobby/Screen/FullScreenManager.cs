namespace Brightwin;

/// <summary>Gives the machine the whole screen.</summary>
public sealed class FullScreenManager : Component
{
    static readonly PerGame<bool> full = new(false);
    static readonly PerGame<bool> reelsHidden = new(false);

    public static bool isFullScreenView
    {
        get => full.Value;
        set => full.Value = value;
    }

    /// <summary>Whether the reels are hidden in this view.</summary>
    public static bool isHidingReels
    {
        get => reelsHidden.Value;
        set => reelsHidden.Value = value;
    }
}
