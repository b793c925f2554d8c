/*
 * Draws each hat as a few layers from back to front, at fixed places that fit a person's head in
 * the square of 100. Person.Bodies adds the hat last and unscaled, so it covers hair and forehead,
 * while Beast.Dressed enlarges or shrinks it to match the placed animal's head. A new hat has to
 * keep to the same crown and brow to suit both.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>
/// None is the zero value, so a Person without a hat gets an empty list from Of. A name added here
/// without an arm in Of would likewise draw nothing, and no error would tell.
/// </summary>
enum Hat { None, Top, Cowboy, Fedora, Pointed, Crown, Tiara, Chef, Peaked, Pillbox, Beret, Helmet, Horned, Tricorn, Turban, Feathered, Nightcap, Goggles, Hood }

/// <summary>Hats for a head whose crown is at 50 20 and whose brow, 48 wide, is at height 32.</summary>
static class Hats
{
    /// <summary>
    /// Usually the body of the hat comes first, then the band, then the brim that overlaps both.
    /// Not each hat uses both colours: crown and tiara are metal and give the first colour to their
    /// stones, the horned helmet takes only the trim, and chef's hat, beret, goggles and hood take
    /// only the first colour. The two parts of the pillbox turn about the same point, 50 20, so
    /// that the band stays in line. The hood has an opening cut out, through which the face drawn
    /// before it remains visible.
    /// </summary>
    public static Form[] Of(Hat hat, string colour, string trim) => hat switch
    {
        Hat.Top => [Gloss(Path("M29 -3 L71 -3 L68 29 L32 29Z"), colour, 8), Gloss(Box(31, 18, 38, 8), trim, 2, false), Gloss(Box(16, 25, 68, 8, 4), colour, 4)],
        Hat.Cowboy =>
        [
            Matte(Path("M30 28 C28 6 36 -1 43 2 C47 5 53 5 57 2 C64 -1 72 6 70 28Z"), colour, 9),
            Matte(Box(30, 19, 40, 7), trim, 2, false),
            Matte(Path("M4 14 C16 28 84 28 96 14 C98 42 2 42 4 14Z"), colour, 5),
        ],
        Hat.Fedora =>
        [
            Matte(Path("M28 29 L33 6 C42 2 46 8 50 8 C54 8 58 2 67 6 L72 29Z"), colour, 8),
            Matte(Path("M30 19 L70 19 L72 28 L28 28Z"), trim, 2, false),
            Matte(Oval(50, 30, 38, 5.5f, -4), colour, 4),
        ],
        Hat.Pointed =>
        [
            Gloss(Path("M28 29 C36 14 42 -8 62 -8 C72 -8 78 -2 82 6 C74 2 66 2 64 6 C64 14 68 22 72 29Z"), colour, 8),
            Gloss(Path("M32 20 L67 20 L72 28 L28 28Z"), trim, 2, false),
            Gloss(Oval(50, 30, 42, 6), colour, 4),
        ],
        Hat.Crown => [Gold(Path("M27 30 L20 4 L36 15 L50 -3 L64 15 L80 4 L73 30 C60 26 40 26 27 30Z"), 5), Gloss(Oval(50, 18, 4.5f, 5.5f).With(Oval(34, 22, 3).Mirrored()), colour, 3)],
        Hat.Tiara => [Silver(Path("M29 26 L32 12 L41 18 L50 4 L59 18 L68 12 L71 26 C60 21 40 21 29 26Z"), 3), Gloss(Oval(50, 16, 3.6f, 4.6f), colour, 3)],
        Hat.Chef => [Matte(Oval(50, 7, 16, 12).With(Oval(31, 12, 13, 11).Mirrored(), Box(30, 10, 40, 16)), colour, 9), Matte(Box(28, 21, 44, 11, 2), colour, 4)],
        Hat.Peaked =>
        [
            Gloss(Path("M28 26 L18 14 C26 0 74 0 82 14 L72 26Z"), colour, 8),
            Gloss(Box(27, 21, 46, 8, 2), trim, 3),
            Gloss(Path("M25 29 L75 29 C70 38 30 38 25 29Z"), "#20202C", 3),
            Gold(Oval(50, 15, 5.5f), 3),
        ],
        Hat.Pillbox => [Gloss(Box(33, 6, 36, 19, 4).Turned(8, 50, 20), colour, 6), Gloss(Box(32, 20, 38, 5, 2).Turned(8, 50, 20), trim, 2)],
        Hat.Beret => [Matte(Oval(54, 19, 31, 12, 10).With(Box(53, 2, 4, 8, 2)), colour, 9)],
        Hat.Helmet => [Gloss(Path("M24 31 C22 0 78 0 76 31Z"), colour, 14), Gloss(Box(45, 5, 10, 25, 4), trim, 4), Gloss(Box(19, 28, 62, 6, 3), colour, 3)],
        Hat.Horned =>
        [
            new(Path("M28 28 C10 28 4 14 10 -1 C14 12 20 15 31 16Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 5),
            Silver(Path("M25 31 C23 2 77 2 75 31Z"), 14),
            Gloss(Box(23, 26, 54, 7, 3).With(Box(46.5f, 8, 7, 22, 2)), trim, 3),
        ],
        Hat.Tricorn => [Gloss(Path("M6 30 C18 22 24 2 50 2 C76 2 82 22 94 30 C78 36 66 28 50 34 C34 28 22 36 6 30Z"), colour, 7), Gloss(Tube("M8 30 C22 35 34 27 50 33 C66 27 78 35 92 30", 3), trim, 2)],
        Hat.Turban =>
        [
            Gloss(Path("M24 36 C10 16 30 0 50 2 C70 0 90 16 76 36 C66 32 56 30 50 25 C44 30 34 32 24 36Z"), colour, 12),
            Flat(Tube("M50 25 C42 18 32 18 22 22 M50 22 C48 14 42 8 34 7", 1.4f).Mirrored(), colour.Darker(0.4f)),
            Gloss(Oval(50, 21, 5, 6.5f), trim, 4),
        ],
        Hat.Feathered => [Gloss(Oval(76, 9, 19, 5, -38), trim, 4), Matte(Path("M14 34 C30 22 40 4 54 5 C66 8 74 20 80 33 C60 26 36 28 14 34Z"), colour, 8)],
        Hat.Nightcap => [Matte(Path("M26 28 C28 0 74 -6 88 32 C82 26 78 24 74 24 L74 28Z"), colour, 9), Matte(Box(24, 23, 52, 9, 4).With(Oval(88, 35, 6)), trim, 4)],
        Hat.Goggles => [Matte(Path("M23 52 C14 0 86 0 77 52 L72 33 L28 33Z"), colour, 10), Gold(Oval(39, 23, 10, 8.5f).Mirrored(), 3), Gloss(Oval(39, 23, 7, 5.5f).Mirrored(), "#6AD0F8", 5)],
        Hat.Hood => [Matte(Path("M50 2 C76 12 88 44 80 70 L50 84 L20 70 C12 44 24 12 50 2Z").Without(Path("M50 24 C66 30 74 44 71 58 C68 70 58 75 50 75 C42 75 32 70 29 58 C26 44 34 30 50 24Z")), colour, 7)],
        _ => [],
    };
}
