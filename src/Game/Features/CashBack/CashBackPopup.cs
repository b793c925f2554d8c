using System.Collections;
using static Brightwin.CashBackController;

namespace Brightwin;

/// <summary>The cash back of the week: to collect, or with the time until it can be.</summary>
public sealed class CashBackPopup : FrameSkipper, HasSample
{
    internal const int SamplePoints = 5400;

    const float SecondsToCoins = 0.5f, SecondsOfCoins = 3;
    const decimal SampleCredits = 7_500_000_000;

    public TickUpLabel cashBackAmountLabel;
    public Label cashBackPercentageLabel, collectButtonLabel;
    public Button collectButton;
    public SceneObject infoButton, closeButton, infoPopup, coinStartPos;

    /// <summary>Says what the time on the button is for.</summary>
    public SceneObject collectIn;

    public ParticleSystem creditParticleSystem;

    bool collectingCashBack;

    /// <summary>It is paid as shown, though a boost of the tier may end meanwhile.</summary>
    decimal shownAmount;

    DateTime shownWeek;

    public void FillWithSample() => (App.Player.VipPonts, CashBackRecord.Current.cashBackCredits) = (SamplePoints, SampleCredits);

    protected override void OnEnable()
    {
        collectingCashBack = false;
        infoButton.SetActive(true);
        infoPopup.SetActive(false);
        UpdateLogic();
    }

    protected override void OnDisable() => StopAllRoutines();

    protected override void UpdateLogic()
    {
        if (collectingCashBack) return;
        // a boost of the tier may begin or end meanwhile; who has no cash back without it would collect nothing and lose the week
        if (!IsCashBackUnlocked)
        {
            OnCloseButtonClicked();
            return;
        }
        var tier = VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel()).ToString().ToUpperInvariant();
        cashBackPercentageLabel.text = Localization.Format("cash_back_tier_percentage", tier, VipHandler.BenefitsOf().cashback_pct);
        var isAvailable = IsCashBackAvailable;
        shownWeek = CashBackWeek;
        cashBackAmountLabel.ShowAtOnce(shownAmount = CashBackCurrAmount);
        collectButton.interactable = isAvailable;
        closeButton.SetActive(!isAvailable);
        collectIn.SetActive(!isAvailable);
        collectButtonLabel.text = isAvailable ? Localization.Localize("collect_upper") : BonusMenuController.FormatBonusTimeRemaining(CashBackRemainingTime);
    }

    void OnCollectButtonClicked()
    {
        if (!Running || collectingCashBack || !IsCashBackAvailable) return;
        if (shownWeek != CashBackWeek)
        {
            // that week has just run out, and the tap would take the next one's cash back with it
            UpdateLogic();
            return;
        }

        if (shownAmount > 0)
        {
            StartRoutine(AfterCollectButtonClicked());
            return;
        }

        CollectCashBackAmount(shownAmount);
        ConnectionlessPopupManager.EnableWindow<CashBackLastChancePopup>();
        Object.SetActive(false);
    }

    IEnumerator AfterCollectButtonClicked()
    {
        (collectingCashBack, collectButton.interactable) = (true, false);
        infoButton.SetActive(false);

        // paid before the coins fly: the next week may begin meanwhile, or a package for this one arrive
        CoinsEffects.Instance.ShowBank();
        CollectCashBackAmount(shownAmount, showIn: SecondsToCoins);
        yield return Wait.Seconds(SecondsToCoins);

        CoinsEffects.Instance.PlayEffect(coinStartPos, null, hideBank: true);
        creditParticleSystem.Play();
        cashBackAmountLabel.TickTo(0, options: TickOptions.TickDownOnly);
        yield return Wait.Seconds(SecondsOfCoins);
        OnCloseButtonClicked();
    }

    void OnCloseButtonClicked()
    {
        Object.SetActive(false);
        NotificationCenter.Post(News.OnBonusMenuReturnCheck, this);
    }

    void OnInfoButtonClicked() => infoPopup.SetActive(true);

    void OnInfoCloseButtonClicked() => infoPopup.SetActive(false);

    void OnVIPStatusButtonClicked()
    {
        BonusMenuController.Instance?.ReturnToMenu = false;
        VIPTierStatusScreen.Show();
        Object.SetActive(false);
    }
}

/// <summary>Leads to the cash back.</summary>
public sealed class BMI_CashBack : BMI_Abstract
{
    protected override BonusMenuController.Bonuses BonusType => BonusMenuController.Bonuses.CASH_BACK;

    protected override string? LockedExplanation =>
        IsCashBackUnlocked ? null : Required($"{Localization.Localize("vip_upper")} {MinimalUnlockTier.ToString().ToUpperInvariant()}");

    protected override void HandleBonusClicked()
    {
        CloseBonusMenuPopup(returnToMenuAfter: true);
        if (IsCashBackUnlocked)
        {
            ConnectionlessPopupManager.EnableWindow<CashBackPopup>();
            return;
        }
        PurchaseProxy.ForgetPoint();
        StoreController.ShowBuyWindow();
    }
}
