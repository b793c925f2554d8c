/*
 * Prices, fills and renews a timed vault. Record.resetCount ties the parts together:
 * CheckVaultReset raises it when a vault runs out, NoteBought sets it back to 0, and
 * ChooseIndexForVault and GetPackFromPercent read it for the price and the row of tiers.
 * GetCreditsToAdd turns the amount of a spin or purchase into credits: ScaleOf measures the vault
 * against its start, GetPackFromPercent finds the tier and ShareOf applies its rate. The scale is
 * a division by Pack.DefaultPrizeAmount, which must not be zero.
 */
namespace Brightwin;

/// <summary>A vault that ends each Saturday and has no limit. After one that nobody bought the next is cheaper and fills faster.</summary>
public sealed class VaultEconomy_v8 : VaultEconomy
{
    const string THE_VAULT_PRICE_POINT = "vault_price_point", THE_VAULT_PRIZE = "vault_prize";
    const string THE_VAULT_DEFAULT_PRIZE_AMOUNT = "vault_prize_amount", THE_VAULT_RESET_DATE = "vault_prize_reset_date";
    /// <summary>
    /// Multiples of the starting prize that must be exceeded: a vault that began with 1,000,000
    /// gets the badge above 1,200,000 and the critical mass icon above 1,500,000.
    /// </summary>
    const decimal value_badge_show_percent = 1.2m, critical_mass_percent = 1.5m;

    static readonly TimeSpan lastDay = TimeSpan.FromHours(24);

    /// <summary>
    /// DefaultPacks finds an entry by its position, while Package takes id and price from
    /// VaultEconomyPackages by the number given, so the two must agree.
    /// </summary>
    static readonly IReadOnlyList<VaultPackage> packages =
    [
        Package(0, 1.50m, 0.05f, 0.15f, 0.25f, 1, 1.2f), Package(1, 2.75m, 0.03f, 0.07f, 0.15f, 1.2f, 1.4f),
        Package(2, 6.00m, 0.01f, 0.03f, 0.05f, 1.4f, 1.6f), Package(3, 9.25m, 0.001f, 0.005f, 0.01f, 1.6f, 1.8f),
        Package(4, 12.5m, 0.0001f, 0.00025f, 0.0001f, 1.8f, 2), Package(5, 15.75m, 0.000001f, 0.000005f, 0.000001f, 2, 2.5f),
        Package(6, 19.0m, prize_range_min: 2.5f), Package(7, 22.25m), Package(8, 32.5m), Package(9, 47.25m), Package(10, 70.0m), Package(11, 108.0m), Package(12, 150.0m),
    ];

    /// <summary>After no vault has ended unbought, after one, and after more.</summary>
    static readonly IReadOnlyList<IReadOnlyList<Tier>> contributionTiers =
    [
        [
            new("1_1", 1, 1.2f, 0.1f, 0.2f, 0.25m), new("1_2", 1.2f, 1.4f, 0.05f, 0.1f, 0.15m),
            new("1_3", 1.4f, 1.6f, 0.02f, 0.04f, 0.1m), new("1_4", 1.6f, 1.8f, 0.005f, 0.01f, 0.05m),
            new("1_5", 1.8f, 2, 0.0005f, 0.001f, 0.05m), new("1_6", 2, 2.5f, 0.000001f, 0.000005f, 0.05m),
            new("1_7", 2.5f, 0, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
        [
            new("2_1", 1, 1.4f, 0.15f, 0.25f, 0.25m), new("2_2", 1.4f, 1.6f, 0.05f, 0.15f, 0.15m),
            new("2_3", 1.6f, 1.8f, 0.02f, 0.05f, 0.1m), new("2_4", 1.8f, 2, 0.005f, 0.01f, 0.05m),
            new("2_5", 2, 2.5f, 0.0005f, 0.001f, 0.05m), new("2_6", 2.5f, 3, 0.000001f, 0.000005f, 0.05m),
            new("2_7", 3, 0, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
        [
            new("3_1", 1, 1.6f, 0.2f, 0.3f, 0.25m), new("3_2", 1.6f, 1.8f, 0.1f, 0.2f, 0.15m),
            new("3_3", 1.8f, 2, 0.05f, 0.1f, 0.1m), new("3_4", 2, 2.5f, 0.01f, 0.05f, 0.05m),
            new("3_5", 2.5f, 3, 0.0005f, 0.001f, 0.05m), new("3_6", 3, 3.5f, 0.000001f, 0.000005f, 0.05m),
            new("3_7", 3.5f, 0, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
    ];

    public override int Version => 8;

    public override bool GrowsWithPurchases => true;

    public override bool ShouldShowValueBadge => CurrentPrizeAmount > Pack.DefaultPrizeAmount * value_badge_show_percent;

    public override bool ShouldShowCriticalMassVaultIcon =>
        TimeLeft > TimeSpan.Zero && (TimeLeft < lastDay || CurrentPrizeAmount > Pack.DefaultPrizeAmount * critical_mass_percent);

    public override bool ShouldShowDaysRemaining => true;

    public override bool ShouldShowTimer => TimeLeft > TimeSpan.Zero && TimeLeft <= lastDay;

    public override bool PrizeIsHuge => CurrentPrizeAmount >= 2 * Pack.DefaultPrizeAmount;

    public override IReadOnlyList<VaultPackage> GetPurchasePackages() => packages;

    public override void CheckVaultReset()
    {
        if (TimeLeft > TimeSpan.Zero) return;
        // Counted before BeginVault, so that a price chosen there already takes this unbought
        // vault into account.
        Record.resetCount++;
        BeginVault();
    }

    /// <summary>
    /// The old keys count only while no version is stored. LoadVaultValuesFromOldPrefs deletes
    /// them, so later loads go to the base class.
    /// </summary>
    protected override VaultPack? Load() =>
        Prefs.HasKey(THE_VAULT_PRICE_POINT) && Prefs.HasKey(THE_VAULT_RESET_DATE) && !Prefs.HasKey(VAULT_VERSION) ? LoadVaultValuesFromOldPrefs() : base.Load();

    protected override int ChooseIndexForVault()
    {
        if (!IsPayer) return Record.resetCount < 1 ? NON_PURCHASER_PRICE_INDEX : LOWEST_VAULT_PRICE_INDEX;
        var dearer = IndexWhere(package => package.price > App.Player.LastPurchasePrice, VaultEconomyPackages.Count - 1);
        // Each vault that ended unbought takes one step down the list: from index 5, two of them
        // lead to 3, and nine to the lowest index allowed.
        return Math.Max(dearer - Record.resetCount, LOWEST_VAULT_PRICE_INDEX);
    }

    protected override decimal DefaultPacks(int index) => packages[index].mult_prize;

    /// <summary>What would carry the vault into another tier is drawn again, in that tier.</summary>
    protected override decimal GetCreditsToAdd(decimal amount, bool isSpin)
    {
        var (held, scale) = (Pack.CurrentPrizeAmount, ScaleOf(Pack.CurrentPrizeAmount));
        Trace($"Current Vault Scale: {held:#,##0} / {Pack.DefaultPrizeAmount:#,##0} = {scale:0.00}");
        var tier = GetPackFromPercent(scale);
        var share = ShareOf(amount, tier, isSpin);
        var reached = ScaleOf(held + share);
        // With no reset counted, take a purchase of 100,000 for a vault at 1,190,000 that began
        // with 1,000,000: tier 1_1 gives 25%, or 25,000, which reaches 1.215 and so tier 1_2,
        // whose 15% makes it 15,000. A spin draws a new random rate the second time.
        if (GetPackFromPercent(reached) == tier) return share;
        TraceNewTier(reached);
        return ShareOf(amount, GetPackFromPercent(reached), isSpin);
    }

    protected override void NoteBought(float price) => (Record.highestPurchased, Record.resetCount) = (Math.Max(Record.highestPurchased, price), 0);

    static VaultPackage Package(int index, decimal mult_prize, float contri_spin_low = 0.0000000001f, float contri_spin_high = 0.0000000005f,
        float contri_purchase = 0.0000000001f, float prize_range_min = 0, float prize_range_max = 0) => VaultEconomyPackages[index] with
        {
            mult_prize = mult_prize,
            contri_spin_low = contri_spin_low,
            contri_spin_high = contri_spin_high,
            contri_purchase = contri_purchase,
            prize_range_min = prize_range_min,
            prize_range_max = prize_range_max,
        };

    static decimal ShareOf(decimal amount, Tier tier, bool isSpin)
    {
        TraceTier(tier);
        var rate = isSpin ? (decimal)Chance.Range(tier.contri_spin_low, tier.contri_spin_high) : tier.contri_purchase;
        Trace($"Contribution: {(isSpin ? "Spin" : "Purchase")}. Vault Prize Add = {amount:#,##0} * {rate:0.00#########} = {amount * rate:#,##0}");
        // A negative amount adds nothing instead of draining the vault.
        return Math.Max(amount * rate, 0);
    }

    /// <summary>How many times what it began with the vault would hold.</summary>
    float ScaleOf(decimal prize) => (float)(prize / Pack.DefaultPrizeAmount);

    static Tier GetPackFromPercent(float scale)
    {
        // The count has no upper limit, so the third row serves two and more. At a scale of 1.45 a
        // purchase gives 10% with a count of 0, 15% with 1 and 25% with 2.
        var tiers = contributionTiers[Math.Clamp(Record.resetCount, 0, contributionTiers.Count - 1)];
        // Tiers must stand in rising order, as the last one whose lower bound is reached wins. A
        // scale right on a bound belongs to the tier that begins there.
        return tiers.LastOrDefault(tier => tier.prize_range_min <= scale, tiers[^1]);
    }

    /// <summary>Early versions of the game kept the vault in four keys.</summary>
    VaultPack LoadVaultValuesFromOldPrefs()
    {
        var index = GetVaultEconomyIndexFromPricePoint(Prefs.GetFloat(THE_VAULT_PRICE_POINT));
        var began = StoredText.TryDecimal(Prefs.GetString(THE_VAULT_DEFAULT_PRIZE_AMOUNT), out var stored) && stored > 0 ? stored : GetDefaultPrizeAmount(index);
        // A date that can't be read becomes the earliest one possible.
        var pack = PackOf(index, began, StoredText.TryDate(Prefs.GetString(THE_VAULT_RESET_DATE), out var ends) ? ends : DateTime.MinValue);
        // The old key held the whole prize, the pack keeps only what came on top: 1,300,000 with a
        // start of 1,000,000 leaves 300,000.
        if (StoredText.TryDecimal(Prefs.GetString(THE_VAULT_PRIZE), out var prize)) pack.AdditionalPrizeAmount = prize - began;

        // Must stay below the reads above, which need these keys.
        foreach (var key in new[] { THE_VAULT_PRICE_POINT, THE_VAULT_PRIZE, THE_VAULT_DEFAULT_PRIZE_AMOUNT, THE_VAULT_RESET_DATE }) Prefs.DeleteKey(key);
        Save(pack);
        return pack;
    }

    /// <param name="prize_range_min">The scale at which it begins.</param>
    /// <param name="prize_range_max">Where the next one does; 0 for the last.</param>
    sealed record Tier(string id, float prize_range_min, float prize_range_max, float contri_spin_low, float contri_spin_high, decimal contri_purchase);
}
