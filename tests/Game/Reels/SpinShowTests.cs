/*
 * Plays whole spins on a machine with three reels and checks what the player would notice: the
 * order of the steps, the credits, stops by hand, held cells, lit boxes and respins. A test sets
 * up a ReelsShow, presses for a known board, runs frames until a state or notification comes, and
 * then reads the posts, their times and the machine. The player starts with 1000 credits and bets
 * 1. Notifications count reels from 1, while the arrays of reels and cells start at 0. Changes to
 * a drawn result are made right after the press, before frames run.
 */
namespace Brightwin.Tests;

using static ReelsManager.SpinState;

public class SpinShowTests
{
    [Fact]
    public void A_spin_runs_through_its_steps_in_order()
    {
        using var show = new ReelsShow();
        var states = new List<ReelsManager.SpinState>();
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            // The notification may come more than once for a state, so only a change from the last
            // one noted is added.
            if (post.name == "OnSpinStateChanged" && (states.Count == 0 || states[^1] != show.Reels.spinState)) states.Add(show.Reels.spinState);
        };
        show.Press(0, 0, 0);
        show.RunToRest();
        // The win is told up to two seconds after the spin has ended, which can be later than the
        // reels' rest.
        show.Run(2);

        string[] steps = ["OnSlotsEngine_SpinStarted", "OnSpinStarted", "OnEngineReelStopping1", "OnEngineReelStopping2", "OnEngineReelStopping3",
            "OnSlotsEngine_Postspin", "OnSlotsEngine_SpinEnded", "OnSpinEnded", "OnPlayerWin"];
        // Other notifications are left out, but a repeated step would stay in the list and fail
        // the comparison.
        Assert.Equal(steps, show.Posts.Where(steps.Contains));
        Assert.Equal([Windup, Spin, EndOfSpin, Idle], states);
        // The bet takes 1 and the board 0, 0, 0 pays 10: 1000 - 1 + 10.
        Assert.Equal(1009, App.Player.credits);
        Assert.True(show.Toasts.CanShowToasts);
    }

    [Fact]
    public void What_flies_from_the_last_reel_is_on_its_way_when_the_end_of_the_spin_begins()
    {
        using var show = new ReelsShow();
        var handler = (TumbleDeletedReelsHandler)show.Reels.currentmachineReelsHandler;
        var settled = 0;
        // Notes the count at the moment when the animations after the spin begin. A later look
        // would also find 3 if the last reel had settled too late.
        show.Reels.onPostspinAnims.Add(() => settled = handler.ReelsSettled);
        show.Press(2, 3, 2);
        show.RunToRest();
        Assert.Equal(3, settled);
    }

    [Fact]
    public void A_notice_that_comes_as_the_reels_stop_waits_until_their_win_is_told()
    {
        using var show = new ReelsShow();
        show.Press(0, 0, 0);
        show.RunUntil(() => show.Reels.spinState == EndOfSpin);
        var hasTurn = false;
        // The question whether the notice still holds serves as a probe: it is asked when the
        // notice gets its turn, notes that, and answers no, so that the notice is dropped.
        ToastNotificationManager.Tell("news", stillHolds: () => !(hasTurn = true));
        show.RunUntil(() => hasTurn);
        Assert.Equal((1, false), (show.Count("OnPlayerWin"), WinTelling.IsOn));
    }

    [Fact]
    public void A_stop_during_the_wind_up_waits_for_its_end_and_pays_once()
    {
        using var show = new ReelsShow();
        show.Press(4, 4, 4);
        show.Run(0.2f);
        show.Reels.SpinButtonPressed();
        // The press is taken in while the reels still wind up, but the spin isn't cancelled yet.
        Assert.Equal((Windup, 0), (show.Reels.spinState, show.Count("OnSpinCancelled")));

        show.RunUntil(() => show.Reels.spinCancelled);
        Assert.Equal(0, show.Reels.ReelsWindingUp);
        // Once the spin is cancelled, an effect that would stay for another 5 seconds must vanish
        // as soon as it arrives.
        var arrival = new SceneObject("flyer").Add<DestinationReachedEffect>();
        (arrival.immediatelyDisableOnReached, arrival.delayDisable) = (arrival.Object, 5);
        arrival.DestinationReached();
        Assert.False(arrival.Object.Active);
        // A second press on a spin that is already cancelled must not cancel or pay it again,
        // hence the counts of 1 below.
        show.Reels.SpinButtonPressed();
        show.RunToRest();

        // Three "bo" bring 10 free spins; 20 would mean that the stop had paid twice.
        Assert.Equal((1, 1, 10), (show.Count("OnSpinCancelled"), show.Count("OnSlotsEngine_Postspin"), SlotMachine.Current.GetTokenCount(SpinType.FREESPIN)));
        for (var reel = 0; reel < 3; reel++) Assert.Equal("bo", show.Reels.reels[reel].GetSymbolName(0));
    }

    [Fact]
    public void Nudged_reels_take_no_stop_and_pay_once()
    {
        // These settings are made before the reels are built, so the manager finds a machine that
        // is already nudging.
        using var show = new ReelsShow(machine =>
        {
            machine.nudging = true;
            machine.reelNudgeSteps = [1, 2, 1];
            (machine.stops[0], machine.stops[1], machine.stops[2]) = (1, 0, 1);
        });
        // Without stops the forced board is switched off, and the machine goes its own way.
        show.Press();
        show.RunUntil(() => show.Reels.spinState == Nudging);
        show.Reels.SpinButtonPressed();
        show.RunToRest();
        // Nudged reels post no stopping at all, so the last count is 0 although the spin is paid
        // once.
        Assert.Equal((0, 1, 0), (show.Count("OnSpinCancelled"), show.Count("OnSlotsEngine_Postspin"), show.Count("OnEngineReelStopping1")));
    }

    [Fact]
    public void A_jackpot_symbol_on_a_held_cell_comes_into_sight_with_its_reels_stop()
    {
        using var show = new ReelsShow(_ => WinsDesk.Build());
        show.Press(0, 0, 0);
        show.RunToRest();
        var machine = SlotMachine.Current;
        var held = machine.GetSymbol(1, 0);
        machine.symbolsLocked[1, 0] = true;
        show.Press(1, 1, 1);
        // Set after the press, so that the draw for this spin doesn't overwrite it. The box on top
        // must go on showing the old symbol until its own reel stops.
        machine.SetSymbol(1, 0, SlotMachine.SYMBOL_JACKPOT_STD);

        var top = WinBoxes.Instance!.GetWinBoxHighlighter(1, 0)!.GetTopReelSymbol().sprite;
        // The first spin has already posted each stop once, so the second post is the one to wait
        // for. Reel 1 has stopped then, but the held cell belongs to reel 2.
        show.RunUntil(() => show.Count("OnEngineReelStopping1") > 1);
        Assert.Equal(held, top.sprite);
        show.RunUntil(() => show.Count("OnEngineReelStopping2") > 1);
        Assert.Equal(SlotMachine.SYMBOL_JACKPOT_STD, top.sprite);
    }

    [Fact]
    public void Nobody_waits_for_a_reel_whose_cells_are_all_held()
    {
        using var show = new ReelsShow(_ => WinsDesk.Build());
        show.Press(0, 0, 0);
        show.RunToRest();
        // The machine shows one row, so this single cell holds the whole middle reel.
        SlotMachine.Current.symbolsLocked[1, 0] = true;
        show.Posts.Clear();

        show.Press(1, 1, 1);
        show.RunUntil(() => show.Count("OnEngineReelStopping1") == 1);
        // The held reel reports its stop together with the one before it, while the third is still
        // turning.
        Assert.Equal((1, 0), (show.Count("OnEngineReelStopping2"), show.Count("OnEngineReelStopping3")));
        show.RunToRest();
        Assert.Equal(1, show.Count("OnEngineReelStopping3"));
    }

    [Fact]
    public void What_might_have_won_goes_dark_beside_the_symbols_that_have()
    {
        using var show = new ReelsShow(_ => WinsDesk.Build());
        show.Press(4, 4, 2);
        // The first reel has a scatter win, and the other two only might have won.
        SlotMachine.Current.scatterWinningSymbols[0, 0] = SlotMachine.Current.excitedSymbols[1, 0] = SlotMachine.Current.excitedSymbols[2, 0] = true;
        // on a line, which is told later
        SlotMachine.Current.slotWinningSymbols[2, 0] = true;
        bool IsLit(int reel) => WinBoxes.Instance!.IsWinboxShowing(reel, 0);
        show.RunUntil(() => IsLit(1) && IsLit(2));
        // As soon as the scatter win lights up, the boxes that were only hopeful go out, even that
        // of reel 2, whose line win has its turn later.
        show.RunUntil(() => IsLit(0));
        Assert.Equal([false, false], [IsLit(1), IsLit(2)]);
    }

    [Fact]
    public void What_might_have_won_goes_dark_beside_a_win_that_only_the_machine_knows()
    {
        using var show = new ReelsShow(_ => WinsDesk.Build());
        show.Press(4, 4, 2);
        SlotMachine.Current.excitedSymbols[0, 0] = SlotMachine.Current.excitedSymbols[1, 0] = true;
        bool IsLit(int reel) => WinBoxes.Instance!.IsWinboxShowing(reel, 0);
        show.RunUntil(() => IsLit(1));
        // Adds wins on reels 0 and 2 straight to the cycler, without marking them in the machine's
        // own tables of winning symbols. Reel 0 was hopeful and stays lit as a winner, reel 1 was
        // hopeful only and goes dark.
        for (var win = 0; win < 2; win++) ReelWinCycler.Instance!.AddWinProperty([new(2 * win, 0)], Color.White, cyclWithOthers: false, "", 0, true);
        Assert.Equal([true, false, true], [IsLit(0), IsLit(1), IsLit(2)]);
    }

    [Fact]
    public void Symbols_that_win_by_their_number_keep_the_colour_of_their_kind_beside_each_other_and_beside_lines()
    {
        using var show = new ReelsShow(_ => WinsDesk.Build());
        show.Press(4, 4, 2);
        WinBoxes.Instance!.showAllWinLinesOnWin = true;
        Color[] colors = [new(1, 0, 0), new(0, 0, 1), new(0, 1, 0)];
        // Only the third win takes turns with others, as a line does. None of the three may paint
        // over the colours of the rest.
        for (var win = 0; win < 3; win++) ReelWinCycler.Instance!.AddWinProperty([new(win, 0)], colors[win], cyclWithOthers: win == 2, "", 0, true);
        Assert.Equal(colors, new[] { 0, 1, 2 }.Select(reel => WinBoxes.Instance.GetWinBoxHighlighter(reel, 0)!.color));
    }

    [Fact]
    public void Locked_reels_neither_turn_nor_hold_up_the_spin()
    {
        using var show = new ReelsShow();
        SlotMachine.Current.reelsLocked = [true, false, true];
        show.Press();
        show.RunToRest();
        // Only the middle reel is free, so its stop is the only one posted.
        Assert.Equal(["OnEngineReelStopping2"], show.Posts.Where(post => post.StartsWith("OnEngineReelStopping")));

        // With no reel left to stop, the spin must still come to its end, which makes the second
        // OnSpinEnded.
        SlotMachine.Current.reelsLocked = [true, true, true];
        show.Press();
        show.RunToRest();
        Assert.Equal(2, show.Count("OnSpinEnded"));
    }

    [Theory]
    [InlineData(nameof(MachineReelsHandler.DoWindUpSpecialAnimations))]
    [InlineData(nameof(MachineReelsHandler.OnSpinStart))]
    [InlineData(nameof(MachineReelsHandler.PostspinAnimsAfterTallySymbols))]
    [InlineData(nameof(MachineReelsHandler.OnSpinEndedBeforeWinLine))]
    public void A_machine_that_fails_on_the_way_can_still_be_played(string step)
    {
        using var show = new ReelsShow();
        ((TumbleDeletedReelsHandler)show.Reels.currentmachineReelsHandler).Fails = step;
        // The handler goes on failing, so the second round shows that a failed spin leaves nothing
        // behind that blocks the next. Each brings 10 for a bet of 1: 1009, then 1018.
        for (var spin = 1; spin <= 2; spin++)
        {
            show.Press(0, 0, 0);
            show.RunToRest();
            Assert.Equal(1000 + 9 * spin, App.Player.credits);
        }
    }

    [Fact]
    public void Auto_spins_follow_each_other_and_cannot_be_stopped()
    {
        using var show = new ReelsShow();
        (show.Engine.debugForceFixed, show.Engine.debugReelStops) = (true, [2, 3, 2]);
        // Auto spins start from this button and not through Press, so the board has been fixed on
        // the engine directly.
        show.Engine.PlayerToggleAutospinButton(true);
        for (var spin = 1; spin <= 3; spin++)
        {
            show.RunUntil(() => show.Reels.spinState == Spin);
            show.Reels.SpinButtonPressed();
            show.RunUntil(() => show.Count("OnSpinEnded") == spin);
        }
        show.Engine.PlayerToggleAutospinButton(false);
        show.RunToRest();
        // The board 2, 3, 2 wins nothing, so 997 means exactly three bets.
        Assert.Equal((0, 997m), (show.Count("OnSpinCancelled"), App.Player.credits));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_paid_spin_of_the_last_visit_is_played_once_whoever_presses(bool player)
    {
        // The token is there before the reels are built, like a spin that was paid but not played.
        using var show = new ReelsShow(machine => machine.InsertToken(SpinType.NORMAL, 1, 1));
        if (player) show.Press(0, 0, 0);
        show.RunUntil(() => show.Count("OnSpinEnded") == 1);
        // Gives a wrong second spin the time to show itself.
        show.Run(2);
        Assert.Equal((1, 0), (show.Count("OnSlotsEngine_SpinStarted"), show.Count("OnSpinCancelled")));
        // The bet was paid earlier, so the credits can't fall below 1000. Without a press the
        // board is random and may win.
        Assert.True(App.Player.credits >= 1000);
    }

    [Theory]
    [InlineData(false, 3, 3)]
    [InlineData(true, 1, 0)]
    public void Respins_wait_for_each_win_and_for_who_is_in_a_hurry_a_second_for_the_first(bool hurry, double first, double later)
    {
        using var show = new ReelsShow();
        show.Reels.respinWaitTime = 3;
        show.Reels.onPostspinAnims.Add(() =>
        {
            // Only the first spin grants the two respins; without this check each respin would
            // grant more.
            if (show.Count("OnSlotsEngine_Postspin") == 1) SlotMachine.Current.InsertToken(SpinType.RESPIN, 1, 2);
        });

        show.Press(0, 0, 0);
        // Looks at the two spins that have a respin after them. The third and last has nothing to
        // wait for.
        for (var spin = 1; spin <= 2; spin++)
        {
            show.RunUntil(() => show.Reels.spinState == Spin);
            if (hurry) show.Reels.SpinButtonPressed();
            show.RunUntil(() => show.Count("OnSpinEnded") == spin);
            var least = spin == 1 ? first : later;
            Assert.InRange(show.Between("OnSlotsEngine_SpinEnded", "OnSpinEnded"), least, least + 0.8);
        }

        show.RunToRest();
        // One bet and three wins of 10, as respins are free: 1000 - 1 + 30.
        Assert.Equal((SpinType.RESPIN, 1029m, true), (SlotMachine.Current.spinType, App.Player.credits, show.Toasts.CanShowToasts));
    }

    [Fact]
    public void A_win_is_announced_later_unless_the_player_has_stopped_the_reels()
    {
        using var show = new ReelsShow();
        show.Press(0, 0, 0);
        show.RunUntil(() => show.Count("OnPlayerWin") == 1);
        Assert.InRange(show.Between("OnSlotsEngine_SpinEnded", "OnPlayerWin"), 1.5, 2);

        show.RunToRest();
        show.Press(0, 0, 0);
        show.RunUntil(() => show.Reels.spinState == Spin);
        show.Reels.SpinButtonPressed();
        show.RunUntil(() => show.Count("OnPlayerWin") == 2);
        // Times keeps the last post of each name, so this measures the second spin alone.
        Assert.InRange(show.Between("OnSlotsEngine_SpinEnded", "OnPlayerWin"), 0, 0.5);
    }

    [Fact]
    public void Directions_go_round_and_the_second_pattern_comes_first()
    {
        using var show = new ReelsShow();
        show.Reels.spinDirectionsNormal = [new(), new() { pattern = [1, -1, 1] }];
        // The list is gone through from its second entry and then round again: the pattern, the
        // empty one, the pattern.
        Assert.Equal([(1, -1), (1, 1), (1, -1)], new[] { Ways(), Ways(), Ways() });

        (int, int) Ways()
        {
            show.Press(2, 3, 2);
            show.RunUntil(() => show.Reels.spinState == Spin);
            var before = show.Reels.reels.Select(reel => reel.motionBlurRoot.LocalRotation.X).ToArray();
            show.World.Step();
            // The direction is the sign of the turn within one frame: 1 where the angle about X
            // gets smaller, -1 where it grows.
            var ways = show.Reels.reels.Select((reel, i) => Math.Sign(before[i] - reel.motionBlurRoot.LocalRotation.X)).ToArray();
            show.RunToRest();
            return (ways[0], ways[1]);
        }
    }

    [Fact]
    public void Symbols_are_counted_over_the_reels_that_have_stopped()
    {
        using var show = new ReelsShow();
        show.Press(0, 1, 0);
        show.RunToRest();
        var handler = show.Reels.currentmachineReelsHandler;
        // The board is 03, 04, 03. The first method counts over that many reels from the left, so
        // none gives 0, two give 1 and three give 2.
        Assert.Equal([0, 1, 1, 2], Enumerable.Range(0, 4).Select(reels => handler.GetNumberOfSymbolInReels(reels, "03")));
        // This one looks at a single reel, counted from 1.
        Assert.Equal([1, 0, 1], Enumerable.Range(1, 3).Select(reel => handler.GetNumberOfSymbolInStoppedReel(reel, "03")));
    }
}
