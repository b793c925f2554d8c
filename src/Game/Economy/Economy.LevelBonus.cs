namespace Brightwin;

/// <summary>The plain bonus of a level as the server asks for it.</summary>
public static partial class Economy
{
    static readonly PerGame<(decimal Initial, decimal Increment, decimal Max)> levelupBonus = new(() => Flavour.LevelupBonus);

    public static decimal levelupBonusInitial => levelupBonus.Value.Initial;

    public static decimal levelupBonusIncrement => levelupBonus.Value.Increment;

    public static decimal levelupBonusMax => levelupBonus.Value.Max;

    /// <summary>Takes over what the server has sent of the economy. False when that is nothing, or can't be read.</summary>
    public static bool ReadKnobs()
    {
        if (Json.Deserialize(Prefs.GetString("economy")) is not Dictionary<string, object?> { Count: > 0 } sent) return false;
        var knobs = new JsonDictionary(sent);
        levelupBonus.Value = (
            knobs.getDecimal("levelupBonus_initial", levelupBonusInitial),
            knobs.getDecimal("levelupBonus_increment", levelupBonusIncrement),
            knobs.getDecimal("levelupBonus_max", levelupBonusMax));
        UpdateMaxBet();
        return true;
    }
}
