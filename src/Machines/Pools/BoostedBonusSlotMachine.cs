/*
 * Runs a spin on strips chosen by how long the bet has gone without a bonus, then settles the
 * whole bonus in one tally. Each bet has a record with its spin count and four growing jackpots;
 * SpinRecord serves the running spin, SelectedRecord the bet on display. OneTimeSpinPrep feeds the
 * jackpots and prices the credit wedges, PrepMachine picks the strip set, and TallyFreespinFeature
 * turns one or both wheels. ActuateResults then reports a jackpot won, and SetFinalPayout resets
 * that jackpot and the count. The order matters, because the amount won must be read before its
 * jackpot starts anew.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// A diamond board whose strips carry more bonus symbols the longer a bet has gone without a bonus. The bonus is a wheel
/// of free spins, credits and turns of a second wheel, which pays one of four jackpots.
/// </summary>
public sealed class BoostedBonusSlotMachine() : PerBetJackpotsSlotMachine("bo_bo_save", recordSize: 6)
{
    /// <summary>
    /// Boosts 0 to 7 are also the indexes of the first eight strip sets in reelsData.
    /// </summary>
    public const int SpinsPerBoost = 10, HighestBoost = 7;

    /// <summary>A wedge of this value turns the jackpot wheel; one up to the most free spins stands for those, a greater one for credits.</summary>
    public const decimal JackpotWedge = 0, MostFreeSpins = 50;

    /// <summary>
    /// Added to each of the four jackpots, so together they take 2% of the total bet.
    /// </summary>
    const decimal JackpotIncrease = 0.005m;
    /// <summary>
    /// The free-spin strips come right after the boost sets, so this has to stay HighestBoost + 1.
    /// </summary>
    const int FreeSpinSet = 8;

    /// <summary>The total bet from which the bonus wheel has its wedge of the most free spins.</summary>
    const decimal StrongBonusMinBet = 0;

    /// <summary>Forced bonus symbols go to the rows that all reels have.</summary>
    const int CommonRows = 3;

    /// <summary>Places in a bet's record.</summary>
    const int SpinsSinceBonus = 1, FirstJackpot = 2;

    const string BaseStrip = "04 09 05 10 10 04 07 05 08 06 04 09 05 07 05 08 06 10 10 04 08 06 07 05 09 04 08 06 09 07 08 06 04 10 10 07 09 05 07 09 06 08";

    /// <summary>
    /// Multiples of the bet's price, in the order of the Jackpot enum. They fill places 2 to 5 of
    /// the record, so another tier also needs a larger recordSize.
    /// </summary>
    static readonly IReadOnlyList<decimal> JackpotStart = [15, 25, 55, 150];
    static readonly IReadOnlyList<int> rowsOnReel = [3, 4, 5, 4, 3];

    /// <summary>
    /// The zeros at 2, 8 and 11 are only places for credits. PriceWedges must fill them before a
    /// roll, or they would count as jackpot wedges.
    /// </summary>
    readonly decimal[] wedges = [JackpotWedge, 12, 0, 25, JackpotWedge, 8, JackpotWedge, 50, 0, JackpotWedge, 15, 0];
    /// <summary>
    /// One weight for each wedge, in the same order. The four jackpot wedges have 40 of the 149 in
    /// all.
    /// </summary>
    readonly RandomSet bonusWheelRoller = Odds.From(0, 10, 28, 9, 6, 10, 28, 10, 4, 9, 10, 16, 9);
    /// <summary>
    /// The weight 0 at index 7 takes out the wedge of 50 free spins, while the others keep their
    /// indexes.
    /// </summary>
    readonly RandomSet bonusWheelWeakRoller = Odds.From(0, 10, 28, 9, 6, 10, 28, 10, 0, 9, 10, 16, 9);
    /// <summary>
    /// Of a total weight of 83, Mini has 60, Major 16, Mega 5 and Ultimate 2.
    /// </summary>
    readonly RandomSet jackpotWheelRoller = Odds.From(0, 5, 15, 8, 15, 2, 15, 8, 15);
    readonly SpinSample[] sampleNonfeatByGroup = SpinSample.Several(HighestBoost + 1);

    /// <summary>The bonuses as hits, their free spins, and what both have won.</summary>
    readonly SpinSample sampleFeatureTotal = new();

    /// <summary>
    /// The values from Mini on serve as tier numbers, into JackpotStart and into the record, so
    /// their order is fixed.
    /// </summary>
    public enum Jackpot { None = -1, Mini, Major, Mega, Ultimate }

    public IReadOnlyList<decimal> bonusWheelWedges => wedges;

    public IReadOnlyList<Jackpot> jackpotWheelWedges { get; } =
        [Jackpot.Mega, Jackpot.Mini, Jackpot.Major, Jackpot.Mini, Jackpot.Ultimate, Jackpot.Mini, Jackpot.Major, Jackpot.Mini];

    public int bonusWheelRolledIndex { get; private set; }

    public int jackpotWheelRolledIndex { get; private set; }

    /// <summary>The board turns the bonus wheel; only its free spins start a round.</summary>
    public bool bonusTriggered { get; private set; }

    public override bool bonusHit => bonusTriggered;

    /// <summary>Paid spins at the selected bet since its last bonus, as far as they still boost it.</summary>
    public int SelectedBoostSpins => BoostSpinsOf(SelectedRecord);

    public override IEnumerable<int> Tiers => Enumerable.Range(0, JackpotStart.Count);

    public override decimal expectedRTP => 0.9594m;

    protected override bool paysLeadingWilds => true;

    int RolledJackpot => (int)jackpotWheelWedges[jackpotWheelRolledIndex];

    public override int ReelHeight(int reel) => rowsOnReel[reel];

    public override decimal FixedBets(int tier) => JackpotStart[tier];

    public override decimal GetJackpotValue(int tier) => SelectedRecord[FirstJackpot + tier];

    /// <summary>What a jackpot would pay to this spin.</summary>
    public decimal GetJackpotWinnings(int tier) => SpinRecord[FirstJackpot + tier];

    protected override void InitMachineData()
    {
        type = MachineType.BoostedBonus;
        numberOfReels = 5;
        numberOfRows = 5;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Bonus Wheel\n* 3 symbols in reels 1,3,5 trigger\n* spin bonus wheel\n* gain credits/freespins/jackpot";
        minigameSymbolInfo = "";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (4.5m, 7, 15);

        // A digit must be lower than the height of its reel, so only the middle one may be 4.
        lineStrings = Lines("00000 00100 00110 00111 01100 01110 01111 01210 01211 01221 01222 11100 11110 11111 11210 "
            + "11211 11221 11222 12210 12211 12221 12222 12321 12322 12332 22210 22211 22221 22222 22321 "
            + "22322 22332 23321 23322 23332 23432 03030 20402 10230 13201");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04"];
        payoutData = Pays("04: 0 10 15 50", "05 06 07: 0 12 20 60", "08 09: 0 15 25 70", "10: 0 20 30 80", "wi: 0 30 65 120", "bo: 0 0 0 0");

        var (even, odd) = (Strip([13, 21, 26, 26, 30, 37, 37, 42], []), Strip([13, 21, 23, 25, 30, 36, 36, 38], []));
        // Each boost has one bonus symbol more than the one before, from 2 + 2 + 2 on the three
        // reels to 5 + 4 + 4. The last five strips, for free spins, have none.
        reelsData = Strips(
        [
            .. Boost([13, 21], [23, 38], [23, 38]),
            .. Boost([13, 21, 38], [23, 38], [23, 38]),
            .. Boost([13, 21, 38], [23, 27, 38], [23, 38]),
            .. Boost([13, 21, 38], [23, 27, 38], [9, 23, 38]),
            .. Boost([13, 21, 30, 38], [23, 27, 38], [9, 23, 38]),
            .. Boost([13, 21, 30, 38], [9, 23, 27, 38], [9, 23, 38]),
            .. Boost([13, 21, 30, 38], [9, 23, 27, 38], [9, 15, 23, 38]),
            .. Boost([9, 13, 21, 30, 38], [9, 23, 27, 38], [9, 15, 23, 38]),
            Strip([13, 21], [], wildInPlaceOf: 5), even, odd, even, odd,
        ]);
    }

    /// <summary>The strips of a boost, from the places of the bonus symbols on the first, third and fifth reel.</summary>
    static string[] Boost(int[] first, int[] third, int[] fifth)
    {
        int[] wilds = [13, 21, 30];
        return [Strip([], first), Strip(wilds, []), Strip(wilds, third), Strip(wilds, []), Strip(wilds, fifth)];
    }

    /// <summary>The base strip with wilds and bonus symbols put before some of its positions.</summary>
    static string Strip(int[] wilds, int[] bonuses, int wildInPlaceOf = -1)
    {
        var codes = BaseStrip.Split(' ').ToList();
        if (wildInPlaceOf >= 0) codes[wildInPlaceOf] = SYMBOL_WILD;
        // Positions count on the base strip. Going from the highest down keeps an insertion from
        // shifting those still to come: with 13 and 21, the wilds end up at 13 and 22. A position
        // in both lists would become a wild twice, so the lists must not overlap.
        foreach (var position in wilds.Concat(bonuses).OrderDescending()) codes.Insert(position, wilds.Contains(position) ? SYMBOL_WILD : SYMBOL_FREESPIN);
        return string.Join(' ', codes);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(7, 7);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("credit-wedge", () => freespinHitCreditValue > 0),
        new("jackpot-wheel", () => minigameFeatureTriggered),
    ];

    protected override void SetUpJackpots(decimal[] record)
    {
        for (var tier = 0; tier < JackpotStart.Count; tier++) SetUpJackpot(record, tier);
    }

    /// <summary>
    /// Uses the price of the record itself: at a price of 100 the jackpots start at 1500, 2500,
    /// 5500 and 15000.
    /// </summary>
    void SetUpJackpot(decimal[] record, int tier) => record[FirstJackpot + tier] = JackpotStart[tier] * PriceOf(record);

    /// <summary>
    /// The stored count may run past 70; the cap keeps the strip index within the boosts.
    /// </summary>
    static int BoostSpinsOf(decimal[] record) => (int)Math.Min(record[SpinsSinceBonus], HighestBoost * SpinsPerBoost);

    public override void OnEntered()
    {
        base.OnEntered();
        PriceWedges(currentPlayPrice);
    }

    protected override void OneTimeSpinPrep()
    {
        base.OneTimeSpinPrep();
        var price = TotalBet;
        // The span runs to the end of the record, so any place added after the jackpots would grow
        // too.
        foreach (ref var jackpot in SpinRecord.AsSpan(FirstJackpot)) jackpot += JackpotIncrease * price;
        PriceWedges(price);
    }

    /// <summary>
    /// The tally reads values up to 50 as free spins, so 8 * price has to be above that. At a price
    /// of 100 the wedges hold 800, 1200 and 1000 credits.
    /// </summary>
    void PriceWedges(decimal price) => (wedges[2], wedges[8], wedges[11]) = (8 * price, 12 * price, 10 * price);

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Whole division: 9 spins without a bonus still use set 0, 35 use set 3, and 70 or more
        // use set 7.
        currentReelData = spinType == SpinType.FREESPIN ? FreeSpinSet : BoostSpinsOf(SpinRecord) / SpinsPerBoost;
    }

    protected override void TallyFreespinFeature()
    {
        // Results of the last spin are cleared before the early return, as later steps read these
        // fields even when no bonus came.
        freespinsGained = 0;
        freespinHitCreditValue = minigameCreditValue = minigameHitCreditValue = 0;
        freespinFeatureTriggered = minigameFeatureTriggered = false;
        bonusTriggered = numFreespinSymbols >= freespinSymbolsToTrigger;
        if (!bonusTriggered) return;

        anyFeatureHit = true;
        MarkScatterWin(SYMBOL_FREESPIN);
        bonusWheelRolledIndex = (TotalBet >= StrongBonusMinBet ? bonusWheelRoller : bonusWheelWeakRoller).roll();

        switch (wedges[bonusWheelRolledIndex])
        {
            // This case must stand before the next, whose range also takes in 0.
            case JackpotWedge:
                minigameFeatureTriggered = true;
                jackpotWheelRolledIndex = jackpotWheelRoller.roll();
                minigameHitCreditValue = GetJackpotWinnings(RolledJackpot);
                break;
            case <= MostFreeSpins and var spins:
                (freespinFeatureTriggered, freespinsGained) = (true, (int)spins);
                break;
            case var credits:
                freespinHitCreditValue = credits;
                break;
        }
    }

    /// <summary>
    /// Stays empty because the tally above has already set the minigame fields for the jackpot
    /// wheel.
    /// </summary>
    protected override void TallyMinigameFeature() { }

    protected override void SetNearHit() => AnticipateBonusOnOddReels(3, 5);

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (minigameFeatureTriggered) jackpotAwards.Add(new(RolledJackpot, minigameHitCreditValue));
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Comes after the payout, whose amount is kept in minigameHitCreditValue, so the reset
        // cannot change it.
        if (minigameFeatureTriggered) SetUpJackpot(SpinRecord, RolledJackpot);
        // A bonus restarts the count; otherwise only paid spins raise it, and free spins leave the
        // boost alone.
        if (bonusTriggered) SpinRecord[SpinsSinceBonus] = 0;
        else if (spinType == SpinType.NORMAL) SpinRecord[SpinsSinceBonus]++;
    }

    public override void AddFreespinScatter() => AddBonusSymbols([0, 2, 4], freespinSymbolsToTrigger, CommonRows);

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType == SpinType.FREESPIN)
        {
            sampleFeatureTotal.Spins++;
            sampleFeatureTotal.Win += finalCreditPayout;
        }
        // The groups below cover just the boosts 0 to 7, so a free spin with its set 8 must not
        // get there.
        if (spinType != SpinType.NORMAL) return;

        // Credits and jackpots only; what the free spins win is added above, as each of them is
        // logged.
        var feature = freespinHitCreditValue + minigameHitCreditValue;
        sampleNonfeatByGroup[currentReelData].Add(finalCreditPayout, feature, bonusTriggered, false);
        sampleFeatureTotal.Win += feature;
        if (bonusTriggered) sampleFeatureTotal.Hits++;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        sampleFeatureTotal.Clear();
        foreach (var sample in sampleNonfeatByGroup) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var groups = sampleNonfeatByGroup;
        var text = new StringBuilder(report.Head()).Append($"        MG non-feature overall rtp   :  {perc(groups.Sum(group => group.Win), sampleSpend)}\n");
        foreach (var (boost, group) in groups.Index())
        {
            // Every group is measured against the whole spend, so the groups' shares add up to the
            // overall line.
            text.Append($"            {boost * SpinsPerBoost} spins since feat  :  {perc(group.Win, sampleSpend)} rtp      {report.BetsPerSpin(group)}       ")
                .Append($"{div(group.Spins, group.PriTrigs, 2)} feat trig rate\n");
        }

        return text.Append($"            feat trig rate :  every {div(sampleMG.Spins, sampleFeatureTotal.Hits, 2)} spins\n")
            .Append($"        Feat total rtp :  {perc(sampleFeatureTotal.Win, sampleSpend)}\n")
            .Append($"            FG portion   :  {perc(sampleFG.Total, sampleSpend)}      {report.BetsPerSpin(sampleFG)}      {div(sampleFG.Spins, sampleMG.PriTrigs, 2)} avg spins\n")
            .ToString();
    }
}
