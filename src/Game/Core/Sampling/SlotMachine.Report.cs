using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>The sampling report, its file, and the breakdown of the last payout.</summary>
public abstract partial class SlotMachine
{
    string breakdown = "";
    bool breakdownIsStale;

    /// <summary>Text of the last report.</summary>
    public string samplingResults { get; protected set; } = "No sample run yet";

    /// <summary>The last measured return.</summary>
    public string samplingResultRTP { get; protected set; } = "";

    protected TextWriter? samplingFile;

    /// <summary>Where <see cref="OpenSamplingFile"/> writes the anticipation table; null for nowhere.</summary>
    public string? samplingFilePath { get; set; }

    /// <summary>What the report calls the machine.</summary>
    protected virtual string sampledName => type.ToString();

    /// <summary>What the last payout was made of; worked out when somebody looks.</summary>
    public string debugBreakdown
    {
        get
        {
            if (breakdownIsStale) ConstructBreakdown();
            breakdownIsStale = false;
            return breakdown;
        }
        set => breakdown = value;
    }

    // the next spin overwrites what an unread breakdown would be made of
    void DropStaleBreakdown()
    {
        if (breakdownIsStale) breakdown = "";
        breakdownIsStale = false;
    }

    protected virtual void ConstructBreakdown()
    {
        var text = new StringBuilder();
        Add("\n   Lines     : ", lineCreditValues.Sum());
        Add("\n   Scatter   : ", scatterCreditValue);
        Add("\nFreespin Trig: ", freespinHitCreditValue);
        Add("\n   Feature   : ", minigameHitCreditValue + minigameCreditValue);
        Add("\n   Jackpot   : ", jackpotCreditValue);
        if (creditWinningsMult != 1) text.Append("\n   Multiplier: x").Append(creditWinningsMult.ToString(CultureInfo.InvariantCulture));
        breakdown = text.ToString();

        void Add(string label, decimal credits)
        {
            if (credits > 0) text.Append(label).Append(credits.ToString("#,##0", CultureInfo.InvariantCulture));
        }
    }

    /// <summary>For staff: writes the board with its wins and what they pay, in bet levels, into the log.</summary>
    public virtual void PrintWin()
    {
        var text = new StringBuilder();
        for (var row = 0; row < numberOfRows; row++)
        {
            for (var reel = 0; reel < numberOfReels; reel++) text.Append(Framed(slotResults[reel, row], slotWinningSymbols[reel, row] ? "*" : " "));
            text.Append('\n');
        }

        for (var win = 0; win < lineCreditValues.Length; win++)
            if (lineCreditValues[win] > 0)
                text.Append($"line {win}: {FirstSymbolOf(win)}  -  {div(lineCreditValues[win], spinBetLevel, 2)}\n");
        Log.Warn(text.Append($"payout: {div(finalCreditPayout, spinBetLevel, 2)}").ToString());
    }

    protected static string Framed(string symbol, string mark) => mark + symbol + mark;

    string FirstSymbolOf(int win)
    {
        if (winningCells?.ElementAt(win) is not { } cells) return slotResults[FirstReelOf(win), linesInPlay[win][FirstReelOf(win)]];
        var place = cells.Cast<bool>().ToList().IndexOf(true);
        return slotResults[place / numberOfRows, place % numberOfRows];
    }

    /// <summary>The reel from which a line is read.</summary>
    protected virtual int FirstReelOf(int line) => 0;

    public virtual void PrintSampling()
    {
        var total = sampleMG.Total + sampleMG_Respin.Total + sampleFG.Total + sampleFG_Respin.Total;
        samplingResultRTP = perc(total, sampleSpend);
        samplingResults = ReturnReport() + SteeringReport();
        Log.Warn(samplingResults);
        Log.Warn(sampleStatistics.BandReport());
        Log.Warn(sampleStatistics.SymbolReport());
        CloseSamplingFile();
    }

    /// <summary>Where the return comes from; a machine with counters of its own tells it by those.</summary>
    protected virtual string ReturnReport()
    {
        var text = new StringBuilder(ReportHead());
        text.Append($"        MG             :  {perc(sampleMG.Win, sampleSpend)}\n");

        AddShare(text, "        MG feature     :  ", sampleMG.SecWin);
        AddShare(text, "        respin         :  ", sampleMG_Respin.Win);
        AddShare(text, "        respin feature :  ", sampleMG_Respin.SecWin);
        AddShare(text, "        FG             :  ", sampleFG.Win);
        AddShare(text, "        FG feature     :  ", sampleFG.SecWin);
        AddShare(text, "        FG respin      :  ", sampleFG_Respin.Win);
        AddShare(text, "        FG respin feat :  ", sampleFG_Respin.SecWin);

        text.Append("\n    Main Game\n");
        AddRates(text, sampleMG, sampleMG_Respin, "        FG trig rate   :  every ", " of MG spins are respins\n");

        if (sampleFG.Spins > 0)
        {
            text.Append("    Free Game\n");
            text.Append($"        avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n");
            AddRates(text, sampleFG, sampleFG_Respin, "        FG retrig rate :  every ", " of FG spins are respins\n");
        }

        return text.ToString();
    }

    /// <param name="remark">Lines between the number of spins and the return.</param>
    protected string ReportHead(string remark = "")
    {
        var spins = sampleMG.Spins + sampleMG_Respin.Spins + sampleFG.Spins + sampleFG_Respin.Spins;
        return $"^v^v^v  Sampled {spins} Spins in {sampledName} v^v^v^\n{remark}    machine RTP  --  {samplingResultRTP}\n";
    }

    /// <summary>The last line for a player whose first spins are still helped.</summary>
    protected static string FirstPlayRemark => SlotsRNGGod.isInFTUX() ? "!!! Machine is running FTUX !!!" : "";

    /// <summary>What one of these spins has won on average, in play prices.</summary>
    protected string BetsPerSpin(SpinSample sample) => div(sample.Win / currentPlayPrice, sample.Spins, 2) + "x bet";

    string SteeringReport()
    {
        var text = new StringBuilder();
        if (sampleWithFTUX) text.Append("!!! Machine sampled running FTUX !!!\n");
        if (sampleWithNegRNG) text.Append($"!!! Machine sampled with Negative RNG ({SlotsRNGGod.negativeRNGPercent}%) !!!\n");
        return text.ToString();
    }

    protected static string HitRate(SpinSample sample) => $"{perc(sample.Hits, sample.Spins)}, every {div(sample.Spins, sample.Hits, 2)}";

    protected void AddShare(StringBuilder text, string label, decimal won)
    {
        if (won > 0) text.Append(label).Append(perc(won, sampleSpend)).Append('\n');
    }

    static void AddRates(StringBuilder text, SpinSample spins, SpinSample respins, string triggerLabel, string respinEnd)
    {
        if (spins.Hits > 0) text.Append($"        hitrate        :  {HitRate(spins)}\n");
        if (spins.PriTrigs > 0) text.Append($"{triggerLabel}{div(spins.Spins, spins.PriTrigs, 2)}\n");
        if (spins.SecTrigs > 0) text.Append($"        feat trig rate :  every {div(spins.Spins, spins.SecTrigs, 2)}\n");
        if (respins.Spins == 0) return;

        text.Append($"        respin rate    :  {perc(respins.Spins, respins.Spins + spins.Spins)}{respinEnd}");
        if (respins.Hits > 0) text.Append($"        respin hitrate :  {HitRate(respins)}\n");
        if (respins.PriTrigs > 0) text.Append($"        respin FG trig rate:  every {div(respins.Spins, respins.PriTrigs, 2)}\n");
        if (respins.SecTrigs > 0) text.Append($"        respin feature trig rate:  every{div(respins.Spins, respins.SecTrigs, 2)}\n");
    }

    /// <summary>
    /// Begins a table with a row for each paid spin that is sampled from now on: what had been promised before each reel,
    /// and what was paid, in play prices. Only boards of three and five reels have one.
    /// </summary>
    public virtual void OpenSamplingFile()
    {
        if (samplingFilePath is not { } path || numberOfReels is not (3 or 5)) return;
        samplingFile = new StreamWriter(path);
        WriteAnticipation([.. Enumerable.Range(1, numberOfReels).Select(reel => "reel " + reel), "payout"]);
    }

    void WriteAnticipation(string[] row) => WriteSamplingFile(string.Join(",", row.Select((_, column) => "{" + column + "}")), row);

    protected virtual void WriteSamplingFile(string format, object[] args) => samplingFile?.WriteLine(format, args);

    protected virtual void CloseSamplingFile()
    {
        samplingFile?.Dispose();
        samplingFile = null;
    }
}
