namespace Brightwin;

/// <summary>What the player has collected from his daily clubs, and what he has contributed over the days.</summary>
public sealed class ClubLedger : StoredRecord<ClubLedger>
{
    /// <summary>None until his club has been synced on this device; the earliest date until a reply has named a day.</summary>
    [Stored("lastClubRankedOn")] public DateTime? lastRanked;

    /// <summary>Up to which score the milestones of today and of yesterday are collected.</summary>
    [Stored("curr_collected_milestone")] public decimal curr_collected_milestone;
    [Stored("prev_collected_milestone")] public decimal prev_collected_milestone;

    /// <summary>His points as the server last told them.</summary>
    [Stored("curr_user_contribution")] public int curr_user_contribution;
    [Stored("prev_user_contribution")] public int prev_user_contribution;

    /// <summary>Earned, but not yet confirmed by the server.</summary>
    [Stored("clubs_unsent_contribution")] public int unsentContribution;

    /// <summary>The sums of bonuses at the last collection.</summary>
    [Stored("collected_mvp_bonus")] public decimal collected_mvp_bonus;
    [Stored("collected_rank_bonus")] public decimal collected_rank_bonus;

    /// <summary>1 once the welcome bonus is paid.</summary>
    [Stored("first_time_in_clubs")] public int first_time_in_clubs;

    /// <summary>Unix seconds.</summary>
    [Stored("PlayerProfile_clubPost_timestamp")] public int wallReadAt;

    [Stored("highest_contribution")] public int highestContribution;
    [Stored("clubs_TotalDays")] public float totalDays;
    [Stored("clubs_average_contribution")] public float averageContribution;
}

/// <summary>The rewards of the player's daily club. The server tells scores and bonuses; the ledger says what is left to collect.</summary>
public sealed class ClubRewards
{
    const int welcomeBonusAmount = 500;

    static readonly IReadOnlyList<int> milestoneThresholds = [500, 1000, 2000, 3500, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000];
    static readonly IReadOnlyList<int> milestoneRewards = [15, 25, 50, 75, 125, 250, 750, 1250, 2500, 7500, 12_500, 25_000];
    static readonly IReadOnlyList<int> clubRankRewards = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500];

    decimal rewardMultiplier = 1, curr_total_milestone, prev_total_milestone;
    decimal total_rank_bonus, prev_total_rank_bonus, total_mvp_bonus, prev_total_mvp_bonus;

    public static bool UserIsClubsNoob => Ledger.first_time_in_clubs < 1;

    public decimal WelcomeBonusAmount => welcomeBonusAmount * rewardMultiplier;

    /// <summary>That of the latest day; what was left of earlier ones is past.</summary>
    public decimal availableClubRankBonus => Ledger.collected_rank_bonus < total_rank_bonus ? total_rank_bonus - prev_total_rank_bonus : 0;

    public decimal availableClubMvpBonus => Ledger.collected_mvp_bonus < total_mvp_bonus ? total_mvp_bonus - prev_total_mvp_bonus : 0;

    public int availableClubMilestoneBonus => milestoneThresholds.Count(IsOpen);

    public int availablePrevClubMilestoneBonus => milestoneThresholds.Count(WasLeftOpen);

    /// <summary>How many rewards wait.</summary>
    public int Waiting => Ledger.lastRanked is null ? 0
        : (UserIsClubsNoob ? 1 : 0) + (availableClubRankBonus > 0 ? 1 : 0) + (availableClubMvpBonus > 0 ? 1 : 0) + availableClubMilestoneBonus + availablePrevClubMilestoneBonus;

    static ClubLedger Ledger => ClubLedger.Current;

    /// <summary>The milestone that a club with this score plays for, from 1; the last one stays when all are reached.</summary>
    public static int getMilestoneFromClubsScore(decimal clubScore) => Math.Min(milestoneThresholds.Count(score => score <= clubScore) + 1, milestoneThresholds.Count);

    public static decimal lastThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore) - 1);

    public static decimal nextThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore));

    /// <param name="milestoneLevel">From 1; beyond the last one it is that.</param>
    public static decimal getMilstoneScore(int milestoneLevel) => milestoneLevel < 1 ? 0 : milestoneThresholds[Math.Min(milestoneLevel, milestoneThresholds.Count) - 1];

    public decimal getRewardForMilestone(int milestone) => milestoneRewards.ElementAtOrDefault(milestone - 1) * rewardMultiplier;

    public decimal getClubRankReward(int rank) => clubRankRewards.ElementAtOrDefault(rank - 1) * rewardMultiplier;

    /// <param name="milestoneLevel">From 1. Those below it can't be collected after it.</param>
    public void collectClubMilestoneBonus(int milestoneLevel)
    {
        if (milestoneThresholds.ElementAtOrDefault(milestoneLevel - 1) is var score && IsOpen(score))
            Wallet.Pay(getRewardForMilestone(milestoneLevel), "ClubsTodayMilestoneReward", () => Ledger.curr_collected_milestone = score);
    }

    public void collectYesterdayClubMilestoneBonus(int milestoneLevel)
    {
        if (milestoneThresholds.ElementAtOrDefault(milestoneLevel - 1) is var score && WasLeftOpen(score))
            Wallet.Pay(getRewardForMilestone(milestoneLevel), "ClubsYesterdayMilestoneReward", () => Ledger.prev_collected_milestone = score);
    }

    public void collectClubRankBonus()
    {
        if (availableClubRankBonus > 0) Wallet.Pay(availableClubRankBonus, "ClubsRankReward", () => Ledger.collected_rank_bonus = total_rank_bonus);
    }

    public void collectClubMvpBonus()
    {
        if (availableClubMvpBonus > 0) Wallet.Pay(availableClubMvpBonus, "ClubsMVPReward", () => Ledger.collected_mvp_bonus = total_mvp_bonus);
    }

    public void ClubsWelcomeBonusCollect()
    {
        if (UserIsClubsNoob) Wallet.Pay(WelcomeBonusAmount, "ClubsWelcomeBonus", () => Ledger.first_time_in_clubs = 1);
    }

    /// <summary>All that can be collected, then the milestones that come next. Of each day's milestones the lowest comes first.</summary>
    public IEnumerable<ClubReward> List()
    {
        if (UserIsClubsNoob) yield return new(ClubRewardKind.Welcome, 0, WelcomeBonusAmount, ClubsWelcomeBonusCollect);
        if (availableClubRankBonus > 0) yield return new(ClubRewardKind.Rank, 0, availableClubRankBonus, collectClubRankBonus);
        if (availableClubMvpBonus > 0) yield return new(ClubRewardKind.Mvp, 0, availableClubMvpBonus, collectClubMvpBonus);
        for (var (level, first) = (1, true); level <= milestoneThresholds.Count; level++)
        {
            if (!WasLeftOpen(milestoneThresholds[level - 1])) continue;
            var open = level;
            yield return new(ClubRewardKind.YesterdaysMilestone, milestoneThresholds[level - 1], getRewardForMilestone(level), first ? () => collectYesterdayClubMilestoneBonus(open) : null);
            first = false;
        }
        for (var (level, first) = (1, true); level <= milestoneThresholds.Count; level++)
        {
            var (score, open) = (milestoneThresholds[level - 1], level);
            if (score <= Ledger.curr_collected_milestone) continue;
            yield return new(ClubRewardKind.Milestone, score, getRewardForMilestone(level), first && IsOpen(score) ? () => collectClubMilestoneBonus(open) : null);
            first = false;
        }
    }

    /// <summary>Takes the score of a sync, and answers how many ranking days have passed since the last one.</summary>
    /// <param name="rankedOn">Null when the reply names no day; it is then taken to be the same.</param>
    public double Take(JsonDictionary reply, ClubInfo club, DateTime? rankedOn)
    {
        var own = club.userMemberInfo;
        (curr_total_milestone, prev_total_milestone) = (Math.Max(club.score, 0), Math.Max(club.prevScore, 0));
        (total_rank_bonus, prev_total_rank_bonus) = (reply.getDecimal("rank_bonus"), reply.getDecimal("previous_rank_bonus"));
        (total_mvp_bonus, prev_total_mvp_bonus) = (own?.mvpBonus ?? 0, own?.prevMvpBonus ?? 0);
        rewardMultiplier = Math.Max(reply.getDecimal("reward_multiplier", rewardMultiplier), 0);

        var days = Ledger.lastRanked > DateTime.MinValue ? (rankedOn - Ledger.lastRanked)?.TotalDays ?? 0 : 0;
        if (Ledger.lastRanked is null) BeginAsNewMember();
        else if (days > 0) RollOver(isNextDay: days == 1);
        Ledger.curr_user_contribution = (int)(own?.contribution ?? 0);
        Ledger.lastRanked = rankedOn ?? Ledger.lastRanked ?? DateTime.MinValue;
        Ledger.Save();
        return days;
    }

    /// <summary>He collects nothing from before his time.</summary>
    void BeginAsNewMember()
    {
        (Ledger.curr_collected_milestone, Ledger.prev_collected_milestone) = (curr_total_milestone, prev_total_milestone);
        (Ledger.collected_rank_bonus, Ledger.collected_mvp_bonus) = (total_rank_bonus, total_mvp_bonus);
        Ledger.prev_user_contribution = 0;
    }

    /// <summary>After a longer gap nothing is left of the day before.</summary>
    void RollOver(bool isNextDay)
    {
        (Ledger.prev_collected_milestone, Ledger.prev_user_contribution) =
            isNextDay ? (Ledger.curr_collected_milestone, Ledger.curr_user_contribution) : (prev_total_milestone, 0);
        Ledger.curr_collected_milestone = 0;
    }

    bool IsOpen(int score) => score > Ledger.curr_collected_milestone && score <= curr_total_milestone;

    bool WasLeftOpen(int score) => score > Ledger.prev_collected_milestone && score <= prev_total_milestone;
}

public enum ClubRewardKind { Welcome, Rank, Mvp, YesterdaysMilestone, Milestone }

/// <summary>A reward of the daily club that waits or comes next.</summary>
/// <param name="Score">The points that a milestone takes.</param>
/// <param name="Collect">Null while it isn't its turn.</param>
public sealed record ClubReward(ClubRewardKind Kind, int Score, decimal Amount, Action? Collect);
