/*
 * Lets time pass for the game in several ways. Wait, Until and Sleep run it, the first two until a
 * condition holds or their limit is reached. Stall and Skip run no frames themselves: one sets the
 * length of the next frame, the other moves the calendar. StayAway joins such a jump with the
 * window's events around it.
 */
using static Brightwin.Desktop.DriveScript;

namespace Brightwin.Desktop;

/// <summary>The steps that let time pass.</summary>
static class TimeSteps
{
    const float LongestWait = 30, LongestTask = 600;

    [Step("wait NOTIFICATION [SECONDS]", "runs until the game posts it, 30 seconds at most")]
    static string? Wait(DriveRun run, string rest)
    {
        var words = Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("wait needs the name of a notification, and may have the seconds.");
        // Seconds given in the script replace the 30, and may also be more.
        var seconds = words.Length > 1 ? Number(words[1]) : LongestWait;
        return run.UntilInReach(() => run.Heard.Take(words[0]), seconds) ? null : $"{words[0]} didn't come within {seconds} s";
    }

    [Step("until player.level == 2", "runs until that holds, ten minutes at most")]
    static string? Until(DriveRun run, string rest)
    {
        var wanted = new Expectation(rest);
        // The condition is the absence of a failure; when time runs out, the failure is asked for
        // again to tell how things stand now.
        return run.UntilInReach(() => wanted.Failure() is null, LongestTask) ? null : wanted.Failure();
    }

    [Step("sleep SECONDS", "lets the game run")]
    static string? Sleep(DriveRun run, string rest)
    {
        run.Host.Run(Number(rest));
        return null;
    }

    [Step("stall SECONDS", "lets the next frame last that long, as on a busy computer; a tap that follows comes at its end")]
    static string? Stall(DriveRun run, string rest)
    {
        // No frame runs here, so input added by the next step falls into the long frame.
        run.Host.Pace.Next = Number(rest);
        return null;
    }

    [Step("resize 1400x600", "gives the window that size")]
    static string? Resize(DriveRun run, string size)
    {
        var sides = size.Split('x');
        // Takes the first and last part: 1400x600 gives 1400 and 600, while a single number serves
        // for both sides.
        run.Resize((int)DriveScript.Number(sides[0]), (int)DriveScript.Number(sides[^1]));
        return null;
    }

    [Step("away 5h", "minimises the window for that long")]
    static string? StayAway(DriveRun run, string rest)
    {
        var time = ReadTime(rest);
        // Cleared before leaving, so that what the game posts while going away and coming back can
        // still be waited for.
        run.Heard.Clear();
        // The game gets a frame to notice that it is minimised before the clock jumps, and hears
        // of its return only after the jump.
        Tell(InputKind.FocusLost, InputKind.Minimised);
        run.Host.Skip(time);
        Tell(InputKind.Restored, InputKind.FocusGained);
        return null;

        void Tell(params InputKind[] happened)
        {
            // All events of one call are added before the step, so they are there for the same
            // frame.
            foreach (var kind in happened) run.Host.World.Input.Add(new(kind));
            run.Host.Step();
        }
    }

    [Step("skip 25h", "puts the calendar of game and server forward at once, by s, m, h or d; skip -25h puts it back")]
    static string? Skip(DriveRun run, string rest)
    {
        var time = ReadTime(rest);
        run.Heard.Clear();
        run.Host.Skip(time);
        return null;
    }

    static TimeSpan ReadTime(string rest)
    {
        // Empty text has no last character and falls to the default case, so the cut below has at
        // least one character to remove.
        var unit = rest.LastOrDefault() switch
        {
            's' => TimeSpan.FromSeconds(1),
            'm' => TimeSpan.FromMinutes(1),
            'h' => TimeSpan.FromHours(1),
            'd' => TimeSpan.FromDays(1),
            _ => throw new ArgumentException($"Expected a time such as 90s, 15m, 25h or 7d, found \"{rest}\"."),
        };
        var count = Number(rest[..^1]);
        // Zero, a million or more either way, and NaN are refused. A count below a million fits a
        // TimeSpan even in days, as it holds about 10.6 million of them.
        if (count is 0 or not (> -1e6f and < 1e6f)) throw new ArgumentException($"Expected a time below a million, but not 0, found \"{rest}\".");
        // The sign is kept: -25h gives minus 25 hours, which puts the calendar back.
        return unit * count;
    }
}
