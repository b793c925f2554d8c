namespace Brightwin;

/// <summary>The gifts of VIP points: those that the player's purchases have sent, and those of his friends that wait for him.</summary>
public sealed class VipGifts : StoredRecord<VipGifts>
{
    const string Collected = "Vip Points Collected";

    /// <summary>Encoded gifts, oldest first.</summary>
    [Stored("vip_gifts_queue")] List<string> history = [];

    /// <summary>Waiting points by member id.</summary>
    [Stored("vip_gifts_rewarded")] Dictionary<string, int> vipPointsRewarded = [];

    [Stored("vip_friends")] public List<VipFriend> friends = [];

    /// <summary>The amounts that the server hasn't taken yet, each under a key of its own.</summary>
    [Stored("vip_gifts_unsent")] internal Dictionary<string, int> unsent = [];

    /// <summary>Ids of the friends' gifts that have arrived here and that the server still keeps.</summary>
    [Stored("vip_gifts_received")] internal List<string> received = [];

    public List<VipFriendGift> VipGiftsHistory => [.. history.Select(VipFriendGift.Decode).OfType<VipFriendGift>()];

    public int UnreadVipGiftHistoryCount => VipGiftsHistory.Count(gift => !gift.Read);

    /// <summary>Those with whom the player exchanges gifts: none while he is cut off from the others.</summary>
    public IReadOnlyList<VipFriend> Partners => SocialManager.Instance.IsAvailable ? friends : [];

    /// <summary>How many friends have points waiting.</summary>
    public int WaitingCount => Partners.Count(friend => GetVipPointsRewarded(friend.MemberId) > 0);

    /// <summary>Sends so many points to each friend; without friends nothing happens.</summary>
    public void AddVipGift(int amount, PurchaseModel purchase)
    {
        if (Partners.Count == 0) return;

        history.Add(new VipFriendGift(amount, DateTimeCheat.UtcNow, Read: false).Encode());
        unsent[Guid.NewGuid().ToString("N")] = amount;
        purchase.VipFriendsGiftAmount = amount;
        Save();
    }

    /// <summary>Takes over the friends of today. Who is no friend any more stays until his points are collected. The caller saves.</summary>
    internal void KeepFriends(List<VipFriend> today) =>
        friends = [.. today, .. friends.Where(friend => GetVipPointsRewarded(friend.MemberId) > 0 && !today.Exists(other => other.MemberId == friend.MemberId))];

    public void MarkRead() => Keep(VipGiftsHistory.Select(gift => gift with { Read = true }));

    /// <summary>Of equal gifts only one goes.</summary>
    public void Delete(VipFriendGift gift)
    {
        var gifts = VipGiftsHistory;
        gifts.Remove(gift);
        Keep(gifts);
    }

    public void ClearReadVipGifts() => Keep(VipGiftsHistory.Where(gift => !gift.Read));

    public int GetVipPointsRewarded(string memberId) => vipPointsRewarded.GetValueOrDefault(memberId);

    /// <summary>Adds to what waits from this friend. The caller saves.</summary>
    public void SetVipPointsRewarded(string memberId, int points)
    {
        if (points > 0 && memberId != "") vipPointsRewarded[memberId] = (int)Math.Min((long)GetVipPointsRewarded(memberId) + points, int.MaxValue);
    }

    /// <summary>Gives the player what waits from this friend.</summary>
    public void ClaimVipPointGift(string memberId)
    {
        if (!vipPointsRewarded.Remove(memberId, out var points)) return;

        using var write = Prefs.InOneWrite();
        var sum = new AggregateEventCalculator(Collected);
        sum.Calculate(points, autoFlush: true);
        VipHandler.AddVipPoints(points);
        App.Player.SaveState(true);
        App.Tracker.track(Collected, new() { ["Amount Collected"] = points, ["Total Running Sumation"] = sum.Aggregate });
        NotificationCenter.Post(News.UpdatePlayerVIPBar);
    }

    void Keep(IEnumerable<VipFriendGift> gifts)
    {
        history = [.. gifts.Select(gift => gift.Encode())];
        Save();
    }
}
