/*
 * Registers feature methods in the ordered lists that the package, offer and purchase code goes
 * through, from what is for sale to how a purchase ends. The module initializer in Tables runs it
 * before anything else of the game, so it hands the methods over without calling them and can't
 * count on a scene or a player. A method such as StoreController.Remember stands in several lists
 * and must suit all the outcomes they stand for.
 */
namespace Brightwin;

/// <summary>What features sell, add to a pack and do about a purchase: each step reads what those before it wrote into its record.</summary>
static class PurchaseSteps
{
    public static void Fill()
    {
        PackagesManager.packagesOfFeatures.Fill(
            WaterfallLadder.GetForSale,
            LeaguePackages.GetAll);

        // a purchase pays them in the same order
        PackageOffer.extras.Fill(
            SalePurchases.AddShare,
            VipPurchases.AddBonus,
            StoreController.AddLastChance);

        PurchaseMoments.arrived.Fill(
            WaterfallLadder.RestorePurchasePackage,
            PurchaseMoments.NotePlayerBefore);

        // The rebuy bonus is processed before its reminder is scheduled, so these two stay
        // together in this order. A new step whose result the tracking is to see must go above
        // TrackingHandler.ProcessPurchase.
        PurchaseMoments.granted.Fill(
            SalePurchases.ProcessPurchase,
            SeasonalSaleHandler.ProcessPurchase,
            VipPurchases.ProcessPurchase,
            RebuyBonusHandler.ProcessPurchase,
            RebuyBonusHandler.ScheduleNotificationReminder,
            PurchaseMoments.RegisterPurchase,
            SalesHandler.PostProcessPurchase,
            ScratchCardHandler.ProcessPurchase,
            VezuruvuvIdolBonusReceipt.ProcessPurchase,
            CompsManager.GrantCompsSpin,
            MultiplierWheelManager.GrantWheelSpins,
            HousePrizeManager.GrantHousePrizeReset,
            RoroVazezorChallengeController.GrantTime,
            SimTourneyJackpot.GrantSecondChance,
            DoubleUpStake.PayLateSecondChance,
            TournamentResultSale.EaseFields,
            ClubsBonusHandler.ProcessPurchase,
            TrackingHandler.ProcessPurchase,
            PurchaseMoments.TellSettings,
            PurchaseMoments.BoostLuck);

        // DisplayReceipts follows the last chance, the vault and the cash back, so that what they
        // write is there when the receipts are shown.
        PurchaseMoments.finished.Fill(
            StoreController.Remember,
            StoreController.RefreshPackages,
            StoreController.NotifyPurchaseCompleted,
            StoreController.MarkPurchaseDate,
            StoreController.PayLastChance,
            InsurancePolicyManager.OnPurchaseResponse,
            StoreController.FeedVault,
            CashBackController.AddCashBackCredits,
            RecoupOffer.CountPurchase,
            StoreController.DisplayReceipts,
            SalesHandler.ForgetIntent,
            VipFeedbackPopup.AskAfterPurchase);

        PurchaseMoments.notReady.Fill(
            PurchaseMoments.AskForConnection,
            StoreController.CloseStore);

        // The sale's intent is forgotten when a purchase is finished or released, but not here or
        // while it is pending.
        PurchaseMoments.refused.Fill(
            StoreController.Remember,
            SalePurchases.HandlePurchaseFailed,
            StoreController.ShowFailure);

        PurchaseMoments.pending.Fill(
            StoreController.Remember,
            StoreController.ShowPending);

        PurchaseMoments.released.Fill(
            PackageOffer.TakeShare,
            SalesHandler.ForgetIntent,
            StoreController.RefreshPackages,
            PurchaseMoments.TellSpecialHandler,
            PurchaseMoments.NotifyPurchaseFailed);
    }
}
