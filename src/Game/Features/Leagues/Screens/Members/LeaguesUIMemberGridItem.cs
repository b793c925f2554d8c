/*
 * Shows one row of a member list and carries out what is tapped in it. LeaguesUIMembersView passes
 * a listing to UpdateUIFromMember, which keeps the member and any join request; the button
 * handlers then act on these two fields. A request turns the row into one to accept or reject,
 * while a plain member may get the options menu. The menu and the numbers take turns: one is
 * hidden while the other shows.
 */
using System.Globalization;
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>One member of a club, or one who asks to join, with what the player may do about him.</summary>
public sealed class LeaguesUIMemberGridItem : Component
{
    public Sprite bgImage, proMembershipItem;
    public AvatarSlot memberAvatarSlot;
    public Label rankText, memberNameText, memberVIPText, memberContributionText, memberPointsText, memberBonusDaysText, coLeaderButtonText, acceptInviteButtonText;
    public SceneObject leaderImage, coLeaderImage, mvpFlagObject, numbersSection, memberContributionElement, memberBonusElement;
    public SceneObject optionsButton, optionsMenu, coLeaderButton, inviteRequestTextObject, requestOptionsButton;
    public Button acceptInviteButton, rejectInviteButton;

    /// <summary>
    /// Null until the row is first filled, hence the null check at the start of UpdateUIFromMember.
    /// </summary>
    GuildMember member = null!;
    GuildJoinRequest? request;

    /// <param name="showLeaders">Marks the leader and co-leaders, as in the player's own club.</param>
    public void UpdateUIFromMember(MemberListing listing, bool showLeaders, bool showLeadersOptions, bool specialMVPMode)
    {
        // Compared before the new member is stored: a redraw of the same member leaves his menu
        // open, but it closes when the row passes to another, so that a tap can't hit the wrong
        // one.
        if (member?.GuildMemberId != listing.Member.GuildMemberId) optionsMenu.SetActive(false);
        (member, request) = (listing.Member, listing.Request);

        // a season's best come as they were when it ended; the player sees himself as he is today
        var (isOwn, looks) = member.GuildMemberId == DAO.MyId ? (true, DAO.MyProfile) : (false, member);
        bgImage.sprite = isOwn ? "club_row_own" : "list_row";
        rankText.text = request is null ? listing.Rank.ToString() : "<color=#FF0000FF>!</color>";
        memberAvatarSlot.SetAvatarSprite(looks.UseFacebook, looks.avatarId, looks.FacebookId);
        memberNameText.text = looks.name;
        memberVIPText.text = $"{VipTiers.GetTierNameFromVipLevel(looks.vipLevel).ToString().ToUpperInvariant()} {VipTexts.Level(looks.vipLevel)}";
        // Coins and points come from the listing even in the player's own row, unlike his name and
        // picture, so that they fit the list they stand in.
        memberContributionText.text = BriefCredits(member.GetLeagueCoins);
        memberPointsText.text = Brief(member.leaguePoints);
        // A reward of 1 takes the singular text; 1.5 is written "1.5" and 2 is written "2", with a
        // point in every language.
        memberBonusDaysText.text = Localization.Format(member.mvpReward == 1 ? "mvp_days_singular" : "mvp_days", member.mvpReward.ToString("0.##", CultureInfo.InvariantCulture));
        memberContributionElement.SetActive(!specialMVPMode);
        memberBonusElement.SetActive(specialMVPMode);

        leaderImage.SetActive(showLeaders && member.GuildMaster);
        // A member flagged as both leader and officer gets the leader's mark only.
        coLeaderImage.SetActive(showLeaders && member is { Officer: true, GuildMaster: false });
        mvpFlagObject.SetActive(member.mvp);
        proMembershipItem.sprite = ProPasses.BadgeOf(member);
        // The list must permit managing and the player must have the right to it; either alone
        // shows no options.
        ShowOptions(showLeadersOptions && MayManage(DAO.MyProfile, member));
    }

    /// <summary>The leader manages everybody else, a co-leader the plain members.</summary>
    public static bool MayManage(GuildMember me, GuildMember other) =>
        other.GuildMemberId != me.GuildMemberId && !other.GuildMaster && (me.GuildMaster || (me.Officer && !other.Officer));

    protected override void OnDisable() => optionsMenu.SetActive(false);

    void ShowOptions(bool mayManage)
    {
        var isRequest = request is not null;
        optionsButton.SetActive(mayManage && !isRequest);
        // Closes a menu left open when the right to it is lost. It must come before the next line,
        // which shows the numbers only if the menu is closed.
        if (!optionsButton.ActiveSelf) optionsMenu.SetActive(false);
        numbersSection.SetActive(!isRequest && !optionsMenu.ActiveSelf);
        // A co-leader may manage plain members but gets no button to promote them.
        coLeaderButton.SetActive(DAO.MyProfile.GuildMaster);
        coLeaderButtonText.text = Localization.Localize(member.Officer ? "demote_co_leader_upper" : "promote_co_leader_upper");

        inviteRequestTextObject.SetActive(isRequest);
        requestOptionsButton.SetActive(request is { requestedGuild.InviteRequired: true });
        // A full club blocks accepting but not rejecting. Setting both buttons here also unlocks
        // them after Answer has locked them.
        var isFull = request is { requestedGuild.IsFull: true };
        (acceptInviteButton.interactable, rejectInviteButton.interactable) = (!isFull, true);
        acceptInviteButtonText.text = Localization.Localize(isFull ? "full_upper" : "accept_upper");
    }

    void ToggleOptions()
    {
        optionsMenu.SetActive(!optionsMenu.ActiveSelf);
        numbersSection.SetActive(!optionsMenu.ActiveSelf);
    }

    /// <summary>
    /// Needs a row that holds a request; the field is null for a plain member.
    /// </summary>
    void AcceptRequest_button() => Answer(request!.AcceptRequest);

    void RejectRequest_button() => Answer(request!.RejectRequest);

    /// <summary>The row stays until the reply comes, so that a second tap can't answer the next request.</summary>
    void Answer(Action answer)
    {
        acceptInviteButton.interactable = rejectInviteButton.interactable = false;
        answer();
    }

    void ToggleCoLeader_button()
    {
        ToggleOptions();
        if (member.Officer) DAO.DemoteMember(member);
        else DAO.PromoteMember(member);
        // Redraws the list at once, without waiting for a reply. The row must lie within a
        // LeaguesUIMembersView.
        Object.GetAbove<LeaguesUIMembersView>()!.DoRefresh();
    }

    void RemovePlayer_button()
    {
        ToggleOptions();
        // Nobody is removed here: the dialog asks first and sends the request itself.
        LeaguesUIMainManager.Instance?.ShowRemovePlayerConfirmDialog(member);
    }

    void OnClick()
    {
        if (!PlayerProfileWindow.CanShowProfileWindow) return;
        // In a club's info popup the row makes that popup step aside and hands the result to the
        // profile window; elsewhere it hands over null.
        PlayerProfileWindow.Show(member.GuildMemberId, Object.GetAbove<LeaguesUIGuildInfoPopup>()?.StepAside(), member: member);
    }

    void OnClick_ProMembership()
    {
        Object.GetAbove<LeaguesUIGuildInfoPopup>()?.StepAside();
        var isMate = member.GuildServerId == DAO.MyProfile.GuildServerId;
        // The purchase point records whether the badge tapped was that of a club mate or of a
        // stranger.
        ProPasses.Open(isMate ? TrackerPurchasePoints.Leagues_ProMembership_My_Member : TrackerPurchasePoints.Leagues_ProMembership_Other_Member);
    }
}
