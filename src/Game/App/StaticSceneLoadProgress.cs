namespace Brightwin;

/// <summary>Something of the lobby that takes its time to set up.</summary>
public interface SceneInitComponent
{
    bool IsComplete { get; }
}

/// <summary>How far the lobby has set itself up. The loader waits for it, so a lobby must register at least one part.</summary>
public static class StaticSceneLoadProgress
{
    static readonly PerGame<List<SceneInitComponent>> initComponents = new(() => []);
    static readonly PerGame<bool> tells = new(false);

    /// <summary>Logs each look at the progress.</summary>
    public static ref bool debug => ref tells.Value;

    public static void AddInitComponent(SceneInitComponent component) => initComponents.Value.Add(component);

    public static void RemoveInitComponent(SceneInitComponent component) => initComponents.Value.Remove(component);

    public static void ClearInitComponents() => initComponents.Value.Clear();

    /// <summary>The share that is complete; 0 while nothing has registered.</summary>
    public static float GetProgress()
    {
        var (done, total) = (initComponents.Value.Count(c => c.IsComplete), initComponents.Value.Count);
        var progress = total == 0 ? 0 : (float)done / total;
        if (debug) Log.Warn($"LoaderWindow: STATIC LOAD PROGRESS = {done}/{total} = {progress}");
        return progress;
    }
}
