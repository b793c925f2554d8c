using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Something that a component announces: content files name the methods to call, code adds its own.</summary>
public sealed class Event
{
    readonly List<BoundCall> bound = [];
    readonly List<Action<object?>> listeners = [];
    readonly Dictionary<Action, Action<object?>> plain = [];

    /// <summary>True when nobody listens.</summary>
    public bool IsEmpty => bound.Count == 0 && listeners.Count == 0;

    public void Add(Action listener)
    {
        if (plain.ContainsKey(listener)) return;
        plain[listener] = _ => listener();
        listeners.Add(plain[listener]);
    }

    public void Add(Action<object?> listener) => listeners.Add(listener);

    public void Remove(Action listener)
    {
        if (plain.Remove(listener, out var wrapped)) listeners.Remove(wrapped);
    }

    public void Remove(Action<object?> listener) => listeners.Remove(listener);

    internal void Bind(BoundCall call) => bound.Add(call);

    /// <summary>Calls all in order; a failing listener is logged and the others still run. The answer is false when one has failed.</summary>
    public bool Raise(object? argument = null)
    {
        if (IsEmpty) return true;
        var allWell = true;
        foreach (var call in bound.ToArray()) allWell &= call.Run(argument);
        foreach (var listener in listeners.ToArray())
        {
            try
            {
                listener(argument);
            }
            catch (Exception e)
            {
                Log.Exception(e, listener.Method.DeclaringType?.Name + "." + listener.Method.Name);
                allWell = false;
            }
        }
        return allWell;
    }

    internal Event CopyWith(Dictionary<object, object> twins)
    {
        var copy = new Event();
        foreach (var call in bound)
            copy.bound.Add(call with { Target = twins.GetValueOrDefault(call.Target, call.Target) });
        return copy;
    }
}

/// <summary>A method that a content file bound to an event, with the one value it may give.</summary>
sealed record BoundCall(object Target, MethodInfo Method, object? Given)
{
    /// <summary>False when the method has failed, which is logged.</summary>
    public bool Run(object? argument)
    {
        if (Target is EngineObject { Destroyed: true }) return true;
        var wanted = Method.GetParameters();
        object?[] arguments = wanted.Length == 0 ? [] : [Given ?? (wanted[0].ParameterType.IsInstanceOfType(argument) ? argument : Default(wanted[0].ParameterType))];
        try
        {
            var answer = Method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            if (answer is System.Collections.IEnumerator steps && Target is Component owner) owner.StartRoutine(steps);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, Target.GetType().Name + "." + Method.Name);
            return false;
        }
    }

    static object? Default(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;
}
