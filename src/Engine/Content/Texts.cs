namespace Brightwin.Engine;

/// <summary>What "@key" means in content files. The default is the table texts/en.txt; the game may put its own language behind it.</summary>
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

    static IReadOnlyDictionary<string, string> Table =>
        table.Value ??= Resources.Folder.File("texts/en", ".txt") is { } file ? TextTable.Read(File.ReadAllText(file)) : new Dictionary<string, string>();

    /// <summary>All keys of the table that every language follows.</summary>
    public static IEnumerable<string> Keys => Table.Keys;

    internal static string? Find(string key) => Translate?.Invoke(key) ?? Table.GetValueOrDefault(key);

    internal static void Forget() => table.Value = null;
}

/// <summary>Reads language files: one "key = text" a line, "//" before comments, "\n" for a line break.</summary>
public static class TextTable
{
    public static Dictionary<string, string> Read(string text)
    {
        var table = new Dictionary<string, string>();
        foreach (var raw in text.Split(['\r', '\n']))
        {
            var line = raw.TrimStart([.. Enumerable.Range(0, 32).Select(c => (char)c)]);
            var at = line.IndexOf('=');
            if (line.StartsWith("//", StringComparison.Ordinal) || at < 1 || at == line.Length - 1) continue;
            table[line[..at].Trim()] = line[(at + 1)..].Trim().Replace("\\n", "\n");
        }
        return table;
    }
}
