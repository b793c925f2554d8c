using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>Shows a member the standings of his tier first, and anybody else the tiers.</summary>
public sealed class LeaguesUIStandingAndTiers : LeaguesView
{
    public SceneObject standings, tiers;

    protected override void OnEnable() => ShowStandings(DAO.HasClub);

    // who has left his club meanwhile stands nowhere
    protected override void Redraw()
    {
        if (!DAO.HasClub && !DAO.IsClubLoading) ShowStandings(false);
    }

    void ShowStandings(bool show)
    {
        standings.SetActive(show);
        tiers.SetActive(!show);
    }

    void OnBackButtonPressed()
    {
        if (tiers.ActiveSelf && DAO.HasClub) ShowStandings(true);
        else LeaguesUIMainManager.Instance?.ToggleGuildStandingsTearsConainer();
    }
}

/// <summary>The families of tiers with the number of their clubs, and a mark on the player's.</summary>
public sealed class LeaguesUITiersView : LeaguesView
{
    /// <summary>Bronze first.</summary>
    public Label[] clubsInTierCountText = [];

    /// <summary>Master first.</summary>
    public SceneObject[] TierIconsForParent = [];

    public Label leaguePointsHintText;
    public SceneObject YouAreHereGroup;

    protected override void Redraw()
    {
        leaguePointsHintText.text = Localization.Format("league_points_hint", Brief(LeaguesEconomy.GetWinningsFromLeaguePoints(1), useColor: false));
        foreach (var (i, label) in clubsInTierCountText.Index()) label.text = $"{Localization.Localize("clubs_upper")}: {GetClubCountByTier(i).InFull()}";
        YouAreHereGroup.SetActive(DAO.MyGuild is not null);
        if (DAO.MyGuild is { } club) YouAreHereGroup.SetParent(TierIconsForParent[LeagueTiers.GuildTierToSimpleType(club.tier)], Pose.Local);
    }
}

/// <summary>The ranking of any one tier, with buttons to the tiers below and above.</summary>
public sealed class LeaguesUITierViewStandalone : LeaguesScreenPopup
{
    public LeaguesUIGuildTierDisplay tierDisplay;
    public LeaguesUIGuildListView listView;
    public Button prev, next;

    int curr_tier;

    public void Setup(int tier)
    {
        // new data have the table forgotten
        if (tier == curr_tier && DAO.GuildsInSearchedTier.Count > 0)
        {
            listView.SetupUI();
            return;
        }
        curr_tier = tier;
        tierDisplay.UpdateTierUI(tier);
        (prev.interactable, next.interactable) = (tier < LeagueTiers.Bottom, tier > LeagueTiers.Top);
        listView.ShowTier(tier);
    }

    void onClick_PrevButton() => Setup(curr_tier + 1);

    void onClick_NextButton() => Setup(curr_tier - 1);
}

/// <summary>What the club's tier pays at the season's end, by rank.</summary>
public sealed class LeaguesUISeasonRankRewardsStats : LeaguesClubView
{
    public Label text1to2, text3to5, text6to11, text12plus;
    public SceneObject promotion, demotion;

    protected override void Show(Guild club)
    {
        var reward = LeaguesEconomy.GetSeasonRewardForTier((GuildTier)club.tier);
        (text1to2.text, text3to5.text) = (BriefCredits(reward.GetCategory1Reward), BriefCredits(reward.GetCategory2Reward));
        (text6to11.text, text12plus.text) = (BriefCredits(reward.GetCategory3Reward), BriefCredits(reward.GetCategory4Reward));
        promotion.SetActive(club.tier > LeagueTiers.Top);
        demotion.SetActive(club.tier < LeagueTiers.Bottom);
    }
}

/// <summary>Counts down to the season's end, and then asks once for the next season.</summary>
public sealed class LeaguesUISeasonTimer : FrameSkipper
{
    public Label timerText;

    bool hasRequestedUpdate;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var left = GetSeasonTimeRemaining();
        var isOver = left <= TimeSpan.Zero;
        timerText.text = isOver ? Localization.Localize("coming_soon") : TimeTool.FormatDayClock(left);
        if (isOver && !hasRequestedUpdate) RequestInitialData();
        hasRequestedUpdate = isOver;
    }
}
