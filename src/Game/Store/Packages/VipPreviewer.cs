namespace Brightwin;

/// <summary>Tells the VIP line which packages the player looks at in the store.</summary>
public static class VipPreviewer
{
    public const string UpdateVipPreview = "UpdateVipPreview";

    static readonly PerGame<(PurchaseModel? Selected, IReadOnlyList<PurchaseModel> All)> looksAt = new((null, []));

    /// <summary>The one that he has selected, if any.</summary>
    public static PurchaseModel? LastSelectedPack => looksAt.Value.Selected;

    /// <summary>All packages of the tab, in its order.</summary>
    public static IReadOnlyList<PurchaseModel> AllPacks => looksAt.Value.All;

    public static void NewPackSelected(PurchaseModel package) => LookAt(package, AllPacks);

    public static void SetAllPacks(IReadOnlyList<PurchaseModel> packages) => LookAt(null, packages);

    static void LookAt(PurchaseModel? selected, IReadOnlyList<PurchaseModel> all)
    {
        looksAt.Value = (selected, all);
        NotificationCenter.Post(UpdateVipPreview);
    }
}
