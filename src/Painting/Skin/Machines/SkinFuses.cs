/*
 * Lists the sprites of five progress meters and of the plate act. Plain pictures come from the
 * picture book or from theme classes; bars are painted in pixels by Band, Cord, CheeseBar and
 * River, which end in Fill or Glaze. Layer is for frames that must match: it puts the 100-unit
 * drawing at a fixed place and scale, 7 + 126 + 7 = 140, whatever the drawing's own extent.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The meters that lead to free spins in five themes, and the poles of the spinning plates.</summary>
[OfMachines]
static class SkinFuses
{
    /// <summary>
    /// Layers that lie over another, such as the mouse's shut eye and mouth, go without a contour,
    /// which would otherwise frame the patch. The otter's paddle turns by 0, 22 and 44, and the
    /// wings are 1, 0.7 and 0.4 high.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        new("fuse_plate", 96, 80, canvas => Fill(canvas, Box(0, 0, 96, 80, 20), Ink.Down(0, 80, Tint.Of("#909090"), SKColors.White)), 24, 24),
        new("fuse_trough", 48, 44, canvas => Glaze.Fill(canvas, Box(0, 0, 48, 44, 7), Finish.Gloss, Ramp.Of("#E0E0E0"), 10), 7, 12),
        new("fuse_cord", 960, 72, Cord),
        SkinSprite.Picture("fuse_dynamite", 420, "quarrydynamite"),
        SkinSprite.Picture("fuse_spark", 80, QuarryPictures.Spark),
        SkinSprite.Picture("fuse_rubble", 110, QuarryPictures.Rubble),

        new("fuse_oil", 64, 32, canvas => Band(canvas, 64, 32, "#7A4AB0", "#1E9AA0", "#1A1424", "#1A1424", "#0A0810")),
        SkinSprite.Picture("fuse_derrick", 420, "oilderrick"),
        SkinSprite.Picture("fuse_oil_face", 100, "oildrop"),
        SkinSprite.Picture("fuse_oil_drop", 90, () => OilStrikePictures.Drop("#2A2238")),

        new("fuse_cheese_bar", 930, 35, CheeseBar),
        SkinSprite.Picture("fuse_clock", 420, "strikingclock"),
        SkinSprite.Picture("fuse_cheese", 110, "clockcheese"),
        SkinSprite.Picture("fuse_cog", 110, "clockcog"),
        Layer("fuse_mouse", ClockcasePictures.Nibbler, hasContour: true),
        Layer("fuse_mouse_blink", ClockcasePictures.ShutEye, hasContour: false),
        Layer("fuse_mouse_shut", ClockcasePictures.ShutMouth, hasContour: false),

        new("fuse_river", 960, 44, River),
        SkinSprite.Picture("fuse_dam", 420, "beaverdam"),
        SkinSprite.Picture("fuse_water_drop", 110, () => OilStrikePictures.Drop("#6AD0FF")),
        .. Enumerable.Range(0, 3).Select(i => Layer($"fuse_otter{i}", () => RapidsPictures.Otter(paddleTurn: i * 22), hasContour: true)),

        new("fuse_streamer", 16, 24, canvas => Band(canvas, 16, 24, "#E0202A", "#E0202A", "#FFFFFF", "#FFFFFF", "#1C54C0", "#1C54C0")),
        SkinSprite.Picture("fuse_parcel", 420, "airparcel"),
        SkinSprite.Picture("fuse_postbox", 140, "airpostbox"),
        SkinSprite.Picture("fuse_letter", 120, "airletter"),
        SkinSprite.Picture("fuse_cloud", 90, () => Things.Cloud()),
        SkinSprite.Picture("fuse_aunt0", 120, () => AirmailPictures.Aunt(Mood.Smiling)),
        SkinSprite.Picture("fuse_aunt1", 120, () => AirmailPictures.Aunt(Mood.Sleepy)),
        .. Enumerable.Range(0, 3).Select(i => Layer($"fuse_wings{i}", () => Wings(1 - i * 0.3f), hasContour: true)),

        Layer("plate_spinning", PlateActPictures.Saucer, hasContour: true),
        Layer("plate_pole", Pole, hasContour: true),
        SkinSprite.Picture("plate_shard", 48, () => [Gloss(Path("M10 80 L50 6 L92 70Z"), "#F8FAFF"), Flat(Tube("M24 66 L76 60", 9), "#2458D0")]),
    ];

    /// <summary>A picture that keeps its place in its square, so that another can lie over it or follow it.</summary>
    static SkinSprite Layer(string name, Func<Form[]> bodies, bool hasContour) => new(name, 140, 140, canvas =>
        canvas.At(7, 7, 1.26f, () => canvas.Draw(bodies(), hasContour ? Tint.Of("#1E1014") : SKColors.Transparent)));

    /// <summary>With the outline of the plate that it waits for.</summary>
    static Form[] Pole() => [Gloss(Box(46, 28, 8, 64, 3), "#FFFFFF", 2), Flat(Tube(Oval(50, 24, 42, 13), 4), "#FFE8FA"), Gloss(Oval(50, 92, 18, 6), "#FF5A8A", 4)];

    /// <summary>
    /// Flattens the wings towards y = 66 so that they don't drift while beating. At height 0.4 that
    /// line scales to 26.4, and the shift of 39.6 brings it back to 66.
    /// </summary>
    static Form[] Wings(float height) =>
        [.. Things.Wings("#FFFAF0").Select(body => body with { Shape = body.Shape.Scaled(1, height).Moved(0, 66 * (1 - height)) })];

    /// <summary>
    /// Takes over the paint and disposes of it, so hand in a new one for every call.
    /// </summary>
    static void Fill(SKCanvas canvas, SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// The colours run from top to bottom. A colour given twice running stays even between its two
    /// stops, which is how the streamer gets its stripes.
    /// </summary>
    static void Band(SKCanvas canvas, int width, int height, params string[] colours) =>
        Fill(canvas, Box(0, 0, width, height), Ink.Down(0, height, [.. colours.Select(Tint.Of)]));

    /// <summary>From the right, through the heights that the spark takes step by step.</summary>
    static void Cord(SKCanvas canvas)
    {
        // A step is about 17.7 wide, so 54 of them lead from 956 to just beyond the left edge.
        const float start = 956, step = 921.6f / 52, middle = 36;
        // Heights above the middle, so they are subtracted: 21 gives y = 15. The spark takes the
        // same steps, so a change here moves the cord away from it.
        int[] heights = [21, 13, 8, 0, -5, -11, -16, -12, -6, 0, 6, 14];
        var line = Build(path =>
        {
            path.MoveTo(start, middle - heights[0]);
            // The twelve heights repeat, so point 13 has height 13 again, at y = 23. From point 52
            // on the first height is kept, and the cord ends level.
            for (var i = 1; i <= 54; i++) path.LineTo(start - i * step, middle - heights[i < 52 ? i % heights.Length : 0]);
        });
        var cord = Tube(line, 12);
        Glaze.Fill(canvas, cord, Finish.Matte, Ramp.Of("#F4DCA4"), 5);
        canvas.Clipped(cord, () =>
        {
            // Stripes lean 40 to the left on their way down, so they must start up to 40 beyond
            // the cord's right end to cover its lower side. The clip trims them to the cord.
            for (var x = 0; x < start + 40; x += 13) Fill(canvas, Polygon((x, 0), (x + 4, 0), (x - 36, 72), (x - 40, 72)), Ink.Solid(Tint.Of("#D8301E")));
        });
    }

    static void CheeseBar(SKCanvas canvas)
    {
        Band(canvas, 930, 35, "#FFEC8A", "#FFD028", "#F0B014");
        // The remainders scatter the holes the same way at every painting: y from 6 to 30, radius
        // from 4 to 8. Hole 3 lies at (95, 14) with radius 5.
        for (var i = 0; i < 34; i++) Fill(canvas, Oval(14 + i * 27, 6 + i * 11 % 25, 4 + i * 7 % 5), Ink.Solid(Tint.Of("#D08A0A")));
    }

    static void River(SKCanvas canvas)
    {
        Fill(canvas, Box(0, 0, 960, 44, 16), Ink.Down(0, 44, Tint.Of("#5AC4F8"), Tint.Of("#1468C0")));
        // Waves advance evenly by 43, while their heights jump about between 7 and 33. As 13 and
        // 27 share no factor, no two of the 22 have the same height.
        for (var i = 0; i < 22; i++)
            Fill(canvas, Tube("M0 4 C6 4 8 0 11 0 C14 0 16 4 22 4", 2.6f).Moved(16 + i * 43, 7 + i * 13 % 27), Ink.Solid(SKColors.White.Faded(0.8f)));
    }
}
