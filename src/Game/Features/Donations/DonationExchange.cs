using static Brightwin.Donations25Manager;

namespace Brightwin;

/// <summary>
/// Sends the queued donations, and fetches the lists of players and what has been donated to this one. One request is under
/// way at a time, so that no reply is overtaken; what is asked for meanwhile follows it.
/// </summary>
public sealed class DonationExchange(ADonationsHandler handler)
{
    const string api_ns = "/api/donations/";
    const int MostAtOnce = 100;

    readonly Donations clubMembers = [], donors = [], online = [], prevDonations = [];
    List<int> suggested = [];
    bool isAsking, wantsToSend, wantsSync;
    DateTime syncedAt;

    public Profiles donationProfiles { get; } = [];

    /// <summary>Whether the latest sync was answered; null before the first has ended.</summary>
    public bool? HasSynced { get; private set; }

    /// <summary>The player may stay at a machine when a month ends, and with it what he has given in it.</summary>
    bool IsOfThisMonth => (syncedAt.Year, syncedAt.Month) == (ServerHandler.serverTime.Year, ServerHandler.serverTime.Month);

    static DonationRecord Record => DonationRecord.Current;

    Donations[] Lists => [clubMembers, donors, online, prevDonations];

    /// <summary>In first credit packs.</summary>
    public decimal ConfirmedThisMonth(int playerId) => IsOfThisMonth && Array.Find(Lists, list => list.Contains(playerId)) is { } list ? list[playerId].total : 0;

    public string RelationTo(int playerId) =>
        clubMembers.Contains(playerId) ? "Club Member" : donors.Contains(playerId) ? "Donor" : online.Contains(playerId) ? "Online" : "Not Implemented";

    public IEnumerable<Profile> Listed(FilterType list) => (list switch
    {
        FilterType.CLUB => clubMembers.Select(one => one.id),
        FilterType.DONORS => donors.Select(one => one.id),
        FilterType.ONLINE => online.Select(one => one.id),
        _ => suggested,
    }).Where(id => !ProfileServerController.IsMe(id)).Select(id => donationProfiles.GetValueOrDefault(id)).OfType<Profile>().Where(SocialManager.IsVisible);

    public void SyncDonations()
    {
        wantsSync = true;
        AskNext();
    }

    /// <summary>Sends all that waits, for whichever target. What fails is sent again with the next call.</summary>
    public void SendQueue()
    {
        wantsToSend = true;
        AskNext();
    }

    /// <summary>A delivery is reported with the player's number in the league.</summary>
    static bool CanReport => LeaguesManager.Instance != null && LeaguesManager.DAO.MyId != GuildMember.None;

    void AskNext()
    {
        if (isAsking || ServerSecret.MustRegister || App.ApiRequester is not { } server) return;
        wantsToSend &= Record.pendingDonationList.Count > 0;
        if (wantsToSend && CanReport) PutDonation(server, Record.pendingDonationList[0].TargetId);
        else if (wantsSync && Handover.IsSafe()) Sync(server);
    }

    void PutDonation(JsonApiRequester server, int targetId)
    {
        var waiting = Record.pendingDonationList.FindAll(one => one.TargetId == targetId);
        var sent = waiting.TakeWhile(one => one.VipLevel == waiting[0].VipLevel).Take(MostAtOnce).ToList();
        var body = CommonFields(waiting[0].VipLevel);
        (body["m_id"], body["amount"], body["book"]) = (Json.TextOf(targetId), sent.Sum(one => one.Donation), Record.book);
        body["shares"] = sent.ToDictionary(one => Json.TextOf(one.Number), object? (one) => StoredText.Of(one.Donation));
        if (handler.DonationVersion == 3) body["relation"] = sent[0].Relation;
        server.DoPut(api_ns + App.Player.id, body, Awaited(reply => OnDonateResponse(sent, reply)));
    }

    void Sync(JsonApiRequester server)
    {
        wantsSync = false;
        var query = CommonFields();
        query["received"] = ReceivedDonations.LastReceived;
        server.DoGet(api_ns + App.Player.id, Awaited(OnSyncResponse), getParams: query);
    }

    /// <param name="vipLevel">0 for the present one.</param>
    Dictionary<string, object?> CommonFields(int vipLevel = 0)
    {
        // the limit follows from the level, and the server knows neither of a boost nor yet of a purchase just made
        Dictionary<string, object?> fields = new() { ["boost_lvl"] = vipLevel > 0 ? vipLevel : VipHandler.GetVIPLevel() };
        if (handler.DonationVersion == 3) fields["version"] = 3;
        return fields;
    }

    Action<string, Dictionary<string, object?>?> Awaited(Action<JsonDictionary> take)
    {
        isAsking = true;
        return (_, reply) =>
        {
            try
            {
                take(new(reply));
            }
            finally
            {
                isAsking = false;
            }
            NotificationCenter.Post(NOTIFICATION_DONOR_UPDATE);
            AskNext();
        };
    }

    /// <summary>What the server has turned down goes back to the player, and his donating to that target ends.</summary>
    void OnDonateResponse(List<PendingDonation> sent, JsonDictionary reply)
    {
        var place = $"Donations25Manager_v{handler.DonationVersion}.OnDonateResponse";
        var (request, answer) = (api_ns + App.Player.id, Json.Serialize(reply.getData()));
        Log.Info($"{place}::\nrequest={request}\nresponse={answer}");
        if (reply.getData().GetValueOrDefault("taken") is not int taken || DonationModel.Read(reply.getJsonDictionary("donation")) is not { } totals)
        {
            if (reply.Contains("errors")) Log.Error($"{place} failure for {request}\nresponseObject: {answer}");
            wantsToSend = false;
            return;
        }
        var (target, delivered) = (sent[0].TargetId, sent.Where(one => one.Number <= taken).Sum(one => one.Credits));
        var refused = sent.Sum(one => one.Credits) - delivered;
        (Array.Find(Lists, list => list.Contains(target)) ?? prevDonations).AddDonation(totals);
        using (Prefs.InOneWrite())
        {
            Record.pendingDonationList.RemoveAll(sent.Contains);
            if (delivered > 0) TrackSentDonation(target, delivered, sent[0].Relation);
            if (refused > 0) Wallet.Pay(refused, ADonationsHandler.Source);
            App.Player.SaveState(true);
        }
        if (refused > 0 && handler.DonorTarget == target) handler.SelectDonorTarget(null);
    }

    void TrackSentDonation(int receiver, decimal credits, string relation)
    {
        if (!Record.donatedToUserIds.Contains(receiver)) Record.donatedToUserIds.Add(receiver);
        Record.totalUserDonatedTo = Math.Max(Record.totalUserDonatedTo, Record.donatedToUserIds.Count);
        Record.totalDonationsSent += credits;
        SocialManager.Instance.ExpectNewDonors(Json.TextOf(receiver));
        handler.OnDelivered(receiver, credits, relation);
    }

    void OnSyncResponse(JsonDictionary reply)
    {
        HasSynced = reply.getBool("success");
        handler.OnSyncResponse(HasSynced.Value ? reply : null);
        if (!HasSynced.Value) return;
        syncedAt = ServerHandler.serverTime;
        // these totals already hold a share whose answer was lost: sent again, it leaves the queue and no longer counts twice
        wantsToSend = true;
        foreach (var (list, key) in Lists.Zip(["club", "donors", "online", "given"])) list.Update(reply, key);
        suggested = reply.getList("suggested")?.OfType<int>().ToList() ?? suggested;
        donationProfiles.Update(reply.getRecords("memberships"));
        ReceivedDonations.Take(reply, donationProfiles);
        ReceivedDonations.SendThanks();
    }
}
