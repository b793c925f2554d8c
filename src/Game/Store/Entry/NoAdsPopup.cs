namespace Brightwin;

/// <summary>Offers to take the ads away, with credits on top.</summary>
public sealed class NoAdsPopup : FrameSkipper, DroppableWindow, HasEnd
{
    const int SettingsPriority = 1;

    PurchaseModel removeAdsPackage = null!;

    public enum SourceContext { None, SettingsWindow, GameScene }

    public Label mainDescription, buyButtonPriceLabel, creditValue;

    /// <summary>Any purchase takes the ads away, also one that is yet to be paid.</summary>
    public static bool HasReason => !AdsManager.PlayerIsPurchaser() && !App.Purchases.Awaited.Exists(static order => order.IsOrdered);

    /// <summary>Who has opened the window; the settings come back after it.</summary>
    public SourceContext Source { get; private set; }

    /// <summary>A payment or a gift may free the player from ads while the offer waits or shows.</summary>
    public bool IsOver => Source != SourceContext.None && !HasReason;

    public static void Show(SourceContext source, int priority)
    {
        if (ConnectionlessPopupManager.EnableWindow<NoAdsPopup>(priority) is { } popup) popup.Source = source;
    }

    public void OnDroppedFromQueue() => Source = SourceContext.None;

    protected override void OnEnable()
    {
        if (Source == SourceContext.GameScene) NoAdsPrompt.NoteSeen();
        removeAdsPackage = RemoveAdsPurchaseHandler.GetDefaultPackage();
        UpdateLogic();
    }

    // a boost of the VIP level may end
    protected override void UpdateLogic()
    {
        buyButtonPriceLabel.text = removeAdsPackage.LocalPrice;
        creditValue.ShowAmount(PackageOffer.Of(removeAdsPackage).Total);
        mainDescription.text = Localization.Format("Purchase_Remove_Ads_Get_Chips", removeAdsPackage.LocalPrice, creditValue.text);
    }

    protected override void OnDisable() => Source = SourceContext.None;

    void Buy()
    {
        PurchaseProxy.CurrentPurchasePoint = Source == SourceContext.GameScene ? TrackerPurchasePoints.Remove_ads_game_scene : TrackerPurchasePoints.Remove_Ads;
        PurchaseProxy.PurchaseRemoveAds(removeAdsPackage.InternalId);
    }

    void Close()
    {
        if (Source == SourceContext.SettingsWindow) ConnectionlessPopupManager.EnableWindow<SettingsWindow>(SettingsPriority);
        Object.SetActive(false);
    }
}

/// <summary>The way from the settings to the offer, for a player who gets ads and has never bought.</summary>
public sealed class NoAdsPopupButton : FrameSkipper
{
    const int Priority = 2;

    public SceneObject button;
    public UIGrid grid;

    protected override void OnEnable() => UpdateLogic();

    // a late payment may take the ads away meanwhile
    protected override void UpdateLogic()
    {
        button.SetActive(NoAdsPopup.HasReason && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.REMOVE_ADS));
        grid.repositionNow = true;
    }

    void ShowOffer() => NoAdsPopup.Show(NoAdsPopup.SourceContext.SettingsWindow, Priority);
}
