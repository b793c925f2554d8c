/*
 * Plays the free-time bonus through its manager in a running lobby game and checks the states it
 * passes through. A test puts Mode into a starting state, lets PreSpinStart begin or continue the
 * run, moves game time on with Run or WaitFor, and reads Mode again. A spin has to come before the
 * waits because it is what sets the clock going. The player begins with 600 credits, so a balance
 * of 600 at the end shows that the spins cost nothing.
 */
using static Brightwin.FreeTimeState;

namespace Brightwin.Tests;

public sealed class FreeTimeTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    static FreeTimeBonusManager Manager => FreeTimeBonusManager.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_run_that_was_granted_twice_ends_in_the_state_before_the_first_grant()
    {
        (Manager.Mode.currentState, Manager.Mode.retriggerSpinsCount) = (READY_LOCKED, 37);
        // The second grant comes while the first is still running. Its 2 ends the run within the
        // wait of 3, which the first grant's 30 would overrun.
        Manager.SetFreeTimeReady(30, 0.001m);
        Manager.PreSpinStart(SlotsEngine.Instance);
        Manager.SetFreeTimeReady(2, 0.001m);
        Manager.PreSpinStart(SlotsEngine.Instance);

        game.WaitFor("OnFreeTimeEnded", 3);
        // Mode must then hold READY_LOCKED and 37 again, not the state that the first grant left.
        // The repeated call checks that the way back is not taken twice.
        Manager.SetRetriggerExpireTime();
        Manager.SetRetriggerExpireTime();

        Assert.Equal((READY_LOCKED, 37, 600m), (Manager.Mode.currentState, Manager.Mode.retriggerSpinsCount, game.Player.credits));
    }

    [Fact]
    public void The_adventure_has_a_clock_of_its_own()
    {
        Manager.Mode.currentState = READY;
        Manager.PreSpinStart(SlotsEngine.Instance);

        // Until the flag is cleared, the grant and the spin belong to the adventure. Its run of 5
        // ends within the wait of 6, while the ordinary run must still show its full 60.
        Manager.IsAdventureMode = true;
        Manager.SetFreeTimeReady(5, 0.001m);
        Manager.PreSpinStart(SlotsEngine.Instance);
        game.WaitFor("OnFreeTimeEnded", 6);
        Manager.IsAdventureMode = false;

        Assert.Equal((READY_RUNNING, 60), (Manager.Mode.currentState, Manager.Mode.TimeLeft));
    }

    [Fact]
    public void A_run_that_a_round_has_paused_goes_on_with_the_next_spin_after_the_scene_has_changed()
    {
        Manager.Mode.currentState = READY;
        Manager.PreSpinStart(SlotsEngine.Instance);
        NotificationCenter.Post("OnFreeSpinsStart");
        // 70 is longer than the run's 60, so a clock that went on during the free spins would have
        // ended the run here.
        game.Run(70);
        Assert.Equal(PAUSED, Manager.Mode.currentState);

        KSGWrapper.LoadLevel("Generic_MainMenu");
        game.Run(70);
        Assert.Equal((READY_RUNNING, 60), (Manager.Mode.currentState, Manager.Mode.TimeLeft));

        // The run has stood at 60 since the scene changed. This spin sets it going again, and 61
        // leaves just enough room for the 60 to pass.
        Manager.PreSpinStart(SlotsEngine.Instance);
        game.WaitFor("OnFreeTimeEnded", 61);
    }

    [Fact]
    public void A_run_whose_time_is_up_gives_no_further_spin_to_auto_spin_that_has_waited_with_it()
    {
        Manager.Mode.currentState = READY;
        Manager.PreSpinStart(SlotsEngine.Instance);

        // With no time left, the next request turns the run to COLLECT instead of spinning: the
        // count stays at 1 from the first spin and no credits are taken.
        Manager.Mode.secondsLeft = 0;
        Manager.PreSpinStart(SlotsEngine.Instance);

        Assert.Equal((COLLECT, 1, 600m), (Manager.Mode.currentState, Manager.Mode.freeTimeSpinsCount, game.Player.credits));
    }

    [Fact]
    public void A_cheap_spin_earns_no_run_and_the_chance_ends_with_its_time()
    {
        Manager.Mode.currentState = COLLECT;
        Manager.SetRetriggerExpireTime();

        // The spin is paid for, yet the count towards a new run stays at 0 because the bet is too
        // low.
        Manager.PreSpinStart(SlotsEngine.Instance);
        Assert.True(game.Player.credits < 600);
        Assert.Equal((READY_LOCKED, 0), (FreeTimeBonusManager.GetCurrentState(), Manager.Mode.retriggerSpinsCount));

        Manager.Mode.retriggerExpireTime = DateTimeCheat.UtcNow.AddSeconds(-1);
        Assert.Equal(UNAVAILABLE, FreeTimeBonusManager.GetCurrentState());
    }

    [Fact]
    public void A_chance_keeps_its_time_when_the_server_shortens_the_next_ones()
    {
        Manager.Mode.currentState = COLLECT;
        Manager.SetRetriggerExpireTime();
        Prefs.SetString("free_time", """{"free_time":{"window_retrigger_time":600}}""");

        NotificationCenter.Post("OnDataReady");

        // The chance opened with 40 minutes, which is 2400 seconds. Working it out again from the
        // new 600 would leave 600 at most.
        Assert.InRange(Manager.currentRetriggerTimeRemaining.TotalSeconds, 2390, 2400);
    }

    [Fact]
    public void The_knobs_may_switch_it_off_or_name_the_days_the_wrong_way_round()
    {
        Manager.Mode.currentState = READY;
        Prefs.SetString("free_time", """{"free_time":{"length":0,"inactive_days_min":9,"inactive_days_max":7}}""");

        NotificationCenter.Post("OnDataReady");

        Assert.False(FreeTimeBonusManager.IsAvailableCanBeShownAndReady);
        // The bounds 9 and 7 are put in order and both belong to the range. If the draws are even,
        // 200 of them practically cannot miss one of three values.
        Assert.Equal([7, 8, 9], Enumerable.Range(0, 200).Select(_ => FreeTimeBonusEconomy.Current.RandomDaysToAdd()).Distinct().Order());
    }

    [Fact]
    public void A_run_loses_no_time_while_the_server_has_switched_it_off()
    {
        Manager.Mode.currentState = READY;
        Manager.PreSpinStart(SlotsEngine.Instance);
        Prefs.SetString("free_time", """{"free_time":{"length":0}}""");

        NotificationCenter.Post("OnDataReady");
        game.Run(70);

        Assert.Equal((READY_RUNNING, 60), (Manager.Mode.currentState, Manager.Mode.TimeLeft));
    }

    [Fact]
    public void The_open_popup_follows_what_staff_or_the_server_change()
    {
        Manager.SetFreeTimeReadyLocked();
        FreeTimeBonusPopup.Show();
        game.Run(1);
        var popup = Find.One<FreeTimeBonusPopup>()!;

        Manager.SetRetriggerAlmostFinish();
        game.Run(1);
        // The popup was opened before the change, so it has to pick it up by itself while the game
        // runs.
        Assert.Equal("249/250", popup.spinsRemainingText.text);

        Manager.SetFreeTimeReady();
        game.Run(1);
        Assert.True(popup.readyGroup.ActiveSelf);

        Manager.SetFreeTimeReadyLocked();
        game.Run(1);
        Assert.Equal((false, "0/250"), (popup.readyGroup.ActiveSelf, popup.spinsRemainingText.text));
    }

    [Fact]
    public void Only_a_run_that_has_won_something_is_celebrated()
    {
        Manager.Mode.currentState = COLLECT;
        FreeTimeBonusPopup.Show();
        game.Run(1);
        var popup = Find.One<FreeTimeBonusPopup>()!;
        Assert.Equal((false, "CONTINUE"), (popup.celebration.ActiveSelf, popup.collectButtonText.text));

        // The state stays COLLECT; going from 0 to 5 in winnings is all that turns CONTINUE into
        // COLLECT.
        Manager.Mode.currentFreeWinnings = 5;
        game.Run(1);
        Assert.Equal((true, "COLLECT"), (popup.celebration.ActiveSelf, popup.collectButtonText.text));
    }
}
