using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>All symbols of a machine in one atlas: each by its code and, as "code BLUR", as it looks at full speed.</summary>
static class SymbolSheet
{
    const string Blank = "blank", Blurred = " BLUR";

    /// <summary>The sprites that <see cref="Paint"/> will give.</summary>
    public static IEnumerable<(string Name, int Width, int Height)> Sprites(MachineArt art, int size) =>
    [
        .. from symbol in SymbolArt.Of(art)
           from code in symbol.Codes
           from name in new[] { code, code + Blurred }
           select (name, size, size * symbol.Rows / symbol.Codes.Length),
        (Blank, size, size),
    ];

    /// <summary>What the symbols take from the picture book.</summary>
    public static IEnumerable<string> Pictures(MachineArt art) => SymbolArt.Of(art).Where(symbol => !symbol.IsRank && !symbol.IsBlank).Select(symbol => symbol.Picture);

    public static PaintedAtlas Paint(MachineArt art, int size)
    {
        var sprites = SymbolArt.Of(art).AsParallel().AsOrdered().SelectMany(symbol =>
        {
            using var whole = SymbolPainter.Paint(art, symbol, size);
            return symbol.Codes.SelectMany((code, i) => Slice(whole, code, i, whole.Height / symbol.Codes.Length)).ToArray();
        }).ToList();
        sprites.Add(new(Blank, Easel.Empty(8, 8)));
        return AtlasPacker.Pack(sprites);
    }

    static LooseSprite[] Slice(SKBitmap whole, string code, int index, int height)
    {
        var slice = Easel.Paint(whole.Width, height, canvas => canvas.DrawBitmap(whole, 0, -index * height, SKSamplingOptions.Default));
        return [new(code, slice), new(code + Blurred, Blur(slice))];
    }

    // smeared along the reel, so a little higher than its cell
    static SKBitmap Blur(SKBitmap symbol)
    {
        var room = symbol.Width / 5;
        return Easel.Paint(symbol.Width, symbol.Height + 2 * room, canvas =>
        {
            using var blur = SKImageFilter.CreateBlur(0.5f, symbol.Width * 0.085f);
            using var paint = new SKPaint { ImageFilter = blur };
            canvas.Put(symbol, SKRect.Create(0, room, symbol.Width, symbol.Height), paint);
        });
    }
}
