namespace Brightwin;

/// <summary>A window with lists of players on tabs. The first is that of the player's club, or invites him to join one.</summary>
public abstract class PlayerTabsPopup<TRow> : ScrollingList<Profile, TRow> where TRow : PlayerGridItem
{
    protected const int ClubTab = 0;

    public Sprite[] tabFace = [];
    public SceneObject joinClubButton, inviteFriendsButton;

    protected int selectedTab;

    protected abstract LeaguesEntryPoint WayToClubs { get; }

    /// <summary>Whether the window offers the way to friends while the player could sign in to the social network.</summary>
    protected virtual bool InvitesFriends => true;

    /// <summary>Shows the chosen tab with what is known now.</summary>
    protected void Setup()
    {
        if (this == null || !Running) return;
        foreach (var (index, face) in tabFace.Index()) face.sprite = index == selectedTab ? "tab_on" : "tab_off";
        joinClubButton.SetActive(false);
        ShowTab();
        inviteFriendsButton.SetActive(InvitesFriends && FacebookPlugin.TaskAvailable(FBTasks.TASK_LOGIN));
    }

    protected abstract void ShowTab();

    protected abstract void OnPlayerClicked(Profile player);

    /// <param name="hasCome">Null while the list is asked for.</param>
    /// <param name="whenEmpty">The key of the sentence that stands for an empty list; it may name the level at which clubs open.</param>
    protected void ShowPlayers(List<Profile> players, bool? hasCome, string whenEmpty)
    {
        ShowItems(players);
        states.Object.SetActive(true);
        states.emptyText.text = Localization.Format(whenEmpty, FeatureLocker.LevelOf(FeatureLockerConfig.FeatureNames.LEAGUES));
        if (hasCome is null && players.Count == 0) states.ShowLoading();
        else states.ShowResult(players.Count, hasCome == true);
    }

    protected void ShowClub(List<Profile> mates, bool? hasCome)
    {
        if (!LeaguesManager.IsAvailable) ShowPlayers([], true, "online_clubs_locked");
        else if (!LeaguesManager.DAO.HasClub) ShowPlayers([], true, "online_no_club");
        else ShowPlayers(mates, hasCome, "online_no_mates");
        joinClubButton.SetActive(LeaguesManager.IsAvailable && !LeaguesManager.DAO.HasClub);
    }

    protected void ShowNoPlayers()
    {
        ShowPlayers([], true, "online_nobody");
        states.Object.SetActive(false);
    }

    protected sealed override void Fill(TRow row, Profile player, int index) => row.UpdateFromProfile(player, OnPlayerClicked);

    protected void OnTabEnabled(int index)
    {
        ShowAnother();
        selectedTab = index;
        Setup();
    }

    protected void OnInviteFriendsClicked()
    {
        NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate);
        FacebookPlugin.PerformTask(FBTasks.TASK_LOGIN);
    }

    protected void OnFacebookPluginUpdate() => Setup();

    protected virtual void ClickJoinClub()
    {
        Object.SetActive(false);
        if (Network.IsReachable) LeaguesFlow.Open(WayToClubs, ignoreNewcomerOpen: true);
        else LeaguesFlow.TellOfNoConnection();
    }
}
