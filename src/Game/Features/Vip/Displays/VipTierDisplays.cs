using static Brightwin.VipTiers;

namespace Brightwin;

/// <summary>Lets its sprite show the medal of a tier.</summary>
public sealed class VipTiersSprite : FrameSkipper
{
    public bool AutoUpdateForPlayer;
    public bool ignoreStatusBoost = true;

    public static string NameOf(TierName tier) => "text_" + tier;

    public void UpdateSprite(TierName tier) => Get<Sprite>()!.sprite = NameOf(tier);

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        if (AutoUpdateForPlayer) UpdateSprite(GetTierNameFromVipLevel(VipHandler.GetVIPLevel(ignoreLTOs: ignoreStatusBoost)));
    }
}

/// <summary>Lets its label show the name of a tier, in the tier's colour. That of the player goes by his boosted level.</summary>
public sealed class VipTiersTextMeshPro : FrameSkipper
{
    public bool AutoUpdateForPlayer;

    /// <summary>One for each tier.</summary>
    public Color[] colors = [];

    public void UpdateText(TierName tier)
    {
        var label = Get<Label>()!;
        label.text = tier.ToString().ToUpperInvariant();
        label.color = colors[(int)tier];
    }

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        if (AutoUpdateForPlayer) UpdateText(GetTierNameFromVipLevel(VipHandler.GetVIPLevel()));
    }
}

/// <summary>Lets its label show the level that the player has earned.</summary>
public sealed class VIPSimpleDisplay : FrameSkipper
{
    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic() => Get<Label>()!.text = VipTexts.Level(VipHandler.EarnedLevel);
}

/// <summary>A tier with the level at which it starts.</summary>
public sealed class VipTiersPlate : Component
{
    public TierName tierName;
    public Label VIPLevelLabel;

    protected override void OnEnable() => VIPLevelLabel.text = VipTexts.Level(FirstLevelOf(tierName));
}

/// <summary>The medal of a level's tier; under a status boost that of the next tier stands beside it.</summary>
public sealed class VipTierStatusDisplayControl : FrameSkipper
{
    int level;
    bool belongsToPlayer = true;

    public SceneObject NormalStatusEnableObject, BoostedStatusEnableObject;
    public VipTiersSprite NormalStatusTierSprite, BoostedStatusNormalTierSprite, BoostedStatusBoostedTierSprite;

    /// <param name="isMe">The boost lifts nobody else.</param>
    public void DetermineAndUpdate(int earnedLevel, bool isMe = true)
    {
        (level, belongsToPlayer) = (earnedLevel, isMe);
        UpdateLogic();
    }

    // a boost may begin or end meanwhile
    protected override void UpdateLogic()
    {
        var isBoosted = belongsToPlayer && VipHandler.IsStatusBoostLTOActive;
        NormalStatusEnableObject.SetActive(!isBoosted);
        BoostedStatusEnableObject.SetActive(isBoosted);
        NormalStatusTierSprite.UpdateSprite(GetTierNameFromVipLevel(level));
        BoostedStatusNormalTierSprite.UpdateSprite(GetTierNameFromVipLevel(level));
        BoostedStatusBoostedTierSprite.UpdateSprite(GetNextHighestTierName(level));
    }
}

/// <summary>The benefits of a level, each in a sentence.</summary>
public sealed class VipBenefitsDisplay : Component
{
    public Label purchaseBonusLabel, loginBonusLabel, vipPointsBonusLabel, cashBackBonusLabel;
    public string purchaseKey = "vipBenefits_coin_upper";

    public void Show(int level)
    {
        var benefits = VipHandler.BenefitsOf(level);
        purchaseBonusLabel.text = Localization.Format(purchaseKey, benefits.purchase_pct);
        loginBonusLabel.text = Localization.Format("plus_vip_login_bonus_upper", benefits.login_pct);
        vipPointsBonusLabel.text = Localization.Format("plus_vip_points_bonus_upper", benefits.vip_pct);
        cashBackBonusLabel.text = Localization.Format("vipBenefits_cashback_upper", benefits.cashback_pct);
    }
}
