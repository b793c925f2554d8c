/*
 * Sets up a hold-and-respin machine whose jackpot symbols each carry a tier, kept by cell in
 * jackpotIndexes beside the symbols in slotResults. SetSlotResults rolls the tiers of a paid spin,
 * ActuateResults blanks the outer rows once respins are won, FillFreeCells fills what is not held,
 * and WinJackpots pays the tiers left at the end. The two arrays must change together: a cell
 * without a jackpot symbol has to hold NoTier, or it would be paid.
 */
namespace Brightwin.Machines;

/// <summary>
/// Paid spins play the three middle rows of five. Six jackpot symbols there open the outer rows for respins; each symbol
/// carries one of thirteen tiers and pays that, and the first of a tier takes its pool.
/// </summary>
public sealed class ZovAvuvezazovSlotMachine() : HoldAndRespinSlotMachine("re_po_save", 0, UsualContribs(13), (3, 77))
{
    /// <summary>
    /// Below zero because 0 is a real tier, the lowest.
    /// </summary>
    public const int NoTier = -1;

    const int Reels = 5, Rows = 5;

    /// <summary>
    /// What a tier pays in bets, by index. Its thirteen entries must match the weights of the
    /// roller and the number of contributions given to the base.
    /// </summary>
    static readonly IReadOnlyList<decimal> jackpotBaseValues = [0.25m, 0.5m, 0.75m, 1, 1.5m, 2, 3, 5, 7, 10, 17, 35, 100];

    /// <summary>
    /// One weight per tier, in the same order. They sum to 197,893, so the top tier falls to about
    /// 1 symbol in 9000.
    /// </summary>
    readonly RandomSet jackpotIndexRoller = Odds.From(0, 31555, 32500, 36000, 36000, 22000, 18000, 11000, 4500, 2500, 2600, 884, 332, 22);

    /// <summary>The tier of the jackpot symbol in each cell.</summary>
    [field: Remembered] public int[,] jackpotIndexes { get; } = new int[Reels, Rows];

    public override decimal expectedRTP => 0.9333m;

    public override bool IsFeatureSymbol(string symbol) => symbol == SYMBOL_MINIGAME;

    /// <summary>
    /// Rows 1 to 3 in paid spins, all five in respins.
    /// </summary>
    public override bool IsRowInPlay(int row) => spinType == SpinType.RESPIN || row is > 0 and < Rows - 1;

    /// <summary>
    /// A tier outside the list, NoTier included, gives 0 and does not throw.
    /// </summary>
    public override decimal FixedBets(int tier) => jackpotBaseValues.ElementAtOrDefault(tier);

    public override string JackpotName(int tier) => LocalizeNumber("jackpot_of_bell", "BELL {0}", tier + 1);

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.ZovAvuvezazov;
        numberOfRows = Rows;
        minigameSymbolsToTrigger = 6;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Jackpot Respins\n* 3+ symbols give jackpot\n* locks jackpot symbols\n* 3 respins (refreshed by symbol)";

        lineStrings = Lines("22222 11111 33333 12321 32123 21112 23332 11233 33211 23212 21232 11311 33133 12121 32323 "
            + "22122 22322 13231 31213 13331 31113 23132 21312 12221 32223 13131 31313 11122 22233 33311 "
            + "12312 32132 21121 23323 11211 33233 23232 21212 11333 33111");
        payoutData = Pays("wi mg bl: 0 0 0 0", "02: 0 5 10 30", "03 04: 0 10 25 45", "05 06: 0 20 30 60", "07 08: 0 25 60 90", "09: 0 30 70 120", "10: 0 40 150 250");

        // The five strips of paid spins come first, then those the base makes for respins around
        // the jackpot symbol.
        reelsData = Strips(
        [
            "09 06 04 10 mg mg 06 02 10 04 05 06 07 09 10 08 07 mg mg 04 03 07 02 08 mg mg mg 07 03 06 04 10 08 07 09 02 03 05 09 02 mg mg 07 06 10 08 05 07 08 05 09 04 03 05 02 06 mg mg 08 05 04 03 05 02 10 07 08 05 04 06 09 07 05 08 06 04 mg mg 06 04 10 06 09 08 07 06 05 04 06 10 09 08 10",
            "10 08 04 02 mg mg 04 05 09 07 06 10 04 mg mg 03 09 04 02 07 10 08 05 03 mg mg mg 02 04 03 wi 05 08 09 07 wi 08 10 06 05 mg mg 04 08 07 10 06 05 wi 07 09 03 08 02 09 07 mg 06 02 09 07 03 08 03 05 wi 03 09 08 10 wi 09 03 08 06 mg mg 05 06 10 06 09 05 03 wi",
            "02 03 10 06 mg mg 04 03 05 09 08 03 07 mg mg 10 03 07 02 03 06 08 03 07 mg mg mg 06 05 04 wi 05 08 07 05 wi 04 03 10 08 mg mg 07 03 10 08 07 06 wi 05 03 02 09 03 09 08 mg 06 04 03 10 04 09 06 07 04 wi 03 08 10 07 09 04 03 05 mg mg 04 09 06 05 04 06 05 09 04 06 05 wi 06 05 10 04 06 05 04 03 07 05 06 07",
            "10 06 07 08 mg mg 05 09 07 06 08 09 07 mg mg 07 06 02 07 06 03 04 08 02 mg mg mg 06 05 04 wi 03 02 04 07 wi 06 08 07 04 mg mg 08 07 10 03 05 06 wi 02 09 wi 08 04 10 07 mg 08 06 03 10 04 09 05 06 07 wi 08 05 03 10 04 09 06 05 mg mg 06 09 02 03 09 08 06 07 09 05 03 wi 02 04 06 05 06 09 07 10 02 05 09 07",
            "10 08 02 03 mg mg 05 06 07 04 03 wi 02 10 08 10 07 06 08 05 06 04 03 02 mg mg mg 07 08 06 wi 08 10 07 03 wi 07 09 08 07 mg mg 07 08 09 03 04 02 wi 04 10 05 06 09 04 06 mg 03 09 04 06 09 03 05 02 04 wi 05 10 03 09 08 05 04 03 mg mg 02 05 10 08 09 07 10 08 06 10 08 09 02 wi 04 08 09 07 10 09 08",
            .. RespinStrips(SYMBOL_MINIGAME),
        ]);
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // In a respin the held symbols must keep the tiers they landed with; new ones get theirs
        // in FillFreeCells.
        if (spinType == SpinType.RESPIN) return;

        // Goes over the whole board, so tiers left from the last round are overwritten with
        // NoTier.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                jackpotIndexes[reel, row] = Counts(reel, row) ? jackpotIndexRoller.roll() : NoTier;
    }

    protected override bool StartsRespins() => true;

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (!minigameFeatureTriggered) return;
        // Rows 0 and 4 were not in play in the paid spin. Blanking them lets the respins start
        // with free cells there, not with symbols nobody has won.
        for (var reel = 0; reel < Reels; reel++) slotResults[reel, 0] = slotResults[reel, Rows - 1] = SYMBOL_BLANK;
    }

    protected override void FillFreeCells()
    {
        for (var reel = 0; reel < Reels; reel++)
        {
            for (var row = 0; row < Rows; row++)
            {
                // A held cell keeps both its symbol and its tier.
                if (Counts(reel, row)) continue;
                // A single draw decides symbol and tier, so the two arrays can't disagree.
                var fills = DrawsFeatureSymbol();
                slotResults[reel, row] = fills ? SYMBOL_MINIGAME : SYMBOL_BLANK;
                jackpotIndexes[reel, row] = fills ? jackpotIndexRoller.roll() : NoTier;
            }
        }
    }

    /// <summary>One award a cell with a tier, reel after reel.</summary>
    protected override decimal WinJackpots()
    {
        var won = 0m;
        // A two-dimensional array is walked with its last index fastest, so awards come reel after
        // reel, from row 0 down. ZovAvuvezazovReelsHandler pairs them with cells by that order. It
        // also settles which of two equal tiers is first and takes the pool.
        foreach (var tier in jackpotIndexes)
            if (tier != NoTier) won += WinJackpot(tier);
        return won;
    }

    public override void AddMinigameScatter() => ForceSymbols(SYMBOL_MINIGAME);

    public override void AddFreespinScatter() { }
}
