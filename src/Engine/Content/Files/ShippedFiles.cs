namespace Brightwin.Engine;

/// <summary>Where lies what came with the program.</summary>
public static class ShippedFiles
{
    /// <summary>Beside it; in an app for macOS, among its resources.</summary>
    public static string Folder { get; } = FolderOf(AppContext.BaseDirectory);

    static string FolderOf(string program)
    {
        var around = Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(program));
        return around is not null && File.Exists(Path.Combine(around, "Info.plist")) ? Path.Combine(around, "Resources") : program;
    }
}
