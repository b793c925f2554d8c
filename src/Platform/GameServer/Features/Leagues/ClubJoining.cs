/*
 * Keeps requests and invitations in one table, league_approaches, where a flag tells the two
 * apart. Joining an open club, a leader's yes to a request and a member's yes to an invitation
 * lead to Enter, which checks with MustFit and then seats the member with Admit. Admit itself
 * doesn't look at room or VIP level, so a caller that skips Enter has to decide that for itself.
 * It also wipes the member's other approaches, so that an old one can't move him later.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>A member's request to join a club, or a club's invitation to him.</summary>
sealed record ClubApproach(int Id, int Club, int Member, bool IsInvitation, long At);

/// <summary>The ways into a club: walking in, asking its leaders, and being invited.</summary>
sealed class ClubJoining : LeagueFeature
{
    const int MostInvitations = 20;

    /// <summary>
    /// The unique key lets a member have both a request and an invitation for the same club, but
    /// not two of one kind.
    /// </summary>
    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE league_approaches (
            id INTEGER PRIMARY KEY AUTOINCREMENT, club INTEGER NOT NULL REFERENCES league_clubs(id) ON DELETE CASCADE, member INTEGER NOT NULL,
            invitation INTEGER NOT NULL, at INTEGER NOT NULL, UNIQUE (member, club, invitation));
        """,
    ];

    protected internal override void MendTimes() => BringBack("league_approaches", "at", Seconds);

    protected internal override void AddRoutes(RouteTable routes)
    {
        // The number in the path is a club under clubs, a request under invites and a member under
        // memberships, which is why an answer to an invitation names its club in guild_id.
        Add(routes, "POST", "clubs/*/join", Join);
        Add(routes, "POST", "invites", Ask);
        Add(routes, "POST", "invites/*/accept", request => AnswerRequest(request, accepts: true));
        Add(routes, "POST", "invites/*/reject", request => AnswerRequest(request, accepts: false));
        Add(routes, "POST", "clubs/*/invites", Invite);
        Add(routes, "GET", "memberships/*/invites", ListInvitations);
        Add(routes, "POST", "memberships/*/invites/accept", request => AnswerInvitation(request, accepts: true));
        Add(routes, "POST", "memberships/*/invites/reject", request => AnswerInvitation(request, accepts: false));
    }

    public List<ClubApproach> OfMember(int member) => Where("member = $1", member);

    public List<ClubApproach> OfClub(int club) => Where("club = $1", club);

    public int? ClubAskedBy(int member) => OfMember(member).Find(approach => !approach.IsInvitation)?.Club;

    /// <summary>
    /// An approach that is there already keeps its id and time, so asking again doesn't restart the
    /// wait for an answer.
    /// </summary>
    public void Approach(int club, int member, bool isInvitation) =>
        Database.Run("INSERT OR IGNORE INTO league_approaches (club, member, invitation, at) VALUES ($1, $2, $3, $4)", club, member, isInvitation, Seconds);

    public void Forget(ClubApproach approach) => Database.Run("DELETE FROM league_approaches WHERE id = $1", approach.Id);

    public void ForgetRequestsAndInvitations(int member) => OfMember(member).ForEach(Forget);

    /// <summary>The clubs that have room and whose VIP level the member has, the lowest tier first.</summary>
    public IEnumerable<LeagueClub> ClubsOpenTo(int member)
    {
        var vip = Memberships.VipLevelOf(member);
        // The lowest tier has the highest number, hence the descending order. Room is checked last
        // and only as the caller reads on, so one that takes thirty clubs doesn't check those
        // behind them.
        return Clubs.All().Where(club => club.Card.VipNeeded <= vip).OrderByDescending(club => club.Tier).Where(Clubs.HasRoom);
    }

    /// <summary>Seats a member, who leaves the club that he was in.</summary>
    public void Admit(int club, int member, ClubRole role, long since)
    {
        // He must be out before AddSeat, or he would sit in two clubs at once.
        if (Clubs.SeatOf(member) is { } former) Clubs.Vacate(former, "left the club.");
        ForgetRequestsAndInvitations(member);
        Clubs.AddSeat(club, member, role, since);
        Memberships.Change(member, player => player with { HasJoined = true });
        Talk.Note(club, member, role == ClubRole.Leader ? "founded the club." : "joined the club.");
        Talk.Greet(club, member);
    }

    /// <summary>An open club has no requests to answer: those who wait come in if they fit.</summary>
    public void LetInThoseWhoWait(LeagueClub club)
    {
        foreach (var asked in OfClub(club.Id).Where(approach => !approach.IsInvitation))
        {
            // Whoever doesn't fit loses his request too. With one place free and three waiting,
            // the oldest request with a sufficient VIP level gets it; room is checked anew each
            // time because Admit fills places.
            Forget(asked);
            if (Clubs.HasRoom(club) && Memberships.VipLevelOf(asked.Member) >= club.Card.VipNeeded) Admit(club.Id, asked.Member, ClubRole.Member, Seconds);
        }
    }

    /// <summary>
    /// The id is the request's own, which the routes that accept or reject it take from their path.
    /// </summary>
    public JsonArray DescribeRequests(int club) => OfClub(club).Where(approach => !approach.IsInvitation)
        .Select(approach => new JsonObject { ["id"] = approach.Id, ["membership"] = Memberships.Describe(approach.Member, null) }).ToJson();

    List<ClubApproach> Where(string condition, int value) => Database.Read(
        $"SELECT id, club, member, invitation, at FROM league_approaches WHERE {condition} ORDER BY id",
        row => new ClubApproach(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetBoolean(3), row.GetInt64(4)), value);

    JsonObject Whole(int club, LeagueRequest request) => Server.Feature<LeagueClubRoutes>().Whole(club, request);

    void MustFit(LeagueClub club, int member)
    {
        // A member with no seat, or with one in another club, passes: Admit moves him.
        if (Clubs.SeatOf(member)?.Club == club.Id) throw new LeagueRefusal("Already a member of this club.");
        if (Memberships.VipLevelOf(member) < club.Card.VipNeeded) throw new LeagueRefusal("Vip level required", club.Id);
        if (!Clubs.HasRoom(club)) throw new LeagueRefusal("The club is full.");
    }

    JsonObject Enter(LeagueClub club, int member, LeagueRequest request)
    {
        MustFit(club, member);
        Admit(club.Id, member, ClubRole.Member, Seconds);
        return Whole(club.Id, request);
    }

    JsonObject Join(LeagueRequest request)
    {
        var club = Clubs.Get(request.Http.IdInPath(IdPlace));
        // Of the ways in, only this one refuses a private club; a yes to a request or an
        // invitation goes straight to Enter.
        return club.Card.IsPrivate ? throw new LeagueRefusal("Private club", club.Id) : Enter(club, request.Me, request);
    }

    /// <summary>A member asks one club at a time, and stays in his own until he is let in.</summary>
    JsonObject Ask(LeagueRequest request)
    {
        var club = Clubs.Get(request.Id("guild_id"));
        MustFit(club, request.Me);
        // This comes after the check, so that a refusal doesn't cost him his older request. One to
        // this same club stays, with its time.
        OfMember(request.Me).FindAll(approach => !approach.IsInvitation && approach.Club != club.Id).ForEach(Forget);
        Approach(club.Id, request.Me, isInvitation: false);
        return [];
    }

    JsonObject AnswerRequest(LeagueRequest request, bool accepts)
    {
        // The id of an invitation finds nothing here, so a leader can't accept in the invited
        // member's place.
        var asked = Where("id = $1 AND NOT invitation", request.Http.IdInPath(IdPlace)).FirstOrDefault() ?? throw new LeagueRefusal("This request was withdrawn.");
        request.SeatIn(asked.Club, ClubRole.CoLeader);
        Forget(asked);
        if (!accepts) return Whole(asked.Club, request);

        // Enter checks room and VIP level again, as both may have changed since he asked.
        var reply = Enter(Clubs.Get(asked.Club), asked.Member, request);
        reply["membership"] = Memberships.Describe(asked.Member, Scores.Of(Clubs.Get(asked.Club), Seconds));
        return reply;
    }

    /// <summary>An invitation opens a private club, so there only its leaders may give one.</summary>
    JsonObject Invite(LeagueRequest request)
    {
        var seat = request.SeatIn(request.Http.IdInPath(IdPlace));
        var club = Clubs.Get(seat.Club);
        if (club.Card.IsPrivate && seat.Role == ClubRole.Member) throw new LeagueRefusal("Only the leaders of a private club can invite.");
        if (People.Find(request.Id("invited_membership_id")) is not { IsSupport: false } invited) throw new LeagueRefusal("There is no such player.");
        if (!Server.Feature<SocialGraph>().AreOnTerms(seat.Member, invited.Id)) throw new LeagueRefusal("This player can't be invited.");
        if (Clubs.SeatOf(invited.Id) is not null) throw new LeagueRefusal("This player is already in a club.");
        if (Memberships.VipLevelOf(invited.Id) < club.Card.VipNeeded) throw new LeagueRefusal("This player's VIP level is too low for your club.");
        if (!Clubs.HasRoom(club)) throw new LeagueRefusal("The club is full.");
        // His own open request counts too: with it, 19 invitations reach the limit of 20.
        if (OfMember(invited.Id).Count >= MostInvitations) throw new LeagueRefusal("This player has too many invitations.");
        Approach(club.Id, invited.Id, isInvitation: true);
        return [];
    }

    JsonObject ListInvitations(LeagueRequest request)
    {
        request.MustBe(request.Http.IdInPath(IdPlace));
        var inviting = OfMember(request.Me).Where(approach => approach.IsInvitation).Select(approach => Clubs.Get(approach.Club));
        // A rank needs the table of a club's whole tier. Ranked keeps the order it is given, so
        // the oldest invitation comes first.
        return new() { ["guilds"] = Scores.Ranked([.. inviting]).Select(ClubScores.Describe).ToJson() };
    }

    JsonObject AnswerInvitation(LeagueRequest request, bool accepts)
    {
        request.MustBe(request.Http.IdInPath(IdPlace));
        var club = request.Id("guild_id");
        var invitation = OfMember(request.Me).Find(approach => approach.IsInvitation && approach.Club == club);
        // A yes needs no Forget, because Admit clears the invitation with the rest. A no to one
        // that is gone gets the same empty answer as any other.
        if (accepts) return invitation is null ? throw new LeagueRefusal("This invitation has expired.") : Enter(Clubs.Get(club), request.Me, request);
        if (invitation is not null) Forget(invitation);
        return [];
    }
}
