namespace Brightwin.Desktop;

/// <summary>Plays like a child left alone with the game: taps whatever answers, holds now and then, sometimes only watches.</summary>
static class RandomTaps
{
    const float BetweenTaps = 0.25f, Held = 1.2f, Watched = 3;
    const int SpinsOneIn = 3, WaysOutTaken = 6, HoldsOneIn = 12, WatchesOneIn = 12;

    public static string? Play(DriveRun run, float seconds)
    {
        var end = run.Host.World.RealNow + seconds;
        while (run.Host.World.RealNow < end)
        {
            if (Choose() is { } target)
            {
                Log.Info("tap " + target.Target.Path);
                if (OneIn(HoldsOneIn)) Hold(run, target);
                else Taps.Click(target.At);
            }
            run.Host.Run(OneIn(WatchesOneIn) ? Watched : BetweenTaps);
            if (run.Host.World.QuitAsked) return "the game quit";
        }
        return null;
    }

    /// <summary>Any live target; the spin button comes up often and the way out of a machine rarely, or none would ever be played.</summary>
    static Tap? Choose()
    {
        var targets = Taps.All().Where(t => t.Target.Get<QuitGameButton>() is null).ToArray();
        if (targets.Length == 0) return null;
        if (OneIn(SpinsOneIn) && Array.FindIndex(targets, t => t.Target.Get<ButtonAutoSpin>() is not null) is var spin and >= 0) return targets[spin];
        var chosen = targets[Chance.Range(0, targets.Length)];
        return chosen.Target.Get<ButtonBackToMenu>() is not null && !OneIn(WaysOutTaken) ? null : chosen;
    }

    static void Hold(DriveRun run, Tap target)
    {
        Taps.Press(target.At);
        run.Host.Run(Held);
        Taps.Release(target.At);
    }

    static bool OneIn(int count) => Chance.Range(0, count) == 0;
}
