/*
 * Sets up a machine of three reels and three rows on which a single line, the middle row, pays,
 * and steers what that row shows beyond the plain draw. InitMachineData supplies the strips,
 * symbol families and pays that the base class spins and tallies with. Further overrides work on a
 * board already drawn: they excite the wild, write it in on request, or lay jackpot symbols over
 * the middle row and have the wins tallied anew after a hit.
 */
namespace Brightwin.Machines;

/// <summary>Classic machine with one line and a doubling wild on its last reel.</summary>
public class ZidazirSevensSlotMachine : SlotMachine
{
    public override decimal expectedRTP => 0.9547m;

    // without jackpots and the help for newcomers
    public override decimal tableRTP => 0.9391m;

    protected override void InitMachineData()
    {
        type = MachineType.ZidazirSevens;
        numberOfReels = 3;
        numberOfRows = 3;
        lineStrings = Lines("111");

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Get Wild2X on 3rd reel";

        bigWinSmallFactor = 10;
        bigWinMediumFactor = 20;
        bigWinLargeFactor = 50;

        paytableStrings = ["10", "09", "10:09:10:a7:ANY", "08", "07", "06", "08:07:06:ab:ANY", "05"];

        symbolFamilies = new Dictionary<string, string>
        {
            ["05"] = "05",
            ["ab"] = "ab", ["06"] = "ab", ["07"] = "ab", ["08"] = "ab",
            ["a7"] = "a7", ["09"] = "a7", ["10"] = "a7",
            ["wi"] = "wi",
        };

        // A key ending in wi pays twice its plain key, as 07 pays 15 and 07wi pays 30. The wild
        // stands once, on the third strip, and wi by itself pays 0.
        payoutData = Pays(
            "05: 0 1 0 0",
            "05wi: 0 2 0 0",
            "ab: 0 3 0 0",
            "abwi: 0 6 0 0",
            "06: 0 7 0 0",
            "06wi: 0 14 0 0",
            "07: 0 15 0 0",
            "07wi: 0 30 0 0",
            "08: 0 25 0 0",
            "08wi: 0 50 0 0",
            "a7: 0 70 0 0",
            "a7wi: 0 140 0 0",
            "09: 0 100 0 0",
            "09wi: 0 200 0 0",
            "10: 0 300 0 0",
            "10wi: 0 600 0 0",
            "wi: 0 0 0 0");

        reelsData = Strips(
            "10 05 06 05 06 09 05 08 07 05 08 05 09 06 05 07 06 05 07 09 05 06 07 05 06 05 09 06 05 08 06 05 07 08 05 10 06 05 06 05 06 05 06 07 05 06 09 05 06 05 07 06 05 07 09 05 08 05 07 05 09 05 06 07 05 07 05 08 06 05 09 05",
            "06 07 05 06 05 06 09 05 08 05 07 06 05 06 08 05 06 07 05 10 07 05 06 05 09 07 05 07 05 07 05 07 06 05 07 06 05 06 05 06 09 05 08 07 05 07 05 09 05 08 06 05 08 05 06 09 05 09 05 08 05 06 05 06 05 10 05 09 06 05 06 05",
            "09 10 05 10 09 05 06 10 05 07 10 05 10 08 05 wi 10 05 08 10 05 10 06 05 06 10 05 09 10 05 08 10 05 10 07 05 07 06 05 06 10 05 10 09 05 10 07 05 07 10 05 06 10 05 09 10 05 10 06 05 10 09 05 06 10 05 10 06 05 07 10 05");
    }

    protected override bool givesEarlySureWins => true;

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [new("doubling-wild", () => slotResults[numberOfReels - 1, 1] == SYMBOL_WILD && CalcPayout() > 0)];

    protected override void SetNearHit()
    {
        if (slotResults[2, 1] == SYMBOL_WILD) excitedSymbols[2, 1] = true;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 25, 5);
        AnticipateLinesFrom(2, 25, 10);
    }

    /// <summary>
    /// Writes to the one place where the wild can join the line: the middle row of the last reel.
    /// </summary>
    public override void AddMinigameScatter() => SetSymbol(numberOfReels - 1, 1, SYMBOL_WILD);

    public override void AddFreespinScatter() { }

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot3Reel1Line();
    }

    /// <summary>Only the middle row shows jackpot symbols, and never on a spin that wins something else.</summary>
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        // A jackpot hit skips this test and is laid even over a winning board. Without a hit, a
        // payout or a waiting token leaves the board as it is.
        if (!jackpotHit && (CalcPayout() > 0 || NextToken() != SpinType.NONE)) return;

        var reels = new RandomSet();
        reels.addIntRange(0, numberOfReels - 1);
        // With guaranteesSymbols the loop index is the reel, so a count of 3 fills reels 0, 1 and
        // 2.
        for (var placed = 0; placed < count; placed++) PlaceJackpotSymbol(guaranteesSymbols ? placed : reels.roll(), 1);

        // The symbols may have replaced part of a win, so the old tally no longer fits the board.
        if (jackpotHit) TallyAnew();
        AnticipateJackpot();
    }
}
