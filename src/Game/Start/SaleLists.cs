/*
 * Connects the common sale screens with the features behind them, through lists of methods and one
 * window method for each sale moment. Tables runs it at module load, ahead of the screens.
 */
namespace Brightwin;

/// <summary>The sales that the common screens offer, and what features add to the store's own windows.</summary>
static class SaleLists
{
    public static void Fill()
    {
        SaleOffers.shown.Fill(
            SaleWindowManager.IsAnyShown);

        // These go in by key, so their order has no weight; a new sale moment needs an entry of
        // its own.
        SaleOffers.windows.Add(SaleMoment.Replay, SaleWindowManager.OfferReplay);
        SaleOffers.windows.Add(SaleMoment.SecondChance, SaleWindowManager.OfferSecondChance);
        SaleOffers.windows.Add(SaleMoment.OutOfCredits, SaleWindowManager.OfferWithoutCredits);
        SaleOffers.windows.Add(SaleMoment.FirstPurchase, SaleWindowManager.OfferFirstPurchase);

        SaleMaker.hasNoUse.Fill(TournamentPrizes.IsDoublingNone);

        OOCFlow.begun.Fill(InsurancePolicyManager.OnOutOfCredits);

        OOCFlow.lastOffers.Fill(MoreGamesBonusManager.ShowNetworkBonusPrompt);

        BenefitsWindow.missing.Fill(IsVaultAside);

        StoreReceiptConsolidated.pictures.Fill(LeaguePackages.PictureOf);

        StoreViewUI.leftForVip.Fill(VIPTierStatusScreen.ShowFromStore);
    }

    /// <summary>
    /// The benefit is compared first, so any other one answers false without touching the vault's
    /// instance.
    /// </summary>
    static bool IsVaultAside(Benefits benefit) => benefit == Benefits.VAULT_CONTRIBUTION && !TheVaultController.Instance.VaultEcon.GrowsWithPurchases;
}
