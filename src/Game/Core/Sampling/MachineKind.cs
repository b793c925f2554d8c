namespace Brightwin;

/// <summary>What decides a machine's mathematics: its type, and for a machine that can be several games, which of them.</summary>
public readonly record struct MachineKind(MachineType Type, FactoryMode Mode = FactoryMode.RizOdodorav)
{
    public static implicit operator MachineKind(MachineType type) => new(type);

    public SlotMachine Create()
    {
        var machine = SlotMachine.CreateMachine(Type);
        machine.SetFactoryMode(Mode);
        return machine;
    }
}
