using System.Numerics;

namespace Brightwin;

/// <summary>Vectors by chance, for what the eye sees: each axis is drawn by itself.</summary>
public static class RandomVector
{
    public static Vector3 Between(Vector3 from, Vector3 to) =>
        new(Chance.Range(from.X, to.X), Chance.Range(from.Y, to.Y), Chance.Range(from.Z, to.Z));

    public static Vector3 Within(Vector3 reach) => Between(-reach, reach);
}
