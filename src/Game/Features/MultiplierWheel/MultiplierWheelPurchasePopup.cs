namespace Brightwin;

/// <summary>Sells spins of the multiplier wheel, with a credit pack.</summary>
public sealed class MultiplierWheelPurchasePopup : Component
{
    public Label offerMultiplierLabel, spinsAmount, creditAmount, priceAmount, maxSpinAmount;
    public Button purchaseButton;

    /// <summary>One for each spin that has been bought.</summary>
    public List<SceneObject> spinCounters = [];

    MultiplierWheelRound round = null!;

    public void Show(MultiplierWheelRound multiplied)
    {
        round = multiplied;
        var offer = MultiplierWheelManager.SpinOffer(round.InitialPrizeAmount);
        offerMultiplierLabel.text = MultiplierWheelPopup.UpToText;
        spinsAmount.text = Localization.Format("spins_remaining_top", MultiplierWheelRound.PURCHASED_SPINS);
        creditAmount.ShowAmount(PackageOffer.Of(offer).Total);
        priceAmount.text = Localization.Format("for_price", offer.LocalPrice);
        maxSpinAmount.text = Localization.Format("spins_max_upper", MultiplierWheelRound.MAX_SPINS);
        for (var i = 0; i < spinCounters.Count; i++) spinCounters[i].SetActive(i < round.TotalSpins);
        purchaseButton.interactable = true;
        Object.SetActive(true);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseFailed);

    void OnPurchaseButtonClicked()
    {
        if (PurchaseProxy.Purchase(MultiplierWheelManager.SpinOffer(round.InitialPrizeAmount))) purchaseButton.interactable = false;
    }

    /// <summary>It may also be ordered, and the next order then brings less.</summary>
    void OnPurchaseFailed()
    {
        if (Running) Show(round);
    }

    void OnOfferCloseClicked() => Object.SetActive(false);

    void OnBenefitsButtonClicked() => StoreViewUI.GetInstance().Show<BenefitsWindow>(benefits => benefits.TitledFor(TitleLoc.offer_upper));
}
