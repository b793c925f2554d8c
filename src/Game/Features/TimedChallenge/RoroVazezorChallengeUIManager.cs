namespace Brightwin;

/// <summary>Shows the race's bar while it runs, and the windows before and after it.</summary>
public sealed class RoroVazezorChallengeUIManager : Component
{
    public RoroVazezorChallengeProgressBar progressBar;

    /// <summary>Time was bought; the race goes on when the receipt has been read.</summary>
    bool purchaseSuccess;

    static RoroVazezorChallengeController Race => RoroVazezorChallengeController.Instance!;

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, RoroVazezorChallengeController.Started, RoroVazezorChallengeController.Updated, "OnPurchaseCompleted", "OnStoreClose");

    void StartRoroVazezorChallenge()
    {
        if (Race.State == RaceState.Starting) progressBar.Object.SetActive(true);
        else ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengePrompt>();
    }

    void OnRoroVazezorChallengeUpdate()
    {
        progressBar.UpdateProgress(chestAnimate: SlotsEngine.Instance.machine.spinType != SpinType.FREESPIN);
        if (Race.State != RaceState.Over) return;

        progressBar.Object.SetActive(false);
        if (Race.IsComplete) ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeSuccess>();
        else ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeNoTime>();
    }

    void OnPurchaseCompleted(Notification news) =>
        purchaseSuccess |= news.Get<PurchaseModel>("purchase")?.ContainsInstruction(PurchaseCommands.RoroVazezorChallenge_More_Time) == true;

    void OnStoreClose()
    {
        if (!purchaseSuccess) return;
        purchaseSuccess = false;
        if (!Race.IsOutOfTime) return;
        Race.Extend();
        foreach (var window in Find.All<RoroVazezorWindow>().ToArray()) window.Object.SetActive(false);
    }

    void OnProgressBarClicked() => ConnectionlessPopupManager.EnableWindow<RoroVazezorChallenge>();
}
