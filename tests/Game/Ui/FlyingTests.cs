/*
 * Checks timed interface effects: an object flying along points, the picture it hides on arrival,
 * and a coin counter that closes itself. Each test opens its own World, sets a component up and
 * advances time with Step, so what it expects follows from the number of steps taken. Results are
 * read from the scene afterwards: position, alpha, label text, activity, and how often an arrival
 * or closing was reported.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class FlyingTests
{
    sealed class Goal : Component
    {
        public int Reached { get; private set; }

        /// <summary>
        /// No code here calls this private method: the count rises only if the flight finds it by
        /// its name.
        /// </summary>
        void DestinationReached() => Reached++;
    }

    static FlyToTarget Make()
    {
        // One linear second makes the way covered proportional to the steps: 0.1 s is a tenth of
        // the path.
        var flyer = new SceneObject("star").Add<FlyToTarget>();
        (flyer.time, flyer.flyEaseType) = (1, Ease.Linear);
        return flyer;
    }

    [Fact]
    public void A_flight_ends_at_its_last_point_and_tells_the_object_or_its_receiver()
    {
        using var world = new World();
        var flyer = Make();
        var own = flyer.Object.Add<Goal>();
        var other = new SceneObject("counter").Add<Goal>();
        flyer.Fly([new(1, 0, 0), new(2, 0, 0)], other.Object);
        for (var i = 0; i < 5; i++) world.Step(0.1f);
        // After 0.5 s of a path from 0 over 1 to 2 the flyer is near 1; one step covers 0.2, so
        // the range forgives one step either way.
        Assert.InRange(flyer.Object.Position.X, 0.8f, 1.2f);
        for (var i = 0; i < 6; i++) world.Step(0.1f);
        // At 1.1 s the flight is over. Without a destinationReachedTarget the flyer's own object
        // is told, although Fly was given another.
        Assert.Equal((new Vector3(2, 0, 0), false, 1, 0), (flyer.Object.Position, flyer.Object.Active, own.Reached, other.Reached));

        flyer.Object.SetActive(true);
        Assert.Equal(Vector3.Zero, flyer.Object.Position);
        flyer.destinationReachedTarget = new SceneObject("designer's");
        // With destinationReachedTarget set, the receiver given to Fly is told instead, so own
        // stays at 1.
        flyer.Fly([Vector3.One], other.Object);
        for (var i = 0; i < 12; i++) world.Step(0.1f);
        Assert.Equal((1, 1), (own.Reached, other.Reached));
    }

    [Fact]
    public void A_flight_that_is_cut_off_never_arrives()
    {
        using var world = new World();
        var flyer = Make();
        var goal = flyer.Object.Add<Goal>();
        flyer.Fly([Vector3.One]);
        world.Step(0.5f);
        flyer.Object.SetActive(false);
        flyer.Object.SetActive(true);
        // Two seconds are twice the flight's length, so a flight that had survived the switching
        // off would have arrived.
        for (var i = 0; i < 20; i++) world.Step(0.1f);
        Assert.Equal((0, Vector3.Zero), (goal.Reached, flyer.Object.Position));
    }

    [Fact]
    public void An_arrival_hides_the_picture_and_destroys_the_object_after_its_burst()
    {
        using var world = new World();
        var flyer = Make();
        flyer.disableSelf = false;
        var picture = flyer.Object.Add<Sprite>();
        flyer.Object.Add<DestinationReachedEffect>().sprite = picture;
        flyer.Fly([Vector3.One]);
        for (var i = 0; i < 11; i++) world.Step(0.1f);
        Assert.Equal(0, picture.alpha);
        for (var i = 0; i < 4; i++) world.Step(0.1f);
        // The variable still holds its reference; the comparison is true because a destroyed
        // component equals null. Assert.Null would look at the reference and fail.
        Assert.True(flyer == null);
    }

    [Fact]
    public void Gained_coins_are_counted_while_they_arrive()
    {
        using var world = new World();
        var window = new SceneObject("gained").Add<UGUIGenericCoinsGainedAnim>();
        window.textTween = new SceneObject("text", window.Object).Add<TweenCoinsText>();
        var label = window.textTween.Object.Add<Label>();
        var closed = 0;
        window.OnClosedCallback = () => closed++;
        // one that was hidden halfway must leave nothing behind for the next
        window.Play(1, 9, 1);
        for (var i = 0; i < 12; i++) world.Step(0.1f);
        window.Object.SetActive(false);
        window.Play(1000, 3000, 1);
        // The starting amount stands there at once, before any step.
        Assert.Equal("1,000", label.text);
        for (var i = 0; i < 10; i++) world.Step(0.1f);
        Assert.InRange(decimal.Parse(label.text, System.Globalization.NumberStyles.Number), 1800, 2200);
        for (var i = 0; i < 18; i++) world.Step(0.1f);
        Assert.True(window.Object.Active);
        for (var i = 0; i < 3; i++) world.Step(0.1f);
        // The window is still open at 2.8 s and closed at 3.1 s. One callback in all means that
        // the run hidden halfway added none of its own.
        Assert.Equal(("3,000", 1, false), (label.text, closed, window.Object.Active));
    }
}
