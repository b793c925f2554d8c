namespace Brightwin.Platform;

/// <param name="Timestamp">Unix seconds; no two posts of a wall have the same.</param>
sealed record PostOnWall(int Poster, string Message, int Timestamp);

/// <summary>The posts on the members' walls. A simulated member answers a post with one on the writer's wall.</summary>
sealed class Walls : ServerFeature
{
    public const int LongestPost = 150;

    const int MostKept = 50, AnswersAfter = 120, SimulatedPosts = 4, SecondsOfADay = 86_400;

    int Seconds => (int)(Now - DateTime.UnixEpoch).TotalSeconds;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE wall_posts (
            wall INTEGER NOT NULL, time INTEGER NOT NULL, due INTEGER NOT NULL, poster INTEGER NOT NULL, message TEXT NOT NULL, PRIMARY KEY (wall, time));
        """,
    ];

    public List<PostOnWall> Of(Member owner) => Of(owner.Id, owner.IsSimulated ? Server.Feature<SocialGraph>().CircleOf(owner) : []);

    /// <summary>The newest first.</summary>
    /// <param name="wall">A member's id, or a number below 0 for the wall of a group.</param>
    /// <param name="company">The simulated members who write here by themselves.</param>
    internal List<PostOnWall> Of(int wall, List<Member> company)
    {
        var posts = Database.Read("SELECT poster, message, time FROM wall_posts WHERE wall = $1 AND due <= $2",
            row => new PostOnWall(row.GetInt32(0), row.GetString(1), row.GetInt32(2)), wall, Seconds);
        if (company.Count > 0) posts.AddRange(MadeUp(wall, company));
        return [.. posts.OrderByDescending(post => post.Timestamp)];
    }

    public bool Post(Member player, Member owner, string message)
    {
        if (owner.IsSupport || !Server.Feature<SocialGraph>().AreOnTerms(player.Id, owner.Id)) return false;
        Add(owner.Id, player, message, Seconds);
        if (owner.IsSimulated) Add(player.Id, owner, SmallTalk.Answer(Server.Dice($"wall/{owner.Id}/{Seconds}")), Seconds + AnswersAfter);
        return true;
    }

    /// <summary>Puts a post on the wall of a group; one of its simulated members answers there.</summary>
    internal void PostInGroup(int wall, List<Member> company, Member player, string message)
    {
        var dice = Server.Dice($"wall/{wall}/{Seconds}");
        Add(wall, player, message, Seconds);
        Add(wall, company[dice.Next(company.Count)], SmallTalk.Answer(dice), Seconds + AnswersAfter);
    }

    /// <summary>Only its writer and the wall's owner can take a post down.</summary>
    public bool Delete(Member player, Member owner, int timestamp) =>
        Database.Run("DELETE FROM wall_posts WHERE wall = $1 AND time = $2 AND $3 IN (wall, poster)", owner.Id, timestamp, player.Id) > 0;

    void Add(int wall, Member poster, string message, int due)
    {
        var time = due;
        const string write = "INSERT OR IGNORE INTO wall_posts (wall, time, due, poster, message) VALUES ($1, $2, $3, $4, $5)";
        while (Database.Run(write, wall, time, due, poster.Id, message) == 0) time++;
        Database.Run("DELETE FROM wall_posts WHERE wall = $1 AND time NOT IN (SELECT time FROM wall_posts WHERE wall = $1 ORDER BY time DESC LIMIT $2)",
            wall, MostKept);
    }

    IEnumerable<PostOnWall> MadeUp(int wall, List<Member> company)
    {
        for (var daysAgo = 1; daysAgo <= SimulatedPosts; daysAgo++)
        {
            var day = Seconds / SecondsOfADay - daysAgo;
            var dice = Server.Dice($"wall/{wall}/day {day}");
            yield return new(company[dice.Next(company.Count)].Id, SmallTalk.Post(dice), day * SecondsOfADay + dice.Next(SecondsOfADay));
        }
    }
}
