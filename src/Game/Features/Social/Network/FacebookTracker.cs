namespace Brightwin;

/// <summary>Tells the social network of a few events and of purchases, once its software has started and the player has consented.</summary>
public sealed class FacebookTracker : Tracker
{
    public const string Launched = "FBapp_launched";

    const string CurrentLevel = "Current Level", Knobs = "facebook";

    /// <summary>What each event adds to the network's sums.</summary>
    const float Value = 1;

    /// <summary>An event belongs to the first group whose word its name contains.</summary>
    static readonly IReadOnlyList<(string Word, string Switch)> checkableEvents =
        [("spin", "spins"), ("freecredits", "freecredits"), ("crash", "crash"), ("sign", "signup")];

    public FacebookTracker()
    {
        AddEvents(
        [
            "Login", "FTUX Real Purchase", "Coupon Received Coupons", "Received Level Gift", CurrentLevel, Launched, "Purchase Intent",
            "Buy Button", "Game Initiated", "Transaction", "Free Credits", "Spin Complete", "Out of Credits", "Level Up", "Big Win Star",
        ]);
        Log.Info("FacebookEvent: CONSTRUCTED!");
    }

    internal static Tracker Make() => new FacebookTracker();

    public override string pluginName => "Facebook";

    public override bool isInitialized => FacebookPlugin.PluginInitialized;

    static bool MayTell => FacebookPlugin.PluginInitialized && !App.Player.Properties.ShouldShowGdprConsent;

    public override void trackCharge(float dollars, NativePurchase purchase)
    {
        var facts = new Dictionary<string, object?> { ["packagename"] = purchase.Sku };
        if (MayTell) Native.Call(FacebookPlugin.Plugin, "logPurchase", Json.TextOf(dollars), "USD", Json.Serialize(facts));
    }

    protected override void trackEvent(string eventName, Dictionary<string, object?> data)
    {
        if (!MayTell || !TrackingEnabled(eventName)) return;
        if (eventName == CurrentLevel) data["fb_level"] = data["Level"];
        data.TryAdd("credits", StoredText.Told(App.Player.credits));
        data.TryAdd("level", Json.TextOf(App.Player.level));
        data.TryAdd("xp", StoredText.Told(App.Player.experience));
        var name = getEventName(eventName);
        NoteSent(name, data);
        Native.Call(FacebookPlugin.Plugin, "logAppEvent", name, Json.TextOf(Value), Json.Serialize(data));
    }

    /// <summary>The server can switch groups of events off. Once it says anything of them, only logins are told unless it says so, too.</summary>
    static bool TrackingEnabled(string eventName)
    {
        if (!Prefs.HasKey(Knobs)) return true;
        var switches = new JsonDictionary(Json.Deserialize(Prefs.GetString(Knobs)) as Dictionary<string, object?>);
        bool IsOn(string key) => !StoredText.TryFlag(switches.getString(key), out var isOn) || isOn;

        var name = eventName.ToLowerInvariant();
        if (!IsOn("enabled")) return false;
        if (IsOn("onlylogin")) return name.Contains("login");
        return checkableEvents.FirstOrDefault(group => name.Contains(group.Word)).Switch is not { } key || IsOn(key);
    }

    static string getEventName(string eventName) => eventName switch
    {
        Launched => "fb_mobile_activate_app",
        CurrentLevel => "fb_mobile_level_achieved",
        "Purchase Intent" => "fb_mobile_initiated_checkout",
        "Buy Button" => "fb_mobile_custom_buy_button",
        "Game Initiated" => "fb_mobile_custom_game_initiated_ftux",
        _ => eventName,
    };
}
