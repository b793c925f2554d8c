namespace Brightwin.Machines;

/// <summary>Tables that are drawn from again and again.</summary>
static class WeightedDraw
{
    /// <summary>The numbers from the first on, each with its weight.</summary>
    public static RandomSet From(int first, params int[] weights)
    {
        var set = new RandomSet { replacement = true };
        for (var i = 0; i < weights.Length; i++) set.add(first + i, weights[i]);
        return set;
    }
}
