using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// A landscape from a list of lines, the farthest first. Each line names a layer, then its numbers and colours:
/// "ridge 0.80 0.05 #D98A3C" is a row of hills at four fifths of the height, a twentieth high.
/// </summary>
static class Scenery
{
    /// <summary>What layers measure in, however large the picture is; the width follows from its shape.</summary>
    const int Height = 1080;

    public static readonly Themes<Action<SceneryLine>> Layers = new("scenery layer");

    /// <summary>The words of each line.</summary>
    public static IEnumerable<string[]> Lines(string scene) => scene
        .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public static SKBitmap Paint(string scene, int width, int height) => Easel.Paint(width, height, canvas =>
    {
        canvas.Scale(height / (float)Height);
        var across = (int)MathF.Round(width * Height / (float)height);
        var number = 0;
        foreach (var words in Lines(scene)) Layers[words[0]](new(canvas, across, Height, words[1..], new Random(++number * 7919)));
        using var corners = Ink.Round(across / 2f, Height * 0.48f, across * 0.68f, SKColors.Black.Faded(0), SKColors.Black.Faded(0), SKColors.Black.Faded(0.4f));
        canvas.DrawRect(0, 0, across, Height, corners);
    });
}
