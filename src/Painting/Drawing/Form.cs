using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>One lit body of a picture; pictures are drawn in a 100 x 100 square.</summary>
sealed record Form(SKPath Shape, Finish Finish, Ramp Ramp, float Bevel = 8, bool Contour = true)
{
    public static Form Gloss(SKPath shape, string colour, float bevel = 8, bool contour = true) => new(shape, Finish.Gloss, Ramp.Of(colour), bevel, contour);

    public static Form Matte(SKPath shape, string colour, float bevel = 5, bool contour = true) => new(shape, Finish.Matte, Ramp.Of(colour), bevel, contour);

    public static Form Gold(SKPath shape, float bevel = 4, bool contour = true) => new(shape, Finish.Metal, Ramp.Gold, bevel, contour);

    public static Form Silver(SKPath shape, float bevel = 4, bool contour = true) => new(shape, Finish.Metal, Ramp.Silver, bevel, contour);

    public static Form Steel(SKPath shape, float bevel = 4, bool contour = true) => new(shape, Finish.Metal, Ramp.Steel, bevel, contour);

    /// <summary>Paint without light, for pupils, seeds and lines.</summary>
    public static Form Flat(SKPath shape, string colour) => new(shape, Finish.Flat, Ramp.Of(colour), 1, false);
}

/// <summary>Draws a picture in the look of the house: one dark contour around all, lit bodies, thin lines between them.</summary>
static class Forms
{
    public static void Draw(this SKCanvas canvas, IReadOnlyList<Form> bodies, SKColor line, float contour = 3.2f, float seam = 1.5f)
    {
        using var around = Ink.Rim(line, contour);
        foreach (var body in bodies)
            if (body.Contour) canvas.DrawPath(body.Shape, around);

        using var between = Ink.Line(line.WithAlpha(190), seam);
        foreach (var body in bodies)
        {
            if (body.Finish == Finish.Flat)
            {
                using var flat = Ink.Solid(body.Ramp.Own);
                canvas.DrawPath(body.Shape, flat);
                continue;
            }
            Glaze.Fill(canvas, body.Shape, body.Finish, body.Ramp, body.Bevel);
            if (body.Contour) canvas.DrawPath(body.Shape, between);
        }
    }
}
