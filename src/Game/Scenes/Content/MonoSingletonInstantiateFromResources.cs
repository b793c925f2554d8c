namespace Brightwin;

/// <summary>A singleton that is looked up in the scene and, when it is missing, made from the template that is named like its class.</summary>
public abstract class MonoSingletonInstantiateFromResources<T> : Component where T : MonoSingletonInstantiateFromResources<T>
{
    static readonly PerGame<T?> instance = new((T?)null);

    /// <summary>The instance; null, with a complaint, when it has no template.</summary>
    public static T? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = Find.One<T>();
            if (instance.Value == null) instance.Value = Create();
            return instance.Value;
        }
    }

    static T? Create()
    {
        var name = typeof(T).Name;
        var timer = $"CreateSingleton<{name}>";
        LoadTimer.Instance.StartTimer(timer);
        var template = SlotsResources.Load<Template>(name) ?? SlotsResources.Load<Template>($"{name}_{App.GamePathName}") ?? SlotsResources.Load<Template>("prefabs/" + name);
        var made = template?.Copy();
        LoadTimer.Instance.StopTimer(timer);
        if (made?.Get<T>() is not { } component)
        {
            Log.Error(template is null ? $"Could not find prefabs/{name} in resources." : $"MonoSingletonInstantiateFromResources<{name}> could not be created!");
            return null;
        }
        made.Name = name + " Singleton (self-instantiated)";
        return component;
    }
}
