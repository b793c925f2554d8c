using System.Collections;

namespace Brightwin.Machines;

/// <summary>Tells of added free spins. The wheel and the bonus effects follow the spin on their own.</summary>
public sealed class ThreeReelWaysReelsHandler : MachineReelsHandler
{
    public override bool HasOwnBigWinSound => true;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        AnnounceExtraSpins();
        yield return null;
    }
}
