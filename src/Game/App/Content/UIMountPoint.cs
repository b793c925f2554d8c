namespace Brightwin;

/// <summary>A named place under which objects hang themselves that are made elsewhere, whichever of the two comes first.</summary>
public sealed class UIMountPoint : Component
{
    static readonly PerGame<Dictionary<string, UIMountPoint>> mountPointDictionary = new(() => []);

    public string id = "";

    /// <summary>The place of that name, or null.</summary>
    public static UIMountPoint? Find(string id) => mountPointDictionary.Value.GetValueOrDefault(id) is { } point && point != null ? point : null;

    /// <summary>Makes the place known. Of several with one name the first counts.</summary>
    public void cacheMountPoint()
    {
        if (Find(id) is null) mountPointDictionary.Value[id] = this;
    }

    protected override void OnCreate() => cacheMountPoint();

    protected override void OnStart() => UIAttachToMountPoint.TryAll();

    protected override void OnDestroy()
    {
        if (ReferenceEquals(mountPointDictionary.Value.GetValueOrDefault(id), this)) mountPointDictionary.Value.Remove(id);
    }
}
