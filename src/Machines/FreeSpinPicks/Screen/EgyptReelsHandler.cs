using System.Collections;

namespace Brightwin.Machines;

/// <summary>Greets the bonus symbol that decides, and in free spins lets each one fly to the count of spins.</summary>
public sealed class EgyptReelsHandler : MachineReelsHandler
{
    readonly SlotMachine machine = SlotsEngine.Instance.machine;

    public override void OnReelStop(int reelNumber)
    {
        var deciding = machine.spinType == SpinType.FREESPIN ? 1 : machine.freespinSymbolsToTrigger;
        if (BonusSymbolsOn(reelNumber) == deciding && BonusSymbolsOn(reelNumber - 1) < deciding) SlotsSoundManager.PlaySFX(MachineSoundNormalType.bonusAppearMusic);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine is not { spinType: SpinType.FREESPIN, freespinsGained: > 0 } || Round.freeSpinStatusBar is not { } bar) yield break;

        var spins = machine.GetTokenCount(SpinType.FREESPIN) - machine.freespinsGained;
        var flights = Widget<CellFlights>().Collect(SlotMachine.SYMBOL_FREESPIN, bar.spinsRemainingLabel.Object.Position, () => bar.SetSpinsRemainingLabel(++spins));
        yield return reelsManager.StartRoutine(flights);
    }

    int BonusSymbolsOn(int reels) => GetNumberOfSymbolInReels(reels, SlotMachine.SYMBOL_FREESPIN);
}
