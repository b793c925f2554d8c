namespace Brightwin;

/// <summary>
/// Offers credits in the machine's upper bar while they run low: the way to the store, and to a buyer a package at once.
/// Behind them stands a running status boost.
/// </summary>
public sealed class CurrencyStatsViewGameTopUI : FrameSkipper
{
    const int SpinsLeftWhenLow = 10, SpinsLeftForQuickBuy = 4;
    const float SecondsToLeave = 2;

    public SceneObject topUpUI, quickBuyPrompt, statusBoostUI;

    /// <summary>An offer of credits lies over BUY.</summary>
    public static bool CoversBuy => Find.One<CurrencyStatsViewGameTopUI>() is { topUpUI.ActiveSelf: true };

    /// <summary>What costs no credits goes on without any.</summary>
    static bool HasFewerSpinsLeft(int spins) => !SlotMachine.Current.noCharge && !SlotsEngine.IsSpinFree && App.Player.credits < spins * SlotMachine.Current.currentPlayPrice;

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, News.OnDataReady, News.OnSpinEnded, News.OnStoreClose, News.OnBetSelectionChange, News.UpdatePlayerStats);

    protected override void UpdateLogic() =>
        statusBoostUI.SetActive(VipHandler.IsStatusBoostLTOActive && !quickBuyPrompt.ActiveSelf && SlotMachine.Current is { } machine && !IsInSeries(machine));

    /// <summary>Spins that the player doesn't pay wait or run; the last one has no next.</summary>
    static bool IsInSeries(SlotMachine machine) =>
        !machine.IsNextSpinPaid || (SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING) && machine.spinType is not (SpinType.NONE or SpinType.NORMAL));

    // during a spin the balance lacks its price, and not yet has its win
    void OnDataReady()
    {
        if (!SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING)) UpdateTopUpUI();
    }

    void OnBetSelectionChange() => UpdateTopUpUI();

    void OnSpinEnded()
    {
        if (SlotMachine.Current.NextToken() == SpinType.NONE) UpdateTopUpUI();
    }

    // a purchase may have changed the package on offer
    void OnStoreClose()
    {
        quickBuyPrompt.SetActive(false);
        UpdateTopUpUI();
    }

    // a falling balance waits for the end of its spin
    void UpdatePlayerStats()
    {
        if (!topUpUI.ActiveSelf || HasFewerSpinsLeft(quickBuyPrompt.ActiveSelf ? SpinsLeftForQuickBuy : SpinsLeftWhenLow)) return;
        CancelCalls();
        CallLater(nameof(UpdateTopUpUI), SecondsToLeave);
    }

    void UpdateTopUpUI()
    {
        var isLow = CheckLowCredits();
        topUpUI.SetActive(isLow);
        quickBuyPrompt.SetActive(isLow && HasFewerSpinsLeft(SpinsLeftForQuickBuy) && App.Player.TotalPurchase != 0);
    }

    /// <summary>Where no steps of its own follow an empty balance, the player is given what was put by for him before he is asked to buy.</summary>
    bool CheckLowCredits()
    {
        var machine = SlotMachine.Current;
        // the bet of a spin that came back says nothing of how far the credits go
        if (machine.NextToken() != SpinType.NONE || SlotsEngine.Instance.PlaysOtherBet || !HasFewerSpinsLeft(SpinsLeftWhenLow)) return false;
        var isGivenCredits = OOCFlow.Instance is null && machine.finalCreditPayout < machine.currentPlayPrice && ConsolationAward.GetReadyToGrantLowCreditAward();
        return !isGivenCredits || topUpUI.ActiveSelf;
    }

    void TrackPurchasePoint()
    {
        PurchaseProxy.CurrentPurchasePoint = VipHandler.IsStatusBoostLTOActive ? TrackerPurchasePoints.Top_Up_Status_Boost
            : HasFewerSpinsLeft(SpinsLeftWhenLow) ? TrackerPurchasePoints.Top_Up_Credits.OrInAdventure()
            : TrackerPurchasePoints.Store_Game_Button;
        AdsNonBuyerScore.Instance.Call(AdsNonBuyerScore.Actions.Visit_Store);
    }
}
