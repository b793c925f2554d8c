using System.Numerics;

namespace Brightwin;

/// <summary>Gives its object, once, a size that follows from the machine's board.</summary>
public abstract class ScaleOfMachine : Component
{
    protected static LevelDefinition Level => LevelManager.CurrentLevel;

    protected abstract Vector3 Scale { get; }

    protected override void OnStart() => Object.LocalScale = Scale;
}

/// <summary>Grows and shrinks with the machine's symbols.</summary>
public sealed class ScaleToSymbolAspect : ScaleOfMachine
{
    protected override Vector3 Scale => new(Level.symbolScale);
}

/// <summary>Covers the background of one reel.</summary>
public sealed class ScaleToReelColumnBG : ScaleOfMachine
{
    protected override Vector3 Scale => new(Level.reelColumnBGWidth, Level.reelColumnBGHeight, 1);
}

/// <summary>Covers all cells of the board.</summary>
public sealed class ScaleWidthToMatchReelGridWidth : ScaleOfMachine
{
    protected override Vector3 Scale => new(Level.gridColumnWidth * SlotMachine.Current.numberOfReels, Level.symbolSpacing * SlotMachine.Current.numberOfRows, 1);
}

/// <summary>Is as large as a symbol is painted.</summary>
public sealed class ScaleToSymbolDimensions : ScaleOfMachine
{
    /// <summary>Follows the symbols to the size in which the board shows them.</summary>
    public bool includeSymbolScale;

    /// <summary>Takes the size of one picture instead, if its atlas has it.</summary>
    public bool useSpriteSize;

    /// <summary>Empty = the one on its object.</summary>
    public Sprite? sprite;

    public float Width => SpriteSizeX * Enlarged;

    public float Height => SpriteSizeY * Enlarged;

    public int SpriteSizeX => Own?.Width ?? Level.symbolWidth;

    public int SpriteSizeY => Own?.Height ?? Level.symbolHeight;

    float Enlarged => includeSymbolScale ? Level.symbolScale : 1;

    Picture? Own => useSpriteSize && (sprite == null ? Get<Sprite>() : sprite) is { atlas: { } atlas } shown ? atlas.Find(shown.sprite) : null;

    protected override Vector3 Scale => new(Width, Height, 1);
}
