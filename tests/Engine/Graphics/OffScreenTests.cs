/*
 * Six threads each open, draw and read three off-screen displays with one shared picture, which
 * must give 18 right pixels and no two displays open at once.
 */
namespace Brightwin.Tests;

public sealed class OffScreenTests
{
    [Fact]
    public void Threads_draw_in_turn_and_share_pictures()
    {
        var blue = Picture.FromPixels(1, 1, [0, 0, 255, 255], "blue");
        int good = 0, open = 0, met = 0;
        var threads = Enumerable.Range(1, 6).Select(n => new Thread(() =>
        {
            for (var round = 0; round < 3; round++)
            {
                using var own = Display.OffScreen(60 + n, 50);
                if (Interlocked.Increment(ref open) > 1) Interlocked.Increment(ref met);
                own.Batcher.Quad(blue, new Extent(0, 0, 60 + n, 50), Color.White);
                if (own.PixelAt(30, 25) == Color.Rgb(0x0000ff)) Interlocked.Increment(ref good);
                // Counted down while the display is still held; after its disposal another thread
                // could open one first and count as met.
                Interlocked.Decrement(ref open);
            }
        })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Assert.Equal((18, 0), (good, met));
    }
}
