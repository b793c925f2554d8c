using System.Collections.Concurrent;

namespace Brightwin.Engine;

/// <summary>Which frame callbacks a component class has, so that the others cost nothing.</summary>
sealed record Callbacks(bool HasUpdate, bool HasLateUpdate, bool HasFixedStep)
{
    static readonly ConcurrentDictionary<Type, Callbacks> all = new();

    public static Callbacks Of(Component component) => all.GetOrAdd(component.GetType(), static (_, first) => first.Callbacks, component);
}
