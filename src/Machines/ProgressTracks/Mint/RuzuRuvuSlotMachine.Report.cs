/*
 * Gathers the payouts of simulated spins by wild pattern and by feature, and writes them up as
 * shares and averages. While sampling, RunMachinePayout calls BuyWhileSampling after each paid
 * spin, so features come up without a player. LogSample files the payout of a spin under the set
 * or feature it was played with, and ReturnReport reads those sums. ResetSampling has to clear
 * every array that LogSample fills, or old spins would count in the next report.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>A sample buys its features itself, and tells their returns apart.</summary>
public sealed partial class RuzuRuvuSlotMachine
{
    readonly SpinSample[] sampleMGWilds = SpinSample.Several(MainGameSets), sample_Feature3 = SpinSample.Several(3);
    /// <summary>
    /// Has a place for each value of the enum, None included, so a feature's number serves as index
    /// without an offset.
    /// </summary>
    readonly SpinSample[] sampleFeatures = SpinSample.Several(Enum.GetValues<FGFeature>().Length);

    bool sampling_low_cost = true;

    /// <summary>Follows one path up to its finale, then the other.</summary>
    void BuyWhileSampling()
    {
        var path = sampling_low_cost ? lowPath : highPath;
        // Completed falls back to 0 with the purchase of a finale, which is the moment to change
        // paths. The purchase is tested first, because a path that can't yet afford its first
        // feature also stands at 0.
        if (ActivateFeature(path) && path.Completed == 0) sampling_low_cost = !sampling_low_cost;
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType == SpinType.NORMAL) Count(sampleMGWilds[wildReelsIndex]);
        if (spinType != SpinType.FREESPIN) return;
        Count(sampleFeatures[(int)activeFeature]);
        // The finale's sets are numbered from FirstSetOfThree but their samples from 0. The roller
        // must therefore stay within three sets from there, or the index runs out of range.
        if (activeFeature == FGFeature.HighCostFinale) Count(sample_Feature3[wildReelsIndex - FirstSetOfThree]);

        void Count(SpinSample sample) => sample.Add(finalCreditPayout, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGWilds.Concat(sampleFeatures).Concat(sample_Feature3)) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        Share("        MG total       :  ", sampleMG);
        for (var set = 0; set < MainGameSets; set++) Share($"            {Pattern(set)}      :  ", sampleMGWilds[set]);
        Share("        feature reels1 :  ", Of(FGFeature.LowCost));
        Share("        feature reels2L:  ", Of(FGFeature.LowCostFinale));
        Share("        feature reels2H:  ", Of(FGFeature.HighCost));
        Share("        feature reels3 :  ", Of(FGFeature.HighCostFinale));
        for (var i = 0; i < sample_Feature3.Length; i++) Share($"            {Pattern(FirstSetOfThree + i)}      :  ", sample_Feature3[i]);

        AveragesBySet("\n    Main Game\n", sampleMGWilds, 0);
        Average("    Feature Reels 1\n", Of(FGFeature.LowCost));
        Average("    Feature Reels 2 (Low Feature Finale)\n", Of(FGFeature.LowCostFinale));
        Average("    Feature Reels 2 (High Feature)\n", Of(FGFeature.HighCost));
        if (Of(FGFeature.HighCostFinale).Win > 0) AveragesBySet("    Feature Reels 3\n", sample_Feature3, FirstSetOfThree);
        return text.ToString();

        SpinSample Of(FGFeature feature) => sampleFeatures[(int)feature];

        // Every share has the whole spend as its divisor, features included, so the lines can be
        // compared directly.
        void Share(string label, SpinSample sample) => text.Append($"{label}{perc(sample.Win, sampleSpend)}\n");

        void Average(string heading, SpinSample sample)
        {
            if (sample.Win > 0) text.Append($"{heading}        avg pay        :  {report.BetsPerSpin(sample)}\n");
        }

        void AveragesBySet(string heading, SpinSample[] samples, int firstSet)
        {
            text.Append(heading);
            for (var i = 0; i < samples.Length; i++) text.Append($"        {Pattern(firstSet + i)} avg pay  :  {report.BetsPerSpin(samples[i])}\n");
        }
    }

    /// <summary>
    /// Writes reel 0 first: a set with wilds on reels 0 and 2 reads "w-w--".
    /// </summary>
    static string Pattern(int set) => string.Concat(Enumerable.Range(0, Reels).Select(reel => IsWildIn(set, reel) ? 'w' : '-'));
}
