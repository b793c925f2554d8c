namespace Brightwin;

/// <summary>
/// The store: a screen over all scenes and windows, with its front and with windows of its own. Whatever is shown in it
/// opens it. While it is open no spin starts and the other windows wait.
/// </summary>
public sealed class StoreViewUI : MonoSingleton<StoreViewUI>
{
    /// <summary>What else the store may open with: the window of its three-hour power, the table of the VIP levels, or a purchase of the multiplier wheel's package.</summary>
    public const string ThreeHourPower = "3hrPwr", VipInfo = "VIPInfo", Multiplier = "multiplier";

    public CameraOperator StoreCamera;
    public StoreFrontWindow storeWindow;
    public StoreTabs storeTabs;
    public StoreWindowManager windows;
    public PrefabsFromFolder prefabsFromFolder;

    /// <summary>The balance comes down over it.</summary>
    public SceneObject bankPos;

    bool isOpen, wasVisited, noConnection;
    object? shownStanding;
    SpinHold? hold;

    /// <summary>Asking loads no store.</summary>
    public static bool IsOpen => Instance is { isOpen: true };

    /// <summary>Whether the front comes back after the store's windows; otherwise the store closes with the last one.</summary>
    public bool ShowStoreWindowAfterReceipts { get; private set; }

    /// <summary>The window that has its turn, or else the front.</summary>
    public SceneObject OnShow => windows.CurrentWindow ?? storeWindow.Object;

    /// <summary>The store, loaded when it is first asked for.</summary>
    public static StoreViewUI GetInstance() => StoreRootOnDemand.Instance.Store;

    /// <summary>A finger lies on a button for the store: that is loaded if need be, and its pictures come.</summary>
    public static void Expect()
    {
        var store = GetInstance();
        if (store.isOpen) return;
        store.RefreshTabs();
        ComingPictures.Fetch(store.StoreCamera.Object);
        ComingPictures.Fetch(store.storeWindow.Object);
    }

    /// <param name="specialMode">One of the modes above; any other text changes nothing.</param>
    public void OpenStore(Consumable tab, string specialMode = "")
    {
        ShowStoreWindowAfterReceipts = true;
        BringUp();
        storeWindow.Object.SetActive(!HasMoreToShow());
        RefreshTabs();
        storeTabs.SwitchToTab(tab);
        storeTabs.UpdateForSpecialMode(specialMode);
        if (specialMode == ThreeHourPower) Show<ThreeHourPowerWindow>();
        else if (specialMode == VipInfo) ShowVipWindow(withVIPTiers: true);
    }

    /// <summary>An open store closes for want of a connection, and not because the player has finished: nobody is told.</summary>
    public void MarkNoConnection(bool isMissing) => noConnection = isMissing && isOpen;

    /// <summary>Drops the store's windows and closes it.</summary>
    public void CloseStore()
    {
        if (!isOpen) return;

        ShowStoreWindowAfterReceipts = false;
        StoreController.Instance.ShowBuyWindowAfterOOC = false;
        storeTabs.ClearSpecialMode();
        windows.CloseAndClearWindows();
        storeWindow.Object.SetActive(false);
        // a receipt that has just gone may have called up the next one
        if (windows.HasWindows) return;

        isOpen = false;
        // also while it still opens, when the cameras would refuse: nothing empty is left on the screen
        StoreCamera.Object.SetActive(false);
        CoinsEffects.Instance.HideBank(atOnce: true);
        Wallet.ShowBalance();
        BlockOtherWindows(false);
        if (!noConnection) StoreController.Instance.HandleStoreClose(wasVisited);
        wasVisited = noConnection = false;
        ServerHandler.Instance.RequestDataFlush();
        hold?.Dispose();
        Tell(News.OnCloseOtherWindowFocus);
        AwardController.RenewTurn();
    }

    /// <param name="keepsSelection">The player goes on where he was, and not as at each opening.</param>
    public void RefreshTabs(bool keepsSelection = false)
    {
        shownStanding = PackageOffer.Standing;
        storeTabs.RefreshTabContents(keepsSelection);
    }

    /// <summary>Shows a receipt for each line. Call it before the credits are paid, and the balance counts up to them.</summary>
    public void ShowReceipts(IReadOnlyList<ConsumableAmountPair> lines, bool showStoreAfter = false)
    {
        if (lines.Count > 0) Show<StoreReceiptQueue>(list => list.ShowStoreReceipts(lines), showStoreAfter);
    }

    public void ShowReceipts(PurchaseModel purchased) => ShowReceipts(purchased.EasyAmountsList, LeadsToStore(purchased));

    public void ShowConsolidatedReceipts(PurchaseModel purchased) =>
        Show<StoreReceiptConsolidated>(receipt => receipt.ShowReceipt(purchased), LeadsToStore(purchased));

    public void ShowOutOfCredits() => Show<OutOfCreditsMessage>();

    /// <summary>Shows the oldest card that is still to be collected when its turn comes.</summary>
    public void ShowScratchCard() => Show<SimpleScratchCard>();

    /// <summary>Told whether the table of the levels is wanted.</summary>
    internal static readonly StepTable<StoreViewUI, bool> leftForVip = new("the store is left for the VIP tiers");

    /// <summary>Leaves the store for the VIP tiers, or for the table of their levels.</summary>
    public void ShowVipWindow(bool withVIPTiers)
    {
        leftForVip.Run(this, withVIPTiers);
        CloseStore();
    }

    /// <summary>Leads back to the front only if the purchase was begun in the store.</summary>
    public void ShowPurchaseFailed()
    {
        ShowStoreWindowAfterReceipts = isOpen;
        Show<StorePurchaseFailedMessage>();
    }

    public void ShowNotification(string message, PromptType prompt, bool messageIsLocalizationKey, bool showStoreAfterMessage = false) =>
        Show<GeneralStoreMessagePopup>(popup => popup.Setup(message, prompt, messageIsLocalizationKey), showStoreAfterMessage);

    /// <summary>Tells that a purchase is on its way, or may be, for as long as one is.</summary>
    public void ShowPending(bool showStoreAfterMessage = false)
    {
        if (App.Purchases.Awaited is not [.., var last]) return;
        var message = last.IsOrdered ? "purchase_pending" : "purchase_unanswered";
        Show<GeneralStoreMessagePopup>(popup =>
            popup.Setup(message, PromptType.OK, messageIsLocalizationKey: true, outdated: static () => App.Purchases.Awaited.Count == 0), showStoreAfterMessage);
    }

    /// <summary>Gives a window a turn in the store, and sets it up when that has come.</summary>
    public void Show<T>(Action<T>? setUp = null, bool showStoreAfter = false) where T : Component
    {
        var window = GetWindow<T>();
        ShowStoreWindowAfterReceipts |= showStoreAfter;
        BringUp();
        windows.Add(window.Object, () => setUp?.Invoke(window));
    }

    /// <summary>Lets coins fly from an object to the store's balance, which then counts up.</summary>
    public void PlayCoinEffects(SceneObject start, float speed = CoinsEffectsManager.UsualSpeed) =>
        CoinsEffects.Instance.PlayEffect(start, bankPos, hideBank: false, speed);

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, News.UpdateStore);
    }

    void UpdateStore() => RefreshTabs(keepsSelection: true);

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    // what closes in a frame is followed in the same one, or the hall would stand there empty
    protected override void OnLateUpdate()
    {
        if (isOpen) windows.GoOn();
        wasVisited |= isOpen && storeWindow.Running;
        // the packages promise what the level grants, and a boost of it may end over them
        if (storeWindow.Running && !InAppPurchasesManager.inPurchaseIntent && !PackageOffer.Standing.Equals(shownStanding)) RefreshTabs(keepsSelection: true);
        if (!isOpen || windows.HasWindows) return;

        if (HasMoreToShow()) windows.GoOn();
        else if (storeWindow.Running || StoreController.Instance.ResumeAfterOutOfCredits()) return;
        else if (ShowStoreWindowAfterReceipts) storeWindow.Object.SetActive(true);
        else CloseStore();
    }

    /// <summary>What has waited for the store joins its windows one at a time, for the balance counts up with each receipt.</summary>
    bool HasMoreToShow()
    {
        while (!windows.HasWindows && AwardController.ShowNext()) { }
        return windows.HasWindows;
    }

    // receipts are read to their end on any scene; the front belongs to the one that it was opened from
    void OnSceneLoaded(LoadedScene scene)
    {
        ShowStoreWindowAfterReceipts = false;
        if (!windows.HasWindows) CloseStore();
        // entering a machine has ended all holds
        else HoldSpin();
    }

    T GetWindow<T>() where T : Component =>
        prefabsFromFolder.LoadStrictlyTypeNamedPrefab<T>() ?? throw new InvalidOperationException($"The store has no window {typeof(T).Name}.");

    void BringUp()
    {
        if (!isOpen)
        {
            isOpen = true;
            StoreCamera.TurnOn();
            StoreController.ShowCoinEffectsBank();
            HoldSpin();
            BlockOtherWindows(true);
            Tell(News.OnShowOtherWindowFocus);
        }
        NotificationCenter.Post(News.OnStoreOpened, this);
    }

    void HoldSpin() => SlotsEngine.Instance.HoldSpin(ref hold, "Store");

    static bool LeadsToStore(PurchaseModel purchased) => purchased.ContainsInstruction(PurchaseCommands.Show_Store_After_Receipts);

    static void BlockOtherWindows(bool blocked)
    {
        if (OtherWindowsManager.Instance is { } others) others.Blocked = blocked;
    }

    void Tell(string what) => NotificationCenter.Post(what, this, new() { ["poster"] = typeof(StoreViewUI) });
}
