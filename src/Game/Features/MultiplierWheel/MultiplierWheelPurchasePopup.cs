namespace Brightwin;

/// <summary>Sells spins of the multiplier wheel, with a credit pack.</summary>
public sealed class MultiplierWheelPurchasePopup : FrameSkipper
{
    public Label offerMultiplierLabel, spinsAmount, creditAmount, priceAmount, maxSpinAmount;
    public Button purchaseButton;

    /// <summary>One for each spin that has been bought.</summary>
    public List<SceneObject> spinCounters = [];

    MultiplierWheelRound round = null!;
    PurchaseModel offer = null!;

    public void Show(MultiplierWheelRound multiplied)
    {
        round = multiplied;
        offerMultiplierLabel.text = MultiplierWheelPopup.UpToText;
        spinsAmount.text = Localization.Format("spins_remaining_top", MultiplierWheelRound.PURCHASED_SPINS);
        maxSpinAmount.text = Localization.Format("spins_max_upper", MultiplierWheelRound.MAX_SPINS);
        for (var i = 0; i < spinCounters.Count; i++) spinCounters[i].SetActive(i < round.TotalSpins);
        purchaseButton.interactable = true;
        UpdateLogic();
        Object.SetActive(true);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseFailed);

    // a purchase that is ordered or paid meanwhile, or a boost of the VIP level that ends, changes what is offered
    protected override void UpdateLogic()
    {
        offer = MultiplierWheelManager.SpinOffer(round.InitialPrizeAmount);
        creditAmount.ShowAmount(PackageOffer.Of(offer).Total);
        priceAmount.text = Localization.Format("for_price", offer.LocalPrice);
    }

    void OnPurchaseButtonClicked()
    {
        if (PurchaseProxy.Purchase(offer)) purchaseButton.interactable = false;
    }

    void OnPurchaseFailed() => purchaseButton.interactable = true;

    void OnOfferCloseClicked() => Object.SetActive(false);

    void OnBenefitsButtonClicked() => StoreViewUI.GetInstance().Show<BenefitsWindow>(benefits => benefits.TitledFor(TitleLoc.offer_upper));
}

/// <summary>The bought spins, on a receipt that comes when no prize is on the wheel: they wait for the next one.</summary>
public sealed class RecieptSectionMultiplierWheel : ReceiptSection
{
    public Label spinsLabel;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        spinsLabel.text = "+" + Localization.Format("spins_remaining_top", MultiplierWheelRound.PURCHASED_SPINS);
        return purchased.ContainsInstruction(PurchaseCommands.Process_Multiplier_Wheel) && MultiplierWheelManager.Instance.Round is null;
    }
}
