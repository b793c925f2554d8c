using System.Collections.Concurrent;

namespace Brightwin.Painting;

/// <summary>What the parts of a painting depend on, as text for the cache.</summary>
static class Recipe
{
    static readonly ConcurrentDictionary<string, string> pictures = new();

    /// <summary>A picture counts by its bodies, not by its file: a new neighbour in its theme changes nothing.</summary>
    public static string OfPicture(string name) => pictures.GetOrAdd(name, static name => Checksum.Of(PictureBook.Open(name).Select(body =>
        FormattableString.Invariant($"{body with { Shape = null!, Bevel = 0 }} {body.Bevel} {body.Shape.FillType} ") + body.Shape.ToSvgPathData())));

    public static string OfPictures(IEnumerable<string> names) => Checksum.Of(names.Select(OfPicture));

    /// <summary>Its lines, the themes of their layers, and the pictures that they name.</summary>
    public static string OfScene(string scene) => Checksum.Of(Scenery.Lines(scene).SelectMany(OfLine).Append(PainterSource.Sum(typeof(Scenery))));

    static IEnumerable<string> OfLine(string[] words) =>
        [.. words, PainterSource.Sum(Scenery.Layers.ThemeOf(words[0])), OfPictures(words.Skip(1).Where(PictureBook.Has))];
}
