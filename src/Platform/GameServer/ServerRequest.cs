/*
 * Turns an HTTP request into a value held whole in memory, from which route handlers take typed
 * fields. Read collects the method, path pieces, query and bearer secret, then passes the body
 * through ReadBody, which limits its size, and Parse, which demands a JSON object. Handlers go on
 * with Text, Flag and Object. Malformed input ends in a Refusal that carries the HTTP status and
 * the reason.
 */
using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Thrown to refuse a request; the client is told the reason.</summary>
public sealed class Refusal(int status, string reason) : Exception(reason)
{
    public int Status => status;
}

/// <summary>One request, read whole and known to be well formed.</summary>
public sealed class ServerRequest
{
    /// <summary>
    /// Nesting deeper than 32 levels or a key given twice raises a JsonException, which Parse turns
    /// into a 400.
    /// </summary>
    static readonly JsonDocumentOptions strict = new() { MaxDepth = 32, AllowDuplicateProperties = false };

    public required string Method { get; init; }

    /// <summary>
    /// Empty pieces are dropped, so "/api/users/123" gives "api", "users", "123" and the player's
    /// id is at index 2.
    /// </summary>
    public required string[] Path { get; init; }

    /// <summary>What follows the question mark, as it was sent.</summary>
    public required string Query { get; init; }

    /// <summary>The secret that the client presents, empty without one.</summary>
    public required string Secret { get; init; }

    public required JsonObject Body { get; init; }

    /// <summary>
    /// A missing key and a JSON null count alike: "" when optional, a 400 when required.
    /// </summary>
    public string Text(string key, int longest, bool required = true)
    {
        var value = Body[key];
        if (value is null && !required) return "";
        if (value is not JsonValue single || !single.TryGetValue<string>(out var text)) throw new Refusal(400, $"\"{key}\" must be a text.");
        return text.Length <= longest ? text : throw new Refusal(400, $"\"{key}\" is longer than {longest}.");
    }

    /// <summary>
    /// Anything but a JSON true reads as false, even 1 or "true"; nothing is refused.
    /// </summary>
    public bool Flag(string key) => Body[key] is JsonValue value && value.TryGetValue<bool>(out var flag) && flag;

    /// <summary>
    /// The result still belongs to Body, so it must be cloned before it can be put into another
    /// JSON tree.
    /// </summary>
    public JsonObject Object(string key) => Body[key] as JsonObject ?? throw new Refusal(400, $"\"{key}\" must be an object.");

    internal static async Task<ServerRequest> Read(HttpListenerRequest http, string path)
    {
        const string scheme = "Bearer ";
        var authorization = http.Headers["Authorization"] ?? "";
        return new()
        {
            Method = http.HttpMethod,
            Path = path.Split('/', StringSplitOptions.RemoveEmptyEntries),
            Query = http.RawUrl?.Split('?', 2) is [_, var query] ? query : "",
            Secret = authorization.StartsWith(scheme, StringComparison.Ordinal) ? authorization[scheme.Length..] : "",
            Body = http.HasEntityBody ? Parse(await ReadBody(http.InputStream)) : [],
        };
    }

    static async Task<ReadOnlyMemory<byte>> ReadBody(Stream stream)
    {
        var body = new MemoryStream();
        var piece = new byte[16 * 1024];
        while (await stream.ReadAsync(piece) is var count and > 0)
        {
            // Counts the bytes that really arrive, before they are stored, whatever length the
            // client announced.
            if (body.Length + count > GameServer.LargestBody) throw new Refusal(413, $"The body is larger than {GameServer.LargestBody} bytes.");
            body.Write(piece, 0, count);
        }
        // The buffer is usually larger than what was written; without the cut, its unused end
        // would reach the JSON parser.
        return body.GetBuffer().AsMemory(0, (int)body.Length);
    }

    static JsonObject Parse(ReadOnlyMemory<byte> body)
    {
        try
        {
            return JsonNode.Parse(body.Span, documentOptions: strict) as JsonObject ?? throw new Refusal(400, "The body must be a JSON object.");
        }
        catch (JsonException)
        {
            throw new Refusal(400, "The body is not valid JSON.");
        }
    }
}
