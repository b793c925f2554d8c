namespace Brightwin.Machines;

/// <summary>Shows the spins that a running round wins.</summary>
public sealed class WaysOneReelsHandler : MachineReelsHandler
{
    public override void OnReelSettled(Reel reel) => AnnounceAddedSpins(reel);
}
