namespace Brightwin.Machines;

/// <summary>Writes and reads the families of symbols, such as "any bar", for machines that judge their lines themselves.</summary>
public static class FamilyTables
{
    /// <summary>Each text names a family, then after a colon its members: "ab: 05 06 07".</summary>
    public static Dictionary<string, string> From(params string[] rows) => rows
        .Select(row => row.Split(": "))
        .SelectMany(row => row[1].Split(' '), (row, member) => (member, row[0]))
        .ToDictionary();

    /// <summary>A symbol without a family is its own.</summary>
    public static string Of(this IReadOnlyDictionary<string, string> families, string symbol) => families.GetValueOrDefault(symbol, symbol);

    /// <summary>The key of a run after one more symbol; null once the run is broken.</summary>
    public static string? Join(this IReadOnlyDictionary<string, string> families, string? key, string symbol)
    {
        if (key is null || key == symbol || symbol == SlotMachine.SYMBOL_WILD) return key;
        if (key == SlotMachine.SYMBOL_WILD) return symbol;
        return families.Of(key) == families.Of(symbol) ? families.Of(key) : null;
    }
}
