namespace Brightwin;

/// <summary>Pays the prizes of final places: that of the event just ended, and those that the server has kept from earlier weeks.</summary>
public static class ReleaseEventPrizes
{
    const string ResultType = "ReleaseEventResult";

    /// <summary>The oldest event whose prize waits.</summary>
    public static ReleaseEvent? Uncollected =>
        LateResults.Select(ReleaseEvent.FromResult).Append(ReleaseEventManager.Current).FirstOrDefault(one => one is not null && IsOwed(one));

    static IEnumerable<GameEventV2> LateResults =>
        (GameEventsManager.Instance?.getActiveEvents() ?? []).Where(record => record.type == ResultType).OrderBy(record => record.id);

    /// <summary>Pays the prize of the final place, once.</summary>
    public static void CollectFinalReward(ReleaseEvent ended)
    {
        const float secondsUntilShown = 0.2f;
        if (!IsOwed(ended)) return;
        Handover.Note();
        Wallet.Pay(ReleaseEventEconomy.GetPrizeByRanking(ended.myRank), "Release Event Standings", showIn: secondsUntilShown, claim: () =>
        {
            ended.isRewardCollected = true;
            ReleaseEventRecord.Current.releaseEventLastPaid = ended.eventID;
            if (ended == ReleaseEventManager.Current) ReleaseEventRecord.Current.ReleaseEventUpdate(ended);
        });
        SendReceipt(ended.eventID);
    }

    /// <summary>Tells the server again of prizes that it still offers though they are paid.</summary>
    public static void RepeatReceipts()
    {
        foreach (var record in LateResults.Where(record => record.id <= ReleaseEventRecord.Current.releaseEventLastPaid)) SendReceipt(record.id);
    }

    static bool IsOwed(ReleaseEvent one) => one is { WasOver: true, AreStandingsFinal: true, isRewardCollected: false, myRank: >= 1 } && one.eventID > ReleaseEventRecord.Current.releaseEventLastPaid;

    static void SendReceipt(int eventId)
    {
        if (Handover.IsSafe()) GameEventsManager.Instance?.PutUpdate(eventId, new() { ["user_id"] = App.Player.id, ["reward_collected"] = true });
    }
}
