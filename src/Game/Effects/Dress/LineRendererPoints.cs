using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>
/// A bolt of lightning through the places of some objects. Each time it is shown it grows in steps, swells and thins,
/// fades and hides itself.
/// </summary>
public sealed class LineRendererPoints : Component
{
    const float Step = 0.142f, Flare = 1.25f, SecondWidth = 0.5f;

    /// <summary>Units of the screen for a width of 1.</summary>
    const float WidthUnit = 70;

    /// <summary>Length of the straight pieces between two kinks.</summary>
    const float Piece = 36;

    public LineRenderer lineRenderer;

    /// <summary>Its children are the points of the bolt, in their order.</summary>
    public SceneObject points;

    /// <summary>A wider, softer line around the bolt.</summary>
    public LineRenderer? halo;
    public float haloWidth = 4;

    /// <summary>Share of the points that is drawn, and the share that the growth ends with.</summary>
    public float displayLength = 1, maxLength = 1;

    public float duration = 0.8f, lineWidth = 0.2f;

    /// <summary>How far the bolt strays from the straight way between two points.</summary>
    public float jaggedness = 16;

    public SceneObject? enableObjectWhenComplete;
    public Waveform? appearSound;

    /// <summary>Leads the bolt through these places of the world.</summary>
    public void SetPoints(IReadOnlyList<Vector3> places)
    {
        while (points.Children.Count > places.Count) points.Children[^1].DestroyNow();
        while (points.Children.Count < places.Count) _ = new SceneObject("point", points);
        for (var i = 0; i < places.Count; i++) points.Children[i].Position = places[i];
        RefreshLine();
    }

    public void RefreshLine()
    {
        var children = points.Children;
        if (children.Count == 0) Log.Error("Lightning of length 0");
        displayLength = Math.Clamp(displayLength, 0, 1);

        lineRenderer.useWorldSpace = false;
        lineRenderer.points.Clear();
        for (var i = 0; i < (int)(children.Count * displayLength); i++) DrawTo(children[i].LocalPosition);
        if (halo != null) (halo.useWorldSpace, halo.points) = (false, lineRenderer.points);
    }

    void DrawTo(Vector3 end)
    {
        var drawn = lineRenderer.points;
        if (drawn.Count > 0 && jaggedness > 0)
        {
            var start = drawn[^1];
            var pieces = (int)(Vector3.Distance(start, end) / Piece);
            var across = Vector3.Normalize(Vector3.Cross(end - start, Vector3.UnitZ));
            for (var i = 1; i < pieces; i++) drawn.Add(Vector3.Lerp(start, end, i / (float)pieces) + across * Chance.Range(-jaggedness, jaggedness));
        }
        drawn.Add(end);
    }

    protected override void OnEnable() => StartRoutine(Strike(duration * Step));

    IEnumerator Strike(float step)
    {
        SlotsSoundManager.PlaySound(appearSound, SoundCaps.Feature, true);
        Reach(0.33f);
        yield return FadeWidth(0, lineWidth * 3, step);
        Reach(0.5f);
        yield return FadeWidth(SecondWidth, lineWidth, step / 2);
        Reach(0.75f);
        yield return Wait.Seconds(step);
        Reach(1);
        yield return Wait.Seconds(step);
        yield return FadeWidth(lineWidth, lineWidth * 2, step / 2);
        enableObjectWhenComplete?.SetActive(true);
        yield return FadeWidth(lineWidth * 2, lineWidth, step);
        yield return Wait.Seconds(step * 2);
        yield return FadeWidth(lineWidth, 0, step);
        Object.SetActive(false);
    }

    void Reach(float share)
    {
        displayLength = maxLength * share;
        RefreshLine();
    }

    IEnumerator FadeWidth(float from, float to, float seconds)
    {
        for (var part = 0f; part < 1; part += Time.Delta / seconds)
        {
            SetWidth(float.Lerp(Flare * from, to, part));
            yield return null;
        }
        SetWidth(Flare * to);
    }

    void SetWidth(float width)
    {
        lineRenderer.widthMultiplier = width * WidthUnit;
        if (halo != null) halo.widthMultiplier = lineRenderer.widthMultiplier * haloWidth;
    }
}
