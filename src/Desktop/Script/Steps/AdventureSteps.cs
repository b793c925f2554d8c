/*
 * Moves the player to a challenge of the adventure and plays the one that is running. Both steps
 * end on the map: GoTo opens it through OpenMap, while Play spins and answers windows until the
 * game itself has gone back there.
 */
namespace Brightwin.Desktop;

/// <summary>The steps that move the player along the adventure.</summary>
static class AdventureSteps
{
    const float LongestWait = 30, LongestTask = 3600;

    [Step("challenge 5", "puts the player on that challenge of the adventure, and opens its map unless he is there")]
    static string? GoTo(DriveRun run, string number)
    {
        // The manager is used only after the feature is on, which may take a while after the
        // start.
        if (!run.Until(() => AdventureModeManager.FeatureEnabled, LongestWait)) return "there is no adventure";
        var manager = AdventureModeManager.Instance!;
        // "last" gives the count of challenges as the number.
        manager.SetChallengeLevel(number == "last" ? manager.Challenges.Count : (int)DriveScript.Number(number));
        NotificationCenter.Post(AdventureModeMap.ChallengeCompleted);
        return OpenMap(run);
    }

    [Step("play-challenge", "spins the challenge's machine and answers its windows, until the game has led back to the map")]
    static string? Play(DriveRun run, string rest)
    {
        if (AdventureModeManager.RunningTask is not { } task) return "no challenge is being played";
        // Each round waits up to a second for the map, so 3600 rounds come to about an hour at
        // most.
        for (var left = LongestTask; !run.Until(() => IsOnMap, 1); left--)
        {
            if (left <= 0) return $"the task stands at {task.progression} of {task.goal}: {Situation.Describe()}";
            // Between scenes there is nothing to press, so the round only waits.
            if (!GameLevelLoadLogic.InGame) continue;
            // Windows go first. Once progress reaches 1, only free spins are still played, and the
            // game is left to lead back.
            if (!Situation.IsAtRest) run.Answers.Give();
            else if (task.Progress < 1 || SlotsEngine.IsSpinFree) Situation.PressSpin();
        }
        return null;
    }

    public static string? OpenMap(DriveRun run)
    {
        AdventureModeManager.Instance!.OpenMapScene();
        return run.Until(() => IsOnMap, LongestWait) ? null : "the map doesn't open: " + Situation.Describe();
    }

    /// <summary>
    /// The map counts only when the change of scene is over.
    /// </summary>
    static bool IsOnMap => GameLevelLoadLogic.InAdventureMap && !Situation.IsGoingOver;
}
