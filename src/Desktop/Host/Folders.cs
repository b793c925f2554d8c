namespace Brightwin.Desktop;

/// <summary>Where the program keeps its files on this machine.</summary>
public static class Folders
{
    static string Home => Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brightwin");

    /// <summary>The player's settings and records.</summary>
    public static string Player => Path.Combine(Home, "player");

    /// <summary>Painted pictures and sounds; they are made again when they are gone.</summary>
    public static string Paintings => Path.Combine(Home, "paintings");
}
