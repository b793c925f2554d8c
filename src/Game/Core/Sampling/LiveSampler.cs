using System.Collections;

namespace Brightwin;

/// <summary>Measures the current machine while the game runs: spins without reels and without credits. They change it, so it must be one that no player plays.</summary>
public sealed class LiveSampler(SlotsEngine engine)
{
    SlotMachine machine => engine.machine;

    /// <summary>Share of the sample that is done.</summary>
    public float samplerProgress { get; private set; }

    /// <summary>Ends the running sample after the spin in progress.</summary>
    public bool cancelSampler { get; set; }

    /// <param name="sampleFTUX">Draws like for a new player.</param>
    /// <param name="sampleNegRNG">Draws like for a very rich player.</param>
    public void SampleSpins(int count, bool sampleFTUX, bool sampleNegRNG, Action? onUpdateAction = null, Action? onCompleteAction = null)
    {
        cancelSampler = false;
        engine.StartRoutine(SamplingSpins(machine, count, sampleFTUX, sampleNegRNG, onUpdateAction, onCompleteAction));
    }

    /// <summary>Plays sets of spins at once, unless it is called off; logs and answers what each returned, in percent.</summary>
    public string SampleVolatility(int spinCount, int numSamples, Func<bool>? isCancelled = null)
    {
        machine.sampling = true;
        engine.SetState(SlotsEngine.State.SPINNING);
        var returns = Enumerable.Range(0, numSamples).TakeWhile(_ => isCancelled?.Invoke() != true).Select(_ => SampleSet(spinCount)).ToArray();
        var report = $"+#+#+#  Sampled {returns.Length} sets of {spinCount} Spins in {machine.type} #+#+#+\n[{string.Join(',', returns.Select(StoredText.Of))}]";
        Log.Warn(report);
        engine.ClearState(SlotsEngine.State.SPINNING);
        machine.sampling = false;
        return report;
    }

    IEnumerator SamplingSpins(SlotMachine sampled, int count, bool sampleFTUX, bool sampleNegRNG, Action? onUpdate, Action? onComplete)
    {
        (sampled.sampling, sampled.sampleWithFTUX, sampled.sampleWithNegRNG) = (true, sampleFTUX, sampleNegRNG);
        sampled.OpenSamplingFile();
        engine.SetState(SlotsEngine.State.SPINNING);
        var period = Math.Max(count / 10_000, 100);
        var left = count;

        try
        {
            // another machine ends the sample of this one: its spins are real
            while ((left > 0 || sampled.NextToken() != SpinType.NONE) && !cancelSampler && sampled == machine)
            {
                if (SampleSpin(sampled)) left--;
                if (left % period != 0) continue;
                samplerProgress = 1 - (float)left / Math.Max(count, 1);
                onUpdate?.Invoke();
                yield return null;
            }

            sampled.PrintSampling();
        }
        finally
        {
            if (sampled == machine) engine.ClearState(SlotsEngine.State.SPINNING);
            sampled.sampling = sampled.sampleWithFTUX = sampled.sampleWithNegRNG = false;
        }

        onComplete?.Invoke();
    }

    /// <summary>Plays the next spin, a paid one when none waits; true when it was paid.</summary>
    static bool SampleSpin(SlotMachine sampled)
    {
        var paid = sampled.NextToken() == SpinType.NONE;
        if (paid) sampled.InsertToken(SpinType.NORMAL, SlotsEngine.betLevelSelection, 1);
        sampled.RunSampledSpin();
        return paid;
    }

    decimal SampleSet(int spins)
    {
        machine.ResetSampling();
        while (spins > 0 || machine.NextToken() != SpinType.NONE)
            if (SampleSpin(machine)) spins--;

        var won = machine.sampleMG.Total + machine.sampleMG_Respin.Total + machine.sampleFG.Total + machine.sampleFG_Respin.Total;
        return machine.sampleSpend == 0 ? 0 : Math.Round(won / machine.sampleSpend * 100, 1);
    }
}
