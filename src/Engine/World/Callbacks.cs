using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Which frame callbacks a component class has, so that the others cost nothing.</summary>
sealed class Callbacks
{
    static readonly ConcurrentDictionary<Type, Callbacks> all = new();

    public readonly bool HasUpdate, HasLateUpdate, HasFixedStep;
    public readonly int StartRank;

    Callbacks(Type type)
    {
        HasUpdate = Overrides(type, "OnUpdate");
        HasLateUpdate = Overrides(type, "OnLateUpdate");
        HasFixedStep = Overrides(type, "OnFixedStep");
        StartRank = type.GetCustomAttribute<StartRankAttribute>()?.Rank ?? 0;
    }

    public static Callbacks Of(Component component) => all.GetOrAdd(component.GetType(), static t => new(t));

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
