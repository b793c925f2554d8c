using System.Text;

namespace Brightwin;

/// <summary>
/// A small part of each bet can be put by for the player until a level gives it back. No level of this game does, and no spin
/// adds to it: what a secret gift pays follows the level alone.
/// </summary>
public static partial class Economy
{
    const string prefkey = "SecretBonusContrib";
    const int LeastContribution = 750, MostContribution = 1_000, MostTracedLines = 50;
    const decimal ContributionUnit = 100_000;

    static readonly PerGame<Queue<string>> trace = new(() => []);

    /// <summary>Whether a level gives back what was put by.</summary>
    public static bool HasSecretBonusAtLevel(int playerLevel) => false;

    /// <summary>A secret gift was paid: the staff's panel tells of it.</summary>
    public static void SecretGiftCollected() => AddDebugLogicLog($"level {currentLevel}: a secret gift was collected");

    /// <summary>What a secret gift pays at the present level.</summary>
    public static decimal secretCreditBonus => GetSecretCreditBonus();

    public static decimal GetSecretCreditBonus() => PlayerLevelUpEconomy.GetSecretGiftAmountForLevel(currentLevel);

    public static decimal getSecretBonusContrib() => StoredText.TryDecimal(Prefs.GetString(prefkey), out var stored) ? stored : 0;

    public static void addBetToSecretBonus(decimal bet)
    {
        var contribution = bet * RandomSet.singleInRange(LeastContribution, MostContribution) / ContributionUnit;
        Prefs.SetString(prefkey, StoredText.Of(getSecretBonusContrib() + contribution));
        AddDebugLogicLog($"bet {StoredText.Of(bet)}: +{StoredText.Of(contribution)}");
    }

    public static void resetSecretBonusContrib() => Prefs.SetString(prefkey, "0");

    /// <summary>Keeps a line for the staff's panel, on the maker's own devices.</summary>
    public static void AddDebugLogicLog(string line)
    {
        if (!CompanyDevices.CompanyDevice) return;
        trace.Value.Enqueue(line);
        if (trace.Value.Count > MostTracedLines) trace.Value.Dequeue();
    }

    /// <summary>The latest lines, the oldest first.</summary>
    public static string BetPlacedDebugLog() => trace.Value.Aggregate(new StringBuilder(), (text, line) => text.Append(line).Append('\n')).ToString();
}
