namespace Brightwin;

/// <summary>One package in the store: its credits with their bonus, its price and its tags.</summary>
public sealed class StoreTabContentsRadioButton : Component
{
    StoreTabContentsRadio radioOwner = null!;

    public ItemDisplay itemDisplay;
    public Label finalValueLabel, priceLabel;

    /// <summary>Holds the credits without their bonus and the bonus in percent.</summary>
    public SceneObject bonusDisplay;

    public Label initialValueLabel, purchasePercentLabel;
    public SceneObject specialTagDisplay, scratcherTagDisplay, specialMultiplierWheelTagDisplay;

    /// <summary>Holds the former price and the lower one in place of the usual label.</summary>
    public SceneObject promoGroup;

    public Label originalPriceLabel, promoPriceLabel;
    public Label specialTagLabel;
    public Toggle? buttonCheckbox;
    public Sprite? plate;

    /// <summary>The plate's sprites: plain, most popular, best value.</summary>
    public string[] plates = [];

    public PurchaseModel Package { get; private set; } = null!;

    public int PictureScale { get; private set; }

    public bool IsBestValue { get; private set; }

    /// <summary>The store was opened to sell this package with the multiplier wheel.</summary>
    public bool IsMultiplierWheel
    {
        get;
        set
        {
            field = value;
            UpdateDisplay();
        }
    }

    public bool IsMostPopular => Package.SalePrice == StoreConfig.Current.MostPopularPackPrice;

    public bool ScratchCardApplies => ScratchCardHandler.ComesWith(Package.SalePrice);

    public void Setup(PurchaseModel package, StoreTabContentsRadio owner, int pictureScale, bool isBestValue)
    {
        (Package, radioOwner, PictureScale, IsBestValue) = (package, owner, pictureScale, isBestValue);
        Object.Name = "STCRadioButton_" + package.InternalId;
        if (buttonCheckbox != null) buttonCheckbox.radioGroup = owner.Object;
        UpdateDisplay();
    }

    public void ShowSelected(bool isSelected)
    {
        if (buttonCheckbox != null) buttonCheckbox.isOn = isSelected;
    }

    public void UpdateDisplay()
    {
        var offer = PackageOffer.Of(Package);
        bonusDisplay.SetActive(offer.Extra > 0);
        initialValueLabel.ShowAmount(offer.Credits);
        purchasePercentLabel.ShowAmount(offer.Percent, "0.#", "+", "%");
        finalValueLabel.ShowAmount(offer.Total);
        priceLabel.text = Package.LocalPrice;
        itemDisplay.SetSprite(radioOwner.TabType, PictureScale);

        promoGroup.SetActive(Package.isPromoActivated);
        priceLabel.Object.SetActive(!Package.isPromoActivated);
        originalPriceLabel.text = Package.originalPrice ?? "";
        promoPriceLabel.text = Package.LocalPrice;

        specialMultiplierWheelTagDisplay.SetActive(IsMultiplierWheel);
        specialTagDisplay.SetActive(!IsMultiplierWheel && (IsMostPopular || IsBestValue));
        specialTagLabel.text = Localization.Localize(IsMostPopular ? "store_most_popular" : "store_best_value");
        scratcherTagDisplay.SetActive(ScratchCardApplies);
        if (plate != null) plate.sprite = plates[IsMostPopular ? 1 : IsBestValue ? 2 : 0];
    }

    void ClickedItem() => radioOwner.Selected(this);
}
