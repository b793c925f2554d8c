/*
 * Checks tweens on scene objects: when they read their start, when they end, and what stops or
 * outlives them. A call such as MoveLocalXTo only sets the tween up; the world's steps move it,
 * and values and callbacks are checked between steps. Most expected numbers follow from the time
 * stepped so far, so tests that look at a value on the way mostly choose the linear ease.
 * Log.Lines tells whether a tween failed along the way.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class TweenTests
{
    static float X(SceneObject o) => MathF.Round(o.LocalPosition.X, 3);

    [Fact]
    public void A_tween_starts_from_where_the_object_is_after_the_delay_and_ends_exactly()
    {
        using var world = new World();
        var it = new SceneObject("it");
        var calls = "";
        it.MoveLocalXTo(0.3f, 0.3f).Ease(Ease.Linear).Delay(0.2f).AtStart(() => calls += "start ").Then(() => calls += "end");
        world.Step(0.1f);
        // Moved during the delay: the start must be read when the delay is over, not when the
        // tween is made. With 0.1 of 0.3 seconds gone, X is 0.1 + 0.2 / 3 = 0.167. Y keeps its 5,
        // because the tween writes only X.
        it.LocalPosition = new(0.1f, 5, 0);
        world.Step(0.2f);
        Assert.Equal("start ", calls);
        Assert.Equal(0.167f, X(it));
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.Equal(new Vector3(0.3f, 5, 0), it.LocalPosition);
        Assert.Equal("start end", calls);
        // One more step shows that a finished tween does not call back again.
        world.Step();
        Assert.Equal("start end", calls);
    }

    [Fact]
    public void A_tween_without_length_ends_in_the_next_step_and_never_in_the_call()
    {
        using var world = new World();
        var it = new SceneObject("it");
        var ended = 0;
        // A negative length counts as none. The second tween is made inside the callback of the
        // first and so has to wait for another step, which keeps chains of such tweens from
        // running through in one.
        it.MoveTo(new(1, 2, 3), 0).Then(() => it.ScaleTo(2, -1).Then(() => ended++));
        Assert.Equal(Vector3.Zero, it.Position);
        world.Step();
        Assert.Equal(new Vector3(1, 2, 3), it.Position);
        Assert.Equal(Vector3.One, it.LocalScale);
        world.Step();
        Assert.Equal((1, new Vector3(2)), (ended, it.LocalScale));
    }

    [Fact]
    public void It_runs_on_while_its_object_is_inactive_and_is_dropped_when_that_is_destroyed()
    {
        using var world = new World();
        var (hidden, gone) = (new SceneObject("hidden"), new SceneObject("gone"));
        var calls = "";
        hidden.SetActive(false);
        hidden.MoveTo(Vector3.One, 0.1f).Then(() => calls += "hidden ");
        gone.MoveTo(Vector3.One, 0.1f).EachStep(() => calls += "gone ").Then(() => calls += "gone ");
        // For ties a free value tween to an object, so it is dropped with that object; the next
        // one has no owner and runs to its end.
        Tweens.Value(0f, 1, 0.1f, _ => calls += "bound ").For(gone);
        Tweens.Value(0f, 1, 0.1f, _ => { }).Then(() => calls += "free ");
        gone.DestroyNow();
        world.Step(0.2f);
        Assert.Equal("hidden free ", calls);
        Assert.Equal(Vector3.One, hidden.Position);
        Assert.DoesNotContain(Log.Lines, l => l.Kind >= LogKind.Error);
    }

    [Fact]
    public void Stopping_leaves_the_value_and_completing_sets_it()
    {
        using var world = new World();
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        var calls = "";
        a.MoveLocalXTo(1, 1).Ease(Ease.Linear).Then(() => calls += "a");
        b.MoveLocalXTo(1, 1).Then(() => calls += "b");
        // Completing has no end to jump to here, so CompleteTweens leaves an endless tween
        // running, and b still counts as tweening.
        var endless = b.MoveLocalYTo(1, 1).Ease(Ease.Linear).Loop(-1, LoopType.ThereAndBack);
        world.Step(0.25f);
        a.StopTweens();
        b.CompleteTweens();
        // Stopping a keeps the 0.25 reached and skips its callback; completing b sets the end
        // value and calls back at once, without a step.
        Assert.Equal((0.25f, 1f, "b"), (a.Position.X, b.Position.X, calls));
        Assert.False(a.IsTweening());
        Assert.True(b.IsTweening());
        for (var i = 0; i < 5; i++) world.Step(0.3f);
        // 0.25 + 5 * 0.3 = 1.75 seconds: one way up and three quarters of the way back, which
        // leaves 0.25.
        Assert.Equal(0.25f, b.Position.Y, 3);
        endless.Stop();
        world.Step();
        Assert.Equal((0.25f, "b"), (a.Position.X, calls));
        Assert.False(b.IsTweening());
    }

    [Fact]
    public void Two_tweens_share_an_object_and_the_later_one_wins_on_the_same_value()
    {
        using var world = new World();
        var it = new SceneObject("it");
        it.MoveLocalXTo(1, 0.2f);
        it.MoveLocalYTo(2, 0.1f);
        it.MoveLocalXTo(5, 0.2f);
        // Both X tweens end in this same step, so the value left shows which has the last word.
        world.Step(0.2f);
        Assert.Equal(new Vector3(5, 2, 0), it.LocalPosition);
    }

    [Theory]
    [InlineData(350, 0, 355)] // the shorter way
    [InlineData(350, 1, 175)] // all the way back
    [InlineData(350, 2, 530)] // half of 360 more
    public void Turning_knows_three_ways(float from, int way, float half)
    {
        using var world = new World();
        var it = new SceneObject("it") { LocalRotation = new(0, 0, from) };
        var tween = way == 0 ? it.TurnTo(0, 1) : way == 1 ? it.SpinTo(0, 1) : it.TurnBy(360, 1);
        tween.Ease(Ease.Linear);
        world.Step(0.3f);
        world.Step(0.2f);
        // Half-way from 350 the three cases head for 360, 0 and 710. Angles are kept as they are
        // and not brought back below 360, or 530 would read 170.
        Assert.Equal(half, it.LocalRotation.Z, 2);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_ends_only_its_tween()
    {
        using var world = new World();
        var (a, b) = (new SceneObject("a"), new SceneObject("b"));
        a.MoveLocalXTo(1, 1).EachStep(() => throw new InvalidOperationException("on purpose"));
        b.MoveLocalXTo(1, 0.1f);
        world.Step(0.1f);
        // The callback would throw again in this second step if its tween were still running; a
        // single log entry proves that it ended. The text names the object, which is how a failure
        // is traced.
        world.Step(0.1f);
        Assert.Equal(1, b.Position.X);
        Assert.Single(Log.Lines, l => l.Kind == LogKind.Exception && l.Text.Contains("a tween of a"));
    }

    [Fact]
    public void Real_time_ignores_the_time_scale()
    {
        using var world = new World();
        var (game, real) = (new SceneObject("game"), new SceneObject("real"));
        Time.Scale = 0;
        game.MoveLocalXTo(1, 0.1f);
        real.MoveLocalXTo(1, 0.1f).InRealTime();
        world.Step(0.2f);
        Assert.Equal((0f, 1f), (game.Position.X, real.Position.X));
    }

    [Fact]
    public void A_routine_waits_for_a_tween()
    {
        using var world = new World();
        var probe = Probe.Make("a", []);
        var done = false;
        System.Collections.IEnumerator Steps()
        {
            yield return probe.Object.MoveLocalXTo(1, 0.25f);
            done = true;
        }
        probe.StartRoutine(Steps());
        world.Step(0.2f);
        world.Step(0.2f);
        // The tween lasts 0.25, yet after 0.4 the routine is still waiting and goes on only in the
        // next step. Code behind the yield must not count on running in the step that ends the
        // tween.
        Assert.False(done);
        world.Step(0.2f);
        Assert.True(done);
    }

    [Fact]
    public void A_punch_and_a_shake_leave_the_place_and_come_back_to_it()
    {
        using var world = new World();
        var (punched, shaken) = (new SceneObject("a") { LocalPosition = new(7, 0, 0) }, new SceneObject("b") { LocalPosition = new(7, 0, 0) });
        punched.PunchPosition(new(0, -2, 0), 0.5f, elasticity: 0);
        shaken.ShakePosition(new(3, 0, 0), 0.5f);
        var (low, high, far) = (0f, 0f, 0f);
        // 29 steps of 1/60 make 0.483 seconds, just short of the 0.5, so the extremes are taken
        // while both are still moving.
        for (var i = 0; i < 29; i++)
        {
            world.Step(1 / 60f);
            low = Math.Min(low, punched.LocalPosition.Y);
            high = Math.Max(high, punched.LocalPosition.Y);
            far = Math.Max(far, Math.Abs(shaken.LocalPosition.X - 7));
        }
        Assert.InRange(low, -2, -1.5f);
        // Without elasticity the punch goes out and returns, but does not swing past its place to
        // the other side.
        Assert.InRange(high, 0, 0.001f);
        Assert.InRange(far, 0.5f, 3);
        world.Step(0.1f);
        Assert.Equal((new Vector3(7, 0, 0), new Vector3(7, 0, 0)), (punched.LocalPosition, shaken.LocalPosition));
    }

    [Fact]
    public void A_flight_passes_all_points_at_an_even_pace()
    {
        using var world = new World();
        var (straight, bent) = (new SceneObject("a"), new SceneObject("b"));
        Vector3[] points = [new(3, 0, 0), new(3, 1, 0)];
        straight.MoveAlong(points, 1, smooth: false).Ease(Ease.Linear);
        bent.MoveAlong(points, 1).Ease(Ease.Linear);
        world.Step(0.25f);
        // The way is 3 + 1 = 4 long, so a quarter of the time at an even pace covers 1, however
        // the points are spread.
        Assert.Equal(1, straight.Position.X, 4);
        Assert.True(bent.Position.Y < 0, "a smooth way swings out before the corner");
        world.Step(0.25f);
        world.Step(0.25f);
        world.Step(0.25f);
        Assert.Equal((points[1], points[1]), (straight.Position, bent.Position));
        // The start is put before the points, as the path needs it. A thousand samples on a way of
        // about 4 lie some 0.004 apart, close enough to find the corner within 0.01.
        Assert.Contains(Enumerable.Range(0, 1000).Select(i => new FlightPath([default, .. points]).At(i / 999f)), p => Vector3.Distance(p, points[0]) < 0.01f);
    }

    [Fact]
    public void A_flight_has_arrived_once_the_window_has_another_shape()
    {
        using var world = new World();
        Screen.Resize(1280, 720);
        var (flying, arrivals) = (new SceneObject("star"), 0);
        flying.MoveTo(new(5, 0, 0), 2).Delay(1).Then(() => arrivals++);
        world.Step(0.1f);
        // Both sizes are 16:9, so the flight goes on. The upright window then changes the shape
        // and ends the flight at its goal, with its callback, though the delay of 1 second is not
        // even over.
        Screen.Resize(1920, 1080);
        world.Step(0.1f);
        Assert.Equal(0, arrivals);
        Screen.Resize(720, 1280);
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.Equal((1, 5f), (arrivals, flying.Position.X));
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        using var world = new World();
        for (var i = 0; i < 2000; i++)
        {
            var it = new SceneObject("it");
            it.MoveLocalTo(new(1, 2, 3), 1).Loop(-1, LoopType.ThereAndBack);
        }
        // Steps before the measurement let one-time allocations happen first. The tweens are
        // endless, so none ends while the bytes are counted.
        for (var i = 0; i < 30; i++) world.Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) world.Step();
        // The limit is for 100 steps of 2000 tweens together, so even one small object per step
        // would break it.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100);
    }
}
