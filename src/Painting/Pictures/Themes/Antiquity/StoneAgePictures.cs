/*
 * Builds named portraits, tools and scenes by stacking simple forms, with every picture written
 * out in full inside its own function in All. Nothing is shared between entries, so one can be
 * changed without touching another. What a viewer sees depends on list order: back hair, ears and
 * mouths come early, while fringes, brows and bindings come late to cover the joins. Most forms
 * use the helpers that take a single colour, but tusks, fangs and the bone call the Form
 * constructor directly to use the ivory ramp. Some shapes reach slightly past the 0 to 100 grid,
 * such as the mammoth's hair at y -4.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The first people, their tools and the beasts of the ice.</summary>
static class StoneAgePictures
{
    /// <summary>
    /// The cat's eye glints are written out as a pair because mirroring would put the second at
    /// 67.4; at 32.6 and 64.6 both sit 1.4 left of their pupils, as if lit from one side. The axe
    /// is drawn upright, then each form is copied with its shape turned 24 degrees, keeping finish,
    /// colour and bevel; it needs new[] because Select cannot be called on a bare collection
    /// expression. The campfire's logs follow the flames, and their end discs come last, with
    /// radius 5.5 inside a log 13 thick so that a thin edge of bark remains.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["mammoth"] = () =>
        [
            Matte(Path("M26 24 C10 18 0 30 4 46 C8 58 20 58 28 50Z").Mirrored(), "#7A3E1A", 8),
            Gloss(Path("M50 6 C66 6 74 16 78 28 C83 42 78 58 68 66 C62 71 38 71 32 66 C22 58 17 42 22 28 C26 16 34 6 50 6Z"), "#9A5426", 20),
            new(Path("M30 56 C20 74 6 72 3 54 C-1 86 26 100 44 70Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 7),
            Gloss(Path("M38 40 C42 34 58 34 62 40 C64 56 62 72 59 86 C57 99 43 99 41 86 C38 72 36 56 38 40Z"), "#A8602E", 12),
            Matte(Tube("M41 58 C46 61 54 61 59 58 M41 66 C46 69 54 69 59 66 M42 74 C46 77 54 77 58 74 M43 82 C47 85 53 85 57 82", 1.9f), "#6A3210", 1, false),
            .. Faces.Eye(32, 42, 6),
            .. Faces.Eye(68, 42, 6),
            Matte(Path("M24 26 C26 6 40 -4 50 -4 C60 -4 74 6 76 26 L69 21 L66 31 L59 21 L55 31 L50 20 L45 31 L41 21 L34 31 L31 21Z"), "#5E2C10", 6),
        ],
        ["sabretooth"] = () =>
        [
            Gloss(Oval(20, 20, 13).Mirrored(), "#D87A1E", 7),
            Matte(Oval(20, 21, 7).Mirrored(), "#FFC8A0", 4, false),
            Gloss(Path("M50 8 C70 6 86 18 88 38 C97 46 96 60 85 64 C80 76 66 84 50 84 C34 84 20 76 15 64 C4 60 3 46 12 38 C14 18 30 6 50 8Z"), "#F0962A", 20),
            Matte(Tube("M50 11 L50 28 M39 12 C40 20 42 24 44 28 M61 12 C60 20 58 24 56 28 M8 48 L20 48 M10 57 L22 55 M92 48 L80 48 M90 57 L78 55", 4), "#7A3206", 2, false),
            Flat(Path("M32 66 C38 84 62 84 68 66Z"), "#5A0E12"),
            Gloss(Path("M40 77 C44 70 56 70 60 77 C56 82 44 82 40 77Z"), "#F0687A", 3, false),
            Gloss(Oval(38, 60, 14, 11).With(Oval(62, 60, 14, 11)), "#FFF0D8", 8),
            new(Path("M31 67 C34 71 41 71 44 68 C44 82 41 92 36 100 C32 90 30 80 31 67Z").Mirrored(), Finish.Gloss, Ramp.Ivory, 4),
            Gloss(Path("M40 47 C44 44 56 44 60 47 C58 54 53 57 50 58 C47 57 42 54 40 47Z"), "#7A2A2A", 4),
            Gloss(Path("M22 39 C27 30 38 31 43 41 C37 46 28 46 22 39Z").Mirrored(), "#FFE86A", 4),
            Flat(Oval(34, 38.6f, 3.6f).Mirrored(), "#1A0E04"),
            Flat(Oval(32.6f, 37, 1.3f).With(Oval(64.6f, 37, 1.3f)), "#FFFFFF"),
            Flat(Tube("M18 34 C26 26 38 27 45 38", 3.2f).Mirrored(), "#7A3206"),
        ],
        ["caveman"] = () =>
        [
            Matte(Path("M50 0 C72 -4 92 14 92 38 C98 52 94 66 90 76 L80 70 L76 88 L64 82 L58 98 L50 90 L42 98 L36 82 L24 88 L20 70 L10 76 C6 66 2 52 8 38 C8 14 28 -4 50 0Z"), "#5E2E12", 10),
            Gloss(Oval(17, 50, 7, 9).Mirrored(), "#E8A06A", 5),
            Gloss(Path("M50 18 C70 18 80 30 79 46 C78 62 66 74 50 74 C34 74 22 62 21 46 C20 30 30 18 50 18Z"), "#F2B07A", 16),
            Matte(Path("M21 50 C30 58 38 54 50 54 C62 54 70 58 79 50 C82 70 72 90 50 93 C28 90 18 70 21 50Z"), "#7A3E1A", 8),
            Flat(Path("M38 66 C44 62 56 62 62 66 C60 78 40 78 38 66Z"), "#5A0E12"),
            Gloss(Path("M40 66 C46 63 54 63 60 66 L59 70 L41 70Z"), "#FFFFFF", 1, false),
            .. Faces.Eye(38, 41, 6.6f, "#2A5A1A"),
            .. Faces.Eye(62, 41, 6.6f, "#2A5A1A"),
            Gloss(Oval(50, 52, 8, 6.5f), "#E89460", 5),
            Matte(Tube("M27 33 C34 27 42 28 47 33 M53 33 C58 28 66 27 73 33", 6), "#4A2008", 3),
            Matte(Path("M20 30 C24 12 40 8 50 10 C60 8 76 12 80 30 L70 22 L64 28 L56 20 L50 27 L44 20 L36 28 L30 22Z"), "#6E3816", 5),
            new(Tube("M26 8 L74 8", 6).With(Oval(24, 4, 6), Oval(24, 12, 6), Oval(76, 4, 6), Oval(76, 12, 6)), Finish.Gloss, Ramp.Ivory, 5),
        ],
        ["stoneaxe"] = () => new[]
        {
            Gloss(Path("M45 18 L55 18 L57 98 L43 98Z"), "#A8622A", 5),
            Matte(Tube("M46 74 L54 70 M46 82 L54 78 M46 90 L54 86", 2.2f), "#6A3410", 1, false),
            Gloss(Path("M22 10 C36 2 66 6 92 18 C98 28 96 38 88 44 C66 40 38 46 20 38 C12 30 14 16 22 10Z"), "#8C98A8", 12),
            Matte(Path("M92 18 C98 28 96 38 88 44 L78 33Z"), "#C8D4E0", 3, false),
            Matte(Tube("M26 18 L38 14 M30 34 L40 36 M62 16 L70 20", 1.7f), "#5A6474", 1, false),
            Matte(Tube("M40 8 L60 46 M60 8 L40 46", 6), "#D8A860", 3),
        }.Select(body => body with { Shape = body.Shape.Turned(24) }).ToArray(),
        ["campfire"] = () =>
        [
            Gloss(Path("M50 -2 C56 14 74 22 78 42 C82 36 82 30 80 24 C92 36 92 56 84 68 C76 80 24 80 16 68 C8 56 10 40 22 28 C22 38 26 42 30 44 C32 26 46 16 50 -2Z"), "#FF5208", 12),
            Gloss(Path("M50 22 C56 34 68 40 68 56 C68 70 60 76 50 76 C40 76 32 70 32 56 C32 44 46 36 50 22Z"), "#FFB414", 12, false),
            Gloss(Path("M50 44 C54 52 60 56 59 64 C58 72 54 76 50 76 C46 76 42 72 41 64 C40 56 47 52 50 44Z"), "#FFF6A0", 8, false),
            Gloss(Tube("M14 92 L84 70", 13), "#7A4218", 6),
            Gloss(Tube("M86 92 L16 70", 13), "#8E5020", 6),
            Matte(Oval(86, 92, 5.5f).With(Oval(14, 92, 5.5f)), "#E8B878", 3),
            Matte(Oval(86, 92, 2.4f).With(Oval(14, 92, 2.4f)), "#A86A34", 1, false),
        ],
        ["cavepainting"] = () =>
        [
            Matte(Path("M14 10 C30 2 70 0 88 10 C98 28 98 68 90 88 C72 99 28 99 11 90 C2 70 3 30 14 10Z"), "#B89878", 10),
            Gloss(Path("M20 16 C36 9 66 8 82 16 C90 32 90 66 84 82 C68 91 32 91 17 84 C10 66 11 32 20 16Z"), "#D8BC96", 5, false),
            Flat(Path("M24 50 C30 40 46 44 56 42 C62 36 70 34 76 38 L80 30 L80 40 C84 44 84 50 78 52 C72 52 70 56 68 60 L70 76 L66 76 L62 62 L42 62 L40 76 L36 76 L34 62 C30 66 28 62 28 58 L22 66Z"), "#9A2A14"),
            Flat(Tube("M74 36 C70 28 74 22 80 20 M68 36 C64 30 64 24 68 20", 2.4f), "#9A2A14"),
            Flat(Oval(34, 27, 8).Without(Oval(34, 27, 5)).With(Tube("M34 14 L34 16 M34 38 L34 40 M21 27 L23 27 M45 27 L47 27 M25 18 L26 19 M43 18 L42 19 M25 36 L26 35 M43 36 L42 35", 2)), "#E0801A"),
        ],
    };
}
