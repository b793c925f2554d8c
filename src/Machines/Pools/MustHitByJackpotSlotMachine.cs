/*
 * Keeps a record for each bet with the jackpot's value and the hidden point at which it falls, and
 * adds a separate random wild feature. `OneTimeSpinPrep` raises the value, `TallyScatter` compares
 * it with the point and notes the win, `ActuateResults` books the award, and `SetFinalPayout`
 * starts the record anew. The wilds are drawn in `TallyMinigameFeature` but reach the board only
 * in `ActuateResults`, which then tallies the lines again. The two features are independent, so
 * one spin can have both.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// One jackpot a bet, which grows with every spin and falls when it reaches a hidden point. Now and then cells turn wild
/// after the reels have stopped.
/// </summary>
public sealed class MustHitByJackpotSlotMachine() : PerBetJackpotsSlotMachine("mhb_jp_save", recordSize: 3)
{
    /// <summary>In total bets.</summary>
    const decimal JackpotRangeStart = 8, JackpotIncrease = 0.14m;

    /// <summary>
    /// The lengths of four bands of spin numbers, in order; the weights below apply to each number
    /// in its band. Of 5555 in total, the first band has 500 and the last 2450, about 9% and 44%.
    /// </summary>
    const int MustHitLowSpins = 50, MustHitMidSpins = 48, MustHitBigSpins = 47, MustHitHugeSpins = 49;
    const int MustHitLowWeight = 10, MustHitMidWeight = 20, MustHitBigWeight = 35, MustHitHugeWeight = 50;
    /// <summary>
    /// One less than the 194 numbers in the bands, because they begin at 0: the highest roll is
    /// 193. `MustHitBy` is thus 8 + 0.14 * 193 = 35.02 total bets.
    /// </summary>
    const int MostSpins = MustHitLowSpins + MustHitMidSpins + MustHitBigSpins + MustHitHugeSpins - 1;
    const int WildAppearChance = 25, Reels = 5, Rows = 3, Cells = Reels * Rows;

    /// <summary>Places in a bet's record.</summary>
    const int MustHitPoint = 1, Value = 2;

    /// <summary>
    /// Weights for 1 to 12 wilds, 1508 in all. Three are likeliest with 500, and eleven can't come
    /// up because their weight is 0.
    /// </summary>
    readonly RandomSet wildCountRoller = Odds.From(1, 250, 300, 500, 225, 125, 55, 30, 14, 6, 2, 0, 1);

    /// <summary>The number of spins after which the jackpot falls: late is likelier than early.</summary>
    readonly RandomSet jackpotMustHitRoller = Odds.From(0,
    [
        .. Enumerable.Repeat(MustHitLowWeight, MustHitLowSpins), .. Enumerable.Repeat(MustHitMidWeight, MustHitMidSpins),
        .. Enumerable.Repeat(MustHitBigWeight, MustHitBigSpins), .. Enumerable.Repeat(MustHitHugeWeight, MustHitHugeSpins),
    ]);

    /// <summary>
    /// Indexed by `wildCount`; place 0 takes the spins without the feature.
    /// </summary>
    readonly SpinSample[] sampleMGWilds = SpinSample.Several(Cells + 1);
    readonly SpinSample sampleJP = new();

    int wildCount;

    /// <summary>The cells that turn wild in this spin.</summary>
    public bool[,] wildScatter { get; } = new bool[Reels, Rows];

    /// <summary>The jackpot of the selected bet falls at this value at the latest.</summary>
    public decimal MustHitBy => (JackpotRangeStart + JackpotIncrease * MostSpins) * currentPlayPrice;

    /// <summary>How far it has come from its start to that value, from 0 to 1.</summary>
    public float Fullness => (float)Math.Clamp((GetJackpotValue(0) / currentPlayPrice - JackpotRangeStart) / (JackpotIncrease * MostSpins), 0, 1);

    public override IEnumerable<int> Tiers => [0];

    public override decimal expectedRTP => 0.96m;

    /// <summary>
    /// The board changes after the reels have stopped only when wilds were drawn; a jackpot alone
    /// leaves it as it is.
    /// </summary>
    protected override bool changesAtStop => minigameFeatureTriggered;

    public override decimal FixedBets(int tier) => JackpotRangeStart;

    /// <summary>
    /// There is a single tier, so the argument is ignored. This reads the record of the selected
    /// bet, whereas the steps of a spin work on `SpinRecord`.
    /// </summary>
    public override decimal GetJackpotValue(int tier) => SelectedRecord[Value];

    protected override void InitMachineData()
    {
        type = MachineType.MustHitByJackpot;
        numberOfReels = Reels;
        numberOfRows = Rows;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Wilds\n* randomly place wilds";
        minigameSymbolInfo = "Trigger Jackpot\n* force jackpot payout";
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;

        lineStrings = Lines("00000 11111 22222 01210 21012 10001 12221 00122 22100 12101 10121 01110 21112 01010 21212 "
            + "11011 11211 00200 22022 02220 20002 12021 10201 02020 20202");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];
        payoutData = Pays("01 02: 0 3 10 25", "03 04 05: 0 5 15 50", "06 07: 0 10 30 65", "08: 0 15 50 80", "09: 0 20 65 125", "10: 2 25 70 150", "wi: 5 30 80 200");

        // The first and the last strip have no `wi`, so a wild on those reels comes from the
        // random feature.
        reelsData = Strips(
            "09 07 10 06 01 05 09 10 06 03 09 10 08 07 10 07 04 07 01 09 03 07 08 09 08 02 06 05 08 04 08 02 05 03 04",
            "09 07 10 06 05 10 06 10 07 09 wi 07 10 08 09 04 06 10 09 07 08 06 09 05 08 04 03 08 02 wi 05 01 04 02 03 01 03",
            "09 07 10 04 05 06 10 07 03 10 08 wi 07 04 10 08 06 10 09 07 09 07 08 03 05 wi 08 09 06 08 02 05 01 04 02 03 01",
            "09 07 10 05 08 04 10 05 06 10 07 10 08 09 wi 08 09 06 08 06 09 07 10 04 wi 08 03 02 07 03 01 05 01 04 02 03",
            "09 07 10 05 07 10 06 10 07 05 10 08 09 01 05 09 07 08 09 04 08 01 06 10 04 09 07 10 09 03 08 09 08 10 05 10 08 09 07 03 02 06 04 03 07 06 02 07");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(11, 3);
    }

    /// <summary>
    /// For the pool feature the hidden point is lowered to the present value. The next spin at that
    /// bet first adds its share and so passes the point.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("wilds", () => minigameFeatureTriggered),
        new("pool", () => scatterCreditValue > 0) { Before = () => SelectedRecord[MustHitPoint] = SelectedRecord[Value] },
    ];

    protected override void SetUpJackpots(decimal[] record)
    {
        // A roll of 100 puts the point at 8 + 14 = 22 total bets. As the value grows by 0.14 bets
        // a spin, it gets there on the hundredth; rolls 0 and 1 both fall on the first.
        record[MustHitPoint] = (JackpotRangeStart + JackpotIncrease * jackpotMustHitRoller.roll()) * PriceOf(record);
        record[Value] = JackpotRangeStart * PriceOf(record);
    }

    protected override void OneTimeSpinPrep()
    {
        base.OneTimeSpinPrep();
        // Growth comes before the comparison in `TallyScatter`, so a spin's own share can bring
        // the jackpot down and is part of what it pays.
        SpinRecord[Value] += JackpotIncrease * TotalBet;
    }

    protected override void TallyScatter()
    {
        var record = SpinRecord;
        // The comparison includes equality, which `decimal` can meet exactly in steps of 0.14. The
        // win is copied here, so the record can be reset later without losing it.
        scatterCreditValue = record[Value] >= record[MustHitPoint] ? record[Value] : 0;
    }

    protected override void TallyFreespinFeature() { }

    protected override void TallyMinigameFeature()
    {
        // The same array serves all spins, so the cells of the last one must go even when no wilds
        // follow.
        Array.Clear(wildScatter);
        // A chance of 1 in 25, unless the debug flag forces it.
        minigameFeatureTriggered = RandomSet.singleInRange(1, WildAppearChance) == 1 || SlotsEngine.Instance.debugForceFreespin;
        wildCount = minigameFeatureTriggered ? wildCountRoller.roll() : 0;

        // The limit is the number of cells that aren't wild yet; without it the loop could run
        // forever, since `left` falls only when a new cell is found. With one wild on each of the
        // three middle reels, 12 cells remain, just enough for the largest draw.
        for (var left = Math.Min(wildCount, Cells - numWildSymbols); left > 0;)
        {
            var (row, reel) = Math.DivRem(RandomSet.singleInRange(0, Cells - 1), Reels);
            // A cell already chosen or already wild is drawn again, so the full number of new
            // wilds appears.
            if (wildScatter[reel, row] || slotResults[reel, row] == SYMBOL_WILD) continue;
            wildScatter[reel, row] = true;
            left--;
        }
    }

    protected override void ActuateResults()
    {
        if (scatterCreditValue > 0) jackpotAwards.Add(new(0, scatterCreditValue));
        if (!minigameFeatureTriggered) return;

        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (wildScatter[reel, row]) SetSymbol(reel, row, SYMBOL_WILD);
        // Must follow the change of symbols, so that the line wins include the new wilds.
        TallyLines();
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Comes after the payout is set, and only on a win: the record returns to 8 total bets and
        // gets a new hidden point.
        if (scatterCreditValue > 0) SetUpJackpots(SpinRecord);
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType != SpinType.NORMAL) return;
        // The jackpot is taken off here and sampled on its own, so the rows by number of wilds
        // show only the other wins.
        sampleMGWilds[wildCount].Add(finalCreditPayout - scatterCreditValue, 0, false, false);
        sampleJP.Add(scatterCreditValue, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGWilds.Append(sampleJP)) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        // Numbers of wilds without a hit are left out, which also avoids averages over nothing.
        foreach (var (wilds, sample) in sampleMGWilds.Index().Where(entry => entry.Item.Hits > 0))
            text.Append($"        {wilds} wilds      :  {perc(sample.Win, sampleSpend)}     avg pay {report.BetsPerSpin(sample)}\n");
        return text.Append($"        jackpot        :  {perc(sampleJP.Win, sampleSpend)}    avg hit every {div(sampleMG.Spins, sampleJP.Hits, 2)}\n").ToString();
    }
}
