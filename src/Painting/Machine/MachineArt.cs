namespace Brightwin.Painting;

/// <summary>Everything that a machine's look and sound are made of: a data asset of some ten lines.</summary>
public sealed class MachineArt
{
    /// <summary>The machine's name as its logo writes it.</summary>
    public string title = "";

    public LetterStyle letters = LetterStyle.Round;

    /// <summary>Colour of the title's letters.</summary>
    public string face = "#E8101E";

    /// <summary>Metal of frame, tile and title: Gold, Silver, Bronze, Steel, Rose, Jade, Ivory or a colour.</summary>
    public string frame = "Gold";

    /// <summary>Colour of contours and of the frame's inlay.</summary>
    public string dark = "#2A0E22";

    /// <summary>Colour of lamps and of the glow behind special symbols.</summary>
    public string accent = "#FFC21A";

    /// <summary>Colours of the reels, top and bottom.</summary>
    public string reel = "#2B1650 #4A2468";

    /// <summary>The picture that stands for the machine.</summary>
    public string hero = "star";

    /// <summary>The background, one layer a line, the farthest first.</summary>
    public string scene = "sky #1A0A4A #C83AB0";

    /// <summary>Each symbol code with its picture: "04=J 10=scarab wi=pharaoh bo=FREE_SPINS:pyramid".</summary>
    public string symbols = "";

    /// <summary>Scale, key, beats a minute, lead instrument and a number that picks the melody: "major C 120 brass 7".</summary>
    public string music = "major C 120 brass 1";

    /// <summary>All of the description in one text: two machines with the same text look the same.</summary>
    internal string Text() => string.Join('\n', GetType().GetFields().Select(field => $"{field.Name}: {field.GetValue(this)}"));
}
