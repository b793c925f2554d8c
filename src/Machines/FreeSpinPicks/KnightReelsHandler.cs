namespace Brightwin.Machines;

/// <summary>The player opens a chest to learn the multiplier of the round.</summary>
public sealed class KnightReelsHandler : MachineReelsHandler
{
    public override bool HasPrizeSelection => true;
}
