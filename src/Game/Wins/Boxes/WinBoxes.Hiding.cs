namespace Brightwin;

/// <summary>Takes boxes away and lets locks go. In all of these finalClear says that the wins of the spin are over.</summary>
public sealed partial class WinBoxes
{
    /// <summary>Hides one box, and calls off whatever is still to come here: boxes, flights and texts.</summary>
    public void HideWinBox(int reel, int row, bool finalClear)
    {
        if (GetWinBoxHighlighter(reel, row) is { } box) Hide(box, finalClear);
    }

    void Hide(WinBoxHighlighter box, bool finalClear)
    {
        CancelCalls();
        StopAllRoutines();
        box.DisableTopSymbol(finalClear);
        box.Hide();
        // on the last reel it is still lit as the wins darken the others
        if (darkened) box.DarkenExperience();
        box.ResetWinProps();
    }

    public void HideAllOnRow(int row, bool finalClear) => HideWhere(box => box.reelPosY == row, finalClear);

    public void HideAllOnColumn(int reel, bool finalClear) => HideWhere(box => box.reelPosX == reel, finalClear);

    public void HideAll(bool finalClear)
    {
        HideWhere(static _ => true, finalClear);
        foreach (var box in Boxes())
            if (!box.locked) box.HideLabel();
        Undarken();
    }

    /// <summary>Leaves the boxes that stay lit while wins take turns, and the darkening.</summary>
    public void HideOnlyCyclingWins(bool finalClear) => HideWhere(static box => box.CycleWithOthers, finalClear);

    /// <summary>Puts out what lit up as its reel stopped and isn't among what wins: beside that it would seem to be one of them.</summary>
    /// <param name="beforeLines">Symbols that win only on a line have to wait for it, too.</param>
    public void HideMisses(bool beforeLines = false)
    {
        var machine = SlotMachine.Current;

        foreach (var (reel, row) in ReelsManager.CellsOf(machine.excitedSymbols))
        {
            if (machine.scatterWinningSymbols[reel, row] || (machine.slotWinningSymbols[reel, row] && !beforeLines)) continue;
            if (GetWinBoxHighlighter(reel, row) is not { IsShowing: true, locked: false, CycleWithOthers: true } box) continue;
            box.DisableTopSymbol(false);
            box.Hide();
        }
    }

    void HideWhere(Func<WinBoxHighlighter, bool> wanted, bool finalClear)
    {
        foreach (var box in Boxes())
            if (wanted(box)) Hide(box, finalClear);
    }

    /// <summary>Shows the reels' own symbols again under the boxes.</summary>
    public void ShowUnderneithSymbol(bool finalClear)
    {
        foreach (var box in Boxes())
            if (box.CycleWithOthers) box.ShowUnderneithSymbol(finalClear);
    }

    public void LockSymbol(int reel, int row, bool lockSymbol, bool forceLock, bool dontShowEffect) =>
        GetWinBoxHighlighter(reel, row)?.LockSymbol(lockSymbol, forceLock, dontShowEffect);

    /// <summary>Lets all locks go, unless the next spin is one that keeps them.</summary>
    public void ClearLocks()
    {
        if (!SlotMachine.Current.HasWonSpins) HideLocks();
    }

    public void HideLocks()
    {
        foreach (var box in Boxes()) box.HideLock();
    }

    /// <summary>For staff: logs which symbols the machine holds, row by row.</summary>
    public static void PrintLocked()
    {
        var machine = SlotMachine.Current;
        var held = machine.symbolsLocked;
        var rows = Enumerable.Range(0, machine.numberOfRows).Select(row => string.Concat(Enumerable.Range(0, machine.numberOfReels).Select(reel => held[reel, row] + "  ")));
        Log.Error(string.Join('\n', rows));
    }

    /// <summary>Lets the effects on all held symbols move in step.</summary>
    public void SynchronizeEffects()
    {
        foreach (var box in Boxes()) box.SynchronizeEffect();
    }
}
