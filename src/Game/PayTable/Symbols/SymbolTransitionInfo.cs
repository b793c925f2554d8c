namespace Brightwin;

/// <summary>What the present machine says of its special symbols, in its own words.</summary>
public static class SymbolTransitionInfo
{
    /// <summary>Stands in the place of a symbol for a text that has no picture.</summary>
    public const string AdditionalInfo = "additionalInfo";

    public static List<MachineRule> Hints() =>
    [
        .. SlotsEngine.Instance.machine.symbolHints.Select(static hint =>
            new MachineRule(hint.Symbol == AdditionalInfo ? "" : hint.Symbol, "", Localization.Localize(hint.TextKey), [])),
    ];
}
