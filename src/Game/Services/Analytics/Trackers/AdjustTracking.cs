namespace Brightwin;

/// <summary>Tells the attribution service of milestones. It takes no names: each role has a token that the service has issued.</summary>
public sealed class AdjustTracking : Tracker
{
    const string Plugin = "Attribution", Tokens = "config/attribution-tokens";
    const string Placeholder = "token", LevelRole = "level_up", CURRENCY = "USD";

    readonly Dictionary<string, string> eventTokens = [];

    public AdjustTracking(string appToken)
    {
        Native.Call(Plugin, "start", appToken, CompanyDevices.CompanyDevice ? "sandbox" : "production");
        foreach (var (role, token) in Json.Deserialize(Resources.Load<string>(Tokens)) as Dictionary<string, object?> ?? [])
        {
            if (token is Placeholder) Log.Warn($"Token for {role} is the default one. Not Adding.");
            else eventTokens[role] = Json.TextOf(token);
        }
    }

    public override void trackCharge(float dollars, NativePurchase purchase) =>
        Send("revenue", new() { ["revenue"] = dollars, ["currency"] = CURRENCY });

    protected override void trackEvent(string eventName, Dictionary<string, object?> data)
    {
        var role = eventName.ToLowerInvariant().Replace(' ', '_');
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

    static Dictionary<string, object?> DeviceParameters() => new()
    {
        ["brand"] = DeviceProperties.DeviceModel.Split(' ')[0],
        ["model"] = Uri.EscapeDataString(DeviceProperties.DeviceModel),
    };

    void Send(string role, Dictionary<string, object?> parameters)
    {
        if (!eventTokens.TryGetValue(role, out var token))
        {
            Log.Error($"{role} has no token for Adjust, not tracking.");
            return;
        }
        NoteSent(role, parameters);
        Native.Call(Plugin, "trackEvent", token, Json.Serialize(parameters));
    }
}
