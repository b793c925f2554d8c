using System.Collections;

namespace Brightwin;

/// <summary>One pay line over the reels.</summary>
public class LineMaker : Component
{
    const float FirstThickness = 0.01f, GrowSeconds = 0.25f;

    /// <summary>Width of the line in the world.</summary>
    public float thickness = 0.02f;

    /// <summary>The colour in which the line is drawn from its first frame on.</summary>
    public Color color = new(0, 1, 0);

    LineRenderer lineRenderer;
    Routine? growing;

    public Material? lineMaterial { get; set; }

    /// <summary>The line's corners, in order; those that don't exist are left out.</summary>
    public SceneObject?[] points { get; set; } = [];

    protected override void OnCreate()
    {
        lineRenderer = Object.Add<LineRenderer>();
        lineRenderer.widthMultiplier = thickness;
        // a highlighted symbol covers the line
        lineRenderer.mask = MaskUse.Outside;
    }

    protected override void OnStart()
    {
        lineRenderer.SharedMaterial = lineMaterial;
        lineRenderer.color = color with { A = 1 };
        UpdateLineRendererPosition();
        Object.SetActive(false);
    }

    /// <summary>Shows the line, which grows to its width, or hides it.</summary>
    public void SetLineActive(bool on)
    {
        Object.SetActive(on);
        growing?.Stop();
        if (!on) return;
        UpdateLineRendererPosition();
        growing = StartRoutine(Grow());
    }

    IEnumerator Grow()
    {
        for (var part = 0f; part < 1; part += Time.Delta / GrowSeconds)
        {
            lineRenderer.widthMultiplier = FirstThickness + (thickness - FirstThickness) * part;
            yield return null;
        }
        lineRenderer.widthMultiplier = thickness;
    }

    public void UpdateLineRendererPosition()
    {
        lineRenderer.points.Clear();
        foreach (var point in points)
            if (point != null) lineRenderer.points.Add(point.Position);
    }
}
