using System.Collections;

namespace Brightwin.Machines;

/// <summary>Greets the bonus symbol that decides.</summary>
public sealed class EgyptReelsHandler : MachineReelsHandler
{
    BonusAppearSoundController bonusSound = null!;

    public override void Init() => bonusSound = new([SlotMachine.Current.freespinSymbolsToTrigger], [1]);

    public override void OnReelStop(int reelNumber) => bonusSound.OnEngineReelStopping(reelNumber);

    // the barges tell of the spins that they add, and the common sign would tell of a late one again
    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        while (Find.One<EgyptBonusWinEffectsController>() is { IsFlying: true }) yield return null;
    }
}
