/*
 * Lets a script start tournaments, put the player at a place and bring the end about. The steps
 * read and write the live SimTournament that Played looks up for the current machine, and answer
 * null on success or a sentence that says what failed. Place and end need a machine with a
 * tournament, so tournaments have to run first.
 */
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that bring tournaments, and their end.</summary>
static class TournamentSteps
{
    const int SecondsOfFinish = 4, LongestWait = 20;

    [Step("tournaments", "lets the server hold tournaments, as it does outside scripts from level 6 on, and waits until they run")]
    static string? Hold(DriveRun run, string rest)
    {
        run.Host.Server.Feature<TournamentRoutes>().HoldsTournaments = true;
        var manager = SimTournamentManager.Instance!;
        return run.Until(AllRun, LongestWait) ? null : "no tournaments have come";

        bool AllRun()
        {
            // Zero definitions ask for a flush at each check; afterwards the list must have grown
            // to one tournament per definition.
            var count = manager.Definitions.tourneyDefs.Count;
            // the server learns the player's level from his record
            if (count == 0) ServerHandler.Instance.RequestDataFlush();
            return count > 0 && manager.getTournamentList().Count == count;
        }
    }

    [Step("tournament-place 7", "gives the player the score of that place in his machine's tournament; after the end of the field he has none")]
    static string? TakePlace(DriveRun run, string place)
    {
        if (Played is not { } tourney) return "this machine has no tournament";
        // Places count from 1 and the list from 0: place 7 copies the score of botList[6], and a
        // place past the last bot gives 0.
        tourney.playerScore = tourney.botList.ElementAtOrDefault((int)DriveScript.Number(place) - 1)?.score ?? 0;
        return null;
    }

    [Step("tournament-ends 7", "skips to the last seconds of the machine's tournament, which ends with the player at that place")]
    static string? End(DriveRun run, string place)
    {
        if (Played is not { } tourney) return "this machine has no tournament";
        // Leaves 4 seconds on the clock; the wait below lets the tournament's own timestamp follow
        // before scores are read.
        run.Host.Skip(TimeSpan.FromSeconds(tourney.getSecondsLeft() - SecondsOfFinish));
        if (!run.Until(() => (tourney.timeEnd - tourney.lastTimestamp).TotalSeconds <= SecondsOfFinish, LongestWait)) return "the field doesn't catch up";

        // no further turn may push the player from his place
        tourney.secondsTilBotsPlay = LongestWait;
        // The score is set after the field has caught up, since bots' turns until then could still
        // change it. The end shows when Played finds another tournament or none.
        return TakePlace(run, place) ?? (run.Until(() => Played != tourney, LongestWait) ? null : "the tournament doesn't end");
    }

    static SimTournament? Played => SimTournamentManager.Instance!.getTournamentForMachine(LevelManager.currentLevelName);
}
