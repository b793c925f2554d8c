namespace Brightwin.Machines;

/// <summary>A win that lacks only its last reel is held, and that reel spins once more.</summary>
public sealed class SecondChanceFeature(ZidazirFactorySlotMachine owner) : ZidazirFeature(owner)
{
    public override ZidazirFeatureType type => ZidazirFeatureType.SecondChance;

    bool LacksLastReel => machine.linePayouts[0]?.trigger == type;

    public override void Actuate()
    {
        IsRunning = !IsRunning && LacksLastReel;
        Array.Fill(machine.reelsLocked, IsRunning, 0, machine.numberOfReels - 1);
        if (IsRunning) GrantRespins(1);
    }

    public override MachineFeature[] Declare() => [new("second-chance", () => IsRunning) { DrawUntil = () => LacksLastReel }];
}
