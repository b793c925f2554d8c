using System.Numerics;

namespace Brightwin;

/// <summary>What the maker's games calculate alike.</summary>
public static class KestrelsoftUtils
{
    /// <summary>An entry of a table that goes on beyond its end by its last step.</summary>
    public static T ExtendIntegerTable<T>(IReadOnlyList<T> table, int index) where T : INumber<T> =>
        index < table.Count ? table[index] : table[^1] + (table[^1] - table[^2]) * T.CreateChecked(index - table.Count + 1);
}
