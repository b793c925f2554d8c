using System.Numerics;

namespace Brightwin;

/// <summary>Finds the reel that something belongs to: the one above it, or that of the effect above it.</summary>
static class ReelAbove
{
    public static Reel? Find(Component it)
    {
        if (it.Object.GetAbove<Reel>() is { } reel) return reel;
        if (it.Object.GetAbove<ReelFXType>() is { } effect && ReelsManager.Instance is { } manager) return manager.reels.ElementAtOrDefault(effect.reelNumber);
        return null;
    }

    public static void ReportMissing(Component it)
    {
        Log.Error($"AnchorToReelPosition: {it.Object.Path} - Reel not found, needs to be a child of a Reel or targetReel must be set manually, through code.");
        it.Enabled = false;
    }
}

/// <summary>Covers a reel.</summary>
public sealed class StretchToReel : Component
{
    public Reel? targetReel;

    /// <summary>Its width counts as the reel's height; empty = the nearest panel above.</summary>
    public Panel? clipPanel;

    public StretchDimensions stretchToDimensions;

    /// <summary>Takes the height of the reel's background, not that of its rows.</summary>
    public bool useReelColumnHeight;

    /// <summary>Needs no reel, for all are equally large.</summary>
    public bool useWithoutReel;

    public enum StretchDimensions { Both, Horizontal, Vertical }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    float ReelHeight
    {
        get
        {
            if (useReelColumnHeight || Level.reelsPerLine > 0) return Level.reelColumnBGHeight;
            return clipPanel is { clip.Z: > 0 } panel ? panel.clip.Z : Level.symbolSpacing * SlotsEngine.Instance.machine.numberOfRows;
        }
    }

    public void SetTargetReel(int reelNumber) => targetReel = ReelsManager.Instance!.reels[reelNumber];

    protected override void OnStart()
    {
        if (clipPanel == null) clipPanel = Object.GetAbove<Panel>();
        if (targetReel == null) targetReel = ReelAbove.Find(this);
        if (targetReel != null || useWithoutReel) Stretch();
        else ReelAbove.ReportMissing(this);
    }

    void Stretch()
    {
        if (stretchToDimensions == StretchDimensions.Horizontal) return;
        var width = stretchToDimensions == StretchDimensions.Both ? Level.reelColumnBGWidth : Object.LocalScale.X;
        Object.LocalScale = new Vector3(width, ReelHeight, 1);
    }
}
