namespace Brightwin;

/// <summary>
/// The store's VIP line: what the package that the player has selected would make of his standing, or what the first of those
/// that stand side by side would bring him. With none it shows him as he is.
/// </summary>
public sealed class VipBarDisplayPreview : Component
{
    Color vipLevelLabelColor, vipProgressLabelColor;

    public VIPBarDisplay barDisplay;
    public Slider previewProgressSlider;
    public Label additionalPointsLabel, VipBonusLabel;
    public Color textPreviewColor;

    protected override void OnCreate()
    {
        (vipLevelLabelColor, vipProgressLabelColor) = (barDisplay.vipLevel.color, barDisplay.vipProgressLabel.color);
        NotificationCenter.Observe(this, VipPreviewer.UpdateVipPreview, News.UpdatePlayerVIPBar, ServerHandler.ONSERVERIMPORTRESPONDED);
    }

    protected override void OnEnable() => Show();

    void UpdateVipPreview() => Show();

    void UpdatePlayerVIPBar() => Show();

    void OnServerImportResponded() => Show();

    void Show()
    {
        if (!Running) return;

        ResetBar();
        if (VipPreviewer.LastSelectedPack is { } selected) PreviewOne(selected);
        else if (!StoreRootOnDemand.UseOldStore && VipPreviewer.AllPacks is [var first, ..]) PreviewAll(first);
    }

    void ResetBar()
    {
        barDisplay.ShowPoints(VipHandler.TotalPlayerPoints);
        barDisplay.vipLevel.color = vipLevelLabelColor;
        barDisplay.vipProgressLabel.color = vipProgressLabelColor;
        barDisplay.progressSlider.Object.SetActive(true);
        previewProgressSlider.Object.SetActive(false);
        additionalPointsLabel.text = "";
        VipBonusLabel.text = BonusText(VipHandler.GetVIPLevel());
    }

    /// <summary>The whole bar shows the player after the purchase.</summary>
    void PreviewOne(PurchaseModel package)
    {
        var after = VipProgress.Of(ShowGain(package));
        barDisplay.SetVipLevel(after.Level);
        barDisplay.progressSlider.Object.SetActive(after.Level == VipHandler.EarnedLevel);
        previewProgressSlider.Object.SetActive(true);
        previewProgressSlider.value = after.Share;
        VipBonusLabel.text = BonusText(VipHandler.GetVIPLevelBoosted(after.Level));
    }

    /// <summary>Medal and bar stay those of the player, beside the level that he has at present.</summary>
    void PreviewAll(PurchaseModel first)
    {
        barDisplay.vipLevel.text = VipTexts.Level(VipHandler.GetVIPLevel());
        ShowGain(first);
    }

    /// <summary>Shows how many points a package adds, their new total and whether they gain a level, and answers with the total.</summary>
    int ShowGain(PurchaseModel package)
    {
        var points = VipHandler.HypothesizeTotalVIPPointsFromPurchase(package.SalePrice);
        var gainsLevel = VipProgress.Of(points).Level > VipHandler.EarnedLevel;
        additionalPointsLabel.text = VipTexts.Gain(points - VipHandler.TotalPlayerPoints);
        barDisplay.vipProgressLabel.text = $"{points}";
        barDisplay.vipProgressLabel.color = textPreviewColor;
        barDisplay.vipLevel.color = gainsLevel ? textPreviewColor : vipLevelLabelColor;
        barDisplay.vipLevelUpGlow?.SetActive(gainsLevel);
        return points;
    }

    static string BonusText(int level)
    {
        var key = VipHandler.IsFirstQualifyingPurchase ? "Vip_Bonus_Percent_On_First_Purchase"
            : VipHandler.IsStatusBoostLTOActive && !VipPurchases.IsNonBuyerWithReminderSale ? "Vip_Bonus_Percent_Boosted_Upper"
            : "Vip_Bonus_Percent_On_All_Purchases_Upper";
        return Localization.Format(key, MathF.Round(100 * VipHandler.GetPurchasePercentByLevel(level)));
    }

    void OnVipStatusAreaClicked() => StoreViewUI.GetInstance().ShowVipWindow(withVIPTiers: false);

    void OnHelpClicked() => StoreViewUI.GetInstance().ShowVipWindow(withVIPTiers: true);
}
