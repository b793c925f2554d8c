namespace Brightwin;

/// <summary>
/// Holds the game's data models by name. Static ones come with the game; dynamic ones are also updated by the
/// server and cached. The sections of remote configuration that the server sends are kept in the settings.
/// </summary>
public sealed class StorageManager(string resourcesPath)
{
    /// <summary>The sections of remote configuration that outlive a restart.</summary>
    public static IReadOnlyList<string> RequiredUpdatedKnobs { get; } =
    [
        "ad_display", "amplitude", "facebook", "features", "free_time", "gameplay", "purchase", "initial", "installrecapture",
        "leaderboard", "perks", "sales_logic", "seasonal", "store_gift", "update_prompt", "gdpr", "economy",
    ];

    readonly DataStoring dataStorer = new();
    readonly Dictionary<string, DefaultModel> staticModels = [];
    readonly Dictionary<string, DefaultModel> dynamicModels = [];

    /// <summary>Builds the models from the data that comes with the game. Each name has the function that makes its model.</summary>
    public void initialize(ModelTable staticDataKeys, ModelTable dynamicDataTypes)
    {
        var firstRun = !dataStorer.MainDirectoryExists();
        if (firstRun) dataStorer.CreateBaseDirectory();
        foreach (var (name, make) in staticDataKeys) staticModels[name] = make(LoadBuiltIn(name));
        foreach (var (name, make) in dynamicDataTypes)
        {
            var builtIn = LoadBuiltIn(name);
            dynamicModels[name] = make(builtIn);
            if (firstRun && !dataStorer.SaveData(builtIn, name)) dataStorer.CreateBaseFile(name);
        }
        TellPlayerIsThere();
    }

    public DefaultModel? getData(string dataKey) => dynamicModels.GetValueOrDefault(dataKey) ?? staticModels.GetValueOrDefault(dataKey);

    public KnobsModel? getKnobs() => getData("knobs") as KnobsModel;

    /// <summary>What every request for the user tells of the data at hand.</summary>
    public Dictionary<string, object?> EncodeInitialVersions()
    {
        var versions = new Dictionary<string, object?>();
        foreach (var name in dynamicModels.Keys) versions[name] = "1";
        versions["knobs"] = "1";
        return versions;
    }

    /// <summary>Applies what a reply of the server brings. One that states no versions changes nothing.</summary>
    public void OnDataUpdate(Dictionary<string, object?>? reply)
    {
        var read = new JsonDictionary(reply);
        if (read.getJsonDictionary("meta")?.getJsonDictionary("versions") is not { } versions) return;
        foreach (var (name, value) in read.getDictionary("data") ?? [])
        {
            if (name == "knobs") ParseSpecialKnobs(value);
            else if (dynamicModels.TryGetValue(name, out var model) && versions.Contains(name))
                model.update(value as Dictionary<string, object?> ?? new() { [name] = value }, versions.getInt(name));
        }
        TellPlayerIsThere();
        saveAllData();
    }

    /// <summary>Keeps the required sections in the settings; the caller asks for the save.</summary>
    public void ParseSpecialKnobs(object? knobs)
    {
        if (knobs is not Dictionary<string, object?> sections) return;
        foreach (var name in RequiredUpdatedKnobs)
            if (sections.TryGetValue(name, out var section)) Prefs.SetString(name, Json.Serialize(section));
    }

    public void saveAllData()
    {
        foreach (var (name, model) in dynamicModels) dataStorer.SaveData(model.getPersistentData(), name);
    }

    /// <summary>Where the copy of some data lies that comes with the game.</summary>
    internal string PathOf(string name) => resourcesPath == "" ? name : resourcesPath + "/" + name;

    internal Dictionary<string, object?>? LoadBuiltIn(string name) => dataStorer.LoadFromResources(PathOf(name));

    void TellPlayerIsThere()
    {
        foreach (var model in dynamicModels.Values) model.PostPlayerCreation();
    }
}

/// <summary>Data names, each with the function that makes its model.</summary>
public sealed class ModelTable : Dictionary<string, Func<Dictionary<string, object?>?, DefaultModel>>;
