namespace Brightwin;

/// <summary>Joins the machine screen to its tournament: shows the bar, brings the result when it ends, and lets the player leave it.</summary>
public sealed class UISimTournamentHandler : MonoSingleton<UISimTournamentHandler>
{
    GlobalTournamentStatsUI? tournamentHUD;

    /// <summary>Leaving the tournament also leaves the machine.</summary>
    public bool backToMenuOnLeaving;

    bool isFreeSpinning, wantedToShowResultsDuringFreeSpin;

    /// <summary>As the result window has shown it: a perk that ends over that takes nothing back.</summary>
    int shownMultiplier;

    public enum TournamentStatus
    {
        /// <summary>The machine has no tournament.</summary>
        disable,

        /// <summary>The player has left it, for this visit.</summary>
        hidden,

        enabled,

        /// <summary>It has ended, and its result waits for the player.</summary>
        finished,
    }

    public TournamentStatus status { get; private set; }

    public SimTournament? currentTornament { get; private set; }

    public SimTournament? lastFinishedTournament { get; private set; }

    public decimal TotalLastFinishedTournamentPayment => (lastFinishedTournament?.getPlayerPayout() ?? 0) * Math.Max(PerkMultiplier, shownMultiplier);

    /// <summary>What the perk makes of a prize that is collected now.</summary>
    static int PerkMultiplier => TournamentPrizes.IsDoubledNow ? TournamentPrizes.PerkFactor : 1;

    /// <summary>A round of free spins is played to its end first.</summary>
    public bool ShowsResult => status == TournamentStatus.finished && !wantedToShowResultsDuringFreeSpin;

    /// <summary>Whether the player would give up a prize by leaving now.</summary>
    internal static bool HoldsPrize => Instance is { status: TournamentStatus.enabled, currentTornament: { } tourney } && tourney.getPlayerPayout() > 0;

    static bool IsSwitchedOn => FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.SIM_TOURNEY)
        && App.Data?.getKnobs()?.tournamentsEnabled != false;

    /// <summary>Whether the player takes part in this tournament here.</summary>
    public bool Shows(SimTournament tourney) => status == TournamentStatus.enabled && currentTornament == tourney;

    /// <summary>The machine's tournament has changed. While a result waits the new one waits behind it.</summary>
    public void StartNewTournament()
    {
        if (status != TournamentStatus.finished) RefreshTournament();
    }

    public void checkTournamentStatus()
    {
        if (status != TournamentStatus.enabled || currentTornament?.getSecondsLeft() is not <= 0) return;
        status = TournamentStatus.finished;
        (lastFinishedTournament, shownMultiplier) = (currentTornament, 0);
        TournamentResultSale.EndOffer();
        wantedToShowResultsDuringFreeSpin = isFreeSpinning;
        if (!isFreeSpinning) ShowResult();
    }

    /// <summary>Pays the result that waits and goes on to the next tournament.</summary>
    public void clearAndCollect()
    {
        if (status != TournamentStatus.finished) return;
        try
        {
            TournamentPrizes.Pay(lastFinishedTournament!, TotalLastFinishedTournamentPayment);
        }
        catch (Exception e)
        {
            D.LogClientError($"UISimTournamentHandler.clearAndCollect() :: Catastrophic failure when collecting tournament payment! {e}", Object);
        }
        RefreshTournament();
    }

    internal (decimal Payment, int Multiplier) ShowPayment()
    {
        shownMultiplier = Math.Max(shownMultiplier, PerkMultiplier);
        if (shownMultiplier > 1) TournamentPrizes.KeepDoubled(lastFinishedTournament!);
        return (TotalLastFinishedTournamentPayment, shownMultiplier);
    }

    /// <summary>Hands the result to the multiplier wheel, which settles it as it closes. False when the wheel doesn't take it.</summary>
    public bool ShowMultiplierWheel()
    {
        var (wheel, tourney, payment) = (MultiplierWheelManager.Instance, lastFinishedTournament!, TotalLastFinishedTournamentPayment);
        if (LevelManager.IsChallengeRunning || !wheel.ShowPopup(payment, (total, _) => GTS_ShowTournamentResult(tourney, payment, total))) return false;
        wheel.TrackShown(true);
        return true;
    }

    public void LeaveTournament()
    {
        currentTornament?.abandoned = true;
        status = TournamentStatus.hidden;
        NotificationCenter.Post(News.OnTournamentDisable);
        NotificationCenter.Post(TournamentJackpotUI.Refresh, this);
        if (backToMenuOnLeaving) NotificationCenter.Post(News.LeaveGameScene, this);
    }

    /// <summary>A player who holds a paying place is asked before he goes to the lobby.</summary>
    internal static ReasonToStay? confirmBeforeBackToMenu(SlotMachine machine)
    {
        if (!HoldsPrize) return null;
        ConnectionlessPopupManager.EnableWindow<TournamentLossAversionPopUp>();
        Instance!.backToMenuOnLeaving = true;
        return ReasonToStay.Window;
    }

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, nameof(OnFreeSpinsStart), nameof(OnFreeSpinsEnd), nameof(OnGameSceneVisible));
        if (InstantiatorManager.GetInstanceOfType(nameof(GlobalTournamentStatsUI), false, TakeDisplay) is { } display) TakeDisplay(display);
        StartNewTournament();
    }

    void TakeDisplay(Component display)
    {
        tournamentHUD = (GlobalTournamentStatsUI)display;
        tournamentHUD.RefreshUITournament(currentTornament);
    }

    /// <summary>The wheel may close with the scene, whose change has paid the prize already but not what the wheel has added.</summary>
    static void GTS_ShowTournamentResult(SimTournament tourney, decimal payment, decimal totalReward)
    {
        TournamentPrizes.Pay(tourney, payment);
        if (totalReward > payment) Wallet.Pay(totalReward - payment, TournamentPrizes.Source);
        if (Instance is not { } handler) return;
        handler.clearAndCollect();
        TournamentJackpotPopUp.ShowAfterPrize(tourney);
    }

    void RefreshTournament()
    {
        var tourney = SimTournamentManager.Instance?.getTournamentForMachine(LevelManager.currentLevelName);
        // one that ran out while the game was closed may not have been finished yet, nor one that ended on the way from another of its machines
        var takesPart = status != TournamentStatus.hidden && IsSwitchedOn && tourney is not null && TournamentEnd.IsRecent(tourney);
        // whoever can't see a tournament isn't present at its end either
        tourney?.abandoned = !takesPart;
        if (status == TournamentStatus.hidden) return;

        currentTornament = takesPart ? tourney : null;
        currentTornament?.lastMachinePlayed = LevelManager.currentLevelName;
        status = currentTornament is null ? TournamentStatus.disable : TournamentStatus.enabled;
        tournamentHUD?.RefreshUITournament(currentTornament);
        NotificationCenter.Post(TournamentJackpotUI.Refresh, this);
    }

    void ShowResult()
    {
        if (TotalLastFinishedTournamentPayment > 0) ConnectionlessPopupManager.EnableWindow<TournamentResultsPopUpWithRankings>();
        else if (TournamentResultSale.HasOffer) ConnectionlessPopupManager.EnableWindow<TournamentResultSale>();
        else ConnectionlessPopupManager.EnableWindow<TournamentResultsPopUp>();
    }

    // a streak whose window the way home or a restart has taken away
    void OnGameSceneVisible()
    {
        if (currentTornament is { } tourney && SimTourneyJackpot.get(tourney.name) is { AwaitsPlayer: true }) TournamentJackpotPopUp.ShowResult(tourney);
    }

    void OnFreeSpinsStart() => isFreeSpinning = true;

    void OnFreeSpinsEnd()
    {
        isFreeSpinning = false;
        if (wantedToShowResultsDuringFreeSpin) ShowResult();
        wantedToShowResultsDuringFreeSpin = false;
    }

    /// <summary>Lets pictures of the windows show a tournament, running or finished, without one having been played.</summary>
    internal void ShowSample(SimTournament sample, TournamentStatus state) =>
        (currentTornament, lastFinishedTournament, status) = (sample, sample, state);
}
