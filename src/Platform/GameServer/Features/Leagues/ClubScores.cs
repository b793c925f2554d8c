using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>One event of a club's day.</summary>
/// <param name="Shares">What each member has won for it, in coins.</param>
sealed record ClubEventState(int Day, int Slot, int Level, Dictionary<int, decimal> Shares)
{
    public decimal Coins { get; } = Shares.Values.Sum();

    /// <summary>How many stages are complete.</summary>
    public int Stage => Enumerable.Range(0, Stages).Count(stage => Coins >= StageAt(Level, stage).Requirement);

    public int Points => Enumerable.Range(0, Stage).Sum(stage => StageAt(Level, stage).Points);
}

/// <summary>How a club stands in its season.</summary>
/// <param name="Seats">With the points of each, the best first; also those who have left.</param>
sealed record ClubScore(LeagueClub Club, List<(Seat Seat, long Points)> Seats, List<ClubEventState> Events)
{
    public int EventPoints { get; } = Events.Sum(one => one.Points);

    public long Points => Seats.Sum(seat => seat.Points) + EventPoints;

    public IEnumerable<(Seat Seat, long Points)> Members => Seats.Where(seat => seat.Seat.IsTaken);

    public bool HasPlayer => Members.Any(member => !member.Seat.IsSimulated);

    /// <summary>From 1; 0 for a club that sits this season out.</summary>
    public int Rank { get; init; }
}

/// <summary>Works out points, events and tables. What simulated members earn follows from the world's seed and the time they have sat in their club.</summary>
sealed class ClubScores : LeagueFeature
{
    /// <summary>A club of the lowest tier makes up to about this many points a week: 200 spins a day at the opening bet make more.</summary>
    const double LowestPace = 500, PaceOfTheNextTier = 1.35, UsualMembers = 11;

    /// <summary>How much of an event a usual club gets done without the player.</summary>
    const double LeastOfAnEvent = 0.1, MostOfAnEvent = 0.8;

    long? seed;

    enum Topic { Form, DayOfMember, Event, ShareOfEvent }

    public static double PaceOf(int tier) => LowestPace * Math.Pow(PaceOfTheNextTier, BottomTier - tier);

    /// <summary>The score of the season in which that time lies, without a rank.</summary>
    public ClubScore Of(LeagueClub club, long time)
    {
        var (season, seats) = (SeasonOf(time), Clubs.SeatsOf(club.Id));
        var days = Enumerable.Range(FirstDayOf(season), DayOf(time) - FirstDayOf(season) + 1).ToList();
        var daily = PaceOf(club.Tier) / DaysOfASeason / UsualMembers * Between(0.6, 1, Topic.Form, club.Id, season);
        long PointsOf(Seat seat) => seat.IsSimulated
            ? (long)days.Sum(day => daily * Between(0.2, 1.8, Topic.DayOfMember, seat.Member, day) * Presence(seat, day, time))
            : (long)seat.Points;

        var (won, bought) = (Events.SharesOf(club.Id), Events.BoughtBy(club.Id));
        var events = days.SelectMany(day => Enumerable.Range(0, FreeEvents + bought.Count(day)).Select(slot => Event(club, seats, day, slot, time, won[(day, slot)])));
        return new(club, [.. seats.Select(seat => (seat, PointsOf(seat))).OrderByDescending(one => one.Item2).ThenByDescending(one => one.seat.Coins)], [.. events]);
    }

    /// <summary>All clubs of a tier, the best first. A table has its fifteen places: for each that players have founded a simulated one rests.</summary>
    public List<ClubScore> Table(int tier, long time)
    {
        var all = Clubs.InTier(tier).Select(club => Of(club, time)).OrderByDescending(score => score.HasPlayer).ToList();
        var playing = Math.Max(ClubsOfATable, all.Count(score => score.HasPlayer));
        return [.. all.Take(playing).OrderByDescending(score => score.Points).ThenBy(score => score.Club.Id).Select((score, i) => score with { Rank = i + 1 }), .. all.Skip(playing)];
    }

    /// <summary>The present scores of these clubs, with their ranks.</summary>
    public List<ClubScore> Ranked(IReadOnlyCollection<LeagueClub> clubs)
    {
        var scores = clubs.Select(club => club.Tier).Distinct().SelectMany(tier => Table(tier, Seconds)).ToDictionary(score => score.Club.Id);
        return [.. clubs.Select(club => scores[club.Id])];
    }

    public ClubScore Ranked(int club) => Ranked([Clubs.Get(club)])[0];

    public static JsonObject Describe(ClubScore score)
    {
        var (club, card) = (score.Club, score.Club.Card);
        return new()
        {
            ["id"] = club.Id,
            ["name"] = card.Name,
            ["motto"] = card.Motto,
            ["avatar"] = card.Avatar,
            ["private"] = card.IsPrivate,
            ["vip_req"] = card.VipNeeded,
            ["tier"] = club.ShownTier,
            ["group"] = 1,
            ["rank"] = score.Rank,
            ["level"] = club.Level,
            ["max_members"] = club.Places,
            ["member_count"] = score.Members.Count(),
            ["active_members"] = score.Members.Count(member => member.Points > 0),
            ["points"] = score.Points,
            ["event_points"] = score.EventPoints,
            ["coins"] = Text(club.Coins),
            ["total_coins"] = Text(club.TotalCoins),
            ["total_points"] = club.TotalPoints,
            ["total_leagues"] = club.Seasons,
        };
    }

    /// <summary>The share of a day, up to that time, for which the seat was taken.</summary>
    static double Presence(Seat seat, int day, long time) =>
        Math.Max(Math.Min(Math.Min(seat.Until ?? time, time), StartOfDay(day + 1)) - Math.Max(seat.Since, StartOfDay(day)), 0) / (double)Day;

    ClubEventState Event(LeagueClub club, List<Seat> seats, int day, int slot, long time, IEnumerable<(int Member, decimal Coins)> won)
    {
        var id = day * EventsOfADay + slot;
        var ofEach = (double)StageAt(club.EventLevel, Stages - 1).Requirement * Between(LeastOfAnEvent, MostOfAnEvent, Topic.Event, club.Id, id) / UsualMembers;
        var shares = won.ToDictionary();
        foreach (var seat in seats.Where(seat => seat.IsSimulated))
        {
            var coins = ofEach * Between(0, 2, Topic.ShareOfEvent, seat.Member, id) * Presence(seat, day, time);
            shares[seat.Member] = shares.GetValueOrDefault(seat.Member) + (decimal)Math.Round(coins, 6);
        }
        return new(day, slot, club.EventLevel, shares);
    }

    /// <summary>Chance that falls the same whenever it is asked. A table asks thousands of times, which is too often for the server's dice.</summary>
    double Between(double least, double most, Topic topic, int who, int when)
    {
        var mixed = (ulong)(seed ??= Server.Dice("league scores").NextInt64());
        foreach (var part in (ReadOnlySpan<int>)[(int)topic, who, when])
        {
            mixed = (mixed + (ulong)part) * 0x9E3779B97F4A7C15;
            mixed = (mixed ^ (mixed >> 32)) * 0xBF58476D1CE4E5B9;
            mixed ^= mixed >> 29;
        }
        return least + (most - least) * (mixed / (double)ulong.MaxValue);
    }
}
