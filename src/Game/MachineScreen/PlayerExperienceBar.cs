using System.Numerics;

namespace Brightwin;

/// <summary>
/// The bar of the player's experience. When it passes its middle it announces what the next level brings; over its last
/// fifth a shimmer grows with it.
/// </summary>
public sealed class PlayerExperienceBar : Component
{
    const float TeaserFrom = 0.5f, ShimmerFrom = 0.8f, SecondsOfTeaser = 3.6f;

    public Label levelLabel;
    public Sprite? starSprite;
    public Label percentLabel;

    /// <summary>The experience that the level needs.</summary>
    public Label? expUntilNextLevelLabel;

    public Slider slider;
    public SliderParticleEffect? sliderEffect;

    /// <summary>Played when the experience of a spin has flown to the bar.</summary>
    public ParticleSystem? expBurst;

    public SceneObject? AnticipationShimmer;

    /// <summary>Shows and pays the coins of a new level.</summary>
    public PlayerLevelUpFrictionless? playerLevelUpFrictionless;

    public PlayerLevelRewardTooltip? NextRewardTeaser;

    Vector3 shimmerPosition, shimmerScale;

    // a bar that begins beyond its middle has nothing to announce
    float lastSliderValue = TeaserFrom + 0.01f;

    bool owesTeaser, isStarOld;

    /// <summary>Follows the fill of the bar.</summary>
    public void HandleOnValueChange(float value)
    {
        owesTeaser = value >= TeaserFrom && (owesTeaser || lastSliderValue < TeaserFrom);
        lastSliderValue = value;
        StretchShimmer(value);
    }

    // under the celebration of a win it would be over before anybody read it, and a full bar has its level already
    protected override void OnUpdate()
    {
        if (owesTeaser && slider.value < 1 && SlideOuts.MayCome(Object)) ShowTeaser();
        if (isStarOld && !PlayerScore.IsLevelUntold) ShowStar();
    }

    void ShowTeaser()
    {
        if (NextRewardTeaser is { Object.Active: false } teaser && playerLevelUpFrictionless is not { currentReward: not null })
        {
            if (!ToastNotificationManager.TakesPlace(SecondsOfTeaser)) return;
            teaser.Setup(PlayerLevelUpEconomy.GetRewardForLevel(App.Player.level + 1));
            teaser.Object.SetActive(true);
        }
        owesTeaser = false;
    }

    void StretchShimmer(float value)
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
        if (AnticipationShimmer != null) (shimmerPosition, shimmerScale) = (AnticipationShimmer.LocalPosition, AnticipationShimmer.LocalScale);
        slider.OnChange.Add(value => HandleOnValueChange((float)value!));
        StretchShimmer(slider.value);
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLevelUp);
        ShowStar();
    }

    protected override void OnEnable() => isStarOld = true;

    void OnDataReady() => isStarOld = true;

    // it changes with the number on it
    void OnLevelUp() => isStarOld = true;

    void ShowStar()
    {
        isStarOld = false;
        if (starSprite != null) starSprite.sprite = StarLook.OfLevel(App.Player.level).Icon;
    }

    void OnDestinationReachedEXP() => expBurst!.Play();
}
