namespace Brightwin;

/// <summary>
/// What a round of free spins or a streak has won, until it counts: once, with its total. The player takes it with "continue",
/// with his next spin outside of it, or by leaving.
/// </summary>
public static class RoundTotal
{
    /// <summary>Who counts rounds; WinSteps has the list.</summary>
    internal static readonly StepTable<SlotMachine, decimal> taken = new("a round is taken");

    static readonly PerGame<decimal?> won = new((decimal?)null);

    /// <summary>What the round has won that the player hasn't taken yet; null when there is none.</summary>
    public static decimal? Open => won.Value;

    internal static void FollowSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.sampling) return;
        if (machine.countsWithRound) won.Value = machine.roundWinnings;
        else if (machine.spinType is SpinType.NORMAL or SpinType.BONUS) TakeLeft(machine);
    }

    /// <summary>Counts a round that has ended without "continue", such as one played out while the game closes.</summary>
    internal static void TakeLeft(SlotMachine machine)
    {
        if (won.Value is { } total) Take(machine, total);
    }

    /// <summary>The player gives the round's winnings up to play it once more.</summary>
    internal static void Forget(SlotMachine machine, decimal total) => won.Value = null;

    internal static void Take(SlotMachine machine, decimal total)
    {
        won.Value = null;
        taken.Run(machine, total);
    }
}
