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

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static bool HasKey(string key) => Store.HasKey(key);

    public static void DeleteKey(string key) => Store.DeleteKey(key);

    public static void DeleteAll() => Store.DeleteAll();

    public static bool Save() => Store.Save();
}
