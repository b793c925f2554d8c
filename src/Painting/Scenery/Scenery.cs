using System.Globalization;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// A landscape from a list of lines, the farthest first. Each line names a layer, then its numbers and colours:
/// "ridge 0.80 0.05 #D98A3C" is a row of hills at four fifths of the height, a twentieth high.
/// </summary>
static class Scenery
{
    static readonly IReadOnlyDictionary<string, Action<SceneryLine>> layers = new[]
    {
        SkyLayers.All, LandLayers.All, BuildingLayers.All, StageLayers.All, SeaLayers.All,
    }.SelectMany(group => group).ToDictionary(layer => layer.Key, layer => layer.Value);

    public static SKBitmap Paint(string lines, int width, int height) => Easel.Paint(width, height, canvas =>
    {
        var number = 0;
        foreach (var line in lines.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!layers.TryGetValue(words[0], out var paint))
                throw new KeyNotFoundException($"'{line}' names no layer of a scene: there are {string.Join(", ", layers.Keys)}");
            paint(new(canvas, width, height, words[1..], new Random(++number * 7919)));
        }
        using var corners = Ink.Round(width / 2f, height * 0.48f, width * 0.68f, SKColors.Black.Faded(0), SKColors.Black.Faded(0), SKColors.Black.Faded(0.4f));
        canvas.DrawRect(0, 0, width, height, corners);
    });
}

/// <summary>One line of a scene: where to paint, its words, and chance that falls the same way every time.</summary>
sealed class SceneryLine(SKCanvas canvas, int width, int height, string[] words, Random random)
{
    readonly float[] numbers = [.. words.Where(word => char.IsDigit(word[0]) || word[0] is '-' or '.').Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
    readonly SKColor[] colours = [.. words.Where(word => word[0] == '#').Select(Tint.Of)];

    public SKCanvas Canvas => canvas;

    public float Width => width;

    public float Height => height;

    public string Word => words[0];

    public SKColor[] Colours => colours;

    public SKColor Colour => colours.Length > 0 ? colours[0] : SKColors.White;

    /// <summary>The second colour, or the first changed by the caller.</summary>
    public SKColor Second(Func<SKColor, SKColor> otherwise) => colours.Length > 1 ? colours[1] : otherwise(Colour);

    public float Number(int index, float otherwise) => index < numbers.Length ? numbers[index] : otherwise;

    public int Count(int otherwise) => (int)Number(0, otherwise);

    public float Between(float low, float high) => low + (float)random.NextDouble() * (high - low);

    /// <summary>A place across that keeps the middle free, where the reels stand: the sides in turn.</summary>
    public float Beside(int index, float reach = 0.18f) => (index % 2 == 0 ? Between(-0.01f, reach) : Between(1 - reach, 1.01f)) * width;

    public void Fill(SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }

    /// <summary>Adds light to what is there, which keeps colours strong where paint would veil them.</summary>
    public void Shine(SKPath shape, SKPaint light)
    {
        light.BlendMode = SKBlendMode.Screen;
        Fill(shape, light);
    }

    public void ShineAll(SKPaint light)
    {
        light.BlendMode = SKBlendMode.Screen;
        FillAll(light);
    }

    public void FillAll(SKPaint paint)
    {
        using (paint) canvas.DrawRect(0, 0, width, height, paint);
    }
}
