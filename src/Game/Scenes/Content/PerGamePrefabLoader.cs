namespace Brightwin;

/// <summary>Names the templates that one game adds to a scene.</summary>
public sealed class PerGamePrefabLoadList : Component
{
    /// <summary>For those who read the file.</summary>
    public string description = "";

    /// <summary>The folder of the templates.</summary>
    public string subPath = "ui";

    public List<string> prefabList = [];
}

/// <summary>Makes what this game alone has in a scene. Each object finds its place by a mount point.</summary>
public sealed class PerGamePrefabLoader : Component
{
    static readonly PerGame<Dictionary<string, SceneObject>> existingObjects = new(() => []);

    /// <summary>The list's file is called like this, with the game's name after it.</summary>
    public string listNameToLoad = "";

    /// <summary>For objects that outlive their scene: as long as one of them lives, neither it nor what follows in the lists is made again.</summary>
    public bool keepTrackOfExisting;

    protected override void OnCreate() => doLoad();

    public void doLoad()
    {
        if (SlotsResources.Load<Template>($"{listNameToLoad}_{App.GamePathName}") is not { } file)
        {
            Log.Error($"There is no list {listNameToLoad}_{App.GamePathName}.");
            return;
        }
        foreach (var (path, name) in file.Original.GetAll<PerGamePrefabLoadList>().SelectMany(list => list.prefabList.Select(name => ($"{list.subPath}/{name}", name))))
        {
            if (keepTrackOfExisting && existingObjects.Value.GetValueOrDefault(name) is { } living && living != null) return;
            if (SlotsResources.Load<Template>(path) is not { } template)
            {
                Log.Error($"{listNameToLoad} names {path}, but there is no such template.");
                continue;
            }
            var made = template.Copy();
            made.Name = name;
            if (keepTrackOfExisting) existingObjects.Value[name] = made;
            foreach (var point in made.GetAllBelow<UIMountPoint>(withInactive: true)) point.cacheMountPoint();
            made.Get<UIAttachToMountPoint>()?.tryAttach();
        }
    }
}
