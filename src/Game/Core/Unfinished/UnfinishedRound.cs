namespace Brightwin;

/// <summary>
/// What a machine still owes its player while no spin is in progress: the spins that he has won or been given, or a choice, and all that
/// decides what they bring. A paid spin isn't part of it.
/// </summary>
/// <param name="Price">See <see cref="SlotsEngine.machinePrice"/>.</param>
/// <param name="Machine">Where the generator stood as the machine was made: some shuffle their strips.</param>
/// <param name="Numbers">Where it is set for the next spin.</param>
/// <param name="Waiting">The next one first.</param>
/// <param name="IsLeft">The player has left the machine, or a paid spin of it waits for him: bonus spins follow him to the next one.</param>
/// <param name="IsHelped">Free spins are led towards a good total, see <see cref="WishRules"/>.</param>
/// <param name="IsForChallenge">It counts for the adventure.</param>
/// <param name="Won">What is paid of it, and told only at its end.</param>
/// <param name="Memory">What the machine knew of the spins before.</param>
public sealed record UnfinishedRound(
    MachineType Type, FactoryMode Mode, string LevelName, decimal Price, ulong Machine, ulong Numbers, List<UnfinishedRound.Spins> Waiting,
    bool IsLeft, bool IsHelped, bool IsForChallenge, decimal Won, Dictionary<string, string> Memory)
{
    /// <summary>So many equal spins.</summary>
    public sealed record Spins(SpinType Type, decimal Bet, int Lines, int Count);

    /// <summary>Null when there is none, or when its text is damaged.</summary>
    public static UnfinishedRound? Read(string text)
    {
        if (text == "") return null;
        try
        {
            return RecordJson.Read<UnfinishedRound>(text) is { LevelName: not null, Waiting: not null, Memory: not null } round ? round : throw new FormatException("It is incomplete.");
        }
        catch (FormatException e)
        {
            Log.Warn($"A round is lost over which the program was killed, for it can't be read: {e.Message}");
            return null;
        }
    }
}
