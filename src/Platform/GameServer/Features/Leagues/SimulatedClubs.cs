using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>Makes up the clubs with which the league begins: a full table in each tier.</summary>
static class SimulatedClubs
{
    /// <summary>The simulated members from this index on begin without a club.</summary>
    public const int FirstWithoutClub = BottomTier * ClubsOfATable * MostMembers;

    /// <summary>The pictures that the game has for clubs, at least.</summary>
    const int Avatars = 18;

    const int FewestMembers = 8, MostMembers = 14, CoLeaders = 2, MostSeasons = 40;
    const double SharePrivate = 0.25;

    /// <summary>By tier, from the top: nobody walks straight into the best clubs.</summary>
    static readonly IReadOnlyList<int> vipNeeded = [35, 25, 15, 15, 10, 10, 6, 6, 6, 3, 3, 3, 0, 0, 0];

    static readonly IReadOnlyList<string> firstWords =
        ["Lucky", "Golden", "Royal", "Wild", "Midnight", "Neon", "Velvet", "Jolly", "Cosmic", "Sunny", "Dapper", "Mighty", "Emerald", "Rolling", "Ruby"];

    static readonly IReadOnlyList<string> secondWords =
        ["Sevens", "Spinners", "Cherries", "Aces", "Dragons", "Foxes", "Bells", "Jokers", "Owls", "Pirates", "Comets", "Tigers", "Clovers", "Crowns", "Otters"];

    static readonly IReadOnlyList<string> mottos =
    [
        "Spin together, win together", "All for fun and fun for all", "A few spins a day is all we ask", "Next stop: the top", "Friendly folks, big wins",
        "We finish every event", "Coffee first, then jackpots", "Fortune favors the bold", "Night owls welcome", "No pressure, just play",
    ];

    /// <summary>The tier in which a simulated member's club begins; the lowest for one without a club.</summary>
    /// <param name="index">In the population.</param>
    public static int FirstTierOf(int index) => Math.Min(TopTier + index / (ClubsOfATable * MostMembers), BottomTier);

    public static int VipNeededIn(int tier) => vipNeeded[tier - TopTier];

    public static void Found(LeagueClubs clubs, Random dice)
    {
        var names = firstWords.SelectMany(first => secondWords.Select(second => $"{first} {second}")).ToArray();
        dice.Shuffle(names);
        for (var index = 0; index < names.Length; index++)
        {
            var tier = TopTier + index / ClubsOfATable;
            var card = new ClubCard(names[index], mottos[dice.Next(mottos.Count)], dice.Next(Avatars), dice.NextDouble() < SharePrivate, VipNeededIn(tier));
            var level = 1 + (BottomTier - tier) / 2 + dice.Next(2);
            var coins = SupportFor(level) + dice.Next(1, 40) / 10m;
            var seasons = 1 + dice.Next(MostSeasons);
            var rewarded = seasons * SeasonReward(tier, 1 + dice.Next(ClubsOfATable));
            var points = (long)(seasons * ClubScores.PaceOf(tier) * (0.7 + 0.4 * dice.NextDouble()));
            var club = clubs.Found(new(0, card, tier, coins, level, rewarded, points, seasons));

            var shares = Enumerable.Range(0, dice.Next(FewestMembers, MostMembers + 1)).Select(_ => dice.Next(1, 10)).ToArray();
            for (var place = 0; place < shares.Length; place++)
            {
                var role = place == 0 ? ClubRole.Leader : place <= CoLeaders ? ClubRole.CoLeader : ClubRole.Member;
                clubs.AddSeat(club, Population.FirstSimulatedId + index * MostMembers + place, role, since: 0, Math.Round(coins * shares[place] / shares.Sum(), 3));
            }
        }
    }
}
