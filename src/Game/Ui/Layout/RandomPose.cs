using System.Numerics;

namespace Brightwin;

/// <summary>Lets several objects that trail after their places do so at different speeds.</summary>
public class RandomizeLagPosition : Component
{
    public Vector3 addRandomAmount = new(8, 8, 0);

    protected override void OnStart()
    {
        if (Get<LaggingPosition>() is { } lag)
            lag.speed += new Vector3(Chance.Range(0f, addRandomAmount.X), Chance.Range(0f, addRandomAmount.Y), Chance.Range(0f, addRandomAmount.Z));
    }
}

/// <summary>Turns its object in one of several ways, so that copies don't look alike.</summary>
public class RandomizeOrientation : Component
{
    public List<Vector3> orientations = [Vector3.Zero, new(0, 0, 90), new(0, 0, 180), new(0, 0, 270)];

    protected override void OnStart() => Object.LocalRotation = orientations[Chance.Range(0, orientations.Count)];
}
