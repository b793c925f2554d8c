using System.Numerics;

namespace Brightwin.Engine;

public sealed partial class SceneObject
{
    Vector3 localPosition, localRotation;
    Vector3 localScale = Vector3.One;
    Matrix4x4 matrix = Matrix4x4.Identity;
    bool stale = true;
    Quaternion turn;
    int turnedAt = -1;

    /// <summary>Set whenever the object or an ancestor moves, turns or is scaled; whoever watches it clears it.</summary>
    public bool Moved
    {
        get;
        set
        {
            field = value;
            // only an up-to-date object hears of the next move
            if (!value) _ = Matrix;
        }
    } = true;

    /// <summary>Counts the changes of the object's pose in the world, for whoever keeps something worked out of it.</summary>
    public int MoveCount { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            MustLive();
            if (localPosition == value) return;
            localPosition = value;
            MarkMoved();
        }
    }

    /// <summary>Turn around the three axes, in degrees.</summary>
    public Vector3 LocalRotation
    {
        get => localRotation;
        set
        {
            MustLive();
            if (localRotation == value) return;
            localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Scale below the parent; for a widget this is its size.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            MustLive();
            if (localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    /// <summary>Turn in the world, in degrees.</summary>
    public Vector3 Rotation
    {
        get => parent is null ? localRotation : Turns.ToDegrees(WorldTurn);
        set => LocalRotation = parent is null ? value : Turns.ToDegrees(Quaternion.Inverse(parent.WorldTurn) * Turns.Of(value));
    }

    /// <summary>Product of all scales from the top level down.</summary>
    public Vector3 Scale => parent is null ? localScale : localScale * parent.Scale;

    /// <summary>From this object's space into the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (!stale) return ref matrix;
            var own = localRotation == Vector3.Zero
                ? Matrix4x4.CreateScale(localScale)
                : Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(Turns.Of(localRotation));
            own.Translation = localPosition;
            matrix = parent is null ? own : own * parent.Matrix;
            stale = false;
            return ref matrix;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    /// <summary>From the world into this object's space; an axis scaled to nothing answers 0.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        if (parent is not null) point = parent.ToLocal(point);
        point -= localPosition;
        if (localRotation != Vector3.Zero) point = Vector3.Transform(point, Quaternion.Inverse(Turns.Of(localRotation)));
        return new(Divide(point.X, localScale.X), Divide(point.Y, localScale.Y), Divide(point.Z, localScale.Z));
    }

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, WorldTurn);

    static float Divide(float value, float by) => by == 0 ? 0 : value / by;

    Quaternion WorldTurn
    {
        get
        {
            // only an up-to-date object counts the next move
            _ = Matrix;
            if (turnedAt != MoveCount) (turn, turnedAt) = (parent is null ? Turns.Of(localRotation) : parent.WorldTurn * Turns.Of(localRotation), MoveCount);
            return turn;
        }
    }

    (Vector3 Position, Quaternion Turn, Vector3 Scale) WorldPose
    {
        get => (Position, WorldTurn, Scale);
        set
        {
            var above = parent is null ? Vector3.One : parent.Scale;
            localScale = new(Divide(value.Scale.X, above.X), Divide(value.Scale.Y, above.Y), Divide(value.Scale.Z, above.Z));
            localRotation = Turns.ToDegrees(parent is null ? value.Turn : Quaternion.Inverse(parent.WorldTurn) * value.Turn);
            localPosition = parent is null ? value.Position : parent.ToLocal(value.Position);
        }
    }

    void ResetPose()
    {
        localPosition = localRotation = Vector3.Zero;
        localScale = Vector3.One;
    }

    void MarkMoved()
    {
        if (stale) return;
        stale = true;
        Moved = true;
        MoveCount++;
        foreach (var child in children) child.MarkMoved();
    }
}

/// <summary>Turns given as degrees around x, y and z, applied in the order z, x, y.</summary>
public static class Turns
{
    const float Radians = MathF.PI / 180;

    public static Quaternion Of(Vector3 degrees) =>
        degrees.X == 0 && degrees.Y == 0
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * Radians)
            : Quaternion.CreateFromYawPitchRoll(degrees.Y * Radians, degrees.X * Radians, degrees.Z * Radians);

    public static Vector3 ToDegrees(Quaternion q)
    {
        var sine = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sine), y, z;
        if (MathF.Abs(sine) > 0.99999f)
        {
            y = MathF.Atan2(-2 * (q.X * q.Z - q.W * q.Y), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(x, y, z) / Radians;
    }
}
