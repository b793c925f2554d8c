using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Starts the program again and again as a player does, each time until the lobby takes a tap.</summary>
static class StartBench
{
    /// <param name="other">Another build's program, which then starts in turn with this one; none = "".</param>
    public static object Run(int runs, string other)
    {
        // a published program is a single file, any other one is run by "dotnet"
        var assembly = typeof(StartBench).Assembly.Location;
        var own = new Series(assembly == "" ? [Environment.ProcessPath!] : [Environment.ProcessPath!, assembly]);
        var beside = other == "" ? null : new Series(other.EndsWith(".dll", StringComparison.Ordinal) ? ["dotnet", other] : [other]);
        for (var run = 0; run <= runs; run++)
        {
            own.Start();
            beside?.Start();
        }
        return new { start = own.SumUp(), beside = beside?.SumUp() };
    }

    /// <summary>As <see cref="FirstTap.Cost"/> tells it.</summary>
    sealed record StartCost(double? ShownMs, double StartMs, double MainThreadMs, long Megabytes, long PeakMegabytes);

    /// <summary>The starts of one build, with a player of its own, who is new at the first of them.</summary>
    sealed class Series(string[] program)
    {
        readonly string data = Directory.CreateTempSubdirectory("brightwin-").FullName;
        readonly List<StartCost> costs = [];

        /// <summary>Ends the series: its player goes.</summary>
        public object SumUp()
        {
            Directory.Delete(data, true);
            var warm = costs[1..];
            double Median(Func<StartCost, double> part) => warm.Select(part).Order().ElementAt(warm.Count / 2);
            return new
            {
                // a new player is greeted with a gift, whose coins take three seconds to fly
                firstMs = costs[0].ShownMs,
                medianMs = Median(cost => cost.StartMs),
                worstMs = warm.Max(cost => cost.StartMs),
                mainThreadMs = Median(cost => cost.MainThreadMs),
                megabytes = Median(cost => cost.Megabytes),
                peakMegabytes = warm.Max(cost => cost.PeakMegabytes),
            };
        }

        public void Start()
        {
            using var game = Process.Start(new ProcessStartInfo(program[0], [.. program[1..], "play", "--data", data, "--timed"]) { RedirectStandardOutput = true })!;
            var told = game.StandardOutput.ReadToEnd();
            game.WaitForExit();
            if (game.ExitCode != 0) throw new InvalidDataException("A start failed.");
            costs.Add(RecordJson.Read<StartCost>(told.TrimEnd().Split('\n')[^1]));
        }
    }
}
