/*
 * Assembles the reports from methods of many features: facts about the player, the end facts, a
 * visit to a machine and a purchase, and adds a feature's own tracker. Tables runs it at module
 * load, so the methods are handed over here and read the player or the machine when a report is
 * put together. A feature may have a part in several reports, as AdventureFacts and LeaguesTracker
 * do, with a separate method for each line.
 */
namespace Brightwin;

/// <summary>
/// What the reports tell, in this order, each line with its method in the feature's own folder. One that counts something over a visit to a
/// machine begins anew on "OnMachineVisitStarted"; a machine overrides <see cref="SlotMachine.AddSessionFacts"/>.
/// </summary>
static class ReportParts
{
    public static void Fill()
    {
        // A method that makes the tracker is handed over instead of a tracker, because this runs
        // before the services of SlotsApp begin, SlotsTrackingComponent among them.
        SlotsTrackingComponent.trackersOfFeatures.Fill(
            FacebookTracker.Make);

        PlayerFacts.parts.Fill(
            PlayerFacts.AddIdentity,
            SocialFacts.AddAccounts,
            PlayerFacts.AddSettings,
            PlayerFacts.AddStanding,
            PlayerFacts.AddPurchases,
            PlayerFacts.AddAds,
            JackpotModeRecord.AddVideos,
            PlayerFacts.AddFreeCredits,
            PlayerFacts.AddSpins,
            MultiplierWheelRecord.AddTotals,
            TournamentForm.AddWins,
            DoubleUpCounts.AddFacts,
            DonationRecord.AddTotals,
            Donations25Manager.AddDonationGlobals,
            HousePrizeRecord.AddStanding,
            InsurancePolicyManager.AddInsurance,
            ProfileStats.AddFacts,
            FtuxMissionsManager.AddGlobalFacts,
            AchievementLevelingManager.AddAchievementLevel,
            SpinQuotaEventHandler.AddFacts,
            LeaguesTracker.InjectLeaguesPlayerGlobals,
            PerkFacts.AddWeekend,
            AdventureFacts.AddAdventureStanding);

        TrackingComponent.endFacts.Fill(
            TrackingComponent.AddDoubleUps,
            JackpotLevelingPopUp.AddLobbyClicks);

        // A visit opens with SessionStarted in SceneSteps.BeginVisit and closes with
        // SessionComplete in SceneSteps.ReportVisit. In between, SpinSteps feeds the same tracker
        // twice at the end of a spin, with OnSpin first and CreditsGainedFromSpin much later.
        SlotsGameSessionEventTracker.parts.Fill(
            ReleaseEventFacts.Add,
            LeaguesTracker.AddLeagueEvent,
            SlotsGameSessionEventTracker.AddSpins,
            SlotsGameSessionEventTracker.AddMachine,
            Donations25Manager.AddCreditsDonated,
            CompsManager.AddFacts,
            SlotsGameSessionEventTracker.AddLuck,
            AdventureFacts.AddMode,
            JackpotLevelingPopUp.AddGameClicks,
            SlotsGameSessionEventTracker.AddChoices,
            FtuxMissionsManager.AddMissionTier,
            AdventureFacts.AddChallenge);

        TrackingHandler.parts.Fill(
            TrackingHandler.AddGoods,
            TrackingHandler.AddLuck,
            TrackingHandler.AddEntryPoint,
            RecoupOffer.AddRecoup,
            TrackingHandler.AddVipStatus,
            TrackingHandler.AddMachine,
            LeaguesTracker.AddEventMachine,
            TrackingHandler.AddOffer,
            PerkFacts.AddOfSale,
            TrackingHandler.AddPrices,
            AdventureFacts.AddAdventurePlay,
            TrackingHandler.AddPolicies,
            LeaguesTracker.AddPowerPlay);
    }
}
