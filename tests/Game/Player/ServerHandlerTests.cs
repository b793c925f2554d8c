/*
 * Drives ServerHandler against a local GameServer and checks that registering, flushing, resets,
 * awards and restores neither lose nor double what a player owns. A Run is one start of the game
 * on a data folder: it loads the player, connects the requester and lets an Ear note how each
 * answer turned out. Closing a Run and opening another on the same folder plays a restart. Flush
 * asks ServerHandler to send and steps the world until the reply is delivered. Trouble comes from
 * server.Mood, from a second server or from settings put back out of a backup.
 */
using System.Text.Json.Nodes;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class ServerHandlerTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    /// <summary>
    /// The server's clock stands still, so differences from it come from the game's side alone.
    /// </summary>
    readonly GameServer server = new() { Clock = () => World.FirstDay.AddHours(3) };

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// NotificationCenter gets these methods as names in strings, so they look unused, and renaming
    /// one means changing the call to Observe too.
    /// </summary>
    sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        void OnServerResponded() => Heard.Add("responded");

        void OnServerFailed() => Heard.Add("failed");

        void OnServerImportResponded() => Heard.Add("imported");

        void OnServerImportFailed() => Heard.Add("not imported");
    }

    /// <summary>One run of the game on its data folder.</summary>
    sealed class Run : IDisposable
    {
        readonly World world;

        public Run(string folder, GameServer server)
        {
            world = new(folder);
            Player.Load();
            App.ApiRequester = new(server.Address);
            App.Storage = new("");
            new SceneObject("scene").Add<PrefsSerializationManager>();
            Ear = new SceneObject("ear").Add<Ear>();
            NotificationCenter.Observe(Ear, "OnServerResponded", "OnServerFailed", "OnServerImportResponded", "OnServerImportFailed");
        }

        public Ear Ear { get; }

        public Player Player => App.Player;

        /// <summary>
        /// Makes one full round: the request is noted, sent, answered and delivered before this
        /// returns.
        /// </summary>
        public void Flush(bool reset = false)
        {
            ServerHandler.Instance.RequestDataFlush(reset: reset);
            Exchange();
        }

        /// <param name="hoursAsleep">How long the device sleeps over the reply.</param>
        public void Exchange(int hoursAsleep = 0)
        {
            world.Step();
            OpenRequests.Wait();
            // The clock is moved after the answer has come in but before the game sees it.
            world.Epoch += TimeSpan.FromHours(hoursAsleep);
            world.Step();
        }

        public void Dispose() => world.Dispose();
    }

    /// <summary>
    /// The same name gives the same folder, hence a restart; another name is another device at the
    /// same server.
    /// </summary>
    Run Start(string player = "a") => new(Path.Combine(folder, player), server);

    [Fact]
    public void A_new_player_registers_flushes_and_is_the_same_after_a_restart()
    {
        string id, secret;
        using (var run = Start())
        {
            run.Flush();
            id = run.Player.id;
            Assert.Matches(@"^\d+$", id);
            Assert.Matches(@"^\d{4}-\d{4}-\d{4}$", run.Player.support);
            run.Player.AddCredits(250, "Reel");
            run.Flush();
            Assert.Equal(["responded", "responded"], run.Ear.Heard);
            // 600 at the start and 250 won make 850, which the server keeps as text.
            Assert.Equal("850", (string)server.Players.Find(id)!.Record["credits"]!);
            run.Player.SaveState(true);
            secret = ProtectedStore.Current.GetString("server_secret");
        }
        Assert.NotEmpty(secret);
        // GetFiles doesn't descend into subfolders, so this searches the plain settings and not
        // the protected store, where the secret belongs.
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "a"))) Assert.DoesNotContain(secret, File.ReadAllText(file));

        using var next = Start();
        // Compared before the first flush, so both values come from the device alone.
        Assert.Equal((id, 850m), (next.Player.id, next.Player.credits));
        next.Flush();
        Assert.Equal(["responded"], next.Ear.Heard);
    }

    /// <summary>
    /// Either the device loses its secret, because its protected folder is deleted, or it meets a
    /// server that has no records.
    /// </summary>
    [Theory]
    [InlineData("secret")]
    [InlineData("server")]
    public void A_player_whom_the_server_cannot_know_registers_anew_keeps_his_record_and_is_told(string lost)
    {
        string support;
        using (var run = Start())
        {
            run.Flush();
            run.Player.level = 9;
            run.Flush();
            support = run.Player.support;
            Assert.Empty(ServerHandler.ParsedMessages);
        }
        using var empty = new GameServer();
        var asked = lost == "server" ? empty : server;
        if (lost == "secret") Directory.Delete(Path.Combine(folder, "a", "protected"), recursive: true);

        using var next = new Run(Path.Combine(folder, "a"), asked);
        next.Flush();
        // Only one flush is asked for, but two answers are heard: the handler sends again by
        // itself after the first, and these rounds let it finish.
        next.Exchange();
        next.Exchange();
        var known = asked.Players.Find(next.Player.id)!;
        Assert.Equal((9, 9, known.Support), (next.Player.level, known.Level, next.Player.support));
        // The new registration brings a new support id, which is why the player is told
        // "codes_changed".
        Assert.NotEqual(support, known.Support);
        Assert.Equal(["responded", "responded"], next.Ear.Heard);
        Assert.Equal("codes_changed", Assert.Single(ServerHandler.ParsedMessages).Message);
    }

    /// <summary>
    /// The second server has never seen the player and would welcome him again. The gift from the
    /// first is still waiting uncashed, and it must remain the only one.
    /// </summary>
    [Fact]
    public void A_player_is_welcomed_once_also_by_a_server_that_has_lost_its_records()
    {
        using var empty = new GameServer();
        foreach (var one in new[] { server, empty })
        {
            one.Feature<WelcomeGift>().IsOn = true;
            using var run = new Run(Path.Combine(folder, "a"), one);
            run.Flush();
            run.Exchange();
            run.Flush();
            Assert.Equal("credits", Assert.Single(ServerHandler.Awards).kind);
        }
    }

    [Fact]
    public void A_hard_reset_keeps_the_support_id_and_brings_a_new_link_code()
    {
        using var run = Start();
        run.Flush();
        var (support, code) = (run.Player.support, run.Player.linkCode);
        run.Flush();
        // An ordinary flush leaves the link code alone, so the change checked below is due to the
        // reset.
        Assert.Equal(code, run.Player.linkCode);

        run.Player.HardReset();
        // ServesStaff is switched on in each test here that flushes with reset: true.
        server.ServesStaff = true;
        run.Flush(reset: true);
        Assert.Equal(support, run.Player.support);
        // The code must be neither the old one nor the "000000" of an unregistered player.
        Assert.DoesNotContain(run.Player.linkCode, new[] { code, "000000" });
    }

    /// <summary>
    /// The server still holds level 9, which would win over level 1 in a usual merge. The plain
    /// flush after the restart ends at level 1 on both sides, so the unheard reset was stored and
    /// sent along.
    /// </summary>
    [Fact]
    public void A_reset_that_the_server_did_not_hear_is_told_again_after_the_next_start()
    {
        server.ServesStaff = true;
        using (var run = Start())
        {
            run.Flush();
            run.Player.level = 9;
            run.Flush();
            server.Mood = ServerMood.Failing;
            run.Player.BeginAnew();
            run.Flush(reset: true);
            server.Mood = ServerMood.Normal;
        }

        using var next = Start();
        next.Flush();
        Assert.Equal((1, 1), (next.Player.level, (int)server.Players.Find(next.Player.id)!.Record["level"]!));
    }

    /// <summary>
    /// The first reset speaks of level 8 and the second, asked for before any answer, of level 7.
    /// If the first answer settled both, the server's 8 would be ahead and come back with the last
    /// flush.
    /// </summary>
    [Fact]
    public void A_second_reset_is_not_settled_by_the_answer_to_the_first()
    {
        server.ServesStaff = true;
        using var run = Start();
        run.Flush();
        run.Player.level = 9;
        run.Flush();
        run.Player.level = 8;
        ServerHandler.Instance.RequestDataFlush(reset: true);
        run.Player.level = 7;
        run.Flush(reset: true);
        run.Flush();
        Assert.Equal(7, run.Player.level);
    }

    /// <summary>
    /// Two requests in a row make a single call to the server. The one left waiting joins the next
    /// flush, so the count then is 2 and not 3.
    /// </summary>
    [Fact]
    public void A_second_flush_waits_for_the_next_occasion()
    {
        using var run = Start();
        ServerHandler.Instance.RequestDataFlush();
        run.Flush();
        Assert.Equal(1, server.RequestCount);
        run.Flush();
        Assert.Equal(2, server.RequestCount);
    }

    [Theory]
    [InlineData(ServerMood.Failing)]
    [InlineData(ServerMood.Garbage)]
    public void A_failed_flush_changes_nothing_and_puts_back_what_goes_once(ServerMood mood)
    {
        using var run = Start();
        run.Flush();
        server.Mood = mood;
        // The jackpot and the Facebook id are sent once only. After a failure both must stand as
        // before, 7 and "default"; after a success they read -1 and "sent".
        run.Player.Properties.SyncJackpot = 7;
        Prefs.SetString("facebook_app_user_id", "me");
        run.Flush();
        Assert.Equal(["responded", "failed"], run.Ear.Heard);
        Assert.Equal((7m, "default", 600m), (run.Player.Properties.SyncJackpot, Prefs.GetString("sent_facebook_app_user_id"), run.Player.credits));

        server.Mood = ServerMood.Normal;
        run.Flush();
        Assert.Equal((-1m, "sent"), (run.Player.Properties.SyncJackpot, Prefs.GetString("sent_facebook_app_user_id")));
    }

    /// <summary>
    /// Level 6 is behind the server's 7, so the 99999 credits give way to 7000. At an equal level
    /// the purchase total decides: 0 is behind 5, and 9000 replaces 100. Only a reset pushes the
    /// lower level 3 through.
    /// </summary>
    [Fact]
    public void A_record_that_fell_behind_takes_the_servers()
    {
        using var run = Start();
        run.Flush();
        (run.Player.level, run.Player.credits) = (7, 7000);
        run.Flush();
        (run.Player.level, run.Player.credits) = (6, 99999);
        run.Flush();
        Assert.Equal((7, 7000m), (run.Player.level, run.Player.credits));
        (run.Player.NumPurchase, run.Player.TotalPurchase, run.Player.credits) = (1, 5, 9000);
        run.Flush();
        (run.Player.NumPurchase, run.Player.TotalPurchase, run.Player.credits) = (0, 0, 100);
        run.Flush();
        Assert.Equal((1, 5, 9000m), (run.Player.NumPurchase, run.Player.TotalPurchase, run.Player.credits));
        run.Player.level = 3;
        server.ServesStaff = true;
        run.Flush(reset: true);
        Assert.Equal(3, run.Player.level);
    }

    /// <summary>
    /// The backup holds a new player with 600 credits, while the server knows 7000, 100 VIP points
    /// and 5 spent. Two starts without an answer then add 200 and 300 credits, 2 and 3 points and
    /// the same amounts spent. The merge must give 7500, 105 and 10.
    /// </summary>
    [Fact]
    public void What_was_bought_since_a_backup_was_put_back_comes_on_top_of_the_servers_record()
    {
        var settings = Path.Combine(folder, "a", "settings.json");
        using (var run = Start()) run.Flush();
        var backup = File.ReadAllBytes(settings);
        using (var run = Start())
        {
            (run.Player.level, run.Player.credits, run.Player.VipPonts, run.Player.TotalPurchase) = (7, 7000, 100, 5);
            run.Flush();
        }

        // Only settings.json goes back; the protected folder keeps what it has learned since.
        File.WriteAllBytes(settings, backup);
        server.Mood = ServerMood.Failing;
        foreach (var price in new[] { 2, 3 })
        {
            using var run = Start();
            Wallet.Pay(100 * price, "PurchasesHandler", () => run.Player.TotalPurchase += price);
            run.Player.VipPonts += price;
            run.Flush();
        }
        server.Mood = ServerMood.Normal;
        using var last = Start();
        // The second round shows that gains already added to the server's record aren't added
        // again.
        for (var i = 0; i < 2; i++)
        {
            last.Flush();
            Assert.Equal((7, 7500m, 105, 10f), (last.Player.level, last.Player.credits, last.Player.VipPonts, last.Player.TotalPurchase));
        }
    }

    /// <summary>
    /// The backup is taken when the gain of 1000 is still unheard by the server. The server later
    /// hears of 1000, 200 and 5 and stands at 1805. After the backup is put back, the 1000 looks
    /// unheard again, but only the new 30 may come on top, which makes 1835.
    /// </summary>
    [Fact]
    public void What_a_backup_holds_and_the_server_has_heard_of_since_counts_once()
    {
        var settings = Path.Combine(folder, "a", "settings.json");
        // One start of the game that gains something and tries to tell the server; the server's
        // mood decides whether it hears.
        void Gain(decimal credits, int levels = 0)
        {
            using var run = Start();
            Wallet.Pay(credits, "PurchasesHandler", () => run.Player.level += levels);
            run.Flush();
        }

        Gain(0);
        server.Mood = ServerMood.Failing;
        Gain(1000);
        var backup = File.ReadAllBytes(settings);
        Gain(200);
        server.Mood = ServerMood.Normal;
        // The six levels put the server's record ahead of the backup, so that it is the one taken
        // in the last merge.
        Gain(5, levels: 6);

        File.WriteAllBytes(settings, backup);
        server.Mood = ServerMood.Failing;
        Gain(30);
        server.Mood = ServerMood.Normal;
        using var last = Start();
        last.Flush();
        Assert.Equal((7, 600m + 1000 + 200 + 5 + 30), (last.Player.level, last.Player.credits));
    }

    /// <summary>
    /// Three awards of the kind "command" arrive, one of them unreadable, and exactly one copy of
    /// the record is kept at the server. It has the current balance but not the access token.
    /// </summary>
    [Fact]
    public void The_server_may_ask_for_a_copy_of_the_record_and_gets_no_secrets()
    {
        using var run = Start();
        run.Flush();
        run.Player.Properties.fb_access_token = "secret";
        run.Player.credits = 777;
        var deliveries = server.Feature<ServerDeliveries>();
        deliveries.AddAward(run.Player.id, "command", """{"cmd":"ServerHandler","mtd":"RequestDataFlush"}""");
        deliveries.AddAward(run.Player.id, "command", "nonsense");
        deliveries.AddAward(run.Player.id, "command", """{"cmd":"ServerHandler","mtd":"SendServerUpdate","prms":[1]}""");
        run.Flush();
        run.Exchange();
        var copy = Assert.Single(server.Feature<BlobRoutes>().Kept);
        Assert.Contains("777", copy);
        Assert.DoesNotContain("secret", copy);
    }

    [Fact]
    public void Awards_and_notices_come_once_and_wait_over_a_restart()
    {
        using (var run = Start())
        {
            run.Flush();
            var id = run.Player.id;
            server.Feature<ServerDeliveries>().AddAward(id, "", "500");
            // Chances go to the bonus wheel at once, whereas credits wait in Awards until they are
            // cashed out.
            server.Feature<ServerDeliveries>().AddAward(id, "chances", "2");
            server.Feature<ServerDeliveries>().AddAward(id, "command", """{"cmd":"App","mtd":"Quit"}""");
            server.Feature<ServerDeliveries>().AddNotice(id, "Hello", "OK_CLOSE");
            run.Flush();
            // Further flushes must not grant the same awards again; the wheel stays at 2.
            run.Flush();
            run.Flush();
            Assert.Equal(2, BonusWheelRecord.Current.wheel_spins);
        }

        using (var run = Start())
        {
            // Touching Instance brings the handler to life before its static lists are read.
            // Nothing has been flushed in this start, so the lists come from what the device
            // stored.
            _ = ServerHandler.Instance;
            Assert.Equal(new MessageParams("Hello", PromptType.OK_CLOSE, false), Assert.Single(ServerHandler.ParsedMessages));
            Assert.Equal(("credits", 500m, 2), (ServerHandler.Awards[0].kind, Assert.Single(ServerHandler.Awards).amount, BonusWheelRecord.Current.wheel_spins));
            // An unknown id must do nothing; the final 1100 is 600 plus one payment of 500.
            ServerHandler.CashOutAward("unknown");
            ServerHandler.CashOutAward(ServerHandler.Awards[0].id);
            ServerHandler.PopFirstMessage();
            run.Exchange();
        }

        using var last = Start();
        _ = ServerHandler.Instance;
        Assert.Empty(ServerHandler.ParsedMessages);
        Assert.Empty(ServerHandler.Awards);
        Assert.Equal((1100m, 500m), (last.Player.credits, last.Player.total_awards));
    }

    /// <summary>
    /// The backup is made while the award of 2 is still undelivered, so the restored server offers
    /// it once more beside the new 30. The sum of 32 shows the 2 paid once and the 30 not mistaken
    /// for it.
    /// </summary>
    [Fact]
    public void A_server_that_was_set_back_pays_no_award_again_and_none_of_its_next_is_taken_for_an_old_one()
    {
        var now = World.FirstDay;
        var (data, backup) = (Path.Combine(folder, "server"), Path.Combine(folder, "backup.db"));
        using var run = Start();
        // Runs a server on the shared data folder for a few flushes and closes it, so that its
        // database can be copied afterwards. Each server has its own address, hence the new
        // requester.
        void Serve(string award, int flushes)
        {
            // The clock moves on by a minute with each reading, so no two moments at the server
            // are alike.
            using var kept = new GameServer(data) { Clock = () => now += TimeSpan.FromMinutes(1) };
            App.ApiRequester = new(kept.Address);
            if (award != "") kept.Feature<ServerDeliveries>().AddAward(run.Player.id, "chances", award);
            for (var i = 0; i < flushes; i++) run.Flush();
        }

        Serve("", flushes: 1);
        Serve("2", flushes: 0);
        File.Copy(Path.Combine(data, "server.db"), backup);
        Serve("", flushes: 2);
        File.Copy(backup, Path.Combine(data, "server.db"), overwrite: true);
        Serve("30", flushes: 2);
        Assert.Equal(32, BonusWheelRecord.Current.wheel_spins);
    }

    /// <summary>
    /// Slips an award with an id that is no number into each user reply.
    /// </summary>
    sealed class GarbledAwards : ServerFeature
    {
        protected override void AddToUserReply(ServerPlayer player, JsonObject reply) =>
            reply["user"]!["awards"] = new JsonArray([new JsonObject { ["id"] = "7x", ["kind"] = "chances", ["amount"] = "3" }]);
    }

    [Fact]
    public void An_award_with_a_garbled_id_is_left_out_and_costs_no_flush()
    {
        using var garbling = new GameServer("", new GarbledAwards());
        using var run = Start();
        App.ApiRequester = new(garbling.Address);
        // as an earlier version has noted it
        Prefs.SetString("server_received", """["x",5]""");
        for (var i = 0; i < 3; i++) run.Flush();
        Assert.Equal((3, 0), (run.Ear.Heard.Count(news => news == "responded"), BonusWheelRecord.Current.wheel_spins));
    }

    /// <summary>
    /// The three chances are granted at the first start and must be gone from the store at the
    /// second, where the wheel still shows 3. The credits stay for the player to cash out.
    /// </summary>
    [Fact]
    public void A_stored_award_of_chances_is_granted_at_one_start_only()
    {
        using (Start())
        {
            Prefs.SetString("awards_available", """[{"id":"1","kind":"more chances","amount":"3"},{"id":"2","kind":"credits","amount":"4"}]""");
            Prefs.Save();
        }
        for (var i = 0; i < 2; i++)
        {
            using var run = Start();
            _ = ServerHandler.Instance;
            run.Exchange();
            Assert.Equal((3, "2"), (BonusWheelRecord.Current.wheel_spins, Assert.Single(ServerHandler.Awards).id));
        }
    }

    [Fact]
    public void Progress_moves_to_another_device()
    {
        string support, code;
        using (var run = Start("old"))
        {
            run.Flush();
            (run.Player.level, run.Player.credits) = (30, 5000);
            // the server keeps both rounded up
            (run.Player.experience, run.Player.TotalPurchase) = (100.6m, 4.99f + 4.99f + 4.99f);
            run.Flush();
            (support, code) = (run.Player.support, run.Player.linkCode);

            // his own codes undo nothing
            run.Player.credits = 6000;
            ServerHandler.Instance.importProgress(support, code);
            run.Exchange();
            // His own codes are answered as a success, but the unsent 6000 isn't replaced by the
            // server's 5000.
            Assert.Equal(("imported", 6000m), (run.Ear.Heard[^1], run.Player.credits));
        }

        using (var first = Start("new")) first.Flush();
        using var fresh = Start("new");
        var id = fresh.Player.id;
        // the server hasn't heard of this start yet, nor of what it has brought
        Wallet.Pay(70, "PurchasesHandler");
        ServerHandler.Instance.importProgress(support, "WRONG");
        fresh.Exchange();
        Assert.Equal(1, fresh.Player.level);
        // Level 40 is ahead of the other device's 30. An import isn't a merge, so 30 must win all
        // the same.
        fresh.Player.level = 40;
        ServerHandler.Instance.importProgress(support, code);
        fresh.Flush();
        fresh.Flush();
        // Two flushes follow the import but only one is answered as a flush, since the first round
        // is taken up by the import.
        Assert.Equal(["not imported", "imported", "responded"], fresh.Ear.Heard);
        // The device keeps its own id. The 70 credits gained before the import are replaced with
        // the rest of its record, so the balance is 5000 and not 5070.
        Assert.Equal((id, 30, 5000m), (fresh.Player.id, fresh.Player.level, fresh.Player.credits));
        Assert.Equal((true, support, 5000m), (fresh.Player.Properties.Imported, fresh.Player.Properties.OldSupportId, fresh.Player.Properties.coinsLastTransfer));
    }

    [Fact]
    public void A_restore_whose_answer_never_came_has_changed_nothing()
    {
        string support, code;
        using (var run = Start("old"))
        {
            run.Flush();
            run.Player.level = 30;
            run.Flush();
            (support, code) = (run.Player.support, run.Player.linkCode);
        }
        using (var run = Start("new"))
        {
            run.Flush();
            run.Player.level = 12;
            run.Flush();
            Wallet.Pay(5000, "PurchasesHandler");
            ServerHandler.Instance.importProgress(support, code);
            // The answer is held until the run is closed, as if the game had ended in the middle
            // of the restore.
            OpenRequests.AreHeld = true;
            run.Exchange();
        }
        using var next = Start("new");
        for (var i = 0; i < 2; i++)
        {
            next.Flush();
            // The player still has level 12 and 600 + 5000 credits, and the second round shows
            // that no late import follows.
            Assert.Equal((12, 5600m, false), (next.Player.level, next.Player.credits, next.Player.Properties.Imported));
        }
    }

    [Fact]
    public void The_servers_clock_and_configuration_arrive()
    {
        server.Knobs = new() { ["gameplay"] = new JsonObject { ["nrng_percent"] = 9, ["maxbet"] = "50" } };
        using var run = Start();
        // The level is set before the flush, so the bets must be worked out again when the new
        // limit arrives.
        Economy.setLevel(App.Player.level = 19);
        run.Flush();
        Assert.Equal("""{"nrng_percent":9,"maxbet":"50"}""", Prefs.GetString("gameplay"));
        // the highest bet follows the same reply
        Assert.Equal(50, Economy.getBet(99));
        Assert.InRange((ServerHandler.serverTime - server.Clock()).TotalSeconds, -1, 1);

        ServerHandler.Instance.RequestDataFlush();
        run.Exchange(hoursAsleep: 8);
        // The server's clock stands still, so the 8 hours slept over the reply must show up as the
        // whole difference.
        Assert.InRange((ServerHandler.serverTime - server.Clock()).TotalHours, 7.99, 8.01);
    }

    /// <summary>
    /// Eight lanes, each with its own folder, kill and reopen the same game 13 times. A kill may
    /// fall between any two steps, so the number of plays isn't known beforehand; what must hold is
    /// that the credits fit the plays, for example 642 after 6.
    /// </summary>
    [Fact]
    public void Killing_the_game_during_a_flush_never_makes_or_loses_credits()
    {
        Parallel.For(0, 8, lane =>
        {
            var data = Path.Combine(folder, "lane" + lane);
            for (var attempt = 0; attempt < 13; attempt++)
            {
                // Waits for 1 to 8 reports before the kill, spread over lanes and attempts: lane 3
                // in attempt 2 has (10 + 3) % 8 + 1 = 6.
                var told = PlayingProcess.RunAndKill(data, server.Address, plays: 1 + (attempt * 5 + lane) % 8);
                using var run = new Run(data, server);
                // A number is told only after its save has reached the disk, so no fewer plays may
                // be found; more are possible, since the game plays on until it dies.
                Assert.True(run.Player.LifetimePlays >= told);
                Assert.Equal(PlayingProcess.CreditsAfter(run.Player.LifetimePlays), run.Player.credits);
            }
        });
    }
}
