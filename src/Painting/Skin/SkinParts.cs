/*
 * Layers shadows, rims and fills into the surfaces that the sprite lists share: raised buttons,
 * sunken panels, contoured pictures and white signs. Button and Panel stack ever smaller shapes
 * from Box, back to front, so that each layer leaves only its border in view; another order would
 * hide layers. The drawing methods work on the caller's canvas and change no shared state, which
 * matters because SkinSheet.Paint paints sprites in parallel.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The few surfaces that all of the skin is made of.</summary>
static class SkinParts
{
    public static readonly SKColor Contour = Tint.Of("#1E0A2E");

    /// <summary>A lacquered button in a metal rim; leaves room for its shadow below.</summary>
    public static void Button(this SKCanvas canvas, SKRect place, float radius, string colour, Ramp? metal = null)
    {
        var body = Box(place, 0, radius);
        // The rim is 5.5 percent of the shorter side, held within 3 to 7: a side of 36 gives 1.98
        // and so 3, a side of 100 gives 5.5, and from about 128 on it stays 7.
        var rim = Math.Clamp(Math.Min(place.Width, place.Height) * 0.055f, 3, 7);
        var own = Tint.Of(colour);
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.6f), 2.6f)) canvas.DrawPath(body.Moved(0, 3.5f), shadow);
        using (var around = Ink.Solid(own.Darker(0.82f))) canvas.DrawPath(Box(place, -1.2f, radius + 1.2f), around);
        Glaze.Fill(canvas, body, Finish.Metal, metal ?? Ramp.Gold, rim * 0.8f);
        // Begins one unit outside the face, so a dark line of width 1 remains between metal and
        // face.
        using (var groove = Ink.Solid(own.Darker(0.7f))) canvas.DrawPath(Box(place, rim - 1, radius - rim + 1), groove);
        Glaze.Fill(canvas, Box(place, rim, radius - rim), Finish.Gloss, Ramp.Of(colour), Math.Min(place.Width, place.Height) * 0.17f);

        var window = SKRect.Create(place.Left + rim * 2.2f, place.Top + rim * 1.7f, place.Width - rim * 4.4f, place.Height * 0.40f);
        using var sheen = Ink.Down(window.Top, window.Bottom, SKColors.White.Faded(0.52f), SKColors.White.Faded(0.06f));
        canvas.DrawPath(Box(window, 0, Math.Min(radius - rim * 1.6f, window.Height / 2)), sheen);
    }

    /// <summary>A plate sunk into a metal rim.</summary>
    public static void Panel(this SKCanvas canvas, SKRect place, float radius, string top, string bottom, Ramp? metal = null, float rim = 4, float shadow = 4)
    {
        var body = Box(place, 0, radius);
        if (shadow > 0)
        {
            using var below = Ink.Solid(SKColors.Black.Faded(0.6f), shadow);
            canvas.DrawPath(body.Moved(0, shadow * 0.8f), below);
        }
        using (var around = Ink.Solid(Contour)) canvas.DrawPath(Box(place, -1.2f, radius + 1.2f), around);
        Glaze.Fill(canvas, body, Finish.Metal, metal ?? Ramp.Gold, rim * 0.65f);
        var plate = Box(place, rim, radius - rim);
        using (var fill = Ink.Down(place.Top, place.Bottom, Tint.Of(top), Tint.Of(bottom))) canvas.DrawPath(plate, fill);
        // The clip keeps only the inner part of the blurred line, so the shade falls inwards and
        // the plate looks sunk, while the rim stays bright.
        canvas.Clipped(plate, () =>
        {
            using var depth = Ink.Line(SKColors.Black.Faded(0.55f), 5, 2.6f);
            canvas.DrawPath(plate.Moved(0, 1), depth);
        });
    }

    /// <summary>A picture centred there, in the skin's contour.</summary>
    public static void Picture(this SKCanvas canvas, IReadOnlyList<Form> bodies, float x, float y, float size) =>
        canvas.At(x - size * 0.44f, y - size * 0.44f, size * 0.0088f, () => canvas.Draw(bodies, Contour, 3.4f));

    /// <summary>A flat white sign with a dark edge, as on buttons.</summary>
    public static void Sign(this SKCanvas canvas, SKPath shape, SKColor edge, float width = 2)
    {
        // The edge is drawn twice, first a little lower, which makes it heavier below. The white
        // goes on last and covers what lies inside the shape.
        using (var around = Ink.Rim(edge, width))
        {
            canvas.DrawPath(shape.Moved(0, width * 0.6f), around);
            canvas.DrawPath(shape, around);
        }
        var bounds = shape.Bounds;
        using var white = Ink.Down(bounds.Top, bounds.Bottom, SKColors.White, Tint.Of("#E4E2F4"));
        canvas.DrawPath(shape, white);
    }

    public static void Sign(this SKCanvas canvas, string text, float x, float y, float width, float height, SKColor edge, float thick = 2) =>
        canvas.Sign(Lettering.Write(text, 60).Fitted(x, y, width, height), edge, thick);

    /// <summary>
    /// A negative inset grows the box, as for outlines. Callers reduce the radius by the inset
    /// themselves to keep corners concentric; it is held at 1 or more, since that difference can
    /// fall to zero or below.
    /// </summary>
    public static SKPath Box(SKRect place, float inset, float radius) =>
        Shapes.Box(place.Left + inset, place.Top + inset, place.Width - 2 * inset, place.Height - 2 * inset, Math.Max(1, radius));
}
