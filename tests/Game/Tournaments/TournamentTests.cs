/*
 * Tests the tournaments that run against simulated players, from single calculations to whole
 * rounds in the game, and at the end the tournament of forty spins. Tests of the rules build a
 * SimTournament, a SimBot or a Definition by hand. The others hand definitions to the manager
 * through Deliver, enter the machine with EnterKnight and bring the end about by setting timeEnd
 * or moving the clock. Restart opens a new game on the same folder, which shows what has been
 * stored and that nothing is paid twice.
 */
namespace Brightwin.Tests;

public sealed class TournamentTests : IDisposable
{
    /// <summary>
    /// Name, length in seconds, anchor of the cycle in minutes, machines and prize; longer
    /// definitions in the tests go on from there.
    /// </summary>
    const string Cup = """["Cup", 600, 0, ["Knight"], "1000"]""";

    readonly TemporaryFolder folder = new();
    TestGame game;

    public TournamentTests() => game = Start();

    static SimTournamentManager Manager => SimTournamentManager.Instance!;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    TestGame Start() => new TestGame(folder).InLobby();

    void Restart()
    {
        game.Dispose();
        game = Start();
    }

    /// <summary>
    /// Hands the definitions over as if a server had answered; the seconds after it let the manager
    /// take them up. The game must be running.
    /// </summary>
    void Deliver(string definitions)
    {
        Manager.Definitions.requestResponse("", (Dictionary<string, object?>)Json.Deserialize($$"""{"success":true,"tournaments":[{{definitions}}]}""")!);
        game.Run(4);
    }

    void EnterKnight()
    {
        game.TapMachine("Knight");
        game.WaitFor("OnReelsInitialized");
        game.Run(3);
    }

    /// <summary>
    /// RealNow is taken off so that the time already run isn't counted twice; a negative value puts
    /// the clock back.
    /// </summary>
    void Skip(double seconds) => game.World.Epoch = Time.UtcNow.AddSeconds(seconds - game.World.RealNow);

    static SimTournamentDef Definition(string json)
    {
        var definition = new SimTournamentDef();
        definition.loadDefObject((List<object?>)Json.Deserialize(json)!);
        return definition;
    }

    /// <summary>
    /// At a prize of 1000 the places pay out exactly 1000, and the 51st gets nothing. With 20
    /// points the player is put before the bot with 20, who becomes third, and a place beyond the
    /// field gives the last bot.
    /// </summary>
    [Fact]
    public void Places_share_the_whole_prize_and_the_player_wins_ties()
    {
        var tourney = new SimTournament { prize = 999, totalPlayers = 9 };
        Assert.Equal([299m, 74, 4, 0], ((int[])[1, 3, 50, 51]).Select(tourney.getPayoutAtPlace));
        tourney.prize = 1000;
        Assert.Equal(1000, Enumerable.Range(1, 60).Sum(tourney.getPayoutAtPlace));

        tourney.botList.AddRange(((int[])[30, 20, 10]).Select(score => new SimBot(score, SimBot.Behaviors.Doppel)));
        Assert.Equal((9, 0m), (tourney.getPlayerPlace(), tourney.getPlayerPayout()));
        tourney.playerScore = 20;
        Assert.Equal((2, 150m), (tourney.getPlayerPlace(), tourney.getPlayerPayout()));
        Assert.Equal([30m, 20, 10, 10], ((int[])[1, 3, 4, 9]).Select(place => tourney.getBotAtPlace(place)!.score));
    }

    /// <summary>
    /// runBot returns what was spent: 25 plays at 15,000 make 375,000. Five million plays even out
    /// luck, so score over spending shows the share won back. With 100 as first argument only one
    /// play's price is spent, though five are due, and the bot is retired.
    /// </summary>
    [Fact]
    public void A_simulated_player_pays_for_each_play_and_wins_most_of_it_back()
    {
        var bot = new SimBot(0, SimBot.Behaviors.Doppel5x) { playsToMake = 25 };
        Assert.Equal(375_000, bot.runBot(0, 0, 100));

        bot.playsToMake = 5_000_000;
        Assert.InRange(1 / (bot.runBot(0, 0, 100) / bot.score), 0.93m, 0.97m);

        bot.playsToMake = 5;
        Assert.Equal((15_000m, false), (bot.runBot(100, 0, 100), bot.IsActive));
    }

    /// <summary>
    /// Before the player's first spin the bot plays at the price of the bet from getBet(1),
    /// afterwards at that of the player's highest bet.
    /// </summary>
    [Fact]
    public void A_simulated_player_who_follows_the_player_pays_as_much_for_a_play()
    {
        Deliver(Cup);
        EnterKnight();
        var machine = SlotMachine.Current;
        Assert.Equal(machine.PlayPriceForBetLevel(Economy.getBet(1)), SpentInOnePlay(), 3);

        SlotsEngine.Instance.PlayerPressSpinButton();
        game.WaitFor("OnSpinEnded");
        Assert.True(Manager.getTournamentForMachine("Knight")!.highestPlayerBet > 0);
        Assert.Equal(machine.currentPlayPrice, SpentInOnePlay(), 3);

        static decimal SpentInOnePlay() =>
            new SimBot(0, SimBot.Behaviors.Doppel) { playsToMake = 1 }.runBot(0, 0, Manager.getTournamentForMachine("Knight")!.highestPlayerBet);
    }

    /// <summary>
    /// 700 seconds don't divide a day evenly, and the anchors include a negative one and one beyond
    /// the 1,440 minutes of a day. The time left may exceed neither the length nor a few seconds of
    /// leeway.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-7)]
    [InlineData(1439)]
    [InlineData(5000)]
    public void A_new_tournament_runs_now_wherever_its_cycle_is_anchored(int minutes)
    {
        var tourney = Definition($"""["Cup", 700, {minutes}]""").createTourney();

        Assert.False(tourney.detectTimeCheat());
        Assert.InRange(tourney.getSecondsLeft(), 5, 705);
    }

    /// <summary>
    /// 40 percent of 200 players are 80, give or take three. The weights of 40 and 60 already fill
    /// the hundred, so the 5 for dopp3 must bring no bot.
    /// </summary>
    [Fact]
    public void The_field_keeps_to_the_weights_of_the_last_difficulty_there_is()
    {
        var field = Definition("""["Cup",600,0,[],0,200,200,5,0,5,1,1,0,0,0,[{"pace":9},{"DOPP":40,"dopp2":60,"dopp3":5,"half1":0}]]""").createTourney().botList;

        Assert.InRange(field.Count(bot => bot.behavior == SimBot.Behaviors.Doppel), 77, 83);
        Assert.All(field, bot => Assert.InRange(bot.behavior, SimBot.Behaviors.Doppel, SimBot.Behaviors.Doppel2x));
    }

    [Fact]
    public void A_field_catches_up_on_a_day_without_a_long_frame()
    {
        // the first attempt also compiles the code, so one good attempt is proof enough
        Assert.Contains(Enumerable.Range(0, 4).Select(_ => LongestFrameOfADay()), took => took.TotalMilliseconds < WorkingTime.Allow(50));
    }

    /// <summary>
    /// Each MoveNext is the work of one frame. Pauses for garbage collection are taken off, as they
    /// count for the whole process and would blame a step for others' garbage. The checks at the
    /// end prove that the day was really played.
    /// </summary>
    static TimeSpan LongestFrameOfADay()
    {
        var tourney = Definition("""["Marathon", 172800]""").createTourney();
        tourney.lastTimestamp = Time.UtcNow.AddDays(-1);
        var (catchUp, longest) = (tourney.CatchUp(), TimeSpan.Zero);

        for (var goesOn = true; goesOn;)
        {
            var (began, paused) = (WorkingTime.Now, GC.GetTotalPauseDuration());
            goesOn = catchUp.MoveNext();
            var took = WorkingTime.Now - began - (GC.GetTotalPauseDuration() - paused);
            if (took > longest) longest = took;
        }

        Assert.InRange(tourney.totalPlayers, 30_000, 200_000);
        Assert.True(tourney.botList[0].score > tourney.botList[^1].score);
        return longest;
    }

    /// <summary>
    /// Of a number, a length that is text, weights whose keys differ only in case and the cup, only
    /// the cup may survive. In a stored record numbers given as text are read, but an unusable nbcb
    /// voids the whole record.
    /// </summary>
    [Fact]
    public void Bad_definitions_and_damaged_records_spoil_no_others()
    {
        Deliver($$"""7, ["Bad", "soon"], ["Twice",1,0,[],0,1,1,1,1,1,1,1,1,1,1,[{"dopp":1,"DOPP":1}]], {{Cup}}""");
        var stored = Assert.Single(Manager.getTournamentList()).serialize();
        (stored["ps"], stored["p"]) = ("12.5", "77");
        Assert.Equal((12.5m, 77m), Read(stored) is var back ? (back.playerScore, back.prize) : default);
        stored["nbcb"] = "3";
        Assert.Equal((0m, DateTime.MinValue), Read(stored) is var lost ? (lost.playerScore, lost.timeEnd) : default);

        // The manager is destroyed first, so that it can't write its own data over the broken text
        // when the game closes.
        Manager.Enabled = false;
        Manager.Object.Destroy();
        game.Step(2);
        Prefs.SetString("SimTournamentData", "[[{");
        Restart();
        game.RunUntil(() => Manager.getTournamentForMachine("Knight") is not null, "the stored definition starts a tournament");

        static SimTournament Read(Dictionary<string, object?> stored) => new((Dictionary<string, object?>)Json.Deserialize(Json.Serialize(stored))!);
    }

    /// <summary>
    /// The second delivery adds Chicken to the running tournament's list, yet the panel must go on
    /// showing Knight alone.
    /// </summary>
    [Fact]
    public void A_tournament_offers_only_machines_that_are_played_for_it()
    {
        Deliver(Cup);
        Deliver(Cup.Replace("\"Knight\"", "\"Chicken\", \"Knight\"", StringComparison.Ordinal));
        Assert.Contains("Chicken", Manager.getTournamentForMachine("Knight")!.machineList);

        game.Click("TournamentsMedal");
        game.Run(1);
        Assert.Equal(["Knight_tile"], Find.One<TournamentGamePanel>()!.logoObjects.Where(logo => logo.Object.Active).Select(logo => logo.gameTexture.picture));
    }

    /// <summary>
    /// The second delivery swaps the machines. Ending the other tournament lets its successor start
    /// with Knight in its definition, but the cup is still running and must keep it.
    /// </summary>
    [Fact]
    public void A_machine_that_is_dealt_to_another_tournament_stays_in_its_own_until_that_ends()
    {
        const string other = """["Other", 600, 0, ["Chicken"], "1000"]""";
        Deliver($"{Cup}, {other}");
        EnterKnight();
        var cup = Manager.getTournamentForMachine("Knight")!;

        Deliver($"{Cup.Replace("Knight", "Chicken", StringComparison.Ordinal)}, {other.Replace("Chicken", "Knight", StringComparison.Ordinal)}");
        Manager.getTournamentForMachine("Chicken")!.timeEnd = Time.UtcNow;
        game.Run(5);
        Assert.Same(cup, Manager.getTournamentForMachine("Knight"));
        Assert.Contains("Knight", cup.machineList);
    }

    /// <summary>
    /// An hour back, the first tournament's stamp of yesterday still lies in the past, and only the
    /// second one's lies in the future. That one must be enough to replace both, so the old objects
    /// are kept for comparison.
    /// </summary>
    [Fact]
    public void After_the_clock_is_put_back_all_tournaments_begin_anew()
    {
        Deliver("""["Unseen", 86400, 0, ["Chicken"], "1000", 0, 0, 5, 0, 5, 0, 0, 0]""" + "," + Cup);
        var before = Manager.getTournamentList().ToArray();
        before[0].lastTimestamp = Time.UtcNow.AddDays(-1);
        before[1].lastTimestamp = Time.UtcNow;

        Skip(-3600);
        game.Run(4);

        Assert.Equal(before.Select(one => one.name), Manager.getTournamentList().Select(one => one.name));
        Assert.Empty(before.Intersect(Manager.getTournamentList()));
    }

    /// <summary>
    /// Loading the lobby takes the window away before it is confirmed. A score of 1 wins first
    /// place, 300 of the 1000, which must be there at once and not again after the restart.
    /// </summary>
    [Fact]
    public void A_prize_whose_window_goes_with_the_scene_is_paid_once()
    {
        Deliver("""["Cup", 600, 0, ["Knight"], "1000", 0, 0, 5, 0, 5, 0, 0, 0]""");
        EnterKnight();
        var tourney = Manager.getTournamentForMachine("Knight")!;
        (tourney.playerScore, tourney.timeEnd) = (1, Time.UtcNow);
        game.RunUntil(() => Find.One<TournamentResultsPopUpWithRankings>() is { Running: true }, "the result");

        KSGWrapper.LoadLevel("Generic_MainMenu");
        game.Run(5);
        Assert.Equal(300, game.Player.total_tournaments);
        Restart();
        EnterKnight();
        Assert.Equal(300, game.Player.total_tournaments);
    }

    /// <summary>
    /// The manager is switched off meanwhile, so that it can't settle the tournament before the
    /// player has entered.
    /// </summary>
    [Fact]
    public void Who_comes_to_its_machine_as_a_tournament_ends_is_there_for_the_result()
    {
        Deliver("""["Cup", 600, 0, ["Knight"], "1000", 0, 0, 5, 0, 5, 0, 0, 0]""");
        var tourney = Manager.getTournamentForMachine("Knight")!;
        Manager.Enabled = false;
        (tourney.playerScore, tourney.timeEnd) = (1, Time.UtcNow);
        EnterKnight();
        Manager.Enabled = true;
        game.RunUntil(() => Find.One<TournamentResultsPopUpWithRankings>() is { Running: true }, "the result");
    }

    /// <summary>
    /// In WWLGWB the streak of two is given up, a new win makes one, and the late payment joins
    /// both to three. In WWLGBB the second payment adds nothing. In WBW nothing was offered yet, so
    /// the payment changes nothing.
    /// </summary>
    [Theory]
    [InlineData("WWW", 3)]
    [InlineData("WLBWW", 3)]
    [InlineData("WWWLL", 3)]
    [InlineData("WBW", 2)]
    [InlineData("WLW", 1)]
    [InlineData("WLwW", 3)]
    [InlineData("WWLL", 0)]
    [InlineData("WWLGB", 2)]
    [InlineData("WWLGBB", 2)]
    [InlineData("WWLGWB", 3)]
    [InlineData("WUB", 1)]
    [InlineData("WLGWLB", 2)]
    public void A_streak_takes_wins_losses_and_bought_chances(string results, int wins)
    {
        game.Player.level = 20;
        NotificationCenter.Post("OnDataReady");
        var (streak, end, chance) = (SimTourneyJackpot.get("Cup")!, Time.UtcNow.AddHours(-2), new PurchaseModel());

        // Won, Lost, lost Unseen, won soon after as staff has cut the tournament short, Given up, and Bought: the payment for the first offer arrives
        foreach (var result in results)
        {
            if (result == 'B') SimTourneyJackpot.GrantSecondChance(PurchasesHandler.Instance, chance);
            if (result == 'G') streak.reset();
            if (result is 'W' or 'L' or 'U') end = end.AddSeconds(600);
            if (result == 'w') end = end.AddSeconds(10);
            if (result is 'L' or 'U') streak.addLost(40, toldAt: result == 'L' ? end : default);
            if (streak.jackpotLost && chance.ExtraInfo == "") streak.OfferSecondChance(chance);
            if (result is not ('W' or 'w')) continue;
            if (!streak.canStreak(end, 600)) streak.reset();
            streak.addWin(110.5m, end, 10);
        }

        Restart();
        streak = SimTourneyJackpot.get("Cup")!;
        Assert.Equal((wins, wins), (streak.winStreak, streak.prevPositions.Count));
        // Each win of 110.5 counts as 110, so three make 330 before prizeMult; collecting twice
        // must pay only once.
        var due = wins == 3 ? 330 * streak.prizeMult : 0;
        streak.collect();
        streak.collect();
        Assert.Equal(due, game.Player.total_tournaments);
    }

    /// <summary>
    /// getTournamentPayout counts places from 0, hence rank - 1. The gain may be larger than the
    /// payout, because the spins can win credits too. The button is pressed in each frame until the
    /// mode ends, with up to 600 seconds for it.
    /// </summary>
    [Fact]
    public void A_first_tournament_of_forty_spins_ends_among_the_best_ten_and_pays_that_place()
    {
        TournamentLaunch.LaunchTournamentSlot("Knight", 100);
        game.WaitFor("OnReelsInitialized");
        game.Run(3);
        var credits = game.Player.credits;

        game.RunUntil(() =>
        {
            if (SpinTournament.tournamentMode) SlotsEngine.Instance.PlayerPressSpinButton();
            return !SpinTournament.tournamentMode;
        }, "forty spins", 600);

        var rank = (int)Assert.Single(App.Data!.tournamentHistory)["rank"]!;
        Assert.InRange(rank, 1, 10);
        Assert.InRange(game.Player.credits - credits, SpinTournament.getTournamentPayout(rank - 1), decimal.MaxValue);
        Assert.Equal([2500m, 1100, 300, 25, 0], ((int[])[0, 3, 4, 49, 50]).Select(SpinTournament.getTournamentPayout));
    }
}
