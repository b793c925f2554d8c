using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints all pictures of a machine from its description. Pure: the same description gives the same pixels.</summary>
public static class MachinePainter
{
    /// <summary>Each symbol by its code and, as "code BLUR", as it looks at full speed.</summary>
    public static PaintedAtlas Symbols(MachineArt art, int size = 200)
    {
        var symbols = SymbolPainter.Pictures(art).AsParallel().AsOrdered().SelectMany(symbol =>
        {
            var picture = SymbolPainter.Paint(art, symbol.Key, symbol.Value, size);
            return new LooseSprite[] { new(symbol.Key, picture), new(symbol.Key + " BLUR", SymbolPainter.Blur(picture)) };
        }).ToList();
        symbols.Add(new("blank", Easel.Empty(8, 8)));
        return AtlasPacker.Pack(symbols);
    }

    public static SKBitmap Background(MachineArt art, int width = 1920, int height = 1080) => Scenery.Paint(art.scene, width, height);

    /// <summary>The title in one row, for the top of the machine's screen.</summary>
    public static SKBitmap Logo(MachineArt art, int width = 1000, int height = 170) => LogoPainter.Paint(art, width, height, false);

    /// <summary>The title in two rows, for the lobby.</summary>
    public static SKBitmap Title(MachineArt art, int width = 400, int height = 170) => LogoPainter.Paint(art, width, height, true);

    /// <summary>The frame around a window of that size, with the reels' drums in it; it is larger by <see cref="FrameMargin"/> on each side.</summary>
    public static SKBitmap Frame(MachineArt art, int reels, int width, int height) => FramePainter.Paint(art, reels, width, height);

    public static int FrameMargin => FramePainter.Margin;

    /// <summary>The machine's card in the lobby.</summary>
    public static SKBitmap Tile(MachineArt art, int width = 400, int height = 400)
    {
        using var background = Background(art, 960, 540);
        return TilePainter.Paint(art, background, width, height);
    }
}
