/*
 * Checks that the full screen view scales the reels' border up and back, and that panels following
 * the view fade with it. Callers ask for the view under a Type and release it under the same one,
 * and it ends when the last holder lets go. Changes take time, so each request is followed by
 * enough steps for the transition, except where a test interrupts it on purpose.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class FullScreenTests
{
    /// <summary>
    /// A world with one manager whose border and background are assigned before it is switched on.
    /// Disposing the desk disposes the world.
    /// </summary>
    sealed class Desk : IDisposable
    {
        readonly World world = new();

        public Desk()
        {
            GameLevelLoadLogic.LoadedLevel = "Generic_Game";
            var place = new SceneObject("view");
            place.SetActive(false);
            View = place.Add<FullScreenManager>();
            (View.panelFG_ReelsBorder, View.panelBG_ReelsBackground) = (Border, new("background"));
            place.SetActive(true);
            Run(0.1f);
        }

        /// <summary>
        /// The resting scale differs from 1, so a return to the remembered size can be told from a
        /// reset to 1.
        /// </summary>
        public SceneObject Border { get; } = new("border") { LocalScale = new(0.9f, 0.9f, 1) };

        public FullScreenManager View { get; }

        public void Ask(Type who, bool on) => View.GoFullScreen(who, on, false);

        public void Run(float seconds)
        {
            // Steps of 0.05 s, so 0.1 gives two. The 0.001 margin keeps a rounding remainder from
            // adding another step.
            for (var left = seconds; left > 0.001f; left -= 0.05f) world.Step(0.05f);
        }

        public void Dispose() => world.Dispose();
    }

    [Fact]
    public void The_view_lasts_until_the_last_one_lets_go()
    {
        using var desk = new Desk();
        desk.Ask(typeof(Player), true);
        desk.Ask(typeof(Game), true);
        desk.Run(0.5f);
        Assert.Equal(new Vector3(1.3f, 1.3f, 1), desk.Border.LocalScale);
        Assert.Equal("Player\nGame\n", FullScreenManager.GetDebugFullScreenStack());

        // Game still holds the view, and string never asked for it, so neither release may end it.
        desk.Ask(typeof(Player), false);
        desk.Ask(typeof(string), false);
        Assert.True(FullScreenManager.isFullScreenView);
        desk.Ask(typeof(Game), false);
        Assert.False(FullScreenManager.isFullScreenView);
        desk.Run(0.5f);
        Assert.Equal(new Vector3(0.9f, 0.9f, 1), desk.Border.LocalScale);
    }

    [Fact]
    public void A_border_that_is_mounted_later_grows_with_the_view()
    {
        using var world = new World();
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        var view = new SceneObject("view").Add<FullScreenManager>();
        var border = new SceneObject("border") { LocalScale = new(0.5f) };
        border.Add<UIAttachToMountPoint>();
        // A second mount object, added after the border, must not keep the border from being the
        // one that is scaled.
        new SceneObject("another").Add<UIAttachToMountPoint>();
        world.Step(0.1f);
        view.GoFullScreen(typeof(Game), true, false);
        for (var i = 0; i < 10; i++) world.Step(0.1f);
        Assert.Equal(view.panelFG_ReelsBorder_scaleUp, border.LocalScale);
        view.GoFullScreen(typeof(Game), false, false);
        for (var i = 0; i < 10; i++) world.Step(0.1f);
        Assert.Equal(new Vector3(0.5f), border.LocalScale);
    }

    [Fact]
    public void Turning_back_on_the_way_out_forgets_no_size()
    {
        using var desk = new Desk();
        desk.Ask(typeof(Game), true);
        desk.Run(0.5f);
        desk.Ask(typeof(Game), false);
        // 0.2 s is meant to stop the border part way. If the size met there were taken as the
        // resting one, the last check would not find 0.9.
        desk.Run(0.2f);
        desk.Ask(typeof(Game), true);
        desk.Run(0.5f);
        desk.Ask(typeof(Game), false);
        desk.Run(0.5f);
        Assert.Equal(new Vector3(0.9f, 0.9f, 1), desk.Border.LocalScale);
        Assert.False(desk.View.isTransitioning);
    }

    [Fact]
    public void Followers_fade_with_the_view()
    {
        using var desk = new Desk();
        var (around, own, left) = (new SceneObject("around"), new SceneObject("own"), new SceneObject("left"));
        foreach (var part in new[] { own, left }) part.SetParent(around);
        foreach (var part in new[] { around, own, left }) part.Add<Panel>();
        var fader = around.Add<SetAlphaOnFullScreen>();
        (fader.tween, fader.doRecursively, fader.alphaOverrides, fader.ignoreHierarchy) = (false, true, [new() { go = own, alphaValue = 0.4f }], [left]);
        var pickyPanel = new SceneObject("picky").Add<Panel>();
        pickyPanel.Object.Add<FadePanelOnFullScreen>().onlyWhenHideReels = true;
        // Lists the alphas in the order around, own, left, picky, read afresh at each call.
        string Alphas() => string.Join(' ', new[] { around, own, left, pickyPanel.Object }.Select(o => o.Get<Panel>()!.alpha));

        desk.Ask(typeof(Game), true);
        desk.Run(0.6f);
        Assert.Equal("0 0 1 1", Alphas());
        desk.Ask(typeof(Game), false);
        desk.Run(0.6f);
        Assert.Equal("1 0.4 1 1", Alphas());
        // The third argument hides the reels as well, which is what the picky panel waits for. It
        // stayed at 1 under Ask, which passes false.
        desk.View.GoFullScreen(typeof(Game), true, true);
        desk.Run(0.6f);
        Assert.Equal("0 0 1 0", Alphas());
    }
}
