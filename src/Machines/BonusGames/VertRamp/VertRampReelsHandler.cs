using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout of a spin back until its wheels have been shown.</summary>
public sealed class VertRampReelsHandler : MachineReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (SlotMachine.Current is not VertRampSlotMachine { wheelsTriggered: true } machine || Find.One<RampWheels>() is not { } wheels) yield break;
        yield return wheels.StartRoutine(wheels.Play(machine));
    }
}
