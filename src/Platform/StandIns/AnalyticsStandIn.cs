using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Writes down the events of the product analytics. A line tells of the player only what has changed since the one before.</summary>
public sealed class AnalyticsStandIn : StandIn
{
    readonly Dictionary<string, byte[]> known = [];
    JsonObject changed = [];
    string userId = "";

    protected override string[] Plugins => ["ProductAnalytics"];

    public void start(string apiKey, string deviceId) => userId = deviceId;

    public void setUserId(string id) => userId = id;

    public void setUserProperties(string json)
    {
        // it comes with every spin and is long, and most of it is known
        using var read = JsonDocument.Parse(json);
        foreach (var property in read.RootElement.EnumerateObject())
        {
            var text = JsonMarshal.GetRawUtf8Value(property.Value);
            if (known.TryGetValue(property.Name, out var before) && text.SequenceEqual(before)) continue;
            known[property.Name] = text.ToArray();
            changed[property.Name] = JsonNode.Parse(text);
        }
    }

    public void logEvent(string name, string json) => Write(name, JsonNode.Parse(json));

    /// <summary>The receipt and its signature prove a purchase, so they stay out of the file.</summary>
    public void logRevenue(string product, string price, string receipt, string signature) =>
        Write("revenue", new JsonObject { ["product"] = product, ["quantity"] = 1, ["price"] = price });

    void Write(string name, JsonNode? properties)
    {
        var line = AnalyticsFile.Line("analytics", name, properties);
        line["user_id"] = userId;
        line["user"] = changed;
        changed = [];
        AnalyticsFile.Append(line);
    }
}

/// <summary>Writes down the milestones of the attribution service, each under its token.</summary>
public sealed class AttributionStandIn : StandIn
{
    string environment = "";

    protected override string[] Plugins => ["Attribution"];

    public void start(string appToken, string wantedEnvironment) => environment = wantedEnvironment;

    public void trackEvent(string token, string json)
    {
        var line = AnalyticsFile.Line("attribution", token, JsonNode.Parse(json));
        line["environment"] = environment;
        AnalyticsFile.Append(line);
    }
}
