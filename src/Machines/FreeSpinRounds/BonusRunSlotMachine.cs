namespace Brightwin.Machines;

/// <summary>A machine whose free spins need bonus symbols on three or more reels in a row from the first, and have strips of their own.</summary>
public abstract class BonusRunSlotMachine : BonusReelsSlotMachine
{
    readonly int freeSpins;

    protected BonusRunSlotMachine(int freeSpins) : base([0, 1, 2], freeSpins, tensionPerReel: 5) => this.freeSpins = freeSpins;

    protected override int freespinReelData => 1;

    protected override void TallyFreespinFeature()
    {
        var run = 0;
        while (run < numberOfReels && HasSymbolInReel(SYMBOL_FREESPIN, run)) run++;

        freespinsGained = run >= freespinSymbolsToTrigger ? freeSpins : 0;
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = freespinsGained > 0 && spinType != SpinType.FREESPIN;
        if (freespinsGained == 0) return;

        for (var reel = 0; reel < run; reel++) MarkScatterWin(SYMBOL_FREESPIN, reel);
        if (!freespinFeatureTriggered) return;
        freespinHitCreditValue = pays.Of(SYMBOL_FREESPIN, run) * spinBetLevel * scatterPayoutMult;
        anyFeatureHit = true;
    }

    protected override void SetNearHit()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (reel == freespinSymbolsToTrigger - 1 && TensionOf(reel) is { } tension) AnticipateFeature(reel, tension);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    // bonus symbols on later reels don't help
    public override void AddFreespinScatter() => AddBonusSymbols([0, 1, 2], int.MaxValue);

    /// <summary>Lets a symbol win on one reel, wherever it stands there.</summary>
    protected void MarkScatterWin(string symbol, int reel)
    {
        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[reel, row] == symbol)
                slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }
}
