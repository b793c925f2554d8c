namespace Brightwin.Engine;

/// <summary>Says what the text in a field names ("sprite", "picture", "sound" ...), so that a content file with a wrong name fails.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamesAttribute(string kind) : Attribute
{
    public string Kind => kind;
}

/// <summary>The names that exist of each kind, told by whoever looks them up at run time. A kind that nobody registered is not checked.</summary>
public static class KnownNames
{
    static readonly PerGame<Dictionary<string, (Func<string, bool> Has, Func<IEnumerable<string>> All)>> kinds = new(() => []);

    /// <param name="has">Whether there is such a name.</param>
    /// <param name="all">The names that a message may propose.</param>
    public static void Register(string kind, Func<string, bool> has, Func<IEnumerable<string>> all) => kinds.Value[kind] = (has, all);

    /// <summary>What is wrong with a name, or null.</summary>
    internal static string? Fault(string kind, string name) =>
        !kinds.Value.TryGetValue(kind, out var known) || known.Has(name) ? null : $"there is no {kind} {name}{Faults.Near(name, known.All())}";
}
