using System.Collections.Concurrent;

namespace Brightwin.Engine;

/// <summary>The folder with the text files that designers make. All games of the process share what was read from it.</summary>
public sealed class ContentFolder
{
    const string Parts = "parts";

    static readonly ConcurrentDictionary<string, ContentFolder> open = new();
    static readonly Lazy<ContentFolder> own = new(() => At(FindOwn()));

    readonly ConcurrentDictionary<string, ContentNode?> files = new();
    readonly ConcurrentDictionary<string, string?> plain = new();
    readonly ConcurrentDictionary<string, IReadOnlyDictionary<string, string>> texts = new();
    readonly Lazy<IReadOnlyList<string>> paths;
    readonly Lazy<ILookup<string, string>> pathsByName;

    ContentFolder(string path)
    {
        Path = path;
        paths = new(ListPaths);
        pathsByName = new(() => Paths.ToLookup(NameOf));
    }

    public string Path { get; }

    public static ContentFolder At(string path) => open.GetOrAdd(System.IO.Path.GetFullPath(path), static p => new(p));

    /// <summary>The same folder with nothing read yet.</summary>
    internal ContentFolder Anew() => new(Path);

    /// <summary>The folder of this program: "content" beside it or beside one of the folders around it.</summary>
    public static ContentFolder Own => own.Value;

    static string FindOwn()
    {
        for (var at = new DirectoryInfo(ShippedFiles.Folder); at is not null; at = at.Parent)
        {
            var folder = System.IO.Path.Combine(at.FullName, "content");
            if (Directory.Exists(folder)) return folder;
        }
        throw new DirectoryNotFoundException($"There is no folder 'content' in {ShippedFiles.Folder} or around it: unpack everything that came with the program, and start it from there.");
    }

    /// <summary>The file at a path without extension, or null.</summary>
    public ContentNode? Find(string path) => files.GetOrAdd(path, Read);

    ContentNode? Read(string path)
    {
        var file = File(path, ".xml");
        if (file is null) return null;
        using var bytes = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        return ContentNode.Read(bytes, path + ".xml");
    }

    /// <summary>What the plain file at a path without extension holds, or null.</summary>
    internal string? Plain(string path) => plain.GetOrAdd(path, path => File(path, ".txt", ".json") is { } file ? System.IO.File.ReadAllText(file) : null);

    /// <summary>The texts of a language, which no game may change: the next one takes the same table.</summary>
    internal IReadOnlyDictionary<string, string> Texts(string language) => texts.GetOrAdd(language, static (language, folder) => TextTable.ReadAll(folder, language), this);

    /// <summary>The files and languages that were read until now.</summary>
    internal IEnumerable<string> HasRead => texts.Keys.Select(language => TextTable.Folder + language).Concat(files.Where(file => file.Value is not null).Select(file => file.Key));

    /// <summary>Reads one of them before it is asked for.</summary>
    internal void ReadAgain(string path)
    {
        if (path.StartsWith(TextTable.Folder, StringComparison.Ordinal)) Texts(path[TextTable.Folder.Length..]);
        else Find(path);
    }

    /// <summary>The full name of the file at a path, with the first of the given extensions that exists.</summary>
    public string? File(string path, params ReadOnlySpan<string> extensions)
    {
        foreach (var extension in extensions)
        {
            var file = System.IO.Path.Combine(Path, path + extension);
            if (System.IO.File.Exists(file)) return file;
        }
        return null;
    }

    /// <summary>All element files without extension, in a fixed order.</summary>
    public IReadOnlyList<string> Paths => paths.Value;

    /// <summary>The path of the file of that name in a folder or the folders in it, or null. Two of one name are a fault.</summary>
    public string? PathBelow(string folder, string name)
    {
        var found = pathsByName.Value[name].Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).ToList();
        if (found.Count > 1) throw new ContentError([$"{found[1]}.xml: {found[0]}.xml has the same name"]);
        return found.FirstOrDefault();
    }

    /// <summary>The part of that name, in whichever folder of parts it lies, or null.</summary>
    public ContentNode? Part(string name) => PathOfPart(name) is { } path ? Find(path) : null;

    internal string? PathOfPart(string name) => PathBelow(Parts, name);

    /// <summary>Whether the file at a path was asked for before, there or not.</summary>
    internal bool Knows(string path) => files.ContainsKey(path);

    internal static bool IsPart(string path) => path.StartsWith(Parts + "/", StringComparison.Ordinal);

    internal static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    IReadOnlyList<string> ListPaths() =>
        Directory.EnumerateFiles(Path, "*.xml", SearchOption.AllDirectories)
            .Select(f => System.IO.Path.GetRelativePath(Path, f)[..^4].Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
            .ToArray();
}
