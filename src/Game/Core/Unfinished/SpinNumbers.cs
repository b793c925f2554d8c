namespace Brightwin;

/// <summary>What is drawn later than the board. Stored spins rely on these numbers.</summary>
public enum SpinPart { ChoiceBeforeNext = 0, Stop = 1, Payout = 2, Choice = 3 }

/// <summary>
/// Why a machine's spins have the same results after the program was killed. All that they bring follows from the state of the generator, which
/// others draw from, too. So each spin has its own places there, and they are stored: for a paid spin where it began, within its
/// <see cref="Origin"/>; for a round that waits where its <see cref="Next"/> spin will. Whatever a spin draws after its board follows from
/// the same place. Samples and measured players do without, as their spins never come back.
/// </summary>
public sealed class SpinNumbers(SlotMachine machine)
{
    readonly SpinRandom generator = RandomSet.Generator;

    /// <summary>The paid spin that is being drawn has been drawn before, from this.</summary>
    SpinOrigin? repeated;

    ulong first;
    int draws;
    Dictionary<string, string> memory = [];

    /// <summary>Where the generator stood as the machine was made.</summary>
    public ulong MadeFrom { get; } = RandomSet.Generator.State;

    /// <summary>Where it is set for the next spin of a round.</summary>
    public ulong Next { get; set; }

    /// <summary>What the paid spin in progress comes from.</summary>
    public SpinOrigin Origin => new(MadeFrom, first, draws, machine.wish.control, machine.wish.wantsFeature, memory);

    static bool AreStored => !App.Player.IsOnlyMeasured;

    bool IsPaid => machine.spinType == SpinType.NORMAL;

    /// <summary>Whatever the player wins or is given from now on begins where the generator stands.</summary>
    public void SettleNext() => Next = generator.State;

    /// <summary>The next waiting spin begins.</summary>
    public void Begin()
    {
        repeated = machine.nextOrigin;
        if (AreStored && machine.NextToken() != SpinType.NORMAL) generator.State = Next;
    }

    /// <summary>From here on only the generator, what is wished and what the machine remembers decide the spin. One that comes back has all three from its first time.</summary>
    public void BeginDraws()
    {
        if (repeated is not null) (generator.State, machine.wish.control, machine.wish.wantsFeature) = (repeated.Numbers, repeated.Control, repeated.WantsFeature);
        (first, draws) = (generator.State, 0);
        if (!IsPaid || !AreStored) return;

        if (repeated is null) memory = MachineMemory.WriteAndGoOn(machine);
        else MachineMemory.Read(machine, memory = repeated.Memory);
    }

    /// <summary>A board has been drawn. Answers whether a spin that comes back was drawn again after it, and null for any other.</summary>
    public bool? CountDraw()
    {
        draws++;
        return repeated is null ? null : draws < repeated.Draws;
    }

    /// <summary>The board stands. The next spin of a round goes on from there, whatever others draw meanwhile.</summary>
    public void EndDraws()
    {
        repeated = null;
        if (!AreStored) return;
        // where all reels are held nothing was drawn, and the next spin would be the same again
        if (generator.State == first) generator.Next();
        if (!IsPaid) SettleNext();
    }

    /// <summary>Until the answer is disposed of, this is drawn with numbers of its own.</summary>
    public SpinRandom.Detour For(SpinPart part) =>
        AreStored ? generator.Beside(IsPaid && part != SpinPart.ChoiceBeforeNext ? first : Next, (ulong)part) : default;
}
