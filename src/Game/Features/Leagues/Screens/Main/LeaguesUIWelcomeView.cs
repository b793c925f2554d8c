/*
 * Fills the league's home page from the player's profile, his club and the running events. Redraw
 * writes it all and ends with UpdateLogic, which holds only what the passing of time changes: the
 * contribution caption and the collecting of the pro coins. The click handlers change nothing here
 * and only open other windows.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>A member's first page: his points, his pro pass, the day's events and the race of his tier.</summary>
public sealed class LeaguesUIWelcomeView : LeaguesView
{
    public AvatarSlot myAvatar;
    public Label myRankText, contributeButtonLabel, leaguePointsText, leagueProTimerText, leagueProActiveInfoText, eventProgressPercentText;
    public SceneObject leagueProInactiveGroup, leagueProActiveGroup;
    public Sprite leagueProBadge;
    public Button leagueProActiveButton;
    public Slider eventProgressSlider;

    /// <summary>From 0 to 1. Each event weighs as much as it asks for, and what is won beyond that doesn't count.</summary>
    public static decimal GetAverageEventCompletion(IEnumerable<LeagueEvent> events)
    {
        var running = events.Where(one => one.Current).ToList();
        var required = running.Sum(one => one.Goal);
        // With goals of 100 and 300 and 150 coins won in each, this gives (100 + 150) / 400 =
        // 0.625. If no event runs, the sum of goals is 0 and the division is skipped.
        return required > 0 ? running.Sum(one => Math.Min(one.GetCoins, one.Goal)) / required : 0;
    }

    protected override void Redraw()
    {
        // Without a club there is no rank to show, so the page keeps its former content, and
        // UpdateLogic isn't reached from here either.
        if (DAO.MyGuild is not { } club)
        {
            Log.Warn("LeaguesUIWelcomeView: not ready, null profile or guild");
            return;
        }

        var (me, rank) = (DAO.MyProfile, club.GetRankInGuildById(DAO.MyId));
        myAvatar.SetPlayerAvatarSprite();
        leaguePointsText.text = Localization.Format("league_pts_colon_x_upper", Brief(me.leaguePoints));
        myRankText.text = $"{rank.InFull()}<size=40%>{Ordinal.AddOrdinal(rank)}\n{Localization.Localize("in_club_upper")}</size>";

        leagueProInactiveGroup.SetActive(!me.isProMembershipActive);
        leagueProActiveGroup.SetActive(me.isProMembershipActive);
        leagueProBadge.sprite = ProPasses.BadgeOf(me);

        var completion = GetAverageEventCompletion(EVENTS_API.CurrentEvents);
        eventProgressSlider.value = (float)completion;
        eventProgressPercentText.text = Percent(completion) + "%";
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        // The caption comes from the contribute button's own rule, so that both show the same
        // state or countdown.
        contributeButtonLabel.text = LeaguesUIContributeButton.Caption;
        // One reading of canCollect decides the button, the timer and the info text, so that the
        // three can't disagree.
        var (canCollect, pass) = (DAO.CanCollectProCoins, DAO.MyProfile.proMembershipLevel);
        leagueProActiveButton.interactable = canCollect;
        leagueProTimerText.text = canCollect ? Localization.Localize("COLLECT") : Localization.Format("next_daily_coins_x_upper", TimeTool.FormatClock(DAO.GetProTimeUntilCollect()));
        leagueProActiveInfoText.text = Localization.Format(canCollect ? "get_league_pro_info_ready" : "get_league_pro_info_2", ProPasses.Coins(pass), ProPasses.Bonus(pass));
    }

    void OnLeagueProClicked() => LeaguesUIProPromoPopup.Offer(TrackerPurchasePoints.Leagues_Home_League_Pro);

    void OnLeagueProActiveClicked() => LeaguesUIProBonusPopup.Show();

    void OnLeaguePointsClicked() => ConnectionlessPopupManager.EnableWindow<LeaguesUILPScoreCard>();
}
