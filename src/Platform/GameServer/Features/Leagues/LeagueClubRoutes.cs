/*
 * Answers the requests about clubs below /api/league/. A handler first finds the player's seat
 * where membership or a role is needed, then checks what was sent, and leaves the change to Clubs,
 * Joining or Memberships. Most replies are built by Whole for one club or by Listed for several,
 * after the change, so that they show its result. A LeagueRefusal thrown on the way becomes a
 * reply with the reason in LeagueFeature.Answer, which also adds the player's standing to a
 * successful one.
 */
using System.Text.Json.Nodes;
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>Looking at clubs, founding and running one, and adding to its points and coins.</summary>
sealed class LeagueClubRoutes : LeagueFeature
{
    const int LongestName = 24, LongestMotto = 80, HighestAvatar = 99, HighestVipNeeded = 101, ShortestQuery = 2, MostListed = 25;
    const decimal LargestContribution = 10;

    protected internal override void AddRoutes(RouteTable routes)
    {
        Add(routes, "GET", "clubs", Begin);
        Add(routes, "POST", "clubs", Found);
        Add(routes, "GET", "clubs/open", ListOpen);
        Add(routes, "GET", "clubs/search", Search);
        // Tiers are numbered from the top, so TopTier is the lower bound of the range.
        Add(routes, "GET", "clubs/ranks", request => Ranks(request.Http.Whole("tier", TopTier, BottomTier)));
        Add(routes, "GET", "clubs/*/ranks", request => Ranks(Clubs.Get(request.Http.IdInPath(IdPlace)).Tier));
        Add(routes, "GET", "clubs/*", Show);
        Add(routes, "PUT", "clubs/*", Edit);
        Add(routes, "POST", "clubs/*/points", AddPoints);
        Add(routes, "POST", "clubs/*/coins", AddCoins);
        Add(routes, "POST", "clubs/*/co_leaders", request => Appoint(request, ClubRole.CoLeader));
        // Taking the role away is the same step as giving it, with Member as the new role.
        Add(routes, "DELETE", "clubs/*/co_leaders", request => Appoint(request, ClubRole.Member));
        Add(routes, "DELETE", "clubs/*/members", Remove);
    }

    /// <summary>A club with its members, and for its leaders with those who ask to join.</summary>
    public JsonObject Whole(int club, LeagueRequest request)
    {
        var score = Scores.Ranked(club);
        var reply = new JsonObject
        {
            ["guild"] = ClubScores.Describe(score),
            ["memberships"] = score.Members.Select(member => Memberships.Describe(member.Seat.Member, score)).ToJson(),
        };
        // Visitors get no "invites" at all, ordinary members an empty list, and co-leaders and the
        // leader the real one. MySeat is read anew here, so it reflects changes made earlier in
        // the same request.
        if (request.MySeat is { } seat && seat.Club == club) reply["invites"] = seat.Role == ClubRole.Member ? [] : Joining.DescribeRequests(club);
        return reply;
    }

    /// <summary>
    /// Clubs without a rank are dropped before the cut, so they take up none of the 25 places.
    /// </summary>
    static JsonObject Listed(IEnumerable<ClubScore> scores) => new() { ["guilds"] = scores.Where(score => score.Rank > 0).Take(MostListed).Select(ClubScores.Describe).ToJson() };

    /// <summary>
    /// The comparison of roles relies on the order of ClubRole: a leader passes where a co-leader
    /// is asked for.
    /// </summary>
    static Seat SeatIn(LeagueRequest request, ClubRole least = ClubRole.Member) => request.SeatIn(request.Http.IdInPath(IdPlace), least);

    ClubCard ReadCard(LeagueRequest request)
    {
        // The card comes as an object inside the request. Wrapped as a request of its own, its
        // fields can be read with the same checks as any others.
        var sent = new ServerRequest { Method = request.Http.Method, Path = request.Http.Path, Fields = request.Http.Object("guild") };
        var name = ClubTalk.OnOneLine(sent.Text("name", ClubTalk.LongestSent));
        var motto = ClubTalk.OnOneLine(sent.Text("motto", ClubTalk.LongestSent, required: false));
        if (name == "") throw new LeagueRefusal("Club requires a name.");
        // The limits hold for the cleaned text: 24 letters with blanks around them still make a
        // valid name.
        if (name.Length > LongestName || motto.Length > LongestMotto)
            throw new LeagueRefusal($"A name can have {LongestName} letters, and a motto {LongestMotto}.");
        var censor = Server.Feature<Censor>();
        // A name that the censor rejects is refused, while a motto is accepted in its censored
        // form.
        if (!censor.Valid(name)) throw new LeagueRefusal("Please choose another name.");
        return new(name, censor.CensorText(motto), sent.Whole("avatar", 0, HighestAvatar), sent.Flag("private"), sent.Whole("vip_req", 0, HighestVipNeeded));
    }

    JsonObject Begin(LeagueRequest request)
    {
        // Must happen before the reply is finished: AddStanding runs after this handler and would
        // otherwise still find the copy outdated and send "data_flush".
        Memberships.NoteFreshCopy(request.Me);
        // Tiers whose names share the first word are counted together. The reply carries bare
        // counts without names, so their order, from the bottom tier upwards, is what tells them
        // apart.
        var families = Clubs.All().OrderByDescending(club => club.Tier).CountBy(club => TierNames[club.Tier - 1].Split(' ')[0]);
        var reply = new JsonObject
        {
            ["economy"] = Economy(),
            ["season_remaining"] = StartOfSeason(SeasonOf(Seconds) + 1) - Seconds,
            ["events_remaining"] = StartOfDay(Today + 1) - Seconds,
            ["clubs_counts"] = new JsonArray([.. families.Select(family => JsonValue.Create(family.Value))]),
        };
        if (request.MySeat is { } seat) reply["guild"] = ClubScores.Describe(Scores.Ranked(seat.Club));
        return Memberships.WithRewards(request.Me, reply);
    }

    JsonObject Found(LeagueRequest request)
    {
        var card = ReadCard(request);
        if (request.MySeat is not null) throw new LeagueRefusal("Leave your club before you create one.");
        // The id 0 is not stored; the database assigns one and Found returns it. The club has to
        // exist before its leader can be admitted, because a seat refers to it.
        var club = Clubs.Found(new(0, card, BottomTier, Coins: 0, EventLevel: 1, TotalCoins: 0, TotalPoints: 0, Seasons: 0));
        Joining.Admit(club, request.Me, ClubRole.Leader, Seconds);
        return Whole(club, request);
    }

    JsonObject ListOpen(LeagueRequest request) => Listed(Scores.Ranked([.. Joining.ClubsOpenTo(request.Me).Take(MostListed)]));

    JsonObject Search(LeagueRequest request)
    {
        var query = request.Http.Text("q", ClubTalk.LongestSent);
        if (query.Length < ShortestQuery) throw new Refusal($"\"q\" must have {ShortestQuery} letters at least.");
        // All() is sorted by id, so after Reverse the cut keeps the 25 matches founded last. Ranks
        // are then worked out for these alone.
        return Listed(Scores.Ranked([.. Clubs.All().Where(club => club.Card.Name.StartsWith(query, StringComparison.OrdinalIgnoreCase)).Reverse().Take(MostListed)]));
    }

    JsonObject Ranks(int tier) => Listed(Scores.Table(tier, Seconds));

    JsonObject Show(LeagueRequest request) => Whole(request.Http.IdInPath(IdPlace), request);

    JsonObject Edit(LeagueRequest request)
    {
        var seat = SeatIn(request, ClubRole.CoLeader);
        // The whole card is replaced, so a motto left out of the request is emptied. Tier, coins
        // and totals stay as they were.
        var club = Clubs.Get(seat.Club) with { Card = ReadCard(request) };
        Clubs.Keep(club);
        Talk.Note(seat.Club, seat.Member, "edited the club.");
        // Runs after each edit that leaves the club open, not only when it was private before.
        if (!club.Card.IsPrivate) Joining.LetInThoseWhoWait(club);
        return Whole(seat.Club, request);
    }

    JsonObject AddPoints(LeagueRequest request)
    {
        var seat = SeatIn(request);
        var points = request.Http.Whole("points", 1, int.MaxValue) * Memberships.PointFactorOf(seat.Member);
        // Comes after the seat and the points are checked, so a request refused there doesn't use
        // up its parcel. A repeated parcel gets the same empty reply, but adds nothing.
        if (!Memberships.IsNewShare(request)) return [];
        // Keep writes the role, points, coins and other changeable columns of the seat together,
        // so an older copy of it would undo changes made in between.
        Clubs.Keep(seat with { Points = seat.Points + points });
        // The seat keeps fractions, the lifetime total cuts them off: 10 points at a factor of
        // 1.25 add 12.5 to the one and 12 to the other.
        Memberships.Change(seat.Member, player => player with { Points = player.Points + (long)points });
        return [];
    }

    JsonObject AddCoins(LeagueRequest request)
    {
        var seat = SeatIn(request);
        var coins = request.Http.Amount("coins", LargestContribution);
        if (coins == 0) throw new Refusal("\"coins\" must be more than 0.");
        if (Clubs.Get(seat.Club).Level == TopLevel) throw new LeagueRefusal("Maximum Club Level Reached");
        // Check and new time are one step: the throw leaves Change before it writes. It has to
        // precede Support, so that a second contribution within a day adds no coins. The day is
        // counted from the last contribution, not from midnight.
        Memberships.Change(seat.Member, player => Seconds - player.ContributedAt >= Day
            ? player with { ContributedAt = Seconds }
            : throw new LeagueRefusal("You can contribute once a day."));
        Clubs.Support(seat, coins);
        return Whole(seat.Club, request);
    }

    JsonObject Appoint(LeagueRequest request, ClubRole role)
    {
        var leader = SeatIn(request, ClubRole.Leader);
        // Below also refuses the leader's own id, as his role isn't lower than itself. Naming a
        // role that the member already has changes nothing and leaves no note in the log.
        Clubs.Appoint(Below(leader, request.Id("co_leader_membership_id")), role);
        return Whole(leader.Club, request);
    }

    JsonObject Remove(LeagueRequest request)
    {
        var (seat, member) = (SeatIn(request), request.Id("membership_id_to_remove"));
        // Anyone may leave, whatever his role. The reply is empty because he is no longer a
        // member, and the club itself is deleted if he was the last.
        if (member == seat.Member)
        {
            Clubs.Vacate(seat, "left the club.");
            return [];
        }
        // Only lower roles can be removed: a co-leader can remove ordinary members but no other
        // co-leader, and an ordinary member nobody.
        Clubs.Vacate(Below(seat, member), "was removed from the club.");
        return Whole(seat.Club, request);
    }

    /// <summary>The seat of a member of the same club who has a lower role.</summary>
    Seat Below(Seat seat, int member) =>
        Clubs.SeatOf(member) is { } other && other.Club == seat.Club && other.Role < seat.Role ? other : throw LeagueRefusal.Forbidden();
}
