using System.Globalization;

namespace Brightwin;

/// <summary>A power spin that the player has, or what one costs.</summary>
public sealed class PowerSpinItemButton : Component
{
    public Label titleLabel, priceLabel;
    public ParticleSystem? particleEffect;
    public SceneObject? priceRoot;

    /// <summary>The player has none left.</summary>
    public bool purchaseNeeded { get; private set; }

    public void SetButtonTitle(string title) => titleLabel.text = title;

    /// <param name="price">In dollars; a power spin that costs nothing says so.</param>
    public void Setup(int quantity, float price)
    {
        purchaseNeeded = quantity < 1;
        if (priceRoot != null) priceRoot.SetActive(true);
        if (purchaseNeeded) priceLabel.text = price.ToString("$0.00", CultureInfo.InvariantCulture);
        else if (price == 0) priceLabel.text = Localization.Localize("free!");
    }

    void OnClick()
    {
        if (!purchaseNeeded && particleEffect != null) particleEffect.Play();
    }
}
