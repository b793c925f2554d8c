namespace Brightwin;

/// <summary>In the jackpot mode it shows the way to more spins, in place of all that belongs to a bet. The spin button has the held ones.</summary>
public sealed class BrightwinJackpotBottomUI : Component
{
    public SceneObject bar;

    /// <summary>What has no use in the mode.</summary>
    public SceneObject[] replaced = [];

    public Label moreSpinsLabel;
    public SceneObject MAXLabel, cappedLabel;
    public Button GetMoreSpinBtn;

    int offeredSpins;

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

    protected override void OnUpdate()
    {
        MAXLabel.SetActive(Mode.ShowMAXOnSipinBtn);
        cappedLabel.SetActive(Mode.CappedToday);
        GetMoreSpinBtn.Object.SetActive(Mode.CanEarnMoreSpins);
        GetMoreSpinBtn.interactable = BonusVideoController.VideoReady;
        if (Mode.CanEarnMoreSpins && offeredSpins != Mode.SpinsOfNextVideo)
            moreSpinsLabel.text = WatchVideoSpinsPopup.TextOf(offeredSpins = Mode.SpinsOfNextVideo);
    }
}
