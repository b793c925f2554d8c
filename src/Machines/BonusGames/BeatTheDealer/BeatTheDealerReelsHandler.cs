namespace Brightwin.Machines;

/// <summary>Loads the shade for unused cards; <see cref="BeatTheDealerUI"/> does the rest.</summary>
public sealed class BeatTheDealerReelsHandler : MachineReelsHandler
{
    public override void Init() => reelsManager.reelFX!.LoadOnDemand("ShadeSymbols (ReelFX)");
}
