namespace Brightwin;

/// <summary>
/// What the reports tell, each line with its method in the feature's own folder. One that counts something over a visit to a
/// machine begins anew on "OnMachineVisitStarted"; a machine overrides <see cref="SlotMachine.AddSessionFacts"/>.
/// </summary>
static class ReportParts
{
    public static void Fill()
    {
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

        SlotsGameSessionEventTracker.parts.Fill(
            SlotsGameSessionEventTracker.AddSpins,
            SlotsGameSessionEventTracker.AddMachine,
            SlotsGameSessionEventTracker.AddLuck,
            JackpotLevelingPopUp.AddGameClicks,
            ReleaseEventFacts.Add,
            CompsManager.AddFacts,
            FtuxMissionsManager.AddMissionTier,
            AdventureFacts.AddChallenge,
            LeaguesTracker.AddLeagueEvent,
            Donations25Manager.AddCreditsDonated);

        TrackingHandler.parts.Fill(
            TrackingHandler.AddGoods,
            TrackingHandler.AddPlayer,
            TrackingHandler.AddVipStatus,
            TrackingHandler.AddLuck,
            TrackingHandler.AddMachine,
            AdventureFacts.AddAdventurePlay,
            LeaguesTracker.AddEventMachine,
            TrackingHandler.AddOffer,
            PerkFacts.AddOfSale,
            RecoupOffer.AddRecoup,
            LeaguesTracker.AddPowerPlay);
    }
}
