namespace Brightwin;

/// <summary>A member's page: his figures, his wall, his donors and his relations. From its rows the player goes on to other pages, and back.</summary>
public sealed class UIPlayerProfileHandler : Component, HasSample, HasEnd
{
    /// <summary>Posted when the page shows another profile, or newer figures.</summary>
    public const string OnPlayerProfileUpdate = "OnPlayerProfileUpdate";

    const float SecondsBeforeFailure = 1;

    public MemberPanel member;
    public MemberLists lists;
    public PlayerProfilePopupManager profilePopUpManager;
    public SceneObject root, loadingScreen, backButton;

    /// <summary>The player's balance, on his own page.</summary>
    public SceneObject currencyPlayerStats;

    string memberId = PlayerMember.Me;
    ProfileTab tab;
    NavigationScreen? currentScreen;
    Action? whenClosed;

    /// <summary>Null while it is being fetched.</summary>
    public PlayerProfile? currentProfile { get; private set; }

    /// <summary>The page shows somebody else.</summary>
    public static bool IsOtherPlayerMode => Find.One<UIPlayerProfileHandler>() is { Running: true, currentProfile.me: false };

    public bool IsOver => !Social.IsAvailable;

    static SocialManager Social => SocialManager.Instance;

    /// <summary>Shows nothing of a member whom the player has blocked.</summary>
    /// <param name="memberId">None for the player himself.</param>
    /// <param name="whenClosed">Brings back the window that he came from.</param>
    /// <param name="place">Where the tab's list begins, from 0 at its top to 1 at its end.</param>
    public static void ShowPlayerProfile(string? memberId, ProfileTab tab = ProfileTab.Profile, Action? whenClosed = null, float place = 0)
    {
        var id = SocialManager.IdOf(memberId);
        if (!Social.IsAvailable || Social.IsBlockedPlayer(id) || ConnectionlessPopupManager.EnableWindow<UIPlayerProfileHandler>() is not { } page) return;
        if (page.Running) page.currentScreen!.place = page.lists.Place;
        (page.memberId, page.tab, page.lists.startsAt) = (id, tab, place);
        if (page.Running) page.LoadPlayerProfile();
        else page.whenClosed = whenClosed;
    }

    /// <summary>A change that the player has made doesn't reach the server. A page that is open, maybe another member's by now, makes way for the message.</summary>
    /// <param name="repeat">Makes the change again.</param>
    public static void TellOfLostChange(Action repeat)
    {
        if (Find.One<UIPlayerProfileHandler>() is { Running: true } page) page.LeaveFor(back => ShowNoConnectionPopUp(repeat + back));
        else ShowNoConnectionPopUp(repeat);
    }

    public static void ClosePlayerProfile() => Find.One<UIPlayerProfileHandler>()?.Object.SetActive(false);

    public static void FollowLink(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (!payload.AsksForWall) return;
        Social.MyProfile?.needToUpdate = true;
        // a change of the scene would drop the page from the queue
        if (Attention.IsOnTheWay()) Attention.WhenFree(ShowOwnWall);
        else ShowOwnWall();

        static void ShowOwnWall() => ShowPlayerProfile(null, ProfileTab.WallPost);
    }

    /// <summary>Closes the page for another window, which gets the way back to it.</summary>
    public void LeaveFor(Action<Action> open)
    {
        var (id, at, from) = (memberId, tab, whenClosed);
        Object.SetActive(false);
        open(() => ShowPlayerProfile(id, at, from));
    }

    public void ShowAndUpdateCurrency()
    {
        currencyPlayerStats.SetActive(true);
        NotificationCenter.Post(News.UpdatePlayerStats, this);
    }

    public void HideCurrencyStats() => currencyPlayerStats.SetActive(false);

    /// <summary>The first part of the page whose name contains this.</summary>
    public SceneObject? GetProfileElement(string name) => root.Children.FirstOrDefault(part => part.Name.Contains(name));

    public void FillWithSample() => (memberId, tab) = (PlayerMember.Me, ProfileTab.Friends);

    protected override void OnCreate()
    {
        SocialDelegator.Get(this).onProfile = GetProfileResponse;
        NotificationCenter.Observe(this, SocialManager.OnFollowsResponse, SocialManager.OnBlockedResponse, SocialManager.OnWallPostResponse,
            VipGiftMode.OnShowVipNotificationPopup, Donations25Manager.NOTIFICATION_DONOR_UPDATE);
    }

    protected override void OnEnable() => LoadPlayerProfile();

    protected override void OnDisable()
    {
        CancelCalls();
        NavigationTracker.Instance?.ClearProfileScreen();
        NotificationCenter.Post("OnClosePlayerProfile", this);
        ResourceCleaner.Instance?.Release();
    }

    void LoadPlayerProfile()
    {
        CancelCalls();
        var navigation = NavigationTracker.Instance!;
        currentScreen = navigation.AddScreen(ScreenType.Profile, memberId, tab);
        backButton.SetActive(navigation.Screens.Count(screen => screen.stype == ScreenType.Profile) > 1);
        currentProfile = null;
        root.SetActive(false);
        loadingScreen.SetActive(true);
        lists.composer.Open(MemberLists.WallOf(memberId));
        profilePopUpManager.CloseCurrentPopup();
        Refresh();
    }

    // how the player stands to another stands in his own profile
    void Refresh() => Ask(Social.IsMyProfileCurrent ? memberId : PlayerMember.Me);

    void Ask(string id) => SocialDelegator.Get(this).GetProfile(id);

    void GetProfileResponse(PlayerProfile? profile)
    {
        if (!Running) return;
        if (profile is null && currentProfile is null) CallLater(nameof(ShowNoConnectionPopUp), SecondsBeforeFailure);
        if (profile is null) return;
        if (profile.me && memberId != PlayerMember.Me)
        {
            Ask(memberId);
            return;
        }
        currentProfile = profile;
        UpdateCurrentPlayerProfile();
    }

    void UpdateCurrentPlayerProfile()
    {
        if (currentProfile is not { } profile) return;
        loadingScreen.SetActive(false);
        root.SetActive(true);
        member.Show(profile);
        lists.Show(profile, tab);
        if (profile.me) ShowAndUpdateCurrency();
        else HideCurrencyStats();
        NotificationCenter.Post(OnPlayerProfileUpdate, this);
    }

    void OnTabSelected(int index)
    {
        currentScreen!.tab = tab = (ProfileTab)index;
        lists.startsAt = 0;
        UpdateCurrentPlayerProfile();
    }

    void OnFollowsResponse(Notification reply) => AfterChange(reply);

    void OnBlockedResponse(Notification reply)
    {
        if (Running && reply.Get<bool>("success") && Social.IsBlockedPlayer(memberId))
        {
            NavigationTracker.Instance!.ClearProfileScreen();
            ShowPlayerProfile(null, ProfileTab.Blocked);
        }
        else
        {
            AfterChange(reply);
        }
    }

    void OnWallPostResponse(Notification reply)
    {
        if (Running && reply.Get<SocialRequest>("request")?.MemberId == memberId) Refresh();
    }

    // a donation may arrive under the page of whom it is for, as when the player comes back to his own
    void OnNewDonationSelected()
    {
        if (Running && currentProfile is { needToUpdate: true }) Refresh();
    }

    void OnShowVipNotificationPopup(Notification asked)
    {
        if (Running) profilePopUpManager.ShowPopUp<VipGiftInfoPopup>()?.Show(asked.Get<VipFriendGift>("gift")!);
    }

    void AfterChange(Notification reply)
    {
        if (Running && reply.Get<SRequestStatus>("status") != SRequestStatus.NoReachable) Refresh();
    }

    void ShowNoConnectionPopUp() => LeaveFor(ShowNoConnectionPopUp);

    static void ShowNoConnectionPopUp(Action tryAgain) => NoConnectionPopup.ShowPopup("PlayerProfile", null, again =>
    {
        if (again) tryAgain();
    });

    void GoBack() => NavigationTracker.Instance!.ExecuteBackAction();

    void Close()
    {
        Object.SetActive(false);
        whenClosed?.Invoke();
    }
}
