namespace Brightwin.Machines;

/// <summary>A machine whose locked cells and reels keep their symbols while the others are drawn anew.</summary>
public abstract class HeldCellsSlotMachine(int[] bonusReels, int freeSpins, float tensionPerReel = 0)
    : BonusReelsSlotMachine(bonusReels, freeSpins, tensionPerReel)
{
    /// <summary>The symbol that pays most.</summary>
    public const string SYMBOL_HIGH = "10";

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        Span<byte> before = stackalloc byte[numberOfRows];

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            var cells = slotResults.Cells.AsSpan(reel * numberOfRows, numberOfRows);
            cells.CopyTo(before);
            stops[reel] = DrawStop(reel, debugStops);
            if (!reelsLocked[reel]) ShowStop(reel);

            for (var row = 0; row < numberOfRows; row++)
                if (symbolsLocked[reel, row])
                    cells[row] = before[row];

            CountReel(reel);
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected int CountOnReel(int reel, string symbol)
    {
        var count = 0;

        for (var row = 0; row < ReelHeight(reel); row++)
            if (slotResults[reel, row] == symbol)
                count++;

        return count;
    }

    protected void CoverReel(int reel, string symbol)
    {
        for (var row = 0; row < ReelHeight(reel); row++) SetSymbol(reel, row, symbol);
    }

    protected void ReleaseLocks()
    {
        Array.Clear(symbolsLocked);
        Array.Clear(reelsLocked);
    }

    /// <summary>For a series that pays only at its end: the board wins nothing, and starts no round.</summary>
    protected void WithholdWins()
    {
        Array.Clear(slotWinningSymbols);
        Array.Clear(scatterWinningSymbols);
        lineCreditValues.Clear();
        fullWinningLines.Clear();
        freespinFeatureTriggered = false;
        freespinHitCreditValue = 0;
    }
}
