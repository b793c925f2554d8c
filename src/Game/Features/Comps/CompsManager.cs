namespace Brightwin;

/// <summary>
/// Free drinks for a guest who plays: each is a visit to a wheel that pays until it stops on one of six drinks, and all
/// six open a pick game for a jackpot.
/// </summary>
public sealed class CompsManager : MonoSingleton<CompsManager>
{
    const float ShortDrinkSeconds = 10;

    /// <summary>For staff and scripts: the offer comes with every spin, and its drink within seconds.</summary>
    public bool shortDrinkCD;

    /// <summary>For staff and scripts: the wheel stops on the first drink that is missing.</summary>
    public bool forceGetDrink;

    /// <summary>For staff, each once: the next spin brings the offer; a second drink completes the collection.</summary>
    public bool showNeedADrinkNow, testingJackpot;

    /// <summary>For staff: the wheel spins again without a purchase.</summary>
    public bool infiniteRespinEnabled;

    /// <summary>For staff: the kind that every pick of the jackpot shows.</summary>
    public int? forceJackpotType;

    public CompsState currentState
    {
        get => field ??= new(new(Knobs));
        private set;
    }

    public CompsGameBtn? gameBtn { get; set; }

    /// <summary>Drinks won on this visit to a machine.</summary>
    public int compsWheelSessions { get; set; }

    /// <summary>Only the server's switch brings comps, whatever their lock says.</summary>
    public bool IsAvailable => Knobs.getBool("en") && MachineHasRoom;

    public static bool MachineHasRoom => SlotMachine.Current.allowsSideOffers && !LevelManager.IsChallengeRunning;

    public bool IsWheelAvailable => currentState.SpinsLeft > 0 || currentState.IsInJackpot;

    /// <summary>Whether the button takes the place that it shares with the double-up.</summary>
    public static bool ShowsButton => Instance is { gameBtn: { } button } && button != null && button.showingCompsBtn;

    /// <summary>Spins on a machine until a drink is offered; 0 also while staff have them all bring it.</summary>
    public int SpinsToOffer => IsAvailable && !shortDrinkCD ? currentState.HiddenSpinCounter : 0;

    static JsonDictionary Knobs => App.Knobs?.getGameplayKnobs().getJsonDictionary("comps") ?? new();

    static CompsRecord Record => CompsRecord.Current;

    /// <summary>A visit's windows follow each other: a new level or an offer waits until it is over.</summary>
    public static T? ShowPopup<T>() where T : Component => UGUIWindowManager.Instance?.LeadTo<T>();

    /// <summary>Counts a spin on a machine, and tells whether a drink is to be offered.</summary>
    public bool CountSpin()
    {
        currentState.HiddenSpinCounter--;
        var left = showNeedADrinkNow ? 0 : SpinsToOffer;
        showNeedADrinkNow = false;
        LogSpinsLeft(left);
        return left <= 0;
    }

    internal static void LogSpinsLeft(int spins) => Log.Info($"Showing need a drink in {spins} spins.");

    public float GetTimeUntilNextSpin()
    {
        var times = currentState.Rules.TimeBetweenSpins;
        return shortDrinkCD ? ShortDrinkSeconds : (float)times[Chance.Range(0, times.Count)].TotalSeconds;
    }

    public int DrawWedge()
    {
        var state = currentState;
        var missing = state.Wheel.FindIndex(wedge => wedge.drinkID is { } drink && !state.HasDrink(drink));
        return forceGetDrink && missing >= 0 ? missing : Chance.Range(0, state.Wheel.Count);
    }

    public void CollectFromWheel(float showIn = 0)
    {
        Wallet.Pay(Record.wheelWinnings, "COMPS_WHEEL", claim: () => Record.wheelWinnings = 0, showIn);
        if (gameBtn != null) gameBtn.StartHiddenTimer();
    }

    /// <summary>Pays the jackpot that was picked; the collection of drinks begins anew.</summary>
    public void CollectFromJackpot(float showIn = 0)
    {
        Wallet.Pay(Record.jackpotWinnings, "COMPS_JACKPOT", claim: () => (Record.jackpotWinnings, Record.drinks) = (0, 0), showIn);
        currentState = new(new(Knobs));
        if (gameBtn != null) gameBtn.StartHiddenTimer();
    }

    /// <summary>Pays what was won in a window that a closing game or a change of scene took away.</summary>
    public void PayLeftovers()
    {
        var (coins, jackpot) = (Record.visits > 0 ? 0 : Record.wheelWinnings, Record.jackpotWinnings);
        if (coins > 0) CollectFromWheel();
        if (jackpot > 0) CollectFromJackpot();
        if (coins + jackpot == 0) return;
        ToastNotificationManager.Tell(Localization.Format("comps_prize_kept", (coins + jackpot).InFull()));
    }

    /// <summary>The credit pack that comes with a visit to the wheel: the dearest that the player has afforded before.</summary>
    public static PurchaseModel SpinOffer()
    {
        var offer = StoreController.GetPackageList_NearestToPrice(Consumable.credits, App.Player.LastPurchasePrice, 1, nearestHigher: false)[0];
        offer.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        offer.AddInstruction(PurchaseCommands.Process_Comps);
        offer.TrackerPurchasePoint = TrackerPurchasePoints.Comps_Wheel;
        return offer;
    }

    internal static void AddFacts(SlotsGameSessionEventTracker visit, Dictionary<string, object?> facts) =>
        facts["Comps Wheel Spins"] = Instance?.compsWheelSessions ?? 0;

    internal static void GrantCompsSpin(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!purchase.ContainsInstruction(PurchaseCommands.Process_Comps)) return;
        Record.visits++;
        Record.Save();
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnPurchaseCompleted, News.OnPurchaseFailed, News.OnMachineVisitStarted);

    void OnMachineVisitStarted() => compsWheelSessions = 0;

    /// <summary>Where there are no comps a bought visit waits behind the next machine's button.</summary>
    static bool IsSpinPurchase(Notification news) =>
        GameLevelLoadLogic.InGame && MachineHasRoom && news.Get<PurchaseModel>("purchase")?.ContainsInstruction(PurchaseCommands.Process_Comps) == true;

    void OnPurchaseCompleted(Notification news)
    {
        if (!IsSpinPurchase(news)) return;
        ShowPopup<CompsWheelPopup>();
        CloseOffer();
    }

    static void CloseOffer() => Find.One<CompsPurchasePopup>()?.Object.SetActive(false);

    void OnPurchaseFailed(Notification news)
    {
        if (!IsSpinPurchase(news)) return;
        // who has ordered a visit isn't asked to pay for it again
        if (news.Get<PurchaseModel>("purchase")!.IsOrdered) CloseOffer();
        else if (IsAvailable) ShowPopup<CompsPurchasePopup>();
    }
}
