using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>The end of a season: the final table with the club's reward, and then its best members with theirs.</summary>
public sealed class LeaguesUISeasonRewards : LeaguesScreenPopup
{
    const float SecondsOfCoins = 2.25f;
    const int MinutesOfADay = 1440;

    public SceneObject section_seasonRewards, section_seasonMVPs;
    public LeaguesUIGuildTierDisplay tierDisplay;
    public Button collectButton;
    public Label rewardText, placeText, club_name_mvps;

    /// <summary>The window that follows a season's result is about that season, too.</summary>
    public bool IsNextWelcome => !Running && DAO.LastSeason.HasLaterOnes && AbstractWindowsManager.Instance is not { IsEmpty: false };

    static decimal Reward => LeaguesEconomy.GetCreditsForCoinsMultiplier(DAO.LastSeason.Reward);

    /// <summary>Shows what is left of a season's result, once the player's club is known, and then the next one's. Who has no club loses them.</summary>
    public void Show()
    {
        if (DAO.IsClubLoading || IsCallWaiting(nameof(NextPhase))) return;
        var season = DAO.LastSeason;
        if (DAO.MyGuild is not { } club)
        {
            // what he already sees is his
            if (!Running) season.DropRewards();
            return;
        }
        if (IsNextWelcome) season.MoveOn();
        if (Reward == 0 && season.Mvps.Count == 0)
        {
            // the player had left before he was told
            if (season.IsPromotion || season.IsDemotion) ConnectionlessPopupManager.EnableWindow<LeaguesUINewSeasonWindow>();
            return;
        }
        if (section_seasonMVPs.Active) return;

        tierDisplay.UpdateTierUI(LeaguesUINewSeasonWindow.LastTierOf(club));
        placeText.text = Localization.Format("season_place", Ordinal.GetOrdinalFormat(DAO.LastSeason.Rank >= 0 ? DAO.LastSeason.Rank : club.rank));
        rewardText.text = Reward.InFull();
        club_name_mvps.text = $"{(season.Club ?? club).Name} {Localization.Localize("mvps").ToUpperInvariant()}";
        collectButton.interactable = true;
        ShowSection(Reward != 0 ? section_seasonRewards : section_seasonMVPs);
        Open();
    }

    protected override void OnDisable() => CancelCalls();

    static void GrantBoost(decimal days) => TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, (int)Math.Round(days * MinutesOfADay));

    void ShowSection(SceneObject section)
    {
        section_seasonRewards.SetActive(section == section_seasonRewards);
        section_seasonMVPs.SetActive(section == section_seasonMVPs);
    }

    void OnCollectClicked()
    {
        if (Reward == 0) return;
        collectButton.interactable = false;
        LeaguesTracker.TrackSeasonRollover();
        CoinsEffects.Collect(rewardText.Object, () => Wallet.Pay(Reward, "Leagues Season Reward", Claim));
        CallLater(nameof(NextPhase), SecondsOfCoins);

        static void Claim()
        {
            DAO.LastSeason.Reward = 0;
            if (DAO.LastSeason.TakeEarlierMvpDays() is > 0 and var days) GrantBoost(days);
        }
    }

    void NextPhase()
    {
        if (DAO.LastSeason.Mvps.Count > 0) ShowSection(section_seasonMVPs);
        else GoOnToNewSeason();
    }

    void OnContinueClicked()
    {
        using (Prefs.InOneWrite())
        {
            if (DAO.LastSeason.MyMvpDays is { } days) GrantBoost(days);
            DAO.LastSeason.ClearMvps();
        }
        GoOnToNewSeason();
    }

    void GoOnToNewSeason()
    {
        if (DAO.HasClub && DAO.LastSeason.IsOfMyClub) ConnectionlessPopupManager.EnableWindow<LeaguesUINewSeasonWindow>();
        Close();
    }
}

/// <summary>Shows the club's old tier, tells whether it has risen or fallen, and turns to the new one.</summary>
public sealed class LeaguesUINewSeasonWindow : Component
{
    const float SecondsOfOldTier = 1.25f, SecondsOfNotice = 0.5f;

    public LeaguesUIGuildTierDisplay tierDisplay;
    public SceneObject promotionGroup, demotionGroup;

    /// <summary>The emblem. It begins "below" or "above" the middle step and hops there by "rise" or "fall"; where the tier stays it does "pop".</summary>
    public Animator emblemPop;

    /// <summary>The names on the steps, from the lowest. The club's new tier is the middle one.</summary>
    public LeaguesUITierText[] stairs = [];

    internal static int LastTierOf(Guild club) => DAO.LastSeason.Tier >= 0 ? DAO.LastSeason.Tier : club.tier;

    static int NextTierOf(Guild club) => DAO.LastSeason.Tier >= 0 ? DAO.LastSeason.NextTier : club.tier;

    protected override void OnEnable()
    {
        var club = DAO.MyGuild ?? new();
        tierDisplay.UpdateTierUI(LastTierOf(club));
        foreach (var (step, name) in stairs.Index())
        {
            var tier = NextTierOf(club) + stairs.Length / 2 - step;
            name.Object.Parent!.SetActive(tier >= LeagueTiers.Top);
            // the lowest tier's stairs begin with a step that has no name
            name.Object.SetActive(tier <= LeagueTiers.Bottom);
            name.UpdateUI(tier);
        }
        emblemPop.entrance = DAO.LastSeason.IsPromotion ? "below" : DAO.LastSeason.IsDemotion ? "above" : "idle";
        promotionGroup.SetActive(false);
        demotionGroup.SetActive(false);
        CallLater(nameof(NextPhase), SecondsOfOldTier);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        if (!Quitting.HasBegun) DAO.LastSeason.ForgetNewTier();
    }

    void NextPhase()
    {
        promotionGroup.SetActive(DAO.LastSeason.IsPromotion);
        demotionGroup.SetActive(DAO.LastSeason.IsDemotion);
        if (DAO.LastSeason.IsPromotion || DAO.LastSeason.IsDemotion) CallLater(nameof(ShowNewRank), SecondsOfNotice);
        else ShowNewRank();
    }

    void ShowNewRank()
    {
        if (DAO.MyGuild is not { } club) return;
        tierDisplay.UpdateTierUI(NextTierOf(club));
        emblemPop.SetTrigger(DAO.LastSeason.IsPromotion ? "rise" : DAO.LastSeason.IsDemotion ? "fall" : "pop");
    }
}
