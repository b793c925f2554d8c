/*
 * Drives a GameServer over HTTP, with its database in a temporary folder, and checks statuses,
 * replies and what is kept. Most tests Register a player, then Flush a user record or Send another
 * request with that player's secret, and read the JSON reply; some also look into the server
 * object. A restart means disposing the server and making another on the same folder, often with
 * the database file changed in between. The server field must hold the one in use, as Send asks it
 * for its address. Tests about time give the server a Clock that reads a local variable, so that
 * time passes by assignment.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;
using Brightwin.Platform;
using Microsoft.Data.Sqlite;

namespace Brightwin.Tests;

public sealed class GameServerTests : IDisposable
{
    /// <summary>
    /// The device is the same in every registration, so calling Register twice gives two players on
    /// one device.
    /// </summary>
    const string Registration = """{"versions":{"knobs":"1"},"device":"d1","bucket":"A","device_properties":{"os":"linux","timezone":1},"ps_knobs":true}""";

    readonly TemporaryFolder folder = new();
    readonly HttpClient http = new();
    /// <summary>
    /// Not readonly, because many tests put another server in its place, with a clock, a feature or
    /// other content.
    /// </summary>
    GameServer server;

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so none sees the players or
    /// files of another.
    /// </summary>
    public GameServerTests() => server = new(folder);

    public void Dispose()
    {
        http.Dispose();
        // The server goes before the folder that holds its database. Some tests have already
        // disposed it by then, so GameServer.Dispose has to bear a second call.
        server.Dispose();
        folder.Dispose();
    }

    [Fact]
    public async Task A_device_is_welcomed_once_however_often_it_registers()
    {
        server.Feature<WelcomeGift>().IsOn = true;
        // the player has closed the game before the first answer came
        await Register();
        // The gift belongs to the device but is handed out with the reply to a flush. The
        // registration above was never followed by one, so the first pass still gets the 500; the
        // second pass is a third player on the same device and gets nothing.
        foreach (var awards in (string[][])[["500"], []])
        {
            var user = (await Flush(await Register(), User(level: 1, credits: "600"))).Reply["user"]!;
            Assert.Equal(awards, user["awards"]!.AsArray().Select(award => (string)award!["amount"]!));
        }
    }

    /// <summary>What a later version of the server might have made of the database.</summary>
    internal sealed class LaterVersion : ServerFeature
    {
        protected override void Seed()
        {
            // SQLite refuses to alter its own tables, so they are left out. With a column more in
            // each of the others, an INSERT that doesn't name its columns would fail.
            foreach (var table in Database.Read("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'", row => row.GetString(0)))
                Database.Run($"ALTER TABLE {table} ADD COLUMN later TEXT");
        }
    }

    [Fact]
    public async Task A_record_survives_a_restart_and_comes_back_only_when_it_is_ahead()
    {
        var player = await Register();
        Assert.Equal(200, (await Flush(player, User(level: 5, credits: "900"))).Status);
        server.Dispose();
        server = new(folder);

        // The level decides what is ahead: 4 is behind the kept 5 although it comes with more
        // credits, so the reply carries the kept record back to the game.
        var behind = (await Flush(player, User(level: 4, credits: "100000"))).Reply["user"]!;
        Assert.Equal((5, "900"), ((int)behind["level"]!, (string)behind["credits"]!));
        // An equal level is not behind. The smaller sum of 700 replaces the 900, as the player may
        // have spent the rest, and the reply brings no record back.
        Assert.Null((await Flush(player, User(level: 5, credits: "700"))).Reply["user"]!["level"]);
        Assert.Equal("700", (string)server.Players.Find(player.Id)!.Record["credits"]!);

        // With ServesStaff on, hard_reset lets a record fall from level 5 to level 1, which an
        // ordinary flush above could not do even from 5 to 4.
        server.ServesStaff = true;
        await Flush(player, User(level: 1, credits: "600"), ""","hard_reset":true""");
        Assert.Equal(1, (int)server.Players.Find(player.Id)!.Record["level"]!);
    }

    [Fact]
    public async Task Only_the_holder_of_the_secret_gets_near_a_record()
    {
        var (player, other) = (await Register(), await Register());
        // Three ways to lack the secret: none, in which case Send leaves out the header, one that
        // nobody has, and one that is valid but belongs to another player.
        foreach (var secret in new[] { "", "x", other.Secret })
        {
            var thief = player with { Secret = secret };
            Assert.Equal(401, (await Flush(thief, User(9, "1"))).Status);
            // Support id and link code are right and belong together, so only the secret can be
            // the reason for the 401. Otherwise anyone could overwrite the record of a player
            // whose id they know.
            Assert.Equal(401, (await Send("POST", "/api/imports", $$"""{"support_id":"{{other.Support}}","link_code":"{{other.Link}}","user_id":"{{player.Id}}"}""", secret)).Status);
        }
        Assert.Empty(server.Players.Find(player.Id)!.Record);
        server.Dispose();
        // Latin1 turns each byte into one character, so a secret of plain letters and digits would
        // be found in the middle of binary data. The server is disposed first, so that what it
        // wrote is in the files.
        foreach (var file in Directory.GetFiles(folder)) Assert.DoesNotContain(player.Secret, File.ReadAllText(file, Encoding.Latin1));
    }

    [Fact]
    public async Task Awards_and_notices_come_until_they_are_confirmed()
    {
        var player = await Register();
        server.Feature<ServerDeliveries>().AddAward(player.Id, "credits", "500");
        server.Feature<ServerDeliveries>().AddNotice(player.Id, "Hello", "OK_CLOSE");
        // This reply already brings both, but it is thrown away as if it had been lost on its way.
        // The next flush has to bring them again.
        await Flush(player, User(1, "600"));

        var user = (await Flush(player, User(1, "600"))).Reply["user"]!;
        var award = Assert.Single(user["awards"]!.AsArray())!;
        Assert.Equal(("credits", "500"), ((string)award["kind"]!, (string)award["amount"]!));

        // Confirms the award alone, by its id. The notice was not confirmed, so it must still be
        // in the same reply that no longer has the award.
        user = (await Flush(player, User(1, "600"), $$""","received":[{{award["id"]}}]""")).Reply["user"]!;
        Assert.Empty(user["awards"]!.AsArray());
        Assert.Equal("OK_CLOSE", (string)Assert.Single(user["notices"]!.AsArray())!["ack"]!);
    }

    [Fact]
    public async Task Donations_after_an_older_database_was_put_back_are_news_to_a_game_that_has_confirmed_later_ones()
    {
        var now = World.FirstDay;
        var (file, backup) = (Path.Combine(folder, "server.db"), folder.File("backup.db"));
        var player = await Register();
        server.Dispose();
        // The copy knows the player but no donations. It is taken while no server has the file
        // open.
        File.Copy(file, backup);
        // Two passes, one for each day. The first asks with received=0, the second with the last
        // number of the first, although the database has been put back and knows nothing of it.
        // Donations numbered from the start again would look collected already, and the list would
        // be empty.
        for (var last = 0; now < World.FirstDay.AddDays(2); now = now.AddDays(1))
        {
            File.Copy(backup, file, overwrite: true);
            // The using block ends the server with each pass, so that the file can be overwritten
            // in the next.
            using (server = new(folder) { Clock = () => now })
            {
                server.Feature<DonationBook>().AddRandomDonations(int.Parse(player.Id));
                var reply = (await Send("GET", $"/api/donations/{player.Id}?received={last}", null, player.Secret)).Reply;
                Assert.NotEmpty(reply["uncollected"]!.AsArray());
                last = (int)reply["last"]!;
            }
        }
    }

    [Fact]
    public async Task Progress_moves_with_support_id_and_link_code()
    {
        var (old, fresh) = (await Register(), await Register());
        await Flush(old, User(30, "123456"));
        string Body(string link) => $$"""{"support_id":"{{old.Support}}","link_code":"{{link}}","user_id":"{{fresh.Id}}"}""";

        // A wrong code is told by success in the reply and not by the status, which stays 200;
        // Five_wrong_codes_stop_all_restores_for_a_minute counts on that.
        Assert.False((bool)(await Send("POST", "/api/imports", Body("WRONG"), fresh.Secret)).Reply["success"]!);
        // The code is sent in small letters, so its case must not matter to someone who types it
        // in.
        var reply = (await Send("POST", "/api/imports", Body(old.Link.ToLowerInvariant()), fresh.Secret)).Reply;
        Assert.True((bool)reply["success"]!);
        // The progress comes from the old player but the id stays that of the asker: fresh now has
        // level 30 and goes on with its own id and secret.
        Assert.Equal((old.Support, 30, fresh.Id), ((string)reply["old_support_id"]!, (int)reply["user"]!["level"]!, (string)reply["user"]!["id"]!));

        // Body gives a flat object with one closing brace, so Replace puts force_valid just before
        // its end. A nested object in Body would get the field several times.
        string Staff(string code) => Body("").Replace("}", $$""","force_valid":"{{code}}"}""");
        Assert.False((bool)(await Send("POST", "/api/imports", Staff(""), fresh.Secret)).Reply["success"]!);
        // Before this code is set, and afterwards with another one, force_valid gains nothing.
        // With the matching code the restore works without the right link code.
        server.CompanyDeviceCode = "staff";
        Assert.False((bool)(await Send("POST", "/api/imports", Staff("stuff"), fresh.Secret)).Reply["success"]!);
        Assert.True((bool)(await Send("POST", "/api/imports", Staff("staff"), fresh.Secret)).Reply["success"]!);
    }

    /// <summary>
    /// Refused are broken JSON, a body that isn't an object, a key given twice, and known fields of
    /// a wrong kind or below zero. Let through are fields the server doesn't know and entries of
    /// received that can't be ids, so that a newer game can still save. Player and secret are right
    /// each time, so the status speaks of the body alone.
    /// </summary>
    [Theory]
    [InlineData("not json", 400)]
    [InlineData("[1]", 400)]
    [InlineData("""{"user":{"level":1,"level":2}}""", 400)]
    [InlineData("""{"user":{"level":"x","credits":"1"},"bucket":"A","device_properties":{}}""", 400)]
    [InlineData("""{"user":{"level":1,"credits":"-5"},"bucket":"A","device_properties":{}}""", 400)]
    [InlineData("""{"user":{"level":1,"credits":"1","email":12},"bucket":"A","device_properties":{}}""", 400)]
    [InlineData("""{"user":{"level":1,"credits":"1"},"bucket":"A","device_properties":{},"received":["a",1.5]}""", 200)]
    [InlineData("""{"user":{"level":1,"credits":"1","new":{"a":[1]}},"bucket":"A","device_properties":{}}""", 200)]
    public async Task Every_field_is_checked(string body, int status)
    {
        var player = await Register();
        Assert.Equal(status, (await Send("PUT", "/api/users/" + player.Id, body, player.Secret)).Status);
    }

    [Fact]
    public async Task Unknown_addresses_huge_bodies_and_moods_are_told_by_status()
    {
        Assert.Equal(404, (await Send("GET", "/api/nothing", null)).Status);
        // The address exists for POST, so the wrong method gives 405 and not 404.
        Assert.Equal(405, (await Send("GET", "/api/users", null)).Status);
        // The text alone is as long as the limit, and the eight characters around it take the body
        // over it.
        Assert.Equal(413, (await Send("POST", "/api/users", "{\"a\":\"" + new string('x', RequestReader.LargestBody) + "\"}")).Status);
        // Set last, because from here on even a request that is in order fails.
        server.Mood = ServerMood.Failing;
        Assert.Equal(500, (await Send("POST", "/api/users", Registration)).Status);
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("half")]
    [InlineData("folder")]
    [InlineData("link")]
    [InlineData("DROP TABLE deliveries; DROP TABLE players")]
    [InlineData("ALTER TABLE versions RENAME COLUMN version TO age")]
    public async Task Records_that_cannot_be_used_are_set_aside(string damage)
    {
        var player = await Register();
        server.Dispose();
        var file = Path.Combine(folder, "server.db");
        // Read before the damage. For noise and half the same array is then spoilt and written
        // back, so that it can be compared with the file set aside.
        var bytes = File.ReadAllBytes(file);
        if (damage == "folder")
        {
            File.Delete(file);
            Directory.CreateDirectory(file);
            // The first name for the file set aside is taken as well, so the server has to go on
            // to .damaged2.
            Directory.CreateDirectory(file + ".damaged");
        }
        else if (damage == "link")
        {
            File.Delete(file);
            // The link points into a folder that doesn't exist, so the database can neither be
            // opened nor created through it.
            File.CreateSymbolicLink(file, folder.File("gone/server.db"));
        }
        else if (damage.Contains(' ')) Change(damage);
        else
        {
            // Noise spoils the file from its first byte. Half leaves the first 4096 bytes, and
            // with them the header of SQLite, so the file still begins like a database and the
            // damage shows only further in.
            bytes.AsSpan(damage == "half" ? 4096 : 0).Fill((byte)'x');
            File.WriteAllBytes(file, bytes);
        }
        server = new(folder);

        // The server has begun an empty database, so the old player is unknown to it, while a new
        // one can register and save as usual.
        Assert.Equal(401, (await Flush(player, User(7, "5"))).Status);
        Assert.Equal(200, (await Flush(await Register(), User(7, "5"))).Status);
        // Nothing may be lost: the spoilt file must still be there byte for byte. Path.Exists is
        // used for the others because it also holds for a folder and for a link without a target.
        if (damage is "noise" or "half") Assert.Equal(bytes, File.ReadAllBytes(file + ".damaged"));
        else Assert.True(Path.Exists(file + (damage == "folder" ? ".damaged2" : ".damaged")));
    }

    [Fact]
    public async Task A_text_that_cannot_be_read_costs_only_what_it_told()
    {
        var player = await Register();
        await Flush(player, User(7, "5"));
        server.Feature<ServerDeliveries>().AddAward(player.Id, "credits", "1");
        server.Dispose();
        // '{' is no JSON at all, while '[]' is sound JSON but not an object; both have to be
        // borne.
        Change("UPDATE players SET record = '{'; UPDATE deliveries SET content = '[]'");
        server = new(folder);
        server.Feature<ServerDeliveries>().AddAward(player.Id, "credits", "500");

        var (status, reply) = await Flush(player, User(6, "4"));
        // Only the award added after the damage arrives. The spoilt one is passed over and doesn't
        // keep the reply from being made.
        Assert.Equal((200, "500"), (status, (string)Assert.Single(reply["user"]!["awards"]!.AsArray())!["amount"]!));
        // Level 6 would be behind the 7 sent before, but that record can't be read any more, so
        // the new one is taken. The player's id and secret still hold.
        Assert.Equal(6, server.Players.Find(player.Id)!.Level);
    }

    [Fact]
    public async Task A_lock_of_another_program_holds_a_request_for_no_longer_than_the_client_waits()
    {
        var player = await Register();
        using var other = OpenRecords();
        using (var command = other.CreateCommand())
        {
            // An exclusive transaction keeps other connections from writing, so the server can
            // only wait or give up.
            command.CommandText = "BEGIN EXCLUSIVE";
            command.ExecuteNonQuery();
        }
        var asked = Stopwatch.GetTimestamp();
        Assert.Equal(500, (await Flush(player, User(7, "5"))).Status);
        // At least a second shows that the server waits for a short lock to pass; the upper bound,
        // that it gives up by itself and answers.
        Assert.InRange(Stopwatch.GetElapsedTime(asked).TotalSeconds, 1, 10);
        // Closing the connection rolls its transaction back and so ends the lock; the same flush
        // then goes through.
        other.Dispose();
        Assert.Equal(200, (await Flush(player, User(7, "5"))).Status);
    }

    [Fact]
    public async Task What_a_client_has_given_up_before_its_turn_is_not_done_any_more()
    {
        server.Dispose();
        server = new(folder, new Pot());
        var player = await Register();
        using var begun = new ManualResetEventSlim();
        using var atWork = new ManualResetEventSlim();
        // Holds the database by DoAlone until atWork is set, so that the request below has to wait
        // for its turn. It needs a thread of its own, as it blocks.
        var busy = Task.Run(() => server.Feature<Pot>().DoAlone(() =>
        {
            begun.Set();
            // not for ever: if the test fails meanwhile, nobody sets it any more
            atWork.Wait(TimeSpan.FromMinutes(1));
        }));
        // a request that comes first would be done
        begun.Wait();

        using var given = new HttpRequestMessage(HttpMethod.Delete, server.Address + "/api/pot/2?times=1");
        given.Headers.Authorization = new("Bearer", player.Secret);
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(0.5));
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => http.SendAsync(given, patience.Token));
        // Time for the server to learn that the client is gone, while the database is still held.
        // Only then is the turn given free.
        await Task.Delay(TimeSpan.FromSeconds(2));
        atWork.Set();
        await busy;
        // If the request had been done all the same, 2 of the 10 coins would be gone and the pot
        // would show 8.
        Assert.Equal(10, (int)(await Flush(player, User(1, "1"))).Reply["pot"]!);
    }

    [Fact]
    public async Task A_server_that_ends_waits_no_more_for_the_lock_of_another_program()
    {
        await Register();
        server.Dispose();
        using var other = OpenRecords();
        using (var command = other.CreateCommand())
        {
            command.CommandText = "BEGIN EXCLUSIVE";
            command.ExecuteNonQuery();
        }
        var logged = new ConcurrentQueue<string>();
        using var watch = Log.Watch(line => logged.Enqueue(line.Text));
        server = new(folder);
        // ToList starts all six requests at once. They are awaited only after the server has
        // ended.
        var asked = Enumerable.Range(0, 6).Select(_ => Send("POST", "/api/users", Registration)).ToList();
        // Ending the server sooner would test requests that never reached it.
        await TestBench.Until(() => server.RequestCount >= asked.Count);
        server.Dispose();
        foreach (var one in asked) await Assert.ThrowsAnyAsync<HttpRequestException>(() => one);
        // Six requests wait, but at most two lines may tell of the lock: those still waiting when
        // the server ends must not each try the database and fail.
        Assert.InRange(logged.Count(text => text.Contains(nameof(SqliteException))), 0, 2);
    }

    /// <summary>
    /// Without pooling, Dispose really closes the file, which ends a lock and lets the file be
    /// replaced. A pooled connection would stay open behind it.
    /// </summary>
    SqliteConnection OpenRecords()
    {
        var connection = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=False");
        connection.Open();
        return connection;
    }

    /// <summary>
    /// The text may hold several statements parted by semicolons; ExecuteNonQuery runs them all in
    /// turn.
    /// </summary>
    void Change(string sql)
    {
        using var connection = OpenRecords();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    [Fact]
    public async Task Five_wrong_codes_stop_all_restores_for_a_minute()
    {
        var now = DateTime.UnixEpoch;
        server.Dispose();
        server = new(folder) { Clock = () => now };
        var old = await Register();
        await Flush(old, User(30, "1"));
        // Each attempt comes from a newly registered player, so the wrong codes have to be counted
        // together and not by asker.
        async Task<int> Restore(string link)
        {
            var asker = await Register();
            return (await Send("POST", "/api/imports", $$"""{"support_id":"{{old.Support}}","link_code":"{{link}}","user_id":"{{asker.Id}}"}""", asker.Secret)).Status;
        }

        for (var i = 0; i < 5; i++) Assert.Equal(200, await Restore("WRONG"));
        // Even the right code is refused now. The clock stands still until the next line, and
        // after exactly one minute the same code works.
        Assert.Equal(429, await Restore(old.Link));
        now += TimeSpan.FromMinutes(1);
        Assert.Equal(200, await Restore(old.Link));
    }

    [Fact]
    public async Task A_jackpot_starts_anew_with_a_sound_claim_and_never_passes_its_ceiling()
    {
        var now = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        server.Dispose();
        server = new(folder) { Clock = () => now };
        var player = await Register();
        Task<(int Status, JsonObject Reply)> Claim(string id, string type, string value) =>
            Send("POST", "/api/jackpots", $$"""{"user_id":"{{id}}","machine_name":"M","type":"{{type}}","value":"{{value}}"}""", player.Secret);

        // Claim sends the secret of player whatever the id, so a claim in the name of another id
        // is a 401. A type that doesn't exist and a value below zero are 400.
        Assert.Equal(401, (await Claim("1", "mega", "5")).Status);
        Assert.Equal(400, (await Claim(player.Id, "giga", "5")).Status);
        Assert.Equal(400, (await Claim(player.Id, "mega", "-5")).Status);
        // The claimed pot is back at 62500000, and the reply names the 5 that was won and who won
        // it.
        Assert.Equal(("62500000", "5", player.Id), Told((await Claim(player.Id, "cc_major", "5")).Reply));
        // also when the clock was ahead, and is put right
        now -= TimeSpan.FromHours(25);
        Assert.Equal(("62500000", "5", player.Id), Told((await Send("GET", "/api/jackpots", null, player.Secret)).Reply));

        (string Pot, decimal Chance)[] doubleWheel = [("dw_mini", 0.008733m), ("dw_minor", 0.0011542m), ("dw_major", 0.0001024m), ("dw_grand", 0.0000104m)];
        (string Pot, decimal Chance)[] nightTrain = [("cc_major", 1m / 2600), ("cc_grand", 1m / 515_000)];
        var wonBySpin = new List<(decimal Wheel, decimal Train)>();
        // 149 hours are six days and five hours, so the visits fall on changing hours of the day.
        // Sixty of them cover a little more than a year.
        for (var visit = 0; visit < 60; visit++, now += TimeSpan.FromHours(149))
        {
            var reply = (await Send("GET", "/api/jackpots", null, player.Secret)).Reply;
            // What a pot adds to a spin on average: with a chance of 0.008733, a pot of 1,000,000
            // is worth 8733.
            decimal Worth((string Pot, decimal Chance) prize) => prize.Chance * Figure(reply[prize.Pot]!.AsObject(), "value");
            wonBySpin.Add((doubleWheel.Sum(Worth), nightTrain.Sum(Worth)));
            var pots = reply.Select(member => member.Value).OfType<JsonObject>().ToList();
            Assert.Equal(9, pots.Count);
            // The value is in coins, while default and max are counted in FirstPack, so it is
            // divided before they are compared.
            Assert.All(pots, one => Assert.InRange(Figure(one, "value") / server.Figures.FirstPack, Figure(one, "default"), Figure(one, "max")));
        }

        // the rest of these machines returns 0.89 and 0.93; their lowest spins cost 100 and 50 lowest bets
        var firstBet = 10 * server.Figures.JackpotUnit;
        // The average gain divided by the price of the lowest spin is the share the pots pay back.
        // With the rest this makes 0.94 to 0.98 for the wheel and 0.95 to 0.98 for the train.
        Assert.InRange(wonBySpin.Average(won => won.Wheel) / (100 * firstBet), 0.05m, 0.09m);
        Assert.InRange(wonBySpin.Average(won => won.Train) / (50 * firstBet), 0.02m, 0.05m);

        static (string, string, string) Told(JsonObject reply) =>
            ((string)reply["cc_major"]!["value"]!, (string)reply["cc_major"]!["last_win_value"]!, (string)reply["cc_major"]!["last_win_membership"]!["m_id"]!);

        // The figures come as text and are read in the invariant culture, so the settings of the
        // computer don't matter.
        static decimal Figure(JsonObject pot, string key) => decimal.Parse((string)pot[key]!, System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>A feature with all that one can have: a pot that is there from the start and can be taken from.</summary>
    sealed class Pot(params string[] laterTables) : ServerFeature
    {
        /// <summary>
        /// A later version is played by adding statements behind the first; those already carried
        /// out must not run again.
        /// </summary>
        protected override string[] Tables => ["CREATE TABLE pot (coins INTEGER)", .. laterTables];

        /// <summary>
        /// The sum counts all rows, so seed data put in twice would show as ten coins too many.
        /// </summary>
        int Coins => Database.Read("SELECT SUM(coins) FROM pot", row => row.GetInt32(0))[0];

        public void DoAlone(Action work) => Database.Do(work);

        protected override void Seed() => Database.Run("INSERT INTO pot VALUES (10)");

        protected override void AddRoutes(RouteTable routes)
        {
            routes.Add("DELETE", "/api/pot/*", Take);
            routes.AddOpenFile("/pictures/pot", "text/plain", request => new byte[(int)request.Amount("size", 9)]);
            routes.AddOpen("DELETE", "/api/pot/nothing", _ => new() { ["coins"] = Coins, ["luck"] = Server.Dice("pot").Next() });
        }

        protected override void AddToUserReply(ServerPlayer player, JsonObject reply)
        {
            // The field is set before the exception on purpose, so that the test can see that the
            // share of a feature that fails is dropped as a whole.
            reply["pot"] = Coins;
            if (player.Level == 13) throw new InvalidOperationException("unlucky on purpose");
        }

        JsonObject Take(ServerRequest request)
        {
            // Takes the coins first and looks afterwards. The refusal has to undo the update:
            // asking for 7 of 6 gives -1 and a 400, and the pot shows 6 again. The id is the third
            // part of the path, counted from 0.
            Database.Run("UPDATE pot SET coins = coins - $1", request.IdInPath(2) * request.Whole("times", 1, 3));
            return Coins >= 0 ? new() { ["by"] = request.Player.Id } : throw new Refusal("There is not so much.");
        }
    }

    [Fact]
    public async Task A_feature_has_routes_tables_seed_data_and_a_share_of_the_user_reply()
    {
        var logged = new List<LogLine>();
        using var watch = Log.Watch(logged.Add);
        server.Dispose();
        server = new(folder, new Pot());
        var player = await Register();
        Assert.Equal(401, (await Send("DELETE", "/api/pot/2?times=1", null)).Status);
        // Takes 2 times 2 of the 10 coins, which leaves 6. The slash before the question mark must
        // not matter.
        Assert.Equal(player.Id, (string)(await Send("DELETE", "/api/pot/2/?times=2", null, player.Secret)).Reply["by"]!);
        // In turn: more than the pot holds, times above 3, times not whole, times missing, and an
        // id that is no id, which is a 404.
        foreach (var (asked, status) in new[] { ("7?times=1", 400), ("1?times=4", 400), ("1?times=1.5", 400), ("1", 400), ("-1?times=1", 404) })
            Assert.Equal(status, (await Send("DELETE", "/api/pot/" + asked, null, player.Secret)).Status);
        Assert.Equal(6, (int)(await Flush(player, User(1, "1"))).Reply["pot"]!);

        Assert.Equal(new byte[3], await http.GetByteArrayAsync(server.Address + "/pictures/pot?size=3"));
        Assert.Equal(400, (await Send("GET", "/pictures/pot?size=-3", null)).Status);

        var (unlucky, reply) = await Flush(player, User(13, "1"));
        // The feature throws at level 13, but the flush still succeeds, the level is kept and only
        // the pot is missing from the reply.
        Assert.Equal((200, null, 13), (unlucky, reply["pot"], server.Players.Find(player.Id)!.Level));
        Assert.Contains(logged, line => line.Kind == LogKind.Exception && line.Text.Contains("unlucky on purpose"));

        var luck = (int)(await Send("DELETE", "/api/pot/nothing", null)).Reply["luck"]!;
        // The first start carries out the added statement and doubles 6 to 12. The second must
        // not, or there would be 24. The dice give the same first number after each start.
        for (var start = 0; start < 2; start++)
        {
            server.Dispose();
            server = new(folder, new Pot("UPDATE pot SET coins = coins * 2"));
            reply = (await Send("DELETE", "/api/pot/nothing", null)).Reply;
            Assert.Equal((12, luck), ((int)reply["coins"]!, (int)reply["luck"]!));
        }
    }

    static string User(int level, string credits) => $$"""{"level":{{level}},"experience_bind":"10","credits":"{{credits}}","fb_access_token":"t"}""";

    [Fact]
    public async Task The_calendar_has_each_event_on_its_days_for_a_year()
    {
        var now = new DateTime(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc);
        server.Dispose();
        server = new(folder) { Clock = () => now };
        var (player, beginner) = (await Register(), await Register());
        await Flush(player, User(level: 13, credits: "600"));
        // The first letters of the event types in the order of the reply, for each day from
        // Monday, as 1 June 2026 is one.
        string[] days = ["RL", "RSL", "RSL", "RSL", "RWL", "RWL", "RWL"];
        var (ids, benefits) = (new HashSet<int>(), new HashSet<string>());

        // every ninth day: each weekday in turn
        for (var day = 0; day < 400; day += 9, now = now.AddDays(9))
        {
            var events = await Events(player);
            Assert.Equal(days[day % 7], string.Concat(events.Select(one => ((string)one["type"]!)[0])));
            Assert.Equal(2, (await Events(beginner)).Count);
            // The first event is the release event. Its end is above zero from Monday to Saturday
            // and no longer on Sunday, when it is over.
            Assert.Equal(day % 7 < 6, (int)events[0]["end"]! > 0);
            // Add gives false for a number seen before, so no two events of the year may share an
            // id. Nine days between visits are enough to never meet the same event twice.
            Assert.All(events, one => Assert.True(ids.Add((int)one["id"]!)));
            benefits.UnionWith(events.Where(one => (string)one["type"]! == "WeekendBenefit").Select(one => (string)one["data"]!));
        }
        Assert.Equal(4, benefits.Count);
    }

    [Fact]
    public async Task Progress_in_a_release_event_is_checked_ranked_final_at_its_end_and_kept_until_collected()
    {
        var now = new DateTime(2026, 6, 3, 0, 0, 0, DateTimeKind.Utc);
        server.Dispose();
        server = new(folder) { Clock = () => now };
        var (player, other) = (await Register(), await Register());
        var id = (int)(await Events(player))[0]["id"]!;
        // The body names player whoever sends it, so a report with the secret of other is a 401.
        Task<(int Status, JsonObject Reply)> Report(Player from, int eventId, int level) => Send(
            "PUT", $"/api/game_events/{eventId}", $$"""{"v":"5","user_id":"{{player.Id}}","myFortuneLevel":{{level}},"myTotalWinnings":"9"}""", from.Secret);
        // The data field is itself a JSON text within the JSON, so it has to be parsed a second
        // time.
        static List<JsonNode?> Places(JsonNode record) => [.. JsonNode.Parse((string)record["data"]!)!["leaderBoard"]!.AsArray()];
        // Places count from 1; 0 means that the player isn't on the board, as FindIndex gives -1
        // then.
        static int PlaceOf(Player player, JsonNode record) => Places(record).FindIndex(row => (string)row!["m_id"]! == player.Id) + 1;

        async Task<int> Receipt(Player from, string userId) =>
            (await Send("PUT", $"/api/game_events/{id}", $$"""{"v":"5","user_id":"{{userId}}","reward_collected":true}""", from.Secret)).Status;
        async Task<JsonNode?> LateResult(Player of) => (await Events(of)).Find(one => (string)one["type"]! == "ReleaseEventResult");

        // Nothing can be collected while the event still runs.
        Assert.Equal(400, await Receipt(player, player.Id));
        // The highest level is 250, which is taken further down; 251 is refused.
        Assert.Equal(400, (await Report(player, id, 251)).Status);
        Assert.Equal(404, (await Report(player, id + 1, 5)).Status);
        Assert.Equal(401, (await Report(other, id, 5)).Status);
        Assert.Equal(404, (await Report(player, id + 10, 5)).Status);
        Assert.Equal(0, PlaceOf(player, (await Report(player, id, 1)).Reply));
        var early = PlaceOf(player, (await Report(player, id, 40)).Reply);

        now = now.AddDays(4);
        var standings = (await Events(player))[0];
        var final = PlaceOf(player, standings);
        // the last place that pays is within reach of steady play at the opening bet
        Assert.InRange((int)Places(standings)[99]!["f_level"]!, 13, 17);
        // The others go on playing, so the place reached early with level 40 gets worse until the
        // end, but a place on the board remains.
        Assert.InRange(early, 2, final - 1);
        // A report after the end is answered but changes nothing, not even with the highest level.
        Assert.Equal(final, PlaceOf(player, (await Report(player, id, 250)).Reply));

        now = now.AddYears(1);
        Assert.Equal(401, await Receipt(other, player.Id));
        // A receipt counts for its sender only: after that of other, the result of player is still
        // there a year later, with the same place, until player confirms it.
        Assert.Equal(200, await Receipt(other, other.Id));
        Assert.Null(await LateResult(other));
        Assert.Equal(final, PlaceOf(player, (await LateResult(player))!));
        await Receipt(player, player.Id);
        Assert.Null(await LateResult(player));
    }

    [Fact]
    public async Task Release_events_and_tournaments_keep_their_machines_when_an_update_brings_others()
    {
        var now = World.FirstDay;
        var player = await Register();
        await Flush(player, User(level: 13, credits: "600"));
        // Takes the events whose type begins with Release, the running one first; ago: 1 is the
        // result of the week before.
        async Task<string> Machine(int ago = 0) => (string)(await Events(player)).FindAll(one => ((string)one["type"]!).StartsWith("Release"))[ago]["machine"]!;
        async Task<JsonNode?[]> Hands() => [.. (await Send("GET", "/api/sim_tournaments?v=3&platform=a", null, player.Secret)).Reply["tournaments"]!.AsArray().Select(one => one![3])];
        Task<(int Status, JsonObject Reply)> Report(JsonNode release) => Send(
            "PUT", $"/api/game_events/{release["id"]}", $$"""{"v":"5","user_id":"{{player.Id}}","myFortuneLevel":250,"myTotalWinnings":"9"}""", player.Secret);

        Update("Ant Bee Cat Dog Emu Fox");
        var (first, hands) = (await Machine(), await Hands());
        // Without a report there would be no result to wait for its owner when the next event
        // begins.
        await Report((await Events(player))[0]);
        Update("Ape Ant Bee Cat Dog Emu Fox");
        Assert.Equal(first, await Machine());
        // Subset takes the larger set first: each tournament must keep all the machines it had,
        // and may have gained some.
        Assert.All((await Hands()).Zip(hands), pair => Assert.Subset(Names(pair.First), Names(pair.Second)));

        // its prize waits
        now = now.AddDays(7);
        var second = await Machine();
        Assert.NotEqual(first, second);
        Update("Ape Ant Bee Cat Cow Dog Eel Emu Fox");
        Assert.Equal((second, first), (await Machine(), await Machine(ago: 1)));

        // one that is gone can't be played on
        Update("Owl");
        Assert.Equal("Owl", await Machine());

        // a version that kept no machines, left in the middle of an event
        await Report((await Events(player))[0]);
        await Flush(player, """{"level":13,"experience_bind":"10","credits":"600","release_event_name":"Emu"}""");
        // Takes away the table of kept machines and the note of its version, so that the feature
        // starts as if new. Emu, which the player's record names, is then the only trace of the
        // running event.
        Change("DROP TABLE release_machines; DELETE FROM versions WHERE feature = 'EventCalendar'");
        Update("Ape Ant Bee Cat Cow Dog Eel Emu Fox");
        Assert.Equal("Emu", await Machine());

        // Plays an update of the game: writes a content folder with one file for each named
        // machine, copies the two data files from the real content, and starts a server on the
        // same database with it.
        void Update(string machines)
        {
            var version = Directory.CreateDirectory(Path.Combine(folder, machines)).FullName;
            foreach (var name in machines.Split(' ').Select(machine => "machines/" + machine).Append("LevelManager_Brightwin"))
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(version, name))!);
                File.WriteAllText(Path.Combine(version, name + ".xml"), $"<Any order=\"{machines}\"/>");
            }
            Directory.CreateDirectory(Path.Combine(version, "data"));
            // One list of machines is used twice and so writes to the same folder again; without
            // overwrite the second copy would throw.
            foreach (var name in new[] { "data/calendar.json", "data/sim_tournaments.json" }) File.Copy(Path.Combine(ContentFolder.Own.Path, name), Path.Combine(version, name), overwrite: true);
            server.Dispose();
            server = new(folder) { Clock = () => now, Content = ContentFolder.At(version) };
        }

        static HashSet<string> Names(JsonNode? hand) => [.. hand!.AsArray().Select(name => (string)name!)];
    }

    [Fact]
    public async Task A_VIP_gift_counts_once_and_its_answers_come_until_their_owner_confirms_them()
    {
        var now = World.FirstDay;
        server.Dispose();
        server = new(folder) { Clock = () => now };
        var (player, other) = (await Register(), await Register());
        Task<(int Status, JsonObject Reply)> Exchange(Player from, string sent, string received = "") =>
            Send("POST", "/api/vip_gifts", $$"""{"sent":{{sent}},"received":[{{received}}]}""", from.Secret);

        Assert.Equal(400, (await Exchange(player, """{"a":2,"b":54}""")).Status);
        await Exchange(player, """{"c":2}""");
        now = now.AddMinutes(10);
        // The same gift sent again after ten minutes, as by a game that never got the answer, must
        // not count a second time, so there is one answer. Its id is kept as JSON, to be put into
        // received as it is.
        var id = Assert.Single((await Exchange(player, """{"c":2}""")).Reply["gifts"]!.AsArray())!["id"]!.ToJsonString();

        // Another player who confirms this id gets no gift and takes none away; the next line
        // still finds it with its owner.
        Assert.Empty((await Exchange(other, "{}", id)).Reply["gifts"]!.AsArray());
        Assert.Single((await Exchange(player, "{}")).Reply["gifts"]!.AsArray());
        Assert.Empty((await Exchange(player, "{}", id)).Reply["gifts"]!.AsArray());
    }

    async Task<List<JsonNode>> Events(Player player) =>
        [.. (await Send("GET", "/api/game_events?p=a&v=5", null, player.Secret)).Reply["game_events"]!.AsArray().Select(one => one!)];

    async Task<Player> Register()
    {
        var user = (await Send("POST", "/api/users", Registration)).Reply["user"]!;
        return new((string)user["id"]!, (string)user["secret"]!, (string)user["support"]!, (string)user["link_code"]!);
    }

    /// <summary>
    /// The text in more is put behind the last field as it stands, so it must begin with a comma.
    /// </summary>
    Task<(int Status, JsonObject Reply)> Flush(Player player, string user, string more = "") =>
        Send("PUT", "/api/users/" + player.Id, $$"""{"user":{{user}},"bucket":"A","device_properties":{}{{more}}}""", player.Secret);

    async Task<(int Status, JsonObject Reply)> Send(string method, string path, string? body, string secret = "")
    {
        using var request = new HttpRequestMessage(new(method), server.Address + path);
        if (body is not null) request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        // Without a secret no Authorization header is sent at all, which is how tests ask as a
        // stranger.
        if (secret != "") request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", secret);
        using var response = await http.SendAsync(request);
        // The body is parsed whatever the status, so refusals must be answered with a JSON object
        // too, or the test fails here.
        return ((int)response.StatusCode, JsonNode.Parse(await response.Content.ReadAsStringAsync())!.AsObject());
    }

    /// <summary>
    /// What a game remembers of itself: Id and Secret go with its own requests, Support and Link
    /// let another player take over its progress.
    /// </summary>
    sealed record Player(string Id, string Secret, string Support, string Link);
}
