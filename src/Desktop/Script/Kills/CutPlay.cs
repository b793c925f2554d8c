using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>A play that ends after one of its lines, because the player closes the game there or because somebody kills it. The next start should leave him the same.</summary>
static partial class CutPlay
{
    /// <summary>
    /// Endings of keys that hold nothing of the player's. A spin of which he has seen nothing is drawn anew after closing and kept after a
    /// kill, and his rivals in tournaments play on by chance.
    /// </summary>
    static readonly string[] others = ["_drawnFrom", "PicturesSeenFirst", "noads_spin_count", "score", "SimTournamentData", "SimTourneyJackpots"];

    /// <summary>One window may lead to the next, and a win is told before a goal that it has met.</summary>
    static readonly string[] answers = ["rest", "sleep 5", "rest", "sleep 5", "rest", "sleep 5"];

    /// <summary>The lines of a play at which time has passed since the one before.</summary>
    public static List<int> Moments(string script, Painter painter)
    {
        var moments = new List<int>();
        Play(painter, run =>
        {
            foreach (var (index, line) in File.ReadAllLines(script).Index())
            {
                var frame = run.Host.Frames;
                run.Play([line]);
                if (!World.Exists) break;
                if (run.Host.Frames > frame) moments.Add(index + 1);
            }
        });
        return moments;
    }

    /// <summary>What the settings hold afterwards if the game was closed, and if it was killed, as far as that isn't the same.</summary>
    public static IEnumerable<string> Differences(string script, int line, Painter painter)
    {
        var steps = File.ReadAllLines(script)[..line];
        var isSpinSeen = true;
        var (closed, killed) = (Left("restart"), Left("crash"));
        return from key in closed.Keys.Union(killed.Keys)
               let one = Lasting(closed.GetValueOrDefault(key, ""))
               let other = Lasting(killed.GetValueOrDefault(key, ""))
               where one != other
               let shared = one.AsSpan().CommonPrefixLength(other)
               select $"{key}: {Around(shared, one)} | {Around(shared, other)}";

        Dictionary<string, string> Left(string end) => Play(painter, run =>
        {
            foreach (var step in steps) PlayAndSave(run, step);
            var machine = GameLevelLoadLogic.InGame ? LevelManager.currentLevelName : "";
            run.Failures.Clear();
            run.Play([end, .. answers]);
            if (end == "restart") isSpinSeen = !UnfinishedSpin.Waits(machine);
            if (machine != "" && isSpinSeen) run.Play(["enter " + machine, .. answers]);
        });
    }

    /// <summary>What a script gives by hand has no save of its own.</summary>
    static void PlayAndSave(DriveRun run, string step)
    {
        var frame = run.Host.Frames;
        run.Play([step]);
        if (run.Host.Frames == frame && !step.StartsWith("expect", StringComparison.Ordinal)) App.Player.SaveState(fullSave: true);
    }

    /// <summary>The settings that a run has left, and what has failed in it.</summary>
    static Dictionary<string, string> Play(Painter painter, Action<DriveRun> work)
    {
        var folder = Directory.CreateTempSubdirectory("brightwin-cut-");
        try
        {
            using var run = new DriveRun(new() { Seed = 1, DataFolder = folder.FullName, Painter = painter }, Beginning.OfGame);
            work(run);
            var scores = World.Exists ? SimTournamentManager.Instance?.getTournamentList().Select(one => one.playerScore) : null;
            var left = new Dictionary<string, string> { ["failures"] = string.Join("; ", run.Failures), ["scores"] = string.Join(" ", scores ?? []) };
            run.Host.Close();
            foreach (var (key, value) in JsonNode.Parse(File.ReadAllText(run.SettingsFile))!.AsObject())
                if (!Array.Exists(others, key.EndsWith)) left[Lasting(key)] = value!.ToString();
            return left;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static string Around(int place, string value) => value[Math.Max(place - 40, 0)..Math.Min(place + 40, value.Length)];

    /// <summary>Without what is made anew in each run, and the minutes of a moment.</summary>
    static string Lasting(string value) => Passing().Replace(value, "");

    [GeneratedRegex(@"[0-9a-f]{12,}|\d{4}-\d{4}-\d{4}|(?<=\d\d):\d\d:\d\d(\.\d+)?")]
    private static partial Regex Passing();
}
