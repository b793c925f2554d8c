namespace Brightwin;

/// <summary>Ends a tournament without a prize, and offers a credit pack with more in it. Whoever buys it meets easier fields.</summary>
public sealed class TournamentResultSale : TournamentWindow
{
    const int DifficultyAfterPurchase = 2, LargestSmallField = 100, PaidInSmallField = 25, PaidInLargeField = 50, SamplePlace = 73;

    public Label creditsAmountLabel, pricePackageLabel, placeLabel, tournamentPayoutLabel, topDetailLabel;
    public Button upButton, downButton;

    /// <summary>The package that suits the player between its two neighbours, the cheapest first.</summary>
    List<PurchaseModel> packages = [];

    int shown;
    bool isPurchasing;
    SimTournament? simTournament;

    PurchaseModel currentPackage => packages[shown];

    /// <summary>The store has a pack to offer.</summary>
    public static bool HasOffer => StoreController.GetPackageList_NearestToPrice(Consumable.credits, 0, 1, nearestHigher: true).Count > 0;

    /// <summary>Until the next tournament ends, the pack that was shown last keeps its extra.</summary>
    public static void EndOffer() => TimedSalesHandler.Instance.tournamentPricePoint = 0;

    /// <summary>The offer travels in the purchase, so that it holds however late the payment comes.</summary>
    internal static void EaseFields(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (purchase.ContainsInstruction(PurchaseCommands.Tournament_Result_Sale)) SimTournamentManager.setCurrentTourneyDifficulty(DifficultyAfterPurchase);
    }

    public override void FillWithSample() => Handler!.ShowSample(Sample(SamplePlace), UISimTournamentHandler.TournamentStatus.finished);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted, News.OnPurchaseFailed);

    protected override void OnEnable()
    {
        simTournament = Handler?.lastFinishedTournament;
        ReportMissing(simTournament);
        var price = SalePrices.ChoosePriceForTimedSale(SaleType.KSG_default_saletype, 0);
        if (simTournament is not { } tourney || StoreController.GetPackageList_NearestToPrice(Consumable.credits, price, 1, nearestHigher: true) is not [PurchaseModel suiting])
        {
            CloseWindow();
            return;
        }

        var paid = tourney.totalPlayers > LargestSmallField ? PaidInLargeField : PaidInSmallField;
        topDetailLabel.text = Localization.Format("top_get_prizes", paid);
        tournamentPayoutLabel.text = Localization.Format("tournament_sale_description", tourney.prize.InFull());
        placeLabel.text = Ordinal.GetOrdinalFormat(tourney.getPlayerPlace());

        var cheaper = StoreController.GetPackage_NearestPackPrice(Consumable.credits, suiting, cheaper: true);
        var dearer = StoreController.GetPackage_NearestPackPrice(Consumable.credits, suiting, cheaper: false);
        packages = [.. new[] { cheaper, suiting, dearer }.OfType<PurchaseModel>()];
        foreach (var package in packages) package.AddInstruction(PurchaseCommands.Tournament_Result_Sale);
        UpdatePackage(packages.IndexOf(suiting));
    }

    protected override void OnDisable()
    {
        isPurchasing = false;
        if (!Quitting.HasBegun) Handler?.clearAndCollect();
    }

    // a boost of the VIP level may end meanwhile
    protected override void UpdateLogic() => ShowOffer();

    void AdjustLTOSale(int step) => SwitchState(Math.Clamp(shown + step, 0, packages.Count - 1));

    /// <summary>Shows the package of that number; another number changes nothing.</summary>
    void SwitchState(int state)
    {
        if (state >= 0 && state < packages.Count) UpdatePackage(state);
    }

    void UpdatePackage(int index)
    {
        shown = index;
        ShowOffer();
        downButton.interactable = shown > 0;
        upButton.interactable = shown < packages.Count - 1;
        TimedSalesHandler.Instance.tournamentPricePoint = currentPackage.SalePrice;
    }

    void ShowOffer()
    {
        creditsAmountLabel.ShowAmount(PackageOffer.Of(currentPackage).Total);
        pricePackageLabel.text = $"{Localization.Localize("for_lower")} {currentPackage.LocalPrice}";
    }

    void OnPurchaseSale()
    {
        PurchaseProxy.ForgetPoint();
        isPurchasing |= PurchaseProxy.Purchase(new PurchaseModel { InternalId = currentPackage.InternalId, PurchaseInstructions = [PurchaseCommands.Tournament_Result_Sale] });
    }

    void OnPurchaseCompleted(Notification news)
    {
        if (isPurchasing && news.Get<PurchaseModel>("purchase")?.InternalId == currentPackage.InternalId) CloseWindow();
    }

    /// <summary>What is ordered has taken the offer with it, though it is still to be paid.</summary>
    void OnPurchaseFailed(Notification news)
    {
        if (!isPurchasing) return;
        isPurchasing = false;
        if (App.Purchases.Awaited.Contains(news.Get<PurchaseModel>("purchase")!)) CloseWindow();
    }

    void CloseWindow()
    {
        if (simTournament is not null) TournamentJackpotPopUp.ShowResult(simTournament);
        // a window that closes before it is up isn't told of its hiding
        Handler?.clearAndCollect();
        Hide();
    }
}
