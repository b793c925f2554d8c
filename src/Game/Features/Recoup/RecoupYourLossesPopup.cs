/*
 * Opens when a player leaves a machine, and holds him there with an offer that RecoupOffer prices
 * for the losses read at opening. UpdateLogic prices it again while the window is open, and the
 * buttons hand the latest result to PurchaseProxy. A completed recoup purchase stops the repricing
 * and hides the window two seconds later, while ClosePopup hides it at once and posts
 * LeaveGameScene.
 */
namespace Brightwin;

/// <summary>Offers a player who leaves a machine to buy back what was lost on it.</summary>
public sealed class RecoupYourLossesPopup : FrameSkipper, HasSample
{
    const float SecondsAfterPurchase = 2, PlaceBesideBonus = -270;

    public Label lossesLabel, descriptionLabel, buyCoinsLabel, buyAmountLabel, buyBonusCoinsLabel, buyBonusAmountLabel;
    public SceneObject buyButton, buyBonusButton;
    public Sprite buyButtonColor;

    decimal totalMachineLosses;
    PurchaseModel plain = null!;
    PurchaseModel? bonus;
    bool isBought, isSample;

    public bool SampleNeedsMachine => true;

    /// <summary>
    /// With 500 credits brought and 500 left the offer may come; with 501 the player is ahead and
    /// it doesn't.
    /// </summary>
    public static bool ShouldShow => Unasked.SecondChances.MayCome() && App.Player.credits <= SlotsEngine.Instance.broughtCredits
        && !RecoupOffer.IsOrdered && RecoupOffer.IsWorthOffering(RecoupOffer.Losses);

    /// <summary>
    /// Losses subtracts this field, so the negative value adds three packs of loss; OnDisable sets
    /// it back to 0.
    /// </summary>
    public void FillWithSample() => (isSample, SlotsEngine.Instance.totalMachineSessionLossesBeforeRecoup) = (true, -3 * CreditPacks.First);

    internal static ReasonToStay? OpenRecoupYourLosses(SlotMachine machine) =>
        ShouldShow && ConnectionlessPopupManager.EnableWindow<RecoupYourLossesPopup>() is not null ? ReasonToStay.Window : null;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted);

    /// <summary>
    /// The losses are kept from here on, because a recoup purchase brings RecoupOffer.Losses down
    /// to zero.
    /// </summary>
    protected override void OnEnable()
    {
        (totalMachineLosses, isBought) = (RecoupOffer.Losses, false);
        lossesLabel.ShowAmount(totalMachineLosses);
        descriptionLabel.text = Localization.Format("recoup_your_losses", lossesLabel.text, LevelManager.CurrentLevel.displayName);
        UpdateLogic();
    }

    // a purchase that is paid meanwhile, or a boost that ends, changes what is offered
    protected override void UpdateLogic()
    {
        // Keeps the offer that was bought on show until the window hides.
        if (isBought) return;
        (plain, bonus) = RecoupOffer.Of(totalMachineLosses);
        Show(plain, buyCoinsLabel, buyAmountLabel);
        if (bonus is not null) Show(bonus, buyBonusCoinsLabel, buyBonusAmountLabel);

        buyBonusButton.SetActive(bonus is not null);
        buyButton.LocalPosition = buyButton.LocalPosition with { X = bonus is null ? 0 : PlaceBesideBonus };
        buyButtonColor.sprite = bonus is null ? "button_green" : "button_orange";
    }

    protected override void OnDisable()
    {
        CancelCalls();
        if (isSample && SlotsEngine.Exists) SlotsEngine.Instance.totalMachineSessionLossesBeforeRecoup = 0;
        isSample = false;
    }

    static void Show(PurchaseModel offer, Label coins, Label price)
    {
        coins.ShowAmount(offer.Credits);
        price.text = Localization.Format("for_no_color_lower_loc", offer.LocalPrice);
    }

    void BuyLosses() => Buy(plain);

    void BuyBonus() => Buy(bonus);

    void Buy(PurchaseModel? offer)
    {
        if (offer is not null && !isBought) PurchaseProxy.Purchase(offer);
    }

    void ClosePopup()
    {
        // Read before Hide, because OnDisable clears isSample and a sample would then leave the
        // machine.
        var leaves = !isSample;
        Hide();
        if (leaves) NotificationCenter.Post(News.LeaveGameScene, this);
    }

    void OnPurchaseCompleted(Notification news)
    {
        // The recoup handler adds this instruction, so other purchases don't close the window.
        if (!Running || !news.Get<PurchaseModel>("purchase")!.ContainsInstruction(PurchaseCommands.Recoup_Purchased)) return;
        isBought = true;
        CallLater(nameof(Hide), SecondsAfterPurchase);
    }

    void Hide() => Object.SetActive(false);
}
