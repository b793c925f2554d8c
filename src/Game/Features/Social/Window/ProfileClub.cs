/*
 * Shows the club of the profile last passed to Show, and lets the player invite someone who has
 * none. Show remembers the profile and may ask the league data for its club; Refresh then redraws
 * from the fields shown, club and isInvited, and runs again at each data notice and as an
 * invitation proceeds. Disabling clears shown, after which Refresh does nothing until the next
 * Show.
 */
namespace Brightwin;

/// <summary>The club of the player whose profile shows. One without a club can be invited, by the leaders of the player's own.</summary>
public sealed class ProfileClub : Component
{
    const float TooltipSeconds = 4;

    public SceneObject clubGroup, clubInviteDisabledOverlayButton, inviteTooltipGroup;
    public Sprite clubCrest;
    public Button clubInviteButton;
    public Label clubName, clubTier, inviteTooltip;

    Profile? shown;
    Guild? club;
    bool isInvited;

    static LeaguesDataController Clubs => LeaguesManager.DAO;

    static bool MayInvite => Clubs.MyProfile.IsLeaderOrCoLeader;

    public void Show(Profile profile)
    {
        var isAnother = profile != shown;
        shown = profile;
        // The same profile shown again keeps its mark, so its invite button doesn't open a second
        // time.
        if (isAnother) isInvited = false;
        // one that is known may have changed its place
        if (isAnother && LeaguesManager.IsAvailable && ClubOf(profile) is > 0 and var id) Clubs.GetGuildAndMembers(id);
        Refresh();
    }

    static bool IsMine(Profile profile) => profile == ProfilesManager.PROFILES.MyProfile;

    static int ClubOf(Profile profile) => IsMine(profile) ? Clubs.MyProfile.GuildServerId : profile.GuildServerId;

    /// <summary>
    /// The notice arrives by name, so the method OnDataUpdate must be called the same as the enum
    /// member.
    /// </summary>
    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnDataUpdate));

    protected override void OnDisable()
    {
        shown = null;
        HideTooltip();
    }

    void OnDataUpdate() => Refresh();

    void Refresh()
    {
        if (shown is null) return;
        // FindClub still reads the old club here. If club 7 is on show and GetGuild(7) gives null,
        // it stays; if the id has become 9 and that is unknown, the result is null and the group
        // hides.
        club = LeaguesManager.IsAvailable ? FindClub(ClubOf(shown)) : null;
        clubGroup.SetActive(club is not null);
        if (club is not null) (clubName.text, clubTier.text) = (club.Name, LeagueTiers.Standing(club));
        clubCrest.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(club?.AvatarId ?? 0);

        var offers = !IsMine(shown) && !shown.IsAdmin && !SocialManager.Instance.IsBlockedPlayer(Json.TextOf(shown.ServerId)) && shown.GuildServerId == Profile.NoClub && LeaguesManager.IsAvailableAndInGuild;
        clubInviteButton.Object.SetActive(offers);
        clubInviteButton.interactable = offers && MayInvite && !isInvited;
        clubInviteDisabledOverlayButton.SetActive(offers && !MayInvite);
    }

    /// <summary>The league's data are forgotten and fetched anew now and then, but for the clubs of others.</summary>
    Guild? FindClub(int id) => Clubs.GetGuild(id) ?? (club?.ServerId == id ? club : null);

    void OnClickClub()
    {
        if (club is not { ServerId: var id }) return;
        var window = Object.GetAbove<PlayerProfileWindow>()!;
        // the player's own club lies behind this window there
        if (GameLevelLoadLogic.GetCurrentLoadedScene() == Game.GameScenes.clubs && id == Clubs.MyProfile.GuildServerId) window.Close();
        else window.LeaveFor(back => LeaguesUIGuildInfoPopup.Show(id, back));
    }

    void onClick_InviteButton()
    {
        var invited = shown!;
        // Set before the request goes out, which shuts the button while the answer is pending; a
        // failure opens it again.
        isInvited = true;
        Refresh();
        Clubs.InviteMemberToMyGuild(invited.ServerId, isSent =>
        {
            // The answer may come when this component is gone, disabled or showing someone else,
            // and must not mark the wrong profile.
            if (this == null || shown != invited) return;
            isInvited = isSent;
            Refresh();
            ShowInviteTooltip(isSent ? "invite_sent_ex" : "invite_error");
        });
    }

    void onClick_InviteDisabledOverlayButton() => ShowInviteTooltip("only_leaders_invite");

    void ShowInviteTooltip(string key)
    {
        inviteTooltip.text = Localization.Localize(key);
        inviteTooltipGroup.SetActive(true);
        // Drops the hiding still due from an earlier tooltip. Without this, one shown 3 seconds
        // after another would vanish after 1 second instead of 4.
        CancelCalls();
        CallLater(nameof(HideTooltip), TooltipSeconds);
    }

    void HideTooltip() => inviteTooltipGroup.SetActive(false);
}
