using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>
/// Holds the links with which the game is opened until it has consumed them. Each is a file in the data folder, so that a
/// second start of the program can leave one for the game that runs.
/// </summary>
public sealed class DeeplinkStandIn : StandIn
{
    const float SecondsBetweenLooks = 1;
    const string Extension = ".link", OfNetwork = ".applink", NetworkPrefix = "social:", OfOtherGame = ".referrer", OtherGamePrefix = "referrer:";
    const string FromBefore = ".deferred", DeferredPrefix = "deferred:";
    const string Tapped = ".tapped";

    /// <summary>Files that can't be read or deleted; the others follow all the same.</summary>
    readonly HashSet<string> stuck = [];
    string offered = "";

    protected override string[] Plugins => ["DeeplinkPlugin"];

    /// <summary>Leaves a link for the game that keeps its data there, whether it runs or not.</summary>
    /// <param name="url">
    /// With "social:" before it, it comes through the social network, at the game's next start. With "referrer:" it is what
    /// another of the maker's games sends along, and counts at the next login. With "deferred:" it is one that was followed
    /// before the game was installed.
    /// </param>
    public static void Leave(string dataFolder, string url)
    {
        ArgumentException.ThrowIfNullOrEmpty(dataFolder);
        var (kind, address) = url.StartsWith(NetworkPrefix, StringComparison.Ordinal) ? (OfNetwork, url[NetworkPrefix.Length..])
            : url.StartsWith(OtherGamePrefix, StringComparison.Ordinal) ? (OfOtherGame, url[OtherGamePrefix.Length..])
            : url.StartsWith(DeferredPrefix, StringComparison.Ordinal) ? (FromBefore, url[DeferredPrefix.Length..])
            : (Extension, url);
        Write(dataFolder, kind, address);
    }

    /// <summary>The oldest link that has come through the social network, or null; it is told once.</summary>
    internal string? TakeAppLink() => Take(OfNetwork);

    /// <summary>The player has tapped a notification that carries this JSON text. It waits on the disk, for the game may end before it asks; false when that can't take it.</summary>
    public static bool TapNotification(string data)
    {
        try
        {
            if (World.Current.DataFolder != "") Write(World.Current.DataFolder, Tapped, data);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A tapped notification can't be written down: {e.Message}");
            return false;
        }
        // a little later the player may be on his way elsewhere, and the game would take that for what he did before
        if (!Native.CoversGame) ReturnToGame();
        return true;
    }

    public string getAction()
    {
        if (Next(Extension) is not var (file, address)) return "";
        offered = file;
        return new JsonObject { ["identifier"] = Path.GetFileName(file), ["action"] = address }.ToJsonString();
    }

    public string getNotificationData() => Take(Tapped) ?? "";

    public string getReferal() => Take(OfOtherGame) ?? "";

    /// <summary>In place of the attribution service it hands the link straight back; it is told once.</summary>
    public void sendDeferredLinkToAdjust()
    {
        if (Take(FromBefore) is { } link) Answer("NativeCallbacks", "OnDeferredDeeplink", link);
    }

    public void notifyConsumed(string identifier)
    {
        if (offered != "" && identifier == Path.GetFileName(offered)) TryDelete(offered);
    }

    protected override void OnStart() => CallLater(nameof(Knock), SecondsBetweenLooks, SecondsBetweenLooks);

    void Knock()
    {
        if (!Native.CoversGame && (Oldest(Tapped) is not null || (Oldest() is { } file && file != offered))) ReturnToGame();
    }

    /// <summary>A link that would come again at each start isn't told at all.</summary>
    string? Take(string kind)
    {
        while (Next(kind) is var (file, address))
            if (TryDelete(file)) return address;
        return null;
    }

    (string File, string Address)? Next(string kind)
    {
        while (Oldest(kind) is { } file)
        {
            if (Read(file) is { } address) return (file, address);
            stuck.Add(file);
        }
        return null;
    }

    bool TryDelete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The link in {file} can't be deleted, and is passed over from now on: {e.Message}");
            stuck.Add(file);
            return false;
        }
    }

    static void Write(string dataFolder, string kind, string text) =>
        SafeFile.Write(Path.Combine(FolderIn(dataFolder), $"{DateTime.UtcNow.Ticks}-{Guid.NewGuid():N}{kind}"), Encoding.UTF8.GetBytes(text));

    static string? Read(string file) => SafeFile.Read(file, content => Encoding.UTF8.GetString(content).Trim());

    static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "device", "links");

    string? Oldest(string kind = Extension) => World.Current.DataFolder != "" && FolderIn(World.Current.DataFolder) is var folder && Directory.Exists(folder)
        ? Directory.GetFiles(folder, "*" + kind).Where(file => !stuck.Contains(file)).Min(StringComparer.Ordinal)
        : null;
}
