using System.Runtime;

namespace Brightwin.Desktop;

/// <summary>Much of a start is the compiling of what runs for the first time. Each start notes what that was, and the next has it compiled on another core. So it is with the content files.</summary>
static class StartProfile
{
    /// <param name="dataFolder">One that this program has claimed: two that write their notes at once would spoil them.</param>
    public static void Use(string dataFolder)
    {
        ProfileOptimization.SetProfileRoot(Path.GetFullPath(dataFolder));
        ProfileOptimization.StartProfile("start.profile");
        ReadAhead.Begin(ContentNotes(dataFolder));
    }

    /// <summary>The lobby has been drawn for the first time.</summary>
    public static void End(string dataFolder) => ReadAhead.Note(ContentNotes(dataFolder));

    static string ContentNotes(string dataFolder) => Path.Combine(dataFolder, "start.content");
}
