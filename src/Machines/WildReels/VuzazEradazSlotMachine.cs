/*
 * Supplies the strips, pays and texts of a machine of five reels by three rows, while the class it
 * extends takes care of the holding itself. HoldWilds adds the expansion of the held reels, marked
 * in reelsExpanding, rowToExpandFrom and isAnyReelExpanding. PrepMachine wipes the first and last
 * of these, so a mark lasts only from a hold to the next preparation. AddMinigameScatter can force
 * the wilds onto the board.
 */
namespace Brightwin.Machines;

/// <summary>When the second and fourth reel are both all wild they are held: for one respin, or for three more free spins.</summary>
public sealed class VuzazEradazSlotMachine() : HeldWildsSlotMachine(wildsForRespin: WildsOfBothReels)
{
    /// <summary>
    /// One strip for each reel, from the first to the fifth. Wilds stand on the second and fourth
    /// only, so the strips alone cannot make a line of five wilds; "bo" stands on all five.
    /// </summary>
    static readonly string[] paidStrips =
    [
        "02 10 05 05 bo 02 09 bo 04 04 07 07 bo 06 05 05 bo 09 04 03 bo 10 06 06 bo 05 05 04 04 bo 06 05 05 03 08 08",
        "10 07 08 06 wi*11 04 04 07 04 09 bo 05 05 03 09 bo 02 02 10 02 05 05 bo 07 04 bo 02 09 06 03 bo 03 07 08 05 bo 02 08 bo 03 06 02 03",
        "06 04 04 bo 10 05 09 bo 03 07 02 02 04 bo 07 09 05 bo 09 02 03 06 08 bo 02 02 04 bo 07 03 10 03 07 08 02 04",
        "04 08 03 02 wi*11 09 07 03 05 bo 09 09 bo 02 02 06 10 bo 02 02 03 07 bo 02 03 10 10 bo 05 03 bo 04 04 10 10 05 08 08 03 06",
        "10 09 02 05 05 bo 06 06 02 02 02 bo 09 04 03 03 bo 10 04 05 bo 07 04 03 03 bo 08 06 05 07 04 08 05 05 04 06 06",
    ];

    /// <summary>
    /// Same order of reels, but no strip has "bo", so these strips cannot bring up the bonus symbol
    /// during free spins.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "02 02 05 05 10 10 10 09 04 04 07 07 10 06 05 05 06 09 04 03 10 10 10 06 10 05 05 04 04 10 06 05 05 03 08 08",
        "10 07 08 06 wi*21 04 04 07 04 09 10 05 05 03 09 10 02 02 10 02 05 05 10 07 04 10 02 09 06 03 10 03 07 08 05 10 02 08 10 03 06 02 03",
        "06 04 04 10 10 10 09 05 03 07 02 02 04 10 10 10 05 07 09 02 03 06 08 09 02 02 04 03 10 10 10 03 07 08 02 04",
        "04 08 03 02 wi*21 09 07 03 05 10 09 09 10 02 02 06 10 10 02 02 03 07 10 02 03 10 10 10 05 03 10 04 04 10 10 05 08 08 03 06",
        "06 09 02 05 05 10 10 10 02 02 02 06 09 04 03 03 10 10 10 05 04 07 04 03 03 10 08 06 05 07 04 08 05 05 04 06 06",
    ];

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_vuzazEradaz_bo_info_e24"), (SYMBOL_WILD, "reel_vuzazEradaz_wi_info_e24")];

    protected override void InitMachineData()
    {
        type = MachineType.VuzazEradaz;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.3754m;
        freespinHitrate = 47.01m;
        freespinRTP = 0.4329m;
        minigameHitrate = 85.33m;
        minigameRTP = 0.1271m;
        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols trigger 14 spins\n* 2 wild stacks give 3 respins";
        minigameSymbolInfo = "Trigger Wild Nudge\n* wild stacks on reels 2,4 trigger\n* lock wilds, respin\n* all scatters become high symb";

        bigWinSmallFactor = 2;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 20;

        payoutData = Pays(
            "02 03: 0 3 8 15",
            "04 05: 0 5 10 25",
            "06 07: 0 8 20 50",
            "08 09: 0 10 30 75",
            "10: 0 20 50 80",
            "wi bo: 0 0 0 0");

        // The order counts: paid strips first, then free ones. Swapped, paid spins would draw from
        // strips without "bo".
        SetStrips(paidStrips, freeStrips);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11.5m, 2.7m, 2.5m);
    }

    protected override void InitFocusPageInfo()
    {
        base.InitFocusPageInfo();
        AddFocusInfo(SYMBOL_FREESPIN, "vuzazEradaz_bonus_info", "BONUS");
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Without this, reels marked by an earlier HoldWilds would still count as expanding on the
        // next board.
        Array.Clear(reelsExpanding);
        isAnyReelExpanding = false;
    }

    protected override void HoldWilds(SpinType kind, int spins)
    {
        base.HoldWilds(kind, spins);
        isAnyReelExpanding = true;

        foreach (var reel in wildReels)
        {
            reelsExpanding[reel] = true;
            // Rows count from 0, so with three rows the expansion starts from row 2, the last one.
            rowToExpandFrom[reel] = numberOfRows - 1;
        }
    }

    public override void AddMinigameScatter()
    {
        // Respins and free spins keep the board they have drawn; in other spins each cell of the
        // wild reels is overwritten.
        if (spinType is SpinType.RESPIN or SpinType.FREESPIN) return;

        foreach (var reel in wildReels)
            for (var row = 0; row < numberOfRows; row++)
                SetSymbol(reel, row, SYMBOL_WILD);
    }
}
