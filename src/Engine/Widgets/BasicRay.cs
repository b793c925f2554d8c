namespace Brightwin.Engine;

/// <summary>A ray of light: it rises from a narrow source to the widget's full width, from one colour to another.</summary>
public sealed class BasicRay : Widget
{
    readonly Vertex[] triangles = new Vertex[6];

    public Color innerColor = Color.White, outerColor = Color.White;

    /// <summary>By how much the source is narrower than the end, in parts of the width.</summary>
    public float shrinkSource = 0.5f;

    /// <summary>Empty = plain.</summary>
    public Picture? texture;

    protected internal override void Draw(DrawPass pass)
    {
        var (area, shown) = (Area, texture ?? Picture.Blank);
        var half = area.Width / 2;
        var reach = (1 - shrinkSource) * half;
        // the widget's colour counts for the ray and again for its corners
        var tint = color * color;
        var (inner, outer) = ((innerColor * tint).Fade(pass.Alpha).Pack(), (outerColor * tint).Fade(pass.Alpha).Pack());

        triangles[0] = triangles[5] = Corner(area.Left + half - reach, area.Bottom, 0, 0, inner);
        triangles[1] = Corner(area.Left + half + reach, area.Bottom, 1, 0, inner);
        triangles[2] = triangles[3] = Corner(area.Right, area.Top, 1, 1, outer);
        triangles[4] = Corner(area.Left, area.Top, 0, 1, outer);
        pass.Batcher.Triangles(shown, Object.Matrix, triangles, SharedMaterial);

        Vertex Corner(float x, float y, float u, float v, uint shade) =>
            new(new(x, y, 0), float.Lerp(shown.U0, shown.U1, u), float.Lerp(shown.V1, shown.V0, v), shade);
    }
}
