using System.Globalization;
using static Brightwin.SaleType;
using static Brightwin.TrackerPurchasePoints;

namespace Brightwin;

/// <summary>
/// Shows a sale in the window of its kind and starts its purchase. There is one such window at a time. A new sale comes up by
/// itself only in a lobby that has been calm for a moment, and not right after the player has bought or got something.
/// </summary>
public sealed class SaleWindowManager : MonoSingleton<SaleWindowManager>
{
    const float SecondsBetweenCheckIns = 1;
    const int CalmCheckIns = 2, MinutesOfRest = 2;

    static readonly PerGame<bool> offersUnasked = new(true);

    SaleWindow? currentWindow;
    int calmCheckIns;
    DateTime restUntil;

    /// <summary>The offer that was last tried to buy, and whether it lay over other windows.</summary>
    (Sale Sale, bool Forced)? lastBought;

    /// <summary>Sales come up that the player hasn't asked for: in the lobby, over a machine, out of credits, and the weekend's.</summary>
    public static bool OffersUnasked { get => offersUnasked.Value; set => offersUnasked.Value = value; }

    /// <summary>Where the purchase of the sale on show counts as begun; set it after asking for the sale.</summary>
    public TrackerPurchasePoints SaleEntryPoint { get; set; }

    public bool IsShowing => currentWindow is { Running: true };

    public Sale? currentSale => SalesHandler.Instance.GetCurrentSale();

    /// <summary>Something else has the player's attention, or waits for it.</summary>
    public static bool IsScreenTaken => JackpotBetPrompt.IsScreenTaken || Native.CoversGame || InAppPurchasesManager.inPurchaseIntent
        || BonusVideoController.Instance is { currentlyWatchingAd: true } || TransitionUI.Instance is { IsActivated: true, Running: true };

    /// <summary>Makes a sale of that kind the current one and shows it. False when the player can't have one.</summary>
    /// <param name="forceOverMonolith">It lies over the window on show instead of waiting for its turn.</param>
    public bool SetSaleAndShow(SaleType type, bool forceOverMonolith = false, int priority = QConsts.Sales, float price = 0)
    {
        SalesHandler.Instance.ForceSpecificSale(type, price);
        return currentSale is { } sale && sale.saleType == type && Show(sale, priority, forceOverMonolith);
    }

    /// <summary>False when there is none to show.</summary>
    public bool ShowCurrentSale(int priority = QConsts.Sales) => currentSale is { IsLeagueSale: false } sale && Show(sale, priority, forced: false);

    public void ShowOnClick()
    {
        if (currentSale is { } sale && Show(sale, QConsts.Sales, forced: false) && sale.IsLeagueSale) SaleEntryPoint = Sale_Club;
    }

    public void ShowVipMachineOffer(string machine) => Show(SaleMaker.OfVipMachine(machine), QConsts.Sales, forced: false);

    /// <summary>Offers the perk that brings back a lost stake of the card gamble.</summary>
    public bool ShowSecondChanceOffer(decimal stake) => Show(SaleMaker.OfSecondChance(stake), QConsts.Sales, forced: true);

    /// <summary>Closes the sale's window, or takes it out of the queue.</summary>
    public void CloseCurrentWindow()
    {
        if (currentWindow == null) return;
        var window = currentWindow.Object;
        currentWindow = null;
        AbstractWindowsManager.Instance?.RemoveFromQueue(window);
        window.SetActive(false);
    }

    public void Purchase(Sale sale)
    {
        if (InAppPurchasesManager.inPurchaseIntent) return;

        sale.purchaseIntentId = DateTimeCheat.UtcNow.ToString("yyyyMMddHHmmssfff", CultureInfo.InvariantCulture);
        ref var point = ref PurchaseProxy.CurrentPurchasePoint;
        if (SaleEntryPoint != Resumed) point = SaleEntryPoint;
        // a point that is left over from elsewhere must not cost the player his perk
        if (!SalePurchases.IsSalePoint(point)) point = GameLevelLoadLogic.InGame ? Sale_Game.OrInAdventure() : Sale_Lobby;
        lastBought = (sale, currentWindow != null && OtherWindowsManager.Instance?.CurrentActiveWindow != currentWindow.Object);
        SalesHandler.Instance.Buy(sale);
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, nameof(OnSalesClosed), nameof(OnStoreClose), nameof(OnPurchaseCompleted), nameof(OnPerkGranted));

    protected override void OnStart() => CallLater(nameof(CheckIn), SecondsBetweenCheckIns, SecondsBetweenCheckIns);

    void OnSalesClosed() => SaleEntryPoint = Resumed;

    void OnPurchaseCompleted() => Rest();

    void OnPerkGranted() => Rest();

    void Rest() => restUntil = DateTimeCheat.UtcNow.AddMinutes(MinutesOfRest);

    void OnStoreClose()
    {
        var bought = lastBought;
        lastBought = null;
        // the way out of an empty balance goes on with steps of its own
        if (bought is not var (sale, forced) || OOCFlow.Showing || sale.RemainingTime <= TimeSpan.Zero) return;
        if (StoreController.Instance.lastPurchase?.ContainsInstruction(PurchaseCommands.Show_Sale_After_Store) == true) Show(sale, QConsts.Sales, forced);
    }

    void CheckIn()
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;

        calmCheckIns = IsScreenTaken || !GameLevelLoadLogic.InLobby ? 0 : calmCheckIns + 1;
        if (DeeplinkComponent.Instance.Promo is var (type, price)) ShowPromotion(type, price);
        else if (currentSale is { seen: false } && calmCheckIns >= CalmCheckIns && OffersUnasked && DateTimeCheat.UtcNow >= restUntil) ShowNewSale();
    }

    void ShowNewSale()
    {
        if (ShowCurrentSale()) SaleEntryPoint = Auto_Sale_Popup_Lobby;
    }

    /// <summary>A player who can't have the sale that a link has promised sees the one that he can have.</summary>
    void ShowPromotion(SaleType type, float price)
    {
        if (IsScreenTaken || !SalesHandler.IsEnabled) return;
        DeeplinkComponent.Instance.Promo = null;
        if (!SetSaleAndShow(type, priority: QConsts.Sales_w_Deeplink, price: price)) ShowCurrentSale();
    }

    bool Show(Sale sale, int priority, bool forced)
    {
        if (App.Player.Properties.ShouldShowGdprConsent || PickWindowForSale(sale) is not { } window) return false;

        if (sale.IsLeagueSale && LeaguesPowerPlay.enabled) LeaguesManager.Instance?.PowerPlay.CheckAndUpdateStatus();
        CloseCurrentWindow();
        (currentWindow, calmCheckIns) = (window, 0);
        window.SetCurrentSale(sale);
        ConnectionlessPopupManager.EnableWindow(window.GetType().Name, priority, queue: !forced);
        return true;
    }

    static SaleWindow? PickWindowForSale(Sale sale) => sale.saleType switch
    {
        non_purchasers_reminder => ConnectionlessPopupManager.GetWindow<SalesWaterFallWindow>(),
        vip_reminder => ConnectionlessPopupManager.GetWindow<ReminderVipSaleWindow>(),
        game_of_the_week => ConnectionlessPopupManager.GetWindow<GameOfTheWeekWindow>(),
        SeasonalSale_JackpotOffer => ConnectionlessPopupManager.GetWindow<JackpotOfferWindow>(),
        TimedSaleSS_VipLockedMachine => ConnectionlessPopupManager.GetWindow<VipUnlockMachineWindow>(),
        _ => PerkLook.Has(sale.saleType) ? ConnectionlessPopupManager.GetWindow<LimitedTimeOfferWindow>() : null,
    };
}
