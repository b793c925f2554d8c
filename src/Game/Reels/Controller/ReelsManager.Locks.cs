namespace Brightwin;

/// <summary>Symbols that a machine holds in their cells: their boxes show them over the turning reel.</summary>
public sealed partial class ReelsManager
{
    int lockedSymbolsCount;

    static void UnlockSymbols()
    {
        if (WinBoxes.Instance is not { } boxes) return;
        var locked = SlotMachine.Current.symbolsLocked;

        for (var reel = 0; reel < locked.GetLength(0); reel++)
            for (var row = 0; row < locked.GetLength(1); row++)
                if (!locked[reel, row])
                    boxes.LockSymbol(reel, row, false, false, false);
    }

    /// <summary>Holds what the machine has locked; a newly held symbol is heard.</summary>
    bool LockSymbols(bool playEffect)
    {
        var count = 0;

        foreach (var cell in CellsOf(SlotMachine.Current.symbolsLocked))
        {
            if (SlotMachine.Current.reelsLocked[cell.column]) continue;
            WinBoxes.Instance?.LockSymbol(cell.column, cell.row, true, true, !playEffect);
            count++;
        }

        var more = count > lockedSymbolsCount;
        lockedSymbolsCount = count;
        if (more) Sound.PlayLanding(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.symbolLocked), SoundCaps.Feature);
        return more;
    }

    static void RefreshLockedTopSymbols()
    {
        foreach (var cell in CellsOf(SlotMachine.Current.symbolsLocked))
            WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row)?.SwapTopSprite(SlotMachine.Current.GetSymbol(cell.column, cell.row));
    }
}
