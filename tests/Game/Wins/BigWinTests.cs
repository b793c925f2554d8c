/*
 * Checks the windows that celebrate a win: how far their titles climb, when they close and how
 * long they keep the reels waiting. Each test starts on a machine whose reels are ready. Show sets
 * the payout, fetches the window and ties it to the WinTelling, whose playingBigWinEffect stays
 * true until the celebration is over; SlotsEngine.IsIdle tells whether the reels may go again.
 */
namespace Brightwin.Tests;

public sealed class BigWinTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    public BigWinTests()
    {
        game.TapMachine("Knight");
        game.WaitFor("OnReelsInitialized");
        game.Run(2);
    }

    static ReelsManager Reels => ReelsManager.Instance!;

    static WinTelling Telling => WinTelling.Instance!;

    /// <summary>
    /// The smallest credit amount among the packs on offer. The tests state wins as multiples of
    /// it, so they do not depend on the prices in the store.
    /// </summary>
    static decimal Reference => StoreController.GetDisplayPurchases(Consumable.credits, 6).Min(pack => pack.Credits);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The payout must be set before ShowFor. The window may not be running yet on return, so tests
    /// that measure time wait for Running first.
    /// </summary>
    static T Show<T>(decimal win) where T : WinShow
    {
        BigWinEffect.FinalCreditPayout = win;
        var window = ConnectionlessPopupManager.GetWindow<T>()!;
        window.ShowFor(Telling);
        return window;
    }

    /// <summary>
    /// Each climb is a row of pairs, the second at which a title appears and the title. The
    /// smallest win still gets as far as the second title.
    /// </summary>
    [Theory]
    [InlineData(0.001, "0.0 HUGE! 2.5 MEGA!", 5.8)]
    [InlineData(0.75, "0.0 HUGE! 2.8 MEGA! 4.1 EPIC! 5.5 COLOSSAL!", 8.8)]
    [InlineData(500, "0.0 HUGE! 2.8 MEGA! 4.2 EPIC! 5.6 COLOSSAL! 7.0 LEGENDARY!", 10.3)]
    public void The_largest_window_climbs_as_far_as_the_win_reaches(double packs, string climb, double closes)
    {
        var win = (decimal)packs * Reference;
        var window = Show<BigWinEffect>(win);
        game.RunUntil(() => window.Running, "the window");
        var began = game.World.Now;
        foreach (var step in climb.Split(' ').Chunk(2))
        {
            // Titles are awaited in their order and timed from the frame in which the window began
            // to run, not from the call to Show.
            game.RunUntil(() => window.crescendo.textLabel.text == step[1], step[1]);
            Assert.Equal(double.Parse(step[0]), game.World.Now - began, 0.15);
        }

        game.RunUntil(() => !Telling.playingBigWinEffect, "the end");
        Assert.Equal(closes, game.World.Now - began, 0.3);
        Assert.Equal((climb.Split(' ')[^1], win.ToString("#,##0")), (window.crescendo.textLabel.text, window.coinLabel.text));
        Assert.Equal(win, BigWinCollectionsManager.getLastSavedBigWin("Knight"));
    }

    [Fact]
    public void A_skip_shows_the_end_at_once_and_the_next_win_is_seen_again()
    {
        var window = Show<BigWinEffect>(Reference * 0.3m);
        game.Run(0.5f);
        window.Skip();
        // No frame passes after Skip, so title and amount must both jump to their final values
        // within the call.
        Assert.Equal(("EPIC!", (Reference * 0.3m).ToString("#,##0")), (window.crescendo.textLabel.text, window.coinLabel.text));
        game.RunUntil(() => !Telling.playingBigWinEffect, "the end", 1.3f);

        Show<BigWinEffect>(Reference);
        game.Run(1);
        // The second win finds the window as the skip left it; title, opacity and skip button must
        // all have been set back.
        Assert.Equal(("HUGE!", 1f, true), (window.crescendo.textLabel.text, window.panel.alpha, window.skipButton.Active));
    }

    [Fact]
    public void After_respins_the_whole_series_is_reckoned_up_to_the_highest_bet()
    {
        var (machine, highest) = (SlotMachine.Current, Economy.getBet(Economy.getBetCount() - 1));
        (machine.spinBetLevel, machine.finalCreditPayout) = (highest / 4, 10);
        var window = Show<BigWinEffect>(1000);
        game.RunUntil(() => window.Running, "the window");
        // The stake was a quarter of the highest bet, so 1000 becomes 1000 × 4 = 4,000. Reckoned
        // from the last spin's payout of 10 it would be 40.
        Assert.Equal(Localization.Format("at_max_bet_x", "4,000"), window.Object.GetBelow<BigWinMaxBetUI>()!.amountLabel.text);
    }

    [Theory]
    [InlineData("big-win")]
    [InlineData("five-of-a-kind")]
    public void The_winning_reels_stay_bright_until_the_win_has_its_window(string feature)
    {
        var shade = OtherWindowsManager.Instance!.backgroundFull.Object;
        SlotMachine.Current.ForceFeature(feature);
        Reels.SpinButtonPressed();
        game.WaitFor("OnSlotsEngine_SpinEnded");
        game.RunUntil(() =>
        {
            // Checked inside the condition, hence again and again from the end of the spin up to
            // the moment the window is found.
            Assert.False(shade.Active);
            return Telling.playingBigWinEffect || Find.One<FiveOfAKind>() is not null;
        }, "the window", 5);
    }

    [Fact]
    public void The_reels_wait_for_the_last_of_two_windows_though_the_first_effect_ends_meanwhile()
    {
        var first = Show<BigWinEffect4>(100);
        var second = Show<BigWinEffect2>(100);
        game.RunUntil(() => second.Running, "the second window");
        game.Run(2);
        // The first window is already down, yet the telling goes on and the reels stay held,
        // because the second is still up.
        Assert.Equal((false, true, false), (first.Running, Telling.playingBigWinEffect, SlotsEngine.Instance.IsIdle));
        game.RunUntil(() => !Telling.playingBigWinEffect, "the end");
        Assert.True(SlotsEngine.Instance.IsIdle);
    }

    [Fact]
    public void A_window_that_is_dropped_or_has_no_win_lets_the_reels_go_and_collects_nothing()
    {
        Show<BigWinEffect>(100);
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        // Clearing the queue has to release the telling at once, as no frame is run in between.
        Assert.False(Telling.playingBigWinEffect);

        Show<BigWinEffect>(0);
        game.Step(3);
        Assert.Equal((false, true), (Telling.playingBigWinEffect, SlotsEngine.Instance.IsIdle));
        // Covers both wins: neither the dropped 100 nor the zero may be stored as a best win.
        Assert.DoesNotContain("Knight", Prefs.GetString(BigWinCollectionsManager.BWC_BigWins_KEY));
    }

    [Fact]
    public void A_jackpot_is_counted_up_in_five_seconds_and_stands_a_moment()
    {
        // The odd last digit shows that the end value is exact, since single precision moves in
        // steps of 128 at this size.
        ProgressiveJackpot.ClaimedTotalValue = 2_000_000_001;
        var window = ConnectionlessPopupManager.EnableWindow<JackPotWinEffectEpic>()!;
        game.Run(2.6f);
        // About half of the five seconds has passed, so the count should be near half: 2.6 / 5 ×
        // 2,000,000,000 is 1.04 billion.
        Assert.InRange(decimal.Parse(window.coinLabel.text), 9e8m, 11e8m);
        game.Run(3);
        Assert.Equal(("2,000,000,001", true), (window.coinLabel.text, window.Running));
        game.Run(1.3f);
        Assert.False(window.Running);
    }
}
