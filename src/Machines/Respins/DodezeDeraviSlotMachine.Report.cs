using System.Text;

namespace Brightwin.Machines;

/// <summary>Its sampling report, which tells the respins apart by the secret value of the spin that started them.</summary>
public sealed partial class DodezeDeraviSlotMachine
{
    /// <summary>Any other value, the highest symbol, and no secret symbols at all.</summary>
    readonly string[] secretKinds = ["w/~A ", "w/A  ", "w/~ms"];

    /// <summary>For each of those the features that were started, as SecTrigs, and what they have won.</summary>
    readonly SpinSample[] mainRespins = SpinSample.Several(3), freeRespins = SpinSample.Several(3);

    decimal sampledMultipliers;

    /// <summary>A respin that brings the count back to three passes for an ordinary free spin.</summary>
    protected override SpinSample sampleOfFreeSpin => respinFeatureSpins is >= 0 and < Respins ? sampleFG_Respin : sampleFG;

    public override void ResetSampling()
    {
        base.ResetSampling();
        sampledMultipliers = 0;
        foreach (var sample in mainRespins.Concat(freeRespins)) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        var isFree = spinType == SpinType.FREESPIN;
        if (isFree && sampleOfFreeSpin == sampleFG) sampledMultipliers += creditWinningsMult;
        if (!isInRespins) return;

        var kind = mysterySymbolValue switch { SYMBOL_HIGH => 1, "" => 2, _ => 0 };
        (isFree ? freeRespins : mainRespins)[kind].Add(finalCreditPayout, 0, primary: false, minigameFeatureTriggered);
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        text.Append($"        MG             :  {perc(sampleMG.Win, sampleSpend)}\n");
        AddShares(text, "respin", mainRespins);
        if (sampleFG.Win > 0) text.Append($"        FG             :  {perc(sampleFG.Win, sampleSpend)}\n");
        AddShares(text, "FG respin", freeRespins);

        text.Append("\n    Main Game\n");
        if (sampleMG.PriTrigs > 0) text.Append($"        FG trig rate   :  every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}\n");
        AddRespinRates(text, sampleMG, mainRespins);
        if (sampleFG.Spins == 0) return text.ToString();

        text.Append("    Free Game\n");
        text.Append($"        avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n");
        text.Append($"        avg mult       :  {div(sampledMultipliers, sampleFG.Spins, 2)}\n");
        AddRespinRates(text, sampleFG, freeRespins);
        return text.ToString();
    }

    void AddShares(StringBuilder text, string label, SpinSample[] respins)
    {
        foreach (var (kind, sample) in secretKinds.Zip(respins))
            if (sample.Win > 0)
                text.Append($"        {label + " " + kind,-15}:  {perc(sample.Win, sampleSpend)}\n");
    }

    void AddRespinRates(StringBuilder text, SpinSample spins, SpinSample[] respins)
    {
        if (spins.SecTrigs > 0) text.Append($"        respn trig rate:  every {div(spins.Spins, spins.SecTrigs, 2)}\n");

        foreach (var (kind, sample) in secretKinds.Zip(respins))
            if (sample.SecTrigs > 0)
                text.Append($"          avg pay {kind}:  {perc(sample.Win / sample.SecTrigs, currentPlayPrice)}\n");
    }
}
