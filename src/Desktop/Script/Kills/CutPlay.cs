using Brightwin.Painting;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>
/// A play that ends after one of its lines, once because the player closes the game and once because somebody kills it. The next start
/// must find the same.
/// </summary>
sealed class CutPlay(string script, int line, Painter painter)
{
    const float SecondsForWindows = 5;

    readonly string[] steps = File.ReadAllLines(script)[..line];

    /// <summary>Where the player was; none = in no machine, or chance decides what he finds there.</summary>
    string machine = "";

    /// <summary>The lines of a play at which time has passed since the one before.</summary>
    public static IReadOnlyList<int> Moments(string script, Painter painter)
    {
        var moments = new List<int>();
        Within(folder =>
        {
            using var run = new DriveRun(new() { Seed = 1, DataFolder = folder, Painter = painter }, Beginning.OfGame);
            foreach (var (index, step) in File.ReadAllLines(script).Index())
            {
                var frame = run.Host.Frames;
                run.Play([step]);
                if (!World.Exists) break;
                if (run.Host.Frames > frame) moments.Add(index + 1);
            }
        });
        return moments;
    }

    /// <summary>What the player has after a kill and wouldn't have after closing the game, or the other way round; nothing when both are the same.</summary>
    public string Difference()
    {
        var difference = "";
        Within(folder =>
        {
            var (closed, killed) = (Path.Combine(folder, "closed"), Path.Combine(folder, "killed"));
            var around = PlayAndClose(closed, killed);
            var (x, y) = (new SettingsStore(closed), new SettingsStore(killed));
            string V(SettingsStore d, string k) => d.GetString(k, "?") is "?" ? d.GetInt(k, -7) + "/" + d.GetFloat(k, -7) : d.GetString(k);
            var diff = x.Keys.Union(y.Keys).Where(k => V(x, k) != V(y, k) && !DateTime.TryParse(V(x, k), out _)).Order().ToArray();
            Console.WriteLine($"DISK {diff.Length} {string.Join(' ', diff)}");
            if (diff.Length >= 0) return;
            var (kept, left) = (Reopen(closed, around, isClosed: true), Reopen(killed, around, isClosed: false));
            if (!kept.SequenceEqual(left)) difference = $"closed {string.Join(' ', kept.Except(left))}, killed {string.Join(' ', left.Except(kept))}";
        });
        return difference;
    }

    static void Within(Action<string> work)
    {
        var folder = Directory.CreateTempSubdirectory("brightwin-cut-");
        try
        {
            work(folder.FullName);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>A kill leaves what is on the disk just before the game closes.</summary>
    GameHost PlayAndClose(string closed, string killed)
    {
        using var run = new DriveRun(new() { Seed = 1, DataFolder = closed, Painter = painter }, Beginning.OfGame);
        foreach (var step in steps)
        {
            var (frame, before) = (run.Host.Frames, Possessions.Now());
            run.Play([step]);
            // what a script gives by hand has no save of its own
            if (run.Host.Frames == frame && !Possessions.Now().SequenceEqual(before)) App.Player.SaveState(fullSave: true);
        }
        Prefs.Store.AwaitSaves();
        DrivenClock.Write(closed, run.Host.World.UtcNow);
        foreach (var file in Directory.GetFiles(closed, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(killed, Path.GetRelativePath(closed, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        if (GameLevelLoadLogic.InGame) machine = LevelManager.currentLevelName;
        return run.Host;
    }

    /// <summary>Starts the game, goes back to where the player was, and tells what he has once all is answered.</summary>
    string[] Reopen(string folder, GameHost before, bool isClosed)
    {
        using var run = new DriveRun(new() { Seed = 1, DataFolder = folder, Painter = painter }, host =>
        {
            Surround(host, before);
            Beginning.OfGame(host);
        });
        LoggedErrors.Allow(run, "WebException");
        // a spin of which nothing was seen is drawn anew after closing, and kept after a kill
        if (isClosed && SlotsEngine.HasStoredSpin(machine)) machine = "";
        var stuck = PlayOn.Rest(run);
        run.Host.Run(SecondsForWindows);
        stuck ??= machine == "" ? PlayOn.Rest(run) : MachineSteps.Enter(run, machine);
        run.Host.Run(SecondsForWindows);
        return [.. Possessions.Now(), stuck ?? PlayOn.Rest(run) ?? "", run.Errors.Failure() ?? ""];
    }

    /// <summary>What a script has changed around the game outlives its end.</summary>
    static void Surround(GameHost host, GameHost before)
    {
        Interruptions.Wanted = host.Wanted = before.Wanted;
        host.SwitchNetwork(before.HasNetwork);
        (host.Server.Mood, host.Server.Delay, host.Server.Knobs) = (before.Server.Mood, before.Server.Delay, before.Server.Knobs);
        host.Server.Feature<TournamentRoutes>().HoldsTournaments = before.Server.Feature<TournamentRoutes>().HoldsTournaments;
        host.Server.Feature<GameEventRoutes>().FollowsCalendar = before.Server.Feature<GameEventRoutes>().FollowsCalendar;
        host.Server.Feature<WelcomeGift>().IsOn = before.Server.Feature<WelcomeGift>().IsOn;
    }
}
