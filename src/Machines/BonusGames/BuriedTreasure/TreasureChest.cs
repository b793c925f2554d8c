/*
 * Plays the collection as one routine: the chest opens at 0, each paying coin flies out at a fixed
 * interval, and the total stays in view for a moment. The prizes come from the machine's
 * coinResults; this only adds them up for display. The chest stays open after Collect until the
 * next spin starts.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The chest beside the reels: collected coins fly into it one by one, leave their cells dark, and it adds their prizes up.</summary>
public sealed class TreasureChest : BaseMachineAnimationEffects
{
    const float SecondsToSeeCollector = 0.7f, SecondsBetweenCoins = 0.22f, SecondsToSeeSum = 1;

    public SceneObject closed, open;
    public Label sum;
    public CellFlights flights;
    public Waveform? collectorSound;

    public IEnumerator Collect(BuriedTreasureSlotMachine machine)
    {
        var collected = 0m;
        Show(collected);
        SlotsSoundManager.PlaySFX(collectorSound);
        var board = ReelsManager.Instance!;
        yield return board.LetBoardBeSeen(SecondsToSeeCollector);

        WinTelling.Instance?.AwaitBalance();
        foreach (var cell in ReelsManager.CellsOf(machine.scatterWinningSymbols))
        {
            var credits = machine.coinResults[cell.column, cell.row];
            if (credits == 0) continue;
            WinBoxes.Instance?.HideWinBox(cell.column, cell.row, finalClear: true);
            // The flights share one total but each keeps its own credits, so coins of 5 and 10 end
            // at 15 in whichever order they land.
            flights.FlyOut(cell, open.Position, () => Show(collected += credits));
            yield return board.LetBoardBeSeen(SecondsBetweenCoins);
        }
        // The loop ends while coins may still be in the air; without this wait the win sound could
        // come before the last prize is added.
        yield return StartRoutine(flights.AwaitArrivals());
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(SecondsToSeeSum);
    }

    protected override void OnSpinStarted(Notification notification) => SetOpen(false);

    void Show(decimal credits)
    {
        SetOpen(true);
        sum.ShowAmount(credits);
    }

    void SetOpen(bool isOpen)
    {
        closed.SetActive(!isOpen);
        open.SetActive(isOpen);
    }
}
