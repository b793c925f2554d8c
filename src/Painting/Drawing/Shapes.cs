using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The drawing vocabulary: outlines, and how they are joined, cut and bent.</summary>
static class Shapes
{
    public static SKPath Build(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    /// <summary>An outline in the path language of vector graphics: "M10 10 L20 20 Z".</summary>
    public static SKPath Path(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException($"'{data}' is no outline");

    public static SKPath Oval(float x, float y, float radiusX, float radiusY = 0, float turn = 0)
    {
        if (radiusY == 0) radiusY = radiusX;
        var oval = Build(path => path.AddOval(new(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));
        return turn == 0 ? oval : oval.Changed(SKMatrix.CreateRotationDegrees(turn, x, y));
    }

    public static SKPath Box(float x, float y, float width, float height, float radius = 0) =>
        Build(path => path.AddRoundRect(new SKRect(x, y, x + width, y + height), radius, radius));

    public static SKPath Polygon(params (float X, float Y)[] corners) =>
        Build(path => path.AddPoly(corners.Select(corner => new SKPoint(corner.X, corner.Y)).ToArray(), true));

    public static SKPath Star(float x, float y, float outer, float inner, int points, float turn = -90) =>
        Polygon(Enumerable.Range(0, points * 2).Select(i =>
        {
            var angle = (turn + i * 180f / points) * MathF.PI / 180;
            var radius = i % 2 == 0 ? outer : inner;
            return (x + radius * MathF.Cos(angle), y + radius * MathF.Sin(angle));
        }).ToArray());

    /// <summary>A line of that width as a body of its own.</summary>
    public static SKPath Tube(string data, float width) => Tube(Path(data), width);

    public static SKPath Tube(SKPath line, float width, SKStrokeJoin join = SKStrokeJoin.Round)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = join,
            StrokeMiter = 3,
        };
        return pen.GetFillPath(line) ?? new SKPath();
    }

    /// <summary>The shape and everything within half the width of its outline; holes get smaller but stay.</summary>
    public static SKPath Fattened(this SKPath shape, float width, SKStrokeJoin join = SKStrokeJoin.Round) =>
        Tube(shape, width, join).With(shape);

    public static SKPath Softened(this SKPath shape, float radius)
    {
        using var pen = new SKPaint { PathEffect = SKPathEffect.CreateCorner(radius), Style = SKPaintStyle.Fill };
        return pen.GetFillPath(shape) ?? shape;
    }

    public static SKPath With(this SKPath shape, params SKPath[] others) =>
        others.Aggregate(shape, (sum, other) => sum.Op(other, SKPathOp.Union) ?? sum);

    /// <summary>The shapes with all their outlines, for lines that cross.</summary>
    public static SKPath Plus(this SKPath shape, params IEnumerable<SKPath> others) => Build(path =>
    {
        foreach (var one in others.Prepend(shape)) path.AddPath(one);
    });

    public static SKPath Without(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Difference) ?? shape;

    public static SKPath Within(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Intersect) ?? new SKPath();

    public static SKPath Changed(this SKPath shape, SKMatrix matrix)
    {
        var changed = new SKPath(shape);
        changed.Transform(in matrix);
        return changed;
    }

    public static SKPath Moved(this SKPath shape, float x, float y) => shape.Changed(SKMatrix.CreateTranslation(x, y));

    public static SKPath Scaled(this SKPath shape, float x, float y) => shape.Changed(SKMatrix.CreateScale(x, y));

    public static SKPath Turned(this SKPath shape, float degrees, float x = 50, float y = 50) =>
        shape.Changed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    /// <summary>The shape and its mirror image, right of the middle of the usual 100 x 100 square.</summary>
    public static SKPath Mirrored(this SKPath shape, float middle = 50) =>
        shape.With(shape.Changed(SKMatrix.CreateScale(-1, 1, middle, 0)));

    /// <summary>Centres the shape there, shrunk if it would be larger than allowed.</summary>
    public static SKPath Centred(this SKPath shape, float x, float y, float maxWidth = float.MaxValue, float maxHeight = float.MaxValue)
    {
        var bounds = shape.TightBounds;
        if (bounds.Width <= 0 || bounds.Height <= 0) return shape;
        var scale = Math.Min(1, Math.Min(maxWidth / bounds.Width, maxHeight / bounds.Height));
        return shape.Moved(-bounds.MidX, -bounds.MidY).Scaled(scale, scale).Moved(x, y);
    }

    /// <summary>Centres the shape there and makes it as large as fits.</summary>
    public static SKPath Fitted(this SKPath shape, float x, float y, float width, float height)
    {
        var bounds = shape.TightBounds;
        var scale = Math.Min(width / bounds.Width, height / bounds.Height);
        return shape.Moved(-bounds.MidX, -bounds.MidY).Scaled(scale, scale).Moved(x, y);
    }

    /// <summary>Moves every point of the outline, so that a straight title can follow an arc.</summary>
    public static SKPath Bent(this SKPath shape, Func<SKPoint, SKPoint> bend) => Build(path =>
    {
        // joined shapes have their holes by their fill type alone
        path.FillType = shape.FillType;
        using var steps = shape.CreateRawIterator();
        var points = new SKPoint[4];
        SKPathVerb verb;
        while ((verb = steps.Next(points)) != SKPathVerb.Done)
        {
            switch (verb)
            {
                case SKPathVerb.Move: path.MoveTo(bend(points[0])); break;
                case SKPathVerb.Line: path.LineTo(bend(points[1])); break;
                case SKPathVerb.Quad: path.QuadTo(bend(points[1]), bend(points[2])); break;
                case SKPathVerb.Conic: path.ConicTo(bend(points[1]), bend(points[2]), steps.ConicWeight()); break;
                case SKPathVerb.Cubic: path.CubicTo(bend(points[1]), bend(points[2]), bend(points[3])); break;
                case SKPathVerb.Close: path.Close(); break;
            }
        }
    });
}
