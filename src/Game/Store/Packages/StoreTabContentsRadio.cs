namespace Brightwin;

/// <summary>
/// The packages of one kind around the player's usual price, the dearest first. With a buy button one of them is selected
/// and then bought; without one a tap buys.
/// </summary>
public sealed class StoreTabContentsRadio : Component
{
    readonly List<StoreTabContentsRadioButton> radioButtons = [];
    StoreTabContentsRadioButton? selected, defaultSelectedButton;
    bool buyClickedHereLast;

    public Template<StoreTabContentsRadioButton> RadioButtonPrefab;
    public UIGrid RadioButtonGrid;
    public int numButtonsToMake = 6;
    public SceneObject? buyButton;

    /// <summary>Shows the selected package beside the buy button.</summary>
    public ItemDisplay? selection;

    public Consumable TabType { get; set; }

    public IEnumerable<StoreTabContentsRadioButton> Shown => radioButtons.Where(button => button.Object.ActiveSelf);

    public PurchaseModel? SelectedPackage => selected?.Package;

    /// <summary>A purchase has begun here since the packages were last brought up to date.</summary>
    public bool DidUserPurchaseFromHere() => buyClickedHereLast;

    /// <summary>Whether that purchase has begun here, with the package that the store had chosen.</summary>
    public bool DidUserPurchaseDefault(string id) =>
        buyClickedHereLast && PurchasesHandler.DeterminePackageType(id) == TabType && defaultSelectedButton?.Package.InternalId == id;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPromoActivated);

    void OnPromoActivated() => Refresh(keepsSelection: true);

    /// <param name="keepsSelection">The player still looks at them, and has chosen one.</param>
    public void Refresh(bool keepsSelection = false)
    {
        var chosen = keepsSelection ? SelectedPackage?.InternalId : null;
        buyClickedHereLast = false;
        var packages = StoreController.GetDisplayPurchases(TabType, numButtonsToMake).OrderByDescending(package => package.SalePrice).ToList();
        while (radioButtons.Count < packages.Count) radioButtons.Add(RadioButtonPrefab.Copy(RadioButtonGrid.Object));
        for (var i = 0; i < radioButtons.Count; i++)
        {
            radioButtons[i].Object.SetActive(i < packages.Count);
            if (i < packages.Count) radioButtons[i].Setup(packages[i], this, pictureScale: packages.Count - i, isBestValue: i == 0);
        }
        RadioButtonGrid.Reposition();
        VipPreviewer.SetAllPacks(packages);
        if (buyButton == null) return;

        defaultSelectedButton = Usual() ?? Shown.FirstOrDefault(button => button.IsMostPopular);
        Select(Shown.FirstOrDefault(button => button.Package.InternalId == chosen) ?? defaultSelectedButton);
    }

    public void Selected(StoreTabContentsRadioButton button)
    {
        Select(button);
        if (buyButton == null) BuyClicked();
    }

    /// <summary>Chooses a package for the multiplier wheel; of fewer packages the last.</summary>
    public void TagAsMultiplierUnlock(int index)
    {
        if (Shown.Take(index + 1).LastOrDefault() is not { } button) return;
        defaultSelectedButton = button;
        button.IsMultiplierWheel = true;
        Selected(button);
    }

    public void ClearSpecialMode()
    {
        foreach (var button in Shown) button.IsMultiplierWheel = false;
    }

    /// <summary>The cheapest package that costs as much as the player has spent at once, if that was no small amount.</summary>
    StoreTabContentsRadioButton? Usual()
    {
        var player = App.Player;
        if (player.TotalPurchase <= 0 || player.LastPurchasePrice < StoreConfig.Current.MostPopularPackPrice) return null;
        return Shown.LastOrDefault(button => button.Package.SalePrice >= player.LastPurchasePrice);
    }

    void Select(StoreTabContentsRadioButton? button)
    {
        selected = button;
        foreach (var other in radioButtons) other.ShowSelected(other == button);
        if (button == null || selection == null) return;

        VipPreviewer.NewPackSelected(button.Package);
        selection.SetSprite(TabType, button.PictureScale);
        selection.SetValue(PackageOffer.Of(button.Package).Total);
    }

    void BuyClicked()
    {
        if (SelectedPackage is not { } package || !StoreController.EnsureConnection()) return;

        buyClickedHereLast = true;
        PurchaseProxy.Purchase(new PurchaseModel
        {
            InternalId = package.InternalId,
            DefaultPackage = selected == defaultSelectedButton ? 1 : 0,
            AllowScratchers = true,
        });
    }
}
