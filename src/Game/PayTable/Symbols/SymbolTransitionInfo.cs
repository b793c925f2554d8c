namespace Brightwin;

/// <summary>What the present machine says of its special symbols, in its own words.</summary>
public static class SymbolTransitionInfo
{
    /// <summary>Stands in the place of a symbol for a text that has no picture.</summary>
    public const string AdditionalInfo = "additionalInfo";

    const string TopSymbol = "topSymbol";
    const int MostRows = 3;

    static readonly string[] toldFirst = [SlotMachine.SYMBOL_FREESPIN, SlotMachine.SYMBOL_MINIGAME, SlotMachine.SYMBOL_SCATTER, TopSymbol];

    /// <summary>Wild and jackpot are much the same on all machines: they have the room that the machine's own rules leave.</summary>
    static readonly string[] toldLast = [AdditionalInfo, SlotMachine.SYMBOL_WILD, SlotMachine.SYMBOL_JACKPOT_STD];

    /// <summary>A symbol, or <see cref="AdditionalInfo"/>, and a text about it.</summary>
    public sealed record SymbolInfoPair(string symbolName, string localizationText);

    /// <summary>What the pay table can take over. A text without a symbol has no heading: the machine's notes say the same.</summary>
    public static List<MachineRule> Hints() =>
    [
        .. SlotMachine.Current.symbolHints
            .Where(static hint => hint.Symbol != AdditionalInfo)
            .Select(static hint => new MachineRule(hint.Symbol, "", Localization.Localize(hint.TextKey), [])),
    ];

    /// <summary>The most important of it in three rows at most: the machine's short texts, then its rules; a text without a picture comes last.</summary>
    public static List<SymbolInfoPair> GetSymbolInfoPairs()
    {
        var rules = MachineRules.All();
        var rows = SlotMachine.Current.symbolsInShort
            .Select(hint => new SymbolInfoPair(hint.Symbol, hint.TextKey == "" ? GetInfoBasedOnString(hint.Symbol, rules) : Localization.Localize(hint.TextKey)))
            .Where(static row => row.localizationText != "")
            .ToList();
        // the notes speak of symbols that only this machine has
        var own = MachineRules.SpecialSymbols().Except([.. toldFirst, .. toldLast, SlotMachine.SYMBOL_XP]);
        foreach (var kind in toldFirst.Concat(own).Concat(toldLast))
        {
            var symbol = kind == TopSymbol ? SlotMachine.Current.lineSymbols[^1] : kind;
            if (!rows.Exists(row => row.symbolName == symbol) && GetInfoBasedOnString(symbol, rules) is { Length: > 0 } text) rows.Add(new(symbol, text));
        }
        return [.. rows.Take(MostRows).OrderBy(row => row.symbolName == AdditionalInfo)];
    }

    /// <summary>What the rules say of it; empty when they say nothing.</summary>
    static string GetInfoBasedOnString(string symbol, List<MachineRule> rules)
    {
        // a note speaks of what its heading names
        if (symbol == AdditionalInfo) return MachineRules.Notes().FirstOrDefault() is { } note ? $"[FFD76A]{note.Header}[-]\n{note.Text}" : "";
        var rule = rules.Find(rule => rule.Symbol == symbol);
        // that one ends with a row of pictures
        return rule is { Pictures.Count: > 0 } ? Localization.Localize("all_wilds_info") : rule?.Text ?? "";
    }
}
