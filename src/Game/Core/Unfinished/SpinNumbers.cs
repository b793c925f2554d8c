namespace Brightwin;

/// <summary>What a spin draws after its board; the choices are those that the game makes for a player who has gone. Stored spins rely on these numbers.</summary>
public enum SpinPart { ChoiceBeforeNext = 0, Stop = 1, Payout = 2, Choice = 3 }

/// <summary>
/// Why a spin has the same result after the program was killed. All that decides it is drawn from one generator, and what that gives follows from
/// where it stands. Others draw from it, too, so each spin has a place of its own there, which is stored before the player can see anything of it:
/// a paid spin begins wherever the generator stands, and keeps that in its <see cref="Origin"/> (<see cref="UnfinishedSpin"/>); a free spin, a
/// respin or a bonus spin begins at <see cref="Next"/> (<see cref="UnfinishedRound"/>). Its board follows from there, and so does what it draws later, from
/// numbers beside those (<see cref="For"/>). Samples and measured players do without, for their spins never come back.
/// </summary>
public sealed class SpinNumbers(SlotMachine machine)
{
    readonly SpinRandom generator = RandomSet.Generator;

    /// <summary>What the spin that is being drawn comes from, if it has been drawn before.</summary>
    SpinOrigin? repeated;

    /// <summary>Where the generator stood before the first board of the spin in progress.</summary>
    ulong first;

    /// <summary>Boards drawn since: outcome control may throw some away.</summary>
    int draws;

    Dictionary<string, string> memory = [];

    /// <summary>Where the generator stood as the machine was made: some shuffle their strips.</summary>
    public ulong MadeFrom { get; set; }

    /// <summary>Where it will be set for the next free spin, respin or bonus spin.</summary>
    public ulong Next { get; set; }

    /// <summary>What the paid spin comes from that waits after a kill.</summary>
    public SpinOrigin? Resumed { get; set; }

    /// <summary>The result of the waiting spin is settled, and the player may have seen it.</summary>
    public bool IsNextKnown => Resumed is not null && machine.isNextCounted && machine.NextToken() == SpinType.NORMAL;

    /// <summary>What the paid spin in progress comes from.</summary>
    public SpinOrigin Origin => new(MadeFrom, first, draws, machine.wish.control, machine.wish.wantsFeature, memory);

    static bool AreStored => !App.Player.IsOnlyMeasured;

    bool IsPaid => machine.spinType == SpinType.NORMAL;

    /// <summary>Called as a machine is entered, once a paid spin is paid out, and when a spin has failed.</summary>
    public void SettleNext() => Next = generator.State;

    /// <summary>The waiting spin begins, and nothing is drawn for it yet.</summary>
    public void Begin()
    {
        repeated = IsNextKnown ? Resumed : null;
        if (repeated is not null) Resumed = null;
        if (AreStored && machine.NextToken() != SpinType.NORMAL) generator.State = Next;
    }

    /// <summary>From here on only the generator, what is wished and what the machine remembers decide the board. A paid spin that has come back takes all three from its first time.</summary>
    public void BeginDraws()
    {
        if (repeated is not null) (generator.State, machine.wish.control, machine.wish.wantsFeature) = (repeated.Numbers, repeated.Control, repeated.WantsFeature);
        (first, draws) = (generator.State, 0);
        if (!IsPaid || !AreStored) return;

        if (repeated is null) memory = MachineMemory.WriteAndGoOn(machine);
        else MachineMemory.Read(machine, memory = repeated.Memory);
    }

    /// <summary>Counts the board that was just drawn. A paid spin that has come back is drawn as often as the first time; null for any other.</summary>
    public bool? DrawsAgain()
    {
        draws++;
        return repeated is null ? null : draws < repeated.Draws;
    }

    /// <summary>The board stands. Within a round the next spin goes on from there, whatever others draw meanwhile.</summary>
    public void EndDraws()
    {
        if (!AreStored) return;
        // where all reels are held nothing was drawn, and the next spin would be the same again
        if (generator.State == first) generator.Next();
        if (!IsPaid) SettleNext();
    }

    /// <summary>Until the answer is disposed of, the generator gives this part numbers of its own.</summary>
    public SpinRandom.Detour For(SpinPart part) =>
        AreStored ? generator.Beside(IsPaid && part != SpinPart.ChoiceBeforeNext ? first : Next, (ulong)part) : default;
}
