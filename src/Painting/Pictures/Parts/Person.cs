/*
 * Draws a person's head and shoulders from choices and colours set when the record is created.
 * Bodies lists the forms from back to front and takes eyes and mouth from Faces and the hat from
 * Hats. Hair is split in two, one shape behind the head and one over the forehead, so that the
 * face can lie between them. Shoulders depends on nothing in the record, which lets Beast use it
 * for a dressed animal.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>
/// Bald is the zero value, but a Person that names no haircut gets Short from the property.
/// </summary>
enum Haircut { Bald, Short, Long, Curly, Bun, Braids, Wild }

enum Beard { None, Moustache, Short, Long }

enum Clothes { Shirt, Suit, Uniform, Gown, Robe, Armour, Scarf }

/// <summary>Head and shoulders of a person, to which a picture adds what makes him its own. The face lies around 50 48.</summary>
sealed record Person
{
    /// <summary>
    /// Only eyes, mouth and nose follow these; head, ears, hair and beard have their places written
    /// into their shapes, so changing the constants alone would pull the face apart.
    /// </summary>
    const float FaceX = 50, FaceY = 48;

    public string Complexion { get; init; } = "#F6BE92";

    public Haircut Haircut { get; init; } = Haircut.Short;

    public string Hair { get; init; } = "#6A3A1A";

    public Beard Beard { get; init; }

    public Mood Mood { get; init; }

    public string Iris { get; init; } = "#3A6AB0";

    /// <summary>Colour of painted lips.</summary>
    public string? Lips { get; init; }

    public bool HasGlasses { get; init; }

    public Clothes Clothes { get; init; }

    public string Coat { get; init; } = "#1C5CD0";

    /// <summary>Colour of collar, tie and hatband.</summary>
    public string Trim { get; init; } = "#FFC83A";

    public Hat Hat { get; init; }

    /// <summary>The coat's when left out.</summary>
    public string? HatColour { get; init; }

    /// <summary>
    /// The shoulders cover the ends of long hair, and the mouth follows the beard so as not to be
    /// hidden by it. Any beard but None brings the moustache, which lies over the mouth. Painted
    /// lips appear only on a smiling face; in another mood the usual mouth is drawn and the colour
    /// is ignored. The glasses sit at height 46, the same as the eyes at FaceY - 2, so the two must
    /// move together.
    /// </summary>
    public Form[] Bodies() =>
    [
        .. Part(HairBehind(), Hair, 9),
        .. Shoulders(Clothes, Coat, Trim, Complexion),
        Matte(Oval(27, 50, 4.5f, 6).Mirrored(), Complexion, 3),
        new(Path("M50 20 C66 20 74 32 73 48 C72 64 62 74 50 74 C38 74 28 64 27 48 C26 32 34 20 50 20Z"), Finish.Matte, SkinTones(Complexion), 14),
        Flat(Oval(35.5f, 57, 4.6f, 3).Mirrored(), Tint.Mix(Tint.Of(Complexion), Tint.Of("#F0505A"), 0.3f).ToString()),
        .. Part(BeardShape(), Hair, 7),
        .. Lips is not null && Mood == Mood.Smiling ? [Gloss(Path("M42 62 C46 60 48 60 50 61.5 C52 60 54 60 58 62 C55 69 45 69 42 62Z"), Lips, 2, false)] : Faces.Mouth(FaceX, 64, 18, Mood),
        .. Part(Beard == Beard.None ? null : Path("M50 56 C42 53 38 60 31 57 C34 66 46 64 50 60Z").Mirrored(), Hair.Lighter(0.08f), 3),
        .. Faces.Eyes(FaceX, FaceY - 2, 36, Mood, Iris, Hair.Darker(0.35f)),
        Matte(Oval(FaceX, 54.5f, 3.8f, 3.2f), Tint.Mix(Tint.Of(Complexion), Tint.Of("#E0604A"), 0.25f).ToString(), 3, false),
        .. HasGlasses ? [Gold(Tube(Oval(40, 46, 8.6f), 1.8f).Mirrored(), 1, false)] : Array.Empty<Form>(),
        .. Part(Fringe(), Hair, 6),
        .. Hats.Of(Hat, HatColour ?? Coat, Trim),
    ];

    /// <summary>Neck and dressed shoulders, also for an animal's head.</summary>
    public static Form[] Shoulders(Clothes clothes, string coat, string trim, string neck)
    {
        var body = Path("M10 100 C10 82 24 76 40 73 L60 73 C76 76 90 82 90 100Z");
        // Slightly darker than the face, so that the chin stands out against it. Only the robe and
        // the shirt show it.
        var throat = Matte(Path("M41 64 L59 64 L60 76 L50 85 L40 76Z"), neck.Darker(0.08f), 4);
        // For the gown the whole body is first painted as bare skin, or fur, and the dress laid
        // over it. Gown and the robe's trim run past the body's outline and are clipped to it.
        return clothes switch
        {
            Clothes.Suit =>
            [
                Gloss(body, coat, 9), Matte(Path("M37 73 L63 73 L50 100Z"), "#FFFFFF", 2),
                Gloss(Path("M38 73 L50 100 L36 92 L38 87 L30 84Z").Mirrored(), coat.Lighter(0.12f), 2), Gloss(Path("M50 81 L39 75 L39 87Z").Mirrored(), trim, 3),
            ],
            Clothes.Uniform => [Gloss(body, coat, 9), Gloss(Box(38, 70, 24, 10, 3), trim, 3), Gold(Oval(22, 82, 11, 4, -22).Mirrored(), 3), Gold(Oval(42, 87, 2.4f).With(Oval(42, 95, 2.4f)).Mirrored(), 2)],
            Clothes.Gown => [Matte(body, neck, 9), Gloss(body.Within(Path("M0 70 L24 76 C34 96 66 96 76 76 L100 70 L100 101 L0 101Z")), coat, 7), Gloss(Tube("M39 75 C42 85 58 85 61 75", 2.6f).With(Oval(50, 85, 4)), trim, 2)],
            Clothes.Robe => [Gloss(body, coat, 9), throat, Gloss(body.Within(Tube("M36 70 L50 90 L50 104", 8).Mirrored()), trim, 3)],
            Clothes.Armour => [Silver(body, 9), Gloss(Path("M36 74 L64 74 L60 100 L40 100Z"), coat, 5), Silver(Oval(20, 87, 15, 11, -25).Mirrored(), 8), Gloss(Oval(50, 88, 5), trim, 4)],
            Clothes.Scarf => [Matte(body, coat, 9), Gloss(Path("M32 72 L68 72 C68 82 58 88 50 97 C42 88 32 82 32 72Z"), trim, 5)],
            _ => [Matte(body, coat, 9), throat, Matte(Path("M40 72 L50 85 L39 89 L32 76Z").Mirrored(), trim, 2)],
        };
    }

    // the usual grey shade would look ill on a face
    static Ramp SkinTones(string colour) => new(Tint.Of(colour).Lighter(0.5f), Tint.Of(colour), Tint.Mix(Tint.Of(colour), Tint.Of("#701808"), 0.6f));

    /// <summary>
    /// Turns a missing shape into no forms at all, so the methods that choose hair and beard can
    /// answer null for nothing to draw.
    /// </summary>
    static Form[] Part(SKPath? shape, string colour, float bevel) => shape is null ? [] : [Gloss(shape, colour, bevel)];

    /// <summary>
    /// The braids are four shrinking ovals a side, from 23 56 with radius 6.5 to 14 80 with radius
    /// 5; at 8 apart in height they overlap without gaps. The wild star is cut off at height 62,
    /// above the shoulders.
    /// </summary>
    SKPath? HairBehind() => Haircut switch
    {
        Haircut.Long => Path("M50 13 C78 13 82 40 81 56 C81 68 88 76 84 86 L16 86 C12 76 19 68 19 56 C18 40 22 13 50 13Z"),
        Haircut.Curly => Oval(50, 19, 13).With(Oval(34, 23, 12), Oval(24, 36, 11), Oval(23, 51, 10), Oval(27, 64, 8)).Mirrored(),
        Haircut.Bun => Oval(50, 11, 12, 10).With(Oval(50, 40, 27, 25)),
        Haircut.Braids => Oval(50, 40, 27, 26).With([.. Enumerable.Range(0, 4).Select(i => Oval(23 - i * 3, 56 + i * 8, 6.5f - i * 0.5f))]).Mirrored(),
        Haircut.Wild => Star(50, 38, 42, 27, 11).Softened(3).Within(Box(0, -10, 100, 72)),
        _ => null,
    };

    /// <summary>
    /// Drawn after the eyes, so it may fall over the brows. Haircuts without an arm of their own
    /// share the parted fringe.
    /// </summary>
    SKPath? Fringe() => Haircut switch
    {
        Haircut.Bald => null,
        Haircut.Short or Haircut.Wild => Path("M26 46 C18 22 34 13 50 14 C68 11 82 24 74 46 C72 38 70 34 66 29 C56 34 42 34 33 30 C30 35 28 40 26 46Z"),
        _ => Path("M25 50 C20 24 34 15 50 15 C66 15 80 24 75 50 C72 38 62 34 54 25 C46 34 30 36 25 50Z"),
    };

    /// <summary>
    /// A moustache alone gives null here, as Bodies draws it separately.
    /// </summary>
    SKPath? BeardShape() => Beard switch
    {
        Beard.Short => Path("M27 48 C30 58 38 58 50 56 C62 58 70 58 73 48 C77 70 64 82 50 82 C36 82 23 70 27 48Z"),
        Beard.Long => Path("M27 48 C30 58 38 58 50 56 C62 58 70 58 73 48 C80 74 62 88 50 102 C38 88 20 74 27 48Z"),
        _ => null,
    };
}
