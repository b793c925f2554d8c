namespace Brightwin.Tests;

/// <summary>A day that was bought, at starts whose clocks are right or wrong. All times are hours.</summary>
public sealed class RunningTimeTests
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);
    static readonly DateTime epoch = World.FirstDay;

    RunningTime running = new();

    /// <param name="noted">Later than the purchase if an earlier start was ahead, or if the clock is behind.</param>
    /// <param name="starts">What the clock says at each, and whether the day runs.</param>
    [Theory]
    [InlineData("right", 0, "0+ 23+ 25-")]
    [InlineData("ahead for one start, then right", 0, "0+ 240- 2+ 23+ 25- 8760- 26-")]
    [InlineData("behind for one start, then right", 0, "0+ -240+ 2+ 23+ 25-")]
    [InlineData("behind once it has run out", 0, "0+ 25- -240- -239- 26-")]
    [InlineData("ahead, behind, a year ahead, then right", 0, "0+ 240- -240- 8760- 2+ 23+ 25- -240- 26-")]
    [InlineData("bought while behind", 0, "-240+ 2+ 23+ 25- -240- 26-")]
    [InlineData("bought while behind, which lasts", 0, "-240+ -217+ -215- 2- 23-")]
    [InlineData("bought while ahead", 240, "240+ 1+ 24+ 26- 240- 250-")]
    [InlineData("bought after a start ahead", 240, "0+ 23+ 25- 240- 250- 265-")]
    [InlineData("bought after a start ahead; then behind, a year ahead, and right", 240, "0+ -240+ 2+ 8760- 3+ 23+ 25- 240- 250-")]
    public void What_has_run_out_is_over_and_a_wrong_clock_takes_nothing(string clock, int noted, string starts)
    {
        foreach (var start in starts.Split(' ')) Assert.True(Runs(noted, int.Parse(start[..^1])) == (start[^1] == '+'), $"{clock}: {start}");
    }

    [Fact]
    public void No_row_of_starts_with_a_wrong_clock_now_and_then_ends_or_repeats_a_bought_day()
    {
        double[] wrong = [-8760, -2400, -240, -72, -24, -5, 5, 24, 72, 240, 2400, 8760], pauses = [1, 3, 8, 24, 30, 72];
        for (var seed = 0; seed < 500; seed++)
        {
            var (random, time, latest, bought, isOver, isRight) = (new Random(seed), 0.0, 0.0, 0.0, false, true);
            var noted = double.NaN;
            running = new();
            for (var start = 0; start < 40; start++)
            {
                time += pauses[random.Next(pauses.Length)];
                // after each start with a wrong clock comes one with a right one
                isRight = !isRight || random.Next(5) > 1;
                var clock = isRight ? time : time + wrong[random.Next(wrong.Length)];
                latest = Math.Max(latest, clock);
                if (double.IsNaN(noted) && isRight && start > 3) (noted, bought) = (latest, time);
                if (double.IsNaN(noted)) continue;

                var runs = Runs(noted, clock);
                if (!isRight) continue;
                Assert.True(runs || time - bought > 24, $"Seed {seed}: it is gone {time - bought} hours after the purchase.");
                Assert.False(runs && isOver, $"Seed {seed}: it begins anew {time - bought} hours after the purchase.");
                isOver = !runs;
            }
        }
    }

    /// <summary>The game is started anew each time.</summary>
    bool Runs(double noted, double clock)
    {
        running = RecordJson.Read<RunningTime>(RecordJson.Write(running));
        var now = epoch.AddHours(clock);
        return now - running.Begun(epoch.AddHours(noted), day, now) <= day;
    }
}
