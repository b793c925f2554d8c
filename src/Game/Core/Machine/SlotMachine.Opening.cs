namespace Brightwin;

/// <summary>The board on which a machine opens.</summary>
public abstract partial class SlotMachine
{
    const int MostOpenings = 50;

    /// <summary>Draws the first board anew while it would pay or start something: to the player it would look like a win that he isn't given.</summary>
    public void OpenOnLoss(MachineKind kind)
    {
        using var aside = generator.Aside();
        for (var draws = 0; draws < MostOpenings && OpensOnWin(kind); draws++) DrawOpening();
    }

    protected virtual void DrawOpening() => SetSlotResults(null);

    /// <summary>Symbols have won something by their number, which may be only a locked bet, or stay for the next spins.</summary>
    bool LightsOrHolds => scatterWinningSymbols.Cast<bool>().Contains(true) || symbolsLocked.Cast<bool>().Contains(true);

    /// <summary>Counting a spin also writes to pots, waiting spins and features: a copy of the machine does it, in a world of its own.</summary>
    bool OpensOnWin(MachineKind kind)
    {
        using var world = new World();
        var copy = kind.Create();
        copy.sampling = true;
        copy.InsertToken(SpinType.NORMAL, 1, 1);
        copy.LoadNextToken();
        copy.PrepMachine();
        copy.reelsData = reelsData;
        copy.currentReelData = currentReelData;
        copy.SetSlotResults(stops);

        // not every board comes from its stops alone
        copy.BeginBoard();
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++) copy.slotResults[reel, row] = slotResults[reel, row];
            copy.CountReel(reel);
        }
        copy.OnReelsCounted();
        copy.Tally();
        copy.RunMachineReelsStopped();
        copy.RunMachinePayout();
        return copy.finalCreditPayout > 0 || copy.anyFeatureHit || copy.NextToken() != SpinType.NONE || copy.LightsOrHolds;
    }
}
