/*
 * Prepares a database in a fixed order: the server's own tables, the SQL steps that each feature
 * still lacks, a check for missing columns, and at last the first data of new features. The
 * versions table remembers how many steps each feature has had.
 */
namespace Brightwin.Platform;

/// <summary>Brings a database that was just opened up to what the server's features need.</summary>
static class ServerTables
{
    const string Own = """
        CREATE TABLE IF NOT EXISTS versions (feature TEXT PRIMARY KEY, version INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS world (seed INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS latest_request (ticks INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS mended_times (place TEXT NOT NULL, row INTEGER NOT NULL, noted INTEGER NOT NULL, mended INTEGER NOT NULL, PRIMARY KEY (place, row));
        """;

    public static void Prepare(GameServer server)
    {
        var database = server.Database;
        database.Run(Own);
        // The seed is stored once; on later openings the row is there and FirstSeed has no effect.
        database.Run("INSERT INTO world (seed) SELECT $1 WHERE NOT EXISTS (SELECT 1 FROM world)", server.FirstSeed);

        // Read before the loop writes to the table, so that it still tells below which features
        // are new.
        var versions = database.Read("SELECT feature, version FROM versions", row => (row.GetString(0), row.GetInt32(1))).ToDictionary();
        foreach (var feature in server.Features)
        {
            var name = feature.GetType().Name;
            var version = versions.GetValueOrDefault(name);
            // The version is a count of steps done: with 2 noted and 3 entries, only the third
            // runs.
            foreach (var step in feature.Tables.Skip(version)) database.Run(step);
            // A higher count noted earlier stays; lowering it would run those steps again later.
            // Renaming a feature's class makes it start from zero.
            database.Run("INSERT OR REPLACE INTO versions (feature, version) VALUES ($1, $2)", name, Math.Max(version, feature.Tables.Length));
        }
        if (versions.Count > 0) RequireAll(server);
        foreach (var feature in server.Features.Where(feature => !versions.ContainsKey(feature.GetType().Name))) feature.Seed();
    }

    /// <summary>A feature could never answer again when one of its columns is gone. Further ones may be there: a newer version adds them.</summary>
    static void RequireAll(GameServer server)
    {
        using var model = new ServerDatabase("", () => { });
        foreach (var step in server.Features.SelectMany(feature => feature.Tables).Prepend(Own)) model.Run(step);
        // Compares names in one direction only: a missing column throws, a surplus one passes.
        foreach (var column in Columns(model).Except(Columns(server.Database))) throw ServerDatabase.Damage($"There is no {column}.");
    }

    static List<string> Columns(ServerDatabase database) => database.Read(
        "SELECT tables.name || '.' || columns.name FROM sqlite_master AS tables, pragma_table_info(tables.name) AS columns", row => row.GetString(0));
}
