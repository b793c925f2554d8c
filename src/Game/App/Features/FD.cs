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
/// The way to the managers of optional features. Who asks names the manager's class and an action, and gets no
/// answer where the manager is missing or switched off.
/// </summary>
public sealed class FD : MonoSingletonSelfGenerating<FD>
{
    readonly Dictionary<Type, Registered> managers = [];

    sealed record Registered(IFeature Manager, Dictionary<string, MethodInfo> Actions);

    /// <summary>Keeps a manager and its actions under its class; of two of one class the first stays.</summary>
    public static void RegisterManager(IFeature manager)
    {
        if (Instance is not { } fd) return;
        var actions = manager.GetType().GetMethods().Where(m => m.IsDefined(typeof(FeatureAction))).ToDictionary(m => m.Name);
        fd.managers.TryAdd(manager.GetType(), new(manager, actions));
    }

    public static T? GetManager<T>() where T : class, IFeature => Instance?.managers.GetValueOrDefault(typeof(T))?.Manager as T;

    public static bool IsAvailable<T>() where T : class, IFeature => GetManager<T>()?.IsAvailable == true;

    /// <summary>Runs an action; the answer is null where it can't run.</summary>
    public static object? Execute<T>(string action, params object?[] arguments) where T : class, IFeature
    {
        if (!IsAvailable<T>()) return null;
        var (manager, actions) = Instance.managers[typeof(T)];
        if (!actions.TryGetValue(action, out var method) || arguments.Length < method.GetParameters().Length) return null;
        try
        {
            return method.Invoke(manager, BindingFlags.DoNotWrapExceptions, null, arguments[..method.GetParameters().Length], null);
        }
        catch (Exception e)
        {
            D.LogClientError("fd", $"FeatureDelegator Exception trying to execute {typeof(T).Name}:{e.Message}");
            return null;
        }
    }

    protected override void OnCreate() => Object.Keep();
}
