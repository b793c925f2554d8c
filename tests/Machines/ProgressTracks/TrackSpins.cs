using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

/// <summary>Plays whole spins of a machine that keeps something between them.</summary>
static class TrackSpins
{
    /// <summary>Plays the waiting spin, or else a paid one, on these rows; without any on a board that wins nothing.</summary>
    public static decimal Play(this SlotMachine machine, decimal bet = 1, params string[] rows)
    {
        machine.sampling = true;
        if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, bet, 1);
        machine.RunMachineReelsSpinning();
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.numberOfRows; row++)
                machine.SetSymbol(reel, row, row < rows.Length && rows[row] != "" ? rows[row].Split(' ')[reel] : reel % 2 == 0 ? "03" : "04");
        machine.RetallyAfterMod();
        machine.sampling = false;
        return Finish(machine).finalCreditPayout;
    }

    public static int PlayOutFreeSpins(this SlotMachine machine)
    {
        var spins = 0;
        for (; machine.NextToken() == SpinType.FREESPIN; spins++) machine.Play();
        return spins;
    }
}
