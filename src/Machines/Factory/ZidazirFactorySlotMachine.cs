using System.Collections.Immutable;

namespace Brightwin.Machines;

/// <summary>
/// Plays one of six classic games, each a few tables and one feature. Its lines pay by combinations of bit masks, not by
/// runs of equal symbols, and a spin costs one bet however many lines there are.
/// </summary>
public sealed partial class ZidazirFactorySlotMachine : SlotMachine
{
    /// <summary>Jackpot and experience symbols, and whatever else the game puts on the board: they match nothing.</summary>
    static readonly ZidazirSymbol stranger = new("", 0);

    /// <summary>The symbols by the numbers that the board holds, filled as they turn up.</summary>
    readonly ZidazirSymbol?[] numbered = new ZidazirSymbol?[byte.MaxValue + 1];

    FactoryGame game;
    int blankBit;

    /// <summary>The symbols of the line that is being judged.</summary>
    ZidazirSymbol[] bsLine = [];

    public FactoryMode mode { get; private set; }

    [field: Remembered] public ZidazirFeature feature { get; private set; }

    public ZidazirSymbol[] zidazirSymbols => game.Symbols;

    public ZidazirPayout[] zidazirPayouts => game.Payouts;

    /// <summary>One for each strip, in their order.</summary>
    public ZidazirReel[] zidazirReels { get; private set; } = [];

    /// <summary>The combination that each line has matched, also one that pays nothing.</summary>
    public ZidazirPayout?[] linePayouts { get; private set; } = [];

    public override decimal expectedRTP => game.ExpectedRTP;

    public override decimal tableRTP => game.TableRTP;

    public override (string Symbol, string TextKey)[] symbolsInShort => game.InShort;

    public override decimal betBaseMult => 1;

    public override decimal scatterPayoutMult => 1;

    public override int jackpotRowLength => 3;

    /// <summary>A fourth reel gets no jackpot symbols, so the one that shows the tier is always in the row.</summary>
    public override int reelsInPlay => jackpotRowLength;

    public override string MathTypeName => $"{type}:{mode}";

    protected override string sampledName => $"{mode}({type})";

    protected override bool changesAtStop => feature.IsSureToStart || feature.LinesThatTrigger() > 0;

    /// <summary>The strip set of the draw.</summary>
    internal int StripSet { set => currentReelData = value; }

    protected override void InitMachineData()
    {
        type = MachineType.ZidazirFactory;
        freespinSymbolsToTrigger = 3;
        freespinHitrate = 74.14m;
        freespinRTP = 0.1897m;
        freespinSymbolInfo = "";
        minigameSymbolsToTrigger = 3;
        minigameHitrate = 87.79m;
        minigameRTP = 0.2454m;

        bigWinSmallFactor = 15;
        bigWinMediumFactor = 25;
        bigWinLargeFactor = 50;
        Build(FactoryMode.RizOdodorav);
    }

    public override void SetFactoryMode(FactoryMode mode)
    {
        RebuildMachine(() => Build(mode));
        if (ShowsBlank) DrawOpening();
    }

    bool ShowsBlank => lineStrings[0].Where((row, reel) => ReelSymbol.IsBlank(slotResults[reel, row])).Any();

    // a machine that opens on blanks looks broken
    protected override void DrawOpening()
    {
        do SetSlotResults(null);
        while (ShowsBlank);
    }

    void Build(FactoryMode chosen)
    {
        game = FactoryGame.Of(chosen);
        blankBit = game.Symbols.First(static symbol => ReelSymbol.IsBlank(symbol.symbol)).bit;
        mode = chosen;
        lineStrings = Lines(game.Lines);
        numberOfReels = lineStrings[0].Length;
        numberOfRows = game.Rows;
        hitrateAvg = game.HitRate;
        minigameSymbolInfo = game.ForcedFeatureInfo;
        paytableStrings = game.ShownPays;
        payoutData = game.PayoutData;
        zidazirReels = game.MakeReels();
        reelsData = [.. zidazirReels.Select(StripFrom)];
        feature = game.MakeFeature(this);

        linePayouts = new ZidazirPayout?[numberOfLines];
        bsLine = new ZidazirSymbol[numberOfReels];
        Array.Clear(numbered);
    }

    static ImmutableArray<string> StripFrom(ZidazirReel reel) => [.. reel.generate()];

    /// <summary>Shuffles the first set of strips anew, where their order isn't fixed.</summary>
    public void regenerateReels() =>
        reelsData = [.. zidazirReels.Take(numberOfReels).Select(StripFrom), .. reelsData.Skip(numberOfReels)];

    protected override void InitSymbols()
    {
        allSymbols = [.. zidazirSymbols.Select(symbol => symbol.symbol)];
        lineSymbols = [.. allSymbols];
    }

    protected override void InitLinePageInfo()
    {
        base.InitLinePageInfo();
        // the screen also shows what stands above and below a single row
        if (numberOfRows == 1) paytableLineInfo[0] = paytableLineInfo[0] with { rows = 3, lines = [[.. lineStrings[0].Select(static row => row + 1)]] };
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => feature.Declare();

    protected override bool givesEarlySureWins => true;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        feature.Prep();
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        feature.Detect();
    }

    public ZidazirSymbol SymbolAt(int reel, int row) =>
        numbered[slotResults.Cells[reel * numberOfRows + row]] ??= SymbolOf(slotResults[reel, row]);

    ZidazirSymbol SymbolOf(string code) => Array.Find(zidazirSymbols, symbol => symbol.symbol == code) ?? stranger;

    /// <summary>The first combination that a line matches; its symbols are left in <see cref="bsLine"/>.</summary>
    ZidazirPayout? Match(int[] line)
    {
        for (var reel = 0; reel < line.Length; reel++) bsLine[reel] = SymbolAt(reel, line[reel]);

        foreach (var combination in zidazirPayouts)
            if (combination.matches(bsLine))
                return combination;

        return null;
    }

    /// <summary>Only lines pay, and only the feature grants spins.</summary>
    public override void Tally()
    {
        for (var line = 0; line < linePayouts.Length; line++)
        {
            var won = linePayouts[line] = line < spinLineLevel ? Match(lineStrings[line]) : null;
            lineCreditValues[line] = won is null ? 0 : won.payout(bsLine) * spinBetLevel;

            if (won is null) Array.Fill(lineWinningSymbols[line], -1);
            else MarkLine(line, won);
        }

        freespinFeatureTriggered = false;
        SetMultiplier();
        feature.Tally();
    }

    /// <summary>Where a blank would do as well, a symbol only stands beside the win, unless it multiplies it.</summary>
    void MarkLine(int line, ZidazirPayout won)
    {
        var rows = lineStrings[line];

        for (var reel = 0; reel < rows.Length; reel++)
        {
            var wins = (won.pattern[reel] & blankBit) == 0 || bsLine[reel].multiplier != 1;
            lineWinningSymbols[line][reel] = wins ? rows[reel] : -1;
            slotWinningSymbols[reel, rows[reel]] |= wins;
        }
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 25, 3);
        for (var reel = 2; reel < numberOfReels; reel++) AnticipateLinesFrom(reel, 25, 6);
    }

    /// <summary>The combinations promise nothing before the last reel has stopped.</summary>
    protected override decimal PotentialLinePayout(int beforeReel) => 0;

    protected override SlotMachine CreateOpponent() => new MachineKind(type, mode).Create();

    public override void RunMachineReelsStopped()
    {
        feature.Actuate();
        ActuateResults();
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        feature.FinalizePayout();
    }

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        if (numberOfLines < 2) RunJackpot3Reel1Line();
        else RunJackpot3ReelMultiLine();
    }

    protected override bool TakesIdleSymbol(int reel, int row) => feature.TakesIdleSymbol(reel, row) && base.TakesIdleSymbol(reel, row);

    /// <summary>Symbols that win no jackpot go on lost spins only: they would spoil a win.</summary>
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        var isLost = Array.TrueForAll(linePayouts, won => won is null) && NextToken() == SpinType.NONE;
        if (jackpotHit || isLost) base.AddJackpotSymbols(count, onLine);
    }
}
