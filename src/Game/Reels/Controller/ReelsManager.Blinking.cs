/*
 * Blinks the sets of waysWinningSymbols in turn from a single routine; starting it anew first
 * stops the old one and the blinking of its cells.
 */
using System.Collections;

namespace Brightwin;

/// <summary>The symbols that win on a ways machine.</summary>
public sealed partial class ReelsManager
{
    Routine? runningBlink;

    /// <summary>Lets the winning symbols of a ways machine blink, one set after another, until the next spin.</summary>
    void DoWaysPayWinEffecs()
    {
        if (LevelManager.CurrentLevel.IsAnimated || IsFreeSpinToken || SlotMachine.Current.finalCreditPayout <= 0) return;
        StopAllBlinks();
        runningBlink = StartRoutine(BlinkSymbolSets(2));
        WinBoxes.Instance?.Undarken();
    }

    IEnumerator BlinkSymbolSets(float delay)
    {
        for (var next = 0; SlotMachine.Current.waysWinningSymbols.Count > 0; next++)
        {
            // Starts over after the last set: with three sets, next = 3 gives 3 % 3 = 0, the first
            // again.
            var set = SlotMachine.Current.waysWinningSymbols[next % SlotMachine.Current.waysWinningSymbols.Count];
            var cells = CellsOf(set).ToList();
            foreach (var cell in cells) GetSymbolObject(cell.column, cell.row).BlinkSymbol();
            // A set without cells is passed over after one frame; without that yield, only empty
            // sets would keep the loop running within a single frame.
            yield return cells.Count > 0 ? Wait.Seconds(delay) : null;
        }
    }

    public void StopAllBlinks()
    {
        if (runningBlink is null) return;
        runningBlink.Stop();
        runningBlink = null;

        for (var reel = 0; reel < reels.Length; reel++)
            for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                GetSymbolObject(reel, row).StopBlinkingSymbols();
    }
}
