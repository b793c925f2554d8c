/*
 * Draws an animal's head from a handful of choices and colours, set once when the record is
 * created. Bodies asks one method per feature for its forms and joins them from back to front, so
 * what comes later covers what came before; a choice of None adds nothing. Dressed sets the
 * finished head on the shoulders that Person draws and puts a hat on top. Most features are drawn
 * as a left half only and then mirrored about the middle, at 50.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>
/// None is the zero value, yet a Beast that leaves its ears out gets Round, because the property
/// sets that itself.
/// </summary>
enum Ears { None, Round, Wide, Pointed, Long, Floppy, Sideways }

/// <summary>
/// Cat comes first and is therefore the snout of a Beast that names none. The choice also decides
/// the shape of the head and the width of the eyes.
/// </summary>
enum Snout { Cat, Dog, Cow, Pig, Mouse, Monkey, Beak }

enum Horns { None, Bull, Goat, Antlers, Single, Crest }

enum Markings { None, Stripes, Spots, Mask, Blaze, Cheeks, Discs }

/// <summary>An animal's head from the front, to which a picture adds what makes it its own. The face lies around 50 56.</summary>
sealed record Beast
{
    public string Fur { get; init; } = "#C87A34";

    /// <summary>Colour of muzzle and inner ears, or of the beak.</summary>
    public string Pale { get; init; } = "#FFE8C8";

    /// <summary>Colour of markings, mane and crest.</summary>
    public string Second { get; init; } = "#3A2214";

    public string Iris { get; init; } = "#C88A14";

    public Ears Ears { get; init; } = Ears.Round;

    public Snout Snout { get; init; }

    public Horns Horns { get; init; }

    public Markings Markings { get; init; }

    public bool HasMane { get; init; }

    public Mood Mood { get; init; }

    /// <summary>
    /// Serves both as the face itself and as the edge that Marked clips to, so a changed outline
    /// also trims the markings differently. Ears, horns and eyes have fixed places and do not
    /// follow it.
    /// </summary>
    SKPath Head => Snout switch
    {
        Snout.Cow => Path("M50 20 C72 20 80 34 77 52 C75 64 70 72 69 86 L31 86 C30 72 25 64 23 52 C20 34 28 20 50 20Z"),
        Snout.Dog or Snout.Mouse => Path("M50 21 C70 21 80 32 82 48 L91 62 L81 64 L84 73 C70 76 62 91 50 91 C38 91 30 76 16 73 L19 64 L9 62 L18 48 C20 32 30 21 50 21Z").Softened(2),
        _ => Path("M50 21 C74 21 86 38 86 58 C86 80 68 91 50 91 C32 91 14 80 14 58 C14 38 26 21 50 21Z"),
    };

    /// <summary>
    /// Horns and most ears come before the head, which hides their roots; floppy ears hang over the
    /// face and so come after the markings. Eyes come last because some muzzles reach up to them:
    /// the monkey's pale patches, centred at height 48, would otherwise cover them. The cow's eyes
    /// are set narrower, at 44 instead of 50, to suit her slimmer head.
    /// </summary>
    public Form[] Bodies() =>
    [
        .. HasMane ? [Gloss(Star(50, 54, 53, 42, 15).Softened(5), Second, 10)] : Array.Empty<Form>(),
        .. HornForms(),
        .. Ears == Ears.Floppy ? [] : EarForms(),
        Matte(Head, Fur, 20),
        .. MarkingForms(),
        .. Ears == Ears.Floppy ? EarForms() : [],
        .. SnoutForms(),
        .. Faces.Eyes(50, 48, Snout == Snout.Cow ? 44 : 50, Mood, Iris, Fur.Darker(0.6f)),
    ];

    /// <summary>The animal as a character, with shoulders and a hat.</summary>
    public Form[] Dressed(Clothes clothes, string coat, string trim, Hat hat = Hat.None, string? hatColour = null) =>
        [.. Person.Shoulders(clothes, coat, trim, Fur), .. Bodies().Placed(50, 45, 80), .. Hats.Of(hat, hatColour ?? coat, trim).Placed(50, 45, 92)];

    /// <summary>
    /// Floppy ears take the second colour and have no inner part; the others go through Ear and
    /// take the colour of the fur.
    /// </summary>
    Form[] EarForms() => Ears switch
    {
        Ears.Round => Ear(Oval(22, 27, 13), Oval(22, 27, 7)),
        Ears.Wide => Ear(Oval(17, 25, 20), Oval(17, 25, 13)),
        Ears.Pointed => Ear(Path("M18 46 C12 30 12 14 16 3 C28 8 38 16 44 26Z"), Path("M22 36 C19 28 19 20 20 13 C26 17 31 21 34 27Z")),
        Ears.Long => Ear(Oval(33, 14, 9.5f, 23, -12), Oval(33, 14, 4.5f, 16, -12)),
        Ears.Sideways => Ear(Oval(14, 40, 15, 8, 14), Oval(14, 40, 9, 4, 14)),
        Ears.Floppy => [Matte(Path("M30 24 C12 22 2 50 4 76 C6 90 20 88 22 76 C24 58 24 40 30 24Z").Mirrored(), Second, 8)],
        _ => [],
    };

    Form[] Ear(SKPath outer, SKPath inner) => [Matte(outer.Mirrored(), Fur, 7), Matte(inner.Mirrored(), Pale.Darker(0.12f), 3, false)];

    /// <summary>
    /// Only the crest takes a colour from the animal. The single horn is gold and the others are
    /// ivory, whatever the fur.
    /// </summary>
    Form[] HornForms() => Horns switch
    {
        Horns.Bull => [Horn(Path("M30 38 C8 38 -2 22 6 3 C10 18 18 23 34 24Z").Mirrored())],
        Horns.Goat => [Horn(Path("M44 24 C42 2 20 -6 8 12 C20 6 30 12 31 28Z").Mirrored())],
        Horns.Antlers => [Horn(Tube("M38 26 C30 18 16 18 8 2 M30 20 L33 2 M20 15 L20 0 M15 12 L2 14", 5).Mirrored())],
        Horns.Single => [Gold(Path("M43 26 L50 -6 L57 26Z"), 5)],
        Horns.Crest => [Gloss(Oval(50, 14, 7, 15).With(Oval(38, 18, 6, 13, -28).Mirrored()), Second, 6)],
        _ => [],
    };

    static Form Horn(SKPath shape) => new(shape, Finish.Gloss, Ramp.Ivory, 5);

    /// <summary>
    /// The shapes cover the left half and may run past the head, as Cheeks does out to 0 and down
    /// to 100, since Marked cuts off the surplus. Those that touch 50 join their mirror image into
    /// one marking.
    /// </summary>
    Form[] MarkingForms() => Markings switch
    {
        Markings.Stripes => Marked(Path("M50 22 L38 26 L50 28Z M50 30 L41 33 L50 36Z M10 48 L28 56 L10 56Z M10 62 L28 65 L12 71Z M18 76 L31 73 L24 83Z M22 28 L33 34 L18 36Z"), Second),
        Markings.Spots => Marked(Oval(42, 28, 3.4f).With(Oval(30, 31, 3), Oval(20, 52, 3.4f), Oval(24, 64, 3.8f), Oval(26, 75, 2.8f)), Second),
        Markings.Mask => Marked(Oval(33, 50, 17, 12, -20), Second),
        Markings.Blaze => Marked(Path("M50 18 L42 18 C46 36 46 52 40 70 L50 70Z"), Pale),
        Markings.Cheeks => Marked(Path("M0 54 C20 54 36 58 50 66 L50 100 L0 100Z"), Pale),
        Markings.Discs => Marked(Oval(36, 50, 17, 19).With(Oval(44, 70, 18, 20)), Second),
        _ => [],
    };

    /// <summary>
    /// Mirroring comes first, so that both halves are clipped to the whole head.
    /// </summary>
    Form[] Marked(SKPath left, string colour) => [Matte(Head.Within(left.Mirrored()), colour, 3, false)];

    /// <summary>
    /// Order matters within a snout too: the mouse's tooth starts at 78 and the muzzle after it,
    /// reaching down to 81, covers its root. The mood changes the mouth of dog, cow, pig and
    /// monkey, that of the cat only through OpenMouth, and that of mouse and beak not at all.
    /// </summary>
    Form[] SnoutForms() => Snout switch
    {
        Snout.Cat =>
        [
            Matte(Oval(50, 81, 9, 7), Pale, 4, false), .. OpenMouth(80),
            Matte(Oval(41.5f, 72, 10.5f, 8).Mirrored(), Pale, 6), Gloss(Path("M42 62 L58 62 L50 71Z").Softened(3), "#C8505A", 3),
            Flat(Tube("M35 71 L17 68 M35 75 L19 78", 0.9f).Mirrored(), "#FFFFFF"),
        ],
        Snout.Dog => [Matte(Path("M50 54 C58 54 66 68 66 78 C66 93 34 93 34 78 C34 68 42 54 50 54Z"), Pale, 9, false), .. Faces.Mouth(50, 81, 22, Mood), Gloss(Oval(50, 69, 8, 5.6f), "#241820", 5)],
        Snout.Cow => [Matte(Oval(50, 80, 23, 16), Pale, 12), Flat(Oval(41, 76, 3, 4.4f, 20).Mirrored(), "#3A1410"), .. Faces.Mouth(50, 87, 18, Mood)],
        Snout.Pig => [.. Faces.Mouth(50, 83, 22, Mood), Gloss(Oval(50, 68, 15, 10.5f), Pale, 7), Flat(Oval(44.5f, 68, 2.6f, 4.2f).Mirrored(), "#6A2030")],
        Snout.Mouse =>
        [
            Matte(Box(44.5f, 78, 11, 11, 2), "#FFFFFF", 2), Matte(Oval(42.5f, 74, 9.5f, 7).Mirrored(), Pale, 5), Gloss(Oval(50, 68, 5.5f, 4.4f), "#E8607A", 4),
            Flat(Tube("M35 73 L12 69 M35 77 L14 82", 0.9f).Mirrored(), "#FFFFFF"),
        ],
        Snout.Monkey => [Matte(Oval(38, 48, 15, 16).Mirrored().With(Oval(50, 72, 25, 16)), Pale, 9, false), Flat(Oval(46.5f, 65, 1.7f, 2.4f).Mirrored(), "#3A1410"), .. Faces.Mouth(50, 76, 28, Mood)],
        _ => [Gloss(Path("M41 70 L59 70 L50 86Z").Softened(3), Pale.Darker(0.2f), 3), Gloss(Path("M50 55 C58 57 63 63 63 68 L50 80 L37 68 C37 63 42 57 50 55Z"), Pale, 7)],
    };

    /// <summary>
    /// In the other moods the cat shows no mouth beyond its muzzle.
    /// </summary>
    Form[] OpenMouth(float y) => Mood is Mood.Fierce or Mood.Laughing ? Faces.Mouth(50, y + 1, 24, Mood) : [];
}
