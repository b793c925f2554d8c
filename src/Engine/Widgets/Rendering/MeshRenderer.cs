/*
 * Hands a mesh to the batcher with the picture, tint and transparency that hold at the time of
 * drawing. Draw copies the mesh's corners into a buffer kept between frames, so the mesh itself
 * stays unchanged. On the way it moves their picture places into the picture's part of its sheet,
 * and recolours them through Multiply unless the tint is white.
 */
namespace Brightwin.Engine;

/// <summary>Draws a mesh with a material; without a mesh, a square of side 1.</summary>
public class MeshRenderer : Renderer
{
    Vertex[] placed = [];

    public Mesh? mesh;

    public Color color = Color.White;

    /// <summary>Lets nearer triangles cover farther ones whatever their order.</summary>
    public bool solid;

    protected internal override void Draw(DrawPass pass)
    {
        var picture = SharedMaterial?.GetPicture("_MainTex") ?? Picture.Blank;
        if (mesh is null)
        {
            pass.Batcher.Quad(picture, Object.Matrix, Extent.Unit, pass.Tint(color), SharedMaterial);
            return;
        }

        var corners = mesh.Corners;
        // The buffer only grows and may hold old corners past the end, so just the first
        // corners.Length are drawn.
        if (placed.Length < corners.Length) placed = new Vertex[corners.Length];
        var tint = color.Fade(pass.Alpha);
        for (var i = 0; i < corners.Length; i++)
        {
            // V is turned over: 0 lies at the picture's V1, 1 at its V0.
            ref readonly var corner = ref corners[i];
            placed[i] = new(
                corner.Position,
                picture.U0 + corner.U * (picture.U1 - picture.U0),
                picture.V1 + corner.V * (picture.V0 - picture.V1),
                tint == Color.White ? corner.Color : Multiply(corner.Color, tint));
        }
        pass.Batcher.DepthTest = solid;
        pass.Batcher.Triangles(picture, Object.Matrix, placed.AsSpan(0, corners.Length), SharedMaterial);
        pass.Batcher.DepthTest = false;
    }

    // premultiplied colours: each part also takes the alpha
    static uint Multiply(uint packed, Color by)
    {
        var (r, g, b, a) = (by.R * by.A, by.G * by.A, by.B * by.A, by.A);
        return Part(packed, 0, r) | Part(packed, 8, g) | Part(packed, 16, b) | Part(packed, 24, a);
    }

    /// <summary>
    /// Adding a half rounds, and the clamp keeps a large part out of its neighbour's bits: 201 by
    /// 0.5 gives 101, 200 by 2 gives 255.
    /// </summary>
    static uint Part(uint packed, int shift, float by) => (uint)Math.Clamp((packed >> shift & 255) * by + 0.5f, 0, 255) << shift;
}
