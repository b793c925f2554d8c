/*
 * Sets up a five-reel line machine on which the number of scatters is itself the jackpot tier.
 * TallyScatter puts the award into scatterCreditValue, ActuateResults passes the count to
 * WinJackpot, and CalcPayout keeps the award out of the free-spin multiplier. The samples log that
 * same value, so the report can part jackpots from line wins. TallyScatter must therefore have run
 * for the current spin before the payout, the award or the log is made.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// Scatters land in stacks that grow towards the middle reel. Three pay the bet back, four to nine win the jackpot of
/// their number. In free spins the lines pay double.
/// </summary>
public sealed class VudovevIrirorSlotMachine() : PoolsSlotMachine("sc_jp_save", FewestForPool, UsualContribs(6))
{
    /// <summary>
    /// The lowest tier with a pool. It also goes to the base constructor beside six contributions,
    /// which fit tiers 4 to 9, so this, MostScatters and that six must change together.
    /// </summary>
    public const int FewestForPool = 4;

    const int MostScatters = 9, FreeSpins = 20, FreeMultiplier = 2;

    /// <summary>The jackpots of paid and of free spins; what came out of the pools is their second win.</summary>
    readonly SpinSample sampleJackpots = new(), sampleFreeJackpots = new();

    /// <summary>The place on the bet ladder from which the pools are won.</summary>
    readonly int minBetLevelTier = ReadFromKnobs() ?? 4;

    /// <summary>
    /// The bet per line at that step of the ladder times the number of lines, so it follows any
    /// change of the ladder.
    /// </summary>
    public override decimal MinJackpotBet => Economy.getBet(minBetLevelTier) * numberOfLines;

    public override decimal shownMultiplier => isInRound ? FreeMultiplier : 1;

    /// <summary>
    /// The scatter row of the pay table ends at nine, so a higher tier is answered with 0 and not
    /// looked up.
    /// </summary>
    public override decimal FixedBets(int tier) => tier > MostScatters ? 0 : pays.Of(SYMBOL_SCATTER, tier);

    /// <summary>A bet that is too low is shown what the lowest would win that isn't. Three pay the bet back; other numbers have no value.</summary>
    public override decimal GetJackpotValue(int tier) => tier switch
    {
        FewestForPool - 1 => currentPlayPrice,
        >= FewestForPool and <= MostScatters => Pool(tier) + FixedBets(tier) * Math.Max(currentPlayPrice, LeastBetInPlay),
        _ => -1,
    };

    public override string JackpotName(int tier) => LocalizeNumber("jackpot_of_beacons", "{0} BEACONS", tier);

    /// <summary>The jackpots have a page of their own.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_SCATTER ? [] : base.PayRowsOf(key);

    /// <summary>
    /// The knob counts steps from 1 and the ladder from 0: "5" gives 4. Null, for a knob that is
    /// absent or no whole number, lets the field fall back to 4.
    /// </summary>
    static int? ReadFromKnobs()
    {
        if (!int.TryParse(App.Knobs?.getGameplayKnobs().getJsonDictionary("jmbl")?.getString("J_S"), out var level)) return null;
        KSGLogger.Log($"VudovevIrirorSlotMachine: Overriding min bet level to {level - 1}");
        return level - 1;
    }

    public override decimal tableRTP => 0.925m;

    protected override void InitMachineData()
    {
        type = MachineType.VudovevIriror;
        numberOfReels = 5;
        numberOfRows = 3;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols trigger 20 spins\n* spins have 2x mult";
        minigameSymbolInfo = "Trigger Jackpot\n* 3+ symbols trigger";
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;

        lineStrings = Lines(PayLines.TwentyFive);
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];
        // The numbers start at two of a kind. Line symbols end at five, while the scatter row goes
        // on to nine: three pay 1, four pay 4, and nine pay 250.
        payoutData = Pays("01 02: 0 5 10 30", "03 04: 0 10 25 45", "05 06: 0 20 30 60", "07 08: 0 30 60 90", "09: 0 40 70 120", "10: 0 50 150 250",
            "wi bo: 0 0 0 0", "sc: 0 1 4 8 20 45 75 250");

        // Scatters are stacked 1, 2, 3, 2 and 1 high on the five reels, and no window of three
        // rows holds more than one stack, so a spin shows at most 9, which is MostScatters. The
        // first five strips serve paid spins, the last five free spins. An edit that puts stacks
        // closer together could pass the highest tier.
        reelsData = Strips(
            "06 05 10 10 10 09 02 08 03 02 03 05 01 03 06 07 05 01 03 bo 05 03 05 08 05 03 05 sc 07 06 10 08 05 06 bo 10 09 08 04 05 07 04 sc 07 10 07 09 06 09 09 10 sc 09 08 03 06 10 02 01 bo 04 06 08 04 05 01 05 bo 08 02 01 08 01 02 04 01 06 04 02 04 05 02 06 04 04 bo 05 04 06 04 07 08 10 07 06 04 bo 08 09 07 06 07 06 bo 07",
            "05 07 10 10 10 06 02 05 01 wi wi wi 02 03 06 07 05 01 04 wi 09 03 08 09 03 10 04 sc sc 03 05 06 08 05 09 08 10 05 10 04 06 01 sc sc 03 05 06 wi 06 01 05 sc sc 01 06 04 wi 04 02 01 05 02 06 sc sc 05 03 08 09 07 05 04 08 03 02 04 01 06 02 03 04 08 09 08 05 08 04 06 04 07 08 10 07 06 04 09 08 09 07 06 07 06 09 04 05 09 02",
            "02 05 10 10 10 02 04 09 02 wi wi wi 08 03 06 07 05 01 02 bo 06 02 02 03 09 08 07 sc sc sc 05 06 08 05 bo 02 10 09 wi 07 09 03 sc sc sc 05 06 wi 03 09 07 05 03 07 05 05 wi 03 04 bo 05 01 06 05 04 01 07 01 bo 04 08 06 08 01 02 04 01 04 05 03 06 10 04 09 10 05 bo 06 04 06 04 07 08 10 07 06 04 bo 08 09 07 01 07 06 bo 05 06 03 01 02 03 01 06",
            "06 04 10 10 10 04 02 05 06 wi wi wi 06 03 06 07 05 01 02 wi 06 02 09 08 03 02 04 sc sc 02 05 06 08 05 01 09 08 01 03 05 02 03 sc sc 08 05 06 wi 03 07 08 sc sc 05 10 05 wi 03 05 04 05 01 06 sc sc 01 09 07 03 08 05 07 08 01 02 04 01 06 05 03 09 05 10 04 09 08 04 06 04 07 08 10 07 06 04 07 08 09 07 06 07 06 10 09 07",
            "08 05 10 10 10 04 05 08 05 wi wi wi 06 03 06 07 05 01 06 bo 07 05 06 wi 03 04 07 sc 03 05 05 06 08 05 bo 03 06 08 01 02 04 02 sc 04 01 06 03 wi 05 09 03 sc 02 09 08 03 wi 02 06 bo 05 01 06 02 01 03 02 bo 01 09 07 05 02 09 07 08 04 05 10 05 09 10 08 02 01 bo 09 04 06 04 07 08 10 07 06 04 bo 08 09 07 06 07 06 bo 01 07 04 08 10",
            "06 05 10 10 10 09 02 08 03 bo 03 05 01 06 07 01 03 07 05 bo 05 08 05 03 05 04 08 sc 07 06 04 06 05 07 04 sc 07 02 07 09 06 09 09 02 sc 09 08 02 06 10 02 01 03 04 06 08 04 01 bo 08 01",
            "05 07 10 10 10 06 02 05 01 wi wi wi 02 03 06 07 05 01 04 wi 09 03 08 09 09 10 04 sc sc 03 05 06 08 05 wi 08 09 05 10 04 06 01 sc sc 09 07 06 wi 06 01 07 sc sc 01 06 04 wi 04 07 09 05 02 06 sc sc 05 03 08 04 08 03 02 04 01 06 02 03 04 08 07",
            "02 05 10 10 10 02 04 09 02 wi wi wi 08 03 06 07 04 01 02 bo 06 02 02 03 08 08 07 sc sc sc 05 06 08 06 bo 02 10 09 wi 07 09 03 sc sc sc 05 06 wi 04 01 09 08 01 04 03 07 01 04 05 wi 03 01 04 bo 05 01",
            "09 04 10 10 10 04 02 09 06 wi wi wi 06 03 06 07 05 01 02 wi 06 07 09 08 02 07 04 sc sc 07 05 06 08 sc sc 09 08 01 04 05 02 03 sc sc 08 04 06 wi 03 07 08 sc sc 05 10 05 wi 03 05 04 05 01 06 01 09 07 03 08",
            "08 05 10 10 10 05 04 08 05 wi wi wi 06 03 06 07 05 01 06 bo 07 05 06 wi 03 04 07 sc 07 09 06 08 bo 09 08 01 04 sc 04 07 wi 05 09 03 sc 02 09 08 03 wi 02 06 bo 02 01 06 02 01");
    }

    protected override void InitFocusPageInfo()
    {
        AddFocusInfo(SYMBOL_FREESPIN, "vudovevIriror_bonus_info", "BONUS");
        paytableFocusPageInfo.Add(WildPageInfo);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(11, 3);
    }

    /// <summary>
    /// The same count of scatters serves both pool features; the second also needs a free spin, and
    /// so is declared inside that round.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("pool", () => numScatterSymbols >= FewestForPool),
        new("free-pool", () => numScatterSymbols >= FewestForPool && spinType == SpinType.FREESPIN) { Inside = "free-spins" },
    ];

    /// <summary>
    /// Taken from the tallied award, which may hold pool money that the pay table knows nothing of.
    /// </summary>
    public override decimal PayOfScatter(string symbol) => symbol == SYMBOL_SCATTER ? scatterCreditValue : 0;

    protected override int freespinReelData => 1;

    protected override void TallyScatter()
    {
        // Cleared before the early return; otherwise a spin with fewer than three scatters would
        // keep the last award, and ActuateResults would win it again.
        scatterCreditValue = 0;
        if (numScatterSymbols < minigameSymbolsToTrigger) return;
        // The count is the tier: three give the bet back, four or more the jackpot of that number.
        scatterCreditValue = GetJackpotAward(numScatterSymbols);
        MarkScatterWin(SYMBOL_SCATTER);
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // The base decides whether spins are won; their number is then fixed at 20, however many
        // symbols triggered them.
        if (freespinsGained > 0) freespinsGained = FreeSpins;
    }

    /// <summary>
    /// Left empty because TallyScatter already does this work, with minigameSymbolsToTrigger as its
    /// threshold.
    /// </summary>
    protected override void TallyMinigameFeature() { }

    /// <summary>
    /// This factor is meant for the lines, so CalcPayout takes the extra share of the scatters off
    /// again. With lines of 10 and scatters of 40 in a free spin, (10 + 40) * 2 - 40 * (2 - 1) =
    /// 60, which is the lines doubled and the scatters once.
    /// </summary>
    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? FreeMultiplier : 1;

    protected override void SetNearHit()
    {
        if (spinType == SpinType.FREESPIN) return;
        // Counts scatters and not reels, as a stack adds its full height: one on reel 0 and two on
        // reel 1 make 3.
        var seen = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // Looks at the reels to the left alone, since this reel's scatters are added below.
            // From two on, one more completes the three that pay; the level passed on is that next
            // count, 3 after two and 5 after four.
            if (seen >= 2) AnticipateFeature(reel, seen + 1, ReelSpinEffect.JACKPOT);
            if (!ExciteSymbols(reel, SYMBOL_SCATTER)) continue;
            for (var row = 0; row < numberOfRows; row++)
                if (slotResults[reel, row] == SYMBOL_SCATTER) seen++;
        }
        AnticipateBonusOnOddReels(5, 10);
    }

    protected override void ActuateResults()
    {
        // Three scatters also come through here, with tier 3, so a reader of jackpotAwards must
        // compare the tier with FewestForPool to know whether a pool was won.
        if (scatterCreditValue > 0) WinJackpot(numScatterSymbols);
        base.ActuateResults();
    }

    /// <summary>The scatters' award is never multiplied.</summary>
    protected override decimal CalcPayout() => base.CalcPayout() - scatterCreditValue * (creditWinningsMult - 1);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 2, 4], int.MaxValue);

    public override void AddMinigameScatter()
    {
        // Drawing a cell that already has a scatter leaves the count as it is, and the loop tries
        // again. It ends because at most 9 of the 15 cells are wanted. Cells are picked freely, so
        // the result need not show the stacks of the strips.
        var wanted = RandomSet.singleInRange(minigameSymbolsToTrigger, MostScatters);
        while (numScatterSymbols < wanted) SetSymbol(RandomSet.singleInRange(0, numberOfReels - 1), RandomSet.singleInRange(0, numberOfRows - 1), SYMBOL_SCATTER);
    }

    protected override void LogSample()
    {
        base.LogSample();
        (spinType == SpinType.FREESPIN ? sampleFreeJackpots : sampleJackpots).Add(scatterCreditValue, progressivePart, false, false);
    }

    public override void ResetSampling()
    {
        // These two must be cleared along with the base's samples, because ReturnReport subtracts
        // them from those totals.
        base.ResetSampling();
        sampleJackpots.Clear();
        sampleFreeJackpots.Clear();
    }

    protected override string ReturnReport()
    {
        // Jackpots are part of the main and free game totals, so they are taken out of the MG and
        // FG lines before getting lines of their own. The shares then add up without counting a
        // win twice.
        var text = new StringBuilder(report.Head())
            .Append(ShareLine("MG             :  ", sampleMG.Total - sampleJackpots.Total))
            .Append(ShareLine("JP base        :  ", sampleJackpots.Win))
            .Append(ShareLine("JP progressive :  ", sampleJackpots.SecWin))
            .Append(ShareLine("FG             :  ", sampleFG.Total - sampleFreeJackpots.Total))
            .Append(ShareLine("FG JP base     :  ", sampleFreeJackpots.Win))
            .Append(ShareLine("FG JP prgrssv  :  ", sampleFreeJackpots.SecWin))
            .Append("\n    Main Game\n")
            .Append(RateLine("FG trig rate   :  every ", sampleMG.Spins, sampleMG.PriTrigs))
            .Append(RateLine("JP trig rate   :  every ", sampleMG.Spins, sampleJackpots.Hits));
        // Without free spins in the sample there is nothing to rate, so that section is left out.
        // In it, average spins are free spins per trigger: 2400 spins from 100 triggers give 24,
        // above 20 because of retriggers.
        if (sampleFG.Spins == 0) return text.ToString();

        return text.Append("    Free Game\n")
            .Append(RateLine("avg spins      :  ", sampleFG.Spins, sampleMG.PriTrigs))
            .Append(RateLine("FG retrig rate :  every ", sampleFG.Spins, sampleFG.PriTrigs))
            .Append(RateLine("FG JP trig rate:  every ", sampleFG.Spins, sampleFreeJackpots.Hits))
            .ToString();
    }
}
