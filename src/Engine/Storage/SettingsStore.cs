namespace Brightwin.Engine;

/// <summary>
/// Texts, integers and floats by key. Writes are visible at once and reach the disk only with <see cref="Save"/>;
/// a file that can't be read gives way to the one saved before it.
/// </summary>
public sealed class SettingsStore
{
    const string FileName = "settings.json";

    readonly Dictionary<string, object> values = [];
    readonly string path;
    bool changed;
    bool currentIsGood;

    /// <summary>Opens the store of this folder; an empty name keeps everything in memory.</summary>
    public SettingsStore(string folder)
    {
        path = folder == "" ? "" : Path.Combine(folder, FileName);
        if (path != "") Load();
    }

    string Previous => path + ".old";

    /// <summary>How often this store was written to disk.</summary>
    public int SaveCount { get; private set; }

    public int Count => values.Count;

    public IReadOnlyCollection<string> Keys => values.Keys;

    public string GetString(string key, string whenMissing = "") => Get(key, whenMissing);

    public int GetInt(string key, int whenMissing = 0) => Get(key, whenMissing);

    public float GetFloat(string key, float whenMissing = 0) => Get(key, whenMissing);

    public void SetString(string key, string value) => Set(key, value ?? "");

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    /// <summary>Brings all changes to the disk. When that fails they stay in memory for the next save, and the answer is false.</summary>
    public bool Save()
    {
        if (!changed || path == "") return true;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var temporary = SafeFile.WriteTemporary(path, SettingsFormat.Write(values));
            if (currentIsGood) File.Move(path, Previous, overwrite: true);
            currentIsGood = false;
            File.Move(temporary, path, overwrite: true);
            currentIsGood = true;
            changed = false;
            SaveCount++;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"The settings could not be saved to {path}");
            return false;
        }
    }

    T Get<T>(string key, T whenMissing) => values.TryGetValue(key, out var value) && value is T typed ? typed : whenMissing;

    void Set(string key, object value)
    {
        values[key] = value;
        changed = true;
    }

    void Load()
    {
        currentIsGood = TryRead(path);
        if (currentIsGood || !File.Exists(Previous)) return;
        if (TryRead(Previous)) Log.Warn($"Settings taken from the save before the last: {Previous}");
    }

    bool TryRead(string file)
    {
        if (!File.Exists(file)) return false;
        try
        {
            var read = SettingsFormat.Read(File.ReadAllBytes(file));
            foreach (var (key, value) in read) values[key] = value;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Exception(e, $"The settings in {file} can't be read");
            // a move needs no room: a full disk is what damages files
            if (e is FormatException) File.Move(file, file + ".damaged", overwrite: true);
            return false;
        }
    }
}
