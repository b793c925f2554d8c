namespace Brightwin;

/// <summary>A row of a leaderboard of the daily clubs.</summary>
/// <param name="prizePoints">The credits that its place brings each member.</param>
public sealed record ClubStat(string publicId, int rank, string name, decimal points, bool myClub, decimal prizePoints);

/// <summary>The best daily clubs of today and yesterday, and where the player's own stands among all.</summary>
public sealed class ClubLeaderboards
{
    public List<ClubStat> leaderboard { get; private set; } = [];

    public List<ClubStat> leaderboardPrev { get; private set; } = [];

    public ClubStat? LeaderboardUserClubStat { get; private set; }

    public ClubStat? LeaderboardPrevUserClubStat { get; private set; }

    public List<ClubStat> getLeaderboardPrev(int limit) => [.. leaderboardPrev.Take(limit)];

    /// <param name="prize">What a place is worth.</param>
    public void Take(JsonDictionary reply, string ownClub, Func<int, decimal> prize)
    {
        (leaderboard, LeaderboardUserClubStat) = Read("", LeaderboardUserClubStat);
        (leaderboardPrev, LeaderboardPrevUserClubStat) = Read("previous_", LeaderboardPrevUserClubStat);

        (List<ClubStat> Top, ClubStat? Own) Read(string day, ClubStat? before)
        {
            var ownPlace = reply.getInt(day + "leaderboard_rank");
            var own = reply.getRecords(day + "leaderboard").FirstOrDefault(entry => entry.getString("public_id") == ownClub);
            return ([.. reply.getRecords(day + "leaderboard_top").Select((entry, i) => Row(entry, i + 1))], own is null ? before : Row(own, ownPlace));

            ClubStat Row(JsonDictionary entry, int place) =>
                new(entry.getString("public_id")!, place, entry.getString("name")!, entry.getDecimal(day + "score"), place == ownPlace, prize(place));
        }
    }
}
