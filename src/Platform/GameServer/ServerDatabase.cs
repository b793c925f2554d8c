using Microsoft.Data.Sqlite;

namespace Brightwin.Platform;

/// <summary>
/// The server's records, used by one caller at a time. Values stand in the SQL as $1, $2 and so on.
/// A file that turns out to be damaged is set aside, and the work goes on with a new one.
/// </summary>
public sealed class ServerDatabase : IDisposable
{
    const string Settings = "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON;";
    const int Corrupt = 11;
    const int NotADatabase = 26;

    readonly Lock oneAtATime = new();
    readonly string dataFolder;
    readonly Action prepare;
    SqliteConnection? connection;
    int depth;
    bool disposed;

    /// <param name="prepare">Makes the tables, whenever a file has been opened.</param>
    internal ServerDatabase(string dataFolder, Action prepare) => (this.dataFolder, this.prepare) = (dataFolder, prepare);

    string FileName => dataFolder == "" ? ":memory:" : Path.Combine(dataFolder, "server.db");

    /// <summary>Runs statements and tells how many rows they changed.</summary>
    public int Run(string sql, params object?[] values) => Do(() => Execute(sql, values));

    public List<T> Read<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values) => Do(() =>
    {
        using var command = Command(sql, values);
        using var rows = command.ExecuteReader();
        var all = new List<T>();
        while (rows.Read()) all.Add(read(rows));
        return all;
    });

    /// <summary>Does the work alone, and either all of it or nothing. Inside other work only its own part is undone.</summary>
    public T Do<T>(Func<T> work)
    {
        lock (oneAtATime)
        {
            ObjectDisposedException.ThrowIf(disposed, this);
            var outermost = depth == 0;
            try
            {
                Open();
                return AllOrNothing(work);
            }
            catch (SqliteException e) when (IsDamage(e) && outermost)
            {
                SetAside(e);
                Open();
                return AllOrNothing(work);
            }
        }
    }

    public void Do(Action work) => Do(() =>
    {
        work();
        return true;
    });

    public void Dispose()
    {
        lock (oneAtATime)
        {
            disposed = true;
            Close();
        }
    }

    internal static bool IsDamage(Exception e) => e is SqliteException { SqliteErrorCode: Corrupt or NotADatabase };

    T AllOrNothing<T>(Func<T> work)
    {
        Execute("SAVEPOINT work");
        depth++;
        try
        {
            var result = work();
            Execute("RELEASE work");
            return result;
        }
        catch
        {
            // after some failures, such as a full disk, the database has undone everything by itself
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection!.Handle) == 0) Execute("ROLLBACK TO work; RELEASE work");
            throw;
        }
        finally
        {
            depth--;
        }
    }

    void Open()
    {
        if (connection is not null) return;
        if (dataFolder != "") Directory.CreateDirectory(dataFolder);
        connection = new(new SqliteConnectionStringBuilder { DataSource = FileName, Pooling = false }.ToString());
        var ready = false;
        try
        {
            connection.Open();
            Execute(Settings);
            using (var check = Command("PRAGMA quick_check(1)", []))
                if (check.ExecuteScalar() is string verdict and not "ok") throw new SqliteException(verdict, Corrupt);
            ready = AllOrNothing(() =>
            {
                prepare();
                return true;
            });
        }
        finally
        {
            if (!ready) Close();
        }
    }

    void Close()
    {
        connection?.Dispose();
        connection = null;
    }

    void SetAside(SqliteException damage)
    {
        Log.Warn($"The server's records are damaged and are set aside as {FileName}.damaged: {damage.Message}");
        Close();
        foreach (var ending in new[] { "", "-wal", "-shm" })
            if (File.Exists(FileName + ending)) File.Move(FileName + ending, $"{FileName}.damaged{ending}", overwrite: true);
    }

    int Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, object?[] values)
    {
        var command = connection!.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i] ?? DBNull.Value);
        return command;
    }
}
