namespace Brightwin;

/// <summary>The common root of all scene singletons.</summary>
public abstract class MonoSingleton : Component;

/// <summary>A singleton that lives in a scene and is looked up there.</summary>
public abstract class MonoSingleton<T> : MonoSingleton where T : MonoSingleton<T>
{
    static readonly PerGame<T?> instance = new((T?)null);
    static readonly PerGame<bool> searchedFailed = new(false);

    /// <summary>The living instance, or nothing. After one search in vain only an instance that comes to life is found.</summary>
    public static T? Instance
    {
        get
        {
            var known = instance.Value;
            if (known != null) return known;
            if (searchedFailed.Value) return null;
            var found = instance.Value = Find.One<T>();
            searchedFailed.Value = found == null;
            return found;
        }
    }

    /// <summary>The initialisation of the class itself.</summary>
    protected virtual void InitMonoSingleton() { }

    protected override void OnCreate()
    {
        if (instance.Value is { } other && other != null && other != this)
        {
            Log.Warn($"{Object.Name} - Another instance of this MonoSingleton already exists ({other.Object.Name})");
            Object.Destroy();
            return;
        }
        instance.Value = (T)this;
        InitMonoSingleton();
    }
}
