/*
 * Checks labels that run an amount or a text over time: TickUpLabel, CountUpLabel and
 * TypewriterEffect. Each test makes its World first, builds a label in it and moves time on with
 * world.Step, so the results depend on the steps taken and not on real time. Progress is read back
 * from the displayed text, for amounts mostly through Shown. Values caught halfway are held to
 * bounds, end values to exact equality.
 */
namespace Brightwin.Tests;

public class AmountLabelTests
{
    static TickUpLabel Make(decimal shown, float duration = 2)
    {
        var label = new SceneObject("amount").Add<TickUpLabel>();
        label.Duration = duration;
        label.SetText(shown);
        return label;
    }

    /// <summary>
    /// Reads the amount back with its thousands separators, so "1,000" gives 1000.
    /// </summary>
    static decimal Shown(TickUpLabel label) => decimal.Parse(label.Label.text, System.Globalization.NumberStyles.Number);

    /// <summary>
    /// The last two numbers are the label's Duration and the time at which completion is due. A
    /// short way takes less than the full Duration: 50 is done in 0.5 s of 2, while 5000 needs all
    /// of it. A direction that the options rule out completes at once, as 1000 to 400 does with
    /// TickUpOnly.
    /// </summary>
    [Theory]
    [InlineData(0, 50, TickOptions.TickUpOnly, 2, 0.5)]
    [InlineData(0, 5000, TickOptions.TickUpOnly, 2, 2)]
    [InlineData(0, 50, TickOptions.TickTo, 0.2, 0.1)]
    [InlineData(1000, 400, TickOptions.TickUpOnly, 2, 0)]
    [InlineData(1000, 400, TickOptions.TickDownOnly, 2, 2)]
    [InlineData(400, 1000, TickOptions.TickDownOnly, 2, 0)]
    [InlineData(1000, 400, TickOptions.TickTo, 2, 2)]
    [InlineData(300, -50, TickOptions.TickDownOnly, 2, 2)]
    public void A_tick_runs_its_way_in_its_time_and_completes_once(int from, int to, TickOptions options, float duration, float seconds)
    {
        using var world = new World();
        var label = Make(from, duration);
        var completed = new List<float>();
        // Set before TickTo, because a tick that completes at once would otherwise go unheard.
        label.onComplete = () => completed.Add(Time.Now);
        var last = (decimal)from;
        label.TickTo(to, "#,##0", options);
        for (var i = 0; i < 150; i++)
        {
            world.Step(0.02f);
            Assert.True(to > from ? Shown(label) >= last : Shown(label) <= last);
            last = Shown(label);
            // A target below zero is shown as 0, so 300 to -50 has to stay between 0 and 300.
            Assert.InRange(last, Math.Max(0, Math.Min(from, to)), Math.Max(from, to));
        }
        // Single fails both when completion is never told and when it is told twice; the margins
        // allow for steps of 0.02 s.
        Assert.InRange(Assert.Single(completed), seconds - 0.03f, seconds + 0.05f);
        Assert.Equal(Math.Max(to, 0), last);
        Assert.Equal(0, label.GetCountUpTimeLeft());
    }

    [Fact]
    public void A_label_that_takes_over_from_another_keeps_its_pace()
    {
        using var world = new World();
        var (left, taking) = (Make(0), Make(7));
        left.TickTo(1000);
        for (var i = 0; i < 5; i++) world.Step(0.1f);
        taking.GoOnFrom(left);
        for (var i = 0; i < 20; i++)
        {
            world.Step(0.1f);
            // At 1000 in 2 s, one step of 0.1 s is worth 50, so the label that takes over may lead
            // by about one step.
            Assert.InRange(Shown(taking) - Shown(left), -1, 60);
        }
        Assert.Equal(1000, Shown(taking));
    }

    [Fact]
    public void A_hidden_label_keeps_its_text_and_ticks_when_it_is_shown()
    {
        using var world = new World();
        var label = Make(1000);
        label.Object.SetActive(false);
        label.TickTo(3000);
        world.Step(0.1f);
        Assert.Equal("1,000", label.Label.text);
        label.Object.SetActive(true);
        for (var i = 0; i < 10; i++) world.Step(0.1f);
        // One second of the two has passed since the label was shown, so it is near 2000, halfway
        // from 1000 to 3000.
        Assert.InRange(Shown(label), 1800, 2200);
        label.TickTo(0, "#,##0", TickOptions.Instant);
        world.Step(0.1f);
        Assert.Equal("0", label.Label.text);

        // Hiding and showing must not bring back an earlier tick in place of a text set directly.
        label.SetText(700);
        label.Object.SetActive(false);
        label.Object.SetActive(true);
        world.Step(0.1f);
        Assert.Equal("700", label.Label.text);
    }

    [Theory]
    [InlineData(100, 1100, 2, 0.99, "+600 cr")]
    [InlineData(100, 50, 2, 0.1, "+50 cr")]
    [InlineData(100, 900, 0, 0.1, "+900 cr")]
    public void A_count_goes_up_evenly_and_shows_a_lower_target_at_once(int from, int to, float duration, float after, string expected)
    {
        using var world = new World();
        var label = new SceneObject("count").Add<CountUpLabel>();
        (label.prefixString, label.suffixString, label.countDuration) = ("+", " cr", duration);
        label.SetText(to, from);
        world.Step(0.01f);
        // With the step before it, this makes 100 steps of 0.01 s for 0.99: half of 2 s, hence 100
        // + 1000 / 2 = 600.
        for (var t = 0f; t < after - 0.001f; t += 0.01f) world.Step(0.01f);
        Assert.Equal(expected, label.uiLabel!.text);

        for (var t = 0; t < 20; t++) world.Step(0.1f);
        label.Object.SetActive(false);
        label.Object.SetActive(true);
        world.Step();
        world.Step();
        Assert.Equal($"+{to:#,##0} cr", label.uiLabel.text);
    }

    [Fact]
    public void A_sum_that_was_told_elsewhere_meanwhile_stands_when_its_label_returns_and_counts_on_from_there()
    {
        using var world = new World();
        var label = new SceneObject("total").Add<CountUpLabel>();
        label.countUpOnEnable = false;
        label.Object.SetActive(false);
        label.SetText(5000);
        label.Object.SetActive(true);
        world.Step();
        Assert.Equal("5,000", label.uiLabel!.text);

        label.SetText(9000);
        for (var i = 0; i < 3; i++) world.Step(0.1f);
        // Both ends are left out, so neither a jump to 9000 nor a count stuck at 5000 passes.
        Assert.InRange(decimal.Parse(label.uiLabel.text, System.Globalization.CultureInfo.InvariantCulture), 5001, 8999);
    }

    [Fact]
    public void A_typewriter_reveals_letters_and_pauses_after_a_sentence()
    {
        using var world = new World();
        var label = new SceneObject("text").Add<Label>();
        label.text = "A!bc";
        var writer = label.Object.Add<TypewriterEffect>();
        var seen = new List<int>();
        for (var i = 0; i < 9; i++)
        {
            world.Step(0.0251f);
            // The variable is never reassigned; a component that has removed itself compares equal
            // to null. That happens after seven of the nine steps, and the label then reveals far
            // more than its four letters.
            if (writer != null) seen.Add(label.Revealed);
        }
        Assert.Equal([1, 2, 2, 2, 2, 3, 4], seen);
        Assert.True(writer == null && label.Revealed > 1000);
    }
}
