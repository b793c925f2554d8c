/*
 * Checks the extras that come with levels: the star wheel, the cards of the mystery box, rolled
 * and announced perks, sliding credits and doubled experience. The tests call the controllers and
 * records directly and open a window where its display matters, all on one game that starts in the
 * lobby with 600 credits. A wheel prize goes through SetSpinAvailable, SpinWheel, SetRewardReady
 * and CollectStarJackpotReward in that order, and a box through BeginCards, the picks and
 * CollectReward. Time passes by moving the world's Epoch, so the tests needn't wait for stars or
 * boosts to end.
 */
namespace Brightwin.Tests;

public sealed class LevelExtrasTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    public void Dispose() => game.Dispose();

    static LevelStars Stars => LevelStars.Current;

    /// <summary>
    /// The stars are added in the order given, which lets a test hand in a late or repeated one.
    /// </summary>
    void Collect(int playerLevel, params int[] stars)
    {
        game.Player.level = playerLevel;
        foreach (var star in stars) Stars.AddStarAndSave(star);
    }

    [Fact]
    public void Stars_take_the_cheapest_wedges_and_a_late_one_leaves_the_tenth_alone()
    {
        // Star 19 comes after 20 and then once more. The ten different stars take ten of the
        // twelve wedges, and the two left over keep the smallest amounts.
        Collect(20, 11, 12, 13, 14, 15, 16, 17, 18, 20, 19, 19);
        // Wedges are sorted by their ordinals, not by their place on the wheel. Divided by
        // 500,000, the best prize of 40,000,000 reads 80 and one of 75,000 reads 0.15.
        var byRank = Stars.Data.wheelCoinOrdinals.Zip(Stars.WedgeData).OrderBy(pair => pair.First).Select(pair => pair.Second.amount / 500_000);
        Assert.Equal([80, 4, 4, 2, 2, 2, 1, 1, 1, 1, 0.15m, 0.155m], byRank);

        // Level 21 begins a new set of ten, so the earlier stars are gone.
        Collect(21, 21);
        Assert.Equal([21], Stars.Data.collectedStars);

        // With the clock three days back, the time left must stay within one day instead of
        // growing to four.
        game.World.Epoch = game.World.UtcNow.AddDays(-3);
        Assert.InRange(Stars.Data.GetTimeSpanRemaining().TotalHours, 23, 24);
    }

    [Fact]
    public void Stars_last_a_day_but_wait_for_a_spin_that_was_reached_in_time()
    {
        // No spin is due here, so after 25 hours the stars are dropped.
        Collect(13, 12, 13);
        game.World.Epoch = game.World.UtcNow.AddHours(25);
        Stars.ValidateStars();
        Assert.Empty(Stars.Data.collectedStars);

        Collect(20, 18, 19);
        var controller = PlayerLevelUpController.Instance;
        // Level 20 is reached while stars 18 and 19 are still valid. The spin that is due keeps
        // them beyond their day, and collecting it adds star 20.
        var spin = controller.HandleLevelUpRewards(20);
        game.World.Epoch = game.World.UtcNow.AddHours(25);
        Stars.ValidateStars();
        controller.HandleCollectClicked(spin);
        Assert.Equal([18, 19, 20], Stars.Data.collectedStars);
    }

    [Fact]
    public void A_second_spin_waits_for_the_first_and_the_level_boost_doubles_a_prize_that_is_paid_once()
    {
        var controller = PlayerLevelUpController.Instance;
        // Both levels bring a spin. That of level 10 is still unused when 20 is collected, so 20
        // stays pending instead of replacing it.
        foreach (var level in (int[])[10, 20]) controller.HandleCollectClicked(controller.HandleLevelUpRewards(level));
        Assert.Equal([20], controller.PendingRewards);

        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale18_2xLevelBoost, 10);
        var wedge = Stars.SpinWheel();
        // The amount on the wedge is the one without the boost, hence the 2 * prize at the end.
        var prize = Stars.WedgeData[wedge].amount;
        // Collecting before SetRewardReady pays nothing.
        Stars.CollectStarJackpotReward();
        Assert.Equal(600, game.Player.credits);
        // who leaves while it turns and comes back finds the same prize, and that outlasts the boost
        Assert.All(Enumerable.Range(0, 9), _ => Assert.Equal(wedge, Stars.SpinWheel()));
        Stars.SetRewardReady();
        // An hour outlasts the boost of 10 minutes, but the prize was fixed by the spin. The
        // second collection adds nothing.
        game.World.Epoch = game.World.UtcNow.AddHours(1);
        Stars.CollectStarJackpotReward();
        Stars.CollectStarJackpotReward();
        Assert.Equal(600 + 2 * prize, game.Player.credits);
    }

    [Fact]
    public void The_wheel_stops_on_the_wedge_that_it_pays()
    {
        Collect(9, 2, 3, 4);
        Stars.SetSpinAvailable();
        StarJackpotWheelWindow.Show();
        game.Step(2);
        // the server changes the prizes over the open window
        Economy.LevelCurveEcon = 2;
        // The label must follow the new prizes while the window is open, because the wheel would
        // otherwise promise an amount that it doesn't pay.
        var best = Find.One<StarJackpotWheelWindow>()!.togglesGroup.Single(toggle => toggle.starJackpotType == StarRewardType.MEGA_STAR);
        game.RunUntil(() => best.coinAmountLabel.text == "400,000", "the new prizes");
        // The second click comes while the wheel is already busy and must not upset the first
        // spin.
        game.Click("StarSpinButton");
        game.Click("StarSpinButton");
        game.RunUntil(() => Stars.Data.rewardReady, "the wheel's stop");
        var wheel = Find.One<StarJackpotSpinWheel>()!.view;
        Assert.Equal(Stars.WedgeData[wheel.wheel.targetIndex], Stars.Data.wheelRewardToCollect);
        // a prize that is settled elsewhere, or goes with the player's progress, takes the window with it
        Stars.CollectStarJackpotReward();
        game.RunUntil(() => Find.One<StarJackpotWheelWindow>() is null, "the window's end");
    }

    [Fact]
    public void A_jackpot_won_under_the_boost_is_named_by_what_it_pays_once_that_is_over()
    {
        Collect(10, 1, 2);
        Stars.SetSpinAvailable();
        // Makes the outcome certain, so that the expected text can be fixed: 40,000,000 doubled by
        // the boost.
        Stars.guaranteeBestRewardAvailable = true;
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale18_2xLevelBoost, 10);
        Stars.SpinWheel();
        Stars.SetRewardReady();
        game.World.Epoch = game.World.UtcNow.AddHours(1);
        StarJackpotWheelWindow.Show();
        game.Step(2);
        var window = Find.One<StarJackpotWheelWindow>()!;
        // The boost has ended by now, but the heading and the wedge both have to show what will be
        // paid.
        Assert.Equal("80,000,000", window.amountLabel.text);
        Assert.Equal("80,000,000", window.togglesGroup.Single(toggle => toggle.starJackpotType == StarRewardType.MEGA_STAR).coinAmountLabel.text);
    }

    /// <summary>
    /// Each higher card adds its value. A lower one ends the game and adds nothing: 1, 3, 2 gives 1
    /// + 3 = 4. The 7 ends it too, as nothing can follow, so 1 to 7 gives 28.
    /// </summary>
    [Theory]
    [InlineData("7", 7)]
    [InlineData("21", 2)]
    [InlineData("132", 4)]
    [InlineData("1234567", 28)]
    public void Cards_add_up_while_they_rise(string picks, int multiplier)
    {
        var cards = new RisingCards();
        foreach (var pick in picks)
        {
            // Checked before each pick, so a game that ends too early fails here and not just in
            // the sum.
            Assert.False(cards.IsOver);
            cards.ClickCard(pick - '0');
        }
        Assert.Equal((true, multiplier), (cards.IsOver, cards.curMulti));
    }

    [Fact]
    public void A_box_pays_what_its_cards_have_shown()
    {
        MysteryBoxRecord.Current.boxesDue = 1;
        // The base reward is fixed when the cards begin. The knob that changes afterwards must not
        // alter what the player has been shown.
        var shown = MysteryBoxController.BeginCards();
        App.Knobs!.getGameplayKnobs().getData()["mysterybox_base_reward"] = "1";
        MysteryBoxController.GetFinalMulti(4);
        MysteryBoxController.CollectReward();
        Assert.Equal(600 + 4 * shown, game.Player.credits);
    }

    [Fact]
    public void Who_leaves_a_box_finds_its_cards_as_he_has_turned_them()
    {
        MysteryBoxRecord.Current.boxesDue = 1;
        MysteryBoxMiniGame Open()
        {
            MysteryBoxController.OpenMiniGame();
            game.Run(2);
            return Find.One<MysteryBoxMiniGame>()!;
        }

        var left = Open();
        foreach (var value in (int[])[2, 5]) left.Pick(left.myBoxCards.Single(card => card.myValue == value));
        // The lay is kept after two picks, to show that reopening neither shuffles the cards nor
        // turns them back.
        int[] lay = [.. left.myBoxCards.Select(card => card.myValue)];
        left.Object.SetActive(false);
        game.Step(3);

        var found = Open();
        Assert.NotSame(left, found);
        Assert.Equal(lay, found.myBoxCards.Select(card => card.myValue));
        Assert.Equal("7X", found.multiText.text);
        // Card 5 has been turned already, so picking it again does nothing. Then 3 is lower than 5
        // and ends the game with 2 + 5 = 7.
        found.Pick(found.myBoxCards.Single(card => card.myValue == 5));
        found.Pick(found.myBoxCards.Single(card => card.myValue == 3));
        Assert.Equal(7, MysteryBoxRecord.Current.multiAchieved);
        Assert.Empty(MysteryBoxRecord.Current.cards);
    }

    /// <summary>
    /// Levels that end in 7 count, and the count goes round from 1 to 3. It starts so that level 7
    /// is a third one, and 37 and 67 follow. Level 70 still shows the 3 of 67 but is no new seven,
    /// so it brings no box; 77 counts once.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 1)]
    [InlineData(27, 2, 0)]
    [InlineData(67, 3, 1)]
    [InlineData(77, 1, 0)]
    [InlineData(70, 3, 0)]
    public void Every_third_seven_brings_a_box(int level, int sevens, int boxes)
    {
        game.Player.level = level;
        NotificationCenter.Post("OnLevelUp");
        Assert.Equal((sevens, boxes), (MysteryBoxController.SevensAt(level), MysteryBoxRecord.Current.boxesDue));
    }

    [Fact]
    public void The_pair_of_perks_stays_as_far_as_it_is_allowed()
    {
        var all = SalesHandler.GameTimedSalesPerks;
        var pair = RolledPerks.Among(all);
        Assert.Equal(2, pair.Distinct().Count());
        Assert.Equal(pair, RolledPerks.Among(all));

        // When the first perk is no longer allowed, it alone is replaced, and the second keeps its
        // place.
        var mended = RolledPerks.Among([.. all.Except([pair[0]])]);
        Assert.Equal(pair[1], mended[1]);
        Assert.DoesNotContain(mended[0], pair);
        Assert.Equal([pair[1]], RolledPerks.Among([pair[1]]));
        Assert.Empty(RolledPerks.Among([]));
    }

    /// <summary>
    /// Perks come at levels ending in 5, but the fifth of a hundred is left out: after 95 comes
    /// 115, and after 3000 comes 3015.
    /// </summary>
    [Theory]
    [InlineData(11, 15)]
    [InlineData(15, 25)]
    [InlineData(49, 55)]
    [InlineData(95, 115)]
    [InlineData(3000, 3015)]
    public void The_next_level_that_brings_a_perk_is_announced(int level, int next)
    {
        game.Player.level = level;
        Assert.Equal(next, BonusPerk.GetNextBonusPerkLevel());
    }

    [Fact]
    public void Displays_of_the_next_perk_hear_of_another_level_only()
    {
        List<int> told = [];
        BonusPerk.OnNextBonusPerkLevelChanged += told.Add;
        // The next perk levels are 15, 25, 25 and 35. The 15 is not announced, and the repeated 25
        // is told once.
        foreach (var level in (int[])[14, 15, 24, 28])
        {
            game.Player.level = level;
            BonusPerk.Refresh();
        }
        Assert.Equal([25, 35], told);
    }

    /// <summary>
    /// The three times catch the slide still waiting, under way and finished. Clearing the queue
    /// must neither lose the 14 credits nor pay them twice.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(5)]
    public void A_slide_pays_once_whether_it_is_dropped_cut_short_or_seen(float seconds)
    {
        CreditsGainedFrictionless.Show("TAPS", 14, QConsts.Taps_Animation);
        game.Run(seconds);
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        game.Run(4);
        Assert.Equal(614, game.Player.credits);
    }

    [Fact]
    public void The_perk_for_experience_doubles_it_until_it_ends()
    {
        var score = new SceneObject("Score").Add<PlayerScore>();
        // The perk lasts one minute, so after 61 seconds the second point counts singly: 2 + 1 =
        // 3.
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale8_2xXP, 1);
        score.AddExp(1);
        game.World.Epoch = game.World.UtcNow.AddSeconds(61);
        score.AddExp(1);
        Assert.Equal(3, game.Player.experience);
    }
}
