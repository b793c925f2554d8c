namespace Brightwin;

/// <summary>The spins of simulated tournament opponents. They play on a second machine, so that they have the player's odds and leave his board alone.</summary>
public abstract partial class SlotMachine
{
    SlotMachine? opponent;

    /// <summary>What one opponent wins with one spin at the player's bet and lines. As for the player, the spins that it leads to don't score.</summary>
    public decimal RunOpponentTournamentSpin()
    {
        opponent ??= CreateOpponent();
        (opponent.sampling, opponent.lineLevelSelection) = (true, spinLineLevel);
        opponent.InsertToken(SpinType.TOURNAMENT, spinBetLevel, 1);
        opponent.RunSampledSpin();

        var won = opponent.finalCreditPayout;
        while (opponent.NextToken() != SpinType.NONE) opponent.RunSampledSpin();
        return won;
    }

    /// <summary>Another machine with the same rules.</summary>
    protected virtual SlotMachine CreateOpponent() => CreateMachine(type);
}
