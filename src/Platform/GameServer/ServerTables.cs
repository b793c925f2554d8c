namespace Brightwin.Platform;

/// <summary>Brings a database that was just opened up to what the server's features need.</summary>
static class ServerTables
{
    const string Own = """
        CREATE TABLE IF NOT EXISTS versions (feature TEXT PRIMARY KEY, version INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS world (seed INTEGER NOT NULL);
        """;

    public static void Prepare(GameServer server)
    {
        var database = server.Database;
        database.Run(Own);
        database.Run("INSERT INTO world SELECT $1 WHERE NOT EXISTS (SELECT 1 FROM world)", server.FirstSeed);

        var versions = database.Read("SELECT feature, version FROM versions", row => (row.GetString(0), row.GetInt32(1))).ToDictionary();
        foreach (var feature in server.Features)
        {
            var name = feature.GetType().Name;
            var version = versions.GetValueOrDefault(name);
            foreach (var step in feature.Tables.Skip(version)) database.Run(step);
            database.Run("INSERT OR REPLACE INTO versions VALUES ($1, $2)", name, Math.Max(version, feature.Tables.Length));
        }
        foreach (var feature in server.Features.Where(feature => !versions.ContainsKey(feature.GetType().Name))) feature.Seed();
    }
}
