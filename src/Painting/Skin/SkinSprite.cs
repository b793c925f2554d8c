using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>One sprite of the skin: its names, its size, how it is painted, and the borders that keep their size when it is stretched.</summary>
sealed record SkinSprite(string Name, int Width, int Height, Action<SKCanvas> Draw, int BorderX = 0, int BorderY = 0)
{
    /// <summary>Other names under which the game asks for the same picture.</summary>
    public string[] Aliases { get; init; } = [];

    public IEnumerable<string> Names => Aliases.Prepend(Name);

    /// <summary>Paints at twice the size, then scales down, for smooth edges.</summary>
    public LooseSprite Paint()
    {
        using var large = Easel.Paint(Width * 2, Height * 2, canvas =>
        {
            canvas.Scale(2);
            Draw(canvas);
        });
        var picture = Easel.Paint(Width, Height, canvas => canvas.Put(large, new(0, 0, Width, Height)));
        return new(Name, picture, BorderX, BorderY, BorderX, BorderY);
    }

    /// <summary>A picture of the picture book's kind, filling the sprite.</summary>
    public static SkinSprite Picture(string name, int size, Func<Form[]> bodies, params string[] aliases) =>
        new(name, size, size, canvas => canvas.Picture(bodies(), size / 2f, size / 2f, size * 0.97f)) { Aliases = aliases };

    public static SkinSprite Picture(string name, int size, string picture, params string[] aliases) =>
        Picture(name, size, () => PictureBook.Open(picture), aliases);

    /// <summary>A picture with a fine contour, to be shown as large as scenery.</summary>
    public static SkinSprite Large(string name, int size, Func<Form[]> bodies) =>
        new(name, size, size, canvas => canvas.At(size * 0.07f, size * 0.07f, size * 0.0086f, () => canvas.Draw(bodies(), Tint.Of("#1A0A20"), 0.9f)));
}
