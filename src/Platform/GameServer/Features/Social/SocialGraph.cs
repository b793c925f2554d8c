/*
 * Keeps follows and blocks in tables and answers who is linked to whom. Following and Followers
 * both read through Linked, which first gives a new player his first friends and puts a simulated
 * member's computed circle before the stored rows. A follow counts only once its time has come,
 * which lets simulated members follow back later without a timer. Block also removes the follows
 * between the two, and AreOnTerms is the test that other features use.
 */
namespace Brightwin.Platform;

/// <summary>Who follows and who blocks whom. A new player has three simulated friends, and simulated members follow back.</summary>
public sealed class SocialGraph : ServerFeature
{
    public const int MostFollowed = 200, MostBlocked = 200;

    const int FirstFriends = 3, SimulatedCircle = 12;

    static readonly TimeSpan followsBackAfter = TimeSpan.FromMinutes(1);

    Population Everybody => Server.Feature<Population>();

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE follows (follower INTEGER NOT NULL, followed INTEGER NOT NULL, since INTEGER NOT NULL, PRIMARY KEY (follower, followed));
        CREATE INDEX follows_by_followed ON follows (followed);
        CREATE TABLE blocks (blocker INTEGER NOT NULL, blocked INTEGER NOT NULL, PRIMARY KEY (blocker, blocked));
        CREATE TABLE introduced (member INTEGER PRIMARY KEY);
        """,
    ];

    protected internal override void MendTimes() => BringBack("follows", "since", Now.Ticks, followsBackAfter.Ticks);

    /// <summary>The earliest first.</summary>
    public List<int> Following(Member member) => Linked(member, "followed", "follower", ownCircle: ..8);

    /// <summary>
    /// Following takes the first eight of a simulated member's circle and this skips the first
    /// three, so the five at indexes 3 to 7 are in both and count as friends.
    /// </summary>
    public List<int> Followers(Member member) => Linked(member, "follower", "followed", ownCircle: 3..);

    /// <summary>Those who follow the member and whom he follows.</summary>
    public List<Member> Friends(Member member) => Everybody.FindAll(Following(member).Intersect(Followers(member)));

    /// <summary>In the order in which they were blocked.</summary>
    public List<int> Blocked(Member member) => Database.Read("SELECT blocked FROM blocks WHERE blocker = $1 ORDER BY rowid", row => row.GetInt32(0), member.Id);

    public List<int> Blockers(Member member) => Database.Read("SELECT blocker FROM blocks WHERE blocked = $1", row => row.GetInt32(0), member.Id);

    /// <summary>Neither of the two blocks the other. Nothing may pass between members for whom this is false.</summary>
    public bool AreOnTerms(int one, int other) =>
        Database.Read("SELECT 1 FROM blocks WHERE (blocker = $1 AND blocked = $2) OR (blocker = $2 AND blocked = $1)", _ => true, one, other).Count == 0;

    internal bool Follow(Member player, Member other)
    {
        // Following also introduces a new player, so his first friends count towards the limit.
        if (other.Id == player.Id || other.IsSupport || !AreOnTerms(player.Id, other.Id) || Following(player).Count >= MostFollowed) return false;
        Link(player.Id, other.Id, Now);
        // Stored at once but dated a minute ahead: a follow at 12:00 shows among the player's
        // followers from 12:01.
        if (other.IsSimulated) Link(other.Id, player.Id, Now + followsBackAfter);
        return true;
    }

    internal void Unfollow(Member player, Member other)
    {
        // Must come before the deletion. Otherwise the first friends would be added at the next
        // reading, and one just unfollowed would be back.
        Introduce(player);
        Database.Run("DELETE FROM follows WHERE follower = $1 AND followed = $2", player.Id, other.Id);
        if (other.IsSimulated) Database.Run("DELETE FROM follows WHERE follower = $1 AND followed = $2", other.Id, player.Id);
    }

    internal bool Block(Member player, Member other)
    {
        if (other.Id == player.Id || other.IsSupport || Blocked(player).Count >= MostBlocked) return false;
        // Both directions are needed, as Unfollow removes the opposite link only when the other is
        // simulated.
        Unfollow(player, other);
        Unfollow(other, player);
        Database.Run("INSERT OR IGNORE INTO blocks (blocker, blocked) VALUES ($1, $2)", player.Id, other.Id);
        return true;
    }

    /// <summary>
    /// The follows that Block removed don't come back.
    /// </summary>
    internal void Unblock(Member player, Member other) => Database.Run("DELETE FROM blocks WHERE blocker = $1 AND blocked = $2", player.Id, other.Id);

    /// <summary>The simulated members whom a simulated one keeps company with.</summary>
    internal List<Member> CircleOf(Member member) => [.. Everybody.Some($"circle/{member.Id}", SimulatedCircle).Where(other => other.Id != member.Id)];

    /// <summary>
    /// The column names go into the SQL text itself, so callers must pass only constants for them.
    /// The range matters for simulated members alone.
    /// </summary>
    List<int> Linked(Member member, string wanted, string given, Range ownCircle)
    {
        Introduce(member);
        // Leaves out follows dated ahead. The rowid settles the order of equal times, such as
        // those of the first friends.
        var kept = Database.Read($"SELECT {wanted} FROM follows WHERE {given} = $1 AND since <= $2 ORDER BY since, rowid", row => row.GetInt32(0), member.Id, Now.Ticks);
        return member.IsSimulated ? [.. CircleOf(member).Take(ownCircle).Select(other => other.Id), .. kept] : kept;
    }

    void Introduce(Member member)
    {
        // The insert changes no row when the member is already noted, so the friends are handed
        // out only once.
        if (member.IsSimulated || member.IsSupport || Database.Run("INSERT OR IGNORE INTO introduced (member) VALUES ($1)", member.Id) == 0) return;
        foreach (var friend in Everybody.Some($"first friends/{member.Id}", FirstFriends))
        {
            // The earliest time there is puts them first in the lists and lets them count at once.
            // Links both ways make them friends.
            Link(member.Id, friend.Id, DateTime.MinValue);
            Link(friend.Id, member.Id, DateTime.MinValue);
        }
    }

    /// <summary>
    /// An existing link keeps its first date, so following somebody again doesn't move him in the
    /// list.
    /// </summary>
    void Link(int follower, int followed, DateTime since) =>
        Database.Run("INSERT OR IGNORE INTO follows (follower, followed, since) VALUES ($1, $2, $3)", follower, followed, since.Ticks);
}
