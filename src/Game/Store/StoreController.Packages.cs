namespace Brightwin;

public sealed partial class StoreController
{
    /// <summary>The lowest price that the store centres its offers on.</summary>
    const float minimumPreferredPurchase = 19.99f;

    /// <summary>An offer for each package of a kind, in the catalogue's order.</summary>
    public static List<PurchaseModel> TranslatePackages(Consumable kind) => PackagesManager.GetPackages(kind.ToString()).ConvertAll(pack => new PurchaseModel(pack));

    /// <summary>The offers around the highest price that the player has paid; the preferred one comes last.</summary>
    public static List<PurchaseModel> GetDisplayPurchases(Consumable kind, int count) =>
        GetPackageList_NearestToPrice(kind, Math.Max(App.Player.LastPurchasePrice, minimumPreferredPurchase), count, nearestHigher: true);

    public static List<PurchaseModel> GetPackageList_NearestToPrice(Consumable kind, float targetPrice, int count, bool nearestHigher) =>
        PullNearestPackagesFromList(TranslatePackages(kind), targetPrice, count, cheapestFirst: false, nearestHigher);

    /// <summary>So many neighbours around the package that suits a price. That one comes last, unless the whole list is asked for.</summary>
    /// <param name="cheapestFirst">The neighbours begin with that package instead of surrounding it.</param>
    public static List<PurchaseModel> PullNearestPackagesFromList(List<PurchaseModel> list, float targetPrice, int count, bool cheapestFirst, bool nearestHigher)
    {
        if (count >= list.Count) return [.. list];
        var suiting = nearestHigher ? list.Find(one => one.SalePrice >= targetPrice) : list.FindLast(one => one.SalePrice <= targetPrice);
        var preferred = suiting ?? Nearest(list, one => Math.Abs(one.SalePrice - targetPrice))!;
        var start = list.IndexOf(preferred) - (cheapestFirst ? 0 : count / 2);
        var pulled = list.GetRange(Math.Clamp(start, 0, list.Count - count), count);
        if (pulled.Remove(preferred)) pulled.Add(preferred);
        return pulled;
    }

    /// <summary>The first credit pack worth at least that much, else the nearest.</summary>
    public static PurchaseModel? GetPackage_Credits_NearestToAmount(decimal credits, bool includeVipBonus = false)
    {
        decimal Worth(PurchaseModel pack) => pack.Credits + (includeVipBonus ? VipHandler.GetAdditionalAmountByAmount(pack.Credits) : 0);
        var packs = TranslatePackages(Consumable.credits);
        return packs.Find(pack => Worth(pack) >= credits) ?? Nearest(packs, pack => Math.Abs(Worth(pack) - credits));
    }

    /// <summary>The first package that costs at least that much, else the last.</summary>
    public static PurchaseModel? GetPackage_TargetPrice(Consumable kind, float targetPrice)
    {
        var packs = TranslatePackages(kind);
        return packs.Find(pack => pack.SalePrice != 0 && pack.SalePrice >= targetPrice) ?? packs.LastOrDefault();
    }

    public static float[] GetAvailablePricePoints(Consumable kind) => [.. TranslatePackages(kind).Select(pack => pack.SalePrice).Where(price => price > 0)];

    /// <summary>The next cheaper or dearer package; null at the ends and for a price that no package has.</summary>
    public static PurchaseModel? GetPackage_NearestPackPrice(Consumable kind, PurchaseModel current, bool cheaper)
    {
        var packs = TranslatePackages(kind).OrderBy(pack => pack.SalePrice).ToList();
        var at = packs.FindIndex(pack => pack.SalePrice == current.SalePrice);
        return at < 0 ? null : packs.ElementAtOrDefault(cheaper ? at - 1 : at + 1);
    }

    /// <summary>An offer of what the player bought last; null before his first purchase and for what isn't sold any more.</summary>
    public static PurchaseModel? GetPackage_FindLastPurchase() =>
        PackagesManager.GetPackageById(App.Player.LastItemPurchased) is { } package ? new(package) : null;

    /// <summary>Of two at the same distance the later one.</summary>
    static PurchaseModel? Nearest<T>(List<PurchaseModel> packs, Func<PurchaseModel, T> distance) => Enumerable.Reverse(packs).MinBy(distance);
}
