/*
 * Serves pictures from a local HTTP listener and checks what ImageRequest hands over, what it
 * counts as failed and what it keeps on disk. Fetch answers one request and drives the world until
 * the result is in. The callbacks add to arrived, where a width of 0 means that no image came, and
 * raise errors on failure. Tests that expect no network traffic create the ImageRequest
 * themselves.
 */
using System.Net;
using SkiaSharp;

namespace Brightwin.Tests;

public sealed class ImageRequestTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly World world;
    readonly HttpListener host;
    readonly string address;
    readonly byte[] picture = SKImage.FromPixelCopy(new SKImageInfo(40, 30), new byte[40 * 30 * 4]).Encode(SKEncodedImageFormat.Png, 100).ToArray();
    readonly List<(string Name, int Width)> arrived = [];
    int errors;

    public ImageRequestTests()
    {
        world = new(folder);
        (host, address) = Open();
    }

    static (HttpListener Host, string Address) Open()
    {
        while (true)
        {
            var address = $"http://127.0.0.1:{Random.Shared.Next(20000, 32000)}/";
            var opened = new HttpListener { Prefixes = { address } };
            // The random port may be taken. Start then throws, the listener is closed and another
            // port is tried, so the loop ends only with a listener that runs.
            try
            {
                opened.Start();
                return (opened, address);
            }
            catch (HttpListenerException)
            {
                opened.Close();
            }
        }
    }

    public void Dispose()
    {
        world.Dispose();
        host.Close();
        folder.Dispose();
    }

    void Fetch(string name, byte[] body, string type)
    {
        // The answer is prepared before the request exists. The first step gets the request going,
        // the waits let request and answer finish, and the last step lets the world deliver the
        // result. Without a request served.Wait() would not return, so a completed Fetch also
        // shows that the server was asked.
        var served = host.GetContextAsync().ContinueWith(asked =>
        {
            var response = asked.Result.Response;
            response.ContentType = type;
            response.Close(body, willBlock: true);
        });
        _ = new ImageRequest(address + name, name, (file, image) => arrived.Add((file, image?.Width ?? 0)), () => errors++);
        world.Step();
        OpenRequests.Wait();
        served.Wait();
        world.Step();
    }

    [Fact]
    public void A_fetched_image_is_kept_and_comes_at_once_the_next_time()
    {
        Fetch("a.png", picture, "image/png");
        Assert.True(ImageRequest.ImageInLocal("a.png"));
        // This host can't be resolved and no step follows, so the image has to come from the kept
        // file and within the constructor.
        _ = new ImageRequest("http://nowhere.invalid/a.png", "a.png", (file, image) => arrived.Add((file, image!.Width)));
        Assert.Equal([("a.png", 40), ("a.png", 40)], arrived);
    }

    [Fact]
    public void Wrong_and_damaged_images_are_failures_and_not_kept()
    {
        // The first body is a good picture under a wrong content type; the second has the right
        // type but lacks its last 30 bytes. Both must call back without an image and count as an
        // error.
        Fetch("b.png", picture, "text/html");
        Fetch("c.png", picture[..^30], "image/png");
        Assert.Equal([("b.png", 0), ("c.png", 0)], arrived);
        Assert.Equal(2, errors);
        Assert.False(ImageRequest.ImageInLocal("b.png") || ImageRequest.ImageInLocal("c.png"));
    }

    [Fact]
    public void A_damaged_kept_file_is_fetched_again()
    {
        Fetch("d.png", picture, "image/png");
        // Only the first 60 bytes stay on disk. The second fetch must notice this, ask the server
        // again and replace the file with the full picture.
        File.WriteAllBytes(ImageRequest.PathToDownloadedImage("d.png"), picture[..60]);
        Fetch("d.png", picture, "image/png");
        Assert.Equal([("d.png", 40), ("d.png", 40)], arrived);
        Assert.Equal(picture, File.ReadAllBytes(ImageRequest.PathToDownloadedImage("d.png")));
    }

    [Theory]
    [InlineData("../settings.json")]
    [InlineData("..")]
    [InlineData("a/b.png")]
    [InlineData("c:\\x.png")]
    [InlineData("")]
    public void Names_that_lead_elsewhere_are_refused(string name)
    {
        // The refusal happens within the constructor: callback and error come without a step, and
        // no NetworkThreadingHandler exists afterwards.
        _ = new ImageRequest(address, name, (file, image) => arrived.Add((file, image?.Width ?? 0)), () => errors++);
        Assert.Equal([(name, 0)], arrived);
        Assert.Equal((1, false, ""), (errors, ImageRequest.ImageInLocal(name), ImageRequest.PathToDownloadedImage(name)));
        Assert.Null(Find.One<NetworkThreadingHandler>());
    }
}
