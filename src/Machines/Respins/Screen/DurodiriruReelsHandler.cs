using System.Collections;

namespace Brightwin.Machines;

/// <summary>Turns the boxes over once the reels stand, and shows the cells of the revealed symbol as one win.</summary>
public sealed class DurodiriruReelsHandler : MachineReelsHandler
{
    const float SecondsClosed = 0.7f, SecondsToFlip = 1;
    const AnimatedReelSymbol.AnimatedSwapStyle Flip = AnimatedReelSymbol.AnimatedSwapStyle.AnimatedFlipY;

    readonly DurodiriruSlotMachine machine = (DurodiriruSlotMachine)SlotMachine.Current;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        WinBoxes.Instance?.HideOnlyCyclingWins(true);
        yield return reelsManager.LetBoardBeSeen(SecondsClosed);

        var boxes = ReelsManager.CellsOf(machine.flippingSymbols).ToList();
        if (boxes.Count == 0 || machine.selectedFeatureSymbol is not { } revealed) yield break;

        foreach (var (reel, row) in boxes)
        {
            // a held box lies on top of its reel
            WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.animatedReelSymbol?.Play(revealed, Flip, skipAnimate: true);
            reelsManager.SwapSymbol(reel, row, revealed, animated: true, Flip, skipAnimate: true);
        }

        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("uncoverStacks"));
        yield return Wait.Seconds(SecondsToFlip);
    }

    public override void DoStandardLineWinEffects()
    {
        if (machine.minigameHitCreditValue <= 0) return;
        var cells = ReelsManager.CellsOf(machine.scatterWinningSymbols).Where(cell => machine.GetSymbol(cell.column, cell.row) == machine.selectedFeatureSymbol).ToList();
        ReelWinCycler.Instance?.AddWinProperty(cells, new Color(0, 1, 0), true, "", 0, true, machine.minigameHitCreditValue);
        // all that are lit, though the prize grows no more from a certain number on
        Widget<CountWinSign>().Show(machine.selectedFeatureSymbol!, cells.Count, machine.minigameHitCreditValue);
    }
}
