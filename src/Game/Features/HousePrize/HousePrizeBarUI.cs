namespace Brightwin;

/// <summary>The house prize beside the reels: level, goal, the way there and the spins left. A tap opens its popup.</summary>
public sealed class HousePrizeBarUI : FrameSkipper
{
    const float SLIDER_UPDATE_TIME = 3, LongestRun = 1.5f, ShinesFrom = 0.8f;

    public SceneObject mainUI, progressBarGroup, shineEffect, glowEffect;
    public ParticleSystem sparkleEffect;
    public Slider progressSlider;
    public Label goalLabel, levelLabel, spinsLeftLabel;
    public List<SceneObject> inPlayShownObjects = [], masterShownObjects = [];
    public HousePrizePopup housePrizePopup;

    bool isRunning, lockPopup;

    /// <summary>Where the bar goes once the win that fills it has been told, and no window covers it.</summary>
    float? comesTo;

    /// <summary>The prize of a level comes when its bar has been seen to fill.</summary>
    public bool IsFilling => Running && (comesTo is not null || this.IsTweening());

    public void ShowPopup(bool show)
    {
        housePrizePopup.Object.SetActive(show && mainUI.ActiveSelf);
        ToggleProgressBarGroup();
    }

    /// <summary>Shows a ladder that begins anew. The bar doesn't run down: the master's crown would stand over it meanwhile.</summary>
    public void ShowAnew()
    {
        this.StopTweens();
        (isRunning, comesTo) = (false, null);
        ShowPopup(false);
        UpdateHousePrizeUI();
    }

    /// <summary>Locked, a tap doesn't open the popup. The next state of the machine decides anew.</summary>
    public void LockPopup(bool state) => lockPopup = state;

    protected override void OnStart()
    {
        HousePrizeManager.Instance?.Progressed += TweenProgressBar;
        NotificationCenter.Observe(this, News.OnDisplayUIElement, News.OnSlotMachineStateChanged, "ToggleProgressBarGroup",
            News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_Postspin, News.OnSlotsEngine_SpinEnded);
    }

    protected override void UpdateLogic()
    {
        var isNew = !mainUI.ActiveSelf;
        PlayerScore.ShowOpened(mainUI, HousePrizeManager.IsFeatureAvailable);
        if (!mainUI.ActiveSelf) ShowPopup(false);
        else if (isNew || !isRunning) UpdateHousePrizeUI();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (comesTo is { } value && !WinTelling.IsOn && AbstractWindowsManager.Instance is not { IsEmpty: false }) Run(value);
    }

    void UpdateHousePrizeUI()
    {
        goalLabel.text = "$" + MetricSystem.Abbreviate(HousePrizeManager.WinningsGoal, maxValueWithoutAbbr: 1000).ToUpperInvariant();
        levelLabel.ShowAmount(HousePrizeManager.PlayerLevel, "0");
        glowEffect.SetActive(HousePrizeRecord.Current.rewardsThisSession > 0);
        foreach (var shown in inPlayShownObjects) shown.SetActive(!HousePrizeManager.IsMaxLevel);
        foreach (var shown in masterShownObjects) shown.SetActive(HousePrizeManager.IsMaxLevel);
        SetSlider(HousePrizeManager.CurrentProgress);
        SetSpinsCount();
        ToggleProgressBarGroup();
    }

    /// <summary>A master's bar is full for good, and shows only beside the popup.</summary>
    void ToggleProgressBarGroup() => progressBarGroup.SetActive(!HousePrizeManager.IsMaxLevel || housePrizePopup.Object.ActiveSelf);

    void SetSpinsCount() => spinsLeftLabel.text = $"{HousePrizeRecord.Current.spinsLeft}/{HousePrizeRecord.FEATURE_SPIN_COUNT}";

    void SetSlider(float value)
    {
        progressSlider.value = value;
        shineEffect.SetActive(value >= ShinesFrom);
        shineEffect.LocalScale = new(value, 1, 1);
    }

    void TweenProgressBar(float toValue)
    {
        SetSpinsCount();
        this.CompleteTweens();
        (isRunning, comesTo) = (true, toValue);
    }

    /// <summary>A completed level is seen full before the next one's empty bar.</summary>
    void Run(float toValue)
    {
        comesTo = null;
        var seconds = Math.Min(SLIDER_UPDATE_TIME * Math.Abs(toValue - progressSlider.value), LongestRun);
        Tweens.Value(progressSlider.value, toValue, seconds, SetSlider).Ease(Ease.Linear).For(this).Then(OnTweenFinish);
    }

    void OnTweenFinish()
    {
        isRunning = false;
        if (progressSlider.value >= 1) sparkleEffect.Play();
        UpdateHousePrizeUI();
    }

    void onSideBarClicked()
    {
        if (lockPopup) return;
        // the next spin would close it
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        ShowPopup(!housePrizePopup.Object.ActiveSelf);
    }

    /// <summary>Spins that are won already are played first.</summary>
    void OnSlotMachineStateChanged() => LockPopup(SlotMachine.Current.HasWonSpins);

    void OnDisplayUIElement() => ShowPopup(false);

    /// <summary>The popup lies over the reels, which the space bar can start behind it.</summary>
    void OnSlotsEngine_SpinStarted() => ShowPopup(false);

    // opened while they turned, it gives way to what they bring
    void OnSlotsEngine_Postspin()
    {
        if (SlotMachine.Current.bringsMoreThanLines) ShowPopup(false);
    }

    void OnSlotsEngine_SpinEnded()
    {
        if (SlotMachine.Current.finalCreditPayout > 0) ShowPopup(false);
    }
}
