/*
 * Starts seven free spins when a judged line carries its trigger, and in them turns an unlocked
 * reel that shows a wild into wilds. Prep picks the strips and clears the last spin's flags before
 * the draw, Actuate starts the feature or spreads wilds once the reels have stopped, and
 * FinalizePayout ends it when no free spin is next. The machine's reelsLocked says which reels are
 * held, reelLockTurns for how long.
 */
namespace Brightwin.Machines;

/// <summary>Free spins on strips of their own, in which a wild fills its reel and holds it for two more spins.</summary>
public sealed class LibertyFreespinsFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    const int FreeSpins = 7, FreeSpinStrips = 1, SpinsOfAWildReel = 3;

    [Remembered] readonly int[] reelLockTurns = new int[owner.numberOfReels];

    public override ZidazirFeatureType type => ZidazirFeatureType.LibertyFreespins;

    bool IsTriggered => machine.spinType != SpinType.FREESPIN && LinesThatTrigger() > 0;

    public override void Prep()
    {
        if (machine.spinType == SpinType.FREESPIN) machine.StripSet = FreeSpinStrips;
        machine.isAnyReelExpanding = false;
        machine.freespinsGained = 0;
        Array.Clear(machine.reelsExpanding);
    }

    public override void Actuate()
    {
        if (IsRunning)
        {
            for (var reel = 0; reel < machine.numberOfReels; reel++) ExpandWild(reel);
            CountDownLocks();
            // The lines were judged before the wilds spread, so they are judged again.
            if (machine.isAnyReelExpanding) machine.Tally();
        }
        else if (IsTriggered)
        {
            machine.anyFeatureHit = machine.freespinFeatureTriggered = IsRunning = true;
            machine.freespinsGained = FreeSpins;
        }
    }

    void ExpandWild(int reel)
    {
        // A held reel still shows its wilds; without the first test it would restart its count in
        // every spin and never be let go.
        if (machine.reelsLocked[reel] || !machine.HasSymbolInReel(SlotMachine.SYMBOL_WILD, reel)) return;
        machine.reelsLocked[reel] = machine.reelsExpanding[reel] = machine.isAnyReelExpanding = true;
        reelLockTurns[reel] = SpinsOfAWildReel;

        for (var row = 0; row < machine.numberOfRows; row++)
        {
            if (machine.slotResults[reel, row] == SlotMachine.SYMBOL_WILD) machine.rowToExpandFrom[reel] = row;
            else machine.SetSymbol(reel, row, SlotMachine.SYMBOL_WILD);
        }
    }

    void CountDownLocks()
    {
        // The count also runs in the spin that set it: 3 becomes 2 at once, then 1 and 0 in the
        // next two spins.
        for (var reel = 0; reel < reelLockTurns.Length; reel++)
            if (reelLockTurns[reel] > 0 && --reelLockTurns[reel] == 0)
                machine.reelsLocked[reel] = false;

        // a board of wilds pays once, and leaves something to spin
        if (!machine.reelsLocked.Contains(false)) Array.Clear(machine.reelsLocked);
    }

    public override void FinalizePayout()
    {
        // In the spin that starts the feature a free spin must already be next, or it would end
        // here at once.
        if (!IsRunning || machine.NextToken() == SpinType.FREESPIN) return;

        IsRunning = false;
        Array.Clear(machine.reelsLocked);
        Array.Clear(reelLockTurns);
    }

    public override MachineFeature[] Declare() =>
    [
        new("free-spins", () => machine.freespinFeatureTriggered) { DrawUntil = () => IsTriggered },
        new("wild-reel", () => machine.isAnyReelExpanding) { Inside = "free-spins", DrawUntil = () => machine.numWildSymbols > 0 },
    ];
}
