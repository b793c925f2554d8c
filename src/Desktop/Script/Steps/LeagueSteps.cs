using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>Short cuts to a place in the league, for scripts that are about something else than the way there.</summary>
static class LeagueSteps
{
    [Step("club join", "asks to join the first open club, to `found` one or to `leave`; `flush` lets the league's next reply empty the game's copy")]
    static string? Club(DriveRun run, string what)
    {
        if (LeaguesManager.Instance is not { InitialResponseSuccess: true }) return "The league hasn't answered yet; it opens at level 11.";
        var clubs = LeaguesManager.DAO;
        switch (what)
        {
            case "join":
                if (clubs.GuildsToJoin.Find(club => !club.InviteRequired) is not { } open) return "No open club is known.";
                clubs.JoinGuild(open.ServerId);
                return null;
            case "found":
                return clubs.PurchaseGuild(0, "Script Club", "", inviteRequired: true, requiredVIPLevel: 0) is null ? "The player can't pay for a club." : null;
            case "leave":
                clubs.RemoveGuildMember(clubs.MyProfile);
                return null;
            case "flush":
                run.Host.Server.Feature<LeagueMemberships>().OutdateAllCopies();
                return null;
            default:
                throw new ArgumentException($"Expected join, found, leave or flush, found \"{what}\".");
        }
    }

    [Step("enter-club-event", "enters the machine of the club's first event")]
    static string? EnterEvent(DriveRun run, string rest) =>
        LeaguesManager.EVENTS_API.CurrentEvents is [var first, ..] ? MachineSteps.Enter(run, first.Machine) : "The player's club has no event.";
}
