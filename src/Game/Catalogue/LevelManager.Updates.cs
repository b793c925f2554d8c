namespace Brightwin;

/// <summary>Machines that were shown or hidden from outside since the game was built.</summary>
public sealed partial class LevelManager
{
    /// <summary>Whether the lobby needn't wait for news of the machines.</summary>
    public bool RecievedUpdateResponse { get; private set; } = true;

    string UpdatesKey => Object.Name + "updates";

    /// <summary>No server is asked: what was said last still counts.</summary>
    public void RequestUpdateToLevelDef()
    {
        if (Prefs.HasKey(UpdatesKey)) requestResponse("", []);
    }

    /// <summary>
    /// Takes a reply whose "machines" say by "name" which are "enabled", and keeps it for later starts. One that isn't a "success" brings back the one before it.
    /// </summary>
    public void requestResponse(string method, Dictionary<string, object?> data)
    {
        if (data.GetValueOrDefault("success") is true) Prefs.SetString(UpdatesKey, Json.Serialize(data));
        else data = Json.Deserialize(Prefs.GetString(UpdatesKey, "{}")) as Dictionary<string, object?> ?? [];

        foreach (var entry in (data.GetValueOrDefault("machines") as IEnumerable<object?> ?? []).OfType<Dictionary<string, object?>>())
            if (FindLevelDefInArray(Json.TextOf(entry.GetValueOrDefault("name")), AllMachines) is { } level
                && bool.TryParse(Json.TextOf(entry.GetValueOrDefault("enabled")), out var enabled)) level.showInLobby = enabled;

        ClearCachedLevels();
        RebuildLevelsList();
        RecievedUpdateResponse = true;
        NotificationCenter.Post(News.OnLevelManagerResponse, this);
    }
}
