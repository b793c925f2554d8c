using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>Any club with its figures and its members, kept fresh while it shows.</summary>
public sealed class LeaguesUIGuildInfoPopup : Component, HasSample
{
    public LeaguesClubView[] clubViews = [];
    public LeaguesUIMembersView membersView;
    public LeaguesUITabManager tabManager;
    public SceneObject about, clubSpinner;

    int guildIdToDisplay = GuildMember.None;
    double nextSlowRefresh;
    Action? whenClosed;

    /// <param name="whenClosed">Brings back the window that the player came from.</param>
    public static void Show(int club, Action? whenClosed = null, int tab = 0)
    {
        if (UGUIWindowManager.Instance?.GetWindow<LeaguesUIGuildInfoPopup>() is not { } popup) return;
        popup.ShowGuild(club, tab);
        popup.whenClosed = whenClosed;
        ConnectionlessPopupManager.EnableWindow<LeaguesUIGuildInfoPopup>();
    }

    public void FillWithSample() => ShowGuild(club: 1, tab: 0);

    /// <summary>Closes the popup for something else, and answers with the way back to it.</summary>
    public Action StepAside()
    {
        var (club, from, tab) = (guildIdToDisplay, whenClosed, tabManager.Selected);
        Object.SetActive(false);
        return () => Show(club, from, tab);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnDataUpdate), InitialDataRead);

    protected override void OnUpdate()
    {
        if (World.Current.Now <= nextSlowRefresh) return;
        nextSlowRefresh = World.Current.Now + SlowRefreshRequestInterval;
        DAO.GetGuildAndMembers(guildIdToDisplay);
    }

    // they follow a data flush, which has forgotten the club
    void OnLeaguesInitialData() => nextSlowRefresh = 0;

    // the list may lie under a tab that was never open, and yet it counts the members on that tab
    void OnDataUpdate()
    {
        if (!Running) return;
        if (!membersView.Running) membersView.DoRefresh();
        if (!about.ActiveSelf) ShowIfKnown();
    }

    void ShowGuild(int club, int tab)
    {
        (guildIdToDisplay, nextSlowRefresh) = (club, 0);
        foreach (var view in clubViews) view.Refresh(club);
        membersView.Refresh(club);
        tabManager.EnableTab(tab);
        ShowIfKnown();
    }

    /// <summary>A club that is on its way must not look like the one before. Once it shows, it stays when a data flush forgets it.</summary>
    void ShowIfKnown()
    {
        var isKnown = DAO.GetGuild(guildIdToDisplay) is not null;
        about.SetActive(isKnown);
        clubSpinner.SetActive(!isKnown);
    }

    void Close()
    {
        var back = whenClosed;
        Object.SetActive(false);
        back?.Invoke();
    }
}

/// <summary>What a club earns and asks for, and the button to join it.</summary>
public sealed class LeaguesUIGuildInfoView : LeaguesClubView
{
    public Label coinsPerDay, pointsPerWeek, activeMembers, vipRequirement, joinButtonText, errorTooltipMessage;
    public Sprite requirementMetByYou;
    public SceneObject joinButton, errorTooltip;

    /// <summary>The key of the text that says why the player can't join; null when he can.</summary>
    public static string? Obstacle(Guild club, GuildMember me, int vipLevel) =>
        club.requiredVIPLevel > vipLevel ? "clubs_vip_required_upper"
        : club.IsFull ? "club_is_full_upper"
        : club.InviteRequired && me.PendingGuildRequestId == club.ServerId ? "request_already_sent_upper"
        : null;

    protected override void Show(Guild club)
    {
        coinsPerDay.text = "~" + Brief(club.CoinsPerDay);
        pointsPerWeek.text = "~" + Brief(club.TotalPoints / Math.Max(club.TotalLeagues, 1));
        activeMembers.text = club.ActiveMemberCount.ToString();
        vipRequirement.text = LeaguesUICreateGuildView.GetDropdownName(VipTiers.GetTierNameFromVipLevel(club.requiredVIPLevel));
        requirementMetByYou.Object.SetActive(club.requiredVIPLevel > 0);
        requirementMetByYou.sprite = VipHandler.GetVIPLevel() < club.requiredVIPLevel ? "cross" : "check";
        joinButton.SetActive(club.ServerId != DAO.MyProfile.GuildServerId);
        joinButtonText.text = Localization.Localize(!club.InviteRequired ? "join_upper" : DAO.MyProfile.PendingGuildRequestId == club.ServerId ? "requested_upper" : "request_upper");
    }

    // his VIP level may change over it
    protected override void UpdateLogic() => Redraw();

    protected override void OnDisable() => errorTooltip.SetActive(false);

    void OnJoinGuildClick()
    {
        if (!Running || guild is not { } club) return;
        // he would leave the club for which he is paying
        var isFounding = LeagueDeals.IsOpen(LeagueDeal.Kinds.Founding);
        if ((isFounding ? "club_is_being_founded_upper" : Obstacle(club, DAO.MyProfile, VipHandler.GetVIPLevel())) is { } obstacle)
        {
            errorTooltipMessage.text = Localization.Localize(obstacle);
            errorTooltip.SetActive(true);
            return;
        }
        Object.GetAbove<LeaguesUIGuildInfoPopup>()!.StepAside();
        LeaguesFlow.OnLeaveGuildClicked(club.ServerId);
    }
}

/// <summary>Pays the bonus for the player's first club.</summary>
public sealed class LeaguesUIFirstGuildPopup : Component
{
    public Label coinReward;

    protected override void OnEnable() => coinReward.text = LeaguesEconomy.FirstGuildBonus.InFull();

    void OnCollectClicked()
    {
        if (!Running) return;
        CoinsEffects.Collect(coinReward.Object, () => DAO.CollectFirstGuildReward());
        Object.SetActive(false);
    }
}
