using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>Which clubs a list shows.</summary>
public enum GuildsListType { open, search, ranking, season_end_ranking, ranking_tier, invites }

/// <summary>A list of clubs, which asks for them when it comes into view.</summary>
public sealed class LeaguesUIGuildListView : ScrollingList<Guild, LeaguesUIGuildGridItem>
{
    const int MostMatches = 25;

    public GuildsListType viewType;

    /// <summary>Asks for its clubs whenever it comes into view, and is built anew when clubs have come.</summary>
    public bool updateOnEnable = true, listenForGuildListUpdate = true;

    string searchTerm = "";
    int tier;
    bool awaitsTier;
    double nextSlowRefresh;

    List<Guild> Clubs => viewType switch
    {
        GuildsListType.open => DAO.GuildsToJoin,
        GuildsListType.search => [.. DAO.GetKnownGuildsByName(searchTerm).Take(HasQuery ? MostMatches : 0)],
        GuildsListType.ranking => DAO.GuildsInMyTier,
        GuildsListType.season_end_ranking => DAO.LastSeason.ClubRanking,
        GuildsListType.ranking_tier => awaitsTier ? [] : DAO.GuildsInSearchedTier,
        _ => DAO.GuildsInvited,
    };

    /// <summary>Hears of each time that the list has been built.</summary>
    public Action<ScrollPanel>? OnGuildListFinishedUIUpdate { get; set; }

    bool HasQuery => searchTerm.Length >= LeaguesDataController.ShortestQuery;

    /// <summary>The table was emptied under its rows, by a data flush or a new day; they stay until it has come again.</summary>
    bool IsForgotten => viewType == GuildsListType.ranking_tier && !awaitsTier && Items.Count > 0 && DAO.GuildsInSearchedTier.Count == 0;

    /// <summary>A season's final ranking begins with the player's club in view.</summary>
    protected override float RestsAt => viewType == GuildsListType.season_end_ranking && Items.Count > 1 ? Math.Max(DAO.LastSeason.Rank - 1, 0) / (Items.Count - 1f) : 0;

    protected override bool StaysInPlace => viewType is GuildsListType.open or GuildsListType.invites;

    public void SetupUI()
    {
        if (!Running || IsForgotten) return;
        ShowItems(Clubs);
        if (viewType == GuildsListType.search) states.emptyText.text = Localization.Localize(HasQuery ? "clubs_none_found" : "clubs_search_hint");
        if (awaitsTier) states.ShowLoading();
        else states.ShowResult(Items.Count, hasCome: viewType != GuildsListType.ranking_tier);
    }

    public void ShowTier(int wanted)
    {
        tier = wanted;
        Fetch();
    }

    protected override void OnCreate()
    {
        if (listenForGuildListUpdate) NotificationCenter.Observe(this, nameof(OnGuildListUpdate), nameof(OnMyProfileUpdate));
        NotificationCenter.Observe(this, nameof(OnError_Null_Response), InitialDataRead);
    }

    protected override void OnEnable()
    {
        if (updateOnEnable && viewType != GuildsListType.ranking_tier) Fetch();
    }

    protected override void OnUpdate()
    {
        if (((viewType == GuildsListType.search && HasQuery) || IsForgotten) && World.Current.Now > nextSlowRefresh) Fetch();
    }

    protected override void Fill(LeaguesUIGuildGridItem row, Guild club, int index) => row.UpdateUIFromGuild(club, viewType, index);

    protected override void OnSettled() => OnGuildListFinishedUIUpdate?.Invoke(scroll);

    void Fetch()
    {
        nextSlowRefresh = World.Current.Now + SlowRefreshRequestInterval;
        var isAsked = Ask();
        SetupUI();
        if (isAsked && Items.Count == 0) states.ShowLoading();
    }

    bool Ask()
    {
        switch (viewType)
        {
            case GuildsListType.open:
                DAO.UpdateEligibleGuildsToJoin();
                return true;
            case GuildsListType.search:
                return DAO.GetGuildsByName(searchTerm) is not null;
            case GuildsListType.ranking:
                DAO.GetGuildsInMyTier();
                return true;
            case GuildsListType.ranking_tier:
                awaitsTier = true;
                DAO.RequestGuildsByTier(tier, GuildTiersResponse);
                return true;
            case GuildsListType.invites:
                DAO.UpdateMyGuildInvites();
                return true;
            default:
                return false;
        }
    }

    void GuildTiersResponse()
    {
        awaitsTier = false;
        SetupUI();
    }

    void SearchForGuildByName(string term)
    {
        searchTerm = term.Trim();
        Fetch();
    }

    // what a search or another tier has shown was forgotten before them
    void OnLeaguesInitialData() => nextSlowRefresh = 0;

    void OnGuildListUpdate() => SetupUI();

    /// <summary>A club may have got his request.</summary>
    void OnMyProfileUpdate() => SetupUI();

    void OnError_Null_Response()
    {
        SetupUI();
        if (Running && !awaitsTier && (viewType != GuildsListType.search || HasQuery)) states.ShowResult(Items.Count, hasCome: false);
    }

    void TryAgain() => Fetch();
}
