using System.Collections;

namespace Brightwin.Machines;

/// <summary>Flips the newly locked cells, and counts all locks down.</summary>
public sealed class StickyScattersReelsHandler : MachineReelsHandler
{
    const float SecondsForNewLocks = 1.3f;

    readonly StickyScattersSlotMachine machine = (StickyScattersSlotMachine)SlotMachine.Current;

    public override void Init() => reelsManager.reelFX?.LoadOnDemand("StickyScattersSymbolEffects (ReelFX)");

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        var newLocks = ReelsManager.CellsOf(machine.featureThisSpin).Where(cell => machine.symbolsLocked[cell.column, cell.row]).ToList();
        foreach (var (reel, row) in newLocks) WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.DoSwapAnimation(machine.GetSymbol(reel, row));

        if (!reelsManager.HasLockedSymbols()) reelsManager.reelFX?.StopAll<ReelFXTypeStickyScatters>();
        else foreach (var reel in reelsManager.reels) reelsManager.reelFX?.Play<ReelFXTypeStickyScatters>(reel.reelNumber);
        if (newLocks.Count == 0) yield break;

        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("uncoverStacks"));
        if (!reelsManager.spinCancelled) yield return Wait.Seconds(SecondsForNewLocks);
    }

    /// <summary>Most of what it holds has no part in a win.</summary>
    public override bool ShowsHeldSymbolsWithWin => machine.finalCreditPayout == 0;

    // who spins on at once would see them frame whatever rushes by
    public override void SpinStarted() => EndGlows();

    public override bool AnnouncesNextSpin => RespinsBegin;

    public override void RespinsBegan()
    {
        Widget<FreeSpinRespinMessage>().Show();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }

    // it promises another respin, and has the balance's place: both must be right when the last win is told
    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        if (machine.NextToken() != SpinType.RESPIN) Widget<FreeSpinRespinMessage>().Hide();
        if (reelsManager.spinCancelled && machine.finalCreditPayout > 0) EndGlows();
        yield return null;
    }

    // a player who has stopped the reels would take the pairs for what has won
    void EndGlows()
    {
        foreach (var reel in reelsManager.reels) reelsManager.reelFX?.GetReelFX<ReelFXTypeStickyScatters>(reel.reelNumber)?.EndGlow();
    }
}
