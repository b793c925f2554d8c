using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// What lets a special symbol such as "wi" shine and move, apart from its picture: "wi-text" is its caption, "wi-text-glow" and
/// "wi-symbol-glow" are white lights in the shape of caption and symbol, "wi-underglow" a wider one, and "wi-top" is the symbol
/// in a bright light.
/// </summary>
static class SpecialSheet
{
    /// <summary>A caption lies in the lower part of a symbol's square of 100, and takes this much of it.</summary>
    public const int TextHeight = 44;

    const int Fine = 2;

    static readonly Part
        text = new("-text", 0, 0, Fine),
        top = new("-top", 0, 0, Fine),
        textGlow = new("-text-glow", 12, 4.5f),
        symbolGlow = new("-symbol-glow", 16, 5.5f),
        underglow = new("-underglow", 30, 11);

    /// <param name="Margin">Room for the light around the shape.</param>
    /// <param name="Detail">Pixels for each hundredth of the symbol; lights are soft and need few.</param>
    sealed record Part(string Suffix, int Margin, float Blur, int Detail = 1)
    {
        bool IsOfText => Suffix.StartsWith("-text", StringComparison.Ordinal);

        public int Width => (100 + 2 * Margin) * Detail;

        public int Height => ((IsOfText ? TextHeight : 100) + 2 * Margin) * Detail;

        /// <summary>Where the symbol's square lies in the part's picture.</summary>
        public SKRect Place(int rows) => SKRect.Create(Margin * Detail, (Margin - (IsOfText ? rows * 100 - TextHeight : 0)) * Detail, 100 * Detail, rows * 100 * Detail);
    }

    /// <summary>The sprites that <see cref="Paint(MachineArt)"/> will give.</summary>
    public static IEnumerable<(string Name, int Width, int Height)> Sprites(MachineArt art) => Special(art).SelectMany(Sprites);

    /// <summary>What the special symbols take from the picture book.</summary>
    public static IEnumerable<string> Pictures(MachineArt art) => Special(art).Select(symbol => symbol.Picture);

    public static PaintedAtlas Paint(MachineArt art) => AtlasPacker.Pack([.. Special(art).SelectMany(symbol => Paint(art, symbol))]);

    static IEnumerable<SymbolArt> Special(MachineArt art) =>
        SymbolArt.Of(art).Where(symbol => !symbol.IsBlank && !symbol.IsRank && (symbol.Caption != "" || symbol.Codes[0].All(char.IsLetter)));

    static IEnumerable<(string Name, int Width, int Height)> Sprites(SymbolArt symbol) =>
        PartsOf(symbol).Select(part => (symbol.Codes[^1] + part.Suffix, part.Width, part.Height));

    /// <summary>A tall symbol has only its caption by itself.</summary>
    static IEnumerable<Part> PartsOf(SymbolArt symbol) =>
        [.. symbol.Caption == "" ? [] : new[] { text, textGlow }, .. symbol.Rows > 1 ? [] : new[] { symbolGlow, underglow, top }];

    static IEnumerable<LooseSprite> Paint(MachineArt art, SymbolArt symbol)
    {
        const int size = 200;

        using var whole = SymbolPainter.Paint(art, symbol, size);
        using var caption = Easel.Paint(2 * size, 2 * size * symbol.Rows, canvas =>
        {
            canvas.Scale(2 * size / 100f);
            canvas.At(2.5f, 1 + (symbol.Rows - 1) * 100, 0.95f, () => Banners.Paint(canvas, art, symbol.Caption, symbol.CaptionColour, Tint.Of(art.dark).Darker(0.35f)));
        });
        return [.. PartsOf(symbol).Select(part => new LooseSprite(symbol.Codes[^1] + part.Suffix, Easel.Paint(part.Width, part.Height, canvas =>
        {
            var shape = part == text || part == textGlow ? caption : whole;
            using var light = part.Blur > 0 ? Light(part.Blur) : null;
            canvas.Put(shape, part.Place(symbol.Rows), light);
            if (part != top) return;
            using var brighter = new SKPaint { BlendMode = SKBlendMode.Plus, Color = SKColors.White.WithAlpha(90) };
            canvas.Put(shape, part.Place(symbol.Rows), brighter);
        })))];
    }

    /// <summary>Turns all that is solid into white light. What shines by itself around a symbol is left out.</summary>
    static SKPaint Light(float blur)
    {
        const int solid = 235;

        var full = Enumerable.Repeat(byte.MaxValue, 256).ToArray();
        var alpha = Enumerable.Range(0, 256).Select(value => value < solid ? byte.MinValue : byte.MaxValue).ToArray();
        using var soft = SKImageFilter.CreateBlur(blur, blur);
        return new() { ColorFilter = SKColorFilter.CreateTable(alpha, full, full, full), ImageFilter = soft };
    }
}
