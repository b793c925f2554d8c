using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the collector at work before the spin is paid.</summary>
public sealed class BuriedTreasureReelsHandler : MachineReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (SlotMachine.Current is BuriedTreasureSlotMachine { minigameFeatureTriggered: true } machine && Find.One<TreasureChest>() is { } chest)
            yield return chest.StartRoutine(chest.Collect(machine));
    }
}
