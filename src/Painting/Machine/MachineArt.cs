namespace Brightwin.Painting;

/// <summary>Everything that a machine's look and sound are made of: a data asset of some ten lines.</summary>
public sealed class MachineArt
{
    /// <summary>The machine's name as its logo writes it.</summary>
    public string title = "";

    public LetterStyle letters = LetterStyle.Round;

    /// <summary>Colour of the title's letters.</summary>
    public string face = "#E8101E";

    /// <summary>Metal of frame, tile and title: one of <see cref="Ramp"/>, or a colour.</summary>
    public string frame = "Gold";

    public FrameStyle frameStyle;

    /// <summary>A picture on the frame's corners.</summary>
    public string corner = "";

    /// <summary>Colours of the letters 9, 10, J, Q, K and A; fewer take turns.</summary>
    public string[] rankColours = ["#14B8B0", "#19A8FF", "#2FC24A", "#B44CFF", "#FF8A12", "#F02238"];

    public RankStyle rankStyle;

    public Pattern rankPattern;

    /// <summary>What the pictures without a caption stand on.</summary>
    public PlateShape plate;

    /// <summary>Colours of the plates, in the order of the pictures; fewer take turns.</summary>
    public string[] plateColours = ["#14784A", "#1450B8", "#6A28B8", "#B8142E"];

    public Pattern platePattern;

    public BannerShape banner;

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

    /// <summary>Another background, for a machine that changes it while a feature runs.</summary>
    public string featureScene = "";

    /// <summary>What lies one screen above that, for a background that scrolls: both make the picture "NAME_BG-2".</summary>
    public string sceneAbove = "";

    /// <summary>Each symbol code with its picture: "04=J 10=scarab wi=pharaoh bo=FREE_SPINS:pyramid".</summary>
    public string symbols = "";

    /// <summary>Scale, key, beats a minute, lead instrument, a number that picks the melody, and a style: "major C 120 brass 7 march".</summary>
    public string music = "major C 120 brass 1";

    /// <summary>The machine as it looks during its feature.</summary>
    internal MachineArt InFeature()
    {
        var changed = (MachineArt)MemberwiseClone();
        changed.scene = featureScene;
        return changed;
    }

    /// <summary>All of the description in one text: two machines with the same text look the same.</summary>
    internal string Text() => string.Join('\n', GetType().GetFields().Select(field => $"{field.Name}: {Written(field.GetValue(this))}"));

    static string? Written(object? value) => value is string[] words ? string.Join(' ', words) : value?.ToString();
}
