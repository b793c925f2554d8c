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
/// The way to the managers of optional features. Who asks names the manager's class and an action, and gets a default
/// where the manager is missing or switched off.
/// </summary>
public sealed class FD : MonoSingletonSelfGenerating<FD>
{
    readonly Dictionary<Type, Registered> managers = [];
    readonly Dictionary<(Type, string), FeatureListener> listeners = [];

    sealed record Registered(IFeature Manager, Dictionary<string, MethodInfo> Actions);

    /// <summary>Keeps a manager and its actions under its class; of two of one class the first stays.</summary>
    public static void RegisterManager(IFeature manager)
    {
        if (Instance is not { } fd) return;
        var actions = manager.GetType().GetMethods().Where(m => m.IsDefined(typeof(FeatureAction))).ToDictionary(m => m.Name);
        fd.managers.TryAdd(manager.GetType(), new(manager, actions));
    }

    public static void DeRegisterManager<T>() where T : IFeature => Instance?.managers.Remove(typeof(T));

    public static T? GetManager<T>() where T : class, IFeature => Instance?.managers.GetValueOrDefault(typeof(T))?.Manager as T;

    public static bool IsAvailable<T>() where T : class, IFeature => GetManager<T>()?.IsAvailable == true;

    /// <summary>Runs an action and tells its listeners; the answer is null where it can't run.</summary>
    public static object? Execute<T>(string action, params object?[] arguments) where T : class, IFeature => Run<T>(action, arguments, null);

    /// <summary>The same with a default for a manager that isn't there and for an answer of another type.</summary>
    public static R Execute<T, R>(string action, R defaultValue, params object?[] arguments) where T : class, IFeature =>
        Run<T>(action, arguments, defaultValue) is R answer ? answer : defaultValue;

    static object? Run<T>(string action, object?[] arguments, object? otherwise) where T : class, IFeature
    {
        if (!IsAvailable<T>()) return otherwise;
        var (manager, actions) = Instance.managers[typeof(T)];
        if (!actions.TryGetValue(action, out var method) || arguments.Length < method.GetParameters().Length) return otherwise;
        object? answer;
        try
        {
            answer = method.Invoke(manager, BindingFlags.DoNotWrapExceptions, null, arguments[..method.GetParameters().Length], null);
        }
        catch (Exception e)
        {
            D.LogClientError("fd", $"FeatureDelegator Exception trying to execute {typeof(T).Name}:{e.Message}");
            return otherwise;
        }
        Instance.listeners.GetValueOrDefault((typeof(T), action))?.RunListeners(answer);
        return answer;
    }

    /// <summary>Calls the listener with the answer each time the action has run.</summary>
    public static void AddListener<T, R>(string action, Action<R?> listener) where T : class, IFeature
    {
        if (Instance is not { } fd) return;
        var key = (typeof(T), action);
        if (!fd.listeners.TryGetValue(key, out var all)) fd.listeners[key] = all = new();
        all.AddListener(listener);
    }

    public static void RemoveListener<T, R>(string action, Action<R?> listener) where T : class, IFeature
    {
        var key = (typeof(T), action);
        if (Instance is not { } fd || !fd.listeners.TryGetValue(key, out var all)) return;
        all.RemoveListener(listener);
        if (all.listenersCount == 0) fd.listeners.Remove(key);
    }

    protected override void OnCreate() => Object.Keep();
}
