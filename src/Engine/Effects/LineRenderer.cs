using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Draws a line through points of the world.</summary>
public class LineRenderer : Renderer
{
    const int PiecesPerSegment = 8;

    /// <summary>The points; those of a line that moves with its object are measured from it.</summary>
    public List<Vector3> points = [];

    public bool useWorldSpace = true;

    /// <summary>Width of the line where no curve says otherwise.</summary>
    public float widthMultiplier = 1;

    /// <summary>Part of the width over the length of the line, 0 to 1.</summary>
    public Curve? width;

    public Color color = Color.White;

    /// <summary>Colours over the length of the line, 0 to 1.</summary>
    public ColorCurve? colors;

    /// <summary>Part of the width that fades out towards the edges.</summary>
    public float softness = 0.3f;

    /// <summary>Joins the last point with the first.</summary>
    public bool closed;

    /// <summary>Name of a picture that is stretched along the line.</summary>
    [Names("sprite")]
    public string picture = "";

    readonly Ribbon ribbon = new();

    public void SetPoints(params ReadOnlySpan<Vector3> through)
    {
        points.Clear();
        points.AddRange(through);
    }

    protected internal override void Draw(DrawPass pass)
    {
        if (points.Count < 2) return;

        var segments = closed ? points.Count : points.Count - 1;
        var length = 0f;
        for (var i = 0; i < segments; i++) length += Vector3.Distance(Point(i), Point(i + 1));
        if (length == 0) return;

        // colours and widths may also change between two points
        var pieces = colors is null && width is null ? 1 : PiecesPerSegment;
        var unit = useWorldSpace ? 1 : Look.Unit(Object);
        var reached = 0f;
        ribbon.Clear();
        Add(Point(0), 0, unit);
        for (var i = 0; i < segments; i++)
        {
            var (from, to) = (Point(i), Point(i + 1));
            var step = Vector3.Distance(from, to);
            for (var piece = 1; piece <= pieces; piece++)
            {
                var part = piece / (float)pieces;
                Add(from + (to - from) * part, (reached + step * part) / length, unit);
            }
            reached += step;
        }
        ribbon.Draw(pass, picture == "" ? Picture.Blank : Sprites.Find(picture), softness, SharedMaterial);
    }

    Vector3 Point(int index) => points[index % points.Count];

    void Add(Vector3 place, float along, float unit) => ribbon.Add(
        useWorldSpace ? place : Object.ToWorld(place),
        widthMultiplier * unit * (width?.At(along) ?? 1),
        colors is null ? color : color * colors.At(along),
        along);
}
