/*
 * Reads and writes values by reflection along a dotted path. Root resolves the first word, and
 * Step follows each later one through list items, dictionary entries or members. Set lets Get find
 * the owner before the last dot and then writes the member after it. Where a Type stands in place
 * of an object, only static members can be reached. A null on the way makes Get return null, but
 * an unknown name throws ArgumentException.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Brightwin.Desktop;

/// <summary>
/// Values of the running game by paths such as "player.credits" or "gallery.toast.active". A path begins with "player",
/// the name of a class (its active component, or what the class holds itself) or the name of a scene object.
/// </summary>
static class GameValues
{
    /// <summary>
    /// FlattenHierarchy brings in inherited static members but not the private ones of base
    /// classes, for which Search climbs the hierarchy itself.
    /// </summary>
    const BindingFlags Members = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.IgnoreCase | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// Functions rather than values, so each path starts from the object that is present when it is
    /// asked for.
    /// </summary>
    static readonly IReadOnlyDictionary<string, Func<object?>> roots = new Dictionary<string, Func<object?>>(StringComparer.OrdinalIgnoreCase)
    {
        ["player"] = () => App.Player,
        ["scene"] = () => World.Current.Scenes.Current,
        ["log"] = () => Log.Lines,
    };

    // scripts ask for the same values in each frame
    static readonly Lazy<Dictionary<string, Type>> classes = new(() =>
        Classes.All.Values.DistinctBy(type => type.Name, StringComparer.OrdinalIgnoreCase).ToDictionary(type => type.Name, StringComparer.OrdinalIgnoreCase));
    /// <summary>
    /// The name is kept as written, so "Level" and "level" are separate entries that may lead to
    /// different members. Failed searches are remembered too, as null.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), MemberInfo?> members = new();

    /// <summary>The value at a path, or null where it leads to nothing.</summary>
    public static object? Get(string path)
    {
        var words = path.Split('.');
        var at = Root(words[0]);
        foreach (var word in words[1..])
        {
            if (at is null) return null;
            at = Step(at, word);
        }
        // A destroyed engine object is still a reference, but counts as nothing here.
        return at is EngineObject { Destroyed: true } ? null : at;
    }

    public static void Set(string path, string text)
    {
        var end = path.LastIndexOf('.');
        if (end < 0) throw new ArgumentException($"{path} can't be set, only something in it, such as {path}.level.");
        var owner = Get(path[..end]) ?? throw new ArgumentException($"{path[..end]} is nothing at present.");
        // A class without an active component comes back as its Type; the target is then null, as
        // reflection expects for static members.
        var (type, target) = owner is Type known ? (known, null) : (owner.GetType(), (object?)owner);
        switch (Find(type, path[(end + 1)..]))
        {
            // Must come before the writing cases, which would otherwise hand an instance member a
            // null target.
            case PropertyInfo { SetMethod.IsStatic: false } or FieldInfo { IsStatic: false } when target is null:
                throw new ArgumentException($"{path[..end]} is nothing at present.");
            case PropertyInfo { CanWrite: true } property:
                property.SetValue(target, Read(text, property.PropertyType));
                break;
            case FieldInfo { IsInitOnly: false, IsLiteral: false } field:
                field.SetValue(target, Read(text, field.FieldType));
                break;
            default:
                throw new ArgumentException($"{path} can't be changed.");
        }
    }

    /// <summary>
    /// The order decides when names coincide: a fixed root, then the first component of that class
    /// found in the world, then a scene object, and last the class itself for its static members. A
    /// fixed root that is null throws instead of returning null.
    /// </summary>
    static object Root(string name)
    {
        if (roots.TryGetValue(name, out var root)) return root() ?? throw new ArgumentException($"{name} is nothing at present.");
        var type = classes.Value.GetValueOrDefault(name);
        if (type is not null && World.Current.Objects().Select(o => o.Get(type)).FirstOrDefault(found => found is not null) is { } component) return component;
        if (Engine.Find.Object(name) is { } place) return place;
        return type ?? throw new ArgumentException($"{name} is no class, no active scene object and none of {string.Join(", ", roots.Keys)}.");
    }

    static object? Step(object at, string word)
    {
        // Only plain digits are an index, so "-1" or "Count" goes on to the member search; an
        // index past the end gives null.
        if (at is IList list && int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var index)) return index < list.Count ? list[index] : null;
        // Entries come before members, so a key named "Count" hides the dictionary's own Count.
        if (at is IDictionary map && map.Contains(word)) return map[word];
        // A list of strings can be asked whether it holds a word: the word itself comes back if
        // so, null if not. Real members such as Count go first.
        if (at is IList<string> names && Find(at.GetType(), word) is null) return names.Contains(word) ? word : null;

        var (type, target) = at is Type known ? (known, null) : (at.GetType(), (object?)at);
        // A nested type is returned as a Type, so the next word reads its static members.
        return Find(type, word) switch
        {
            // a class of which nothing is active now has only what it holds itself
            PropertyInfo { GetMethod.IsStatic: false } or FieldInfo { IsStatic: false } when target is null => null,
            PropertyInfo property => property.GetValue(target),
            FieldInfo field => field.GetValue(target),
            Type nested => nested,
            _ => throw new ArgumentException($"{(target is Component ? "The component " : "")}{type.Name} has no {word}."),
        };
    }

    static MemberInfo? Find(Type type, string name) => members.GetOrAdd((type, name), static asked => Search(asked.Item1, asked.Item2));

    // exact letters first: a property often has a field of nearly the same name
    static MemberInfo? Search(Type type, string name)
    {
        // The nearest class with a match wins, and climbing on reaches private members of base
        // classes.
        for (var at = type; at is not null; at = at.BaseType)
        {
            var found = at.GetMember(name, MemberTypes.Property | MemberTypes.Field | MemberTypes.NestedType, Members);
            // With a property Level and a field level, "level" finds the field, while "Level" and
            // "LEVEL" find the property.
            if (found.Length > 0) return found.OrderBy(m => m.Name == name ? 0 : 1).ThenBy(m => m is PropertyInfo ? 0 : 1).First();
        }
        return null;
    }

    static object Read(string text, Type type)
    {
        // Convert.ChangeType can't convert to a nullable type, so "20" for an int? is read as an
        // int.
        type = Nullable.GetUnderlyingType(type) ?? type;
        try
        {
            return type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException or ArgumentException)
        {
            // DriveRun turns only a plain ArgumentException into a failed step, so the other
            // conversion errors are replaced by one.
            throw new ArgumentException($"\"{text}\" is no {type.Name}.");
        }
    }
}
