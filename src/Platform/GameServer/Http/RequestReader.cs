using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Makes a request of what a client sends, or refuses it.</summary>
public static class RequestReader
{
    /// <summary>Largest body taken, in bytes.</summary>
    public const int LargestBody = 512 * 1024;

    const int Deepest = 32;
    const int PieceSize = 16 * 1024;
    const string Scheme = "Bearer ";

    static readonly JsonDocumentOptions strict = new() { MaxDepth = Deepest, AllowDuplicateProperties = false };

    internal static async Task<ServerRequest> Read(HttpListenerRequest http, TimeSpan timeForTheBody)
    {
        var body = http.HasEntityBody ? await ReadBody(http.InputStream, timeForTheBody) : null;
        // a page in a browser can reach the loopback address too; it must name its origin, and the game never does
        if (http.Headers["Origin"] is not null) throw new Refusal(HttpStatusCode.Forbidden, "Web pages are not served.");
        if (body is not null && !IsJson(http.ContentType))
            throw new Refusal(HttpStatusCode.UnsupportedMediaType, "The body must be marked as application/json.");

        var address = (http.RawUrl ?? "/").Split('?', 2);
        var authorization = http.Headers["Authorization"] ?? "";
        return new()
        {
            Method = http.HttpMethod,
            Path = RouteTable.Pieces(address[0]),
            Secret = authorization.StartsWith(Scheme, StringComparison.Ordinal) ? authorization[Scheme.Length..] : "",
            Fields = body is null ? ParseQuery(address.ElementAtOrDefault(1) ?? "") : ParseBody(body),
        };
    }

    static bool IsJson(string? contentType) => contentType?.Split(';')[0].Trim().Equals("application/json", StringComparison.OrdinalIgnoreCase) == true;

    static async Task<byte[]?> ReadBody(Stream stream, TimeSpan time)
    {
        using var late = new CancellationTokenSource(time);
        var body = new MemoryStream();
        var piece = new byte[PieceSize];
        try
        {
            // the listener's streams don't heed a token themselves
            while (await stream.ReadAsync(piece).AsTask().WaitAsync(late.Token) is var count and > 0)
            {
                if (body.Length + count > LargestBody)
                    throw new Refusal(HttpStatusCode.RequestEntityTooLarge, $"The body is larger than {LargestBody} bytes.");
                body.Write(piece, 0, count);
            }
        }
        catch (OperationCanceledException)
        {
            throw new Refusal(HttpStatusCode.RequestTimeout, "The body took too long.");
        }
        catch (Exception e) when (e is HttpListenerException or IOException)
        {
            throw new Refusal("The body broke off.");
        }
        return body.ToArray();
    }

    static JsonObject ParseBody(byte[] body)
    {
        try
        {
            // texts are decoded only when somebody asks for them: broken ones must show here, not in a route
            var reader = new Utf8JsonReader(body, new JsonReaderOptions { MaxDepth = Deepest });
            while (reader.Read())
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
            return JsonNode.Parse(body, documentOptions: strict) as JsonObject ?? throw new Refusal("The body must be a JSON object.");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            throw new Refusal("The body is not valid JSON.");
        }
    }

    static JsonObject ParseQuery(string query)
    {
        var fields = new JsonObject();
        foreach (var pair in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var halves = Array.ConvertAll(pair.Split('=', 2), half => WebUtility.UrlDecode(half));
            if (!fields.TryAdd(halves[0], halves.ElementAtOrDefault(1) ?? "")) throw new Refusal("The query gives a parameter twice.");
        }
        return fields;
    }
}
