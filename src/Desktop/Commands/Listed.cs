using System.Reflection;

namespace Brightwin.Desktop;

/// <summary>Marks a static method, in any file of the program, as one that is called by the first word of its usage.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class ListedAttribute(string usage, string does) : Attribute
{
    public string Name => usage.Split(' ')[0];

    public string Help => $"  {usage}\n      {does}";
}

/// <summary>All methods that bear one kind of mark, by their names.</summary>
sealed class Listed<TMark, TMethod> where TMark : ListedAttribute where TMethod : Delegate
{
    readonly SortedDictionary<string, (TMark Mark, TMethod Method)> all = new(StringComparer.Ordinal);

    public Listed()
    {
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var method in typeof(TMark).Assembly.GetTypes().SelectMany(type => type.GetMethods(statics)))
            if (method.GetCustomAttribute<TMark>() is { } mark) all.Add(mark.Name, (mark, method.CreateDelegate<TMethod>()));
    }

    public string Names => string.Join(", ", all.Keys);

    public string Help => string.Join('\n', all.Values.Select(one => one.Mark.Help));

    public TMethod? Find(string name) => all.TryGetValue(name, out var found) ? found.Method : null;
}
