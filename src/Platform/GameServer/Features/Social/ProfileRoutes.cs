/*
 * Serves a player's own profile, other members' profiles and the lists of who is online. Each
 * handler calls MustBeFrom with the id in the request before it touches request.Player, then gets
 * a Member from Population and turns it into JSON with Describe. Describe lets the server's
 * features add to the profile, so all replies here show members alike. Put is the only handler
 * that changes a profile, and it goes through Population.Keep.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The members' profiles, and who is online.</summary>
public sealed class ProfileRoutes : ServerFeature
{
    /// <summary>
    /// SocialRoutes holds balances to this limit too. It lies below the largest decimal, about
    /// 7.9e28.
    /// </summary>
    internal const decimal MostCredits = 1e27m;

    const int HighestLevel = 1_000_000, LongestName = 40, LongestNetworkId = 40, MostOnline = 60, MostVip = 20, MostFriends = 100;

    Population Everybody => Server.Feature<Population>();

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.Add("GET", "/api/profiles", Get);
        routes.Add("PUT", "/api/profiles/*", Put);
        routes.Add("GET", "/api/profiles/*/online", Online);
    }

    /// <summary>A member's profile with all that the features know of him.</summary>
    public JsonObject Describe(Member member)
    {
        var profile = new JsonObject
        {
            ["m_id"] = member.Id,
            ["u_id"] = member.Id,
            ["name"] = member.Name,
            ["hometown"] = member.Hometown,
            ["level"] = member.Level,
            ["vip"] = member.VipLevel,
            ["abl"] = member.AchievementLevel,
            ["big_win"] = member.BiggestWin.ToString(CultureInfo.InvariantCulture),
            ["avatar"] = member.Avatar,
            ["fbid"] = member.NetworkId,
            ["use_fb"] = member.UsesNetworkPicture,
            ["ksg_cs"] = member.IsSupport,
        };
        // Runs once the basic fields are set, so that a feature finds them in the object.
        foreach (var feature in Server.Features) feature.AddToProfile(member, profile);
        return profile;
    }

    /// <summary>A name or home town of the request; null when it is empty or objectionable.</summary>
    string? NameIn(ServerRequest request, string key) =>
        request.Text(key, LongestName).Trim() is { Length: > 0 } text && !text.Any(char.IsControl) && Server.Feature<Censor>().Valid(text) ? text : null;

    /// <summary>
    /// Without "m_id" the player gets his own profile, and "new" is true until a row of his is
    /// kept; up to then Population.Of makes up his looks.
    /// </summary>
    JsonObject Get(ServerRequest request)
    {
        request.MustBeFrom(request.Text("id", 20));
        if (!request.Fields.ContainsKey("m_id")) return new() { ["profile"] = Describe(Everybody.Of(request.Player)), ["new"] = !Everybody.HasProfile(request.Player) };
        return Everybody.Find(request.Whole("m_id", 0, int.MaxValue)) is { } member
            ? new() { ["profile"] = Describe(member) }
            : new() { ["success"] = false, ["errors"] = new JsonArray("There is no such member.") };
    }

    /// <summary>Ids, club and the mark of the support are the server's to say, whatever is sent.</summary>
    JsonObject Put(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var former = Everybody.Of(request.Player);
        var networkId = request.Text("fbid", LongestNetworkId);
        // An empty id passes, which is how a player gives up his link.
        if (!networkId.All(char.IsAsciiLetterOrDigit)) throw new Refusal("\"fbid\" must hold letters and digits only.");
        // an account's id is no secret, and prizes are sent to it
        if (networkId != former.NetworkId && Everybody.OnNetwork(networkId) is not null) networkId = former.NetworkId;

        // The whole row is replaced, so whatever isn't set here comes from the former profile. The
        // picture's flag can't stay on without a network id.
        Everybody.Keep(former with
        {
            Name = NameIn(request, "name") ?? former.Name,
            Hometown = NameIn(request, "hometown") ?? former.Hometown,
            Avatar = request.Whole("avatar", 0, Population.Avatars - 1),
            Level = request.Whole("level", 1, HighestLevel),
            VipLevel = request.Whole("vip", 0, HighestLevel),
            AchievementLevel = request.Whole("abl", 0, HighestLevel),
            BiggestWin = request.Amount("big_win", MostCredits),
            NetworkId = networkId,
            UsesNetworkPicture = networkId != "" && request.Flag("use_fb"),
        });
        // Read again, since Of raises the level to the account's own: if 5 was sent and the
        // account has 9, the reply says 9.
        return new() { ["profile"] = Describe(Everybody.Of(request.Player)) };
    }

    JsonObject Online(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var player = Everybody.Of(request.Player);
        var online = Everybody.Online(player, MostOnline);
        // The VIPs are picked from the same 60 at most, not from all who are online.
        var reply = new JsonObject { ["all"] = Listed(online), ["vip"] = Listed(online.OrderByDescending(member => member.VipLevel).Take(MostVip)) };
        if (!request.Fields.ContainsKey("frnds")) return reply;

        // Repeats go before the limit is applied, and ids that name nobody drop out:
        // "friendA,friendA,,friendB" leads to three lookups and two members. These friends needn't
        // be online.
        var friends = request.Text("frnds", MostFriends * LongestNetworkId).Split(',').Distinct().Take(MostFriends).Select(Everybody.OnNetwork).OfType<Member>();
        reply["frnds"] = Listed(friends.Where(friend => friend.Id != player.Id && Server.Feature<SocialGraph>().AreOnTerms(player.Id, friend.Id)));
        return reply;
    }

    JsonArray Listed(IEnumerable<Member> members) => [.. members.Select(Describe)];
}
