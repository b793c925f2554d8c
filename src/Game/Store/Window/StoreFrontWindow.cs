namespace Brightwin;

/// <summary>The store's front: the packages, and the buttons around them.</summary>
public sealed class StoreFrontWindow : Component
{
    void BenefitsButtonClicked() => StoreViewUI.GetInstance().Show<BenefitsWindow>();

    void ThreeHourPowerButtonClicked() => StoreViewUI.GetInstance().Show<ThreeHourPowerWindow>();

    void RebuyButtonClicked() => StoreViewUI.GetInstance().Show<RebuyBonusWindow>();
}
