/*
 * Checks what the whole machine scene shows around a spin: dimming, the win field, the layers of
 * effects, flying experience and the window of a new machine. Spin fixes the reel stops, presses
 * the button and returns once the engine is idle; StopsWith and SmallWin work out stops from the
 * strips of the current machine, so a machine has to be entered first. The tests then read panels,
 * labels and boxes of the live scene.
 */
namespace Brightwin.Tests;

public sealed class MachineSceneTests : RealScenes
{
    static SlotsEngine Engine => SlotsEngine.Instance;

    public MachineSceneTests()
    {
        App.Player.level = 20;
        Economy.setLevel(20);
    }

    /// <summary>Spins, and waits until the wins show.</summary>
    void Spin(params int[] stops)
    {
        (Engine.debugForceFixed, Engine.debugReelStops) = (true, stops);
        ReelsManager.Instance!.SpinButtonPressed();
        // Gives the engine time to leave its idle state, or the loop could end before the spin has
        // begun.
        Wait(0.5f);
        while (!Engine.IsIdle) Wait(0.1f);
    }

    /// <summary>Stops that put a symbol into the top row of every reel that has it.</summary>
    static int[] StopsWith(string symbol) =>
        [.. Engine.machine.reelsData.Take(Engine.machine.numberOfReels).Select(strip => Math.Max(0, strip.ToList().IndexOf(symbol)))];

    /// <summary>
    /// Three reels show 02 and the others 05, so that a line of three wins. A reel without the
    /// wanted symbol stops at 0.
    /// </summary>
    static int[] SmallWin => [.. StopsWith("02")[..3], .. StopsWith("05")[3..]];

    [Fact]
    public void A_win_dims_the_reels_without_tinting_their_symbols_and_a_window_hides_it_all()
    {
        Enter("Knight");
        Spin(SmallWin);
        Wait(0.5f);
        Save("scene-win");
        var (reels, dark) = (ReelsManager.Instance!, WinBoxes.Instance!.darkenBG!.darkGridPanel);
        Assert.Equal((0.6f, 5), (dark.Get<Panel>()!.alpha, dark.Object.Children.Count));
        Assert.Equal(Color.White, reels.GetSymbolObject(4, 2).sprite.color);

        var (view, frame) = (FullScreenManager.Instance!, Find.Tagged("ReelFG")!);
        // Kept before the zoom, so that leaving full screen can be checked to bring back exactly
        // this size.
        var normal = frame.LocalScale.X;
        view.GoFullScreen(typeof(MachineSceneTests), true, hideReels: true);
        Wait(1);
        Save("scene-hidden");
        Assert.Equal((0f, 0f, false), (reels.highlightersPanel!.alpha, reels.reelsBackgroundPanel!.alpha, dark.Object.Active));
        Assert.True(frame.LocalScale.X > normal);

        view.GoFullScreen(typeof(MachineSceneTests), false, hideReels: false);
        Wait(1);
        Assert.Equal((1f, 1f, normal), (reels.highlightersPanel.alpha, reels.reelsBackgroundPanel.alpha, frame.LocalScale.X));
    }

    [Fact]
    public void The_win_field_shows_one_thing_at_a_time_and_auto_spin_keeps_the_screen_awake()
    {
        Enter("Knight");
        Spin(SmallWin);
        var field = Find.One<WinFieldShow>()!;
        Assert.True(field.amount.alpha > 0 && Screen.MaySleep);

        ButtonAutoSpin.Instance!.StartAutoSpin();
        // Watches the change for 300 steps of 0.01 seconds, since an overlap of the two texts
        // might last only a few frames.
        for (var frame = 0; frame < 300; frame++)
        {
            Wait(0.01f);
            Assert.False(field.amount.alpha > 0 && field.invitation.alpha > 0);
        }
        Assert.False(Screen.MaySleep);
        ButtonAutoSpin.Instance.CancelAutoSpin();
        Assert.True(Screen.MaySleep);
    }

    [Fact]
    public void Effects_have_their_layers_before_the_controls()
    {
        Enter("Knight");
        var effects = ReelsManager.Instance!.reelFX!;
        var widgets = GameControlUI.Instance!.Object;
        foreach (var panel in new[] { effects.mainGameUI!, effects.freeSpinUI! })
        {
            Assert.Same(Camera.Main, Camera.Showing(panel.Object));
            Assert.Same(widgets.GetAbove<UIRoot>(), panel.Object.GetAbove<UIRoot>());
        }
    }

    [Fact]
    public void Every_experience_symbol_flies_to_the_level_and_the_first_names_the_points()
    {
        Enter("Age1");
        var arrivals = 0;
        var labels = "";
        var colour = Color.Clear;
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (post.name == "OnDestinationReachedEXP") arrivals++;
            if (post.name != "OnSlotsEngine_Postspin") return;
            // Labels and colour are read inside the notification, as the test itself goes on only
            // after the spin and would see a later state.
            labels = string.Join('|', Enumerable.Range(1, 3).Select(LabelOnTopOf));
            colour = WinBoxes.Instance!.GetWinBoxHighlighter(1, 0)!.color;
            Save("scene-experience");
        };
        Spin(StopsWith("07"));
        Wait(2);
        // The first spin gives the number of arrivals that come without symbols; any experience
        // symbols that happened to be in view are taken off. Three more are expected from the
        // second spin.
        var withoutSymbols = arrivals - Engine.machine.numRubySymbols;

        // Counts anew, or the arrivals of the first spin would be added to those of the second.
        arrivals = 0;
        Spin(StopsWith("xp"));
        Wait(2);
        Assert.Equal((withoutSymbols + 3, "+1||", new Color(1, 0, 0)), (arrivals, labels, colour));
        Assert.Equal(Engine.machine.finalCreditPayout > 0, WinBoxes.Instance!.darkened);

        // on a symbol that a win leaves dark the number would seem to be what the line pays
        WinBoxes.Instance.DarkenReels();
        Assert.Equal("", LabelOnTopOf(1));
        // A win box lights the symbol again and with it the number, until the cycling wins are
        // hidden.
        WinBoxes.Instance.AddWinBox(1, 0, 0, colour, true, -1, true, false);
        Assert.Equal("+1", LabelOnTopOf(1));
        WinBoxes.Instance.HideOnlyCyclingWins(false);
        Assert.Equal("", LabelOnTopOf(1));
    }

    /// <summary>
    /// A missing label and an inactive one both read as empty, so the tests compare only what is
    /// seen.
    /// </summary>
    static string LabelOnTopOf(int reel) => WinBoxes.Instance!.GetWinBoxHighlighter(reel, 0)!.valueLabel is { Object.Active: true } label ? label.text : "";

    [Theory]
    [InlineData("en", "")]
    [InlineData("de", "Mammuttal")]
    public void A_new_machine_is_named_in_another_language(string language, string shown)
    {
        Enter("Knight");
        Localization.instance!.Load("Age1 = Mammuttal", language);
        MachineUnlockedShowNextWindow.TryShow(3);
        Wait(2);
        Save("unlocked-" + language);
        var subtitle = Find.One<MachineUnlockedShowNextWindow>()!.subtitleLabel;
        // The subtitle counts only while it is active: with en it has to stay away, with de it
        // shows the loaded translation.
        Assert.Equal(shown, subtitle.Object.Active ? subtitle.text : "");
    }
}
