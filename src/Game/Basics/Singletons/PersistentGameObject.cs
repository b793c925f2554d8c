namespace Brightwin;

/// <summary>Lets an object outlive its scene; when the scene comes back, the second copy goes.</summary>
public class PersistentGameObject : Component
{
    static readonly PerGame<HashSet<string>> persistentObjects = new(() => []);

    /// <summary>Keeps the whole tree that the object stands in.</summary>
    public bool makeRootPersistent;

    public bool unparentFromRootOnStart;

    protected override void OnCreate()
    {
        var kept = makeRootPersistent ? Object.Root : Object;
        if (!persistentObjects.Value.Add(Object.Path))
        {
            kept.Destroy();
            return;
        }
        if (unparentFromRootOnStart) kept.SetParent(null, Pose.World);
        kept.Keep();
        kept.Name += " (Persistent)";
    }
}
