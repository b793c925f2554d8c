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

    public static void AddInitComponent(SceneInitComponent component) => initComponents.Value.Add(component);

    public static void RemoveInitComponent(SceneInitComponent component) => initComponents.Value.Remove(component);

    public static void ClearInitComponents() => initComponents.Value.Clear();

    /// <summary>The share that is complete; 0 while nothing has registered.</summary>
    public static float GetProgress() => initComponents.Value is { Count: > 0 } all ? (float)all.Count(c => c.IsComplete) / all.Count : 0;
}
