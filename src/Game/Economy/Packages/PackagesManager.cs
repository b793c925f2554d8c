using System.Globalization;

namespace Brightwin;

/// <summary>Looks up what the game sells.</summary>
public static class PackagesManager
{
    public const string CREDITS = "credits", SPECIAL = "special", SALE = "sale";

    const float SubscriptionPrice = 19.99f, UnknownPrice = 0.99f;

    internal static readonly LineTable<Func<IEnumerable<Package>>> packagesOfFeatures = new("the packages of features");

    static readonly PerGame<List<Package>> creditPacks = new(() => TransformCreditPacks(PackageDefinitions.StandardCreditsScheme, GetCreditPackMultiplierForGame()));

    static readonly PerGame<Dictionary<string, string>> billedPrices = new(() => []);

    /// <summary>All that is for sale, one list a line: the billing service sells what stands here, and names its prices.</summary>
    static IEnumerable<Package> ForSale =>
    [
        .. GetCreditsForGame(),
        .. PackageDefinitions.InsuranceCreditScemeNonSpender,
        .. PackageDefinitions.InsuranceCreditScemeSpender,
        .. SpecialPackages,
        .. packagesOfFeatures.Lines.SelectMany(packages => packages()),
    ];

    /// <summary>Everything but credit packs and insurance.</summary>
    public static List<Package> SpecialPackages => PackageDefinitions.Special;

    /// <summary>Words in the ids of what can be bought only once.</summary>
    public static IReadOnlyList<string> NonConsumables => ["2nd_jackpot"];

    /// <summary>The standard credit packs with their full credits, cheapest first.</summary>
    public static List<Package> GetCreditsForGame() => creditPacks.Value;

    /// <summary>Credits of this game for one credit in the definitions.</summary>
    public static decimal GetCreditPackMultiplierForGame() => GameVariant.Current.packScale;

    /// <summary>What the skus of this member of the game family begin with.</summary>
    public static string GetDeeFix() => GameVariant.Current.skuPrefix;

    /// <summary>Multiplies the credits of each package in place.</summary>
    public static List<Package> TransformCreditPacks(List<Package> packs, decimal multiplier)
    {
        foreach (var pack in packs) pack.Credits *= multiplier;
        return packs;
    }

    /// <summary>Every type but "special" means the credit packs.</summary>
    public static List<Package> GetListToUseForGame(string type) => type == SPECIAL ? SpecialPackages : GetCreditsForGame();

    public static List<Package> GetPackages(string type) => [.. GetListToUseForGame(type)];

    public static Package GetPackageByIndex(string type, int index) => GetListToUseForGame(type)[index];

    public static string GetIdByIndex(string type, int index) => GetPackageByIndex(type, index).Id;

    public static float GetPriceByIndex(string type, int index) => GetPackageByIndex(type, index).Price;

    public static decimal GetCreditsAmountByIndex(string type, int index) => GetTotalAmountByPackage(GetPackageByIndex(type, index), type);

    /// <summary>What the package gives of that type; only credits have an amount.</summary>
    public static decimal GetTotalAmountByPackage(Package pack, string type) => type == CREDITS ? pack.Credits : 0;

    /// <summary>Credits for a dollar of the smallest pack.</summary>
    public static float GetAmountPerUnitSpent()
    {
        var smallest = GetPackageByIndex(CREDITS, 0);
        return (float)smallest.Credits / smallest.Price;
    }

    public static string InferPackageKind(string id) => id.Contains(CREDITS) ? CREDITS : id.Contains(SALE) ? SALE : SPECIAL;

    /// <summary>The credit pack or special package of that id, or null.</summary>
    public static Package? GetPackageById(string id) => GetListToUseForGame(InferPackageKind(id)).Find(pack => pack.Id == id);

    /// <summary>The package of that id in any list, or null.</summary>
    public static Package? FindForSale(string id) => ForSale.FirstOrDefault(pack => pack.Id == id);

    /// <summary>A feature's own packages, which it goes on sharing.</summary>
    public static void AddRangeToSpecialPackages(IEnumerable<Package> packages) => SpecialPackages.AddRange(packages);

    public static List<Package> GetTheVaultPackages() => SpecialWith("vault");

    /// <summary>The ticket packs of an event, but for the two smallest of the first one.</summary>
    public static List<Package> GetTicketPackages(string eventId) =>
        SpecialWith(eventId).FindAll(pack => !pack.Id.Contains("event_ticket1") && !pack.Id.Contains("event_ticket2"));

    /// <summary>The price of the first special package that the id contains.</summary>
    public static float GetPriceForSpecialPurchase(string id) =>
        SpecialPackages.Find(pack => id.Contains(pack.Id))?.Price ?? UnknownPrice;

    public static bool IsNonConsumable(PurchaseModel? purchase) => purchase is not null && NonConsumables.Any(purchase.InternalId.Contains);

    public static List<Package> GetRecoupYourLossesPackages() => SpecialWith("recoup");

    /// <summary>New copies of the special packages with their present price texts, and with the credits that come with them.</summary>
    public static List<Package> GetRemoveAdsPackages() =>
        TransformCreditPacks(SpecialWith("removeAds").ConvertAll(pack => pack with { Credits = (decimal)pack.Quantity }), GetCreditPackMultiplierForGame());

    /// <summary>The special package that was bought: by its very id, else by a part of it, else as the subscription.</summary>
    public static Package? FindSpecialPurchase(string id)
    {
        var subscription = StoreConfig.Current.subscription;
        return SpecialPackages.Find(pack => pack.Id == id)
            ?? SpecialPackages.Find(pack => id.Contains(pack.Id))
            ?? (subscription.Contains(id) ? new(subscription, SubscriptionPrice) { Quantity = 1 } : null);
    }

    /// <summary>The billing service's text for a package, once it has told it.</summary>
    internal static string? BilledPrice(string id) => billedPrices.Value.GetValueOrDefault(id);

    /// <summary>Takes over the billing service's price texts, by package id.</summary>
    public static void UpdateCreditsFromStore(IReadOnlyDictionary<string, string> prices)
    {
        foreach (var pack in ForSale)
            if (prices.TryGetValue(pack.Id, out var text)) billedPrices.Value[pack.Id] = text;
        NotificationCenter.Post(News.UpdateStore);
    }

    /// <summary>For staff: gives the credit packs a former price that was so many times the present one; 0 ends the promotion.</summary>
    public static void Promote(float factor)
    {
        foreach (var pack in GetCreditsForGame())
            pack.FormerPrice = factor > 0 ? (pack.Price * factor).ToString("$0.00", CultureInfo.InvariantCulture) : null;
        NotificationCenter.Post(News.OnPromoActivated);
    }

    static List<Package> SpecialWith(string word) => SpecialPackages.FindAll(pack => pack.Id.Contains(word));
}
