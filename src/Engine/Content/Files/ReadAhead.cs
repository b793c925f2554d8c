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
