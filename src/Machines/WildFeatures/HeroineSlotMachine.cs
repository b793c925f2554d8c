/*
 * Sets up a five-reel, three-row slot with held wilds by giving its base class the strips, lines,
 * pay table and trigger texts. The rules of holding and respinning lie in HeldWildsSlotMachine,
 * which is told that two wilds earn a respin. What differs between paid and free spins comes from
 * the two sets of strips.
 */
namespace Brightwin.Machines;

/// <summary>Thirty lines. Wilds on the second and fourth reel stay for a respin, and two wild reels for three more free spins.</summary>
public sealed class HeroineSlotMachine() : HeldWildsSlotMachine(wildsForRespin: 2)
{
    /// <summary>
    /// Wilds stand on the second and fourth strip only, and at least three places apart. A window
    /// of three rows therefore shows one per reel at most, so two wilds mean one on each of these
    /// reels.
    /// </summary>
    static readonly string[] paidStrips =
    [
        "02 10 05 05 bo 02 09 bo 04 04 07 07 bo 06 05 05 bo 09 04 03 bo 10 06 06 02 05 05 bo 04 04 06 06 05 05 03 08 "
            + "08",
        "10 07 wi 08 06 04 04 07 04 09 bo 05 05 wi 03 09 bo 02 02 wi 10 02 wi 05 05 bo 07 04 bo 02 09 wi 06 03 bo 03 "
            + "07 08 05 bo 02 08 bo 03 06 wi 02 03",
        "06 04 04 bo 10 05 09 bo 03 07 02 02 04 bo 07 09 05 bo 09 02 03 06 08 bo 02 02 04 bo 07 03 10 03 07 08 02 04",
        "04 08 wi 03 02 09 07 wi 03 05 bo 09 09 bo 02 02 wi 06 10 bo 02 02 wi 03 07 bo 02 03 10 10 bo 05 03 bo 04 04 "
            + "10 10 05 08 08 wi 03 06",
        "10 09 02 05 05 bo 06 06 02 02 02 bo 09 04 03 03 bo 10 04 05 bo 07 04 03 03 bo 08 06 05 07 04 08 05 05 04 06 "
            + "06 02",
    ];

    /// <summary>
    /// The wilds form one unbroken block on the second and fourth strip, so a stop well inside it
    /// fills the reel with wilds. No strip here holds a bo, so the strips alone cannot bring up the
    /// bonus symbol.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "02 10 05 05 02 09 10 04 04 07 07 06 05 05 09 04 03 10 06 06 05 05 04 04 06 05 05 03 08 08",
        "10 07 06 08 wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi 04 04 04 04 09 10 05 05 03 09 10 02 02 10 02 05 "
            + "05 10 07 04 10 02 09 06 03",
        "06 04 04 10 05 09 10 03 07 02 02 04 10 07 09 05 10 09 02 03 06 08 10 02 02 04 10 07 03 10 03 07 08 02 04",
        "04 08 02 03 wi wi wi wi wi wi wi wi wi wi wi wi wi wi wi 07 09 03 05 10 09 09 10 02 02 06 10 10 02 02 03 07 "
            + "10 02 03 10 10 05 10 03 10",
        "10 09 02 05 05 10 06 06 02 02 02 10 09 04 03 03 10 10 04 05 10 07 04 03 03 10 08 06 05 07 04 08 05 05 04 06 "
            + "06",
    ];

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [(SYMBOL_FREESPIN, "reel_vuzazEradaz_bo_info_e24"), (SYMBOL_WILD, "reel_heroine_wi_info_e24")];

    public override string[] explainedFirst => [SYMBOL_JACKPOT_STD, SYMBOL_WILD, SYMBOL_FREESPIN];

    public override decimal expectedRTP => 0.9599m;

    protected override void InitMachineData()
    {
        type = MachineType.Heroine;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        minigameSymbolsToTrigger = 1;
        bigWinLargeFactor = 20;

        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols trigger 14 spins\n* 2 wild stacks give 3 respins";
        minigameSymbolInfo = "Trigger Wild Respin\n* wilds on reels 2,4 trigger\n* lock wilds, respin\n* all scatters become high symb";

        payoutData = Pays(
            "02 03: 0 5 10 30",
            "04 05: 0 5 20 50",
            "06 07: 0 10 30 75",
            "08 09: 0 15 50 80",
            "10: 0 20 90 100",
            "wi bo: 0 0 0 0");

        SetStrips(paidStrips, freeStrips);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(17.5m, 3.5m, 2.5m);
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// In a respin or a free spin this leaves the board as it is; in other spins it puts wilds on
    /// the reels of wildReels.
    /// </summary>
    public override void AddMinigameScatter()
    {
        if (spinType is not (SpinType.RESPIN or SpinType.FREESPIN)) AddOnePerReel(SYMBOL_WILD, wildReels, int.MaxValue);
    }
}
