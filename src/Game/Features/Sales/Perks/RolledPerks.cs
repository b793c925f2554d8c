namespace Brightwin;

/// <summary>The two perks on offer. They stay the same until one is activated, so that closing the window draws no others.</summary>
public static class RolledPerks
{
    static readonly IReadOnlyList<string> keys = ["rolled_perk_A", "rolled_perk_B"];

    /// <summary>Two different ones, or as many as are allowed. One that is no longer allowed is replaced in its place.</summary>
    public static IReadOnlyList<SaleType> Among(IReadOnlyList<SaleType> allowed)
    {
        var stored = keys.Select(key => (SaleType)Prefs.GetInt(key)).ToArray();
        var others = new Queue<SaleType>(allowed.Except(stored).OrderBy(_ => Chance.Value));
        List<SaleType> pair = [];
        foreach (var perk in stored)
        {
            if (allowed.Contains(perk) && !pair.Contains(perk)) pair.Add(perk);
            else if (others.TryDequeue(out var other)) pair.Add(other);
        }

        foreach (var (key, perk) in keys.Zip(pair)) Prefs.SetInt(key, (int)perk);
        PrefsSerializationManager.SavePlayerPrefs();
        return pair;
    }

    public static void ClearSavedPerks()
    {
        foreach (var key in keys) Prefs.DeleteKey(key);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
