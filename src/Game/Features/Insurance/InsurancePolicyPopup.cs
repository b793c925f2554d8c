namespace Brightwin;

/// <summary>The window of the insurance. It shows one of its panels: the offer or its explanation, the reminder, or the payout.</summary>
public sealed class InsurancePolicyPopup : FrameSkipper, HasSample, HasEnd
{
    public SceneObject offer, infoPopup, reminder, payout, newUser;
    public Label[] explanations = [];
    public Label creditsTop, creditsBottom, costTop, moreCoinsText, timeRemaining, creditInsurance, payoutValueText;

    Package currentDeal;

    /// <summary>Nothing promises a refund whose days have passed.</summary>
    public bool IsOver => (payout.ActiveSelf && !InsurancePolicyManager.CanRedeem) || (reminder.ActiveSelf && InsurancePolicyManager.CoverageLeft <= TimeSpan.Zero);

    static decimal Refund => InsurancePolicy.Current.refund ?? 0;

    public void FillWithSample() => DisplayOffer(PackageDefinitions.InsuranceCreditScemeNonSpender[0]);

    public void DisplayOffer(Package deal)
    {
        currentDeal = deal;
        var credits = InsuranceTerms.CreditsOf(deal);
        creditsTop.ShowAmount(credits);
        creditsBottom.ShowAmount(InsurancePolicyManager.Terms.RefundFor(credits));
        ShowPrice();
        moreCoinsText.text = Localization.Format("x_more_coins", InsurancePolicyManager.Terms.MultiplierOf(deal));
        newUser.SetActive(App.Player.NumPurchase == 0);
        Display(offer);
    }

    public void DisplayReminder()
    {
        Display(reminder);
        UpdateLogic();
    }

    public void DisplayPayout()
    {
        payoutValueText.ShowAmount(Refund);
        Display(payout);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted);

    protected override void OnEnable()
    {
        if (offer.ActiveSelf) InsurancePolicyManager.NoteOffer();
    }

    protected override void UpdateLogic()
    {
        if (offer.ActiveSelf) ShowPrice();
        if (!reminder.ActiveSelf) return;
        creditInsurance.ShowAmount(Refund);
        timeRemaining.text = TimeTool.FormatTimeRemainingHour(InsurancePolicyManager.CoverageLeft);
    }

    // the billing service may tell it only now
    void ShowPrice() => costTop.text = Localization.Format("for_only_x", currentDeal.LocalPrice);

    void Display(SceneObject shown)
    {
        // first the new one: the last panel in their place takes its picture along as it goes
        shown.SetActive(true);
        foreach (var panel in new[] { offer, infoPopup, reminder, payout }) panel.SetActive(panel == shown);
    }

    void DisplayInfo()
    {
        var days = InsurancePolicyManager.Terms.DaysToCollectPayout;
        explanations[^1].text = Localization.Localize("insurance_info_2", useSingularKey: days == 1).Replace("{0}", $"{days}");
        Display(infoPopup);
    }

    void CloseInfo() => Display(offer);

    void Purchase() => InsurancePolicyManager.OnPurchase(currentDeal);

    /// <summary>The offer is for players who haven't bought for a while.</summary>
    void OnPurchaseCompleted()
    {
        if (offer.ActiveSelf || infoPopup.ActiveSelf) Object.SetActive(false);
    }

    void OnRedeem()
    {
        if (!Running) return;
        if (InsurancePolicyManager.CanRedeem) CoinsEffects.Collect(payoutValueText.Object, () => InsurancePolicyManager.Redeem());
        else if (CompanyDevices.CompanyDevice)
            Log.Error("Player trying to redeem even though they are past the redeem point. May be an edge case of the player opening the popup then leaving it open");
        Object.SetActive(false);
    }
}
