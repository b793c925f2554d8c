using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class PaintedAssetsTests
{
    [Fact]
    public void TheGameFindsAMachinesArtUnderItsOwnPaths()
    {
        using var host = new GameHost(Paintings.Setup);
        host.Open(Beginning.Of("gallery"));
        Resources.GameRoot = "game/Brightwin/";

        var symbols = Resources.Load<Atlas>("game/Brightwin/Knight_symbols")!;
        Assert.Same(symbols, Resources.Load<Atlas>("Knight_symbols"));
        Assert.All(["wi", "wi BLUR", "blank"], name => Assert.True(symbols.Has(name)));
        Assert.False(symbols.Has("zz"));
        Resources.Arrived.Wait();
        Assert.True(symbols.Find("wi")!.IsReady);

        Assert.Equal((1920, 1080), Size("game/Brightwin/Knight_BG"));
        Assert.Equal((480, 560), Size("Knight_tile"));
        Assert.Equal((128, 128), Size("icon_rocket"));
        Assert.Null(Resources.Load<Picture>("Nobody_BG"));
        Assert.All(["Knight", "Knight_title"], name => Assert.True(Resources.Load<Atlas>("logos")!.Has(name)));

        Assert.NotNull(Resources.Load<Waveform>("sounds/buttonClick"));
        Assert.NotNull(Resources.Load<Waveform>("sounds/Knight/reelStopSound"));
        Assert.Null(Resources.Load<Waveform>("sounds/Knight/buttonClick"));
    }

    static (int, int) Size(string path) => Resources.Load<Picture>(path) is { } picture ? (picture.Width, picture.Height) : default;
}
