using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the wilds that have won a respin walk off in search of each other, and two that have found each other meet.</summary>
public sealed class VaveRidReelsHandler : MachineReelsHandler
{
    readonly VaveRidSlotMachine machine = (VaveRidSlotMachine)SlotMachine.Current;

    public override string ScatterKindOf(string symbol) => machine.IsWild(symbol) ? SlotMachine.SYMBOL_FREESPIN : symbol;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // it promises another respin, and goes before the wins are told
        if (machine.NextToken() != SpinType.RESPIN) Widget<FreeSpinRespinMessage>().Hide();
        if (machine.freespinFeatureTriggered) yield return reelsManager.StartRoutine(Widget<WalkingWilds>().Meet(machine.adamMergeReel, machine.eveMergeReel, machine.vaveRidMergeRow));
    }

    public override void SpinEnded()
    {
        if (machine.NextToken() != SpinType.RESPIN) return;

        var walkers = Widget<WalkingWilds>();
        foreach (var cell in ReelsManager.CellsOf(machine.adamsWalking)) walkers.WalkOff(VaveRidSlotMachine.SYMBOL_WILD_ADAM, cell);
        foreach (var cell in ReelsManager.CellsOf(machine.evesWalking)) walkers.WalkOff(VaveRidSlotMachine.SYMBOL_WILD_EVE, cell);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }

    // a quick player stops the reels while the wilds still walk
    public override void OnReelStop(int reelNumber)
    {
        Widget<WalkingWilds>().EndWalks();
        Widget<WalkingWilds>().RefillCells();
    }

    public override bool AnnouncesNextSpin => RespinsBegin;

    public override void RespinsBegan() => Widget<FreeSpinRespinMessage>().Show();
}
