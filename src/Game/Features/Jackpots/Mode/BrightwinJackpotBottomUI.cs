namespace Brightwin;

/// <summary>In the jackpot mode it shows the held spins and the way to more, in place of all that belongs to a bet.</summary>
public sealed class BrightwinJackpotBottomUI : Component
{
    public SceneObject bar;

    /// <summary>What has no use in the mode.</summary>
    public SceneObject[] replaced = [];

    public Label spinsLabel, moreSpinsLabel;
    public SceneObject MAXLabel, cappedLabel;
    public Button GetMoreSpinBtn;

    int shownSpins = -1;

    static BrightwinJackpotManager Mode => BrightwinJackpotManager.Instance!;

    public void GetMoreSpins()
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        Mode.OfferVideo();
    }

    public void ShowPrizes()
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        ConnectionlessPopupManager.EnableWindow("BrightwinJackpotPaytable");
    }

    protected override void OnCreate()
    {
        Enabled = BrightwinJackpotManager.IsPlayed;
        bar.SetActive(Enabled);
        if (!Enabled) return;
        foreach (var control in replaced) control.SetActive(false);
    }

    protected override void OnStart() => moreSpinsLabel.text = string.Format(Localization.Localize("jackpot_mode_more_spins"), Mode.SpinsPerVideo);

    protected override void OnUpdate()
    {
        if (shownSpins != App.Player.AdsSpins) spinsLabel.text = string.Format(Localization.Localize("spins_colon_upper"), shownSpins = App.Player.AdsSpins);
        MAXLabel.SetActive(Mode.ShowMAXOnSipinBtn);
        cappedLabel.SetActive(Mode.CappedToday && !Mode.ShowMAXOnSipinBtn);
        GetMoreSpinBtn.Object.SetActive(Mode.CanEarnMoreSpins);
        GetMoreSpinBtn.interactable = BonusVideoController.VideoReady;
    }
}
