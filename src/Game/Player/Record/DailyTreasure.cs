namespace Brightwin;

/// <summary>Nine chests of which a player may open some each day.</summary>
public sealed class DailyTreasure : StoredRecord<DailyTreasure>
{
    const int Chests = 9;

    [Stored("player_last_treasure", IsPast = true)] public DateTime last_treasure = DateTimeCheat.UtcNow.AddDays(-1);
    [Stored("player_treasure_chances")] public int treasure_chances;
    [Stored("treasure_chest_values")] List<int> values = [];
    [Stored("treasure_chest_states")] List<int> states = [];

    /// <summary>What lies in each chest; nothing while the first one is empty.</summary>
    public int[] chest_values => Nine(values);

    public int[] chest_states => Nine(states);

    public void SaveTreasures(DateTime opened, int chances, IEnumerable<int> chestValues, IEnumerable<int> chestStates)
    {
        (last_treasure, treasure_chances, values, states) = (opened, chances, [.. chestValues], [.. chestStates]);
        Save();
    }

    public void SaveTreasuresFromServer(int addedChances)
    {
        treasure_chances += addedChances;
        Save();
    }

    int[] Nine(List<int> stored) =>
        [.. Enumerable.Range(0, Chests).Select(chest => values is [> 0, ..] && chest < values.Count ? stored.ElementAtOrDefault(chest) : 0)];
}
