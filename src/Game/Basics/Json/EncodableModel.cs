using System.Collections;
using System.Reflection;

namespace Brightwin;

/// <summary>Which of a field's two keys a copy of the record uses.</summary>
public enum TemplateModel { Server, Prefs }

/// <summary>Names the key under which a field travels to the server, and the one in the settings when it differs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EncodeToSource(string serverName, string? prefsName = null) : Attribute
{
    public string serverName { get; } = serverName;

    public string prefsName { get; } = prefsName ?? serverName;

    public string KeyFor(TemplateModel template) => template == TemplateModel.Server ? serverName : prefsName;
}

/// <summary>Base of records whose marked fields travel as a JSON object. Only fields of the record's own class take part.</summary>
public abstract class EncodableModel
{
    static readonly PerGame<Dictionary<Type, List<DeclaredField>>> known = new(() => []);

    List<DeclaredField> Declared
    {
        get
        {
            if (known.Value.TryGetValue(GetType(), out var declared)) return declared;
            declared = [];
            foreach (var info in GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (info.GetCustomAttribute<EncodeToSource>() is { } keys) declared.Add(new(info, keys));
            return known.Value[GetType()] = declared;
        }
    }

    public virtual Dictionary<string, object?> Encode(TemplateModel destination)
    {
        var encoded = new Dictionary<string, object?>();
        EncodeIntoDictionary(ref encoded, destination);
        return encoded;
    }

    /// <summary>Adds one entry a field; throws when a key is taken.</summary>
    public virtual void EncodeIntoDictionary(ref Dictionary<string, object?> source, TemplateModel destination)
    {
        foreach (var (field, keys) in Declared) source.Add(keys.KeyFor(destination), field.GetValue(this));
    }

    /// <summary>Sets the fields that the object holds and leaves the others. A value of another type skips its field.</summary>
    public virtual void Decode(Dictionary<string, object?> jasonObject, TemplateModel sourceModel)
    {
        foreach (var (field, keys) in Declared)
        {
            var key = keys.KeyFor(sourceModel);
            if (!jasonObject.TryGetValue(key, out var value)) continue;
            if (TryConvert(field.FieldType, value, out var converted)) field.SetValue(this, converted);
            else Log.Warn($"{GetType().Name}.{field.Name}: expected {field.FieldType.Name} under \"{key}\", found {value?.GetType().Name ?? "nothing"}");
        }
    }

    /// <summary>Copies every marked field of a record of the same class; another class changes nothing.</summary>
    public virtual void Merge(EncodableModel model)
    {
        if (model.GetType() != GetType()) return;
        foreach (var (field, _) in Declared) field.SetValue(this, field.GetValue(model));
    }

    static bool TryConvert(Type type, object? value, out object? converted)
    {
        converted = value;
        if (typeof(IDictionary).IsAssignableFrom(type))
        {
            if (!type.IsInstanceOfType(value)) converted = null;
            return true;
        }
        if (type == typeof(decimal))
        {
            var readable = StoredText.TryDecimal(Json.TextOf(value), out var number);
            converted = number;
            return readable;
        }
        return value is null ? !type.IsValueType || Nullable.GetUnderlyingType(type) is not null : type.IsInstanceOfType(value);
    }

    readonly record struct DeclaredField(FieldInfo Field, EncodeToSource Keys);
}
