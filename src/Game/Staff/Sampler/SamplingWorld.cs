using System.Collections.Concurrent;

namespace Brightwin;

/// <summary>Whose outcome control a sample is drawn with: nobody's, a new player's, a very rich one's.</summary>
public enum SampleMode { Default, FTUX, NegativeRNG }

/// <summary>What a machine says of itself after a sample, and what it was meant to pay.</summary>
public sealed record SampleResult(string Report, string Return, int Spins, decimal ExpectedRTP, decimal ExpectedRTPDeviation);

/// <summary>
/// A second game on a thread of its own, with one machine in it and the player's level and bet. Whatever is played there costs the
/// screen no frame and can't touch the player.
/// </summary>
public sealed class SamplingWorld : IDisposable
{
    static readonly PerGame<Random> seeds = new(() => new((int)Chance.State));

    readonly ulong seed = (ulong)seeds.Value.NextInt64();
    readonly BlockingCollection<Action> jobs = [];
    readonly ConcurrentQueue<string> told = [];
    readonly string variant = GameVariant.Current.Name;
    readonly ContentFolder content = Resources.Folder;
    volatile bool isCancelled;
    volatile float progress;
    bool isEntered;

    public SamplingWorld(MachineKind kind)
    {
        Kind = kind;
        new Thread(Work) { IsBackground = true, Name = "Sampler", Priority = ThreadPriority.BelowNormal }.Start();
    }

    public MachineKind Kind { get; }

    /// <summary>Of the running sample, from 0 to 1.</summary>
    public float Progress => progress;

    /// <summary>The report counts the samples before it too.</summary>
    /// <param name="table">A file for what the reels promised and paid in each spin.</param>
    public Task<SampleResult> Sample(int spins, SampleMode mode, string? table = null) => Begin(engine =>
    {
        var isDone = false;
        engine.machine.samplingFilePath = table;
        engine.Sampler.SampleSpins(spins, mode == SampleMode.FTUX, mode == SampleMode.NegativeRNG, onCompleteAction: () => isDone = true);
        while (engine.HasState(SlotsEngine.State.SPINNING))
        {
            (engine.Sampler.cancelSampler, progress) = (isCancelled, engine.Sampler.samplerProgress);
            World.Current.Step();
        }
        if (!isDone) throw new InvalidOperationException($"The sample of {Kind.Type} broke off.");
        var machine = engine.machine;
        var played = engine.Sampler.cancelSampler ? (int)(spins * engine.Sampler.samplerProgress) : spins;
        return new SampleResult(machine.samplingResults, machine.samplingResultRTP, played, machine.expectedRTP, machine.expectedRTPDeviation);
    });

    public Task<string> SampleVolatility(int spinsPerSet, int sets) => Begin(engine =>
    {
        var report = engine.Sampler.SampleVolatility(spinsPerSet, sets, () => isCancelled);
        // its last set is no part of the next report
        engine.machine.ResetSampling();
        return report;
    });

    /// <summary>The return that the machine's weights make, also after a new shuffle of its strips; nothing for a machine without weights.</summary>
    public Task<string?> CalculateReturn(bool shuffleFirst) => Begin(engine =>
    {
        if (engine.machine is not WeighedReels reels) return null;
        if (shuffleFirst) reels.regenerateReels();
        reels.CalcAndPrintRTP(print: true);
        engine.machine.ResetSampling();
        return engine.machine.samplingResults;
    });

    /// <summary>Copies what the runs have told into the log of the game that began them, where the staff read it.</summary>
    public void ShowLog()
    {
        while (told.TryDequeue(out var text)) Log.Info(text);
    }

    /// <summary>A run that is going ends with what it has.</summary>
    public void Dispose()
    {
        isCancelled = true;
        jobs.CompleteAdding();
    }

    Task<T> Begin<T>(Func<SlotsEngine, T> run)
    {
        SlotsRNGGod.loadKnobs();
        var (level, bet, badLuck) = (App.Player.level, SlotsEngine.betLevelSelection, SlotsRNGGod.negativeRNGPercent);
        var job = new Task<T>(() =>
        {
            if (!isEntered) Enter();
            Economy.setLevel(App.Player.level = level);
            SlotsRNGGod.negativeRNGPercent = badLuck;
            SlotsEngine.Instance.AdjustBetLevel(bet);
            Log.Written += Hear;
            try
            {
                return run(SlotsEngine.Instance);
            }
            finally
            {
                Log.Written -= Hear;
            }
        });
        jobs.Add(job.RunSynchronously);
        return job;
    }

    void Hear(LogLine line)
    {
        if (line.Kind >= LogKind.Warning) told.Enqueue(line.Text);
    }

    void Work()
    {
        using var world = new World();
        foreach (var job in jobs.GetConsumingEnumerable()) job();
    }

    void Enter()
    {
        Resources.Folder = content;
        UnwatchedGame.Prepare(variant, seed);
        SlotsEngine.Instance.SetMachine(Kind.Type, Kind.Mode, 1);
        while (SlotsEngine.Instance.IsEntering) World.Current.Step();
        isEntered = true;
    }
}
