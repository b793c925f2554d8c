namespace Brightwin;

/// <summary>
/// The player record: balance, level, identity towards the game server, purchases. It lives in the settings and is
/// merged with the server's record. What features keep about the player is in records of their own.
/// </summary>
public sealed partial class Player
{
    /// <summary>The id of a player whom the server has not registered yet.</summary>
    public const string Unregistered = " ";

    internal const string VipPointsKey = "player_vip_points", VipVersionKey = "vip_econ", LastPurchaseKey = "player_last_purchase";

    const string key_created = "player_client_created";

    [Stored("player_id")] public string id = "";
    [Stored("player_uuid")] public string uuid = "";
    [Stored("player_support")] public string support = "00-00-00";
    [Stored("player_email")] public string email = "";
    [Stored("player_bucket")] public string playerBucket = DrawBucket();
    [Stored(key_created)] public int clientCreated;

    [SoftSaved("player_credits")] decimal _credits = Economy.initialCredits;
    [SoftSaved("player_experience"), Stored("player_experience")] decimal _experience;
    [Stored("player_level")] int _level = 1;
    [Stored("player_levelGift")] public int levelGift;

    [Stored("player_created_at", IsPast = true)] public DateTime created_at = DateTimeCheat.UtcNow;
    [Stored("player_last_daily_credits", IsPast = true)] public DateTime last_daily_credits;
    [Stored("player_last_daily_amount")] public int last_daily_amount;
    [Stored(LastPurchaseKey, IsPast = true)] public DateTime last_purchase;

    [Stored("player_total_purchased")] public float TotalPurchase;
    [Stored("player_num_purchase")] public int NumPurchase;
    [Stored("player_last_item_price")] public float LastItemPrice;
    [Stored("player_last_purchase_price")] public float LastPurchasePrice;
    [Stored("player_transactions_average_amount")] public float TransactionsAverageAmount;
    [Stored("player_max_item_purchased")] public string MaxItemPurchased = " ";
    [Stored("player_last_item_purchased")] public string LastItemPurchased = " ";
    [Stored("player_same_purchases")] public bool SamePurchases = true;
    [Stored("network_purchaser")] public string network_purchaser = "false";
    [Stored("player_no_ads")] public int no_ads = 1;
    [Stored(VipPointsKey)] public int VipPonts;
    [Stored(VipVersionKey)] public int vip_econ = VipEconomy.currentVersion;

    [Stored("player_lifetime_plays")] public int LifetimePlays;
    [Stored("player_bonuses_collected")] public int bonuses_collected;
    [SoftSaved("player_paid_spins_new"), Stored("player_paid_spins_new")] public int PaidSpinsNew;
    [SoftSaved("player_paid_new"), Stored("player_paid_new")] public decimal AmountPaidNew;
    [Stored("player_adsCount")] public int AdsCount;
    [Stored("player_adsspins")] public int AdsSpins;

    /// <summary>Named numbers that other features keep here.</summary>
    [Stored("player_stats")] public Dictionary<string, decimal> PLAYER_STATS = [];
    [Stored("player_network_promo")] public Dictionary<string, string> networkPromo = [];
    [Stored("player_is_troll")] public bool IsTroll;

    readonly List<float> lastThreePurchases = [];
    string country = "";

    public int TotalRevenue { get; set; }

    /// <summary>Which way this start went; whoever acts on it once clears it.</summary>
    public bool playerCreated { get; set; }

    public bool playerLoaded { get; set; }

    /// <summary>True until the game is resumed from a pause.</summary>
    public bool isNew { get; set; } = true;

    /// <summary>For staff: a perk of the power play, and whether purchases succeed.</summary>
    public bool powerplayBonusPerk { get; set; }
    public bool PurchasesResult { get; set; } = true;

    /// <summary>The start of the game before this one.</summary>
    public DateTime lastLoad { get; set; }

    /// <summary>Time between this start of the game and the one before.</summary>
    public TimeSpan TimeSinceLastLogin { get; private set; }

    public PlayerProperties Properties { get; private set; } = new();

    /// <summary>The balance; never below 0, and never so high that the next win would overflow.</summary>
    public decimal credits
    {
        get => _credits;
        set => _credits = Math.Clamp(value, 0, Bounds.MostCredits);
    }

    /// <summary>Experience within the present level.</summary>
    public decimal experience
    {
        get => _experience;
        set => _experience = value;
    }

    public int level
    {
        get => _level;
        set => _level = Math.Clamp(value, 1, Bounds.HighestLevel);
    }

    /// <summary>Restores progress on another device, so it is kept like a password.</summary>
    public string linkCode
    {
        get => ProtectedStore.Current.GetString("player_link_code", "000000");
        set => ProtectedStore.Current.SetString("player_link_code", value);
    }

    public string Country => country == "" ? country = DeviceIdPlugin.GetCountry() : country;

    public bool NetworkPurchaser => network_purchaser == "true";

    public decimal AvgBetNew => PaidSpinsNew == 0 ? 0 : AmountPaidNew / PaidSpinsNew;

    /// <summary>Mean price of the last three purchases of this run.</summary>
    public float lastThreePurchaseAvg => lastThreePurchases.Count == 0 ? LastItemPrice : lastThreePurchases.Average();

    public void AddToLastThreePurchases(float price)
    {
        while (lastThreePurchases.Count > 2) lastThreePurchases.RemoveAt(0);
        lastThreePurchases.Add(price);
    }

    static string DrawBucket() => Chance.Range(1, 11) > 5 ? "B" : "A";
}
