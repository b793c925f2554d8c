namespace Brightwin;

/// <summary>A place in the lobby's dock: the gift to new players while one can be given, else who is online.</summary>
public sealed class OnlineNewPlayersWrapper : Component
{
    public OnlinePlayersLobby onlinePlayersLobby;
    public NewPlayerGiftsButton newPlayerGiftsButton;

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, News.OnDataReady, NewPlayerGiftsManager.OnEnableNewPlayerGifts, NewPlayerGiftsManager.OfferEnded);

    // behind the bonus wheel it hears of nothing, nor does an answer reach it
    protected override void OnEnable() => OnDataReady();

    void OnDataReady() => Show(NewPlayerGiftsManager.Instance?.CanMemberGift == true);

    void OnEnableNewPlayerGifts() => OnDataReady();

    void ResetRewardTimer() => Show(gift: false);

    void Show(bool gift)
    {
        var isSocial = SocialManager.Instance.IsAvailable;
        newPlayerGiftsButton.Object.SetActive(isSocial && gift);
        onlinePlayersLobby.Object.SetActive(isSocial && !gift);
        if (isSocial && !gift) onlinePlayersLobby.Refresh();
    }
}

/// <summary>How many play now, under the face of one of them.</summary>
public sealed class OnlinePlayersLobby : Component
{
    /// <summary>A list of up to so many holds all who are online.</summary>
    const int LongestWholeList = 99;

    public Label statusLabel, countOnline;
    public SceneObject countBadge;
    public AvatarSlot avatarSlot;

    bool buttonAvailable;

    public void Refresh()
    {
        var social = SocialDelegator.Get(this);
        social.onOnlinePlayers = checkStatus;
        social.GetOnlinePlayers();
    }

    void checkStatus(List<PlayerMember>? online)
    {
        buttonAvailable = true;
        statusLabel.text = Localization.Localize(online is null ? "intreq_upper" : "online");
        if (online is null) return;
        countBadge.SetActive(true);
        // whom the player has blocked is left out of the list
        var all = SocialManager.Instance.OnlineMembersCount;
        countOnline.ShowAmount(all > LongestWholeList ? all : online.Count, "0");
        if (online.Count > 0) avatarSlot.SetAvatarSprite(online[Chance.Range(0, online.Count)]);
    }

    void ClickOnlineButton()
    {
        if (buttonAvailable) ConnectionlessPopupManager.EnableWindow<OnlinePlayersPopup>();
    }
}

/// <summary>A member who is online; a tap leads to his page.</summary>
public sealed class OnlinePlayerPlate : Component
{
    public AvatarSlot avatarSlot;
    public Label PlayerNameLabel, VIPLevelLabel;
    public SceneObject VIP;
    public VipTiersSprite vipTier;

    string memberId = "";

    public void UpdateInfo(PlayerMember member, bool isShowVipBadge)
    {
        (memberId, PlayerNameLabel.text, VIPLevelLabel.text) = (member.MemberId, member.name, VipTexts.Level(member.vip));
        avatarSlot.SetAvatarSprite(member);
        vipTier.UpdateSprite(VipTiers.GetTierNameFromVipLevel(member.vip));
        VIP.SetActive(isShowVipBadge);
    }

    void GoToPlayerProfile()
    {
        if (memberId == "") return;
        Object.GetAbove<OnlinePlayersPopup>()!.Object.SetActive(false);
        UIPlayerProfileHandler.ShowPlayerProfile(memberId);
    }
}

/// <summary>Who is online, as the social server lists them or by their VIP level.</summary>
public sealed class OnlinePlayersPopup : ScrollingList<PlayerMember, OnlinePlayerPlate>, HasEnd
{
    public Sprite OnlineButton, VIPButton;

    List<PlayerMember> onlinePlayersMemberList = [];
    bool isShowVipBadge;

    public bool IsOver => !SocialManager.Instance.IsAvailable;

    protected override void OnEnable()
    {
        isShowVipBadge = false;
        states.ShowLoading();
        var social = SocialDelegator.Get(this);
        social.onOnlinePlayers = LoadOnlinePlayers;
        social.GetOnlinePlayers();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        ResourceCleaner.Instance?.Release();
    }

    protected override void Fill(OnlinePlayerPlate row, PlayerMember member, int index) => row.UpdateInfo(member, isShowVipBadge);

    void LoadOnlinePlayers(List<PlayerMember>? online)
    {
        if (!Running) return;
        // the lobby below asks anew every few minutes, and its answer must not take the list from under the reader's eyes
        SocialDelegator.Get(this).onOnlinePlayers = null;
        if (online is null)
        {
            NoConnectionPopup.ShowPopup("OnLinePlayers", null);
            Object.SetActive(false);
            return;
        }
        onlinePlayersMemberList = online;
        states.ShowResult(online.Count);
        Show(isShowVipBadge);
    }

    void SwitchToOnline() => Show(byVip: false);

    void SwitchToVIP() => Show(byVip: true);

    void Show(bool byVip)
    {
        ShowAnother(isSame: byVip == isShowVipBadge);
        isShowVipBadge = byVip;
        (OnlineButton.sprite, VIPButton.sprite) = byVip ? ("tab_off", "tab_on") : ("tab_on", "tab_off");
        ShowItems(byVip ? [.. onlinePlayersMemberList.OrderByDescending(member => member.vip)] : onlinePlayersMemberList);
    }
}
