using System.Globalization;
using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>The scratch card that comes with a purchase; the higher, the greater its share of the credits.</summary>
public enum ScratchCardType
{
    NONE,
    INSTANT_BONUS_UPSELL,
    FREE_CREDITS_1,
    FREE_CREDITS_2,
    FREE_CREDITS_3,
    FREE_CREDITS_4,
    FREE_CREDITS_5,
    FREE_CREDITS_6,
    FREE_CREDITS_7,
    FREE_CREDITS_8,
}

/// <summary>The player just before a purchase was granted.</summary>
public sealed class PurchaseUserInfo
{
    public float total_purchase;
    public int vip_points;

    /// <summary>-1 until it has been looked at.</summary>
    public decimal total_credits = -1;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"[PurchaseUserInfo] total_purchase: {total_purchase}, total_credits: {total_credits}");
}

/// <summary>One purchase from the offer to the receipt: what is bought, and what the features add to it. It is stored while it is unresolved.</summary>
public sealed class PurchaseModel : JsonSerializable<PurchaseModel>
{
    public string? Sku;
    [JsonPropertyName("id")] public string InternalId = "";
    [JsonPropertyName("purchaseType")] public Consumable PurchaseType;
    [JsonPropertyName("isSubscription")] public bool IsSubscription;

    /// <summary>In dollars.</summary>
    [JsonPropertyName("sale_price")] public float SalePrice;

    /// <summary>What is granted, by name.</summary>
    public Dictionary<string, decimal> rewards = [];

    public PurchaseUserInfo PrePurchaseUserInfo = new();

    /// <summary>When the player asked for it, in milliseconds since 1970.</summary>
    [JsonPropertyName("begunAt")] public long BegunAt;

    /// <summary>The bonus for buying again was open then, and comes however late the payment does.</summary>
    [JsonPropertyName("rebuyOffered")] public bool RebuyOffered;

    /// <summary>So does the bonus of a first purchase.</summary>
    [JsonPropertyName("firstOffered")] public bool FirstOffered;

    /// <summary>And the share of offers, where all packs at its price had it.</summary>
    [JsonPropertyName("shareOffered")] public bool ShareOffered;

    /// <summary>The VIP level whose bonus was shown: the one that the purchase itself led to. 0 for what was ordered before that was noted.</summary>
    [JsonPropertyName("vipLevelOffered")] public int VipLevelOffered;

    /// <summary>The service has the order, and awaits the money.</summary>
    [JsonIgnore] public bool IsOrdered;

    /// <summary>The player has what he bought, though its receipt may still be to come.</summary>
    [JsonIgnore] public bool IsGranted;

    /// <summary>The perks that ran then count for it in the same way.</summary>
    [JsonPropertyName("perksOffered")] public List<SaleType> PerksOffered = [];

    [JsonPropertyName("trackerPurchasePoint")] public TrackerPurchasePoints TrackerPurchasePoint;

    /// <summary>1 when the store had chosen this package for the player, 0 when he chose another, -1 outside the store.</summary>
    [JsonPropertyName("defaultPackage")] public int DefaultPackage = -1;

    [JsonPropertyName("vipApplied")] public bool VipApplied;
    [JsonPropertyName("vipAddedCredits")] public decimal VipAddedCredits;
    [JsonPropertyName("vipLevel")] public int VipLevel;
    [JsonPropertyName("vipContribution")] public int VipContribution;
    [JsonPropertyName("vipFriendsGiftAmount")] public int VipFriendsGiftAmount;

    [JsonPropertyName("clubsApplied")] public bool ClubsApplied;
    [JsonPropertyName("clubsContribution")] public int ClubsContribution;

    /// <summary>The player's points for the daily club before it.</summary>
    [JsonIgnore] public decimal ClubPointsBefore;

    /// <summary>What the vault has taken of it.</summary>
    [JsonIgnore] public decimal VaultContribution;

    [JsonPropertyName("allowScratchers")] public bool AllowScratchers;
    [JsonPropertyName("typeOfScratchcard")] public ScratchCardType TypeOfScratchcard;
    [JsonPropertyName("scratchCardAmount")] public decimal ScratchCardAmount;

    /// <summary>Credits that came on top because the purchase soon followed another.</summary>
    [JsonIgnore] public decimal RebuyBonus;

    /// <summary>Credits that came on top because the purchase completed the jackpot offer.</summary>
    [JsonIgnore] public decimal JackpotOfferBonus;

    [JsonPropertyName("saleType")] public SaleType SaleType;
    [JsonPropertyName("targetSalePrice")] public float TargetSalePrice;

    /// <summary>Tag of the limited-time offer that shaped the purchase.</summary>
    [JsonPropertyName("ltoModifier")] public string LTOModifier = "ksg_default";

    /// <summary>For a package of the waterfall sale, the id of the standard package behind it; for a VIP machine, its name; for a second chance, its streak or stake;
    /// for a vault, how far it had grown.</summary>
    [JsonPropertyName("extraInfo")] public string ExtraInfo = "";

    /// <summary>Names what can be had only once, so that it isn't sold again while it is on its way; empty for what can be bought again and again.</summary>
    [JsonPropertyName("good")] public string Good = "";

    /// <summary>The package costs less for now.</summary>
    [JsonIgnore] public bool isPromoActivated;

    [JsonPropertyName("promoType")] public string PromoType = "";

    /// <summary>The price before the promotion, as the player reads it.</summary>
    public string? originalPrice;

    /// <summary>In dollars.</summary>
    public float promoPrice;

    /// <summary>The billing service may name its price later, also under an open window.</summary>
    Package? priced;

    [JsonInclude]
    string? price
    {
        get => priced?.LocalPrice ?? field;
        set;
    }

    public PurchaseModel() { }

    /// <param name="granted">Becomes the purchase's own list of rewards.</param>
    public PurchaseModel(Dictionary<string, decimal> granted) => rewards = granted;

    /// <summary>The offer of a package of the catalogue.</summary>
    public PurchaseModel(Package package)
    {
        InternalId = package.Id;
        AddReward(PackagesManager.CREDITS, package.Credits);
        TakePrices(package);
        PurchaseType = GetConsumableFromId(InternalId);
        IsSubscription = StoreConfig.Current.GetSku(InternalId)?.Contains(StoreConfig.SUB_NAME) == true;
        if (package.FormerPrice is not { } former) return;
        (isPromoActivated, PromoType, originalPrice, promoPrice) = (true, "discount", former, SalePrice);
    }

    public List<PurchaseCommands> PurchaseInstructions
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>The price as the player reads it.</summary>
    [JsonIgnore]
    public string LocalPrice
    {
        get => price ?? SalePrice.ToString("$0.00", CultureInfo.InvariantCulture);
        set => (price, priced) = (value, null);
    }

    [JsonIgnore] public decimal Credits => rewards.GetValueOrDefault(PackagesManager.CREDITS);

    /// <summary>The package's size: the last digit of its id.</summary>
    [JsonIgnore] public int PurchaseScale => InternalId is [.., >= '0' and <= '9' and var digit] ? digit - '0' : 0;

    [JsonIgnore] public decimal VipAddedAmount => Math.Max(VipAddedCredits, 0);

    /// <summary>What the receipt tells besides the credits.</summary>
    [JsonPropertyName("_SyntheticAmountsList")]
    public List<ConsumableAmountPair> SyntheticAmountsList
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>The lines of the receipt.</summary>
    [JsonIgnore] public List<ConsumableAmountPair> EasyAmountsList => [new(Consumable.credits, Credits + VipAddedCredits, PurchaseScale), .. SyntheticAmountsList];

    [JsonIgnore] public int EasyAmountsValidCount => EasyAmountsList.Count(line => line.Value > 0);

    [JsonIgnore] public bool EasyAmountsListIsEmpty => EasyAmountsValidCount == 0;

    [JsonIgnore] public ConsumableAmountPair? FirstNonZeroEasyAmount => EasyAmountsList.Find(line => line.Value > 0);

    public static Consumable GetConsumableFromId(string id) => id.Contains(PackagesManager.CREDITS) ? Consumable.credits : Consumable.special;

    /// <summary>Adds to what the purchase grants under that name already.</summary>
    public void AddReward(string name, decimal amount) => rewards[name] = rewards.GetValueOrDefault(name) + amount;

    public void TakePrices(Package package) => (SalePrice, priced) = (package.Price, package);

    /// <summary>With the same lists.</summary>
    public PurchaseModel Copy() => (PurchaseModel)MemberwiseClone();

    /// <summary>Both are records of one tap on a buy button; one of them may have been read from the disk.</summary>
    public bool IsSameAs(PurchaseModel other) => BegunAt == other.BegunAt && Sku == other.Sku;

    public bool ContainsInstruction(PurchaseCommands instruction) => PurchaseInstructions.Contains(instruction);

    public void AddInstruction(PurchaseCommands instruction)
    {
        if (!ContainsInstruction(instruction)) PurchaseInstructions.Add(instruction);
    }

    /// <summary>False when the purchase didn't carry it.</summary>
    public bool RemoveInstruction(PurchaseCommands instruction) => PurchaseInstructions.Remove(instruction);

    /// <summary>The whole record for a log or the staff, a value a line.</summary>
    public string ToCustomString()
    {
        const int unknownScale = -1;
        var lines = EasyAmountsList.ConvertAll(line => string.Create(CultureInfo.InvariantCulture, $"-{line.Key}, {line.Value}"));
        var instructions = PurchaseInstructions.Count == 0 ? ["~(none)"] : PurchaseInstructions.ConvertAll(one => $"~{one}");
        return string.Create(CultureInfo.InvariantCulture, $"""
            sku = {Sku}
            id = {InternalId}
            credits = {Credits}
            vipApplied = {VipApplied}
            vipAddedCredits = {VipAddedCredits}
            price = {price}
            purchaseType = {PurchaseType}
            salePrice = {SalePrice}
            purchaseScale = {(InternalId == "" ? unknownScale : PurchaseScale)}
            purchasePoint = {TrackerPurchasePoint}
            saleType = {SaleType}
            ltoModifier = {LTOModifier}
            extraInfo = {ExtraInfo}
            internalId = {InternalId}
            easyAmountsList:
            {string.Join('\n', lines)}
            purchseInstructions:
            {string.Join('\n', instructions)}
            PrePurchaseUserInfo: {PrePurchaseUserInfo}
            """);
    }
}
