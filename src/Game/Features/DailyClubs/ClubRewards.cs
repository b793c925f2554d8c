namespace Brightwin;

/// <summary>How far the player has collected his daily club's rewards: milestones up to a score, bonuses up to a running total.</summary>
public sealed class ClubLedger : StoredRecord<ClubLedger>
{
    /// <summary>None until his present club has been synced on this device; the earliest date until a reply has named a day.</summary>
    [Stored("lastClubRankedOn")] public DateTime? lastRanked;
    [Stored("prev_collected_milestone")] public decimal prev_collected_milestone;
    [Stored("curr_collected_milestone")] public decimal curr_collected_milestone;
    [Stored("collected_mvp_bonus")] public decimal collected_mvp_bonus;
    [Stored("collected_rank_bonus")] public decimal collected_rank_bonus;
    [Stored("first_time_in_clubs")] public int welcomed;
    [Stored("PlayerProfile_clubPost_timestamp")] public int wallReadAt;
    [Stored("highest_contribution")] public int highestContribution;
    [Stored("clubs_TotalDays")] public float totalDays;
    [Stored("clubs_average_contribution")] public float averageContribution;
}

/// <summary>What the player can collect from his daily club. The server tells the totals; the ledger says what is left of them.</summary>
public sealed class ClubRewards
{
    const int welcomeBonusAmount = 500;

    static readonly IReadOnlyList<int> milestoneThresholds = [500, 1000, 2000, 3500, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000];
    static readonly IReadOnlyList<int> milestoneRewards = [15, 25, 50, 75, 125, 250, 750, 1250, 2500, 7500, 12_500, 25_000];
    static readonly IReadOnlyList<int> clubRankRewards = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500];

    decimal rewardMultiplier = 1, curr_total_milestone, prev_total_milestone, total_rank_bonus, prev_total_rank_bonus, total_mvp_bonus, prev_total_mvp_bonus;

    public static bool UserIsClubsNoob => Ledger.welcomed < 1;

    public decimal WelcomeBonusAmount => welcomeBonusAmount * rewardMultiplier;

    /// <summary>Only the latest day's can be collected.</summary>
    public decimal availableClubRankBonus => Ledger.collected_rank_bonus < total_rank_bonus ? total_rank_bonus - prev_total_rank_bonus : 0;

    public decimal availableClubMvpBonus => Ledger.collected_mvp_bonus < total_mvp_bonus ? total_mvp_bonus - prev_total_mvp_bonus : 0;

    public int availableClubMilestoneBonus => MilestonesBetween(Ledger.curr_collected_milestone, curr_total_milestone);

    public int availablePrevClubMilestoneBonus => MilestonesBetween(Ledger.prev_collected_milestone, prev_total_milestone);

    public int Count => (UserIsClubsNoob ? 1 : 0) + availableClubMilestoneBonus + availablePrevClubMilestoneBonus
        + (availableClubRankBonus > 0 ? 1 : 0) + (availableClubMvpBonus > 0 ? 1 : 0);

    static ClubLedger Ledger => ClubLedger.Current;

    /// <summary>The milestone that a club with this score works towards, from 1.</summary>
    public static int getMilestoneFromClubsScore(decimal clubScore) => Math.Min(milestoneThresholds.Count(score => score <= clubScore) + 1, milestoneThresholds.Count);

    public static decimal getMilstoneScore(int milestoneLevel) => milestoneLevel < 1 ? 0 : milestoneThresholds[Math.Min(milestoneLevel, milestoneThresholds.Count) - 1];

    public static decimal lastThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore) - 1);

    public static decimal nextThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore));

    public decimal getRewardForMilestone(int milestone) => milestoneRewards.ElementAtOrDefault(milestone - 1) * rewardMultiplier;

    public decimal getClubRankReward(int rank) => clubRankRewards.ElementAtOrDefault(rank - 1) * rewardMultiplier;

    public void collectClubRankBonus()
    {
        if (availableClubRankBonus > 0) Wallet.Pay(availableClubRankBonus, "ClubsRankReward", () => Ledger.collected_rank_bonus = total_rank_bonus);
    }

    public void collectClubMvpBonus()
    {
        if (availableClubMvpBonus > 0) Wallet.Pay(availableClubMvpBonus, "ClubsMVPReward", () => Ledger.collected_mvp_bonus = total_mvp_bonus);
    }

    public void collectClubMilestoneBonus(int milestoneLevel)
    {
        if (IsOpen(milestoneLevel, Ledger.curr_collected_milestone, curr_total_milestone))
            Wallet.Pay(getRewardForMilestone(milestoneLevel), "ClubsTodayMilestoneReward", () => Ledger.curr_collected_milestone = getMilstoneScore(milestoneLevel));
    }

    public void collectYesterdayClubMilestoneBonus(int milestoneLevel)
    {
        if (IsOpen(milestoneLevel, Ledger.prev_collected_milestone, prev_total_milestone))
            Wallet.Pay(getRewardForMilestone(milestoneLevel), "ClubsYesterdayMilestoneReward", () => Ledger.prev_collected_milestone = getMilstoneScore(milestoneLevel));
    }

    public void ClubsWelcomeBonusCollect()
    {
        if (UserIsClubsNoob) Wallet.Pay(WelcomeBonusAmount, "ClubsWelcomeBonus", () => Ledger.welcomed = 1);
    }

    /// <summary>Takes the totals of a sync, and answers how many ranking days have passed since the last one.</summary>
    /// <param name="rankedOn">Null when the reply names no day; it is then taken to be the same.</param>
    public double Take(JsonDictionary reply, ClubInfo club, DateTime? rankedOn)
    {
        (curr_total_milestone, prev_total_milestone) = (club.score, club.prevScore);
        (total_rank_bonus, prev_total_rank_bonus) = (reply.getDecimal("rank_bonus"), reply.getDecimal("previous_rank_bonus"));
        rewardMultiplier = Math.Max(reply.getDecimal("reward_multiplier", rewardMultiplier), 0);
        if (club.userMemberInfo is { } own) (total_mvp_bonus, prev_total_mvp_bonus) = (own.mvpBonus, own.prevMvpBonus);

        var days = Ledger.lastRanked > DateTime.MinValue ? (rankedOn - Ledger.lastRanked)?.TotalDays ?? 0 : 0;
        if (Ledger.lastRanked is null) BeginAsNewMember();
        else if (days > 0) (Ledger.prev_collected_milestone, Ledger.curr_collected_milestone) = (days == 1 ? Ledger.curr_collected_milestone : prev_total_milestone, 0);
        Ledger.lastRanked = rankedOn ?? Ledger.lastRanked ?? DateTime.MinValue;
        Ledger.Save();
        return days;
    }

    /// <summary>Nothing from before his time can be collected.</summary>
    void BeginAsNewMember()
    {
        (Ledger.prev_collected_milestone, Ledger.curr_collected_milestone) = (prev_total_milestone, Math.Max(curr_total_milestone, 0));
        (Ledger.collected_mvp_bonus, Ledger.collected_rank_bonus) = (total_mvp_bonus, total_rank_bonus);
    }

    static int MilestonesBetween(decimal collected, decimal total) => Math.Max(getMilestoneFromClubsScore(total) - getMilestoneFromClubsScore(collected), 0);

    static bool IsOpen(int milestone, decimal collected, decimal total) =>
        milestone <= milestoneThresholds.Count && getMilstoneScore(milestone) is var score && score > collected && score <= total;
}
