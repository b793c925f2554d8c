namespace Brightwin;

/// <summary>Up to which score the player has collected today's milestones, and how much he has contributed over the days.</summary>
public sealed class ClubLedger : StoredRecord<ClubLedger>
{
    /// <summary>None until his club has been synced on this device; the earliest date until a reply has named a day.</summary>
    [Stored("lastClubRankedOn")] public DateTime? lastRanked;
    [Stored("curr_collected_milestone")] public decimal curr_collected_milestone;
    [Stored("highest_contribution")] public int highestContribution;
    [Stored("clubs_TotalDays")] public float totalDays;
    [Stored("clubs_average_contribution")] public float averageContribution;
}

/// <summary>The milestones of the player's daily club. The server tells the score; the ledger says what is left to collect.</summary>
public sealed class ClubRewards
{
    static readonly IReadOnlyList<int> milestoneThresholds = [500, 1000, 2000, 3500, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000];
    static readonly IReadOnlyList<int> milestoneRewards = [15, 25, 50, 75, 125, 250, 750, 1250, 2500, 7500, 12_500, 25_000];

    decimal rewardMultiplier = 1, curr_total_milestone;

    public int availableClubMilestoneBonus => milestoneThresholds.Count(IsOpen);

    static ClubLedger Ledger => ClubLedger.Current;

    /// <param name="milestoneLevel">From 1.</param>
    public void collectClubMilestoneBonus(int milestoneLevel)
    {
        if (milestoneThresholds.ElementAtOrDefault(milestoneLevel - 1) is var score && IsOpen(score))
            Wallet.Pay(milestoneRewards[milestoneLevel - 1] * rewardMultiplier, "ClubsTodayMilestoneReward", () => Ledger.curr_collected_milestone = score);
    }

    /// <summary>Takes the score of a sync, and answers how many ranking days have passed since the last one.</summary>
    /// <param name="rankedOn">Null when the reply names no day; it is then taken to be the same.</param>
    public double Take(JsonDictionary reply, ClubInfo club, DateTime? rankedOn)
    {
        curr_total_milestone = Math.Max(club.score, 0);
        rewardMultiplier = Math.Max(reply.getDecimal("reward_multiplier", rewardMultiplier), 0);

        var days = Ledger.lastRanked > DateTime.MinValue ? (rankedOn - Ledger.lastRanked)?.TotalDays ?? 0 : 0;
        // a new member collects nothing from before his time
        if (Ledger.lastRanked is null) Ledger.curr_collected_milestone = curr_total_milestone;
        else if (days > 0) Ledger.curr_collected_milestone = 0;
        Ledger.lastRanked = rankedOn ?? Ledger.lastRanked ?? DateTime.MinValue;
        Ledger.Save();
        return days;
    }

    bool IsOpen(int score) => score > Ledger.curr_collected_milestone && score <= curr_total_milestone;
}
