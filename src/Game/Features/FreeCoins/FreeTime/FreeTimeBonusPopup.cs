namespace Brightwin;

/// <summary>Tells of free time, with a face each for a run that waits, one that is to be earned, and the total of one that is over.</summary>
public sealed class FreeTimeBonusPopup : FrameSkipper, HasSample
{
    const int SecondsOfMinute = 60;

    public SceneObject readyGroup, lockedGroup, collectGroup, closeButton;
    public Label descText_ready;
    public Label spinsRemainingText, timeRemainingText, descText_locked;
    public Label prizeAmountText, collectDescriptionText;

    FreeTimeState shown;

    static FreeTimeBonusManager Manager => FreeTimeBonusManager.Instance!;

    static FreeTimeBonusEconomy Rules => FreeTimeBonusEconomy.Current;

    public static void Show(int priority = WindowAttributes.DefaultPriorityIndex) => ConnectionlessPopupManager.EnableWindow<FreeTimeBonusPopup>(priority);

    public void FillWithSample() => (Manager.Mode.currentState, Manager.Mode.currentFreeWinnings) = (FreeTimeState.COLLECT, 6_237_500);

    protected override void OnEnable()
    {
        var state = shown = FreeTimeBonusManager.GetCurrentState();
        readyGroup.SetActive(state is FreeTimeState.READY or FreeTimeState.READY_RUNNING);
        lockedGroup.SetActive(state == FreeTimeState.READY_LOCKED);
        collectGroup.SetActive(state == FreeTimeState.COLLECT);
        closeButton.SetActive(state != FreeTimeState.COLLECT);

        if (state == FreeTimeState.READY_RUNNING) descText_ready.text = Localization.Format("freetime_info_running", Manager.Mode.TimeLeft);
        else if (state == FreeTimeState.READY) descText_ready.text = Localization.Format("freetime_info_unlocked", Manager.Mode.grant?.Seconds ?? Rules.FreeTimeSeconds);
        else if (lockedGroup.ActiveSelf) ShowLocked();
        else if (collectGroup.ActiveSelf) ShowTotal();
        else
        {
            Log.Warn("Tried to show FreeTimeBonusPopup during a bad state: " + state);
            Object.SetActive(false);
        }
    }

    protected override void UpdateLogic()
    {
        if (lockedGroup.ActiveSelf) timeRemainingText.text = Manager.GetRetriggerTimeRemaining;
        // the time to earn a run is over, or the server has switched free time off; a total stays until it is collected
        if (!collectGroup.ActiveSelf && !FreeTimeBonusManager.IsAvailableCanBeShownAndReady) Object.SetActive(false);
        // the spin behind the window has earned the next run
        else if (lockedGroup.ActiveSelf && FreeTimeBonusManager.GetCurrentState() != shown) OnEnable();
    }

    void ShowLocked()
    {
        var needed = Manager.currentRetriggerSpinsReq;
        var leastBet = MetricSystem.Abbreviate(Rules.RetriggerMinBet, maxValueWithoutAbbr: 1000);
        spinsRemainingText.text = $"{Manager.Mode.retriggerSpinsCount:#,##0}/{needed:#,##0}";
        descText_locked.text = Localization.Format("freetime_info_locked", $"{needed:#,##0}", $"{Rules.RetriggerTimeSeconds / SecondsOfMinute:#,##0}", leastBet);
        UpdateLogic();
    }

    void ShowTotal()
    {
        prizeAmountText.ShowAmount(Manager.Mode.currentFreeWinnings);
        collectDescriptionText.text = Manager.IsAdventureMode ? "" : Localization.Format("freetime_info_collect", Manager.currentRetriggerSpinsReq);
    }

    void OnCollectButtonClicked()
    {
        Manager.SetRetriggerExpireTime();
        Object.SetActive(false);
    }
}
