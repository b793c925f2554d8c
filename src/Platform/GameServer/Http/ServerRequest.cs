using System.Globalization;
using System.Net;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>One request, read whole and known to be well formed. Its readers refuse a field that is missing or out of bounds.</summary>
public sealed class ServerRequest
{
    const int LongestNumber = 40;

    public required string Method { get; init; }

    /// <summary>The pieces between the slashes.</summary>
    public required string[] Path { get; init; }

    /// <summary>The body; without one the parameters of the query, each as a text.</summary>
    public required JsonObject Fields { get; init; }

    /// <summary>Who asks, as the secret has shown.</summary>
    public ServerPlayer Player
    {
        get => field ?? throw new InvalidOperationException("An open route doesn't know who asks.");
        internal set;
    }

    /// <summary>The secret that the client presents, empty without one.</summary>
    internal string Secret { get; init; } = "";

    /// <summary>The client no longer waits for the answer.</summary>
    internal CancellationToken GivenUp { get; init; }

    /// <summary>Refuses a request that gives another id than that of the player who asks.</summary>
    public void MustBeFrom(string id)
    {
        if (id != Player.Id) throw Refusal.NotThePlayer();
    }

    public string Text(string key, int longest, bool required = true)
    {
        var value = Fields[key];
        if (value is null && !required) return "";
        if (value is not JsonValue single || !single.TryGetValue<string>(out var text)) throw new Refusal($"\"{key}\" must be a text.");
        return text.Length <= longest ? text : throw new Refusal($"\"{key}\" is longer than {longest}.");
    }

    /// <summary>A whole number, sent as a number or as text.</summary>
    public int Whole(string key, int least, int most) => Number(key) is { } number && decimal.IsInteger(number) && number >= least && number <= most
        ? (int)number
        : throw new Refusal($"\"{key}\" must be a whole number from {least} to {most}.");

    /// <summary>An amount of credits, sent as text or as a number.</summary>
    public decimal Amount(string key, decimal most) => Number(key) is { } number && number >= 0 && number <= most
        ? number
        : throw new Refusal(FormattableString.Invariant($"\"{key}\" must be an amount from 0 to {most}."));

    /// <summary>The number that stands in the path at this index, counted from "api".</summary>
    public int IdInPath(int index) => int.TryParse(Path[index], NumberStyles.None, CultureInfo.InvariantCulture, out var id)
        ? id
        : throw new Refusal(HttpStatusCode.NotFound, "There is nothing at this address.");

    public bool Flag(string key) => Fields[key] is JsonValue value && bool.TryParse(value.ToString(), out var flag) && flag;

    public JsonObject Object(string key) => Fields[key] as JsonObject ?? throw new Refusal($"\"{key}\" must be an object.");

    decimal? Number(string key) =>
        Fields[key] is JsonValue value && value.ToString() is { Length: <= LongestNumber } text
        && decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
}
