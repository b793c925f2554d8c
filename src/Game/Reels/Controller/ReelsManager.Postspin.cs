using System.Collections;

namespace Brightwin;

/// <summary>From reels at rest to the payout: shows the symbols that win by their number.</summary>
public sealed partial class ReelsManager
{
    /// <summary>Runs first once the reels have come to rest.</summary>
    public Event onPostspinAnims = new();

    // whatever fails on the way, the spin is paid out
    IEnumerator OnSlotsEngine_Postspin()
    {
        yield return StartRoutine(PostspinAnims());
        slotsEngine.PostspinFinished();
    }

    IEnumerator PostspinAnims()
    {
        // what the machine has earned only now has not been waited for yet
        while (IsMissed) yield return AwaitPlayer();
        onPostspinAnims.Raise();
        if (CellsOf(SlotMachine.Current.scatterWinningSymbols).Any()) WinBoxes.Instance?.HideMisses(beforeLines: true);
        yield return StartRoutine(InSight(currentmachineReelsHandler.PostspinAnimsBeforTallySymbols));

        var found = FindScatterWins();
        var triggered = SlotMachine.Current.bonusHit;
        Highlight(SlotMachine.SYMBOL_JACKPOT_STD, new(0.6901961f, 0, 0));
        Highlight(SlotMachine.SYMBOL_JACKPOT_MEGA, new(0.25882354f, 0.007843138f, 0.7058824f));
        Highlight(SlotMachine.SYMBOL_JACKPOT_EPIC, new(0.56078434f, 0.039215688f, 0.6039216f));
        Highlight(SlotMachine.SYMBOL_MINIGAME, Color.White);
        Highlight(SlotMachine.SYMBOL_FREESPIN, LevelManager.CurrentLevel.GetSpecialSymbolColor(SlotMachine.SYMBOL_FREESPIN, triggered ? new(0, 1, 1) : new(1, 0, 1)));
        if (currentmachineReelsHandler.ShowsTriggerAlone) yield return Wait.Seconds(0.75f);
        Highlight(SlotMachine.SYMBOL_SCATTER, Color.White);
        Highlight(SlotMachine.SYMBOL_JACKPOT, new(1, 1, 0));
        yield return StartRoutine(InSight(currentmachineReelsHandler.PostspinAnimsAfterTallySymbols));

        if (SlotMachine.Current.freespinFeatureTriggered && FreeSpinUI.Instance is { hasPrizeSelection: true } round)
        {
            round.ShowChoosePrize();
            while (round.isChoosingPrize) yield return null;
            yield return Wait.Seconds(0.2f);
        }

        void Highlight(string symbol, Color color)
        {
            if (found.TryGetValue(symbol, out var cells))
                ReelWinCycler.Instance?.AddWinProperty([.. cells, .. currentmachineReelsHandler.AlsoWinAs(symbol)], color, false, "", 0, true, SlotMachine.Current.PayOfScatter(symbol));
        }
    }

    /// <summary>A window may be opened once the reels stand, too: nothing that the machine adds passes behind it.</summary>
    IEnumerator InSight(Func<IEnumerator> moment)
    {
        while (IsMissed) yield return AwaitPlayer();
        yield return StartRoutine(moment());
    }

    /// <summary>The cells that win by the number of their symbol, for each symbol.</summary>
    Dictionary<string, List<SymbolCoordinates>> FindScatterWins()
    {
        var found = new Dictionary<string, List<SymbolCoordinates>>();

        foreach (var cell in CellsOf(SlotMachine.Current.scatterWinningSymbols))
        {
            var symbol = currentmachineReelsHandler.ScatterKindOf(SlotMachine.Current.GetSymbol(cell.column, cell.row));
            if (found.TryGetValue(symbol, out var cells)) cells.Add(cell);
            else found[symbol] = [cell];
        }

        return found;
    }

    /// <summary>The marked cells, reel after reel.</summary>
    public static IEnumerable<SymbolCoordinates> CellsOf(bool[,] marks)
    {
        for (var reel = 0; reel < marks.GetLength(0); reel++)
            for (var row = 0; row < marks.GetLength(1); row++)
                if (marks[reel, row])
                    yield return new(reel, row);
    }
}
