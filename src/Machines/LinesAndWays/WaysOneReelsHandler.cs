namespace Brightwin.Machines;

/// <summary>Shows the spins that a running round wins.</summary>
public sealed class WaysOneReelsHandler : MachineReelsHandler
{
    public override void SpinEnded() => AnnounceExtraSpins();
}
