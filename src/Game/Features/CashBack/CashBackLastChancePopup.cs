namespace Brightwin;

/// <summary>For a player who found no cash back: credit packs with more in them, whose cash back can be collected at once.</summary>
public sealed class CashBackLastChancePopup : FrameSkipper, HasSample
{
    const int numOfPackages = 3;
    const float minimumInitialPrice = 9.99f;

    public Button downButton, upButton;
    public Label purchaseCreditLabel, purchasePriceLabel, purchaseExtraLabel;

    /// <summary>Cheapest first.</summary>
    List<PurchaseModel> availablePackages = [];

    int index;

    static float TargetPrice => Math.Max(App.Player.LastPurchasePrice, minimumInitialPrice);

    public static PurchaseModel AsLastChance(PurchaseModel package)
    {
        (package.TrackerPurchasePoint, package.TargetSalePrice) = (TrackerPurchasePoints.CashBack_LastChance, TargetPrice);
        package.AddInstruction(PurchaseCommands.Add_30_Percent_Credits);
        package.AddInstruction(PurchaseCommands.CashBack_LastChance_Purchased);
        return package;
    }

    public void FillWithSample() => App.Player.VipPonts = CashBackPopup.SamplePoints;

    protected override void OnEnable()
    {
        var nearest = StoreController.GetPackageList_NearestToPrice(Consumable.credits, TargetPrice, numOfPackages, nearestHigher: true);
        var paysTheMost = App.Player.LastPurchasePrice == StoreController.GetAvailablePricePoints(Consumable.credits)[^1];
        availablePackages = [.. nearest.Skip(paysTheMost ? 1 : 0).OrderBy(package => package.SalePrice).Select(AsLastChance)];
        purchaseExtraLabel.text = Localization.Format("includes_free_upper", (int)(StoreController.LastChanceShare * 100));
        Show(availablePackages.IndexOf(nearest[^1]));
    }

    // a boost of the tier may begin or end meanwhile; without it the cash back of what is bought here couldn't be collected
    protected override void UpdateLogic()
    {
        if (CashBackController.IsCashBackUnlocked) Show(index);
        else Decline();
    }

    void Show(int package)
    {
        index = Math.Clamp(package, 0, availablePackages.Count - 1);
        var shown = availablePackages[index];
        purchaseCreditLabel.ShowAmount(PackageOffer.Of(shown).Total);
        purchasePriceLabel.text = Localization.Format("for_price", shown.LocalPrice);
        (downButton.interactable, upButton.interactable) = (index > 0, index < availablePackages.Count - 1);
    }

    void ShowLower() => Show(index - 1);

    void ShowHigher() => Show(index + 1);

    /// <summary>The bonus menu comes back when the store has shown how it went.</summary>
    void Purchase()
    {
        if (Running && PurchaseProxy.Purchase(availablePackages[index])) Object.SetActive(false);
    }

    void Decline()
    {
        Object.SetActive(false);
        NotificationCenter.Post(News.OnBonusMenuReturnCheck, this);
    }
}
