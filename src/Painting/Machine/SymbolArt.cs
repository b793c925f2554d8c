using System.Text.RegularExpressions;

namespace Brightwin.Painting;

/// <summary>One entry of a machine's symbols: "wi=WILD_2X#D8102A:dragon*3". Caption, its colour and the rows may be left out.</summary>
/// <param name="Codes">One sprite, or one for each row of a tall picture from the top: "w1,w2,w3=giant".</param>
sealed partial record SymbolArt(string[] Codes, string Picture, string Caption, string CaptionColour, int Rows)
{
    const string UsualColour = "#1450D8";

    // every machine may show these, for the engine places them
    const string OfAllMachines = "jp=coin js=jackpot_standard jm=jackpot_mega je=jackpot_epic xp=star";

    static readonly IReadOnlyDictionary<string, (string Caption, string Colour)> captions = new Dictionary<string, (string Caption, string Colour)>
    {
        ["wi"] = ("WILD", "#D8102A"),
        ["sc"] = ("SCATTER", "#7A28D8"),
        ["bo"] = ("BONUS", "#0E9A3C"),
        ["mg"] = ("GAME", "#0E7AC8"),
        ["jp"] = ("JACKPOT", "#C8102E"),
        ["js"] = ("JACKPOT", "#C8102E"),
        ["jm"] = ("MEGA", "#1450D8"),
        ["je"] = ("EPIC", "#8A1AC8"),
        ["xp"] = ("XP", "#1450D8"),
    };

    public static readonly string[] Ranks = ["9", "10", "J", "Q", "K", "A"];

    public bool IsRank => Ranks.Contains(Picture);

    /// <summary>A stop that shows nothing.</summary>
    public bool IsBlank => Picture == "blank";

    /// <summary>What the art file names.</summary>
    public static SymbolArt[] Own(MachineArt art) => Read(art, art.symbols);

    /// <summary>What the art file names, and the symbols that every machine has.</summary>
    public static SymbolArt[] Of(MachineArt art)
    {
        var own = Own(art);
        return [.. own, .. Read(art, OfAllMachines).ExceptBy(own.SelectMany(symbol => symbol.Codes), symbol => symbol.Codes[0])];
    }

    static SymbolArt[] Read(MachineArt art, string entries) => [.. entries.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(entry =>
    {
        if (Entry().Match(entry) is not { Success: true, Groups: var parts })
            throw new FormatException($"'{art.title}': '{entry}' is no symbol, expected code=picture or code=CAPTION#colour:picture*rows");
        string? Part(string name) => parts[name].Success ? parts[name].Value : null;

        var codes = parts["codes"].Value.Split(',');
        var (caption, colour) = captions.GetValueOrDefault(codes[0], ("", UsualColour));
        var rows = codes.Length == 1 && Part("rows") is { } given ? int.Parse(given) : codes.Length;
        return new SymbolArt(codes, parts["picture"].Value, Part("caption")?.Replace('_', ' ') ?? caption, Part("colour") ?? colour, rows);
    })];

    [GeneratedRegex(@"^(?<codes>[^=]+)=((?<caption>[^:#]*)(?<colour>#\w{6})?:)?(?<picture>[^:*=]+)(\*(?<rows>[1-7]))?$")]
    private static partial Regex Entry();
}
