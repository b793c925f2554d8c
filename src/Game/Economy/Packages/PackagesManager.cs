using System.Globalization;
using Package = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Looks up what the game sells. What is changed through a view changes the package.</summary>
public static class PackagesManager
{
    public const string CREDITS = "credits", SPECIAL = "special", SALE = "sale";
    public const string ID = "id", PRICE = "sale_price", LOC_PRICE = "regular_price", QUANTITY = "quantity", MULTIPLIER = "display_multiplier";

    /// <summary>Only while a promotion lowers the price: the text of what the package cost before.</summary>
    public const string FORMER_PRICE = "former_price";

    const float SubscriptionPrice = 19.99f, UnknownPrice = 0.99f;

    internal static readonly LineTable<Func<IEnumerable<Package>>> packagesOfFeatures = new("the packages of features");

    static readonly PerGame<List<Package>> creditPacks = new(() => TransformCreditPacks(PackageDefinitions.StandardCreditsScheme, GetCreditPackMultiplierForGame()));
    static readonly PerGame<List<Package>> removeAdsPackages = new(() => TransformCreditPacks(
        SpecialWith("removeAds").ConvertAll(pack => new Package(pack) { [CREDITS] = pack[QUANTITY] }), GetCreditPackMultiplierForGame()));

    /// <summary>
    /// All that is for sale, one list a line: the billing service sells what stands here, and its price texts are written
    /// into these records.
    /// </summary>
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

    /// <summary>Multiplies the credits of each record in place.</summary>
    public static List<Package> TransformCreditPacks(List<Package> packs, decimal multiplier)
    {
        foreach (var pack in packs)
            pack[CREDITS] = decimal.Parse(Json.TextOf(pack[CREDITS]), NumberStyles.Any, CultureInfo.InvariantCulture) * multiplier;
        return packs;
    }

    /// <summary>Every type but "special" means the credit packs.</summary>
    public static List<Package> GetListToUseForGame(string type) => type == SPECIAL ? SpecialPackages : GetCreditsForGame();

    public static List<JsonDictionary> GetPackages(string type) => GetListToUseForGame(type).ConvertAll(pack => new JsonDictionary(pack));

    public static JsonDictionary GetPackageByIndex(string type, int index) => new(GetListToUseForGame(type)[index]);

    public static string GetIdByIndex(string type, int index) => IdOf(GetListToUseForGame(type)[index]);

    public static float GetPriceByIndex(string type, int index) => GetPackageByIndex(type, index).getFloat(PRICE, 1);

    public static decimal GetCreditsAmountByIndex(string type, int index) => GetTotalAmountByPackage(GetPackageByIndex(type, index), type);

    public static decimal GetTotalAmountByPackage(JsonDictionary pack, string key) => pack.getDecimal(key);

    /// <summary>Credits for a dollar of the smallest pack.</summary>
    public static float GetAmountPerUnitSpent()
    {
        var smallest = GetPackageByIndex(CREDITS, 0);
        return (float)smallest.getDecimal(CREDITS) / smallest.getFloat(PRICE);
    }

    public static string InferPackageKind(string id) => id.Contains(CREDITS) ? CREDITS : id.Contains(SALE) ? SALE : SPECIAL;

    /// <summary>The credit pack or special package of that id, or null.</summary>
    public static JsonDictionary? GetPackageById(string id) => View(GetListToUseForGame(InferPackageKind(id)).Find(pack => IdOf(pack) == id));

    /// <summary>The package of that id in any list, or null.</summary>
    public static JsonDictionary? FindForSale(string id) => View(ForSale.FirstOrDefault(pack => IdOf(pack) == id));

    /// <summary>A feature's own packages; their records are shared with it.</summary>
    public static void AddRangeToSpecialPackages(IEnumerable<Package> packages) => SpecialPackages.AddRange(packages);

    public static List<Package> GetTheVaultPackages() => SpecialWith("vault");

    /// <summary>The ticket packs of an event, but for the two smallest of the first one.</summary>
    public static List<Package> GetTicketPackages(string eventId) =>
        SpecialWith(eventId).FindAll(pack => !IdOf(pack).Contains("event_ticket1") && !IdOf(pack).Contains("event_ticket2"));

    /// <summary>The price of the first special package that the id contains.</summary>
    public static float GetPriceForSpecialPurchase(string id) =>
        SpecialPackages.Find(pack => id.Contains(IdOf(pack))) is { } found ? View(found)!.getFloat(PRICE) : UnknownPrice;

    public static bool IsNonConsumable(PurchaseModel? purchase) => purchase is not null && NonConsumables.Any(purchase.InternalId.Contains);

    public static List<Package> GetRecoupYourLossesPackages() => SpecialWith("recoup");

    /// <summary>Copies of the special rows, with the credits that come with them.</summary>
    public static List<Package> GetRemoveAdsPackages() => removeAdsPackages.Value;

    /// <summary>The special package that was bought: by its very id, else by a part of it, else as the subscription.</summary>
    public static JsonDictionary? FindSpecialPurchase(string id)
    {
        var found = SpecialPackages.Find(pack => IdOf(pack) == id) ?? SpecialPackages.Find(pack => id.Contains(IdOf(pack)));
        var subscription = StoreConfig.Current.subscription;
        if (found is null && subscription.Contains(id)) found = new() { [ID] = subscription, [QUANTITY] = 1, [PRICE] = SubscriptionPrice };
        return View(found);
    }

    /// <summary>Takes over the billing service's price texts, by package id.</summary>
    public static void UpdateCreditsFromStore(IReadOnlyDictionary<string, string> prices)
    {
        foreach (var pack in ForSale)
            if (prices.TryGetValue(IdOf(pack), out var text)) pack[LOC_PRICE] = text;
    }

    /// <summary>For staff: gives the credit packs a former price that was so many times the present one; 0 ends the promotion.</summary>
    public static void Promote(float factor)
    {
        foreach (var pack in GetCreditsForGame())
        {
            if (factor > 0) pack[FORMER_PRICE] = (View(pack)!.getFloat(PRICE) * factor).ToString("$0.00", CultureInfo.InvariantCulture);
            else pack.Remove(FORMER_PRICE);
        }
        NotificationCenter.Post("OnPromoActivated");
    }

    static string IdOf(Package pack) => Json.TextOf(pack[ID]);

    static JsonDictionary? View(Package? pack) => pack is null ? null : new(pack);

    static List<Package> SpecialWith(string word) => SpecialPackages.FindAll(pack => IdOf(pack).Contains(word));
}
