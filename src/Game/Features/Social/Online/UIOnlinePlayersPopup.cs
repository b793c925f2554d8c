namespace Brightwin;

/// <summary>The button in the upper bar that opens the lists of players. It shows once the server has told who is online.</summary>
public sealed class OnlinePlayersButton : Component
{
    public SceneObject buttonGroup;

    bool isAsking;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate, ProfileServerController.PROFILE_UPDATE_NOTIFICATION);
        // what was told in an earlier lobby holds while the server is away
        buttonGroup.SetActive(PlayerProfileWindow.CanShowProfileWindow && ProfilesManager.PROFILES.GetOnlinePlayersList("all").Count > 0);
        DoSync();
    }

    void OnFacebookPluginUpdate() => DoSync();

    // the player wasn't registered, or the server was away
    void OnMyProfileUpdateRecieved()
    {
        if (!buttonGroup.ActiveSelf) DoSync();
    }

    void DoSync()
    {
        if (isAsking || !PlayerProfileWindow.CanShowProfileWindow) return;
        isAsking = true;
        ProfilesManager.PROFILES.GetOnlinePlayers(hasCome =>
        {
            isAsking = false;
            if (!hasCome || this == null) return;
            buttonGroup.SetActive(true);
            NotificationCenter.Post(UIOnlinePlayersPopup.PlayersCame);
        }, FacebookPlugin.userFriendsIds);
    }

    void OnClickButton() => UIOnlinePlayersPopup.Show();
}

/// <summary>A player with his VIP level and tier, as one who has come by an invitation is listed.</summary>
public class AmbassadorRecruitGridItem : PlayerGridItem
{
    public Label vipLevel;
    public VipTiersSprite vipTier;

    protected override void UpdateMoreFromProfile(Profile profile)
    {
        vipLevel.text = VipTexts.Level(profile.VipLevel);
        vipTier.UpdateSprite(VipTiers.GetTierNameFromVipLevel(profile.VipLevel));
    }
}

/// <summary>A player with his VIP tier from gold on, and whether he is in a club.</summary>
public sealed class OnlinePlayerGridItem : AmbassadorRecruitGridItem
{
    public SceneObject vipStatusContainer, noClubIndicator, clubIndicator;

    protected override void UpdateMoreFromProfile(Profile profile)
    {
        base.UpdateMoreFromProfile(profile);
        vipStatusContainer.SetActive(profile.VipLevel >= VipTiers.GetMinLevelForTier(VipTiers.TierName.gold));
        noClubIndicator.SetActive(profile.GuildServerId == Profile.NoClub);
        clubIndicator.SetActive(!noClubIndicator.ActiveSelf);
    }
}

/// <summary>The player's club, all who are online, and the VIPs among them. It opens on the tab shown last, but not on that of clubs that are still closed.</summary>
public sealed class UIOnlinePlayersPopup : PlayerTabsPopup<OnlinePlayerGridItem>, HasSample, HasEnd
{
    const int tab_all = 1;

    /// <summary>The lists have come anew, as after a sign-in from this very window.</summary>
    internal const string PlayersCame = "OnOnlinePlayersCame";

    bool hasLeftClubTab;

    public bool IsOver => !PlayerProfileWindow.CanShowProfileWindow;

    protected override bool InvitesFriends => !hasLeftClubTab;

    protected override LeaguesEntryPoint WayToClubs => LeaguesEntryPoint.Leagues_Social_Button;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<UIOnlinePlayersPopup>();

    public void FillWithSample() => selectedTab = tab_all;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnDataUpdate), PlayersCame);

    protected override void OnEnable()
    {
        if (selectedTab == ClubTab && !LeaguesManager.IsAvailable) selectedTab = tab_all;
        if (LeaguesManager.IsAvailable) LeaguesManager.DAO.GetMembersAndUpdateMyGuild();
        Setup();
    }

    protected override void ShowTab()
    {
        var profiles = ProfilesManager.PROFILES;
        // while clubs are closed it doesn't open there, and friends can still be found
        hasLeftClubTab |= selectedTab != ClubTab && LeaguesManager.IsAvailable;
        if (selectedTab == ClubTab) ShowClub(ClubMembers(), hasCome: null);
        else if (selectedTab == tab_all) ShowPlayers(profiles.GetOnlinePlayersList("all"), true, "online_nobody");
        else ShowPlayers([.. profiles.GetOnlinePlayersList("vip").OrderByDescending(player => player.VipLevel)], true, "online_nobody");
    }

    protected override void OnPlayerClicked(Profile player)
    {
        if (!PlayerProfileWindow.CanShowProfileWindow) return;
        Object.SetActive(false);
        var mate = selectedTab == ClubTab ? LeaguesManager.DAO.MyGuild?.GetMembers().FirstOrDefault(member => member.GuildMemberId == player.ServerId) : null;
        PlayerProfileWindow.Show(player.ServerId, whenClosed: Show, member: mate);
    }

    static List<Profile> ClubMembers() => LeaguesManager.IsAvailable && LeaguesManager.DAO.MyGuild is { } club
        ? [.. club.GetMembers().Select(Profile.Of)]
        : [];

    void OnDataUpdate()
    {
        if (selectedTab == ClubTab) Setup();
    }

    void OnOnlinePlayersCame()
    {
        if (selectedTab != ClubTab) Setup();
    }
}
