/*
 * Holds the light, own and dark colour of a material and finds them by metal name or by colour.
 * Named is the way in for text: a leading '#' leads to Of, which derives light and dark from the
 * one colour, and anything else is looked up among the metals. Unknown names and unreadable
 * colours end in a FormatException.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The three colours that light makes of a material: where it shines, its own, and in the shade.</summary>
sealed record Ramp(SKColor Light, SKColor Own, SKColor Dark)
{
    public static readonly Ramp Gold = Three("#FFF6BE", "#F9B418", "#6E3000");
    public static readonly Ramp Silver = Three("#FFFFFF", "#B4C3D6", "#3A4660");
    public static readonly Ramp Bronze = Three("#FFE0B8", "#CF7A34", "#4A1C06");
    public static readonly Ramp Steel = Three("#E6F6FF", "#5F93C8", "#12284E");
    public static readonly Ramp Rose = Three("#FFEDE6", "#F09A8A", "#6A1E2A");
    public static readonly Ramp Jade = Three("#E2FFE8", "#38B57A", "#063A2C");
    public static readonly Ramp Ivory = Three("#FFFDF2", "#EBD9B0", "#7A5A34");

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below Gold to
    /// Ivory; above them it would store nulls.
    /// </summary>
    static readonly IReadOnlyDictionary<string, Ramp> metals = new Dictionary<string, Ramp>
    {
        ["Gold"] = Gold,
        ["Silver"] = Silver,
        ["Bronze"] = Bronze,
        ["Steel"] = Steel,
        ["Rose"] = Rose,
        ["Jade"] = Jade,
        ["Ivory"] = Ivory,
        ["Copper"] = Three("#FFD8C0", "#D8622E", "#501408"),
        ["Brass"] = Three("#FFF4C8", "#C8A038", "#4A3408"),
        ["Iron"] = Three("#C8CCD4", "#5A5E6A", "#14161C"),
        ["Ice"] = Three("#FFFFFF", "#9ADCF8", "#2A62A8"),
        ["Oak"] = Three("#E8B878", "#9A5E2A", "#381A08"),
    };

    /// <summary>
    /// Light goes 72% of the way to white and Dark 68% of the way to black: a channel of 100
    /// becomes 211 and 32.
    /// </summary>
    public static Ramp Of(SKColor colour) => new(colour.Lighter(0.72f), colour, colour.Darker(0.68f));

    public static Ramp Of(string hex) => Of(Tint.Of(hex));

    public static Ramp Three(string light, string own, string dark) => new(Tint.Of(light), Tint.Of(own), Tint.Of(dark));

    /// <summary>
    /// Names are case-sensitive, and a "#RRGGBB" is no metal here although Named accepts it.
    /// </summary>
    public static bool IsMetal(string name) => metals.ContainsKey(name);

    /// <summary>A metal by name, or any "#RRGGBB" as a lacquer of that colour.</summary>
    public static Ramp Named(string name) => name.StartsWith('#')
        ? Of(name)
        : metals.GetValueOrDefault(name) ?? throw new FormatException($"'{name}' is no metal: expected {string.Join(", ", metals.Keys)} or #RRGGBB");
}
