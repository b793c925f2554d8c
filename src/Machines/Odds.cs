namespace Brightwin.Machines;

/// <summary>Weighted tables that are whole again for every draw.</summary>
public static class Odds
{
    public static RandomSet Of(params (int Value, int Weight)[] entries)
    {
        var table = new RandomSet { replacement = true };
        foreach (var (value, weight) in entries) table.add(value, weight);
        return table;
    }

    /// <summary>The numbers from the first on, each with its weight; one without weight is left out.</summary>
    public static RandomSet From(int first, params IEnumerable<int> weights) =>
        Of([.. weights.Select((weight, index) => (first + index, weight)).Where(entry => entry.weight > 0)]);
}
