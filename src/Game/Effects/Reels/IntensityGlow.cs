namespace Brightwin;

/// <summary>Shows the intensity of an effect: the greater its animator's value, the brighter and faster it glows.</summary>
public sealed class IntensityGlow : Component
{
    public Animator animator;
    public Panel panel;

    /// <summary>What is left of the light at the least intensity.</summary>
    public float leastAlpha = 0.7f;

    protected override void OnUpdate()
    {
        var intensity = animator.GetFloat("Intensity");
        panel.alpha = leastAlpha + (1 - leastAlpha) * intensity;
        animator.speed = 1 + intensity;
    }
}
