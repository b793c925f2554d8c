/*
 * Makes the avatars as round framed portraits, some from pictures of figures and some from
 * descriptions of people. Woman and Man turn a few choices into a Person, and the entries in
 * People adjust it with hats, glasses or moods. Avatar numbers the portraits, figures first and
 * people after them, and Framed paints the ground, the light and the portrait. PetPortrait uses
 * Framed as well, for pictures that are not in this list.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The faces that players choose from: eight figures from the machines, twelve women and twelve men.</summary>
static class SkinAvatars
{
    const int Size = 192;
    const float SizeOfFigure = 112;
    /// <summary>
    /// Man compares a complexion with Fair and Rosy to choose the eyes, so a new light tone must be
    /// added there too.
    /// </summary>
    const string Fair = "#FAD0B0", Rosy = "#F6BE92", Tan = "#DC9A62", Brown = "#B06E40", Dark = "#82492A";
    const string Black = "#2A2030", Chestnut = "#6A3A1A", Blond = "#F4C84A", Red = "#D8581E", Grey = "#D8D8E4";
    const string Lipstick = "#D8204A", Hazel = "#6A4020";

    static readonly IReadOnlyList<string> grounds = ["#1E9AFF", "#F0A018", "#5A6AA8", "#4AB03A", "#D83A5A", "#8A5AE8", "#18B0A0", "#C86A2A"];

    /// <summary>
    /// The position is the number in the sprite's name: "octopus" is avatar_0 and "mammoth"
    /// avatar_7. A figure added or moved here renumbers those after it, people included.
    /// </summary>
    static readonly IReadOnlyList<string> figures = ["octopus", "pharaoh", "knight", "caveman", "dragon", "bastet", "sabretooth", "mammoth"];

    /// <summary>
    /// Numbers go on after the figures, so the first woman is avatar_8 and the last man avatar_31.
    /// New people belong at the end if the others are to keep their numbers.
    /// </summary>
    static Person[] People =>
    [
        Woman(Fair, Haircut.Long, Blond, Clothes.Gown, "#E01A38"),
        Woman(Dark, Haircut.Curly, Black, Clothes.Gown, "#8A30D8"),
        Woman(Rosy, Haircut.Bun, Grey, Clothes.Scarf, "#18A090") with { HasGlasses = true, Trim = "#FF7AA8" },
        Woman(Fair, Haircut.Braids, Red, Clothes.Scarf, "#2A6AD8") with { Hat = Hat.Cowboy, HatColour = "#B8742A", Trim = "#E01A38" },
        Woman(Tan, Haircut.Long, Black, Clothes.Gown, "#18B04A") with { Hat = Hat.Tiara },
        Woman(Brown, Haircut.Bun, Black, Clothes.Robe, "#F08A18"),
        Woman(Rosy, Haircut.Curly, Chestnut, Clothes.Shirt, "#F0507A") with { Mood = Mood.Laughing },
        Woman(Fair, Haircut.Long, Black, Clothes.Scarf, "#30305A") with { Hat = Hat.Beret, HatColour = "#E01A38" },
        Woman(Brown, Haircut.Braids, Black, Clothes.Shirt, "#FFC83A") with { Trim = "#FFFFFF" },
        Woman(Fair, Haircut.Curly, Grey, Clothes.Gown, "#7A3AC8") with { Hat = Hat.Pillbox },
        Woman(Tan, Haircut.Long, Chestnut, Clothes.Suit, "#E86A2A") with { HasGlasses = true, Trim = "#30305A" },
        Woman(Rosy, Haircut.Long, Red, Clothes.Robe, "#1C8AD0") with { Hat = Hat.Crown },
        Man(Rosy, Chestnut, Beard.None, Clothes.Suit, "#30305A") with { Trim = "#E01A38" },
        Man(Dark, Black, Beard.Short, Clothes.Shirt, "#FFFFFF") with { Haircut = Haircut.Bald },
        Man(Tan, Black, Beard.Moustache, Clothes.Scarf, "#2A6AD8") with { Hat = Hat.Cowboy, HatColour = "#F0E0C0", Trim = "#E01A38" },
        Man(Fair, Grey, Beard.Short, Clothes.Uniform, "#20408A") with { Hat = Hat.Peaked, HatColour = "#FFFFFF" },
        Man(Brown, Black, Beard.None, Clothes.Suit, "#7A30D8") with { Hat = Hat.Fedora },
        Man(Fair, Blond, Beard.None, Clothes.Shirt, "#18B04A") with { Mood = Mood.Laughing },
        Man(Rosy, Grey, Beard.Moustache, Clothes.Suit, "#40304A") with { Hat = Hat.Top, HasGlasses = true },
        Man(Brown, Black, Beard.Short, Clothes.Robe, "#F0F0FA") with { Hat = Hat.Turban, HatColour = "#1C6AE0" },
        Man(Fair, Red, Beard.Short, Clothes.Shirt, "#C82A2A") with { Trim = "#30305A" },
        Man(Tan, Black, Beard.None, Clothes.Shirt, "#1C5CD0") with { HasGlasses = true, Trim = "#FFFFFF" },
        Man(Dark, Black, Beard.Moustache, Clothes.Suit, "#F0F0FA") with { Mood = Mood.Laughing, Trim = "#18A090" },
        Man(Rosy, Chestnut, Beard.None, Clothes.Scarf, "#8A5A2A") with { Hat = Hat.Goggles, Trim = "#FFFFFF" },
    ];

    public static IEnumerable<SkinSprite> All =>
    [
        .. figures.Select((figure, i) => Avatar(i, () => PictureBook.Open(figure))),
        .. People.Select((person, i) => Avatar(figures.Count + i, person.Bodies)),
    ];

    /// <summary>
    /// Starts from a man without a beard and replaces haircut and lips, so the choice of eyes in
    /// Man holds for women too.
    /// </summary>
    static Person Woman(string complexion, Haircut haircut, string hair, Clothes clothes, string coat) =>
        Man(complexion, hair, Beard.None, clothes, coat) with { Haircut = haircut, Lips = Lipstick };

    /// <summary>
    /// Haircut, lips, mood and hat keep the defaults of Person unless an entry in People changes
    /// them.
    /// </summary>
    static Person Man(string complexion, string hair, Beard beard, Clothes clothes, string coat)
    {
        var person = new Person { Complexion = complexion, Hair = hair, Beard = beard, Clothes = clothes, Coat = coat };
        return complexion is Fair or Rosy ? person : person with { Iris = Hazel };
    }

    /// <summary>
    /// The index serves three ends: the name, the colour of the ground, and whether the portrait is
    /// a figure at 112 or a person at the larger 130.
    /// </summary>
    static SkinSprite Avatar(int index, Func<Form[]> portrait) => Framed("avatar_" + index, index, portrait, index < figures.Count ? SizeOfFigure : 130);

    /// <summary>A portrait in the round frame of all avatars, measured in a square of 144.</summary>
    public static SkinSprite Framed(string name, int groundNumber, Func<Form[]> portrait, float size = SizeOfFigure) => new(name, Size, Size, canvas =>
    {
        // The colours start over after the last, so avatar_9 has the same ground as avatar_1. The
        // number must not be negative, or the remainder would be no valid index.
        var ground = grounds[groundNumber % grounds.Count];
        // From here on all is measured in 144 units, which become 192 pixels; without this the
        // frame would fill only part of the sprite.
        canvas.Scale(Size / 144f);
        canvas.Panel(new(5, 4, 139, 138), 67, ground, ground, rim: 6, shadow: 3);
        // The clip keeps the portrait inside the rim, whatever its size. The light is painted
        // first and so lies behind the portrait.
        canvas.Clipped(Oval(72, 71, 60), () =>
        {
            using (var light = Ink.Round(60, 44, 80, SKColors.White.Faded(0.55f), SKColors.White.Faded(0))) canvas.DrawRect(0, 0, 144, 144, light);
            canvas.Picture(portrait(), 72, 78, size);
        });
    });
}
