/*
 * Runs a five-reel game in which stars and gems pay multiples of a fixed bet plus what has grown
 * in seven pools. A normal spin first adds to each pool; TallyWays and TallyScatter then read the
 * awards from the pools, ActuateResults empties the pools that were won, and SetFinalPayout saves
 * them. This order matters, for an award read after its pool was emptied would lack the grown
 * part. A pool's number is its place in JackpotSymbols, and it indexes the fixed parts, the grown
 * parts and the saved list alike.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// The machine of the jackpot mode, played without credits at a fixed bet. Stars pay wherever they stand; a gem on all
/// five reels wins its jackpot, and a board full of stars the greatest.
/// </summary>
public sealed class AdsJackpotSlotMachine : SlotMachine
{
    public const string SYMBOL_HIGHEST = "10";
    /// <summary>
    /// The maximum is the whole board, 5 reels of 3 rows, and must follow the board's size and the
    /// last entry of scatterPayouts.
    /// </summary>
    public const int maxScatters = 15, ScattersForWindow = 6;
    public const decimal fixedTotalBet = 1_000_000;

    const string ADS_JACKPOT_PREF_KEY = "ad_jp_save";
    /// <summary>
    /// A share of the bet for each pool, not for all together: 0.005 of 1,000,000 adds 5,000
    /// credits to each of the seven, 35,000 a spin.
    /// </summary>
    const decimal jackpotContrib = 0.005m;
    const int GemsToAnticipate = 4;

    /// <summary>The symbol of each pool.</summary>
    public static readonly IReadOnlyList<string> JackpotSymbols = [SYMBOL_HIGHEST, "09", "08", "07", "06", "05", "04"];

    /// <summary>The fixed part of each pool's jackpot, in total bets; that of the stars is their pay for a full board.</summary>
    static readonly IReadOnlyList<decimal> jackpotBase = [0, 100, 200, 250, 500, 1000, 5000];

    /// <summary>By the number of stars, in total bets.</summary>
    static readonly IReadOnlyList<decimal> scatterPayouts = [0, 0.2m, 0.4m, 0.6m, 0.8m, 1, 2, 3, 5, 8, 14, 21, 35, 55, 200, 7500];

    /// <summary>
    /// Only the grown part of each jackpot, in credits. The fixed part is added when a value is
    /// read, so emptying a pool leaves its jackpot at the fixed part.
    /// </summary>
    readonly decimal[] jackpotValues = new decimal[JackpotSymbols.Count];
    /// <summary>
    /// The stars are indexed by their count, 0 to 15, hence one entry more than the maximum; the
    /// jackpots by pool.
    /// </summary>
    readonly SpinSample[] sampleScatters = SpinSample.Several(maxScatters + 1), sampleJackpots = SpinSample.Several(JackpotSymbols.Count);

    /// <summary>
    /// SetFinalPayout writes the grown parts as text in pool order, and GetJackpotCurrentAmount
    /// reads the same key without a machine. A change of key, order or format must be made for both
    /// readers.
    /// </summary>
    [Stored(ADS_JACKPOT_PREF_KEY, StaysOnDevice = true)] List<string> storedPools = [];

    /// <summary>The gems that win on this board, from the top of the first reel; their awards are the first line values.</summary>
    public List<string> winningJackpots { get; } = [];

    public override decimal betBaseMult => 1;

    public override decimal scatterPayoutMult => 1;

    public override bool noCharge => true;

    public override int? heldSpins => App.Player.AdsSpins;

    public override bool allowsSideOffers => false;

    public override CreditSource payoutSource => "Brightwin Jackpot Math";

    public override decimal expectedRTP => 0.9173m;

    public override decimal tableRTP => 0.990m;

    public override bool supportsJackpot => false;

    public override bool hasBigWins => false;

    public override decimal PlayPriceForBetLevel(decimal betLevel) => fixedTotalBet;

    /// <summary>A pool's whole jackpot as it was saved last; no machine is needed for it.</summary>
    public static decimal GetJackpotCurrentAmount(int pool)
    {
        // A missing list or entry counts as nothing grown, so pool 1 then shows 100 × 1,000,000 =
        // 100,000,000. Pool 0 has 0 in jackpotBase and takes its fixed part from the pay for 15
        // stars.
        var stored = Json.DeserializeExactly(Prefs.GetString(ADS_JACKPOT_PREF_KEY, "[]")) as List<object?>;
        var fixedPart = pool == 0 ? scatterPayouts[maxScatters] : jackpotBase[pool];
        return fixedPart * fixedTotalBet + Grown(Json.TextOf(stored?.ElementAtOrDefault(pool)));
    }

    /// <summary>What a symbol's jackpot would pay now; 0 for one that has none.</summary>
    public decimal GetJackpotValue(string symbol) => PoolOf(symbol) is >= 0 and var pool ? jackpotValues[pool] + jackpotBase[pool] * fixedTotalBet : 0;

    /// <summary>
    /// Six stars pay 2 × 1,000,000. A full board pays 7,500 bets plus the grown pool; since
    /// jackpotBase is 0 for the stars, GetJackpotValue adds no second fixed part.
    /// </summary>
    public decimal getScatterPayoutForCount(int count) => count switch
    {
        < 0 or > maxScatters => 0,
        maxScatters => scatterPayouts[count] * fixedTotalBet + GetJackpotValue(SYMBOL_HIGHEST),
        _ => scatterPayouts[count] * fixedTotalBet,
    };

    /// <summary>Whether a symbol is a gem that stands on each of the first reels.</summary>
    public bool IsGemOnFirst(int reels, string symbol)
    {
        // Turns away both symbols without a pool (-1) and the stars (0), which pay by count and
        // not by reel.
        if (PoolOf(symbol) <= 0) return false;
        for (var reel = 0; reel < reels; reel++)
            if (!HasSymbolInReel(symbol, reel)) return false;
        return true;
    }

    /// <summary>
    /// Without a manager the comparison is null != false, so the spin is allowed.
    /// </summary>
    public override bool CanSpin() => BrightwinJackpotManager.Instance?.CanSpin() != false;

    public override void OnEntered()
    {
        // The bet is set before the selection is locked, so that the lock holds the fixed bet.
        SlotsEngine.Instance.SetBetLevel(fixedTotalBet, autoadjust: true);
        SlotsEngine.Instance.LockBetSelection();
    }

    protected override void InitMachineData()
    {
        type = MachineType.AdsJackpot;
        numberOfReels = 5;
        numberOfRows = 3;
        waysPay = true;
        lineStrings = Lines("00000 11111 22222");

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 5;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Jackpot\n* 5 in a row of a symbol";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        paytableStrings = [.. JackpotSymbols];
        // These figures repeat jackpotBase, from which TallyWays really pays. Change both
        // together.
        payoutData = Pays("bl 10: 0 0 0 0", "04: 0 0 0 5000", "05: 0 0 0 1000", "06: 0 0 0 500", "07: 0 0 0 250", "08: 0 0 0 200", "09: 0 0 0 100");

        // Every strip holds runs of three stars, without which no reel could fill its three rows
        // and the full board could never come. The 04, with the highest fixed jackpot, stands once
        // on each strip.
        reelsData = Strips(
            "bl 10 bl 09 bl 10 bl 09 bl bl 08 bl 10 07 bl 06 bl 05 09 bl 04 bl 10 10 10 bl bl 10 bl 10 09 bl bl 10 bl 08 bl 09 07 bl bl 06 bl 05 09 bl 10 10 10 bl 08 bl 09",
            "bl bl 10 bl bl 10 bl 09 bl bl 08 bl 10 07 bl 06 bl 05 09 bl 04 bl 10 10 10 bl bl 08 bl bl 08 bl 10 bl bl 09 10 bl 08 bl 10 07 bl bl 06 bl 05 bl bl 10 10 10 bl 09 08 bl 09",
            "bl bl 10 bl bl 10 bl 09 bl bl 08 bl 10 07 bl 06 bl 05 09 bl 04 bl 10 10 10 bl bl 08 bl 07 bl bl 09 bl 10 bl bl 09 10 bl 08 bl bl 07 bl bl 06 bl 05 bl bl 10 10 10 bl 09 08 bl 07 09",
            "bl bl 10 bl bl 10 bl 09 bl bl 08 bl 10 07 bl 06 bl 05 09 bl 04 bl 10 10 10 bl bl 08 bl 07 bl 06 bl bl 09 bl 10 bl bl 09 10 bl 08 bl 10 07 bl bl 06 bl 05 bl bl 10 10 10 bl 09 08 bl 07 bl 06",
            "bl bl 10 bl 05 bl bl 09 bl bl 08 bl bl 07 bl 06 bl 05 09 bl 04 bl 10 10 10 bl bl 08 bl 07 bl 06 bl 05 bl bl 09 bl bl 10 bl bl 09 10 bl 08 bl bl 07 bl bl 06 bl 05 bl bl 10 10 10 bl 09 08 bl 07 bl 06 bl 05");
    }

    protected override void InitLinePageInfo() => paytableLineInfo.Add(new LineInfo(0, 0, "", Localization.Localize("jackpot_mode_ways", "A GEM COUNTS IN ANY ROW")));

    protected override void OnStateLoaded()
    {
        // A saved list that is empty or too short gives null for the missing pools, which then
        // start at 0.
        for (var pool = 0; pool < jackpotValues.Length; pool++) jackpotValues[pool] = Grown(storedPools.ElementAtOrDefault(pool));
    }

    protected override void OneTimeSpinPrep()
    {
        // Spins of any other type leave the pools as they are.
        if (spinType != SpinType.NORMAL) return;
        for (var pool = 0; pool < jackpotValues.Length; pool++) jackpotValues[pool] += jackpotContrib * fixedTotalBet;
    }

    /// <summary>
    /// A winning gem must stand on the first reel, so its three cells hold every candidate and at
    /// most three gems can win. A gem that stands there twice is paid once.
    /// </summary>
    protected override void TallyWays()
    {
        winningJackpots.Clear();
        lineCreditValues.Clear();
        foreach (var cells in waysWinningSymbols) Array.Clear(cells);

        for (var row = 0; row < numberOfRows; row++)
        {
            var symbol = slotResults[0, row];
            if (winningJackpots.Contains(symbol) || !IsGemOnFirst(numberOfReels, symbol)) continue;
            // The count before the gem is added serves as the index of its award and its marks, so
            // entry 0 of all three belongs to the first gem found. Adding the gem earlier would
            // shift them apart.
            lineCreditValues[winningJackpots.Count] = GetJackpotValue(symbol);
            Mark(symbol, waysWinningSymbols[winningJackpots.Count]);
            winningJackpots.Add(symbol);
        }
    }

    protected override void TallyScatter()
    {
        // Mark only sets cells and clears none, but its count comes from the board itself and not
        // from the marks.
        numScatterSymbols = Mark(SYMBOL_HIGHEST, scatterWinningSymbols);
        scatterCreditValue = getScatterPayoutForCount(numScatterSymbols);
    }

    /// <summary>
    /// The strips call the star \"10\", while callers ask for its pay under the common scatter
    /// name.
    /// </summary>
    public override decimal PayOfScatter(string symbol) => symbol == SYMBOL_SCATTER ? scatterCreditValue : 0;

    protected override void TallyFreespinFeature() { }

    protected override void TallyMinigameFeature() { }

    protected override void SetNearHit()
    {
        if (!isMainSpin) return;
        Span<int> seen = stackalloc int[jackpotValues.Length];
        var hasGems = false;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // Asked before the reel's own symbols are counted, so a reel is made tense only by
            // those to its left: six stars on reels 0 to 2 start it at reel 3. Once reached, it
            // lasts to the last reel, and gems take precedence over stars in the choice of effect.
            if (hasGems || seen[0] >= ScattersForWindow) AnticipateFeature(reel, reel + 1, hasGems ? ReelSpinEffect.FEATURE : ReelSpinEffect.JACKPOT);
            for (var row = 0; row < numberOfRows; row++)
                if (PoolOf(slotResults[reel, row]) is >= 0 and var pool)
                    hasGems |= ++seen[pool] >= GemsToAnticipate && pool > 0;
        }
    }

    /// <summary>
    /// Needs the tallies to be done: the awards are held in lineCreditValues and scatterCreditValue
    /// by then, so zeroing the pools doesn't touch them.
    /// </summary>
    protected override void ActuateResults()
    {
        foreach (var symbol in winningJackpots) jackpotValues[PoolOf(symbol)] = 0;
        if (numScatterSymbols == maxScatters) jackpotValues[0] = 0;
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Sampled spins also change the pools in memory, but must not overwrite the player's saved
        // ones.
        if (!sampling) storedPools = [.. jackpotValues.Select(StoredText.Of)];
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }

    /// <summary>
    /// FillRows builds the boards that chance would seldom give: stars in the outer rows and 07 in
    /// the middle make ten stars and one gem on all reels.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("stars", () => numScatterSymbols >= ScattersForWindow),
        new("gems", () => winningJackpots.Count > 0),
        new("stars-and-gems", () => numScatterSymbols >= ScattersForWindow && winningJackpots.Count > 0)
        {
            Change = () => FillRows(SYMBOL_HIGHEST, "07", SYMBOL_HIGHEST),
        },
        new("all-stars", () => numScatterSymbols == maxScatters) { Change = () => FillRows(SYMBOL_HIGHEST, SYMBOL_HIGHEST, SYMBOL_HIGHEST) },
    ];

    // the selected bet is none of this machine's
    protected override decimal sampledPrice => fixedTotalBet;

    /// <summary>What has grown in the gems' pools stays out of the return.</summary>
    protected override void LogSample()
    {
        // An 09 whose pool has grown by 35,000 pays 100,035,000; its sample gets 100,000,000 and
        // the 35,000 are gathered here. They are taken off after the base class has logged the
        // spin.
        var grown = 0m;
        for (var win = 0; win < winningJackpots.Count; win++)
        {
            var pool = PoolOf(winningJackpots[win]);
            var award = jackpotBase[pool] * fixedTotalBet;
            sampleJackpots[pool].Add(award, 0, false, false);
            grown += lineCreditValues[win] - award;
        }
        if (scatterCreditValue > 0) sampleScatters[numScatterSymbols].Add(scatterCreditValue, 0, false, false);

        base.LogSample();
        sampleMG.Win -= grown;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // The base class doesn't know these two sets, so without this a new run would add to the
        // last one's figures.
        foreach (var sample in sampleScatters.Concat(sampleJackpots)) sample.Clear();
    }

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head("**** SAMPLED WITHOUT PROGRESSIVE PORTION OF JACKPOTS ****\n"));
        AddShares("scatters", sampleScatters, count => $"scatter  {count} symb");
        AddShares("jackpots", sampleJackpots, pool => $"jackpot  {jackpotBase[pool]}");
        return text.ToString();

        void AddShares(string kind, SpinSample[] samples, Func<int, string> nameOf)
        {
            text.Append($"      all {kind} :  {perc(samples.Sum(sample => sample.Win), sampleSpend)}\n");
            // Entries without hits are left out, which also keeps a zero from being the divisor of
            // the spins per hit.
            foreach (var (index, sample) in samples.Index().Where(entry => entry.Item.Hits > 0))
                text.Append($"        {nameOf(index)} :  {perc(sample.Win, sampleSpend)},    every {div(sampleMG.Spins, sample.Hits, 2)}\n");
        }
    }

    /// <summary>
    /// Text that is missing or no number gives 0, and so does a negative amount, so a pool can't
    /// lower a jackpot below its fixed part.
    /// </summary>
    static decimal Grown(string? stored) => StoredText.TryDecimal(stored, out var credits) ? Math.Max(credits, 0) : 0;

    /// <summary>-1 for a symbol without a pool.</summary>
    static int PoolOf(string symbol)
    {
        for (var pool = 0; pool < JackpotSymbols.Count; pool++)
            if (JackpotSymbols[pool] == symbol) return pool;
        return -1;
    }

    /// <summary>Marks every cell of a symbol as winning, and tells how many there are.</summary>
    int Mark(string symbol, bool[,] cells)
    {
        // The cells are marked in the given table and in the common one, so a symbol's marks join
        // those set before.
        var count = 0;
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            for (var row = 0; row < numberOfRows; row++)
            {
                if (slotResults[reel, row] != symbol) continue;
                cells[reel, row] = slotWinningSymbols[reel, row] = true;
                count++;
            }
        }
        return count;
    }

    /// <summary>
    /// Each argument fills one row across all reels, so there must be at least as many as the board
    /// has rows.
    /// </summary>
    void FillRows(params string[] rows)
    {
        BeginBoard();
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                slotResults[reel, row] = rows[row];
    }
}
