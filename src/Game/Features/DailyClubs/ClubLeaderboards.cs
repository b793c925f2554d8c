namespace Brightwin;

/// <summary>The best daily clubs of today and yesterday, and where the player's own stands among all.</summary>
public sealed class ClubLeaderboards
{
    public List<ClubStat> leaderboard { get; private set; } = [];

    public List<ClubStat> leaderboardPrev { get; private set; } = [];

    public ClubStat? LeaderboardUserClubStat { get; private set; }

    public ClubStat? LeaderboardPrevUserClubStat { get; private set; }

    public List<ClubStat> getLeaderboardPrev(int limit) => [.. leaderboardPrev.Take(limit)];

    public void Take(JsonDictionary reply, ClubInfo own, ClubRewards rewards)
    {
        own.rank = reply.getInt("leaderboard_rank");
        var prevRank = reply.getInt("previous_leaderboard_rank");
        leaderboard = Top("leaderboard_top", "score", own.rank);
        leaderboardPrev = Top("previous_leaderboard_top", "previous_score", prevRank);
        LeaderboardUserClubStat = Own("leaderboard", "score", own.rank) ?? LeaderboardUserClubStat;
        LeaderboardPrevUserClubStat = Own("previous_leaderboard", "previous_score", prevRank) ?? LeaderboardPrevUserClubStat;

        List<ClubStat> Top(string key, string score, int ownRank) =>
            [.. reply.getRecords(key).Select((club, index) => Stat(club, index + 1, score, isOwn: index + 1 == ownRank))];

        ClubStat? Own(string key, string score, int rank) =>
            reply.getRecords(key).FirstOrDefault(club => club.getString("public_id") == own.publicId) is { } club ? Stat(club, rank, score, isOwn: true) : null;

        ClubStat Stat(JsonDictionary club, int rank, string score, bool isOwn) =>
            new(club.getString("public_id")!, rank, club.getString("name")!, club.getDecimal(score), isOwn, rewards.getClubRankReward(rank));
    }
}
