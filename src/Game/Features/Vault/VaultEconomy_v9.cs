namespace Brightwin;

/// <summary>A vault that lives until it is bought. Its price follows the player's purchases, and it fills ever more slowly, up to a limit.</summary>
public sealed class VaultEconomy_v9 : VaultEconomy
{
    const int NON_PURCHASER_LAPSED_PRICE_INDEX = 0, UsualPriceDropDays = 14, RememberedPrices = 3;
    const float FirstPackPrice = 1.99f, NonPayerPricePoint = 4.99f, NoStepUpFrom = 49.99f, SamePriceWithin = 1e-6f;

    static readonly IReadOnlyList<decimal> contri_spin = [0.38m, 0.25m, 0.11m, 0.097m, 0.034m, 0.027m, 0.019m, 0.019m];

    static readonly IReadOnlyList<Tier> payerTiers = Tiers(0, 0.64f, 1.09f, 1.24f, 1.49f, 2.49f, 2.74f, 3.75f);
    static readonly IReadOnlyList<Tier> nonPayerTiers = Tiers(0, 1.49f, 2.49f, 3.49f, 5.49f, 7.99f, 10, 11);

    /// <summary>For each package, in first credit packs.</summary>
    static readonly IReadOnlyList<(decimal default_prize, decimal max_prize)> payerPrizes =
    [
        (0.30m, 5.64m), (0.50m, 9.41m), (1.00m, 18.83m), (1.50m, 28.25m), (2.00m, 37.67m), (2.51m, 47.10m), (3.01m, 56.52m),
        (3.51m, 65.94m), (5.02m, 94.21m), (7.03m, 131.90m), (10.04m, 188.43m), (15.07m, 282.65m), (20.09m, 376.87m),
    ];

    static readonly (decimal default_prize, decimal max_prize) nonPayerPrize = (0.50m, 27.59m);

    public override int Version => 9;

    public override int VaultProgress => TierOf(ProgressOf(Pack.CurrentPrizeAmount)).tier;

    public override bool PrizeMaxedOut => VaultProgress == contri_spin.Count;

    static int DefaultPriceDropDays => App.Knobs?.getGameplayKnobs().getJsonDictionary("tv") is { } knobs && knobs.Contains("dpd_days")
        ? int.TryParse(knobs.getString("dpd_days"), out var days) ? days : 0
        : UsualPriceDropDays;

    /// <summary>Without a date of the vault the days count from the beginning of time, so the very first one is the cheap one.</summary>
    static bool HasLapsed
    {
        get
        {
            var since = Record.created is not { } created ? DateTime.MinValue : created > App.Player.last_purchase ? created : App.Player.last_purchase;
            return (int)(DateTimeCheat.UtcNow - since).TotalDays >= DefaultPriceDropDays;
        }
    }

    float PricePoint => IsPayer ? Pack.Price : NonPayerPricePoint;

    static int IndexOfAverage => IndexWhere(package => Reaches(package.price, App.Player.lastThreePurchaseAvg), VaultEconomyPackages.Count - 1);

    public override void UpdateVaultPrice()
    {
        if (IsPayer && !Reaches(Pack.Price, App.Player.lastThreePurchaseAvg))
        {
            MoveTo(IndexOfAverage);
            Record.EndReminder();
            Record.Save();
            Trace($"Upgrading price point to {Pack.Price} because last three purchase average is {App.Player.lastThreePurchaseAvg}.");
        }
        else if (!IsPayer && HasLapsed)
        {
            MoveTo(NON_PURCHASER_LAPSED_PRICE_INDEX);
            Trace($"Downgrading price to 2.99 after {DefaultPriceDropDays} days without purchase for a non purchaser.");
        }
    }

    protected override int ChooseIndexForVault()
    {
        if (!IsPayer) return HasLapsed ? NON_PURCHASER_LAPSED_PRICE_INDEX : NON_PURCHASER_PRICE_INDEX;

        var index = IndexOfAverage;
        Trace($"Choosing vault price {VaultEconomyPackages[index].price} for a purchaser that has last 3 purchases avg as {App.Player.lastThreePurchaseAvg}");
        if (!App.Player.LastItemPurchased.Contains("vault") || Record.lastThreeVaultPrices is not [< NoStepUpFrom and var first, var second, var third]) return index;
        if (first != second || first != third) return index;

        index = Math.Max(index, GetVaultEconomyIndexFromPricePoint(first) + 1);
        Trace($"Upgrading vault price to {VaultEconomyPackages[index].price} because user buys the same Vault price point 3 times in a row.");
        return index;
    }

    protected override decimal DefaultPacks(int index) => (IsPayer ? payerPrizes[index] : nonPayerPrize).default_prize;

    /// <summary>A spin that would carry the vault into another tier counts at that tier's share.</summary>
    protected override decimal GetCreditsToAdd(decimal amount, bool isSpin)
    {
        var (held, progress) = (Pack.CurrentPrizeAmount, ProgressOf(Pack.CurrentPrizeAmount));
        var tier = TierOf(progress);
        Trace($"Current Vault Scale: contribution / (base199 / 1.99f * vaultPrice) \n= {held:#,##0} / ({CreditPacks.First} / 1.99f * {PricePoint} = {progress:0.00}. Tier {tier.tier}.");
        var share = ShareOf(amount, tier, isSpin);
        var reached = ProgressOf(held + share);
        if (TierOf(reached) == tier) return share;
        TraceNewTier(reached);
        return ShareOf(amount, TierOf(reached), isSpin);
    }

    /// <summary>What an award has put above the limit falls away here. A first purchase doesn't lower the limit of a vault that has grown.</summary>
    protected override decimal Capped(decimal share)
    {
        var ofPayer = IsPayer ? payerPrizes[GetVaultEconomyIndexFromPricePoint(Pack.Price)].max_prize : 0;
        var ofNonPayer = !IsPayer || Record.filledByNonPayer ? nonPayerPrize.max_prize : 0;
        var limit = Math.Max(ofPayer, ofNonPayer) * CreditPacks.First;
        if (Pack.CurrentPrizeAmount + share <= limit) return share;
        Trace($"Vault contribution maxxed out. Capping the prize to {limit:#,##0.00}");
        return limit - Pack.CurrentPrizeAmount;
    }

    protected override void NoteBought(float price) => Record.lastThreeVaultPrices = [.. Record.lastThreeVaultPrices.Append(price).TakeLast(RememberedPrices)];

    /// <summary>The average of equal prices may lie a hair above them.</summary>
    static bool Reaches(float price, float average) => average - price < SamePriceWithin * average;

    void MoveTo(int index) => Pack.UpdatePricePoint(index, VaultEconomyPackages[index], GetDefaultPrizeAmount(index));

    static decimal ShareOf(decimal amount, Tier tier, bool isSpin)
    {
        TraceTier(tier);
        if (!isSpin) return 0;
        Trace($"Contribution: Spin. Vault Prize Add = {amount:#,##0} * {tier.contri_spin:0.00#########} = {amount * tier.contri_spin:#,##0}");
        return Math.Max(amount * tier.contri_spin, 0);
    }

    /// <summary>What the vault holds for a dollar, against what the first credit pack does.</summary>
    float ProgressOf(decimal prize) => (float)prize / PricePoint / ((float)CreditPacks.First / FirstPackPrice);

    static Tier TierOf(float progress)
    {
        var tiers = IsPayer ? payerTiers : nonPayerTiers;
        return tiers.LastOrDefault(tier => tier.prize_range_min <= progress, tiers[0]);
    }

    static IReadOnlyList<Tier> Tiers(params float[] begin) =>
        [.. contri_spin.Select((share, i) => new Tier(i + 1, begin[i], begin.ElementAtOrDefault(i + 1), share))];

    /// <param name="prize_range_min">The progress at which it begins.</param>
    /// <param name="prize_range_max">Where the next one does; 0 for the last.</param>
    /// <param name="contri_spin">The vault's share of a spin's price.</param>
    sealed record Tier(int tier, float prize_range_min, float prize_range_max, decimal contri_spin);
}
