namespace Brightwin.Machines;

/// <summary>A machine whose wilds can be held in their cells while the reels turn.</summary>
public abstract class HeldWildsSlotMachine(int[] bonusReels, int freeSpins, float tensionPerReel)
    : BonusReelsSlotMachine(bonusReels, freeSpins, tensionPerReel)
{
    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);

        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (symbolsLocked[reel, row])
                    SetSymbol(reel, row, SYMBOL_WILD);
    }

    protected void LockWilds()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                symbolsLocked[reel, row] |= slotResults[reel, row] == SYMBOL_WILD;
    }

    protected void UnlockSymbols() => Array.Clear(symbolsLocked);
}
