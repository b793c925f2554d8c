using System.Text;

namespace Brightwin.Machines;

/// <summary>Fifty lines; all magic cells of a spin become one symbol, and the player chooses how they clump on the strips.</summary>
public sealed partial class VolatilitySliderSlotMachine : MysteryStacksSlotMachine
{
    public const int Setpoints = 5;

    const int FreeSpinStrips = Setpoints;

    /// <summary>For each strip set and each magic symbol.</summary>
    readonly SpinSample[][] sampleReelsetThenSymbol = [.. Enumerable.Range(0, Setpoints + 1).Select(_ => SpinSample.Several(10))];

    int stackRollResult;
    int samplingReelset = -1;

    [Stored("volatility_setpoint")] int chosenSetpoint;

    /// <summary>The player may move the slider while the reels turn: the spin that comes back after the program was killed keeps its own.</summary>
    [Remembered] int setpointOfSpin;

    /// <summary>Strip set of the coming paid spins, as the player has chosen it: 0 has the tallest stacks.</summary>
    public int volatilitySetpoint => Math.Clamp(chosenSetpoint, 0, Setpoints - 1);

    public string currentMagicSymbol { get; private set; } = "01";

    /// <summary>False while the reels turn.</summary>
    public bool magicSymbolsFlipped { get; private set; } = true;

    protected override bool isCovered => !magicSymbolsFlipped;

    /// <summary>No wild lands on the first reel, so those alone never pay.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_WILD ? [] : base.PayRowsOf(key);

    protected override bool coversWholeStack => true;

    public void SetVolatilityLevel(int level) => chosenSetpoint = level;

    protected override string MysterySymbolOf(int reel) => currentMagicSymbol;

    /// <summary>The blurred reels show tiles in the rows in which some will land.</summary>
    public override string GetBlurSymbol(int reel, int row) =>
        isCovered && row < numberOfRows && flippingSymbols[reel, row] ? SYMBOL_MYSTERY : base.GetBlurSymbol(reel, row);

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    public override void RunMachineReelsSpinning()
    {
        setpointOfSpin = volatilitySetpoint;
        base.RunMachineReelsSpinning();
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        magicSymbolsFlipped = false;

        var isFree = spinType == SpinType.FREESPIN;
        currentReelData = isFree ? FreeSpinStrips : setpointOfSpin;
        stackRollResult = (isFree ? stackRollerFree : stackRollerMain).roll();
        currentMagicSymbol = stackRollSymbols[stackRollResult];

        // one sample measures all setpoints
        if (sampling && isMainSpin) currentReelData = samplingReelset = (samplingReelset + 1) % Setpoints;
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinsGained > 0) freespinsGained = 12;
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        magicSymbolsFlipped = true;
    }

    public override void AddFreespinScatter() { }

    public override void AddMinigameScatter() { }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleReelsetThenSymbol.SelectMany(set => set)) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        sampleReelsetThenSymbol[currentReelData][stackRollResult].Add(finalCreditPayout, 0, freespinsGained > 0, false);
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        for (var set = 0; set < Setpoints; set++) AddStripSet(text, $"MG {set}     ", set, sampleSpend / Setpoints);
        AddStripSet(text, "FG             ", FreeSpinStrips, sampleSpend);
        return text.Append($"            avg # spins  :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n").ToString();
    }

    void AddStripSet(StringBuilder text, string label, int set, decimal spend)
    {
        var samples = sampleReelsetThenSymbol[set];
        text.Append($"        {label}:  {perc(samples.Sum(sample => sample.Win), spend)}\n");

        foreach (var (symbol, sample) in stackRollSymbols.Zip(samples))
            if (sample.Spins > 0)
                text.Append($"            {symbol}    : {perc(sample.Win, spend)}   avg {report.BetsPerSpin(sample)}\n");
    }
}
