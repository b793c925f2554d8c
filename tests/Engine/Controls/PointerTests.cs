/*
 * Sends mouse, touch, key and focus input through a Table and checks who hears it. Targets made by
 * Table.Target keep a log of words, which Take reads and empties, so each check sees only what
 * came since the last one. Positions are counted from the middle of the screen, while Pointer and
 * Taps work in pixels from its corner. The tests cover the order of events, which of several
 * overlapping targets wins, guards against taps on things that have just appeared, and the state
 * of touches and keys frame by frame.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class PointerTests
{
    [Fact]
    public void A_target_hears_hover_press_drag_and_click()
    {
        using var table = new Table();
        var target = Table.Target("target", 100, 0, 80, 40);
        table.Move(0, 0);
        Assert.Equal("", target.Take());
        table.Move(100, 10);
        Assert.Equal("over", target.Take());
        table.Press(100, 10);
        table.Move(105, 8);
        table.Release(105, 8);
        // The drag is the way from 100,10 to 105,8. The pointer is still on the target, so the
        // release is followed by a click.
        Assert.Equal("press drag5,-2 release click", target.Take());
        table.Click(105, 8);
        // A second click soon after at the same point is heard as a click and, in addition, as a
        // double.
        Assert.Equal("press release click double", target.Take());
        table.Press(100, 0);
        table.Move(300, 0);
        table.Release(300, 0);
        // Leaving the target ends the chance of a click, but the pressed target still gets its
        // release.
        Assert.Equal("press drag200,0 out release", target.Take());
        table.Press(100, 0);
        table.Send(new(InputKind.FocusLost));
        // a button must know that nobody has let it go
        Assert.Equal("over press away release", target.Take());
    }

    [Fact]
    public void A_tap_counts_for_what_slides_from_under_the_finger()
    {
        using var table = new Table();
        var target = Table.Target("target", 0, 0, 80, 40);
        var follower = Table.Target("follower", 100, 0, 80, 40);
        table.Press(0, 0);
        target.Object.LocalPosition = new(-100, 0, 0);
        follower.Object.LocalPosition = Vector3.Zero;
        table.Release(0, 0);
        // The click belongs to what was pressed, though it now lies 100 to the left; the follower
        // only learns that the pointer is over it.
        Assert.Equal(("over press release click out", "over"), (target.Take(), follower.Take()));

        // but not when something else has come over it
        table.Press(0, 0);
        follower.Object.LocalPosition = new(100, 0, 0);
        // A lower z is nearer to the camera, so the cover hides the follower at its new place and
        // the click is lost.
        Table.Target("cover", 100, 0, 80, 40).Object.LocalPosition = new(100, 0, -1);
        table.Release(0, 0);
        Assert.DoesNotContain("click", follower.Take());
    }

    [Fact]
    public void A_quick_tap_reaches_nothing_that_has_just_come_under_the_finger()
    {
        using var table = new Table();
        var below = Table.Target("below", 0, 0, 80, 40);
        var window = Table.Target("window", 0, 0, 80, 40);
        window.Object.LocalPosition = new(0, 0, -1);
        table.Click(0, 0);
        window.Object.SetActive(false);
        var line = Pointer.Selected = Table.Place("line");
        // The window has vanished between two taps at nearly the same point. The second was meant
        // for the window, so it reaches nothing below and leaves even the selection alone.
        table.Click(2, 1);
        Assert.DoesNotContain("press", below.Take());
        Assert.Same(line, Pointer.Selected);
        // After thirty steps the eye has had time to see the change, and the same tap counts.
        table.Steps(30);
        table.Click(2, 1);
        Assert.Contains("click", below.Take());

        // so it is where already the press closes the window
        window.Object.SetActive(true);
        table.Steps(30);
        table.Press(0, 0);
        // The window goes while the finger is still down, so the guard must remember the press and
        // not only a finished click.
        window.Object.SetActive(false);
        table.Release(0, 0);
        table.Click(2, 1);
        Assert.DoesNotContain("press", below.Take());

        // elsewhere every tap counts, unless something has come over its target quicker than the eye
        var beside = Table.Target("beside", 100, 0, 80, 40);
        table.Click(100, 0);
        Assert.Contains("click", beside.Take());
        table.Steps(30);
        // The parent of its own is needed further down, where Renew is called on it.
        var another = Table.Target("another", 100, 0, 80, 40, Table.Place("store"));
        another.Object.LocalPosition = new(100, 0, -1);
        table.Wait(1);
        table.Click(100, 0);
        // Neither gets the press: the new target is too fresh to be meant, and the old one is
        // covered.
        Assert.DoesNotContain("press", another.Take() + beside.Take());
        table.Steps(15);
        table.Click(100, 0);
        Assert.Contains("click", another.Take());

        // a row that has moved up stands for another item
        Pointer.Renew(another.Object.Parent!);
        table.Click(100, 0);
        Assert.DoesNotContain("press", another.Take());
    }

    [Fact]
    public void The_front_most_target_covers_the_others()
    {
        using var table = new Table();
        var back = Table.Target("back", 0, 0, 400, 400);
        var front = Table.Target("front", 0, 0, 100, 100);
        string Hit()
        {
            table.Click(0, 0);
            // The wait keeps the guard against quick taps out of the way, as the scene changes
            // between the calls.
            table.Steps(30);
            return Pointer.Over is { } over ? over.Name : "none";
        }
        Assert.Equal("front", Hit());

        back.Object.LocalPosition = new(0, 0, -1);
        Assert.Equal("back", Hit());
        back.Object.LocalPosition = Vector3.Zero;
        // At equal z the depth of the plate decides and lifts the object that holds it.
        Table.Plate("plate", 0, 0, 400, 400, back.Object).depth = 3;
        Assert.Equal("back", Hit());
        // A Panel's depth is compared before the depths of plates, so 1 here beats the plate's 3.
        front.Object.Add<Panel>().depth = 1;
        Assert.Equal("front", Hit());

        var second = new SceneObject("Second") { LocalPosition = new(0, 0, -100) }.Add<Camera>();
        (second.depth, second.orthographicSize, second.layers) = (5, 540, ["Top"]);
        back.Object.SetLayer("Top");
        Assert.Equal("back", Hit());

        // Without its collider the object is still drawn but can no longer be hit.
        back.Get<BoxCollider>()!.Enabled = false;
        Assert.Equal("front", Hit());
        front.Object.SetActive(false);
        Assert.Equal("none", Hit());
    }

    [Fact]
    public void What_a_window_holds_lies_in_front_of_it_whatever_the_depths()
    {
        using var table = new Table();
        var window = Table.Target("window", 0, 0, 400, 400);
        // Depth 8 would put the window's plate before the face of inner, yet a child must stay
        // reachable within its window.
        Table.Plate("plate", 0, 0, 400, 400, window.Object).depth = 8;
        var inner = Table.Target("inner", 0, 0, 100, 100, window.Object);
        Table.Plate("face", 0, 0, 100, 100, inner.Object);
        table.Click(0, 0);
        Assert.Equal(("", "over press release click"), (window.Take(), inner.Take()));
    }

    [Fact]
    public void Clipped_parts_and_deaf_canvases_get_nothing()
    {
        using var table = new Table();
        var panel = Table.Place("panel").Add<Panel>();
        panel.clip = new(0, 0, 100, 100);
        var target = Table.Target("target", 0, 0, 400, 400, panel.Object);
        // The clip reaches from -50 to 50, so 80 is cut off though the target itself reaches to
        // 200, while 40 is inside.
        table.Click(80, 0);
        Assert.Equal("", target.Take());
        table.Click(40, 0);
        Assert.Contains("click", target.Take());

        var canvas = panel.Object.Add<Canvas>();
        // The switch silences the whole canvas, so the point that was just hit now gives nothing.
        canvas.raycaster = false;
        table.Click(40, 0);
        Assert.DoesNotContain("click", target.Take());
    }

    [Fact]
    public void Perspective_and_turned_targets_are_hit_where_they_are_seen()
    {
        using var table = new Table();
        var camera = Camera.All[0];
        (camera.orthographic, camera.Object.LocalPosition) = (false, new(0, 0, -1000));
        var far = Table.Target("far", 0, 0, 200, 200);
        far.Object.LocalPosition = new(1000, 0, 1000);
        far.Object.LocalRotation = new(0, 0, 45);
        Vector2 Seen(Vector3 local)
        {
            var pixel = camera.WorldToScreen(far.Object.ToWorld(local));
            return new(pixel.X, pixel.Y);
        }
        // Local points are judged against the half size of 100. Turned by 45 degrees, 95,95 lies
        // about 134 straight above the centre and must hit, while 105,0 lies about 74,74 from it
        // and must miss. A test that ignored the turn would get both wrong.
        foreach (var (local, isHit) in new[] { (new Vector3(95, 95, 0), true), (new(95, -95, 0), true), (new(105, 0, 0), false), (new(0, -105, 0), false) })
        {
            Taps.Click(Seen(local));
            table.Steps(1);
            Assert.Equal(isHit, far.Take().Contains("click"));
        }
    }

    [Fact]
    public void One_mouse_button_is_one_touch()
    {
        using var table = new Table();
        Assert.Equal(0, Pointer.TouchCount);
        table.Press(0, 0);
        Assert.Equal((1, TouchPhase.Began), (Pointer.TouchCount, Pointer.GetTouch(0).Phase));
        table.Move(3, 4);
        Assert.Equal((TouchPhase.Moved, new Vector2(3, 4)), (Pointer.GetTouch(0).Phase, Pointer.GetTouch(0).Delta));
        table.Steps(1);
        Assert.Equal(TouchPhase.Stationary, Pointer.GetTouch(0).Phase);
        table.Release(3, 4);
        Assert.Equal(TouchPhase.Ended, Pointer.GetTouch(0).Phase);
        table.Steps(1);
        // The middle of a screen of 1920 by 1080 is 960,540; the last position of 3,4 is added to
        // it. It stays readable after the touch has gone.
        Assert.Equal((0, new Vector2(963, 544)), (Pointer.TouchCount, Pointer.LastTouch));

        // a tap within one frame is seen for two
        Taps.Click(new(10, 10));
        table.Steps(1);
        Assert.Equal(TouchPhase.Began, Pointer.GetTouch(0).Phase);
        table.Steps(1);
        Assert.Equal(TouchPhase.Ended, Pointer.GetTouch(0).Phase);
        table.Steps(1);
        Assert.Equal(0, Pointer.TouchCount);
    }

    [Fact]
    public void Keys_tell_the_frame_in_which_they_change()
    {
        using var table = new Table();
        table.Send(new(InputKind.KeyPressed, Code: Keys.Escape));
        // WasPressed holds for one frame only, IsHeld until the release.
        Assert.True(Keys.WasPressed(Keys.Escape) && Keys.IsHeld(Keys.Escape) && !Keys.WasReleased(Keys.Escape));
        table.Steps(1);
        Assert.True(!Keys.WasPressed(Keys.Escape) && Keys.IsHeld(Keys.Escape));
        table.Send(new(InputKind.KeyReleased, Code: Keys.Escape));
        Assert.True(Keys.WasReleased(Keys.Escape) && !Keys.IsHeld(Keys.Escape));
        table.Send(new(InputKind.KeyPressed, Code: Keys.LeftShift));
        Assert.True(Keys.Shift && !Keys.Control);
        table.Send(new(InputKind.KeyPressed, Code: Keys.LeftControl));
        // a window system may report held keys as released before it takes the keyboard away
        World.Current.Input.Add(new(InputKind.KeyReleased, Code: Keys.LeftShift));
        table.Send(new(InputKind.FocusLost));
        // Losing the focus lets go of all keys without reporting a release, even for the shift key
        // whose release came in together with it. Otherwise leaving the window would set off
        // whatever acts on a release.
        Assert.False(Keys.Shift || Keys.Control || Keys.WasReleased(Keys.LeftShift) || Keys.WasReleased(Keys.LeftControl));
    }

    [Fact]
    public void Scripts_find_what_a_tap_can_reach()
    {
        using var table = new Table();
        Table.Target("hidden", 0, 0, 50, 50);
        Table.Target("half", 100, 0, 200, 50);
        var cover = Table.Target("cover", 50, 0, 160, 100);
        // The first cover gives way to a bare collider, which hides others but hears nothing and
        // so is not listed itself. It reaches from -30 to 130 and hides all of hidden, but half
        // reaches on to 200.
        cover.Object.DestroyNow();
        Table.Place("cover", 50).Add<BoxCollider>().size = new(160, 100, 1);
        Assert.Equal(["half"], Taps.All().Select(t => t.Target.Name));
        Assert.Null(Taps.Find("hidden"));

        var half = Taps.Find("half")!.Value;
        // At must lie in the part that is still seen; the middle of half, at 100, is under the
        // cover.
        Taps.Click(half.At);
        table.Steps(1);
        Assert.Contains("click", half.Target.Get<Ear>()!.Take());
    }
}
