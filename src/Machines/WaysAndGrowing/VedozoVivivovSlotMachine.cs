/*
 * Runs a slot machine that pays by ways and sells packages of ten enhanced spins.
 * PurchaseEnhancedSpins pays through the wallet, and BeginPackage then sets the count, fixes the
 * bet and saves both. At each paid spin OneTimeSpinPrep decides whether it is enhanced and counts
 * it off, PrepMachine picks the strips by that, TallyWays counts golden symbols as buffaloes, and
 * RunMachinePayout marks the spin as done. After a restart LoadEnhanced brings back count and bet,
 * and OnEntered locks the bet again. The count and enhancedSpinRuns have to agree, or a spin would
 * be lost or given twice.
 */
using System.Globalization;

namespace Brightwin.Machines;

/// <summary>1,024 ways. It sells ten enhanced spins: paid spins at a locked bet, on strips with golden symbols that count as the best one.</summary>
public sealed class VedozoVivivovSlotMachine : SlotMachine
{
    /// <summary>
    /// Golden symbols stand on the enhanced strips only. The buffalo has the best row in
    /// payoutData, which is what makes a golden symbol valuable.
    /// </summary>
    public const string SYMBOL_GOLDEN = "sc", SYMBOL_BUFFALO = "10", ENHANCED_SPINS_PREF_KEY = soldSpinsKey;
    public const int SpinsOfPackage = 10;
    /// <summary>
    /// Ten spins for the price of five: at 2 credits a spin, a package costs 10.
    /// </summary>
    const int PricesOfPackage = 5, EnhancedStrips = 1, FreeStrips = 2;

    static readonly PerGame<bool> purchased = new(false);

    readonly int[] allReels = [0, 1, 2, 3, 4];

    /// <summary>An enhanced spin is counted off but not paid out. When it comes back after a restart it uses up no second one.</summary>
    [Stored("en_sp_running")]
    bool enhancedSpinRuns;

    /// <summary>Whether enhanced spins were bought during this visit.</summary>
    public static bool isVedozoVivivovSpinsClicked { get => purchased.Value; set => purchased.Value = value; }

    /// <summary>
    /// Spins that have not begun yet. The running one is already taken off, so 0 together with
    /// isEnhanced means the last spin of the package.
    /// </summary>
    public int enhancedSpinsRemaining { get; set; }

    /// <summary>Whether the present spin is an enhanced one.</summary>
    public bool isEnhanced { get; set; }

    /// <summary>
    /// The bet at the time of purchase. It is stored beside the count, because the spins that are
    /// left must go on at the bet that was paid for.
    /// </summary>
    public decimal enhancedSpinsBetLevel { get; set; }

    /// <summary>A package is for paid spins: whatever bet the bonus spins have that still wait, it goes by the selected one.</summary>
    public decimal enhancedSpinsPrice => Math.Round(PlayPriceForBetLevel(SlotsEngine.SelectedBet) * PricesOfPackage);

    /// <summary>
    /// One package at a time: the next can be bought only once the last spin of the present one has
    /// been counted off.
    /// </summary>
    public bool canBuyEnhancedSpins => enhancedSpinsRemaining <= 0 && App.Player.credits >= enhancedSpinsPrice;

    public override decimal betBaseMult => 40;

    public override decimal scatterPayoutMult => 1;

    public override decimal expectedRTP => 0.9584m;

    public override bool allowsSideOffers => false;

    protected override void InitMachineData()
    {
        type = MachineType.VedozoVivivov;
        numberOfReels = 5;
        numberOfRows = 4;
        waysPay = true;
        lineStrings = Lines("00000 11111 22222 33333");

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 5 symbols on each reel to trigger (25 spins)\n* symbols turn to large blocks";
        minigameSymbolInfo = "";
        feature3Info = "Retrigger Freespins";

        bigWinSmallFactor = 5;
        bigWinMediumFactor = 10;
        bigWinLargeFactor = 20;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        // The zeros for sc mean that a golden symbol pays nothing under its own name; it earns
        // only through the exchange in TallyWays.
        payoutData = Pays(
            "01 02 03 04: 0 5 20 50",
            "05: 0 5 30 50",
            "06: 0 10 50 75",
            "07: 0 20 50 75",
            "08 09: 0 30 70 125",
            "10: 5 40 80 200",
            "wi bo sc: 0 0 0 0");

        // ways pay by how symbols stand together: another order of the same symbols is another return
        reelsData = Strips(
            // paid spins
            "02 07 02 bo 05 03 05 09 04 07 08 05 bo 06 05 02 10 10 06 04 03 10 09 03 09 07 02 05 07 01 10 10 08 02 08 07 01 06 05 03 04 05 08 02 03 06 07 02 03 05 02 03 09 01",
            "09 bo 10 10 10 03 04 03 wi 01 05 06 04 04 01 bo 01 06 04 04 08 01 10 07 01 04 02 05 10 01 04 08 09 01 02 03 02 04 09 01 08 06 03 07 09 05 02 06 04 05 08 05 01 03 wi 06 07 08 07 07 04 08 02 05",
            "bo 01 01 03 05 01 01 07 08 04 01 10 wi 01 06 02 05 08 03 06 07 04 10 01 01 01 09 06 06 08 01 01 09 01 wi 01 10 04 06 09 04 06 04 08 09 04 02 06 07 04 10 04 bo 09 06 07 09 01 03 05 02 10 01 01",
            "10 10 09 01 04 02 02 03 07 02 08 09 02 04 02 01 08 06 01 03 07 06 10 09 bo 05 02 06 06 03 01 03 09 03 07 05 06 03 05 05 01 08 05 05 08 10 wi 10 01 09 03 06 07 08 02 07 03 07 02 04 08 02 10 02",
            "04 08 07 02 02 05 07 09 09 01 07 06 06 04 10 03 06 04 09 08 09 02 bo 07 08 08 03 09 03 05 04 01 09 05 07 02 07 07 03 06 08 05 08 05 10 08 04 07 05 06 10 wi 07 04 08 05 03 04 06 03 10 10 04 02",
            // enhanced spins
            "sc 07 02 bo 05 03 sc 09 04 07 08 05 bo 06 05 02 10 10 06 04 03 10 09 03 03 07 sc 05 07 01 10 10 08 02 08 07 01 06 05 03 sc 05 08 02 03 06 07 02 03 sc 02 03 09 01",
            "02 03 02 02 sc 07 03 02 05 06 05 07 04 01 04 10 08 06 10 04 05 07 03 09 02 wi 01 10 09 07 09 sc 08 05 03 08 01 08 04 bo 04 06 07 01 05 01 02 01 10 07 01 04 sc wi 06 04 05 sc bo 08 06 03 08 09",
            "04 08 06 sc 01 wi 04 01 sc 07 02 06 01 03 09 06 05 10 01 09 10 01 04 10 sc 04 01 03 05 06 09 bo 01 01 01 08 04 bo 06 04 09 10 09 01 06 04 01 04 01 wi 10 02 08 06 02 07 09 04 01 08 07 01 06 07",
            "09 08 09 07 08 wi 03 02 03 04 06 08 06 02 03 01 sc 08 02 10 09 07 09 05 06 10 08 06 02 06 05 07 03 02 07 02 07 01 05 09 05 01 08 02 04 03 10 10 01 02 10 02 03 06 05 bo 10 03 06 07 03 04 01 05",
            "07 10 wi 07 05 04 04 03 sc 07 08 04 06 07 10 08 10 07 bo 09 08 07 02 08 08 07 09 10 03 08 05 04 05 07 02 09 06 03 10 04 09 05 06 02 05 09 02 09 07 05 06 02 04 03 sc 01 03 08 06 05 03 01 06 04",
            // free spins
            "10 06 10 05 08 07 07 08 06 01 04 02 05 06 10 06 07 05 04 05 03 03 09 01 08 07 10 03 02 07 03 10 08 09 08 09 02 bo 03 06 05 02 02 03 05 10 05 05 02 03 03 10 07 02",
            "wi 06 08 06 04 06 04 01 03 06 10 06 09 02 02 01 05 01 07 01 05 10 08 04 06 10 04 06 wi 02 06 10 07 09 01 10 03 06 10 wi 03 04 wi 07 01 05 10 08 06 04 02 07 07 07 09 08 09 bo 04 10 05 08 09 07",
            "07 04 09 05 07 08 06 wi 02 02 02 06 04 01 06 04 10 03 01 04 09 08 10 10 wi 10 06 09 04 05 wi 01 04 05 10 wi 08 10 06 04 04 03 bo wi 03 07 07 01 04 08 01 05 06 06 09 06 10 06 04 09 08 06 09 03",
            "09 02 05 07 05 10 wi 10 03 06 bo 05 02 03 01 07 07 05 02 02 02 05 08 09 10 08 wi 10 10 10 02 07 07 09 04 03 03 05 09 03 04 09 wi 02 07 08 05 07 06 05 06 08 wi 07 01 04 08 04 03 06 07 07 05 10",
            "04 07 02 05 05 bo 05 09 08 06 06 05 06 03 10 10 10 03 05 03 07 05 07 09 01 08 09 02 10 10 02 10 09 09 02 05 01 07 08 04 07 01 10 04 02 08 04 07 02 04 01 04 03 02 06 03 08 06 08 01 01 04 06 06");

        // A package that is loaded from an earlier visit leaves this false, since only
        // BeginPackage sets it here.
        isVedozoVivivovSpinsClicked = false;
    }

    protected override void InitFocusPageInfo()
    {
        base.InitFocusPageInfo();
        paytableFocusPageInfo.Add(new(SYMBOL_FREESPIN,
            Localization.Localize("paytable_enhanced_spins_bonus", "3 or more Bonus Symbols trigger [2BE915]FREE SPINS[-]"),
            Localization.Localize("BONUS", "BONUS")));
    }

    /// <summary>
    /// The enhanced feature is recognised at the last spin of a package, when the count has reached
    /// 0 but isEnhanced still holds.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        ExtraSpins with { Switch = DebugSwitch.Feature3 },
        new("enhanced-spins", () => isEnhanced && enhancedSpinsRemaining == 0)
        {
            Taps = ["activateBtn"],
            DrawUntil = () => !anyFeatureHit,
            Spins = SpinsOfPackage + 1,
        },
    ];

    public void PurchaseEnhancedSpins()
    {
        // Sets nothing of the package itself: that is left to BeginPackage, which the wallet is
        // handed to call. Without enough credits, or with spins left, the call does nothing.
        if (canBuyEnhancedSpins) Wallet.Spend(enhancedSpinsPrice, "EnhancedSpins", BeginPackage);
    }

    void BeginPackage()
    {
        // Takes the same selected bet from which the price was worked out. Saving comes last,
        // because it writes the count and bet set here.
        enhancedSpinsBetLevel = SlotsEngine.SelectedBet;
        enhancedSpinsRemaining = SpinsOfPackage;
        SlotsEngine.Instance.LockBetSelection();
        isVedozoVivivovSpinsClicked = true;
        SaveEnhanced();
    }

    /// <summary>A package goes on at the bet at which it was bought; what the player has chosen since comes back after it.</summary>
    public override void OnEntered()
    {
        // the spin that was to come back may have gone with the progress that had paid for it
        enhancedSpinRuns &= GetTokenCount(SpinType.NORMAL) > 0;
        if (enhancedSpinsRemaining <= 0) return;
        // Neither the lent bet nor the lock is among the values SaveEnhanced writes under its key,
        // so both are set up again on entering while spins are left.
        SlotsEngine.Instance.LendBet(enhancedSpinsBetLevel);
        SlotsEngine.Instance.LockBetSelection();
    }

    public override void AddSessionChoices(Dictionary<string, object?> facts) => facts["Vedozo Vivivov Activate"] = isVedozoVivivovSpinsClicked;

    protected override void OnStateLoaded() => LoadEnhanced();

    /// <summary>
    /// Expects a list of two, the count and then the bet, as SaveEnhanced writes it. Without the
    /// key nothing changes. A value that cannot be read is dropped with a warning, so that it is
    /// not met again at the next start.
    /// </summary>
    public void LoadEnhanced()
    {
        if (!Prefs.HasKey(ENHANCED_SPINS_PREF_KEY)) return;
        if (Json.Deserialize(Prefs.GetString(ENHANCED_SPINS_PREF_KEY)) is List<object?> and [var count, var bet]
            && int.TryParse(Json.TextOf(count), CultureInfo.InvariantCulture, out var remaining)
            && StoredText.TryDecimal(Json.TextOf(bet), out var level))
        {
            // Reached only when both parts could be read, so a count never comes in without its
            // bet.
            enhancedSpinsRemaining = remaining;
            spinBetLevel = enhancedSpinsBetLevel = level;
            return;
        }
        Log.Warn($"The stored value \"{ENHANCED_SPINS_PREF_KEY}\" is no count with a bet; it is dropped.");
        Prefs.DeleteKey(ENHANCED_SPINS_PREF_KEY);
    }

    public void SaveEnhanced()
    {
        // Sampled spins run through the same code, and must not overwrite the package that the
        // player has paid for.
        if (sampling) return;
        // Stays open to the end of the method, so it spans both the package and StoreState. They
        // belong together: with 6 spins stored but not the mark that one is running, a spin that
        // comes back would use up another.
        using var write = Prefs.InOneWrite();
        // Written without regard to the language of the device, as LoadEnhanced reads it.
        List<string> package = [enhancedSpinsRemaining.ToString(CultureInfo.InvariantCulture), StoredText.Of(enhancedSpinsBetLevel)];
        // A used-up package leaves no key behind, and LoadEnhanced takes a missing key as nothing
        // to restore.
        if (enhancedSpinsRemaining < 1) Prefs.DeleteKey(ENHANCED_SPINS_PREF_KEY);
        else Prefs.SetString(ENHANCED_SPINS_PREF_KEY, Json.Serialize(package));
        StoreState();
    }

    protected override void OneTimeSpinPrep()
    {
        // Only paid spins can be enhanced. A spin that was counted off before a restart is
        // enhanced too, even if no others are left.
        isEnhanced = spinType == SpinType.NORMAL && (enhancedSpinRuns || enhancedSpinsRemaining > 0);
        // The spin that comes back stops here, before the count is touched.
        if (!isEnhanced || enhancedSpinRuns) return;
        enhancedSpinRuns = true;
        // The count goes down even while sampling; only the bet selection is then left alone. From
        // 10 it goes to 9, and at 0 the player may choose a bet again, though the last spin is
        // still running.
        if (--enhancedSpinsRemaining == 0 && !sampling) SlotsEngine.Instance.UnlockBetSelection();
        SaveEnhanced();
    }

    public override void RunMachinePayout()
    {
        base.RunMachinePayout();
        // Cleared only after the base has paid out, so until then the spin still counts as
        // running. Free spins are not enhanced and leave the mark as it is.
        if (isEnhanced) enhancedSpinRuns = false;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Relies on OneTimeSpinPrep having set isEnhanced for this spin. That is false for free
        // spins, so the two conditions never hold together.
        if (isEnhanced) currentReelData = EnhancedStrips;
        if (spinType == SpinType.FREESPIN) currentReelData = FreeStrips;
    }

    /// <summary>The golden symbols are buffaloes for as long as the ways are counted.</summary>
    protected override void TallyWays()
    {
        var cells = slotResults.Cells;
        Span<byte> shown = stackalloc byte[cells.Length];
        // Keeps the board as it landed, because the exchange below writes into the very cells that
        // the rest of the machine reads.
        cells.CopyTo(shown);
        // Without scatter symbols the loop ends at once.
        for (var cell = 0; numScatterSymbols > 0 && cell < cells.Length; cell++)
        {
            // The cells lie reel by reel, four to each: cell 13 is reel 3, row 1, both counted
            // from 0.
            var (reel, row) = Math.DivRem(cell, numberOfRows);
            if (slotResults[reel, row] == SYMBOL_GOLDEN) slotResults[reel, row] = SYMBOL_BUFFALO;
        }
        base.TallyWays();
        // Puts the golden symbols back once the ways are counted, so that whoever looks at the
        // board later still finds them.
        shown.CopyTo(cells);
    }

    /// <summary>
    /// Left empty because golden symbols already earn as buffaloes in TallyWays.
    /// </summary>
    protected override void TallyScatter() { }

    /// <summary>
    /// Two symbols are enough during free spins, which matches the three further spins that
    /// TallyFreespinFeature gives for them.
    /// </summary>
    protected override int BonusSymbolsToWin => spinType == SpinType.FREESPIN ? 2 : base.BonusSymbolsToWin;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Replaces the number from the base only where this machine differs: 4 symbols bring 15
        // spins and 5 bring 25, in paid and free spins alike, while 2 bring 3 in free spins only.
        // For 3 symbols the number from the base stands.
        freespinsGained = numFreespinSymbols switch
        {
            2 when spinType == SpinType.FREESPIN => 3,
            4 => 15,
            5 => 25,
            _ => freespinsGained,
        };
        // Goes by the spins gained and not by the count of symbols, so a pair that wins during
        // free spins is marked as well.
        if (freespinsGained > 0) MarkScatterWin(SYMBOL_FREESPIN);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(20, 10, 7);
    }

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void SetNearHit() => AnticipateBonusOnAnyReel(3);

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Two symbols, one short of the three that a paid spin needs.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols(allReels, freespinSymbolsToTrigger - 1);

    /// <summary>
    /// One for each reel, five in all, which is the case that brings 25 spins.
    /// </summary>
    public override void AddFreespinScatter() => AddBonusSymbols(allReels, numberOfReels);

    public override void AddMinigameScatter() { }

    public override void AddFeature3()
    {
        // The first two reels always get a symbol, which is already enough to win more spins. Each
        // of the other three gets one half of the time, so the larger prizes come up too.
        if (spinType == SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, allReels.Where(reel => reel < 2 || Chance.Value < 0.5f), numberOfReels);
    }
}
