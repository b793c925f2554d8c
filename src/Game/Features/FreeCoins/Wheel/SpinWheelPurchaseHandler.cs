namespace Brightwin;

/// <summary>Spins of the bonus wheel that are sold together, with credits on top.</summary>
/// <param name="Packs">The credits, in first credit packs.</param>
public sealed record SpinPackage(string Id, int Spins, decimal Packs)
{
    public decimal Credits => Packs * CreditPacks.First;

    public string LocalPrice => new PurchaseModel(PackagesManager.FindSpecialPurchase(Id)!).LocalPrice;
}

/// <summary>Grants a package of wheel spins.</summary>
public sealed class SpinWheelPurchaseHandler : SpecialPurchaseHandler
{
    public static readonly IReadOnlyList<SpinPackage> SpecialPurchases =
    [
        new("id_spin_chance1", Spins: 5, Packs: 1),
        new("id_spin_chance2", Spins: 10, Packs: 2),
        new("id_spin_chance3", Spins: 20, Packs: 3),
    ];

    public override bool CanHandlePurchase(string internalId) => PackageOf(internalId) is not null;

    public override void HandlePurchase(PurchaseModel purchase)
    {
        var package = PackageOf(purchase.InternalId)!;
        BonusWheelManager.AddSpins(package.Spins);
        purchase.rewards[PackagesManager.CREDITS] = package.Credits;
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        Wallet.Pay(package.Credits, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }

    internal static SpinPackage? PackageOf(string internalId) => SpecialPurchases.LastOrDefault(package => internalId.Contains(package.Id));
}

/// <summary>The bought spins, on a receipt that comes when the wheel isn't open.</summary>
public sealed class RecieptSectionWheel : ReceiptSection
{
    public Label spinsLabel;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        var package = SpinWheelPurchaseHandler.PackageOf(purchased.InternalId);
        spinsLabel.text = $"+{package?.Spins} {Localization.Localize("spins")}";
        return package is not null;
    }
}

/// <summary>Offers the packages of spins, over the wheel's window.</summary>
public sealed class BonusWheelBuyWindow : FrameSkipper
{
    /// <summary>One of each for every package.</summary>
    public Label[] spinsLabel = [], creditsLabel = [], priceLabel = [];

    protected override void OnEnable() => UpdateLogic();

    // the billing service may tell its prices only now
    protected override void UpdateLogic()
    {
        foreach (var (row, package) in SpinWheelPurchaseHandler.SpecialPurchases.Index())
        {
            spinsLabel[row].text = $"{package.Spins} {Localization.Localize("spins")}";
            creditsLabel[row].ShowAmount(package.Credits);
            priceLabel[row].text = package.LocalPrice;
        }
    }

    void MakePurchase(int row)
    {
        Close();
        PurchaseProxy.Purchase(SpinWheelPurchaseHandler.SpecialPurchases[row].Id);
    }

    void Close() => Object.SetActive(false);
}
