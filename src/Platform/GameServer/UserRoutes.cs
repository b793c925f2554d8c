/*
 * Answers the four routes by which a game registers, saves its record, copies progress from
 * another player and stores a snapshot. Handlers check the request's fields and leave storage to
 * server.Players; all but Register demand the player's secret. Register, Flush and a successful
 * Import end in Reply, which wraps the user object with the knobs and the server's time.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Registration, the flush of a player's record, restored progress and snapshots.</summary>
sealed class UserRoutes(GameServer server)
{
    const int LongestBlob = 256 * 1024;

    public void AddTo(RouteTable routes)
    {
        routes.Add("POST", "/api/users", Register);
        routes.Add("PUT", "/api/users/*", Flush);
        routes.Add("POST", "/api/imports", Import);
        routes.Add("POST", "/api/blobs", KeepBlob);
    }

    /// <summary>
    /// This is the only reply that contains the secret. A new player has nothing to confirm, so
    /// Deliveries gets an empty list and supplies the object that the rest is added to.
    /// </summary>
    JsonObject Register(ServerRequest request)
    {
        var device = request.Text("device", 100);
        var made = server.Players.Register(device, request.Text("bucket", 10), Properties(request));
        var user = server.Players.Deliveries(made.Id, []);
        user["id"] = made.Id;
        user["support"] = made.Support;
        user["link_code"] = made.LinkCode;
        user["secret"] = made.Secret;
        return Reply(user);
    }

    JsonObject Flush(ServerRequest request)
    {
        var player = request.Path[2];
        var sent = PlayerFields.Check(request.Object("user"));
        var (bucket, properties) = (request.Text("bucket", 10), Properties(request));
        // Must come before Authorize, which answers 401 for an id without a row. For a known
        // player it gives null and changes nothing.
        var again = server.Players.TakeInAgain(player, request.Secret, "", bucket, properties);
        server.Players.Authorize(player, request.Secret);
        // Null means that the sent record was stored; otherwise this is the server's record, which
        // the client is to take over. A hard reset skips the comparison.
        var ahead = server.Players.Update(player, sent, bucket, properties, request.Flag("hard_reset"));
        var user = server.Players.Deliveries(player, Confirmed(request));
        // A JSON node can have only one parent, hence the clones. The id is set afterwards, so
        // that one inside the record can't replace it.
        foreach (var (name, value) in ahead ?? new JsonObject()) user[name] = value?.DeepClone();
        user["id"] = player;
        // Taking a player in again makes a new support id and link code, so the client must learn
        // them.
        if (again is not null) (user["support"], user["link_code"]) = (again.Support, again.LinkCode);
        return Reply(user);
    }

    JsonObject Import(ServerRequest request)
    {
        var player = request.Text("user_id", 20);
        server.Players.Authorize(player, request.Secret);
        var support = request.Text("support_id", 20).Trim();
        var code = request.Text("force_valid", 100, required: false);
        // A match spares the comparison of the link code, though the request must still contain
        // that field.
        var trusted = server.CompanyDeviceCode != "" && code == server.CompanyDeviceCode;
        // An unknown support id, an empty record and a wrong link code all get this same answer.
        if (server.Players.Import(player, support, request.Text("link_code", 20), trusted) is not { } record) return new() { ["success"] = false };

        var user = record.DeepClone().AsObject();
        // The copied record may carry another id, and Reply looks the player up by this one.
        user["id"] = player;
        var reply = Reply(user);
        reply["success"] = true;
        reply["old_support_id"] = support;
        return reply;
    }

    JsonObject KeepBlob(ServerRequest request)
    {
        var player = request.Text("user_id", 20);
        server.Players.Authorize(player, request.Secret);
        var type = request.Text("type", 20);
        if (type != "player") throw new Refusal(400, "Only snapshots of the type \"player\" are kept.");
        server.Players.KeepBlob(player, type, request.Text("data", LongestBlob));
        return new() { ["success"] = true };
    }

    /// <summary>
    /// Needs user["id"] to be set, and the record to be stored already, because the knobs are
    /// worked out from the record read back from the database.
    /// </summary>
    JsonObject Reply(JsonObject user) => new()
    {
        ["meta"] = new JsonObject { ["versions"] = new JsonObject { ["knobs"] = "1" } },
        ["user"] = user,
        ["data"] = new JsonObject { ["knobs"] = PlayerKnobs.For(server.Knobs, server.Players.Record((string)user["id"]!), server.Clock()) },
        ["srv_time"] = new DateTimeOffset(server.Clock()).ToUnixTimeSeconds(),
    };

    /// <summary>
    /// A JSON null or a nested object or array is refused like an overlong value.
    /// </summary>
    static JsonObject Properties(ServerRequest request)
    {
        var properties = request.Object("device_properties");
        if (properties.Count > 30 || properties.Any(p => p.Value is not JsonValue || p.Value.ToString().Length > 4000))
            throw new Refusal(400, "\"device_properties\" must hold at most 30 short values.");
        return properties;
    }

    /// <summary>
    /// Without a list nothing is confirmed. One entry that isn't a whole number refuses the request
    /// before any delivery is deleted.
    /// </summary>
    static List<long> Confirmed(ServerRequest request)
    {
        if (request.Body["received"] is not { } list) return [];
        if (list is not JsonArray { Count: <= 1000 } ids) throw new Refusal(400, "\"received\" must be a list of ids.");
        return [.. ids.Select(id => id is JsonValue value && value.TryGetValue<long>(out var number) ? number : throw new Refusal(400, "\"received\" must hold numbers."))];
    }
}
