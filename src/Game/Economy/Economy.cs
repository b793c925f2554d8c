namespace Brightwin;

/// <summary>Keeps bets, the need for experience and the level bonus in step with the player's level.</summary>
public static partial class Economy
{
    const string CurveKey = "LevelCurveEcon";
    const int SecondsOfHappyHour = 7_200;

    static readonly PerGame<EconomyFlavour> flavour = new(() => EconomyFlavours.Of(GameVariant.Current.appId, GameVariant.Current.memberId));
    static readonly PerGame<int> level = new(0);
    static readonly PerGame<int> levelCurveEcon = new(-1);

    public static decimal initialCredits => Flavour.InitialCredits;

    /// <summary>Stamped on new players; the server's "keys" never fall below it.</summary>
    public static int currentEconVersion => GameVariant.Current.economyVersion;

    /// <summary>Coins beside the credits, which no player of this game has.</summary>
    public static int initialCoins => 0;

    /// <summary>Seconds between two timed bonuses, unless a happy hour shortens them.</summary>
    public static int periodicIntervalSeconds => Flavour.PeriodicIntervalSeconds;

    /// <summary>Credits of a timed bonus that names no amount.</summary>
    public static int periodicCreditBonus => Flavour.PeriodicCreditBonus + (Flavour.HasLevelPerks ? LevelPerks.PeriodicBonusAt(currentLevel) : 0);

    /// <summary>Factor of the chance that a spin brings a key.</summary>
    public static int keyDropRate => Flavour.KeyDropRate;

    /// <summary>Factor of what the shared jackpots are worth.</summary>
    public static decimal idolBonusMult => 1;

    /// <summary>Factor of a club's welcome bonus.</summary>
    public static int clubIncentiveMultiplier => Flavour.ClubIncentiveMultiplier;

    /// <summary>Credits for each of the maker's other games that the player has installed.</summary>
    public static int moreGamesAmountPerInstall => Flavour.MoreGamesAmountPerInstall;

    /// <summary>The most that they bring together.</summary>
    public static int moreGamesMaxReward => int.MaxValue;

    /// <summary>The largest share of a level's need that one gain may add.</summary>
    public static decimal xpThrottle => Flavour.ThrottleAt(currentLevel);

    /// <summary>What a mini-game's win of 1 is worth outside a spin.</summary>
    public static decimal independentMinigameValue =>
        (Flavour.HasLevelPerks ? LevelPerks.MinigameValueAt(currentLevel) : null) ?? Flavour.IndependentMinigameValue;

    /// <summary>Share of a purchase that a game with an idol adds to it.</summary>
    public static decimal idolPurchaseBonus => GameVariant.Current.idolPurchaseBonus;

    /// <summary>The level that the economy was last brought to; 0 before that.</summary>
    public static int currentLevel => level.Value;

    /// <summary>Experience that leads from the current level to the next.</summary>
    public static decimal xpNeeded => GetNextXPNeeded(currentLevel);

    /// <summary>Credits of the current level's bonus.</summary>
    public static decimal levelCreditBonus => PlayerLevelUpEconomy.GetFreeCoinAmountForLevel(currentLevel);

    /// <summary>The next level that brings a secret gift.</summary>
    public static int nextSecretCreditBonusLevel => PlayerLevelUpEconomy.GetNextLevelOccurrence(currentLevel, PlayerLevelUpEconomy.LevelUpRewardType.SECRET_GIFT);

    /// <summary>Which amounts the level-up rewards have, and in some economies the levels; the server may choose.</summary>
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

    static EconomyFlavour Flavour => flavour.Value;

    public static int getPeriodicIntervalSeconds() =>
        SpecialsManager.IsActive(SpecialsManager.bonus_each_2_hours) ? SecondsOfHappyHour : periodicIntervalSeconds;

    /// <summary>Brings the economy to the player's level.</summary>
    public static void setLevel(int lev)
    {
        // a level that is only loaded has given its perks before
        if (lev == currentLevel + 1) GrantPerks(lev);
        level.Value = Math.Max(1, lev);
        UpdateMaxBet();
    }

    /// <summary>The experience needed within a level, however high it is.</summary>
    public static decimal GetNextXPNeeded(int level) =>
        (Flavour.SecondCurve is { } second && LevelCurveEcon == 2 ? second : Flavour.Curve).NeedAt(level);
}
