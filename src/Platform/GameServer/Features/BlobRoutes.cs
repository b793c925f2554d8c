/*
 * Takes the text of a player's record by POST, checks it and keeps it in a table with one row for
 * each player, so a new copy replaces the former one. Keep checks the sender, then the type, then
 * lets Read and PlayerFields.Check deal with the text. The write comes last, so a refusal on the
 * way leaves the earlier copy as it was.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Keeps the latest copy of his record that a player has left, apart from the record itself.</summary>
public sealed class BlobRoutes : ServerFeature
{
    const int LongestCopy = 250_000;

    protected internal override string[] Tables =>
        ["CREATE TABLE player_copies (player TEXT PRIMARY KEY REFERENCES players(id), received TEXT NOT NULL, record TEXT NOT NULL);"];

    /// <summary>The copies as JSON.</summary>
    public List<string> Kept => Database.Read("SELECT record FROM player_copies ORDER BY player", row => row.GetString(0));

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("POST", "/api/blobs", Keep);

    JsonObject Keep(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        if (request.Text("type", 20) != "player") throw new Refusal("\"type\" must be \"player\".");
        // what is secret in a record isn't kept
        var record = PlayerFields.Check(Read(request.Text("data", LongestCopy)));
        Database.Run("INSERT OR REPLACE INTO player_copies (player, received, record) VALUES ($1, $2, $3)", request.Player.Id, Now.ToString("O"), record.ToJsonString());
        return new() { ["success"] = true };
    }

    static JsonObject Read(string text)
    {
        try
        {
            // Parsing succeeds for "[1]" or "null" too, but the cast then gives null, so they get
            // the same refusal as broken JSON.
            return JsonNode.Parse(text) as JsonObject ?? throw new Refusal("\"data\" must be the text of an object.");
        }
        catch (JsonException)
        {
            throw new Refusal("\"data\" must be the text of an object.");
        }
    }
}
