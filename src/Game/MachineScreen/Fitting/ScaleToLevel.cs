using System.Numerics;

namespace Brightwin;

/// <summary>Takes its object's size from the machine, once.</summary>
public abstract class ScaleToLevel : Component
{
    protected static LevelDefinition Level => LevelManager.CurrentLevel;

    protected abstract Vector3 Size { get; }

    protected override void OnStart() => Object.LocalScale = Size;
}

/// <summary>As large as the background of a reel.</summary>
public sealed class ScaleToReelColumnBG : ScaleToLevel
{
    protected override Vector3 Size => new(Level.reelColumnBGWidth, Level.reelColumnBGHeight, 1);
}

/// <summary>Grows and shrinks with the machine's symbols.</summary>
public sealed class ScaleToSymbolAspect : ScaleToLevel
{
    protected override Vector3 Size => new(Level.symbolScale);
}

/// <summary>As large as the grid of all reels and rows.</summary>
public sealed class ScaleWidthToMatchReelGridWidth : ScaleToLevel
{
    protected override Vector3 Size
    {
        get
        {
            var machine = SlotsEngine.Instance.machine;
            return new(Level.gridColumnWidth * machine.numberOfReels, Level.symbolSpacing * machine.numberOfRows, 1);
        }
    }
}

/// <summary>As large as one symbol.</summary>
public sealed class ScaleToSymbolDimensions : ScaleToLevel
{
    /// <summary>As large as it is shown, not as it was painted.</summary>
    public bool includeSymbolScale;

    /// <summary>Takes the size of a sprite's picture; where it is missing that of the symbols counts.</summary>
    public bool useSpriteSize;

    /// <summary>Empty = the one on its object.</summary>
    public Sprite? sprite;

    public float Width => Factor * (Picture?.Width ?? Level.symbolWidth);

    public float Height => Factor * (Picture?.Height ?? Level.symbolHeight);

    protected override Vector3 Size => new(Width, Height, 1);

    float Factor => includeSymbolScale ? Level.symbolScale : 1;

    Picture? Picture => useSpriteSize && (sprite == null ? Get<Sprite>() : sprite) is { atlas: { } atlas } shown ? atlas.Find(shown.sprite) : null;
}
