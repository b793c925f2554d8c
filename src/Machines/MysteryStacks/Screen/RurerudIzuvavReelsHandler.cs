using System.Collections;

namespace Brightwin.Machines;

/// <summary>While the reels gather speed, the spinners tell what the stacks of each have become.</summary>
public sealed class RurerudIzuvavReelsHandler : MachineReelsHandler
{
    public override bool HidesSymbolUnderBoxAtOnce => true;

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        MysterySymbolSpinners.startSpinning.Raise(new Action(ChimeIfAllAlike));
        yield return null;
    }

    static void ChimeIfAllAlike()
    {
        if (SlotMachine.Current is RurerudIzuvavSlotMachine machine && machine.mysterySymbols.Distinct().Count() == 1)
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.wildSoundOverride);
    }
}
