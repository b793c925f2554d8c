using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Where the program keeps its files on this machine.</summary>
public static class Folders
{
    static readonly TimeSpan longestLock = TimeSpan.FromSeconds(2);

    static readonly EnumerationOptions filesOfPlayer = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };

    static string Home => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brightwin");

    /// <summary>The player's settings and records. Each variant has its own, for their amounts don't compare.</summary>
    public static string Player(string variant) => Path.Combine(Home, variant == GameVariant.Shipped ? "player" : "player-" + variant);

    /// <summary>Painted pictures and sounds; they are made again when they are gone.</summary>
    public static string Paintings => Path.Combine(Home, "paintings");

    /// <summary>
    /// Reserves a data folder until the claim is disposed: two games with one player would undo each other's saves. What another
    /// program, such as a backup, reads just now is waited for.
    /// </summary>
    public static IDisposable Claim(string dataFolder) =>
        TryClaim(dataFolder) ?? throw new IOException($"Brightwin can't have the data in {dataFolder} for itself. Does it run already?");

    /// <summary>The same, or null while a game runs with this data folder.</summary>
    public static IDisposable? TryClaim(string dataFolder)
    {
        RequireWritable(dataFolder);
        FolderClaim claim;
        try
        {
            claim = new(dataFolder);
        }
        catch (IOException)
        {
            return null;
        }

        try
        {
            foreach (var file in Directory.EnumerateFiles(dataFolder, "*", filesOfPlayer).Where(file => file != FolderClaim.MarkIn(dataFolder))) AwaitFree(file);
            return claim;
        }
        catch
        {
            claim.Dispose();
            throw;
        }
    }

    static void AwaitFree(string file)
    {
        var patience = Stopwatch.StartNew();
        while (true)
        {
            try
            {
                File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete).Dispose();
                return;
            }
            catch (Exception e) when (e is UnauthorizedAccessException or FileNotFoundException or DirectoryNotFoundException)
            {
                // no wait would change that; whoever needs the file decides, and one that is gone is a link that leads nowhere or was another start's
                return;
            }
            catch (IOException e)
            {
                if (patience.Elapsed > longestLock) throw new IOException($"Another program uses {file}. Close it, and start Brightwin again.", e);
                Thread.Sleep(50);
            }
        }
    }

    static void RequireWritable(string dataFolder)
    {
        try
        {
            Directory.CreateDirectory(dataFolder);
            File.Create(Path.Combine(dataFolder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The folder {dataFolder} can't be written, so Brightwin could save nothing. Allow it, or name another one with --data.", e);
        }
    }
}
