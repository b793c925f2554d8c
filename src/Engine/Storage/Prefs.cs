namespace Brightwin.Engine;

/// <summary>The settings store of the running game, kept in its data folder.</summary>
public static class Prefs
{
    static readonly PerGame<SettingsStore> store = new(() => new SettingsStore(World.Current.DataFolder));

    public static SettingsStore Store => store.Value;

    public static string GetString(string key, string whenMissing = "") => Store.GetString(key, whenMissing);

    public static int GetInt(string key, int whenMissing = 0) => Store.GetInt(key, whenMissing);

    public static float GetFloat(string key, float whenMissing = 0) => Store.GetFloat(key, whenMissing);

    public static void SetString(string key, string value) => Store.SetString(key, value);

    public static void SetText(string key, ReadOnlySpan<char> value) => Store.SetText(key, value);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static bool HasKey(string key) => Store.HasKey(key);

    public static void DeleteKey(string key) => Store.DeleteKey(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Saves and waits for the disk; a running game saves in the background.</summary>
    public static bool Save() => Store.Save();

    public static void SaveInBackground() => Store.SaveInBackground();

    /// <summary>Saves in both files, and waits for them: before somebody else forgets what these hold.</summary>
    public static bool SaveSecurely() => Store.SaveSecurely();

    /// <summary>What is written until the answer is disposed reaches the disk together, whoever saves meanwhile.</summary>
    public static SettingsStore.OneWrite InOneWrite() => Store.InOneWrite();

    /// <summary>Waits for the saves of a game that ends; one that never looked at its settings has none.</summary>
    internal static void AwaitSaves()
    {
        if (store.IsMade) Store.AwaitSaves();
    }
}
