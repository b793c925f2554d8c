namespace Brightwin;

/// <summary>What the board pays and triggers.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Lines of the last tally that may have marked their winning rows.</summary>
    readonly List<int> followedLines = [];

    /// <summary>Free spins that this board adds.</summary>
    public int freespinsGained { get; set; }

    /// <summary>The board starts a round of free spins.</summary>
    public bool freespinFeatureTriggered { get; set; }

    /// <summary>The bonus symbols have brought their feature, which on some machines isn't always free spins.</summary>
    public virtual bool bonusHit => freespinFeatureTriggered;

    public bool minigameFeatureTriggered { get; set; }

    public bool anyFeatureHit { get; set; }

    /// <summary>Whether the wilds that begin a line pay as a run of their own, where that is more than the whole run pays.</summary>
    protected virtual bool paysLeadingWilds => false;

    /// <summary>Factor on the pay of a line whose run holds a wild; not on what its leading wilds pay by themselves.</summary>
    protected virtual int factorOfRunWithWild => 1;

    public virtual void Tally()
    {
        TallyLines();
        TallyScatter();
        TallyFreespinFeature();
        TallyMinigameFeature();
        SetMultiplier();
    }

    protected virtual void TallyLines()
    {
        fullWinningLines.Clear();
        pays.JudgeSymbols();

        if (waysPay)
        {
            TallyWays();
            return;
        }

        TallyEach(lineStrings, spinLineLevel);
    }

    /// <summary>The line tally of a machine that plays every line of its board, whatever the player has selected.</summary>
    protected void TallyAllLinesInPlay() => TallyLinesUpTo(numberOfLines);

    /// <summary>The line tally of the board's first so many lines; the others pay nothing.</summary>
    protected void TallyLinesUpTo(int count)
    {
        fullWinningLines.Clear();
        pays.JudgeSymbols();
        TallyEach(linesInPlay, count);
    }

    void TallyEach(int[][] lines, int count)
    {
        var (credits, rows) = (lineCreditValues, lineWinningSymbols);
        count = Math.Min(count, Math.Min(lines.Length, credits.Count));

        credits.Clear();
        foreach (var line in followedLines) Array.Fill(rows[line], -1);
        followedLines.Clear();

        if (pays.JudgesLines || numberOfReels < 3)
        {
            for (var line = 0; line < count; line++) credits[line] = GetLineValue(lines[line], rows[line]);
            return;
        }

        foreach (var line in pays.PromisingOf(lines, slotResults.Cells))
        {
            if (line >= count) continue;
            credits[line] = GetRunValue(lines[line], rows[line]);
            followedLines.Add(line);
        }
    }

    /// <summary>Credits of one line; marks its winning cells and puts their rows into winningSymbols.</summary>
    protected virtual decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        Array.Fill(winningSymbols, -1);
        var cells = slotResults.Cells;
        return line.Length > 1 && !pays.MayRun(cells[line[0]], cells[numberOfRows + line[1]]) ? 0 : GetRunValue(line, winningSymbols);
    }

    decimal GetRunValue(int[] line, int[] winningSymbols)
    {
        var run = pays.FollowLine(slotResults.Cells, line, reelsInPlay, out var key, out var wilds);
        if (run < 2) return 0;

        var pay = pays.OfRun(key, wilds, run);
        if (wilds > 0) pay *= factorOfRunWithWild;
        if (wilds >= 2 && paysLeadingWilds) PreferLeadingWilds(line, ref run, ref pay);
        if (pay <= 0) return 0;

        for (var reel = 0; reel < run; reel++)
        {
            slotWinningSymbols[reel, line[reel]] = true;
            winningSymbols[reel] = line[reel];
        }
        // a machine whose spins pay by different rules may have marked more
        Array.Fill(winningSymbols, -1, run, winningSymbols.Length - run);

        if (run == numberOfReels) fullWinningLines.Add(Array.IndexOf(linesInPlay, line));
        return pay * spinBetLevel;
    }

    /// <summary>The longest run on any line that is played, whether it pays or not.</summary>
    protected int LongestRun()
    {
        var longest = 0;
        foreach (var line in lineStrings.AsSpan(0, spinLineLevel)) longest = Math.Max(longest, pays.FollowLine(slotResults.Cells, line, reelsInPlay, out _, out _));
        return longest;
    }

    void PreferLeadingWilds(int[] line, ref int run, ref int pay)
    {
        var leading = 0;
        while (leading < run && pays.IsWild(slotResults.Cells[leading * numberOfRows + line[leading]])) leading++;
        if (leading < 2) return;

        var wildPay = pays.OfRun(pays.Wild, 0, leading);
        if (wildPay > pay) (run, pay) = (leading, wildPay);
    }

    protected virtual void TallyScatter()
    {
        scatterCreditValue = 0;
        if (numScatterSymbols < 2) return;
        scatterCreditValue = pays.Of(SYMBOL_SCATTER, numScatterSymbols) * spinBetLevel * scatterPayoutMult;
        if (scatterCreditValue > 0) MarkScatterWin(SYMBOL_SCATTER);
    }

    protected virtual void TallyFreespinFeature()
    {
        freespinsGained = 0;
        freespinHitCreditValue = 0;
        freespinFeatureTriggered = false;
        if (!Triggers(numFreespinSymbols, freespinSymbolsToTrigger)) return;

        // during free spins the round only grows
        freespinFeatureTriggered = spinType != SpinType.FREESPIN;
        freespinsGained = 10;
        freespinHitCreditValue = pays.Of(SYMBOL_FREESPIN, numFreespinSymbols) * spinBetLevel * scatterPayoutMult;
        MarkScatterWin(SYMBOL_FREESPIN);
        anyFeatureHit |= freespinFeatureTriggered;
    }

    protected virtual void TallyMinigameFeature()
    {
        minigameHitCreditValue = 0;
        minigameCreditValue = 0;
        minigameFeatureTriggered = Triggers(numMinigameSymbols, minigameSymbolsToTrigger);
        if (!minigameFeatureTriggered) return;

        minigameHitCreditValue = pays.Of(SYMBOL_MINIGAME, numMinigameSymbols) * spinBetLevel * scatterPayoutMult;
        MarkScatterWin(SYMBOL_MINIGAME);
        anyFeatureHit = true;
    }

    /// <summary>A trigger below 1 is off.</summary>
    static bool Triggers(int count, int trigger) => trigger >= 1 && count >= trigger;

    protected void MarkScatterWin(string symbol)
    {
        var number = symbols.NumberOf(symbol);
        var cells = slotResults.Cells;

        for (var cell = 0; cell < cells.Length; cell++)
        {
            if (cells[cell] != number) continue;
            var (reel, row) = Math.DivRem(cell, numberOfRows);
            if (row >= ReelHeight(reel)) continue;
            slotWinningSymbols[reel, row] = true;
            scatterWinningSymbols[reel, row] = true;
        }
    }

    protected virtual void SetMultiplier() => creditWinningsMult = 1;

    protected virtual void IncreaseMultiplier(decimal factor) => creditWinningsMult *= factor;
}
