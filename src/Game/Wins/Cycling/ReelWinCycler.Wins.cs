namespace Brightwin;

/// <summary>Gathers the wins of a spin.</summary>
public sealed partial class ReelWinCycler
{
    /// <summary>More lines than these would bury the board: at first only their symbols light up, and each line comes with its turn.</summary>
    const int MostLinesTogether = 5;

    /// <summary>Shows all wins of the spin together. Those that were added before keep their place in front.</summary>
    public void ShowWinnings()
    {
        if (SlotMachine.Current.winningCells is { } wins) AddWinsOnCells(wins);
        else AddLineWins();

        cyclingEnabled = showingAllWins = true;
        currentCyclingTimeLeft = cycleTimeDuration / initialResultsSpeed;
        onAllWinsHighlighted.Raise();
    }

    /// <summary>Adds a win with what it shows on its cells, and what the win field says that it pays.</summary>
    public void AddWinProperty(List<SymbolCoordinates> cells, Color color, bool cyclWithOthers, string symbolText, decimal rewardValue, bool abbreviate, decimal pays = 0) =>
        Add(new(cells, color, cyclWithOthers) { symbolText = symbolText, rewardValue = rewardValue, abbreviateText = abbreviate, pays = pays });

    /// <summary>Adds a win that is told whenever it gets its turn, and loses it.</summary>
    public void AddWinProperty(
        List<SymbolCoordinates> cells, Action showAction, Action? hideAction, bool cyclWithOthers, string symbolText, decimal rewardValue, Color color, bool abbreviate) =>
        Add(new(cells, color, cyclWithOthers)
        {
            symbolText = symbolText, rewardValue = rewardValue, abbreviateText = abbreviate, showAction = showAction, hideAction = hideAction,
        });

    /// <summary>Adds the win of a pay line.</summary>
    public void AddWinProperty(LineMaker? line, int lineNumber, List<SymbolCoordinates> cells)
    {
        var color = LinesManager.Instance?.GetLineColor(lineNumber) ?? Color.White;
        var win = new ReelWinProperties(cells, color, true) { lineObject = line, lineNumber = lineNumber, pays = SlotMachine.Current.PayOfLine(lineNumber - 1) };
        Add(win);
        if (WinBoxes.Instance is { showAllWinLinesOnWin: true } && SlotMachine.Current.lineCreditValues.Count(static pays => pays > 0) <= MostLinesTogether) ShowReelWin(win);
    }

    void Add(ReelWinProperties win)
    {
        var index = win.lineNumber > 0 ? -1 : reelWinProps.Count;
        reelWinProps.Add(win);
        // it is told before the lines, when what might have won is still lit
        if (!win.cyclWithOthers) WinBoxes.Instance?.HideMisses();
        foreach (var cell in win.reelSymbolPos)
            WinBoxes.Instance?.AddWinBox(cell.column, cell.row, win.lineNumber, win.highlightColor, true, index, win.cyclWithOthers, false);
    }

    void AddLineWins()
    {
        var lines = LinesManager.Instance?.lines ?? [];
        var machine = SlotMachine.Current;
        // a machine may already count the lines of its next spin
        for (var line = 0; line < machine.lineWinningSymbols.Count; line++)
        {
            if (machine.lineCreditValues[line] <= 0) continue;
            var rows = machine.lineWinningSymbols[line];
            // a lone symbol may win with nothing beside it
            List<SymbolCoordinates> cells = [.. rows.Select(static (row, reel) => new SymbolCoordinates(reel, row))
                .Where(cell => cell.row >= 0 && !ReelSymbol.IsBlank(machine.GetSymbol(cell.column, cell.row)))];
            AddWinProperty(line < lines.Length ? lines[line] : null, line + 1, cells);
        }
    }

    void AddWinsOnCells(IEnumerable<bool[,]> wins)
    {
        var machine = SlotMachine.Current;
        foreach (var (index, marks) in wins.Index())
        {
            var any = new Color(Chance.Range(0f, 1f), Chance.Range(0f, 1f), Chance.Range(0f, 1f));
            // a machine may have more boards than credits
            Add(new([.. ReelsManager.CellsOf(marks)], Bright(any), true) { isWay = true, pays = index < machine.lineCreditValues.Count ? machine.PayOfLine(index) : 0 });
        }
    }

    // a dark box would be lost on the reels
    static Color Bright(Color color) => (HSBColor.FromColor(color) with { b = 1 }).ToColor();
}
