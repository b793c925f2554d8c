/*
 * Exercises the staff's debug pages, sampler, error list and machine picker inside a running game.
 * Start builds a DriveRun over the temporary folder and waits for the lobby; Play sends steps and
 * asserts at once, so the C# lines after it read a state reached without a failed step. StepWhile
 * drives the host while a sampler works, without letting game time pass. Tests that need a second
 * run dispose the first and start again on the same folder, so saved data carries over. Two
 * theories at the end check plain functions and need no run.
 */
using Brightwin.Desktop;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class StaffTests : IDisposable
{
    const string F5 = "key 286", F12 = "key 293";

    readonly TemporaryFolder place = new();
    /// <summary>
    /// Stays null in the theories that never start a game, which is why Dispose tests for it.
    /// </summary>
    DriveRun run;

    static DebugPanelInstantiator Staff => DebugPanelInstantiator.Instance!;

    public void Dispose()
    {
        // The run goes first because it keeps its data in the folder that is removed next.
        run?.Dispose();
        place.Dispose();
    }

    [Fact]
    public void Cheats_do_what_they_say()
    {
        // One game serves all the cases, so their order matters: a row starts from what the rows
        // before it left. For example, +25 leads to VIP level 26 and the following -1 to 25; the
        // points are then set to 118300 so that +1 has a known start.
        Start(staff: true, "set player.level 30", "tournaments", "enter Knight", "rest");
        var cheats = SROptions_ReelCheats.Instance;
        (OptionPage Page, string Row, string[] Then)[] cases =
        [
            (SROptions_Store.Instance, "+25", ["expect VipHandler.EarnedLevel == 26"]),
            (SROptions_Store.Instance, "-1", ["expect VipHandler.EarnedLevel == 25", "set player.VipPonts 118300"]),
            (SROptions_Store.Instance, "+1", ["expect player.VipPonts == 132577"]),
            (SROptions_Resets.Instance, "Bonus Collect: 30sec Reset", ["expect BonusWheelManager.FreeSpinAvailable == false"]),
            (SROptions_Resets.Instance, "Disable Bonus Wheel (STFU)", ["sleep 16", "expect BonusWheelManager.FreeSpinAvailable == false"]),
            (SROptions_Resets.Instance, "Disable Bonus Wheel (STFU)", ["sleep 1", "expect BonusWheelManager.FreeSpinAvailable"]),
            (cheats, "Ludicrous EXP", ["play-on", "play-on", "expect player.level >= 31"]),
            (cheats, "No EXP", ["play-on", "expect PlayerScore.LastAddedXp == 0"]),
            (cheats, "Reset House Prize", ["expect HousePrizeManager.PlayerLevel == 1"]),
            (cheats, "-75% Spins", ["expect HousePrizeRecord.Current.spinsLeft == 12"]),
            (cheats, "Almost Master", ["expect HousePrizeManager.PlayerLevel == 100", "expect HousePrizeManager.WinningsRequired <= 2"]),
            (cheats, "Start Now", ["expect RoroVazezorChallengeController.State == Offered"]),
        ];
        foreach (var (page, row, then) in cases)
        {
            // Single makes the test fail when a row's name is missing or occurs twice on its page.
            // The row is pressed directly, without opening the page.
            page.Options.Single(option => option.Name == row).Press();
            Play(then);
        }

        var level = App.Player.level;
        var need = Economy.xpNeeded;
        // The report must hold one line end for each level from the present one to 100 inclusive:
        // 70 at level 31.
        Assert.Equal(101 - level, PlayerTraces.getPlayerLevelEconString().Count('\n'));
        // Writing the report must leave the player's level and needed experience as they were,
        // hence the values read beforehand.
        Assert.Equal((level, need), (App.Player.level, Economy.xpNeeded));
    }

    /// <summary>
    /// The steps stand in one string, parted by bars. The last number counts spins the player pays
    /// for: forced respins, free spins and the click on ReplayButton add none, so Derezoda2 with
    /// two clicks on SpinButton expects 2.
    /// </summary>
    [Theory]
    [InlineData("Knight", "play-on 4", 4)]
    [InlineData("RuziredOreda", "force respins|click SpinButton|sleep 1|rest", 1)]
    [InlineData("ZuruDuriz", "force prize-pick|click SpinButton|wait OnFreeSpinsStart 40|sleep 1|click pickerBonusBtn|sleep 1|rest", 1)]
    [InlineData("Racetrack", "force race-won|click SpinButton|sleep 1|rest|sleep 3|rest", 1)]
    [InlineData("SailingShip", "force chest|click SpinButton|sleep 1|rest", 1)]
    [InlineData("Derezoda2", "perk TimedSale4_Respin|force hot-streak|click SpinButton|wait OnSpinEnded|rest|click SpinButton|until FreeSpinResults.respinButton.Object.Active == true|sleep 1|click ReplayButton|sleep 1|rest", 2)]
    public void The_statistics_of_a_machine_agree_with_the_balance(string machine, string steps, int spins)
    {
        Start(staff: true, "set player.level 30", "enter " + machine, "rest", "afford 500000");
        // Read after the setup, so that whatever the afford step does to the balance stays outside
        // the comparison.
        var before = App.Player.credits;
        Play(steps.Split('|'));
        var totals = new MachineTotals(machine);
        // The change in balance must equal winnings less stakes: staking 400 and winning 250 has
        // to show as -150. Comparing a pair reports the spins and the money together when either
        // is off.
        Assert.Equal((spins, App.Player.credits - before), (totals.Spins, (decimal)(totals.AllWon - totals.Spent)));
        Assert.False(totals is { MiniGames: 0, WonInMiniGames: > 0 });
    }

    [Fact]
    public void F5_shows_changed_content_in_lobby_and_machine_unless_a_file_has_a_fault()
    {
        // The copy has to exist before the run is built on it, and the edits below then leave the
        // game's own content alone.
        CopyContent();
        // Built here and not by Start because it needs its own Content; data and content get
        // separate subfolders.
        run = new(Paintings.Setup with { DataFolder = place.File("data"), Staff = true, Content = ContentFolder.At(place.File("content")) }, Beginning.OfGame);
        Play("wait OnLobbyLoadingComplete 20", "set player.level 20", "open SettingsWindow", "sleep 1", "rest");

        // With the misspelt element the reload must be refused as a whole: the button keeps its
        // place, and the message names the file and the line of the fault.
        Change("scenes/Generic_MainMenu.xml", "<LobbyDock/>", "<LobbyDok/>");
        Play(F5, "sleep 1", "expect QuitButton.LocalPosition.Y > 0");
        Assert.Contains("scenes/Generic_MainMenu.xml:16: ", Staff.Tool<DebugMessageDisplay>().textMessage.text);

        // The element is repaired first, since a remaining fault would keep the two real changes
        // from showing.
        Change("scenes/Generic_MainMenu.xml", "<LobbyDok/>", "<LobbyDock/>");
        Change("scenes/Generic_MainMenu.xml", "TopRight -112 -4", "BottomRight -112 300");
        Change("texts/en/Settings.txt", "settings_title = ", "settings_title = New ");
        Play(F5, "sleep 3", "rest", "expect QuitButton.LocalPosition.Y < 0", "open SettingsWindow", "sleep 1");
        Assert.Contains("New SETTINGS", Find.One<SettingsWindow>()!.Object.GetAllBelow<Label>().Select(label => label.text));

        // The same key inside a machine must reload without leaving it, and the machine must still
        // be playable.
        Play("enter Knight", "rest", F5, "sleep 5", "expect LevelManager.currentLevelName == Knight", "play-on 2");
    }

    /// <summary>
    /// Rebuilds the folder tree under "content" by relative path. File.Copy refuses to overwrite,
    /// so this can run only once per temporary folder.
    /// </summary>
    void CopyContent()
    {
        var from = ContentFolder.Own.Path;
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var to = place.File(Path.Combine("content", Path.GetRelativePath(from, file)));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
    }

    /// <summary>
    /// Replaces all occurrences of a text in a copied file. The assertion stops the test here when
    /// the text is absent, instead of letting it go on with an unchanged file.
    /// </summary>
    void Change(string path, string before, string after)
    {
        var file = place.File("content/" + path);
        var text = File.ReadAllText(file);
        Assert.Contains(before, text);
        File.WriteAllText(file, text.Replace(before, after));
    }

    [Fact]
    public void Errors_can_be_copied_each_on_lines_of_its_own_also_those_of_background_work()
    {
        Start(staff: true);

        // Record.Exception catches a really thrown exception, so the log receives one with a stack
        // trace.
        Log.Exception(Record.Exception(() => int.Parse("Lost"))!);
        // Waiting for the task ensures that the background error is logged before the text is
        // read.
        Task.Run(() => Log.Error("Lost in the background")).Wait();

        Assert.Contains("\nLost in the background\n", Staff.Errors.Joined);
        Log.Error("Lost here");
        // An error logged here is followed by the file and method that logged it.
        Assert.Contains($"\nLost here\nStaffTests.cs: {nameof(Errors_can_be_copied_each_on_lines_of_its_own_also_those_of_background_work)}:", Staff.Errors.Joined);
        // Play asserts that the run passed, so the logged errors have to be allowed in this first
        // Play after them.
        Play("allow-error Lost");
    }

    [Fact]
    public void Without_the_switch_nothing_opens_a_page_or_runs_a_cheat()
    {
        // what the staff have left on the device counts for nothing either
        Start(staff: true, "row Date / Time: +21");
        // The second game opens the same folder, so the date shift saved by the staff's run is
        // there to be ignored.
        run.Dispose();
        // Tries the key, a link and an award command, then the key again inside a machine.
        Start(staff: false, F12, """link {"monolith":"HackMachinesWindow"}""", "award command 1", "enter Knight", "rest", F12, "play-on");
        Assert.Equal(Time.UtcNow, DateTimeCheat.UtcNow);
        Assert.Null(DebugPanelInstantiator.Instance);
        Assert.DoesNotContain(World.Current.Objects(), one => one.Layer == DebugPanelInstantiator.Layer);

        var took = new List<bool>();
        // Notes the success flag of each reply. The final comparison with two false values thus
        // also proves that both requests were answered.
        void Hear(string url, Dictionary<string, object?>? reply) => took.Add(new JsonDictionary(reply).getBool("success"));
        // These requests go straight to the server, past the missing pages, so the refusal must
        // come from there.
        App.ApiRequester!.DoPut("/api/machine_math_stats", new Dictionary<string, object?> { ["math"] = new DebugMachineSamplerData(MachineType.ReelsOne, SampleMode.Default).Encode() }, Hear);
        App.ApiRequester.DoPut("/api/game_events/1", new Dictionary<string, object?> { ["v"] = "5", ["user_id"] = App.Player.id, ["reset"] = true }, Hear);
        Play("allow-error 403", "sleep 1");
        Assert.Equal([false, false], took);
    }

    [Fact]
    public void The_sampler_plays_every_machine_beside_the_game_and_leaves_no_trace_in_it()
    {
        Start(staff: true, "enter Knight", "rest", F12, "click Sampling", "click Machine Sampler Window...", "click SelectAll");
        var window = Staff.Tool<DebugMachineSamplerWindow>();
        var machine = SlotMachine.Current;
        // A text of the player's whole state, compared after sampling to show that the game's own
        // player was not touched.
        var before = PlayerTraces.getPlayerAllInfoString();
        window.numberOfSamples = 300;

        // The back key must not close the window while sampling goes on.
        Play("click sampleAllButton", "key 27", "expect-shown MachineSampler");
        StepWhile(() => window.IsSampling);

        // The window has a row for each kind of machine, not for each level, so levels sharing a
        // kind count once.
        Assert.Equal(LevelManager.Instance!.AllMachines.Select(level => level.Kind.Name).Distinct().Count(), window.buttons.Count);
        Assert.All(window.buttons, row => Assert.Equal(("300 samples", true), (row.numberOfSamplesLabel.text, row.samplerData.rtpResult.EndsWith('%'))));
        Assert.Equal(before, PlayerTraces.getPlayerAllInfoString());
        // Same instance, not just an equal one: the sampler must not have replaced the machine in
        // play.
        Assert.Same(machine, SlotMachine.Current);

        // a long report that was read to its end, then a short one
        var scroll = window.details.scroll;
        void Read(MachineType type) => window.details.ShowView(window.buttons.Single(row => row.samplerData.Kind.Type == type));
        Read(MachineType.ZaroVare);
        var beginning = scroll.Object.LocalPosition.Y;
        // Dragging to the far end moves the list by more than 500, which proves that the report
        // was long enough for the reset below to mean something.
        scroll.SetDragAmount(0, 1);
        Assert.True(scroll.Object.LocalPosition.Y > beginning + 500);
        Read(MachineType.Knight);
        // Showing another report must put the list back to its beginning, within a tolerance of 1.
        Assert.Equal(beginning, scroll.Object.LocalPosition.Y, 1f);
        Play("key 27", "key 27", "play-on");
    }

    [Fact]
    public void A_sample_is_stored_and_sent_and_a_cancelled_one_is_not_sent()
    {
        Start(staff: true, F12, "click Sampling", "click Machine Sampler Window...", "sleep 0.1", "type reelsone", "click Sample_ReelsOne/checkbox", "click sendToServerCheckbox");
        var window = Staff.Tool<DebugMachineSamplerWindow>();
        var kept = run.Host.Server.Feature<MachineMathRoutes>();
        // So many samples that the run can't finish by itself before the cancel button is clicked.
        window.numberOfSamples = int.MaxValue;
        Play("click sampleAllButton", "click cancelButton");
        StepWhile(() => window.IsSampling);
        // Sending was ticked, yet the cancelled run must leave nothing on the server.
        Assert.Empty(kept.Kept);

        window.numberOfSamples = 250_000;
        // The click on More moves the mode on from the default to FTUX, the mode under which the
        // result is looked up below.
        Play("click Mode/More", "click sampleAllButton");
        StepWhile(() => window.IsSampling);
        Play("sleep 1", "restart");

        // A fresh object after the restart can only know the results from storage.
        var stored = new DebugMachineSamplerData(MachineType.ReelsOne, SampleMode.FTUX);
        Assert.Contains("running FTUX", stored.samplingResults);
        // Single also rules out that the cancelled run was sent after all.
        Assert.Contains($"\"{stored.rtpResult}\"", Assert.Single(kept.Kept));
    }

    [Fact]
    public void The_sampler_quits_when_it_is_done_unless_another_run_has_begun_meanwhile()
    {
        Start(staff: true, F12, "click Sampling", "click Machine Sampler Window...", "sleep 0.1", "type reelsone", "click Sample_ReelsOne/checkbox", "click quitGameCheckbox");
        var window = Staff.Tool<DebugMachineSamplerWindow>();
        void Sample(int spins)
        {
            window.numberOfSamples = spins;
            Play("click sampleAllButton");
        }

        // This run ends and would have the game quit, but the next begins at once. Its huge count
        // keeps it going through the 11 seconds, and the cancel click shows that the game is still
        // there.
        Sample(300);
        StepWhile(() => window.IsSampling);
        Sample(int.MaxValue);
        Play("sleep 11", "click cancelButton");
        StepWhile(() => window.IsSampling);
        // Nothing follows this run, so after 11 seconds the game has quit and asking the host for
        // its world throws.
        Sample(300);
        StepWhile(() => window.IsSampling);
        Play("sleep 11");
        Assert.Throws<InvalidOperationException>(() => run.Host.World);
    }

    [Fact]
    public void Runs_on_the_current_machine_add_up_and_go_one_at_a_time()
    {
        Start(staff: true, "enter RuzuRuvu", "rest");
        Staff.Runs.StartRunSamples(1000);
        // Asked for while the first is still running: the text must go on speaking of 1,000
        // samples, and afterwards both count, giving at least 2000 spins.
        Staff.Runs.StartRunSamples(1000);
        Assert.Equal("Running 1,000 samples", Staff.Runs.samplingResults);
        // The range allows for a report with somewhat more spins than were asked for.
        Assert.InRange(SpinsInReport(), 2000, 2999);

        // one run alone doesn't earn the last of its features
        Staff.Runs.StartRunSamples(1000);
        Assert.InRange(SpinsInReport(), 3000, 3999);
        Assert.Contains("Feature Reels 3", Staff.Runs.samplingResults);

        Staff.Runs.StartRunVolitility(spinsPerSample: 100, samplesToRun: 20);
        Staff.Runs.StartRunSamples(1000);
        // The count has begun afresh: neither the 3000 earlier spins nor the 20 times 100 of the
        // volatility run are in it.
        Assert.InRange(SpinsInReport(), 1000, 1999);
        // The log line lists the return of each set in brackets, parted by commas: 20 entries,
        // which mustn't all be alike.
        var returns = Log.Lines.Last(line => line.Text.Contains("Sampled 20 sets of 100 Spins in RuzuRuvu")).Text.Split('[')[1].Split(',');
        Assert.Equal((20, true), (returns.Length, returns.Distinct().Count() > 1));

        Play("enter Knight", "rest");
        // Reports belong to a machine: another one shows none, and going back brings the former
        // report up again.
        Assert.Equal("No sample run yet", Staff.Runs.samplingResults);
        Play("enter RuzuRuvu", "rest");
        Assert.InRange(SpinsInReport(), 1000, 1999);

        int SpinsInReport()
        {
            StepWhile(() => Staff.Runs.IsSampling);
            // Takes the first word after "Sampled ". int.Parse accepts no thousands separators
            // here, so the report must write this figure without them.
            return int.Parse(Staff.Runs.samplingResults.Split("Sampled ")[1].Split(' ')[0]);
        }
    }

    [Fact]
    public void After_a_reset_the_next_start_finds_a_new_player_with_the_same_id()
    {
        // Gives the player levels, credits, an active sale, an achievement and a spin, so that the
        // reset has something to undo in each area checked below.
        Start(staff: true, "enter Knight", "rest", F12, "click Player", "click +25", "click +50%", "key 27", "perk TimedSale4_Respin", "row Achievements: Finish Levels", "play-on", "restart", "enter Knight", "rest");
        var id = App.Player.id;
        StoreGiftManager.HandleCollect();

        Play(F12, "click Player");
        // Clicked and run by hand, since the game asks to quit during these ten seconds and
        // further script steps would have no game to play in.
        Taps.Click(Taps.Find("Reset Player")!.Value.At);
        run.Host.Run(10);
        Assert.True(run.Host.World.QuitAsked);
        run.Dispose();
        // Same folder without the staff switch: the new player has to come from what the reset
        // left behind.
        Start(staff: false, "sleep 3");

        Assert.Equal((id, 1, Economy.initialCredits, 0m), (App.Player.id, App.Player.level, App.Player.credits, PlayStatistics.Current.TotalSpins));
        Assert.Equal(0, AchievementLevelingManager.Instance!.CurrentLevelIndex);
        // The gift was collected before the reset, so being ready again shows that its waiting
        // time is gone too.
        Assert.True(StoreGiftManager.ReadyToCollect);
        Assert.False(TimedSalesHandler.Instance.IsTimedSaleActive(SaleType.TimedSale4_Respin));
    }

    [Fact]
    public void The_picker_offers_a_download_again_after_it_has_failed()
    {
        Start(staff: true, F12, "click General", "click Machine Select...", "sleep 0.1");
        // Only a machine that isn't loaded yet has a download that can fail.
        var name = LevelManager.Instance!.AllMachines.First(level => !MachineLoader.MachineLoaded(level)).levelName;
        var tile = $"Pick_{name}";

        Play($"type {name}", "server gone", "allow-error DLCManager", $"click {tile}", "sleep 30");
        Assert.True(Find.Object(tile)!.Get<DebugLevelSelectButton>()!.needsDownloadRoot.ActiveSelf);

        // The first click downloads the machine, the second enters it.
        Play("server normal", $"click {tile}", "sleep 2", $"click {tile}", "wait OnReelsInitialized");
        Assert.Equal(name, LevelManager.currentLevelName);
    }

    /// <summary>
    /// Up to 96.50% the row stays untinted and from 96.51% it is tinted. A greater distance lowers
    /// the green part from 0.8 over 0.6 to 0.4, on either side; an empty result has no tint.
    /// </summary>
    [Theory]
    [InlineData("96.50%", null)]
    [InlineData("96.51%", 0.8f)]
    [InlineData("99.50%", 0.6f)]
    [InlineData("90.49%", 0.4f)]
    [InlineData("", null)]
    public void A_return_is_tinted_by_its_distance_from_the_declared_one(string result, float? green)
    {
        using var world = new World();
        Assert.Equal(green, new DebugMachineSamplerData(MachineType.ReelsOne, SampleMode.Default) { rtpResult = result }.Tint?.G);
    }

    /// <summary>
    /// Of 20,000 characters in lines of 100, the last 11,000 begin at place 9001. The line break at
    /// place 9000 is kept with them, which makes 11,001. Without any line break the cut falls at
    /// exactly 11,000.
    /// </summary>
    [Theory]
    [InlineData(11_000, 100, 11_000)]
    [InlineData(20_000, 100, 11_001)]
    [InlineData(20_000, 30_000, 11_000)]
    public void A_long_text_keeps_its_last_lines(int length, int lineLength, int kept)
    {
        var text = string.Concat(Enumerable.Range(1, length).Select(place => place % lineLength == 0 ? '\n' : 'x'));
        Assert.Equal(text[^kept..], KSGHUDWindow.ClipStringForTextDisplay(text));
    }

    /// <summary>
    /// Replaces the field without disposing its former value, so a test that starts twice disposes
    /// the first run itself.
    /// </summary>
    void Start(bool staff, params string[] steps)
    {
        run = new(Paintings.Setup with { DataFolder = place.Path, Staff = staff }, Beginning.OfGame);
        Play(["wait OnLobbyLoadingComplete 20", "sleep 2", .. steps]);
    }

    /// <summary>
    /// Asserts after each batch, so a failure is reported at the call that caused it, and an
    /// expected error must be allowed no later than in that batch.
    /// </summary>
    void Play(params string[] steps)
    {
        run.Play(steps);
        run.AssertPassed();
    }

    /// <summary>A sample takes real time: however long that is, none of the game's passes.</summary>
    void StepWhile(Func<bool> goesOn) => Assert.True(SpinWait.SpinUntil(() =>
    {
        // Runs at least once, and the assertion fails when the time allowed is used up, so a stuck
        // sampler can't hang the test.
        run.Host.Step(0);
        return !goesOn();
    }, TestBench.Patience));
}
