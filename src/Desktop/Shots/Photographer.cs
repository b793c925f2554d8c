using System.Collections.Concurrent;

namespace Brightwin.Desktop;

/// <summary>Takes pictures of screens, each in a game of its own, and notes what goes wrong on the way.</summary>
/// <param name="seconds">How long a screen runs before its picture.</param>
sealed class Photographer(HostSetup setup, int width, int height, float seconds)
{
    /// <summary>A film is of a player whom no new level interrupts at every spin.</summary>
    internal const string Experienced = "set player.level 20";

    /// <summary>A machine that explains itself on entering is dark for a moment after its window has closed.</summary>
    const string ShadeLifts = "sleep 0.5";

    public ConcurrentQueue<string> Failures { get; } = [];

    /// <summary>Draws "lobby", "machine:NAME", a window by its class or a scene that stands alone. What failed is drawn too, for whoever mends it.</summary>
    public void Take(string what, string file)
    {
        var (begin, steps) = WayTo(what);
        using var run = new DriveRun(setup, begin, width, height);
        run.Play([.. steps, "shot " + file]);
        Report(what, run);
    }

    /// <summary>Draws several side by side into a folder; answers the files.</summary>
    public List<string> TakeAll(IEnumerable<string> screens, string folder)
    {
        var all = screens.Select(what => (What: what, File: Path.Combine(folder, what.Split(':')[^1] + ".png"))).ToList();
        var hands = OperatingSystem.IsLinux() ? Math.Max(1, Environment.ProcessorCount / 2) : 1;
        Parallel.ForEach(all, new() { MaxDegreeOfParallelism = hands }, shot => Take(shot.What, shot.File));
        return all.ConvertAll(shot => shot.File);
    }

    /// <summary>Draws a machine again and again while it goes through its features; answers the files.</summary>
    public List<string> Film(string machine, Func<string, bool> isWanted, string folder)
    {
        var files = new List<string>();
        using var run = new DriveRun(setup, Beginning.OfGame, width, height);
        run.Play(["rest", Experienced, "enter " + machine, "rest"]);
        Report(machine, run);
        if (run.Failures.Count > 0) return files;

        foreach (var feature in Tour.Features.Prepend("win").Distinct().Where(isWanted))
        {
            var film = new Film(run, folder, seconds, feature + "-");
            film.Roll();
            if (new Tour(run, feature, Tour.Manner.Watching).Play() is { } failure) Failures.Enqueue($"{machine}, {feature}: {failure}");
            run.Host.Run(seconds);
            film.Cut();
            files.AddRange(film.Pictures);
        }
        return files;
    }

    (Action<GameHost> Begin, string[] Steps) WayTo(string what)
    {
        var linger = FormattableString.Invariant($"sleep {seconds}");
        if (what.StartsWith(Screens.MachinePrefix)) return (Beginning.OfGame, ["enter " + what[Screens.MachinePrefix.Length..], linger, "rest", ShadeLifts]);
        if (ListedWindow.Find(what) is { } window) return (Beginning.OfGame, ["open " + window.Name, linger, "expect-shown " + window.Name]);
        if (Screens.IsLobby(what)) return (Beginning.OfGame, ["rest", linger, "rest"]);
        if (what == "store") return (Beginning.OfGame, ["rest", "click BuyButton", linger]);
        if (what == "clubs") return (Beginning.OfGame, ["enter-clubs", linger]);
        if (what == "adventure") return (Beginning.OfGame, ["rest", "challenge 5", linger]);
        return (Beginning.Of(what, "window or scene"), [linger]);
    }

    void Report(string what, DriveRun run)
    {
        foreach (var failure in run.Failures) Failures.Enqueue($"{what}, {failure}");
    }
}
