/*
 * Answers the social pages: profiles with followers, walls and donors, as well as follows, blocks
 * and the online list. Each route runs through the local Add, which finds the asking player and
 * the member in question and replies with a failure if the latter doesn't exist. The handlers then
 * change things through SocialGraph, Walls or DonationBook and return either a bare Outcome or a
 * whole Page. The best balances are kept here, in a table of their own.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Members' pages, follows, blocks and walls. In what a player sends and gets, his own id is "me".</summary>
public sealed class SocialRoutes : ServerFeature
{
    const string Base = "/api/social/", Me = "me";
    const int MostOnline = 100;

    Population Everybody => Server.Feature<Population>();

    SocialGraph Graph => Server.Feature<SocialGraph>();

    Walls Walls => Server.Feature<Walls>();

    protected internal override string[] Tables => ["CREATE TABLE best_balances (member INTEGER PRIMARY KEY, credits TEXT NOT NULL);"];

    protected internal override void AddRoutes(RouteTable routes)
    {
        Add("GET", "profile", Page);
        Add("POST", "profile", Update);
        Add("PUT", "profile", Update);
        // The page holds the donors as well, so both addresses give the same reply.
        Add("GET", "donations", Page);
        Add("POST", "follows", (_, player, other) => Outcome(Graph.Follow(player, other)));
        Add("DELETE", "follows/*", Unfollow);
        // Sends the player's own page, which has the new list of blocked members; a refusal sends
        // the outcome alone.
        Add("POST", "blocks", (request, player, other) => Graph.Block(player, other) ? Page(request, player, player) : Outcome(false));
        Add("DELETE", "blocks/*", Unblock);
        Add("POST", "wall_posts", (request, player, owner) => Outcome(Walls.Post(player, owner, Server.Feature<Censor>().MessageIn(request, Walls.LongestPost))));
        // The post's id is the fourth part of the path, while the wall's owner comes from
        // "membership_id".
        Add("DELETE", "wall_posts/*", (request, player, owner) => Outcome(Walls.Delete(player, owner, request.IdInPath(3))));
        Add("GET", "online", Online);
        Add("PUT", "reset", Reset);

        // Looks up "membership_id" even for handlers that ignore it, such as Online and Reset, so
        // an unknown id fails there too.
        void Add(string method, string path, Func<ServerRequest, Member, Member, JsonObject> answer) => routes.Add(method, Base + path, request =>
        {
            var (player, about) = MembersOf(request);
            return about is null ? Outcome(false) : answer(request, player, about);
        });
    }

    /// <summary>Who asks, and whom the request is about; null when there is no such member.</summary>
    internal (Member Player, Member? About) MembersOf(ServerRequest request)
    {
        // Comes before request.Player is used, here and so for each route of this class.
        request.MustBeFrom(request.Text("user_id", 20));
        var player = Everybody.Of(request.Player);
        return (player, request.Text("membership_id", 20) == Me ? player : Everybody.Find(request.Whole("membership_id", 0, int.MaxValue)));
    }

    /// <summary>
    /// Whole seconds since 1970 in UTC, with the fraction cut off.
    /// </summary>
    internal JsonObject Outcome(bool success) => new() { ["success"] = success, ["srv_time"] = (long)(Now - DateTime.UnixEpoch).TotalSeconds };

    /// <summary>A member as the lists show him to the player.</summary>
    internal static JsonObject Describe(Member member, Member player) => new()
    {
        ["m_id"] = member.IdText,
        ["me"] = member.Id == player.Id,
        ["name"] = member.Name,
        ["avatar"] = member.ShownAvatar,
        ["fbid"] = member.NetworkId,
        ["vip"] = member.VipLevel,
        ["achievement_level"] = member.AchievementLevel,
    };

    /// <summary>Goes with the progress that a player restores.</summary>
    internal void CopyBestBalance(ServerPlayer from, ServerPlayer to) => KeepBestBalance(Everybody.Of(to).Id, BestBalanceOf(Everybody.Of(from).Id));

    /// <summary>
    /// The counterpart of the "me" that MembersOf accepts: for player 7, id 7 becomes "me" and id 8
    /// becomes "8".
    /// </summary>
    internal static string IdFor(Member player, int id) => id == player.Id ? Me : id.ToString(CultureInfo.InvariantCulture);

    JsonObject Page(ServerRequest request, Member player, Member owner)
    {
        var reply = Outcome(true);
        reply["membership"] = Membership(owner, player);
        // Gathers each id that the reply mentions, so that the members behind them can be
        // described at the end.
        List<int> named = [];
        // On his own page a player sees both lists in full. On another's he learns only whether
        // that member blocks him.
        if (owner.Id == player.Id)
        {
            reply["blocked"] = Ids(Graph.Blocked(player));
            reply["blockers"] = Ids(Graph.Blockers(player));
        }
        else if (Graph.Blockers(player).Contains(owner.Id))
        {
            reply["blockers"] = Ids([owner.Id]);
        }

        // A block in either direction empties the lists below; the membership and the donation
        // totals are filled in regardless.
        var isOpen = Graph.AreOnTerms(player.Id, owner.Id);
        reply["followers"] = Ids(isOpen ? Graph.Followers(owner) : []);
        reply["following"] = Listed(isOpen ? Graph.Following(owner) : [], id => new JsonObject { ["following"] = Named(id) });
        reply["wall_posts"] = Listed(isOpen ? Walls.Of(owner) : [],
            post => new JsonObject { ["poster"] = Named(post.Poster), ["message"] = post.Message, ["timestamp"] = post.Timestamp });
        var donations = Server.Feature<DonationBook>();
        reply["lifetime_donors"] = Listed(isOpen ? donations.BestDonors(owner.Id) : [],
            total => new JsonObject { ["donor"] = Named(total.Key), ["lifetime"] = Text(total.Value) });
        reply["monthly_donors"] = Listed(isOpen ? donations.BestDonors(owner.Id, thisMonth: true) : [],
            total => new JsonObject { ["donor"] = Named(total.Key), ["monthly"] = Text(total.Value) });
        reply["total_received_donations"] = Text(donations.Received(owner.Id).Values.Sum());
        reply["monthly"] = Text(donations.Received(owner.Id, thisMonth: true).Values.Sum());
        // Must stay after the lists, since they fill the collection as they are built. Somebody
        // who follows and also posts is described once.
        reply["related_memberships"] = Listed(Everybody.FindAll(named.Distinct()), member => Describe(member, player));
        return reply;

        JsonArray Ids(List<int> ids) => Listed(ids, id => Named(id));

        // Besides translating the id it notes it for "related_memberships", so ids in the page
        // should go through here.
        string Named(int id)
        {
            named.Add(id);
            return IdFor(player, id);
        }
    }

    JsonObject Membership(Member owner, Member player)
    {
        var membership = Describe(owner, player);
        membership["location"] = owner.Hometown;
        membership["level"] = owner.Level;
        membership["win"] = Text(owner.BiggestWin);
        // A simulated member's balance is 2 to 6 times his biggest win and stays the same for his
        // id: 1,000,000,003 leaves 3 when divided by 5, which makes it 5 times.
        membership["balance"] = Text(owner.IsSimulated ? owner.BiggestWin * (2 + owner.Id % 5) : BestBalanceOf(owner.Id));
        if (owner.Id == player.Id) membership["my_m_id"] = player.IdText;
        Server.Feature<DailyClubs>().AddStanding(owner, membership);
        return membership;
    }

    /// <summary>
    /// Works on the player himself, whomever the request is about. The balance can only rise: with
    /// 500 kept, a 200 changes nothing. Without a balance it just returns the page.
    /// </summary>
    JsonObject Update(ServerRequest request, Member player, Member about)
    {
        // a device that has begun anew doesn't know the best one
        if (request.Fields.ContainsKey("balance"))
            KeepBestBalance(player.Id, Math.Max(request.Amount("balance", ProfileRoutes.MostCredits), BestBalanceOf(player.Id)));
        return Page(request, player, player);
    }

    /// <summary>
    /// Zero when none has been kept.
    /// </summary>
    decimal BestBalanceOf(int member) => Database.Read("SELECT credits FROM best_balances WHERE member = $1", row => row.GetDecimal(0), member).FirstOrDefault();

    /// <summary>
    /// Overwrites without comparing, so a caller that wants the best must work it out first, as
    /// Update does. CopyBestBalance relies on the overwriting.
    /// </summary>
    void KeepBestBalance(int member, decimal credits) => Database.Run("INSERT OR REPLACE INTO best_balances (member, credits) VALUES ($1, $2)", member, credits);

    JsonObject Unfollow(ServerRequest request, Member player, Member other)
    {
        Graph.Unfollow(player, other);
        return Outcome(true);
    }

    JsonObject Unblock(ServerRequest request, Member player, Member other)
    {
        Graph.Unblock(player, other);
        return Page(request, player, player);
    }

    JsonObject Online(ServerRequest request, Member player, Member about)
    {
        var reply = Outcome(true);
        reply["online"] = Listed(Everybody.Online(player, MostOnline), member => Describe(member, player));
        // An estimate of 720 to 880 for the whole server, not the length of the list above.
        reply["count"] = Everybody.OnlineCount;
        return reply;
    }

    /// <summary>Takes back the player's own records: the named ones, or all.</summary>
    JsonObject Reset(ServerRequest request, Member player, Member about)
    {
        // Stands before the first change, so that a refusal leaves the records as they were.
        Server.MustServeStaff();
        var fields = request.Fields["fields"] as JsonArray;
        // With no list the comparison gives null, which differs from false, so everything is
        // reset. The changed player is assigned back because the Keep further down would otherwise
        // restore his old achievement level.
        if (fields?.Any(name => name?.ToString() == "achievement_level") != false) Everybody.Keep(player = player with { AchievementLevel = 0 });
        if (fields?.Any(name => name?.ToString() == "donations_received") != false) Server.Feature<DonationBook>().ForgetReceived(player.Id);
        // Named fields end here; level, VIP level, biggest win and best balance go only in a full
        // reset.
        if (fields is not null) return Outcome(true);

        Everybody.Keep(player with { Level = 1, VipLevel = 1, BiggestWin = 0 });
        Database.Run("DELETE FROM best_balances WHERE member = $1", player.Id);
        return Outcome(true);
    }

    /// <summary>
    /// Describes the items at once rather than lazily, which Page needs for its collected ids.
    /// </summary>
    static JsonArray Listed<T>(List<T> items, Func<T, JsonNode> describe) => [.. items.Select(describe)];

    static string Text(decimal amount) => amount.ToString(CultureInfo.InvariantCulture);
}
