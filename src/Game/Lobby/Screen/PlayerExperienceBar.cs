using System.Numerics;

namespace Brightwin;

/// <summary>The bar of the player's experience. Over its last fifth a shimmer grows with it.</summary>
public sealed class PlayerExperienceBar : Component
{
    const float ShimmerFrom = 0.8f;

    public Label levelLabel;
    public Sprite? starSprite;
    public Label percentLabel;
    public Slider slider;
    public SliderParticleEffect? sliderEffect;
    public Label? expUntilNextLevelLabel;

    /// <summary>Played when the experience of a spin has flown to the bar.</summary>
    public ParticleSystem? expBurst;

    public SceneObject? AnticipationShimmer;

    Vector3 shimmerPosition, shimmerScale;

    /// <summary>Follows the fill of the bar.</summary>
    public void HandleOnValueChange(float value)
    {
        if (AnticipationShimmer == null) return;
        AnticipationShimmer.SetActive(value >= ShimmerFrom);

        // its left end stays with that of the bar
        var width = shimmerScale.X * value;
        AnticipationShimmer.LocalScale = shimmerScale with { X = width };
        AnticipationShimmer.LocalPosition = shimmerPosition with { X = shimmerPosition.X + (width - shimmerScale.X) / 2 };
    }

    protected override void OnStart()
    {
        if (expBurst != null) NotificationCenter.Observe(this, "OnDestinationReachedEXP");
        if (AnticipationShimmer == null) return;
        (shimmerPosition, shimmerScale) = (AnticipationShimmer.LocalPosition, AnticipationShimmer.LocalScale);
        slider.OnChange.Add(value => HandleOnValueChange((float)value!));
        HandleOnValueChange(slider.value);
    }

    void OnDestinationReachedEXP() => expBurst!.Play();
}
