namespace Brightwin.Desktop;

/// <summary>Plays like a child left alone with the game: taps whatever answers, holds now and then, sometimes only watches.</summary>
static class RandomTaps
{
    const float BetweenTaps = 0.25f, Held = 1.2f, Watched = 3;
    const int SpinsOneIn = 3, NoveltiesOneIn = 2, WaysOutTaken = 6, HoldsOneIn = 12, WatchesOneIn = 12;

    [Step("random-taps SECONDS", "taps whatever can be tapped, most gladly what is new, but never quits")]
    static string? Play(DriveRun run, string seconds)
    {
        var end = run.Host.World.RealNow + DriveScript.Number(seconds);
        var known = new HashSet<string>();
        while (run.Host.World.RealNow < end)
        {
            if (Choose(known) is { } target)
            {
                known.Add(target.Target.Path);
                Log.Info("tap " + target.Target.Path);
                if (OneIn(HoldsOneIn)) InputSteps.Hold(run, target, Held);
                else Taps.Click(target.At);
            }
            run.Host.Run(OneIn(WatchesOneIn) ? Watched : BetweenTaps);
            if (run.Host.World.QuitAsked) return "the game quit";
        }
        return null;
    }

    /// <summary>Any live target; the spin button comes up often and the way out of a machine rarely, or none would ever be played.</summary>
    static Tap? Choose(HashSet<string> known)
    {
        var targets = Taps.All().FindAll(t => t.Target.Get<QuitGameButton>() is null);
        if (targets.Count == 0) return null;
        if (OneIn(SpinsOneIn) && Situation.SpinButton is { } spin) return spin;
        if (OneIn(NoveltiesOneIn) && targets.FindAll(t => !known.Contains(t.Target.Path)) is { Count: > 0 } untried) targets = untried;
        var chosen = targets[Chance.Range(0, targets.Count)];
        return chosen.Target.Get<ButtonBackToMenu>() is not null && !OneIn(WaysOutTaken) ? null : chosen;
    }

    static bool OneIn(int count) => Chance.Range(0, count) == 0;
}
