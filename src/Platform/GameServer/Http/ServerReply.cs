/*
 * Holds an answer as finished bytes; JSON with status 200 is the default.
 */
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>What goes back to the client.</summary>
sealed record ServerReply(byte[] Body, string ContentType = "application/json; charset=utf-8", HttpStatusCode Status = HttpStatusCode.OK)
{
    public static ServerReply Of(JsonObject reply) => new(Encoding.UTF8.GetBytes(reply.ToJsonString()));

    /// <summary>
    /// Only the status differs from a normal JSON reply.
    /// </summary>
    public static ServerReply Error(HttpStatusCode status, string reason) => Of(new() { ["error"] = reason }) with { Status = status };
}
