using System.Net;

namespace Brightwin.Platform;

/// <summary>Thrown to refuse a request; the client is told the reason, and what the request has changed is undone.</summary>
public sealed class Refusal(HttpStatusCode status, string reason) : Exception(reason)
{
    /// <summary>The refusal of a request that says something wrong.</summary>
    public Refusal(string reason) : this(HttpStatusCode.BadRequest, reason)
    {
    }

    public HttpStatusCode Status => status;

    /// <summary>The client takes this for a server that has forgotten it, and registers anew: no other refusal has its status.</summary>
    internal static Refusal NotThePlayer() => new(HttpStatusCode.Unauthorized, "This needs the player's secret.");
}
