namespace Brightwin.Engine;

public sealed partial class World
{
    readonly List<EngineObject> doomed = [];

    internal List<SceneObject> RootList { get; } = [];

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Changes whenever something appears, disappears or changes its place in the drawing order.</summary>
    public int OrderVersion { get; internal set; }

    internal void AddRoot(SceneObject root)
    {
        RootList.Add(root);
        OrderVersion++;
    }

    /// <summary>All active objects, parents before children.</summary>
    public IEnumerable<SceneObject> Objects()
    {
        var open = new Stack<SceneObject>();
        for (var i = RootList.Count - 1; i >= 0; i--) open.Push(RootList[i]);
        while (open.TryPop(out var at))
        {
            if (!at.Active) continue;
            yield return at;
            for (var i = at.Children.Count - 1; i >= 0; i--) open.Push(at.Children[i]);
        }
    }

    internal void Doom(EngineObject thing)
    {
        if (thing.Doomed) return;
        thing.Doomed = true;
        doomed.Add(thing);
    }

    void BuryDoomed()
    {
        // the callbacks of what goes may doom more
        for (var i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject thing) thing.DestroyNow();
            else if (doomed[i] is Component { Destroyed: false } component) component.DestroyNow();
        }
        doomed.Clear();
    }
}
