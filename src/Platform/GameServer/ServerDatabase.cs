using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Brightwin.Platform;

/// <summary>
/// The server's records, used by one caller at a time. Values stand in the SQL as $1, $2 and so on.
/// A file that can't be used any more is set aside, and the work goes on with a new one.
/// </summary>
public sealed class ServerDatabase : IDisposable
{
    // what a client is told was done must outlive a power cut: he forgets the receipts of his purchases then
    const string Settings = "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON;";
    const int NoSuchThing = 1, ReadOnly = 8, Corrupt = 11, CannotOpen = 14, NotADatabase = 26;

    // another program may look into the file; the client doesn't wait for long either
    const int SecondsForALock = 2;

    static readonly string[] endings = ["", "-wal", "-shm"];

    readonly Lock oneAtATime = new();
    readonly string dataFolder;
    readonly Action prepare;
    SqliteConnection? connection;
    int depth;
    volatile bool disposed;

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
            catch (SqliteException e) when (outermost && (IsDamage(e) || IsShut(e)))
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

    /// <summary>An object that a feature has stored as text; null when it can't be read any more.</summary>
    public static JsonObject? Json(SqliteDataReader row, int column)
    {
        try
        {
            return JsonNode.Parse(row.GetString(column)) as JsonObject ?? throw new JsonException("It is no object.");
        }
        catch (JsonException e)
        {
            Log.Warn($"The server's \"{row.GetName(column)}\" can't be read and counts as nothing: {e.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        // at once: whoever waits for his turn would else have it before this
        disposed = true;
        lock (oneAtATime) Close();
    }

    internal static SqliteException Damage(string what) => new(what, Corrupt);

    internal static bool IsDamage(Exception e) => e is SqliteException { SqliteErrorCode: Corrupt or NotADatabase };

    /// <summary>A folder lies in the place of a file, a link that leads nowhere, or a file that belongs to somebody else: no second try would open it.</summary>
    bool IsShut(SqliteException failure) => failure.SqliteErrorCode is ReadOnly or CannotOpen && endings.Any(ending =>
    {
        try
        {
            if (Path.Exists(FileName + ending)) File.Open(FileName + ending, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e is UnauthorizedAccessException or FileNotFoundException or DirectoryNotFoundException;
        }
    });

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
        connection = new(new SqliteConnectionStringBuilder { DataSource = FileName, Pooling = false, DefaultTimeout = SecondsForALock }.ToString());
        var ready = false;
        try
        {
            connection.Open();
            Execute(Settings);
            using (var check = Command("PRAGMA quick_check(1)", []))
                if (check.ExecuteScalar() is string verdict and not "ok") throw Damage(verdict);
            ready = AllOrNothing(() =>
            {
                prepare();
                return true;
            });
        }
        catch (SqliteException e) when (e.SqliteErrorCode == NoSuchThing)
        {
            throw Damage(e.Message);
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
        Close();
        foreach (var ending in endings)
            if (Path.Exists(FileName + ending)) SafeFile.SetAside(FileName + ending, damage.Message);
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
