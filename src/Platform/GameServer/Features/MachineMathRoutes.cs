/*
 * Takes a machine's statistics from staff over one PUT route, checks that each expected field is a
 * text of limited length, and stores them as one JSON record. Kept returns the stored records
 * ordered by machine and mode.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Keeps the latest sample that the staff have sent of each machine and mode.</summary>
public sealed class MachineMathRoutes : ServerFeature
{
    const int LongestName = 100, LongestReport = 20_000;

    static readonly IReadOnlyList<string> shortFields =
        ["machineType", "rngMode", "rtp_result", "number_of_samples", "last_sample_date", "build_info", "appVersion", "exp_rtp", "exp_rtp_dev"];

    protected internal override string[] Tables =>
        ["CREATE TABLE machine_math (machine TEXT NOT NULL, mode TEXT NOT NULL, player TEXT NOT NULL, record TEXT NOT NULL, PRIMARY KEY (machine, mode));"];

    /// <summary>The records as JSON.</summary>
    public List<string> Kept => Database.Read("SELECT record FROM machine_math ORDER BY machine, mode", row => row.GetString(0));

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("PUT", "/api/machine_math_stats", Keep);

    JsonObject Keep(ServerRequest request)
    {
        Server.MustServeStaff();
        var sent = request.Object("math");
        // All fields are checked before the write, so a refusal leaves the stored record
        // untouched. The sender isn't part of the key, so a sample from someone else replaces the
        // earlier one too.
        var record = new JsonObject { ["sampling_results"] = TextOf(sent, "sampling_results", LongestReport) };
        foreach (var name in shortFields) record[name] = TextOf(sent, name, LongestName);
        Database.Run(
            "INSERT OR REPLACE INTO machine_math (machine, mode, player, record) VALUES ($1, $2, $3, $4)",
            (string)record["machineType"]!, (string)record["rngMode"]!, request.Player.Id, record.ToJsonString());
        return new() { ["success"] = true };
    }

    /// <summary>
    /// A missing field, a null or a JSON number is refused: 96.5 must come as "96.5". An empty text
    /// passes.
    /// </summary>
    static string TextOf(JsonObject sent, string name, int longest) =>
        sent[name] is JsonValue value && value.TryGetValue(out string? text) && text.Length <= longest
            ? text
            : throw new Refusal($"\"{name}\" must be a text of at most {longest} characters.");
}
