using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Every picture that a machine or the skin can name.</summary>
static class PictureBook
{
    static readonly Themes<Func<Form[]>> pictures = new("picture");
    static readonly Themes<Func<Dress, Form[]>> families = new("family of pictures");

    public static IEnumerable<string> Names => pictures.Names;

    public static Type ThemeOf(string name) => pictures.ThemeOf(name);

    public static bool Has(string name) => pictures.Has(name) || (name.Split('(') is [var family, _, ..] && families.Has(family));

    /// <summary>A drawn picture by its name, one of a family as "seven(#1C5CF0,Stripes)", or "glyph#colour": a glyph of the icon typeface as a medal.</summary>
    public static Form[] Open(string name)
    {
        if (name.Split('(', 2) is [var family, [.. var words, ')']])
        {
            var dress = new Dress(name, words);
            var bodies = families[family](dress);
            dress.End();
            return bodies;
        }
        return name.Split('#') is [var glyph, var colour] ? Medal(IconShapes.Of(glyph, 50, 50, 50), "#" + colour) : pictures[name]();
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
