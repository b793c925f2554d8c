namespace Brightwin;

/// <summary>Stretches its object to the size of a reel.</summary>
public sealed class StretchToReel : ReelOfObject
{
    public enum Dimensions { Both, Horizontal, Vertical }

    /// <summary>Cuts the reel off; empty = the one around the object.</summary>
    public Panel? clipPanel;

    /// <summary>Horizontal leaves the size as it is.</summary>
    public Dimensions stretchToDimensions;

    /// <summary>Takes the height of the reel's background, not that of its rows.</summary>
    public bool useReelColumnHeight;

    /// <summary>All reels are alike, so that it can do without one.</summary>
    public bool useWithoutReel;

    static LevelDefinition Level => LevelManager.CurrentLevel;

    float ReelHeight => useReelColumnHeight || Level.stretchesToColumn ? Level.reelColumnBGHeight
        : clipPanel is { clip.Z: > 0 and var room } ? room
        : Level.symbolSpacing * SlotMachine.Current.numberOfRows;

    protected override void OnStart()
    {
        if (clipPanel == null) clipPanel = Object.GetAbove<Panel>();
        if (FindReel() || useWithoutReel) Stretch();
        else GiveUp();
    }

    void Stretch()
    {
        if (stretchToDimensions == Dimensions.Both) Object.LocalScale = new(Level.reelColumnBGWidth, ReelHeight, 1);
        else if (stretchToDimensions == Dimensions.Vertical) Object.LocalScale = new(Object.LocalScale.X, ReelHeight, 1);
    }
}
