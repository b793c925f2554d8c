namespace Brightwin.Engine;

/// <summary>
/// Reads the texts of a language: the files in the folder texts/LANGUAGE, or the one file of that name.
/// They hold one "key = text" a line, "//" before comments and "\n" for a line break.
/// </summary>
public static class TextTable
{
    internal const string Folder = "texts/";

    const string Extension = ".txt";

    static readonly char[] controlCharacters = [.. Enumerable.Range(0, ' ').Select(code => (char)code)];

    /// <summary>The languages that the content has, each a folder or a file in the folder of texts.</summary>
    public static List<string> Languages()
    {
        var folder = Path.Combine(Resources.Folder.Path, Folder);
        if (!Directory.Exists(folder)) return [];
        var entries = Directory.EnumerateDirectories(folder).Select(Path.GetFileName).Concat(Directory.EnumerateFiles(folder, "*" + Extension).Select(Path.GetFileNameWithoutExtension));
        return [.. entries.OfType<string>().Distinct().Order(StringComparer.Ordinal)];
    }

    /// <summary>All texts of a language; none for a language that the content lacks.</summary>
    public static IReadOnlyDictionary<string, string> Of(string language) => Resources.Folder.Texts(language);

    internal static IReadOnlyDictionary<string, string> ReadAll(ContentFolder content, string language) =>
        Read(string.Join('\n', FilesOf(content, language).Select(File.ReadAllText)));

    /// <summary>The texts of one file. Of two with the same key the later one holds.</summary>
    public static Dictionary<string, string> Read(string file)
    {
        var table = new Dictionary<string, string>();
        foreach (var (key, text, _) in Entries(file)) table[key] = text;
        return table;
    }

    /// <summary>A fault for each key that a language gives twice, with both places, and for each line that gives no text.</summary>
    internal static IEnumerable<string> Faults()
    {
        var places = new Dictionary<(string Language, string Key), string>();
        foreach (var file in FilesBelow(Resources.Folder, Folder))
        {
            var path = Path.GetRelativePath(Resources.Folder.Path, file).Replace('\\', '/');
            var language = path[Folder.Length..^Extension.Length].Split('/')[0];
            foreach (var (key, _, line) in Lines(File.ReadAllText(file)))
            {
                if (key == "") yield return $"{path}:{line}: a text is written as \"key = text\", and a remark begins with \"//\"";
                else if (!places.TryAdd((language, key), $"{path}:{line}")) yield return $"{path}:{line}: the text {key} is already given at {places[(language, key)]}";
            }
        }
    }

    static IEnumerable<string> FilesOf(ContentFolder content, string language) =>
        content.File(Folder + language, Extension) is { } single ? [single, .. FilesBelow(content, Folder + language)] : FilesBelow(content, Folder + language);

    static IEnumerable<string> FilesBelow(ContentFolder content, string folder)
    {
        folder = Path.Combine(content.Path, folder);
        if (!Directory.Exists(folder)) return [];
        return Directory.EnumerateFiles(folder, "*" + Extension, SearchOption.AllDirectories).Order(StringComparer.Ordinal);
    }

    static IEnumerable<(string Key, string Text, int Line)> Entries(string file) => Lines(file).Where(static line => line.Key != "");

    /// <summary>All lines but the empty ones and the remarks. One that gives no text has no key.</summary>
    static IEnumerable<(string Key, string Text, int Line)> Lines(string file)
    {
        var number = 0;
        foreach (var raw in file.Split(["\r\n", "\r", "\n"], StringSplitOptions.None))
        {
            number++;
            var line = raw.TrimStart(controlCharacters);
            if (string.IsNullOrWhiteSpace(line) || line.StartsWith("//", StringComparison.Ordinal)) continue;
            var at = line.IndexOf('=');
            yield return at < 1 || at == line.Length - 1 ? ("", "", number) : (line[..at].Trim(), line[(at + 1)..].Trim().Replace("\\n", "\n"), number);
        }
    }
}
