namespace Brightwin;

/// <summary>A component of which a scene holds one. It is looked up there, never created.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    static readonly PerGame<T?> instance = new((T?)null);
    static readonly PerGame<bool> searchedFailed = new(false);

    /// <summary>Null while no scene holds one.</summary>
    public static T? Instance
    {
        get
        {
            if (instance.Value != null || searchedFailed.Value) return instance.Value;
            instance.Value = Find.One<T>();
            searchedFailed.Value = instance.Value == null;
            return instance.Value;
        }
    }

    protected virtual void InitMonoSingleton() { }

    protected override void OnCreate()
    {
        if (instance.Value != null && instance.Value != this)
        {
            Log.Warn($"{Name} - Another instance of this MonoSingleton already exists ({instance.Value!.Name})");
            Object.Destroy();
            return;
        }
        instance.Value = (T)this;
        InitMonoSingleton();
    }
}
