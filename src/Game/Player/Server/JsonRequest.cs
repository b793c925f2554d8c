using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Brightwin;

/// <summary>One request to the game server. It is sent and read on other threads; the main thread polls <see cref="completed"/>.</summary>
public class JsonRequest(string url, string uri, string requestType, object? postParameters, Action<string, Dictionary<string, object?>?>? onComplete, int timeout, bool destroy)
{
    public const string GET = "GET";
    public const string POST = "POST";
    public const string PUT = "PUT";
    public const string DELETE = "DELETE";

    // without a time-out of its own: each request brings one; and a proxy could not reach a server on this machine
    static readonly PerGame<HttpClient> clients = new(() => new(new SocketsHttpHandler { UseProxy = false }) { Timeout = Timeout.InfiniteTimeSpan });

    readonly CancellationTokenSource cancelled = new();

    // what the caller does with its values afterwards must not reach the other thread
    readonly string body = requestType is POST or PUT ? Json.Serialize(postParameters) : "";

    HttpClient client = null!;
    Dictionary<string, object?>? onCompleteResponse;
    Exception? failure;

    // written last by the other thread: whoever reads true may read the rest
    volatile bool done;

    public string url { get; } = url;

    /// <summary>The path asked for, as the caller gave it.</summary>
    public string uri { get; } = uri;

    /// <summary>In milliseconds.</summary>
    public int timeout { get; } = timeout;

    /// <summary>The request is called off when the scene changes.</summary>
    public bool destroy { get; } = destroy;

    public bool requestFailed => failure is not null;

    /// <summary>The server has answered that it knows no player with this secret.</summary>
    public bool SecretRefused => failure is HttpRequestException { StatusCode: HttpStatusCode.Unauthorized };

    public bool completed => done;

    public virtual void execute()
    {
        // what follows the question mark can be a secret
        D.LogC(() => $"{requestType} {uri.Split('?')[0]}", DFilters.dev.NA, DFilters.g.COMMUNICATION, D.vLog);
        client = clients.Value;
        var patience = OpenRequests.AreDriven ? Timeout.Infinite : timeout;
        OpenRequests.Begin(() => Run(patience));
    }

    /// <summary>Gives the reply to whoever asked, once; null when the request failed or the reply was no JSON object.</summary>
    public virtual void fireCallback()
    {
        if (failure is not null) D.LogClientError(Describe(failure));
        var callback = onComplete;
        onComplete = null;
        callback?.Invoke(url, onCompleteResponse);
    }

    /// <summary>Calls the request off: nobody hears of it again.</summary>
    public virtual void Cleanup()
    {
        onComplete = null;
        cancelled.Cancel();
    }

    /// <summary>The reply has come too late: the server may have done what it was asked, but nobody hears of it.</summary>
    internal void GiveUp() => (failure, onCompleteResponse) = (new TimeoutException(), null);

    /// <summary>Does the exchange, on a pool thread; anything thrown is a failure.</summary>
    protected virtual async Task webRequestExecute(HttpClient client, CancellationToken end)
    {
        using var request = new HttpRequestMessage(new HttpMethod(requestType), url);
        if (body != "") request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        if (Secret != "") request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", Secret);
        using var response = await client.SendAsync(request, end);
        response.EnsureSuccessStatusCode();
        var text = await response.Content.ReadAsStringAsync(end);
        onCompleteResponse = Json.Deserialize(text) as Dictionary<string, object?>;
    }

    /// <summary>What proves to the server that the player's record is ours.</summary>
    internal string Secret { get; init; } = "";

    async Task Run(int patience)
    {
        try
        {
            using var end = CancellationTokenSource.CreateLinkedTokenSource(cancelled.Token);
            end.CancelAfter(patience);
            await webRequestExecute(client, end.Token);
        }
        catch (Exception e)
        {
            failure = e;
        }
        done = true;
    }

    string Describe(Exception e)
    {
        var start = requestType is POST or PUT ? $"DoPost(). url:{url} WebException: " : "DoGet(). WebException: ";
        return $"{start}{e.GetType().Name} : {e.Message}";
    }
}
