using System.Globalization;
using SkiaSharp;

namespace Brightwin.Painting;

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
