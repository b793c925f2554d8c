namespace Brightwin;

/// <summary>The few achievements of the platform's game services. The desktop has no such service: each is told once, by a toast.</summary>
public static class AchievementsManager
{
    /// <summary>An id is the key of its text, and of the mark that it was told.</summary>
    const string SLOTS_MAX_BET = "achievement_max_bet", SLOTS_10_SPINS = "achievement_10_spins", SLOTS_REACH_LEVEL_7 = "achievement_level_7";

    internal static void UnlockForSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (App.Player.LifetimePlays >= 10) UnlockAchievement(SLOTS_10_SPINS);
        var isMaxBet = machine.spinBetLevel >= Economy.getBet(Economy.getBetCount() - 1) && machine.spinLineLevel == machine.numberOfLines;
        if (isMaxBet) UnlockAchievement(SLOTS_MAX_BET);
    }

    internal static void UnlockForLevel(PlayerScore score, LevelUp levelUp)
    {
        if (levelUp.Level >= 7) UnlockAchievement(SLOTS_REACH_LEVEL_7);
    }

    static void UnlockAchievement(string id)
    {
        if (!GoalWindows.ComeUnasked || Prefs.HasKey(id)) return;
        Prefs.SetInt(id, 1);
        ToastNotificationManager.Tell(Localization.Localize(id), ToastNotificationManager.PRIORITY_LAST);
    }
}
