using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Brightwin.Platform;

/// <summary>Makes a request of what a client sends, or refuses it.</summary>
public static class RequestReader
{
    /// <summary>Largest body taken, in bytes.</summary>
    public const int LargestBody = 512 * 1024;

    const int Deepest = 32;
    const string Scheme = "Bearer ";

    static readonly JsonDocumentOptions strict = new() { MaxDepth = Deepest, AllowDuplicateProperties = false };

    internal static async Task<ServerRequest> Read(HttpRequest http, string address)
    {
        var body = await ReadBody(http.Body);
        // a page in a browser can reach the loopback address too; but it names its origin, or a host of its own that leads here
        if (http.Headers.Origin.Count > 0 || "http://" + http.Host != address) throw new Refusal(HttpStatusCode.Forbidden, "Web pages are not served.");
        if (body.Length > 0 && !http.HasJsonContentType())
            throw new Refusal(HttpStatusCode.UnsupportedMediaType, "The body must be marked as application/json.");

        var authorization = http.Headers.Authorization.ToString();
        return new()
        {
            Method = http.Method,
            Path = RouteTable.Pieces(http.Path.Value ?? ""),
            Secret = authorization.StartsWith(Scheme, StringComparison.Ordinal) ? authorization[Scheme.Length..] : "",
            Fields = body.Length > 0 ? ParseBody(body) : ParseQuery(http.Query),
            GivenUp = http.HttpContext.RequestAborted,
        };
    }

    static async Task<byte[]> ReadBody(Stream stream)
    {
        try
        {
            var body = new MemoryStream();
            await stream.CopyToAsync(body);
            return body.ToArray();
        }
        catch (BadHttpRequestException e)
        {
            throw new Refusal((HttpStatusCode)e.StatusCode, e.Message);
        }
        catch (IOException)
        {
            throw new Refusal("The body broke off.");
        }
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

    static JsonObject ParseQuery(IQueryCollection query)
    {
        var fields = new JsonObject();
        foreach (var (name, values) in query)
            fields[name] = values.Count == 1 ? values[0] : throw new Refusal("The query gives a parameter twice.");
        return fields;
    }
}
