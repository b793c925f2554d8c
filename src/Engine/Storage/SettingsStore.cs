namespace Brightwin.Engine;

/// <summary>
/// Texts, integers and floats by key. Writes are visible at once and reach the disk only with a save, all of them or none;
/// a damaged file gives way to the one saved before it, and one that can't be opened is an <see cref="IOException"/>.
/// </summary>
public sealed class SettingsStore
{
    const string FileName = "settings.json";

    readonly string path;
    readonly SettingsWriter? writer;
    Dictionary<string, object> values = [];

    /// <summary>What the save before the last held when this store was opened.</summary>
    Dictionary<string, object>? previous;

    bool changed, isSaveWanted, isFailureLogged, isSealed, isSecured;
    int holds;

    /// <summary>Opens the store of this folder; an empty name keeps everything in memory.</summary>
    public SettingsStore(string folder)
    {
        path = folder == "" ? "" : Path.Combine(folder, FileName);
        if (path == "") return;
        writer = new(path);
        Load(writer);
    }

    /// <summary>Raised just before a state is sent to the disk.</summary>
    public event Action? Saving;

    /// <summary>How many states of this store were sent to the disk.</summary>
    public int SaveCount { get; private set; }

    /// <summary>The latest write failed; its changes go with the next save.</summary>
    public bool IsFailing => writer?.Failure is not null;

    /// <summary>A file of this store was found unreadable or emptied.</summary>
    public bool FoundDamage { get; private set; }

    public int Count => values.Count;

    public IReadOnlyCollection<string> Keys => values.Keys;

    public string GetString(string key, string whenMissing = "") => Get(key, whenMissing);

    public int GetInt(string key, int whenMissing = 0) => Get(key, whenMissing);

    public float GetFloat(string key, float whenMissing = 0) => Get(key, whenMissing);

    public void SetString(string key, string value) => Set(key, value ?? "");

    /// <summary>Makes a string of the text only when it is news.</summary>
    public void SetText(string key, ReadOnlySpan<char> value)
    {
        if (values.TryGetValue(key, out var before) && before is string same && value.SequenceEqual(same)) return;
        SetString(key, value.ToString());
    }

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key) => changed |= values.Remove(key);

    /// <summary>Forgets everything, also the save before the last, which would else bring it back.</summary>
    public void DeleteAll()
    {
        values.Clear();
        previous = null;
        changed = true;
        if (writer is null) return;
        writer.Wait();
        writer.CurrentIsGood = false;
        if (File.Exists(writer.Previous)) File.Delete(writer.Previous);
    }

    /// <summary>Sends all changes to the disk and goes on at once. Saves arrive in their order.</summary>
    public void SaveInBackground()
    {
        isSaveWanted = holds > 0;
        if (changed || IsFailing) Send(twice: false);
    }

    /// <summary>Brings all changes to the disk and waits for that. When it fails, or is put off, they stay for the next save, and the answer is false.</summary>
    public bool Save()
    {
        SaveInBackground();
        return AwaitSaves() && (writer is null || !changed);
    }

    /// <summary>
    /// Saves, and ends when both files hold what was written, so that not even a damaged one loses it. Only then may somebody
    /// else forget his copy: a seller an order that was delivered, a server a gift that has arrived.
    /// </summary>
    public Task Secure()
    {
        isSaveWanted = holds > 0;
        if (changed || IsFailing || !isSecured) Send(twice: true);
        return writer?.Writing ?? Task.CompletedTask;
    }

    /// <summary>Waits until both files hold all changes; false when that failed or is put off.</summary>
    public bool SaveSecurely()
    {
        Secure().Wait();
        return AwaitSaves() && (writer is null || (isSecured && !changed));
    }

    /// <summary>Saves for the last time: what is written from now on never reaches the disk.</summary>
    public void Seal()
    {
        Save();
        isSealed = true;
    }

    /// <summary>As when the process is killed: nothing more reaches the disk.</summary>
    public void Abandon()
    {
        writer?.Wait();
        isSealed = true;
    }

    /// <summary>Waits for the saves that are under way; false when the last one failed.</summary>
    public bool AwaitSaves()
    {
        writer?.Wait();
        LogFailure();
        return !IsFailing;
    }

    /// <summary>
    /// Waits until the save with that number of <see cref="SaveCount"/> is over, but no longer than the caller can; one that
    /// nobody has asked for yet begins now.
    /// </summary>
    public void AwaitSave(int number, TimeSpan atMost)
    {
        if (SaveCount < number) SaveInBackground();
        writer?.Wait(number, atMost);
    }

    /// <summary>Puts off every save until the answer is disposed, so that what is written meanwhile reaches the disk together.</summary>
    public OneWrite InOneWrite()
    {
        holds++;
        return new(this);
    }

    /// <summary>Settings without this key give way to the save before the last, if that one has it.</summary>
    public void FallBackWithout(string key)
    {
        if (writer is null || HasKey(key) || previous?.ContainsKey(key) != true) return;
        writer.Wait();
        writer.CurrentIsGood = false;
        TakePrevious(previous, writer);
    }

    T Get<T>(string key, T whenMissing) => values.TryGetValue(key, out var value) && value is T typed ? typed : whenMissing;

    void Send(bool twice)
    {
        if (writer is null || isSealed || holds > 0) return;
        LogFailure();
        (changed, isSecured) = (false, twice);
        SaveCount++;
        Saving?.Invoke();
        writer.Hand(new(values), twice);
    }

    // most of what is written is what stands there already, and costs neither an object nor a save
    void Set<T>(string key, T value) where T : notnull
    {
        if (values.TryGetValue(key, out var before) && before is T same && EqualityComparer<T>.Default.Equals(same, value)) return;
        values[key] = value;
        changed = true;
    }

    // once for a series of failures: a full disk fails every spin's save
    void LogFailure()
    {
        var failure = writer?.Failure;
        if (failure is not null && !isFailureLogged) Log.Exception(failure, $"The settings could not be saved to {path}");
        isFailureLogged = failure is not null;
    }

    void Load(SettingsWriter files)
    {
        var current = Read(path);
        previous = Read(files.Previous);
        files.CurrentIsGood = current is not null;
        if (current is not null) values = current;
        else if (ReadUnplaced() is { } newest) (values, changed) = (newest, true);
        else if (previous is not null) TakePrevious(previous, files);
    }

    /// <summary>What a save has written and, as the game was killed, not put in its place. The file of the save before it may be damaged.</summary>
    Dictionary<string, object>? ReadUnplaced()
    {
        var file = SafeFile.TemporaryOf(path);
        try
        {
            return File.Exists(file) && SettingsFormat.Read(File.ReadAllBytes(file)) is { Count: > 0 } whole ? whole : null;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    void TakePrevious(Dictionary<string, object> before, SettingsWriter files)
    {
        (values, changed) = (new(before), true);
        Log.Warn($"Settings taken from the save before the last: {files.Previous}");
    }

    Dictionary<string, object>? Read(string file)
    {
        if (!Path.Exists(file)) return null;
        try
        {
            var read = SafeFile.Read(file, content => SettingsFormat.Read(content), isVital: true);
            FoundDamage |= read is not { Count: > 0 };
            return read;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new IOException(
                $"{file} can't be opened, and without the progress in it the game doesn't begin. Close the program that uses it, allow reading it, or move it away. ({e.Message})", e);
        }
    }

    /// <summary>The time in which saves are put off.</summary>
    public readonly struct OneWrite(SettingsStore store) : IDisposable
    {
        public void Dispose()
        {
            store.holds--;
            if (store.isSaveWanted) store.SaveInBackground();
        }
    }
}
