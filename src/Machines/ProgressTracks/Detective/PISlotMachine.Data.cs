/*
 * Supplies the fixed content of the machine: the names, items and places from which generateCase
 * puts a case together, and the board that InitMachineData sets up. The same symbol codes run
 * through the paytable, the pays and the strips, and "05" to "10" are also the clues that a
 * Suspect needs, so a code can't be changed in one table alone. Some lists matter to stored cases
 * and pictures too, not just to new cases.
 */
namespace Brightwin.Machines;

/// <summary>Board, strips and pays, and what cases are made of.</summary>
public sealed partial class PISlotMachine
{
    /// <summary>
    /// A name's place here picks its portrait: PortraitOf turns "Mr. Swindell" into "suspect_2",
    /// and a name that is not listed into "suspect_0". Reordering changes faces, also those of
    /// suspects in stored cases.
    /// </summary>
    public static readonly IReadOnlyList<string> suspectNames =
        ["Ima Culprit", "Ida Dunnit", "Mr. Swindell", "Skip Towne", "Gran Larceny", "Al E. Bye", "Rob N. Steele"];

    /// <summary>
    /// loadJson refuses a stored case whose item is not listed, so removing or renaming one costs
    /// players with such a case their progress.
    /// </summary>
    static readonly IReadOnlyList<string> items = ["Vase", "Artifact", "Painting", "Sculpture", "Jewel", "Statue"];

    /// <summary>
    /// Unlike the items, these are not checked on loading; a stored case keeps a place that is no
    /// longer listed.
    /// </summary>
    static readonly IReadOnlyList<string> locations =
    [
        "National Museum", "National Gallery", "National Treasury", "National Exhibition", "National Library", "Grand Gallery",
        "Grand Auction", "Grand Exhibition", "Grand Showroom", "King's Gallery", "King's Treasury", "King's Estate", "King's Vault",
        "King's Showroom", "King's Library", "King's Crypt", "King's Tomb", "Queen's Gallery", "Queen's Chamber", "Queen's Treasury",
        "Queen's Auction", "Queen's Estate", "Queen's Exhibition", "Queen's Vault", "Queen's Library", "Queen's Tomb", "Royal Museum",
        "Royal Gallery", "Royal Treasury", "Royal Auction", "Royal Estate", "Royal Exhibition", "Royal Library", "Royal Catacomb",
        "Special Gallery", "Special Auction", "Special Library", "World's Museum", "World's Gallery", "World's Faire",
    ];

    /// <summary>The price that lets closed cases be paid for.</summary>
    public override decimal betBaseMult => 160;

    public override decimal scatterPayoutMult => 1;

    /// <summary>
    /// The free-spin trigger of 4 set here is also the base of the grant in ActuateResults, 5 *
    /// (symbols - 4 + 1): 4 symbols bring 5 spins, 6 bring 15.
    /// </summary>
    protected override void InitMachineData()
    {
        type = MachineType.PI;
        numberOfReels = 6;
        numberOfRows = 4;
        waysPay = true;
        lineStrings = Lines("000000 111111 222222 333333");
        hitrateAvg = 0.4478m;
        (freespinSymbolsToTrigger, freespinHitrate, freespinRTP, freespinSymbolInfo) = (4, 58.88m, 0.3417m, "");
        (minigameSymbolsToTrigger, minigameHitrate, minigameRTP, minigameSymbolInfo) = (1, 85.33m, 0.1271m, "");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01", "00"];
        // Symbols before a colon share the pays after it. GatherEvidence stops at the first win
        // without credits, so "05" to "10" can serve as evidence only through wins that pay.
        payoutData = Pays(
            "00 01: 0 5 10 40 80",
            "02 03: 0 5 15 50 150",
            "04: 0 10 25 75 200",
            "05 06: 0 10 40 90 250",
            "07 08: 0 10 50 120 300",
            "09 10: 0 20 70 200 500",
            "wi bo: 0 0 0 0 0");
        // Three sets of six strips, one strip per reel. PrepMachine picks the second set (index 1)
        // for an investigation and the third (index 2) for the bonus of a closed case, so the
        // order of the sets matters. "bo" stands only in the first set. "wi" is on neither the
        // first nor the last reel of a set, and GatherEvidence reads a win's symbol from a cell of
        // the first reel that is not wild.
        reelsData = Strips(
            "00 10 10 10 04 07 02 bo 03 06 07 03 01 09 bo 00 09 09 09 04 10 bo 01 03 08 06 05 bo 03 04 03 bo 05 07 00 bo 02 06 03 08 02 00 "
                + "06 05 04 05 01 08",
            "04 09 09 09 03 02 04 bo 01 05 06 wi 07 08 02 bo 04 10 10 10 03 00 bo 01 07 05 bo 00 02 03 bo 06 05 01 bo 00 06 01 bo 00 07 08 "
                + "03 01 02 05 00",
            "03 10 10 10 00 02 01 bo 02 08 04 wi 06 05 03 bo 01 09 09 09 00 02 07 03 bo 05 04 08 bo 07 01 06 bo 02 00 05 bo 07 04 08 07 05 "
                + "01 06",
            "02 09 09 09 01 04 02 bo 04 07 00 wi 05 08 07 bo 00 10 10 10 03 bo 00 02 03 06 05 06 03 06 07 08 01 00 05 06 07",
            "02 09 09 09 01 04 02 bo 04 07 00 wi 05 08 07 bo 00 10 10 10 03 bo 00 02 03 06 05 06 03 06 07 08 01 00 05 06 07",
            "01 10 10 10 02 06 03 bo 00 08 05 03 bo 10 04 09 09 09 00 09 07 03 bo 02 00 08 05 01 04 07 04 03 08 06 02 05 03 01 07 02",
            "00 10 10 10 04 07 02 03 06 07 03 01 09 00 09 09 09 04 10 01 09 03 08 06 05 03 10 04 03 05 07 00 02 06 03 08 02 00 06 05 04 05 "
                + "01 08",
            "04 09 09 09 03 02 04 01 wi 05 06 07 08 02 04 10 10 10 03 00 09 01 07 05 00 02 10 03 06 05 01 00 06 01 00 07 08 03 01 02 05 00",
            "03 10 10 10 00 02 01 02 wi 08 04 06 05 03 01 09 09 09 00 02 09 07 03 05 04 08 10 07 01 06 02 00 05 07 04 08 07 05 01 06",
            "02 09 09 09 01 04 02 04 wi 07 00 05 08 07 00 10 10 10 03 00 09 02 06 03 05 06 10 03 06 07 08 01 00 05 06 07",
            "02 09 09 09 01 04 02 04 wi 07 00 05 08 07 00 10 10 10 03 00 09 02 06 03 05 06 10 03 06 07 08 01 00 05 06 07",
            "01 10 10 10 02 06 03 00 08 05 03 10 04 09 09 09 00 09 07 03 09 02 00 08 05 01 10 04 07 04 03 08 06 02 05 03 01 07 02",
            "00 10 10 10 04 07 02 03 06 07 03 01 09 00 09 09 09 04 10 01 03 08 06 05 03 04 03 05 07 00 02 06 03 08 02 00 06 05 04 05 01 08",
            "04 09 09 09 03 02 04 01 05 06 wi 07 08 02 04 10 10 10 03 09 09 00 01 07 05 00 02 03 06 05 01 00 06 01 00 07 08 03 01 02 05 00",
            "03 10 10 10 00 02 01 02 08 04 wi 06 05 03 09 01 09 09 09 00 10 10 02 07 03 05 04 08 07 01 06 02 00 05 07 04 08 07 05 01 06",
            "02 09 09 09 01 04 02 04 07 00 wi 05 08 07 00 10 10 10 03 10 10 03 09 09 02 03 06 05 06 00 06 07 08 01 00 05 06 07",
            "02 09 09 09 01 04 02 04 07 00 wi 05 08 07 00 10 10 10 03 10 10 03 09 09 02 03 06 05 06 00 06 07 08 01 00 05 06 07",
            "01 10 10 10 02 06 03 00 08 05 03 10 04 09 09 09 00 09 07 03 02 00 08 05 01 04 07 04 03 08 06 02 05 03 01 07 02");
    }
}
