/*
 * Gathers the sprites that go with wilds on the reels. Most entries name a ready picture; Heat and
 * Flow paint the two that are meant to move. Heat gives one sprite per step, to be shown in turn,
 * and Flow gives one tall sprite that repeats along its height.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What brings wilds to the reels: daggers, drops, meteors, a volcano and a popcorn machine.</summary>
[OfMachines]
static class SkinWildReels
{
    const int FlowSide = 128, FlowStep = FlowSide / 2, PeakSide = 360, HeatSteps = 3;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("guild_dagger", 160, "guilddagger"),
        SkinSprite.Picture("brew_drop", 72, "brewdrop"),
        SkinSprite.Picture("black_hole", 320, "blackholeswirl"),
        SkinSprite.Picture("meteor_rock", 140, "meteorrock"),
        SkinSprite.Picture("peak_calm", PeakSide, "calmpeak"),
        SkinSprite.Picture("peak_raging", PeakSide, "ragingpeak"),
        .. Enumerable.Range(0, HeatSteps).Select(step => new SkinSprite("peak_heat" + step, PeakSide, PeakSide, canvas => Heat(canvas, step))),
        SkinSprite.Picture("peak_ember", 96, "peakember"),
        SkinSprite.Picture("popcorn_glass", 360, "popcornglass"),
        SkinSprite.Picture("popcorn_cabinet", 360, "popcorncabinet"),
        SkinSprite.Picture("popcorn_heap", 220, "popcornheap"),
        SkinSprite.Picture("popcorn", 96, "poppedcorn"),
        SkinSprite.Picture("corn_kernel", 96, "cornkernel"),
        new("ground_flow", FlowSide, 2 * FlowSide, Flow),
    ];

    /// <summary>Bright bands in the lava of the raging peak, a step further down in each picture: shown in turn, they run.</summary>
    static void Heat(SKCanvas canvas, int step)
    {
        // Origin and scale put the picture's 100 units in the middle of the sprite: they cover
        // 0.88 of size, about 307 of 360, so the clip along the stream falls in place.
        const float apart = 24, size = PeakSide * 0.97f;
        var none = SKColors.Transparent;
        canvas.At(PeakSide / 2f - size * 0.44f, PeakSide / 2f - size * 0.44f, size * 0.0088f, () => canvas.Clipped(GrumblingPeakPictures.Stream, () =>
        {
            // Steps 0, 1 and 2 start at -24, -16 and -8. A further step would start at 0, which is
            // step 0 moved by one whole band, so the cycle closes without a jump. The cast keeps
            // the division from rounding down to 0.
            for (var top = (step / (float)HeatSteps - 1) * apart; top < 100; top += apart)
            {
                using var band = Ink.Down(top, top + apart, none, none, Tint.Of("#FFB42A"), none, none);
                canvas.DrawRect(0, top, 100, apart, band);
            }
        }));
    }

    /// <summary>Soft waves, the same in the upper half and in the lower.</summary>
    static void Flow(SKCanvas canvas)
    {
        var wave = Shapes.Path("M-16 0 C4 0 6 26 26 26 C46 26 44 4 62 4 C82 4 80 34 100 34 C120 34 122 0 144 0");
        using var glow = Ink.Line(SKColors.White.Faded(0.8f), 26, blur: 7);
        using var crest = Ink.Line(SKColors.White, 8, blur: 1);
        // Waves lie 64 apart and every odd one is mirrored, so the pattern repeats after 128, half
        // the height. The waves at -64 and 256 start outside the sprite and are there for the glow
        // that reaches over its edges.
        for (var step = -1; step * FlowStep <= 2 * FlowSide; step++)
        {
            var drawn = (step % 2 == 0 ? wave : wave.Scaled(-1, 1).Moved(FlowSide, 0)).Moved(0, step * FlowStep);
            canvas.DrawPath(drawn, glow);
            canvas.DrawPath(drawn, crest);
        }
    }
}
