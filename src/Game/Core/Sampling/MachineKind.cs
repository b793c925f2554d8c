namespace Brightwin;

/// <summary>What decides a machine's mathematics: its type, and for a machine that can be several games, which of them.</summary>
public readonly record struct MachineKind(MachineType Type, FactoryMode Mode = FactoryMode.RizOdodorav)
{
    public static implicit operator MachineKind(MachineType type) => new(type);

    /// <summary>What the staff's tools call it.</summary>
    public string Name => Type == MachineType.ZidazirFactory ? Mode.ToString() : Type.ToString();

    /// <param name="levelName">Its entry in the catalogue, for one that a player plays.</param>
    /// <param name="from">For spins that come back, see <see cref="SpinNumbers.MadeFrom"/>.</param>
    public SlotMachine Create(string levelName = "", ulong? from = null)
    {
        using var detour = from is { } place ? RandomSet.Generator.From(place) : default;
        var madeFrom = RandomSet.Generator.State;
        var machine = SlotMachine.CreateMachine(Type, levelName);
        machine.numbers.MadeFrom = madeFrom;
        machine.SetFactoryMode(Mode);
        machine.kind = this;
        return machine;
    }
}
