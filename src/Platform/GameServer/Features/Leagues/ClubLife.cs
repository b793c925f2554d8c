/*
 * Lets simulated members act only when CatchUp is called for a player, by working out what has
 * come due in the meantime. Answers wait on the age of an approach, while invitations,
 * contributions and applicants recur by a due time in league_turns, which TurnsDue reads and moves
 * on. Seats and approaches are changed through ClubJoining, and the choices are drawn from dice
 * named after their occasion.
 */
using static Brightwin.Platform.LeagueRules;

namespace Brightwin.Platform;

/// <summary>What the simulated members do around a player: they invite him, answer, apply to his club and contribute to it.</summary>
sealed class ClubLife : LeagueFeature
{
    const int SecondsToAnswer = 40, InvitationsOfADay = 3, ClubsThatInvite = 30;
    const int FirstApplicantAfter = 2 * Minute, ApplicantEvery = 3 * Hour, MostApplicants = 3, ContributionEvery = 8 * Hour;

    static readonly IReadOnlyList<decimal> contributions = [0.05m, 0.1m, 0.25m, 0.5m];

    protected internal override string[] Tables =>
        ["CREATE TABLE league_turns (turn TEXT NOT NULL, subject INTEGER NOT NULL, due INTEGER NOT NULL, PRIMARY KEY (turn, subject));"];

    /// <summary>
    /// A due time rightly lies ahead, by up to a day, which is the longest interval in use.
    /// </summary>
    protected internal override void MendTimes() => BringBack("league_turns", "due", Seconds, mostAhead: Day);

    /// <summary>Does what has come due since the player last asked; after a long absence no more than after a day's.</summary>
    public void CatchUp(int player)
    {
        // This runs before the player's seat is looked up, so if he is let in now, the rest
        // already deals with his new club.
        foreach (var asked in Joining.OfMember(player).Where(approach => !approach.IsInvitation))
            if (Clubs.MembersOf(asked.Club).Exists(seat => seat is { IsSimulated: true, Role: > ClubRole.Member })) Answer(asked);

        if (Clubs.SeatOf(player) is not { } mine)
        {
            if (TurnsDue("invitations", player, firstAfter: 0, Day) > 0) Invite(player);
            return;
        }
        Joining.OfClub(mine.Club).FindAll(approach => approach is { IsInvitation: true, Member: >= Population.FirstSimulatedId }).ForEach(Answer);
        if (TurnsDue("contribution", mine.Club, Hour, ContributionEvery) > 0) Contribute(mine.Club);
        if (mine.Role == ClubRole.Member) return;
        // If the first is due two minutes after he took his seat and he returns nine hours after
        // that, 1 + 9 / 3 = 4 have come due and 3 apply.
        var applicants = Math.Min(TurnsDue("applicant", mine.Club, FirstApplicantAfter, ApplicantEvery, mine.Since), MostApplicants);
        for (var i = 0; i < applicants; i++) Apply(Clubs.Get(mine.Club), i);
    }

    /// <summary>How often something that recurs has come due; the count begins anew when it has.</summary>
    long TurnsDue(string turn, int subject, int firstAfter, int every, long? begun = null)
    {
        // Only the first call sets this row; later ones find it and leave its time alone.
        Database.Run("INSERT OR IGNORE INTO league_turns (turn, subject, due) VALUES ($1, $2, $3)", turn, subject, (begun ?? Seconds) + firstAfter);
        var due = Database.Read("SELECT due FROM league_turns WHERE turn = $1 AND subject = $2", row => row.GetInt64(0), turn, subject)[0];
        if (due > Seconds) return 0;
        // The next turn counts from now, not from the old due time: due at 10:00, every 3 hours
        // and asked at 17:00 gives 3 turns, and the next at 20:00.
        Database.Run("UPDATE league_turns SET due = $3 WHERE turn = $1 AND subject = $2", turn, subject, Seconds + every);
        return 1 + (Seconds - due) / every;
    }

    /// <summary>Simulated members say yes whenever there is room.</summary>
    void Answer(ClubApproach approach)
    {
        if (Seconds - approach.At < SecondsToAnswer) return;
        // The approach is used up even when the club is full.
        Joining.Forget(approach);
        if (Clubs.HasRoom(Clubs.Get(approach.Club))) Joining.Admit(approach.Club, approach.Member, ClubRole.Member, Seconds);
    }

    /// <summary>
    /// One real member is enough to make this false; a club with no members counts as simulated.
    /// </summary>
    bool IsSimulated(int club) => Clubs.MembersOf(club).TrueForAll(seat => seat.IsSimulated);

    void Invite(int player)
    {
        // Yesterday's offers make way for new ones, but invitations from clubs with a real member
        // stay.
        Joining.OfMember(player).FindAll(approach => approach.IsInvitation && IsSimulated(approach.Club)).ForEach(Joining.Forget);
        var clubs = Joining.ClubsOpenTo(player).Where(club => IsSimulated(club.Id)).Take(ClubsThatInvite).ToArray();
        Server.Dice($"league invitations/{player}/{Today}").Shuffle(clubs);
        foreach (var club in clubs.Take(InvitationsOfADay)) Joining.Approach(club.Id, player, isInvitation: true);
    }

    void Contribute(int club)
    {
        var dice = Server.Dice($"league contribution/{club}/{Seconds}");
        var seats = Clubs.MembersOf(club).FindAll(seat => seat.IsSimulated);
        if (seats.Count > 0 && Clubs.Get(club).Level < TopLevel) Clubs.Support(seats[dice.Next(seats.Count)], contributions[dice.Next(contributions.Count)]);
    }

    /// <summary>They ask at a private club and walk into an open one, but leave its last place to whom the player invites.</summary>
    void Apply(LeagueClub club, int number)
    {
        var without = Enumerable.Range(SimulatedClubs.FirstWithoutClub, Population.Size - SimulatedClubs.FirstWithoutClub).Select(People.Simulated).ToArray();
        // The number keeps applicants who come in the same second from sharing one shuffle.
        Server.Dice($"league applicant/{club.Id}/{Seconds}/{number}").Shuffle(without);
        var applicant = without.FirstOrDefault(one => one.VipLevel >= club.Card.VipNeeded && Clubs.SeatOf(one.Id) is null && Joining.OfMember(one.Id).Count == 0);
        if (applicant is null) return;

        if (club.Card.IsPrivate)
        {
            if (Joining.OfClub(club.Id).Count(approach => !approach.IsInvitation) < MostApplicants) Joining.Approach(club.Id, applicant.Id, isInvitation: false);
        }
        else if (Clubs.MembersOf(club.Id).Count < club.Places - 1)
        {
            // With 20 places, an applicant walks in only while fewer than 19 are taken.
            Joining.Admit(club.Id, applicant.Id, ClubRole.Member, Seconds);
        }
    }
}
