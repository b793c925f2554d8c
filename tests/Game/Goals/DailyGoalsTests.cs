/*
 * Draws, stores and claims the daily goals, and checks which goals a player may be given. GoalDraw
 * picks single goals from a pool, GoalDay holds a day's goals and puts them in play one after
 * another, and DailyGoalsManager, GoalClaim and the popup carry a finished goal to its reward. A
 * goal in play has a task in ChallengeTracker, which is how tests complete it. Since draws are
 * random, tests repeat them many times or use a pool with one likely result.
 */
namespace Brightwin.Tests;

public sealed class DailyGoalsTests : IDisposable
{
    const string Key = "dg_dailyGoals_data2";

    readonly TestGame game = new(variant: GameVariant.Shipped);

    /// <summary>
    /// Level 8 is past the fixed first set that a player of level 6 gets; tests that need that set
    /// lower the level themselves.
    /// </summary>
    public DailyGoalsTests() => game.Player.level = 8;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("03:59:59", 0)]
    [InlineData("04:00:00", 1)]
    [InlineData("23:30:00", 1)]
    public void A_day_ends_at_the_next_four_o_clock(string time, int days)
    {
        // The limit belongs to the new day: 04:00:00 already gives four o'clock on the next date,
        // one second earlier still the same date.
        var today = new DateTime(2026, 3, 2);
        Assert.Equal(today.AddDays(days).AddHours(4), GoalDay.GetNext4am(today + TimeSpan.Parse(time)));
    }

    [Fact]
    public void A_beginner_draws_the_first_set()
    {
        game.Player.level = 6;
        Assert.Equal(["goal_spin_num_times", "goal_spin_num_times_on_machine", "goal_big_win_above_num"], NewDay().currentGoals.Select(goal => goal.identifier));
    }

    [Fact]
    public void No_goal_asks_for_what_is_out_of_reach_and_only_the_one_in_play_counts()
    {
        game.Player.email = "a@b.example";
        var (day, met) = (NewDay(), new List<int>());

        for (var round = 0; round < 60; round++, day.setUpTasks())
        {
            // MoveOn puts the next goal in play, and GoalInPlay is null after the last one, which
            // ends the round. setUpTasks then draws a fresh day.
            for (; day.GoalInPlay is { } goal; day.MoveOn())
            {
                Assert.False(goal.identifier is "goal_subscribe_by_email" or "daily_goals_join_a_club");
                Assert.InRange(goal.Task!.param, 0, game.Player.credits);
                // A later goal has no task yet, so play cannot bring it forward before its turn.
                Assert.All(day.currentGoals.Where(later => later.tier > goal.tier), later => Assert.Null(later.Task));
                if (goal.NamesMachine) Assert.True(LevelManager.getLevelDefinition(goal.Task.extra, true) is { unlockLevel: <= 8, vipReqLevel: 0, showInLobby: true });
                met.Add(goal.challengeId);
            }
        }

        Assert.Equal(60 * GoalDay.NUM_OF_GOALS, met.Count);
        // By the end the tracker has let go of the task of every goal, so days drawn again and
        // again leave nothing behind in it.
        Assert.All(met, id => Assert.Null(ChallengeTracker.Instance.getChallenge(id)));
    }

    [Fact]
    public void No_goal_names_a_machine_whose_lowest_bet_costs_too_much()
    {
        // At level 100 the machine is unlocked, as the second draw shows, so the credits alone
        // decide whether it is named.
        game.Player.level = 100;
        GoalInfo[] pool = [new("goal_spin_num_times_on_machine", 1, [1], [1])];
        // The pool is drawn from anew at each call, with the credits the player has at that time.
        string[] Drawn() => [.. Enumerable.Range(0, 600).Select(_ => GoalDraw.getRandomGoalForTier(pool, [], true).machine).Distinct()];
        game.Player.credits = 15_000_000;
        Assert.DoesNotContain("PI", Drawn());
        game.Player.credits = 1_000_000_000;
        Assert.Contains("PI", Drawn());
    }

    [Theory]
    [InlineData("goal_earn_num_vip_points", 245_925_283, true)]
    [InlineData("goal_earn_num_vip_points", 245_925_284, false)]
    [InlineData("goal_gain_num_vip_levels", 189_100_942, true)]
    [InlineData("goal_gain_num_vip_levels", 215_349_655, false)]
    public void A_VIP_goal_needs_levels_that_are_left(string kind, int points, bool isOffered)
    {
        game.Player.VipPonts = points;
        // The weight lets the VIP goal win practically every draw it is admitted to, so getting
        // the other goal means that it was ruled out.
        GoalInfo[] pool = [new("goal_level_up_num_times", 5, [1], [1]), new(kind, 5, [2], [1]) { weight = 1_000_000 }];
        Assert.Equal(isOffered, GoalDraw.getRandomGoalForTier(pool, [], true) == pool[1]);
    }

    [Fact]
    public void Staff_sees_the_goals_of_a_pool_in_turn_and_a_goal_can_ask_for_the_next_machine()
    {
        var pool = SlotsGameplayGoalSet.LoadDefinition().FindAll(goal => goal.tier == 9);
        // The pool holds three goals, so turn 3 comes round to the first again.
        Assert.Equal([.. pool, pool[0]], Enumerable.Range(0, 4).Select(turn => GoalDraw.getRandomGoalForTier(pool, [], true, turn)));

        var unlock = GoalDraw.getRandomGoalForTier([new("goal_play_first_locked_machine", 1, [1], [1])], [], true);
        Assert.True(LevelManager.getLevelDefinition(unlock.machine, true)!.unlockLevel > 8);
        var task = ChallengeTracker.Instance.addChallenge(unlock.Kind.Type, "", 1, extra: unlock.machine);
        // The spin is on a machine above the player's level of 8, and one spin there is enough to
        // complete the task.
        ChallengeTracker.Instance.Spun(unlock.machine, SpinType.NORMAL);
        Assert.True(ChallengeTracker.Instance.isChallengeComplete(task));
    }

    [Fact]
    public void A_stored_day_comes_back_and_a_machine_that_has_gone_is_replaced()
    {
        game.Player.level = 6;
        var day = NewDay();
        // At level 6 the second goal of the set is the one that names a machine, so the first has
        // to be finished before the stored name can be exchanged.
        day.GoalInPlay!.completed = true;
        day.MoveOn();
        Prefs.SetString(Key, Prefs.GetString(Key).Replace($"\"{day.GoalInPlay!.machine}\"", "\"Gone\""));

        var read = new GoalDay(SlotsGameplayGoalSet.LoadDefinition());
        Assert.True(read.Load());
        // Load brings the day back as it was stored; Resume comes after it and puts an existing
        // machine in place of the missing one. Reward, expiry and task id have to survive the
        // exchange.
        read.Resume();

        Assert.Equal((day.TotalReward, day.timeExpired, day.GoalInPlay.challengeId), (read.TotalReward, read.timeExpired, read.GoalInPlay!.challengeId));
        Assert.NotNull(LevelManager.getLevelDefinition(read.GoalInPlay.machine, false));
        Assert.Equal(read.GoalInPlay.machine, read.GoalInPlay.Task!.extra);
    }

    [Theory]
    [InlineData("{", "[")]
    [InlineData("goal_spin_num_times", "goal_unheard_of")]
    [InlineData("\"dg_timeexpired\":\"", "\"dg_timeexpired\":\"soon")]
    public void A_damaged_day_is_drawn_anew(string text, string damage)
    {
        NewDay();
        Prefs.SetString(Key, Prefs.GetString(Key).Replace(text, damage));

        var read = new GoalDay(SlotsGameplayGoalSet.LoadDefinition());
        // Load reports a day it cannot use by returning false instead of throwing, and the same
        // object can then draw a new one.
        Assert.False(read.Load());
        read.setUpTasks();
        Assert.Equal([1, 2, 3], read.currentGoals.Select(goal => goal.tier));
    }

    [Fact]
    public void The_servers_data_does_not_begin_the_day_again_and_videos_have_their_limit()
    {
        NotificationCenter.Post("OnLevelUp");
        game.RunUntil(() => DailyGoalsManager.Instance is { Day: not null } && BonusVideoController.VideoReady, "goals and a video");
        var goals = DailyGoalsManager.Instance;

        for (var doubled = 0; doubled < 3; doubled++)
        {
            ChallengeTracker.Instance.CompleteChallenge(goals.Day!.GoalInPlay!.challengeId);
            GoalClaim.Current.Open(goals.Day);
            // A video needs a connection, so eligibility has to change with it while the claim
            // stays open.
            Network.IsReachable = false;
            Assert.False(goals.IsEligibleForVideo);
            Network.IsReachable = true;
            Assert.True(goals.IsEligibleForVideo);
            GoalClaim.Current.isVideoWatched = true;
            goals.CollectReward();
            Assert.Equal(StoredText.Of(game.Player.credits), App.Tracker.Trackers[0].Stash[0].properties["credits"]);
            // Server data arrives after each reward. If it began the day again, the tier checked
            // after the loop would not have reached SILVER.
            NotificationCenter.Post(News.TrustingServerData);
        }

        ChallengeTracker.Instance.CompleteChallenge(goals.Day!.GoalInPlay!.challengeId);
        // Three rewards have been doubled by now, so this claim is refused a video although the
        // network is reachable.
        GoalClaim.Current.Open(goals.Day);
        Assert.Equal((DailyGoalTier.SILVER, false), (goals.Day.CurrentTier, goals.IsEligibleForVideo));
    }

    [Fact]
    public void A_clip_of_the_window_can_keep_taps_out_until_the_window_closes()
    {
        game.InLobby();
        var goals = DailyGoalsManager.Instance;
        goals.RefreshDailyGoals();
        ChallengeTracker.Instance.CompleteChallenge(goals.Day!.GoalInPlay!.challengeId);
        DailyGoalsPopup.Show();
        game.RunUntil(() => Find.One<DailyGoalsPopup>() is not null, "the window");
        var window = Find.One<DailyGoalsPopup>()!;

        window.LockAllButtons(true);
        // Neither tap may get through: the window keeps running, and the locked tab does not even
        // show its tooltip.
        game.Click("collectButton");
        game.Click("tabs2");
        Assert.Equal((true, false, false), (window.Running, window.CloseButton.Active, window.tabs[2].LockedTooltip.Active));

        // Switching the object off and on lifts the lock, so that the same tap on collectButton
        // now closes the window.
        window.Object.SetActive(false);
        window.Object.SetActive(true);
        Assert.True(window.CloseButton.Active);
        game.Click("collectButton");
        Assert.False(window.Running);
    }

    [Fact]
    public void A_goal_leaves_a_machine_that_has_closed_as_soon_as_the_player_reads_it()
    {
        game.InLobby();
        var goals = DailyGoalsManager.Instance;
        goals.QAHACKNextGoals("goal_spin_num_times_on_machine");
        var goal = goals.Day!.GoalInPlay!;
        var closed = LevelManager.getLevelDefinition(goal.machine, true)!;
        // The definition is changed in place, which works because the goals read the same object.
        // 50 is above the player's level of 8, so the machine is out of reach at once.
        closed.unlockLevel = 50;
        DailyGoalsPopup.Show();
        game.RunUntil(() => Find.One<DailyGoalsPopup>() is not null, "the window");
        Assert.NotEqual(closed.levelName, goal.machine);
        // Goal and task have to change together, or spins on the machine shown would not count.
        Assert.Equal(goal.machine, goal.Task!.extra);

        // and also while he does
        var next = LevelManager.getLevelDefinition(goal.machine, true)!;
        next.unlockLevel = 50;
        // The window is already open here, so the goal has to move on without being opened again,
        // and the label of its row has to follow.
        game.RunUntil(() => goal.machine != next.levelName, "another machine");
        Assert.Equal(SlotsDailyGoalsHelper.getButtonLocalization(goal), Find.One<DailyGoalsPopup>()!.rows[goals.Day.currentGoals.IndexOf(goal)].buttonLabel.text);
    }

    static GoalDay NewDay()
    {
        var day = new GoalDay(SlotsGameplayGoalSet.LoadDefinition());
        day.setUpTasks();
        return day;
    }
}

/// <summary>
/// Checks goals against machines that the adventure or a club controls, using the club set-up that
/// LeagueDesk provides.
/// </summary>
public sealed class GoalMachineTests : LeagueDesk
{
    [Fact]
    public void No_goal_names_a_machine_that_the_adventure_or_a_club_keeps_shut()
    {
        game.Player.level = 200;
        // Until the club machines are known, the check for exclusive ones at the end would pass
        // without testing anything.
        game.RunUntil(() => LeagueExclusiveMachinesManager.IsMachineLeagueExclusive("WildRiver"), "the club machines");
        var pool = SlotsGameplayGoalSet.LoadDefinition().FindAll(goal => goal.NamesMachine);
        var named = Enumerable.Range(0, 2000).Select(_ => GoalDraw.getRandomGoalForTier(pool, [], true).machine).ToHashSet();

        // MountainInn is the one machine of the adventure's list that goals may name, and in 2000
        // draws it has to turn up.
        Assert.Equal(["MountainInn"], named.Intersect(AdventureChallengeSet.machineList));
        Assert.DoesNotContain(named, LeagueExclusiveMachinesManager.IsMachineLeagueExclusive);
    }

    [Fact]
    public void A_goal_keeps_its_machine_when_the_players_club_has_an_event_there()
    {
        Join();
        Receive("{'events':[{'machine':'Knight','level':1}]}");
        // Makes sure the event has taken effect; otherwise the goal would keep Knight for want of
        // any reason to change it.
        Assert.True(LeaguesManager.IsLeagueEventActiveForMachine("Knight"));
        var goal = SlotsGameplayGoalSet.LoadDefinition().Find(one => one.NamesMachine && one.Kind.Type != ChallengeType.UnlockAndPlayAMachine)!;
        goal.machine = "Knight";
        GoalDraw.CheckValidParametersForGoal(goal);
        Assert.Equal("Knight", goal.machine);
    }
}
