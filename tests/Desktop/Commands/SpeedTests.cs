using System.Text.Json;
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class SpeedTests
{
    [Theory]
    [InlineData("lobby")]
    [InlineData("machine:Knight")]
    public void ABusyScreenCostsLittle(string screen)
    {
        var measured = JsonSerializer.SerializeToElement(BenchCommand.Run(new([screen])).Json);

        double Value(string name) => measured.GetProperty(name).GetDouble();
        Assert.InRange(Value("frameMs") + Value("drawMs"), 0, 3);
        Assert.InRange(Value("bytesPerFrame"), 0, 2048);
        Assert.Equal(0, Value("drawnBytesPerFrame"));
    }
}
