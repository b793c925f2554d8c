using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Awards and notices: they come with every user reply until the client has confirmed them.</summary>
public sealed class ServerDeliveries : ServerFeature
{
    const string Awards = "awards", Notices = "notices";
    const int MostInAReply = 100;
    const int MostConfirmed = 1000;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE IF NOT EXISTS deliveries (
            id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL REFERENCES players(id), kind TEXT NOT NULL, content TEXT NOT NULL);
        """,
    ];

    /// <summary>Grants something with the player's next flush.</summary>
    public void AddAward(string player, string kind, string amount) => Deliver(player, Awards, new() { ["kind"] = kind, ["amount"] = amount });

    /// <summary>Shows the player a text after the next flush.</summary>
    /// <param name="prompt">"OK", "CLOSE" or "OK_CLOSE".</param>
    public void AddNotice(string player, string text, string prompt = "OK", bool localize = false) =>
        Deliver(player, Notices, new() { ["msg"] = text, ["ack"] = prompt, ["loc"] = localize });

    /// <summary>Forgets what the request names as received.</summary>
    internal void Confirm(ServerRequest request)
    {
        if (request.Fields["received"] is not { } list) return;
        if (list is not JsonArray { Count: <= MostConfirmed } ids) throw new Refusal("\"received\" must be a list of ids.");
        foreach (var id in ids)
        {
            // one that names nothing must not cost the player his flush
            if (id is JsonValue value && value.TryGetValue<long>(out var number)) Forget(request.Player, number);
        }
    }

    protected internal override void AddToUserReply(ServerPlayer player, JsonObject reply)
    {
        var user = reply["user"]!;
        user[Awards] = new JsonArray();
        user[Notices] = new JsonArray();
        var waiting = Database.Read(
            "SELECT id, kind, content FROM deliveries WHERE player = $1 ORDER BY id LIMIT $2",
            row => (Id: row.GetInt64(0), Kind: row.GetString(1), Content: ServerDatabase.Json(row, 2)),
            player.Id, MostInAReply);
        foreach (var (id, kind, content) in waiting)
        {
            if (content is null)
            {
                Forget(player, id);
                continue;
            }
            content["id"] = id;
            user[kind]!.AsArray().Add(content);
        }
    }

    void Forget(ServerPlayer player, long id) => Database.Run("DELETE FROM deliveries WHERE player = $1 AND id = $2", player.Id, id);

    void Deliver(string player, string kind, JsonObject content) => Database.Run("INSERT INTO deliveries (id, player, kind, content) VALUES ($1, $2, $3, $4)",
        NextNumber("deliveries", since: 1970), player, kind, content.ToJsonString());
}
