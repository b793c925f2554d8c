/*
 * Fills the first page of the profile window in one pass of Show, and keeps no state of its own
 * between calls. Whose profile it is decides which buttons appear, and whether its details have
 * come decides between figures and question marks. The club part is handed to ProfileClub, which
 * goes on refreshing itself afterwards.
 */
namespace Brightwin;

/// <summary>The first page of the profile window: face, name, levels and records.</summary>
public sealed class ProfileCard : Component
{
    public AvatarSlot avatarSlot;
    public Label playerLevel, playerName, playerLocation, vipTier, biggestBigWin, lifetimeLeaguePoints, connectReward;
    public VIPBarDisplay vipBar;
    public Slider xpSlider;
    public AchievementLevelDisplay achievementDisplay;
    public SceneObject waitsForMore, globe, editButton, inboxButton_others, wallButton, connectButton, clubRewards;
    public ProfileClub club;
    public UIGrid actions;

    /// <param name="isWhole">False while only his club has told of him.</param>
    public void Show(Profile profile, bool isMe, bool isWhole)
    {
        avatarSlot.Setup(profile);
        (playerName.text, playerLocation.text) = (profile.Name, profile.EnteredHometown);
        globe.SetActive(profile.EnteredHometown != "");
        if (isWhole) playerLevel.ShowAmount(profile.Level, "0");
        else playerLevel.text = "?";
        xpSlider.Object.SetActive(isMe);
        // This is the player's own experience, whoever's profile shows; the slider is hidden for
        // others. A need of 0 gives 0 instead of a division by zero, and experience beyond the
        // need stays at a full bar.
        xpSlider.value = Economy.xpNeeded > 0 ? Math.Clamp((float)(App.Player.experience / Economy.xpNeeded), 0, 1) : 0;

        vipBar.ShowProfile(profile.VipLevel, isMe);
        vipTier.text = VipTiers.GetTierNameFromVipLevel(profile.VipLevel).ToString().ToUpperInvariant();
        achievementDisplay.Object.SetActive(isWhole);
        waitsForMore.SetActive(!isWhole);
        // Set even while the display is hidden, so that it never holds on to the profile shown
        // before.
        achievementDisplay.Profile = profile;
        (biggestBigWin.text, lifetimeLeaguePoints.text) = isWhole ? (Abbreviated(profile.BiggestWin), Abbreviated(profile.LifetimeLeaguePoints)) : ("???", "???");

        club.Show(profile);

        editButton.SetActive(isMe);
        clubRewards.SetActive(isMe);
        var isBlocked = SocialManager.Instance.IsBlockedPlayer(Json.TextOf(profile.ServerId));
        inboxButton_others.SetActive(!isMe && !isBlocked);
        wallButton.SetActive(!profile.IsAdmin && !isBlocked && SocialManager.Instance.IsAvailable);
        connectButton.SetActive(isMe && FacebookPlugin.TaskAvailable(FBTasks.TASK_LOGIN));
        connectReward.text = Localization.Localize("social_connect") + (SignInReward.IsPaid ? "" : " +" + MetricSystem.Abbreviate(SignInReward.Credits, useColor: false));
        // Asked for only after the buttons above have been shown or hidden, since the layout
        // depends on which remain.
        actions.repositionNow = true;
    }

    static string Abbreviated(decimal amount) => MetricSystem.Abbreviate(amount, maxValueWithoutAbbr: 1000);
}
