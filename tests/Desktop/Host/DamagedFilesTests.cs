/*
 * Damages the files of a played game in several ways, starts the game over them and checks what
 * the player still has. PlayOnce plays one game, and its files are kept in memory for all tests. A
 * test writes them into its own folder with Write, spoils some with Damage and then calls Start,
 * which plays a script of steps and returns the warnings that were logged. Most tests start twice,
 * as the first start has to leave files that the second can use.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Whatever has become of the player's files, the game starts, and he keeps all that another file or the server still has.</summary>
public sealed class DamagedFilesTests : IDisposable
{
    const string Settings = "settings.json", Previous = "settings.json.old", Claim = "in-use";
    const string InLobby = "wait OnLobbyLoadingComplete 20";

    /// <summary>
    /// Damage and the tests pick from these by index, so a new kind belongs at the end, and it
    /// needs its own branch in Damage.
    /// </summary>
    static readonly string[] damages = ["nothing in it", "noise", "half of it", "a folder", "another program's lock", "a link to nowhere"];

    /// <summary>The files of a player of level 20, whom the server knows.</summary>
    static readonly Lazy<Dictionary<string, byte[]>> played = new(PlayOnce);

    readonly TemporaryFolder place = new();
    readonly List<IDisposable> locks = [];

    /// <summary>
    /// The locks go first, since Windows doesn't delete a file that is still held open.
    /// </summary>
    public void Dispose()
    {
        locks.ForEach(held => held.Dispose());
        place.Dispose();
    }

    /// <summary>
    /// Six damages times three choices of files make 18 cases.
    /// </summary>
    public static IEnumerable<object[]> Cases =>
        from damage in damages
        from which in new[] { Settings, "both settings", "all others" }
        select new object[] { damage, which };

    [SideBySide]
    [MemberData(nameof(Cases))]
    public void The_game_starts_and_keeps_what_can_be_kept(string damage, string which)
    {
        foreach (var (name, content) in played.Value) Write(name, content);
        string[] damaged = which switch
        {
            Settings => [Settings],
            "both settings" => [Settings, Previous],
            // the server's own tests damage its records
            _ => [.. played.Value.Keys.Where(name => name is not (Settings or Previous) && !name.StartsWith("server.db"))],
        };
        foreach (var name in damaged) Damage(name, damage);

        // Only the lock damage fills this list. The start must then fail and leave each file byte
        // for byte as it was; afterwards nothing counts as damaged, and the starts below must go
        // as with whole files.
        if (locks.Count > 0)
        {
            // nothing may begin anew over a file that is only busy
            Assert.Contains("Another program uses", Assert.Throws<IOException>(() => Start([])).Message);
            // The files were opened with FileShare.None, so they can't be read back until the
            // locks are gone.
            locks.ForEach(held => held.Dispose());
            Assert.All(damaged, name => Assert.Equal(played.Value[name], File.ReadAllBytes(place.File(name))));
            damaged = [];
        }

        // With one settings file lost the other still serves, and no popup may show. With both
        // lost the popup is expected, yet level and credits must be the same.
        var said = Start([InLobby, "sleep 3", "expect player.level == 20", "expect player.credits == 8002777777",
            damaged.Length == 2 ? "expect-shown StorageTroublePopup" : "expect StorageTroublePopup.Running == null"]);
        // marks, pictures and the id of a new player's device are read when they are needed, or never
        // and behind a dead link there is no file
        Assert.All(damaged.Where(name => damage != damages[5] && name.Contains('/') && !name.StartsWith("scrapbooks") && name != "device/identity.json"), name => Assert.Contains(said, line => line.Contains(place.File(name))));

        // Starts again over what the first start left: the values must have lasted, and no file
        // may be reported a second time.
        said = Start([InLobby, "sleep 3", "expect player.level == 20", "expect player.credits == 8002777777"]);
        Assert.DoesNotContain(said, line => line.Contains("can't be used"));
    }

    [Fact]
    public void Folders_that_have_become_links_to_nowhere_are_made_anew()
    {
        foreach (var (name, content) in played.Value.Where(file => !file.Key.Contains('/'))) Write(name, content);
        // Takes the first part of each nested name once, so device/identity.json gives a link
        // called device, whose target doesn't exist.
        foreach (var name in played.Value.Keys.Where(name => name.Contains('/')).Select(name => name.Split('/')[0]).Distinct())
            File.CreateSymbolicLink(place.File(name), place.File("gone/" + name));

        Start([InLobby, "sleep 3", "expect player.level == 20"]);
        Assert.DoesNotContain(Start([InLobby, "sleep 3", "expect player.credits == 8002777777"]), line => line.Contains("can't be used"));
    }

    [Fact]
    public void What_is_bought_before_the_server_gives_a_lost_record_back_comes_on_top_of_it()
    {
        foreach (var (name, content) in played.Value) Write(name, content);
        Damage(Settings, damages[0]);
        Damage(Previous, damages[0]);

        // The server is out of reach, so the player begins at level 1 and buys before his old
        // record can come back.
        Start(["server gone", InLobby, "sleep 3", "rest", "expect player.level == 1", "buy id_credits2", "click StandInBuy", "sleep 4", "rest"]);
        // The old record alone holds 8,002,777,777 credits, so more than 8,100,000,000 means that
        // the purchase was added to it and not replaced by it.
        Start([InLobby, "sleep 3", "expect player.level == 20", "expect player.credits > 8100000000", "expect player.credits < 12000000000"]);
    }

    [Fact]
    public void A_player_who_has_not_spun_yet_gets_back_what_he_was_given()
    {
        Start([InLobby, "award credits 5000000", "restart", InLobby, "sleep 3", "rest", "restart", InLobby, "sleep 3", "expect player.credits == 15000000"]);
        Damage(Settings, damages[0]);
        Damage(Previous, damages[0]);
        Start([InLobby, "sleep 3", "expect player.credits == 15000000"]);
        Start([InLobby, "sleep 3", "expect player.credits == 15000000"]);
    }

    [Fact]
    public void A_letter_that_finds_no_outbox_ends_its_session_and_says_so()
    {
        // An empty file takes the name of the outbox folder, so the letter can't be stored there.
        Write("outbox", []);
        Start([
            InLobby, "rest", "click SettingsButton", "sleep 1", "click HelpButton", "sleep 0.5", "click StandInWrite", "sleep 0.5",
            "click input", "type Hello!", "click StandInSend", "sleep 0.5",
            "expect StandInSheet.title.text == NOT SENT", "expect HelpshiftPlugin.IsActive == false", "click StandInClose", "rest"]);
    }

    /// <summary>Plays these steps in the damaged folder, and answers the warnings.</summary>
    List<string> Start(string[] script)
    {
        // The list is returned before the using variables are disposed, and the watch goes last of
        // them. Warnings from the closing of the run therefore still reach the caller.
        var said = new List<string>();
        using var watch = Log.Watch(line =>
        {
            if (line.Kind == LogKind.Warning) said.Add(line.Text);
        });
        using var claim = Folders.Claim(place);
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place }, Beginning.OfGame);
        run.Play(script);
        run.AssertPassed();
        return said;
    }

    void Damage(string name, string damage)
    {
        // The content is looked up for each kind of damage, so a name that PlayOnce has not
        // recorded throws here.
        var (path, content) = (place.File(name), played.Value[name]);
        if (damage == damages[0]) File.WriteAllBytes(path, []);
        // The cast keeps the low eight bits, which gives 151, 46, 197 and so on: the same noise in
        // each run.
        if (damage == damages[1]) File.WriteAllBytes(path, [.. Enumerable.Range(1, 99).Select(i => (byte)(i * 151))]);
        if (damage == damages[2]) File.WriteAllBytes(path, content[..(content.Length / 2)]);
        if (damage == damages[3])
        {
            // The file has to go before a folder can take its name.
            File.Delete(path);
            Directory.CreateDirectory(path);
        }
        if (damage == damages[5])
        {
            File.Delete(path);
            File.CreateSymbolicLink(path, place.File("gone/" + name));
        }
        // The stream stays open in the list, and that is the lock. The claim file is left out,
        // because Start claims the folder itself.
        if (damage == damages[4] && name != Claim) locks.Add(new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
    }

    void Write(string name, byte[] content)
    {
        // Names such as device/identity.json need their folder first; one that exists is left as
        // it is.
        Directory.CreateDirectory(Path.GetDirectoryName(place.File(name))!);
        File.WriteAllBytes(place.File(name), content);
    }

    static Dictionary<string, byte[]> PlayOnce()
    {
        using var folder = new TemporaryFolder();
        // The run and the claim end with this block, before the files are read below.
        using (Folders.Claim(folder))
        using (var run = new DriveRun(Paintings.Setup with { DataFolder = folder }, Beginning.OfGame))
        {
            run.Play([
                InLobby, "buy id_credits2", "click StandInBuy", "sleep 4", "rest",
                "set player.level 20", "set player.credits 8002777777", "restart", InLobby, "sleep 3"]);
            run.AssertPassed();
        }
        // Names get forward slashes on every system, because the tests look for '/' to tell nested
        // files from those at the top.
        return Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .ToDictionary(name => name, name => File.ReadAllBytes(folder.File(name)));
    }
}
