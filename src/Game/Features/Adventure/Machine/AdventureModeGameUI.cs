using System.Globalization;

namespace Brightwin;

/// <summary>The challenge beside the reels: shows how far its task has come, runs one of free play, and leads back to the map when it is done.</summary>
public sealed class AdventureModeGameUI : FrameSkipper
{
    const float SecondsUntilMap = 1.5f;

    public SmoothUISlider slider;
    public Label progressionLabel;
    public ChallengeTypeUI goalView;

    /// <summary>Says that the next spin costs nothing.</summary>
    public SceneObject freeTimeUI;

    public SceneObject doneMark;

    AdventureChallenge.AdventureMachine task = new();
    bool freeTimeTask;
    SpinHold? leaving;

    /// <summary>A restored progress has brought its own challenge, to which nothing that is played here counts.</summary>
    bool IsReplaced => AdventureModeManager.RunningTask != task;

    /// <summary>Nothing turns, and nothing that has been won is yet to be played or shown.</summary>
    bool MachineRests => ReelsManager.Instance is { spinState: ReelsManager.SpinState.Idle } && FreeSpinUI.IsRoundAtRest && !(freeTimeTask && IsRunOpen);

    /// <summary>The time is up, but what a free spin has begun is still played for free, or the total is yet to be shown.</summary>
    bool IsRunOpen => FreeTimeBonusManager.GetCurrentState() == FreeTimeState.COLLECT || (task.Progress >= 1 && SlotsEngine.IsSpinFree);

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, nameof(OnSpinEnded), nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd), nameof(FreeSpinContinueClick), nameof(OnFreeTimeEnded));

    protected override void OnDisable() => leaving?.Dispose();

    protected override void OnStart()
    {
        task = AdventureModeManager.RunningTask ?? task;
        goalView.Show(task);
        slider.SetSlider((float)task.Progress);
        UpdateProgress();

        freeTimeTask = task is { goalType: AdventureModeEconomy.ChallengeGoalType.FREE_TIME, Progress: < 1 };
        if (freeTimeTask) FreeTimeBonusManager.Instance!.SetFreeTimeReady((int)task.goal - (int)task.progression, App.Player.GetMinimumBet() / CreditPacks.First);
    }

    // whatever has kept the player here ends in its own way, so this looks again and again
    protected override void UpdateLogic()
    {
        if (freeTimeTask && FreeTimeBonusManager.GetCurrentState() == FreeTimeState.READY_RUNNING)
            AddSeconds(task.goal - task.progression - FreeTimeBonusManager.Instance!.Mode.TimeLeft);
        freeTimeUI.SetActive(freeTimeTask && (task.Progress < 1 || SlotsEngine.IsSpinFree) && FreeTimeBonusManager.IsAvailableCanBeShownAndReady);
        ShowCompletedChallenge();
    }

    void OnSpinEnded()
    {
        UpdateProgress();
        ShowCompletedChallenge();
    }

    // a replay has taken back what the round before it had won
    void OnFreeSpinsStart() => UpdateProgress();

    void OnFreeSpinsEnd() => ShowCompletedChallenge();

    void FreeSpinContinueClick() => ShowCompletedChallenge();

    void OnFreeTimeEnded()
    {
        if (freeTimeTask) AddSeconds(task.goal);
    }

    void AddSeconds(decimal used)
    {
        if (used <= 0 || IsReplaced) return;
        AdventureModeManager.Instance?.UpdateChallengeProgession(task.name, used);
        UpdateProgress();
    }

    void UpdateProgress()
    {
        progressionLabel.text = (task.Progress * 100).ToString("0.##", CultureInfo.InvariantCulture) + "%";
        doneMark.SetActive(task.Progress >= 1);
        if ((float)task.Progress == slider.sliderValue) return;
        slider.StopTweens();
        slider.SetSliderValue((float)task.Progress);
    }

    void ShowCompletedChallenge()
    {
        if ((task.Progress < 1 && !IsReplaced) || !MachineRests)
        {
            leaving?.Dispose();
            return;
        }

        if (SlotsEngine.Instance.HasState(SlotsEngine.State.AUTOSPIN)) Game.StopAutoSpin();
        // his own way out waits until nothing holds the machine
        if (Find.One<ButtonBackToMenu>() is { wantsToLeave: true } exit && !WinTelling.IsOn)
        {
            leaving?.Dispose();
            exit.LeaveGameScene();
            return;
        }

        // a further spin would be paid and count for nothing
        SlotsEngine.Instance.HoldSpin(ref leaving, nameof(AdventureModeGameUI));
        if ((slider.sliderTween >= 1 || IsReplaced) && !IsCallWaiting(nameof(ReturnToMap))) CallLater(nameof(ReturnToMap), SecondsUntilMap);
    }

    // what tells the player of a win or a new level comes first
    void ReturnToMap()
    {
        // held by nobody else: to let go meanwhile would let the button shine
        var isFree = SlotsEngine.Instance.HasOnlyState(SlotsEngine.State.OVERLAY) && SlotsEngine.Instance.GetOverlayCount() == 1 && !StoreViewUI.IsOpen && SlideOuts.MayCome(null);
        if (MachineRests && isFree && LevelManager.IsChallengeRunning) AdventureModeManager.Instance!.OpenMapScene();
    }
}
