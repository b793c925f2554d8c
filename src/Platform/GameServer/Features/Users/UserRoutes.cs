using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Registration and the flush of a player's record, and the reply that both get.</summary>
sealed class UserRoutes : ServerFeature
{
    const int MostProperties = 30;
    const int LongestProperties = 8 * 1024;

    ServerPlayers Players => Server.Players;

    protected internal override void AddRoutes(RouteTable routes)
    {
        routes.AddOpen("POST", "/api/users", Register);
        routes.Add("PUT", "/api/users/*", Flush);
    }

    /// <param name="record">The fields that the client is to take over.</param>
    public JsonObject Reply(ServerPlayer player, string secret, JsonObject? record = null)
    {
        Server.Feature<WelcomeGift>().Greet(player);
        var user = record?.DeepClone().AsObject() ?? [];
        user["id"] = player.Id;
        user["support"] = player.Support;
        user["link_code"] = Players.LinkCode(player, secret);
        var reply = new JsonObject
        {
            ["meta"] = new JsonObject { ["versions"] = new JsonObject { ["knobs"] = "1" } },
            ["user"] = user,
            ["data"] = new JsonObject(),
            ["srv_time"] = new DateTimeOffset(Now).ToUnixTimeSeconds(),
        };
        foreach (var feature in Server.Features) reply = WithShareOf(feature, player, reply);
        return reply;
    }

    JsonObject Register(ServerRequest request)
    {
        var device = request.Text("device", 100);
        Server.Feature<WelcomeGift>().Expect(device);
        var (player, secret) = Players.Register(device);
        NoteVisit(player, request);
        var reply = Reply(player, secret);
        reply["user"]!["secret"] = secret;
        return reply;
    }

    /// <summary>Keeps the record sent, unless the one at hand has played on further: then that one is the answer.</summary>
    JsonObject Flush(ServerRequest request)
    {
        request.MustBeFrom(request.Path[2]);
        var player = request.Player;
        var sent = PlayerFields.Check(request.Object("user"));
        NoteVisit(player, request);
        Server.Feature<ServerDeliveries>().Confirm(request);
        if (request.Flag("hard_reset") && Server.ServesStaff) Players.VoidLinkCode(player);
        else if (PlayerFields.IsAhead(player.Record, sent) || IsWanted(player.Record)) return Reply(player, request.Secret, player.Record);
        return Reply(Players.Keep(player, sent), request.Secret);

        // who has lost his record and begun anew has the old one back, unless he has played on further since
        bool IsWanted(JsonObject kept) => request.Flag("record_lost") && kept.Count > 0 && !PlayerFields.IsAhead(sent, kept);
    }

    void NoteVisit(ServerPlayer player, ServerRequest request)
    {
        var properties = request.Object("device_properties");
        if (properties.Count > MostProperties || properties.Any(one => one.Value is not JsonValue) || properties.ToJsonString().Length > LongestProperties)
            throw new Refusal($"\"device_properties\" must hold at most {MostProperties} short values.");
        Players.NoteVisit(player, request.Text("bucket", 10), properties);
        if (request.Flag("welcomed")) Server.Feature<WelcomeGift>().Note(player);
    }

    /// <summary>A feature that fails must not cost the player his flush: its share is left out, from reply and records alike.</summary>
    JsonObject WithShareOf(ServerFeature feature, ServerPlayer player, JsonObject reply)
    {
        var longer = reply.DeepClone().AsObject();
        try
        {
            Database.Do(() => feature.AddToUserReply(player, longer));
            return longer;
        }
        catch (Exception e) when (!ServerDatabase.IsDamage(e))
        {
            Log.Exception(e, $"game server: {feature.GetType().Name} can't add to the user reply");
            return reply;
        }
    }
}
