using System.Collections;

namespace Brightwin.Machines;

/// <summary>Loads the shade for unused cards and tells of added free spins; <see cref="BeatTheDealerUI"/> does the rest.</summary>
public sealed class BeatTheDealerReelsHandler : MachineReelsHandler
{
    public override void Init() => reelsManager.reelFX!.LoadOnDemand("ShadeSymbols (ReelFX)");

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        AnnounceExtraSpins();
        yield return null;
    }
}
