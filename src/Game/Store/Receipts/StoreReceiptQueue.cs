namespace Brightwin;

/// <summary>Shows receipts one after the other, and tells when they are over, whichever way they went.</summary>
public sealed class StoreReceiptQueue : Component, DroppableWindow
{
    readonly Queue<ConsumableAmountPair> queue = [];

    public StoreReceiptDisplay storeReceiptDisplay;

    public void ShowStoreReceipts(IEnumerable<ConsumableAmountPair> lines)
    {
        foreach (var line in lines.Where(line => line.Value > 0)) queue.Enqueue(line);
    }

    public void OnDroppedFromQueue() => TellClosed();

    protected override void OnEnable()
    {
        CoinsEffects.Instance.AwaitCoins();
        ShowNext();
    }

    /// <summary>Shows the next receipt, or closes after the last one.</summary>
    public void ShowNext()
    {
        if (queue.TryDequeue(out var line)) storeReceiptDisplay.Show(line);
        else Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        queue.Clear();
        storeReceiptDisplay.Object.SetActive(false);
        if (Quitting.HasBegun) return;

        CoinsEffects.Instance.EndWait();
        TellClosed();
    }

    void TellClosed()
    {
        NotificationCenter.Post(News.UpdatePlayerStats, this);
        NotificationCenter.Post("OnLastReceiptClosed", this);
        NotificationCenter.Post(News.UpdatePlayerVIPBar, this);
    }
}
