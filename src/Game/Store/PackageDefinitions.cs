namespace Brightwin;

/// <summary>The credit packs that the game sells. Other code changes their records, so each game has its own.</summary>
public static class PackageDefinitions
{
    static readonly PerGame<List<Dictionary<string, object?>>> standard = new(() =>
    [
        Pack("id_credits1", 20, 1.99f),
        Pack("id_credits2", 55, 4.99f),
        Pack("id_credits3", 120, 9.99f),
        Pack("id_credits4", 250, 19.99f),
        Pack("id_credits5", 650, 49.99f),
        Pack("id_credits6", 1400, 99.99f),
        Pack("id_credits7", 3000, 199.99f),
    ]);

    /// <summary>The standard packs, cheapest first. Their credits count in units of the game's scale until they are scaled.</summary>
    public static List<Dictionary<string, object?>> StandardCreditsScheme => standard.Value;

    static Dictionary<string, object?> Pack(string id, int credits, float price) =>
        new() { ["id"] = id, [PackagesManager.CREDITS] = credits, [PackagesManager.PRICE] = price };
}
