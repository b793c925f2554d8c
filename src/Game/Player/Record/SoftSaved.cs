using System.Collections.Concurrent;
using System.Reflection;

namespace Brightwin;

/// <summary>Marks a field of the player record that changes with every spin, and names its key in the settings.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SoftSaved(string serializedName) : Attribute
{
    public string serializedName { get; } = serializedName;

    /// <summary>Writes the marked fields of the record's own class to the settings and asks for a save.</summary>
    public static void Save(object record)
    {
        Write(record);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Writes the same fields; they reach the disk with the next save that somebody asks for.</summary>
    public static void Write(object record)
    {
        foreach (var (marked, key) in Fields(record.GetType()))
        {
            switch (marked.GetValue(record))
            {
                case int whole: Prefs.SetInt(key, whole); break;
                case float real: Prefs.SetFloat(key, real); break;
                case string or decimal or bool or null: Prefs.SetString(key, Json.TextOf(marked.GetValue(record))); break;
                default: D.LogClientError($"Can't Serialize property {marked.Name} because type {marked.FieldType.Name} is not supported."); break;
            }
        }
    }

    static readonly ConcurrentDictionary<Type, (FieldInfo Field, string Key)[]> known = new();

    static (FieldInfo Field, string Key)[] Fields(Type type) => known.GetOrAdd(type, static type =>
    [
        .. from declared in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           let mark = declared.GetCustomAttribute<SoftSaved>()
           where mark is not null
           select (declared, mark.serializedName),
    ]);
}
