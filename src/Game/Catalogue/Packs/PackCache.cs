using System.Security.Cryptography;
using System.Text;

namespace Brightwin;

/// <summary>Where a pack lies on the content server, and the version under which it is kept.</summary>
readonly record struct PackAddress(string Path, int Version);

/// <summary>The packs that were fetched, in the data folder. A file is named by a hash, whatever its address holds.</summary>
static class PackCache
{
    const string VersionKey = "dlc_current_version";

    static string Folder => World.Current.DataFolder is { Length: > 0 } data ? Path.Combine(data, "packs") : "";

    /// <summary>Empty in a game that keeps no files.</summary>
    public static string FileOf(PackAddress address) =>
        Folder == "" ? "" : Path.Combine(Folder, $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.Path)))}-{address.Version}.zip");

    /// <summary>Null when it isn't kept. One that can't be opened is thrown away, and so fetched again.</summary>
    public static ContentPack? Open(PackAddress address)
    {
        var file = FileOf(address);
        if (!File.Exists(file)) return null;
        try
        {
            return new(File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The kept pack {address.Path} can't be opened: {e.Message}");
            Remove(() => File.Delete(file));
            return null;
        }
    }

    /// <summary>Drops all packs when the content's version has risen.</summary>
    public static void UpdateCurrentVersion()
    {
        var stored = Prefs.GetInt(VersionKey, -1);
        if (stored < LevelManager.DLC_Version)
        {
            if (Directory.Exists(Folder)) Remove(() => Directory.Delete(Folder, recursive: true));
            KSGLogger.Log($"LoadRemoteAsset.UpdateCurrentVersion: Removed previously downloaded DLCs of version {stored}");
        }
        Prefs.SetInt(VersionKey, LevelManager.DLC_Version);
        PrefsSerializationManager.SavePlayerPrefs();
        KSGLogger.Log($"LoadRemoteAsset.UpdateCurrentVersion: Current DLC version is {LevelManager.DLC_Version}");
    }

    static void Remove(Action remove)
    {
        try
        {
            remove();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Old packs can't be removed: " + e.Message);
        }
    }
}
