/*
 * Describes through reflection which members of a type take part in JSON, under which key, and how
 * to get and set them. Of builds the descriptions once per type and keeps them for reader and
 * writer, which both go through them in the same order. Where two members share a key, the first
 * one wins, so a member of a class hides its namesake of the same kind in the base class.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Brightwin.Engine;

/// <summary>One field or property of a record that is kept as JSON.</summary>
sealed class RecordMember
{
    /// <summary>
    /// NonPublic is needed to find members marked [JsonInclude]. DeclaredOnly leaves the base
    /// classes to Lineage, as reflection on a derived type wouldn't return their private members.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, RecordMember[]> known = new();

    readonly FieldInfo? field;
    readonly PropertyInfo? property;
    readonly JsonIgnoreCondition ignored;

    RecordMember(MemberInfo member)
    {
        (field, property) = (member as FieldInfo, member as PropertyInfo);
        Type = field?.FieldType ?? property!.PropertyType;
        OwnName = member.Name;
        Name = member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? OwnName;
        ignored = member.GetCustomAttribute<JsonIgnoreAttribute>()?.Condition ?? JsonIgnoreCondition.Never;
        var included = member.IsDefined(typeof(JsonIncludeAttribute));
        CanGet = included || field is { IsPublic: true } || property?.GetMethod is { IsPublic: true };
        // A readonly field can't be set, even when marked [JsonInclude]. A property needs a setter
        // that is public or included; init counts as a setter.
        CanSet = field is { IsInitOnly: false } ? CanGet : property?.SetMethod is { } set && (included || set.IsPublic);
    }

    public string Name { get; }

    /// <summary>The name in the class. Text from before a member was renamed still has it.</summary>
    public string OwnName { get; }

    public Type Type { get; }

    public bool CanGet { get; }

    public bool CanSet { get; }

    /// <summary>Fields before properties, those of a class before those of its base class.</summary>
    public static RecordMember[] Of(Type type) => known.GetOrAdd(type, static type =>
    [
        .. Lineage(type).SelectMany(one => one.GetFields(Declared)).Cast<MemberInfo>()
            .Concat(Lineage(type).SelectMany(one => one.GetProperties(Declared)).Where(one => one.GetIndexParameters().Length == 0))
            .Select(member => new RecordMember(member))
            .Where(member => (member.CanGet || member.CanSet) && member.ignored != JsonIgnoreCondition.Always)
            .DistinctBy(member => member.Name),
    ]);

    /// <summary>
    /// Goes from the class itself up to its base classes, stopping before object. This order
    /// decides which member survives when keys repeat.
    /// </summary>
    static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type is not null && type != typeof(object); type = type.BaseType) yield return type;
    }

    public object? Get(object record) => field is not null ? field.GetValue(record) : property!.GetValue(record);

    public void Set(object record, object? value)
    {
        // Keeps the default the record was made with, so that a null in the text doesn't end up
        // where the declaration rules it out.
        if (value is null && !Slot.MayBeNull((MemberInfo?)field ?? property!)) return;
        if (field is not null) field.SetValue(record, value);
        else property!.SetValue(record, value);
    }

    /// <summary>True for a value that isn't worth a key.</summary>
    public bool LeavesOut(object? value) => ignored switch
    {
        JsonIgnoreCondition.WhenWritingNull => value is null,
        JsonIgnoreCondition.WhenWritingDefault => value is null || (Type.IsValueType && value.Equals(Activator.CreateInstance(Type))),
        _ => false,
    };
}
