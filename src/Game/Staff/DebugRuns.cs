using System.Collections;

namespace Brightwin;

/// <summary>What a page begins and what goes on without it: samples of the current machine, the growth of memory, the end of the game.</summary>
public sealed class DebugRuns : Component
{
    const int WastedAtOnce = 512 * 512 * 4, MostWasted = 4096, SecondsToExit = 3;
    const float SecondsBetweenWastes = 0.5f;
    const string NoRunYet = "No sample run yet";

    readonly List<byte[]> wastedMemory = [];

    /// <summary>Its counters add up over the runs on one machine, which go one after the other.</summary>
    SamplingWorld? sampled;

    int runs;

    /// <summary>What is going on, or the last report of the current machine. One that ends after its machine was left waits there.</summary>
    public string samplingResults
    {
        get => IsSampling || sampled is null || sampled.Kind == LevelManager.CurrentLevel.Kind ? field : NoRunYet;
        private set;
    } = NoRunYet;

    public bool IsSampling => runs > 0;

    public void StartRunSamples(int samplesToRun)
    {
        if (WorldForRun() is not { } world) return;
        samplingResults = $"Running {samplesToRun:#,##0} samples";
        var table = World.Current.DataFolder == "" ? null : Path.Combine(World.Current.DataFolder, "sampled-spins.csv");
        StartRoutine(Await(world.Sample(samplesToRun, SampleMode.Default, table), result => samplingResults = result.Report));
    }

    public void StartRunVolitility(int spinsPerSample, int samplesToRun)
    {
        if (WorldForRun() is not { } world) return;
        StartRoutine(Await(world.SampleVolatility(spinsPerSample, samplesToRun),
            static _ => DebugMessageDisplay.DisplayMessage("The volatility run has ended: its returns are in the console.")));
    }

    /// <summary>Works out the return without spins, from the weights of the reels.</summary>
    public void StartCalculation(bool shuffleFirst)
    {
        if (WorldForRun() is not { } world) return;
        StartRoutine(Await(world.CalculateReturn(shuffleFirst), report => samplingResults = report ?? "The strips of this machine aren't made from weights: sample it instead."));
    }

    /// <summary>Also calls off the runs that are going.</summary>
    public void ClearSampleData()
    {
        Forget();
        samplingResults = "Sample data cleared";
    }

    public void StartBloatTheMemory() => StartRoutine(BloatTheMemory());

    public void StartExitApp()
    {
        DebugMessageDisplay.DisplayMessage($"Player Reset. Game will exit in {SecondsToExit} seconds...", SecondsToExit + 1);
        StartRoutine(ExitApp());
    }

    protected override void OnDestroy() => Forget();

    SamplingWorld? WorldForRun()
    {
        var kind = LevelManager.CurrentLevel.Kind;
        if (sampled?.Kind != kind)
        {
            if (IsSampling)
            {
                DebugMessageDisplay.DisplayMessage("A sample of another machine is running: wait for it, or clear it.");
                return null;
            }
            Forget();
            samplingResults = NoRunYet;
        }
        runs++;
        return sampled ??= new(kind);
    }

    IEnumerator Await<T>(Task<T> run, Action<T> ended)
    {
        var world = sampled;
        while (!run.IsCompleted) yield return null;
        if (world != sampled) yield break;
        runs--;
        world!.ShowLog();
        ended(run.GetAwaiter().GetResult());
    }

    void Forget()
    {
        sampled?.Dispose();
        (sampled, runs) = (null, 0);
    }

    /// <summary>Ends at four gigabytes, before the whole computer suffers.</summary>
    IEnumerator BloatTheMemory()
    {
        while (wastedMemory.Count < MostWasted)
        {
            wastedMemory.Add(new byte[WastedAtOnce]);
            // memory that was never written to costs nothing
            Array.Fill(wastedMemory[^1], byte.MaxValue);
            yield return Wait.RealSeconds(SecondsBetweenWastes);
        }
    }

    static IEnumerator ExitApp()
    {
        for (var left = SecondsToExit; left >= 0; left--)
        {
            Log.Warn($"Exiting App in {left}");
            yield return Wait.RealSeconds(1);
        }
        World.Current.AskQuit();
    }
}
