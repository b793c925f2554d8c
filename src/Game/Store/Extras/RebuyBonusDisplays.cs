namespace Brightwin;

/// <summary>Shows the rebuy bonus and its time for as long as it can be had.</summary>
public sealed class RebuyBonusTimer : FrameSkipper
{
    public SceneObject shownWhileOpen;
    public Label timerLabel, percentLabel;

    protected override void OnCreate() => percentLabel.text = $"+{RebuyBonusHandler.Percent}%";

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        timerLabel.text = RebuyBonusHandler.TimerText;
        shownWhileOpen.SetActive(RebuyBonusHandler.IsOpen);
    }
}

/// <summary>The rebuy bonus in the lobby's top menu.</summary>
public sealed class RebuyBonusButton : TimedTopMenuButton
{
    public Label timerLabel;

    /// <summary>Takes the button's place while that is hidden.</summary>
    public SceneObject? BenefitsButton;

    protected override void UpdateLogic()
    {
        var isOpen = RebuyBonusHandler.IsOpen;
        if (BenefitsButton != null) BenefitsButton.SetActive(!isOpen);
        SetActiveStateAndHanldeGrid(isOpen);
        if (isOpen) timerLabel.text = RebuyBonusHandler.TimerText;
    }
}

/// <summary>Explains the rebuy bonus, and sells a few packages with it.</summary>
public sealed class RebuyBonusWindow : Component, HasSample, HasEnd
{
    public Label descLabel;
    public ScaledUpsell upsell;
    public PurchasePointTracker toStore;

    public bool IsOver => !RebuyBonusHandler.IsOpen;

    public void FillWithSample() => (App.Player.NumPurchase, App.Player.last_purchase) = (1, DateTimeCheat.UtcNow.AddMinutes(-100));

    protected override void OnCreate() => upsell.PurchaseClicked = () => Object.SetActive(false);

    protected override void OnEnable()
    {
        upsell.point = toStore.currentPoint = StoreViewUI.IsOpen ? TrackerPurchasePoints.Rebuy_Bonus_Store_Button : TrackerPurchasePoints.Rebuy_Bonus_Main_Button;
        descLabel.text = Localization.Format("rebuy_info", RebuyBonusHandler.Hours, RebuyBonusHandler.Percent);
    }
}
