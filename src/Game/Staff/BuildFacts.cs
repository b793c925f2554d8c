using System.ComponentModel;
using System.Diagnostics;

namespace Brightwin;

/// <summary>Where this build comes from. The program carries none of it, so it is asked of the working copy that it runs in.</summary>
public static class BuildFacts
{
    const string Unknown = "unknown";

    static readonly Lazy<string> branch = new(() => AskGit("rev-parse --abbrev-ref HEAD"));
    static readonly Lazy<string> changes = new(() => AskGit("log -12 --no-merges --format=%s"));

    public static string GitBranch => branch.Value;

    public static string BuildTime => File.GetLastWriteTime(typeof(BuildFacts).Assembly.Location is { Length: > 0 } file ? file : Environment.ProcessPath!).ToString("yyyy-MM-dd HH:mm");

    /// <summary>The latest changes, with an empty line between them.</summary>
    public static string GetGitlog() => changes.Value.Replace("\n", "\n\n");

    static string AskGit(string question)
    {
        try
        {
            using var git = Process.Start(new ProcessStartInfo("git", question)
            {
                WorkingDirectory = AppContext.BaseDirectory,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                CreateNoWindow = true,
            })!;
            return git.StandardOutput.ReadToEnd().Trim() is { Length: > 0 } answer ? answer : Unknown;
        }
        catch (Win32Exception e)
        {
            Log.Info($"The build's origin is unknown: {e.Message}");
            return Unknown;
        }
    }
}
