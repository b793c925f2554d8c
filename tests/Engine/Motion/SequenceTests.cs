/*
 * Runs tweens as parts of a sequence and checks their order, start values, repeats and early ends.
 * The parts are put together first and move only when the world steps. Callbacks append to a
 * string, so one comparison shows both which of them ran and in what order.
 */
namespace Brightwin.Tests;

public class SequenceTests
{
    [Fact]
    public void Parts_run_in_turn_and_read_their_start_then()
    {
        using var world = new World();
        var it = new SceneObject("it");
        var calls = "";
        new Sequence()
            .Add(it.MoveLocalXTo(1, 0.2f).Ease(Ease.Linear).Then(() => calls += "a "))
            .With(it.MoveLocalYTo(4, 0.4f).Ease(Ease.Linear))
            .Wait(0.1f)
            .Call(() => calls += "b ")
            .Add(it.MoveLocalXTo(3, 0.2f).Ease(Ease.Linear))
            .Then(() => calls += "end");
        world.Step(0.1f);
        Assert.Equal((0.5f, 1f), (it.Position.X, it.Position.Y));
        world.Step(0.3f);
        Assert.Equal((1f, 4f, "a "), (it.Position.X, it.Position.Y, calls));
        it.Position = new(2, 0, 0);
        world.Step(0.2f);
        // The last part began at 0.5 from the position set by hand: half-way from 2 to 3 at 0.6.
        Assert.Equal(2.5f, it.Position.X, 3);
        Assert.Equal("a b ", calls);
        world.Step(0.1f);
        Assert.Equal((3f, 0f, "a b end"), (it.Position.X, it.Position.Y, calls));
    }

    [Theory]
    [InlineData(LoopType.Restart, "1 2 1 2 end", 2)]
    [InlineData(LoopType.ThereAndBack, "1 2 end", 0)]
    public void A_sequence_repeats(LoopType how, string expected, float last)
    {
        using var world = new World();
        var it = new SceneObject("it");
        var calls = "";
        new Sequence()
            .Add(it.MoveLocalXTo(1, 0.1f)).Call(() => calls += "1 ")
            .Add(it.MoveLocalXTo(2, 0.1f)).Call(() => calls += "2 ")
            .Loop(2, how).Then(() => calls += "end");
        for (var i = 0; i < 9; i++) world.Step(0.05f);
        Assert.Equal(expected, calls);
        Assert.Equal(last, it.Position.X, 3);
    }

    [Fact]
    public void Speed_stops_and_lost_objects_are_minded()
    {
        using var world = new World();
        var (a, b, c) = (new SceneObject("a"), new SceneObject("b"), new SceneObject("c"));
        var ended = false;
        var sequence = new Sequence().Add(a.MoveLocalXTo(1, 1)).With(b.MoveLocalXTo(1, 1)).With(c.MoveLocalXTo(1, 1));
        sequence.Then(() => ended = true);
        sequence.Speed = 4;
        // At speed 4 this step counts as 0.2 and the later one as 0.8, which together fill the 1
        // second. The destroyed and the stopped part must not hold up the end.
        world.Step(0.05f);
        var stood = b.Position.X;
        a.DestroyNow();
        b.StopTweens();
        world.Step(0.2f);
        Assert.Equal((stood, 1f, true), (b.Position.X, c.Position.X, ended));
        Assert.DoesNotContain(Log.Lines, l => l.Kind >= LogKind.Error);
        Assert.Throws<ArgumentException>(() => new Sequence().Add(c.MoveLocalXTo(1, 1).Loop()));
    }
}
