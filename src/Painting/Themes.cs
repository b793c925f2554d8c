using System.Reflection;

namespace Brightwin.Painting;

/// <summary>Finds what the theme files offer, so that nobody keeps a list of them: each is a class with a static member <c>All</c>.</summary>
static class Themes
{
    const string Member = "All";

    /// <summary>The classes whose <c>All</c> is of that type, in the order of their names.</summary>
    public static IEnumerable<(Type Theme, T All)> Offering<T>()
    {
        const BindingFlags open = BindingFlags.Public | BindingFlags.Static;
        foreach (var type in typeof(Themes).Assembly.GetTypes().Where(type => !type.IsNested).OrderBy(type => type.Name, StringComparer.Ordinal))
        {
            if (type.GetField(Member, open) is { } field && field.FieldType.IsAssignableTo(typeof(T)))
                yield return (type, (T)field.GetValue(null)!);
            else if (type.GetProperty(Member, open) is { } property && property.PropertyType.IsAssignableTo(typeof(T)))
                yield return (type, (T)property.GetValue(null)!);
        }
    }
}

/// <summary>All things of one kind by name, out of the dictionaries of all theme files.</summary>
/// <param name="kind">What they are called in a message.</param>
sealed class Themes<T>(string kind)
{
    readonly Lazy<ILookup<string, (Type Theme, T Thing)>> things = new(() => Themes.Offering<IReadOnlyDictionary<string, T>>()
        .SelectMany(theme => theme.All, (theme, entry) => (theme.Theme, entry))
        .ToLookup(found => found.entry.Key, found => (found.Theme, found.entry.Value)));

    public IEnumerable<string> Names => things.Value.Select(group => group.Key);

    public T this[string name] => Find(name).Thing;

    public bool Has(string name) => things.Value.Contains(name);

    /// <summary>The class that offers it.</summary>
    public Type ThemeOf(string name) => Find(name).Theme;

    IEnumerable<string> Alike(string name) => Names.OrderByDescending(other => other.AsSpan().CommonPrefixLength(name)).Take(8);

    (Type Theme, T Thing) Find(string name) => things.Value[name].ToArray() switch
    {
        [var only] => only,
        [] => throw new KeyNotFoundException($"There is no {kind} '{name}'; alike are {string.Join(", ", Alike(name))}"),
        var several => throw new InvalidDataException($"The {kind} '{name}' is given in {string.Join(" and ", several.Select(found => found.Theme.Name))}"),
    };
}
