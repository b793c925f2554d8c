/*
 * Runs a slot of five reels and three rows that draws one of several strip sets for each spin.
 * PrepMachine picks the set and, outside free spins, clears the terms of the last round;
 * TallyFreespinFeature then checks whether the three middle reels are full of bonus symbols. If
 * so, ActuateResults has ActuatePyramidResults draw the prize, the number of spins and the
 * multiplier, which the free spins that follow read back from the shared properties.
 * Pyramid2SlotMachine changes the game by overriding that draw and replacing strips. Statistics
 * are kept by strip set, so the set's index also picks the sample.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Twenty-five lines on changing strips; three middle reels full of bonus symbols bring a prize, free spins and a multiplier.</summary>
public class PyramidSlotMachine : SlotMachine
{
    /// <summary>
    /// Sets 0 to 2 serve paid spins and 3 and 4 free spins. The rollers, the strips and the samples
    /// all rely on this split.
    /// </summary>
    const int MainGameSets = 3, AllSets = 5, FirstBonusReel = 1, LastBonusReel = 3;

    readonly RandomSet reelsetRoller = Odds.Of((0, 20), (1, 62), (2, 18));
    readonly RandomSet freegameReelsetRoller = Odds.Of((3, 25), (4, 75));
    /// <summary>
    /// The weights add up to 100, and the mean is 1.4.
    /// </summary>
    readonly RandomSet freegamePrizeMultRoller = Odds.Of((1, 85), (2, 4), (3, 4), (4, 3), (5, 3), (8, 1));
    /// <summary>
    /// On average 5.99 spins, and with the mean multiplier of 1.51 drawn below, a round is worth
    /// about nine spins at 1x.
    /// </summary>
    readonly RandomSet freegameSpinsRoller = Odds.Of((5, 60), (7, 25), (8, 13), (10, 2));
    readonly RandomSet freegameMultRoller = Odds.Of((1, 60), (2, 33), (3, 5), (5, 2));

    /// <summary>By strip set; the prizes of the triggers count as the second feature.</summary>
    readonly SpinSample[] sampleSets = SpinSample.Several(AllSets);

    // most stops show little but stacks, and some a bonus that nobody has won
    public PyramidSlotMachine() => SetSlotResults([16, 20, 13, 17, 10]);

    public decimal freegamePrize { get; set; }

    /// <summary>
    /// Remembered along with the multiplier, since a round outlasts the spin that drew its terms.
    /// </summary>
    [field: Remembered] public int freegameSpins { get; set; }

    [field: Remembered] public int freegameMult { get; set; } = 1;

    public override decimal expectedRTP => 0.9348m;

    public override decimal freespinPrize => freegamePrize;

    public override int freespinPrizeMult => freegameMult;

    public override decimal shownMultiplier => freegameMult;

    protected override void InitMachineData()
    {
        type = MachineType.Pyramid;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.TwentyFive);

        // Three middle reels of three rows have nine cells, and no other reel carries bo, so a
        // count of nine means that all three are full.
        freespinSymbolsToTrigger = 9;
        minigameSymbolsToTrigger = 1;
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (3.5m, 6, 12);

        freespinSymbolInfo = "Trigger Freespins\n* 9 symbols on reels 2,3,4 to trigger\n* pick prize, mult, and # spins";
        minigameSymbolInfo = "";

        // The rows of wi and bo are zero: a board full of bonus symbols earns through the drawn
        // prize and the round, not through this table.
        payoutData = Pays(
            "02 03: 1 3 10 30",
            "04 05 06: 0 5 15 50",
            "07: 0 8 20 100",
            "08: 2 8 20 100",
            "09: 2 8 20 200",
            "10: 5 10 300 1000",
            "wi: 0 0 0 0",
            "bo: 0 0 0 0");

        // Five strips make a set, reel by reel, and x*n stands for a run of n. The free sets have
        // neither wi nor bo, so a free spin on them cannot fill the bonus reels again; the first
        // holds only 07 to 10, the second only 02 to 06.
        reelsData = Strips(
            "07 07 07 02 08 08 08 06 06 09 09 09 05 08 08 07 07 05 10*4 03 04",
            "10*4 06 06 bo*14 09 09 09 03 05 wi wi wi 08 08 08 04 02 07 07 07 04 03",
            "wi wi wi 10 10 10 bo*10 03 03 09 09 09 04 07 07 07 05 06 08 08 08 02",
            "08 08 08 04 bo*13 06 10 10 10 04 09 09 09 10 10 10 04 05 wi wi wi 07 07 07 03 02",
            "09 09 09 02 wi wi wi 06 05 10 10 10 04 08 08 08 03 05 07 07 07",
            "02 02 02 07 06 06 06 08 08 05 05 05 09 03 04 05 05 07 10 06 06 06 03 09 10",
            "06 06 06 02 10 bo*9 06 05 05 05 09 04 04 04 08 07 02 wi*4 03 03 03 07 02 09",
            "wi wi wi 03 03 03 bo*10 10 10 04 04 04 09 05 05 05 07 08 06 06 06 02",
            "06 06 06 bo*13 08 04*4 10 09 03 03 03 09 05 05 05 10 wi wi wi 02 02 02 07 07",
            "02 02 02 09 wi wi wi 10 05 06 06 06 08 04 04 04 07 05 03 03 03",
            "02 02 07 07 06 06 08 08 05 05 09 09 03 03 05 05 07 10 06 06 04 04 09 10",
            "06 10 bo*17 09 05 wi 04 08 02 02 07 03",
            "wi 03 bo*18 10 04 09 wi 02 05 07 06 08",
            "06 06 06 bo*17 08 04 09 02 10 07 05 03",
            "02 02 09 09 10 10 06 06 08 08 04 04 07 07 05 05 03 03",
            "07 07 07 08 08 08 07 09 09 09 07 07 10*4 09 08 08 08",
            "10*4 07 08 09 09 09 10 08 09 07 08 08 08 09 07 07 07 08 10 09 09 09 07 07 07 08 09 07 08 08 08 09 07 07 07 08 10 09 09 09 07 07 07 "
                + "08 09",
            "10 10 10 09 09 09 10 07 07 07 09 08 08 08 09 07 09 10 10 07 08 09 09 07 07 07 08 09 07 08 08 08 09 07 07",
            "08 08 08 10 10 10 09 09 09 10 10 10 07 07 07 09 09 08 08 08 09 07",
            "09 09 09 10 10 10 08 08 08 07 07 07 09 09 10 08 07 07 07 08",
            "02 02 02 03 03 03 06 04 04 04 02 02 05*4 06 03 03 03 06*5",
            "05*4 02 03 05 05 05 06 06 06 04*5 05 02 02 02 03 03 03",
            "06 06 06 05 05 05 06 02 02 02 04 03 03 03 05 04 04 06 06 03 04 04 04",
            "04 04 04 06 03 03 03 05 06 06 06 03 05 05 05 04 02 02 02 03 04 04 04",
            "04 04 04 05 02 02 02 06 05 05 05 03 06 06 06 05 03 03 03 04 05 05 05");
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        currentReelData = (spinType == SpinType.FREESPIN ? freegameReelsetRoller : reelsetRoller).roll();
        // Free spins must keep the terms drawn by their trigger. Any other spin starts from a
        // multiplier of 1, or the last round's would still be shown.
        if (spinType != SpinType.FREESPIN) (freegameSpins, freegameMult, freegamePrize) = (0, 1, 0);
    }

    protected override void TallyFreespinFeature()
    {
        // Only cleared here; ActuatePyramidResults fills in the spins and the prize later.
        freespinsGained = 0;
        freespinHitCreditValue = 0;
        var isFull = numFreespinSymbols >= freespinSymbolsToTrigger;
        // Nine symbols in a free spin are marked as a win but do not count as a trigger; a derived
        // class may still reward them, as Pyramid2SlotMachine does.
        freespinFeatureTriggered = isFull && spinType != SpinType.FREESPIN;
        anyFeatureHit |= freespinFeatureTriggered;
        if (isFull) MarkScatterWin(SYMBOL_FREESPIN);
    }

    /// <summary>
    /// The triggering spin itself pays at 1, even though its multiplier is drawn before the round.
    /// </summary>
    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? freegameMult : 1;

    protected override void ActuateResults()
    {
        // Goes first, so that the prize and the spins are set when the base class acts on the
        // results.
        ActuatePyramidResults();
        base.ActuateResults();
    }

    /// <summary>Draws what comes with the free spins: once, and out of reach of outcome control.</summary>
    protected virtual void ActuatePyramidResults()
    {
        if (!freespinFeatureTriggered) return;
        // At a bet level of 2, a scatterPayoutMult of 1 and a draw of 5, the prize is 2 * 1 * 5 =
        // 10.
        freegamePrize = spinBetLevel * scatterPayoutMult * freegamePrizeMultRoller.roll();
        freegameSpins = freegameSpinsRoller.roll();
        freegameMult = freegameMultRoller.roll();
        freespinHitCreditValue += freegamePrize;
        freespinsGained = freegameSpins;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(17, 8, 3.5m);
    }

    protected override void SetNearHit()
    {
        const float tensionPerReel = 6;

        for (var reel = FirstBonusReel; reel <= LastBonusReel; reel++)
        {
            // Reached only if both earlier bonus reels are full, and set before this reel is
            // checked, so the tension of 6 * 2 = 12 does not tell whether it will fill.
            if (reel == LastBonusReel) AnticipateFeature(reel, tensionPerReel * (reel - FirstBonusReel));
            if (!IsFullOfBonus(reel)) return;
            ExciteSymbols(reel, SYMBOL_FREESPIN);
        }
    }

    bool IsFullOfBonus(int reel)
    {
        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[reel, row] != SYMBOL_FREESPIN)
                return false;

        return true;
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Eight of the nine cells, one short of the trigger.
    /// </summary>
    protected override void SetFreespinNearMiss() => FillBonusReelsTo(freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => FillBonusReelsTo(freespinSymbolsToTrigger);

    /// <summary>
    /// The strips hold only paying symbols, wi and bo, so there is no minigame symbol to place.
    /// </summary>
    public override void AddMinigameScatter() { }

    void FillBonusReelsTo(int wanted)
    {
        // A random cell may already hold the symbol, so the loop goes by the count and not by the
        // number of tries. It needs SetSymbol to keep numFreespinSymbols up to date, and wanted
        // must not exceed the nine cells, or it would never end.
        while (spinType != SpinType.FREESPIN && numFreespinSymbols < wanted)
            SetSymbol(RandomSet.singleInRange(FirstBonusReel, LastBonusReel), RandomSet.singleInRange(0, numberOfRows - 1), SYMBOL_FREESPIN);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleSets) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        // currentReelData must stay below AllSets, also in a derived class that replaces strips.
        if (spinType != SpinType.TOURNAMENT) sampleSets[currentReelData].Add(finalCreditPayout, freespinHitCreditValue, freespinFeatureTriggered, false);
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        AddShares("MG", ..MainGameSets);
        AddShare("Bonus", sampleSets.Sum(sample => sample.SecWin));
        AddShares("FG", MainGameSets..);
        text.Append('\n');

        // Sets without spins are left out, as they have no rate to show.
        foreach (var (set, sample) in sampleSets.Index().Where(entry => entry.Item.Spins > 0))
        {
            text.Append($"    {(set < MainGameSets ? "Main" : "Free")} Game {LetterOf(set)}\n");
            text.Append($"        hitrate        :  {perc(sample.Hits, sample.Spins)}, every {div(sample.Spins, sample.Hits, 2)}\n");
            if (sample.PriTrigs > 0) text.Append($"        FG trig rate   :  every {div(sample.Spins, sample.PriTrigs, 2)}\n");
        }

        return text.Append(MachineReport.FirstPlayRemark).ToString();

        void AddShares(string game, Range sets)
        {
            // Index starts at 0 within the range, so its start is added back: the second free set
            // is 3 + 1 = 4 and gets the letter E.
            foreach (var (i, sample) in sampleSets[sets].Index()) AddShare($"{game} {LetterOf(sets.Start.Value + i)}", sample.Win);
            AddShare(game + " Total", sampleSets[sets].Sum(sample => sample.Win));
        }

        void AddShare(string label, decimal won) => text.Append($"        {label,-15}:  {perc(won, sampleSpend)}\n");

        static char LetterOf(int set) => (char)('A' + set);
    }
}
