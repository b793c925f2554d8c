/*
 * Splits what a sample has paid into lines with bonus symbols, collections, prize picks and
 * express bonuses. LogSample adds the values of one finished spin to the counters, and
 * ReturnReport sets them against the spend and the number of spins. Jackpot hits are the
 * exception: awardBonusOrJackpot counts them at the moment of the award, whichever feature it
 * comes from.
 */
namespace Brightwin.Machines;

/// <summary>Its sampling report, which tells its three features apart.</summary>
public sealed partial class ZuveRizudozaroSlotMachine
{
    int sample_CollectGoldTrigs, sample_CollectSilverTrigs, sample_PrizePickTrigs, sample_ExpressTrigs, sample_MajorJackpotHits, sample_GrandJackpotHits;
    decimal sample_CollectWin, sample_PrizePickWin, sample_ExpressWin;

    /// <summary>What lines and bonus symbols have paid in the main game and in free spins.</summary>
    decimal sampleMG_Win, sampleFG_Win;

    public override void ResetSampling()
    {
        base.ResetSampling();
        // The jackpot counters also go up in spins outside a sample, so without this those hits
        // would show in the next report.
        sample_CollectGoldTrigs = sample_CollectSilverTrigs = sample_PrizePickTrigs = sample_ExpressTrigs = sample_MajorJackpotHits = sample_GrandJackpotHits = 0;
        sample_CollectWin = sample_PrizePickWin = sample_ExpressWin = sampleMG_Win = sampleFG_Win = 0;
    }

    protected override void LogSample()
    {
        base.LogSample();
        // one of six coins has become the star by now
        if (collectFeatureStart && numScatterSymbols >= minigameSymbolsToTrigger - 1) sample_CollectSilverTrigs++;
        else if (collectFeatureStart) sample_CollectGoldTrigs++;
        // Collections are counted before this exit because the spin that starts one may pay
        // nothing yet: ActuateResults adds the total only when the feature ends.
        if (finalCreditPayout == 0) return;

        if (minigameCreditValue > 0) sample_PrizePickTrigs++;
        if (minigameHitCreditValue > 0) sample_ExpressTrigs++;
        // This is 0 until the spin that ends a collection, which has the whole total, so the
        // respins before it add nothing twice.
        sample_CollectWin += scatterCreditValue;
        sample_PrizePickWin += minigameCreditValue;
        sample_ExpressWin += minigameHitCreditValue;

        // A payout of 500 with 300 collected and 120 picked leaves 80 for lines and bonus symbols.
        // Respins fall to the main game below, but they tally no lines.
        var rest = finalCreditPayout - scatterCreditValue - minigameCreditValue - minigameHitCreditValue;
        if (spinType == SpinType.FREESPIN) sampleFG_Win += rest;
        else sampleMG_Win += rest;
    }

    protected override string ReturnReport()
    {
        var (spins, collects) = (sampleMG.Spins, sample_CollectSilverTrigs + sample_CollectGoldTrigs);
        // The first five shares have the same divisor and LogSample gives each part of a payout to
        // one of them, so together they make up the whole return.
        return report.Head() + $"""
                    MG             :  {perc(sampleMG_Win, sampleSpend)}
                    collect feat   :  {perc(sample_CollectWin, sampleSpend)}
                    prize pick feat:  {perc(sample_PrizePickWin, sampleSpend)}
                    express feat   :  {perc(sample_ExpressWin, sampleSpend)}
                    FG             :  {perc(sampleFG_Win, sampleSpend)}

                Main Game
                    hitrate        :  {perc(sampleMG.Hits, spins)}, every {div(spins, sampleMG.Hits, 2)}
                    FG trig rate   :  every {div(spins, sampleMG.PriTrigs, 2)}
                    express trig rate:  every {div(spins, sample_ExpressTrigs, 2)}

                Collect Feature
                    trig rate      :  {perc(collects, spins)}, every {div(spins, collects, 2)}
                    gold trig rate :  {perc(sample_CollectGoldTrigs, collects)}
                    avg spins per  :  {div(sampleMG_Respin.Spins, collects, 2)}
                    prize pick rate:  {perc(sample_PrizePickTrigs, collects)}

                Free Game
                    hitrate        :  {perc(sampleFG.Hits, sampleFG.Spins)}, every {div(sampleFG.Spins, sampleFG.Hits, 2)}
                    retrig rate    :  every {div(sampleFG.Spins, sampleFG.PriTrigs, 2)}

                Jackpots
                    major hits     :  {sample_MajorJackpotHits}, every {div(spins, sample_MajorJackpotHits, 2)}
                    grand hits     :  {sample_GrandJackpotHits}, every {div(spins, sample_GrandJackpotHits, 2)}

            """;
    }
}
