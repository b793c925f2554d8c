using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What a machine's first appearance on the stage needs: a curtain, and a rope before what is still closed.</summary>
static class SkinCurtains
{
    const int Width = 600, Height = 600, Folds = 13;

    public static IEnumerable<SkinSprite> All =>
    [
        // the left half, with its golden hem on the right
        new("stage_curtain", Width, Height, canvas =>
        {
            var colour = Tint.Of("#C8102E");
            const float fold = (float)Width / Folds;
            for (var i = 0; i < Folds; i++)
            {
                using var cloth = Ink.Across(i * fold, 0, (i + 1) * fold, 0, colour.Darker(0.62f), colour.Brighter(0.3f), colour, colour.Darker(0.7f));
                canvas.DrawPath(Box(i * fold, 0, fold + 1, Height, 0), cloth);
            }
            Glaze.Fill(canvas, Box(Width - 9, 0, 9, Height, 0), Finish.Metal, Ramp.Gold, 4);
        }),
        SkinSprite.Picture("stage_rope", 300, () =>
        [
            Gloss(Tube("M12 50 C26 80 74 80 88 50", 7), "#D0142C", 3),
            Gold(Box(8, 44, 8, 46, 2).With(Oval(12, 40, 7), Box(2, 88, 20, 7, 3)).Mirrored(), 3),
        ]),
    ];
}
