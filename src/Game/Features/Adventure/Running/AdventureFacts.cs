/*
 * Fills the facts of a report with the player's standing in the adventure and the state of the
 * running challenge. The methods write into the dictionary they are given and keep nothing
 * themselves. Details of a challenge are left out while none runs, so their names are then
 * missing, not null.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the reports say of the adventure.</summary>
static class AdventureFacts
{
    const int Percent = 100;

    /// <summary>
    /// Also null when the manager has no current challenge; a running one requires that the manager
    /// exists.
    /// </summary>
    static AdventureChallenge? Running => LevelManager.IsChallengeRunning ? AdventureModeManager.Instance!.currentChallenge : null;

    public static void AddAdventureStanding(Player player, Facts facts)
    {
        // who hasn't reached it yet isn't at its first challenge
        if (AdventureModeManager.Instance is not { IsAdventureModeLocked: false }) return;
        facts["Fantasy Challenge Level"] = AdventureRecord.Current.adventureChallengeId;
        facts["Total Adventure Free Credits"] = AdventureRecord.Current.TotalAdventureFreeCredits;
        facts["Adventure Mode Unlocked"] = true;
    }

    public static void AddAdventurePlay(PurchaseModel purchase, Facts facts)
    {
        facts["Adventure Mode"] = LevelManager.IsChallengeRunning;
        if (Running is { } challenge) facts["Challenge Sub-Type"] = challenge.GetChallengeSubTypeForTracking();
    }

    public static void AddMode(SlotsGameSessionEventTracker visit, Facts facts) => facts["Adventure Mode"] = LevelManager.IsChallengeRunning;

    public static void AddChallenge(SlotsGameSessionEventTracker visit, Facts facts)
    {
        if (Running is not { } challenge) return;
        facts["Theme"] = AdventureChallenge.Theme;
        facts["Challenge Type"] = challenge.type.ToString();
        facts["Challenge Sub-Type"] = challenge.GetChallengeSubTypeForTracking();
        // Progress is a fraction, so 0.25 is reported as 25.
        facts["Challenge Starting Progress"] = AdventureModeManager.Instance!.adventureStartingProgress * Percent;
        facts["Challenge Ending Progress"] = challenge.GetProgress(LevelManager.currentLevelName) * Percent;
        facts["Challenge Complete"] = challenge.IsCompleted();
        facts["Fantasy Challenge Level"] = AdventureModeManager.CurrentChallengeId;
        // Decimal division by zero throws, so a challenge completed without spending gets no
        // ratios.
        if (!challenge.IsCompleted() || challenge.TotalSpent == 0) return;
        // Unlike progress these stay fractions: 150 won for 200 spent gives 0.75, and a reward of
        // 100 lifts the second to 1.25.
        facts["RTP - By Challenge Level"] = challenge.TotalGains / challenge.TotalSpent;
        facts["RTP - By Challenge Level + Reward"] = (challenge.RewardAmountChallenge() + challenge.TotalGains) / challenge.TotalSpent;
    }
}
