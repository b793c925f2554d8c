namespace Brightwin.Engine;

/// <summary>
/// A start reads nearly the same content files each time. The first start of a build notes them, and the later ones have
/// them read on another core before the game asks.
/// </summary>
public static class ReadAhead
{
    static readonly string build = typeof(ReadAhead).Module.ModuleVersionId.ToString("N");

    /// <param name="notes">The file with the notes; there needn't be one.</param>
    public static Task Begin(string notes) => Task.Run(() =>
    {
        _ = Classes.All;
        try
        {
            if (!File.Exists(notes) || File.ReadAllLines(notes) is not [var noted, .. var paths] || noted != build) return;
            foreach (var path in paths) ContentFolder.Own.ReadAgain(path);
        }
        catch (Exception e)
        {
            // what is wrong with a file is told when the game reads it
            Log.Info($"Not all content was read ahead: {e.Message}");
        }
    });

    /// <summary>
    /// Reads a file for the first time on another core, with all that it names, and finds out about the classes in it: nearly
    /// half the work of building from it.
    /// </summary>
    internal static void Follow(ContentFolder content, string path)
    {
        if (!content.Knows(path)) Task.Run(() => Read(content, path));
    }

    static void Read(ContentFolder content, string path)
    {
        var files = content.Paths.ToHashSet();
        var (seen, open) = (new HashSet<string>(), new Stack<string>([path]));
        try
        {
            while (open.TryPop(out var next))
                if (seen.Add(next) && content.Find(next) is { } file) Look(file);
        }
        catch (Exception e)
        {
            Log.Info($"Not all content was read ahead: {e.Message}");
        }

        void Look(ContentNode node)
        {
            if (Classes.Find(node.Name) is { } type) Shape.Of(type);
            else if (content.PathOfPart(node.Name) is { } part) open.Push(part);
            foreach (var attribute in node.Attributes)
                if (files.Contains(attribute.Value)) open.Push(attribute.Value);
            foreach (var child in node.Children) Look(child);
        }
    }

    /// <summary>Notes what has been read so far, unless this build did so before.</summary>
    public static Task Note(string notes) => Task.Run(() =>
    {
        try
        {
            if (!File.Exists(notes) || File.ReadLines(notes).FirstOrDefault() != build) File.WriteAllLines(notes, [build, .. ContentFolder.Own.HasRead]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"The next start will read no content ahead: {e.Message}");
        }
    });
}
