/*
 * Turns game events, player properties and purchases into calls to the native analytics plugin. An
 * event comes through Tracker.track, which drops unregistered names and hands over a copy of the
 * data; trackEvent then checks the stored switches, adds player facts, and sends user properties
 * ahead of the event. Purchases and properties don't pass these switches.
 */
namespace Brightwin;

/// <summary>Sends events to the product analytics, with all that is known of the player. The server can switch groups of them off.</summary>
public sealed class AmplitudePlugin : Tracker
{
    const string Plugin = "ProductAnalytics", Knobs = "amplitude";

    /// <summary>An event belongs to the first group that its name contains.</summary>
    static readonly IReadOnlyList<string> checkableEvents =
        ["spin", "freecredits", "session", "maxbet", "doubleup", "rorovazezor", "wallpost", "freeperkawarded", "multiplierwheel"];

    public AmplitudePlugin(string apiKey, string deviceId) => Native.Call(Plugin, "start", apiKey, deviceId);

    public override string pluginName => "Amplitude";

    public override void identify(string userId) => Native.Call(Plugin, "setUserId", userId);

    public override void superProperty(string propertyName, object? propertyValue) => SetUserProperties(new() { [propertyName] = propertyValue });

    public override void peopleProperty(string propertyName, object? propertyValue) => superProperty(propertyName, propertyValue);

    public override void trackCharge(float dollars, NativePurchase purchase)
    {
        // Without a signature there is only a warning; an empty one is skipped silently.
        if (purchase.Signature is null) Log.Warn("Not tracking with Amplitude due to missing signature. Everything is good though.");
        else if (purchase.Signature != "") Native.Call(Plugin, "logRevenue", purchase.Sku, Json.TextOf(dollars), purchase.OriginalJson, purchase.Signature);
    }

    protected override void trackEvent(string eventName, Dictionary<string, object?> data)
    {
        if (!TrackingEnabled(eventName)) return;

        // TryAdd lets a value that the caller has set win over the player's current one.
        data.TryAdd("credits", StoredText.Told(App.Player.credits));
        data.TryAdd("level", Json.TextOf(App.Player.level));
        data.TryAdd("xp", StoredText.Told(App.Player.experience));
        // The stash keeps this same dictionary, so the added facts show there too.
        NoteSent(eventName, data);
        SetUserProperties(PlayerFacts.Gather());
        Native.Call(Plugin, "logEvent", eventName, Json.Serialize(data));
    }

    static void SetUserProperties(Dictionary<string, object?> properties) => Native.Call(Plugin, "setUserProperties", Json.Serialize(properties));

    /// <summary>Only a plain "false" switches anything off.</summary>
    static bool TrackingEnabled(string eventName)
    {
        // With nothing stored, the "{}" leaves each switch on.
        var switches = new JsonDictionary(Json.Deserialize(Prefs.GetString(Knobs, "{}")) as Dictionary<string, object?>);
        bool IsOn(string key) => !StoredText.TryFlag(switches.getString(key), out var isOn) || isOn;

        var name = eventName.Replace(" ", "").ToLowerInvariant();
        // List order decides when several groups fit. "Max Bet Hit" becomes "maxbethit" and falls
        // under "maxbet"; "Level Up" fits none and heeds only "enabled".
        var group = checkableEvents.FirstOrDefault(name.Contains);
        // The spin group's switch is stored under "spins", though names are matched against
        // "spin".
        return IsOn("enabled") && (group is null || IsOn(group == "spin" ? "spins" : group));
    }
}
