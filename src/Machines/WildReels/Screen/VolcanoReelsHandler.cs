using System.Collections;

namespace Brightwin.Machines;

/// <summary>Tells of free spins that a free spin has won; the volcano itself follows the spin on its own.</summary>
public sealed class VolcanoReelsHandler : MachineReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        AnnounceExtraSpins();
        yield return null;
    }
}
