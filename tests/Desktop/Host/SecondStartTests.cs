/*
 * Checks how two starts on one data folder come to terms through the folder's claim and a
 * FrontRequest. The second start runs ClaimOrAsk as a task, while the test itself plays the game
 * that runs or closes.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class SecondStartTests
{
    [Fact]
    public async Task A_second_start_brings_the_running_game_to_the_front_once()
    {
        using var folder = new TemporaryFolder();
        using var claim = Folders.Claim(folder.Path);
        var (running, second) = (new FrontRequest(folder.Path), new FrontRequest(folder.Path));
        var asked = Task.Run(second.ClaimOrAsk);
        await TestBench.Until(running.IsAsked);
        // No claim, but an answer: the running game has noticed the request.
        Assert.Equal((null, true), (await asked, second.HasCome));
        await Task.Delay(400);
        Assert.False(running.IsAsked());
    }

    [Fact]
    public async Task A_start_while_the_last_game_still_closes_goes_on_once_that_has_ended()
    {
        using var folder = new TemporaryFolder();
        var closing = Folders.Claim(folder.Path);
        var second = new FrontRequest(folder.Path);
        var asked = Task.Run(second.ClaimOrAsk);
        var request = Path.Combine(folder.Path, "come-to-front");
        // Closing any earlier could let the second start claim the folder without ever having
        // asked.
        await TestBench.Until(() => File.Exists(request));
        closing.Dispose();

        using var claim = await asked;
        Assert.NotNull(claim);
        Assert.False(File.Exists(request));
    }
}
