/*
 * Shows players as tappable rows, and the friends list built on them. The list first draws the
 * friends that the profile client already holds, then asks the server with the ids from the social
 * network and draws again on the answer. The plugin's notices lead through the same steps. A
 * tapped friend replaces the profile window with his own, which gets the way back.
 */
namespace Brightwin;

/// <summary>Base of the rows that show one player by his profile.</summary>
public class PlayerGridItem : Component
{
    public AvatarSlot avatarSlot;
    public Label nameText;

    Action<Profile>? ThisClickedCallback;

    public Profile? curr_profile { get; private set; }

    /// <summary>Without a profile the row is hidden.</summary>
    public void UpdateFromProfile(Profile? profile, Action<Profile>? tapped)
    {
        (curr_profile, ThisClickedCallback) = (profile, tapped);
        Object.SetActive(profile is not null);
        if (profile is null) return;
        avatarSlot.Setup(profile);
        nameText.text = profile.Name;
        UpdateMoreFromProfile(profile);
    }

    protected virtual void UpdateMoreFromProfile(Profile profile) { }

    protected void OnPlayerClicked()
    {
        if (curr_profile is { } profile) ThisClickedCallback?.Invoke(profile);
    }
}

/// <summary>The player's friends from the social network, and the way to get more.</summary>
public sealed class PlayerProfileFriendsList : ScrollingList<Profile, PlayerGridItem>
{
    public Label inviteCaption;

    PlayerProfileWindow Window => Object.GetAbove<PlayerProfileWindow>()!;

    protected override void OnCreate() => NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate);

    protected override void OnEnable() => TryAgain();

    protected override void Fill(PlayerGridItem row, Profile friend, int index) =>
        row.UpdateFromProfile(friend, _ => Window.LeaveFor(back => PlayerProfileWindow.Show(friend.ServerId, back)));

    void OnFacebookPluginUpdate(Notification update)
    {
        // USER_INFO is passed over, as it says nothing of friends. A LOGIN notice counts as come
        // whatever its "success" says; other requests go by that flag.
        if (Running && update.Get<FBRequest>("request") is not FBRequest.USER_INFO and var request) Show(request == FBRequest.LOGIN || update.Get<bool>("success"));
    }

    void TryAgain()
    {
        Show(hasCome: true);
        // With ids at hand, Show has already asked the server; without them they must be fetched
        // first.
        if (FacebookPlugin.userFriendsIds is null) FacebookPlugin.GetUserFriends();
    }

    /// <param name="hasCome">False when the network hasn't told who plays.</param>
    void Show(bool hasCome)
    {
        inviteCaption.text = Localization.Localize(FacebookPlugin.IsLoggedIn ? "social_invite_friends" : "social_connect");
        states.emptyText.text = Localization.Localize(FacebookPlugin.IsLoggedIn ? "profile_no_friend_plays" : "profile_no_friends");
        Setup(hasCome);
        if (FacebookPlugin.IsLoggedIn && hasCome && Items.Count == 0) states.ShowLoading();
        // Must stay last: a request that can't be sent is answered at once with false, and
        // ShowLoading after it would cover that result.
        if (FacebookPlugin.userFriendsIds is { } ids) ProfilesManager.PROFILES.GetOnlinePlayers(Setup, ids);
    }

    void Setup(bool hasCome)
    {
        // Also runs as the answer to a request, by which time the list may be gone or hidden.
        if (this == null || !Running) return;
        ShowItems(ProfilesManager.PROFILES.GetOnlinePlayersList("friends"));
        states.ShowResult(Items.Count, hasCome);
    }

    void OnInviteFriendsClicked()
    {
        if (FacebookPlugin.IsLoggedIn) Window.LeaveFor(_ => ConnectionlessPopupManager.EnableWindow<FacebookInvitePopup>());
        else FacebookPlugin.PerformTask(FBTasks.TASK_LOGIN);
    }
}
