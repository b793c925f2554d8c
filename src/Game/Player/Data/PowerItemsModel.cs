namespace Brightwin;

/// <summary>The power-ups of the game.</summary>
public static class PowerItemsModel
{
    static readonly IReadOnlyList<string> ids = ["pu2x", "pu3x", "pu4x", "pu5x"];

    /// <summary>Draws that many ids; one may come several times.</summary>
    public static List<string> GetSample(int count)
    {
        var sample = new List<string>();
        while (sample.Count < count)
            foreach (var id in ids)
                if (Chance.Range(0, 10) >= 6 && sample.Count < count) sample.Add(id);
        return sample;
    }
}
