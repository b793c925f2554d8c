namespace Brightwin;

/// <summary>The player's face in the lobby's upper bar; it opens his profile.</summary>
public sealed class PlayerProfileButton : Component
{
    public AvatarSlot profileAvatar;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, News.OnCloseOtherWindowFocus, ProfileServerController.PROFILE_UPDATE_NOTIFICATION);

    protected override void OnEnable() => profileAvatar.SetPlayerAvatarSprite();

    void OnDataReady() => profileAvatar.SetPlayerAvatarSprite();

    void OnCloseOtherWindowFocus() => profileAvatar.SetPlayerAvatarSprite();

    void OnMyProfileUpdateRecieved() => profileAvatar.SetPlayerAvatarSprite();

    void ShowPlayerProfile()
    {
        if (FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.PLAYER_PROFILE)) PlayerProfileWindow.Show(null);
    }
}

/// <summary>The inbox in the lobby's top menu, with the number of what is unread.</summary>
public sealed class UIProfileInboxMenuButton : UILobbyTopMenuButton
{
    public FeatureButtonFace face;

    protected override void OnCreate() => NotificationCenter.Observe(this, InboxClient.HEADLINES_UPDATE_NOTIFICATION, News.OnCloseOtherWindowFocus);

    // a letter may have come while the bonus wheel hid the lobby
    protected override void OnEnable() => UpdateDisplay();

    void OnHeadlinesUpdateRecieved() => UpdateDisplay();

    void OnCloseOtherWindowFocus() => UpdateDisplay();

    void UpdateDisplay()
    {
        SetActiveStateAndHanldeGrid(PlayerProfileWindow.CanShowProfileWindow);
        face.ShowBadge(ProfilesManager.Inbox.GetUnreadConversationCount());
        face.Pulse(InboxGifts.Current.Waiting.Count > 0);
    }

    void onInboxButtonClicked() => PlayerProfileWindow.Show(null, tab: PlayerProfileWindow.TAB_INBOX);
}

/// <summary>The small menu of the profile window: the settings, and the way out of the game.</summary>
public sealed class ProfileOptionsPopup : Component
{
    public SceneObject optionsWindow;

    protected override void OnEnable() => optionsWindow.SetActive(false);

    void OnOptionsMenuButtonClick() => optionsWindow.SetActive(!optionsWindow.ActiveSelf);

    void OnSettingsClick() => Object.GetAbove<PlayerProfileWindow>()!.LeaveFor(_ => ConnectionlessPopupManager.EnableWindow<SettingsWindow>());

    void OnExitClick() => Object.GetAbove<PlayerProfileWindow>()!.LeaveFor(_ => QuitConfirmPopup.Show(true));
}
