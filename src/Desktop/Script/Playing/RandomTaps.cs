namespace Brightwin.Desktop;

/// <summary>Plays like a child left alone with the game: taps whatever answers, holds now and then, sometimes only watches.</summary>
static class RandomTaps
{
    const float BetweenTaps = 0.25f, Held = 1.2f, Watched = 3;
    const int SpinsOneIn = 3, NoveltiesOneIn = 2, WaysOutTaken = 6, HoldsOneIn = 12, WatchesOneIn = 12;

    /// <summary>Seconds of taps without a spin after which "spinning" leads back to the reels, and the spins that it plays there.</summary>
    const float LongestPause = 25;
    const int SpinsOnReturn = 4;

    [Step("random-taps SECONDS [spinning]", "taps whatever can be tapped, most gladly what is new, but never quits; `spinning` plays on whenever it has strayed from the reels")]
    static string? Play(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words is not ([_] or [_, "spinning"])) throw new ArgumentException("random-taps needs the seconds, and may have \"spinning\".");

        // the game may be opened anew meanwhile
        var host = run.Host;
        var known = new HashSet<string>();
        var paused = 0.0;
        for (double left = DriveScript.Number(words[0]); left > 0;)
        {
            var (before, spins) = (host.Played, App.Player.LifetimePlays);
            TapOnce(run, known);
            if (host.World.QuitAsked) return "the game quit";
            left -= host.Played - before;
            paused = App.Player.LifetimePlays > spins ? 0 : paused + host.Played - before;
            if (words.Length == 1 || paused < LongestPause) continue;

            paused = 0;
            for (var spin = 0; spin < SpinsOnReturn; spin++)
                if (PlayOn.Prove(run) is { } failure) return failure;
        }
        return null;
    }

    static void TapOnce(DriveRun run, HashSet<string> known)
    {
        if (Choose(known) is { } target)
        {
            known.Add(target.Target.Path);
            Log.Info("tap " + target.Target.Path);
            Taps.Touch(target.At, OneIn(HoldsOneIn) ? Held : Taps.Moment);
            InputSteps.Finish(run);
        }
        run.Host.Run(OneIn(WatchesOneIn) ? Watched : BetweenTaps);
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
