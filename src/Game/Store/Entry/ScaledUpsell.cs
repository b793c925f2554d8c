namespace Brightwin;

/// <summary>A strip of packages around the player's usual price, inside the window of some offer.</summary>
public sealed class ScaledUpsell : FrameSkipper
{
    const float SecondsToLeave = 0.1f;

    readonly List<StoreItemButton> actualButtons = [];
    List<PurchaseModel> packages = [];

    public Template<StoreItemButton> buttonPrefab;
    public int numberOfButtonsToDisplay = 3;
    public UIGrid displayNode;
    public Consumable consumableType;
    public PackageOrder OrderButtonsBy = PackageOrder.PRICE;

    /// <summary>What its purchases are reported under.</summary>
    public TrackerPurchasePoints point;

    /// <summary>The strip goes by itself when a purchase has begun.</summary>
    public bool isIndependentWindow;

    /// <summary>By default the package nearest to the usual price comes last.</summary>
    public enum PackageOrder { DEFAULT, PRICE }

    public Action? PurchaseClicked { get; set; }

    public void Disable(bool waitForTime)
    {
        if (waitForTime) CallLater(nameof(Hide), SecondsToLeave);
        else Hide();
    }

    protected override void OnEnable()
    {
        while (actualButtons.Count < numberOfButtonsToDisplay)
        {
            actualButtons.Add(buttonPrefab.Copy(displayNode.Object));
            actualButtons[^1].Buying = () => PurchaseProxy.CurrentPurchasePoint = point;
            actualButtons[^1].Bought = OnBought;
        }
        packages = StoreController.GetDisplayPurchases(consumableType, numberOfButtonsToDisplay);
        if (OrderButtonsBy == PackageOrder.PRICE) packages = [.. packages.OrderBy(package => package.SalePrice)];
        for (var i = 0; i < actualButtons.Count; i++)
        {
            actualButtons[i].Object.SetActive(i < packages.Count);
            actualButtons[i].AllowClick = true;
        }
        UpdateLogic();
        displayNode.Reposition();
    }

    // what the VIP level and bonuses add may change meanwhile
    protected override void UpdateLogic()
    {
        foreach (var (button, package) in actualButtons.Zip(packages)) button.Setup(package);
    }

    protected override void OnDisable() => CancelCalls();

    void OnBought()
    {
        foreach (var button in actualButtons) button.AllowClick = false;
        PurchaseClicked?.Invoke();
        if (isIndependentWindow) Disable(waitForTime: true);
    }

    void Hide() => Object.SetActive(false);
}
