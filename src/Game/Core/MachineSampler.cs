using System.Diagnostics;

namespace Brightwin;

/// <summary>
/// Plays a machine without a screen on all cores. Each part of the sample has a game of its own, so no player is
/// touched, and the same seed gives the same result on any number of cores.
/// </summary>
public sealed class MachineSampler(MachineType type, long spins, ulong seed, bool natural)
{
    const int parts = 64;

    public MachineSample Run()
    {
        if (Classes.Find(SlotMachine.ClassNameOf(type)) is null) throw new ArgumentException($"There is no machine {type}.");

        using var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;

        var samples = new MachineSample[parts];
        Parallel.For(0, parts, part => samples[part] = PlayPart(part));

        process.Refresh();
        var total = samples.Aggregate((all, one) => all + one);
        return total with { ProcessorSeconds = (process.TotalProcessorTime - before).TotalSeconds };
    }

    MachineSample PlayPart(int part)
    {
        using var world = new World();
        RandomSet.Seed(seed * parts + (ulong)part);
        var machine = SlotMachine.CreateMachine(type);
        machine.sampling = natural;

        var sample = new MachineSample();
        var count = spins / parts + (part < spins % parts ? 1 : 0);
        for (var i = 0L; i < count; i++) PlaySequence(machine, sample);
        return sample;
    }

    /// <summary>A paid spin and every spin that it leads to.</summary>
    void PlaySequence(SlotMachine machine, MachineSample sample)
    {
        machine.InsertToken(SpinType.NORMAL, SlotsEngine.betLevelSelection, 1);
        var won = 0m;
        var first = true;

        do
        {
            PlaySpin(machine);
            won += machine.finalCreditPayout;
            if (first) sample.CountPaidSpin(machine);
            first = false;
        }
        while (machine.NextToken() != SpinType.NONE);

        sample.CountSequence(won, machine.currentPlayPrice);
    }

    void PlaySpin(SlotMachine machine)
    {
        machine.RunMachineReelsSpinning();

        if (!natural && machine.spinType == SpinType.NORMAL && machine.supportsJackpot)
        {
            machine.jackpotHit = false;
            machine.RunJackpotSystem();
        }

        machine.RunMachineReelsStopped();
        machine.RunMachinePayout();
    }
}
