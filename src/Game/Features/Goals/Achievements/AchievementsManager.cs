namespace Brightwin;

/// <summary>The ids of this game's achievements at the platform's game services. Each is also the key of its text.</summary>
public sealed class AchievementsForGame
{
    public bool enabledForGame = true;
    public string SLOTS_COLLECT_DAILY_BONUS = "", SLOTS_MAX_BET = "", SLOTS_10_SPINS = "", SLOTS_BIG_WIN = "", SLOTS_REACH_LEVEL_7 = "";

    public IReadOnlyList<string> All => [SLOTS_COLLECT_DAILY_BONUS, SLOTS_MAX_BET, SLOTS_10_SPINS, SLOTS_BIG_WIN, SLOTS_REACH_LEVEL_7];
}

/// <summary>
/// The few achievements of the platform's game services. The desktop has no such service: each is told once, by a toast. What a
/// restored progress has brought along is no news.
/// </summary>
public static class AchievementsManager
{
    static readonly PerGame<AchievementsForGame> ids = new(() => Resources.Load<AchievementsForGame>("config/AchievementsForGame") ?? new() { enabledForGame = false });

    const int Spins = 10, Level = 7;

    static AchievementsForGame Ids => ids.Value;

    /// <summary>All of them, with a mark at those that the player has.</summary>
    public static string DisplayAchievements() => string.Join('\n', Ids.All.Select(id => $"{(Prefs.HasKey(id) ? "+" : "-")} {Localization.Localize(id)}"));

    internal static void UnlockForSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (App.Player.LifetimePlays >= Spins) UnlockAchievement(Ids.SLOTS_10_SPINS, isNews: App.Player.LifetimePlays == Spins);
        var isMaxBet = machine.spinBetLevel >= Economy.getBet(Economy.getBetCount() - 1) && machine.spinLineLevel >= machine.numberOfLines;
        if (isMaxBet) UnlockAchievement(Ids.SLOTS_MAX_BET);
    }

    internal static void UnlockForLevel(PlayerScore score, LevelUp levelUp)
    {
        if (levelUp.Level >= Level) UnlockAchievement(Ids.SLOTS_REACH_LEVEL_7, isNews: levelUp.Level == Level);
    }

    static void UnlockAchievement(string id, bool isNews = true)
    {
        if (!Ids.enabledForGame || !Unasked.Goals.MayCome() || Prefs.HasKey(id)) return;
        Prefs.SetInt(id, 1);
        if (isNews) ToastNotificationManager.Tell(Localization.Localize(id), ToastNotificationManager.PRIORITY_LAST);
    }
}
