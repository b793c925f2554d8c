namespace Brightwin;

/// <summary>Keeps a turn among the windows while the waiting awards are cashed, each as its receipt comes up.</summary>
[ShowsNothing]
public sealed class StoreReceiptTrigger : Component
{
    protected override void OnCreate() => NotificationCenter.Observe(this, "OnLastReceiptClosed");

    protected override void OnEnable() => ShowAward();

    void OnLastReceiptClosed()
    {
        if (Running) ShowAward();
    }

    /// <summary>An award that no receipt can show is cashed without one.</summary>
    void ShowAward()
    {
        while (ServerHandler.Awards is [var award, ..])
        {
            var line = AwardController.GeneratePairFromAward(award);
            if (line is not null) StoreViewUI.GetInstance().ShowReceipts([line]);
            ServerHandler.CashOutAward(award.id);
            if (line is not null) return;
        }
        Object.SetActive(false);
    }
}
