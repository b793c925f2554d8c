using System.Collections;

namespace Brightwin;

/// <summary>Trails that spiral: they turn about a middle while a tween takes them out or in.</summary>
public sealed class TrailRenderSwirls : Component
{
    public TrailRenderer[] trailrenderers = [];
    public TweenScale tweenScale;
    public Rotate rotateComp;

    /// <summary>Seconds in which the trails die away.</summary>
    public float waitBeforeReset = 2;

    public void DoEffect()
    {
        StopAllRoutines();
        rotateComp.Enabled = true;
        tweenScale.value = tweenScale.from;
        tweenScale.Replay();
        SetEnableTrailRenderer(true);
    }

    public void SetEnableTrailRenderer(bool on)
    {
        foreach (var trail in trailrenderers) trail.Enabled = on;
    }

    public IEnumerator OnTweenScaleComplete()
    {
        rotateComp.Enabled = false;
        yield return Wait.Seconds(waitBeforeReset);
        SetEnableTrailRenderer(false);
        tweenScale.Reset();
        tweenScale.Enabled = false;
    }

    protected override void OnEnable() => DoEffect();

    protected override void OnDisable() => StopAllRoutines();
}
