using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>A player as the server knows him.</summary>
/// <param name="Support">The id that he gives to support, and with the link code to a restore.</param>
/// <param name="Record">The kept fields of his last flush; none before the first.</param>
public sealed record ServerPlayer(string Id, string Support, JsonObject Record)
{
    public int Level => (int?)Record["level"] ?? 1;
}
