/*
 * Exchanges the player record with the server. Encode and GetDeviceProperties build what is sent,
 * and UpdateData takes in a reply. Some fields of a reply are always taken; level, credits and the
 * rest pass through ProcessRemainingAttributes, which decides whether the server's record is to be
 * believed. If so, TrustServerData merges it and adds the gains that GainsBeforeReply finds
 * missing from it. Those gains are forgotten at the end of each UpdateData, so the merge has to
 * come first.
 */
namespace Brightwin;

public sealed partial class Player
{
    /// <summary>
    /// Its mere presence counts: the merge sets it when the server's record has a free item, and
    /// Encode then sends the item back.
    /// </summary>
    const string FreeItemKey = "player_got_free_item";
    /// <summary>
    /// Dollar sums are floats, so a server's total that is ahead by less than this is no progress:
    /// 10.00 against 9.995 changes nothing.
    /// </summary>
    const float SmallestCoin = 0.01f;

    /// <summary>The next merge takes the server's values whatever they are; set before every merge.</summary>
    public bool forceUpdateFromServer { get; set; }

    /// <summary>The record as the server wants it: one figure below its least would have the whole refused.</summary>
    public Dictionary<string, object?> Encode()
    {
        var user = new Dictionary<string, object?>
        {
            ["level"] = level,
            ["experience_bind"] = StoredText.Whole(Math.Max(experience, 0)),
            ["credits"] = StoredText.Whole(credits),
            ["no_ads"] = Math.Max(no_ads, 0),
            ["total_purchase"] = Json.TextOf(Math.Max(TotalPurchase, 0)),
            ["purchases"] = Math.Max(NumPurchase, 0),
            ["lifetime_plays"] = Math.Max(LifetimePlays, 0),
            ["level_gift"] = levelGift,
            ["bucket"] = playerBucket,
            ["google_ad_id"] = DeviceIdPlugin.GetGoogleAdId(),
            ["client_version"] = DeviceIdPlugin.GetClientVersion(),
        };
        if (Country != "") user["country"] = Country;
        user["email"] = email;
        user["last_daily_credits"] = last_daily_credits;
        user["vip_points"] = Math.Max(VipPonts, 0);
        if (Prefs.HasKey(FreeItemKey)) user["free_item"] = 1;
        user["vip_econ"] = Math.Max(vip_econ, 0);
        user["adsspins"] = AdsSpins;
        // The server's record will name these starts when it comes back, which lets
        // TrustServerData leave out gains that it already holds.
        user["starts"] = GainsBeforeReply.Current.starts;
        // The properties add their own fields to the same dictionary.
        Properties.Encode(user);
        return user;
    }

    /// <summary>What the server is told of the device.</summary>
    public static Dictionary<string, object?> GetDeviceProperties()
    {
        var properties = new Dictionary<string, object?>
        {
            ["mac"] = DeviceProperties.MacAddress,
            ["model"] = DeviceProperties.DeviceModel,
            ["os"] = DeviceProperties.OSVersion,
            ["language"] = DeviceProperties.LanguageCode,
            ["platform"] = DeviceProperties.Platform,
            ["idfa"] = DeviceProperties.Idfa,
            ["client_version"] = DeviceIdPlugin.GetClientVersion(),
            ["timezone"] = DeviceIdPlugin.GetTimeZone(),
        };
        // The field is left out while there is no token, instead of being sent empty.
        if (DeviceProperties.notificationToken != "") properties["notification_token"] = DeviceProperties.notificationToken;
        return properties;
    }

    /// <summary>Merges the server's view: some fields always, the record itself only when the server is ahead or must be believed.</summary>
    public void UpdateData(Dictionary<string, object?> user)
    {
        Log.Info("Player.UpdateData().Updating data");
        var server = new ServerRecord(user);
        // An id is taken only while the player has none; later replies cannot change it. The owner
        // of the server secret is set along with it.
        if (id == Unregistered && server.TryText("id", out var given)) ServerSecret.Owner = id = given;
        if (server.TryText("support", out var newSupport)) support = newSupport;
        if (server.TryText("link_code", out var code)) linkCode = code;
        if (server.TryFlag("troll", out var troll)) IsTroll = troll;
        if (server.TryText("network_purchaser", out var purchaser)) network_purchaser = purchaser.ToLowerInvariant();
        Properties.UpdateData(server);
        // Needs the unanswered gains, so it must run before End empties them; otherwise whatever
        // was won since the last reply would be missing from the merged balance.
        ProcessRemainingAttributes(server);
        Prefs.DeleteKey(LostKey);
        GainsBeforeReply.Current.End();
        Save();
    }

    void ProcessRemainingAttributes(ServerRecord server)
    {
        // A reply without a level carries no record to merge.
        if (!server.Has("level")) return;
        var trusted = server.TryFlag("override_user_data", out var told) && told;
        // The flag is used up only where it decides the matter. When the server itself asks to be
        // believed, it stays set.
        if (!trusted && forceUpdateFromServer)
        {
            forceUpdateFromServer = false;
            trusted = true;
        }
        // The comparison asks for a server that is ahead in level, experience, VIP points or
        // purchases. Experience counts only at equal level, against our rounded figure: our
        // 1,234.5 becomes 1,235, so a server's 1,235 is not ahead. Credits play no part in it.
        if (trusted || WantsLostRecord || ShouldTakeServerData(server)) TrustServerData(server);
    }

    /// <summary>The server has our own figures as they were sent, perhaps rounded up: they are no progress that this device lacks.</summary>
    bool ShouldTakeServerData(ServerRecord server) =>
        (server.TryInt("level", out var serverLevel) && Math.Min(serverLevel, Bounds.HighestLevel) > level)
        || (serverLevel == level && server.TryDecimal("experience_bind", out var serverExperience) && Math.Round(experience, MidpointRounding.AwayFromZero) < serverExperience)
        || VipPonts < VipPointsOf(server)
        || (server.TryFloat("total_purchase", out var purchase) && purchase - TotalPurchase > SmallestCoin);

    /// <summary>The record may be older than the present table of VIP levels, whose points ours are.</summary>
    static int VipPointsOf(ServerRecord server) => !server.TryInt("vip_points", out var points) ? 0
        : VipProgress.Converted(points, server.TryInt("vip_econ", out var version) ? version : VipEconomy.currentVersion);

    void TrustServerData(ServerRecord server)
    {
        // Has to be measured before any field below is overwritten, since it compares the player
        // as he is now with his earlier starts. Starts that the record names add nothing; without
        // a list, all unanswered ones count.
        var gained = GainsBeforeReply.Current.Of(this, server.TryTexts("starts", out var heard) ? heard : []);
        if (server.TryInt("level", out var newLevel)) level = newLevel;
        // The economy must follow the player's level.
        Economy.setLevel(level);
        // Replaces our balance, even with a lower one: a record of 5,000 and unheard gains of
        // 1,200 make 6,200.
        if (server.TryDecimal("credits", out var newCredits)) credits = newCredits + gained.Credits;
        // A figure that is present but unreadable leaves our experience alone. One that is missing
        // altogether replaces it with the value that the failed read leaves.
        if (server.TryDecimal("experience_bind", out var newExperience) || !server.Has("experience_bind")) experience = newExperience;
        // What was bought can only grow in a merge: with 20 here, 15 in the record and 10 gained
        // since, the result is 25. The purchase count and the VIP points follow the same rule.
        if (server.TryFloat("total_purchase", out var purchase)) TotalPurchase = Math.Max(TotalPurchase, purchase + gained.Spent);
        if (server.TryInt("purchases", out var count)) NumPurchase = Math.Max(NumPurchase, Bounds.Sum(count, gained.Purchases));
        if (server.TryInt("lifetime_plays", out var plays)) LifetimePlays = Math.Max(LifetimePlays, plays);
        if (server.Has("free_item")) Prefs.SetInt(FreeItemKey, 1);
        // Values of 1 or less are ignored and leave ours in place.
        if (server.TryInt("no_ads", out var ads) && ads > 1) no_ads = ads;
        if (server.TryFlag("same_purchases", out var same)) SamePurchases = same;
        VipPonts = Math.Max(VipPonts, Bounds.Sum(VipPointsOf(server), gained.VipPoints));
        if (server.TryInt("adsspins", out var spins)) AdsSpins = spins;
        Properties.Update(server);
        ProgressCameBack = ProgressWasLost;
        // The merged state is stored before the news goes out, so listeners find the merge
        // complete.
        SaveState(true);
        NotificationCenter.Post(News.TrustingServerData);
    }
}
