using System.Text;

namespace Brightwin;

/// <summary>JSON files for cached data, in a folder of their own below the data folder. A game without one keeps them in memory.</summary>
public sealed class DataStoring
{
    const string localDataPath = "config_files";
    const string dataExtension = ".txt";

    static readonly PerGame<Dictionary<string, string>?> inMemory = new((Dictionary<string, string>?)null);

    static bool HasFolder => World.Current.DataFolder != "";

    static string Folder => Path.Combine(World.Current.DataFolder, localDataPath);

    public bool MainDirectoryExists() => HasFolder ? Directory.Exists(Folder) : inMemory.Value is not null;

    public void CreateBaseDirectory()
    {
        if (HasFolder) TryToSave(Folder, () => SafeFile.MakeFolder(Folder));
        else inMemory.Value ??= [];
    }

    /// <summary>Deletes the folder with all that is in it.</summary>
    public void DeleteBaseDirectory()
    {
        inMemory.Value = null;
        if (HasFolder && Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    public void CreateBaseFile(string name) => SaveData(new() { ["version"] = 0 }, name);

    public bool SaveData(Dictionary<string, object?>? data, string name) => data is not null && writeDataToFile(Json.Serialize(data), PathOf(name));

    /// <summary>Null when the file holds no JSON object, and is then set aside; throws when there is no such file.</summary>
    public Dictionary<string, object?>? LoadData(string name)
    {
        var path = PathOf(name);
        if (HasFolder && Path.Exists(path)) return SafeFile.Read(path, content => parseJson(Encoding.UTF8.GetString(content)) ?? throw new FormatException("It holds no record."));
        return parseJson(inMemory.Value?.GetValueOrDefault(path) ?? throw new FileNotFoundException("No cached data under this name.", name));
    }

    public bool HasData(string name) => HasFolder ? Path.Exists(PathOf(name)) : inMemory.Value?.ContainsKey(PathOf(name)) == true;

    /// <summary>The copy that comes with the game; null when there is none.</summary>
    public Dictionary<string, object?>? LoadFromResources(string name) => Resources.Load<string>("data/" + name) is { } text ? parseJson(text) : null;

    public Dictionary<string, object?>? parseJson(string text) => Json.Deserialize(text) as Dictionary<string, object?>;

    public bool writeDataToFile(string text, string path)
    {
        if (HasFolder) return TryToSave(path, () => SafeFile.Write(path, Encoding.UTF8.GetBytes(text)));
        (inMemory.Value ??= [])[path] = text;
        return true;
    }

    /// <summary>The game starts and goes on without its cached data, so a full disk is no reason to stop.</summary>
    static bool TryToSave(string path, Action save)
    {
        try
        {
            save();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"The cached data could not be saved to {path}");
            return false;
        }
    }

    static string PathOf(string name) => Path.Combine(Folder, name + dataExtension);
}
