/*
 * Holds the windows on either side of the wheel. The collect popup reads the stored winnings when
 * it is enabled, pays them on a click and leads back to the wheel. The purchase popup only starts
 * a purchase; CompsManager hears of its completion, opens the wheel and closes the offer.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Serves the drink that ended a visit, and pays the coins won before it.</summary>
public sealed class CompsCollectPopup : Component, HasSample
{
    public Sprite drinkImage;
    public Label coinTxt;
    public SceneObject creditPrize, noPrize;
    public Button CollectBtn;
    public float collectAnimationTime = 2.5f;

    static CompsManager Comps => CompsManager.Instance!;

    /// <summary>
    /// Coins and drinks alternate on the wheel, so ^2 is index 10 of 12, the last coin wedge; its
    /// credits are really added to the stored winnings.
    /// </summary>
    public void FillWithSample() => Comps.currentState.Take(Comps.currentState.Wheel[^2]);

    public void UpdateDrinkImage(int drink) => drinkImage.sprite = "drink_large" + drink;

    protected override void OnEnable()
    {
        var coins = Comps.currentState.WheelWinnings;
        CollectBtn.interactable = true;
        coinTxt.ShowAmount(coins);
        creditPrize.SetActive(coins > 0);
        noPrize.SetActive(coins == 0);
    }

    void OnCollectBtnClick()
    {
        CollectBtn.interactable = false;
        StartRoutine(Collect());
    }

    IEnumerator Collect()
    {
        // Read before paying, because the claim sets the stored winnings to 0.
        var hasCoins = Comps.currentState.WheelWinnings > 0;
        if (hasCoins) CoinsEffects.Instance.ShowBank();
        Comps.CollectFromWheel(Wallet.ShownByCaller);
        if (hasCoins)
        {
            CoinsEffects.Instance.PlayEffect(coinTxt.Object, null, hideBank: true);
            yield return Wait.Seconds(collectAnimationTime);
        }

        CompsManager.ShowPopup<CompsWheelPopup>();
        Object.SetActive(false);
    }
}

/// <summary>Offers a visit to the wheel together with a credit pack.</summary>
public sealed class CompsPurchasePopup : FrameSkipper
{
    public Label PriceTxt, CreditsTxt;

    /// <summary>
    /// Kept so that the button buys the same pack whose price is shown.
    /// </summary>
    PurchaseModel offer = null!;

    protected override void OnEnable() => UpdateLogic();

    // a purchase that is paid meanwhile changes what suits the player
    protected override void UpdateLogic()
    {
        offer = CompsManager.SpinOffer();
        PriceTxt.text = Localization.Format("for_price", offer.LocalPrice);
        CreditsTxt.ShowAmount(PackageOffer.Of(offer).Total);
    }

    void OnPurchaseBtnClick() => PurchaseProxy.Purchase(offer);
}
