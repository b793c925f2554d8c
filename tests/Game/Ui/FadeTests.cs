/*
 * Checks sliders, fades and tweens that run over time and then hide their object, tell a listener
 * or reset. Each test makes a World, starts an effect by a call, a message, a notification or a
 * scene change, and moves on with Run, looking at the alpha, the bar or the active state midway
 * and at the end. Ear collects what is told, in order, so that missing and repeated calls both
 * show.
 */
namespace Brightwin.Tests;

public class FadeTests
{
    /// <summary>
    /// Its methods are reached by their names, through messages to its object or
    /// NotificationCenter.Observe, so renaming one breaks the tests that listen.
    /// </summary>
    sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        void OnMaxUpReached() => Heard.Add("full");

        void OnProgressTweenComplete() => Heard.Add("done");

        void OnFaded() => Heard.Add("faded");
    }

    static void Run(World world, float seconds)
    {
        // The small margin keeps the rounding of the summed floats from adding a step: 0.5 s makes
        // ten.
        for (var t = 0f; t < seconds - 0.001f; t += 0.05f) world.Step(0.05f);
    }

    [Fact]
    public void A_bar_fills_up_slides_to_its_value_and_jumps_down()
    {
        using var world = new World();
        var ear = new SceneObject("ear").Add<Ear>();
        var bar = new SceneObject("bar").Add<Slider>();
        var smooth = bar.Object.Add<SmoothUISlider>();
        smooth.SetSlider(0.5f);
        smooth.SetSliderValue(0.3f, 1, ear.Object);
        // A lower target is reached by way of the full bar: 0.5 up to full, then 0.3 from empty.
        // At an even pace the 2.4 s split into 1.5 and 0.9, so "full" is due at 1.5 s.
        Assert.Equal(2.4f, smooth.GetSliderTimeTotal(), 0.001f);
        Run(world, 1.3f);
        Assert.InRange(bar.value, 0.9f, 1);
        Run(world, 0.2f);
        Assert.Equal(["full"], ear.Heard);
        Assert.InRange(bar.value, 0, 0.1f);
        Run(world, 1);
        Assert.Equal(["full", "done"], ear.Heard);
        Assert.Equal(0.3f, bar.value);

        smooth.SetSliderValue(0);
        // Zero is shown as a sliver of 0.001, and at once when no time is given.
        Assert.Equal(0.001f, bar.value);
    }

    [Fact]
    public void A_panel_fades_out_after_an_announcement_and_tells_once()
    {
        using var world = new World();
        var ear = new SceneObject("ear").Add<Ear>();
        NotificationCenter.Observe(ear, "OnFaded");
        var panel = new SceneObject("panel").Add<Panel>();
        panel.Object.SetActive(false);
        var fade = panel.Object.Add<FadeOutOnNotification>();
        (fade.notificationOnFadeOutComplete, fade.notification) = ("OnFaded", DisableOnNotification.NotificationType.OnReelsInitialized);
        panel.Object.SetActive(true);
        NotificationCenter.Post("OnReelsInitialized");
        Run(world, 0.5f);
        Assert.InRange(panel.alpha, 0.4f, 0.6f);
        Run(world, 0.6f);
        Assert.Equal(0, panel.alpha);
        // Hiding the panel after the fade must not tell the listener a second time.
        panel.Object.SetActive(false);
        Assert.Equal(["faded"], ear.Heard);
    }

    [Fact]
    public void A_triggered_fade_runs_once_until_it_is_reset()
    {
        using var world = new World();
        var panel = new SceneObject("panel").Add<Panel>();
        var fade = panel.Object.Add<FadeOutWhenTriggered>();
        fade.onlyRunOnce = true;
        // Each pair holds a call and whether the panel is still active 1.2 s later. The second
        // FadeOut does nothing; Reset alone makes the fade run again.
        foreach (var (act, active) in new (Action, bool)[] { (fade.FadeOut, false), (fade.FadeOut, true), (fade.Reset, false) })
        {
            panel.Object.SetActive(true);
            act();
            Run(world, 1.2f);
            Assert.Equal(active, panel.Object.Active);
        }
    }

    [Fact]
    public void Tweens_play_back_together_before_their_object_hides()
    {
        using var world = new World();
        var window = new SceneObject("window");
        // The targets of the tuple are evaluated from left to right before anything is assigned,
        // so Add comes first and [^1] then finds the tween just added.
        foreach (var (delay, group) in new[] { (0f, 0), (0.2f, 0), (5f, 1) })
            (window.Add<TweenAlpha>().delay, window.GetAll<TweenAlpha>()[^1].tweenGroup, window.GetAll<TweenAlpha>()[^1].duration) = (delay, group, 0.5f);
        window.Add<ReversePlayTweensAfterDelay>();
        Run(world, 1);
        window.Send("OnClick");
        // The window may hide only after the slower tween of group 0, at 0.2 + 0.5 = 0.7 s. The
        // tween of group 1 with its delay of 5 s must not hold it up.
        Run(world, 0.65f);
        Assert.True(window.Active);
        Run(world, 0.15f);
        Assert.False(window.Active);
    }

    [Fact]
    public void A_hidden_object_resets_its_tweens_but_leaves_one_group_switched_off()
    {
        using var world = new World();
        var window = new SceneObject("window");
        var (a, b) = (window.Add<TweenScale>(), window.Add<TweenAlpha>());
        b.tweenGroup = 2;
        window.Add<OnDisableResetTweensAdvanced>().ignoreEnableTweenGroup = 2;
        Run(world, 1.2f);
        Assert.Equal((1, false), (a.Factor, a.Enabled));
        window.SetActive(false);
        // Both tweens are back at their start, but only the one outside group 2 is enabled to play
        // again.
        Assert.Equal((0, true, 0, false), (a.Factor, a.Enabled, b.Factor, b.Enabled));
    }

    [Fact]
    public void Panels_fade_in_when_shown_and_out_when_the_scene_changes()
    {
        using var world = new World();
        world.Scenes.Source = SceneObject.Store;
        var panel = new SceneObject("panel").Add<Panel>();
        // Without this the panel would not outlast the scene change further down.
        panel.Object.Keep();
        var shown = panel.Object.Add<UGUIFadeCanvasGroup>();
        Run(world, 0.55f);
        Assert.InRange(panel.alpha, 0.4f, 0.6f);
        Run(world, 0.6f);
        Assert.Equal(1, panel.alpha);
        // Removed so that it does not fade the panel in again when it is switched back on.
        shown.Destroy();
        panel.Object.SetActive(false);
        var gone = panel.Object.Add<UGUIFadeOutAndDisableOnLevelWasLoaded>();
        (gone.runOnEnable, gone.fadeFrom, gone.fadeTo) = (false, 1, 0);
        panel.Object.SetActive(true);
        world.Scenes.Load("Next");
        Run(world, 0.55f);
        Assert.InRange(panel.alpha, 0.4f, 0.6f);
        Run(world, 0.6f);
        Assert.Equal((0, false), (panel.alpha, panel.Object.Active));
    }

    /// <summary>
    /// Hiding an object has to end its fade at every stage: after 0.5 s the delayed ones are still
    /// waiting, while one without delay is halfway through.
    /// </summary>
    [Theory]
    [InlineData("waiting fade")]
    [InlineData("running fade")]
    [InlineData("game state")]
    [InlineData("announcement")]
    public void What_is_hidden_and_shown_again_is_not_taken_by_the_old_fade(string kind)
    {
        using var world = new World();
        var panel = new SceneObject("panel").Add<Panel>();
        const DisableOnGameState.DisableWhenCompleteOptions self = DisableOnGameState.DisableWhenCompleteOptions.Self;
        Component fade = kind switch
        {
            "game state" => new FadeOutOnGameState { disableWhenComplete = self },
            "announcement" => new FadeOutOnNotification { disableWhenComplete = self, invokeDelay = 1 },
            _ => new FadeOutWhenTriggered { delay = kind == "waiting fade" ? 1 : 0 },
        };
        panel.Object.Add(fade);
        (fade as FadeOutWhenTriggered)?.FadeOut();
        (fade as FadeOutOnGameState)?.Disable();
        NotificationCenter.Post("OnMachinesRepositioned");
        Run(world, 0.5f);

        panel.Object.SetActive(false);
        panel.Object.SetActive(true);
        // Long enough for a delay of 1 s and a fade to finish, so a leftover one would show up as
        // a hidden or faded panel.
        Run(world, 3);
        Assert.Equal((true, 1f), (panel.Object.Active, panel.alpha));
    }
}
