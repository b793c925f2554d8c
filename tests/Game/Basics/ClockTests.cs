/*
 * Tests what depends on time: the date cheat, the text for time left, a daily average, a frame
 * skipper and a timer. Tests that need a clock make their own World and move it in one of two
 * ways, by setting Epoch for the calendar or by stepping for frames and seconds.
 */
namespace Brightwin.Tests;

public sealed class ClockTests
{
    static readonly DateTime noon = new(2030, 5, 6, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void Only_test_devices_are_put_forward()
    {
        using var world = new World();
        world.Epoch = noon;
        var posts = 0;
        NotificationCenter.DefaultCenter!.Posted += _ => posts++;

        DateTimeCheat.AddDaysStatic(1, notify: true);
        // Only the simulated time moves, while UtcNow stays at noon. The shift is stored in
        // seconds, one day being 86,400, and a reset removes the key.
        Assert.Equal((noon, noon.AddDays(1), 1), (DateTimeCheat.UtcNow, DateTimeCheat.GetSimulatedUTCDateTime(), posts));
        Assert.Equal(86_400, Prefs.GetInt("DebugTimeDateCheat"));

        DateTimeCheat.ResetDateStatic();
        // The second post comes from the reset, which is not asked to notify.
        Assert.Equal((noon, 2, false), (DateTimeCheat.GetSimulatedUTCDateTime(), posts, Prefs.HasKey("DebugTimeDateCheat")));
    }

    /// <summary>
    /// Days and hours are left out when nothing stands before them, but minutes and seconds stay,
    /// so a negative time reads 00:00.
    /// </summary>
    [Theory]
    [InlineData("0:59:05", "59:05")]
    [InlineData("1:02:03", "1:02:03")]
    [InlineData("1.02:03:04", "1:02:03:04")]
    [InlineData("-2:00:00", "00:00")]
    public void The_time_left_is_as_short_as_it_can_be(string left, string text) =>
        Assert.Equal(text, TimeTool.FormatTimeRemainingFlexible(TimeSpan.Parse(left)));

    [Fact]
    public void The_sums_of_the_days_make_the_average()
    {
        using var world = new World();
        world.Epoch = noon;
        var sums = new DailyAverageAggregateCalculator("bets");
        world.Epoch += TimeSpan.FromDays(1);
        sums.Calculate(10);
        sums.Calculate(20);
        world.Epoch += TimeSpan.FromDays(1);

        // The amounts of the second day sum to 30, and the average read a day later is 15.
        Assert.Equal(15, sums.Average);
    }

    sealed class Skipper : FrameSkipper
    {
        public readonly List<long> Frames = [];

        protected override void UpdateLogic() => Frames.Add(World.Current.Frame);
    }

    /// <summary>
    /// The first run is in frame 1 and the next ones follow at the given distance: 1, 31, 61. Zero
    /// means a single run, and a negative number a run in each frame.
    /// </summary>
    [Theory]
    [InlineData(30, 70, "1 31 61")]
    [InlineData(0, 70, "1")]
    [InlineData(-1, 3, "1 2 3")]
    public void Logic_runs_every_so_many_frames(int framesToSkip, int frames, string expected)
    {
        using var world = new World();
        var skipper = new SceneObject("skipper").Add<Skipper>();
        skipper.framesToSkip = framesToSkip;
        for (var i = 0; i < frames; i++) world.Step();
        Assert.Equal(expected, string.Join(' ', skipper.Frames));
    }

    [Fact]
    public void Logic_runs_at_once_when_its_object_comes_back()
    {
        using var world = new World();
        var skipper = new SceneObject("skipper").Add<Skipper>();
        for (var i = 0; i < 40; i++)
        {
            // On in frames 1 to 10, off in 11 to 20, on again from 21. Coming back restarts the
            // count, so the logic runs in frame 21 without waiting out the default gap.
            skipper.Object.SetActive(i is < 10 or >= 20);
            world.Step();
        }
        Assert.Equal([1, 21], skipper.Frames);
    }

    [Fact]
    public void A_timer_tells_of_each_step_and_rests_in_a_pause()
    {
        using var world = new World();
        var timer = new SceneObject("timer").Add<Timer>();
        var told = new List<string>();
        timer.onTimerStart.Add(() => told.Add("start"));
        timer.onTimerUpdate.Add(() => told.Add(timer.TotalSeconds.ToString()));
        timer.onTimerPause.Add(() => told.Add("pause"));
        timer.onTimerStop.Add(() => told.Add("stop"));
        void Run(float seconds)
        {
            for (var end = world.Now + seconds; world.Now < end;) world.Step(0.1f);
        }

        timer.SetupTimer(3);
        timer.StartTimer();
        // Stopping halfway between two ticks keeps rounding in the 0.1 steps from adding or losing
        // one.
        Run(1.5f);
        timer.PauseTimer();
        Run(5);
        timer.StartTimer();
        Run(5);
        // A start repeats the current number, so 2 is told again after the pause. At the end, stop
        // comes before the last update with 0.
        Assert.Equal("start 3 2 pause start 2 1 stop 0", string.Join(' ', told));
        Assert.False(timer.running);
    }
}
