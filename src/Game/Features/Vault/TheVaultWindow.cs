namespace Brightwin;

/// <summary>The vault with its prize and price. Its button lets the door open, and the purchase begins when it has.</summary>
public sealed class TheVaultWindow : FrameSkipper
{
    const float SecondsOfWhite = 0.6f;

    public Label amountVaultLabel, openVaultPriceLabel, resetLabel, daysRemainingLabel, vaultBadgePriceLabel;
    public SceneObject maxedOutDisplay, resetTimerGroup, daysRemainingGroup, valueBadgeGroup, percentBonusPerkGroup;
    public TheVault3DUIHelper v3Dhelper;

    /// <summary>Seconds from the tap to the purchase.</summary>
    public float animationTime = 7;

    /// <summary>What the window shows is what is bought, even if it ends at that moment or while the door opens.</summary>
    PurchaseModel offer;

    static TheVaultController Controller => TheVaultController.Instance;

    /// <summary>A reminder leads here too, without the vault's button.</summary>
    static TrackerPurchasePoints PurchasePoint =>
        LevelManager.IsChallengeRunning ? TrackerPurchasePoints.Adventure_the_vault_icon
        : GameLevelLoadLogic.InGame ? TrackerPurchasePoints.Vault_Game_Button
        : TrackerPurchasePoints.Vault_Lobby_button;

    protected override void OnCreate() => NotificationCenter.Observe(this, "UpdateVaultWindow", News.OnPurchaseFailed);

    protected override void OnEnable() => UpdateVaultWindow();

    protected override void OnDisable() => CancelCalls();

    protected override void UpdateLogic()
    {
        if (!v3Dhelper.isPurchasing) UpdateVaultWindow();
    }

    void UpdateVaultWindow()
    {
        var vault = Controller.VaultEcon;
        if (!v3Dhelper.isPurchasing)
        {
            Controller.CheckVaultToBeReset();
            offer = Controller.Offer();
        }
        amountVaultLabel.ShowAmount(vault.CurrentPrizeAmount);
        openVaultPriceLabel.text = Localization.Format("vault_open_for", offer.LocalPrice);
        valueBadgeGroup.SetActive(vault.ShouldShowValueBadge);
        vaultBadgePriceLabel.ShowAmount(vault.Value, "$##");
        maxedOutDisplay.SetActive(vault.PrizeMaxedOut);
        percentBonusPerkGroup.SetActive(VaultEconomy.IsPlus50Percent);

        resetTimerGroup.SetActive(vault.ShouldShowTimer);
        resetLabel.text = TimeTool.FormatTimeRemainingHour(vault.TimeLeft);
        daysRemainingGroup.SetActive(vault.ShouldShowDaysRemaining);
        var days = Math.Max(vault.TimeLeft.Days + 1, 1);
        daysRemainingLabel.text = Localization.Format(days > 1 ? "vault_days_remaining_upper" : "vault_one_day_left_upper", days);
    }

    void PurchaseVault()
    {
        if (v3Dhelper.isPurchasing || PurchaseProxy.TellIfOrdered(offer.Good)) return;
        maxedOutDisplay.SetActive(false);
        CallLater(nameof(FadeToWhite), animationTime - SecondsOfWhite);
        CallLater(nameof(PurchaseNow), animationTime);
        v3Dhelper.OpenVault();
    }

    void FadeToWhite() => v3Dhelper.fadeToWhite.SetActive(true);

    void PurchaseNow()
    {
        Log.Info($"Purchase() {TheVaultController.PurchaseInProgress}");
        if (App.Purchases.CurrentPurchase is not null)
        {
            OnPurchaseFailed();
            return;
        }
        Object.SetActive(false);
        PurchaseProxy.CurrentPurchasePoint = PurchasePoint;
        PurchaseProxy.Purchase(offer);
        // a big win that has waited for this window must not be celebrated beneath the bill
        QueuedWindowProxy.GenerateAndQueueProxy(this, new()
        {
            Priority = 0,
            OfSpin = true,
            BackgroundType = WindowDarkenType.None,
            CheckActiveCondition = () => InAppPurchasesManager.inPurchaseIntent,
        });
    }

    /// <summary>While the vault opens it is another order that has failed, or has no answer yet. The player must see that first.</summary>
    void OnPurchaseFailed()
    {
        if (!Running || !v3Dhelper.isPurchasing) return;
        Log.Info("Vault OnPurchaseFailed");
        CancelCalls();
        v3Dhelper.CloseVault();
    }
}

/// <summary>Puts a closed vault into the window for each showing, and lets it open while the rest of the window fades.</summary>
public sealed class TheVault3DUIHelper : Effect3DInstiator
{
    const float SecondsToShow = 0.5f, SecondsToFade = 1, SecondsToClose = 1;

    public SceneObject viewport, foregroundPanel, fadeToWhite;
    public List<Button> buttons = [];

    /// <summary>Gone until the next showing once a late payment has emptied the vault: the next tap would buy the new one.</summary>
    public List<SceneObject> hideOnPurchaseSuccess = [];

    public bool isPurchasing { get; private set; }

    protected override string overlayName => "TheVault3D";

    protected override SceneObject EffectParent => viewport;

    public void OpenVault()
    {
        SetPurchasing(true);
        effect3DInstance!.Get<Animator>()!.SetTrigger("Open");
        Fade(1, 0, SecondsToFade);
    }

    /// <summary>Back to the beginning, without a purchase.</summary>
    public void CloseVault()
    {
        fadeToWhite.SetActive(false);
        effect3DInstance!.Get<TheVault3DAnimatorEvents>()!.StopAllSounds();
        effect3DInstance!.Get<Animator>()!.SetTrigger("idle");
        Fade(0, 1, SecondsToShow);
        isPurchasing = false;
        CallLater(nameof(SetButtonStateOn), SecondsToClose);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted);

    protected override void OnEnable()
    {
        base.OnEnable();
        SetPurchasing(false);
        foreach (var shown in hideOnPurchaseSuccess) shown.SetActive(true);
        fadeToWhite.SetActive(false);
        Fade(0, 1, SecondsToShow);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        isPurchasing = false;
        DestroyEffect();
    }

    void SetPurchasing(bool purchasing)
    {
        isPurchasing = purchasing;
        SetButtonState(!purchasing);
    }

    void SetButtonState(bool on)
    {
        foreach (var button in buttons) button.interactable = on;
    }

    void SetButtonStateOn() => SetButtonState(true);

    void OnPurchaseCompleted(Notification news)
    {
        if (!Running || !TheVaultPurchaseHandler.IsVault(news.Get<PurchaseModel>("purchase")!.InternalId)) return;
        foreach (var sold in hideOnPurchaseSuccess) sold.SetActive(false);
    }

    void Fade(float from, float to, float seconds)
    {
        foregroundPanel.StopTweens();
        foregroundPanel.Get<Panel>()!.alpha = from;
        foregroundPanel.FadeTo(to, seconds);
    }
}

/// <summary>The sounds and coins of the opening vault, for its clip to call.</summary>
public sealed class TheVault3DAnimatorEvents : Component
{
    const float LowestPitch = 0.96f, HighestPitch = 1.03f;

    public Waveform lockTurningLoop, lockUnlock, coinsLoop;
    public ParticleSystem coins;

    Voice? lockTurningLoopAS, coinsLoopAS;

    public void StopAllSounds()
    {
        StopLockTurningLoop();
        StopCoinsLoop();
    }

    protected override void OnDisable() => StopAllSounds();

    static Voice? PlayLoop(Waveform sound) => SlotsSoundManager.PlaySFX(sound, looping: true, pitch: Chance.Range(LowestPitch, HighestPitch));

    void PlayLockTurningLoop() => lockTurningLoopAS = PlayLoop(lockTurningLoop);

    void StopLockTurningLoop() => SlotsSoundManager.StopSFXObject(lockTurningLoopAS);

    void PlayLockUnlock() => SlotsSoundManager.PlaySFX(lockUnlock);

    void PlayCoinsLoop()
    {
        coins.Play();
        coinsLoopAS = PlayLoop(coinsLoop);
    }

    void StopCoinsLoop()
    {
        coins.Stop();
        SlotsSoundManager.StopSFXObject(coinsLoopAS);
    }
}
