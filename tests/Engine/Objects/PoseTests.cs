/*
 * Checks the arithmetic of nested poses: points and rotations pass through the parent's scale,
 * rotation and position, and SetParent recomputes the local values according to the Pose it gets.
 * Near allows for rounding, as rotations in degrees don't come out exact.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class PoseTests
{
    static void Near(Vector3 wanted, Vector3 got) => Assert.True((wanted - got).Length() < 0.001f, $"{wanted} expected, not {got}");

    [Fact]
    public void Points_go_into_the_world_and_back()
    {
        using var world = new World();
        var a = new SceneObject("a") { LocalPosition = new(10, 0, 0), LocalRotation = new(0, 0, 90), LocalScale = new(2, 2, 2) };
        var b = new SceneObject("b", a) { LocalPosition = new(1, 0, 0) };
        // The parent doubles (1, 0, 0) to (2, 0, 0), turns it by 90 degrees about Z to (0, 2, 0)
        // and adds its own (10, 0, 0).
        Near(new(10, 2, 0), b.Position);
        Near(new(10, 4, 0), b.ToWorld(new(1, 0, 0)));
        Near(new(1, 0, 0), b.ToLocal(new(10, 4, 0)));
        Near(new(0, 0, 90), b.Rotation);

        // Cleared by hand, so that the mark on b can come from nothing but the move of its parent.
        a.Moved = b.Moved = false;
        a.LocalPosition = Vector3.Zero;
        Assert.True(b.Moved);
        Near(new(0, 2, 0), b.Position);
    }

    [Fact]
    public void A_new_parent_keeps_the_pose_that_was_asked_for()
    {
        using var world = new World();
        var a = new SceneObject("a") { LocalPosition = new(5, 0, 0), LocalRotation = new(0, 30, 0), LocalScale = new(2, 1, 1) };
        var b = new SceneObject("b") { LocalPosition = new(1, 2, 3), LocalRotation = new(0, 0, 45) };
        b.SetParent(a, Pose.World);
        Near(new(1, 2, 3), b.Position);
        Near(new(0, 0, 45), b.Rotation);
        b.SetParent(null, Pose.Local);
        Assert.Null(b.Parent);
        b.SetParent(a);
        Assert.Equal((Vector3.Zero, Vector3.One), (b.LocalPosition, b.LocalScale));

        a.LocalScale = Vector3.Zero;
        b.SetParent(null, Pose.World);
        b.SetParent(a, Pose.World);
        // A world pose can't be divided by a scale of zero. NaN survives addition, so the sum
        // reveals it in either value.
        Assert.False(float.IsNaN(b.LocalPosition.X + b.LocalScale.X));
        Assert.Throws<ArgumentException>(() => a.SetParent(b));
    }
}
