/*
 * Plays the download of machine and event packs from end to end: a real GameServer hands out
 * content from a temporary folder, and a TestGame fetches it, keeps it on disk and loads from it.
 * The constructor writes the content, starts the server and then the game, which needs the
 * server's address. Server and data folder outlive a Restart, so a test can see what a later run
 * still finds. Failures are produced by changing the server's Mood, and most waiting is done with
 * RunUntil on the state of Knight's tile in the lobby. The last test stands apart and checks how
 * atlas sprites are turned into text and back.
 */
using System.IO.Compression;
using System.Net;
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>The server has content of its own here, so that what came in a pack can be told from what is built in.</summary>
public sealed class PackTests : IDisposable
{
    /// <summary>
    /// The tag "fetched" is written to this path on the server, which is how a loaded template
    /// shows that it came in the pack.
    /// </summary>
    const string Scenery = "prefabs/Scenery/Knight_Moat", Info = "DLC_Info";

    readonly TemporaryFolder root = new();
    readonly GameServer server;
    TestGame game = null!;

    public PackTests()
    {
        Write("machines/Knight", """<LevelDefinition levelName="Knight" machineType="WaysOne" downloadOnly="true"/>""");
        Write("machines/ReelsOne", """<LevelDefinition levelName="ReelsOne" machineType="ReelsOne"/>""");
        Write(Scenery, """<Object tag="fetched"/>""");
        Write("sounds/ReelSoundSet_Knight", """<MachineSoundSet/>""");
        Write("events/Spring/banner", "<Object/>");
        Write("events/Summer/banner", "<Object/>");
        server = new() { Content = ContentFolder.At(Path.Combine(root, "content")) };
        server.Feature<GameEventRoutes>().FollowsCalendar = false;
        Start();
    }

    static LevelDefinition Knight => LevelManager.Instance!.GetLevelDefinition("Knight");

    /// <summary>
    /// Looked up anew at each use, because a Restart replaces the game and with it the button.
    /// </summary>
    static MachineDisplayRoot_03 Tile => MachineStateManager_03.Instance!.MachineButtons["Knight"];

    string[] Kept => Directory.GetFiles(Path.Combine(root, "data", "packs"));

    /// <summary>
    /// The game goes first and the folder last, since the game talks to the server and both work on
    /// files below the root.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
        root.Dispose();
    }

    [Fact]
    public void A_fetched_pack_replaces_its_owners_files_and_serves_later_runs_without_the_server()
    {
        // Loaded before the fetch, to have the built-in object at hand for the comparison after
        // it.
        var builtIn = Resources.Load<MachineSoundSet>("sounds/ReelSoundSet_Knight");
        Assert.False(LevelManager.IsMachineTrulyAvailable("Knight"));
        Fetch();
        Assert.NotSame(builtIn, Resources.Load<MachineSoundSet>("sounds/ReelSoundSet_Knight"));

        // With the server gone, whatever the next run has of Knight can come from nowhere but the
        // data folder.
        server.Mood = ServerMood.Gone;
        Restart();
        Assert.True(LevelManager.IsMachineTrulyAvailable("Knight"));
        Assert.Equal("fetched", Resources.Load<Template>(Scenery)!.Original.Tag);
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("newer pack")]
    [InlineData("newer content")]
    public void A_kept_pack_that_no_longer_serves_is_fetched_again(string why)
    {
        Fetch();
        // The first 40 bytes remain, so the file exists under its name but is no whole archive.
        if (why == "damaged") File.WriteAllBytes(Kept[0], File.ReadAllBytes(Kept[0])[..40]);
        // A stored version one below DLC_Version makes the content look newer at the next start,
        // so this must be set before the Restart. The bundleVersion is raised after it, because it
        // belongs to a definition of the running game.
        if (why == "newer content") Prefs.SetInt("dlc_current_version", LevelManager.DLC_Version - 1);
        Restart();
        if (why == "newer pack") Knight.bundleVersion++;

        Assert.False(MachineLoader.MachineLoaded("Knight"));
        Assert.Null(LoadRemoteAsset.Instance.GetBundle("Knight"));
        // Serves as the last check too: it ends when the tile reports the pack as downloaded, and
        // fails if that doesn't come about.
        Fetch();
    }

    [Fact]
    public void Packs_that_newer_content_has_taken_away_can_be_fetched_without_naming_them()
    {
        Fetch();
        Assert.Contains("Knight", LoadRemoteAsset.Instance.GetMetaInfo("Knight"));
        Prefs.SetInt("dlc_current_version", LevelManager.DLC_Version - 1);
        // The tile can be ready before the list of the player's packs is stored.
        // ForceDownloadPreviousBundles relies on what an earlier run noted, so the test waits for
        // that note before it restarts.
        game.RunUntil(() => Prefs.HasKey("player_bundles_saved"), "the download to end");
        Prefs.Save();
        Restart();
        Assert.Equal("", LoadRemoteAsset.Instance.GetMetaInfo("Knight"));
        // Nothing is named here, yet Knight has to be among the downloads, although its own meta
        // info has gone.
        LoadRemoteAsset.Instance.ForceDownloadPreviousBundles();
        Assert.True(LoadRemoteAsset.Instance.IsDownloading("Knight", Knight.bundleVersion));
        game.RunUntil(() => Tile.AvailableAndDownloaded, "the pack");
    }

    [Fact]
    public void A_failed_type_pack_fails_its_machine_and_another_try_fetches_both_and_enters()
    {
        (Knight.machineType, LevelManager.Instance!.GetLevelDefinition("WaysOne").downloadOnly) = (MachineType.WaysOne, true);
        // This definition says that the type WaysOne has a pack of its own. Knight was just given
        // that type, so entering it now takes two packs, the type's and its own.
        Resources.Mount(PackOf("prefabs/MachineTypeDefinitions/WaysOne.xml", """<MachineTypeDefinition hasAssetBundle="true"/>"""), "WaysOne");
        server.Mood = ServerMood.Garbage;
        MachineStateManager_03.Instance!.ClickAMachine("Knight");
        Assert.True(Tile.Downloading);
        game.RunUntil(() => Find.One<NoConnectionPopup>() is not null, "the failure");
        Assert.True(Tile.AwaitingDownload && GameLevelLoadLogic.InLobby);
        // The player tapped Knight, but the error names the pack that failed, which is the type's.
        Assert.StartsWith("WaysOne: ", Prefs.GetString("dlc_error"));

        var heard = new HeardEvents(Events.MACHINE_MANUAL_DLOAD);
        server.Mood = ServerMood.Normal;
        game.Click("TryAgainButton");
        game.RunUntil(() => LevelManager.transitionStarted, "the way in");
        // Two packs are fetched for one tap, and still a single event is posted, with the name of
        // the machine and not of the type.
        Assert.Equal("Knight", Assert.Single(heard.Stash).properties["Machine Name"]);
        Assert.All(["WaysOne", "Knight"], name => Assert.StartsWith(name, LoadRemoteAsset.Instance.GetBundle(name)!.Text(Info)));
    }

    [Fact]
    public void A_machine_whose_pack_has_come_is_entered_once_the_player_has_closed_what_he_opened_meanwhile()
    {
        MachineStateManager_03.Instance!.ClickAMachine("Knight");
        game.Click("SettingsButton");
        game.RunUntil(() => Tile.AvailableAndDownloaded, "the pack");
        // The pack is there by now, and the extra time shows that the entry really waits for the
        // open window and isn't merely slow.
        game.Run(2);
        Assert.False(LevelManager.transitionStarted);
        game.Key(27);
        game.RunUntil(() => LevelManager.transitionStarted, "the way in");
    }

    [Fact]
    public void The_lobby_of_an_automatic_game_fetches_by_itself_and_shows_no_download_that_has_failed()
    {
        server.Mood = ServerMood.Failing;
        // The new game uses the same data folder, so the one from the constructor has to be closed
        // first.
        game.Dispose();
        game = new TestGame(Path.Combine(root, "data"), server.Address, "classic");
        Knight.downloadOnly = true;
        // No machine is tapped: the lobby starts the download by itself. An error noted while the
        // tile no longer downloads means that the attempt is over.
        game.InLobby().RunUntil(() => Prefs.GetString("dlc_error") != "" && !Tile.Downloading, "the failure");
        // Another check of the buttons must leave the tile waiting and not bring back a download.
        MachineStateManager_03.Instance!.OnCheckMachineButtonStates();
        game.Run(3);
        Assert.True(Tile.AwaitingDownload);
    }

    [Fact]
    public void Everyone_who_asks_for_an_events_pack_gets_that_of_their_address()
    {
        var got = new List<string>();
        // Path and name together make the address. The two requests for "elsewhere" get no answer,
        // though the same names exist under "events", and Summer, which is asked for twice,
        // answers both callers. That leaves three callbacks out of five requests, in the order of
        // asking.
        foreach (var (path, name) in new[] { ("events", "Spring"), ("elsewhere", "Summer"), ("events", "Summer"), ("events", "Summer"), ("elsewhere", "Spring") })
            DLCManager.Instance.DownloadResource(path, name, LevelManager.DLC_Version, pack => got.Add(pack.Paths.Single()));
        game.Run(1);
        Assert.Equal(["events/Spring/banner", "events/Summer/banner", "events/Summer/banner"], got);
    }

    [Fact]
    public void An_event_whose_pack_failed_shows_once_a_later_feed_has_fetched_it()
    {
        // The value of "dlc" is itself JSON inside a string, hence the escaped quotes.
        const string feed = """{"success":true,"game_events":[{"id":1,"type":"Party","dlc":"{\"path\":\"events\",\"name\":\"Spring\"}"}]}""";
        var events = GameEventsManager.Instance!;
        foreach (var mood in new[] { ServerMood.Failing, ServerMood.Normal })
        {
            server.Mood = mood;
            // The same feed is given twice. In the first round the pack fails and the event stays
            // hidden; the second must ask for the pack again and not remember the failure.
            events.OnFeedReply(LatestReply.Ask(), Time.UtcNow, (Dictionary<string, object?>?)Json.Deserialize(feed));
            game.Run(1);
            Assert.Equal(mood == ServerMood.Normal, events.getEvent("Party") is not null);
        }
    }

    [Fact]
    public void A_pack_replaces_nothing_of_others_and_may_not_be_huge()
    {
        var before = Resources.Load<FeatureLockerConfig>("config/FeatureLockerConfig");
        // The pack is mounted for an owner of the same name as the file, and even so the built-in
        // configuration must remain the very same object.
        Resources.Mount(PackOf("config/FeatureLockerConfig.xml", "<FeatureLockerConfig/>"), "FeatureLockerConfig");
        Assert.Same(before, Resources.Load<FeatureLockerConfig>("config/FeatureLockerConfig"));
        // One character above the limit once unpacked. Spaces shrink to almost nothing in a zip,
        // so it is the unpacked size that has to be measured. The next line shows that XML which
        // doesn't parse is refused on construction too, not at first use.
        Assert.Throws<InvalidDataException>(() => PackOf("a.txt", new string(' ', ContentPack.MostBytes + 1)));
        Assert.Throws<InvalidDataException>(() => PackOf("a.xml", "<Object"));
    }

    /// <summary>
    /// The rows are a machine that isn't marked downloadOnly, two names that would climb out of
    /// their folder through an encoded slash, and a version that is no number.
    /// </summary>
    [Theory]
    [InlineData("/game/Brightwin/v2/reelsone.pack")]
    [InlineData("/game/Brightwin/v2/..%2Fmachines%2FKnight.pack")]
    [InlineData("/game/Brightwin/vx/knight.pack")]
    [InlineData("/events/v2/..%2Fmachines.pack")]
    public void The_server_has_only_the_packs_that_it_knows(string path)
    {
        using var client = new HttpClient();
        using var answer = client.Send(new(HttpMethod.Get, server.Address + path));
        Assert.Equal(HttpStatusCode.NotFound, answer.StatusCode);
    }

    void Start()
    {
        game = new TestGame(Path.Combine(root, "data"), server.Address).InLobby();
        // Set after each start, because the flag sits on the definition of the running game, which
        // a restart creates afresh.
        Knight.downloadOnly = true;
    }

    void Restart()
    {
        game.Dispose();
        Start();
    }

    /// <summary>
    /// Needs the lobby, where the tap on a machine without its pack starts the download. It returns
    /// when the pack has come and doesn't wait for the entry into the machine.
    /// </summary>
    void Fetch()
    {
        game.TapMachine("Knight");
        game.RunUntil(() => Tile.AvailableAndDownloaded, "the pack");
    }

    void Write(string path, string text)
    {
        var file = new FileInfo(Path.Combine(root, "content", path + ".xml"));
        file.Directory!.Create();
        File.WriteAllText(file.FullName, text);
    }

    static ContentPack PackOf(string file, string text)
    {
        using var zip = new MemoryStream();
        // A zip gets its directory when the archive is disposed, and the writer must be flushed
        // before that. The two usings close in that order, and both are done before the bytes are
        // taken.
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(file).Open()))
            writer.Write(text);
        return new(zip.ToArray());
    }

    [Fact]
    public void The_sprites_of_an_atlas_travel_as_text()
    {
        using var world = new World();
        // The second sprite sets the optional values as well and has a space in its name, so that
        // the round trip below covers them.
        AtlasSprite[] sprites = [new("wi", new(0, 0, 4, 4), new(1, 1, 2, 1.5f)), new("s1 BLUR", new(4, 0, 2, 4), new(4, 0, 2, 4), true, 0.5f, 1, 2, 3)];
        var text = Json.Serialize(UIAtlasSerialization.GetSerializedSpriteList(sprites));
        Assert.StartsWith("[{\"name\":\"wi\",\"outer\":{\"x\":0", text);
        Assert.Equal(sprites, UIAtlasSerialization.GetDeserializedSpriteList((List<object?>)Json.Deserialize(text)!));

        var sheet = Picture.FromPixels(8, 4, new byte[8 * 4 * 4], "sheet");
        var atlas = new Atlas("machine");
        UIAtlasSerialization.SetSpriteDataFromSerializedData(atlas, sheet, text);
        // The list names a sprite but gives no rectangles. It has to throw before anything is
        // replaced, so the atlas keeps both of its earlier names.
        Assert.ThrowsAny<Exception>(() => UIAtlasSerialization.SetSpriteDataFromSerializedData(atlas, sheet, "[{\"name\":\"other\"}]"));
        Assert.Equal(["wi", "s1 BLUR"], atlas.Names);
    }
}
