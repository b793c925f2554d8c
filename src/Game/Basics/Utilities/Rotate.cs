using System.Numerics;

namespace Brightwin;

/// <summary>Turns its object about an axis for as long as it is shown.</summary>
public sealed class Rotate : Component
{
    public Axis rs = Axis.RotateAlong_Z;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed = 1;

    public enum Axis { RotateAlong_X, RotateAlong_Y, RotateAlong_Z }

    protected override void OnUpdate()
    {
        var turn = Time.Delta * rotateSpeed;
        Object.LocalRotation += rs switch
        {
            Axis.RotateAlong_X => new Vector3(turn, 0, 0),
            Axis.RotateAlong_Y => new(0, turn, 0),
            _ => new(0, 0, turn),
        };
    }
}
