namespace Brightwin.Engine;

/// <summary>What "@key" means in content files. The default is English; the game may put its own language behind it.</summary>
public static class Texts
{
    static readonly PerGame<Func<string, string?>?> translate = new((Func<string, string?>?)null);
    static readonly PerGame<IReadOnlyDictionary<string, string>?> table = new((IReadOnlyDictionary<string, string>?)null);

    /// <summary>Finds the text of a key in the present language. Setting it makes later windows use it.</summary>
    public static Func<string, string?>? Translate
    {
        get => translate.Value;
        set
        {
            translate.Value = value;
            Resources.ForgetTemplates();
        }
    }

    static IReadOnlyDictionary<string, string> Table => table.Value ??= TextTable.Of("en");

    /// <summary>All keys of the table that every language follows.</summary>
    public static IEnumerable<string> Keys => Table.Keys;

    internal static string? Find(string key) => Translate?.Invoke(key) ?? Table.GetValueOrDefault(key);
}
