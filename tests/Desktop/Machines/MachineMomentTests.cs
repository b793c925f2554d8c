/*
 * Checks single moments of play on real machines, where the order of things on the screen matters:
 * what may show before what, and what must be held back until something else has arrived. A test
 * enters a machine, forces a feature or fixed reel stops, presses spin and then waits for a state
 * rather than a time, so that its assertion meets the very moment in question. Some start with a
 * spin that wins free spins and begin the round themselves once no overlay is left. Several switch
 * experience off first, so that no new level breaks into the round.
 */
using System.Numerics;
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class MachineMomentTests : RealScenes
{
    [Fact]
    public void A_package_that_cannot_be_paid_starts_no_show_and_no_spins()
    {
        Enter("VedozoVivivov");
        // Leaves the price of two plays and remembers the sum, so that any deduction for the
        // package would show at the end.
        var credits = App.Player.credits = 2 * SlotMachine.Current.currentPlayPrice;
        var panel = Find.One<VedozoVivivovSpins>()!;

        panel.OnActivateBtnClicked();
        Wait(3);
        Assert.Equal((false, true, credits), (panel.flyIconsRoot.Active, SlotsEngine.Instance.IsIdle, App.Player.credits));
    }

    [Fact]
    public void The_bet_and_the_store_are_out_of_reach_while_mega_reels_wind_up()
    {
        Enter("Zeve5");
        var (plus, buy) = (Find.Object("buttonPlus")!.Get<Button>()!, Find.One<ButtonOpenStore>()!.button);
        // Makes sure that both buttons work beforehand, or the check during the windup would pass
        // on buttons that were never enabled.
        Assert.True(plus.interactable && buy.interactable);

        SlotMachine.Current.ForceFeature("mega-reels");
        ReelsManager.Instance!.SpinButtonPressed();
        Wait(0.5f);
        // The state is compared together with the buttons, so the test also fails if half a second
        // no longer falls into the windup.
        Assert.Equal((ReelsManager.SpinState.Windup, false, false), (ReelsManager.Instance.spinState, plus.interactable, buy.interactable));
    }

    [Fact]
    public void The_number_of_hot_respins_shows_only_once_the_pot_has_turned()
    {
        Enter("RizOdodorav");
        SlotMachine.Current.ForceFeature("held-multiplier");
        ReelsManager.Instance!.SpinButtonPressed();
        // The pattern is also false while there is no counter at all. As soon as it is active, the
        // box has to show a multiplier already, a sprite whose name ends in x.
        WaitUntil(() => Find.One<RizOdodoravRespinCounter>() is { objectToggle.Active: true });
        Assert.EndsWith("x", WinBoxes.Instance!.GetWinBoxHighlighter(1, 0)!.topSymbolSprite.sprite.sprite);
    }

    [Fact]
    public void The_balance_sparkles_only_when_it_takes_something_in()
    {
        Enter("Knight");
        var sparkle = GameControlUI.Instance!.scoreParticle!;
        // Both calls are the same and only the added credit lies between them, so it alone can
        // account for the sparkle.
        CoinStackManager.Instance!.CashOutAllStacks();
        Assert.False(sparkle.IsPlaying);

        App.Player.credits++;
        CoinStackManager.Instance.CashOutAllStacks();
        Assert.True(sparkle.IsPlaying);
    }

    [Fact]
    public void Reels_that_are_stopped_while_wilds_walk_off_show_all_of_their_symbols()
    {
        PlayerScore.forceNoExp = true;
        Enter("WoodFolk");
        var (machine, reels) = (SlotMachine.Current, ReelsManager.Instance!);
        machine.ForceFeature("respin");
        reels.SpinButtonPressed();
        WaitUntil(() => machine.spinType == SpinType.RESPIN && reels.spinState == ReelsManager.SpinState.Spin);
        // Without wilds still on their way the stop would prove nothing.
        Assert.True(Find.One<WalkingWilds>()!.Object.GetAllBelow<Sprite>().Any());

        reels.StopButtonPressed();
        WaitUntil(() => reels.ReelsSpinning == 0);
        // Counts through five reels of three rows: cell 7 is reel 2, row 1.
        Assert.All(Enumerable.Range(0, 15), cell => Assert.True(reels.GetSymbolObject(cell / 3, cell % 3).sprite.Enabled));
    }

    [Fact]
    public void What_a_respin_adds_drops_into_the_sum_or_shows_in_its_place_while_a_sign_stands_in_the_way()
    {
        PlayerScore.forceNoExp = true;
        Enter("WoodFolk");
        SlotMachine.Current.ForceFeature("respin");
        ReelsManager.Instance!.SpinButtonPressed();
        WaitUntil(() => SlotMachine.Current.spinType == SpinType.RESPIN && ReelsManager.Instance.spinState == ReelsManager.SpinState.Spin);

        var field = WinValueDisplay.Instance!;
        // The field is set by hand, so the sums below don't depend on what the spin has won.
        field.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, 3_000, "", "");
        field.Add(1_000, 4_000);
        Wait(1);
        // The new sum is passed at once, but the label must keep the old one while the addition is
        // still falling, here for at least a second.
        Assert.Equal("3,000", field.mainWinLabel.lastWinLabel!.text);
        WaitUntil(() => field.mainWinLabel.lastWinLabel.text == "4,000");

        field.Add(1_000, 5_000);
        Assert.Equal("Fly", field.addition!.CurrentState);
        // The sign comes while the second addition is in flight, so that one ends inside the field
        // instead of dropping into the sum.
        ConnectionlessPopupManager.EnableWindow<FiveOfAKind>();
        WaitUntil(() => field.addition.CurrentState == "Inside");
        var sum = Find.Object("AmountPlace")!.Get<Panel>()!;
        // The label holds the new sum already but is transparent, as the addition stands in its
        // place. It has to come back afterwards.
        Assert.Equal((0, "5,000"), (sum.alpha, field.mainWinLabel.lastWinLabel.text));
        WaitUntil(() => sum.alpha == 1);
    }

    [Fact]
    public void A_sign_that_is_about_to_go_does_not_come_back_to_give_way()
    {
        Enter("Knight");
        ConnectionlessPopupManager.EnableWindow<FiveOfAKind>();
        WaitUntil(() => Find.One<FiveOfAKind>() is not null);
        var greeting = Find.One<FiveOfAKind>()!;
        float Size() => greeting.sign.Object.LocalScale.X;
        WaitUntil(() => Size() == 1);
        // The sign is below 0.8 while it grows, too. Only after full size has been seen does a
        // smaller one mean that it is leaving.
        WaitUntil(() => Size() < 0.8f);
        greeting.GiveWay();
        Assert.True(Size() < 0.8f);
        // Giving way must not keep a leaving sign from finishing either.
        WaitUntil(() => !greeting.Running);
    }

    [Fact]
    public void The_experience_of_a_symbol_has_reached_the_bar_before_the_window_of_a_new_level_covers_it()
    {
        App.Player.level = 20;
        Enter("MountainInn");
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, [0, 0, 0, 13, 0]);
        // So much experience that the spin is sure to bring a new level and its window.
        App.Player.experience = 1_000_000_000_000;
        var stars = 0;
        NotificationCenter.DefaultCenter!.Posted += post => stars += post.name == "OnDestinationReachedEXP" ? 1 : 0;
        ReelsManager.Instance!.SpinButtonPressed();
        // The wait ends when the window is first found, so the stars counted by then came before
        // it: one for the bet and one for the symbol on reel 3.
        WaitUntil(() => Find.One<PlayerLevelUpPopup>() is not null);

        // that of the bet came first
        Assert.Equal((SlotMachine.SYMBOL_XP, 2), (SlotMachine.Current.GetSymbol(3, 0), stars));
    }

    [Fact]
    public void A_star_of_the_last_reel_is_wild_before_the_spin_is_paid()
    {
        Enter("RozaZude");
        (SlotsEngine.Instance.debugForceFixed, SlotsEngine.Instance.debugReelStops) = (true, [0, 0, 0, 0, 5]);
        ReelsManager.Instance!.SpinButtonPressed();
        // The state is also absent before the spin begins, so its start has to be seen before its
        // end can be awaited.
        WaitUntil(() => SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING));
        WaitUntil(() => !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING));
        // The machine's own result keeps the free spin symbol, and only the reel shows the wild.
        // Code that needs one of the two must not ask the other.
        Assert.Equal((SlotMachine.SYMBOL_FREESPIN, SlotMachine.SYMBOL_WILD), (SlotMachine.Current.GetSymbol(4, 1), ReelsManager.Instance.reels[4].GetSymbolName(1)));
    }

    [Fact]
    public void The_factor_of_a_whole_round_stands_beside_its_win_only_once_its_sign_has_told_it()
    {
        Enter("RozaZude");
        var machine = (RozaZudeSlotMachine)SlotMachine.Current;
        // A single token makes the next spin the whole round. The wild reel and the factor of 3
        // are set by hand, and that factor has to appear first in the sign, then on the label.
        machine.InsertToken(SpinType.FREESPIN, SlotsEngine.SelectedBet, 1);
        (machine.freespinWildReel, machine.freespinTotalMult) = (0, 3);
        FreeSpinUI.Instance!.freeSpinStatusBar!.Object.SetActive(true);
        ReelsManager.Instance!.SpinButtonPressed();
        WaitUntil(() => Find.One<FeatureShout>() is { words.text: "TOTAL WIN 3X" });
        var factor = Find.One<FreeSpinsMultiplierLabel>()!;
        // The sign is up at this moment, so a plate that showed now would give the factor away
        // early.
        Assert.False(factor.plate!.ActiveSelf);

        WaitUntil(() => factor.plate.ActiveSelf);
        Assert.Equal("3X", factor.label!.text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wheel_that_has_gone_or_never_came_leaves_its_prize_to_the_screen(bool comes)
    {
        PlayerScore.forceNoExp = true;
        Enter("ZadovivavIdede");
        var (machine, queue) = (SlotMachine.Current, AbstractWindowsManager.Instance!);
        var balance = Find.Tagged(CurrencyStatView.Tag)!.Get<CurrencyStatView>()!.tickUpLabel;
        machine.ForceFeature("wheel");

        // a big win is told by a window of its own
        machine.bigWinSmallFactor = 1_000;
        ReelsManager.Instance!.SpinButtonPressed();
        // Another window takes the screen beforehand, so the wheel has no chance to come.
        if (!comes) ConnectionlessPopupManager.EnableWindow<FullScreenHelpInstantiator>();
        WaitUntil(() => machine.hasUntoldWin);
        Wait(3);
        // The credits contain the prize already while the balance on the screen still holds it
        // back: with 1,500 credits and a prize of 500 it has to aim at 1,000.
        Assert.Equal(App.Player.credits - machine.finalCreditPayout, balance.targetValue);

        // Either the wheel is stopped as a player would do it, or the queue is emptied without it.
        // Both ways must end with the full balance and the prize in the win field.
        if (comes) Find.One<ZadovivavIdedePopup>()!.onStopClicked();
        else queue.ClearQueueAndDisableCurrentWindow();
        WaitUntil(() => queue.IsEmpty && balance.targetValue == App.Player.credits);
        Wait(0.1f);
        Assert.Equal(machine.finalCreditPayout.InFull(), WinValueDisplay.Instance!.mainWinLabel.lastWinLabel!.text);
    }

    [Theory]
    [InlineData("Stacked")]
    [InlineData("ConstantDrain")]
    public void The_stars_of_added_spins_wait_for_the_last_reel(string level)
    {
        // a new level's window would hold the round back
        PlayerScore.forceNoExp = true;
        Enter(level);
        var (machine, round) = (SlotMachine.Current, FreeSpinUI.Instance!);
        machine.ForceFeature("extra-spins");
        ReelsManager.Instance!.SpinButtonPressed();
        // Both are awaited, as the status doesn't tell whether an overlay is still up.
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserToStartFreespins && !SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));
        round.StartFreeSpin();

        int Stars() => WinBoxes.Instance!.FlyingStarParentObject!.GetAllBelow<FlyToTarget>().Count();
        WaitUntil(() => Stars() > 0);
        // Read at the first sight of a star: no reel may spin any more, and the stars have to be
        // there in full number, not one after another.
        Assert.Equal((0, machine.numFreespinSymbols), (ReelsManager.Instance.ReelsSpinning, Stars()));
        WaitUntil(() => Stars() == 0);
        // The message has to be up as soon as the last star is gone.
        Assert.True(round.additionalSpinsMessage!.Object.Active);
        Save("added-spins-" + level);
        // the count follows the sign
        WaitUntil(() => round.freeSpinStatusBar!.SpinsShown == machine.GetTokenCount(SpinType.FREESPIN));
    }

    [Fact]
    public void The_orbs_of_a_free_spin_arrive_before_the_next_one_begins()
    {
        PlayerScore.forceNoExp = true;
        Enter("DragonCourt");
        var (machine, round) = (SlotMachine.Current, FreeSpinUI.Instance!);
        machine.ForceFeature("multiplying-wilds");
        ReelsManager.Instance!.SpinButtonPressed();
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserChoice);
        Wait(1.2f);
        // The round waits for a choice, so a chest is clicked in the player's place before it can
        // be started.
        Find.Object("Chest")!.Send("OnClick");
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserToStartFreespins && !SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));
        round.StartFreeSpin();

        var orbs = Find.One<GoldenDragonUI>()!;
        var orb = orbs.centerOrbs[0];
        var coins = TransformPositionManager.Instance!.GetPosition(TransformPositionManager.baseCoinStackCenter)!;
        WaitUntil(() => orb.Object.Active);
        // over the sum, not on its digits
        WaitUntil(() => !orb.Object.Active || orb.Object.LocalPosition - orbs.Object.ToLocal(coins.Position) is { X: > -1 and < 1, Y: > 60 });
        // The wait above also ends when the orb has gone. This tells an orb that arrived from one
        // that was cut off on its way.
        Assert.True(orb.Object.Active);
    }

    [Fact]
    public void No_orb_shines_on_a_wild_that_wins_nothing()
    {
        PlayerScore.forceNoExp = true;
        Enter("DragonCourt");
        var (engine, machine, round) = (SlotsEngine.Instance, SlotMachine.Current, FreeSpinUI.Instance!);
        machine.ForceFeature("free-spins");
        ReelsManager.Instance!.SpinButtonPressed();
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserChoice);
        Wait(1.2f);
        Find.Object("Chest")!.Send("OnClick");
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserToStartFreespins && !engine.HasState(SlotsEngine.State.OVERLAY));

        // the first reel's wild wins with two other symbols, that of the last reel doesn't
        engine.debugForceFixed = true;
        // Set only now, so that the stops apply to the free spin and not to the spin that won the
        // round.
        engine.debugReelStops = [16, 0, 0, 0, 8];
        round.StartFreeSpin();
        var orbs = Find.One<GoldenDragonUI>()!.centerOrbs;
        WaitUntil(() => orbs[1].Object.Active);
        // The second orb has to be seen before its going means anything; before that it is simply
        // not active yet.
        WaitUntil(() => !orbs[1].Object.Active);
        // Confirms that the stops still give the intended board, a winning wild on reel 0 and an
        // idle one on reel 4.
        Assert.Equal((true, false), (machine.slotWinningSymbols[0, 2], machine.slotWinningSymbols[4, 1]));
        Assert.True(orbs[0].Object.Active);

        // the other one stays there, though the ring from which it came goes with the screen's edge
        Screen.Resize(2560, 720);
        Wait(0.1f);
        Assert.InRange(Vector3.Distance(orbs[0].Object.Position, BoardSpace.Over(0, 2, orbs[0].Object)), 0, 0.01f);
    }

    [Fact]
    public void Spins_won_with_a_star_of_the_first_reel_are_told_of()
    {
        PlayerScore.forceNoExp = true;
        Enter("ReelsOne");
        var (engine, round) = (SlotsEngine.Instance, FreeSpinUI.Instance!);
        engine.debugForceFixed = true;
        // Stop 12 on three reels wins the round. The next spins use it on two reels and then on
        // one, so the count runs to 2 and then to 2 + 1 = 3, which adds spins.
        engine.debugReelStops = [12, 12, 12, 0, 0];
        ReelsManager.Instance!.SpinButtonPressed();
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserToStartFreespins && !engine.HasState(SlotsEngine.State.OVERLAY));

        engine.debugReelStops = [12, 12, 0, 0, 0];
        round.StartFreeSpin();
        WaitUntil(() => engine.machine.accumulatedFreespinSymbols == 2);
        // The round goes on by itself, so the stops are changed as soon as the first spin's stars
        // are counted, in time for the next spin.
        engine.debugReelStops = [12, 0, 0, 0, 0];
        WaitUntil(() => engine.machine.accumulatedFreespinSymbols == 3);
        WaitUntil(() => round.additionalSpinsMessage!.messageLabel.text == "+2");
    }

    [Fact]
    public void The_bonus_symbols_that_stay_in_a_replayed_round_are_seen_before_it_begins()
    {
        PlayerScore.forceNoExp = true;
        Enter("Dynamite");
        var (machine, reels) = (SlotMachine.Current, ReelsManager.Instance!);
        machine.ForceFeature("free-spins");
        reels.SpinButtonPressed();
        WaitUntil(() => FreeSpinUI.Instance!.status == FreeSpinStatus.WaitingForUserToStartFreespins);

        // The locks are emptied first, so that those found below come from the retry and not from
        // the round before.
        Array.Clear(machine.symbolsLocked);
        machine.RetryFreespins();
        reels.ClearUIForRespin();
        var held = ReelsManager.CellsOf(machine.symbolsLocked).ToList();
        // Assert.All passes on an empty list, so there have to be held cells for the next check to
        // count.
        Assert.NotEmpty(held);
        Assert.All(held, cell => Assert.Equal(SlotMachine.SYMBOL_FREESPIN, reels.GetSymbolObject(cell.column, cell.row).sprite.sprite));
    }

    [Fact]
    public void What_still_goes_on_at_the_reels_does_not_read_the_smaller_board_of_the_next_machine()
    {
        Enter("Stacked");
        // A box on reel 4 goes on with its effect, and that reel doesn't exist on the three reels
        // of the next machine.
        WinBoxes.Instance!.AddWinBox(4, 0, 1, Color.White, playFullEffect: true, -1, cycleWithOthers: true, preHighlight: false);
        InGameLoadLevel.LoadNewMachineFromMachine("RizOdodorav");
        WaitUntil(() => SlotMachine.Current.numberOfReels == 3);
        // Pins the moment between two machines: the new one is current with three reels while the
        // scene still has the five of the old one.
        Assert.Equal((3, 5), (SlotMachine.Current.numberOfReels, ReelsManager.Instance!.reels.Length));
        // Makes those who listen at the old reels act now, when reading the new machine's board
        // with an old index would end in an error.
        NotificationCenter.Post("OnAutoSpinEnd");
        Assert.DoesNotContain(Log.Lines, line => line.Kind > LogKind.Warning);
    }

    [Theory]
    [InlineData("Stacked", "PLAYING 30 LINES")]
    [InlineData("TwinGem", "PLAYING 1 LINE")]
    [InlineData("MistForest", "PLAYING 144 WAYS")]
    [InlineData("Zeve5", "CLUSTERS PAY")]
    [InlineData("ReraZadir", "UP TO 118 LINES")]
    public void Bet_tip_and_pay_table_button_name_no_lines_that_are_not_played(string level, string text)
    {
        Enter(level);
        var tip = Find.One<UIChangeBetTipInfo>()!.xlinesLabel;
        tip.Refresh();
        Assert.Equal(text, tip.label.text);
        // The button uses the same words without the leading PLAYING, and more may follow them.
        // Texts without that word, such as CLUSTERS PAY, are compared whole.
        Assert.StartsWith(text.Replace("PLAYING ", ""), Find.One<PaytableButton>()!.linesLabel.text);
    }
}
