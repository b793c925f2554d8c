using System.Collections;

namespace Brightwin;

/// <summary>The table of all VIP levels in a window of its own.</summary>
public sealed class VipHelpWindow : Component;

/// <summary>Fills a pooled list with all VIP levels, anew when the player's own has changed.</summary>
public sealed class VIPLevelsView : FrameSkipper
{
    const float RowsInView = 6, RowsAbove = 2;

    public DynamicGrid DGrid;
    public ScrollPanel scroll;

    int ownLevel;

    protected override void OnEnable()
    {
        Fill();
        StartRoutine(ShowOwnLevel());
    }

    protected override void UpdateLogic()
    {
        if (ownLevel != VipHandler.EarnedLevel) Fill();
    }

    void Fill()
    {
        ownLevel = VipHandler.EarnedLevel;
        DGrid.Renew(Enumerable.Range(1, VipEconomy.Levels.Count).Select(static level => new VipHelpLevelInfo { VipLevel = level }).ToList());
    }

    // the rows have their places only in the next frame
    IEnumerator ShowOwnLevel()
    {
        yield return null;
        scroll.SetDragAmount(0, Math.Clamp((VipHandler.EarnedLevel - 1 - RowsAbove) / (VipEconomy.Levels.Count - RowsInView), 0, 1));
    }
}

/// <summary>One level in that list.</summary>
public sealed class VipHelpLevelInfo : IProfileCellData
{
    public int VipLevel { get; set; }

    public int cellType => 1;

    public void LoadData(JsonDictionary data) => VipLevel = data.getInt("vip_level");
}

/// <summary>The row of a level; that of the player stands out.</summary>
public sealed class VIPLevelsGridItem : DynamicGridObject
{
    const float TierLight = 0.45f;

    public Sprite plate, tierLight;
    public VipTiersSprite medal;
    public VipTiersTextMeshPro VIPStatusLabel;
    public Label VIPLevelLabel, PointsLabel, PurchaseBonusLabel, LoginBonusLabel, VIPPointBonusLabel, CashBackBonusLabel;

    public override void UpdateInfo(IProfileCellData data)
    {
        var level = ((VipHelpLevelInfo)data).VipLevel;
        var row = VipHandler.BenefitsOf(level);
        plate.sprite = level == VipHandler.EarnedLevel ? "club_row_own" : "list_row";
        VIPLevelLabel.ShowAmount(level, "0");
        var tier = VipTiers.GetTierNameFromVipLevel(level);
        VIPStatusLabel.UpdateText(tier);
        medal.UpdateSprite(tier);
        tierLight.color = VIPStatusLabel.colors[(int)tier];
        tierLight.alpha = TierLight;
        if (row.req_points < 0) PointsLabel.text = Localization.Localize("vip_by_boost_only");
        else PointsLabel.ShowAmount(row.req_points);
        PurchaseBonusLabel.ShowAmount(row.purchase_pct, "0", "+", "%");
        LoginBonusLabel.ShowAmount(row.login_pct, "0", "+", "%");
        VIPPointBonusLabel.ShowAmount(row.vip_pct, "0", "+", "%");
        CashBackBonusLabel.ShowAmount(row.cashback_pct, "0.#", "", "%");
    }
}
