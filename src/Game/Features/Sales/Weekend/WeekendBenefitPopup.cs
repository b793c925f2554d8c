namespace Brightwin;

/// <summary>Tells of the weekend's benefit and counts it down. Each benefit has a sprite and texts named after it.</summary>
public sealed class WeekendBenefitPopup : FrameSkipper, HasSample, HasEnd
{
    public Headline title;
    public Sprite iconSprite;
    public Label descriptionLabel, timerLabel;

    /// <summary>The status boost lists what the lifted level grants and leads to the store; the other benefits need only be read.</summary>
    public SceneObject statusBoostGroup, plainGroup;
    public VipBenefitsDisplay benefits;

    DateTime? endOfSample;

    /// <summary>The server may end the weekend early.</summary>
    public bool IsOver => TimeLeft <= TimeSpan.Zero;

    TimeSpan TimeLeft => WeekendBenefitController.Active is null ? endOfSample - DateTimeCheat.UtcNow ?? default : WeekendBenefitController.Instance!.GetTimeLeft();

    public static string NameOf(BenefitType benefit) => $"weekend_{benefit}";

    public void FillWithSample()
    {
        const int hoursLeft = 51;

        endOfSample = DateTimeCheat.UtcNow.AddHours(hoursLeft);
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost);
    }

    protected override void OnEnable()
    {
        WeekendBenefitController.Instance?.shownThisSession = true;
        UpdateLogic();
    }

    // the server may change what the weekend brings
    protected override void UpdateLogic()
    {
        var benefit = WeekendBenefitController.Active ?? BenefitType.StatusBoost;
        var name = NameOf(benefit);
        title.Show(Localization.Localize(name), title.face);
        iconSprite.sprite = name;
        descriptionLabel.text = Localization.Localize(name + "_detail");
        statusBoostGroup.SetActive(benefit == BenefitType.StatusBoost);
        plainGroup.SetActive(benefit != BenefitType.StatusBoost);
        benefits.Show(VipHandler.GetVIPLevel());
        timerLabel.text = TimeTool.FormatDayClock(TimeLeft);
    }

    void OnStatusBoostCloseButtonClicked()
    {
        if (VipHandler.IsStatusBoostLTOActive) ConnectionlessPopupManager.EnableWindow<VipStatusBoostWindow>(priority: 1);
        Object.SetActive(false);
    }

    void OnStoreButtonClicked()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.VIP_Status_Boost;
        StoreController.ShowBuyWindow();
        Object.SetActive(false);
    }
}

/// <summary>Stands in the lobby's top menu while the weekend's benefit is on.</summary>
public sealed class WeekendBenefitLobbyButton : TimedTopMenuButton
{
    public FeatureButtonFace face;

    protected override void OnCreate() => NotificationCenter.Observe(this, WeekendBenefitController.Notification_OnWeekendBenefitDataReceived);

    void OnWeekendBenefitDataReceived() => UpdateLogic();

    protected override void UpdateLogic()
    {
        SetActiveStateAndHanldeGrid(WeekendBenefitController.Active is not null);
        if (WeekendBenefitController.Active is not { } benefit) return;
        face.medal.sprite = WeekendBenefitPopup.NameOf(benefit);
        face.caption?.text = TimeTool.FormatTimeRemainingFlexible(WeekendBenefitController.Instance!.GetTimeLeft());
    }

    void ShowPopup() => ConnectionlessPopupManager.EnableWindow<WeekendBenefitPopup>();
}
