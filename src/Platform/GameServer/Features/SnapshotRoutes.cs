/*
 * Accepts a snapshot that a game posts for its own player and stores it as text in the blobs
 * table, one row per player and type.
 */
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Keeps each player's latest snapshot, for support to look at.</summary>
sealed class SnapshotRoutes : ServerFeature
{
    const int LongestSnapshot = 256 * 1024;

    protected internal override string[] Tables =>
    [
        """
        CREATE TABLE IF NOT EXISTS blobs (
            player TEXT NOT NULL REFERENCES players(id), type TEXT NOT NULL, content TEXT NOT NULL, PRIMARY KEY (player, type));
        """,
    ];

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("POST", "/api/blobs", Keep);

    JsonObject Keep(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        var type = request.Text("type", 20);
        if (type != "player") throw new Refusal("Only snapshots of the type \"player\" are kept.");
        // The key of player and type makes a new snapshot replace the previous one. The values
        // follow the order of the table's columns, which therefore must not change alone.
        Database.Run("INSERT OR REPLACE INTO blobs VALUES ($1, $2, $3)", request.Player.Id, type, request.Text("data", LongestSnapshot));
        return new() { ["success"] = true };
    }
}
