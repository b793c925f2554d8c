/*
 * Holds a spin up before its symbols are tallied until the vehicle has thrown the wilds onto the
 * board and they have landed; with a wildCountRoll of zero the spin goes on at once.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Has the wilds delivered before the spin is paid.</summary>
public abstract class LandingWildsReelsHandler : MachineReelsHandler
{
    protected override bool SendsStars => true;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (SlotMachine.Current is not LandingWildsSlotMachine { wildCountRoll: > 0 } machine) yield break;
        yield return reelsManager.StartRoutine(Widget<WildDelivery>().Deliver(machine.wildLandings));
    }
}

public sealed class MineCartReelsHandler : LandingWildsReelsHandler;

public sealed class ConstantDrainReelsHandler : LandingWildsReelsHandler;
