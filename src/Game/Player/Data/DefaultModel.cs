namespace Brightwin;

/// <summary>A dictionary of configuration data that is known by a data name.</summary>
public class DefaultModel
{
    protected Dictionary<string, object?>? mainDataSource;

    public DefaultModel(Dictionary<string, object?>? data)
    {
        mainDataSource = data;
        version = new JsonDictionary(data).getInt("version");
    }

    public int version { get; }

    public JsonDictionary getData() => new(mainDataSource);

    /// <summary>The version of the data at hand.</summary>
    public virtual string getVersion() => getData().getString("version", "0")!;

    /// <summary>What a map of one entry is called.</summary>
    public static string getDataName(Dictionary<string, object?> data) => data.Keys.First();

    public virtual void update(Dictionary<string, object?> data, int newVersion)
    {
        mainDataSource = data;
        data["version"] = newVersion;
    }

    /// <summary>Takes new data with their version; without any it keeps its own under the new one.</summary>
    public virtual void forceClean(Dictionary<string, object?>? data, int newVersion)
    {
        mainDataSource = data ?? mainDataSource ?? [];
        mainDataSource["version"] = newVersion;
    }

    public virtual Dictionary<string, object?>? getPersistentData() => mainDataSource;

    /// <summary>Told whenever the player record has been made or a reply applied.</summary>
    public virtual void PostPlayerCreation() { }
}
