namespace Brightwin;

/// <summary>Grants packages that are no credit packs. It stands on the object of the <see cref="SpecialPurchaseManager"/>.</summary>
public abstract class SpecialPurchaseHandler : Component
{
    /// <summary>Names the packages that it grants. The store itself goes by <see cref="CanHandlePurchase"/>.</summary>
    public virtual string PackageId => "";

    public abstract bool CanHandlePurchase(string internalId);

    /// <summary>Grants the goods, also at a start with nothing of the feature on screen. All of it is saved with the purchase.</summary>
    public abstract void HandlePurchase(PurchaseModel purchase);

    public virtual void HandlePurchaseFailed() { }
}

/// <summary>Finds the handler of a special package among those on its own object: the first that claims the id.</summary>
public sealed class SpecialPurchaseManager : MonoSingleton<SpecialPurchaseManager>
{
    protected override void InitMonoSingleton() => Object.Keep();

    public static SpecialPurchaseHandler? GetHandler(string internalId) =>
        Instance?.Object.Components.OfType<SpecialPurchaseHandler>().FirstOrDefault(handler => handler.CanHandlePurchase(internalId));
}
