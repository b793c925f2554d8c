using System.Globalization;

namespace Brightwin;

/// <summary>The friends with the points that they have sent, beside the latest gifts of the player.</summary>
public sealed class VipGiftsPage : Component
{
    public CollectVipGiftButtonWrapper[] friendRows = [];
    public VipGiftMode[] giftCards = [];
    public SceneObject noFriends, noGifts, ClearGiftsButton;
    public VipGiftInfoPopup giftInfo;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, VipGiftExchange.OnVipGiftsExchanged, VipGiftMode.OnShowVipNotificationPopup, News.OnPurchaseCompleted);
        // once all that he collects has been seen, the next friends with points move up
        foreach (var row in friendRows) row.VipPointsClaimedCallback = Refresh;
    }

    protected override void OnEnable()
    {
        giftInfo.Object.SetActive(false);
        VipGifts.Current.MarkRead();
        Refresh();
    }

    public void Delete(VipFriendGift gift)
    {
        VipGifts.Current.Delete(gift);
        // the next notice moves up under the finger
        Pointer.Renew(Object);
        Refresh();
    }

    void OnVipGiftsExchanged() => Refresh();

    // one that was ordered earlier may be paid now, and the server may not be there to hear of its gift
    void OnPurchaseCompleted() => Refresh();

    void OnShowVipNotificationPopup(Notification asked)
    {
        if (Running) giftInfo.Show(asked.Get<VipFriendGift>("gift")!);
    }

    void Refresh()
    {
        // there are more friends than rows: those with points come first
        var friends = VipGifts.Current.Partners.OrderByDescending(friend => VipGifts.Current.GetVipPointsRewarded(friend.MemberId) > 0).ToList();
        var latest = Enumerable.Reverse(VipGifts.Current.VipGiftsHistory).ToList();
        var isCollecting = friendRows.Any(row => row.IsCollecting);
        for (var i = 0; i < friendRows.Length && !isCollecting; i++) friendRows[i].Show(friends.ElementAtOrDefault(i));
        for (var i = 0; i < giftCards.Length; i++) giftCards[i].Show(latest.ElementAtOrDefault(i), isLatest: i == 0);
        noFriends.SetActive(friends.Count == 0);
        noGifts.SetActive(latest.Count == 0);
        ClearGiftsButton.SetActive(latest.Count > 1);
    }

    void ClearGifts()
    {
        VipGifts.Current.MarkRead();
        VipGifts.Current.ClearReadVipGifts();
        Refresh();
    }

    void TryAgain() => VipGiftExchange.Instance.Exchange();

    void Close() => Object.SetActive(false);
}

/// <summary>A friend, with the button that collects his points while there are any.</summary>
public sealed class CollectVipGiftButtonWrapper : Component
{
    const float SecondsOfCollecting = 1;

    VipFriend? shown;

    public Sprite avatar;
    public Label CollectVipGiftMemberName, CollectVipGiftPointsLabel;
    public SceneObject CollectVipGiftButton;
    public ParticleSystem burst;

    /// <summary>Called when the player has seen what he got.</summary>
    public Action? VipPointsClaimedCallback { get; set; }

    public bool IsCollecting => IsCallWaiting(nameof(OnCollectAnimationFinished));

    public void Show(VipFriend? friend)
    {
        shown = friend;
        Object.SetActive(friend is not null);
        if (friend is null) return;

        var points = VipGifts.Current.GetVipPointsRewarded(friend.MemberId);
        avatar.sprite = AvatarManager.GetShownSprite(friend.Avatar);
        CollectVipGiftMemberName.text = friend.Name;
        CollectVipGiftPointsLabel.text = points > 0 ? VipTexts.Gain(points) : Localization.Localize("vip_gift_none_waiting");
        ShowButton(points > 0);
    }

    void CollectGift()
    {
        // more may have come from him while another row kept all of them as they were
        CollectVipGiftPointsLabel.text = VipTexts.Gain(VipGifts.Current.GetVipPointsRewarded(shown!.MemberId));
        VipGifts.Current.ClaimVipPointGift(shown.MemberId);
        burst.Play();
        ShowButton(false);
        CallLater(nameof(OnCollectAnimationFinished), SecondsOfCollecting);
    }

    // the points show in its place while he collects them
    void ShowButton(bool show)
    {
        CollectVipGiftButton.SetActive(show);
        CollectVipGiftPointsLabel.Object.SetActive(!show);
    }

    void OnCollectAnimationFinished() => VipPointsClaimedCallback?.Invoke();
}

/// <summary>The notice of a gift that the player has sent. The screen on which it stands explains it when it is asked.</summary>
public sealed class VipGiftMode : Component
{
    /// <summary>Posted with the "gift".</summary>
    public const string OnShowVipNotificationPopup = "OnShowVipNotificationPopup";

    VipFriendGift? shown;

    /// <summary>A small notice has none.</summary>
    public Label? Description;

    public VipGiftIcon VipIcon;

    /// <param name="isLatest">Two purchases may be paid in the same moment, and only one of them is the last.</param>
    public void Show(VipFriendGift? gift, bool isLatest = true)
    {
        shown = gift;
        Object.SetActive(gift is not null);
        if (gift is null) return;

        VipIcon.setPoints(gift.Amount);
        if (Description is null) return;
        var text = Localization.Localize(isLatest && gift.IsOfLastPurchase ? "vip_gift_info" : "vip_gift_info_earlier", useSingularKey: gift.Amount < 2);
        Description.text = string.Format(CultureInfo.InvariantCulture, text, gift.Amount);
    }

    void OnOkClicked() => Object.GetAbove<VipGiftsPage>()!.Delete(shown!);

    void OnInfoClicked() => NotificationCenter.Post(OnShowVipNotificationPopup, this, new() { ["gift"] = shown });
}

/// <summary>Explains a gift.</summary>
public sealed class VipGiftInfoPopup : Component
{
    public VipGiftIcon VipIcon;

    public void Show(VipFriendGift gift)
    {
        VipIcon.setPoints(gift.Amount);
        Object.SetActive(true);
    }

    void Close() => Object.SetActive(false);
}

/// <summary>A present with its number of points.</summary>
public sealed class VipGiftIcon : Component
{
    public Label pointsLabel, vipPointsLabel;

    public void setPoints(int points)
    {
        pointsLabel.ShowAmount(points, "0");
        vipPointsLabel.text = VipTexts.Unit(points);
    }
}
