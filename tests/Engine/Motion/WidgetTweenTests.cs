/*
 * Checks tweens that are components on an object and move its position, alpha, colour, scale or
 * rotation between two ends. Slide builds the usual case, from 1 to 2 in 0.5 seconds, on an object
 * that stands at 9, so a tween that has not yet written anything can be told from one at its
 * start. The Listener beside it collects the reports of finished runs. Begin is the other way in:
 * it starts from the present value.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class WidgetTweenTests
{
    sealed class Listener : Component
    {
        public List<string> Heard = [];

        /// <summary>
        /// Reached by its name, through the text in callWhenFinished, so renaming it here means
        /// changing that text too.
        /// </summary>
        void OnTween(WidgetTween tween) => Heard.Add(tween.GetType().Name + (tween.IsForward ? " forward" : " backward"));
    }

    static TweenPosition Slide(float delay = 0)
    {
        var it = new SceneObject("it") { LocalPosition = new(9, 0, 0) };
        it.Add<Listener>();
        return (TweenPosition)it.Add(new TweenPosition { from = new(1, 0, 0), to = new(2, 0, 0), duration = 0.5f, delay = delay, callWhenFinished = "OnTween" });
    }

    static float X(WidgetTween tween) => MathF.Round(tween.Object.LocalPosition.X, 3);

    [Fact]
    public void It_waits_plays_both_ways_and_switches_itself_off()
    {
        using var world = new World();
        var tween = Slide(delay: 0.2f);
        world.Step(0.1f);
        Assert.Equal(9, X(tween));
        world.Step(0.2f);
        // 0.3 seconds less the delay of 0.2 leave 0.1 of 0.5, a fifth of the way.
        Assert.Equal(1.2f, X(tween));
        world.Step(0.3f);
        world.Step(0.2f);
        Assert.Equal((2f, false), (X(tween), tween.Enabled));

        // Already at its end, the tween switches off again without a second report, as the list
        // below shows.
        tween.Enabled = true;
        world.Step();
        Assert.False(tween.Enabled);
        tween.PlayBackward();
        world.Step(0.1f);
        // The delay counts again for the way back, so X does not move yet.
        Assert.Equal(2, X(tween));
        world.Step(0.2f);
        Assert.Equal(1.8f, X(tween));
        world.Step(0.3f);
        world.Step(0.3f);
        Assert.Equal(1, X(tween));
        Assert.Equal(["TweenPosition forward", "TweenPosition backward"], tween.Get<Listener>()!.Heard);
    }

    [Fact]
    public void It_rests_while_the_object_is_inactive_and_starts_over_after_a_reset()
    {
        using var world = new World();
        var tween = Slide();
        world.Step(0.25f);
        tween.Object.SetActive(false);
        world.Step(0.25f);
        Assert.Equal(1.5f, X(tween));
        tween.Reset();
        // Reset writes the start value at once, even while the object is inactive.
        Assert.Equal(1, X(tween));
        tween.Object.SetActive(true);
        world.Step(0.1f);
        Assert.Equal(1.2f, X(tween));
    }

    [Fact]
    public void Loops_and_ping_pong_go_on()
    {
        using var world = new World();
        var (loop, pingPong) = (Slide(), Slide());
        loop.style = TweenStyle.Loop;
        pingPong.style = TweenStyle.PingPong;
        for (var i = 0; i < 3; i++) world.Step(0.2f);
        // After 0.6 seconds each is 0.1 into its second run: the loop again from 1, the other back
        // from 2. After 1.1 both are 0.1 into a third run, which goes forward.
        Assert.Equal((1.2f, 1.8f), (X(loop), X(pingPong)));
        for (var i = 0; i < 2; i++) world.Step(0.25f);
        Assert.Equal((1.2f, 1.2f), (X(loop), X(pingPong)));
    }

    [Fact]
    public void Beginning_one_starts_from_the_present_value_and_sets_it_at_once_without_time()
    {
        using var world = new World();
        var it = new SceneObject("it");
        var (sprite, panel) = (it.Add<Sprite>(), it.Add<Panel>());
        sprite.alpha = 0.5f;
        var tween = TweenAlpha.Begin(it, 0.2f, 1);
        world.Step(0.1f);
        // One value is written to both, so the panel takes on the sprite's alpha too.
        Assert.Equal((0.75f, 0.75f), (sprite.alpha, panel.alpha));
        // A second Begin uses the component already there; with no time it sets the value in the
        // call and is off.
        Assert.Same(tween, TweenAlpha.Begin(it, 0, 0.1f));
        Assert.Equal((0.1f, 0.1f, false), (sprite.alpha, panel.alpha, tween.Enabled));

        TweenColor.Begin(it, 0, Color.Black);
        TweenScale.Begin(it, 0, new(3));
        TweenRotation.Begin(it, 0, new(0, 0, 720));
        Assert.Equal((Color.Black, new Vector3(3), new Vector3(0, 0, 720)), (sprite.color, it.LocalScale, it.LocalRotation));
    }

    [Fact]
    public void A_transform_tween_follows_a_moving_end()
    {
        using var world = new World();
        var (it, end) = (new SceneObject("it"), new SceneObject("end") { LocalPosition = new(2, 0, 0), LocalScale = new(3) });
        TweenTransform.Begin(it, 1, end).parentWhenFinished = true;
        world.Step(0.25f);
        world.Step(0.25f);
        Assert.Equal((new Vector3(1, 0, 0), new Vector3(2)), (it.Position, it.LocalScale));
        // The end is read anew on the way, so the tween arrives at 6 and not at the 2 it set out
        // for.
        end.LocalPosition = new(6, 0, 0);
        for (var i = 0; i < 3; i++) world.Step(0.25f);
        Assert.Equal((new Vector3(6, 0, 0), end), (it.Position, it.Parent));
    }

    [Fact]
    public void A_lagging_object_trails_after_its_parent()
    {
        using var world = new World();
        var parent = new SceneObject("parent");
        var it = new SceneObject("it", parent) { LocalPosition = new(1, 0, 0) };
        it.Add<LaggingPosition>();
        world.Step();
        parent.LocalPosition = new(10, 0, 0);
        world.Step(0.05f);
        // The target jumps from 1 to 11, and a step of 0.05 covers half the gap: 1 + 5 = 6.
        Assert.Equal(6, it.Position.X, 3);
        for (var i = 0; i < 60; i++) world.Step(0.05f);
        Assert.Equal(1, it.LocalPosition.X, 3);
    }
}
