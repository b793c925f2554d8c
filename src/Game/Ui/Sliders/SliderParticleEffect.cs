namespace Brightwin;

/// <summary>The glow at the tip of a bar while it moves.</summary>
public class SliderParticleEffect : Component
{
    public TweenAlpha? energyOrbsAlpha;
    public TweenScale? energyOrbsScale;
    public ParticleSystem? energyOrbs;
    public TweenColor? energyOrbsColor;

    /// <summary>The bar must reach beyond it for the glow to be seen.</summary>
    public SceneObject? minVisiblePoint;

    public bool isMinVisible => minVisiblePoint == null || minVisiblePoint.Position.X < Object.Position.X;

    public void StartEffect()
    {
        if (energyOrbs != null) energyOrbs.Play();
        foreach (var tween in Tweens()) tween.Replay();
    }

    public void StopEffect()
    {
        if (energyOrbs != null) energyOrbs.Stop();
        foreach (var tween in Tweens()) tween.PlayBackward();
    }

    IEnumerable<WidgetTween> Tweens() => new WidgetTween?[] { energyOrbsScale, energyOrbsAlpha, energyOrbsColor }.Where(tween => tween != null)!;
}
