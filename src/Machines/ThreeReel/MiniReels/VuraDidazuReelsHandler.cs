using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout back until the small machines have been seen to spin, then writes their wins on their cells.</summary>
public sealed class VuraDidazuReelsHandler : MachineReelsHandler
{
    const float SecondsOfTrigger = 1.2f;

    readonly VuraDidazuSlotMachine machine = (VuraDidazuSlotMachine)SlotMachine.Current;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.minigameFeatureTriggered) yield return MiniGameManager.Instance!.Play(SecondsOfTrigger);
    }

    public override void DoStandardLineWinEffects()
    {
        if (!machine.minigameFeatureTriggered) return;

        foreach (var (cell, mini) in machine.ShownMinis)
        {
            if (mini.finalCreditPayout > 0) ReelWinCycler.Instance?.AddWinProperty([cell], Color.White, true, "", mini.finalCreditPayout, true);
            // lit beside the prize of another one it would seem to share it
            else WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row)?.TakeTurns();
        }
    }
}
