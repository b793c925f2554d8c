/*
 * Works out the league's figures from short tables and formulas: the season of a time, the level
 * that a coin total reaches, the stages of an event and the reward for a rank. The calendar counts
 * whole days since the clock's start and shifts them so that seasons begin on Mondays. Economy
 * puts the results of the same methods into the JSON that the game reads, so a changed figure
 * reaches both sides. Tiers, levels and ranks count from 1, but stages and list places from 0.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The league's figures and its calendar. Coins count first credit packs, times are Unix seconds.</summary>
static class LeagueRules
{
    /// <summary>
    /// Tier 1 is the highest, so a club that rises gets a lower number. Ranks 1 and 2 rise, ranks
    /// from 12 on fall.
    /// </summary>
    public const int TopTier = 1, BottomTier = 15, ClubsOfATable = 15, LastToRise = 2, FirstToFall = 12;
    public const int FreeEvents = 3, EventsOfADay = 5, Stages = 3, PassDays = 7;
    public const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, DaysOfASeason = 7;

    /// <summary>The first day that the clock counts was a Thursday.</summary>
    const int DaysAfterMonday = 3;

    const decimal WinPerPoint = 0.001m, RewardOfTheNextTier = 1.25m;

    /// <summary>
    /// The place in the list is the level less 1. Its length sets TopLevel, so the support list
    /// must be just as long, because LevelWith and Economy index it up to that level.
    /// </summary>
    static readonly IReadOnlyList<int> members =
        [15, 16, 17, 18, 19, 20, 22, 24, 26, 28, 30, 33, 36, 39, 42, 45, 48, 51, 54, 57, 60, 64, 68, 72, 76, 80, 85, 90, 95, 100];

    /// <summary>The coins that each level takes on top of those before it.</summary>
    static readonly IReadOnlyList<int> support =
        [0, 5, 10, 15, 25, 50, 75, 100, 125, 150, 175, 250, 350, 450, 550, 650, 750, 850, 950, 1050, 1200, 1350, 1500, 1650, 1800, 2000, 2200, 2400, 2600, 2800];

    static readonly IReadOnlyList<Stage> firstStages = [new(0.025m, 0.01m, 5), new(0.075m, 0.02m, 10), new(0.15m, 0.05m, 20)];

    /// <summary>
    /// SeasonReward takes the first row whose LastRank is not below the rank, so the rows must stay
    /// in rising order. The int.MaxValue at the end lets any rank find a row.
    /// </summary>
    static readonly IReadOnlyList<(string Key, int LastRank, decimal Coins)> lowestRewards =
        [("1_2", 2, 0.5m), ("3_5", 5, 0.3m), ("6_11", 11, 0.15m), ("12", int.MaxValue, 0.05m)];

    /// <param name="Requirement">Winnings since the event began.</param>
    public sealed record Stage(decimal Requirement, decimal Coins, int Points);

    /// <param name="Bonus">The share of league points that comes on top.</param>
    public sealed record Pass(decimal DailyCoins, decimal Bonus);

    public static IReadOnlyList<Pass> Passes { get; } = [new(2.5m, 0.25m), new(5, 0.5m), new(8, 1)];

    /// <summary>From the top tier down.</summary>
    public static IReadOnlyList<string> TierNames { get; } =
    [
        "Master I", "Diamond I", "Platinum I", "Gold I", "Gold II", "Gold III", "Silver I", "Silver II", "Silver III",
        "Bronze I", "Bronze II", "Bronze III", "Bronze IV", "Bronze V", "Bronze VI",
    ];

    public static int TopLevel => members.Count;

    public static int DayOf(long time) => (int)(time / Day);

    /// <summary>
    /// Day 3, a Sunday, gives 6 / 7 = 0, and day 4 gives 7 / 7 = 1. FirstDayOf(1) leads back to 7 -
    /// 3 = 4.
    /// </summary>
    public static int SeasonOf(long time) => (DayOf(time) + DaysAfterMonday) / DaysOfASeason;

    public static int FirstDayOf(int season) => season * DaysOfASeason - DaysAfterMonday;

    /// <summary>
    /// The cast comes before the product, which would overflow an int from day 24856 on.
    /// </summary>
    public static long StartOfDay(int day) => (long)day * Day;

    public static long StartOfSeason(int season) => StartOfDay(FirstDayOf(season));

    public static int MembersAt(int level) => members[level - 1];

    public static int SupportFor(int level) => support.Take(level).Sum();

    /// <summary>
    /// Since the list starts at 0, support[level] is the step to the next level. With 15 coins,
    /// needed grows to 5 and then 15, which gives level 3; the next sum, 30, is too much. The test
    /// against TopLevel comes first to keep the index inside the list.
    /// </summary>
    public static int LevelWith(decimal coins)
    {
        var level = 1;
        for (var needed = 0; level < TopLevel && (needed += support[level]) <= coins;) level++;
        return level;
    }

    /// <summary>Each level of a club asks a fifth more of it, and pays a tenth more.</summary>
    public static Stage StageAt(int level, int stage)
    {
        // At level 6 the requirement doubles and the pay grows by half: stage 0 asks 0.05 and pays
        // 0.015 coins and 7 points, as the cast cuts 7.5 down.
        var (first, asked, paid) = (firstStages[stage], 1 + (level - 1) / 5m, 1 + (level - 1) / 10m);
        return new(first.Requirement * asked, first.Coins * paid, (int)(first.Points * paid));
    }

    public static decimal SeasonReward(int tier, int rank) => Raised(lowestRewards.First(reward => rank <= reward.LastRank).Coins, tier);

    public static string Text(decimal amount) => amount.ToString("0.########", CultureInfo.InvariantCulture);

    public static JsonArray ToJson(this IEnumerable<JsonObject> items) => [.. items];

    /// <summary>All of it as the game reads it. The price of a club and the power play are the game's own.</summary>
    public static JsonObject Economy()
    {
        // The coin_support of a level is its own step, not the sum from SupportFor: 10 for level
        // 3, not 15.
        var levels = Enumerable.Range(1, TopLevel).ToList();
        return new()
        {
            ["win_per_point"] = Text(WinPerPoint),
            ["events"] = new JsonObject { ["definition"] = levels.Select(DescribeStages).ToJson() },
            ["season_rewards"] = new JsonObject(TierNames.Select((name, i) => KeyValuePair.Create<string, JsonNode?>(name, DescribeRewards(i + 1)))),
            ["club_members_coins"] = new JsonObject
            {
                ["definition"] = levels.Select(level => new JsonObject { ["max_members"] = MembersAt(level), ["coin_support"] = support[level - 1] }).ToJson(),
            },
            ["pro"] = new JsonObject
            {
                ["passes"] = Passes.Select(pass => new JsonObject { ["coins"] = Text(pass.DailyCoins), ["points"] = Text(pass.Bonus) }).ToJson(),
                ["league_pass_duration"] = PassDays,
            },
        };
    }

    /// <summary>
    /// The bottom tier has the exponent 0 and keeps the listed coins. Rank 1 earns 0.5 in tier 15
    /// and 11.37 in tier 1. Halves round to the even digit, so tier 14 pays 0.62.
    /// </summary>
    static decimal Raised(decimal coins, int tier) => Math.Round(coins * (decimal)Math.Pow((double)RewardOfTheNextTier, BottomTier - tier), 2);

    static JsonObject DescribeRewards(int tier) =>
        new(lowestRewards.Select(reward => KeyValuePair.Create<string, JsonNode?>(reward.Key, Text(Raised(reward.Coins, tier)))));

    static JsonObject DescribeStages(int level) => new()
    {
        ["stages"] = Enumerable.Range(0, Stages).Select(stage => StageAt(level, stage))
            .Select(stage => new JsonObject { ["requirement"] = Text(stage.Requirement), ["coins"] = Text(stage.Coins), ["points"] = stage.Points }).ToJson(),
    };
}
