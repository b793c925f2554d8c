/*
 * Drives a LastWinLabel and the Label beside it and checks text, alpha, pivot and position. The
 * constructor places both on one object at a known home and steps once, after which the first test
 * expects "0" at alpha 0. Tests then act through the component's methods and posted spin notices,
 * with Run passing the frames between.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class LastWinLabelTests : IDisposable
{
    static readonly Vector3 home = new(40, 5, 0);

    readonly World world = new();
    readonly Label text;
    readonly LastWinLabel label;

    public LastWinLabelTests()
    {
        var place = new SceneObject("Win") { LocalPosition = home };
        text = place.Add<Label>();
        label = place.Add<LastWinLabel>();
        world.Step();
    }

    public void Dispose() => world.Dispose();

    void Run(float seconds)
    {
        // The margin absorbs the rounding error of repeated subtraction, so 0.1 seconds takes six
        // steps and not seven.
        for (var left = seconds; left > 0.001f; left -= 1 / 60f) world.Step();
    }

    [Fact]
    public void The_later_of_two_amounts_shows_until_a_paid_spin_starts()
    {
        Assert.Equal(("0", 0f), (text.text, text.alpha));
        label.UpdateLastWin(5, "", "");
        label.UpdateLastWin(12345.6m, "+", "!");
        Run(0.1f);
        Assert.Equal(("+12,346!", 1f), (text.text, text.alpha));

        SlotMachine.Current.spinType = SpinType.FREESPIN;
        NotificationCenter.Post("OnSlotsEngine_SpinStarted");
        Run(0.5f);
        Assert.Equal(1, text.alpha);

        SlotMachine.Current.spinType = SpinType.NORMAL;
        NotificationCenter.Post("OnSlotsEngine_SpinStarted");
        Run(0.5f);
        // Half a second into the fade about half is left, so a whole fade lasts about one second;
        // the reset that follows must neither break it off nor change the text.
        Assert.InRange(text.alpha, 0.4f, 0.6f);
        label.SetWinningsTextToZero();
        Run(0.6f);
        Assert.Equal(("+12,346!", 0f), (text.text, text.alpha));
    }

    [Fact]
    public void An_amount_stops_the_fade_before_it_and_goes_by_itself()
    {
        label.autoFadeOutAfterDuration = true;
        label.UpdateLastWin(1, "", "");
        Run(2.5f);
        // A wait of about two seconds comes before the one-second fade, hence about half at 2.5.
        // The second amount starts the wait anew and is still full after 1.9.
        Assert.InRange(text.alpha, 0.3f, 0.7f);
        label.UpdateLastWin(2, "", "");
        Run(1.9f);
        Assert.Equal(("2", 1f), (text.text, text.alpha));
        Run(1.3f);
        Assert.Equal(0, text.alpha);
    }

    [Fact]
    public void A_text_in_the_middle_gives_the_place_back()
    {
        label.UpdateLastWinText("MEGA WIN", LastWinLabel.TextAlignment.Center, false);
        Assert.Equal((Vector3.Zero, Pivot.Center, 1f), (label.Object.LocalPosition, text.pivot, text.alpha));
        label.UpdateLastWin(0, "", "");
        Assert.Equal((home, Pivot.Right, "0"), (label.Object.LocalPosition, text.pivot, text.text));
    }
}
