using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>Lets content files set a property, as they may set every public field.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class FromContentAttribute : Attribute;

/// <summary>What a class offers to content files and to copies: its public fields and its marked properties.</summary>
public sealed class Shape
{
    static readonly ConcurrentDictionary<Type, Shape> all = new();

    readonly Dictionary<string, Slot> slots = [];

    public IReadOnlyDictionary<string, Slot> Slots => slots;

    /// <summary>The slots that refer to objects, components and templates.</summary>
    internal Slot[] Links { get; }

    public static Shape Of(Type type) => all.GetOrAdd(type, static t => new(t));

    Shape(Type type)
    {
        const BindingFlags open = BindingFlags.Public | BindingFlags.Instance;
        foreach (var field in type.GetFields(open))
            if (!field.IsInitOnly || field.FieldType == typeof(Event)) slots[field.Name] = SlotOf(field);
        foreach (var property in type.GetProperties(open))
            if (property.IsDefined(typeof(FromContentAttribute))) slots[property.Name] = SlotOf(property);
        Links = slots.Values.Where(s => s.IsScene).ToArray();

        // one slot serves all classes that inherit it: to find out about each anew, and to compile its access, would be felt when a window opens
        Slot SlotOf(MemberInfo member) => member.DeclaringType == type ? new(member) : Of(member.DeclaringType!).slots[member.Name];
    }
}
