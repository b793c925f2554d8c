/*
 * Draws its texture as two triangles over the widget's unchanged area and leans the picture by
 * shifting only the texture coordinates of the corners.
 */
using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A texture whose picture leans, while its rectangle stays as it is.</summary>
public sealed class RawImageSkew : Texture
{
    readonly Vertex[] triangles = new Vertex[6];

    /// <summary>In parts of the picture.</summary>
    public Vector2 skewAmount;

    protected internal override void Draw(DrawPass pass)
    {
        if (mainTexture is not { } shown) return;
        var (area, tint) = (Area, color.Fade(pass.Alpha).Pack());
        triangles[0] = triangles[5] = Corner(0, 0);
        triangles[1] = Corner(0, 1);
        triangles[2] = triangles[3] = Corner(1, 1);
        triangles[4] = Corner(1, 0);
        pass.Batcher.Triangles(shown, Object.Matrix, triangles, SharedMaterial);

        Vertex Corner(float right, float up)
        {
            // Opposite edges shift opposite ways: with a uvRect of (0, 0, 1, 1) and an X of 0.1,
            // the bottom edge runs from 0.1 to 1.1 and the top edge from -0.1 to 0.9.
            var u = uvRect.X + uvRect.Z * right + skewAmount.X * (1 - 2 * up);
            var v = uvRect.Y + uvRect.W * up + skewAmount.Y * (1 - 2 * right);
            var place = new Vector3(area.Left + area.Width * right, area.Bottom + area.Height * up, 0);
            return new(place, float.Lerp(shown.U0, shown.U1, u), float.Lerp(shown.V1, shown.V0, v), tint);
        }
    }
}
