using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the machine's own jackpots grow on their board, and shows one that is won before the spin is paid out.</summary>
public abstract class OwnJackpotsReelsHandler<TMachine> : MachineReelsHandler where TMachine : OwnJackpotsSlotMachine
{
    const float SecondsToSeeSymbols = 0.9f;

    protected TMachine machine { get; } = (TMachine)SlotMachine.Current;

    protected JackpotBoard Board => field ??= Find.One<JackpotBoard>() ?? throw new InvalidOperationException($"{type} has no JackpotBoard as its meterUI.");

    protected virtual bool SignStays => false;

    public override void SpinStarted()
    {
        if (machine.spinType != SpinType.RESPIN) Board.UpdateUI(grows: true);
    }

    // who replays a round gives up what its last spin has won, and the pools have it again
    public override void ClearUIForRespin()
    {
        Board.UpdateUI(grows: false);
        Round.GetFreeSpinWindow<JackpotWinSign>()?.TweenOut();
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.jackpotAwards is not [var award, ..]) yield break;

        // beside the sign, bonus symbols would seem to have won the jackpot; theirs is the win that was added last
        var (boxes, wins) = (WinBoxes.Instance!, ReelWinCycler.Instance!);
        var (index, color) = (wins.ReelWinPropCount - 1, wins.GetReelWinPropertyByIndex(wins.ReelWinPropCount - 1)?.highlightColor ?? Color.White);
        var others = ReelsManager.CellsOf(machine.scatterWinningSymbols).Where(cell => !CountsForJackpot(cell)).ToList();
        foreach (var cell in others) boxes.HideWinBox(cell.column, cell.row, finalClear: true);
        yield return reelsManager.LetBoardBeSeen(SecondsToSeeSymbols);
        yield return reelsManager.StartRoutine(TellBeforePayout(award));
        foreach (var cell in others) boxes.AddWinBox(cell.column, cell.row, 0, color, true, index, cycleWithOthers: false, preHighlight: false);
    }

    /// <summary>Whether this cell, which wins by the number of its symbol, has a part in the jackpot.</summary>
    protected virtual bool CountsForJackpot(SymbolCoordinates cell) => true;

    protected IEnumerator TellBeforePayout(JackpotAward award)
    {
        WinTelling.Instance?.AwaitBalance();
        Announce(award);
        yield return AbstractWindowsManager.PassInSight(Widget<JackpotWinSign>().SecondsOnShow);
    }

    protected virtual void Announce(JackpotAward award)
    {
        Board.ShowWon(award);
        Widget<JackpotWinSign>().Show(machine.JackpotName(award.Tier), award.Credits, Board.PlaqueOf(award.Tier)?.Object.Position, SignStays);
    }
}

/// <summary>Its wilds count as bonus symbols, and light up when one of them has won a jackpot.</summary>
public sealed class VividUvozurReelsHandler : OwnJackpotsReelsHandler<VividUvozurMachine>
{
    public override string ScatterKindOf(string symbol) => symbol == SlotMachine.SYMBOL_WILD ? SlotMachine.SYMBOL_FREESPIN : symbol;

    protected override bool CountsForJackpot(SymbolCoordinates cell) => machine.GetSymbol(cell.column, cell.row) == SlotMachine.SYMBOL_WILD;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (machine.jackpotAwards.Count == 0) yield break;
        // they stay lit after the celebration, as nothing else may have won
        var wilds = from reel in reelsManager.reels from row in reel.RowsWith(SlotMachine.SYMBOL_WILD) select new SymbolCoordinates(reel.reelNumber, row);
        ReelWinCycler.Instance?.AddWinProperty([.. wilds], Color.White, cyclWithOthers: false, "", 0, abbreviate: true);
    }
}
