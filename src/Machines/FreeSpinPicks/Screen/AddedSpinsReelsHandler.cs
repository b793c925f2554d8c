using System.Collections;

namespace Brightwin.Machines;

/// <summary>Stops for a moment to tell of the spins that a free spin has added to its round.</summary>
public abstract class AddedSpinsReelsHandler : MachineReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols() => AnnounceExtraSpins();
}

public sealed class ChickenReelsHandler : AddedSpinsReelsHandler;

public sealed class SupernovaReelsHandler : AddedSpinsReelsHandler
{
    public override void OnAddedSpinsCounted() => Widget<SupernovaFreeSpinUI>().ShowWonSpins();
}
