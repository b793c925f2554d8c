using System.Globalization;

namespace Brightwin;

/// <summary>What the player has collected of his daily clubs' rewards, and how much he has contributed over the days.</summary>
public sealed class ClubLedger : StoredRecord<ClubLedger>
{
    const int MostDays = 20;

    /// <summary>None until his club has been synced on this device; the earliest date until a reply has named a day.</summary>
    [Stored("lastClubRankedOn")] public DateTime? lastRanked;

    /// <summary>The club that all this is about.</summary>
    [Stored("daily_club_id")] public string clubId = "";

    /// <summary>Up to which score the milestones of today and of yesterday are collected.</summary>
    [Stored("curr_collected_milestone")] public decimal curr_collected_milestone;
    [Stored("prev_collected_milestone")] public decimal prev_collected_milestone;

    /// <summary>The same for each of the latest days: a clock that was wrong leads back to one of them.</summary>
    [Stored("collected_milestones")] Dictionary<string, decimal> collectedOn = [];

    [Stored("curr_user_contribution")] public int curr_user_contribution;
    [Stored("prev_user_contribution")] public int prev_user_contribution;

    /// <summary>Earned, but not yet confirmed by the server.</summary>
    [Stored("clubs_unsent_contribution")] public int unsentContribution;

    /// <summary>The part of it that has been sent, and the name under which the server counts it once, however late it comes again.</summary>
    [Stored("clubs_parcel_contribution")] public int parcelContribution;
    [Stored("clubs_parcel")] public string parcel = "";

    /// <summary>The server's totals when their bonus was last collected.</summary>
    [Stored("collected_rank_bonus")] public decimal collected_rank_bonus;
    [Stored("collected_mvp_bonus")] public decimal collected_mvp_bonus;

    /// <summary>1 once the welcome bonus is collected.</summary>
    [Stored("first_time_in_clubs")] public int first_time_in_clubs;

    /// <summary>The time of the latest post that was read on the club's wall.</summary>
    [Stored("PlayerProfile_clubPost_timestamp")] public int wallReadAt;

    [Stored("highest_contribution")] public int highestContribution;
    [Stored("clubs_TotalDays")] public float totalDays;
    [Stored("clubs_average_contribution")] public float averageContribution;

    public decimal? CollectedOn(DateTime? day) => day is { } known && collectedOn.TryGetValue(NameOf(known), out var score) ? score : null;

    public void NoteCollected(decimal score)
    {
        curr_collected_milestone = score;
        if (lastRanked is not { } day) return;
        collectedOn[NameOf(day)] = score;
        if (collectedOn.Count > MostDays) collectedOn.Remove(collectedOn.Keys.Min(StringComparer.Ordinal)!);
    }

    public void ForgetClub() => collectedOn.Clear();

    /// <summary>Answers what is to be sent: the same as before until that has arrived.</summary>
    public int PackPoints()
    {
        if (parcelContribution > 0 || unsentContribution <= 0) return parcelContribution;
        (parcelContribution, parcel) = (unsentContribution, Guid.NewGuid().ToString("N"));
        Save();
        return parcelContribution;
    }

    public void NoteArrival(int points)
    {
        (unsentContribution, parcelContribution) = (Math.Max(unsentContribution - points, 0), 0);
        Save();
    }

    static string NameOf(DateTime day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}

/// <summary>The rewards of the player's daily club. The server tells the scores and totals; the ledger says what is left to collect.</summary>
public sealed class ClubRewards
{
    const int welcomeBonusAmount = 500;

    static readonly IReadOnlyList<int> milestoneThresholds = [500, 1000, 2000, 3500, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000, 1_000_000];
    static readonly IReadOnlyList<int> milestoneRewards = [15, 25, 50, 75, 125, 250, 750, 1250, 2500, 7500, 12_500, 25_000];
    static readonly IReadOnlyList<int> clubRankRewards = [50_000, 25_000, 12_500, 7500, 5000, 2500, 2500, 2500, 2500, 2500];

    decimal rewardMultiplier = 1, curr_total_milestone, prev_total_milestone, total_rank_bonus, prev_total_rank_bonus, total_mvp_bonus, prev_total_mvp_bonus;

    /// <summary>The welcome bonus waits.</summary>
    public static bool UserIsClubsNoob => Ledger.first_time_in_clubs < 1;

    public int availableClubMilestoneBonus => milestoneThresholds.Count(IsOpen);

    public int availablePrevClubMilestoneBonus => milestoneThresholds.Count(WasLeftOpen);

    /// <summary>Only the latest day's can be collected.</summary>
    public decimal availableClubRankBonus => Ledger.collected_rank_bonus < total_rank_bonus ? total_rank_bonus - prev_total_rank_bonus : 0;

    public decimal availableClubMvpBonus => Ledger.collected_mvp_bonus < total_mvp_bonus ? total_mvp_bonus - prev_total_mvp_bonus : 0;

    public decimal WelcomeBonusAmount => welcomeBonusAmount * rewardMultiplier;

    /// <summary>The welcome bonus by the game's own economy, from before the server told the multiplier.</summary>
    public static decimal EconomyBasedWelcomeBonusAmount
    {
        get
        {
            Log.Error("ClubManager.EconomyBasedWelcomeBonusAmount is deprecated, please use ClubManager.Instance.WelcomeBonusAmount");
            return welcomeBonusAmount * Economy.clubIncentiveMultiplier;
        }
    }

    /// <summary>How many rewards wait; none before the first sync.</summary>
    public int numRewards => Ledger.lastRanked is null ? 0
        : availableClubMilestoneBonus + availablePrevClubMilestoneBonus + One(UserIsClubsNoob) + One(availableClubRankBonus > 0) + One(availableClubMvpBonus > 0);

    static ClubLedger Ledger => ClubLedger.Current;

    /// <summary>The milestone that a score leads to, from 1; the last one for all beyond.</summary>
    public static int getMilestoneFromClubsScore(decimal clubScore) => Math.Min(milestoneThresholds.Count(score => score <= clubScore) + 1, milestoneThresholds.Count);

    public static int lastThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore) - 1);

    public static int nextThreshold(decimal clubScore) => getMilstoneScore(getMilestoneFromClubsScore(clubScore));

    public static int getMilstoneScore(int milestoneLevel) => milestoneLevel < 1 ? 0 : milestoneThresholds[Math.Min(milestoneLevel, milestoneThresholds.Count) - 1];

    public decimal getRewardForMilestone(int milestone) => milestoneRewards.ElementAtOrDefault(milestone - 1) * rewardMultiplier;

    public decimal getClubRankReward(int rank) => clubRankRewards.ElementAtOrDefault(rank - 1) * rewardMultiplier;

    /// <summary>All that can be collected, then the milestones that come next. Of each day's milestones the lowest comes first.</summary>
    public IEnumerable<ClubReward> List()
    {
        if (UserIsClubsNoob) yield return new(ClubRewardKind.Welcome, 0, WelcomeBonusAmount, ClubsWelcomeBonusCollect);
        if (availableClubRankBonus > 0) yield return new(ClubRewardKind.Rank, 0, availableClubRankBonus, collectClubRankBonus);
        if (availableClubMvpBonus > 0) yield return new(ClubRewardKind.Mvp, 0, availableClubMvpBonus, collectClubMvpBonus);
        foreach (var reward in Milestones(ClubRewardKind.YesterdaysMilestone, WasLeftOpen, collectYesterdayClubMilestoneBonus)) yield return reward;
        foreach (var reward in Milestones(ClubRewardKind.Milestone, score => score > Ledger.curr_collected_milestone, collectClubMilestoneBonus)) yield return reward;
    }

    /// <param name="milestoneLevel">From 1. Those below it can't be collected after it.</param>
    public void collectClubMilestoneBonus(int milestoneLevel)
    {
        if (milestoneThresholds.ElementAtOrDefault(milestoneLevel - 1) is var score && IsOpen(score))
            Wallet.Pay(getRewardForMilestone(milestoneLevel), "ClubsTodayMilestoneReward", () => Ledger.NoteCollected(score));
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

    /// <summary>Takes the scores and totals of a sync, and answers how many ranking days have passed since the last one.</summary>
    /// <param name="rankedOn">Null when the reply names no day; it is then taken to be the same.</param>
    public double Take(JsonDictionary reply, ClubInfo club, DateTime? rankedOn)
    {
        (curr_total_milestone, prev_total_milestone) = (Math.Max(club.score, 0), Math.Max(club.prevScore, 0));
        (total_rank_bonus, prev_total_rank_bonus) = (reply.getDecimal("rank_bonus"), reply.getDecimal("previous_rank_bonus"));
        (total_mvp_bonus, prev_total_mvp_bonus) = (club.userMemberInfo?.mvpBonus ?? 0, club.userMemberInfo?.prevMvpBonus ?? 0);
        rewardMultiplier = Math.Max(reply.getDecimal("reward_multiplier", rewardMultiplier), 0);

        var ledger = Ledger;
        var days = ledger.lastRanked > DateTime.MinValue ? (rankedOn - ledger.lastRanked)?.TotalDays ?? 0 : 0;
        // a server that has lost its records counts from the beginning again
        if (reply.Contains("rank_bonus"))
            (ledger.collected_rank_bonus, ledger.collected_mvp_bonus) = (Math.Min(ledger.collected_rank_bonus, total_rank_bonus), Math.Min(ledger.collected_mvp_bonus, total_mvp_bonus));
        if (ledger.lastRanked is null) BeginAsNewMember(rankedOn);
        else if (days > 0) RollOver(rankedOn, isNextDay: days == 1);
        ledger.curr_user_contribution = (int)(club.userMemberInfo?.contribution ?? 0);
        ledger.lastRanked = rankedOn ?? ledger.lastRanked ?? DateTime.MinValue;
        ledger.NoteCollected(ledger.curr_collected_milestone);
        ledger.Save();
        return days;
    }

    IEnumerable<ClubReward> Milestones(ClubRewardKind kind, Func<int, bool> isListed, Action<int> collect)
    {
        var isFirst = true;
        for (var level = 1; level <= milestoneThresholds.Count; level++)
        {
            var (score, own) = (milestoneThresholds[level - 1], level);
            if (!isListed(score)) continue;
            var isReached = score <= (kind == ClubRewardKind.Milestone ? curr_total_milestone : prev_total_milestone);
            yield return new(kind, score, getRewardForMilestone(level), isFirst && isReached ? () => collect(own) : null);
            isFirst = false;
        }
    }

    /// <summary>He collects nothing from before his time.</summary>
    void BeginAsNewMember(DateTime? today)
    {
        Ledger.curr_collected_milestone = Ledger.CollectedOn(today) ?? curr_total_milestone;
        Ledger.prev_collected_milestone = Ledger.CollectedOn(today?.AddDays(-1)) ?? prev_total_milestone;
        (Ledger.collected_rank_bonus, Ledger.collected_mvp_bonus) = (total_rank_bonus, total_mvp_bonus);
        Ledger.prev_user_contribution = 0;
    }

    /// <summary>What was left open yesterday stays open for a day.</summary>
    void RollOver(DateTime? today, bool isNextDay)
    {
        Ledger.prev_collected_milestone = isNextDay ? Ledger.curr_collected_milestone : Ledger.CollectedOn(today?.AddDays(-1)) ?? prev_total_milestone;
        Ledger.prev_user_contribution = isNextDay ? Ledger.curr_user_contribution : 0;
        Ledger.curr_collected_milestone = Ledger.CollectedOn(today) ?? 0;
    }

    bool IsOpen(int score) => score > Ledger.curr_collected_milestone && score <= curr_total_milestone;

    bool WasLeftOpen(int score) => score > Ledger.prev_collected_milestone && score <= prev_total_milestone;

    static int One(bool waits) => waits ? 1 : 0;
}

public enum ClubRewardKind { Welcome, Rank, Mvp, YesterdaysMilestone, Milestone }

/// <summary>A reward of the daily club that waits or comes next.</summary>
/// <param name="Score">The points that a milestone takes.</param>
/// <param name="Collect">Null while it isn't its turn.</param>
public sealed record ClubReward(ClubRewardKind Kind, int Score, decimal Amount, Action? Collect);
