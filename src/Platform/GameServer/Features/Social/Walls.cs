/*
 * Stores the posts of each wall in wall_posts, keyed by wall and time, and hands them out newest
 * first. Writing goes through Add, which gives a post its place in the order and trims the wall.
 * Reading goes through Read, which hides posts whose due time is still ahead, so an answer can be
 * stored along with the post it answers and come into sight later. Posts of simulated writers for
 * past days are made up at each read and not stored.
 */
namespace Brightwin.Platform;

/// <param name="Timestamp">Unix seconds; no two posts of a wall have the same.</param>
sealed record PostOnWall(int Poster, string Message, int Timestamp);

/// <summary>The posts on the walls of members and daily clubs. A simulated member answers a post with one on the writer's wall.</summary>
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

    protected internal override void MendTimes() => BringBack("wall_posts", "due", Seconds, AnswersAfter);

    /// <summary>The newest first.</summary>
    public List<PostOnWall> Of(Member owner) => Read(owner.Id, owner.IsSimulated ? Server.Feature<SocialGraph>().CircleOf(owner) : []);

    /// <param name="club">From 0.</param>
    /// <param name="mates">Its simulated members.</param>
    public List<PostOnWall> OfClub(int club, List<Member> mates) => Read(WallOf(club), mates);

    public void PostInClub(Member player, int club, List<Member> mates, string message)
    {
        Add(WallOf(club), player, message);
        var dice = Server.Dice($"wall/{WallOf(club)}/{Seconds}");
        // Needs at least one mate, since one of them is picked to answer.
        Add(WallOf(club), mates[dice.Next(mates.Count)], SmallTalk.Answer(dice), AnswersAfter);
    }

    public bool Post(Member player, Member owner, string message)
    {
        if (owner.IsSupport || !Server.Feature<SocialGraph>().AreOnTerms(player.Id, owner.Id)) return false;
        Add(owner.Id, player, message);
        if (owner.IsSimulated) Add(player.Id, owner, SmallTalk.Answer(Server.Dice($"wall/{owner.Id}/{Seconds}")), AnswersAfter);
        return true;
    }

    /// <summary>Only its writer and the wall's owner can take a post down.</summary>
    public bool Delete(Member player, Member owner, int timestamp) =>
        Database.Run("DELETE FROM wall_posts WHERE wall = $1 AND time = $2 AND $3 IN (wall, poster)", owner.Id, timestamp, player.Id) > 0;

    // members count from 1
    static int WallOf(int club) => -1 - club;

    List<PostOnWall> Read(int wall, List<Member> simulatedWriters)
    {
        var posts = Database.Read("SELECT poster, message, time FROM wall_posts WHERE wall = $1 AND due <= $2",
            row => new PostOnWall(row.GetInt32(0), row.GetString(1), row.GetInt32(2)), wall, Seconds);
        if (simulatedWriters.Count > 0) posts.AddRange(MadeUp(wall, simulatedWriters));
        return [.. posts.OrderByDescending(post => post.Timestamp)];
    }

    void Add(int wall, Member poster, string message, int delay = 0)
    {
        var due = Seconds + delay;
        // the newest stands first, also after the clock has been put back
        var latest = Database.Read("SELECT COALESCE(MAX(time), 0) FROM wall_posts WHERE wall = $1 AND due <= $2", row => row.GetInt32(0), wall, Seconds)[0];
        // A post at second 1000, on a wall whose newest visible post has time 1000, gets time 1001
        // but due 1000, so it shows at once. An answer on the same wall then gets the greater of
        // 1120 and 1001 + 120 + 1, which is 1122, with due 1120.
        var time = Math.Max(due, latest + delay + 1);
        // A time that is taken makes the insert change no row, and the loop tries the next second.
        const string write = "INSERT OR IGNORE INTO wall_posts (wall, time, due, poster, message) VALUES ($1, $2, $3, $4, $5)";
        while (Database.Run(write, wall, time, due, poster.Id, message) == 0) time++;
        // Answers that are not yet due count among the posts kept.
        Database.Run("DELETE FROM wall_posts WHERE wall = $1 AND time NOT IN (SELECT time FROM wall_posts WHERE wall = $1 ORDER BY time DESC LIMIT $2)",
            wall, MostKept);
    }

    IEnumerable<PostOnWall> MadeUp(int wall, List<Member> writers)
    {
        for (var daysAgo = 1; daysAgo <= SimulatedPosts; daysAgo++)
        {
            var day = Seconds / SecondsOfADay - daysAgo;
            // Named by wall and day, not by the moment of reading, so that a day's posts stay the
            // same from one read to the next.
            var dice = Server.Dice($"wall/{wall}/day {day}");
            yield return new(writers[dice.Next(writers.Count)].Id, SmallTalk.Post(dice), day * SecondsOfADay + dice.Next(SecondsOfADay));
        }
    }
}
