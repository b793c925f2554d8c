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

    /// <summary>Requests that wait until another one is done.</summary>
    readonly Queue<JsonRequest> queue = [];

    bool executing;

    public string ServerURL { get; } = ServerURL;

    /// <summary>Every request is tried: whether the device is online is asked only where the player must be told.</summary>
    public bool Reachable => true;

    public JsonRequest DoGet(string path, Action<string, Dictionary<string, object?>?>? onCompleteFunction, bool destroy = false, Dictionary<string, object?>? getParams = null) =>
        DoRequest(WithQuery(path, getParams), JsonRequest.GET, onCompleteFunction, null, GetTimeout, destroy);

    public JsonRequest DoPost(string url, object? postBody, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false) =>
        DoRequest(url, JsonRequest.POST, onCompleteFunction, postBody, timeout, destroy);

    public JsonRequest DoPut(string url, object? postBody, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false) =>
        DoRequest(url, JsonRequest.PUT, onCompleteFunction, postBody, timeout, destroy);

    public JsonRequest DoDelete(string url, Action<string, Dictionary<string, object?>?>? onCompleteFunction, int timeout = 10, bool destroy = false, Dictionary<string, object?>? deleteParams = null) =>
        DoRequest(WithQuery(url, deleteParams), JsonRequest.DELETE, onCompleteFunction, null, timeout, destroy);

    /// <summary>Posts what is in no hurry: it lets another request come to its end first.</summary>
    public void PostInTurn(string url, object? postBody, int timeout = 10)
    {
        queue.Enqueue(Make(url, JsonRequest.POST, null, postBody, timeout, false));
        if (!executing) Dequeue();
    }

    /// <summary>A request is done: the next one that waits may go.</summary>
    public void Dequeue()
    {
        executing = false;
        if (queue.TryDequeue(out var next)) Launch(next);
    }

    /// <param name="timeout">In seconds.</param>
    /// <param name="destroy">Calls the request off when the scene changes.</param>
    public JsonRequest DoRequest(string path, string methodType, Action<string, Dictionary<string, object?>?>? onCompleteCallback, object? postBody, int timeout, bool destroy)
    {
        var request = Make(path, methodType, onCompleteCallback, postBody, timeout, destroy);
        Launch(request);
        return request;
    }

    JsonRequest Make(string path, string methodType, Action<string, Dictionary<string, object?>?>? onComplete, object? body, int timeout, bool destroy) =>
        new(HostFor(path) + path, path, methodType, body, onComplete, timeout * 1000, destroy) { Secret = ServerSecret.Value };

    void Launch(JsonRequest request)
    {
        executing = true;
        NetworkThreadingHandler.Launch(request);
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
