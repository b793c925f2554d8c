using Brightwin.Painting;
using SkiaSharp;

namespace Brightwin.Tests;

public class MachinePainterTests
{
    public static TheoryData<string> Machines => new(ArtFiles.Machines);

    [Theory]
    [MemberData(nameof(Machines))]
    public void AMachineIsPaintedWhole(string machine)
    {
        var art = ArtFiles.Read(machine);
        using var symbols = MachinePainter.Symbols(art);
        using var background = MachinePainter.Background(art);
        using var logo = MachinePainter.Logo(art);
        using var tile = MachinePainter.Tile(art);
        var reels = machine == "ZidazirSevens" ? 3 : 5;
        using var frame = MachinePainter.Frame(art, new(214, 1, [.. Enumerable.Repeat(620, reels)]));
        Preview.Save(machine + "-symbols", symbols.Pages[0]);
        Preview.Save(machine + "-background", background);
        Preview.Save(machine + "-tile", tile);
        Preview.Save(machine + "-screen", Screen(symbols, background, logo, frame, reels));

        Assert.All(symbols.Sprites.Keys.Where(name => name != "blank" && !name.EndsWith(" BLUR")), code => Assert.Contains(code + " BLUR", symbols.Sprites.Keys));
    }

    [Fact]
    public void TheSameDescriptionGivesTheSamePixels()
    {
        var art = ArtFiles.Read("ReelsOne");
        foreach (var paint in new Func<SKBitmap>[]
        {
            () => MachinePainter.Symbols(art, 100).Pages[0],
            () => MachinePainter.Background(art, 480, 270),
            () => MachinePainter.Frame(art, new(80, 1, [160, 240, 160])),
            () => MachinePainter.Tile(art, 200, 200),
        })
        {
            using var first = paint();
            using var second = paint();
            Assert.Equal(first.Bytes, second.Bytes);
        }
    }

    // the machine as the player sees it: only for the eye
    static SKBitmap Screen(PaintedAtlas symbols, SKBitmap background, SKBitmap logo, SKBitmap frame, int reels) => Easel.Paint(1920, 1080, canvas =>
    {
        canvas.Put(background, new(0, 0, 1920, 1080));
        float left = 960 - frame.Width / 2f, top = 560 - frame.Height / 2f;
        canvas.DrawBitmap(frame, left, top, SKSamplingOptions.Default);
        var codes = symbols.Sprites.Keys.Where(code => code.Length == 2 && code is not ("jp" or "js" or "jm" or "je" or "xp")).Order().ToArray();
        for (var reel = 0; reel < reels; reel++)
        {
            for (var row = 0; row < 3; row++)
            {
                using var symbol = symbols.Cut(codes[(reel * 3 + row) % codes.Length]);
                canvas.DrawBitmap(symbol, left + FrameShape.Margin + reel * 214 + 7, top + FrameShape.Margin + row * 206 + 3, SKSamplingOptions.Default);
            }
        }
        canvas.DrawBitmap(logo, 460, 16, SKSamplingOptions.Default);
    });
}
