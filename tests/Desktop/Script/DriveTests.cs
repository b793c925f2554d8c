/*
 * Tests the script runner itself: which failures it reports, how it words them, and what of the
 * game outlasts a restart. A script goes to DriveRun.Play as lines of text, and what went wrong is
 * read from Failures afterwards. The tests begin in the gallery, through PlayGallery, or in the
 * whole game, through Beginning.OfGame. Where saved data matters, the run is given the temporary
 * folder, which lives as long as the test object.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

public sealed class DriveTests : IDisposable
{
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    /// <summary>Plays steps in the gallery and answers what failed.</summary>
    List<string> PlayGallery(params string[] script)
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.Of("gallery"), 640, 360);
        run.Play(script);
        return run.Failures;
    }

    [Fact]
    public void A_run_gives_the_same_picture_every_time()
    {
        var pictures = new[] { "first.png", "second.png" }.Select(name =>
        {
            var failures = PlayGallery(
                "click SpinButton",
                "wait DrumStopped 10",
                "expect gallery.credits.text == 1,284,250",
                "click HelloButton",
                "sleep 0.5",
                $"shot {place.File(name)}");
            Assert.Empty(failures);
            return File.ReadAllBytes(place.File(name));
        }).ToArray();

        Assert.Equal(pictures[0], pictures[1]);
    }

    [Theory]
    [InlineData("click Nothing", "there is no active object Nothing")]
    [InlineData("click Drum", "can't be clicked: it hears nothing, or something covers it. These can be: ")]
    [InlineData("wait NothingAtAll 0.5", "didn't come within 0.5 s")]
    [InlineData("expect gallery.page == Windows", "but it is Toolkit")]
    [InlineData("expect player.credits > 1e9", "but it is ")]
    [InlineData("expect player.hat == red", "Player has no hat")]
    [InlineData("set player.level high", "\"high\" is no Int32")]
    [InlineData("sleep long", "\"long\" is no number")]
    public void A_step_says_what_went_wrong(string step, string reason)
    {
        var failure = Assert.Single(PlayGallery("# a remark", step, "expect gallery.page == Toolkit"));

        Assert.StartsWith("line 2, " + step, failure);
        Assert.Contains(reason, failure);
    }

    [SideBySide]
    [InlineData("open NoSuchWindow", "there is no window NoSuchWindow")]
    [InlineData("open SettingsWindow; rest; expect-shown SettingsWindow", "isn't on screen")]
    [InlineData("enter Nowhere", "There is no machine")]
    [InlineData("enter Knight; force wheel", "It has: free-spins")]
    [InlineData("enter Knight; force free-spins; sleep 1", "force free-spins: it didn't come")]
    [InlineData("enter Knight; set SlotsEngine.machine.freespinSymbolsToTrigger 9; force free-spins; play-on; play-on", "free-spins: it didn't come")]
    [InlineData("open SaveProgressPopUp; set Sprite.sprite nowhere; sleep 1", "There is no picture \"nowhere\"")]
    [InlineData("rest; set Label.text {0}; sleep 1", "a value is missing")]
    [InlineData("rest; expect-error boom; sleep 1", "no such error came")]
    public void WhatGoesWrongInTheGameFailsAScript(string script, string reason)
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);

        // A case packs its script into one string: "enter Knight; force wheel" becomes two steps.
        // However many there are, exactly one failure may come of them.
        run.Play(script.Split("; "));

        Assert.Contains(reason, Assert.Single(run.Failures));
    }

    [Fact]
    public void An_error_in_the_log_fails_a_script_unless_it_was_announced()
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        run.Play(["rest"]);

        Localization.Localize("unheard_of");
        NotificationCenter.Observe(SlotsEngine.Instance, "OnNothing");
        NotificationCenter.Post("OnNothing");
        // LongRunning asks the default scheduler for a thread of its own, and Wait has this error
        // logged before the next one, which keeps the order that the pattern below relies on.
        Task.Factory.StartNew(() => Log.Error("on another thread"), TaskCreationOptions.LongRunning).Wait();
        Log.Error("as foreseen");
        run.Play(["expect-error foreseen", "sleep 0.1"]);

        // The three unannounced errors are joined into one failure in the order they arose. The
        // pattern ends at the last of them, so the announced "as foreseen" can't follow.
        Assert.Matches("no text \"unheard_of\".*no receiver for OnNothing.*on another thread$", Assert.Single(run.Failures));
    }

    [Fact]
    public void Skipped_time_passes_for_game_and_server_and_outlives_a_restart()
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);
        var before = DateTimeCheat.UtcNow;

        run.Play(["skip 25h", "restart"]);

        // The tolerance is in hours: 0.01 leaves 36 seconds for the run itself.
        Assert.All([DateTimeCheat.UtcNow, run.Host.Server.Clock()], now => Assert.Equal(25, (now - before).TotalHours, 0.01));
    }

    [Fact]
    public void An_exception_that_the_game_survives_is_a_failure() =>
        Assert.Single(PlayGallery("set gallery.drum.speed NaN", "set gallery.drum.rings.0.LocalPosition", "sleep 0.1"));

    [Fact]
    public void A_player_lives_through_a_restart()
    {
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);

        run.Play([
            "wait OnLobbyLoadingComplete 60",
            "expect MachineDisplayRoot_Knight",
            "set player.level 20",
            "restart",
            "wait OnLobbyLoadingComplete 60",
            "expect player.level == 20",
            "random-taps 5",
            "quit",
            "expect player.level == 1",
        ]);

        run.AssertPassed();
        // Nine lines are given, yet eight steps count: quit is the eighth and ends the script. The
        // line after it contradicts the level of 20 and would fail if it were played.
        Assert.Equal((8, 20), (run.Steps, run.Level));
    }
}
