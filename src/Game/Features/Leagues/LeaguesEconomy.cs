/*
 * Holds the league's prices, limits and rewards, and converts between coins, credits and points.
 * The figures start from built-in values, and Update, called with the economy part of the initial
 * reply, replaces them section by section in one shared Figures per game. Getters read that object
 * on each call, so a new figure takes effect at once. Amounts are stored in coins and become
 * credits by multiplying with Pack, the first credit pack. Event stages, season rewards and pro
 * passes have no built-in values and pay nothing before Update has brought them.
 */
using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What a tier pays at the season's end, in first credit packs, for the places 1 and 2, 3 to 5, 6 to 11, and the rest.</summary>
public sealed class SeasonReward : EncodableModel
{
    /// <summary>
    /// The keys name places from 1, while GetRewardFromRank counts from 0: rank 1 is place 2 and
    /// still reads this field, rank 4 is place 5 and reads "3_5", and rank 11 is place 12 and reads
    /// the last.
    /// </summary>
    [EncodeToSource("1_2")] public string? cat1;
    [EncodeToSource("3_5")] public string? cat2;
    [EncodeToSource("6_11")] public string? cat3;
    [EncodeToSource("12")] public string? cat4;

    public decimal GetCategory1Reward => LeagueJson.Amount(cat1);

    public decimal GetCategory2Reward => LeagueJson.Amount(cat2);

    public decimal GetCategory3Reward => LeagueJson.Amount(cat3);

    public decimal GetCategory4Reward => LeagueJson.Amount(cat4);

    /// <param name="rank">From 0.</param>
    public decimal GetRewardFromRank(int rank) => rank switch
    {
        <= 1 => GetCategory1Reward,
        <= 4 => GetCategory2Reward,
        <= 10 => GetCategory3Reward,
        _ => GetCategory4Reward,
    };
}

/// <summary>One level of the pro membership.</summary>
public sealed class ProMembershipPass : EncodableModel
{
    [EncodeToSource("coins")] public string? coinsReward;
    [EncodeToSource("points")] public string? pointsReward;

    /// <summary>In first credit packs.</summary>
    public decimal DailyCoinsBase => LeagueJson.Amount(coinsReward);

    /// <summary>A fraction: 0.25 adds a quarter to the member's points.</summary>
    public decimal PointsBonusPercent => LeagueJson.Amount(pointsReward);
}

/// <summary>The league's figures: built in, until the server has sent its own. Coins count first credit packs.</summary>
public static class LeaguesEconomy
{
    /// <summary>
    /// The first divides a reward over the days of its seasons. The second makes the first club
    /// bonus a quarter of a pack, with halves rounded to even: a pack of 10 gives 2.5, and so 2.
    /// </summary>
    const int DaysOfASeason = 7, FirstBonusesOfAPack = 4;

    /// <summary>
    /// A level is a position in this list, counted from 1, so the numbers must ascend. Zip pairs it
    /// with the list below and drops whatever has no partner, so both need the same length.
    /// </summary>
    static readonly IReadOnlyList<int> usualMembers =
        [15, 16, 17, 18, 19, 20, 22, 24, 26, 28, 30, 33, 36, 39, 42, 45, 48, 51, 54, 57, 60, 64, 68, 72, 76, 80, 85, 90, 95, 100];

    /// <summary>
    /// Paired by position with the list above: level 5 has 19 members and a support of 25.
    /// </summary>
    static readonly IReadOnlyList<int> usualSupport =
        [0, 5, 10, 15, 25, 50, 75, 100, 125, 150, 175, 250, 350, 450, 550, 650, 750, 850, 950, 1050, 1200, 1350, 1500, 1650, 1800, 2000, 2200, 2400, 2600, 2800];

    /// <summary>The smallest contribution, by VIP tier.</summary>
    static readonly IReadOnlyList<decimal> SupportOptions = [0.025m, 0.05m, 0.1m, 0.2m, 0.3m, 0.4m, 0.5m, 0.6m, 0.8m, 1, 1];

    /// <summary>
    /// Multiplies the tier's smallest contribution: for a tier of value 2, option 1 gives 0.1 * 2 =
    /// 0.2 coins. An option outside the list is clamped to the nearest step.
    /// </summary>
    static readonly IReadOnlyList<int> supportSteps = [1, 2, 5, 10];

    static readonly PerGame<Figures> current = new(() => new());

    /// <summary>
    /// Lists are replaced whole and not edited in place, so a caller that keeps one from an earlier
    /// read goes on seeing the old figures.
    /// </summary>
    sealed class Figures
    {
        /// <summary>
        /// Null means that the server has named no price, and CostToCreate then asks for one pack.
        /// Zero is a real price and isn't replaced.
        /// </summary>
        public decimal? costToCreate;
        /// <summary>
        /// With a pack of 1,000 credits, 0.05 makes one point cost 50 credits of winnings.
        /// </summary>
        public decimal packsPerPoint = 0.05m;
        public int proDays = 7;
        public List<GuildLevel> levels = [.. usualMembers.Zip(usualSupport, (members, support) => new GuildLevel(members, support))];
        /// <summary>
        /// The outer list goes by level less one, the inner by stage from 0.
        /// </summary>
        public List<List<LeagueStage>> eventsDataList = [];
        /// <summary>
        /// Keyed by the tier's name as the server writes it, with spaces where the enum has
        /// underscores.
        /// </summary>
        public Dictionary<string, SeasonReward> seasonRewards = [];
        public List<ProMembershipPass> passes = [];
    }

    public static TimeSpan AllowedDonationInterval => TimeSpan.FromDays(1);

    /// <summary>In credits.</summary>
    public static decimal CostToCreate => current.Value.costToCreate ?? Pack;

    /// <summary>In credits.</summary>
    public static decimal FirstGuildBonus => Math.Round(Pack / FirstBonusesOfAPack, MidpointRounding.ToEven);

    /// <summary>The coins of winnings that make one point.</summary>
    public static decimal LeaguePointsPerWinningsBase => current.Value.packsPerPoint;

    public static IReadOnlyList<GuildLevel> GuildLevels => current.Value.levels;

    /// <summary>By pro level.</summary>
    public static IReadOnlyList<ProMembershipPass> proMemberships => current.Value.passes;

    public static int proMembershipDaysLength => current.Value.proDays;

    /// <summary>
    /// Read anew on each call, so a change of the first pack moves every amount in credits with it.
    /// </summary>
    static decimal Pack => CreditPacks.First;

    public static decimal GetCreditsForCoinsMultiplier(decimal coins) => Pack * coins;

    /// <summary>
    /// Rounds down: at 50 credits a point, 1,249 credits make 24 points. The size is tested before
    /// the cast because converting a decimal beyond int's range throws. When a point costs nothing
    /// or less, the result is 0, which also avoids dividing by zero.
    /// </summary>
    public static int GetLeaguePointsFromWinnings(decimal winnings) => GetWinningsFromLeaguePoints(1) is > 0 and var ofAPoint
        ? winnings / int.MaxValue >= ofAPoint ? int.MaxValue : (int)(winnings / ofAPoint)
        : 0;

    public static decimal GetWinningsFromLeaguePoints(decimal points) => Pack * LeaguePointsPerWinningsBase * points;

    public static decimal GetMultiplierFromWinningsForEventContributions(decimal winnings) => Pack > 0 ? winnings / Pack : 0;

    /// <summary>In coins.</summary>
    public static decimal GetSupportOption(VipTiers.TierName tier, int option) => SupportOptions[(int)tier] * supportSteps[Math.Clamp(option, 0, supportSteps.Count - 1)];

    /// <summary>In credits.</summary>
    public static decimal GetRewardedCoinsPerDay(decimal totalCoins, int seasons) => Pack * totalCoins / (Math.Max(seasons, 1) * (decimal)DaysOfASeason);

    /// <param name="level">From 1; one outside the table gives the nearest.</param>
    public static GuildLevel GetCurrentLevel(int level) => GuildLevels[Math.Clamp(level, 1, GuildLevels.Count) - 1];

    /// <summary>
    /// The level counts from 1 and the index from 0, so the level itself points at the following
    /// row. The last level gives itself.
    /// </summary>
    public static GuildLevel GetNextLevel(int level) => GuildLevels[Math.Clamp(level, 0, GuildLevels.Count - 1)];

    /// <summary>In credits. Stages count from 0, levels from 1.</summary>
    public static decimal GetCoinRewardForEvent(int stage, int level) => Pack * (StageOf(stage, level)?.GetCoinReward ?? 0);

    /// <summary>
    /// An unknown stage or level pays 0 points, while GetReqForEvent asks 1 coin for it.
    /// </summary>
    public static int GetPointRewardForEvent(int stage, int level) => StageOf(stage, level)?.pointsReward ?? 0;

    /// <summary>In coins, counted from the event's beginning.</summary>
    public static decimal GetReqForEvent(int stage, int level) => StageOf(stage, level)?.GetCoinReq ?? 1;

    /// <summary>A tier that the server hasn't told of pays nothing.</summary>
    public static SeasonReward GetSeasonRewardForTier(GuildTier tier) => current.Value.seasonRewards.GetValueOrDefault(tier.ToString().Replace('_', ' ')) ?? new();

    /// <summary>In credits.</summary>
    /// <param name="rank">From 0.</param>
    public static decimal GetRewardForLeagueRank(GuildTier tier, int rank) => Pack * GetSeasonRewardForTier(tier).GetRewardFromRank(rank);

    /// <summary>In credits.</summary>
    public static decimal GetDailyCoinRewardForMembershipLevel(int level) => Pack * (proMemberships.ElementAtOrDefault(level)?.DailyCoinsBase ?? 0);

    /// <summary>
    /// A negative bonus counts as none, so the result is at least 1 and GetLeaguePointsForMember
    /// can divide by it.
    /// </summary>
    public static decimal GetPointsMultiplierForMember(GuildMember member) =>
        1 + (member.isProMembershipActive ? Math.Max(proMemberships.ElementAtOrDefault(member.proMembershipLevel)?.PointsBonusPercent ?? 0, 0) : 0);

    /// <summary>
    /// Takes the pro bonus out again, rounding up: with a bonus of 0.25, 125 points become 100, and
    /// 101 become 81.
    /// </summary>
    public static decimal GetLeaguePointsForMember(GuildMember member, bool unboosted) =>
        unboosted ? Math.Ceiling(member.leaguePoints / GetPointsMultiplierForMember(member)) : member.leaguePoints;

    /// <summary>Takes the "economy" of the first reply. A section that is missing or can't be read stays as it was, and holds up no other.</summary>
    public static void Update(Reply economy)
    {
        var figures = current.Value;
        if (economy.Number("win_per_point") is { } packsPerPoint) figures.packsPerPoint = packsPerPoint;
        if (economy.Number("cost_of_club") is >= 0 and var cost) figures.costToCreate = cost;
        if (economy.Part("events") is { } events) UpdateEventsEconomy(events.Listed("definition"));
        if (economy.Part("season_rewards") is { } rewards) UpdateSeasonRewardsEconomy(rewards);
        if (economy.Part("club_members_coins") is { } levels) UpdateGuildRanksEconomy(levels.Listed("definition"));
        // The pro section must stay last, for this return skips whatever follows it.
        if (economy.Part("pro") is not { } pro) return;
        // The type test tells an empty list, which clears the passes, from a missing one, which
        // leaves them.
        if (pro.GetValueOrDefault("passes") is List<object?>) UpdateProMembershipsEconomy(pro.Listed("passes"));
        if (pro.Whole("league_pass_duration") is { } days) figures.proDays = days;
    }

    static void UpdateEventsEconomy(IEnumerable<Reply> definitions)
    {
        // The order sent is the order of levels. A definition without stages takes no place in the
        // list.
        var events = definitions.Where(one => one.ContainsKey("stages")).Select(one => one.Listed("stages").Select(LeagueJson.Read<LeagueStage>).ToList()).ToList();
        if (events.Count > 0) current.Value.eventsDataList = events;
    }

    /// <summary>
    /// Replaces all tiers at once, so one that is absent from the reply pays nothing afterwards.
    /// </summary>
    static void UpdateSeasonRewardsEconomy(Reply rewards) =>
        current.Value.seasonRewards = rewards.Keys.ToDictionary(tier => tier, tier => LeagueJson.Read<SeasonReward>(rewards.Part(tier) ?? []));

    static void UpdateGuildRanksEconomy(IEnumerable<Reply> definitions)
    {
        // Sorted because the position becomes the level; a missing number counts as 0.
        var levels = definitions.Select(one => new GuildLevel(one.Whole("max_members") ?? 0, one.Whole("coin_support") ?? 0)).OrderBy(level => level.MaximumMembers).ToList();
        // An empty table must not be stored: GetCurrentLevel would clamp between 1 and 0, and
        // Math.Clamp throws when the minimum exceeds the maximum.
        if (levels.Count > 0) current.Value.levels = levels;
    }

    /// <summary>
    /// Keeps the order sent, since the index is the member's pro level, from 0.
    /// </summary>
    static void UpdateProMembershipsEconomy(IEnumerable<Reply> passes) => current.Value.passes = [.. passes.Select(LeagueJson.Read<ProMembershipPass>)];

    /// <summary>
    /// Level 1 and stage 2 read the third stage of the first list. An index that is negative or too
    /// high gives null, which callers turn into their own fallback.
    /// </summary>
    static LeagueStage? StageOf(int stage, int level) => current.Value.eventsDataList.ElementAtOrDefault(level - 1)?.ElementAtOrDefault(stage);
}
