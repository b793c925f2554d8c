namespace Brightwin;

/// <summary>Where the player stands on the ladder of the house prize.</summary>
public sealed class HousePrizeRecord : StoredRecord<HousePrizeRecord>
{
    public const int FEATURE_SPIN_COUNT = 50, MAX_LEVEL = 100;

    const int ECON_VERSION = 2;

    /// <summary>A level's reward is this part of its full goal.</summary>
    const decimal RewardShare = 0.005m;

    /// <summary>Won towards the goal of the level.</summary>
    [Stored("HF_winnings")] public decimal currLevelWinnings;

    /// <summary>Won in spins that others follow, perhaps on another machine; it counts with the last of them.</summary>
    [Stored("HF_winnings_waiting")] public decimal amountForSpin;

    [Stored("HF_spins_left")] public int spinsLeft = FEATURE_SPIN_COUNT;
    [Stored("HF_starting_level")] public int startingPlayerLevel = 1;

    /// <summary>The rewards of the levels completed in this cycle of spins.</summary>
    [Stored("HF_session_rewards")] public decimal rewardsThisSession;

    /// <summary>The cycle is over, and its prize is yet to be paid.</summary>
    [Stored("HF_prize_pending")] public bool prizePending;

    [Stored("HP_masters")] public decimal playerMasters;
    [Stored("HF_economy_version")] public int economyVersion;

    [Stored("houseFavorLevel")] public int houseFavorLevel = 1;

    /// <summary>Above the highest one for a master.</summary>
    public static int Level
    {
        get => Math.Max(Current.houseFavorLevel, 1);
        set => Current.houseFavorLevel = value;
    }

    public static decimal GoalOf(int level) => FullGoalOf(level) * GameVariant.Current.housePrizeGoals;

    public static decimal RewardOf(int level) => FullGoalOf(level) * RewardShare;

    /// <summary>What was stored under another table of goals begins its cycle afresh.</summary>
    public void CheckForUpdate()
    {
        spinsLeft = Math.Min(spinsLeft, FEATURE_SPIN_COUNT);
        if (economyVersion == ECON_VERSION) return;
        if (economyVersion == 1 && Level >= MAX_LEVEL) Level = MAX_LEVEL + 1;
        RestartSpinCycle();
    }

    public void RestartSpinCycle()
    {
        (currLevelWinnings, amountForSpin, rewardsThisSession, prizePending) = (0, 0, 0, false);
        (startingPlayerLevel, spinsLeft, economyVersion) = (Level, FEATURE_SPIN_COUNT, ECON_VERSION);
        Save();
    }

    internal static void AddStanding(Player player, Dictionary<string, object?> facts)
    {
        facts["house_prize_level"] = Current.houseFavorLevel;
        facts["house_prize_Mastery_Crowns"] = Current.playerMasters;
    }

    internal static void TellServer(PlayerProperties player, Dictionary<string, object?> user)
    {
        user["houseFavorLevel"] = Current.houseFavorLevel;
        user["hp_master_crowns"] = Math.Max(Current.playerMasters, 0);
    }

    internal static void TakeFromServer(PlayerProperties player, ServerRecord server)
    {
        // the way to the next level belongs to the level before; what the cycle has gathered stays
        if (server.TryInt("houseFavorLevel", out var level) && level != Current.houseFavorLevel)
            (Current.houseFavorLevel, Current.startingPlayerLevel, Current.currLevelWinnings) = (level, Math.Max(level, 1), 0);
        if (server.TryDecimal("hp_master_crowns", out var crowns)) Current.playerMasters = crowns;
    }

    static decimal FullGoalOf(int level) => Enumerable.Range(0, Math.Min(level, MAX_LEVEL)).Sum(GoalStep) * CreditPacks.First;

    /// <summary>In first credit packs.</summary>
    static decimal GoalStep(int index) => index switch { <= 1 => 0.5m, <= 50 => 1, <= 70 => 2, <= 80 => 3, <= 95 => 4, _ => 5 };
}
