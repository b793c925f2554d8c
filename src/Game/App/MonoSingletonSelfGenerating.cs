namespace Brightwin;

/// <summary>A component of which a game has one: the scene's own, else one that creates itself on first use.</summary>
public abstract class MonoSingletonSelfGenerating<T> : Component where T : MonoSingletonSelfGenerating<T>, new()
{
    static readonly PerGame<T?> instance = new((T?)null);

    /// <summary>Null only when the game ends before the first use.</summary>
    public static T? Instance
    {
        get
        {
            if (instance.Value != null || KSGWrapper.isQuitting) return instance.Value;
            var found = Find.All<T>();
            if (found.Count > 1)
            {
                var report = string.Concat(found.Select((one, i) => $"\n instances[{i}] = {one.Name}"));
                D.LogClientError($"{typeof(T).Name} found: {found.Count} (more details below){report}");
            }
            return instance.Value = found.Count > 0 ? found[^1] : new SceneObject(typeof(T).Name + "_(self-generated)").Add<T>();
        }
    }

    protected override void OnQuit() => KSGWrapper.isQuitting = true;
}
