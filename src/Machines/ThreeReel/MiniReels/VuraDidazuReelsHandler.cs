using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout back until the small machines have been seen to spin, then writes their wins on their cells.</summary>
public sealed class VuraDidazuReelsHandler : MachineReelsHandler
{
    const float SecondsOfTrigger = 1.2f;

    readonly VuraDidazuSlotMachine machine = (VuraDidazuSlotMachine)SlotMachine.Current;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (!machine.minigameFeatureTriggered) yield break;
        yield return MiniGameManager.Instance!.Play(SecondsOfTrigger);
        if (machine.minigameHitCreditValue == 0) yield break;

        // one that has won nothing would stay lit while the others take turns
        foreach (var (cell, mini) in machine.ShownMinis)
            if (mini.finalCreditPayout == 0)
                WinBoxes.Instance?.HideWinBox(cell.column, cell.row, finalClear: false);
    }

    public override void DoStandardLineWinEffects()
    {
        if (!machine.minigameFeatureTriggered) return;

        foreach (var (cell, mini) in machine.ShownMinis)
            if (mini.finalCreditPayout > 0)
                ReelWinCycler.Instance?.AddWinProperty([cell], Color.White, true, "", mini.finalCreditPayout, true);
    }
}
