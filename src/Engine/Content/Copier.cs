using System.Collections;

namespace Brightwin.Engine;

/// <summary>Copies a tree of objects with the values of its components; references inside the tree lead to the copies.</summary>
static class Copier
{
    public static SceneObject Copy(SceneObject original, string name)
    {
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = original.Twin(twins);
        copy.Name = name;
        foreach (var (from, to) in twins.ToArray())
            if (from is Component) Values(from, to, twins);
        return copy;
    }

    /// <summary>Copies a record with the lists and records in it; shared data assets stay shared.</summary>
    public static object Record(object original)
    {
        var copy = Activator.CreateInstance(original.GetType())!;
        Values(original, copy, new(ReferenceEqualityComparer.Instance) { [original] = copy });
        return copy;
    }

    static void Values(object from, object to, Dictionary<object, object> twins)
    {
        foreach (var slot in Shape.Of(from.GetType()).All) slot.Set(to, Value(slot.Get(from), twins));
    }

    static object? Value(object? value, Dictionary<object, object> twins)
    {
        if (value is null or string || value.GetType().IsValueType) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        if (value is Event announced) return announced.CopyWith(twins);
        if (value is EngineObject or Template or Delegate or Type || SharedAssets.Has(value)) return value;
        if (value is IList list) return List(list, twins);
        if (Shape.Of(value.GetType()).Slots.Count == 0 || value.GetType().GetConstructor([]) is null) return value;
        var copy = Activator.CreateInstance(value.GetType())!;
        twins[value] = copy;
        Values(value, copy, twins);
        return copy;
    }

    static IList List(IList from, Dictionary<object, object> twins)
    {
        var to = from is Array array ? Array.CreateInstance(array.GetType().GetElementType()!, array.Length) : (IList)Activator.CreateInstance(from.GetType())!;
        for (var i = 0; i < from.Count; i++)
        {
            var item = Value(from[i], twins);
            if (from is Array) to[i] = item;
            else to.Add(item);
        }
        return to;
    }
}

/// <summary>Data assets of this game that several users share: a copy of an object still refers to the same ones.</summary>
static class SharedAssets
{
    static readonly PerGame<HashSet<object>> all = new(() => new HashSet<object>(ReferenceEqualityComparer.Instance));

    public static void Add(object asset) => all.Value.Add(asset);

    public static bool Has(object value) => all.Value.Contains(value);
}
