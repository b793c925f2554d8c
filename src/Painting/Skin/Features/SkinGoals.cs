/*
 * Supplies the medals of three tiers and what hangs on the goals' board: notes, a pin and a stamp.
 * Medals, pin and stamp are lists of forms, while board and notes are painted straight on the
 * canvas in pixels. The tiers share one composition and differ in metal and ribbon, and the three
 * notes differ in their colours alone.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The medals of the daily goals' tiers, a star in a wreath of their metal on a ribbon; and the board to which the goals are pinned.</summary>
static class SkinGoals
{
    /// <summary>
    /// Grains, clip and frame are worked out from these two numbers.
    /// </summary>
    const int BoardWidth = 700, BoardHeight = 298;

    /// <summary>
    /// The name becomes part of the sprite's name, as in bronze_medal, so renaming a tier renames
    /// its picture.
    /// </summary>
    static readonly (string Name, Ramp Metal, string Ribbon)[] tiers =
        [("bronze", Ramp.Bronze, "#14A850"), ("silver", Ramp.Silver, "#1E6AFF"), ("gold", Ramp.Gold, "#E0142E")];

    /// <summary>
    /// The rings of the stamp end at 49.9 rather than 50, because an arc that ends where it starts
    /// is not drawn at all.
    /// </summary>
    public static IEnumerable<SkinSprite> All =>
    [
        .. tiers.Select(tier => SkinSprite.Picture(tier.Name + "_medal", 220, () =>
        [
            Gloss(Path("M24 52 L8 95 L27 89 L39 100 L52 68Z").Mirrored(), tier.Ribbon, 5),
            new(Star(50, 43, 44, 39, 16, 0).Softened(3), Finish.Metal, tier.Metal, 6),
            Gloss(Oval(50, 43, 31), tier.Ribbon, 9),
            new(Star(50, 45, 28, 13, 5).Softened(1.5f), Finish.Metal, tier.Metal, 7),
        ])),
        new("goal_board", BoardWidth, BoardHeight, Board),
        Note("goal_note", "#7E4CF0", "#5A2AC4"),
        Note("goal_note_shut", "#6A5248", "#4A362E"),
        Note("goal_note_done", "#22A04C", "#127034"),
        SkinSprite.Picture("goal_pin", 60, () => [Silver(Tube("M50 50 L58 92", 5), 2), Gloss(Oval(46, 38, 32), "#F01A3C", 16)]),
        SkinSprite.Picture("goal_stamp", 150, () =>
        [
            Flat(Tube("M50 5 A45 45 0 1 1 49.9 5", 5), "#FFFFFF"),
            Flat(Tube("M50 13 A37 37 0 1 1 49.9 13", 2), "#FFFFFF"),
            Flat(Lettering.Write("DONE", 40).Fitted(50, 50, 60, 21), "#FFFFFF"),
            Flat(Star(50, 27, 9, 4, 5).With(Star(50, 73, 9, 4, 5)), "#FFFFFF"),
        ]),
    ];

    /// <summary>Cork in a wooden frame.</summary>
    static void Board(SKCanvas canvas)
    {
        const int grains = 900;
        var whole = Box(1, 1, BoardWidth - 2, BoardHeight - 2, 16);
        using (var wood = Ink.Down(0, BoardHeight, Tint.Of("#B4682C"), Tint.Of("#6A3210"))) canvas.DrawPath(whole, wood);
        // Inset by 10 against 1 for the whole, it leaves a frame of wood 9 wide.
        var inside = Box(10, 10, BoardWidth - 20, BoardHeight - 20, 9);
        using (var cork = Ink.Down(0, BoardHeight, Tint.Of("#D89E5E"), Tint.Of("#B4763A"))) canvas.DrawPath(inside, cork);
        // The clip keeps grains that fall near the border off the wood.
        canvas.Clipped(inside, () =>
        {
            // The fixed seed scatters the grains alike at each painting. A grain takes four
            // numbers in turn, place and then size, so another call on the dice shifts the whole
            // pattern.
            var dice = new Random(11);
            using var dark = Ink.Solid(Tint.Of("#8A5424").Faded(0.5f));
            using var light = Ink.Solid(Tint.Of("#F4C88A").Faded(0.5f));
            for (var i = 0; i < grains; i++)
                canvas.DrawOval(dice.Next(BoardWidth), dice.Next(BoardHeight), 1 + dice.NextSingle() * 2.6f, 1 + dice.NextSingle() * 1.2f, i % 3 == 0 ? light : dark);
            // Drawn along the clip's own border and 3 lower, the line darkens the cork mostly
            // under the upper edge, as if the frame stood above it.
            using var depth = Ink.Line(SKColors.Black.Faded(0.6f), 12, 6);
            canvas.DrawPath(inside.Moved(0, 3), depth);
        });
    }

    static SkinSprite Note(string name, string top, string bottom) => new(name, 160, 120, canvas =>
    {
        // The paper ends at 154 and 110, so the shadow, moved by 2 and 6, still ends 4 before the
        // edges of the canvas.
        var paper = Box(6, 4, 148, 106, 5);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.55f), 4)) canvas.DrawPath(paper.Moved(2, 6), shadow);
        using (var fill = Ink.Down(4, 110, Tint.Of(top), Tint.Of(bottom))) canvas.DrawPath(paper, fill);
        // The edge is a lighter tone of the top colour, so a new note needs two colours only.
        using var edge = Ink.Line(Tint.Of(top).Lighter(0.45f).Faded(0.8f), 1.6f);
        canvas.DrawPath(paper, edge);
    }, 24, 24);
}
