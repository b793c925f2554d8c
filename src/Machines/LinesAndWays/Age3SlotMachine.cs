/*
 * Runs a three-reel machine that draws one number for the whole board instead of a stop for each
 * reel. InitMachineData sets the strips and pays, then sorts all boards by whether they pay and
 * gives them weights, which are kept for the whole process. Each spin draws from the table for its
 * spin type, splits the number into stops and shows them; the lines are then paid by the same
 * judge that sorted the boards. Strips, pays and weights therefore depend on each other, and a
 * change to one shifts the return.
 */
using System.Collections.Concurrent;

namespace Brightwin.Machines;

/// <summary>
/// Three reels on whose 27 lines a floating symbol pays wherever it stands. The whole board comes from one weighted draw.
/// </summary>
public sealed class Age3SlotMachine : SlotMachine
{
    const string floatingSymbol = "04";
    const int weightsTotal = 1_000_000;

    /// <summary>The first machine of the process works them out for all others, for that takes as long as thousands of spins.</summary>
    static readonly ConcurrentDictionary<MachineType, BoardWeights[]> knownWeights = new();

    /// <summary>
    /// Set in InitMachineData, once the line pays exist; GetLineValue can't work before that.
    /// </summary>
    ThreeSymbolRule rule;

    public override decimal betBaseMult => 50;

    public override decimal scatterPayoutMult => 1;

    /// <summary>
    /// Pays start at a single symbol here, so the first figure in each row of payoutData is for
    /// one: 04 pays 2, 5 and 15.
    /// </summary>
    protected override int firstPayCount => 1;

    /// <summary>That of the paid spins, two that pay more and no spin draws from, and that of the free spins.</summary>
    public IReadOnlyList<BoardWeights> weightTables { get; private set; } = [];

    /// <summary>The weights from which the present spin is drawn.</summary>
    public BoardWeights stopWeights => weightTables[spinType == SpinType.FREESPIN ? 3 : 0];

    public override decimal tableRTP => 0.891m;

    protected override void InitMachineData()
    {
        type = MachineType.Age3;
        numberOfReels = 3;
        numberOfRows = 3;
        // All 3 × 3 × 3 = 27 ways to take one row from each reel, one digit per reel, so the order
        // of rows never keeps a line from paying.
        lineStrings = Lines("111 000 222 101 012 210 121 010 212 100 020 202 122 011 211 110 021 201 112 022 200 102 001 221 120 002 220");

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        AgeSlotMachine.SetDesignFigures(this);

        paytableStrings =
        [
            "10", "09", "10:09:10:a7:ANY", "08", "07", "06", "08:07:06:ab:ANY", "05",
            "04:04:04:04:ANY2", "04:04:-1:04:ANY1", "04:-1:-1:04:ANY0",
        ];

        // Lets unlike symbols of one family pay together: 06, 07 and 08 on a line pay the 10 of
        // \"ab\", where three 06 pay 25.
        symbolFamilies = new Dictionary<string, string>
        {
            ["ab"] = "ab", ["06"] = "ab", ["07"] = "ab", ["08"] = "ab",
            ["a7"] = "a7", ["09"] = "a7", ["10"] = "a7",
        };

        // for one, two and three symbols; "03" is the blank
        payoutData = Pays(
            "03: 0 0 0",
            "04: 2 5 15",
            "04wi: 0 10 30",
            "04wiwi: 0 0 60",
            "05: 0 0 20",
            "05wi: 0 0 40",
            "05wiwi: 0 0 80",
            "06: 0 0 25",
            "06wi: 0 0 50",
            "06wiwi: 0 0 100",
            "07: 0 0 40",
            "07wi: 0 0 80",
            "07wiwi: 0 0 160",
            "08: 0 0 75",
            "08wi: 0 0 150",
            "08wiwi: 0 0 300",
            "09: 0 0 500",
            "09wi: 0 0 1000",
            "09wiwi: 0 0 2000",
            "10: 0 0 1000",
            "10wi: 0 0 2000",
            "10wiwi: 0 0 4000",
            "a7: 0 0 125",
            "a7wi: 0 0 250",
            "ab: 0 0 10",
            "abwi: 0 0 20",
            "bo: 0 0 0",
            "wi: 0 0 5000");

        reelsData = Strips(
            "10 03 09 03 04 03 bo 03 06 03 08 03 07 03 xp 03 05 03 wi 03",
            "03 05 03 04 04 03 08 06 07 03 09 10 09 03 bo 03 07 03 06 03 xp 03 08 03 wi",
            "bo 03 08 03 07 03 06 03 04 03 10 03 09 03 xp 03 wi 03 05 03");

        // Must come after the strips, pays and families, because the weights below are worked out
        // by judging boards with them.
        var linePays = new FloatingLinePays(this, floatingSymbol);
        rule = new(this, linePays.Judge);
        // Machines of this type share one array, so its tables must not be changed for a single
        // machine. Two that start at once may both do the work, but only one result is kept.
        weightTables = knownWeights.GetOrAdd(type, _ => MakeStopWeights(linePays));
    }

    BoardWeights[] MakeStopWeights(FloatingLinePays linePays)
    {
        // Strips of 20, 25 and 20 symbols give 10,000 boards, all of which are judged here; this
        // is what makes the first start slow.
        var boards = BoardWeights.SortBoards(reelsData, (first, second, third) => linePays.Judge(first, second, third).Pay > 0);
        var rareBoards = new Dictionary<int, int> { [3745] = 8, [6552] = 8, [7189] = 7, [9710] = 4 };

        // The order is fixed by stopWeights, which takes entry 0 for paid spins and entry 3 for
        // free ones.
        return
        [
            new(boards, new(FreeSpins: 13_300, Experience: 173_406, Win: 55_759, Loss: 757_135), rareBoards),
            Weights(freeSpins: 13_300, experience: 173_486, win: 63_841),
            Weights(freeSpins: 13_300, experience: 173_486, win: 74_892),
            Weights(freeSpins: 18_000, experience: 130_077, win: 264_207),
        ];

        // Loss is what remains of the million. For the free spins that is 1,000,000 - 18,000 -
        // 130,077 - 264,207 = 587,716, so raising another share lowers it.
        BoardWeights Weights(int freeSpins, int experience, int win) =>
            new(boards, new(freeSpins, experience, win, Loss: weightsTotal - freeSpins - experience - win), []);
    }

    /// <summary>The stops can't be forced here: no reel is drawn by itself.</summary>
    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        // The one drawn number stands for a whole board, and the strips' lengths decide how it
        // splits into stops. The stops must be filled before the loop shows them.
        BoardWeights.SplitIntoStops(stopWeights.Draw(), reelsData, stops);

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            ShowStop(reel);
            CountReel(reel);
        }
    }

    /// <summary>
    /// The rule marks the winning cells and returns the pay in one call. A pay of 20 at a bet level
    /// of 100 gives 2,000; a line without a win gives 0.
    /// </summary>
    protected override decimal GetLineValue(int[] line, int[] winningSymbols) =>
        rule.Mark(line, winningSymbols) is > 0 and var pay ? pay * spinBetLevel : 0;

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        // Puts one symbol on each of the three reels, just the three that the trigger needs;
        // during free spins the board is left alone.
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2], freespinSymbolsToTrigger);
    }

    /// <summary>
    /// The added feature is met when the floating symbol has won though the first reel shows none,
    /// which is a win that begins further right.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [.. base.DeclareFeatures(), new("floating-symbol", () => GetWinningSymbolCount(floatingSymbol) > 0 && !HasSymbolInReel(floatingSymbol, 0))];
}
