/*
 * Plays scripted visits and compares what they leave in the analytics file, and in the server's
 * list of errors, with what happened in the game. A test gets its run from Start, drives it with
 * Play, and reads the result through Lines or, for one named event of the "analytics" service,
 * through Told. All runs of a test share one temporary folder, so the file also holds what was
 * written before a restart. A visit to a machine is told when it ends, which is why many scripts
 * go back to the lobby, wait and quit before anything is read.
 */
using System.Text.Json.Nodes;
using Brightwin.Desktop;
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>What playing leaves in the file of the analytics, and on the server.</summary>
public sealed class AnalyticsTests : IDisposable
{
    const string InLobby = "wait OnLobbyLoadingComplete 20";

    /// <summary>
    /// xUnit creates the class anew for every test, so no test sees the lines of another.
    /// </summary>
    readonly TemporaryFolder place = new();

    string FilePath => Path.Combine(place.Path, AnalyticsFile.Name);

    /// <summary>
    /// Reads and parses the whole file at each access, so keep the result where it is needed often.
    /// A line that is cut or not JSON makes the access throw, or gives a wrong count.
    /// </summary>
    List<JsonNode> Lines
    {
        get
        {
            // Lines may still be on their way to the disk while a world exists, so they are
            // awaited first. After the end of the game there is nothing to wait for.
            if (World.Exists) LateWrites.Await();
            // A file that was not yet written counts as no lines, which lets a test assert that
            // nothing was told.
            return File.Exists(FilePath) ? [.. File.ReadLines(FilePath).Select(line => JsonNode.Parse(line)!)] : [];
        }
    }

    public void Dispose() => place.Dispose();

    /// <summary>
    /// A test that must change the surroundings before the game begins passes its own begin, which
    /// then has to call Beginning.OfGame itself.
    /// </summary>
    DriveRun Start(Action<GameHost>? begin = null) => new(Paintings.Setup with { DataFolder = place.Path }, begin ?? Beginning.OfGame);

    static void Play(DriveRun run, params string[] script)
    {
        run.Play(script);
        run.AssertPassed();
    }

    /// <summary>
    /// Gives the properties alone, in the order of the file. The user's values stand beside them on
    /// the line and are to be read from Lines.
    /// </summary>
    List<JsonNode> Told(string name) => [.. Lines.Where(line => (string?)line["service"] == "analytics" && (string?)line["event"] == name).Select(line => line["properties"]!)];

    [Fact]
    public void A_visit_is_told_with_its_spins_and_its_purchase_and_without_a_secret()
    {
        using var run = Start();
        // The experience is set just short of the next level, so that the spins bring level 2 and
        // with it the events of a level-up.
        Play(run, InLobby, "enter WaysOne", "enter Knight", "set player.experience 1990000", "force win", "play-on", "force loss", "play-on", "sleep 5");
        Play(run, "buy id_credits2", "sleep 1", "click StandInBuy", "wait OnPurchaseCompleted", "rest", "click BackButton", "sleep 5");
        // Taken while the game still runs, because the win and the secrets are read from its live
        // state.
        var (won, secrets) = (PlayStatistics.Current.TotalWon, new[] { ProtectedStore.Current.GetString("server_secret"), App.Player.linkCode });
        Play(run, "quit");

        var visit = Assert.Single(Told("Slot Game Session Complete"));
        // Two paid spins at 250,000 make the 500,000 credits spent. The spins in WaysOne are not
        // in it, as none was played there.
        Assert.Equal(("Knight", 2, 500_000, won), ((string)visit["Machine Name"]!, (int)visit["Paid Spins"]!, (int)visit["Credits Spent"]!, (decimal)visit["Credits Earned"]!));
        Assert.Equal(2, Told("Spin Complete").Count);

        var bought = Assert.Single(Told("Transaction"));
        Assert.Equal(("Knight", true), ((string)bought["Machine"]!, (bool)bought["1st_purchase"]!));
        Assert.Equal("quartz", (string?)bought["VIP Status Natural"]);
        Assert.Equal((decimal)bought["Cached Previous Balance"]!, (decimal)bought["Previous Balance"]!);

        // Order and number both count: the level-up comes first, then the intent to buy and the
        // purchase with its own events.
        Assert.Equal(
            ["level_up", "level_up_2", "purchase_intent", "revenue", "first_purchase", "purchase_499"],
            Lines.Where(line => (string?)line["service"] == "attribution").Select(line => (string)line["event"]!));
        var social = Lines.FindAll(line => (string?)line["service"] == "social").ToLookup(line => (string)line["event"]!);
        Assert.Equal("2", (string?)Assert.Single(social["fb_mobile_level_achieved"])["properties"]!["fb_level"]);
        Assert.Equal("4.99", (string?)Assert.Single(social["purchase"])["amount"]);
        Assert.Equal("Organic", (string?)Assert.Single(Told("Start Session"))["login_trigger"]);
        Assert.Equal("Transaction", (string?)Assert.Single(Told("End Session"))["Intent"]);
        Assert.Contains(Lines, line => (string?)line["user"]?["buyer"] == "True");
        // The quotation marks limit the search to a whole JSON string, so that a short code inside
        // a longer number or name is no false alarm.
        Assert.All(secrets, secret => Assert.DoesNotContain($"\"{secret}\"", File.ReadAllText(FilePath)));
    }

    [Fact]
    public void A_big_win_in_a_streak_counts_by_its_own_size_for_the_visit_and_for_the_goals()
    {
        const decimal wanted = 4_000_000;
        using var run = Start();
        Play(run, InLobby, "enter Pits");
        // The goal asks for one big win of at least the wanted sum. It must be added before the
        // streaks are played, since it counts from then on.
        var goal = ChallengeTracker.Instance.addChallenge(ChallengeType.BigWinAboveAmount, "Unheard", 1, param: wanted);
        string[] streak = ["force hot-streak", "click SpinButton", "rest"];
        Play(run, [.. streak, .. streak, .. streak]);
        var isReached = ChallengeTracker.Instance.isChallengeComplete(goal);
        var machine = SlotMachine.Current;
        // Read before the machine is left, while SlotMachine.Current is still the one that was
        // played.
        decimal[] factors = [machine.bigWinSmallFactor, machine.bigWinMediumFactor, machine.bigWinLargeFactor];
        Play(run, "click BackButton", "sleep 5", "quit");

        var wins = Told("Spin Complete").FindAll(spin => (bool)spin["big_win"]!);
        // With a single big win, its own size and the sum of a streak could not be told apart.
        Assert.True(wins.Count > 1);
        // Compares both ways: the goal is reached if one win alone has the sum, and stays open if
        // only several together would.
        Assert.Equal(wins.Exists(spin => (decimal)spin["amount_won"]! >= wanted), isReached);
        // The number of factors that the win's return reaches is its size. With factors of 10, 20
        // and 30, for example, a return of 25 reaches two and has size 2.
        var sizes = wins.ConvertAll(spin => factors.Count(factor => (decimal)spin["overall_rtp"]! >= factor));
        var visit = Assert.Single(Told("Slot Game Session Complete"));
        Assert.All([1, 2, 3], size => Assert.Equal(sizes.Count(won => won == size), (int)visit[$"Big Win Anim {size}"]!));
    }

    /// <summary>
    /// The bet of 250,000 from 10,000,000 gives 0.025. The late payment raises the balance while
    /// the reels turn, and a ratio taken from the new balance would be smaller.
    /// </summary>
    [Fact]
    public void A_bet_is_held_against_the_balance_that_it_was_taken_from()
    {
        using var run = Start();
        Play(run, InLobby, "enter Knight", "rest", "force loss", "click SpinButton", "sleep 0.5", "pay-late id_credits2", "wait OnSlotsEngine_SpinEnded 20", "rest", "click BackButton", "sleep 5", "quit");
        Assert.Equal(0.025m, (decimal)Assert.Single(Told("Slot Game Session Complete"))["Bet Risk Ratio"]!);
    }

    [Fact]
    public void A_race_and_a_wheel_that_the_game_closes_over_are_told_with_what_the_next_start_pays()
    {
        using var run = Start();
        Play(run, InLobby, "set player.level 20", "enter Knight", "afford 2500000", "set RoroVazezorChallengeController.Rule.triggerAmount 1000000000000000");
        Play(run, "force loss", "click SpinButton", "until RoroVazezorChallenge.Running", "sleep 1", "click lockBetAndStartButton", "force loss", "play-on");
        Play(run, "set RoroVazezorChallengeController.currentTotalWins 1000000000", "force loss", "click SpinButton", "wait OnSlotsEngine_SpinEnded", "restart", InLobby);
        var ended = Assert.Single(Told("Roro Vazezor End"));
        // The credits told must equal those that the record still holds as uncollected after the
        // restart, so that report and payment agree.
        Assert.Equal((RoroVazezorRecord.Current.uncollected, true), ((decimal)ended["Credits Won"]!, (bool)ended["Completed"]!));

        Play(run, "set MultiplierWheelRecord.Current.spinsLeft 2", "want SecondChances", "enter Knight", "rest", "force big-win-2", "click SpinButton", "until MultiplierWheelPopup.Running", "click spinButton", "restart");
        // Two spins were left and one was begun when the game closed, so one is told as performed.
        Assert.Equal(1, (int)Assert.Single(Told("Multiplier Wheel Complete"))["Wheel Spins Performed"]!);
    }

    /// <summary>
    /// The first gamble is lost and told as an ordinary one. The second is bought and cut off by
    /// the restart, and must still carry the mark of a second chance.
    /// </summary>
    [Fact]
    public void A_second_chance_that_the_game_closes_over_is_told_as_one()
    {
        using var run = Start();
        Play(run, InLobby, "set player.level 20", "enter Knight", "set SlotsEngine.debugForceDoubleUp true", "set DoubleUpCounts.Current.DoubleUp4XWins 100");
        Play(run, "force win", "click SpinButton", "until DoubleUpOffer.button.Active", "click OpenDoubleUp", "sleep 1", "click SpadeButton", "until DoubleUpManager.phase == Lost");
        Play(run, "click secondChanceButton", "sleep 1", "click SaleBuyButton", "click StandInBuy", "until DoubleUpManager.phase == AwaitingRetry", "restart");
        Assert.Equal([false, true], Told("Double Up Result").Select(told => (bool)told["Is 2nd Chance"]!));
    }

    /// <summary>
    /// Assert.Single matters here: quitting by the button and the closing of the game must not each
    /// write an end.
    /// </summary>
    [Fact]
    public void Who_leaves_by_the_lobbys_button_ends_his_session_once()
    {
        using var run = Start();
        Play(run, InLobby, "sleep 3", "key 27", "click LeaveButton");
        Assert.True((bool?)Assert.Single(Told("End Session"))["Quit Button"]);
    }

    /// <summary>
    /// WaysOne is left straight for Knight without a stop in the lobby. Its one spin must not be
    /// added to Knight's two, nor be told under Knight's name.
    /// </summary>
    [Fact]
    public void A_visit_that_ends_in_another_machine_is_told_as_that_of_the_machine_left()
    {
        using var run = Start();
        Play(run, InLobby, "enter WaysOne", "force loss", "play-on", "enter Knight", "force loss", "play-on 2", "click BackButton", "sleep 5", "quit");
        Assert.Equal(
            [("WaysOne", "WaysOne", 1), ("Knight", "Knight", 2)],
            Told("Slot Game Session Complete").Select(visit => ((string)visit["Machine Name"]!, (string)visit["Math Type"]!, (int)visit["Number of Spins"]!)));

        // The lines up to and including the first visit's end. The user's last known machine there
        // has to be WaysOne still, although Knight is already being entered.
        var untilFirst = Lines[..(1 + Lines.FindIndex(line => (string?)line["event"] == "Slot Game Session Complete"))];
        Assert.Equal("WaysOne", untilFirst.Select(line => (string?)line["user"]?["last_machine_played"]).Last(machine => machine is not null));
    }

    /// <summary>
    /// The spin starts before the restart and ends after it. It counts once, with its bet of
    /// 250,000, in the visit where it is finished.
    /// </summary>
    [Fact]
    public void A_spin_that_waited_for_the_next_start_is_told_with_its_bet_and_its_win()
    {
        using var run = Start();
        Play(run, InLobby, "enter Knight", "click SpinButton", "wait OnSlotsEngine_SpinStarted", "restart", InLobby, "enter Knight", "force win", "wait OnSpinEnded", "rest");
        var won = PlayStatistics.Current.TotalWon;
        Play(run, "click BackButton", "sleep 5", "quit");
        var visit = Assert.Single(Told("Slot Game Session Complete"));
        Assert.Equal((1, 250_000m, won), ((int)visit["Paid Spins"]!, (decimal)visit["Credits Spent"]!, (decimal)visit["Credits Earned"]!));
    }

    /// <summary>
    /// The server's answer is held back until the player is in Knight, yet the contribution belongs
    /// to the first visit and the second has none.
    /// </summary>
    [Fact]
    public void A_win_for_the_clubs_event_is_told_with_its_own_visit_however_late_the_server_answers()
    {
        using var run = Start();
        Play(run, "calendar", InLobby, "enter-clubs", "club join", "click CollectFirstClubButton", "sleep 4", "enter-club-event", "replies held", "force win", "play-on");
        Play(run, "enter Knight", "replies normal", "sleep 2", "force loss", "play-on", "click BackButton", "sleep 5", "quit");
        Assert.Equal([true, false], Told("Slot Game Session Complete").Select(visit => visit["Event Winnings Contributed"] is not null));
    }

    [Theory]
    [InlineData("utm_source=networkbonusGems", "MoreGames", "Gems")]
    [InlineData("utm_source=gameoftheweekGems", "GameOfTheWeek", "Gems")]
    [InlineData("utm_source=poster", "Organic", "")]
    public void Only_the_first_login_names_the_game_that_has_sent_the_player(string referrer, string trigger, string source)
    {
        // The referrer has to lie in the folder before the run starts, as it is looked for at the
        // first login.
        DeeplinkStandIn.Leave(place.Path, "referrer:" + referrer);
        using var run = Start();
        Play(run, InLobby, "sleep 3", "restart", InLobby, "sleep 3", "quit");
        // What follows the known prefix is the game's name: "networkbonusGems" gives MoreGames and
        // "Gems", while "poster" has no such prefix and counts as Organic. The second start is
        // Organic in all cases.
        Assert.Equal([(trigger, source), ("Organic", "")], Told("Start Session").Select(told => ((string)told["login_trigger"]!, (string)told["login_trigger_value"]!)));
    }

    /// <summary>
    /// The first session is closed by the restart before the lobby is reached, and the link arrives
    /// in the second. Neither may leave a start without an end or a second start.
    /// </summary>
    [Fact]
    public void Each_session_has_one_end_also_when_the_game_closes_at_once_or_a_link_comes_while_it_is_open()
    {
        using var run = Start();
        Play(run, "restart", InLobby, "sleep 3", "link {\"credits\":500}", "sleep 5", "rest", "quit");
        Assert.Equal(
            ["Start Session", "End Session", "Start Session", "End Session"],
            Lines.Select(line => (string)line["event"]!).Where(name => name.EndsWith(" Session")));
    }

    [Fact]
    public void A_post_on_a_wall_is_told_only_when_it_has_arrived()
    {
        using var run = Start();
        Play(run, "set player.level 12", "restart", "wait OnLeaguesInitialData", "rest", "click OnlineButton", "sleep 1", "click AllTab", "sleep 1", "click Row1", "sleep 2", "click wallButton", "sleep 1");
        Play(run, "server gone", "click textInput", "type Nice page!", "click chatButton", "sleep 2");
        Assert.Empty(Told("Wall Post"));

        Play(run, "server normal", "sleep 2", "click chatButton", "sleep 2");
        // The failed attempt does not count as a post, so the one that arrives is still the first
        // to this user.
        Assert.False((bool)Assert.Single(Told("Wall Post"))["posted to user before"]!);
    }

    [Fact]
    public void A_newcomers_visit_names_his_mission_and_no_challenge_of_the_adventure()
    {
        using var run = Start();
        Play(run, InLobby, "want Goals", "enter Knight", "force loss", "play-on", "rest", "click BackButton", "sleep 5");
        // The cast to a nullable int makes a missing tier fail as a plain inequality and not as an
        // exception.
        Assert.Equal(1, (int?)Assert.Single(Told("Slot Game Session Complete"))["FTUX Mission Tier"]);
        Assert.DoesNotContain(Lines, line => line["user"]?["Fantasy Challenge Level"] is not null);
    }

    [Fact]
    public void No_session_begins_before_the_player_has_consented()
    {
        // The country is set after Beginning.OfGame, and it brings up the popup that asks for
        // consent.
        using var run = Start(host =>
        {
            Beginning.OfGame(host);
            StandIn.Of<DeviceStandIn>().Country = "FR";
        });
        Play(run, "until GdprPopup.Running", "sleep 10", "restart", "until GdprPopup.Running");
        // Neither ten seconds of waiting nor a restart may write a line while the question is
        // open.
        Assert.Empty(Lines);

        Play(run, "rest", "sleep 3");
        Assert.Single(Told("Start Session"));
    }

    /// <summary>
    /// A group is off for false or "False" as text in any case, but not for a number such as 7. The
    /// second case shows that "session" takes the visit with it although its own key is true, and
    /// the third that "enabled" switches off everything.
    /// </summary>
    [Theory]
    [InlineData("""{"enabled": true, "spins": false}""", "Level Up,Slot Game Session Complete")]
    [InlineData("""{"session": "False", "slotgamesessioncomplete": true, "spins": 7}""", "Spin Complete,Level Up")]
    [InlineData("""{"enabled": "false"}""", "")]
    public void The_server_switches_groups_of_events_off(string switches, string sent)
    {
        // The last name is never among those expected: an event that isn't registered is not sent
        // whatever the switches say.
        string[] names = ["Spin Complete", "Level Up", "Slot Game Session Complete", "registered nowhere"];
        using var run = Start();
        Play(run, InLobby);
        Prefs.SetString("amplitude", switches);

        foreach (var name in names) App.Tracker.track(name);

        Assert.Equal(sent, string.Join(',', names.Where(name => Told(name).Count > 0)));
    }

    [Fact]
    public void A_full_file_keeps_its_newer_lines_whole()
    {
        using var run = Start();
        // Sixty lines of over 100,000 characters make more than 6,000,000, well above the range
        // allowed below, so older ones have to be dropped on the way.
        for (var i = 0; i < 60; i++) AnalyticsFile.Append(AnalyticsFile.Line("test", $"event {i}", new string('x', 100_000)));

        // Lines parses all that is left, which also proves that the cut fell between two lines and
        // not within one.
        Assert.Equal("event 59", (string?)Lines[^1]["event"]);
        Assert.InRange(new FileInfo(FilePath).Length, 2_000_000, 5_000_000);
    }

    [Fact]
    public void The_server_gets_five_errors_of_a_run_and_a_failed_report_uses_up_no_further_one()
    {
        using var run = Start();
        Play(run, InLobby, "allow-error mishap", "server gone");
        Log.Warn("no error");
        // A warning is no error and must not be sent.
        Assert.False(ErrorReporter.HasEverReported);
        Log.Error("mishap while offline");
        Play(run, "sleep 1", "server normal");

        // The doubled 1 is sent once. With the report that failed offline, 1, 2, 3 and 4 make
        // five, and nothing is left for 5.
        foreach (var number in "112345") Log.Error($"mishap {number}");
        Play(run, "sleep 1");

        var kept = run.Host.Server.Feature<ErrorRoutes>().Latest.Select(record => (string)JsonNode.Parse(record)!["exception"]!);
        // The last characters are sorted because the reports may arrive in another order than they
        // were written.
        Assert.Equal("1234", string.Concat(kept.Select(text => text[^1]).Order()));
        Assert.True(ErrorReporter.HasEverReported);
    }

    [Fact]
    public void An_error_in_the_lobby_tells_which_machine_the_player_came_from()
    {
        using var run = Start();
        Play(run, InLobby, "allow-error mishap", "enter Knight", "view lobby");
        Log.Error("mishap");
        Play(run, "sleep 1");

        var record = JsonNode.Parse(Assert.Single(run.Host.Server.Feature<ErrorRoutes>().Latest))!;
        // The scene's name ends with the machine that was left, though the player stands in the
        // lobby when the error comes.
        Assert.Equal("Generic_MainMenu_Knight", (string?)record["scene"]);
    }

    [Fact]
    public void An_error_on_a_makers_device_is_reported_with_who_has_written_it()
    {
        using var run = Start();
        Play(run, "staff", InLobby, "allow-error mishap");
        D.LogClientError("mishap");
        Play(run, "sleep 1");

        var record = JsonNode.Parse(Assert.Single(run.Host.Server.Feature<ErrorRoutes>().Latest))!;
        // The stack begins with the calling file and method, so renaming this file means changing
        // the text here.
        Assert.StartsWith($"AnalyticsTests.cs: {nameof(An_error_on_a_makers_device_is_reported_with_who_has_written_it)}:", (string?)record["stack"]);
    }
}
