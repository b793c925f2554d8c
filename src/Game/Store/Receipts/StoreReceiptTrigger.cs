namespace Brightwin;

/// <summary>Keeps a turn among the windows while the waiting awards are cashed, each as its receipt comes up.</summary>
[ShowsNothing]
public sealed class StoreReceiptTrigger : Component, DroppableWindow
{
    static readonly PerGame<List<RewardWrapper>> orderedRewards = new(() => []);

    /// <summary>Of all awards that have been queued since the start: each comes once.</summary>
    static readonly PerGame<HashSet<string>> existingIds = new(() => []);

    /// <summary>The groups that wait, in the order in which they show.</summary>
    public static IReadOnlyList<RewardWrapper> OrderedRewards => orderedRewards.Value;

    /// <summary>Awards that came together.</summary>
    /// <param name="RewardPriority">Groups of a lower one come first.</param>
    /// <param name="ShowStoreAfter">The store opens after them.</param>
    public sealed record RewardWrapper(List<Award> RewardList, int RewardPriority, bool ShowStoreAfter);

    /// <summary>Queues what is new among the awards, and has all that wait shown in their turn.</summary>
    public static void QueueStoreAwardReceipts(IEnumerable<Award> awards, int receiptPriority, bool showStoreAfter, int windowPriority)
    {
        var groups = orderedRewards.Value;
        List<Award> added = [.. awards.Where(award => existingIds.Value.Add(award.id))];
        if (added.Count > 0) groups.Insert(groups.FindLastIndex(group => group.RewardPriority <= receiptPriority) + 1, new(added, receiptPriority, showStoreAfter));
        // a change of scene may have closed the window that was to show the others
        if (groups.Count > 0) ConnectionlessPopupManager.EnableWindow<StoreReceiptTrigger>(windowPriority);
    }

    public void OnDroppedFromQueue() => AwardController.RenewTurn();

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnLastReceiptClosed");

    protected override void OnEnable() => ShowAward();

    void OnLastReceiptClosed()
    {
        if (Running) ShowAward();
    }

    /// <summary>An award that no receipt can show is cashed without one.</summary>
    void ShowAward()
    {
        // what is cashed now would leave with the progress that is being replaced
        if (ServerHandler.IsImporting) AwardController.RenewTurn();
        else while (orderedRewards.Value is [var group, ..])
        {
            var award = group.RewardList[0];
            group.RewardList.RemoveAt(0);
            if (group.RewardList.Count == 0) orderedRewards.Value.RemoveAt(0);
            if (!ServerHandler.Awards.Contains(award)) continue;

            var line = AwardController.GeneratePairFromAward(award);
            if (line is not null) StoreViewUI.GetInstance().ShowReceipts([line], group.ShowStoreAfter);
            ServerHandler.CashOutAward(award.id);
            if (line is not null) return;
        }
        Object.SetActive(false);
    }
}
