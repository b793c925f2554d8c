using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class SecondStartTests
{
    [Fact]
    public async Task A_second_start_brings_the_running_game_to_the_front_once()
    {
        using var folder = new TemporaryFolder();
        var running = new FrontRequest(folder.Path);
        var asked = Task.Run(() => new FrontRequest(folder.Path).Ask());
        while (!running.IsAsked()) await Task.Delay(10);
        Assert.True(await asked);
        await Task.Delay(400);
        Assert.False(running.IsAsked());
    }
}
