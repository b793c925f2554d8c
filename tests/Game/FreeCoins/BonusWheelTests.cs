/*
 * Tests the bonus wheel from its odds to its window: the mean prize of each version, spins that
 * are interrupted, the wait for the next free spin with its reminders, and the sampler. The prize
 * is fixed when the spin starts, and the window shows and pays it later, so several tests disturb
 * the game between those two moments. AddSpins gives spins beyond the free one, which lets a test
 * spin twice. A new player's 600 credits are the base of the sums.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class BonusWheelTests
{
    [Theory]
    [InlineData(1, 0.103375)]
    [InlineData(2, 0.065175)]
    [InlineData(3, 0.0520625)]
    [InlineData(4, 0.103375)]
    [InlineData(5, 0.0325875)]
    public void Each_version_pays_its_mean_and_has_nine_grades(int version, double packs)
    {
        using var game = new TestGame();
        RandomSet.Seed(1);
        var layout = new BonusWheelLayout(version);

        // The expected means are given as parts of the first credit pack, so the average is
        // divided by it. The seed makes the 200,000 spins repeatable, and 1% is left for their
        // scatter.
        var mean = Enumerable.Range(0, 200_000).Average(_ => layout.bonusWheelValues[layout.spinBonusWheel()]) / CreditPacks.First;

        Assert.InRange((double)mean / packs, 0.99, 1.01);
        // Grades count from 0, so a highest index of 8 means nine of them.
        Assert.Equal(8, layout.bonusWheelValues.Max(layout.GetGradeIndexFromValue));
    }

    [Fact]
    public void A_new_version_during_a_spin_leaves_its_prize_alone_and_is_shown_for_the_next()
    {
        using var game = new TestGame().InLobby();
        BonusWheelManager.AddSpins(1);
        var window = ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>()!;
        game.Step(2);
        var view = window.spinWheel.view;
        // Reads the label where the wheel is to stop, so the amount paid can be compared with the
        // one the player sees.
        string UnderPointer() => view.Wedges[view.wheel.targetIndex].amountLabel.text;
        var heard = new HeardEvents("Free Credits");

        game.Click("BonusSpinButton");
        // The new version arrives after the spin has begun. The wheel must keep its old wedges
        // until this prize is collected, or the pointer would show an amount that isn't paid.
        Prefs.SetString("gameplay", """{"bc_v":3,"js_fm":false}""");
        NotificationCenter.Post("OnDataReady");
        game.RunUntil(() => window.collectButton.Running, "the prize");
        game.Click("WheelCollectButton");
        // This raises the button a second time, as a quick double click would. The comparison
        // below fails if the prize is paid twice, because it takes the whole gain over 600 for one
        // prize.
        window.collectButton.OnClick.Raise();
        Assert.Equal(WheelWedgeData.FormatLabel($"{game.Player.credits - 600:#,##0}"), UnderPointer());
        Assert.Equal("V1", heard.Stash[0].properties["Bonus Collect Wheel Version"]);

        var before = game.Player.credits;
        game.RunUntil(() => window.spinButton.Running, "the next spin");
        game.Click("BonusSpinButton");
        game.RunUntil(() => game.Player.credits > before, "the second prize");
        Assert.Equal((3, $"{game.Player.credits - before:#,##0}"), (BonusWheelManager.WheelVersion, UnderPointer()));
    }

    [Fact]
    public void A_window_that_is_taken_away_during_a_spin_pays_it_and_spins_again()
    {
        using var game = new TestGame();
        // The loop of the spin can be observed only if a sound of this name can be found.
        Resources.Sources.Add(new Tones(["wheelSpin"]));
        game.InLobby();
        BonusWheelManager.AddSpins(1);
        var window = ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>()!;
        game.Step(2);
        game.Click("BonusSpinButton");
        game.Run(2);
        var first = BonusWheelManager.bonusWheelResultAmount;
        Assert.Equal(["wheelSpin"], game.World.Speaker.Loops);

        // Closing the window in the middle of a spin must pay the prize at once and stop the
        // looping sound, since no collect button will come any more.
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        Assert.Equal(600 + first, game.Player.credits);
        Assert.Empty(game.World.Speaker.Loops);

        ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
        game.RunUntil(() => window.Running, "the window, once the balance has counted");
        game.Step(2);
        game.Click("BonusSpinButton");
        var second = BonusWheelManager.bonusWheelResultAmount;
        game.Run(4);
        // The second spin must still be turning. A result left over from the interrupted one would
        // show here as already there.
        Assert.False(window.spinWheel.hasResult);
        game.RunUntil(() => window.homeButton.interactable, "the end of the spin");
        Assert.Equal((600 + first + second, 0), (game.Player.credits, BonusWheelManager.NumberOfSpins));
        // the free one counts as a collected bonus, the bought one doesn't
        Assert.Equal(1, BonusWheelRecord.Current.CurrentBonusLevel);
    }

    /// <summary>
    /// A wait of 239 minutes is cut to 180, and the reminders move to 180 and 420. A wait of 120 is
    /// already shorter and stays, so nothing is planned anew and the reminders remain at 240 and
    /// 480, where the spent spin had put them.
    /// </summary>
    [Theory]
    [InlineData(239, 180, 180)]
    [InlineData(120, 120, 240)]
    public void A_purchase_cuts_a_longer_wait_to_three_hours_and_the_reminders_follow(int minutesLeft, int afterwards, int reminded)
    {
        using var game = new TestGame().InLobby();
        BonusWheelManager.Instance!.SpendSpin();
        Assert.Equal(240, Math.Round(BonusWheelManager.GetTimeUntilNextBonusWheelSpin().TotalMinutes));
        // Writing to the record directly changes the wait without touching the reminders, which is
        // why they can differ from it in the second case.
        BonusWheelRecord.Current.next_wheel_spin = DateTimeCheat.UtcNow.AddMinutes(minutesLeft);

        (game.Player.NumPurchase, game.Player.last_purchase) = (1, DateTimeCheat.UtcNow);
        NotificationCenter.Post("OnPurchaseCompleted", data: []);

        Assert.Equal(afterwards, Math.Round(BonusWheelManager.GetTimeUntilNextBonusWheelSpin().TotalMinutes));
        var reminders = StandIn.Of<NotificationsStandIn>().Waiting.Where(note => note.type == (int)NotificationType.BONUS_CREDITS);
        Assert.Equal([reminded, reminded + 240], reminders.Select(note => Math.Round((note.due - DateTimeCheat.UtcNow).TotalMinutes)));
    }

    [Fact]
    public void A_free_spin_that_waits_stays_when_the_clock_is_put_back_and_its_box_is_dark_when_staff_take_it()
    {
        using var game = new TestGame().InLobby();
        // The clock goes back two hours while the free spin is ready. The wait must stay at zero
        // and not grow to two hours.
        game.World.Epoch -= TimeSpan.FromHours(2);
        var window = ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>()!;
        game.Run(1);
        Assert.Equal((TimeSpan.Zero, true), (BonusWheelManager.GetTimeUntilNextBonusWheelSpin(), window.checkOffRow.checkItems[0].readySprite.ActiveSelf));

        BonusWheelManager.HackResetTimeToShortTimeRemaining();
        // No frame runs in between, so the box must go dark within the call itself.
        Assert.Equal((15, false), (Math.Round(BonusWheelManager.GetTimeUntilNextBonusWheelSpin().TotalSeconds), window.checkOffRow.checkItems[0].readySprite.ActiveSelf));
    }

    [Fact]
    public void Sampling_adds_up_and_leaves_a_waiting_prize_as_it_is()
    {
        using var game = new TestGame().InLobby();
        BonusWheelManager.Instance!.SpendSpin();
        var prize = BonusWheelManager.bonusWheelResultAmount;

        BonusWheelSampler.SampleBonusWheel(3);
        BonusWheelSampler.SampleBonusWheel(7);

        var lines = BonusWheelSampler.CurrentSample.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // The two samples add up to 10 spins, under one heading with 20 lines. The prize is
        // compared because sampling spins the wheel too and must not overwrite the result that
        // waits to be paid.
        Assert.Equal(("Total Spins Spun: 10", 21, prize), (lines[0], lines.Length, BonusWheelManager.bonusWheelResultAmount));

        BonusWheelSampler.ResetSampling();
        Assert.Equal("not sampled", BonusWheelSampler.CurrentSample);
        BonusWheelSampler.SampleBonusWheel(1);
        Assert.EndsWith(" = 100%\n", BonusWheelSampler.CurrentSample);
    }
}
