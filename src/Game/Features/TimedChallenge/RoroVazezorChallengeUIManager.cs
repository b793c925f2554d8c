namespace Brightwin;

/// <summary>Shows the race's bar while it runs, and the windows before and after it.</summary>
public sealed class RoroVazezorChallengeUIManager : Component
{
    public RoroVazezorChallengeProgressBar progressBar;

    static RoroVazezorChallengeController Race => RoroVazezorChallengeController.Instance!;

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, RoroVazezorChallengeController.Started, RoroVazezorChallengeController.Updated, News.OnPurchaseCompleted);

    void StartRoroVazezorChallenge()
    {
        if (Race.State == RaceState.Starting) progressBar.Object.SetActive(true);
        else ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengePrompt>();
    }

    void OnRoroVazezorChallengeUpdate()
    {
        progressBar.UpdateProgress(chestAnimate: SlotMachine.Current.spinType != SpinType.FREESPIN);
        if (Race.State != RaceState.Over) return;

        progressBar.Object.SetActive(false);
        if (Race.IsComplete) ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeSuccess>();
        else if (Race.TryExtend()) ToastNotificationManager.Tell(Localization.Localize("race_time_kept"), stillHolds: static () => Race is { IsUnderWay: true });
        else ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeNoTime>();
    }

    // the payment may come late, while the windows still ask for it; the clock itself waits for the next spin
    void OnPurchaseCompleted()
    {
        if (!Race.TryExtend()) return;
        foreach (var window in Find.All<RoroVazezorWindow>().ToArray()) window.Object.SetActive(false);
    }

    void OnProgressBarClicked() => ConnectionlessPopupManager.EnableWindow<RoroVazezorChallenge>();
}
