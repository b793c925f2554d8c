using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout of a spin back until its wheels have been shown.</summary>
public sealed class VertRampReelsHandler : MachineReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (SlotMachine.Current is VertRampSlotMachine { wheelsTriggered: true } machine && Find.One<RampWheels>() is { } wheels)
            yield return wheels.StartRoutine(wheels.Play(machine));
    }
}
