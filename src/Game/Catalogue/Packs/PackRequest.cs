/*
 * Downloads a pack into memory, opens it as a ContentPack and only then writes its bytes to the
 * cache file. Exceptions on that way end up in Error or notKept instead of leaving
 * webRequestExecute. fireCallback then hands the request to done, through which PackQueue reads
 * Pack and Error and starts its next fetch.
 */
namespace Brightwin;

/// <summary>Fetches one pack from the content server. Only one that is whole and readable is kept.</summary>
sealed class PackRequest(PackAddress address, Action<PackRequest> done)
    : JsonRequest(ServerBase + address.Path, address.Path, GET, null, null, Milliseconds, destroy: false)
{
    const int Milliseconds = 60_000, Piece = 16 << 10;

    readonly string keepAs = PackCache.FileOf(address);
    volatile float progress;
    string notKept = "";

    /// <summary>From 0 to 1.</summary>
    public float Progress => progress;

    public ContentPack? Pack { get; private set; }

    /// <summary>Why there is no pack.</summary>
    public string Error { get; private set; } = "";

    static string ServerBase => App.ServerAddress is { Length: > 0 } given ? given : App.Configuration!.appConfig.ProductionServerURL;

    public override void fireCallback()
    {
        if (notKept != "") Log.Warn($"The pack {uri} will have to be fetched again: {notKept}");
        done(this);
    }

    protected override async Task webRequestExecute(HttpClient client, CancellationToken end)
    {
        try
        {
            var zip = await Download(client, end);
            Pack = new(zip);
            // Stands after the opening, so bytes that ContentPack rejects with an exception don't
            // reach the cache.
            if (keepAs != "") SafeFile.Write(keepAs, zip);
        }
        catch (Exception e)
        {
            // Without a Pack, the download or the opening failed; with one, only the write did,
            // and the pack still serves this run.
            if (Pack is null) Error = e.Message;
            else notKept = e.Message;
        }
    }

    async Task<byte[]> Download(HttpClient client, CancellationToken end)
    {
        // Returns once the headers are in, so the size limit and the progress work while the body
        // arrives.
        using var response = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, end);
        response.EnsureSuccessStatusCode();
        await using var body = await response.Content.ReadAsStreamAsync(end);
        using var zip = new MemoryStream();
        var piece = new byte[Piece];
        while (await body.ReadAsync(piece, end) is > 0 and var read)
        {
            zip.Write(piece, 0, read);
            if (zip.Length > ContentPack.MostBytes) throw new InvalidDataException($"The pack has more than {ContentPack.MostBytes} bytes.");
            // Without a Content-Length, progress stays 0; with 4,000,000 announced, 1,000,000
            // bytes read give 0.25.
            if (response.Content.Headers.ContentLength is > 0 and var whole) progress = zip.Length / (float)whole;
        }
        return zip.ToArray();
    }
}
