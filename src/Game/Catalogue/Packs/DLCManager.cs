namespace Brightwin;

/// <summary>Fetches the data packs of game events, beside the machines' packs and without a word to the player.</summary>
public sealed class DLCManager
{
    static readonly PerGame<DLCManager> instance = new(() => new());

    readonly PackQueue queue = new();
    readonly Dictionary<string, ContentPack> loadedAssets = [];

    public static DLCManager Instance => instance.Value;

    public ContentPack? GetBundle(string name) => loadedAssets.GetValueOrDefault(name);

    /// <summary>Whether the pack is here, in whatever version.</summary>
    public bool IsAssetAvailable(string name) => loadedAssets.ContainsKey(name);

    /// <param name="path">The pack's folder on the content server, such as "events".</param>
    /// <param name="onDownloaded">Isn't called after a failure.</param>
    /// <param name="isUGUI">A pack of pictures for windows; its file is called like the pack alone.</param>
    public void DownloadResource(string path, string name, int version, Action<ContentPack> onDownloaded, bool isUGUI = false)
    {
        var folder = string.Join('/', path.Split('/').Where(piece => piece.Trim('.') != "").Select(Uri.EscapeDataString));
        var address = new PackAddress($"/{folder}/v{version}/{Uri.EscapeDataString(name)}{(isUGUI ? "" : ContentPack.Extension)}", version);
        queue.Fetch(address, (pack, error) =>
        {
            var failure = $"Error loading: {address.Path}  ({name}): {error} desiredVersion: {version}";
            if (pack is not null)
            {
                loadedAssets.TryAdd(name, pack);
                onDownloaded(pack);
            }
            else if (CompanyDevices.CompanyDevice) Log.Error("DLCManager :: [Company Device] " + failure);
            else Log.Warn("DLCManager :: " + failure);
        });
    }
}
