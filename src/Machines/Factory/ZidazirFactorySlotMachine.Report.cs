/*
 * Fills the same timesHit and totalPay of each combination in two ways. LogSample adds up what
 * played spins paid, in credits, for ReturnReport; CalcAndPrintRTP overwrites them with exact
 * counts over all boards, in bets, for CalculationReport. The two must not be mixed, so
 * ResetSampling has to clear the fields before sampling follows a calculation.
 */
namespace Brightwin.Machines;

/// <summary>What a factory game pays, as sampled and as worked out from its reels.</summary>
public sealed partial class ZidazirFactorySlotMachine : WeighedReels
{
    /// <summary>Of the calculated return: the boards of a cycle, those that win, and what they pay in bets.</summary>
    public int totalCycle { get; private set; } = 1;

    public int totalHitCycle { get; private set; }

    /// <summary>
    /// The pay of the whole cycle, not a ratio; the report divides it by totalCycle.
    /// </summary>
    public decimal totalRTP { get; private set; }

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType == SpinType.TOURNAMENT) return;

        for (var line = 0; line < linePayouts.Length; line++)
        {
            // A combination that pays nothing is still counted as a hit, with 0 added to its pay.
            if (linePayouts[line] is not { } won) continue;
            won.timesHit++;
            won.totalPay += lineCreditValues[line];
        }
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // multTimesHit is left alone, since sampling doesn't use it and CountHits sets it anew.
        foreach (var combination in zidazirPayouts) (combination.timesHit, combination.totalPay) = (0, 0);
    }

    protected override string ReturnReport() => string.Concat(
    [
        base.ReturnReport(),
        MachineReport.FirstPlayRemark,
        "\n|$|$|$|  Payout breakdown  |$|$|$|\n",
        .. zidazirPayouts.Select(BreakdownOf),
        "\n",
        .. StripLines,
    ]);

    IEnumerable<string> StripLines => reelsData.Select(strip => "{ " + string.Concat(strip.Select(code => $"\"{code}\",")) + " }\n");

    string BreakdownOf(ZidazirPayout won) => FormattableString.Invariant(
        $"      {won.description} ({won.value})  -  {perc(won.totalPay, sampleSpend)} rtp     every {div(sampleMG.Spins, won.timesHit, 2)}\n");

    public void CalcAndPrintRTP(bool print)
    {
        CountHits();
        // Multiplies the stops of the first strip set, such as 49 * 45 * 30 = 66150; the product
        // has to fit an int.
        totalCycle = zidazirReels.Take(numberOfReels).Aggregate(1, (cycle, reel) => cycle * reel.totalCount);
        totalHitCycle = zidazirPayouts.Sum(combination => combination.timesHit);
        // Every line has the same odds, so the pay of one is multiplied by their number, then
        // divided by the bet.
        totalRTP = zidazirPayouts.Sum(combination => combination.totalPay) * numberOfLines / betBaseMult;
        if (!print) return;

        samplingResults = CalculationReport();
        Log.Warn(samplingResults);
    }

    /// <summary>Counts the boards of a cycle that each combination takes, less those that an earlier and narrower one takes before it.</summary>
    void CountHits()
    {
        // For 7 7 X in ZuvuRedovoVeveGame the reels give 7 * 7 * 17 = 833 boards, or 7 * 7 * 37 =
        // 1813 with multipliers. The five wi wi entries before it take 17 and 37 of these, which
        // leaves 816 and 1776, and a pay of 7 * 1776 = 12432.
        foreach (var (index, combination) in zidazirPayouts.Index())
        {
            combination.timesHit = combination.multTimesHit = 1;

            foreach (var (reel, mask) in combination.pattern.Index())
            {
                var taken = zidazirSymbols.Where(symbol => (symbol.bit & mask) != 0).ToList();
                combination.timesHit *= taken.Sum(zidazirReels[reel].count);
                combination.multTimesHit *= (int)Math.Round(taken.Sum(symbol => zidazirReels[reel].count(symbol) * symbol.multiplier));
            }

            // Earlier counts are already reduced, so nested combinations aren't subtracted twice.
            // The result is exact where any boards shared with a combination that isn't nested
            // went to a narrower one before both.
            foreach (var earlier in zidazirPayouts.Take(index).Where(earlier => IsWithin(earlier, combination)))
            {
                combination.timesHit -= earlier.timesHit;
                combination.multTimesHit -= earlier.multTimesHit;
            }

            combination.totalPay = combination.value * (combination.useMultiplier ? combination.multTimesHit : combination.timesHit);
        }
    }

    /// <summary>
    /// True if, on each reel, the wide mask has all bits of the narrow one, as Bars | Wilds has
    /// those of Bar3 | Wilds.
    /// </summary>
    static bool IsWithin(ZidazirPayout narrow, ZidazirPayout wide) =>
        narrow.pattern.Zip(wide.pattern).All(masks => (masks.First & masks.Second) == masks.First);

    string CalculationReport() => string.Concat(
    [
        $"]>]>]>  PARS sheet calc - {mode}({type})  <[<[<[\n",
        $"    cycle: {totalCycle}\n",
        $"    hits: {totalHitCycle}\n",
        $"    hitrate: {perc(totalHitCycle, totalCycle)} (every {div(totalCycle, totalHitCycle, 2)})\n",
        FormattableString.Invariant($"    total pay: {totalRTP}\n"),
        $"    RTP: {perc(totalRTP, totalCycle)}\n",
        "\n",
        .. zidazirPayouts.Select(CalculationOf),
        "\n",
        .. StripLines,
    ]);

    string CalculationOf(ZidazirPayout combination) => FormattableString.Invariant(
        $"      {combination.description} ({combination.value})  -  hits: {combination.timesHit}   rtp: {perc(combination.totalPay, totalCycle)}    every {div(totalCycle, combination.timesHit, 2)}\n");
}
