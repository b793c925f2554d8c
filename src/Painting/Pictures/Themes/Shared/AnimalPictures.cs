/*
 * Describes a cast of animals as settings of one configurable Beast, which turns them into Form
 * arrays when a picture is asked for. No shapes are drawn here: an animal is a choice of colours,
 * ears, snout, horns, markings and mood, so a change to Beast can alter many of them at once. The
 * dictionary links each name to the function that builds the picture.
 */
namespace Brightwin.Painting;

/// <summary>Animals that any machine may cast in a supporting part.</summary>
static class AnimalPictures
{
    /// <summary>
    /// Tones shared between animals and between roles: Black, for example, is the raccoon's second
    /// colour and the mouse's iris.
    /// </summary>
    const string White = "#F6F4F0", Black = "#2A2630", Pink = "#FFB0B8", Yellow = "#FFB414";

    /// <summary>
    /// Most entries name Bodies without calling it, so their Beast is created once, when the
    /// dictionary is filled, and used again for every drawing. The bear needs a lambda because
    /// Dressed takes arguments, and it makes a new Beast each time. Settings left out fall back on
    /// the defaults in Beast: the hound and the deer give no Fur, and the lion and the tiger no
    /// Ears or Snout.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["lion"] = new Beast { Fur = "#F0B040", Second = "#A8501A", HasMane = true, Mood = Mood.Stern }.Bodies,
        ["tiger"] = new Beast { Fur = "#FF8A1A", Pale = White, Markings = Markings.Stripes, Mood = Mood.Fierce }.Bodies,
        ["lynx"] = new Beast { Fur = "#D8A868", Ears = Ears.Pointed, Markings = Markings.Spots, Iris = "#5AB030" }.Bodies,
        ["wolf"] = new Beast { Fur = "#7A869C", Pale = White, Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks, Mood = Mood.Stern }.Bodies,
        ["fox"] = new Beast { Fur = "#F06A14", Pale = White, Ears = Ears.Pointed, Snout = Snout.Dog, Markings = Markings.Cheeks }.Bodies,
        ["hound"] = new Beast { Second = "#6A3414", Pale = White, Ears = Ears.Floppy, Snout = Snout.Dog, Markings = Markings.Blaze, Mood = Mood.Laughing }.Bodies,
        ["raccoon"] = new Beast { Fur = "#A0A0AC", Pale = White, Second = Black, Snout = Snout.Dog, Markings = Markings.Mask }.Bodies,
        ["ox"] = new Beast { Fur = "#6A4024", Pale = "#C89A78", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Bull, Mood = Mood.Stern }.Bodies,
        ["goat"] = new Beast { Fur = White, Pale = "#F0D0C0", Ears = Ears.Sideways, Snout = Snout.Cow, Horns = Horns.Goat }.Bodies,
        ["deer"] = new Beast { Ears = Ears.Sideways, Snout = Snout.Dog, Horns = Horns.Antlers, Iris = "#5A3414" }.Bodies,
        ["pig"] = new Beast { Fur = Pink, Pale = "#FF8A9C", Ears = Ears.Pointed, Snout = Snout.Pig, Iris = "#3A6AB0" }.Bodies,
        ["mouse"] = new Beast { Fur = "#B0A8B0", Pale = "#FFD8D8", Ears = Ears.Wide, Snout = Snout.Mouse, Iris = Black }.Bodies,
        ["rabbit"] = new Beast { Fur = White, Pale = "#FFD8D8", Ears = Ears.Long, Snout = Snout.Mouse, Iris = "#3A6AB0" }.Bodies,
        ["monkey"] = new Beast { Fur = "#8A4E24", Pale = "#F6C898", Snout = Snout.Monkey, Mood = Mood.Laughing }.Bodies,
        ["owl"] = new Beast { Fur = "#8A5A34", Second = "#F0DCB8", Pale = Yellow, Ears = Ears.Pointed, Snout = Snout.Beak, Markings = Markings.Discs }.Bodies,
        ["rooster"] = new Beast { Fur = White, Second = "#E8202A", Pale = Yellow, Ears = Ears.None, Snout = Snout.Beak, Horns = Horns.Crest, Mood = Mood.Surprised }.Bodies,
        ["mrbear"] = () => new Beast { Fur = "#8A5428", Snout = Snout.Dog }.Dressed(Clothes.Suit, "#2A6A4A", "#D0142C", Hat.Fedora),
    };
}
