/*
 * Checks the timed events: the feed that brings and keeps them, the fortune levels of a release
 * event, the challenge after a falling balance, and the comps. Each test gets a game in the lobby
 * that stores its data in a temporary folder, so a second Start on the same folder shows what
 * outlasts the program. Deliver hands the feed a reply as if from the server. Time is moved by
 * setting World.Epoch.
 */
using static Brightwin.ReleaseEventEconomy;

namespace Brightwin.Tests;

public sealed class EventsTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    TestGame game;

    public EventsTests() => game = Start();

    /// <summary>
    /// Looked up on each use, because a restart within a test replaces the manager.
    /// </summary>
    static GameEventsManager Feed => GameEventsManager.Instance!;

    static decimal Pack => CreditPacks.First;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    TestGame Start()
    {
        var started = new TestGame(folder).InLobby();
        started.Run(3);
        return started;
    }

    void UnlockAll()
    {
        game.Player.level = 20;
        NotificationCenter.Post("OnDataReady");
    }

    static Dictionary<string, object?> Parse(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;

    /// <summary>
    /// Asking for the number here makes this the latest request, so its reply is taken.
    /// </summary>
    static void Deliver(string records) => Deliver(LatestReply.Ask(), records);

    static void Deliver(int request, string records) => Feed.OnFeedReply(request, Time.UtcNow, Parse($$"""{"success":true,"game_events":[{{records}}]}"""));

    [Fact]
    public void The_feed_skips_what_it_cannot_read_or_knows_better_and_keeps_the_rest_until_it_expires()
    {
        // This number is drawn first and used last, so its reply is out of date when it comes and
        // the name in it must not win.
        var overtaken = LatestReply.Ask();
        // A record without an id, a bare 7, an end that is too large and one that is no number are
        // skipped without harm to their neighbours. The second record of event 3 replaces the
        // first, and the bad third leaves it alone. Event 1 stays listed though disabled.
        Deliver("""
            {"id":1,"type":"A","enable":"FALSE"}, {"type":"A"}, 7, {"id":2,"type":"A","end":99999999999},
            {"id":3,"type":"A","name":"first","start":-5,"end":60,"expire":90}, {"id":3,"type":"A","name":"second"}, {"id":3,"type":"A","name":"bad","end":"x"}
            """);
        Deliver(overtaken, """{"id":3,"type":"A","name":"earlier"}""");
        Assert.Equal([1, 3], Feed.getActiveEvents().Select(one => one.id));

        // the program may be killed before it is closed
        Assert.Contains("second", Prefs.GetString("GameEventsDataV2"));
        game.Dispose();
        game = Start();
        var kept = Feed.getEvent("A", GameEventV2.Phase.Running)!;
        Assert.Equal((3, "second"), (kept.id, kept.name));

        // Two minutes are past the 90 seconds after which event 3 expires.
        game.World.Epoch = game.World.UtcNow.AddMinutes(2);
        game.Run(1.1f);
        Assert.Null(Feed.getEvent("A"));

        // the device sleeps over a reply, and over the end of its event, or its clock is put right meanwhile
        foreach (var days in new[] { 2, -2 })
        {
            // The time of asking is taken before the jump and is also the server's time in the
            // reply. Two days ahead, the event's hour is over; two days back, it must not seem to
            // run either.
            var asked = game.World.UtcNow;
            game.World.Epoch = asked.AddDays(days);
            Feed.OnFeedReply(LatestReply.Ask(), asked, Parse($$"""
                {"success":true,"srv_time":{{new DateTimeOffset(asked).ToUnixTimeSeconds()}},"game_events":[{"id":4,"type":"B","end":3600}]}
                """));
            Assert.Null(Feed.getEvent("B", GameEventV2.Phase.Running));
        }
    }

    /// <summary>Or a clock that is ahead would ask the server for the ended ones every second.</summary>
    [Fact]
    public void Only_an_event_that_was_seen_to_run_has_ended()
    {
        // One event ends in 60 seconds, the other ended 5 seconds ago. Two minutes later both are
        // over, but only the first was running when it was looked at.
        var (running, over) = (Event(60), Event(-5));
        Assert.Equal((false, false), (running.CurrentPhaseUpdate_isEnded(), over.CurrentPhaseUpdate_isEnded()));
        game.World.Epoch = game.World.UtcNow.AddMinutes(2);
        Assert.Equal((true, false), (running.CurrentPhaseUpdate_isEnded(), over.CurrentPhaseUpdate_isEnded()));

        static GameEventV2 Event(int end) => GameEventV2.FromFeed(Parse($$"""{"id":1,"type":"A","start":-60,"end":{{end}}}"""), DateTimeCheat.UtcNow);
    }

    [Fact]
    public void Fortune_levels_need_and_pay_their_share_of_the_first_pack()
    {
        foreach (var (level, packs) in new[] { (1, 0.1m), (7, 1), (8, 1.25m), (16, 3.5m), (51, 50), (110, 1500), (198, 50_000), (219, 110_000), (250, 330_000) })
        {
            // The exact amount reaches the level and one credit less doesn't: level 7 begins at
            // one full pack.
            Assert.Equal(level, GetGemLevelFromWinnings(packs * Pack));
            Assert.Equal(level - 1, GetGemLevelFromWinnings(packs * Pack - 1));
        }
        Assert.Equal([0.02m, 2.2m, 2.2m, 2.5m], new[] { 100, 219, 220, 250 }.Select(level => GetPrizeAmountForLevel(level) / Pack));
    }

    [Fact]
    public void A_replayed_round_loses_its_levels_and_is_not_paid_for_them_again()
    {
        // Replace heeds case, so the key id stays and only ID is filled in.
        const string release = """{"id":ID,"type":"ReleaseEvent","machine":"Knight","end":600,"data":"{}"}""";
        UnlockAll();
        MachineStateManager_03.Instance!.ClickAMachine("Knight");
        game.WaitFor("OnReelsInitialized");
        Deliver(release.Replace("ID", "1"));
        var (current, before) = (ReleaseEventManager.Current!, game.Player.credits);
        static void Win(decimal amount, bool free) => ReleaseEventManager.UpdateWinnings(amount, capWinnings: true, free);

        // 1000 packs would lead far beyond level 51, but capped winnings bring one level at a
        // time. The first -1 takes back the free win, down to the need of level 1. Once
        // OnCloseFreeSpinResults is posted, a -1 undoes nothing, and level 2, though won twice, is
        // paid once.
        Win(1000 * Pack, free: false);
        Win(1000 * Pack, free: true);
        Win(-1, free: true);
        Assert.Equal(GetReqForLevel(1), current.myTotalWinnings);
        Win(1000 * Pack, free: true);
        NotificationCenter.Post("OnCloseFreeSpinResults");
        Win(-1, free: true);
        Assert.Equal((2, 0.35m * Pack * 0.00002m), (current.myFortuneLevel, game.Player.credits - before));

        // the same machine in another week
        Deliver("""{"id":1,"type":"ReleaseEvent","enable":false},""" + release.Replace("ID", "2"));
        Assert.Equal((2, 0, 0), (ReleaseEventManager.Current!.eventID, ReleaseEventManager.Current.myTotalWinnings, ReleaseEventManager.Current.paidLevel));
    }

    [Fact]
    public void A_falling_balance_brings_the_timed_challenge_once_in_its_days()
    {
        UnlockAll();
        Interruptions.Wanted = Unasked.SecondChances;
        game.Player.credits = 8_000_000;
        var rule = new RoroVazezorOfferRule(new(Parse("""{"ver":28,"v28":{"min_bl":50,"max_bl":50,"int_days":1}}""")));
        // The trigger is 50 percent of 8 million. The balance is still above it, so the rule is
        // available but doesn't hold. At 4 million it holds, and the noted offer makes it
        // unavailable until the one day of int_days has passed.
        Assert.Equal((4_000_000, true, false), (rule.triggerAmount, rule.IsAvailable, rule.Holds));

        game.Player.credits = 4_000_000;
        RoroVazezorOfferRule.NoteOffer();
        Assert.Equal((false, true), (rule.IsAvailable, rule.Holds));
        game.World.Epoch = game.World.UtcNow.AddDays(1);
        Assert.True(rule.IsAvailable);
    }

    [Fact]
    public void A_win_between_the_end_of_a_race_and_its_collect_makes_no_new_offer()
    {
        UnlockAll();
        MachineStateManager_03.Instance!.ClickAMachine("Knight");
        game.WaitFor("OnGameSceneVisible");
        var race = RoroVazezorChallengeController.Instance!;
        game.World.Epoch = game.World.UtcNow;
        race.durationInSeconds = 1;
        race.PrepareOffer();
        // The winnings go into the record before Initialize, so the race starts with its first
        // tier reached and a reward to collect.
        RoroVazezorRecord.Current.prevWinnings = race.Tiers[0].winningsGoal;
        race.Initialize();
        race.StartingChallenge();
        Assert.Equal(race.Tiers[0].reward, RoroVazezorRecord.Current.uncollected);
        race.Object.Send("OnSpinStarted");
        game.RunUntil(() => race.IsOutOfTime, "the end of the race");

        var (won, before) = (race.Tiers[0].reward, game.Player.credits);
        // The amount equals the trigger and comes before the collect. The balance may still grow
        // by the tier's reward alone, and the race must go back to Waiting.
        race.IncrementCredits(race.Rule.triggerAmount);
        race.Collect();
        Assert.Equal((won, RaceState.Waiting, false), (game.Player.credits - before, race.State, race.IsBetLocked));
    }

    [Fact]
    public void Recent_drinks_make_the_next_wait_longer_and_bad_knobs_keep_their_defaults()
    {
        // Both lists are malformed, so the prizes keep their defaults. The narrow bounds of 100
        // and 101 make the countdown predictable.
        var knobs = """{"CountdownMin":100,"CountdownMax":101,"ResetTime":"1:00","WheelPrizes":[1,2],"JackpotConfig":[1,2,"x",4]}""";
        var state = new CompsState(new(new(Parse(knobs))));
        Assert.Equal((Pack / 1000, Pack / 4), (state.Wheel[0].credits, state.GetJackpotReward(0)));

        state.Take(state.Wheel[1]);
        state.Take(state.Wheel[1]);
        // Two recent drinks double the wait of 100. After 61 minutes, past the ResetTime of one
        // hour, it is 100 again.
        Assert.Equal(200, state.HiddenSpinCounter);
        game.World.Epoch = game.World.UtcNow.AddMinutes(61);
        state.ResetHiddenSpinCounter();
        Assert.Equal(100, state.HiddenSpinCounter);
    }

    [Fact]
    public void A_wheel_visit_goes_on_and_can_be_left_while_comps_are_switched_off()
    {
        (CompsRecord.Current.visits, CompsManager.Instance!.forceGetDrink) = (1, true);
        var wheel = CompsManager.ShowPopup<CompsWheelPopup>()!;
        game.RunUntil(() => wheel.closeBtn.Active, "a way out");
        // The comps are unavailable from here on, yet the open wheel must still spin and lead to
        // its drink.
        Assert.False(CompsManager.Instance.IsAvailable);

        game.Click("spinBtn");
        game.RunUntil(() => Find.One<CompsCollectPopup>() is not null, "the drink");
    }
}
