using System.Collections;

namespace Brightwin;

/// <summary>One pay line over the reels: a bright strand with a light core in a soft shine, and a dark rim that parts it from the symbols.</summary>
public class LineMaker : Component
{
    const float FirstThickness = 0.01f, GrowSeconds = 0.25f;

    static readonly float[] widths = [5, 2.3f, 1.5f, 0.55f];

    /// <summary>Width of the line in the world.</summary>
    public float thickness = 0.02f;

    /// <summary>The colour in which the line is drawn from its first frame on.</summary>
    public Color color = new(0, 1, 0);

    LineRenderer[] strands = [];
    Routine? growing;

    public Material? lineMaterial { get; set; }

    /// <summary>The line's corners, in order; those that don't exist are left out.</summary>
    public SceneObject?[] points { get; set; } = [];

    protected override void OnCreate()
    {
        strands = [.. widths.Select(_ => Object.Add<LineRenderer>())];
        // a highlighted symbol covers the line
        foreach (var strand in strands) strand.mask = MaskUse.Outside;
        SetWidth(thickness);
    }

    protected override void OnStart()
    {
        var shown = color with { A = 1 };
        Color[] colors = [shown.Fade(0.22f), Color.Lerp(shown, Color.Black, 0.75f).Fade(0.6f), shown, Color.Lerp(shown, Color.White, 0.7f)];
        for (var i = 0; i < strands.Length; i++) (strands[i].SharedMaterial, strands[i].color) = (lineMaterial, colors[i]);
        FollowPoints();
        Object.SetActive(false);
    }

    /// <summary>Shows the line, which grows to its width, or hides it.</summary>
    public void SetLineActive(bool on)
    {
        Object.SetActive(on);
        growing?.Stop();
        if (!on) return;
        FollowPoints();
        growing = StartRoutine(Grow());
    }

    IEnumerator Grow()
    {
        for (var part = 0f; part < 1; part += Time.Delta / GrowSeconds)
        {
            SetWidth(FirstThickness + (thickness - FirstThickness) * part);
            yield return null;
        }
        SetWidth(thickness);
    }

    void SetWidth(float width)
    {
        for (var i = 0; i < strands.Length; i++) strands[i].widthMultiplier = width * widths[i];
    }

    // the board may move while the line shows
    protected override void OnLateUpdate() => FollowPoints();

    void FollowPoints()
    {
        foreach (var strand in strands)
        {
            strand.points.Clear();
            foreach (var point in points)
                if (point != null) strand.points.Add(point.Position);
        }
    }
}
