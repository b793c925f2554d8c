using System.Reflection;

namespace Brightwin;

/// <summary>The manager of an optional feature.</summary>
public interface IFeature
{
    bool IsAvailable { get; }
}

/// <summary>Marks a manager's public method that others may call by its name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class FeatureAction : Attribute;

/// <summary>
/// The way to the managers of optional features. Who asks names the manager's class and an action, and gets his
/// default where the manager is missing or switched off.
/// </summary>
public sealed class FD : MonoSingletonSelfGenerating<FD>
{
    /// <summary>Entry of the "features" knobs that is no feature's.</summary>
    const string NoFeature = "amb";

    readonly Dictionary<Type, IFeature> managers = [];
    readonly Dictionary<string, FeatureListener> listeners = [];

    /// <summary>What the server says of a manager's class; one that it doesn't name is on.</summary>
    readonly Dictionary<Type, bool> knobEnable = [];

    /// <summary>Keeps a manager under its class; of two of one class the first stays.</summary>
    public static void RegisterManager(IFeature manager) => Instance?.managers.TryAdd(manager.GetType(), manager);

    public static void DeRegisterManager<T>() where T : class, IFeature => Instance?.managers.Remove(typeof(T));

    public static T? GetManager<T>() where T : class, IFeature => Instance?.managers.GetValueOrDefault(typeof(T)) as T;

    public static bool IsAvailable<T>() where T : class, IFeature => GetManager<T>()?.IsAvailable == true && Instance.knobEnable.GetValueOrDefault(typeof(T), true);

    /// <summary>Runs an action; the answer is null where it can't run.</summary>
    public static object? Execute<T>(string action, params object?[] arguments) where T : class, IFeature => Execute<T, object?>(action, null, arguments);

    /// <summary>Runs an action whose answer is of one type.</summary>
    /// <param name="defaultValue">The answer where the action can't run or gives something else.</param>
    public static TResult Execute<T, TResult>(string action, TResult defaultValue, params object?[] arguments) where T : class, IFeature
    {
        if (!IsAvailable<T>()) return defaultValue;
        if (typeof(T).GetMethod(action) is not { } method || !method.IsDefined(typeof(FeatureAction)) || arguments.Length < method.GetParameters().Length) return defaultValue;
        object? result;
        try
        {
            result = method.Invoke(Instance.managers[typeof(T)], BindingFlags.DoNotWrapExceptions, null, arguments[..method.GetParameters().Length], null);
        }
        catch (Exception e)
        {
            D.LogClientError(DFilters.dev.NA, "fd", null, $"FeatureDelegator Exception trying to execute {typeof(T).Name}:{e.Message}");
            return defaultValue;
        }
        Instance.listeners.GetValueOrDefault(KeyOf<T>(action))?.RunListeners(result);
        return result is TResult answer ? answer : defaultValue;
    }

    /// <summary>Lets somebody hear the answers of an action, whoever runs it.</summary>
    public static void AddListener<T, TResult>(string action, Action<TResult?> listener) where T : class, IFeature
    {
        if (Instance is not { } fd) return;
        if (!fd.listeners.TryGetValue(KeyOf<T>(action), out var all)) fd.listeners[KeyOf<T>(action)] = all = new();
        all.AddListener(listener);
    }

    public static void RemoveListener<T, TResult>(string action, Action<TResult?> listener) where T : class, IFeature
    {
        if (Instance?.listeners.GetValueOrDefault(KeyOf<T>(action)) is not { } all) return;
        all.RemoveListener(listener);
        if (all.listenersCount == 0) Instance.listeners.Remove(KeyOf<T>(action));
    }

    static string KeyOf<T>(string action) => $"{typeof(T).Name}_{action}";

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, nameof(OnDataReady));
    }

    /// <summary>The knobs name a feature by its manager's class, and tell for each platform who has it: all, from some version on.</summary>
    void OnDataReady()
    {
        knobEnable.Clear();
        if (App.Knobs?.getFeatureConfiguration() is not { } features) return;
        foreach (var (name, platforms) in features)
        {
            if (name == NoFeature) continue;
            // a manager may come later, with the scene that it belongs to
            if (Classes.Find(name) is not { } manager || !manager.IsAssignableTo(typeof(IFeature))) Log.Error("FD knob feature name received doesn't match with any register manager");
            else if (new JsonDictionary(platforms as Dictionary<string, object?>).getJsonDictionary(PlatformLetter) is { } here)
                knobEnable[manager] = here.getBool("allUsers") && VersionText.Compare(DeviceIdPlugin.GetClientVersion(), here.getString("v")!) >= 0;
        }
    }

    static string PlatformLetter => DeviceProperties.Platform switch { "ios" => "i", "kindle" => "k", "webgl" => "w", _ => "a" };
}
