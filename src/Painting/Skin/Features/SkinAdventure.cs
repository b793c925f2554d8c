/*
 * Lists the sprites of the adventure in two groups, those outside the map and those of the map
 * itself. Most are forms or pictures from PictureBook, measured in a square of 100 whatever the
 * size of the sprite. The land is different: Land paints it straight onto the canvas from back to
 * front, with Band for the wavy strips, Peak for the mountains and Repeat for what may cross the
 * left or right edge. These share the constants of the map's size, so a change to Horizon or Shore
 * moves all that is measured from them.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What the adventure shows outside its map: its figures, its sign and the kinds of its tasks.</summary>
static class SkinAdventure
{
    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("fantasy_char1", 420, "wayfarer"),
        SkinSprite.Picture("fantasy_char2", 420, "waywizard"),
        SkinSprite.Picture("fantasy_char3", 420, "wayknight"),
        SkinSprite.Picture("adventure_chart", 200, "waychart"),
        SkinSprite.Picture("task_spins", 128, () =>
        [
            Gloss(Oval(50, 50, 47), "#1EB83A", 14),
            Gold(Tube("M72 58 A24 24 0 1 1 64 31", 10).With(Path("M54 42 L82 46 L76 16Z")), 4),
        ]),
        SkinSprite.Picture("task_symbols", 128, () =>
            [.. Things.Jewel("#1C8CF0", 6).Placed(28, 66, 54), .. Things.Jewel("#18C860", 8).Placed(73, 68, 50), .. Things.Jewel("#E8102A", 5).Placed(52, 34, 62)]),
        SkinSprite.Picture("task_row", 128, "times(5)"),
        SkinSprite.Picture("task_free_spins", 128, "word(FREE_SPIN)"),
        SkinSprite.Picture("task_credits", 128, "chest"),
    ];
}

/// <summary>The land of the adventure's map, and all that stands on it.</summary>
static class SkinAdventureMap
{
    /// <summary>The land repeats after its width. Heights count from its top; the sky is left clear.</summary>
    const int Width = 2000, Height = 1440, Horizon = 440, Shore = 1165;

    /// <summary>
    /// The sprites are made anew at each reading. Only the land and the dot of the road are painted
    /// in canvas units; the dot's centre of 32 is the middle of its 64.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        new("map_land", Width, Height, Land),
        new("map_road", 64, 64, canvas => Fill(canvas, Oval(32, 32, 30), Ink.Solid(SKColors.White))),
        SkinSprite.Picture("map_step", 48, () => [Gloss(Oval(50, 50, 46, 38), "#FFC82A", 22)]),
        SkinSprite.Large("map_pedestal", 256, () =>
        [
            Matte(Oval(50, 56, 50, 24).With(Box(0, 48, 100, 8)), "#8A86A4", 5), Gold(Oval(50, 47, 50, 23), 3), Matte(Oval(50, 47, 44, 19), "#E8E4F0", 4),
        ]),
        SkinSprite.Picture("map_pointer", 110, () => [Gloss(Path("M32 4 L68 4 L68 46 L92 46 L50 96 L8 46 L32 46Z").Softened(5), "#FFC21E", 12)]),
        SkinSprite.Picture("map_task", 190, "swords"),
        SkinSprite.Picture("map_boss", 250, "dragon"),
        SkinSprite.Picture("map_reward", 190, "chest"),
        SkinSprite.Picture("map_cloud", 256, () => [Things.Cloud()[0] with { Contour = false }]),
        Scenic("map_castle", 400, "waycastle"),
        Scenic("map_mountain", 400, "waymountain"),
        Scenic("map_lake", 400, "waylake"),
        Scenic("map_field", 260, "wayfield"),
        Scenic("map_tower", 280, "waytower"),
        Scenic("map_cottage", 220, "waycottage"),
        Scenic("map_mill", 260, "tulipmill"),
        Scenic("map_tent", 200, "tourneytent"),
        Scenic("map_mine", 200, "mineentrance"),
        Scenic("map_menhir", 140, "runemenhir"),
        Scenic("map_oak", 200, "wayoak"),
        Scenic("map_blossom", 200, "wayblossom"),
        Scenic("map_maple", 200, "waymaple"),
        Scenic("map_pine", 200, "waypine"),
        Scenic("map_bush", 110, "waybush"),
        Scenic("map_rocks", 110, "wayrocks"),
        Scenic("map_flowers", 90, "wayflowers"),
        Scenic("map_sheep", 100, "waysheep"),
        Scenic("map_toadstool", 90, "toadstool"),
        Scenic("map_campfire", 100, "campfire"),
    ];

    /// <summary>
    /// The picture is opened inside the function, so listing the sprites doesn't open it yet.
    /// </summary>
    static SkinSprite Scenic(string name, int size, string picture) => SkinSprite.Large(name, size, () => PictureBook.Open(picture));

    /// <summary>
    /// Bands reach down to the bottom, so each one covers the lower part of what came before. The
    /// order of the steps is therefore the order of depth: peaks, forest, meadow, sand, water.
    /// </summary>
    static void Land(SKCanvas canvas)
    {
        // The fixed seed gives the same land at each painting. All steps draw from this one
        // sequence, so one more or one fewer call of Between changes everything painted after it.
        var dice = new Random(27);
        float Between(float from, float to) => from + (to - from) * dice.NextSingle();

        // As 5 and 14 have no common divisor, i * 5 % 14 meets each of the 14 places once, in the
        // order 0, 5, 10, 1, 6 and so on, which keeps neighbours from overlapping in a regular
        // row. Later peaks are darker and up to 39 lower, since they stand in front.
        for (var i = 0; i < 14; i++) Peak(canvas, (i * 5 % 14 + Between(0, 0.6f)) * Width / 14, Between(110, 190) - i * 3, Tint.Mix(Tint.Of("#9AA8E8"), Tint.Of("#6A68B8"), i / 14f));
        // The wave swings at most 1.5 times its swell, here 24, so this edge stays between 388 and
        // 436. That is above 440, where the peaks end, and their straight feet remain hidden.
        Fill(canvas, Band(Horizon - 28, 16, 3), Ink.Down(Horizon - 50, Horizon + 20, Tint.Of("#3A9A6A"), Tint.Of("#1E7A52")));
        for (var i = 0; i < 110; i++)
        {
            var (x, y) = (Between(0, Width), Horizon + Between(-14, 14));
            // Trees are painted before the meadow, whose wavy edge then cuts off what reaches
            // below it.
            Repeat(canvas, Polygon((x, y - Between(34, 56)), (x + 15, y), (x - 15, y)), Ink.Solid(Tint.Of("#12683E").Lighter(Between(0, 0.14f))));
        }
        Fill(canvas, Band(Horizon, 10, 2), Ink.Down(Horizon, Shore, Tint.Of("#A8DC52"), Tint.Of("#72C63C"), Tint.Of("#4EAE34")));

        for (var i = 0; i < 46; i++)
        {
            // The centre lies at least 70 below the horizon and the patch reaches up at most 48,
            // so its outline stays below the meadow's edge, which dips no deeper than 15. What
            // hangs over the shore is covered by the sand.
            var patch = Oval(Between(0, Width), Between(Horizon + 70, Shore), Between(80, 230), Between(22, 48));
            Repeat(canvas, patch, Ink.Solid(Tint.Of(i % 2 == 0 ? "#D0F070" : "#2A8A34").Faded(0.26f), 9));
        }
        for (var i = 0; i < 260; i++)
        {
            // This place is for the tuft of grass alone; the flower below draws its own, so the
            // two don't stand together.
            var (x, y) = (Between(0, Width), Between(Horizon + 40, Shore));
            Repeat(canvas, Path("M-7 -8 L-3 0 M0 -12 L0 0 M7 -8 L3 0").Moved(x, y), Ink.Line(Tint.Of("#2A8A2E").Faded(0.55f), 2.4f));
            Repeat(canvas, Oval(Between(0, Width), Between(Horizon + 40, Shore), 3), Ink.Solid(Tint.Of(i % 3 == 0 ? "#FFE85A" : "#FFFFFF").Faded(0.75f)));
        }

        // It has the same swell and waves as the sand, 7 higher, so a dark rim of even height
        // remains along the shore.
        Fill(canvas, Band(Shore - 7, 13, 3), Ink.Solid(Tint.Of("#2E8428")));
        Fill(canvas, Band(Shore, 13, 3), Ink.Down(Shore, Shore + 50, Tint.Of("#E0B868"), Tint.Of("#FFE8A8")));
        Fill(canvas, Band(Shore + 34, 10, 4), Ink.Solid(SKColors.White));
        // The water swells by 11 and the foam by 10, so the white strip left between them varies
        // from 6.5 to 9.5 in height.
        Fill(canvas, Band(Shore + 42, 11, 4), Ink.Down(Shore + 40, Height, Tint.Of("#4ADCE8"), Tint.Of("#1E96E0"), Tint.Of("#1460C8")));
        for (var i = 0; i < 70; i++)
            Repeat(canvas, Path("M-24 0 Q-12 8 0 0 Q12 8 24 0").Moved(Between(0, Width), Between(Shore + 72, Height - 12)), Ink.Line(SKColors.White.Faded(0.5f), 3));
    }

    /// <summary>
    /// Paints a mountain whose foot stands on the horizon. The outlines have their top at 0, 0 and
    /// their foot at 100, so a height of 150 scales them by 1.5 and gives a mountain 330 wide, from
    /// 290 down to 440.
    /// </summary>
    static void Peak(SKCanvas canvas, float x, float height, SKColor rock)
    {
        SKPath Placed(string outline) => Path(outline).Scaled(height / 100, height / 100).Moved(x, Horizon - height);
        Repeat(canvas, Placed("M0 0 L110 100 L-110 100Z"), Ink.Solid(rock));
        // The outer points of the snow lie exactly on the slopes: at 30 of 100 down, a slope is 33
        // of its 110 out. Whoever changes the rock's outline must move them too.
        Repeat(canvas, Placed("M0 0 L33 30 L16 26 L6 40 L-10 27 L-33 30Z"), Ink.Solid(SKColors.White));
        // The shade comes last, so that it darkens rock and snow alike on the right side.
        Repeat(canvas, Placed("M0 0 L110 100 L14 100 L24 62 L4 36Z"), Ink.Solid(Tint.Of("#2A2078").Faded(0.24f)));
    }

    /// <summary>All below a wavy line that ends as it begins.</summary>
    static SKPath Band(float y, float swell, int waves) => Polygon(
    [
        .. Enumerable.Range(0, 201).Select(i => (i * Width / 200f, y + swell * (MathF.Sin(MathF.Tau * waves * i / 200) + 0.5f * MathF.Sin(MathF.Tau * 7 * i / 200 + 1)))),
        (Width, Height), (0, Height),
    ]);

    /// <summary>What reaches over one edge comes in again at the other.</summary>
    static void Repeat(SKCanvas canvas, SKPath shape, SKPaint paint) => Fill(canvas, shape.Plus(shape.Moved(-Width, 0), shape.Moved(Width, 0)), paint);

    /// <summary>
    /// Takes over the paint and disposes of it, so callers make a new one for each call and must
    /// not use it again.
    /// </summary>
    static void Fill(SKCanvas canvas, SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }
}
