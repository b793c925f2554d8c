using System.Collections;
using System.Reflection;

namespace Brightwin.Engine;

/// <summary>One value of a class that content files may set.</summary>
public sealed class Slot
{
    static readonly Type[] plainTypes = [typeof(string), typeof(decimal), typeof(DateTime), typeof(TimeSpan), typeof(Type)];

    readonly MemberInfo member;
    NullabilityState nulls;

    internal Slot(MemberInfo member)
    {
        this.member = member;
        var declared = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        Type = Nullable.GetUnderlyingType(declared) ?? declared;
        IsList = Type.IsArray || (Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>));
        Item = Type.IsArray ? Type.GetElementType()! : IsList ? Type.GetGenericArguments()[0] : Type;
        IsScene = Item == typeof(SceneObject) || Item.IsAssignableTo(typeof(Component)) || Item.IsAssignableTo(typeof(Template));
        IsRecord = Item.IsClass && !IsScene && !plainTypes.Contains(Item) && Item != typeof(Event) && !Item.IsAssignableTo(typeof(Delegate)) && !ValueReader.CanParse(Item);
        Names = Item == typeof(string) ? member.GetCustomAttribute<NamesAttribute>()?.Kind : null;
    }

    /// <summary>True when the field or property was declared so that it takes null.</summary>
    internal static bool MayBeNull(MemberInfo member) => Nulls(member) != NullabilityState.NotNull;

    static NullabilityState Nulls(MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        return (member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)member)).WriteState;
    }

    public string Name => member.Name;

    public Type Type { get; }

    /// <summary>The type of the items of a list, else the type itself.</summary>
    public Type Item { get; }

    public bool IsList { get; }

    /// <summary>True for references to objects, components and templates.</summary>
    public bool IsScene { get; }

    /// <summary>True for plain classes with fields of their own.</summary>
    public bool IsRecord { get; }

    /// <summary>True for references and records that may not stay empty. Finding out costs more than all else here, so it waits until somebody asks.</summary>
    public bool Required => (IsScene || IsRecord) && (nulls == NullabilityState.Unknown ? nulls = Nulls(member) : nulls) == NullabilityState.NotNull;

    /// <summary>The kind of thing that a text in this slot names, if any.</summary>
    public string? Names { get; }

    public object? Get(object of) => member is FieldInfo field ? field.GetValue(of) : ((PropertyInfo)member).GetValue(of);

    public void Set(object of, object? value)
    {
        if (member is FieldInfo field) field.SetValue(of, value);
        else ((PropertyInfo)member).SetValue(of, value);
    }

    public object MakeList(IReadOnlyCollection<object?> items)
    {
        var list = Type.IsArray ? Array.CreateInstance(Item, items.Count) : (IList)Activator.CreateInstance(Type)!;
        var i = 0;
        foreach (var item in items)
        {
            if (Type.IsArray) list[i++] = item;
            else list.Add(item);
        }
        return list;
    }
}
