namespace Brightwin;

/// <summary>The store's VIP line: the player's standing and bonus, or what the package that he looks at would make of them.</summary>
public sealed class VipBarDisplayPreview : Component
{
    PurchaseModel? previewed;
    Color vipLevelLabelColor, vipProgressLabelColor;

    public VIPBarDisplay barDisplay;
    public Slider previewProgressSlider;
    public Label additionalPointsLabel, VipBonusLabel;
    public Color textPreviewColor;

    /// <param name="package">Null for the player as he stands.</param>
    public void Preview(PurchaseModel? package)
    {
        previewed = package;
        if (Running) Show();
    }

    protected override void OnCreate()
    {
        (vipLevelLabelColor, vipProgressLabelColor) = (barDisplay.vipLevel.color, barDisplay.vipProgressLabel.color);
        NotificationCenter.Observe(this, "UpdatePlayerVIPBar", ServerHandler.ONSERVERIMPORTRESPONDED);
    }

    protected override void OnEnable() => Show();

    void UpdatePlayerVIPBar() => Preview(previewed);

    void OnServerImportResponded() => Preview(previewed);

    void Show()
    {
        var points = previewed is null ? VipHandler.TotalPlayerPoints : VipHandler.HypothesizeTotalVIPPointsFromPurchase(previewed.SalePrice);
        var after = VipProgress.Of(points);
        var gainsLevel = after.Level > VipHandler.EarnedLevel;

        barDisplay.ShowPoints(VipHandler.TotalPlayerPoints);
        barDisplay.SetVipLevel(after.Level);
        barDisplay.vipLevel.color = gainsLevel ? textPreviewColor : vipLevelLabelColor;
        barDisplay.vipLevelUpGlow?.SetActive(gainsLevel);
        barDisplay.vipProgressLabel.text = VipTexts.Progress(after);
        barDisplay.vipProgressLabel.color = previewed is null ? vipProgressLabelColor : textPreviewColor;
        barDisplay.progressSlider.Object.SetActive(!gainsLevel);
        previewProgressSlider.Object.SetActive(previewed is not null);
        previewProgressSlider.value = after.Share;
        additionalPointsLabel.text = previewed is null ? "" : VipTexts.Gain(points - VipHandler.TotalPlayerPoints);
        VipBonusLabel.text = BonusText(VipHandler.GetVIPLevelBoosted(after.Level));
    }

    static string BonusText(int level)
    {
        var key = VipHandler.IsFirstQualifyingPurchase ? "Vip_Bonus_Percent_On_First_Purchase"
            : VipHandler.IsStatusBoostLTOActive ? "Vip_Bonus_Percent_Boosted_Upper"
            : "Vip_Bonus_Percent_On_All_Purchases_Upper";
        return VipTexts.Fill(key, MathF.Round(100 * VipHandler.GetPurchasePercentByLevel(level)));
    }

    void OnVipStatusAreaClicked() => StoreViewUI.GetInstance().ShowVipWindow(withVIPTiers: false);

    void OnHelpClicked() => StoreViewUI.GetInstance().ShowVipWindow(withVIPTiers: true);
}
