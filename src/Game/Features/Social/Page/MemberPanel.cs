namespace Brightwin;

/// <summary>Whose page it is, and what the player can do about him: follow, block or report.</summary>
public sealed class MemberPanel : Component
{
    public AvatarSlot avatarSlot;
    public Label nameLabel, locationLabel, relationLabel;
    public SceneObject others, followButton, unfollowButton, dailyClubButton, clubBadge;
    public Label clubNews;

    PlayerProfile shown = new();

    static SocialManager Social => SocialManager.Instance;

    protected override void OnCreate() => NotificationCenter.Observe(this, ClubManager.OnClubSyncResponse);

    public void Show(PlayerProfile profile)
    {
        shown = profile;
        avatarSlot.SetAvatarSprite(profile);
        nameLabel.text = profile.name;
        ShowPlaces();
        var follows = Social.MyProfile?.Follows(profile.MemberId) == true;
        var relation = profile.me ? "me" : Social.IsBlockingMe(profile.MemberId) ? "blocker" : Social.MyProfile?.GetRelation(profile.MemberId) ?? "Other";
        relationLabel.text = relation == "Other" ? "" : Localization.Localize("relation_" + relation);
        // one who is being blocked stays until the server has answered
        others.SetActive(!profile.me && !Social.IsBlockedPlayer(profile.MemberId));
        followButton.SetActive(!follows && !Social.IsBlockingMe(profile.MemberId));
        unfollowButton.SetActive(follows);
        dailyClubButton.SetActive(profile.me && ClubManager.IsUnlocked);
        if (dailyClubButton.ActiveSelf) ClubManager.Instance.sync(force: false);
    }

    void OnClubSyncResponse()
    {
        ShowPlaces();
        var waiting = ClubManager.Instance.numRewards;
        clubBadge.SetActive(waiting > 0);
        clubNews.ShowAmount(waiting, "0");
    }

    /// <summary>His home town and his daily club. The player's own club may be newer than his page.</summary>
    void ShowPlaces()
    {
        var club = (shown.me ? ClubManager.Instance.userClubInfo?.name : null) ?? shown.ClubName;
        locationLabel.text = string.Join(" · ", new[] { Profile.Entered(shown.Location), club }.Where(text => text != ""));
    }

    void OpenDailyClub() => Object.GetAbove<UIPlayerProfileHandler>()!.LeaveFor(DailyClubWindow.Show);

    void Follow()
    {
        Social.FollowMember(shown.MemberId);
        Show(shown);
    }

    void Unfollow()
    {
        Social.UnfollowMember(shown.MemberId);
        Show(shown);
    }

    void Block()
    {
        Social.BlockMember(shown.MemberId);
        Show(shown);
    }
}

/// <summary>Opens a letter to support about the member whose page shows.</summary>
public sealed class ReportUserHelpshiftButton : Component
{
    void OnClick()
    {
        if (Object.GetAbove<UIPlayerProfileHandler>()!.currentProfile is { } member)
            HelpshiftPlugin.Instance.ShowSupport(Localization.Format("ReportUser_PrefillText", member.name, member.MemberId));
    }
}
