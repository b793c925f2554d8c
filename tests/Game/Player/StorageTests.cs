/*
 * Checks how settings, downloaded sections and cached data are written, and what the models read
 * from them. The constructor sets up a World over a new temporary folder, which the tests then
 * reach through static members such as Prefs, Log and Resources. Some tests count writes in
 * Prefs.Store, others look at files in the folder or build a second object to read back what the
 * first one saved. The models are fed small JSON texts through Read, and the expected values show
 * which come from the data and which are defaults.
 */
namespace Brightwin.Tests;

public sealed class StorageTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly World world;

    public StorageTests() => world = new(folder);

    public void Dispose()
    {
        // The World works in the folder, so it has to end before the folder does.
        world.Dispose();
        folder.Dispose();
    }

    sealed class Record
    {
        /// <summary>
        /// Private on purpose: the save must find marked fields whatever their visibility. The two
        /// decimals of 12.50 must survive as text.
        /// </summary>
        [SoftSaved("player_credits")] decimal credits = 12.50m;
        [SoftSaved("spins")] public int spins = 3;
        /// <summary>
        /// A marked field of a type the save can't take: it is logged and leaves no key.
        /// </summary>
        [SoftSaved("wrong")] public long wrong = 1;
        public int other = 1;

        public decimal Credits => credits;
    }

    [Fact]
    public void Many_wishes_to_save_cost_one_save_at_the_frames_end()
    {
        // Here there is no manager yet and nothing has been set, and the count of 0 further down
        // shows that this call wrote nothing.
        PrefsSerializationManager.SavePlayerPrefs();
        new SceneObject("scene").Add<PrefsSerializationManager>();
        for (var i = 0; i < 1000; i++)
        {
            Prefs.SetInt("key" + i, i);
            // False means that the write was put off to the end of the frame.
            Assert.False(PrefsSerializationManager.SavePlayerPrefs());
        }
        Assert.Equal(0, Prefs.Store.SaveCount);
        world.Step();
        Assert.Equal(1, Prefs.Store.SaveCount);
        // A frame without a new wish must not write again.
        world.Step();
        Assert.Equal(1, Prefs.Store.SaveCount);

        // The routine wakes only at the frame's end and asks then. That late wish must still be
        // met within the same Step, which brings the count to 2.
        PrefsSerializationManager.Instance!.StartRoutine(WishAtTheEnd());
        world.Step();
        Assert.Equal(2, Prefs.Store.SaveCount);

        static System.Collections.IEnumerator WishAtTheEnd()
        {
            yield return Wait.FrameEnd;
            Prefs.SetInt("late", 1);
            PrefsSerializationManager.SavePlayerPrefs();
        }
    }

    [Fact]
    public void A_wish_to_save_outlives_its_manager()
    {
        var manager = new SceneObject("scene").Add<PrefsSerializationManager>();
        Prefs.SetInt("a", 1);
        PrefsSerializationManager.SavePlayerPrefs();
        // Switching the manager off with a wish pending must write at once, as no Step follows
        // that could do it.
        manager.Object.SetActive(false);
        Assert.Equal(1, Prefs.Store.SaveCount);

        Prefs.SetInt("a", 2);
        // Without an active manager nobody can put the write off, so it happens inside the call,
        // which returns true.
        Assert.True(PrefsSerializationManager.SavePlayerPrefs());
        Assert.Equal(2, Prefs.Store.SaveCount);
    }

    [Fact]
    public void A_soft_save_writes_the_marked_fields_only()
    {
        SoftSaved.Save(new Record());
        // The count of 2 proves that neither the unmarked field nor the refused long left a key.
        Assert.Equal(("12.50", 3, 2), (Prefs.GetString("player_credits"), Prefs.GetInt("spins"), Prefs.Store.Count));
        Assert.Contains(Log.Lines, line => line.Text.Contains("Can't Serialize property wrong because type Int64"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Cached_data_lives_in_files_or_in_memory(bool onDisk)
    {
        // For false, a World without a folder is set up after the one of the constructor. The same
        // calls must then work with no file appearing in the folder.
        using var other = onDisk ? null : new World();
        var data = new DataStoring();
        Assert.False(data.MainDirectoryExists());
        data.CreateBaseFile("a");
        Assert.True(data.MainDirectoryExists());
        Assert.Equal("""{"version":0}""", Json.Serialize(data.LoadData("a")));
        Assert.False(data.SaveData(null, "a"));
        Assert.Equal(onDisk, File.Exists(Path.Combine(folder, "config_files", "a.txt")));
    }

    [Fact]
    public void A_game_that_can_make_no_folder_for_cached_data_has_its_data()
    {
        // A plain file that holds the name keeps a directory of that name from being created.
        File.WriteAllText(Path.Combine(folder, "config_files"), "in the way");
        var storage = new StorageManager("");
        storage.initialize([], new() { ["knobs"] = data => new KnobsModel(data) });
        Assert.NotNull(storage.getKnobs());
    }

    [Fact]
    public void A_reply_brings_only_the_required_sections_and_only_with_versions()
    {
        var content = Directory.CreateDirectory(Path.Combine(folder, "content", "data", "config"));
        File.WriteAllText(Path.Combine(content.FullName, "knobs.json"), """{"gameplay":{"friendship_prize":10,"nrng_percent":7},"store_gift":{"reset_seconds":9}}""");
        Resources.Folder = ContentFolder.At(Path.Combine(folder, "content"));
        var storage = new StorageManager("config");
        storage.initialize(new() { ["knobs"] = data => new KnobsModel(data) }, []);
        var knobs = storage.getKnobs()!;
        // 7 and 10 come from the bundled file. 720 and -1 are defaults: the reset_seconds of 9
        // isn't what GetStoreGiftResetSeconds reads, and the file has no level curve.
        Assert.Equal((7, 10, 720, -1), (knobs.negativeRNGPercent, knobs.GetFriendshipPrizeDenominator(), knobs.GetStoreGiftResetSeconds(), knobs.getLevelCurveEcon()));

        // The common tail of both replies, which also closes their outer brace. The heads differ
        // only in having "versions" or not.
        const string data = """ "data":{"knobs":{"gameplay":{"friendship_prize":50,"nrng_percent":8,"lvl_c":3,"sg_e":false},"rnggod":{"masterenable":true}}}} """;
        // Without versions the whole reply is passed over, so nothing gets stored.
        storage.OnDataUpdate(Read("""{"meta":{},""" + data));
        Assert.False(Prefs.HasKey("gameplay"));
        storage.OnDataUpdate(Read("""{"meta":{"versions":{}},""" + data));
        // The existing model sees the reply: nrng_percent goes from 7 to 8. The friendship prize
        // stays at the file's 10 although the reply says 50, and an lvl_c of 3 is given out as 1.
        Assert.Equal((8, 10, 1), (knobs.negativeRNGPercent, knobs.GetFriendshipPrizeDenominator(), knobs.getLevelCurveEcon()));
        // rnggod came with the reply, but no such section was asked for in initialize, so it isn't
        // stored.
        Assert.False(knobs.SecretGiftEnabled || Prefs.HasKey("rnggod"));
        Assert.Equal("""{"knobs":"1"}""", Json.Serialize(storage.EncodeInitialVersions()));
    }

    [Fact]
    public void Tables_of_the_knobs_go_on_beyond_their_end()
    {
        var knobs = new KnobsModel(Read("""{"level":{"exptable":[10,20,35],"coins":[1,2],"betunlock":[1,5]},"stairway":{"payouts":[[1,2],[3]]},"playercard":{"values":[{"bonus":"7"}]}}"""));
        // Levels count from 1. Past the end the last step is repeated: 35 - 20 = 15, so level 4
        // needs 35 + 15 = 50. For coins the step is 1, so level 4 gives 2 + 1 + 1 = 4.
        Assert.Equal((10, 50, 4), (knobs.getLevelUpExperienceNeeded(1), knobs.getLevelUpExperienceNeeded(4), knobs.getLevelUpReward("coins", 4)));
        // Bets count from 0, so bet 1 opens at level 5 and is still shut at 4. The bonus is a
        // number even where the data hold it as text.
        Assert.Equal((true, false, 3, 7), (knobs.isBetUnlocked(1, 5), knobs.isBetUnlocked(1, 4), knobs.getStairwayValues()[1][0], knobs.getPlayerCardBonusByIndex(0)));
        // A missing bet table has no default: the call throws and names the key.
        Assert.Contains("bettable", Assert.Throws<InvalidDataException>(knobs.getBetTable).Message);
    }

    [Fact]
    public void Models_of_the_library_read_what_their_data_mean()
    {
        var items = new ItemsModel(Read("""{"egypt":[{"vase":{"price":3}},{"cat":{"price":4}}]}"""));
        // Each entry is an object with a single key, and that key becomes the "item" of the entry.
        Assert.Equal(("cat", 4), (items.getItemsByLocationIndex(0)![1].getString("item"), items.getItemsByLocation("egypt")[1].getInt("price")));
        Assert.Null(items.getItemsByLocationIndex(1));

        var books = new ScrapbooksModel(null);
        books.update(Read("""{"spring":{"available":"60"}}""")!, 4);
        // "60" means seconds from the update, so it becomes a date one minute ahead. The exact
        // comparison needs DateTimeCheat's clock to stand still in between.
        Assert.Equal(DateTimeCheat.UtcNow.AddMinutes(1), new JsonDictionary(books.getData().getDictionary("scrapbooks")).getJsonDictionary("spring")!.getDate("available"));
        Assert.Equal("4", books.getVersion());
    }

    [Fact]
    public void Knobs_without_any_data_give_their_defaults()
    {
        var knobs = new KnobsModel(null);
        Assert.Equal((140, true, 0m, 60f), (knobs.negativeRNGThreshold, knobs.SecretGiftEnabled, knobs.maxBet, knobs.GetFreeTimeDuration()));
        // A stored section counts only when wrapped in its own name: this one gives 30, the bare
        // one below falls back to 60. The same model answers differently, so it looks at Prefs on
        // each call.
        Prefs.SetString("free_time", """{"free_time":{"length":30}}""");
        Assert.Equal(30f, knobs.GetFreeTimeDuration());
        Prefs.SetString("free_time", """{"length":30}""");
        Assert.Equal(60f, knobs.GetFreeTimeDuration());
        // Nulls, and a list where an object belongs, must lead to the defaults and not to an
        // exception.
        Prefs.SetString("gameplay", """{"sg_e":null,"cu_lp_days":null,"lvl_c":null,"insurance":null,"rvc":[]}""");
        Assert.Equal((true, 30, -1), (knobs.SecretGiftEnabled, knobs.LapsedPurchaserDaysHideCSBtn, knobs.getLevelCurveEcon()));
        Assert.True(InsuranceTerms.From(knobs.GetGameplayRules("insurance"))!.Enabled);
        Assert.Equal("V23", new RoroVazezorOfferRule(knobs.GetGameplayRules("rvc")).CurrentVersion);
    }

    [Fact]
    public void The_last_twenty_tournaments_are_kept_and_a_broken_one_spoils_no_other()
    {
        var storage = new StorageManager("");
        var handler = new VexoDataHandler(storage);
        Assert.NotEmpty(handler.tournaments);
        // Tournament 9 gets a payout that is no number, so it can't be read back.
        for (var i = 1; i <= 25; i++)
            handler.tournamentHistory.Add(new() { ["name"] = "t" + i, ["date"] = DateTime.UnixEpoch, ["rank"] = i, ["exp"] = 1, ["payout"] = i == 9 ? "much" : 2.5 });
        handler.SaveTournaments();

        var history = new VexoDataHandler(storage).tournamentHistory;
        // Of 25 the last twenty stay, t6 to t25, and the unreadable t9 drops out on loading, which
        // leaves 19.
        Assert.Equal((19, "t6", "t25"), (history.Count, history[0]["name"], history[^1]["name"]));
        Assert.Equal((DateTime.UnixEpoch, 2.5), (history[0]["date"], history[0]["payout"]));
    }

    /// <summary>
    /// Gives null when the text holds something other than a JSON object.
    /// </summary>
    static Dictionary<string, object?>? Read(string text) => Json.Deserialize(text) as Dictionary<string, object?>;
}
