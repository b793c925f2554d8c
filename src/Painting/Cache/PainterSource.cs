using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Brightwin.Painting;

/// <summary>
/// The painter's own source, which the build embeds. A class depends on its file and on each file whose classes or extension
/// methods it names, and so on; theme files that are found without a list are named by nobody, so adding one changes nothing.
/// </summary>
static partial class PainterSource
{
    static readonly Lazy<ILookup<string, SourceFile>> declared = new(() => Read("source/")
        .SelectMany(file => Declarations().Matches(file.Text), (file, found) => (file, Name: found.Groups["name"].Value, IsMethod: found.Groups["this"].Success))
        .ToLookup(found => found.IsMethod ? $".{found.Name}(" : found.Name, found => found.file));

    static readonly Lazy<string> packages = new(() => Checksum.Of(Read("packages/").Select(file => file.Text)));
    static readonly ConcurrentDictionary<Type, string> sums = new();

    /// <summary>Changes when anything changes that the class paints with, pictures that its code names included.</summary>
    public static string Sum(Type painter) => sums.GetOrAdd(painter, static painter =>
    {
        var files = UsedBy(painter);
        var pictures = files.Where(OpensPictures).SelectMany(file => Quoted().Matches(file.Text)).Select(word => word.Groups[1].Value).Where(PictureBook.Has);
        return Checksum.Of([packages.Value, .. files.Select(file => file.Sum), .. pictures.Distinct().Select(Recipe.OfPicture)]);
    });

    public static SourceFile[] UsedBy(Type painter)
    {
        var used = declared.Value[painter.Name].ToHashSet();
        if (used.Count == 0) throw new InvalidDataException($"The painter was built without the source of {painter.Name}");
        for (var open = new Queue<SourceFile>(used); open.TryDequeue(out var file);)
        {
            foreach (var other in file.Words.SelectMany(word => declared.Value[word]))
                if (used.Add(other)) open.Enqueue(other);
        }
        return [.. used.OrderBy(file => file.Path, StringComparer.Ordinal)];
    }

    static bool OpensPictures(SourceFile file) => file.Words.Contains(nameof(PictureBook)) || file.Words.Contains(".Picture(");

    static IEnumerable<SourceFile> Read(string prefix) =>
        typeof(PainterSource).Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith(prefix, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)
            .Select(name => new SourceFile(name, name[prefix.Length..].Replace('\\', '/')));

    // types at the left margin, for inner ones are reached through them, and extension methods
    [GeneratedRegex(@"(?m)^(?:[a-z]+ )*(?:class|record|struct|enum|interface|delegate \w+) (?<name>[A-Z]\w*)| (?<name>[A-Z]\w*)(?:<\w+>)?\((?<this>this) ")]
    private static partial Regex Declarations();

    [GeneratedRegex(@"^ *//.*\n", RegexOptions.Multiline)]
    private static partial Regex Remarks();

    [GeneratedRegex("\"(\\w+(?:\\([\\w#,.()-]*\\))?)\"")]
    private static partial Regex Quoted();

    // ".Name(" may call an extension method; a name may be a class unless it is called or is somebody's member
    [GeneratedRegex(@"\.[A-Z]\w*\(|(?<![\w.])[A-Z]\w*\b(?!\()|(?<=new |Painting\.|\.\.)[A-Z]\w*")]
    private static partial Regex Mentions();

    /// <summary>One file without its remarks.</summary>
    public sealed class SourceFile(string resource, string path)
    {
        readonly WeakReference<string?> text = new(null);

        public string Path => path;

        /// <summary>Read again when it is asked for later: all together are megabytes, and a game that paints nothing new needs none.</summary>
        public string Text
        {
            get
            {
                if (text.TryGetTarget(out var known)) return known;

                using var reader = new StreamReader(typeof(PainterSource).Assembly.GetManifestResourceStream(resource)!);
                var read = Remarks().Replace(reader.ReadToEnd(), "");
                text.SetTarget(read);
                return read;
            }
        }

        public string Sum => field ??= Checksum.Of(Text);

        public HashSet<string> Words => field ??= [.. Mentions().Matches(Text).Select(found => found.Value)];
    }
}
