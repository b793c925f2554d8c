using System.Globalization;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>One line of a scene: where to paint, its words, and chance that falls the same way every time.</summary>
sealed class SceneryLine(SKCanvas canvas, int width, int height, string[] words, Random random)
{
    /// <summary>The shape for which scenes are composed, and what the reels leave free on each side of it.</summary>
    const float UsualWidth = 1920, UsualSide = 0.2f * UsualWidth;

    /// <summary>By how much that room grows or shrinks with the scene.</summary>
    const float SideForWidth = 0.35f;

    /// <summary>From this shape on the reels keep their share of the width.</summary>
    const float NarrowWidth = 1440;

    /// <summary>The most that an upright scene has, for there buttons stand below the reels, always as far from its sides.</summary>
    const float UprightRoom = 0.28f;

    /// <summary>Between these shares of the height the reels of an upright scene leave no room beside them.</summary>
    const float ReelsTop = 0.15f, ReelsFoot = 0.575f;

    /// <summary>Below them hangs what would hang beside them, and over them what comes from the ceiling.</summary>
    const float HighestAloft = 0.54f, LowestAloft = 0.8f, LowestOverhead = 0.1f;

    /// <summary>Above the logo, which ends here in a scene that is narrow but not upright, a garland hangs no lower than this, and sags so much.</summary>
    const float LogoFoot = 0.24f, LowestSwag = 0.055f, SagAloft = 0.035f;

    /// <summary>From this shape on the reels leave too little beside them for more than odd pieces of a garland.</summary>
    const float SlimShape = 0.75f;

    /// <summary>What gets smaller beside the reels stays this large, or nobody could tell what it is.</summary>
    const float SmallestThing = 0.032f;

    /// <summary>A lower one would be all roof.</summary>
    const float SmallestBuilding = 0.2f;

    readonly float[] numbers = [.. words.Where(word => char.IsDigit(word[0]) || word[0] is '-' or '.').Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
    readonly SKColor[] colours = [.. words.Where(word => word[0] == '#').Select(Tint.Of)];

    public SKCanvas Canvas => canvas;

    public float Width => width;

    public float Height => height;

    /// <summary>How much smaller a thing must be to stand beside the reels of a narrow scene as it does in one of the usual shape.</summary>
    public float Room => Math.Min(IsUpright ? UprightRoom : 1, Math.Min(1, 1 + (Math.Max(width, NarrowWidth) - UsualWidth) * SideForWidth / UsualSide) * Math.Min(1, width / NarrowWidth));

    /// <summary>The place of a thing that stands at this share of the width: what stands beside the reels stays there, whole.</summary>
    public float Across(float share)
    {
        var fromEdge = Math.Min(share, 1 - share) * UsualWidth;
        if (width >= UsualWidth) return share * width;
        var place = fromEdge < UsualSide ? fromEdge * Room : float.Lerp(UsualSide * Room, width / 2f, (fromEdge - UsualSide) / (UsualWidth / 2 - UsualSide));
        return share < 0.5f ? place : width - place;
    }

    /// <summary>The size that a thing of this size has beside the reels.</summary>
    public float Sized(float size) => Math.Max(size * Room, Math.Min(size, SmallestThing * height));

    /// <summary>The same for the radius of a disc, which gets smaller only where it wouldn't fit between the reels and the scene's edge.</summary>
    public float SizedDisc(float radius) => Math.Max(radius * Room, Math.Min(radius, UsualSide * Room / 2));

    /// <summary>The place across of something that flies there and reaches so far to each side: whole, for half a bird is only a hook at the scene's edge, or at that of the logo and the reels.</summary>
    public float InSky(float x, float reach)
    {
        var place = Math.Clamp(Math.Min(x, width - x), reach, Math.Max(reach, UsualSide / UsualWidth * width - reach));
        return x < width / 2f ? place : width - place;
    }

    /// <summary>The height of a thing that hangs or flies beside the reels: in an upright scene all of them move below the reels, and stay one above the other.</summary>
    public float Aloft(float y) => IsUpright ? float.Lerp(HighestAloft * height, LowestAloft * height, y / height) : y;

    /// <summary>The same for what hangs from the ceiling.</summary>
    public float Overhead(float y) => IsUpright ? Math.Min(y, LowestOverhead * height) : y;

    /// <summary>The height and the sag of what hangs across the whole scene: in a narrow one it stays above the logo, and what would peek out below upright reels hangs under them. Two that come to the same place are one.</summary>
    public (float Y, float Sag) Swag(float y, float sag)
    {
        if (width > NarrowWidth || y > ReelsFoot * height) return (y, sag);
        if (IsUpright && y > (ReelsFoot - 0.1f) * height) return (ReelsFoot * height, sag);
        var hidden = width < SlimShape * height ? ReelsFoot : IsUpright ? ReelsTop : LogoFoot;
        return y <= hidden * height ? (Math.Min(y, LowestSwag * height), SagAloft * height) : (y, sag);
    }

    /// <summary>Whether the reels of an upright scene hide a thing with its middle there, or all but a rest of it: better leave it out.</summary>
    public bool IsBehindReels(float y) => IsUpright && y > ReelsTop * height && y < ReelsFoot * height;

    /// <summary>The ground of a thing that stands there and is so high: in an upright scene low enough for the reels to leave all of it in sight.</summary>
    public float BelowReels(float ground, float high) => IsUpright ? Math.Max(ground, ReelsFoot * height + high) : ground;

    /// <summary>The breadth of a building that takes this share of the width: in a narrow scene it stays broad enough for its windows.</summary>
    public float Broad(float share) => share * Math.Max(width, NarrowWidth);

    /// <summary>The height of a building that stands there: in an upright scene low enough for its roof to show below the reels, if there is room for one.</summary>
    public float High(float ground, float high) => IsUpright ? Math.Min(high, Math.Max(ground - ReelsFoot * height, SmallestBuilding * height)) : high;

    public bool IsUpright => width < height;

    public string Word => words[0];

    public SKColor[] Colours => colours;

    public SKColor Colour => colours.Length > 0 ? colours[0] : SKColors.White;

    /// <summary>The second colour, or the first changed by the caller.</summary>
    public SKColor Second(Func<SKColor, SKColor> otherwise) => colours.Length > 1 ? colours[1] : otherwise(Colour);

    public float Number(int index, float otherwise) => index < numbers.Length ? numbers[index] : otherwise;

    /// <summary>A number that is a share of the height.</summary>
    public float Y(int index, float otherwise) => Number(index, otherwise) * height;

    /// <summary>The colours one after the other, again and again.</summary>
    public SKColor InTurn(int index) => colours.Length > 0 ? colours[index % colours.Length] : Colour;

    public int Count(int otherwise) => (int)Number(0, otherwise);

    public float Between(float low, float high) => low + (float)random.NextDouble() * (high - low);

    /// <summary>A place across that keeps the middle free, where the reels stand: the sides in turn.</summary>
    public float Beside(int index, float reach = 0.18f) => (index % 2 == 0 ? Between(-0.01f, reach) : Between(1 - reach, 1.01f)) * width;

    public void Fill(SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }

    /// <summary>Fills a shape lighter at its upper left and darker at its lower right.</summary>
    public void Lit(SKPath shape, SKColor colour)
    {
        var at = shape.Bounds;
        Fill(shape, Ink.Across(at.Left, at.Top, at.Right, at.Bottom, colour.Lighter(0.22f), colour, colour.Darker(0.3f)));
    }

    public void Glow(float x, float y, float radius, SKColor colour) =>
        Shine(Shapes.Oval(x, y, radius), Ink.Round(x, y, radius, colour, colour.WithAlpha((byte)(colour.Alpha / 3)), colour.Faded(0)));

    /// <summary>Paints what is described for the left side there, and mirrored on the right.</summary>
    public void OnBothSides(Action paint)
    {
        paint();
        canvas.Save();
        canvas.Scale(-1, 1, width / 2f, 0);
        paint();
        canvas.Restore();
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
