/*
 * Plays a slot of five reels and three rows on which a sticker may start an eruption, a run of
 * spins with extra wilds. PrepMachine rolls the stickers and the length of the run, and
 * SetSlotResults then chooses the cells for the wilds but only marks them in wildSymbols. The
 * board is thus tallied without them first, and Spare can move marks away from bonus and jackpot
 * symbols that have won. ActuateResults finally writes the wilds onto the board, counts the lines
 * again and uses up one spin. The duration and the stake that triggered it are remembered between
 * spins.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Stickers land on paid spins, and each may set off an eruption that throws wilds for some spins. So does every free spin.</summary>
public sealed class VolcanoSlotMachine() : BonusReelsSlotMachine([0, 2, 4], freeSpins: 7, tensionPerReel: 2.5f)
{
    /// <summary>Per cent for each reel, and the stickers of which one sets the volcano off.</summary>
    const int VOLCANO_STICKER_CHANCE = 4, VOLCANO_TRIGGER_HITRATE = 9;

    /// <summary>
    /// The highest number the wild odds can give: twelve weights, starting at 1. It must stay
    /// within the 15 cells, or the loop in SetSlotResults would never find enough of them. It also
    /// sizes sampleByWilds.
    /// </summary>
    const int maxvolcanowilds = 12;

    /// <summary>
    /// Six weights from 2 on, so an eruption lasts 2 to 7 spins, 4 on average (72 / 18). The spin
    /// that sets it off is the first of them.
    /// </summary>
    readonly RandomSet volcanoEruptSpinsRoller = Odds.From(2, 2, 5, 6, 2, 2, 1);
    /// <summary>
    /// From 1 to 12 wilds, about 3 on average. The weight for 11 is zero, so that number does not
    /// come up.
    /// </summary>
    readonly RandomSet volcanoEruptWildsRoller = Odds.From(1, 450, 825, 800, 500, 250, 175, 70, 14, 6, 2, 0, 1);
    readonly RandomSet volcanoFreespinEruptWildsRoller = Odds.From(1, 650, 600, 600, 500, 275, 125, 45, 25, 13, 3, 0, 1);

    /// <summary>Paid spins by the number of their wilds.</summary>
    readonly SpinSample[] sampleByWilds = SpinSample.Several(maxvolcanowilds + 1);

    /// <summary>
    /// The size must match numberOfReels and numberOfRows, by which the cells are picked and walked
    /// through; the same holds for wildSymbols.
    /// </summary>
    public bool[,] symbolStickers { get; } = new bool[5, 3];

    /// <summary>The cells that turn wild when the reels have stopped.</summary>
    public bool[,] wildSymbols { get; } = new bool[5, 3];

    /// <summary>Spins left of the eruption; the running one counts until its reels have stopped, and free spins never.</summary>
    [field: Remembered] public int volcanoFeatureDuration { get; private set; }

    /// <summary>The stake that set the volcano off. A higher one ends the eruption.</summary>
    [field: Remembered] public decimal volcanoFeatureTrigBet { get; private set; }

    /// <summary>
    /// Wider than the duration: a free spin that runs or comes next counts too, even when the
    /// duration is 0.
    /// </summary>
    public bool volcanoFeatureActive => volcanoFeatureDuration > 0 || spinType == SpinType.FREESPIN || NextToken() == SpinType.FREESPIN;

    /// <summary>
    /// A constant, not worked out from the tables. Changes to strips, pays or any of the odds call
    /// for a new measurement.
    /// </summary>
    public override decimal expectedRTP => 0.9608m;

    public override bool owesNextSpin => base.owesNextSpin || volcanoFeatureDuration > 0;

    /// <summary>
    /// The screen multiplies the selected bet and lines in the same way to tell whether a bet would
    /// end the eruption, so both must change together.
    /// </summary>
    decimal stake => spinBetLevel * spinLineLevel;

    protected override void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        AddFocusInfo(SYMBOL_WILD, "paytable_scatter_multiplier_wild_info", "WILD");
    }

    protected override void InitMachineData()
    {
        type = MachineType.Volcano;
        numberOfReels = 5;
        numberOfRows = 3;
        // 25 lines, each with one digit per reel that names the row, 0 to 2.
        lineStrings = Lines("00000 11111 22222 01210 21012 10001 12221 00122 22100 12101 "
            + "10121 01110 21112 01010 21212 11011 11211 00200 22022 02220 "
            + "20002 12021 10201 02020 20202");

        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols trigger 8 spins\n* random wilds";
        minigameSymbolInfo = "Trigger Volcano\n* wilds scatter over several spins";
        feature3Info = "Trigger a random sticker";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        payoutData = Pays(
            "03 04 05 06: 0 5 15 50",
            "07: 0 10 30 65",
            "08: 0 15 50 80",
            "09: 0 20 65 125",
            "10: 2 25 70 150",
            "wi: 5 30 80 200",
            "bo: 0 0 0 0");

        // it stands on no strip
        allSymbols.Add(SYMBOL_WILD);

        // Two groups of five strips; PrepMachine turns to the second for eruptions and free spins.
        // In both, bo stands on the first, third and fifth strip only.
        reelsData = Strips(
            "09 07 10 06 bo 05 09 10 06 03 09 10 08 07 10 07 04 07 bo 09 03 07 08 09 08 bo 06 05 08 04 08",
            "09 07 10 06 05 10 06 10 07 09 03 07 10 08 09 04 06 10 09 07 08 06 09 05 08 04 03 08",
            "09 07 10 bo 05 06 10 07 03 10 08 04 07 04 10 08 06 10 09 bo 09 07 08 03 05 07 08 09 06 08",
            "09 07 10 05 08 04 10 05 06 10 07 10 08 09 07 08 09 06 08 06 09 07 10 04 03 08 03",
            "09 07 10 05 07 10 06 10 07 05 10 08 09 bo 05 09 07 08 09 04 08 bo 06 10 04 09 07 10 09 03 08 09 08 10 05 10 08 09 07 03 07 06 "
                + "04 03 07 06",
            "09 07 10 06 bo 05 09 10 06 03 09 10 08 07 05 10 07 04 10 05 06 07 bo 05 09 03 07 08 04 09 06 08 bo 06 05 08 04 03 08 04",
            "09 07 10 06 05 10 06 10 07 09 03 07 10 08 09 04 06 10 09 07 08 03 05 06 04 08 06 09 05 08 04 03 05 03",
            "09 07 10 bo 05 06 10 07 03 10 08 04 07 04 10 08 06 10 09 bo 09 07 08 03 05 06 08 09 05 06 05 04 03 04",
            "09 07 10 05 08 04 10 05 06 10 07 05 03 10 08 09 05 09 04 07 08 09 06 08 06 05 03 07 06 05 04 03 08 03",
            "09 07 10 05 07 10 06 10 07 05 10 08 09 bo 05 09 07 08 09 06 08 bo 06 10 05 09 03 07 10 09 04 06 03 08 06 04 03 05 10 05 10 05 "
                + "03 04 09 07 06 03 09 04 07 05 04 06 07 06 05 04 07 06 03 05 07 06 04 03");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    /// <summary>
    /// Belongs to the spin and not to a single draw: cleared in PrepMachine, the trigger would be
    /// lost when the board is drawn again. An eruption set off at a stake of 100 goes on at 100 or
    /// 50 and ends at 200.
    /// </summary>
    protected override void OneTimeSpinPrep()
    {
        if (volcanoFeatureDuration > 0 && stake > volcanoFeatureTrigBet) volcanoFeatureDuration = 0;
        minigameFeatureTriggered = false;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // an eruption stays when the board that has set it off is drawn again, and so do the stickers that explain it
        if (!minigameFeatureTriggered) Array.Clear(symbolStickers);
        // Stickers are rolled only while no eruption runs, so one cannot start inside another. A
        // redraw after a trigger skips this too, as the duration is already set.
        if (volcanoFeatureDuration < 1 && isMainSpin) RunVolcanoFeature();
        // Comes after the roll, so that the spin that sets off an eruption already turns the
        // second strips.
        if (volcanoFeatureDuration > 0 || spinType == SpinType.FREESPIN) currentReelData = 1;
    }

    /// <summary>
    /// Each reel gets at most one sticker, and each sticker has its own chance to trigger. Per reel
    /// that is 4% times 1/9, about 0.44%, or one eruption in some 45 spins over five reels.
    /// </summary>
    void RunVolcanoFeature()
    {
        minigameFeatureTriggered = SlotsEngine.Instance.debugForceMinigame;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // Both ends of the range count: 0 to 3 out of 100 values pass, which makes 4%.
            if (RandomSet.singleInRange(0, 99) >= VOLCANO_STICKER_CHANCE) continue;
            symbolStickers[reel, RandomRow()] = true;
            // A spin that must lose still shows its sticker, but that sticker cannot trigger.
            minigameFeatureTriggered |= RandomSet.singleInRange(1, VOLCANO_TRIGGER_HITRATE) == 1 && !mustLose;
        }

        if (!minigameFeatureTriggered) return;
        volcanoFeatureDuration = volcanoEruptSpinsRoller.roll();
        volcanoFeatureTrigBet = stake;
    }

    /// <summary>
    /// Marks from the last draw are cleared even without an eruption, or they would come back as
    /// wilds later. The wilds are not written to slotResults yet, because the tally must still see
    /// the symbols beneath them.
    /// </summary>
    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        Array.Clear(wildSymbols);
        if (!volcanoFeatureActive) return;

        var missing = (spinType == SpinType.FREESPIN ? volcanoFreespinEruptWildsRoller : volcanoEruptWildsRoller).roll();
        // A cell that is already marked does not count, so exactly the rolled number of different
        // cells is marked.
        while (missing > 0)
            if (MarkRandomCell(wildSymbols))
                missing--;
    }

    /// <summary>
    /// The base counts bonus symbols on the board without wilds, so a wild cannot undo a trigger.
    /// The marks are then moved off the symbols that won it.
    /// </summary>
    public override void Tally()
    {
        base.Tally();
        if (freespinsGained > 0) Spare();
    }

    /// <summary>
    /// The base may have put jackpot symbols under cells already marked, so the marks are checked
    /// again.
    /// </summary>
    protected override void AddJackpotSymbols(int count, bool onLine)
    {
        base.AddJackpotSymbols(count, onLine);
        if (jackpotHit) Spare();
    }

    /// <summary>What has won a round or a jackpot stays in sight: the wilds that would cover it take other cells.</summary>
    void Spare()
    {
        // displaced counts the marks to be moved, room the cells that could take them.
        var (displaced, room) = (0, 0);

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++)
            {
                ref var isWild = ref wildSymbols[reel, row];
                if (isWild && IsSpared(reel, row))
                {
                    isWild = false;
                    displaced++;
                }
                else if (!isWild && !IsSpared(reel, row))
                {
                    room++;
                }
            }
        }

        // The smaller number ends the loop even on a crowded board. With 12 wilds and 5 spared
        // cells, 4 of them covered, 8 wilds stand on the other 10 cells: room is 2, so two wilds
        // move and two are dropped.
        for (var missing = Math.Min(displaced, room); missing > 0;)
        {
            var (reel, row) = (RandomSet.singleInRange(0, numberOfReels - 1), RandomRow());
            if (wildSymbols[reel, row] || IsSpared(reel, row)) continue;
            wildSymbols[reel, row] = true;
            missing--;
        }
    }

    /// <summary>
    /// Reads the board, so it has to be asked before SetWildSymbols writes over it.
    /// </summary>
    bool IsSpared(int reel, int row) => slotResults[reel, row] is var shown && (shown == SYMBOL_FREESPIN || IsJackpotSymbol(shown));

    /// <summary>False when the cell was marked already.</summary>
    bool MarkRandomCell(bool[,] marks)
    {
        // The reference keeps the test and the write on one cell; picking it twice would give two
        // different ones.
        ref var mark = ref marks[RandomSet.singleInRange(0, numberOfReels - 1), RandomRow()];
        var isNew = !mark;
        mark = true;
        return isNew;
    }

    // the trigger comes from the stickers, and no tally takes it back
    protected override void TallyMinigameFeature() { }

    protected override void SetNearHit()
    {
        if (spinType != SpinType.FREESPIN) base.SetNearHit();
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// The wilds go in first, so that the base works with the lines they complete. The bet is
    /// looked at last, when the duration has been counted down: after the final spin it is 0 and
    /// the bet is released.
    /// </summary>
    protected override void ActuateResults()
    {
        if (volcanoFeatureActive) SetWildSymbols();
        base.ActuateResults();

        // the player's own bet may be higher than that of a spin that has come back or was given to him, and would end the eruption unasked
        if (volcanoFeatureDuration < 1) HoldBet(false);
        else if (spinBetLevel < SlotsEngine.SelectedBet) HoldBet(true);
    }

    /// <summary>
    /// Must run once per spin, as each call uses up a paid spin of the eruption. A roll of 4 stands
    /// at 3 after the triggering spin and at 0 after the fourth.
    /// </summary>
    void SetWildSymbols()
    {
        if (spinType != SpinType.FREESPIN) volcanoFeatureDuration--;

        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (wildSymbols[reel, row])
                    SetSymbol(reel, row, SYMBOL_WILD);

        // Only the lines are counted again. Bonus symbols may now lie under wilds, and their
        // result from Tally has to stand.
        TallyLines();
    }

    /// <summary>
    /// A trigger forced by the debug flag may come without a sticker; this gives it one to show. If
    /// the cell picked already has one, nothing is added.
    /// </summary>
    public override void AddMinigameScatter()
    {
        if (minigameFeatureTriggered) MarkRandomCell(symbolStickers);
    }

    /// <summary>
    /// Only for show: the chance to trigger is rolled in RunVolcanoFeature, so a sticker added here
    /// starts nothing.
    /// </summary>
    public override void AddFeature3()
    {
        if (!volcanoFeatureActive) MarkRandomCell(symbolStickers);
    }

    // drawing again for a feature would set the volcano off on the way
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("sticker", () => symbolStickers.Cast<bool>().Contains(true)) { Before = Calm, Switch = DebugSwitch.Feature3 },
        new("eruption", () => volcanoFeatureDuration > 0) { Before = Calm, Switch = DebugSwitch.Minigame },
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin },
        new("more-free-spins", () => freespinsGained > 0) { Inside = "free-spins" },
    ];

    /// <summary>
    /// PrepMachine rolls no stickers while an eruption runs, so without this neither feature could
    /// come from a fresh roll.
    /// </summary>
    void Calm() => volcanoFeatureDuration = 0;

    protected override void LogSample()
    {
        base.LogSample();
        // The strips hold no wild, so group 0 collects the spins without an eruption. The cap
        // keeps the index inside the array.
        if (spinType == SpinType.NORMAL) sampleByWilds[Math.Min(numWildSymbols, maxvolcanowilds)].Add(finalCreditPayout, 0, freespinFeatureTriggered, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleByWilds) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var calm = sampleByWilds[0];
        var eruptions = sampleByWilds.Index().Skip(1).ToList();
        var text = new StringBuilder(report.Head());

        text.Append($"        MG             :  {perc(calm.Win, sampleSpend)}\n");
        text.Append($"        wild feature   :  {perc(eruptions.Sum(spins => spins.Item.Win), sampleSpend)}\n");
        foreach (var (wilds, sample) in eruptions.Where(spins => spins.Item.Spins > 0)) text.Append($"           {wilds} wilds     :  {perc(sample.Win, sampleSpend)}\n");
        text.Append($"        FG             :  {perc(sampleFG.Win, sampleSpend)}\n\n    Main Game\n");

        AddHitRate("base hitrate   ", calm);
        AddRate("FG trig rate   ", sampleMG.Spins, sampleMG.PriTrigs);
        // An eruption can only start while none runs, so its later spins are left out. Spins that
        // trigger carry wilds and are missing from calm, hence they are added back: 980 calm spins
        // and 20 triggers give one in 50.
        AddRate("feat trig rate ", calm.Spins + sampleMG.SecTrigs, sampleMG.SecTrigs);

        text.Append("    Wild feature avg payout\n");
        // Divides by the stake of the latest spin, so the average holds for a sample played at one
        // stake.
        foreach (var (wilds, sample) in eruptions.Where(spins => spins.Item.Hits > 0)) text.Append($"        {wilds} Wilds      :  {div(sample.Win / stake, sample.Spins, 1)}x bet\n");
        // Without free spins the averages below would have nothing to divide.
        if (sampleFG.Spins == 0) return text.ToString();

        text.Append($"    Free Game\n        avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n");
        AddHitRate("hitrate        ", sampleFG);
        AddRate("FG retrig rate ", sampleFG.Spins, sampleFG.PriTrigs);
        return text.ToString();

        // A rate without hits is left out, as it would divide by zero; AddRate does the same.
        void AddHitRate(string label, SpinSample sample)
        {
            if (sample.Hits > 0) text.Append($"        {label}:  {perc(sample.Hits, sample.Spins)}, every {div(sample.Spins, sample.Hits, 2)}\n");
        }

        void AddRate(string label, int spins, int times)
        {
            if (times > 0) text.Append($"        {label}:  every {div(spins, times, 2)}\n");
        }
    }
}
