namespace Brightwin;

/// <summary>Asks the billing service once more for what the player has ordered and not received; without such an order it is hidden.</summary>
public sealed class ButtonRestoreTransactions : FrameSkipper
{
    const string Restored = "player_restored";
    const float SecondsToAnswer = 1;

    public SceneObject button;

    static bool ShouldShow => !Prefs.HasKey(Restored) && App.Purchases.Awaited.Count > 0;

    protected override void OnEnable() => UpdateLogic();

    protected override void OnDisable() => CancelCalls();

    protected override void UpdateLogic() => button.SetActive(ShouldShow);

    void Restore()
    {
        App.Purchases.RestorePreviousPurchases();
        CallLater(nameof(TellUnpaid), SecondsToAnswer);
    }

    void TellUnpaid()
    {
        if (ShouldShow) StoreViewUI.GetInstance().ShowPending(showStoreAfterMessage: true);
    }
}
