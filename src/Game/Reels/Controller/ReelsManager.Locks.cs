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

    /// <summary>Shows on the held cells what the result has there.</summary>
    void RefreshLockedTopSymbols()
    {
        foreach (var (reel, row) in CellsOf(SlotMachine.Current.symbolsLocked))
            SwapLockedSymbol(reel, row, ComesAtStop(reel, row) ? reels[reel].GetSymbolName(row) : SlotMachine.Current.GetSymbol(reel, row));
    }

    static void ShowLockedJackpots(int stopping)
    {
        foreach (var (reel, row) in CellsOf(SlotMachine.Current.symbolsLocked))
            if (reel == stopping && ComesAtStop(reel, row)) SwapLockedSymbol(reel, row, SlotMachine.Current.GetSymbol(reel, row));
    }

    /// <summary>A jackpot symbol on a held cell tells of a pot that is won: nobody sees it before the reel stops.</summary>
    static bool ComesAtStop(int reel, int row) => !SlotMachine.Current.reelsLocked[reel] && SlotMachine.IsJackpotSymbol(SlotMachine.Current.GetSymbol(reel, row));

    /// <summary>All cells of the reel are held as they are: nobody sees it turn or stop.</summary>
    internal static bool IsStill(Reel reel) =>
        reel.IsHeld && !Enumerable.Range(0, SlotMachine.Current.ReelHeight(reel.reelNumber)).Any(row => ComesAtStop(reel.reelNumber, row));

    static void SwapLockedSymbol(int reel, int row, string symbol) => WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.SwapTopSprite(symbol);
}
