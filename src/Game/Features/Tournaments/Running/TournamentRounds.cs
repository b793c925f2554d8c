namespace Brightwin;

/// <summary>Takes the player's wins into the tournament of his machine. A round of free spins counts once, with its total.</summary>
public static class TournamentRounds
{
    /// <summary>What the running round has won so far; a replay of it starts that anew.</summary>
    static readonly PerGame<(string Machine, decimal Won)?> openRound = new(((string, decimal)?)null);

    /// <summary>Counts what a round or a bonus screen has won, as the player takes it.</summary>
    static void CountRound(decimal total)
    {
        openRound.Value = null;
        SimTournamentManager.Instance?.playRound(SlotMachine.Current.levelName, 0, total);
    }

    internal static void CountTournamentRound(FreeSpinResults results, SlotMachine machine) => CountRound(machine.roundWinnings);

    internal static void CountTournamentPrize(SlotMachine machine, decimal prize) => CountRound(prize);

    internal static void CountTournamentSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.sampling || machine.spinType == SpinType.TOURNAMENT) return;
        if (machine.spinType == SpinType.FREESPIN || machine.isStreakRespin)
        {
            openRound.Value = (openRound.Value?.Machine ?? machine.levelName, machine.roundWinnings);
            return;
        }

        var isPaid = machine.spinType == SpinType.NORMAL;
        if (isPaid) CountOpenRound();
        SimTournamentManager.Instance?.playRound(machine.levelName, isPaid ? machine.currentPlayPrice : 0, machine.finalCreditPayout);
    }

    /// <summary>Counts a round that has ended without its result window, such as one played out while the game closed.</summary>
    internal static void CountOpenRound()
    {
        if (openRound.Value is not var (machine, won)) return;
        openRound.Value = null;
        SimTournamentManager.Instance?.playRound(machine, 0, won);
    }
}
