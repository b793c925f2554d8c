namespace Brightwin;

/// <summary>A vault that ends each Saturday and has no limit. After one that nobody bought the next is cheaper and fills faster.</summary>
public sealed class VaultEconomy_v8 : VaultEconomy
{
    const string THE_VAULT_PRICE_POINT = "vault_price_point", THE_VAULT_PRIZE = "vault_prize";
    const string THE_VAULT_DEFAULT_PRIZE_AMOUNT = "vault_prize_amount", THE_VAULT_RESET_DATE = "vault_prize_reset_date";
    const decimal value_badge_show_percent = 1.2m, critical_mass_percent = 1.5m;

    static readonly TimeSpan lastDay = TimeSpan.FromHours(24);

    static readonly IReadOnlyList<decimal> mult_prize = [1.50m, 2.75m, 6.00m, 9.25m, 12.5m, 15.75m, 19.0m, 22.25m, 32.5m, 47.25m, 70.0m, 108.0m, 150.0m];

    /// <summary>After no vault has ended unbought, after one, and after more.</summary>
    static readonly IReadOnlyList<IReadOnlyList<Tier>> contributionTiers =
    [
        [
            new(1f, 0.1f, 0.2f, 0.25m), new(1.2f, 0.05f, 0.1f, 0.15m), new(1.4f, 0.02f, 0.04f, 0.1m), new(1.6f, 0.005f, 0.01f, 0.05m),
            new(1.8f, 0.0005f, 0.001f, 0.05m), new(2f, 0.000001f, 0.000005f, 0.05m), new(2.5f, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
        [
            new(1f, 0.15f, 0.25f, 0.25m), new(1.4f, 0.05f, 0.15f, 0.15m), new(1.6f, 0.02f, 0.05f, 0.1m), new(1.8f, 0.005f, 0.01f, 0.05m),
            new(2f, 0.0005f, 0.001f, 0.05m), new(2.5f, 0.000001f, 0.000005f, 0.05m), new(3f, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
        [
            new(1f, 0.2f, 0.3f, 0.25m), new(1.6f, 0.1f, 0.2f, 0.15m), new(1.8f, 0.05f, 0.1f, 0.1m), new(2f, 0.01f, 0.05f, 0.05m),
            new(2.5f, 0.0005f, 0.001f, 0.05m), new(3f, 0.000001f, 0.000005f, 0.05m), new(3.5f, 0.0000000001f, 0.0000000005f, 0.05m),
        ],
    ];

    public override int Version => 8;

    public override bool GrowsWithPurchases => true;

    public override bool ShouldShowValueBadge => CurrentPrizeAmount > Pack.DefaultPrizeAmount * value_badge_show_percent;

    public override bool ShouldShowCriticalMassVaultIcon =>
        TimeLeft > TimeSpan.Zero && (TimeLeft < lastDay || CurrentPrizeAmount > Pack.DefaultPrizeAmount * critical_mass_percent);

    public override bool ShouldShowDaysRemaining => true;

    public override bool ShouldShowTimer => TimeLeft > TimeSpan.Zero && TimeLeft <= lastDay;

    public override void CheckVaultReset()
    {
        if (TimeLeft > TimeSpan.Zero) return;
        Record.resetCount++;
        BeginVault();
    }

    protected override VaultPack? Load() =>
        Prefs.HasKey(THE_VAULT_PRICE_POINT) && Prefs.HasKey(THE_VAULT_RESET_DATE) && !Prefs.HasKey(VAULT_VERSION) ? LoadVaultValuesFromOldPrefs() : base.Load();

    protected override int ChooseIndexForVault()
    {
        if (!IsPayer) return Record.resetCount < 1 ? NON_PURCHASER_PRICE_INDEX : LOWEST_VAULT_PRICE_INDEX;
        var dearer = IndexWhere(package => package.price > App.Player.LastPurchasePrice, VaultEconomyPackages.Count - 1);
        return Math.Max(dearer - Record.resetCount, LOWEST_VAULT_PRICE_INDEX);
    }

    protected override decimal DefaultPacks(int index) => mult_prize[index];

    /// <summary>What would carry the vault into another tier is drawn again, in that tier.</summary>
    protected override decimal GetCreditsToAdd(decimal amount, bool isSpin)
    {
        var tier = TierOf(Pack.CurrentPrizeAmount);
        var share = ShareOf(amount, tier, isSpin);
        var reached = TierOf(Pack.CurrentPrizeAmount + share);
        return reached == tier ? share : ShareOf(amount, reached, isSpin);
    }

    protected override void NoteBought(float price) => (Record.highestPurchased, Record.resetCount) = (Math.Max(Record.highestPurchased, price), 0);

    static decimal ShareOf(decimal amount, Tier tier, bool isSpin)
    {
        var rate = isSpin ? (decimal)Chance.Range(tier.contri_spin_low, tier.contri_spin_high) : tier.contri_purchase;
        Trace($"Contribution: {(isSpin ? "Spin" : "Purchase")}. Vault Prize Add = {amount:#,##0} * {rate:0.00#########} = {amount * rate:#,##0}");
        return Math.Max(amount * rate, 0);
    }

    Tier TierOf(decimal prize)
    {
        var tiers = contributionTiers[Math.Clamp(Record.resetCount, 0, contributionTiers.Count - 1)];
        var scale = (float)(prize / Pack.DefaultPrizeAmount);
        return tiers.LastOrDefault(tier => tier.prize_range_min <= scale, tiers[^1]);
    }

    /// <summary>Early versions of the game kept the vault in four keys.</summary>
    VaultPack LoadVaultValuesFromOldPrefs()
    {
        var index = GetVaultEconomyIndexFromPricePoint(Prefs.GetFloat(THE_VAULT_PRICE_POINT));
        var began = StoredText.TryDecimal(Prefs.GetString(THE_VAULT_DEFAULT_PRIZE_AMOUNT), out var stored) && stored > 0 ? stored : GetDefaultPrizeAmount(index);
        var pack = PackOf(index, began, StoredText.TryDate(Prefs.GetString(THE_VAULT_RESET_DATE), out var ends) ? ends : DateTime.MinValue);
        if (StoredText.TryDecimal(Prefs.GetString(THE_VAULT_PRIZE), out var prize)) pack.AdditionalPrizeAmount = prize - began;

        foreach (var key in new[] { THE_VAULT_PRICE_POINT, THE_VAULT_PRIZE, THE_VAULT_DEFAULT_PRIZE_AMOUNT, THE_VAULT_RESET_DATE }) Prefs.DeleteKey(key);
        Save(pack);
        return pack;
    }

    /// <param name="prize_range_min">It begins where the vault holds so many times what it began with.</param>
    sealed record Tier(float prize_range_min, float contri_spin_low, float contri_spin_high, decimal contri_purchase);
}
