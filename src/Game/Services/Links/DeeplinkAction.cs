using System.Text;

namespace Brightwin;

public enum DeeplinkSource { RPNs, LPNs, EmailBlast, PlainDeeplink, Facebook, Adjust }

/// <summary>One link as it was received.</summary>
/// <param name="identifier">Names it in the queue and towards the plugin.</param>
/// <param name="decodedAction">The payload's JSON text; empty when the link holds none.</param>
public sealed record DeeplinkAction(string identifier, string encodedAction, string decodedAction, DeeplinkSource source)
{
    const string PayloadParameter = "g";

    public bool IsValidAction => decodedAction != "";

    /// <summary>Its sender has given it a name and tells of it again until he hears that it was followed.</summary>
    public bool IsNamed => identifier != encodedAction && identifier != decodedAction;

    /// <summary>From an address, an encoded payload, or the plugin's record around either.</summary>
    public static DeeplinkAction Read(string text, DeeplinkSource source)
    {
        var record = Json.Deserialize(text) is Dictionary<string, object?> fields ? new JsonDictionary(fields) : null;
        var action = record?.getJsonDictionary("parameters")?.getString(PayloadParameter, null) ?? record?.getString("action") ?? text;
        var encoded = action.Contains("://") ? PayloadIn(action) : action;
        return new(record?.getSafeString("identifier", null) ?? encoded, encoded, Decode(encoded), source);
    }

    /// <summary>The data of a notification, which is the payload itself.</summary>
    public static DeeplinkAction OfJson(string json, DeeplinkSource source)
    {
        Log.Info($"DeeplinkAction. Forcing Json: {json}");
        return new(json, "", json, source);
    }

    /// <summary>The form that a payload has in a link.</summary>
    public static string Encode(string json) => Uri.EscapeDataString(Convert.ToBase64String(Encoding.UTF8.GetBytes(json)));

    /// <summary>Empty in a link that is neither of the web nor of the game's own scheme. Split by hand: the system's parser would write a host, and so the payload, in small letters.</summary>
    static string PayloadIn(string url)
    {
        var schemeAndRest = url.Split('#')[0].Split("://", 2);
        var pathAndQuery = schemeAndRest[^1].Split('?', 2);
        var segments = pathAndQuery[0].Split('/', StringSplitOptions.RemoveEmptyEntries);
        var scheme = schemeAndRest[0].ToLowerInvariant();
        if (scheme == App.Configuration?.appConfig.deeplinkScheme) return segments.FirstOrDefault("");
        if (scheme is not ("http" or "https")) return "";

        var pairs = pathAndQuery.Skip(1).SelectMany(query => query.Split('&')).Select(pair => pair.Split('=', 2));
        return pairs.FirstOrDefault(pair => pair is [PayloadParameter, not ""])?[1] ?? segments.Skip(1).FirstOrDefault("");
    }

    static string Decode(string encoded)
    {
        try
        {
            return Encoding.UTF8.GetString(Convert.FromBase64String(Uri.UnescapeDataString(encoded)));
        }
        catch (FormatException)
        {
            Log.Warn($"DeeplinkAction. All good but unable to parse {encoded}");
            return "";
        }
    }
}
