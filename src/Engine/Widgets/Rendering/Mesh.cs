using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A shape of coloured triangles, for what no rectangle can show.</summary>
public sealed class Mesh
{
    Vertex[] corners = [];
    int count;

    /// <summary>Takes away all triangles and keeps the room for new ones.</summary>
    public void Clear() => count = 0;

    /// <summary>Adds a corner; three make a triangle. The place on the picture runs from (0, 0) at its left lower corner to (1, 1).</summary>
    public void Add(Vector3 position, Vector2 onPicture, Color color)
    {
        if (count == corners.Length) Array.Resize(ref corners, Math.Max(12, count * 2));
        corners[count++] = new(position, onPicture.X, onPicture.Y, color.Pack());
    }

    internal ReadOnlySpan<Vertex> Corners => corners.AsSpan(0, count);
}
