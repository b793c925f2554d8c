using System.Text.Json;
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class SpeedTests
{
    [SideBySide]
    [InlineData("lobby")]
    [InlineData("machine:Knight")]
    public void ABusyScreenCostsLittle(string screen)
    {
        // the game's thread does the same work for a tiny display, and filling the pixels of a large one takes a minute
        var measured = JsonSerializer.SerializeToElement(BenchCommand.Run(new([screen, "--size", "64x36"])).Json);

        double Value(string name) => measured.GetProperty(name).GetDouble();
        Assert.InRange(Value("frameMs") + Value("drawMs"), 0, WorkingTime.Allow(3));
        Assert.InRange(Value("bytesPerFrame"), 0, 2048);
        Assert.Equal(0, Value("drawnBytesPerFrame"));
    }
}
