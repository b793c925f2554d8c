/*
 * Runs a line game in which coins are given prizes at each tally and pay only when a collector
 * lands with them. InitMachineData loads the reels and fills coinValueRoller, which must happen
 * before any coin is valued. TallyMinigameFeature then clears the old prizes, decides whether the
 * collector triggers, and has ValueCoins fill coinResults and add up the win. OnEntered gives
 * prizes to coins already on the board, for show only. Free spins use a second set of reels and
 * come in a fixed number.
 */
namespace Brightwin.Machines;

/// <summary>Forty lines. Every coin carries a prize, and a collector on the last reel gathers all that show.</summary>
public sealed class BuriedTreasureSlotMachine : SlotMachine
{
    const int FreeSpins = 8, CoinsToAnticipate = 4;

    /// <summary>
    /// Empty until InitMachineData adds the values with their weights.
    /// </summary>
    readonly RandomSet coinValueRoller = new() { replacement = true };
    /// <summary>
    /// Matched by position with coinValues. The weights add up to 19520, so a 20 comes about once
    /// in 98 coins, and the average coin is worth 4.5. Zip stops at the shorter list, so a value
    /// added without its weight would be dropped silently.
    /// </summary>
    readonly int[] coinValueWeights = [1700, 3320, 4000, 4000, 3000, 1500, 1000, 500, 300, 200];

    /// <summary>What a coin can be worth, in total bets.</summary>
    public IReadOnlyList<int> coinValues { get; } = [1, 2, 3, 4, 5, 8, 10, 12, 15, 20];

    /// <summary>Credits of each coin on the board, collected or not; 0 in all other cells.</summary>
    public decimal[,] coinResults { get; } = new decimal[5, 4];

    public override decimal expectedRTP => 0.96m;

    public override bool supportsJackpot => false;

    protected override void InitMachineData()
    {
        type = MachineType.BuriedTreasure;
        numberOfReels = 5;
        numberOfRows = 4;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5\n* gives 8 free spins\n* can retrigger";
        minigameSymbolInfo = "";
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];
        // Each group is one line and gives its row on each reel from left to right, so the digits
        // stay within 0 to 3 for the four rows.
        lineStrings = Lines("00000 11111 22222 33333 12321 21012 00123 33210 10001 23332 01233 32100 10121 23212 01010 32323 12101 21232 01110 32223 "
            + "11233 22100 11011 22322 12223 21110 00100 33233 01223 32110 00012 33321 10012 23321 01123 32210 10123 23210 01232 32101");
        payoutData = Pays(
            "01 02: 0 5 10 30",
            "03 04: 0 10 25 45",
            "05 06: 0 20 30 60",
            "07 08: 0 30 60 90",
            "09: 0 40 70 120",
            "10: 2 50 150 250",
            "wi bo mg sc: 0 0 0 0");
        // Ten strips for five reels make two sets, and freespinReelData selects the second. In
        // both, sc stands only on the first four reels and mg only on the fifth, so coins and
        // collector never share a reel; the second set has eight mg where the first has two. The
        // symbol bo keeps to the first, third and fifth reels, the same ones that DeclareFeatures
        // fills for extra spins.
        reelsData = Strips(
            "06 10 10 10 09 06 07 05 10 09 06 04 10 03 05 10 01 sc sc sc sc sc 06 02 05 04 bo 06 03 04 05 01 bo 07 09 09 06 06 08 08 10 07 03 02 04 07 bo 09 04 03 10 08 10 01 02 bo 09 09 03 05 08 08 05 bo 05 08 02 05 03 02 01 07 02 04 04 07 05 06 02 04 08 08 05 04 06 07 bo 06 06 03 04 07 02 05 01 08 08 07 06 04 05 01 07 06 01 04 05",
            "06 10 10 10 09 06 06 05 wi 09 04 06 10 03 05 06 01 sc sc sc sc sc 01 04 05 wi wi 06 04 06 05 wi 06 03 09 09 06 06 08 08 10 01 09 05 wi wi 02 09 09 01 10 08 10 03 04 05 09 09 05 07 08 08 05 01 03 08 07 04 03 02 01 07 05 04 04 05 07 03 06 02 03 04 08 08 05 04 02 07 04 06 05 02 07 07 06 01 04 08 08 03 05 02 04 02",
            "06 10 10 10 09 06 06 05 wi 09 06 05 10 03 05 06 02 sc sc sc sc sc 02 03 05 wi wi 06 04 03 05 wi 06 bo 09 09 04 06 08 08 10 05 04 05 wi wi 04 09 03 bo 10 08 10 03 04 bo 09 09 05 07 08 08 01 bo 02 08 07 01 03 02 05 07 02 04 04 05 07 03 06 02 04 07 08 05 bo 04 01 07 03 07 01 03 07 07 06 01 06 01 02 01 05 02 07 06 01 05 02 04 01 06 03",
            "07 10 10 10 09 06 06 05 04 09 04 06 10 03 05 06 02 sc sc sc sc sc 01 05 06 wi wi 06 04 01 05 wi 06 04 09 09 06 06 08 08 10 05 01 03 wi wi 05 09 03 05 10 08 10 05 03 05 09 09 05 07 08 08 05 03 02 08 07 03 01 02 05 07 03 04 04 05 07 03 01 02 04 07 08 08 06 04 02 07 06 07 01 06 07 07 02 04 06 08 08 02 01 02",
            "06 10 10 10 09 06 06 05 wi 09 06 mg 04 03 05 06 10 03 02 01 03 06 bo 05 06 wi wi 05 09 09 05 wi 06 02 03 01 mg 06 08 08 bo 06 01 04 wi wi 05 09 02 bo 10 08 10 04 05 bo 09 09 10 07 08 08 02 bo 05 08 07 03 05 02 04 07 05 04 04 05 07 03 02 05 04 07 08 08 01 04 01 07 02 07 03 06 07 07 01 06 01 08 08 03 04 06 07 01 02 05",
            "06 10 10 10 09 06 07 05 10 09 06 04 10 03 05 10 01 02 05 sc sc sc sc sc sc sc sc 06 03 04 05 01 04 07 09 09 sc 06 08 08 07 02 03 02 04 07 04 09 04 03 10 sc sc 01 02 bo 09 09 02 05 08 08 05 02 05 08 02 05 04 08 08 06 02 04 04 sc 05 06 02 04 08 08 05 04 06 07 02 06 06 03 sc 07 02 05 01 08 08 07 06 04 05 01 07 06 01 04 05",
            "06 10 10 10 09 06 06 05 wi 09 04 06 10 03 05 06 01 02 10 sc sc sc sc sc sc sc sc 06 04 06 05 wi 06 03 09 09 sc 06 08 08 07 02 09 05 wi wi 02 09 09 01 sc sc sc 03 04 05 09 09 02 07 08 08 05 01 03 08 07 04 08 08 06 sc 05 04 04 sc 07 03 06 02 03 04 08 08 05 04 02 07 04 06 sc 02 07 07 06 01 04 08 08 03 05 02 04 02",
            "06 10 10 10 09 06 06 05 wi 09 06 05 10 03 05 06 02 03 10 sc sc sc sc sc sc sc sc 06 04 03 05 wi 06 04 09 09 sc 06 08 08 07 03 04 05 wi wi 04 09 bo 03 sc sc sc 03 04 04 09 09 02 07 08 08 01 04 02 08 07 01 08 08 06 sc 02 04 04 sc 07 03 06 02 04 07 08 05 02 04 01 07 03 07 sc 03 07 07 06 01 06 01 02 01 05 02 07 06 01 05 02 04 01 06 03",
            "07 10 10 10 09 06 06 05 04 09 04 06 10 03 05 06 02 03 05 sc sc sc sc sc sc sc sc 06 04 01 05 wi 06 04 09 09 05 06 08 08 07 02 01 03 wi wi 05 09 03 05 10 sc sc 05 03 05 09 09 02 07 08 08 05 03 02 08 07 03 sc 08 08 06 03 04 04 sc 07 03 01 02 04 07 08 08 06 04 02 07 06 07 sc 06 07 07 02 04 06 08 08 02 01 02",
            "06 10 10 10 09 06 06 05 wi 09 06 mg 04 03 05 06 10 02 mg 01 03 06 02 05 06 wi wi 05 mg 09 05 wi 06 02 03 01 mg 06 08 08 04 06 01 04 wi wi 05 09 02 04 10 08 10 04 05 02 09 09 10 mg 08 08 02 bo 05 08 07 03 05 02 04 07 mg 04 04 05 07 03 08 05 04 07 mg 08 01 04 01 07 02 07 03 06 07 07 01 06 01 mg 08 03 04 06 07 01 02 05");
        foreach (var (value, weight) in coinValues.Zip(coinValueWeights)) coinValueRoller.add(value, weight);
    }

    /// <summary>
    /// The change for extra spins puts one free-spin symbol on each of the reels 0, 2 and 4, which
    /// makes the three that trigger the feature.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("collect", () => minigameFeatureTriggered),
        new("free-spins", () => freespinFeatureTriggered),
        ExtraSpins with
        {
            Change = () => AddOnePerReel(SYMBOL_FREESPIN, [0, 2, 4], freespinSymbolsToTrigger),
        },
    ];

    /// <summary>Coins on the board that the player finds have a prize too, at his bet.</summary>
    public override void OnEntered()
    {
        for (var cell = 0; cell < coinResults.Length; cell++)
        {
            // Cells are numbered down each reel in turn: with four rows, cell 13 is reel 3, row 1.
            var (reel, row) = Math.DivRem(cell, numberOfRows);
            // Only the prize is set and no win is added, and the next TallyMinigameFeature clears
            // it. The bet is taken from currentPlayPrice, since no spin has been tallied here.
            if (slotResults[reel, row] == SYMBOL_SCATTER) coinResults[reel, row] = coinValueRoller.rollUnityRandom() * currentPlayPrice;
        }
    }

    protected override int freespinReelData => 1;

    /// <summary>
    /// Left empty because coins win nothing by their number; their prizes are counted in
    /// TallyMinigameFeature.
    /// </summary>
    protected override void TallyScatter() { }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Replaces whatever positive number the base arrived at, so a trigger gives 8 spins
        // however many symbols landed, and a spin without one keeps its 0.
        if (freespinsGained > 0) freespinsGained = FreeSpins;
    }

    protected override void TallyMinigameFeature()
    {
        // The win is summed up with += in ValueCoins, so it has to start from 0, or the last
        // spin's coins would be paid again.
        minigameCreditValue = minigameHitCreditValue = scatterCreditValue = 0;
        Array.Clear(coinResults);
        // Must be set before ValueCoins, which reads it to decide whether the prizes count as a
        // win. A collector without coins does not trigger.
        minigameFeatureTriggered = numMinigameSymbols >= minigameSymbolsToTrigger && numScatterSymbols > 0;
        // Coins get their prizes without a collector too, so that the board can show what they are
        // worth.
        if (numScatterSymbols > 0) ValueCoins();
        if (!minigameFeatureTriggered) return;

        MarkScatterWin(SYMBOL_SCATTER);
        MarkScatterWin(SYMBOL_MINIGAME);
        anyFeatureHit = true;
    }

    void ValueCoins()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++)
            {
                if (slotResults[reel, row] != SYMBOL_SCATTER) continue;
                // With a collector, coins that roll 3 and 8 add 11 times spinBetLevel *
                // scatterPayoutMult to the win. Without one, both prizes stand in coinResults and
                // the win stays 0. The number of collectors does not multiply the sum.
                coinResults[reel, row] = coinValueRoller.roll() * spinBetLevel * scatterPayoutMult;
                if (minigameFeatureTriggered) minigameHitCreditValue += coinResults[reel, row];
            }
        }
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    protected override void SetNearHit()
    {
        // Four coins make the last reel worth waiting for, as it alone can bring the collector.
        // The result is not looked at, so the suspense also comes before a miss.
        if (numScatterSymbols >= CoinsToAnticipate) AnticipateFeature(numberOfReels - 1, 5);
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }
}
