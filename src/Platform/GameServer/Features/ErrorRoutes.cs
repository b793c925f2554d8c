/*
 * Takes the error reports that games post and keeps them as JSON in one table, from which Latest
 * reads. Keep checks the sender, the version and the length of the list, then has Checked cut each
 * record down to the known fields before it is stored. A last step trims the table.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Keeps the latest errors that games have reported, for their makers to look at.</summary>
public sealed class ErrorRoutes : ServerFeature
{
    const int MostKept = 100, MostInReport = 8, LongestText = 5000, LongestVersion = 40;

    static readonly IReadOnlyList<string> recordFields = ["exception", "stack", "scene", "game_state", "time", "resumed", "lastHit"];

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE errors (
            id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL, received TEXT NOT NULL, version TEXT NOT NULL, record TEXT NOT NULL,
            UNIQUE (player, record));
        """,
    ];

    /// <summary>The records as JSON, the newest first.</summary>
    public List<string> Latest => Database.Read("SELECT record FROM errors ORDER BY id DESC", row => row.GetString(0));

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("POST", "/api/errors", Keep);

    JsonObject Keep(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        var version = request.Text("clientVersion", LongestVersion);
        if (request.Fields["errorLog"] is not JsonArray { Count: > 0 and <= MostInReport } records)
            throw new Refusal($"\"errorLog\" must be a list of 1 to {MostInReport} errors.");

        // a report repeats the errors of those that are still on their way
        foreach (var record in records)
        {
            // Player and record together are unique, so a repeated error is ignored and the first
            // row keeps its time, version and id.
            Database.Run(
                "INSERT OR IGNORE INTO errors (player, received, version, record) VALUES ($1, $2, $3, $4)",
                request.Player.Id, Now.ToString("O"), version, Checked(record).ToJsonString());
        }
        // All players share the limit: a 101st row pushes out the one with the lowest id.
        Database.Run("DELETE FROM errors WHERE id NOT IN (SELECT id FROM errors ORDER BY id DESC LIMIT $1)", MostKept);
        return new() { ["success"] = true };
    }

    static JsonObject Checked(JsonNode? record)
    {
        if (record is not JsonObject fields) throw new Refusal("Each error must be an object.");
        var kept = new JsonObject();
        // Going by recordFields, not by the order sent, gives equal errors equal JSON, on which
        // the table's uniqueness rests. Missing fields are skipped and unknown ones dropped.
        foreach (var name in recordFields.Where(fields.ContainsKey))
        {
            // A null or a number fails here too, not just a text that is too long.
            kept[name] = fields[name] is JsonValue value && value.TryGetValue(out string? text) && text.Length <= LongestText
                ? text
                : throw new Refusal($"\"{name}\" must be a text of at most {LongestText} characters.");
        }
        return kept;
    }
}
