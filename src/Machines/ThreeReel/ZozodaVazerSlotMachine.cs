/*
 * Runs a three-reel machine with one line, whose stops are drawn by weight in the base class.
 * OutcomeOf is the heart of it: it turns the three symbols of the line into a key and a count.
 * Judge prices that outcome for the rule behind GetLineValue, while ShownOutcome asks the same
 * question of the current board for WildFactor and the sampling. Pay, wild sign and report
 * therefore agree as long as they all go through OutcomeOf. InitMachineData must have run before
 * any of them is used.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>One line on which cherries pay anywhere. Wilds pay by themselves, and multiply every other win that they join.</summary>
public sealed class ZozodaVazerSlotMachine : WeightedStopsSlotMachine
{
    /// <summary>
    /// The blank is a symbol like the others on the strips, so three of them form a run, though one
    /// that pays 0.
    /// </summary>
    public const string SYMBOL_CHERRY = "04", SYMBOL_BLANK = "03";

    const int LineRow = 1;

    /// <summary>What the report tells apart, in its order.</summary>
    readonly Dictionary<Outcome, Sample> samples = new()
    {
        [new(SYMBOL_BLANK, 3)] = new("blank"),
        [new(SYMBOL_CHERRY, 1)] = new("cherry"),
        [new(SYMBOL_CHERRY, 2)] = new("chry x2"),
        [new(SYMBOL_CHERRY, 3)] = new("chry x3"),
        [new("ab", 3)] = new("any bar"),
        [new("05", 3)] = new("1 bar"),
        [new("06", 3)] = new("2 bar"),
        [new("07", 3)] = new("3 bar"),
        [new("a7", 3)] = new("any 7"),
        [new("08", 3)] = new("low 7"),
        [new("09", 3)] = new("mid 7"),
        [new("10", 3)] = new("high 7"),
        [new(SYMBOL_WILD, 1)] = new("wild"),
        [new(SYMBOL_WILD, 2)] = new("wild x2"),
        [new(SYMBOL_WILD, 3)] = new("wild x3"),
    };

    /// <summary>
    /// Set in InitMachineData and used by GetLineValue, so it has to exist before a line is valued.
    /// </summary>
    ThreeSymbolRule rule;

    /// <summary>
    /// Opens on a fixed board: the stops 15, 1 and 5 lie within strips of 22 stops, so they are
    /// taken as given and no weights are rolled.
    /// </summary>
    public ZozodaVazerSlotMachine() => SetSlotResults([15, 1, 5]);

    /// <summary>The key by which a line pays, and how many symbols count for it.</summary>
    readonly record struct Outcome(string Key, int Count);

    sealed class Sample(string name)
    {
        public readonly string name = name;
        public int hits;
        public decimal win;
    }

    public override decimal expectedRTP => 0.95m;

    public override bool supportsJackpot => false;

    /// <summary>What the wilds multiply the win on the board by; 1 where they have no part in it, or pay by themselves.</summary>
    public int WildFactor => ShownOutcome is { Key: not (SYMBOL_WILD or SYMBOL_BLANK) } ? FactorOf(WildsOnLine) : 1;

    protected override int firstPayCount => 1;

    protected override string crowdedBlank => SYMBOL_BLANK;

    /// <summary>
    /// Worked out afresh from the board at each reading, so it follows symbols that are written in
    /// after the draw.
    /// </summary>
    Outcome? ShownOutcome => OutcomeOf(slotResults[0, LineRow], slotResults[1, LineRow], slotResults[2, LineRow]);

    int WildsOnLine => Enumerable.Range(0, numberOfReels).Count(reel => slotResults[reel, LineRow] == SYMBOL_WILD);

    protected override void InitMachineData()
    {
        type = MachineType.ZozodaVazer;
        numberOfReels = 3;
        numberOfRows = 3;
        lineStrings = Lines("111");
        rule = new(this, Judge);

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 25;
        bigWinMediumFactor = 35;
        bigWinLargeFactor = 55;

        paytableStrings =
        [
            "wi:wi:wi:wi:ANY2", "10", "09", "08", "04:04:04:04:ANY2", "07", "10:09:08:a7:ANY", "06", "wi:wi:-1:wi:ANY1", "05",
            "04:04:-1:04:ANY1", "07:06:05:ab:ANY", "wi:-1:-1:wi:ANY0", "04:-1:-1:04:ANY0",
        ];

        symbolFamilies = FamilyTables.From("ab: 05 06 07", "a7: 08 09 10");
        // The three figures are for one, two and three symbols; Judge reads them at count - 1. The
        // entry for 03 pays nothing but must stay, since OutcomeOf accepts a run only if its key
        // is found here, and the report counts blank runs.
        payoutData = Pays(
            "03: 0 0 0", "04: 1 5 25", "05: 0 0 5", "06: 0 0 10", "07: 0 0 20", "08: 0 0 25", "09: 0 0 35", "10: 0 0 50",
            "wi: 2 8 500", "ab: 0 0 3", "a7: 0 0 10");

        // Weights are relative to their own strip. Those of the first add up to 86, so its one
        // wild stop, of weight 5, is drawn about 5 times in 86.
        SetWeightedStrips(
            "07/3 03/2 06/5 03/2 wi/5 03/5 09/3 03/7 07/3 03/4 05/4 03/4 04/4 03/7 06/3 03/5 10/2 03/5 05/2 03/7 08/2 03/2",
            "06/2 03/2 07/6 03/2 wi/6 03/5 09/3 03/3 04/3 03/5 08/2 03/3 06/4 03/5 10/4 03/8 05/2 03/5 07/2 03/6 05/2 03/7",
            "05/6 03/1 wi/2 wi/2 wi/6 03/7 09/3 03/7 05/3 03/7 07/3 03/7 10/3 03/4 06/3 03/4 04/5 03/5 08/4 03/9 06/3 03/7");
    }

    protected override void InitFocusPageInfo() { }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [new("multiplying-wild", () => WildFactor > 1)];

    protected override bool givesEarlySureWins => true;

    protected override decimal GetLineValue(int[] line, int[] winningSymbols) => rule.Mark(line, winningSymbols) * spinBetLevel;

    /// <summary>
    /// Prices a line and names its reels. For 04 wi 03 the outcome is two cherries: 5 times the
    /// factor 2 gives 10, on the first two reels. No outcome gives the default, which pays nothing.
    /// </summary>
    LinePay Judge(params ReadOnlySpan<string> symbols)
    {
        if (OutcomeOf(symbols) is not var (key, count)) return default;

        var reels = key is SYMBOL_CHERRY or SYMBOL_WILD
            ? ThreeSymbolRule.ReelsWith(symbols, key) | ThreeSymbolRule.ReelsWith(symbols, SYMBOL_WILD)
            : ThreeSymbolRule.AllReels;
        // Wilds that pay by themselves are not multiplied as well: wi 03 03 pays 2, not 4.
        var factor = key == SYMBOL_WILD ? 1 : FactorOf(symbols.Count(SYMBOL_WILD));
        return new(payoutData[key][count - 1] * factor, reels);
    }

    /// <summary>
    /// Wilds add up rather than compound: none gives 1, one gives 2, two give 4.
    /// </summary>
    static int FactorOf(int wilds) => Math.Max(2 * wilds, 1);

    /// <summary>Cherries go first, then three bars or sevens, then wilds on their own.</summary>
    Outcome? OutcomeOf(params ReadOnlySpan<string> symbols)
    {
        var (cherries, wilds) = (symbols.Count(SYMBOL_CHERRY), symbols.Count(SYMBOL_WILD));
        // One cherry is enough, and each wild counts as a further one, so 04 wi wi is three
        // cherries and pays 25 times 4.
        if (cherries > 0) return new(SYMBOL_CHERRY, cherries + wilds);

        // Joining goes from left to right, first two symbols and then the third. Bars of different
        // kinds, as 05 06 07, meet in their family key ab; a null key means that the three have
        // nothing in common.
        var key = symbolFamilies.Join(symbolFamilies.Join(symbols[0], symbols[1]), symbols[2]);
        var isRun = key is not null && payoutData.ContainsKey(key);
        // Wilds that complete no run, or merely one of blanks, fall back to their own pay.
        if (wilds > 0 && (!isRun || key == SYMBOL_BLANK)) return new(SYMBOL_WILD, wilds);
        return isRun ? new(key!, symbols.Length) : null;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 25, 5);
        AnticipateLinesFrom(2, 25, 10);
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (ShownOutcome is not { } outcome) return;
        // Each outcome that OutcomeOf can return needs its entry in samples, or this lookup
        // throws. A new paying key must be added there too.
        samples[outcome].hits++;
        samples[outcome].win += lineCreditValues[0];
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // The entries are set to zero in place, so the keys and their order in the report remain.
        foreach (var sample in samples.Values) (sample.hits, sample.win) = (0, 0);
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head()).Append($"        MG total       :  {perc(sampleMG.Win, sampleSpend)}\n");
        foreach (var sample in samples.Values) text.Append($"            {sample.name}      :  {perc(sample.win, sampleSpend)}\n");

        text.Append("\n    Main Game\n");
        foreach (var sample in samples.Values)
            text.Append($"        {sample.name} hitrate   :  {perc(sample.hits, sampleMG.Spins)}, every {div(sampleMG.Spins, sample.hits, 2)}\n");
        return text.ToString();
    }
}
