using SkiaSharp;

namespace Brightwin;

/// <summary>
/// Fetches an image from outside, or from the folder where earlier ones are kept. Only whole, readable images are
/// kept, and under plain file names.
/// </summary>
public sealed class ImageRequest : JsonRequest
{
    const int Timeout = 20_000;

    static readonly IReadOnlyList<string> acceptedTypes = ["image/jpg", "image/jpeg", "image/png"];

    readonly string filename;
    readonly string keepAs;
    readonly bool showErrors;
    readonly bool cached;
    readonly Action<string, Picture?> imgComplete;
    readonly Action? imgError;

    Picture? image;

    /// <param name="imgComplete">Gets the file name and the image; null after a failure, or when no decoded image was asked for.</param>
    /// <param name="showErrors">Tells the player of a failure.</param>
    /// <param name="cached">Hands over the decoded image.</param>
    /// <param name="save">Keeps the file for the next time.</param>
    public ImageRequest(string url, string filename, Action<string, Picture?> imgComplete, Action? imgError = null, bool showErrors = false, bool destroy = false, bool cached = true, bool save = true)
        : base(url, url, GET, null, null, Timeout, destroy)
    {
        this.filename = filename;
        this.imgComplete = imgComplete;
        this.imgError = imgError;
        this.showErrors = showErrors;
        this.cached = cached;
        keepAs = save ? PathToDownloadedImage(filename) : "";
        if (!IsPlain(filename))
        {
            D.LogClientError($"ImageRequest: \"{filename}\" is no plain file name.");
            imgComplete(filename, null);
            imgError?.Invoke();
        }
        else if (LoadLocally(filename) is { } known) imgComplete(filename, known);
        else NetworkThreadingHandler.Launch(this);
    }

    /// <summary>The game's data folder; empty when it keeps no files.</summary>
    public static string StoragePath => World.Current.DataFolder;

    static string Folder => StoragePath == "" ? "" : Path.Combine(StoragePath, App.SCRAPBOOKS);

    /// <summary>The kept file's place; empty when the game keeps no files or the name would lead elsewhere.</summary>
    public static string PathToDownloadedImage(string filename) => Folder != "" && IsPlain(filename) ? Path.Combine(Folder, filename) : "";

    public static void DeleteImages()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    static bool IsPlain(string filename) =>
        filename.Length is > 0 and < 200 && filename.All(c => char.IsAsciiLetterOrDigit(c) || c is '.' or '-' or '_') && filename.Trim('.') != "";

    public static bool ImageInLocal(string filename) => File.Exists(PathToDownloadedImage(filename));

    /// <summary>The kept image, or null when there is none or its file is damaged.</summary>
    public static Picture? LoadLocally(string filename) =>
        SafeFile.Read(PathToDownloadedImage(filename), content => Decode(content) ?? throw new FormatException("It is no whole image."));

    public override void fireCallback()
    {
        base.fireCallback();
        if (requestFailed && showErrors) NoConnectionPopup.ShowPopup(nameof(ImageRequest), Localization.Localize("no_internet", "No Internet Connection"));
        imgComplete(filename, cached ? image : null);
        if (requestFailed) imgError?.Invoke();
    }

    protected override async Task webRequestExecute(HttpClient client, CancellationToken end)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) throw new HttpRequestException("Only web addresses can be fetched.");
        using var response = await client.GetAsync(address, end);
        response.EnsureSuccessStatusCode();
        var type = response.Content.Headers.ContentType?.MediaType ?? "";
        if (!acceptedTypes.Contains(type)) throw new HttpRequestException($"Expected an image, got \"{type}\".");
        var file = await response.Content.ReadAsByteArrayAsync(end);
        image = Decode(file) ?? throw new HttpRequestException("The image is damaged.");
        if (keepAs != "") SafeFile.Write(keepAs, file);
    }

    /// <summary>Null unless the whole image can be read.</summary>
    static Picture? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        using var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        return codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success ? Picture.FromBitmap(bitmap) : null;
    }
}
