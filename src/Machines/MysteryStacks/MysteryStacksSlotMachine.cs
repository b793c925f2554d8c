namespace Brightwin.Machines;

/// <summary>A machine whose strips carry stacks of a placeholder, which becomes a drawn symbol before anything is counted.</summary>
public abstract class MysteryStacksSlotMachine : SlotMachine
{
    public const string SYMBOL_MYSTERY = "ms";

    /// <summary>The cells of the board that the strips have filled with the placeholder.</summary>
    public bool[,] flippingSymbols => field ??= new bool[numberOfReels, numberOfRows];

    /// <summary>Whether those cells are still shown as the placeholder.</summary>
    protected virtual bool isCovered => false;

    /// <summary>Whether the cover lies also on the stops above and below the board, which show as a reel bounces.</summary>
    protected virtual bool coversWholeStack => false;

    protected override bool paysLeadingWilds => true;

    /// <summary>What the placeholders of a reel become in this spin.</summary>
    protected abstract string MysterySymbolOf(int reel);

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = DrawStop(reel, debugStops);
            ShowStop(reel);
            FillMysteryCells(reel);
            CountReel(reel);
        }
    }

    void FillMysteryCells(int reel)
    {
        for (var row = 0; row < numberOfRows; row++)
        {
            flippingSymbols[reel, row] = slotResults[reel, row] == SYMBOL_MYSTERY;
            if (flippingSymbols[reel, row]) slotResults[reel, row] = MysterySymbolOf(reel);
        }
    }

    public override void SetSymbol(int reel, int row, string symbol)
    {
        base.SetSymbol(reel, row, symbol);

        // under a cover the one couldn't fly off as its reel lands, and the other not tell why the next reel is slow
        if (symbol == SYMBOL_XP || IsJackpotSymbol(symbol)) flippingSymbols[reel, row] = false;
    }

    public override string GetSymbol(int reel, int row)
    {
        var symbol = base.GetSymbol(reel, row);
        var isUnderCover = row >= 0 && row < numberOfRows ? flippingSymbols[reel, row] : coversWholeStack && symbol == SYMBOL_MYSTERY;
        return isCovered && isUnderCover ? SYMBOL_MYSTERY : Shown(reel, symbol);
    }

    /// <summary>Covered stacks go on beyond the board, or they would tell what they hide.</summary>
    public override string GetEdgeSymbol(int reel, int row) => isCovered ? base.GetSymbol(reel, row) : GetSymbol(reel, row);

    /// <summary>Whether a reel that turns may show what its placeholders become.</summary>
    protected virtual bool IsTold(int reel) => !isCovered;

    public override string GetBlurSymbol(int reel, int row) => IsTold(reel) ? Shown(reel, base.GetBlurSymbol(reel, row)) : base.GetBlurSymbol(reel, row);

    string Shown(int reel, string onStrip) => onStrip == SYMBOL_MYSTERY ? MysterySymbolOf(reel) : onStrip;

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("mystery-stacks", () => !anyFeatureHit && StacksWin()),
    ];

    bool StacksWin() => Enumerable.Range(0, 3).All(reel => flippingSymbols[reel, 0] && slotWinningSymbols[reel, 0]);
}
