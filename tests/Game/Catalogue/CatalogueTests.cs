/*
 * Tests LevelManager, the catalogue of machines: which ones are listed at a given time, how they
 * are looked up, and what server news and saved preferences change. The clock is pinned to noon
 * UTC on 23 December 2020, and the dates in the tests are chosen around it. Open builds a
 * catalogue from the definitions that Machine makes, and the static methods of LevelManager then
 * answer from it.
 */
namespace Brightwin.Tests;

public sealed class CatalogueTests : IDisposable
{
    readonly World world = new();

    /// <summary>
    /// Field initializers run before the constructor body, so the world already exists here.
    /// </summary>
    public CatalogueTests() => world.Epoch = new(2020, 12, 23, 12, 0, 0, DateTimeKind.Utc);

    public void Dispose() => world.Dispose();

    static LevelManager Open(params LevelDefinition[] levels)
    {
        var place = new SceneObject("Catalogue");
        // The levels have to be in place before the object is switched on, because the catalogue
        // works them out then.
        place.SetActive(false);
        var catalogue = place.Add<LevelManager>();
        catalogue.levels = levels;
        place.SetActive(true);
        return catalogue;
    }

    static LevelDefinition Machine(string name, string release = "", string expiry = "", int unlock = 1) =>
        new() { levelName = name, displayName = name, releaseDate = release, expirationDate = expiry, unlockLevel = unlock };

    /// <summary>
    /// Dates mean midnight. 12/25 is a day and a half away and listed, 12/26 is two and a half away
    /// and hidden. 12/10 lies 13.5 days back and is still new, 12/9 lies 14.5 days back and is not.
    /// An empty date and "0" both mean no release date.
    /// </summary>
    [Theory]
    [InlineData("", true, false, false)]
    [InlineData("0", true, false, false)]
    [InlineData("12/24/20", true, true, false)]
    [InlineData("12-25-20", true, true, false)]
    [InlineData("12/26/20", false, false, false)]
    [InlineData("12/23/20", true, false, true)]
    [InlineData("12/10/20", true, false, true)]
    [InlineData("12/9/20", true, false, false)]
    public void A_machine_shows_itself_two_days_before_its_release_and_is_new_for_a_fortnight(string release, bool listed, bool soon, bool isNew)
    {
        var machine = Machine("Dated", release);
        var catalogue = Open(Machine("Old"), machine);

        Assert.Equal(listed, catalogue.EasyMachines.ContainsKey("Dated"));
        Assert.Equal((listed, soon, isNew), (machine.IsAvailableRightNow, LevelManager.isMachineComingsoon(machine), LevelManager.isMachineNew("Dated")));
        // A machine that is not listed yet is still known to the catalogue.
        Assert.True(catalogue.ContainsLevel("Dated"));
    }

    [Fact]
    public void A_release_date_that_cant_be_read_leaves_the_machine_open()
    {
        // The year comes first here, which is not a form the catalogue reads. It logs that and
        // treats the machine as having no timed release.
        var machine = Machine("Odd", "2020-12-24");
        Open(machine);

        Assert.True(machine is { enabled: true, isTimedRelease: false, IsAvailableRightNow: true });
        Assert.Contains(Log.Lines, line => line.Text.EndsWith("date for machine: Odd"));
    }

    [Fact]
    public void Dates_mean_the_same_on_every_device()
    {
        var culture = Thread.CurrentThread.CurrentCulture;
        Thread.CurrentThread.CurrentCulture = new("de-DE");
        try
        {
            // Dates are read month first whatever the culture: Gone ended in November and Here
            // ends tomorrow evening. Odd has no valid month, and an unreadable expiry leaves a
            // machine open.
            Open(Machine("Gone", expiry: "11/12/2020"), Machine("Here", expiry: "12/24/2020 18:00"), Machine("Odd", expiry: "31/12/2020"));
            var open = LevelManager.Instance!.levels.Where(level => level.IsAvailableRightNow).Select(level => level.levelName);
            Assert.Equal(["Here", "Odd"], open);
        }
        finally
        {
            // The culture belongs to the thread, which may go on to run other tests.
            Thread.CurrentThread.CurrentCulture = culture;
        }
    }

    [Fact]
    public void Machines_are_found_by_name_and_by_level()
    {
        var hidden = Machine("Hidden");
        hidden.showInLobby = false;
        var catalogue = Open(hidden, Machine("First"), Machine("Late", unlock: 20), Machine("Early", unlock: 8), Machine("First", unlock: 3));

        // Hidden is dropped from levels, but both machines called First stay, and a search by name
        // takes the earlier one.
        Assert.Equal(["First", "Late", "Early", "First"], catalogue.levels.Select(level => level.levelName));
        Assert.Equal(1, catalogue.GetLevelDefinition("First").unlockLevel);
        // An unknown name gives the first level, not null.
        Assert.Same(catalogue.levels[0], catalogue.GetLevelDefinition("Nowhere"));
        Assert.Same(hidden, LevelManager.getLevelDefinition("Hidden", true));
        // Hidden is not in the list and gets 0, the same index as the first machine.
        Assert.Equal((0, 2), (catalogue.IndexOfMachineWithName("Hidden"), catalogue.GetLevelIndex("Early")));
        // At level 5 the answer is Late with 20, not Early with 8, because the list's order
        // decides. A newly unlocked machine must match the level exactly, so 9 finds none.
        Assert.Equal(("Late", "Early", null), (LevelManager.getNextToBeUnlockedMachine(5), LevelManager.getNewlyUnlockedMachine(8), LevelManager.getNewlyUnlockedMachine(9)));
        Assert.False(catalogue.levels[1].IsAvailableRightNow);
    }

    [Fact]
    public void Time_brings_machines_at_the_next_change_of_the_scene()
    {
        var catalogue = Open(Machine("Old"), Machine("Next", "12/26/20"));
        // Next is now only a day and a half away, but the list is cached and doesn't show it until
        // the cache is cleared.
        world.Epoch += TimeSpan.FromDays(1);
        Assert.DoesNotContain("Next", catalogue.EasyMachines.Keys);

        LevelManager.ClearCachedLevels();
        Assert.Contains("Next", catalogue.EasyMachines.Keys);
        Assert.Equal(1, catalogue.IndexOfMachineWithName("Next"));
        Assert.Equal(2, catalogue.AllMachines.Count);
    }

    [Fact]
    public void News_of_machines_count_until_the_next_news()
    {
        static string[] Listed(LevelManager catalogue) => [.. catalogue.EasyMachines.Keys];
        static Dictionary<string, object?> News(string json) => (Dictionary<string, object?>)Json.Deserialize(json)!;

        var catalogue = Open(Machine("First"), Machine("Second"));
        // The text "false" works like the boolean, and a machine that isn't in the catalogue is
        // skipped.
        catalogue.requestResponse("", News("""{"success":true,"machines":[{"name":"Second","enabled":"false"},{"name":"Nowhere","enabled":true}]}"""));
        Assert.Equal(["First"], Listed(catalogue));

        catalogue.Object.Destroy();
        // The step lets the old catalogue go before a new one opens. The new one still leaves out
        // Second, so the news outlives the component.
        world.Step();
        catalogue = Open(Machine("First"), Machine("Second"));
        Assert.Equal(["First"], Listed(catalogue));
        // News without success is ignored as a whole, so First stays listed.
        catalogue.requestResponse("", News("""{"success":false,"machines":[{"name":"First","enabled":false}]}"""));
        Assert.Equal(["First"], Listed(catalogue));
        catalogue.requestResponse("", News("""{"success":true,"machines":[{"name":"Second","enabled":true}]}"""));
        Assert.Equal(["First", "Second"], Listed(catalogue));
    }

    [Fact]
    public void The_last_machine_is_the_current_one_after_a_start()
    {
        // Both preferences must be written before Open, since the catalogue takes them up as it
        // starts.
        Prefs.SetString("LastLevelPlayed", "Second");
        Prefs.SetString("gameplay", """{"n_mch_day":"many"}""");
        Open(Machine("First"), Machine("Second"));
        var other = new SceneObject("Other");
        // A second catalogue is removed within a step and leaves the current machine as it was.
        other.Add<LevelManager>();
        world.Step();

        Assert.Equal("Second", LevelManager.currentLevelName);
        // "many" is not a number, so the count of days falls back to 0.
        Assert.Equal(0, LevelManager.NewMachineDays);
        Assert.True(other.Destroyed);
    }
}
