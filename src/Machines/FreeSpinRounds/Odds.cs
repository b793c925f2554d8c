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
}
