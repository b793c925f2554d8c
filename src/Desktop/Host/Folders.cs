namespace Brightwin.Desktop;

/// <summary>Where the program keeps its files on this machine.</summary>
public static class Folders
{
    static string Home => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brightwin");

    /// <summary>The player's settings and records. Each variant has its own, for their amounts don't compare.</summary>
    public static string Player(string variant) => Path.Combine(Home, variant == GameVariant.Shipped ? "player" : "player-" + variant);

    /// <summary>Painted pictures and sounds; they are made again when they are gone.</summary>
    public static string Paintings => Path.Combine(Home, "paintings");

    /// <summary>Reserves a data folder until the claim is disposed: two games with one player would undo each other's saves.</summary>
    public static IDisposable Claim(string dataFolder)
    {
        RequireWritable(dataFolder);
        try
        {
            return new FileStream(Path.Combine(dataFolder, "in-use"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException e)
        {
            throw new IOException($"Brightwin can't have the data in {dataFolder} for itself. Does it run already?", e);
        }
    }

    public static bool IsClaimed(string dataFolder)
    {
        RequireWritable(dataFolder);
        try
        {
            Claim(dataFolder).Dispose();
            return false;
        }
        catch (IOException)
        {
            return true;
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
