namespace Brightwin;

/// <summary>A banner over the machine for the perk on sale: offers it, or counts it down if it runs already. It leaves with the next spin.</summary>
public sealed class FeaturedPerkSalePopup : Component
{
    const int UsualUnlockLevel = 6;

    public SceneObject banner, getLimitedTimedSaleButton, renewLimitedTimedSaleButton;
    public Sprite iconSprite;
    public Label titleLabel, limitedTimedSaleLabel;

    SaleType featured;

    public bool IsShown => banner.ActiveSelf;

    /// <summary>False when no perk is on sale.</summary>
    public bool TryShow()
    {
        if (!FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.FEATURE_PERK_BANNER, UsualUnlockLevel)) return false;
        if (SalesHandler.Instance.GetCurrentSale() is not { } sale || !PerkLook.Has(sale.saleType)) return false;

        featured = sale.saleType;
        banner.SetActive(true);
        Refresh();
        return true;
    }

    public void HidePopup() => banner.SetActive(false);

    protected override void OnStart() => NotificationCenter.Observe(this, nameof(OnGameSceneVisible), nameof(OnSpinStarted));

    /// <summary>Called by the button beside it, so that both show the same second.</summary>
    internal void Refresh()
    {
        if (!IsShown) return;

        var look = PerkLook.Of(featured);
        var runs = TimedSalesHandler.Instance.IsTimedSaleActive(featured);
        (iconSprite.sprite, titleLabel.text) = (look.Icon, look.Title);
        limitedTimedSaleLabel.text = runs
            ? $"{Localization.Localize(look.RunningKey)} [ffffff]{PerkLook.TimeLeft(featured)}[-]"
            : Localization.Localize(look.FeaturedKey);
        getLimitedTimedSaleButton.SetActive(!runs);
        renewLimitedTimedSaleButton.SetActive(runs);
    }

    void OnGameSceneVisible()
    {
        if (Unasked.Sales.MayCome() && SlotMachine.Current.allowsSideOffers) TryShow();
    }

    void OnSpinStarted() => HidePopup();

    void ShowOffer()
    {
        HidePopup();
        SaleWindowManager.Instance?.SetSaleAndShow(featured);
    }
}
