/*
 * Runs the bonus wheel's screen as a small state machine over the stored record of
 * BonusWheelManager. Refresh picks the face from the spins that wait; a press spends one, which
 * draws and stores the prize before the wheel turns. A free spin then counts up its lines and
 * waits for the collect button, while a bought one is paid by its routine without a tap. isBusy
 * and currentState together keep presses and notifications from disturbing a round, and closing
 * the window pays whatever is still stored.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Which face the bonus wheel's window shows.</summary>
public enum BonusWheelState { DEFAULT, PURCHASED_SPINS, FREE_SPIN, COLLECTING_REWARD }

/// <summary>The bonus wheel's screen, in place of the lobby: spends a spin, shows its prize and pays it. At the start it leads on to the lobby.</summary>
public sealed class BonusWheelWindowV2 : FrameSkipper
{
    const float SecondsBetweenLines = 1.2f, SecondsAfterCollect = 2.5f, SecondsToShowAmount = 2, SecondsOfCoinFlight = 0.8f;

    public SceneObject purshasedSpinSection, freeSpinSection, collectRewardSection, winAmountSection;
    public Button moreSpinsButton, spinButton, homeButton, collectButton;
    public Sprite spinButtonFace;
    public Label spinButtonCaption;
    public SceneObject spinButtonGlow;
    public Label timerLabel, spinsRemainingLabel;
    public TickUpLabel spinBonusLabel, vipBonusLabel, totalLoginLabel, amountLabel;
    public Label vipLevelNameLabel;
    public SpinWheel spinWheel;
    public CurrencyStatView currencyStats;
    public ParticleSystem coinLauncher;
    public Waveform? coinLauncherSound;
    public BonusCreditCheckOffManager checkOffRow;
    public BonusWheelBuyWindow buyWindow;

    /// <summary>From the press until the prize is paid.</summary>
    bool isBusy;

    /// <summary>
    /// COLLECTING_REWARD outlasts isBusy: it ends with the Refresh that follows a collected free
    /// spin, not with the payment.
    /// </summary>
    public BonusWheelState currentState { get; private set; }

    static BonusWheelManager Manager => BonusWheelManager.Instance!;

    public static bool IsShown() => Find.One<BonusWheelWindowV2>() is { Running: true };

    protected override void OnCreate() => NotificationCenter.Observe(this, BonusWheelManager.BonusWheelUpdate);

    protected override void OnEnable()
    {
        LobbyCameraManager.Instance?.SetCameraActive(false);
        // A window that was closed in mid-round still has this set, and its buttons would stay
        // dead.
        isBusy = false;
        buyWindow.Object.SetActive(false);
        currencyStats.ForceUpdate();
        Refresh();
        UpdateLogic();
    }

    // however it was closed: no prize stays behind, and no start ends here
    protected override void OnDisable()
    {
        // On quitting, the prize stays in the record, and the manager's OnStart pays it in the
        // next run.
        if (Quitting.HasBegun) return;
        BonusWheelManager.CollectLeftover();
        LobbyCameraManager.Instance?.SetCameraActive(true);
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) ConnectionlessPopupManager.EnableWindow<MainSceneLoaderWindow>(QConsts.LoadingScreen);
        Wallet.ShowBalance();
        // Lets BonusMenuController reopen the bonus menu if that made way for this window.
        NotificationCenter.Post(News.OnBonusMenuReturnCheck, this);
    }

    /// <summary>
    /// Looks each frame, because the wheel comes to rest without calling this window.
    /// </summary>
    protected override void OnLateUpdate() => UpdateButtons();

    protected override void UpdateLogic()
    {
        var left = BonusWheelManager.GetTimeUntilNextBonusWheelSpin();
        timerLabel.text = left > TimeSpan.Zero ? TimeTool.FormatTimeRemainingHour(left) : Localization.Localize("ready_upper");
    }

    void BonusWheelUpdate()
    {
        // Both checks are needed: after a collect isBusy is already false, but a Refresh would
        // bring the spin button back before the pause is over. What is skipped here isn't lost, as
        // the Refresh at the end of the round reads the counts anew.
        if (Running && !isBusy && currentState != BonusWheelState.COLLECTING_REWARD) Refresh();
    }

    void Refresh()
    {
        spinWheel.PrepareWheel(Manager.Layout);
        // The same order as in SpendSpin, free before bought. With one free and three bought spins
        // it shows FREE_SPIN first, and PURCHASED_SPINS with 3 after that.
        UpdateView(BonusWheelManager.FreeSpinAvailable ? BonusWheelState.FREE_SPIN
            : BonusWheelManager.NumberOfSpins > 0 ? BonusWheelState.PURCHASED_SPINS
            : BonusWheelState.DEFAULT);
    }

    void UpdateView(BonusWheelState state)
    {
        currentState = state;
        freeSpinSection.SetActive(state is BonusWheelState.FREE_SPIN or BonusWheelState.COLLECTING_REWARD);
        purshasedSpinSection.SetActive(!freeSpinSection.ActiveSelf);
        collectRewardSection.SetActive(false);
        winAmountSection.SetActive(false);
        collectButton.Object.SetActive(false);
        spinButton.Object.SetActive(true);
        // Runs after the spin is spent: a press with two bought spins shows the singular text, and
        // one with the last spin shows the plural text with 0.
        spinsRemainingLabel.text = state == BonusWheelState.PURCHASED_SPINS
            ? Localization.Format(BonusWheelManager.NumberOfSpins == 1 ? "one_spin_remaining" : "n_SPINS_REMAINING", BonusWheelManager.NumberOfSpins)
            : Localization.Localize("bonus_wheel_no_spins");
        // without spins its press leads to more of them
        var sells = state == BonusWheelState.DEFAULT;
        spinButtonFace.sprite = sells ? "button_orange" : "button_green";
        spinButtonCaption.text = Localization.Localize(sells ? "bonus_wheel_more" : "spin!");
        moreSpinsButton.Object.SetActive(!sells);
        // COLLECTING_REWARD touches neither, so the box that was lit for the free spin stays lit
        // until CollectAndCheckOff ticks it.
        if (state == BonusWheelState.FREE_SPIN) checkOffRow.ReadyNextItem();
        else if (state != BonusWheelState.COLLECTING_REWARD) checkOffRow.ReadyNone();
        UpdateButtons();
    }

    // a wheel that still settles would ignore a spin
    void UpdateButtons()
    {
        homeButton.interactable = moreSpinsButton.interactable = !isBusy;
        spinButton.interactable = !isBusy && !spinWheel.isSpinning;
        spinButtonGlow.SetActive(spinButton.Running && spinButton.interactable && BonusWheelManager.NumberOfSpins > 0);
    }

    void OnSpinButton()
    {
        if (isBusy || spinWheel.isSpinning || currentState == BonusWheelState.COLLECTING_REWARD) return;
        if (BonusWheelManager.NumberOfSpins < 1)
        {
            OnMoreSpinsButton();
            return;
        }

        isBusy = true;
        // Must be read before SpendSpin, which sets the free spin to 0 and would make this one
        // look bought.
        var isFree = BonusWheelManager.FreeSpinAvailable;
        // SpendSpin answers with an index into the current layout, so the wheel must carry that
        // layout's wedges before it turns to one.
        spinWheel.PrepareWheel(Manager.Layout);
        spinWheel.Spin(Manager.SpendSpin());
        UpdateView(isFree ? BonusWheelState.COLLECTING_REWARD : BonusWheelState.PURCHASED_SPINS);
        StartRoutine(isFree ? ShowLoginBonus() : PayBoughtSpin());
    }

    void OnMoreSpinsButton()
    {
        if (isBusy) return;
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.More_Spins;
        buyWindow.Object.SetActive(true);
    }

    void OnCollectButton()
    {
        // The first tap clears isBusy, so a second one during the pause neither ticks another box
        // nor pays.
        if (!isBusy || currentState != BonusWheelState.COLLECTING_REWARD) return;
        using var write = Prefs.InOneWrite();
        // Ticks here because Collect doesn't. Once Pay has emptied the stored prize,
        // CollectLeftover finds nothing and can't tick a second box.
        checkOffRow.CollectAndCheckOff();
        Pay(totalLoginLabel.Object);
        isBusy = false;
        collectButton.Object.SetActive(false);
        StartRoutine(RefreshAfterCollect());
    }

    void OnDisableWindow()
    {
        // Deactivating the window leads to OnDisable, which does the rest. During a round the
        // press is ignored.
        if (!isBusy) Object.SetActive(false);
    }

    IEnumerator ShowLoginBonus()
    {
        // the tier that the bonus is of: a boost may end while the wheel turns
        var tier = VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel());
        vipLevelNameLabel.text = $"{tier.ToString().ToUpperInvariant()} {Localization.Localize("vip_bonus")}";
        yield return AwaitResult(collectRewardSection);
        spinButton.Object.SetActive(false);
        // Both were stored by SpendSpin, so the lines add up to what Collect will pay.
        var (amount, vipBonus) = (BonusWheelManager.bonusWheelResultAmount, BonusWheelManager.VipBonus);
        CountUp(spinBonusLabel, amount, 0);
        CountUp(vipBonusLabel, vipBonus, SecondsBetweenLines);
        // With a VIP bonus the lines begin at 0, 1.2 and 2.4 seconds; without one the total takes
        // the second place, at 1.2.
        var totalBegins = vipBonus > 0 ? 2 * SecondsBetweenLines : SecondsBetweenLines;
        CountUp(totalLoginLabel, amount + vipBonus, totalBegins);

        // The collect button waits until the total has finished counting.
        yield return Wait.Seconds(totalBegins + totalLoginLabel.Duration);
        collectButton.Object.SetActive(true);
    }

    // the spin button stands where the other one was: a double tap must not reach it
    IEnumerator RefreshAfterCollect()
    {
        yield return Wait.Seconds(SecondsAfterCollect);
        Refresh();
    }

    IEnumerator PayBoughtSpin()
    {
        yield return AwaitResult(winAmountSection);
        // Has to come before Pay, which sets the stored prize to 0.
        amountLabel.ShowAtOnce(BonusWheelManager.bonusWheelResultAmount);

        yield return Wait.Seconds(SecondsToShowAmount);
        Pay(amountLabel.Object);
        // Only the label runs down to 0, as the prize is already paid; isBusy holds until it is
        // done.
        amountLabel.TickTo(0, options: TickOptions.TickDownOnly);

        yield return Wait.Seconds(amountLabel.Duration);
        isBusy = false;
        Refresh();
    }

    /// <summary>
    /// Swaps the sections but leaves currentState alone, so OnCollectButton still finds
    /// COLLECTING_REWARD.
    /// </summary>
    IEnumerator AwaitResult(SceneObject section)
    {
        yield return Wait.Until(() => spinWheel.hasResult);
        freeSpinSection.SetActive(false);
        purshasedSpinSection.SetActive(false);
        section.SetActive(true);
        coinLauncher.Play();
        SlotsSoundManager.PlaySFX(coinLauncherSound);
    }

    static void CountUp(TickUpLabel line, decimal amount, float delay) => line.TickTo(amount, 0, Game.numberFormatInt, delay, TickOptions.TickUpOnly);

    /// <summary>
    /// Both kinds of spin are paid here. Collect answers 0 and pays nothing when no prize is
    /// stored, so a repeated call can't pay twice.
    /// </summary>
    static void Pay(SceneObject coinsFrom)
    {
        CoinsEffects.Instance.ShowBank();
        BonusWheelManager.Collect(showIn: SecondsOfCoinFlight);
        CoinsEffects.Instance.PlayEffect(coinsFrom, null, hideBank: true);
    }
}
