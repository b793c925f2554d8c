/*
 * Holds the numbers that the game is tuned by: draw weights, wheel wedges, lines, pays and strips.
 * PrepMachine rolls the secret symbol and picks a strip set by it, the one without secret symbols
 * when the value is empty; DrawWheel rolls both rings. The rollers give only an index, so each
 * table and its weights must keep the same order. InitMachineData lays the strip sets end to end
 * in the order that the set constants count on.
 */
using System.Collections.Immutable;

namespace Brightwin.Machines;

/// <summary>Lines, pays, strips and wheels.</summary>
public sealed partial class DodezeDeraviSlotMachine
{
    /// <summary>Strip sets. That after the first and after the second is the same without its secret symbols.</summary>
    const int MainStrips = 0, FreeStrips = 2, RespinStrips = 4;

    /// <summary>What the secret symbol may become; with the first there is none on the strips.</summary>
    readonly string[] mysterySymbolTable = ["", "10", "09", "08", "07", "06", "05", "04", "03", "02"];
    /// <summary>
    /// The first number is the lowest index, the rest are weights from there on. A main spin thus
    /// starts at index 1 and has a secret symbol: "10" by 3 in 83, each other by 10 in 83.
    /// </summary>
    readonly RandomSet mysterySymbolRoller = Odds.From(1, 3, 10, 10, 10, 10, 10, 10, 10, 10);
    /// <summary>
    /// Starts at index 0, so 15 in 97 free spins have no secret symbol and run on the strips
    /// without it.
    /// </summary>
    readonly RandomSet mysterySymbolFreespinRoller = Odds.From(0, 15, 2, 10, 10, 10, 10, 10, 10, 10, 10);

    /// <summary>The wedges of the two rings, by their weights.</summary>
    readonly RandomSet fgCountRoller = Odds.From(0, 1, 4, 5, 2, 7, 4, 1, 1, 7, 5, 3, 7, 4, 5);
    /// <summary>
    /// The seventh weight is 0: the wedge with multiplier 1 is on the ring but is not drawn.
    /// </summary>
    readonly RandomSet fgMultRoller = Odds.From(0, 1, 5, 5, 4, 4, 5, 0, 1, 5, 4, 2, 4, 3, 5);

    /// <summary>
    /// With the weights of fgCountRoller a round gets 504 / 56 = 9 spins on average.
    /// </summary>
    public IReadOnlyList<int> freeGameSpinsWheel { get; } = [30, 5, 9, 14, 8, 10, 4, 20, 7, 9, 12, 8, 10, 7];

    /// <summary>
    /// Averages 144 / 48 = 3 by its weights. A round remembers the index of its wedge, not the
    /// multiplier, so moving wedges changes what a remembered round pays.
    /// </summary>
    public IReadOnlyList<int> freeGameMultWheel { get; } = [10, 2, 3, 4, 2, 3, 1, 7, 3, 2, 5, 2, 4, 2];

    public override decimal expectedRTP => 0.9500m;

    protected override void InitMachineData()
    {
        type = MachineType.DodezeDeravi;
        numberOfReels = 5;
        numberOfRows = 4;

        // Fifty lines with one digit for each reel, the row that the line crosses there: 01210
        // takes row 0, 1, 2, 1, 0.
        lineStrings = Lines(
            "00000 11111 22222 33333 01210 32123 12321 21012 01010 12121 23232 10101 21212 32323 10123 23210 01232 32101 01233 32100 00123 "
                + "33210 01112 32221 12223 21110 01222 32111 11123 22210 12333 21000 00012 33321 10012 23321 12210 21123 11012 22321 12322 21011 "
                + "11210 22123 01211 32122 10122 23211 03030 30303");

        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 2,3,4 to trigger";
        minigameSymbolInfo = "Trigger Locking Symbols\n* reel 1 has 3+ of highest symbol\n* 3 respins, lock wilds and highest symbols";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        payoutData = Pays(
            "02 03: 0 3 20 50",
            "04 05: 0 5 30 65",
            "06 07: 0 8 35 70",
            "08 09: 0 10 50 80",
            "10: 0 20 80 100",
            "wi bo: 0 0 0 0");

        // A secret stack is far longer than the four rows, so it often fills a reel. If it becomes
        // the highest symbol on the first reel, that starts the respins just as an open stack
        // does.
        var main = Strips(
            "ms*15 02 04 03 08 03 07 02 08 05 07 08 06 05 09 10*3 02 09 07 03 08 04 02 09 08 03 07 02 04 03 09 04 07 02 03 08 05 07 02 03 07 "
                + "06 02 03 04 09 03 05 02 09 06 04 03 04 09 03 02 03 02 06 04 05 06 07 08 04 06 04 05 06 07 02 04 05 07 08 06 05 08 04 08 05 06",
            "ms*17 09 08 04 10 03 02 04 03 bo 02 04 03 10*3 02 08 bo 07 08 06 05 10 06 bo 05 04 06 07 03 08 04 02 09 08 03 07 02 04 03 09 04 "
                + "07 09 06 bo 08 09 06 03 04 02 06 03 wi 05 06 03 06 05 bo 03 06 08 wi 02 06 09 wi 06 bo 07 05 wi*2 04 09 08 10 02 04 02 03 09 03 "
                + "04 02 05 06 09 02 10 07 03 02 04 06 07 05",
            "ms*17 09 05 04 10 03 05 02 04 05 02 04 03 10*3 02 08 bo 07 08 06 05 10 06 bo 05 09 06 07 03 08 04 02 09 08 03 07 02 04 03 09 04 "
                + "07*2 05 bo 02 05 03 02 07 04 09 05 wi 03 02 05 07 06 bo 07 03 02 wi 03 10 07 wi 06 bo 05 04 wi*2 04 09 08 10 02 04 02 03 09 05 "
                + "02 03 06 02 05 03 05 06 07",
            "ms*17 09 05 06 10 04 02 06 08 05 02 04 03 10*3 02 08 bo 07 08 06 05 10 06 bo 08 09 06 07 03 08 04 02 09 08 03 07 02 04 03 09 04 "
                + "07 02 03 bo 02 03 05 03 06 05 06 05 wi 03 05 07 06 03 bo 07 05 06 wi 07 05 06 wi 03 bo 06 07 wi*2 04 09 05 10 02 04 02 03 09 05 "
                + "07 06 10 04 03 09 07 06 05 04 05",
            "ms*17 09 06 05 10 05 06 07 06 05 02 04 03 10*3 02 08 05 07 08 06 05 10 06 04 05 03 06 07 03 08 04 02 09 08 03 07 02 04 03 09 04 "
                + "07 06 08 09 07 06 08 05 06 07 03 05 wi 04 08 03 02 05 10 02 08 05 wi 08 05 02 wi 06 02 03 04 wi*3 09 03 04 08 10 07 06 07 05 04 "
                + "09 05 06 09 07 06");

        // The middle strips have one bonus symbol each, so these strips bring at most three, the
        // last entry of addedSpins.
        var free = Strips(
            "ms*16 09 02 04 03 08 09 03 07 02 08 05 07 08 06 05 09 10*3 02 09 07 03 08 04 02 09 08 03 07 02 04 03 09 04 07 10*3 05 07 02 03 "
                + "07 06 02 03 04 09 03 05 02 09 06 04 02 04 09 03 02 03 02 06 04 05 06 07 08 04 06 04 05 06 07 02 05 02 07 08 06 05 08 10*3 06 09 "
                + "08 02 09 05 08 09",
            "ms*20 09 08 04 09 03 02 04 03 07 02 04 03 10*3 02 08 04 07 08 06 05 08 06 07 05 04 06 07 03 08 04 10*3 03 07 02 04 03 09 03 07 "
                + "09 06 bo 08 09 06 03 wi*4 05 06 03 06 08 07 03 05 08 wi 02 05 09 wi 05 07 05 wi*2 04 09 08 10*3 02 03 09 03 02 05 06 09 02 07 03 "
                + "02 06 07 05",
            "ms*20 09 05 04 09 03 05 02 04 05 02 04 03 10*3 02 08 04 07 08 06 08 09 06 08 05 09 06 07 03 08 04 10*3 03 07 02 04 03 09 04 07*2 "
                + "05 bo 02 05 03 02 07 wi*4 03 02 05 07 06 09 07 03 02 wi 03 08 07 wi 06 05 04 wi*2 04 09 08 10*3 02 08 09 05 02 06 02 06 04 02 06 "
                + "07 09 08 02",
            "ms*20 09 05 06 09 04 02 06 08 05 02 04 03 10*3 02 08 04 07 08 06 05 08 06 05 08 09 06 07 03 08 04 10*3 03 07 02 04 03 09 04 07 "
                + "02 03 bo 02 03 05 03 06 wi*4 03 05 07 06 03 06 07 05 06 wi 07 05 06 wi 03 04 06 07 wi*2 04 09 05 10*3 02 03 09 05 07 06 05 04 03 "
                + "02 09 07 06 02 05 04 05 02",
            "ms*20 09 06 05 03 05 06 07 06 05 02 04 10*4 02 04 05 07 08 06 05 04 06 04 05 03 06 07 03 08 10*4 03 07 02 04 03 09 04 07 06 08 "
                + "09 07 06 08 05 06 09 08 wi*2 04 08 03 02 05 07 02 08 05 wi 08 05 02 wi 06 02 03 04 wi*3 09 03 10*4 06 07 05 04 09 05 06 09 07 06 "
                + "09 08 02 03 05 09 07 08");

        // Has no bonus, wild or secret symbols, so a respin draws no new free spins or flips from
        // it.
        var respin = Strips(
            "02 04 07 06 09 03 02 07 10*2 08 04 03 08 06 02 03 04 06 09 08 02 06 04 05 09 10 02 04 03 09 05 03 06 07 04 08 05 02 07 06 05 09 03 "
            + "07 08 05");

        // Strip = set * numberOfReels + reel: reel 1 of the free set without secrets is 3 * 5 + 1
        // = 16. A set put in between would shift those after it away from their constants.
        reelsData = [.. main, .. main.Select(WithoutSecrets), .. free, .. free.Select(WithoutSecrets), .. Enumerable.Repeat(respin[0], numberOfReels)];
    }

    static ImmutableArray<string> WithoutSecrets(ImmutableArray<string> strip) => strip.RemoveAll(code => code == SYMBOL_MYSTERY);
}
