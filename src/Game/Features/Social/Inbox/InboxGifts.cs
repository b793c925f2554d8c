namespace Brightwin;

/// <summary>The gifts of the inbox: those that wait for a tap, and those that have been paid and never are again.</summary>
public sealed class InboxGifts : StoredRecord<InboxGifts>
{
    const int MostRemembered = 300;

    [Stored("profile_uncoll_awards")] List<Message> waiting = [];
    [Stored("profile_paid_awards")] List<string> paid = [];

    public IReadOnlyList<Message> Waiting => waiting;

    public bool AwardListContainsAward(Message gift) => waiting.Exists(one => one.Identity == gift.Identity);

    /// <summary>Grants a gift that waits. False when it doesn't, or no longer.</summary>
    public bool CollectAward(Message gift)
    {
        if (!PayWaiting(gift)) return false;
        Confirm(gift);
        return true;
    }

    /// <summary>Grants all of these that wait, in their order.</summary>
    public void CollectAllAwards(IEnumerable<Message> gifts)
    {
        List<Message> collected;
        using (Prefs.InOneWrite()) collected = gifts.ToList().FindAll(PayWaiting);
        collected.ForEach(Confirm);
    }

    /// <summary>Takes a message as the server sends it, however often.</summary>
    /// <param name="atOnce">There is no inbox in which the player could collect it.</param>
    internal void Receive(Message gift, bool atOnce)
    {
        if (!gift.IsGift || gift.IsMine || gift.Claimed || gift.Expired) return;
        if (paid.Contains(gift.Identity))
        {
            Confirm(gift);
        }
        else if (atOnce || gift.InstantCollect)
        {
            if (!PayWaiting(gift)) Pay(gift);
            Confirm(gift);
        }
        else if (!AwardListContainsAward(gift))
        {
            waiting.Add(gift);
            LogList("added to list");
            Save();
        }
    }

    void LogList(string change) => Log.Info($"{change}. _awardsList: {RecordJson.Write(waiting, indent: true)}");

    bool PayWaiting(Message gift)
    {
        if (waiting.RemoveAll(one => one.Identity == gift.Identity) == 0) return false;
        LogList("removed award from list");
        Pay(gift);
        return true;
    }

    void Pay(Message gift)
    {
        using (Prefs.InOneWrite())
        {
            paid = [.. paid.TakeLast(MostRemembered - 1), gift.Identity];
            Grant(gift);
            App.Player.SaveState(true);
            Handover.Note();
        }
        Log.Info("COLLECTED " + RecordJson.Write(gift));
    }

    static void Grant(Message gift)
    {
        var pieces = Bounds.Pieces(gift.GiftAmount);
        switch (gift.AwardType)
        {
            case MessageAwardType.COINS: Wallet.Pay(Bounds.Given(gift.GiftAmount), "Award"); break;
            case MessageAwardType.PERK:
                if ((SaleType)gift.PerkType == SaleType.TimedSale19_LeaguePowerPlay) LeaguesManager.Instance!.PowerPlay.AdminPowerPlayActive(pieces);
                else TimedSalesHandler.Instance.GrantSale((SaleType)gift.PerkType, pieces);
                TimedSalesHandler.TrackPerkCollected("Admin Award", (SaleType)gift.PerkType);
                break;
            case MessageAwardType.SPIN_CHANCES: ServerHandler.CashInChancesAward(pieces); break;
            case MessageAwardType.NO_ADS: App.Player.no_ads = 2; break;
            case MessageAwardType.VAULT: ServerHandler.IncreaseVaultAward(gift.GiftAmount); break;
            case MessageAwardType.VIP_POINTS:
                App.Player.VipPonts = Math.Max(App.Player.VipPonts, Bounds.Whole(gift.GiftAmount));
                NotificationCenter.Post(News.OnDataReady);
                break;
        }
    }

    // if this is lost, or has to wait, the gift comes again and is confirmed then
    static void Confirm(Message gift)
    {
        if (!Handover.IsSafe()) return;
        ProfileServerController.DoRequest(JsonRequest.POST, App.Player.id + "/inbox/claims", new() { ["m_id"] = gift.SenderId, ["time"] = gift._timestamp }, null);
    }
}
