namespace Brightwin;

/// <summary>Keeps bets, the need for experience and the level bonus in step with the player's level.</summary>
public static partial class Economy
{
    /// <summary>From which level on the need grows by which step a level.</summary>
    static readonly IReadOnlyList<(int Level, int Step)> needs =
    [
        (1, 100), (2, 150), (3, 250), (5, 500), (10, 1_000), (25, 2_000), (50, 3_000), (75, 4_000), (100, 5_000),
    ];

    const string CurveKey = "LevelCurveEcon";

    static readonly PerGame<int> level = new(0);
    static readonly PerGame<int> levelCurveEcon = new(-1);

    public static int initialCredits => 600;

    /// <summary>Stamped on new players; the server's "keys" never fall below it.</summary>
    public static int currentEconVersion => 102;

    /// <summary>Base amount of the timed bonus.</summary>
    public static int periodicCreditBonus => 400;

    /// <summary>Seconds between two timed bonuses.</summary>
    public static int periodicIntervalSeconds => 14_400;

    /// <summary>The largest share of a level's need that one gain may add.</summary>
    public static decimal xpThrottle => 0.117m;

    /// <summary>Experience for a board with experience symbols, however many they are.</summary>
    public static int experienceOfSymbols => 1;

    /// <summary>Value of a mini-game win that no spin's bet decides.</summary>
    public static decimal independentMinigameValue => 1;

    /// <summary>The level that the economy was last brought to; 0 before that.</summary>
    public static int currentLevel => level.Value;

    /// <summary>Experience that leads from the current level to the next.</summary>
    public static decimal xpNeeded => GetNextXPNeeded(currentLevel);

    /// <summary>True when the current level unlocked a bet.</summary>
    public static bool incMaxBet => betUnlocks.Any(unlock => unlock.Level == currentLevel);

    /// <summary>Credits of the current level's bonus.</summary>
    public static decimal levelCreditBonus => PlayerLevelUpEconomy.GetFreeCoinAmountForLevel(currentLevel);

    /// <summary>Credits of a secret gift at the current level.</summary>
    public static decimal secretCreditBonus => PlayerLevelUpEconomy.GetSecretGiftAmountForLevel(currentLevel);

    /// <summary>The next level that brings a secret gift.</summary>
    public static int nextSecretCreditBonusLevel => PlayerLevelUpEconomy.GetNextLevelOccurrence(currentLevel, PlayerLevelUpEconomy.LevelUpRewardType.SECRET_GIFT);

    /// <summary>Which amounts the level-up rewards have; the server may choose.</summary>
    public static int LevelCurveEcon
    {
        get => levelCurveEcon.Value == -1 ? levelCurveEcon.Value = Prefs.GetInt(CurveKey, 1) : levelCurveEcon.Value;
        set
        {
            levelCurveEcon.Value = value;
            Prefs.SetInt(CurveKey, value);
            PrefsSerializationManager.SavePlayerPrefs();
        }
    }

    /// <summary>Brings the economy to the player's level.</summary>
    public static void setLevel(int lev)
    {
        level.Value = Math.Max(1, lev);
        UpdateMaxBet();
    }

    /// <summary>The experience needed within a level, however high it is.</summary>
    public static int GetNextXPNeeded(int level)
    {
        var need = 0;
        for (var i = 0; i < needs.Count && needs[i].Level <= level; i++)
        {
            var last = i + 1 < needs.Count ? Math.Min(level, needs[i + 1].Level - 1) : level;
            need += (last - needs[i].Level + 1) * needs[i].Step;
        }
        return need;
    }
}
