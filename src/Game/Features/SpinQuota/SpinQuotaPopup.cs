/*
 * Shows how far the running quota has come or, once it is met, the reward with a button to collect
 * it; a tile among the machines shows the same progress and opens this window. Both read their
 * figures from SpinQuotaEventHandler whenever UpdateLogic runs, and the window needs that handler
 * to exist. Collecting shuts the button, pays through the handler and plays the coins, whose end
 * closes the window.
 */
using System.Collections;
using System.Globalization;

namespace Brightwin;

/// <summary>Explains the Spin Quota, or pays it.</summary>
public sealed class SpinQuotaPopup : FrameSkipper, HasSample, HasEnd
{
    const float SecondsForBank = 0.5f;

    public SceneObject activeEventPopup, eventCollectPopup;
    public Button collectButton;
    public Slider barFill;
    public Label timeRemainingText, eventProgress, eventDesc, spinsCompletedText, rewardValueText;

    (int Spins, int Needed, decimal Reward, DateTime End) shown;

    /// <summary>What is won can still be collected.</summary>
    public bool IsOver => !Quota.IsAvailable && !(Running && eventCollectPopup.ActiveSelf);

    /// <summary>
    /// The button doubles as the flag: Collect shuts it, and only OnEnable opens it again.
    /// </summary>
    bool isCollecting => !collectButton.interactable;

    static SpinQuotaEventHandler Quota => SpinQuotaEventHandler.Instance!;

    public void FillWithSample()
    {
        const string quota = """{"req_spins":300,"rew":0.1}""";
        // Both buckets get the same quota, as Initialize looks it up by the player's own. The
        // spaces keep the closing braces of the JSON apart from those of the inserted value.
        var data = $$"""{"economy":{"android":{"A":{{quota}},"B":{{quota}} } } }""";
        Quota.Initialize(new() { timeEnd = DateTimeCheat.UtcNow.Date.AddDays(3), eventDataJson = data });
        Quota.spinProgress = 184;
    }

    protected override void OnEnable()
    {
        (collectButton.interactable, shown) = (true, default);
        SpinQuotaEventHandler.NoteSeen();
        // Fills the window at once: the cleared shown differs from the real figures, and the
        // opened button lets PopulateUI run.
        UpdateLogic();
    }

    protected override void OnDisable()
    {
        if (isCollecting && !Quitting.HasBegun) CoinsEffects.Instance.HideBank();
    }

    protected override void UpdateLogic()
    {
        timeRemainingText.text = Quota.TimeLeftText;
        // a spin may end behind the window, and the server may change its promise
        var now = (Quota.spinProgress, Quota.spinReq, Quota.reward, Quota.spinQuotaEvent!.timeEnd);
        // Nothing is redrawn while collecting. Payment sets the uncollected reward to 0, so a
        // redraw would swap the collect page for the progress page under the flying coins.
        if (shown != now && !isCollecting) PopulateUI((shown = now).End.ToLocalTime());
    }

    void PopulateUI(DateTime end)
    {
        eventCollectPopup.SetActive(Quota.ReadyToCollect);
        activeEventPopup.SetActive(!Quota.ReadyToCollect);
        var reward = Quota.reward.InFull();
        // The day's English name serves as the key for its translation, while the hour keeps one
        // form in each language: 18:30 becomes "6:30 PM".
        var (day, hour) = (Localization.Localize(end.DayOfWeek.ToString()), end.ToString("h:mm tt", CultureInfo.InvariantCulture));
        barFill.value = Quota.ProgressShare;
        eventProgress.text = Quota.ProgressText;
        eventDesc.text = Localization.Format("spin_quota_event_info_text", Quota.spinReq, day, hour, reward);
        spinsCompletedText.text = Localization.Format("spin_quota_completed_spins", Quota.spinReq);
        rewardValueText.text = reward;
    }

    void OnCollectClick() => StartRoutine(Collect());

    IEnumerator Collect()
    {
        collectButton.interactable = false;
        CoinsEffects.Instance.ShowBank();
        yield return Wait.Seconds(SecondsForBank);
        SpinQuotaEventHandler.CollectReward();
        CoinsEffects.Instance.PlayEffect(rewardValueText.Object, null, hideBank: true, finished: CloseAfterCoins);
    }

    void CloseAfterCoins()
    {
        // If the window was closed and opened again meanwhile, OnEnable has ended the collecting,
        // and late coins must not close it.
        if (this != null && isCollecting) Object.SetActive(false);
    }
}

/// <summary>The Spin Quota's tile among the machines; it leaves with the reward or the event.</summary>
public sealed class SpinQuotaMachineButton : FrameSkipper
{
    public Label timeRemainingText, eventProgressText;
    public Slider bar;

    protected override void UpdateLogic()
    {
        // The tile removes itself, then has the slider refreshed; the return keeps the lines below
        // from using a missing handler.
        if (SpinQuotaEventHandler.Instance is not { IsOpen: true } quota)
        {
            Object.Destroy();
            MachineButtonSliderController.Instance?.RefreshSlider();
            return;
        }

        timeRemainingText.text = quota.TimeLeftText;
        eventProgressText.text = quota.ProgressText;
        bar.value = quota.ProgressShare;
    }

    void onButtonClick() => SpinQuotaEventHandler.ShowWindow();
}
