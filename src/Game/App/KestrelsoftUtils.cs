namespace Brightwin;

/// <summary>Small helpers that several parts of the game share.</summary>
public static class KestrelsoftUtils
{
    /// <summary>The entry of the table; beyond its end the last step goes on.</summary>
    public static int ExtendIntegerTable(int[] table, int index) =>
        index < table.Length ? table[index] : table[^1] + (table[^1] - table[^2]) * (index - table.Length + 1);
}
