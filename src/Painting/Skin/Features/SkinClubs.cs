/*
 * Makes the sprites of the league: crests, emblems, frames, badges, flags and rows. Small tables
 * of colours and metals drive it, and an entry's position becomes the number in the sprite's name,
 * so reordering a table changes which picture a name shows. Emblem, Wreath and Badge yield forms
 * from back to front for SkinSprite.Picture, while Frame, Pattern and Chequers paint straight onto
 * a canvas. In the families the best comes first, which Emblem turns round into a rank that grows
 * with the splendour.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What the league's screens show: crests of clubs, emblems of tiers, pro badges, and the rows and flags of rankings.</summary>
static class SkinClubs
{
    /// <summary>
    /// Field follows Shield a little further in, so the gold of the shield shows around it as a
    /// rim. A change to one outline needs the same change in the other.
    /// </summary>
    const string Shield = "M50 2 C62 9 78 11 93 10 C95 52 86 82 50 99 C14 82 5 52 7 10 C22 11 38 9 50 2Z";
    const string Field = "M50 9 C61 15 74 17 87 16 C87 52 79 77 50 92 C21 77 13 52 13 16 C26 17 39 15 50 9Z";
    /// <summary>
    /// Must equal the number of families, because ranks and the points of the pattern are reckoned
    /// from it.
    /// </summary>
    const int Tiers = 6;

    static readonly IReadOnlyList<(string Picture, string Field)> crests =
    [
        ("lion", "#C8142E"), ("seven", "#1C4AC8"), ("dragon", "#6A24B8"), ("cherry", "#F0A818"), ("fox", "#0E8A48"), ("crown", "#B0126A"),
        ("owl", "#16307A"), ("bell", "#C8142E"), ("tiger", "#0E8A9A"), ("gem", "#2A1A5A"), ("wolf", "#1C7AE0"), ("goldenshoe", "#12722E"),
        ("octopus", "#12A8C8"), ("swords", "#8A1420"), ("star", "#6A24B8"), ("chest", "#1C4AC8"), ("fireball", "#2A2038"), ("heart", "#F0E0F4"),
    ];

    /// <summary>Master first.</summary>
    static readonly IReadOnlyList<(string Field, Ramp Metal)> families =
        [("#8A1AD8", Ramp.Gold), ("#18A8F0", Ramp.Silver), ("#0E8A8A", Ramp.Steel), ("#D81A30", Ramp.Gold), ("#3A56A8", Ramp.Silver), ("#6A3412", Ramp.Bronze)];

    /// <summary>The last is for one who has no pass.</summary>
    static readonly IReadOnlyList<(string Field, Ramp Metal)> passes = [("#18A040", Ramp.Bronze), ("#1C6AE0", Ramp.Silver), ("#C8146A", Ramp.Gold), ("#5A5470", Ramp.Steel)];

    /// <summary>
    /// Each name serves twice, for a flag and for a row, as in race_flag_promotion and
    /// club_row_promotion.
    /// </summary>
    static readonly IReadOnlyList<(string Name, string Colour)> prospects = [("normal", "#2A56C8"), ("promotion", "#149A3C"), ("demotion", "#B81E3A")];

    public static IEnumerable<SkinSprite> All =>
    [
        .. crests.Select((crest, i) => SkinSprite.Picture("club_crest_" + i, 220, () =>
            [Gold(Path(Shield), 4), Gloss(Path(Field), crest.Field, 12, false), .. PictureBook.Open(crest.Picture).Placed(50, 47, 62)])),
        .. families.Select((_, i) => SkinSprite.Picture("tier_emblem_" + i, 320, () => [.. Emblem(i)])),
        new("tier_plate", 180, 112, canvas =>
        {
            using var fill = Ink.Down(4, 103, SKColors.White, Tint.Of("#5A5A5A"));
            canvas.DrawPath(Box(8, 6, 164, 95, 30), fill);
        }, 52, 48),
        .. families.Select((_, i) => new SkinSprite("tier_pattern_" + i, 268, 61, canvas => Pattern(canvas, i))),
        .. families.Select((family, i) => new SkinSprite("tier_frame_" + i, 180, 112, canvas => Frame(canvas, family.Metal), 52, 48)),
        .. families.Select((family, i) => SkinSprite.Picture("tier_ring_" + i, 140, () => [new(Oval(50, 50, 49).Without(Oval(50, 50, 42)), Finish.Metal, family.Metal, 3)])),
        .. passes.Select((_, i) => SkinSprite.Picture("pro_badge_" + i, 280, () => [.. Badge(i)])),
        SkinSprite.Picture("club_laurel", 280, () => [.. Wreath(Ramp.Gold)]),
        SkinSprite.Picture("league_point", 128, () => PictureBook.Medal(Star(50, 51, 30, 14, 5).Softened(2), "#12A8E0")),
        SkinSprite.Picture("club_up", 96, () => [Gloss(Arrow, "#2FD04A", 8)]),
        SkinSprite.Picture("club_down", 96, () => [Gloss(Arrow.Turned(180), "#F02A40", 8)]),
        .. prospects.Select(one => SkinSprite.Picture("race_flag_" + one.Name, 96, () => [Gloss(Path("M4 16 L98 16 L84 50 L98 84 L4 84Z").Softened(3), one.Colour, 8)])),
        .. prospects.Select(one => Row(one.Name, one.Colour)),
        Row("own", "#B0561A"),
        new("race_lane", 120, 120, canvas => canvas.Panel(new(4, 4, 116, 114), 30, "#22B04A", "#0A5A26", rim: 4, shadow: 3), 44, 44),
        new("race_finish", 48, 120, Chequers),
    ];

    static SKPath Arrow => Path("M50 4 L96 54 L70 54 L70 96 L30 96 L30 54 L4 54Z").Softened(4);

    static SkinSprite Row(string name, string colour) => new("club_row_" + name, 140, 96, canvas => SkinPlates.Row(canvas, colour, colour.Darker(0.35f), "#E0E8FF"), 36, 36);

    /// <summary>
    /// Seven pairs of leaves, mirrored to both sides, climb from the foot in turns of 20 degrees up
    /// to 120. Reverse yields the highest first, so that each lower pair lies over the tips of the
    /// one above.
    /// </summary>
    static IEnumerable<Form> Wreath(Ramp metal) => Enumerable.Range(0, 7).Reverse()
        .Select(i => new Form(Oval(40, 95, 9.5f, 4, -28).With(Oval(40, 88, 9, 3.8f, 32)).Turned(i * 20).Mirrored(), Finish.Metal, metal, 3));

    /// <summary>Each family has more than the one below: a wreath, wings, a stone, a crown.</summary>
    static IEnumerable<Form> Emblem(int family)
    {
        // The rank runs against the index: family 0, the master, has rank 5 and family 5 has rank
        // 0. The parts don't simply add up, since wings replace the wreath from rank 3 on and only
        // rank 4 has the gem, in place of the trophy.
        var ((field, metal), rank) = (families[family], Tiers - 1 - family);
        Form Cast(SKPath shape, float bevel) => new(shape, Finish.Metal, metal, bevel);

        // Feathers run from the innermost in the list to the first, growing from 18 to 24 in half
        // length while their angle goes from -18 to 48 degrees, which spreads the wing like a fan.
        if (rank >= 3)
            for (var feather = 3; feather >= 0; feather--) yield return Cast(Oval(24, 52, 24 - feather * 2, 6).Turned(48 - feather * 22, 44, 52).Mirrored(), 4);
        if (rank is 1 or 2)
            foreach (var leaves in Wreath(metal)) yield return leaves;
        // With equal outer and inner radii a star of 3 points becomes a hexagon. Rank 0 has
        // nothing around it, so its hexagon is larger to fill the place.
        yield return Cast(Star(50, 54, rank == 0 ? 42 : 36, rank == 0 ? 42 : 36, 3).Softened(3), 6);
        yield return Gloss(Star(50, 54, rank == 0 ? 32 : 28, rank == 0 ? 32 : 28, 3).Softened(2), field, 9, false);
        if (rank == 4)
            foreach (var facet in PictureBook.Open("gem").Placed(50, 55, 42)) yield return facet;
        else yield return Cast(IconShapes.Of("trophy", 50, 55, rank == 0 ? 38 : 32), 3);
        if (rank == 5)
            foreach (var part in PictureBook.Open("crown").Placed(50, 17, 36)) yield return part;
    }

    static void Frame(SKCanvas canvas, Ramp metal)
    {
        var place = new SKRect(6, 4, 174, 103);
        // Cutting the inner box out leaves a ring 5.5 wide with an empty middle, through which
        // what lies behind the frame can show.
        var ring = SkinParts.Box(place, 0, 32).Without(SkinParts.Box(place, 5.5f, 26));
        using (var around = Ink.Rim(SkinParts.Contour, 2)) canvas.DrawPath(ring, around);
        Glaze.Fill(canvas, ring, Finish.Metal, metal, 3);
    }

    /// <summary>A faint pattern that has more points the higher the family.</summary>
    static void Pattern(SKCanvas canvas, int family)
    {
        const int step = 27;
        using var ink = Ink.Solid(SKColors.White.Faded(0.1f));
        // Odd rows are shifted by half a step, 13.5, so the stars stand in the gaps of the row
        // above. Points go from 8 for family 0 down to 3 for family 5, whose equal radii make a
        // hexagon of it.
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 10; column++)
                canvas.DrawPath(Star(8 + (column + row % 2 / 2f) * step, 10 + row * 20.5f, 9, family == Tiers - 1 ? 9 : 4.2f, Tiers + 2 - family), ink);
    }

    /// <summary>
    /// Builds a badge from a twelve-pointed star, a round field, the lettering and a row of small
    /// stars.
    /// </summary>
    static IEnumerable<Form> Badge(int level)
    {
        var (field, metal) = passes[level];
        yield return new(Star(50, 50, 48, 40, 12).Softened(2), Finish.Metal, metal, 5);
        yield return Gloss(Oval(50, 50, 35), field, 12);
        yield return new(Lettering.Write("PRO", 40).Fitted(50, 46, 54, 24), Finish.Metal, metal, 2);
        // Level 0 gets one star, level 1 two and level 2 three; the last entry gets none. Half the
        // level is subtracted to centre the row, so level 2 has its stars at 35, 50 and 65.
        for (var star = 0; level < passes.Count - 1 && star <= level; star++) yield return Gold(Star(50 + (star - level / 2f) * 15, 69, 7.5f, 3.4f, 5), 2);
    }

    static void Chequers(SKCanvas canvas)
    {
        const int side = 24;
        for (var i = 0; i < 10; i++)
        {
            // Ten squares of 24 fill the 48 by 120 sprite in two columns and five rows. Column
            // plus row decides the colour: i = 1 and i = 2 are both dark, one beside the first
            // white square and one below it.
            using var ink = Ink.Solid((i % 2 + i / 2) % 2 == 0 ? SKColors.White : SkinParts.Contour);
            canvas.DrawRect(i % 2 * side, i / 2 * side, side, side, ink);
        }
    }
}
