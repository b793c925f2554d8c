/*
 * Turns event names into roles, looks up the token of each role and passes it with its parameters
 * to the native plugin. The constructor starts the plugin and then fills eventTokens from
 * AdjustConfig; after that trackEvent and trackCharge both go through Send, which drops a role
 * without a token.
 */
namespace Brightwin;

/// <summary>Tells the attribution service of milestones. It takes no names: each role has a token that the service has issued.</summary>
public sealed class AdjustTracking : Tracker
{
    const string Plugin = "Attribution", Placeholder = "token", LevelRole = "level_up";

    readonly Dictionary<string, string> eventTokens = [];

    public AdjustTracking(string appToken)
    {
        Native.Call(Plugin, "start", appToken, CompanyDevices.CompanyDevice ? "sandbox" : "production");
        AdjustConfig.Load().LinkTokens(this);
    }

    public override string pluginName => "Adjust";

    /// <summary>
    /// The first token of a role wins. A placeholder is not stored, so its role counts as having
    /// none.
    /// </summary>
    public void AddEventToken(string eventName, string eventToken)
    {
        if (eventTokens.ContainsKey(eventName)) Log.Error($"{eventName}'s token was already added before!");
        else if (eventToken == Placeholder) Log.Warn($"Token for {eventName} is the default one. Not Adding.");
        else eventTokens[eventName] = eventToken;
    }

    /// <summary>
    /// The empty id makes BuildTrackChargeEvent leave out the transaction.
    /// </summary>
    public override void trackCharge(float dollars, NativePurchase purchase) =>
        Send("revenue", AdjustPlugin.BuildTrackChargeEvent(dollars, transactionId: ""));

    protected override void trackEvent(string eventName, Dictionary<string, object?> data)
    {
        var role = eventName.ToLowerInvariant().Replace(' ', '_');
        // "Current Level" with level 10 sends "level_up" carrying the 10, then "level_up_10" if
        // that role has a token. The check comes first so that ordinary levels do not log an error
        // in Send.
        if (role == "current_level")
        {
            var level = data["Level"];
            Send(LevelRole, new(DeviceParameters()) { ["level"] = level });
            role = $"{LevelRole}_{level}";
            // only some levels are milestones
            if (!eventTokens.ContainsKey(role)) return;
        }
        Send(role, DeviceParameters());
    }

    /// <summary>
    /// A model of "Acme One" gives the brand "Acme" and the model "Acme%20One".
    /// </summary>
    static Dictionary<string, object?> DeviceParameters() => new()
    {
        ["brand"] = DeviceProperties.DeviceModel.Split(' ')[0],
        ["model"] = Uri.EscapeDataString(DeviceProperties.DeviceModel),
    };

    void Send(string role, Dictionary<string, object?> parameters)
    {
        if (!eventTokens.TryGetValue(role, out var token))
        {
            Log.Error(role == LevelRole ? $"{role} has no token (or is default '{Placeholder}') for Adjust, not tracking." : $"{role} has no token for Adjust, not tracking.");
            return;
        }
        NoteSent(role, parameters);
        Native.Call(Plugin, "trackEvent", token, Json.Serialize(parameters));
    }
}
