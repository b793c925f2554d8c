/*
 * Checks the text of a countdown at its start and 1.1 s later, and whether its call still waits.
 */
namespace Brightwin.Tests;

public class CountdownTests
{
    /// <summary>
    /// Whole days drop out of the text: 90,001 s are 25 hours and a second, shown as 1:00:00.
    /// </summary>
    [Theory]
    [InlineData(3661, false, "1:01:00 1:00:59")]
    [InlineData(3661, true, "01:00 00:59")]
    [InlineData(90_001, false, "1:00:00 0:59:59")]
    [InlineData(1, false, "0:00:00 0:00:00")]
    public void A_countdown_shows_each_second_and_stops_at_zero(int seconds, bool hideHours, string expected)
    {
        using var world = new World();
        var timer = new SceneObject("timer").Add<CountdownTimerLabel>();
        timer.timerLabel = timer.Object.Add<Label>();
        timer.hideHours = hideHours;
        timer.SetTime(-seconds);
        var first = timer.timerLabel.text;
        for (var i = 0; i < 11; i++) world.Step(0.1f);
        Assert.Equal(expected, first + " " + timer.timerLabel.text);
        Assert.Equal(seconds > 1, timer.IsCallWaiting());
    }
}
