using System.Collections;

namespace Brightwin.Machines;

/// <summary>Greets the bonus symbol that decides, and in free spins lets each one fly to the count of spins.</summary>
public sealed class EgyptReelsHandler : MachineReelsHandler
{
    readonly SlotMachine machine = SlotsEngine.Instance.machine;
    BonusAppearSoundController bonusSound = null!;

    public override void Init() => bonusSound = new([machine.freespinSymbolsToTrigger], [1]);

    public override void OnReelStop(int reelNumber) => bonusSound.OnEngineReelStopping(reelNumber);

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine is not { spinType: SpinType.FREESPIN, freespinsGained: > 0 } || Round.freeSpinStatusBar is not { } bar) yield break;

        var spins = machine.GetTokenCount(SpinType.FREESPIN) - machine.freespinsGained;
        var flights = Widget<CellFlights>().Collect(SlotMachine.SYMBOL_FREESPIN, bar.spinsRemainingLabel.Object.Position, () => bar.SetSpinsRemainingLabel(++spins));
        yield return reelsManager.StartRoutine(flights);
    }
}
