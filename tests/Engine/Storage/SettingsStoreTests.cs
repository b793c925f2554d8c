/*
 * Checks that settings survive failed, interrupted and damaged saves, and that secrets in
 * ProtectedStore do too. A save passes through a .new file to settings.json, and the version
 * before it stays as .old; the tests put these files into the states that a crash or a full stop
 * would leave. A new store on the same folder stands for the next start of the game, as it knows
 * just what is on the disk. World connects Prefs and ProtectedStore.Current with a folder.
 */
using System.Diagnostics;

namespace Brightwin.Tests;

public sealed class SettingsStoreTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share a folder, and Dispose
    /// removes it.
    /// </summary>
    readonly TemporaryFolder folder = new();

    string Current => folder.File("settings.json");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Values_are_visible_at_once_and_reach_the_disk_with_a_save()
    {
        var store = new SettingsStore(folder.Path);
        store.SetString("text", "Zoë said \"hi\"\n");
        store.SetInt("whole", -7);
        store.SetFloat("price", 4.99f);
        // A whole number in a float must come back as a float, though an int isn't accepted as one
        // below.
        store.SetFloat("round", 3);
        store.SetFloat("tiny", 1e-20f);
        store.SetInt("gone", 1);
        store.DeleteKey("gone");
        Assert.Equal(-7, store.GetInt("whole"));
        Assert.False(new SettingsStore(folder.Path).HasKey("whole"));

        store.Save();

        var read = new SettingsStore(folder.Path);
        Assert.Equal("Zoë said \"hi\"\n", read.GetString("text"));
        Assert.Equal((-7, 4.99f, 3f, 1e-20f), (read.GetInt("whole"), read.GetFloat("price"), read.GetFloat("round"), read.GetFloat("tiny")));
        Assert.False(read.HasKey("gone"));
        // A value of another kind counts as missing, so the given default comes back.
        Assert.Equal((5, "none", 2f), (read.GetInt("text", 5), read.GetString("whole", "none"), read.GetFloat("whole", 2)));
    }

    [Fact]
    public void A_thousand_writes_cost_one_file_write()
    {
        var store = new SettingsStore(folder.Path);
        for (var i = 0; i < 1000; i++) store.SetInt("key" + i, i);
        store.Save();
        // Nothing has changed since the first save, so this one writes nothing.
        store.Save();
        Assert.Equal(1, store.SaveCount);
    }

    [Fact]
    public void Saves_in_the_background_keep_their_order_and_the_end_of_the_game_waits_for_them()
    {
        using (new World(folder.Path))
        {
            for (var i = 1; i <= 500; i++)
            {
                Prefs.SetInt("number", i);
                Prefs.SaveInBackground();
            }
            // Never asked to be saved: the end of the World waits for the saves under way but adds
            // none, so 500 stays.
            Prefs.SetInt("number", -1);
        }

        Assert.Equal(500, new SettingsStore(folder.Path).GetInt("number"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"credits\": 70")]
    [InlineData("[1]")]
    [InlineData("\0\0\0\0")]
    public void An_unreadable_file_gives_way_to_the_one_before_it(string damage)
    {
        var store = new SettingsStore(folder.Path);
        // Two saves, so that 600 is in the .old file when the current one with 700 is damaged.
        foreach (var credits in new[] { 600, 700 })
        {
            store.SetInt("credits", credits);
            store.Save();
        }
        File.WriteAllText(Current, damage);

        var recovered = new SettingsStore(folder.Path);
        Assert.Equal(600, recovered.GetInt("credits"));

        // the damaged file must not take the place of the good one
        recovered.SetInt("credits", 800);
        recovered.Save();
        // Now the .old file has to answer. It would hold the damaged text if the save had moved
        // the current file there unchecked.
        File.Delete(Current);
        Assert.Equal(600, new SettingsStore(folder.Path).GetInt("credits"));
    }

    [Fact]
    public void A_save_that_was_written_and_not_put_in_its_place_outlives_the_damage_of_the_one_before()
    {
        var store = new SettingsStore(folder.Path);
        store.SetInt("credits", 600);
        store.Save();
        // The state after a stop between writing the new file and renaming it.
        File.Move(Current, Current + ".new");
        File.WriteAllText(Current + ".old", "{\"credits\": 5");
        Assert.Equal(600, new SettingsStore(folder.Path).GetInt("credits"));

        // half a save counts for nothing
        File.WriteAllText(Current + ".new", "{\"credits\": 7");
        File.WriteAllText(Current + ".old", "{\"credits\": 500}");
        Assert.Equal(500, new SettingsStore(folder.Path).GetInt("credits"));
    }

    [Fact]
    public async Task What_was_secured_outlives_the_damage_of_either_file()
    {
        var store = new SettingsStore(folder.Path);
        for (var credits = 600; credits < 620; credits++)
        {
            store.SetInt("credits", credits);
            if (credits % 2 == 0) store.SaveInBackground();
            await store.Secure();
            // The latest value is in both files, so either may be lost.
            foreach (var name in new[] { Current, Current + ".old" }) Assert.Contains($"{credits}", File.ReadAllText(name));
        }
        await store.Secure();
        // Twenty secured changes and ten background saves make 30; the last Secure finds nothing
        // new and adds none.
        Assert.Equal(30, store.SaveCount);
    }

    [Theory]
    [InlineData("settings.json")]
    [InlineData("settings.json.old")]
    public void A_file_that_cant_be_opened_now_is_neither_given_up_nor_written_over(string name)
    {
        var store = new SettingsStore(folder.Path);
        foreach (var credits in new[] { 600, 700 })
        {
            store.SetInt("credits", credits);
            store.Save();
        }

        // A locked file may be fine, so loading throws and names it instead of falling back on
        // older values, which a later save would make permanent. This holds for the .old file too,
        // even with a good current one.
        using (new FileStream(folder.File(name), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Contains(name, Assert.Throws<IOException>(() => new SettingsStore(folder.Path)).Message);

        Assert.Equal(700, new SettingsStore(folder.Path).GetInt("credits"));
    }

    [Fact]
    public void A_save_that_is_put_off_doesnt_say_that_it_has_saved()
    {
        var store = new SettingsStore(folder.Path);
        using (store.InOneWrite())
        {
            store.SetInt("credits", 600);
            // False means not on the disk yet; within the scope both kinds of save are put off.
            Assert.False(store.Save());
            Assert.False(store.SaveSecurely());
        }
        Assert.True(store.Save());
        Assert.Equal(600, new SettingsStore(folder.Path).GetInt("credits"));
    }

    [Fact]
    public void A_failed_save_keeps_the_changes_for_the_next()
    {
        using var world = new World();
        // A file will stand at this path, so the folder can't be made and the save fails.
        var data = folder.File("data");
        var store = new SettingsStore(data);
        store.SetInt("credits", 600);
        File.WriteAllText(data, "a file where the folder should be");
        Assert.False(store.Save());
        File.Delete(data);
        // Nothing was set again, so success here shows that the change was still pending.
        Assert.True(store.Save());
        Assert.Equal(600, new SettingsStore(data).GetInt("credits"));
    }

    [Fact]
    public async Task A_disk_that_doesnt_answer_stops_nobody_for_longer_than_he_can_wait()
    {
        var store = new SettingsStore(folder.Path);
        store.SetInt("credits", 600);
        // whoever opens a pipe for writing stands still until somebody reads from it
        var pipe = Current + ".new";
        using (var made = Process.Start("mkfifo", pipe)) await made.WaitForExitAsync();

        // Runs apart from the test, so that a wait without end fails below after 20 seconds and
        // doesn't hang the run.
        var waiting = Task.Run(() => store.AwaitSave(1, TimeSpan.FromMilliseconds(20)));

        Assert.Same(waiting, await Task.WhenAny(waiting, Task.Delay(TimeSpan.FromSeconds(20))));
        // The writer is stuck in the .new file, and the rename comes after that.
        Assert.False(File.Exists(Current));
        // it answers again
        Assert.Contains("600", await File.ReadAllTextAsync(pipe));
        // Reading the pipe has released the writer, and the save can be completed.
        Assert.True(store.AwaitSaves());
    }

    [Fact]
    public void Killing_the_process_during_a_save_never_costs_a_finished_save()
    {
        // Four lanes with a folder each and 25 kills in each. The number goes on from the last
        // save, so damage from an earlier kill would show in later attempts too.
        Parallel.For(0, 4, lane =>
        {
            var data = folder.File("lane" + lane);
            for (var attempt = 0; attempt < 25; attempt++)
            {
                // Spreads the kills over 1 to 10 saves: attempt 3 in lane 1 gives 1 + 22 % 10 = 3.
                var told = SavingProcess.RunAndKill(data, saves: 1 + (attempt * 7 + lane) % 10);
                var store = new SettingsStore(data);
                var number = store.GetInt("number");
                // The process may die after a save and before telling it, so one more than told is
                // fine, and one less is a lost save.
                Assert.InRange(number, told, told + 1);
                // Number and copy were saved together; a mismatch would mean a mixture of two
                // saves.
                Assert.Equal(new string((char)('a' + number % 26), 2000) + number, store.GetString("copy"));
            }
        });
    }

    [Fact]
    public void Secrets_are_kept_apart_unreadable_and_for_their_owner_only()
    {
        var secrets = new ProtectedStore(folder.Path);
        secrets.SetString("player_link_code", "123456");
        Assert.Equal("123456", new ProtectedStore(folder.Path).GetString("player_link_code"));
        // Goes through the whole folder, so the key file must be closed to others as well.
        foreach (var file in Directory.GetFiles(folder.File("protected")))
        {
            Assert.DoesNotContain("123456", File.ReadAllText(file));
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }

        secrets.SetString("player_link_code", "");
        Assert.Equal("000000", new ProtectedStore(folder.Path).GetString("player_link_code", "000000"));
    }

    [Fact]
    public void A_secret_that_the_disk_could_not_take_goes_with_a_later_save()
    {
        using var world = new World(folder.Path);
        var secrets = ProtectedStore.Current;
        // A file in place of the folder makes the write fail; the store must keep the secret in
        // memory.
        File.WriteAllText(folder.File("protected"), "");
        secrets.SetString("a", "secret");
        File.Delete(folder.File("protected"));

        Prefs.SetInt("played", 1);
        // An ordinary save of the settings takes the waiting secret along.
        Prefs.Save();
        Assert.Equal("secret", new ProtectedStore(folder.Path).GetString("a"));
    }

    /// <summary>
    /// Spoils either the secret's own file or the key, by emptying it or, with null, by locking it.
    /// </summary>
    [Theory]
    [InlineData("61", "")]
    [InlineData("61", null)]
    [InlineData("key", "")]
    [InlineData("key", null)]
    public void A_secret_that_cant_be_read_counts_as_missing_and_is_kept(string file, string? damage)
    {
        new ProtectedStore(folder.Path).SetString("a", "secret");
        var path = folder.File("protected/" + file);
        if (damage is not null) File.WriteAllText(path, damage);
        // Read after the damage, as these are the bytes that must turn up in the .damaged file.
        var content = File.ReadAllBytes(path);

        // what another program has locked for good can't be told from what belongs to another user
        using (damage is null ? new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null)
        {
            var secrets = new ProtectedStore(folder.Path);
            Assert.Equal("none", secrets.GetString("a", "none"));
            // Writing has to succeed while the file is still locked, so the old one must be moved
            // aside, not overwritten.
            secrets.SetString("a", "another");
        }

        Assert.Equal("another", new ProtectedStore(folder.Path).GetString("a"));
        Assert.Equal(content, File.ReadAllBytes(path + ".damaged"));
    }
}
