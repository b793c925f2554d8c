namespace Brightwin;

/// <summary>What a purchase brings besides its credits.</summary>
public enum Benefits { VIP_POINTS, CASH_BACK, SCRATCH_CARD, VAULT_CONTRIBUTION, REBUY_BONUS, THREE_HOUR_POWER }

/// <summary>Whose purchases a list of benefits is about; the names are keys of texts.</summary>
public enum TitleLoc { store_upper, vault_upper, offer_upper }

/// <summary>Lists the benefits of a purchase, in up to two rows.</summary>
public sealed class BenefitsWindow : Component
{
    internal static readonly QuestionTable<Benefits> missing = new("purchases lack a benefit");

    public Benefits[] BenefitsToShow = [];
    public Template<BenefitDisplay> tile;
    public UIGrid rows, gridTop, gridBottom;
    public Label titleLabel;
    public TitleLoc titleType;

    TitleLoc? shownTitle;

    /// <summary>Says for this time whose purchases are meant; the store's again afterwards.</summary>
    public BenefitsWindow TitledFor(TitleLoc purchases)
    {
        shownTitle = purchases;
        OnLocalize();
        return this;
    }

    /// <summary>Runs once, when the player next closes the window.</summary>
    public Action? onCloseAction { get; set; }

    protected override void OnCreate()
    {
        BenefitsToShow = [.. BenefitsToShow.Where(benefit => !missing.IsTrueOf(benefit))];
        for (var i = 0; i < BenefitsToShow.Length; i++) tile.Copy((i < gridTop.maxPerLine ? gridTop : gridBottom).Object).Display(BenefitsToShow[i]);
        gridBottom.Object.SetActive(BenefitsToShow.Length > gridTop.maxPerLine);
        foreach (var grid in new[] { gridTop, gridBottom, rows }) grid.Reposition();
    }

    protected override void OnEnable() => OnLocalize();

    protected override void OnDisable() => (onCloseAction, shownTitle) = (null, null);

    void OnLocalize() => titleLabel.text = Localization.Format("benefits_feature_title", Localization.Localize($"{shownTitle ?? titleType}"));

    void OnCloseButtonClicked()
    {
        var then = onCloseAction;
        Object.SetActive(false);
        then?.Invoke();
    }
}

/// <summary>One benefit: its picture and a sentence.</summary>
public sealed class BenefitDisplay : FrameSkipper
{
    static readonly IReadOnlyList<string> keys =
    [
        "benefits_vip_points", "benefits_cash_back", "benefits_scratch_card", "benefits_vault_contribution", "benefits_rebuy_bonus", "benefits_3hr_power",
    ];

    /// <summary>The sprite of each benefit, in their order.</summary>
    public string[] graphics = [];

    public Sprite graphic;
    public Label explanationLabel;

    Benefits currentBenefits;

    public void Display(Benefits benefit)
    {
        currentBenefits = benefit;
        graphic.sprite = graphics[(int)benefit];
        OnLocalize();
    }

    protected override void OnEnable() => OnLocalize();

    // a boost of the VIP level may begin or end over it
    protected override void UpdateLogic() => OnLocalize();

    void OnLocalize()
    {
        var isToCome = currentBenefits == Benefits.CASH_BACK && VipHandler.BenefitsOf().cashback_pct == 0;
        explanationLabel.text = Localization.Format(isToCome ? "benefits_cash_back_to_come" : keys[(int)currentBenefits], ScratchCardHandler.LowestPrice, RebuyBonusHandler.Hours);
    }
}
