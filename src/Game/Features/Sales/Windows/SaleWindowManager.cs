using System.Globalization;
using static Brightwin.SaleType;
using static Brightwin.TrackerPurchasePoints;

namespace Brightwin;

/// <summary>
/// Shows a sale in the window of its kind and starts its purchase. There is one such window at a time. A new sale takes its
/// turn among the lobby's windows by itself, but not right after the player has bought something.
/// </summary>
public sealed class SaleWindowManager : MonoSingleton<SaleWindowManager>
{
    const float SecondsBetweenCheckIns = 1, SecondsToSimulatedStart = 5;
    const int MinutesOfRest = 2;

    SaleWindow? currentWindow;
    Sale? known, machineOffer;

    /// <summary>What a link's promise has led to. It waits for its turn, unless something has taken it out of the queue.</summary>
    Sale? promised;

    (SaleType Type, float Price) promise;

    DateTime lastPurchase;

    /// <summary>The player is offered something else than before.</summary>
    public Event onSaleChange = new();

    /// <summary>The offer that was last tried to buy, and whether it lay over other windows.</summary>
    (Sale Sale, bool Forced)? lastBought;

    /// <summary>Where the purchase of the sale on show counts as begun; set it after asking for the sale.</summary>
    public TrackerPurchasePoints SaleEntryPoint { get; set; }

    public bool IsShowing => currentWindow is { Running: true };

    /// <summary>It needn't be the current one.</summary>
    public Sale? SaleOnShow => IsShowing ? currentWindow!.currentSale : null;

    public Sale? currentSale => SalesHandler.Instance.GetCurrentSale();

    /// <summary>Something else has the player's attention, or waits for it.</summary>
    public static bool IsScreenTaken => Attention.IsScreenTaken || IsGameLeft;

    /// <summary>The player pays, watches an ad or is on his way to another screen. A tap on a sale's button counts at all other times.</summary>
    public static bool IsGameLeft => Native.CoversGame || InAppPurchasesManager.inPurchaseIntent
        || BonusVideoController.Instance is { currentlyWatchingAd: true } || TransitionUI.Instance is { IsActivated: true, Running: true };

    /// <summary>Makes a sale of that kind the current one, if the player can have it, and shows the one that he has then. False when there is none.</summary>
    /// <param name="forceOverMonolith">It lies over the window on show instead of waiting for its turn.</param>
    /// <param name="priority">Of the league's sale; all others have the usual one.</param>
    public bool SetSaleAndShow(SaleType type, bool forceOverMonolith = false, int priority = QConsts.Sales, float price = 0)
    {
        SalesHandler.Instance.ForceSpecificSale(type, price);
        if (currentSale is not { } sale) return false;
        return sale.IsLeagueSale ? CheckPowerPlayShow(sale, priority, forceOverMonolith) : Show(sale, QConsts.Sales, forceOverMonolith);
    }

    /// <summary>Offers more of the perk that ends first.</summary>
    public bool ShowActiveSale() => TimedSalesHandler.Instance.GetFirstActiveLTO() is { } perk && SetSaleAndShow(perk.saleType);

    /// <summary>For staff: looks for sales as a start does, a little later.</summary>
    public static void SimulateStart()
    {
        if (Instance is { } sales) sales.CallLater(nameof(CheckIn), SecondsToSimulatedStart);
        else Log.Warn("App: null");
    }

    /// <summary>False when there is none to show.</summary>
    public bool ShowCurrentSale(int priority = QConsts.Sales) => currentSale is { IsLeagueSale: false } sale && Show(sale, priority, forced: false);

    public void ShowOnClick()
    {
        if (currentSale is not { } sale) return;
        if (!sale.IsLeagueSale) Show(sale, QConsts.Sales, forced: false);
        else if (CheckPowerPlayShow(sale, QConsts.Sales, forced: false)) SaleEntryPoint = Sale_Club;
    }

    /// <summary>It keeps its price and its end when the player comes back to it.</summary>
    public void ShowVipMachineOffer(string machine)
    {
        if (machineOffer is not { RemainingTimeSaleBtn.Ticks: > 0 } || machineOffer.extraInfo != machine) machineOffer = SaleMaker.OfVipMachine(machine);
        PurchaseProxy.ForgetPoint();
        Show(machineOffer, QConsts.Sales, forced: false);
    }

    /// <summary>Offers the perk that brings back a lost stake of the card gamble.</summary>
    public bool ShowSecondChanceOffer(decimal stake)
    {
        PurchaseProxy.ForgetPoint();
        return Show(SaleMaker.OfSecondChance(stake), QConsts.Sales, forced: true);
    }

    internal static bool IsAnyShown() => Instance is { IsShowing: true };

    internal static bool OfferReplay(decimal stake) => Instance?.SetSaleAndShow(SaleType.TimedSale4_Respin, forceOverMonolith: true) == true;

    internal static bool OfferSecondChance(decimal stake) => Instance?.ShowSecondChanceOffer(stake) == true;

    internal static bool OfferWithoutCredits(decimal stake) => Unasked.Sales.MayCome() && Instance is { } sales && sales.ShowCurrentSale(QConsts.SalesTrigger) && sales.EnterWithoutCredits();

    internal static bool OfferFirstPurchase(decimal stake) =>
        Unasked.Sales.MayCome() && Instance is { } sales && sales.SetSaleAndShow(SaleType.non_purchasers_reminder) && sales.EnterWithoutCredits();

    bool EnterWithoutCredits()
    {
        SaleEntryPoint = Auto_Sale_Popup_Game.OrInAdventure();
        return true;
    }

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
        NoteEntryPoint();
        lastBought = (currentWindow?.currentSale ?? sale, currentWindow != null && OtherWindowsManager.Instance?.CurrentActiveWindow != currentWindow.Object);
        SalesHandler.Instance.Buy(sale);
    }

    /// <summary>What is bought next counts as begun at the sale on show.</summary>
    internal void NoteEntryPoint()
    {
        ref var point = ref PurchaseProxy.CurrentPurchasePoint;
        if (SaleEntryPoint != Resumed) point = SaleEntryPoint;
        // one that is left over from elsewhere says nothing of an offer
        if (!SalePurchases.IsSalePoint(point)) point = GameLevelLoadLogic.InGame ? Sale_Game.OrInAdventure() : Sale_Lobby;
    }

    protected override void InitMonoSingleton() =>
        NotificationCenter.Observe(this, nameof(OnSalesClosed), nameof(OnStoreClose), nameof(OnPurchaseCompleted), nameof(OnPurchaseFailed));

    protected override void OnStart()
    {
        NotificationCenter.Post("OnSaleStarted", this);
        CallLater(nameof(CheckIn), SecondsBetweenCheckIns, SecondsBetweenCheckIns);
    }

    void OnSalesClosed() => SaleEntryPoint = Resumed;

    void OnPurchaseCompleted() => lastPurchase = DateTimeCheat.UtcNow;

    /// <summary>What is ordered counts as bought.</summary>
    void OnPurchaseFailed()
    {
        if (StoreController.Instance.lastPurchase is { IsOrdered: true }) OnPurchaseCompleted();
    }

    void OnStoreClose()
    {
        var bought = lastBought;
        lastBought = null;
        // the way out of an empty balance goes on with steps of its own
        if (OOCFlow.Showing || StoreController.Instance.lastPurchase is not { } purchase || !purchase.ContainsInstruction(PurchaseCommands.Show_Sale_After_Store)) return;
        if (bought is var (sale, forced))
        {
            // the league's is offered by the clubs and as a power play ends
            if (!sale.IsLeagueSale && sale.RemainingTimeSaleBtn > TimeSpan.Zero) Show(sale, QConsts.Sales, forced);
        }
        // it was paid late, and its window has closed long ago
        else if (currentSale?.saleType == purchase.SaleType) ShowCurrentSale();
    }

    void CheckIn()
    {
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;

        if (currentSale != known)
        {
            known = currentSale;
            onSaleChange.Raise();
        }
        if (DeeplinkComponent.Promo is var (type, price)) ShowPromotion(type, price);
        else if (Unasked.Sales.MayCome() && (DateTimeCheat.UtcNow - lastPurchase).Duration().TotalMinutes >= MinutesOfRest) ShowOnlyIfNewSale();
    }

    void ShowOnlyIfNewSale()
    {
        if (known is not { seen: false } || !GameLevelLoadLogic.InLobby || InAppPurchasesManager.inPurchaseIntent) return;
        // it waits already, or the player reads another one
        if (currentWindow != null && (currentWindow.Running || currentWindow.currentSale == known)) return;
        if (ShowCurrentSale()) SaleEntryPoint = Auto_Sale_Popup_Lobby;
    }

    /// <summary>A player who can't have the sale that a link has promised sees the one that he can have.</summary>
    void ShowPromotion(SaleType type, float price)
    {
        // an impatient player taps a link twice
        if (promised is not null && SaleOnShow == promised && promise == (type, price))
        {
            DeeplinkComponent.Promo = null;
            return;
        }
        if (IsScreenTaken || !SalesHandler.IsEnabled || (promised is not null && (IsShowing || currentWindow?.currentSale == promised))) return;
        PurchaseProxy.ForgetPoint();
        if (!SetSaleAndShow(type, priority: QConsts.Sales_w_Deeplink, price: price) || IsShowing) DeeplinkComponent.Promo = null;
        (promised, promise) = (currentWindow?.currentSale, (type, price));
    }

    internal void KeepPromise(Sale shown)
    {
        if (shown == promised) DeeplinkComponent.Promo = null;
    }

    /// <summary>The league's sale needs to know how its power play stands.</summary>
    bool CheckPowerPlayShow(Sale sale, int priority, bool forced)
    {
        if (!LeaguesManager.IsAvailable) return false;
        LeaguesManager.Instance!.PowerPlay.CheckAndUpdateStatus();
        return Show(sale, priority, forced);
    }

    bool Show(Sale sale, int priority, bool forced)
    {
        if (App.Player.Properties.ShouldShowGdprConsent || PickWindowForSale(sale) is not { } window) return false;

        if (sale.IsLeagueSale && LeaguesPowerPlay.enabled) LeaguesManager.Instance?.PowerPlay.CheckAndUpdateStatus();
        CloseCurrentWindow();
        // that of an offer which has lost its turn before it came up would count for this one
        SaleEntryPoint = Resumed;
        currentWindow = window;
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
        >= SeasonalSale_ThanksGiving and <= SeasonalSale_JulyJackpot => ConnectionlessPopupManager.GetWindow<SeasonalSaleWindow>(),
        _ => PerkLook.Has(sale.saleType) ? ConnectionlessPopupManager.GetWindow<LimitedTimeOfferWindow>() : ReportMissingWindow(sale.saleType),
    };

    static SaleWindow? ReportMissingWindow(SaleType type)
    {
        Log.Error($"{nameof(SaleWindowManager)}.{nameof(PickWindowForSale)}({type}) returning null.");
        return null;
    }
}
