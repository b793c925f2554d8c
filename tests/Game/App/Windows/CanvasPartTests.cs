/*
 * Steps a world through small slices of time to see how a flyout, a menu and a canvas react to
 * waiting, taps and window notifications. Wait and Touch drive the clock and the pointer. The
 * flyout and the menu's manager get their settings while inactive, so these are in place when the
 * object is switched on.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class CanvasPartTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    void Wait(float seconds)
    {
        // The margin of 0.01 absorbs rounding: 0.3 seconds make six steps, not a seventh for a
        // tiny rest.
        for (var left = seconds; left > 0.01f; left -= 0.05f) world.Step(0.05f);
    }

    void Touch()
    {
        // Press and release get a step each, so that they arrive in different frames.
        world.Input.Add(new(InputKind.PointerPressed, new Vector2(3, 3)));
        world.Step(0.05f);
        world.Input.Add(new(InputKind.PointerReleased, new Vector2(3, 3)));
        world.Step(0.05f);
    }

    [Fact]
    public void A_flyout_grows_leaves_by_itself_and_at_a_tap_elsewhere()
    {
        var flyout = new SceneObject("flyout") { LocalScale = new(2) };
        flyout.SetActive(false);
        var closer = flyout.Add<EventSystemFlyoutCloser>();
        closer.tweenOnShow = closer.tweenOnClose = true;

        flyout.SetActive(true);
        // The scale is 0 before any step, so the tween begins inside SetActive.
        Assert.Equal(0, flyout.LocalScale.Y);
        Wait(0.3f);
        Assert.Equal(2, flyout.LocalScale.Y);
        Wait(2.8f);
        Assert.True(flyout.Active);
        Wait(0.4f);
        // Still open after 3.1 seconds and closed by 3.5, with its own scale of 2 restored for the
        // next showing.
        Assert.Equal((false, 2), (flyout.Active, flyout.LocalScale.Y));

        flyout.SetActive(true);
        Wait(0.3f);
        Touch();
        Assert.False(flyout.Active);
    }

    [Fact]
    public void A_menu_closes_at_a_tap_beside_it()
    {
        var menu = new SceneObject("menu");
        var manager = new SceneObject("options");
        manager.SetActive(false);
        var options = manager.Add<OptionsFlyoutManager>();
        (options.FlyoutMenu, options.ButtonBoxColliders) = (menu, [new SceneObject("item", menu).Add<BoxCollider>()]);
        manager.SetActive(true);
        world.Step();
        Assert.True(menu.Active);

        Touch();
        Assert.False(menu.Active);

        menu.SetActive(true);
        menu.Child("item")!.Send("OnClick");
        Assert.False(menu.Active);
    }

    [Fact]
    public void A_canvas_hears_the_pointer_again_when_the_last_window_has_gone()
    {
        var canvas = new SceneObject("canvas").Add<Canvas>();
        canvas.Object.Add<UGUIRaycastController>().graphicRaycaster = canvas;
        world.Step();
        var heard = new List<bool>();
        // Posters are kept by type and not counted: int shows twice, yet one close removes it. The
        // raycaster returns only when string has closed too.
        foreach (var (what, poster) in new[] { ("Show", typeof(int)), ("Show", typeof(string)), ("Show", typeof(int)), ("Close", typeof(int)), ("Close", typeof(string)) })
        {
            NotificationCenter.Post($"On{what}OtherWindowFocus", null, new() { ["poster"] = poster });
            heard.Add(canvas.raycaster);
        }

        Assert.Equal([false, false, false, false, true], heard);
    }
}
