using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Every picture that a machine or the skin can name.</summary>
static class PictureBook
{
    static readonly Themes<Func<Form[]>> pictures = new("picture");

    public static IEnumerable<string> Names => pictures.Names;

    public static bool Has(string name) => pictures.Has(name);

    /// <summary>A drawn picture by its name, or "glyph#colour": a glyph of the icon typeface cast as a medal.</summary>
    public static Form[] Open(string name)
    {
        if (pictures.Has(name)) return pictures[name]();
        var parts = name.Split('#');
        if (parts.Length == 2 && IconShapes.Has(parts[0])) return Medal(IconShapes.Of(parts[0], 50, 50, 50), "#" + parts[1]);
        throw new KeyNotFoundException($"There is no picture '{name}'; a medal is written as glyph#colour, such as trophy#C81A3A");
    }

    public static Form[] Medal(SKPath glyph, string colour, Ramp? metal = null)
    {
        metal ??= Ramp.Gold;
        return
        [
            new(Shapes.Oval(50, 50, 47), Finish.Metal, metal, 6),
            Form.Gloss(Shapes.Oval(50, 50, 39.5f), colour, 9),
            new(Shapes.Oval(50, 50, 36.5f).Without(Shapes.Oval(50, 50, 35f)), Finish.Metal, metal, 1, false),
            new(glyph, Finish.Metal, metal, 4),
        ];
    }
}
