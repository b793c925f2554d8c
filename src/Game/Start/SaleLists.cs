namespace Brightwin;

/// <summary>The sales that the common screens offer.</summary>
static class SaleLists
{
    public static void Fill()
    {
        SaleOffers.shown.Fill(
            SaleWindowManager.IsAnyShown);

        SaleOffers.windows.Add(SaleMoment.Replay, SaleWindowManager.OfferReplay);
        SaleOffers.windows.Add(SaleMoment.SecondChance, SaleWindowManager.OfferSecondChance);
        SaleOffers.windows.Add(SaleMoment.OutOfCredits, SaleWindowManager.OfferWithoutCredits);
        SaleOffers.windows.Add(SaleMoment.FirstPurchase, SaleWindowManager.OfferFirstPurchase);
    }
}
