using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints all pictures of a machine from its description. Pure: the same description gives the same pixels.</summary>
public static class MachinePainter
{
    public const int SymbolSize = 200;
    public const int HeroSize = 560;
    public const int TileWidth = 480, TileHeight = 560;
    public const int BackgroundWidth = 1920, BackgroundHeight = 1080;
    public const int LogoWidth = 1000, LogoHeight = 170;
    public const int TitleWidth = 400, TitleHeight = 170;

    /// <summary>Each symbol by its code and, as "code BLUR", as it looks at full speed.</summary>
    public static PaintedAtlas Symbols(MachineArt art, int size = SymbolSize) => SymbolSheet.Paint(art, size);

    public static SKBitmap Background(MachineArt art, int width = BackgroundWidth, int height = BackgroundHeight) => Scenery.Paint(art.scene, width, height);

    /// <summary>The background with the scene above it.</summary>
    public static SKBitmap TallBackground(MachineArt art, int width = BackgroundWidth) => Easel.Paint(width, 2 * BackgroundHeight, canvas =>
    {
        using var above = Scenery.Paint(art.sceneAbove, width, BackgroundHeight);
        using var below = Background(art, width);
        canvas.Put(above, new(0, 0, width, BackgroundHeight));
        canvas.Put(below, new(0, BackgroundHeight, width, 2 * BackgroundHeight));
    });

    /// <summary>The title in one row, for the top of the machine's screen.</summary>
    public static SKBitmap Logo(MachineArt art, int width = LogoWidth, int height = LogoHeight) => LogoPainter.Paint(art, width, height, false);

    /// <summary>The title in two rows, for the lobby.</summary>
    public static SKBitmap Title(MachineArt art, int width = TitleWidth, int height = TitleHeight) => LogoPainter.Paint(art, width, height, true);

    /// <summary>The frame around a board, with the reels' drums in it.</summary>
    public static SKBitmap Frame(MachineArt art, FrameShape shape) => FramePainter.Paint(art, shape);

    /// <summary>The picture that stands for the machine, large and by itself.</summary>
    public static SKBitmap Hero(MachineArt art) => Easel.Paint(HeroSize, HeroSize, canvas =>
        TilePainter.Stand(canvas, art.hero, HeroSize / 2f, HeroSize / 2f, HeroSize * 0.86f, 0, Tint.Of(art.dark)));

    /// <summary>The machine's card in the lobby.</summary>
    public static SKBitmap Tile(MachineArt art, int width = TileWidth, int height = TileHeight) => TilePainter.Paint(art, width, height);
}
