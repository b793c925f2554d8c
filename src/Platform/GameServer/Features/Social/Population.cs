using System.Globalization;

namespace Brightwin.Platform;

/// <summary>
/// Everybody on this server. The simulated members follow from the world's seed and are the same in every feature; real
/// players look as their profile says.
/// </summary>
public sealed class Population : ServerFeature
{
    /// <summary>How many members are simulated.</summary>
    public const int Size = 4000;

    /// <summary>Above the ids of all players.</summary>
    public const int FirstSimulatedId = 1_000_000_000;

    public const int SupportId = 1;

    /// <summary>How many avatars the game has.</summary>
    public const int Avatars = 32;

    const double ShareOnline = 0.2;

    static readonly TimeSpan visit = TimeSpan.FromMinutes(40), staysOnline = TimeSpan.FromMinutes(10);

    Member[]? simulated;

    /// <summary>Writes to players in the game's name.</summary>
    public static Member Support { get; } = new(SupportId, "Brightwin", "The front desk", Avatar: 2, Level: 1, VipLevel: 1);

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE profiles (
            player TEXT PRIMARY KEY REFERENCES players(id), name TEXT NOT NULL, hometown TEXT NOT NULL, avatar INTEGER NOT NULL,
            level INTEGER NOT NULL, vip INTEGER NOT NULL, achievements INTEGER NOT NULL, biggest_win TEXT NOT NULL,
            network_id TEXT NOT NULL, network_picture INTEGER NOT NULL);
        """,
    ];

    /// <param name="index">From 0 up to <see cref="Size"/>; the member's id is that much above <see cref="FirstSimulatedId"/>.</param>
    public Member Simulated(int index) => (simulated ??= SimulatedMembers.Make(Server.Dice("population")))[index];

    /// <summary>So many different simulated members, the same whenever this topic is asked about.</summary>
    public List<Member> Some(string topic, int count)
    {
        var all = Enumerable.Range(0, Size).ToArray();
        Server.Dice(topic).Shuffle(all);
        return [.. all.Take(count).Select(Simulated)];
    }

    public Member Of(ServerPlayer player)
    {
        var id = int.Parse(player.Id, CultureInfo.InvariantCulture);
        var kept = Database.Read(
            "SELECT name, hometown, avatar, level, vip, achievements, biggest_win, network_id, network_picture FROM profiles WHERE player = $1",
            row => new Member(id, row.GetString(0), row.GetString(1), row.GetInt32(2), Math.Max(row.GetInt32(3), player.Level), row.GetInt32(4))
            {
                AchievementLevel = row.GetInt32(5),
                BiggestWin = row.GetDecimal(6),
                NetworkId = row.GetString(7),
                UsesNetworkPicture = row.GetBoolean(8),
            },
            player.Id);
        return kept.FirstOrDefault() ?? new(id, "Player", SimulatedMembers.UsualHometown, id % Avatars, player.Level, VipLevel: 1);
    }

    /// <summary>The member with this id, or null.</summary>
    public Member? Find(int id)
    {
        if (id == SupportId) return Support;
        if (id >= FirstSimulatedId) return id - FirstSimulatedId < Size ? Simulated(id - FirstSimulatedId) : null;
        return Server.Players.Find(id.ToString(CultureInfo.InvariantCulture)) is { } player ? Of(player) : null;
    }

    /// <summary>Ids that name nobody are left out.</summary>
    public List<Member> FindAll(IEnumerable<int> ids) => [.. ids.Select(Find).OfType<Member>()];

    /// <summary>The member with this id on the social network, or null. Where restored progress has left it to two, the one seen last.</summary>
    public Member? OnNetwork(string networkId) => networkId == "" ? null
        : Enumerable.Range(0, SimulatedMembers.NetworkIds.Count).Select(Simulated).FirstOrDefault(member => member.NetworkId == networkId)
        ?? FindAll(Database.Read("SELECT player FROM profiles JOIN players ON id = player WHERE network_id = $1 ORDER BY seen DESC LIMIT 1",
            row => row.GetInt32(0), networkId)).FirstOrDefault();

    /// <summary>Some of those who play now and whom this player may see, the real ones first.</summary>
    public List<Member> Online(Member player, int most)
    {
        var graph = Server.Feature<SocialGraph>();
        var real = FindAll(Database.Read("SELECT id FROM players ORDER BY seen DESC LIMIT $1", row => row.GetInt32(0), most));
        return [.. real.Concat(Enumerable.Range(0, Size).Select(Simulated))
            .Where(member => member.Id != player.Id && IsOnline(member) && graph.AreOnTerms(player.Id, member.Id)).Take(most)];
    }

    /// <summary>About how many play now.</summary>
    public int OnlineCount => (int)(Size * ShareOnline * (0.9 + 0.2 * Server.Dice($"online/{Now.Ticks / staysOnline.Ticks}").NextDouble()));

    /// <summary>A fifth of the simulated members play at any time; a real player does for some minutes after his last flush.</summary>
    public bool IsOnline(Member member)
    {
        if (!member.IsSimulated)
            return IsPlayed(member) && Database.Read("SELECT seen FROM players WHERE id = $1", row => row.GetDateTime(0), member.IdText).Any(seen => Now - seen < staysOnline);

        // each has hours of his own, so that they don't all come and go in the same minute
        var period = (Now + TimeSpan.FromMinutes(member.Id % visit.TotalMinutes)).Ticks / visit.Ticks;
        return Server.Dice($"online/{member.Id}/{period}").NextDouble() < ShareOnline;
    }

    /// <summary>
    /// Whether there is somebody behind a member. An account that has never sent a record is left over: its player closed the game
    /// before it had heard of it, and has another one now. No list may show him to himself.
    /// </summary>
    public bool IsPlayed(Member member) => member.IsSimulated || Server.Players.Find(member.IdText) is { Record.Count: > 0 };

    internal bool HasProfile(ServerPlayer player) => Database.Read("SELECT 1 FROM profiles WHERE player = $1", _ => true, player.Id).Count > 0;

    /// <summary>A player who has restored the progress of another looks like him, too. Where there is nothing to see he keeps his own looks, but not what he had achieved.</summary>
    internal void CopyProfile(ServerPlayer from, ServerPlayer to)
    {
        if (HasProfile(from)) Keep(Of(from) with { Id = Of(to).Id });
        else if (HasProfile(to)) Keep(Of(to) with { AchievementLevel = 0, BiggestWin = 0 });
    }

    /// <summary>Keeps the profile of a real player.</summary>
    internal void Keep(Member member) => Database.Run(
        """
        INSERT OR REPLACE INTO profiles (player, name, hometown, avatar, level, vip, achievements, biggest_win, network_id, network_picture)
        VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10)
        """,
        member.IdText, member.Name, member.Hometown, member.Avatar, member.Level, member.VipLevel, member.AchievementLevel, member.BiggestWin,
        member.NetworkId, member.UsesNetworkPicture);
}
