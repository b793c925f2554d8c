/*
 * Puts the player into a club, earns points for it, and opens the clubs scene or the machine of a
 * club event. The steps call the league's data object directly instead of tapping through windows.
 * That needs the league's first reply, which EnterClubs can ask for and wait for, whereas Club
 * only checks that it has come.
 */
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>Short cuts to a place in the league, for scripts that are about something else than the way there.</summary>
static class LeagueSteps
{
    [Step("club join", "asks to join the first open club, to `found` one or to `leave`; `flush` lets the league's next reply empty the game's copy")]
    static string? Club(DriveRun run, string what)
    {
        // The pattern also fails when there is no manager at all, so one message serves both
        // cases.
        if (LeaguesManager.Instance is not { InitialResponseSuccess: true }) return "The league hasn't answered yet; it opens at level 11.";
        var clubs = LeaguesManager.DAO;
        switch (what)
        {
            case "join":
                // Clubs that require an invitation are skipped, and the first of the rest is
                // taken.
                if (clubs.GuildsToJoin.Find(club => !club.InviteRequired) is not { } open) return "No open club is known.";
                clubs.JoinGuild(open.ServerId);
                return null;
            case "found":
                // A null result is the sign that the purchase didn't happen.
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

    [Step("club-points 900", "earns the player's club so many league points")]
    static string? EarnPoints(DriveRun run, string points)
    {
        // The number loses its fraction here. The points are handed over before the club is looked
        // for, and the answer then tells whether there was one.
        LeaguesManager.DAO.ContributePoints((int)DriveScript.Number(points));
        return LeaguesManager.DAO.HasClub ? null : "The player has no club.";
    }

    [Step("enter-clubs", "opens the league to the player if need be, and leads out of whatever is open into the clubs scene")]
    public static string? EnterClubs(DriveRun run, string rest)
    {
        const int openingLevel = 11;
        const float longestWay = 20, untilCurtainIsUp = 1.5f;
        if (PlayOn.Rest(run) is { } restless) return restless;
        // A league that is already available keeps the player's level; otherwise the level is set
        // first, then the notification is posted, and the data is requested last.
        if (!LeaguesManager.IsAvailable)
        {
            App.Player.level = openingLevel;
            NotificationCenter.Post(News.OnDataReady);
            LeaguesManager.RequestInitialData();
        }
        // The way to the clubs starts only after the first reply; each of the two waits has its
        // own 20 seconds.
        if (!run.Until(() => LeaguesManager.Instance!.InitialResponseSuccess, longestWay)) return "The league doesn't answer.";
        LeaguesFlow.GoToClubs();
        if (!run.Until(() => LeaguesUIMainManager.Instance is not null, longestWay)) return "The clubs scene doesn't open: " + Situation.Describe();
        // The scene's manager exists before the curtain is gone, so the step lets it rise before
        // the script goes on.
        run.Host.Run(untilCurtainIsUp);
        return null;
    }

    /// <summary>
    /// Takes the first event in the list and leaves the way there to the step that enters machines,
    /// whose failure text is passed on.
    /// </summary>
    [Step("enter-club-event", "enters the machine of the club's first event")]
    static string? EnterEvent(DriveRun run, string rest) =>
        LeaguesManager.EVENTS_API.CurrentEvents is [var first, ..] ? MachineSteps.Enter(run, first.Machine) : "The player's club has no event.";
}
