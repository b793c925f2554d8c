namespace Brightwin;

/// <summary>Tells what the special symbols of the present machine do.</summary>
public static partial class SymbolTransitionInfo
{
    public const string AdditionalInfo = "additionalInfo";

    const string TopSymbol = "topSymbol";
    const int MostRows = 3;

    /// <summary>The kinds of symbols in the order in which they are told about.</summary>
    public static readonly IReadOnlyList<string> symbolNames =
    [
        SlotMachine.SYMBOL_FREESPIN, SlotMachine.SYMBOL_MINIGAME, SlotMachine.SYMBOL_SCATTER, AdditionalInfo,
        SlotMachine.SYMBOL_WILD, SlotMachine.SYMBOL_JACKPOT_STD, TopSymbol,
    ];

    /// <summary>A symbol with its text; <see cref="AdditionalInfo"/> in place of a symbol has no picture.</summary>
    public sealed record SymbolInfoPair(string symbolName, string localizationText);

    /// <summary>Three rows at most; what is no symbol comes last.</summary>
    public static List<SymbolInfoPair> GetSymbolInfoPairs()
    {
        if (SlotsEngine.Instance.machine.symbolHints is [_, ..] hints) return [.. hints.Select(hint => Row(hint.Symbol, hint.TextKey, ""))];
        if (OwnRows(LevelManager.CurrentLevel) is { } own) return own;

        var rows = symbolNames.Where(IsInMachine)
            .Select(kind => new SymbolInfoPair(SymbolOf(kind), GetInfoBasedOnString(kind)))
            .Where(row => row is { symbolName: not "", localizationText: not "" })
            .Take(MostRows);
        return [.. rows.OrderBy(row => row.symbolName == AdditionalInfo)];
    }

    static bool IsInMachine(string kind)
    {
        var machine = SlotsEngine.Instance.machine;
        return kind switch
        {
            // no board shows jackpot symbols before there are jackpots to win
            SlotMachine.SYMBOL_JACKPOT_STD => ProgressiveJackpot.IsInitialized() && machine.supportsJackpot && !AdventureModeManager.MachineRunning && machine.IsSymbolAvailable(kind),
            SlotMachine.SYMBOL_FREESPIN or SlotMachine.SYMBOL_MINIGAME or SlotMachine.SYMBOL_SCATTER or SlotMachine.SYMBOL_WILD => machine.IsSymbolAvailable(kind),
            _ => true,
        };
    }

    static string SymbolOf(string kind) => kind == TopSymbol ? SlotsEngine.Instance.machine.lineSymbols[^1] : kind;
}
