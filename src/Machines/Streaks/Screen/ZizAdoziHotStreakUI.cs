namespace Brightwin.Machines;

/// <summary>Opens a streak with burning words over the reels, and leaves its rule standing above them.</summary>
public sealed class ZizAdoziHotStreakUI : Component
{
    /// <summary>Seconds for which the words stay.</summary>
    public const float HOTSTREAK_EFFECT_END = 2.25f;

    public SceneObject hotStreakGroup, hotStreakEffect, standardBG, classicBG;

    public void Open()
    {
        classicBG.SetActive(GameVariant.Current.classicLook);
        standardBG.SetActive(!GameVariant.Current.classicLook);
        hotStreakEffect.SetActive(true);
        hotStreakGroup.SetActive(true);
    }

    public void Close() => hotStreakGroup.SetActive(false);

    public void HotStreakEnd() => hotStreakEffect.SetActive(false);
}
