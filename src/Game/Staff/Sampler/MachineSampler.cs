using System.Diagnostics;

namespace Brightwin;

/// <summary>
/// Plays a machine without a screen on all cores. Each part of the sample has games of its own, so no player is
/// touched, and the same seed gives the same result on any number of cores.
/// </summary>
/// <param name="player">Who plays; none = the machine alone, without outcome control.</param>
public sealed class MachineSampler(MachineKind sampled, long spins, ulong seed, PlayerKind? player, string variant = GameVariant.Shipped)
{
    /// <summary>Each takes a world of its own, which costs as much as thousands of spins. Another number gives another sample.</summary>
    public int Parts { get; init; } = 64;

    public MachineSample Run()
    {
        if (Classes.Find(SlotMachine.ClassNameOf(sampled.Type)) is null) throw new ArgumentException($"There is no machine {sampled.Type}.");

        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;

        // what the first game reads and compiles is there for all others; side by side they would do it over and over
        Play(1, seed);
        var samples = new MachineSample[Parts];
        Parallel.For(0, Parts, part => samples[part] = PlayPart(part));

        process.Refresh();
        var total = samples.Aggregate((all, one) => all + one);
        return total with { ProcessorSeconds = (process.TotalProcessorTime - before).TotalSeconds };
    }

    /// <summary>The machine's own account of where its return comes from. One machine must count it all, so it takes one core.</summary>
    /// <param name="table">A file for what the reels promised and paid in each spin.</param>
    public string Report(string? table = null)
    {
        using var world = new World();
        var machine = CreateAlone(seed);
        machine.samplingFilePath = table;
        machine.OpenSamplingFile();
        var sample = new MachineSample();
        var (bet, price) = (SlotsEngine.betLevelSelection, machine.currentPlayPrice);
        for (var i = 0L; i < spins; i++) PlaySequence(machine, sample, bet, price);
        machine.PrintSampling();
        if (machine is not WeighedReels reels) return machine.samplingResults;

        var sampled = machine.samplingResults;
        reels.CalcAndPrintRTP(print: true);
        return sampled + machine.samplingResults;
    }

    MachineSample PlayPart(int part)
    {
        var count = spins / Parts + (part < spins % Parts ? 1 : 0);
        return Play(count, seed * (ulong)Parts + (ulong)part);
    }

    MachineSample Play(long count, ulong partSeed) => player is { } kind ? PlayVisits(kind, count, partSeed) : PlayAlone(count, partSeed);

    MachineSample PlayVisits(PlayerKind kind, long count, ulong partSeed)
    {
        var sample = new MachineSample();
        var visits = new PlayerVisits(sampled, kind, variant, sample);
        for (var visit = 0UL; count > 0; visit++) count -= visits.Play(count, partSeed + visit * 1_000_003);
        return sample;
    }

    MachineSample PlayAlone(long count, ulong partSeed)
    {
        using var world = new World();
        var machine = CreateAlone(partSeed);
        machine.keepsAccount = false;
        var sample = new MachineSample();
        var (bet, price) = (SlotsEngine.betLevelSelection, machine.currentPlayPrice);
        for (var i = 0L; i < count; i++) PlaySequence(machine, sample, bet, price);
        return sample;
    }

    SlotMachine CreateAlone(ulong partSeed)
    {
        GameVariant.Choose(variant);
        Economy.setLevel(1);
        SlotsEngine.Instance.AdjustBetLevel(Economy.getBet(0));
        RandomSet.Seed(partSeed);
        var machine = sampled.Create();
        machine.sampling = true;
        return machine;
    }

    /// <summary>A paid spin and every spin that it leads to.</summary>
    static void PlaySequence(SlotMachine machine, MachineSample sample, decimal bet, decimal price)
    {
        machine.InsertToken(SpinType.NORMAL, bet, 1);
        var won = 0m;
        var first = true;

        do
        {
            machine.RunSampledSpin();
            if (machine.finalCreditPayout != 0) won += machine.finalCreditPayout;
            if (first) sample.CountPaidSpin(machine);
            first = false;
        }
        while (machine.NextToken() != SpinType.NONE);

        sample.CountSequence(won, price);
    }
}
