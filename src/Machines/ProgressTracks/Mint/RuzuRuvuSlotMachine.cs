/*
 * Runs a slot machine of five reels and four rows whose stickers turn into a currency that buys
 * free spins. For each spin PrepMachine picks strips and wild reels, SetSlotResults fills the
 * board and places the stickers, ActuateResults banks their worth, and RunMachinePayout ends a
 * feature with its last spin. ActivateFeature is called between spins, by the reels handler or by
 * the sampling, and queues the spins it sells. collectedCurrency and paidCurrency must change
 * together through Earn, since their quotient sets the bet of those spins.
 */
using System.Globalization;

namespace Brightwin.Machines;

/// <summary>
/// Stickers on paid spins earn a currency that is kept from visit to visit. It buys free spins with wild reels, which are
/// played at the average bet at which it was earned. Any other spin has wild reels now and then.
/// </summary>
public sealed partial class RuzuRuvuSlotMachine : SlotMachine
{
    /// <summary>
    /// At 5 a sticker, the low feature takes 420 stickers and the high one 960.
    /// </summary>
    public const int STICKER_VALUE = 5, LOW_FEATURE_COST = 2100, HIGH_FEATURE_COST = 4800;

    /// <summary>What every spin earns while the staff's switch for free spins is on.</summary>
    public const int ForcedCurrency = 1050;

    const int Reels = 5, Rows = 4;

    [Stored("st_co_save{machine}")]
    string savedProgress = "";

    int wildReelsIndex, stickers;

    public enum FGFeature { None, LowCost, LowCostFinale, HighCost, HighCostFinale }

    public FeaturePath lowPath { get; } = new(LOW_FEATURE_COST, FGFeature.LowCost, spins: 8, FGFeature.LowCostFinale, finaleSpins: 5, wildStacks: 1);

    public FeaturePath highPath { get; } = new(HIGH_FEATURE_COST, FGFeature.HighCost, spins: 5, FGFeature.HighCostFinale, finaleSpins: 3, wildStacks: 2);

    public bool[,] reelStickers { get; } = new bool[Reels, Rows];

    public bool[] wildStacks { get; } = new bool[Reels];

    public int collectedCurrency { get; private set; }

    /// <summary>The currency held, each unit weighed by the bet per line at which it was earned.</summary>
    public decimal paidCurrency { get; private set; }

    [field: Remembered] public FGFeature activeFeature { get; private set; }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }

    /// <summary>Buys the path's next feature and queues its spins; false when the currency doesn't reach. The first payout saves it.</summary>
    public bool ActivateFeature(FeaturePath path)
    {
        // Also keeps the division below from a zero divisor, as costs are positive.
        if (collectedCurrency < path.Cost) return false;
        // 2000 units earned at bet 1 and 1000 at bet 4 make 6000 / 3000 = 2. Rounding down loses
        // nothing: an average of 2.5 takes out 2 per unit, and the rest stays in paidCurrency for
        // later purchases.
        var bet = Whole(paidCurrency / collectedCurrency);
        Earn(-path.Cost, bet);
        (activeFeature, var spins, _) = path.Next;
        // Next has to be read before this, because Advance moves the path on. A finale gets the
        // average of its seven purchases: six at 2 and the last at 9 give (2 * 6 + 9) / 7 = 3.
        bet = Whole(path.Advance(bet));
        sampleFeatures[(int)activeFeature].PriTrigs++;
        ResetFreeSpinsOnFeatureStart();
        InsertToken(SpinType.FREESPIN, bet, spins);
        freespinsGained = spins;
        return true;
    }

    /// <summary>
    /// Averages below 1 stay as they are, since rounding down would make the bet 0: 2.7 becomes 2,
    /// 0.4 stays 0.4.
    /// </summary>
    static decimal Whole(decimal average) => average < 1 ? average : Math.Floor(average);

    void ResetFreeSpinsOnFeatureStart()
    {
        (totalFreespinPayout, startingFreespinCount) = (0, 0);
        CloseReplay();
    }

    /// <summary>
    /// A purchase passes a negative amount, which lowers both sums.
    /// </summary>
    void Earn(int currency, decimal bet)
    {
        collectedCurrency += currency;
        paidCurrency += currency * bet;
    }

    /// <summary>
    /// The low finale and the regular high feature share strip set 2 and a roller. Spins other than
    /// free ones fall to the last case, whatever activeFeature says; the debug switch there leaves
    /// out set 0.
    /// </summary>
    protected override void PrepMachine()
    {
        base.PrepMachine();
        (currentReelData, wildReelsIndex) = (spinType == SpinType.FREESPIN ? activeFeature : FGFeature.None) switch
        {
            FGFeature.LowCost => (1, wildReelRollerFGLow.roll()),
            FGFeature.LowCostFinale or FGFeature.HighCost => (2, wildReelRollerFGHigh.roll()),
            FGFeature.HighCostFinale => (3, wildReelRollerFGHighFin.roll()),
            _ => (0, SlotsEngine.Instance.debugForceMinigame ? RandomSet.singleInRange(1, MainGameSets - 1) : wildReelRollerMG.roll()),
        };
        for (var reel = 0; reel < Reels; reel++) wildStacks[reel] = IsWildIn(wildReelsIndex, reel);
    }

    /// <summary>
    /// A wild reel shows wilds at whatever stop it is drawn, so its result is known before it
    /// lands.
    /// </summary>
    protected override bool IsKnownAhead(int reel) => wildStacks[reel] || base.IsKnownAhead(reel);

    /// <summary>
    /// Each set is a number whose bit r stands for reel r: 5, binary 101, would make reels 0 and 2
    /// wild.
    /// </summary>
    static bool IsWildIn(int set, int reel) => (wildReelSets[set] >> reel & 1) != 0;

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        for (var reel = 0; reel < Reels; reel++)
        {
            // A stop is drawn for wild reels too, so stops has an entry for each reel. Counting
            // comes after the filling, so that the wilds are what is counted.
            stops[reel] = DrawStop(reel, debugStops);
            if (wildStacks[reel]) FillReel(reel, SYMBOL_WILD);
            else ShowStop(reel);
            CountReel(reel);
        }
        GenerateCurrency();
    }

    void GenerateCurrency()
    {
        Array.Clear(reelStickers);
        stickers = spinType != SpinType.NORMAL ? 0 : SlotsEngine.Instance.debugForceFreespin ? RandomSet.singleInRange(8, 10) : currencyAmtRoller.roll();
        // Counts down on an empty cell alone, so a cell drawn twice is drawn again and exactly
        // that many different cells end up marked. The number must not exceed the 20 cells, or the
        // loop would never end. The ref makes the test and the mark hit the same drawn cell.
        for (var left = stickers; left > 0;)
        {
            ref var cell = ref reelStickers[RandomSet.singleInRange(0, Reels - 1), RandomSet.singleInRange(0, Rows - 1)];
            if (!cell) left--;
            cell = true;
        }
    }

    protected override void ActuateResults()
    {
        // Eight stickers earn 40, or 1090 with the debug switch on.
        var gained = stickers * STICKER_VALUE + (SlotsEngine.Instance.debugForceFreespin ? ForcedCurrency : 0);
        Earn(gained, spinBetLevel);
        if (gained > 0 && !sampling) Log.Info($"+{gained}  ->  {collectedCurrency} coins");
        base.ActuateResults();
    }

    public override void RunMachinePayout()
    {
        base.RunMachinePayout();
        if (sampling && spinType == SpinType.NORMAL) BuyWhileSampling();
        // Comes after the base payout, so the last spin of a feature is still paid with the
        // feature set.
        if (spinType == SpinType.FREESPIN && NextToken() != SpinType.FREESPIN) activeFeature = FGFeature.None;
    }

    /// <summary>
    /// ReadProgress finds these by position, so their order must not change.
    /// </summary>
    protected override void BeforeStateSaved() => savedProgress = Json.Serialize(
        new decimal[] { collectedCurrency, paidCurrency, lowPath.Completed, highPath.Completed, lowPath.AverageBet, highPath.AverageBet }.Select(StoredText.Of).ToList());

    protected override void OnStateLoaded()
    {
        var progress = ReadProgress(savedProgress);
        if (progress is null && savedProgress != "") Log.Warn($"The stored progress \"{savedProgress}\" of {type} can't be read: it begins anew.");
        (collectedCurrency, paidCurrency, lowPath.Completed, highPath.Completed, lowPath.AverageBet, highPath.AverageBet) = progress ?? default;
        activeFeature = FGFeature.None;
    }

    // all or nothing: currency without the bets behind it would buy spins that pay nothing. Earlier versions didn't store the bets of purchases
    static (int Currency, decimal Paid, int Low, int High, decimal LowBet, decimal HighBet)? ReadProgress(string text)
    {
        if (Json.Deserialize(text) is not List<object?> { Count: >= 4 } values) return null;
        bool Whole(int index, out int value) => int.TryParse(Json.TextOf(values[index]), CultureInfo.InvariantCulture, out value);
        // A missing, unreadable or negative bet becomes 0, which FeaturePath takes as unknown.
        decimal Bet(int index) => index < values.Count && StoredText.TryDecimal(Json.TextOf(values[index]), out var bet) ? Math.Max(bet, 0) : 0;
        if (!Whole(0, out var currency) || !StoredText.TryDecimal(Json.TextOf(values[1]), out var paid) || !Whole(2, out var low) || !Whole(3, out var high)) return null;
        // Without currency any leftover paid sum is dropped. Currency of 500 with nothing paid, or
        // a negative amount, rejects the whole record.
        return currency == 0 || (currency > 0 && paid > 0) ? (currency, currency == 0 ? 0 : paid, low, high, Bet(4), Bet(5)) : null;
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("stickers", () => stickers > 0),
        new("wild-reels", () => wildReelsIndex > 0) { Switch = DebugSwitch.Minigame },
        Bought("low-cost", lowPath, FGFeature.LowCost, "GoButton0"),
        Bought("low-finale", lowPath, FGFeature.LowCostFinale, "GoButton0"),
        Bought("high-cost", highPath, FGFeature.HighCost, "GoButton1"),
        Bought("high-finale", highPath, FGFeature.HighCostFinale, "GoButton1"),
    ];

    MachineFeature Bought(string name, FeaturePath path, FGFeature feature, string button) => new(name, () => activeFeature == feature)
    {
        Before = () =>
        {
            // Adds just what is missing: 1000 held against a cost of 2100 gives 1100 more, and
            // enough currency gives 0.
            Earn(Math.Max(0, path.Cost - collectedCurrency), SlotsEngine.betLevelSelection);
            // Places the path so that its next purchase is the wanted one: 6 leads to the finale,
            // 0 to the regular feature.
            path.Completed = feature is FGFeature.LowCostFinale or FGFeature.HighCostFinale ? FeaturePath.PurchasesBeforeFinale : 0;
        },
        DrawUntil = () => true,
        Spins = 3,
        Taps = ["redeemBtnBanner", button],
    };
}
