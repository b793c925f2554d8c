/*
 * A server sync, a completed purchase or a direct call to Exchange posts unsent gifts along with
 * the ids of the friends' gifts already taken in. Answered then strikes off what was posted,
 * credits the gifts with new ids, takes over the friends, saves and posts OnVipGiftsExchanged. The
 * gifts live in VipGifts.Current; isAsking, held here, lets one request run at a time.
 */
namespace Brightwin;

/// <summary>
/// Hands the player's gifts to the game server and fetches his friends with theirs. Either side keeps a gift until the other
/// has confirmed it, so that a lost answer neither loses nor doubles one.
/// </summary>
public sealed class VipGiftExchange : DefaultHandler<VipGiftExchange>
{
    public const string OnVipGiftsExchanged = "OnVipGiftsExchanged";

    const string Route = "/api/vip_gifts";
    const int MostAtOnce = 50;

    bool isAsking;

    static VipGifts Gifts => VipGifts.Current;

    public void Exchange()
    {
        if (isAsking || App.ApiRequester is not { } server || ServerSecret.MustRegister || !Handover.IsSafe()) return;

        isAsking = true;
        // A snapshot: a gift bought while the request runs isn't among these keys, so Answered
        // leaves it in unsent. Of 60 waiting gifts 50 go now and 10 stay for a later exchange.
        var sent = Gifts.unsent.Take(MostAtOnce).ToDictionary(gift => gift.Key, gift => (object?)gift.Value);
        var body = new Dictionary<string, object?> { ["sent"] = sent, ["received"] = Gifts.received };
        server.DoPost(Route, body, (_, reply) => Answered(reply, sent.Keys));
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnServerSync, News.OnPurchaseCompleted);

    void OnServerSync() => Exchange();

    void OnPurchaseCompleted() => Exchange();

    void Answered(Dictionary<string, object?>? reply, IEnumerable<string> sent)
    {
        isAsking = false;
        // Without both lists nothing is struck off, so the next exchange posts the same keys
        // again.
        if (Records(reply, "friends") is not { } friends || Records(reply, "gifts") is not { } gifts) return;

        foreach (var key in sent) Gifts.unsent.Remove(key);
        foreach (var gift in gifts.Where(gift => !Gifts.received.Contains(Text(gift, "id"))))
            Gifts.SetVipPointsRewarded(Text(gift, "m_id"), gift.getInt("vip_points_gifted"));
        // Replaced only after the loop has compared with the old ids; those the server no longer
        // reports drop out.
        Gifts.received = gifts.ConvertAll(gift => Text(gift, "id"));
        // Follows the crediting, because KeepFriends keeps former friends by their waiting points.
        Gifts.KeepFriends(friends.ConvertAll(friend => new VipFriend(Text(friend, "m_id"), Text(friend, "name"), friend.getInt("avatar"))));
        if (gifts.Count > 0) Handover.Note();
        Gifts.Save();
        NotificationCenter.Post(OnVipGiftsExchanged, this);
    }

    static string Text(JsonDictionary record, string key) => record.getSafeString(key, "")!;

    static List<JsonDictionary>? Records(Dictionary<string, object?>? reply, string key) =>
        (reply?.GetValueOrDefault(key) as List<object?>)?.OfType<Dictionary<string, object?>>().Select(fields => new JsonDictionary(fields)).ToList();
}
