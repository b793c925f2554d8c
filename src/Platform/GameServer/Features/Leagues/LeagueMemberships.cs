using System.Globalization;
using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>What the league keeps of a real player, in whichever club he is.</summary>
/// <param name="PassLevel">Of his last pro pass; -1 when he never had one.</param>
/// <param name="PassSince">When he bought it.</param>
/// <param name="PassSeconds">How long it lasted from then on, with what was left of the one before.</param>
sealed record LeaguePlayer(int Vip, bool HasJoined, bool HasFirstReward, long ContributedAt, int PassLevel, long PassSince, long PassSeconds, int CollectedDay, long Points)
{
    /// <summary>As today's clock counts it. Zero for who never had one.</summary>
    public long PassUntil { get; init; }
}

/// <summary>The players' own records: how they stand, their first club's reward, and their pro passes.</summary>
public sealed class LeagueMemberships : LeagueFeature
{
    const int HighestVipLevel = 1000, LongestText = 100, PointsOfALevel = 90, OneInHasAPass = 12;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_players (
            member INTEGER PRIMARY KEY, vip INTEGER NOT NULL DEFAULT 1, joined INTEGER NOT NULL DEFAULT 0, first_reward INTEGER NOT NULL DEFAULT 0,
            contributed_at INTEGER NOT NULL DEFAULT 0, pass_level INTEGER NOT NULL DEFAULT -1, pass_until INTEGER NOT NULL DEFAULT 0,
            collected_day INTEGER NOT NULL DEFAULT 0, points INTEGER NOT NULL DEFAULT 0, replies INTEGER NOT NULL DEFAULT 0,
            outdated INTEGER NOT NULL DEFAULT 0);
        CREATE TABLE league_receipts (member INTEGER NOT NULL, receipt TEXT NOT NULL, PRIMARY KEY (member, receipt));
        """,
        """
        ALTER TABLE league_players ADD COLUMN pass_since INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE league_players RENAME COLUMN pass_until TO pass_seconds;
        """,
        "ALTER TABLE league_players ADD COLUMN parcel TEXT NOT NULL DEFAULT ''",
        """
        ALTER TABLE league_players ADD COLUMN pass_running TEXT NOT NULL DEFAULT '';
        UPDATE league_players SET pass_since = noted, pass_running = json_object(
                'noted', strftime('%FT%TZ', noted, 'unixepoch'),
                'beginnings', json_array(strftime('%FT%TZ', noted, 'unixepoch'), strftime('%FT%TZ', mended, 'unixepoch')))
            FROM mended_times WHERE place = 'league_players.pass_since' AND row = member AND pass_since = mended;
        DELETE FROM mended_times WHERE place = 'league_players.pass_since';
        """,
    ];

    protected internal override void MendTimes()
    {
        BringBack("league_players", "collected_day", Today);
        BringBack("league_players", "contributed_at", Seconds);
    }

    /// <summary>Each player's next reply tells his game to forget what it knows of clubs.</summary>
    public void OutdateAllCopies() => Database.Run("UPDATE league_players SET outdated = 1");

    protected internal override void AddRoutes(RouteTable routes)
    {
        Add(routes, "PUT", "memberships/*", Update);
        Add(routes, "POST", "memberships/*/pro", BuyPass);
        Add(routes, "POST", "memberships/*/pro/collect", CollectPass);
        Add(routes, "PUT", "resets/*", Reset);
    }

    internal int Enrol(ServerPlayer player)
    {
        var member = int.Parse(player.Id, CultureInfo.InvariantCulture);
        Database.Run("INSERT OR IGNORE INTO league_players (member) VALUES ($1)", member);
        return member;
    }

    /// <summary>Null for a simulated member, and for a player who has never asked the league.</summary>
    internal LeaguePlayer? Find(int member)
    {
        var (player, running) = Database.Read(
            "SELECT vip, joined, first_reward, contributed_at, pass_level, pass_since, pass_seconds, collected_day, points, pass_running FROM league_players WHERE member = $1",
            row => (new LeaguePlayer(row.GetInt32(0), row.GetBoolean(1), row.GetBoolean(2), row.GetInt64(3), row.GetInt32(4), row.GetInt64(5), row.GetInt64(6), row.GetInt32(7), row.GetInt64(8)), row.GetString(9)),
            member).FirstOrDefault();
        return player is { PassSeconds: > 0 } ? player with { PassUntil = EndOfPass(member, player, running) } : player;
    }

    /// <param name="known">What earlier looks at the clock have shown of the pass.</param>
    long EndOfPass(int member, LeaguePlayer player, string known)
    {
        var running = known == "" ? new() : RecordJson.Read<RunningTime>(known);
        var begun = running.Begun(DateTime.UnixEpoch.AddSeconds(player.PassSince), TimeSpan.FromSeconds(player.PassSeconds), Now);
        if (RecordJson.Write(running) is var seen && seen != known) Database.Run("UPDATE league_players SET pass_running = $2 WHERE member = $1", member, seen);
        return Math.Max((begun - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond + player.PassSeconds, 1);
    }

    internal void Change(int member, Func<LeaguePlayer, LeaguePlayer> change)
    {
        if (Find(member) is not { } before) return;
        var player = change(before);
        Database.Run(
            """
            UPDATE league_players SET vip = $2, joined = $3, first_reward = $4, contributed_at = $5, pass_level = $6, pass_since = $7, pass_seconds = $8,
                collected_day = $9, points = $10 WHERE member = $1
            """,
            member, player.Vip, player.HasJoined, player.HasFirstReward, player.ContributedAt, player.PassLevel, player.PassSince, player.PassSeconds,
            player.CollectedDay, player.Points);
    }

    /// <summary>A restored progress brings its points of all time, and gets no second reward for a first club.</summary>
    internal void TakeOver(ServerPlayer from, ServerPlayer to)
    {
        if (Find(People.Of(from).Id) is not { } before) return;
        Change(Enrol(to), player => player with
        {
            HasJoined = player.HasJoined || before.HasFirstReward,
            HasFirstReward = player.HasFirstReward || before.HasFirstReward,
            Points = Math.Max(player.Points, before.Points),
        });
    }

    /// <summary>Whoever asks for something tells his level with it.</summary>
    internal void NoteVipLevel(LeagueRequest request)
    {
        if (!request.Http.Fields.ContainsKey("vip")) return;
        var vip = request.Http.Whole("vip", 0, HighestVipLevel);
        Change(request.Me, player => player with { Vip = vip });
    }

    internal int VipLevelOf(int member) => Find(member)?.Vip ?? People.Find(member)!.VipLevel;

    /// <summary>A simulated member's go with the pace of his tier: he has more of them than one season brings.</summary>
    internal long LifetimePointsOf(Member member)
    {
        if (!member.IsSimulated) return Find(member.Id)?.Points ?? 0;
        var pace = ClubScores.PaceOf(SimulatedClubs.FirstTierOf(member.Id - Population.FirstSimulatedId)) / ClubScores.PaceOf(BottomTier);
        return (long)(member.Level * PointsOfALevel * pace) + member.Id % PointsOfALevel;
    }

    /// <summary>What a point that the player earns is worth.</summary>
    internal decimal PointFactorOf(int member) => Find(member) is { } player && player.PassUntil > Seconds ? 1 + Passes[player.PassLevel].Bonus : 1;

    /// <summary>False when that purchase has been told of before.</summary>
    internal bool IsNewPurchase(LeagueRequest request) =>
        Database.Run("INSERT OR IGNORE INTO league_receipts (member, receipt) VALUES ($1, $2)", request.Me, request.Http.Text("receipt", LongestText)) > 0;

    /// <summary>False for a share that the game sends again, having missed the answer. One without a name always counts.</summary>
    internal bool IsNewShare(LeagueRequest request)
    {
        var parcel = request.Http.Text("parcel", LongestText, required: false);
        return parcel == "" || Database.Run("UPDATE league_players SET parcel = $2 WHERE member = $1 AND parcel <> $2", request.Me, parcel) > 0;
    }

    internal void NoteFreshCopy(int member) => Database.Run("UPDATE league_players SET outdated = 0 WHERE member = $1", member);

    /// <summary>What goes with every reply. Replies can overtake each other, so they are numbered.</summary>
    internal void AddStanding(int member, JsonObject reply)
    {
        var player = Find(member)!;
        var (serial, isOutdated) = Database.Read(
            "UPDATE league_players SET replies = replies + 1 WHERE member = $1 RETURNING replies, outdated", row => (row.GetInt32(0), row.GetBoolean(1)), member)[0];
        reply["serial"] = serial;
        reply["myself"] = Describe(member, Clubs.SeatOf(member) is { } seat ? Scores.Of(Clubs.Get(seat.Club), Seconds) : null);
        reply["first_guild"] = !player.HasJoined;
        reply["first_rew"] = player.HasFirstReward;
        reply["rolling"] = Seasons.IsRolling;
        if (!isOutdated) return;
        reply["data_flush"] = true;
        NoteFreshCopy(member);
    }

    /// <summary>The rewards that the player's game hasn't confirmed.</summary>
    internal JsonObject WithRewards(int member, JsonObject reply)
    {
        Events.AddRewards(member, reply);
        Seasons.AddResult(member, reply);
        return reply;
    }

    /// <param name="score">Of his club; null leaves out what he has done there.</param>
    internal JsonObject Describe(int member, ClubScore? score)
    {
        var (looks, player) = (People.Find(member)!, Find(member));
        var (seat, points) = score?.Members.FirstOrDefault(one => one.Seat.Member == member) ?? default;
        var passLevel = player?.PassLevel ?? (member % OneInHasAPass == 0 ? member / OneInHasAPass % Passes.Count : -1);
        return new()
        {
            ["id"] = member,
            ["name"] = looks.Name,
            ["avatar"] = looks.Avatar,
            ["fbid"] = looks.NetworkId,
            ["use_fb"] = looks.UsesNetworkPicture,
            ["vip"] = player?.Vip ?? looks.VipLevel,
            ["guild_id"] = seat?.Club ?? -1,
            ["pending"] = Joining.ClubAskedBy(member) ?? 0,
            ["leader"] = seat?.Role == ClubRole.Leader,
            ["co_leader"] = seat?.Role == ClubRole.CoLeader,
            ["mvp"] = seat?.IsMvp ?? false,
            ["donations_enabled"] = true,
            ["points"] = points,
            ["coins"] = Text(seat?.Coins ?? 0),
            ["event_coins"] = Text(score?.Events.Sum(one => one.Shares.GetValueOrDefault(member)) ?? 0),
            ["contributed_at"] = player?.ContributedAt ?? 0,
            ["pro_level"] = passLevel,
            ["pro_active"] = player is null ? passLevel >= 0 : player.PassUntil > Seconds,
            ["pro_expire_at"] = player?.PassUntil ?? 0,
            ["pro_coll_day"] = player?.CollectedDay == Today,
            ["pro_last_day"] = player?.CollectedDay ?? 0,
        };
    }

    /// <summary>Name and picture are those of the player's profile, whatever is sent here.</summary>
    JsonObject Update(LeagueRequest request)
    {
        var (http, me) = (request.Http, request.Me);
        request.MustBe(http.IdInPath(IdPlace));
        Change(me, player => player with { HasFirstReward = player.HasFirstReward || (player.HasJoined && http.Flag("first_rew")) });
        if (http.Fields.ContainsKey("received_season")) Seasons.ConfirmResults(me, request.Id("received_season"));
        if (http.Fields.ContainsKey("received_reward")) Events.ConfirmRewards(me, request.Id("received_reward"));
        return WithRewards(me, []);
    }

    /// <summary>A pass that is bought while another runs adds its days, and the higher of the two levels holds.</summary>
    JsonObject BuyPass(LeagueRequest request)
    {
        request.MustBe(request.Http.IdInPath(IdPlace));
        var level = request.Http.Whole("level", 0, Passes.Count - 1);
        if (!IsNewPurchase(request)) return [];
        Change(request.Me, player => player with
        {
            PassLevel = player.PassUntil > Seconds ? Math.Max(player.PassLevel, level) : level,
            PassSince = Beginning,
            PassSeconds = Math.Max(player.PassUntil - Seconds, 0) + PassDays * Day,
        });
        return [];
    }

    /// <summary>A pass brings the coins of each day on which it has run: it may have ended since the player's window offered them.</summary>
    JsonObject CollectPass(LeagueRequest request)
    {
        request.MustBe(request.Http.IdInPath(IdPlace));
        Change(request.Me, player => player.PassUntil > StartOfDay(Today) && player.CollectedDay < Today
            ? player with { CollectedDay = Today }
            : throw new LeagueRefusal("Nothing to collect"));
        return [];
    }

    JsonObject Reset(LeagueRequest request)
    {
        var me = request.Me;
        request.MustBe(request.Http.IdInPath(IdPlace));
        if (!Server.ServesStaff) throw LeagueRefusal.Forbidden();
        switch (request.Http.Text("fields", LongestText, required: false))
        {
            case "pro_reward":
                Change(me, player => player with { CollectedDay = 0 });
                return [];
            case "donations":
                Server.Feature<DonationBook>().ForgetThisMonth();
                return [];
            case "add_donations":
                Server.Feature<DonationBook>().AddRandomDonations(me);
                return [];
            case "":
                if (request.MySeat is { } seat) Clubs.Vacate(seat, "left the club.");
                Joining.ForgetRequestsAndInvitations(me);
                Change(me, player => new(player.Vip, HasJoined: false, HasFirstReward: false, ContributedAt: 0, PassLevel: -1, PassSince: 0, PassSeconds: 0, CollectedDay: 0, Points: 0));
                Database.Run("UPDATE league_players SET outdated = 1 WHERE member = $1", me);
                return [];
            default:
                throw new Refusal("\"fields\" must be empty, \"pro_reward\", \"donations\" or \"add_donations\".");
        }
    }
}
