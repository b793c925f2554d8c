using System.Collections;

namespace Brightwin.Machines;

/// <summary>Melts the ice as the reels stop, clears it for the free spins and brings it back after them.</summary>
public sealed class VudezEviziReelsHandler : MachineReelsHandler
{
    const float SecondsToMelt = 0.9f, SecondsToSeeLastMelt = 1.5f;

    readonly VudezEviziSlotMachine machine = (VudezEviziSlotMachine)SlotMachine.Current;
    MeltyReelEffectHandler ice;

    ThawCount? Count => field ??= Find.One<ThawCount>();

    public override void Init() => ice = ReelsEffectsManager.Instance!.SetupEffects<MeltyReelEffectHandler>();

    public override void ClearUIForRespin() => Count?.Show(machine);

    // what has melted outside of the short line pays nothing before the free spins, and would seem to lengthen its win
    public override IEnumerator OnSpinStart()
    {
        LinesManager.Instance?.ResetLinesPosition();
        if (machine.spinType != SpinType.FREESPIN) LinesManager.Instance?.EndAtReel(VudezEviziSlotMachine.LastOpenReel, VudezEviziSlotMachine.FirstOpenReel);
        yield return null;
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.spinType == SpinType.FREESPIN) yield break;
        ice.SetMeltedSymbols();
        Count?.Show(machine);
        if (ReelsManager.CellsOf(machine.meltedSymbols).Any()) WinBoxes.Instance?.AwaitArrival(SecondsToMelt);
        if (machine is { isMainSpin: true, freespinFeatureTriggered: true }) yield return Wait.Seconds(SecondsToSeeLastMelt);
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        yield return null;
        if (machine.freespinFeatureTriggered) ice.SetFrozenSymbols();
    }

    // the last free spin's wins must be seen before the ice returns, and not on it
    public override void CloseRound()
    {
        ReelWinCycler.Instance?.HideWinnings();
        ice.SetFrozenSymbols();
        Count?.Show(machine);
        base.CloseRound();
    }

    public override bool AsksPlayerToStay() =>
        machine.meltedSymbolCount >= VudezEviziSlotMachine.meltedSymbolTargetCount / 2 && ConnectionlessPopupManager.EnableWindow<VudezEviziLossAversion>() is not null;
}
