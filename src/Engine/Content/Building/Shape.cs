using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>
/// Lets content files set these properties of a class, as they may set every public field. It stands on the class, for to
/// look at all properties of hundreds of classes would be felt when a screen is first made.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class FromContentAttribute(params string[] properties) : Attribute
{
    public IReadOnlyList<string> Properties => properties;
}

/// <summary>What a class offers to content files and to copies: its public fields and its marked properties.</summary>
public sealed class Shape
{
    const BindingFlags Open = BindingFlags.Public | BindingFlags.Instance;

    static readonly ConcurrentDictionary<Type, Shape> known = new();

    readonly Dictionary<string, Slot> slots = [];
    readonly Slot[] properties;

    public IReadOnlyDictionary<string, Slot> Slots => slots;

    /// <summary>The same without their names, for who goes through them thousands of times.</summary>
    internal Slot[] All { get; }

    /// <summary>The slots that refer to objects, components and templates.</summary>
    internal Slot[] Links { get; }

    public static Shape Of(Type type) => known.GetOrAdd(type, static t => new(t));

    // one slot serves all classes that inherit it: to find out about each anew, and to compile its access, would be felt when a window opens
    Shape(Type type)
    {
        foreach (var field in type.GetFields(Open))
            if (!field.IsInitOnly || field.FieldType == typeof(Event)) slots[field.Name] = field.DeclaringType == type ? new(field) : Of(field.DeclaringType!).slots[field.Name];

        var marked = type.GetCustomAttribute<FromContentAttribute>(inherit: false)?.Properties ?? [];
        properties =
        [
            .. marked.Select(name => new Slot(type.GetProperty(name, Open | BindingFlags.DeclaredOnly)!)),
            .. type.BaseType is { } above ? Of(above).properties : [],
        ];
        foreach (var slot in properties) slots[slot.Name] = slot;
        All = [.. slots.Values];
        Links = [.. All.Where(slot => slot.IsScene)];
    }
}
