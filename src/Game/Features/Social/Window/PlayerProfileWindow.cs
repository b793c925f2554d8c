namespace Brightwin;

/// <summary>One player's profile. The player's own has his inbox and his friends beside it; another's leads to a conversation.</summary>
public sealed class PlayerProfileWindow : Component, HasSample, HasEnd
{
    public const int TAB_PROFILE = 0, TAB_INBOX = 1;

    public ProfileCard card;
    public SceneObject[] page = [];
    public SceneObject tabs, loadingScreen, profileEditPopup, achievementFlyout;
    public Sprite[] tabFace = [];
    public Label inboxButtonText_myself, inboxButtonText_others;

    /// <summary>Null for the player himself.</summary>
    int? memberId;
    int tab;
    Action? whenClosed;

    /// <summary>What his club knows of him, until his profile has come.</summary>
    GuildMember? currentGuildMember;

    public static bool CanShowProfileWindow =>
        FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.PLAYER_PROFILE)
        && FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.LEAGUES)
        && App.Knobs?.ProfileWindowEnabled != false
        && !App.Player.IsTroll;

    public bool IsOver => !CanShowProfileWindow;

    /// <summary>Null while another's profile is being fetched.</summary>
    public Profile? currentProfile => memberId is { } id ? Profiles.KnownProfiles.GetValueOrDefault(id) : Profiles.MyProfile;

    /// <summary>What can be shown by now.</summary>
    Profile? KnownProfile => currentProfile ?? (currentGuildMember is null ? null : Profile.Of(currentGuildMember));

    static ProfileServerController Profiles => ProfilesManager.PROFILES;

    /// <param name="memberId">Null for the player himself.</param>
    /// <param name="whenClosed">Brings back the window that he came from.</param>
    /// <param name="member">What his club knows of him, to show until his profile has come.</param>
    public static void Show(int? memberId, Action? whenClosed = null, int tab = TAB_PROFILE, GuildMember? member = null)
    {
        if (!CanShowProfileWindow || ConnectionlessPopupManager.EnableWindow<PlayerProfileWindow>() is not { } window) return;
        (window.memberId, window.whenClosed, window.tab, window.currentGuildMember) = (memberId is { } id && ProfileServerController.IsMe(id) ? null : memberId, whenClosed, tab, member);
        if (window.Running) window.Setup();
    }

    public void FillWithSample() => (memberId, tab) = (null, TAB_PROFILE);

    /// <summary>Closes the window for another, which gets the way back to this one.</summary>
    public void LeaveFor(Action<Action> open)
    {
        var (id, from, at, member) = (memberId, whenClosed, tab, currentGuildMember);
        Object.SetActive(false);
        open(Back);

        // he may have been blocked meanwhile
        void Back()
        {
            if (id is null || !SocialManager.Instance.IsBlockedPlayer(Json.TextOf(id))) Show(id, from, at, member);
            else from?.Invoke();
        }
    }

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, ProfileServerController.PROFILE_UPDATE_NOTIFICATION, InboxClient.HEADLINES_UPDATE_NOTIFICATION,
            FacebookPlugin.OnFacebookPluginUpdate, News.OnPurchaseCompleted);

    protected override void OnEnable() => Setup();

    void Setup()
    {
        profileEditPopup.SetActive(false);
        achievementFlyout.SetActive(false);
        Redraw();
        if (memberId is not { } id)
        {
            Profiles.GetOwnPoints(Redraw);
            return;
        }
        Profiles.GetProfile(id, _ =>
        {
            if (this == null || !Running || id != memberId) return;
            if (currentProfile is not null) Redraw();
            else LeaveWithoutConnection();
        });
    }

    void LeaveWithoutConnection()
    {
        Log.Info("PlayerProfileWindow::No Internet");
        // the clubs have a notice of their own
        if (GameLevelLoadLogic.GetCurrentLoadedScene() == Game.GameScenes.clubs) LeaguesNotifyController.Notify(LeaguesNotifyType.OnError_Null_Response);
        else NoConnectionPopup.ShowPopup("OnClickProfile", Localization.Localize("profile_requires_internet"));
        Close();
    }

    void OnMyProfileUpdateRecieved() => Redraw();

    void OnHeadlinesUpdateRecieved() => Redraw();

    void OnFacebookPluginUpdate() => Redraw();

    // the VIP points of a late payment count at once, also while the server is away
    void OnPurchaseCompleted() => Redraw();

    public void Redraw()
    {
        if (!Running) return;
        var profile = KnownProfile;
        loadingScreen.SetActive(profile is null);
        tabs.SetActive(memberId is null);
        for (var i = 0; i < page.Length; i++)
        {
            page[i].SetActive(i == tab && profile is not null);
            tabFace[i].sprite = i == tab ? "tab_on" : "tab_off";
        }
        if (profile is null) return;
        card.Show(profile, isMe: memberId is null, isWhole: currentProfile is not null);
        ManageInboxButtons();
    }

    void ManageInboxButtons()
    {
        var unread = ProfilesManager.Inbox.GetUnreadConversationCount();
        var hasNews = memberId is { } id && ProfilesManager.Inbox.NewMessageFromSender(id);
        inboxButtonText_myself.text = Localization.Localize("inbox") + (unread < 1 ? "" : $" ({unread})");
        inboxButtonText_others.text = Localization.Localize("messages") + (hasNews ? $" <size=70%>({Localization.Localize("new_upper")})</size>" : "");
    }

    void EnableTab(int index)
    {
        tab = index;
        Redraw();
    }

    void OpenProfileEditPopup() => profileEditPopup.SetActive(memberId is null);

    void OnClickAchievement() => achievementFlyout.SetActive(memberId is null && !achievementFlyout.ActiveSelf);

    void OnOtherInboxClicked() => OpenConversation(KnownProfile!);

    public void OpenConversation(Profile other) => LeaveFor(back => UIProfileConversationPopup.Show(other, back, comesFirst: memberId is not null));

    void OnClickWall() => LeaveFor(back => UIPlayerProfileHandler.ShowPlayerProfile(Json.TextOf(memberId), ProfileTab.WallPost, back));

    void OnClickConnect()
    {
        // the popup promises the reward
        if (SignInReward.IsPaid) FacebookPlugin.PerformTask(FBTasks.TASK_LOGIN);
        else LeaveFor(_ => ConnectionlessPopupManager.EnableWindow<FacebookLoginPopup>());
    }

    void Close()
    {
        var back = whenClosed;
        Object.SetActive(false);
        back?.Invoke();
    }
}
