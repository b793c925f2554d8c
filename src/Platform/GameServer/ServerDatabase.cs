using Microsoft.Data.Sqlite;

namespace Brightwin.Platform;

/// <summary>The server's tables. One connection, used by one request at a time.</summary>
sealed class ServerDatabase : IDisposable
{
    const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        PRAGMA foreign_keys = ON;
        CREATE TABLE IF NOT EXISTS players (
            id TEXT PRIMARY KEY, secret BLOB NOT NULL, support TEXT NOT NULL UNIQUE, salt BLOB NOT NULL, link BLOB NOT NULL,
            device TEXT NOT NULL, bucket TEXT NOT NULL, properties TEXT NOT NULL, record TEXT NOT NULL, seen TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS deliveries (
            id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL REFERENCES players(id), kind TEXT NOT NULL, content TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS blobs (
            player TEXT NOT NULL REFERENCES players(id), type TEXT NOT NULL, content TEXT NOT NULL, PRIMARY KEY (player, type));
        """;

    const int Corrupt = 11;
    const int NotADatabase = 26;

    readonly SqliteConnection connection;
    readonly Lock oneAtATime = new();
    SqliteTransaction? transaction;

    public ServerDatabase(string dataFolder)
    {
        if (dataFolder != "") Directory.CreateDirectory(dataFolder);
        var file = dataFolder == "" ? "" : Path.Combine(dataFolder, "server.db");
        try
        {
            connection = Open(file);
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Log.Exception(e, $"The server's records can't be opened and are set aside as {file}.damaged");
            File.Move(file, file + ".damaged", overwrite: true);
            connection = Open(file);
        }
    }

    public void Dispose()
    {
        lock (oneAtATime) connection.Dispose();
    }

    /// <summary>Does the work alone, and either all of it or nothing.</summary>
    public T Do<T>(Func<ServerDatabase, T> work)
    {
        lock (oneAtATime)
        {
            using var own = connection.BeginTransaction();
            transaction = own;
            try
            {
                var result = work(this);
                own.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    public void Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    public List<T> Read<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        using var rows = command.ExecuteReader();
        var all = new List<T>();
        while (rows.Read()) all.Add(read(rows));
        return all;
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        command.Transaction = transaction;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i]);
        return command;
    }

    static SqliteConnection Open(string file)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = file == "" ? ":memory:" : file, Pooling = false };
        var opened = new SqliteConnection(source.ToString());
        try
        {
            opened.Open();
            using var command = opened.CreateCommand();
            command.CommandText = Tables;
            command.ExecuteNonQuery();
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }
}
