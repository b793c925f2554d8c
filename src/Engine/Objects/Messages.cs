using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Messages: calls by method name on the components of an object.</summary>
public static class Messages
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> methods = new();
    static readonly ConcurrentDictionary<(Type, string), Slot?> events = new();

    /// <summary>The method of that name with at most one parameter, inherited and non-public ones included.</summary>
    public static MethodInfo? Find(Type type, string name) => methods.GetOrAdd((type, name), static key =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var (type, name) = key;
        MethodInfo? best = null;
        // by its name: what is found out about all others would stay in memory, megabytes in the end
        foreach (var method in type.GetMember(name, MemberTypes.Method, own).Cast<MethodInfo>())
            if (!IsEngineStep(method) && !method.IsGenericMethodDefinition && method.GetParameters().Length <= 1
                && (best is null || method.GetParameters().Length > best.GetParameters().Length)) best = method;
        return best ?? (type.BaseType is { } above && above != typeof(object) ? Find(above, name) : null);
    });

    // what only the engine itself may call on a component
    static bool IsEngineStep(MethodInfo method) => method.DeclaringType == typeof(Component) && (method.IsPrivate || method.IsAssembly);

    static Slot? FindEvent(Type type, string name) => events.GetOrAdd((type, name), static key =>
        Shape.Of(key.Item1).Slots.GetValueOrDefault(key.Item2) is { } slot && slot.Type == typeof(Event) ? slot : null);

    /// <summary>Tells whether a component of the object has a method of that name, or an event to which someone listens.</summary>
    public static bool Hears(SceneObject it, string name)
    {
        foreach (var component in it.Components)
            if (!component.Destroyed && (Find(component.GetType(), name) is not null || FindEvent(component.GetType(), name)?.Get(component) is Event { IsEmpty: false })) return true;
        return false;
    }

    /// <summary>
    /// Calls the method on one component; a failure is logged and goes no further. An event of that name is raised
    /// instead, with the object when there is no argument. False when nobody hears it.
    /// </summary>
    public static bool Call(Component on, string name, object? argument = null)
    {
        if (Find(on.GetType(), name) is not { } method)
        {
            if (FindEvent(on.GetType(), name)?.Get(on) is not Event { IsEmpty: false } announced) return false;
            var usable = on is Control { interactable: true } control ? control : null;
            // the action may have switched its button off before it failed, and a window must keep its way out
            if (!announced.Raise(argument ?? on.Object) && usable is { Destroyed: false }) usable.interactable = true;
            return true;
        }
        var parameters = method.GetParameters();
        try
        {
            var arguments = parameters.Length == 0 ? null : new[] { Fit(argument, parameters[0].ParameterType) };
            var answer = method.Invoke(on, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            if (answer is IEnumerator steps) on.StartRoutine(steps);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{on.Object.Path} {on.GetType().Name}.{name}");
        }
        return true;
    }

    static object? Fit(object? argument, Type type) =>
        argument is null && type.IsValueType && Nullable.GetUnderlyingType(type) is null ? Activator.CreateInstance(type) : argument;

    /// <summary>Calls every component of the object that has the method. An object that is not active receives nothing.</summary>
    public static bool Send(this SceneObject to, string method, object? argument = null, bool required = false)
    {
        var heard = false;
        if (to.Active)
            foreach (var component in to.Components.ToArray())
                if (!component.Destroyed) heard |= Call(component, method, argument);
        if (required && !heard) Log.Error($"{to.Path} has no receiver for {method}.");
        return heard;
    }

    /// <summary>Sends to the object and everything below it.</summary>
    public static void SendDown(this SceneObject to, string method, object? argument = null)
    {
        to.Send(method, argument);
        if (to.Destroyed) return;
        foreach (var child in to.Children.ToArray()) child.SendDown(method, argument);
    }

    public static void Send(this Component to, string method, object? argument = null, bool required = false) =>
        to.Object.Send(method, argument, required);
}
