/*
 * Draws a jagged line that Grow starts and OnUpdate lengthens and reshapes on every update, until
 * it has its full length and changes only every 0.07 seconds.
 */
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>A spark that grows from one point of its parent to another, and keeps crackling there.</summary>
public sealed class CracklingLine : Component
{
    const float Piece = 34, Jaggedness = 11, SecondsOfShape = 0.07f;

    public LineRenderer core, halo;

    Vector3 start, end;
    float grown, growSeconds, nextShape;

    public void Grow(Vector3 from, Vector3 to, float seconds)
    {
        (start, end, growSeconds, grown, nextShape) = (from, to, seconds, 0, 0);
        core.points.Clear();
        halo.points = core.points;
        Object.SetActive(true);
    }

    protected override void OnUpdate()
    {
        // The exact comparison works because Math.Min below ends at precisely 1.
        if (grown == 1 && Time.Now < nextShape) return;

        nextShape = Time.Now + SecondsOfShape;
        grown = Math.Min(1, grown + Time.Delta / growSeconds);
        var tip = Vector3.Lerp(start, end, grown);
        var pieces = (int)(Vector3.Distance(start, tip) / Piece);
        core.SetPoints(start);
        // Only inner points stray, so both ends stay in place. A length of 100 gives 2 pieces and
        // one inner point; below 68 the line is straight.
        for (var i = 1; i < pieces; i++) core.points.Add(Vector3.Lerp(start, tip, (float)i / pieces) + new Vector3(Stray(), Stray(), 0));
        core.points.Add(tip);
    }

    static float Stray() => Chance.Range(-Jaggedness, Jaggedness);
}
