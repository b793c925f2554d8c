using System.Collections;

namespace Brightwin;

/// <summary>
/// The game's client for the server's JSON API. Every call sends at once; the reply comes back on the main thread,
/// in the frame in which it is complete, as the full address and the reply, which is null for any failure.
/// </summary>
public sealed class JsonApiRequester(string ServerURL)
{
    const int GetTimeout = 10;

    /// <summary>Words in a path that lead to a host of their own, and what its name gains.</summary>
    static readonly KeyValuePair<string, string>[] apiEndpoints = [new("league", "-leagues-")];

    public string ServerURL { get; } = ServerURL;

    public JsonRequest DoGet(string path, Action<string, Dictionary<string, object?>?>? onCompleteFunction, bool destroy = false, Dictionary<string, object?>? getParams = null) =>
        DoRequest(WithQuery(path, getParams), JsonRequest.GET, onCompleteFunction, null, GetTimeout, destroy);

    public JsonRequest DoPost(string url, object? postBody, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false) =>
        DoRequest(url, JsonRequest.POST, onCompleteFunction, postBody, timeout, destroy);

    public JsonRequest DoPut(string url, object? postBody, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false) =>
        DoRequest(url, JsonRequest.PUT, onCompleteFunction, postBody, timeout, destroy);

    public JsonRequest DoDelete(string url, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false, Dictionary<string, object?>? deleteParams = null) =>
        DoRequest(WithQuery(url, deleteParams), JsonRequest.DELETE, onCompleteFunction, null, timeout, destroy);

    /// <param name="timeout">In seconds.</param>
    /// <param name="destroy">Calls the request off when the scene changes.</param>
    public JsonRequest DoRequest(string path, string methodType, Action<string, Dictionary<string, object?>?>? onCompleteCallback, object? postBody, int timeout, bool destroy)
    {
        var request = new JsonRequest(HostFor(path) + path, path, methodType, postBody, onCompleteCallback, timeout * 1000, destroy)
        {
            Secret = ServerSecret.Value,
        };
        NetworkThreadingHandler.Launch(request);
        return request;
    }

    /// <summary>The query without its question mark: each key and value escaped by itself, blanks as plus signs, lists as JSON.</summary>
    public static string ToGetParams(Dictionary<string, object?>? parameters) =>
        string.Join('&', (parameters ?? []).Select(entry => Escape(entry.Key) + "=" + Escape(entry.Value is IList list ? Json.Serialize(list) : Json.TextOf(entry.Value))));

    static string Escape(string text) => Uri.EscapeDataString(text).Replace("%20", "+");

    static string WithQuery(string path, Dictionary<string, object?>? parameters) => parameters is null ? path : $"{path}?{ToGetParams(parameters)}";

    string HostFor(string path)
    {
        foreach (var (word, suffix) in apiEndpoints)
            if (path.Contains(word)) return Sharded(suffix);
        return ServerURL;
    }

    /// <summary>The first label of a host of three gains the suffix and the player's shard; other hosts have no shards.</summary>
    string Sharded(string suffix)
    {
        var host = new Uri(ServerURL);
        if (host.HostNameType != UriHostNameType.Dns || host.Host.Split('.').Length != 3) return ServerURL;
        var shard = App.Player.playerBucket == "A" ? "1" : "2";
        var end = ServerURL.IndexOf('.');
        return ServerURL[..end] + suffix + shard + ServerURL[end..];
    }
}
