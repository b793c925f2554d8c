using System.Globalization;

namespace Brightwin;

/// <summary>Counts what the machine pays while it is sampled, and has it reported.</summary>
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

    /// <summary>Where <see cref="OpenSamplingFile"/> writes what the reels promised; null for nowhere.</summary>
    public string? samplingFilePath { get; set; }

    SamplingTable samplingFile => field ??= new(this);

    PayoutBreakdown payoutBreakdown => field ??= new(this);

    protected MachineReport report => field ??= new(this);

    /// <summary>Text of the last report.</summary>
    public string samplingResults { get; protected set; } = "No sample run yet";

    /// <summary>The last measured return.</summary>
    public string samplingResultRTP { get; protected set; } = "";

    /// <summary>What the report calls the machine.</summary>
    protected internal virtual string sampledName => type.ToString();

    /// <summary>What the last payout was made of.</summary>
    public string debugBreakdown { get; set; } = "";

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

        if (spinType == SpinType.NORMAL && samplingFile.IsOpen) samplingFile.EndSpin();
        sampleStatistics.Add(price, slotResults.Cells);
    }

    public virtual void ResetSampling()
    {
        sampleSpend = 0;
        sampleMG.Clear();
        sampleMG_Respin.Clear();
        sampleFG.Clear();
        sampleFG_Respin.Clear();
        sampleStatistics.Clear();
        samplingFile.Clear();
    }

    public virtual void PrintSampling()
    {
        var total = sampleMG.Total + sampleMG_Respin.Total + sampleFG.Total + sampleFG_Respin.Total;
        samplingResultRTP = perc(total, sampleSpend);
        samplingResults = report.WithSteering(ReturnReport());
        Log.Warn(samplingResults);
        Log.Warn(sampleStatistics.BandReport());
        Log.Warn(sampleStatistics.SymbolReport());
        CloseSamplingFile();
    }

    /// <summary>Where the return comes from; a machine with counters of its own tells it by those.</summary>
    protected virtual string ReturnReport() => report.Plain();

    public virtual void OpenSamplingFile() => samplingFile.Open(samplingFilePath);

    protected internal virtual void WriteSamplingFile(string format, object[] args) => samplingFile.Write(format, args);

    protected virtual void CloseSamplingFile() => samplingFile.Close();

    protected internal virtual void ConstructBreakdown() => debugBreakdown = payoutBreakdown.PartsOfPayout();

    /// <summary>For staff: writes the board with its wins and what they pay, in bet levels, into the log.</summary>
    public virtual void PrintWin() => Log.Warn(payoutBreakdown.Board());

    /// <summary>A ratio in reports; it divides by at least 1.</summary>
    protected internal static string div(decimal top, decimal bottom, int places) =>
        Math.Round(top / Math.Max(bottom, 1), places).ToString(CultureInfo.InvariantCulture);

    protected internal static string perc(decimal top, decimal bottom) => div(100 * top, bottom, 2) + "%";

    protected static string outof(decimal top, decimal bottom) => $"{perc(top, bottom)} ({top} / {bottom})";
}
