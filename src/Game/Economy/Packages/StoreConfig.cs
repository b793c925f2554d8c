namespace Brightwin;

/// <summary>How the store of this game looks, and under which sku the billing service knows each package.</summary>
public sealed class StoreConfig
{
    /// <summary>A sku that contains this is a subscription.</summary>
    public const string SUB_NAME = "sub";

    /// <summary>The store has a tab for each.</summary>
    public Consumable[] availablePurchases = [Consumable.credits];

    public GameCurrencyTheme CurrencyTheme;
    public float MostPopularPackPrice = 19.99f;
    public bool scratchCardEnabled = true;

    /// <summary>A purchase from this price on comes with a scratch card.</summary>
    public float ScratchCardPriceThreshold = 9.99f;

    /// <summary>Sku of the game's own subscription.</summary>
    public string subscription = "";

    /// <summary>A sku is this and the package's id.</summary>
    public string skuPrefix = "";

    public List<InternalId> package = [];

    /// <summary>Nothing asks for it: a package says itself whether it is a subscription.</summary>
    public bool SubscriptionsEnabled;

    /// <summary>The skus from before packages had ids of their own; stored vaults may name one.</summary>
    public string[] purchasePackages = [], miscellaneous = ["slots_misc_pack1"];
    public string[] salesIds = [.. Enumerable.Range(1, 9).Select(number => $"slots_sale{number}")];

    public enum Category { INAPP, SUBS }

    public static StoreConfig Current => App.Configuration?.storeConfig ?? throw new InvalidOperationException("The store's configuration is missing.");

    string Prefix => PackagesManager.GetDeeFix() + skuPrefix;

    public InternalId? Find(string? id) => package.Find(one => one.id == id);

    /// <summary>Null for an id that isn't sold.</summary>
    public string? GetSku(string? id) => Find(id) is null ? null : Prefix + id;

    /// <summary>Null for a sku of no package.</summary>
    public string? GetId(string? sku) => package.Find(one => Prefix + one.id == sku)?.id;

    public string[] GetSkus() => [.. package.Select(one => Prefix + one.id)];

    public string[] GetIds() => [.. package.Select(one => one.id)];

    public string[] GetSkusBy(Category category) => [.. package.Where(one => one.IsCategory(category)).Select(one => Prefix + one.id)];

    /// <summary>What the old standard skus begin with.</summary>
    public string GetOldStandardPackagePrefix() => purchasePackages.FirstOrDefault("").Split(PackagesManager.CREDITS)[0];

    public string[] GetoldCombinedPurchasePackages() => [.. purchasePackages, .. salesIds, .. miscellaneous, subscription];
}

/// <summary>A package that the billing service may be asked for.</summary>
public sealed class InternalId
{
    public string id = "";

    /// <summary>What the billing service calls it.</summary>
    public string title = "";

    public bool isSubscription;

    /// <summary>The question for subscriptions names all packages.</summary>
    public bool IsCategory(StoreConfig.Category category) => category == StoreConfig.Category.SUBS || !isSubscription;
}
