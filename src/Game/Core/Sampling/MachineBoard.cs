/*
 * Forces one spin of a machine onto given stops and records the board, the payout and the separate
 * wins. Show makes a world and a machine for this one spin, lets Check refuse stops that don't
 * fit, and sets the bet and the fixed stops on the engine before the reels run. Wins then reads
 * the spin's result from the machine, with Cells listing the places of each win, before the payout
 * is run.
 */
namespace Brightwin;

/// <summary>One win on a board: what won, its cells as "reel,row" and its credits before the multiplier.</summary>
public sealed record BoardWin(string what, string[] cells, decimal credits);

/// <summary>The board that a machine shows at given stops, and what it pays.</summary>
public sealed record MachineBoard(string[][] board, decimal payout, BoardWin[] wins)
{
    /// <param name="strips">Strip set to use, -1 for the one that the spin's type chooses.</param>
    public static MachineBoard Show(MachineKind kind, int[] stops, SpinType spinType, int strips, decimal bet)
    {
        using var world = new World();
        var machine = kind.Create();
        Check(machine, stops, strips);

        var engine = SlotsEngine.Instance;
        engine.AdjustBetLevel(bet);
        engine.debugForceFixed = true;
        engine.debugReelStops = stops;
        engine.debugReelData = strips;

        machine.sampling = true;
        machine.InsertToken(spinType, bet, 1);
        machine.RunMachineReelsSpinning();
        // The machine can still end on other stops than those asked for, and its board would then
        // answer a different question.
        if (!machine.stops.SequenceEqual(stops))
            throw new ArgumentException($"{machine.type} can't be stopped at {string.Join(',', stops)}: it has drawn {string.Join(',', machine.stops)} by itself.");
        // ToArray runs the lazy iterator here; without it the wins would be read only after
        // RunMachinePayout.
        var wins = Wins(machine).ToArray();
        machine.RunMachinePayout();

        var board = Enumerable.Range(0, machine.numberOfReels)
            .Select(reel => Enumerable.Range(0, machine.ReelHeight(reel)).Select(row => machine.slotResults[reel, row]).ToArray());

        return new MachineBoard([.. board], machine.finalCreditPayout, wins);
    }

    static void Check(SlotMachine machine, int[] stops, int strips)
    {
        if (stops.Length != machine.numberOfReels)
            throw new ArgumentException($"{machine.type} has {machine.numberOfReels} reels, but {stops.Length} stops were given.");

        // The sets lie one after another with a strip per reel: 15 strips on 5 reels make sets 0
        // to 2, and reel 3 of set 2 is strip 13.
        var sets = machine.reelsData.Length / machine.numberOfReels;
        if (strips >= sets) throw new ArgumentException($"{machine.type} has the strip sets 0 to {sets - 1}, but {strips} was asked for.");

        for (var reel = 0; reel < stops.Length; reel++)
        {
            // For -1 the stops are measured against set 0.
            var length = machine.reelsData[reel + Math.Max(strips, 0) * machine.numberOfReels].Length;
            if (stops[reel] < 0 || stops[reel] >= length)
                throw new ArgumentException($"Stop {stops[reel]} of reel {reel} lies outside its strip: 0 to {length - 1}.");
        }
    }

    static IEnumerable<BoardWin> Wins(SlotMachine machine)
    {
        var wins = machine.winningCells?.ToArray();
        var kind = machine.waysPay ? "ways" : wins is null ? "line" : "cluster";

        for (var line = 0; line < machine.lineCreditValues.Count; line++)
        {
            if (machine.lineCreditValues[line] == 0) continue;

            // Without winning cells a line has one row number per reel, so it gives at most one
            // cell on each.
            var cells = Cells(machine, (reel, row) => wins is null ? machine.lineWinningSymbols[line][reel] == row : wins[line][reel, row]);
            yield return new BoardWin($"{kind} {line}", cells, machine.lineCreditValues[line]);
        }

        if (machine.scatterCreditValue > 0) yield return Count("scatter", SlotMachine.SYMBOL_SCATTER, machine.scatterCreditValue);
        // Listed by the spins gained, not by credits, so its credits may be 0.
        if (machine.freespinsGained > 0) yield return Count("free spins", SlotMachine.SYMBOL_FREESPIN, machine.freespinHitCreditValue);

        if (machine.minigameFeatureTriggered)
            yield return Count("mini-game", SlotMachine.SYMBOL_MINIGAME, machine.minigameHitCreditValue + machine.minigameCreditValue);

        BoardWin Count(string what, string symbol, decimal credits) =>
            new(what, Cells(machine, (reel, row) => machine.slotResults[reel, row] == symbol), credits);
    }

    static string[] Cells(SlotMachine machine, Func<int, int, bool> isWinning) =>
    [
        .. from reel in Enumerable.Range(0, machine.numberOfReels)
           from row in Enumerable.Range(0, machine.numberOfRows)
           where isWinning(reel, row)
           select $"{reel},{row}",
    ];
}
