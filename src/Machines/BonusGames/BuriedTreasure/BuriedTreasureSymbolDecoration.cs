/*
 * Labels a scatter symbol with the credits drawn for its cell, and hides the label when there are
 * none.
 */
namespace Brightwin.Machines;

/// <summary>Writes on each coin what it is worth.</summary>
public sealed class BuriedTreasureSymbolDecoration : SymbolDecoration
{
    public Label amount;

    public override void SetDecoration(string spriteName, int depth)
    {
        var credits = spriteName == SlotMachine.SYMBOL_SCATTER ? Credits() : 0;
        amount.Object.SetActive(credits > 0);
        if (credits > 0) (amount.text, amount.depth) = (ShortAmount.Of(credits), depth);
    }

    /// <summary>
    /// Cast to uint, a negative row becomes huge, so one comparison keeps rows off the board from
    /// indexing coinResults.
    /// </summary>
    decimal Credits() => SlotMachine.Current is BuriedTreasureSlotMachine treasure && !reelSymbol.IsInPayTablePage && (uint)reelSymbol.reelPosY < treasure.numberOfRows
        ? treasure.coinResults[reelSymbol.reelPosX, reelSymbol.reelPosY]
        : 0;
}
