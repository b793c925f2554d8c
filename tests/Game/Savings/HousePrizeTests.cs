/*
 * Checks the house prize, where winnings over a cycle of 50 spins raise a level and each level
 * reached adds a reward to one prize. The tests enter a machine, feed spins straight into its
 * HousePrizeManager with AddWinnings and read the result from the shared HousePrizeRecord. Spins
 * count down only when charged, and the prize becomes pending when the cycle ends with a reward in
 * it.
 */
namespace Brightwin.Tests;

public sealed class HousePrizeTests : SavingsGame
{
    /// <summary>
    /// Looked up anew on each use, so it never holds on to a record that has been replaced.
    /// </summary>
    static HousePrizeRecord Record => HousePrizeRecord.Current;

    /// <summary>
    /// Between these levels the goal rises by about 1 Pack a level up to 51, by 2 up to 71, by 3.6
    /// up to 96 and by 4 after that.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5)]
    [InlineData(3, 2)]
    [InlineData(51, 50)]
    [InlineData(71, 90)]
    [InlineData(96, 180)]
    [InlineData(101, 200)]
    public void Goals_grow_in_ever_longer_steps(int level, decimal packs) => Assert.Equal(packs * Pack, HousePrizeRecord.GoalOf(level));

    [Fact]
    public void A_cycle_without_a_level_is_dropped_and_one_with_levels_sums_their_rewards()
    {
        var house = Enter();
        for (var spin = 0; spin < 50; spin++) house.AddWinnings(1, chargeSpin: true);
        // The fiftieth spin ends the cycle: its winnings are gone and the count is back at 50.
        Assert.Equal((0m, 50, false), (Record.currLevelWinnings, Record.spinsLeft, Record.prizePending));

        // Uncharged winnings wait for the next charged spin. Though 99 Pack is far above the goal
        // of 0.5, that spin raises the level by just one and the rest is dropped.
        house.AddWinnings(99 * Pack, chargeSpin: false);
        Assert.Equal(1, HousePrizeRecord.Level);
        // bonus spins go on in the next machine
        LevelManager.Instance!.Enter("BrewQueen");
        // Until the new machine is ready the old manager may still be found, so the wait asks for
        // a different one.
        game.RunUntil(() => HousePrizeManager.Instance is { } next && next != house, "the next machine");
        house = HousePrizeManager.Instance!;
        house.AddWinnings(0, chargeSpin: true);
        Assert.Equal((2, 0m, 49), (HousePrizeRecord.Level, Record.currLevelWinnings, Record.spinsLeft));

        // the doubled reward of level 2 is the base of level 3's, also when the perk is over
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale9_2xHousePrizeWinning);
        house.AddWinnings(Pack, chargeSpin: true);
        Skip(TimeSpan.FromHours(2));
        house.AddWinnings(2 * Pack, chargeSpin: true);
        while (Record.spinsLeft > 0) house.AddWinnings(0, chargeSpin: true);
        // Level 1 gives 0.0025 Pack, level 2 twice 0.005 and level 3 a further 0.005 on top of
        // that 0.01, in all 0.0275.
        Assert.Equal(((0.0025m + 0.01m + 0.015m) * Pack, true), (Record.rewardsThisSession, Record.prizePending));
    }

    [Fact]
    public void A_lower_level_from_the_server_keeps_the_cycles_prize()
    {
        var house = Enter();
        (HousePrizeRecord.Level, Record.startingPlayerLevel, Record.spinsLeft) = (10, 10, 2);
        // Reaches the goal of level 10 and earns 0.045 Pack, with one spin left in the cycle.
        house.AddWinnings(9 * Pack, chargeSpin: true);
        Record.currLevelWinnings = 5 * Pack;
        Player.UpdateData(new() { ["level"] = 20, ["override_user_data"] = true, ["houseFavorLevel"] = 3 });
        Assert.Equal(2 * Pack, HousePrizeManager.WinningsRequired);
        // Ends the cycle. The 5 Pack already won exceed the new goal of 2, yet the level stays at
        // 3 and the reward earned before is still paid.
        house.AddWinnings(0, chargeSpin: true);
        Assert.Equal((3, 0.045m * Pack, true), (HousePrizeRecord.Level, Record.rewardsThisSession, Record.prizePending));
    }

    [Fact]
    public void A_club_events_bar_stops_it_and_holds_no_spin_for_a_waiting_prize()
    {
        var house = Enter();
        Record.spinsLeft = 1;
        house.AddWinnings(Pack, chargeSpin: true);
        Assert.True(SlotsEngine.Instance.HasOverlay("HousePrizeRewardWindowQueued"));

        NotificationCenter.Post("OnLeftUIUpdate", null, new() { ["leftUIRank"] = 2 });
        game.Step(2);
        house.AddWinnings(9 * Pack, chargeSpin: true);
        // The overlay that held the spins is gone and 9 Pack no longer raise the level, but the
        // prize itself stays pending.
        Assert.Equal((false, 2, true), (SlotsEngine.Instance.HasOverlay("HousePrizeRewardWindowQueued"), HousePrizeRecord.Level, Record.prizePending));
    }

    [Theory]
    [InlineData("collectButton", "collectButton")]
    [InlineData("collectButton", "increaseRewardButton")]
    [InlineData("increaseRewardButton", "collectButton")]
    public void Two_quick_taps_on_a_masters_prize_pay_it_once(string first, string second)
    {
        var house = Enter();
        (HousePrizeRecord.Level, Record.startingPlayerLevel) = (100, 100);
        house.AddWinnings(200 * Pack, chargeSpin: true);
        game.RunUntil(() => Find.One<HousePrizeRewardPopup>() is not null, "the prize");
        var before = Player.credits;
        var window = Find.One<HousePrizeRewardPopup>()!.Object;
        // Both buttons are found before either is tapped, as the first tap may close the window
        // they are in.
        foreach (var button in new[] { first, second }.Select(name => window.FindBelow(name)!).ToArray()) button.Send("OnClick");
        game.Run(1);

        if (first == "increaseRewardButton")
        {
            // Closing the wheel unplayed leads back to the prize, which can then be collected at
            // its plain amount.
            Find.One<MultiplierWheelPopup>()!.closeButton.Send("OnClick");
            game.Run(1);
            game.Click("collectButton");
            game.Run(1);
        }
        Assert.Equal((before + Pack, null, null), (Player.credits, MultiplierWheelManager.Instance.Round, Find.One<HousePrizeRewardPopup>()));
    }

    [Fact]
    public void Its_knob_stops_it_and_lets_it_go_on()
    {
        var house = Enter();
        // While the knob is off a charged spin is not counted; once it is on again the same cycle
        // goes on from 50 to 49.
        foreach (var (isOn, spinsLeft) in new[] { ("false", 50), ("true", 49) })
        {
            SetKnob("hp_e", isOn);
            // The changed knob is taken up with this notification.
            NotificationCenter.Post("OnDataReady");
            house.AddWinnings(1, chargeSpin: true);
            Assert.Equal(spinsLeft, Record.spinsLeft);
        }
    }

    [Fact]
    public void What_is_won_comes_though_it_is_switched_off()
    {
        Enter();
        SetKnob("hp_e", "false");
        NotificationCenter.Post("OnDataReady");
        (Record.rewardsThisSession, Record.prizePending) = (Pack, true);
        // Switching the feature off stops new winnings, but a prize already pending must still be
        // shown.
        game.RunUntil(() => Find.One<HousePrizeRewardPopup>() is { Running: true }, "the prize");
    }

    /// <summary>
    /// Enters a machine with a player of level 20, set while still in the lobby. The manager is
    /// handed out only once the reels are ready and the feature is available.
    /// </summary>
    HousePrizeManager Enter()
    {
        game.InLobby().Player.level = 20;
        game.TapMachine("Knight");
        game.RunUntil(() => ReelsManager.Instance is { IsInitialized: true } && HousePrizeManager.IsFeatureAvailable, "the machine");
        return HousePrizeManager.Instance!;
    }
}
