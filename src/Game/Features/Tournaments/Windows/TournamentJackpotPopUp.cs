namespace Brightwin;

/// <summary>The streak of a tournament: how far it is, its jackpot to collect, or the offer to buy back the result that has broken it.</summary>
public sealed class TournamentJackpotPopUp : RunningTournamentWindow
{
    public TournamentJackpotTrophyUI[] jackpotTrophyUI = [];
    public SceneObject jackpotGroup, completedShineGroup, infoTextGroup, brokenTextGroup, secondChanceGroup;
    public SceneObject jackpotCloseButton, collectButton, secondChanceButton;
    public Label winningsLabel, multiplierLabel, tournamentJackpotLabel;
    public Label secondChanceInfoLabel, creditsAmountLabel, creditsPriceLabel;
    public AutoClose autoClose;

    SimTourneyJackpot? simJackpot;
    PurchaseModel? currentPackage;

    /// <summary>The player only looks; otherwise a result has opened the window.</summary>
    bool showFromUI;

    /// <summary>A complete streak has no room for a loss, and so never is.</summary>
    bool IsBroken => !showFromUI && simJackpot is { jackpotLost: true };

    public static void ShowProgress(SimTournament tourney)
    {
        if (HasStreak(tourney) && ConnectionlessPopupManager.EnableWindow<TournamentJackpotPopUp>() is { } window) window.Take(tourney, justShowProgress: true);
    }

    /// <summary>It has a turn of its own, so that a look at the progress meanwhile doesn't take its place, and waits for a spin that begins first.</summary>
    public static void ShowResult(SimTournament tourney)
    {
        if (HasStreak(tourney))
            ConnectionlessPopupManager.EnableWindowInTurn<TournamentJackpotPopUp>(WindowAttributes.DefaultPriorityIndex, window => window.Take(tourney, justShowProgress: false), unasked: true);
    }

    /// <summary>It would cover the prize on its way to the balance.</summary>
    public static void ShowAfterPrize(SimTournament tourney)
    {
        const float secondsOfFlight = 1.6f;
        float? ends = null;
        QueuedWindowProxy.GenerateAndQueueProxy(tourney.name, new()
        {
            BackgroundType = WindowDarkenType.None,
            HoldsSpin = false,
            CheckActiveCondition = () => Time.Now < (ends ??= Time.Now + secondsOfFlight),
        });
        ShowResult(tourney);
    }

    public override void FillWithSample()
    {
        simJackpot = new();
        simJackpot.reset();
        foreach (var place in (int[])[12, 4])
        {
            simJackpot.addWin(Sample(place).getPlayerPayout(), Time.UtcNow, place);
        }
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnPurchaseCompleted));

    protected override void OnEnable() => SetupUI();

    // what the VIP level adds may change meanwhile
    protected override void UpdateLogic()
    {
        if (currentPackage is { } package) creditsAmountLabel.ShowAmount(PackageOffer.Of(package).Total);
    }

    static bool HasStreak(SimTournament tourney) => SimTourneyJackpot.get(tourney.name) is { winStreak: > 0 };

    void Take(SimTournament tourney, bool justShowProgress) =>
        (simJackpot, showFromUI) = (SimTourneyJackpot.get(tourney.name), justShowProgress);

    void SetupUI()
    {
        if (simJackpot is not { winStreak: > 0 } streak)
        {
            Hide();
            return;
        }

        var mark = streak.IsComplete ? "" : "+";
        winningsLabel.ShowAmount(streak.prizePool, suffix: mark);
        multiplierLabel.text = $"{streak.prizeMult:0.#}X";
        tournamentJackpotLabel.ShowAmount(streak.Jackpot, suffix: mark);
        TournamentJackpotTrophyUI.ShowStreak(jackpotTrophyUI, streak, withLoss: IsBroken);

        collectButton.SetActive(streak.IsComplete);
        completedShineGroup.SetActive(streak.IsComplete);
        jackpotCloseButton.SetActive(!streak.IsComplete);
        infoTextGroup.SetActive(!streak.IsComplete && !IsBroken);
        // who only looks must not count on a streak that goes on no more
        brokenTextGroup.SetActive(streak.jackpotLost);
        brokenTextGroup.Get<Label>()!.text = Localization.Localize(ReasonOf(streak));
        secondChanceButton.SetActive(IsBroken && SetupOffer());
        SecondChanceClose();

        // under auto-spin it goes by itself, unless the player is reading; and only he may give a streak up
        autoClose.closeButton = streak.IsComplete ? collectButton : jackpotCloseButton;
        autoClose.Enabled = !showFromUI && !IsBroken;
        if (!autoClose.Enabled) autoClose.CancelTimer();
    }

    /// <summary>Why it is broken, while it can be bought back. A good place counts only for who is there when it is settled.</summary>
    string ReasonOf(SimTourneyJackpot streak) =>
        !IsBroken && !streak.AwaitsPlayer ? "tournament_jackpot_over"
        : streak.prevPositions is [.., > SimTourneyJackpot.WorstPlace] ? "tournament_jackpot_broken"
        : "tournament_jackpot_away";

    /// <summary>False when the store has nothing to offer.</summary>
    bool SetupOffer()
    {
        currentPackage = StoreController.GetPackageList_NearestToPrice(Consumable.credits, App.Player.LastPurchasePrice, 1, nearestHigher: true).FirstOrDefault();
        if (currentPackage is not { } package) return false;

        simJackpot!.OfferSecondChance(package);
        var price = package.SalePrice.ToString("##,##.##");
        secondChanceInfoLabel.text = Localization.Format("tournamentjackpot_purchase", price);
        UpdateLogic();
        creditsPriceLabel.text = $"{Localization.Localize("for_lower")} ${price}";
        return true;
    }

    /// <summary>Declining the second chance gives the streak up.</summary>
    void ClosePopup()
    {
        if (IsBroken) simJackpot!.reset();
        NotificationCenter.Post(TournamentJackpotUI.Refresh, this);
        Hide();
    }

    void Collect()
    {
        simJackpot!.collect();
        PlayCollectSound();
        ClosePopup();
    }

    void SecondChance() => ShowOffer(true);

    void SecondChanceClose() => ShowOffer(false);

    void ShowOffer(bool shown)
    {
        jackpotGroup.SetActive(!shown);
        secondChanceGroup.SetActive(shown);
    }

    void SecondChancePurchaseSale()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Tournament_Jackpot_2nd_Chance;
        PurchaseProxy.Purchase(currentPackage!);
    }

    void OnPurchaseCompleted(Notification news)
    {
        if (Running && news.Get<PurchaseModel>("purchase")?.SaleType == SaleType.TourneyJackpot_2nd_Chance) SetupUI();
    }
}
