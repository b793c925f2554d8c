namespace Brightwin;

/// <summary>Smaller values about the player, many of which the server has too. Saved with every full save of the record.</summary>
public sealed partial class PlayerProperties
{
    /// <summary>Marks a date that has never been set.</summary>
    static readonly DateTime Unset = DateTime.UnixEpoch;

    const string MoreGamesKey = "last_more_games", VipGiftKey = "last_vip_gift_collected";
    const string AccessTokenKey = "fb_access_token";

    /// <summary>Countries whose players are asked for consent to the use of their data.</summary>
    static readonly IReadOnlyList<string> gdprCountries =
        "AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE GF GP MQ ME YT RE MF GI AX PM GL BL SX AW CW WF PF NC TF AI BM IO VG KY FK MS PN SH GS TC AD LI MC SM VA JE GG GI".Split(' ');

    /// <summary>A currency of the first versions; only kept.</summary>
    [Stored("player_coins")] public int coins = Economy.initialCoins;

    /// <summary>Scores by name for each machine; the server gets them as soon as there are any.</summary>
    [Stored("player_machine_scores")] public Dictionary<string, Dictionary<string, int>> machine_scores = [];

    /// <summary>Economy version of the balance; also the player's count of keys.</summary>
    [Stored("player_keys")] public int keys = 10;
    [Stored("player_powerups")] public Dictionary<string, int> powerups = [];
    [Stored("player_best_balance")] public decimal best_balance;
    [Stored("pp_credits_purchas")] decimal credits_purchased;
    [Stored("player_locations")] public List<string> locations = [];
    [Stored("player_vip_unlocked_machines")] public List<string> vip_unlocked_machines = [];
    [Stored("player_favorite_machines")] public List<string> favorite_machines = [];
    [Stored("player_machine_totals")] public Dictionary<string, decimal> MachineTotals = [];
    [Stored("player_season_gift")] public int SeasonGift = 1;
    [Stored("player_gdpr_consent")] public bool gdprConsent;
    [Stored(MoreGamesKey, IsPast = true)] public DateTime last_more_games_bonus = Unset;
    [Stored(VipGiftKey, IsPast = true)] public DateTime last_vip_gift_collected = Unset;

    /// <summary>Credits bought and not spent yet; never below 0.</summary>
    public decimal CreditsPurchased
    {
        get => credits_purchased;
        set => credits_purchased = Math.Max(0, value);
    }

    /// <summary>A jackpot value that waits to be sent; -1 = none.</summary>
    public decimal SyncJackpot { get; set; } = -1;

    public Dictionary<int, DateTime> eggs { get; } = [];

    /// <summary>Version of the out-of-credits flow in use.</summary>
    public int OOCVersionUsed { get; set; } = 1;

    /// <summary>The social network's secret for this player.</summary>
    public string fb_access_token
    {
        get => ProtectedStore.Current.GetString(AccessTokenKey);
        set => ProtectedStore.Current.SetString(AccessTokenKey, value);
    }

    public string LastSeenDateString
    {
        get => Prefs.GetString("last_seen_date", "unknown");
        set => Prefs.SetString("last_seen_date", value);
    }

    public bool ShouldShowGdprConsent => !gdprConsent && gdprCountries.Contains(DeviceIdPlugin.GetCountry());

    /// <summary>Fills in what a new player has beyond the defaults of the fields.</summary>
    public void CreateNew()
    {
        keys = Economy.currentEconVersion;
        fb_access_token = "";
    }

    public void LoadFromLocal()
    {
        StoredFields.Load(this);
        if (Prefs.HasKey(MoreGamesKey) && !StoredText.TryDate(Prefs.GetString(MoreGamesKey), out _))
            last_more_games_bonus = DateTimeCheat.UtcNow.AddDays(-1);
        Player.MoveToProtected(AccessTokenKey, token => fb_access_token = token);
    }

    /// <summary>Writes everything in a full save and nothing otherwise. The caller asks for the save to disk.</summary>
    public void Save(bool fullSave)
    {
        if (fullSave) StoredFields.Save(this);
    }

    public void ResetLastMoreGames()
    {
        last_more_games_bonus = Unset;
        Prefs.SetString(MoreGamesKey, StoredText.Of(Unset));
    }

    public void ResetLastVipGift()
    {
        last_vip_gift_collected = Unset;
        Prefs.SetString(VipGiftKey, StoredText.Of(Unset));
    }

    /// <summary>Scales the balance once, in a game whose amounts have grown since the player last played.</summary>
    public void UpgradePlayerEconVersion(Player player)
    {
        if (GameVariant.Current.economyScale == 1 || keys >= Economy.currentEconVersion) return;
        player.credits *= GameVariant.Current.economyScale;
        keys = Economy.currentEconVersion;
    }
}
