namespace Brightwin;

/// <summary>The dock's way to the tournaments. It is there once some run, and pulses while a prize waits.</summary>
public sealed class TournamentsButton : FrameSkipper
{
    public FeatureButtonFace face;
    public CameraOperator screen;

    protected override void UpdateLogic()
    {
        var prizes = TournamentPrizes.Unpaid.Count;
        face.Object.SetActive(prizes > 0 || SimTournamentManager.Instance?.getTournamentList().Count > 0);
        face.ShowBadge(prizes);
        face.Pulse(prizes > 0);
    }

    void OpenTournaments() => screen.TurnOn();
}

/// <summary>The lobby's screen of tournaments: one panel for each that runs.</summary>
public sealed class GlobalTournamentLobby : Component
{
    public Template<TournamentGamePanel> tournamentPrefab;
    public UIGrid grid;

    /// <summary>Shown while none runs.</summary>
    public SceneObject nothingRuns;

    readonly List<TournamentGamePanel> tournamentPanelList = [];

    protected override void OnCreate() => NotificationCenter.Observe(this, SimTournamentManager.TournamentExpired, SimTournamentManager.MachinesChanged);

    protected override void OnEnable()
    {
        SimTournamentManager.Instance?.UpdateTournamentsRapidly = true;
        Refresh();
    }

    protected override void OnDisable() => SimTournamentManager.Instance?.UpdateTournamentsRapidly = false;

    // they start a second apart
    protected override void OnUpdate()
    {
        if (Tournaments.Count != tournamentPanelList.Count) Refresh();
    }

    static IReadOnlyList<SimTournament> Tournaments => SimTournamentManager.Instance?.getTournamentList() ?? [];

    void TournamentExpired() => Refresh();

    void OnTournamentMachinesChanged() => Refresh();

    void Refresh()
    {
        PanelList.Fill(tournamentPanelList, Tournaments, tournamentPrefab, grid, static (panel, tourney) => panel.SetUpPanel(tourney));
        nothingRuns.SetActive(tournamentPanelList.Count == 0);
    }
}

/// <summary>The prizes that were left uncollected when the game was closed. They lie over the running tournaments until they are claimed.</summary>
public sealed class GlobalTournamentResults : Component
{
    public Template<TournamentClaimPanel> tournamentPrefab;
    public UIGrid grid;

    /// <summary>The player's credits, which count up with each prize.</summary>
    public CurrencyStatView statView;

    /// <summary>Shown while a prize waits, and while none does.</summary>
    public SceneObject prizes, tournaments;

    readonly List<TournamentClaimPanel> tournamentClaimList = [];

    void Refresh()
    {
        prizes.SetActive(TournamentPrizes.Unpaid.Count > 0);
        tournaments.SetActive(TournamentPrizes.Unpaid.Count == 0);
        PanelList.Fill(tournamentClaimList, TournamentPrizes.Unpaid, tournamentPrefab, grid, static (panel, tourney) => panel.SetUpPrize(tourney));
    }

    protected override void OnEnable()
    {
        statView.HoldDisplayValue(false);
        Refresh();
    }

    // one has been claimed, or another progress has taken the place of the one that had won them
    protected override void OnUpdate()
    {
        if (TournamentPrizes.Unpaid.Count != tournamentClaimList.Count) Refresh();
    }
}

/// <summary>A prize to claim.</summary>
public sealed class TournamentClaimPanel : Component
{
    public Label tournamentNameLabel, placeLabel, prizeAmountLabel;

    SimTournament? simTournament;

    public void SetUpPrize(SimTournament tournament)
    {
        simTournament = tournament;
        tournamentNameLabel.text = tournament.name;
        placeLabel.text = $"{Ordinal.GetOrdinalFormat(tournament.getPlayerPlace())} {Localization.Localize("tournament_results_place")}";
        prizeAmountLabel.ShowAmount(tournament.getPlayerPayout(), suffix: tournament.prizeDoubledFromPerk ? " x2" : "");
    }

    void OnCollectButtonClick()
    {
        if (TournamentPrizes.Claim(simTournament!)) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.collectWinSound, SoundCaps.Win, false);
    }
}

/// <summary>Keeps a grid at one panel for each tournament of a list.</summary>
static class PanelList
{
    public static void Fill<T>(List<T> panels, IReadOnlyList<SimTournament> tourneys, Template<T> template, UIGrid grid, Action<T, SimTournament> setUp)
        where T : Component
    {
        while (panels.Count < tourneys.Count) panels.Add(template.Copy(grid.Object));
        while (panels.Count > tourneys.Count)
        {
            panels[0].Object.SetActive(false);
            panels[0].Object.Destroy();
            panels.RemoveAt(0);
        }

        foreach (var (panel, tourney) in panels.Zip(tourneys)) setUp(panel, tourney);
        grid.Reposition();
    }
}
