using System.Globalization;

namespace Brightwin;

/// <summary>Counts what the machine pays while it is sampled.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Payouts are logged, and outcome control keeps out.</summary>
    public bool sampling { get; set; }

    /// <summary>Whether a sample feeds the counters of the machine's report.</summary>
    public bool keepsAccount { get; set; } = true;

    public bool sampleWithFTUX { get; set; }

    public bool sampleWithNegRNG { get; set; }

    /// <summary>Price of the sampled main-game spins.</summary>
    public decimal sampleSpend { get; set; }

    public SpinSample sampleMG { get; } = new();

    public SpinSample sampleMG_Respin { get; } = new();

    public SpinSample sampleFG { get; } = new();

    /// <summary>Respins inside free spins; machines that have them count them.</summary>
    public SpinSample sampleFG_Respin { get; } = new();

    /// <summary>Where the present free spin is counted.</summary>
    protected virtual SpinSample sampleOfFreeSpin => sampleFG;

    /// <summary>Whether the present spin is counted as a trigger of the second feature.</summary>
    protected virtual bool startsSampledFeature => minigameFeatureTriggered;

    /// <summary>What a sampled spin has cost.</summary>
    protected virtual decimal sampledPrice => spinBetLevel * betBaseMult;

    /// <summary>Whether the present free spin is counted as a trigger of more.</summary>
    protected virtual bool retriggersSampledFreespins => Triggers(numFreespinSymbols, freespinSymbolsToTrigger);

    public SampleStatistics sampleStatistics => field ??= new(this, symbols);

    /// <summary>Of the present paid spin what was promised before every reel, then the payout; filled while a sampling file is open.</summary>
    protected readonly List<string> sampleAntData = [];

    /// <summary>The player's own waiting spins during a sample, the next one first.</summary>
    Token[] setAside = [];

    /// <summary>Sets the player's waiting spins and stored state aside; the end of the sample brings both back.</summary>
    public void BeginSample()
    {
        if (sampling) return;
        StoreState();
        setAside = [.. tokens];
        tokens.Clear();
        sampling = true;
        OnSampleBegun();
    }

    public void EndSample()
    {
        if (!sampling) return;
        sampling = sampleWithFTUX = sampleWithNegRNG = false;
        CloseSamplingFile();
        tokens.Clear();
        foreach (var token in Enumerable.Reverse(setAside)) tokens.Push(token);
        LoadState();
        OnSampleEnded();
    }

    /// <summary>Sets aside what the player has reached during this visit and what isn't stored, such as a streak.</summary>
    protected virtual void OnSampleBegun() { }

    protected virtual void OnSampleEnded() { }

    /// <summary>Plays the next waiting spin without reels, player and credits.</summary>
    public void RunSampledSpin()
    {
        RunMachineReelsSpinning();
        RunMachineReelsStopped();
        ChooseForPlayer();
        RunMachinePayout();
        ChooseForPlayer();
    }

    protected virtual void LogSample()
    {
        if (spinType == SpinType.TOURNAMENT) return;

        var price = sampledPrice;
        var feature = (minigameCreditValue + minigameHitCreditValue) * creditWinningsMult;

        if (spinType == SpinType.FREESPIN)
        {
            sampleOfFreeSpin.Add(finalCreditPayout, feature, retriggersSampledFreespins, startsSampledFeature);
        }
        else
        {
            var sample = spinType == SpinType.RESPIN ? sampleMG_Respin : sampleMG;
            sample.Add(finalCreditPayout, feature, freespinFeatureTriggered, startsSampledFeature);
            if (spinType != SpinType.RESPIN) sampleSpend += price;
        }

        if (spinType == SpinType.NORMAL && samplingFile is not null) EndAnticipation();
        sampleStatistics.Add(price, slotResults.Cells);
    }

    void RecordAnticipation(decimal promised) =>
        sampleAntData.Add(promised == 0 ? "0" : div(promised, currentPlayPrice, 1));

    void EndAnticipation()
    {
        sampleAntData.Add(div(finalCreditPayout, currentPlayPrice, 1));
        WriteAnticipation([.. sampleAntData]);
        sampleAntData.Clear();
    }

    public virtual void ResetSampling()
    {
        sampleSpend = 0;
        sampleMG.Clear();
        sampleMG_Respin.Clear();
        sampleFG.Clear();
        sampleFG_Respin.Clear();
        sampleStatistics.Clear();
        sampleAntData.Clear();
    }

    /// <summary>A ratio in reports; it divides by at least 1.</summary>
    protected internal static string div(decimal top, decimal bottom, int places) =>
        Math.Round(top / Math.Max(bottom, 1), places).ToString(CultureInfo.InvariantCulture);

    protected static string perc(decimal top, decimal bottom) => div(100 * top, bottom, 2) + "%";

    protected static string outof(decimal top, decimal bottom) => $"{perc(top, bottom)} ({top} / {bottom})";
}
