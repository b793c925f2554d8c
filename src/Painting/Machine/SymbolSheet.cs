namespace Brightwin.Painting;

/// <summary>All symbols of a machine in one atlas: each by its code and, as "code BLUR", as it looks at full speed.</summary>
static class SymbolSheet
{
    const string Blank = "blank", Blurred = " BLUR";

    /// <summary>The sprites that <see cref="Paint"/> will give.</summary>
    public static IEnumerable<(string Name, int Width, int Height)> Sprites(MachineArt art, int size) =>
        SymbolPainter.Pictures(art).Keys.SelectMany(code => new[] { code, code + Blurred }).Append(Blank).Select(name => (name, size, size));

    /// <summary>What the symbols take from the picture book.</summary>
    public static IEnumerable<string> Pictures(MachineArt art) =>
        SymbolPainter.Pictures(art).Values.Select(picture => picture.Split(':')[^1]).Where(picture => picture.Length > 2);

    public static PaintedAtlas Paint(MachineArt art, int size)
    {
        var symbols = SymbolPainter.Pictures(art).AsParallel().AsOrdered().SelectMany(symbol =>
        {
            var picture = SymbolPainter.Paint(art, symbol.Key, symbol.Value, size);
            return new LooseSprite[] { new(symbol.Key, picture), new(symbol.Key + Blurred, SymbolPainter.Blur(picture)) };
        }).ToList();
        symbols.Add(new(Blank, Easel.Empty(8, 8)));
        return AtlasPacker.Pack(symbols);
    }
}
