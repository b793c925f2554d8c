/*
 * Checks how the store's ids, skus, prices and amounts lead to packages, and which offers are
 * picked around a price. The lookups are made on static classes and on StoreConfig.Current; a
 * TestGame is created before each test and disposed after it. The expected numbers are those of
 * the store's own packages, except where a test builds its list itself, so a change to those
 * packages has to be followed here.
 */
namespace Brightwin.Tests;

public sealed class PackageTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_package_has_a_sku_that_leads_back_to_it_and_only_one_is_a_subscription()
    {
        var config = StoreConfig.Current;
        // Asking for SUBS gives the one subscription along with the other skus. Asking for INAPP
        // must give the same list in the same order without it.
        var skus = config.GetSkusBy(StoreConfig.Category.SUBS);
        Assert.Equal(115, skus.Distinct().Count());
        Assert.Equal(["brightwin.id_leagues_pro_sub1"], skus.Where(sku => sku.Contains(StoreConfig.SUB_NAME)));
        Assert.Equal(skus.Where(sku => !sku.Contains(StoreConfig.SUB_NAME)), config.GetSkusBy(StoreConfig.Category.INAPP));

        var ids = PackagesManager.GetPackages("credits").Concat(PackagesManager.GetPackages("special")).Select(pack => pack.Id).ToList();
        // Going from an id to its sku and back must end at the same id, which fails as soon as two
        // of these packages share a sku.
        Assert.Equal(ids, ids.Select(id => config.GetId(config.GetSku(id))));
        Assert.Null(config.GetSku("availablePurchases"));
    }

    [Fact]
    public void Lookups_prefer_the_very_id_scale_once_and_take_the_services_price_texts()
    {
        Assert.Equal(55_000_000, RemoveAdsPurchaseHandler.GetPackageByPricePoint("9.99")!.Credits);
        Assert.Equal(20_000_000, PackagesManager.GetCreditsAmountByIndex("credits", 0));
        Assert.Equal(99.99f, PackagesManager.FindSpecialPurchase("id_recoup10")!.Price);
        Assert.Null(PackagesManager.GetPackageById("id_sale1"));
        Assert.Equal([3, 5], new[] { "ticket_event", "paper_money" }.Select(name => PackagesManager.GetTicketPackages(name).Count));
        Assert.Equal((9.99f, 1.99f), (PurchasesHandler.GetPriceByPackageSku("brightwin.id_credits3"), PurchasesHandler.GetPriceByPackageSku("brightwin.id_vault4")));

        // an offer that is open by then follows
        var offers = StoreController.TranslatePackages(Consumable.credits);
        // The new prices arrive after the offers were made. offers[2] is id_credits3 and takes the
        // new text, while its SalePrice stays 9.99; offers[1] has no entry here and keeps "$4.99".
        PackagesManager.UpdateCreditsFromStore(new Dictionary<string, string> { ["id_credits3"] = "9,49 €", ["id_removeAds2"] = "11,49 €" });
        Assert.Equal(("9,49 €", 9.99f, "$4.99"), (offers[2].LocalPrice, offers[2].SalePrice, offers[1].LocalPrice));
        Assert.Equal("9,49 €", PurchaseModel.Deserialize(offers[2].Serialize()).LocalPrice);
        Assert.Equal("11,49 €", RemoveAdsPurchaseHandler.GetPackageById("id_removeAds2")!.LocalPrice);
    }

    /// <summary>
    /// The offer nearest to the target goes last, after its neighbours in rising order. For 20 and
    /// a count of 6, those are 30 and 50 from above and 1, 5 and 10 from below; with a count of 5
    /// the 1 drops out. A target of 25 lies midway between 20 and 30 and settles on 20. When the
    /// count covers the whole list, as 8 does, the list keeps its order and nothing moves to the
    /// end.
    /// </summary>
    [Theory]
    [InlineData(20, 6, false, true, "1 5 10 30 50 20")]
    [InlineData(20, 5, false, true, "5 10 30 50 20")]
    [InlineData(500, 6, false, true, "10 20 30 50 100 200")]
    [InlineData(0.5f, 3, false, false, "5 10 1")]
    [InlineData(25, 3, true, false, "30 50 20")]
    [InlineData(20, 8, false, true, "1 5 10 20 30 50 100 200")]
    public void Offers_surround_a_price_and_the_preferred_one_comes_last(float target, int count, bool cheapestFirst, bool higher, string prices)
    {
        var all = new[] { 1, 5, 10, 20, 30, 50, 100, 200 }.Select(price => new PurchaseModel { SalePrice = price }).ToList();
        var pulled = StoreController.PullNearestPackagesFromList(all, target, count, cheapestFirst, higher);
        Assert.Equal(prices, string.Join(' ', pulled.Select(offer => offer.SalePrice)));
    }

    [Fact]
    public void A_package_is_found_by_amount_by_price_and_as_a_neighbour()
    {
        // A target of 0 lies below the prices and so picks the cheapest package. It has no cheaper
        // neighbour, and the lookup then gives null instead of the package itself.
        var cheapest = StoreController.GetPackage_TargetPrice(Consumable.credits, 0)!;
        Assert.Null(StoreController.GetPackage_NearestPackPrice(Consumable.credits, cheapest, cheaper: true));
        Assert.Equal("id_credits2", StoreController.GetPackage_NearestPackPrice(Consumable.credits, cheapest, cheaper: false)!.InternalId);
        Assert.Equal("id_credits7", StoreController.GetPackage_TargetPrice(Consumable.credits, 999)!.InternalId);
        Assert.Equal("id_credits3", StoreController.GetPackage_Credits_NearestToAmount(60_000_000)!.InternalId);
        // With the bonus counted in, a package stands for a larger amount, so id_credits1 is now
        // nearer to 60 million than id_credits3.
        Assert.Equal("id_credits1", StoreController.GetPackage_Credits_NearestToAmount(60_000_000, includeVipBonus: true)!.InternalId);
        Assert.Equal("id_credits7", StoreController.GetPackage_Credits_NearestToAmount(1e12m)!.InternalId);
    }
}
