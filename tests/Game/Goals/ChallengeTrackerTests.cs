/*
 * Registers tasks with ChallengeTracker, reports play to it, and checks the progress and the order
 * in which tasks are posted as complete. Tasks are registered under the name in Done, and the
 * handler that Open attaches puts the id of each post of that name into completed. The list and
 * the folder outlive a single game, so tests can restart in the middle and go on with the same
 * tasks.
 */
using static Brightwin.ChallengeType;

namespace Brightwin.Tests;

public sealed class ChallengeTrackerTests : IDisposable
{
    const string Done = "TestTaskDone";

    readonly TemporaryFolder folder = new();
    readonly List<int> completed = [];
    TestGame game;

    public ChallengeTrackerTests() => game = Open();

    static ChallengeTracker Tracker => ChallengeTracker.Instance;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_task_stops_at_its_target_and_is_posted_once()
    {
        var (spins, same) = (Add(EarnFreeSpins, 3), Add(EarnFreeSpins, 3));
        Tracker.FreeSpinsEarned(1);
        Assert.Empty(completed);
        // 1 + 5 would be 6, but progress stops at the target of 3. Both tasks are posted now, in
        // the order of their registration, and the next call posts nothing more.
        Tracker.FreeSpinsEarned(5);
        Tracker.FreeSpinsEarned(1);
        Assert.Equal([spins, same], completed);
        Assert.Equal(3, Progress(spins));
    }

    [Fact]
    public void Only_a_sticky_task_keeps_its_target()
    {
        var (sticky, loose) = (Add(RecordVIPLevel, 5), Tracker.addChallenge(RecordVIPLevel, Done, 5, sticky: false));
        // The first 5 completes both tasks. The second 5 posts the loose one again, and the 2
        // pulls it down while the sticky one stays at 5.
        foreach (var level in new[] { 5, 5, 2 }) Tracker.VIPLeveledUp(level);
        Assert.Equal([sticky, loose, loose], completed);
        Assert.Equal((5, 2), (Progress(sticky), Progress(loose)));
    }

    [Fact]
    public void Thresholds_and_places_include_their_limit()
    {
        var win = Add(WinAboveAmount, 1, param: 500);
        var (first, second) = (Add(PlaceInTournament, 1, param: 1), Add(PlaceInTournament, 1, param: 2));
        Tracker.Won(499);
        // Second place meets the task with limit 2 but not the one with limit 1, so it is posted
        // before the win of exactly 500.
        Tracker.PlacedInTournament(2);
        Tracker.Won(500);
        Assert.Equal([second, win], completed);
        Assert.Equal(0, Progress(first));
    }

    [Fact]
    public void Spins_count_by_kind_and_by_whole_machine_name()
    {
        var (any, paid, machines) = (Add(Spin, 9), Add(PaidSpins, 9), Add(PlayAnyAmountMachines, 9));
        var here = Tracker.addChallenge(SpinOnMachine, Done, 9, extra: "Casino");
        Tracker.Spun("CasinoDeluxe", SpinType.NORMAL);
        // Casino is also the beginning of CasinoDeluxe, so a search for part of a name would take
        // this machine for one already played and leave the count of machines at 1.
        Tracker.Spun("Casino", SpinType.FREESPIN);
        Tracker.Spun("CasinoDeluxe", SpinType.NORMAL);
        Assert.Equal((3, 2, 2, 1), (Progress(any), Progress(paid), Progress(machines), Progress(here)));
        Assert.Equal("CasinoDeluxe,Casino,", Tracker.getChallenge(machines)!.extra);
    }

    [Fact]
    public void An_observer_may_change_the_tasks()
    {
        var (first, removed) = (Add(Spin, 1), Add(Spin, 1));
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (post.name != Done) return;
            Tracker.removeChallenge(removed);
            // The new task must not take part in the spin that is being counted: it would complete
            // at once, and its post would add yet another.
            Add(Spin, 1);
        };
        Tracker.Spun("Knight", SpinType.NORMAL);
        Assert.Equal([first], completed);
    }

    [Fact]
    public void What_the_player_has_met_already_completes_after_its_registration()
    {
        Tracker.Won(900);
        Tracker.Won(10);
        game.Player.level = 4;
        int[] met = [Add(HaveAmountCredits, 1, param: 600), Add(RecordPlayerLevel, 4), Add(RecordWinAmount, 900)];
        Add(RecordPlayerLevel, 5);
        // None of these tasks gets a further report, so the tracker has to find out by itself, a
        // moment after the caller has received the id. The win of 900 counts although 10 came
        // later, and level 5 stays open.
        game.Run(1.1f);
        Assert.Equal(met, completed);
    }

    [Fact]
    public void The_streak_counts_each_day_once_and_begins_again_after_a_missed_one()
    {
        var start = game.Player.created_at = game.World.UtcNow;
        var heard = new HeardEvents("retention_d1", "retention_d2", "retention_d3", "retention_d7");
        var row = Add(ReturnDaysInARow, 4);

        // In stretches of 24 hours from the start, these hours lie in days 0, 0, 1, 1, 2, 3 and 7.
        // The gap before day 7 sets the row back to 1, even though it had reached its target of 4.
        foreach (var (hour, days) in new[] { (0, 1), (10, 1), (30, 2), (31, 2), (70, 3), (95, 4), (170, 1) })
        {
            game.World.Epoch = start.AddHours(hour);
            Tracker.PlayerReturned();
            Assert.Equal(days, Progress(row));
        }

        // a day that has come during play is the first of a row that is set then, not the second
        game.World.Epoch = start.AddHours(195);
        var next = Add(ReturnDaysInARow, 2);
        Tracker.PlayerReturned();
        Assert.Equal((2, 1), (Progress(row), Progress(next)));

        // Four names are listened for but two are expected, so a retention_d2 or retention_d7 sent
        // on these days would fail the test.
        Assert.Equal(["retention_d1", "retention_d3"], heard.Stash.Select(sent => sent.eventName).Order());
    }

    [Fact]
    public void A_clock_that_was_ahead_once_does_not_hold_up_the_days_in_a_row()
    {
        var (start, row) = (game.World.UtcNow, Add(ReturnDaysInARow, 3));
        // The first game runs 30 days ahead. A tracker that went by the latest day it had ever
        // seen would not count the day at hour 27.
        foreach (var (hour, days) in new[] { (720, 1), (1, 1), (27, 2) })
        {
            game.Dispose();
            game = Open(start.AddHours(hour));
            Tracker.PlayerReturned();
            Assert.Equal(days, Progress(row));
        }
    }

    [Fact]
    public void A_reset_lets_every_task_begin_as_it_was_registered()
    {
        var (machines, row) = (Add(PlayAnyAmountMachines, 2), Add(ReturnDaysInARow, 4));
        Tracker.Spun("Knight", SpinType.NORMAL);
        game.Run(1.1f);
        game.World.Epoch = game.World.UtcNow.AddHours(25);
        Tracker.resetData();
        game.Run(1.1f);
        Assert.Equal((0, 1), (Progress(machines), Progress(row)));
        // Knight counts a second time, so the reset has also emptied the list of machines played
        // that the task keeps in extra.
        Tracker.Spun("Knight", SpinType.NORMAL);
        Assert.Equal(1, Progress(machines));
    }

    [Fact]
    public void A_restart_keeps_progress_and_ids_and_skips_a_bad_task()
    {
        var (bad, spins, gone) = (Add(WinJackpot, 1), Add(Spin, 5), Add(Spin, 1));
        Tracker.removeChallenge(gone);
        Tracker.Spun("Knight", SpinType.NORMAL);
        // The stored text is changed while the game is still open, so the test needs Dispose to
        // leave it as it is.
        Prefs.SetString("ChallengeTrackerData", Prefs.GetString("ChallengeTrackerData").Replace("WinJackpot", "Unheard"));
        game.Dispose();

        game = Open();
        Assert.Null(Tracker.getChallenge(bad));
        Assert.Equal(1, Progress(spins));
        // The highest id still held belongs to spins, yet the new task gets the one after gone:
        // the id of a removed task is not given out again, even after a restart.
        Assert.Equal(gone + 1, Add(Spin, 1));
    }

    TestGame Open(DateTime? today = null)
    {
        var opened = new TestGame(folder, today: today);
        // The handler is attached to the center of the game just opened, so a restart has to come
        // through here or its posts go unheard.
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (post.name == Done) completed.Add(post.Get<ChallengeTask>(ChallengeTracker.TaskKey)!.id);
        };
        return opened;
    }

    static int Add(ChallengeType type, decimal target, decimal param = 0) => Tracker.addChallenge(type, Done, target, param);

    static int Progress(int id) => (int)Tracker.getChallenge(id)!.progress;
}
