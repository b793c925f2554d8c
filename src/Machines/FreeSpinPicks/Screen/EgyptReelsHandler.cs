namespace Brightwin.Machines;

/// <summary>Greets the bonus symbol that decides.</summary>
public sealed class EgyptReelsHandler : MachineReelsHandler
{
    BonusAppearSoundController bonusSound = null!;

    public override void Init() => bonusSound = new([SlotMachine.Current.freespinSymbolsToTrigger], [1]);

    public override void OnReelStop(int reelNumber) => bonusSound.OnEngineReelStopping(reelNumber);
}
