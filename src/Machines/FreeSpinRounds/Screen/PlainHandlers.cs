namespace Brightwin.Machines;

/// <summary>The player opens a chest to learn prize, spins and multiplier of the round.</summary>
public sealed class PyramidReelsHandler : MachineReelsHandler
{
    public override bool HasPrizeSelection => true;
}

public sealed class PhoenixDeluxeReelsHandler : AddedSpinsReelsHandler;

public sealed class WealthGodReelsHandler : AddedSpinsReelsHandler;
