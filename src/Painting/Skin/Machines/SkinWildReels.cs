using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What brings wilds to the reels: daggers, drops, meteors, a volcano and a popcorn machine.</summary>
[OfMachines]
static class SkinWildReels
{
    const int FlowSide = 128, FlowStep = FlowSide / 2;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("guild_dagger", 160, "guilddagger"),
        SkinSprite.Picture("brew_drop", 72, "brewdrop"),
        SkinSprite.Picture("black_hole", 320, "blackholeswirl"),
        SkinSprite.Picture("meteor_rock", 140, "meteorrock"),
        SkinSprite.Picture("peak_calm", 360, "calmpeak"),
        SkinSprite.Picture("peak_raging", 360, "ragingpeak"),
        SkinSprite.Picture("peak_lava", 360, "peaklava"),
        SkinSprite.Picture("peak_ember", 96, "peakember"),
        SkinSprite.Picture("popcorn_glass", 360, "popcornglass"),
        SkinSprite.Picture("popcorn_cabinet", 360, "popcorncabinet"),
        SkinSprite.Picture("popcorn_heap", 220, "popcornheap"),
        SkinSprite.Picture("popcorn", 96, "poppedcorn"),
        SkinSprite.Picture("corn_kernel", 96, "cornkernel"),
        new("ground_flow", FlowSide, 2 * FlowSide, Flow),
    ];

    /// <summary>Soft waves, the same in the upper half and in the lower.</summary>
    static void Flow(SKCanvas canvas)
    {
        var wave = Shapes.Path("M-16 0 C4 0 6 26 26 26 C46 26 44 4 62 4 C82 4 80 34 100 34 C120 34 122 0 144 0");
        using var glow = Ink.Line(SKColors.White.Faded(0.8f), 26, blur: 7);
        using var crest = Ink.Line(SKColors.White, 8, blur: 1);
        for (var step = -1; step * FlowStep <= 2 * FlowSide; step++)
        {
            var drawn = (step % 2 == 0 ? wave : wave.Scaled(-1, 1).Moved(FlowSide, 0)).Moved(0, step * FlowStep);
            canvas.DrawPath(drawn, glow);
            canvas.DrawPath(drawn, crest);
        }
    }
}
