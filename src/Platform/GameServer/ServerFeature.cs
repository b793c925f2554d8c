using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// One feature's share of the game server: its routes, tables and first data. The server finds every class that derives
/// from this one and makes one of each. Requests are answered one at a time, so a feature needs no locks.
/// </summary>
public abstract class ServerFeature
{
    protected internal GameServer Server { get; internal set; } = null!;

    /// <summary>
    /// The SQL that leads from each version of the feature's tables to the next. Every entry runs once for a database,
    /// noted under the name of the class: a change is a further entry, never an edit.
    /// </summary>
    protected internal virtual string[] Tables => [];

    protected ServerDatabase Database => Server.Database;

    /// <summary>The server's time, in UTC. Scripts move it, so nothing here asks another clock.</summary>
    protected DateTime Now => Server.Clock();

    /// <summary>Fills the feature's tables when they are new. The tables of all other features are there by then.</summary>
    protected internal virtual void Seed()
    {
    }

    /// <summary>The clock has been put back or forward, or may have been: brings back what would otherwise wait until the times come that it showed.</summary>
    protected internal virtual void MendTimes()
    {
    }

    protected internal virtual void AddRoutes(RouteTable routes)
    {
    }

    /// <summary>Adds to the reply to a registration, a flush or a restore, whose "user" and "data" are there already.</summary>
    protected internal virtual void AddToUserReply(ServerPlayer player, JsonObject reply)
    {
    }

    /// <summary>Adds what this feature knows of a member, such as his club, to the profile that players get of him.</summary>
    protected internal virtual void AddToProfile(Member member, JsonObject profile)
    {
    }

    /// <summary>
    /// The next number of a table whose numbers the players' games remember. None comes twice, not even after an older database
    /// was put back: a game that knows it, or a later one, would drop what comes with it.
    /// </summary>
    /// <param name="since">The year from which it counts seconds, of which a number of the games holds 68 years.</param>
    protected long NextNumber(string table, int since = 2020) => Math.Max(
        (Now - new DateTime(since, 1, 1)).Ticks / TimeSpan.TicksPerSecond,
        1 + Database.Read("SELECT seq FROM sqlite_sequence WHERE name = $1", row => row.GetInt64(0), table).FirstOrDefault());

    /// <summary>
    /// For <see cref="MendTimes"/>: what lies further ahead than it can becomes now. If its time comes all the same, the clock
    /// was behind in between: what hasn't changed since gets back the time that was noted.
    /// </summary>
    /// <param name="now">In the column's own unit, like the last one.</param>
    protected void BringBack(string table, string column, long now, long mostAhead = 0)
    {
        var (place, latest) = ($"{table}.{column}", now + mostAhead);
        Database.Run(
            $"UPDATE {table} SET {column} = noted FROM mended_times WHERE place = $1 AND row = {table}.rowid AND {column} = mended AND noted <= $2", place, latest);
        Database.Run("DELETE FROM mended_times WHERE place = $1 AND noted <= $2", place, latest);
        Database.Run(
            $"""
            INSERT INTO mended_times (place, row, noted, mended) SELECT $1, rowid, {column}, $2 FROM {table} WHERE {column} > $3
            ON CONFLICT DO UPDATE SET noted = IIF(excluded.noted = mended, noted, excluded.noted), mended = excluded.mended
            """,
            place, now, latest);
        Database.Run($"UPDATE {table} SET {column} = $1 WHERE {column} > $2", now, latest);
    }
}
