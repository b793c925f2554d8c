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
    static readonly PerGame<Dictionary<string, Func<IReadOnlySet<string>>>> kinds = new(() => []);

    public static void Register(string kind, Func<IReadOnlySet<string>> names) => kinds.Value[kind] = names;

    internal static IReadOnlySet<string>? Of(string kind) => kinds.Value.GetValueOrDefault(kind)?.Invoke();
}
