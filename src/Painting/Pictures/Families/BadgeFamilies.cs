/*
 * Maps the name of a picture family to a function that builds its forms, back layer first, from
 * the words in a Dress. Each question to the Dress uses up a word, so the order of the calls
 * decides which of two words of one kind goes where, and a missing word gives the default named in
 * the call.
 */
using SkiaSharp;
using static Brightwin.Painting.Form;

namespace Brightwin.Painting;

/// <summary>Signs, words and glyphs in relief, on plates or on other pictures.</summary>
static class BadgeFamilies
{
    public static readonly IReadOnlyDictionary<string, Func<Dress, Form[]>> All = new Dictionary<string, Func<Dress, Form[]>>
    {
        ["relief"] = Glyph,
        ["times"] = dress => Badge(dress, dress.Word() + "X", "#C8102A", PlateShape.Burst),
        ["word"] = dress => Badge(dress, dress.Word(), "#1450D8", PlateShape.Round),
        ["mystery"] = dress => Badge(dress, "?", "#6A28C8", PlateShape.Square),
        ["plate"] = OnPlate,
        ["cast"] = dress => dress.Picture().CastIn(dress.Metal(Ramp.Gold)),
        ["flip"] = dress => dress.Picture().Flipped(),
        ["with"] = dress => [.. dress.Picture().Placed(44, 44, 88), .. dress.Picture().Placed(74, 74, 52)],
        ["ablaze"] = dress => [.. Things.Flames(dress.Colour("#FF5A08"), dress.Colour("#FFB414")), .. dress.Picture().Placed(50, 60, 68)],
        ["winged"] = dress => [.. Things.Wings(dress.Colour("#F4F0FF")), .. dress.Picture().Placed(50, 58, 58)],
        ["jewel"] = dress => Things.Jewel(dress.Colour("#E8102A"), (int)dress.Number(8)),
    };

    // glyph, colour, plate's colour, metal, plate, pattern
    static Form[] Glyph(Dress dress)
    {
        // Must be asked first, as Word takes whatever comes first, even a colour.
        var name = dress.Word();
        var (colour, metal, plate, pattern) = (dress.Colour("#E8A020"), dress.Metal(Ramp.Gold), dress.Choice(PlateShape.None), dress.Choice(Pattern.None));
        var glyph = IconShapes.Of(name, 50, 50, Plates.Room(plate) * 0.86f);
        // The second colour paints the plate or, without one, the pattern on the glyph itself.
        var second = dress.Colour(plate == PlateShape.None ? colour.Lighter(0.55f) : "#2A1650");
        return
        [
            .. Plates.Of(plate, second, metal, pattern),
            new(glyph.Fattened(Plates.Room(plate) * 0.085f), Finish.Metal, metal, 3.4f),
            .. Gloss(glyph, colour, 8, false).Patterned(plate == PlateShape.None ? pattern : Pattern.None, second),
        ];
    }

    // plate's colour, letters' colour, metal, plate, pattern, face, a picture in place of the plate
    static Form[] Badge(Dress dress, string text, string usualColour, PlateShape usualPlate)
    {
        // "Round" names both a plate and a letter style: the plate is asked first, so only a
        // second "Round" reaches the letters.
        var (colour, metal, plate, picture) = (dress.Colour(usualColour), dress.Metal(Ramp.Gold), dress.Choice(usualPlate), dress.Picture());
        var (face, room, pattern) = (dress.Choice(LetterStyle.Round), Plates.Room(plate) * 0.92f, dress.Choice(Pattern.None));
        var letters = picture.Length > 0 ? Rows(text, face).Fitted(50, 68, 68, 42) : Rows(text, face).Fitted(50, 50, room, room * 0.9f);
        // Letters without a plate of their own get a metal rim and fall back to the first colour:
        // "word(BIG,#FF0000)" has cream letters on a red plate, but with "None" added the letters
        // are red.
        var isBare = picture.Length > 0 || plate == PlateShape.None;
        return
        [
            .. picture.Length > 0 ? picture : Plates.Of(plate, colour, metal, pattern),
            .. isBare ? [new Form(letters.Fattened(8), Finish.Metal, metal, 3)] : Array.Empty<Form>(),
            Gloss(letters, dress.Colour(isBare ? colour : "#FFF4D0"), 4, !isBare),
        ];
    }

    /// <summary>
    /// Each word gets its own row, 94 below the last: "BIG_WIN" arrives as "BIG WIN" and gives rows
    /// at 0 and 94, which the caller then fits to its space.
    /// </summary>
    static SKPath Rows(string text, LetterStyle face) =>
        text.Split(' ').Select((row, i) => Lettering.Write(row, 100, face).Centred(0, i * 94)).Aggregate((all, row) => all.With(row));

    // a picture, colour, metal, plate, pattern
    static Form[] OnPlate(Dress dress)
    {
        // Kept in a variable because a second Choice would no longer find the word and would size
        // the picture for a round plate.
        var plate = dress.Choice(PlateShape.Round);
        return
        [
            .. Plates.Of(plate, dress.Colour("#2A1650"), dress.Metal(Ramp.Gold), dress.Choice(Pattern.None)),
            .. dress.Picture().Placed(50, 50, Plates.Room(plate) * 1.12f),
        ];
    }
}
