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

    internal void OpenTournaments() => screen.TurnOn();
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

    protected override void OnEnable() => Refresh();

    // they start one after the other
    protected override void OnUpdate()
    {
        if (Shown.Count != tournamentPanelList.Count) Refresh();
    }

    static IReadOnlyList<SimTournament> Tournaments => SimTournamentManager.Instance?.getTournamentList() ?? [];

    /// <summary>One that has yet to catch up would come with the pool and the players of its first moment.</summary>
    List<SimTournament> Shown => [.. Tournaments.Where(tourney => tourney.IsUpToDate || tournamentPanelList.Exists(panel => panel.Tourney == tourney))];

    void TournamentExpired() => Refresh();

    void OnTournamentMachinesChanged() => Refresh();

    void Refresh()
    {
        TournamentPanel.Fill(tournamentPanelList, Shown, tournamentPrefab, grid, static panel => panel.SetUpPanel());
        nothingRuns.SetActive(Tournaments.Count == 0);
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
        TournamentPanel.Fill(tournamentClaimList, TournamentPrizes.Unpaid, tournamentPrefab, grid, static panel => panel.SetUpPrize());
    }

    protected override void OnEnable()
    {
        // also behind the prizes, after which the list comes at once
        SimTournamentManager.Instance?.UpdateTournamentsRapidly = true;
        statView.HoldDisplayValue(false);
        Refresh();
    }

    protected override void OnDisable() => SimTournamentManager.Instance?.UpdateTournamentsRapidly = false;

    // one has been claimed, or another progress has taken the place of the one that had won them
    protected override void OnUpdate()
    {
        if (TournamentPrizes.Unpaid.Count != tournamentClaimList.Count) Refresh();
    }
}

/// <summary>A prize to claim.</summary>
public sealed class TournamentClaimPanel : TournamentPanel
{
    public Label tournamentNameLabel, placeLabel, prizeAmountLabel;

    public void SetUpPrize()
    {
        tournamentNameLabel.text = Tourney.name;
        placeLabel.text = $"{Ordinal.GetOrdinalFormat(Tourney.getPlayerPlace())} {Localization.Localize("tournament_results_place")}";
        prizeAmountLabel.ShowAmount(Tourney.getPlayerPayout(), suffix: Tourney.prizeDoubledFromPerk ? " x2" : "");
    }

    void OnCollectButtonClick()
    {
        if (TournamentPrizes.Claim(Tourney)) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.collectWinSound, SoundCaps.Win, false);
    }
}

/// <summary>Shows one tournament for as long as that is in a list.</summary>
public abstract class TournamentPanel : FrameSkipper
{
    public SimTournament Tourney { get; private set; } = null!;

    /// <summary>Keeps a grid at one panel for each tournament of a list, to whose end new ones are added.</summary>
    public static void Fill<T>(List<T> panels, IReadOnlyList<SimTournament> tourneys, Template<T> template, UIGrid grid, Action<T> setUp)
        where T : TournamentPanel
    {
        foreach (var over in panels.FindAll(panel => !tourneys.Contains(panel.Tourney)))
        {
            over.Object.SetActive(false);
            over.Object.Destroy();
            panels.Remove(over);
        }

        while (panels.Count < tourneys.Count) panels.Add(template.Copy(grid.Object));
        foreach (var (panel, tourney) in panels.Zip(tourneys))
        {
            panel.Tourney = tourney;
            setUp(panel);
        }
        grid.Reposition();
    }
}
