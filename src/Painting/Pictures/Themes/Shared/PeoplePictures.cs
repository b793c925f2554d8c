/*
 * Describes each stock character as a Person with a few chosen features, and lets Person.Bodies
 * turn that into forms. Features left out of an entry keep whatever Person starts with. Callers
 * look a character up by name and call the function they get.
 */
namespace Brightwin.Painting;

/// <summary>People whom any machine may cast in a supporting part.</summary>
static class PeoplePictures
{
    /// <summary>
    /// These serve several purposes at once. Brown is the skin of the queen and the workman, but
    /// also the pilot's coat and the ranger's trim, so changing it for one changes the others.
    /// </summary>
    const string White = "#F4F4FA", Black = "#26222E", Red = "#D0142C", Tan = "#D89A62", Brown = "#96582E";

    /// <summary>
    /// Entries come in two kinds. Those ending in a bare .Bodies create their Person once, when the
    /// table is filled, and every call runs on that same object, so anything Bodies changed in it
    /// would carry over to the next call. The cook, the sorcerer and the gentleman need a lambda
    /// because their forms are also passed to Placed, which sets them at size 92 and a little
    /// lower, at 53; their Person is made anew on each call.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Form[]>> All = new Dictionary<string, Func<Form[]>>
    {
        ["cook"] = () => new Person { Hat = Hat.Chef, Clothes = Clothes.Scarf, Coat = White, Trim = Red, Beard = Beard.Moustache, Hair = Black, Mood = Mood.Laughing }.Bodies().Placed(50, 53, 92),
        ["captain"] = new Person { Hat = Hat.Peaked, HatColour = White, Clothes = Clothes.Uniform, Coat = "#16306A", Beard = Beard.Short, Hair = "#D8D8E0" }.Bodies,
        ["sorcerer"] = () => new Person { Hat = Hat.Pointed, Clothes = Clothes.Robe, Coat = "#4A2AC0", Beard = Beard.Long, Haircut = Haircut.Long, Hair = White, Mood = Mood.Stern }.Bodies().Placed(50, 53, 92),
        ["queen"] = new Person { Hat = Hat.Crown, Clothes = Clothes.Gown, Coat = Red, Haircut = Haircut.Curly, Hair = Black, Complexion = Brown, Iris = "#5A3414", Lips = Red }.Bodies,
        ["princess"] = new Person { Hat = Hat.Tiara, Clothes = Clothes.Gown, Coat = "#18A8C8", Haircut = Haircut.Long, Hair = "#F0B830", Lips = "#E8406A" }.Bodies,
        ["cowboy"] = new Person { Hat = Hat.Cowboy, HatColour = "#A86A30", Clothes = Clothes.Scarf, Trim = Red, Beard = Beard.Moustache, Complexion = Tan }.Bodies,
        ["buccaneer"] = new Person { Hat = Hat.Tricorn, HatColour = Black, Clothes = Clothes.Robe, Coat = Red, Beard = Beard.Short, Hair = "#B8481A", Mood = Mood.Stern }.Bodies,
        ["northwoman"] = new Person { Hat = Hat.Horned, Clothes = Clothes.Armour, Haircut = Haircut.Braids, Hair = "#E07A20", Mood = Mood.Stern }.Bodies,
        ["scholar"] = new Person { Haircut = Haircut.Wild, Hair = "#E0E4F0", HasGlasses = true, Clothes = Clothes.Suit, Coat = "#7A4A2A", Trim = Red, Mood = Mood.Surprised }.Bodies,
        ["gentleman"] = () => new Person { Hat = Hat.Top, Clothes = Clothes.Suit, Coat = Black, Trim = Red, Beard = Beard.Moustache }.Bodies().Placed(50, 53, 92),
        ["ranger"] = new Person { Hat = Hat.Hood, Coat = "#2A8A3A", Trim = Brown, Mood = Mood.Stern, Iris = "#2A8A3A" }.Bodies,
        ["merchant"] = new Person { Hat = Hat.Turban, HatColour = White, Clothes = Clothes.Robe, Coat = "#0E8A8A", Beard = Beard.Short, Hair = Black, Complexion = Tan }.Bodies,
        ["pilot"] = new Person { Hat = Hat.Goggles, Clothes = Clothes.Scarf, Coat = Brown, Trim = White, Mood = Mood.Laughing }.Bodies,
        ["workman"] = new Person { Hat = Hat.Helmet, HatColour = "#FFC414", Trim = "#FF8A14", Complexion = Brown, Hair = Black, Iris = "#5A3414", Mood = Mood.Laughing }.Bodies,
        ["porter"] = new Person { Hat = Hat.Pillbox, Clothes = Clothes.Uniform, Coat = "#A01428" }.Bodies,
        ["granny"] = new Person { Haircut = Haircut.Bun, Hair = "#C8C8D8", HasGlasses = true, Coat = "#8A4AB8", Trim = White }.Bodies,
    };
}
