/*
 * Plays the game as one of its variants, "shipped", "plain", "other" or "classic", on a fresh data
 * folder and checks where they differ: prices, bonus spins, jackpots, and how a new level is told.
 * Start makes the run, run.Play works through script lines in order, and AssertPassed afterwards
 * makes the test answer for the script's failures, so a new test needs that call too. Between
 * scripts the tests read or set the game's state directly. "force" lines settle the outcome of a
 * spin and the experience set before it decides whether it brings a level.
 */
using Brightwin.Desktop;
using Brightwin.Machines;

namespace Brightwin.Tests;

/// <summary>The siblings of the game in the real scenes, with the knobs that the real server sends them.</summary>
public sealed class VariantTests : IDisposable
{
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    /// <summary>
    /// The caller disposes of the run. Within a test a "restart" finds the same data folder, so
    /// progress carries over.
    /// </summary>
    DriveRun Start(string variant) => new(Paintings.Setup with { DataFolder = place.Path, Variant = variant }, Beginning.OfGame);

    /// <summary>
    /// The columns are credits, first credit pack, price of a spin, level curve and bonus spins.
    /// "classic" differs from "plain" in its five bonus spins alone.
    /// </summary>
    [SideBySide]
    [InlineData("shipped", 10_000_000, 200_000_000, 250_000, 1, 0)]
    [InlineData("plain", 600, 20_000_000, 25, 1, 0)]
    [InlineData("other", 100_000_000, 200_000_000, 4_500_000, 2, 0)]
    [InlineData("classic", 600, 20_000_000, 25, 1, 5)]
    public void A_new_player_begins_in_the_economy_of_the_variant(string variant, int credits, int pack, int price, int curve, int bonusSpins)
    {
        using var run = Start(variant);

        run.Play(["wait OnLobbyLoadingComplete 20", "click MachineDisplayRoot_Knight", "wait OnReelsInitialized 20", "sleep 1"]);

        var machine = SlotMachine.Current;
        Assert.Equal((credits, pack, price), (App.Player.credits, CreditPacks.First, machine.currentPlayPrice));
        Assert.Equal((curve, bonusSpins), (Economy.LevelCurveEcon, machine.GetTokenCount(SpinType.BONUS)));

        // Bonus spins don't count as paid, so in "classic" the script waits beyond them until the
        // first paid spin.
        run.Play(["hold SpinButton 2.2", "until PlayStatistics.Current.PaidSpins == 1", "play-on"]);
        run.AssertPassed();
    }

    [Fact]
    public void Who_spins_on_before_a_win_is_told_sees_his_new_level()
    {
        using var run = Start("other");

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "enter Knight", "rest", "set player.experience 1000000000"]);
        // The second click comes as soon as the engine accepts it, before the win has been told in
        // full; the label must show 21 half a second later all the same.
        run.Play(["force win", "click SpinButton", "until player.level == 21", "until SlotsEngine.Instance.IsHeldBack == false", "click SpinButton", "sleep 0.5", "expect GameControlUI.levelLabel.text == 21"]);

        run.AssertPassed();
    }

    [Fact]
    public void A_higher_bet_shines_once_its_level_is_named()
    {
        using var run = Start("plain");

        run.Play(["set player.level 6", "enter Knight", "rest", "force win", "set player.experience 1000000000", "click SpinButton", "until player.level == 7"]);
        // The level is already 7 here while the label still says 6. The shine must wait for the
        // label, or it would give the new level away.
        run.Play(["expect GameControlUI.levelLabel.text == 6", "expect PlayerScore.newBetShine.Active == false"]);
        run.Play(["until GameControlUI.levelLabel.text == 7", "expect PlayerScore.newBetShine.Active"]);

        run.AssertPassed();
    }

    [Fact]
    public void Bonus_spins_that_wait_hold_the_back_key_only_in_a_machine()
    {
        using var run = Start("classic");

        // Key 27 is the back key. With bonus spins waiting it must leave the player in the
        // machine; in the lobby the same key asks whether to quit.
        run.Play(["enter Knight", "rest", "key 27", "sleep 3", "expect GameLevelLoadLogic.InGame == true"]);
        run.Play(["click BackButton", "until GameLevelLoadLogic.InLobby == true", "rest", "key 27", "sleep 1", "expect-shown QuitConfirmPopup"]);

        run.AssertPassed();
        // The way back to the lobby has used up no bonus spin: one is still next in line.
        Assert.Equal(SpinType.BONUS, SlotMachine.Current.NextToken());
    }

    [Fact]
    public void Bonus_spins_cover_no_button_of_the_lobby_and_wait_while_the_jackpot_mode_is_played()
    {
        using var run = Start("classic");

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "restart", "wait OnLobbyLoadingComplete 20", "rest", "click InboxButton", "rest"]);
        // The spin in the jackpot mode leaves the bonus spins untouched, so one is next again at
        // Knight.
        run.Play(["enter BrightwinJackpot", "sleep 1", "force loss", "click SpinButton", "wait OnSpinEnded", "expect player.AdsSpins == 9", "rest", "enter Knight", "rest"]);
        Assert.Equal(SpinType.BONUS, SlotMachine.Current.NextToken());
        // back in the lobby the player is asked for a machine again, for as many as are left
        run.Play(["force loss", "click SpinButton", "wait OnSpinEnded", "sleep 1", "click BackButton", "until GameLevelLoadLogic.InLobby == true", "sleep 2"]);
        // One of the five was played at Knight, so 5 - 1 = 4 are left.
        run.Play(["expect BonusSpinsChooseMachine.chooseAMachine.text == Choose a machine for your 4 bonus spins!"]);

        // if the game is closed there, or in the jackpot mode, they join those of the next start
        run.Play(["restart", "wait OnLobbyLoadingComplete 20", "rest", "enter Knight", "rest", "enter BrightwinJackpot", "rest", "restart", "wait OnLobbyLoadingComplete 20", "rest"]);
        // Both restarts add five to those left: 4 + 5 = 9, then 9 + 5 = 14.
        run.Play(["expect BonusSpinsChooseMachine.chooseAMachine.text == Choose a machine for your 14 bonus spins!", "enter Knight", "rest"]);
        run.AssertPassed();
        Assert.Equal(14, SlotMachine.Current.GetTokenCount(SpinType.BONUS));
    }

    [Fact]
    public void A_new_level_tells_who_can_no_longer_win_a_machines_pools()
    {
        using var run = Start("plain");
        // Leaves the paytable open on its second page, so a script that goes on playing has to
        // close it with key 27 first.
        string[] jackpotsPage = ["click paytableButton", "sleep 1", "click arrowRight", "sleep 0.5"];

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 2", "enter VudovevIriror", "rest", "level-up", "rest"]);
        run.Play(["expect JackpotBoard.requestLabel.text == BET 75 TO WIN THE GROWING JACKPOTS", "set player.level 4", "set player.credits 100000", .. jackpotsPage, "key 27"]);
        // The bet is high enough when the spin starts; the level that the spin brings raises the
        // minimum, so the same bet falls short afterwards.
        run.Play(["sleep 1", "click MaxBetButton", "sleep 1", "expect JackpotBoard.betIsEligible == true", "level-near", "force pool", "click SpinButton", "wait OnSpinEnded"]);
        run.Play(["sleep 1", "expect JackpotBoard.betIsEligible == false"]);
        // The spin won a pool, and its plaque must stay lit though the bet no longer qualifies.
        // Single also fails if there is more than one board.
        Assert.Single(Find.All<JackpotBoard>().Single().plaques, plaque => plaque.light.ActiveSelf);
        run.Play(["rest"]);
        // The minimum has grown with the level, from the 75 asked for above to 125.
        run.Play([.. jackpotsPage, "expect JackpotsPaytablePage.minimumBet.text == Players betting below 125 will not be eligible for the progressive portion of the Jackpots."]);

        // a round keeps what its paid spin could win
        run.Play(["key 27", "sleep 1", "click MaxBetButton", "sleep 1", "force free-spins", "click SpinButton", "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 1"]);
        // Set while the round waits for its start, so the new level's minimum applies before the
        // first free spin. The board must still count the bet as eligible until the round is over.
        Economy.setLevel(7);
        run.Play(["click StartButton", "until FreeSpinUI.status == InProgress", "sleep 2", "expect JackpotBoard.betIsEligible == true"]);
        run.Play(["rest", "expect JackpotBoard.betIsEligible == false"]);

        run.AssertPassed();
    }

    [Fact]
    public void Jackpots_on_show_are_those_of_the_bonus_spins_while_they_last()
    {
        using var run = Start("classic");

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "set player.credits 100000000", "enter VedozoVivivov", "rest"]);
        var herd = (VedozoVivivovSlotMachine)SlotMachine.Current;
        // a package is for the paid spins that follow
        Assert.Equal(5 * herd.PlayPriceForBetLevel(SlotsEngine.SelectedBet), herd.enhancedSpinsPrice);

        run.Play(["enter VudovevIriror", "rest"]);
        // Finds the board anew at each call, so it gives the amount of the moment.
        decimal Shown() => Find.All<JackpotBoard>().Single().PlaqueOf(4)!.amountLabel.currentValue;
        // While bonus spins wait, the board shows 100 for this plaque, although the player's
        // selected bet lies above the level in use.
        Assert.Equal((100m, true), (Shown(), SlotsEngine.SelectedBet > SlotsEngine.betLevelSelection));

        // Repeats the four lines five times, once per bonus spin, with forced losses so that no
        // win adds to the play.
        run.Play([.. Enumerable.Repeat(new[] { "force loss", "click SpinButton", "wait OnSpinEnded", "rest" }, 5).SelectMany(spin => spin)]);
        run.AssertPassed();
        // With the bonus spins gone the plaque follows the selected bet, at four times its price.
        Assert.Equal(4 * SlotMachine.Current.PlayPriceForBetLevel(SlotsEngine.SelectedBet), Shown());
        Assert.Equal(0, PlayStatistics.Current.PaidSpins);
    }

    [Fact]
    public void A_big_win_of_a_bonus_spin_comes_without_the_sum_of_the_last_one()
    {
        using var run = Start("classic");

        // The first win's sum is checked to be on show, else its absence half a second into the
        // second win would prove nothing.
        run.Play(
        [
            "enter Knight", "rest", "force win", "click SpinButton", "rest", "expect WinFieldShow.amount.alpha == 1",
            "force big-win", "click SpinButton", "until ReelWinCycler.ReelWinPropCount > 0", "sleep 0.5", "expect WinFieldShow.amount.alpha == 0", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void A_round_that_a_bonus_spin_has_won_donates_though_others_wait()
    {
        using var run = Start("classic");

        // The level and the VIP points are set before the restart, and the script waits for the
        // league data before it opens the donation. The free spins come from the first of five
        // bonus spins, so four still wait during the round, and it must donate nevertheless.
        run.Play(
        [
            "wait OnLobbyLoadingComplete 20", "set player.level 11", "set player.VipPonts 2000000", "restart", "wait OnLeaguesInitialData",
            "enter BrewQueen", "click DonationButton", "sleep 1", "click OnlineTab", "sleep 1", "click Row5", "sleep 1", "click CloseButton",
            "force free-spins", "click SpinButton", "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 3", "click StartButton",
            "until FreeSpinResults.Running", "sleep 1", "expect DonationRecord.Current.pendingDonationToPlayer > 0", "rest", "expect-donated",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void What_the_stars_of_a_round_have_paid_is_told_before_its_results()
    {
        using var run = Start("other");

        // The order of the waits is the test: the results of the round are awaited after Continue
        // has closed those of the stars.
        run.Play(
        [
            "enter SunkenLegends", "rest", "force free-spins", "click SpinButton", "until FreeSpinUI.status == WaitingForUserChoice", "sleep 3", "click Chest",
            "until FreeSpinUI.status == WaitingForUserToStartFreespins", "sleep 2", "click StartButton", "until AtlantisCityResults.Running == true",
            "sleep 1", "click Continue", "until FreeSpinResults.Running == true", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void No_credits_of_a_new_level_reach_the_balance_behind_a_machines_own_game()
    {
        using var run = Start("other");

        // The winning spin reaches the level and the next one opens the machine's own game. The
        // level panel must hold off while that is open, so that no credits slide into a balance
        // the player can't see.
        run.Play(
        [
            "wait OnLobbyLoadingComplete 20", "set player.level 15", "enter Stacked", "rest", "play-on", "watch-staging", "force win", "set player.experience 1000000000000000",
            "click SpinButton", "wait OnSpinEnded", "force mini-game", "click SpinButton", "until MiniGameManager.IsOpen",
            "expect PlayerLevelUpFrictionless.Running == null", "sleep 8", "click WheelSpinButton", "rest", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void A_wild_that_covers_an_experience_symbol_does_not_bear_its_number()
    {
        using var run = Start("other");

        run.Play(["enter Knight", "rest", "set SlotsEngine.debugForceRubies true", "click SpinButton", "wait OnSlotsEngine_Postspin"]);
        run.AssertPassed();
        var machine = SlotMachine.Current;
        // First throws if the forced symbols have landed on no reel, so the test can't pass by
        // luck.
        var reel = Enumerable.Range(0, machine.numberOfReels).First(reel => machine.HasSymbolInReel(SlotMachine.SYMBOL_XP, reel));
        var row = ReelsManager.Instance!.reels[reel].RowsWith(SlotMachine.SYMBOL_XP).First();
        var number = WinBoxes.Instance!.GetWinBoxHighlighter(reel, row)!.valueLabel.Object;
        // The number must be on before the wild covers it, or finding it off afterwards would mean
        // nothing.
        Assert.True(number.Active);
        // no more than a single gain can bring, whatever the bet
        Assert.Contains("585", number.Get<Label>()!.text);

        // Changes the symbol in place, without a spin, so the number has to go with the symbol and
        // not with the next turn of the reels.
        ReelsManager.Instance.ShowSymbol(reel, row, SlotMachine.SYMBOL_WILD);
        Assert.False(number.Active);
    }

    /// <summary>
    /// Two ways of telling a win, a big win and a collect feature; in both, the panel with the
    /// level's credits must wait until the telling is over.
    /// </summary>
    [Theory]
    [InlineData("Knight", "big-win")]
    [InlineData("ZuveRizudozaro", "collect")]
    public void The_credits_of_a_new_level_slide_out_when_the_win_of_its_spin_has_been_told(string machine, string feature)
    {
        using var run = Start("other");

        run.Play(
        [
            "wait OnLobbyLoadingComplete 20", "set player.level 15", "enter " + machine, "rest", "force " + feature, "set player.experience 1000000000000000",
            "click SpinButton", "until PlayerLevelUpFrictionless.Running", "expect WinTelling.IsOn == false", "expect-shown CreditsView", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void A_new_level_waits_until_the_star_of_a_big_win_has_been_seen()
    {
        using var run = Start("other");

        // The experience is set once the star is on show, so the level comes with the second spin.
        // The third click hurries on, yet the panel may not come before the star has gone.
        run.Play(
        [
            "wait OnLobbyLoadingComplete 20", "set player.level 15", "enter Knight", "rest", "afford 100000000", "force big-win", "click SpinButton",
            "until BigWinCollectionSlideout.shown == 1", "set player.experience 1000000000000000", "click SpinButton", "sleep 0.4", "click SpinButton",
            "until PlayerLevelUpFrictionless.Running", "expect BigWinCollectionSlideout.shown == 0", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void A_new_level_whose_bar_makes_room_for_a_sign_slides_out_anew_when_that_has_gone()
    {
        using var run = Start("other");

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 15", "enter GardenHideout", "rest", "set player.experience 1000000000000000"]);
        // a first reel full of roses wins nothing
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, [5, 25, 25, 25, 25]);
        // The sign takes the bar's place, and six seconds later the level's rewards must still be
        // pending. Experience is then set to 0 so that the next spin brings no level of its own:
        // the panel that follows is that of the first.
        run.Play(
        [
            "click SpinButton", "until PlayerLevelUpFrictionless.Running", "until RiveruzUI.shown", "set SlotsEngine.debugForceFixed false", "sleep 6",
            "expect PlayerLevelUpController.PendingRewards.Count > 0", "force scatter-prize", "set player.experience 0", "click SpinButton",
            "until PlayerLevelUpFrictionless.Running", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void A_new_level_beside_a_tall_board_slides_out_with_the_next_spin()
    {
        using var run = Start("other");

        // Thirty seconds without a panel show that it isn't merely late. With the experience back
        // at 0, the panel of the next spin must belong to the level reached before.
        run.Play(
        [
            "wait OnLobbyLoadingComplete 20", "set player.level 15", "enter ReraZadir", "rest", "force tall-board", "set player.experience 1000000000000000",
            "click SpinButton", "sleep 30", "expect PlayerLevelUpFrictionless.Running == null", "set player.experience 0", "click SpinButton", "until PlayerLevelUpFrictionless.Running", "play-on",
        ]);
        run.AssertPassed();
    }

    [Fact]
    public void Where_bets_follow_the_balance_the_buttons_walk_its_shares()
    {
        using var run = Start("other");

        // Two steps up lead to a price of 30,000,000, which is 3 % of the 1,000,000,000 set here;
        // the forced loss then leaves 970,000,000.
        run.Play(["enter Knight", "rest", "set player.credits 1000000000", "click buttonPlus", "click buttonPlus"]);
        var price = SlotMachine.Current.currentPlayPrice;
        run.Play(["force loss", "play-on"]);

        run.AssertPassed();
        Assert.Equal((30_000_000, 970_000_000), (price, App.Player.credits));
    }

    [Fact]
    public void The_server_sends_the_variants_knobs_with_what_depends_on_level_and_date()
    {
        // Reads the stored section afresh at each call, so Comps gives the new value after a
        // restart.
        static JsonDictionary Stored(string section) => new(Json.Deserialize(Prefs.GetString(section)) as Dictionary<string, object?>);
        static bool Comps() => Stored("gameplay").getJsonDictionary("comps")!.getBool("en");
        using var run = Start("other");

        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 8", "restart", "wait OnLobbyLoadingComplete 20"]);

        var videos = Stored("ad_display").getJsonDictionary("video_ads")!;
        Assert.Equal((2, 2, false), (videos.getInt("gsb_ver"), videos.getInt("level"), Comps()));
        Assert.Equal("06/01/2026", Stored("seasonal").getJsonDictionary("jackpotofferv2")!.getJsonDictionary("a")!.getString("start"));

        // The switch goes from off at level 8 to on at level 9. The restart is needed for the
        // knobs of the new level to be sent.
        run.Play(["set player.level 9", "restart", "wait OnLobbyLoadingComplete 20"]);
        Assert.True(Comps());
        run.AssertPassed();
    }
}
