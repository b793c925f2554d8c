/*
 * Stacks an eye from back to front, glossy ball, iris, then glint; all sizes follow the radius: at
 * 10 the iris has 6, the glint 2.4.
 */
using static Brightwin.Painting.Form;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>Parts that animals and people have in common.</summary>
static class Faces
{
    public static Form[] Eye(float x, float y, float radius, string iris = "#222233") =>
    [
        Gloss(Oval(x, y, radius), "#F4F8FF", radius * 0.7f),
        Flat(Oval(x + radius * 0.12f, y + radius * 0.1f, radius * 0.6f), iris),
        Flat(Oval(x - radius * 0.15f, y - radius * 0.2f, radius * 0.24f), "#FFFFFF"),
    ];
}
