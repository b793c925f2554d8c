namespace Brightwin;

/// <summary>Base of the feature handlers: one a game, created on first use.</summary>
public abstract class DefaultHandler<T> : Component where T : DefaultHandler<T>, new()
{
    static readonly PerGame<T?> _Instance = new((T?)null);
    static readonly PerGame<bool> isQuitting = new(false);

    /// <summary>Null only when the game ends before the first use.</summary>
    public static T? Instance
    {
        get
        {
            if (_Instance.Value != null || isQuitting.Value) return _Instance.Value;
            var found = Find.All<T>();
            if (found.Count > 1)
            {
                D.LogClientError("NA", "default", null, typeof(T).Name, " found: ", found.Count);
                for (var i = 0; i < found.Count; i++) D.LogClientError("NA", "default", found[i].Object, $"instances[{i}] = {found[i].Name}");
            }
            if (found.Count > 0) return _Instance.Value = found[^1];

            var made = new SceneObject($"[HANDLER] {typeof(T).Name} (self-generated)").Add<T>();
            _Instance.Value = made;
            made.AwakeLogic();
            return made;
        }
    }

    /// <summary>Runs once for a handler that created itself.</summary>
    protected virtual void AwakeLogic() { }

    protected override void OnQuit() => isQuitting.Value = true;
}
