/*
 * Fills one row of a club list and handles its clicks. UpdateUIFromGuild sets what all rows share,
 * then takes the ranking or the offer branch, depending on whether the row has a Rank label. The
 * clicks act on the club id stored by the last fill, and answering an invitation also has the list
 * above rebuild itself.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>One club in a list: as one to join, with its invitation, or with its place in a ranking.</summary>
public sealed class LeaguesUIGuildGridItem : Component
{
    const float RoomOfMotto = 18;

    public Sprite bgImage, GuildImage;
    public Label GuildNameText, GuildRestrictionText, GuildMemberCountText;
    public SceneObject member_count_section, YourClubObject;

    /// <summary>Its name, and below it what there is to say; the name of a club without a motto stands lower.</summary>
    public SceneObject words;

    /// <summary>In the rows of rankings.</summary>
    public Label? Rank, LeaguePointsAmount, SeasonRewardAmount;
    /// <summary>
    /// Must be set wherever Rank is, as the ranking branch uses it without a null check.
    /// </summary>
    public SceneObject? league_season_reward_section;

    /// <summary>In the rows of clubs to join.</summary>
    public Label? FreeCointAmount, joinButtonLabel;
    public VipTiersSprite? vip_tier_section;
    public Sprite? tierImage;
    public LeaguesUITierText? tiertext;
    public Button? joinButton, ignoreButton;

    int guildDisplaying = GuildMember.None;

    /// <param name="place">In its list, from 0.</param>
    public void UpdateUIFromGuild(Guild club, GuildsListType list, int place)
    {
        guildDisplaying = club.ServerId;
        GuildImage.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(club.AvatarId);
        GuildNameText.text = club.Name;
        GuildRestrictionText.text = Localization.Localize(
            !club.InviteRequired ? "anyone_can_join_upper" : DAO.MyProfile.PendingGuildRequestId == club.ServerId ? "requested_upper" : "invite_only_upper");
        GuildMemberCountText.text = $"{club.MemberCount}/{club.maximumMembers}";
        YourClubObject.SetActive(club.ServerId == DAO.MyProfile.GuildServerId);
        // The row's own layout picks the branch; the list type only tells a final ranking from a
        // running one, and an invitation from an open offer.
        if (Rank is not null) ShowRanking(club, isFinal: list == GuildsListType.season_end_ranking, place);
        else ShowOffer(club, isInvitation: list == GuildsListType.invites);
    }

    void ShowRanking(Guild club, bool isFinal, int place)
    {
        Rank!.text = club.rank.ToString();
        LeaguePointsAmount!.text = Brief(club.LeaguePoints);
        // A final ranking is judged by the tier of last season, not by the one the club record
        // holds now.
        bgImage.sprite = "club_row_" + LeagueTiers.ProspectOf(club.rank, isFinal ? DAO.LastSeason.Tier : club.tier);
        member_count_section.SetActive(!isFinal);
        league_season_reward_section!.SetActive(isFinal);
        // A running ranking keeps the restriction text and the member count; a final one shows the
        // motto and the reward instead.
        if (!isFinal) return;
        // The reward goes by the place in the list, from 0, while the label above shows the club's
        // own rank.
        SeasonRewardAmount!.text = Brief(LeaguesEconomy.GetRewardForLeagueRank((GuildTier)DAO.LastSeason.Tier, place));
        GuildRestrictionText.text = club.Motto;
        // Set in both cases, so a row filled again doesn't keep the offset of the club before.
        words.LocalPosition = new(0, club.Motto == "" ? -RoomOfMotto : 0, 0);
    }

    void ShowOffer(Guild club, bool isInvitation)
    {
        vip_tier_section!.Object.SetActive(club.requiredVIPLevel > 0);
        vip_tier_section.UpdateSprite(VipTiers.GetTierNameFromVipLevel(club.requiredVIPLevel));
        FreeCointAmount!.text = Brief(club.CoinsPerDay);
        tierImage!.sprite = LeagueTiers.EmblemOf(club.tier);
        tiertext!.UpdateUI(club.tier);
        // Other offers leave the two buttons untouched, so they needn't have them.
        if (!isInvitation) return;
        ignoreButton!.interactable = !DAO.IsInvitationUnderWay;
        // Joining needs all that ignoring needs, and also a sufficient VIP level, a free place and
        // no founding under way.
        joinButton!.interactable = ignoreButton.interactable && club.requiredVIPLevel <= VipHandler.GetVIPLevel() && !club.IsFull && !LeagueDeals.IsOpen(LeagueDeal.Kinds.Founding);
        joinButtonLabel!.text = Localization.Localize(club.IsFull ? "club_full_upper" : "join_club_upper");
    }

    void OnClickGuildItem() => LeaguesUIGuildInfoPopup.Show(guildDisplaying);

    void OnClick_JoinButton()
    {
        DAO.RespondToClubInvite(guildDisplaying, accepted: true);
        // Rebuilds after the answer, so that the rows read the new state of the invitation; the
        // row must lie beneath a list view.
        Object.GetAbove<LeaguesUIGuildListView>()!.SetupUI();
    }

    void OnClick_IgnoreButton()
    {
        DAO.RespondToClubInvite(guildDisplaying, accepted: false);
        // Taken out before the rebuild, which would otherwise read the invitations with this one
        // still among them.
        DAO.RemoveGuildInviteById(guildDisplaying);
        Object.GetAbove<LeaguesUIGuildListView>()!.SetupUI();
    }
}
