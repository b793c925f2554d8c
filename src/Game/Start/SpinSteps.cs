/*
 * Lays down what happens in a spin as six ordered lists, from its start through counting, drawing
 * and paying to its end, which SlotsEngine goes through. Tables fills them at module load, before
 * an engine exists, so the steps are handed over and not called here. Steps pass results on
 * through shared state and not through this class, which is why moving a line can change what a
 * later one reads.
 */
namespace Brightwin;

/// <summary>The moments of a spin. The order counts, for many steps read what earlier ones wrote.</summary>
static class SpinSteps
{
    /// <summary>
    /// Some steps are halves of a pair in different lists: StartOutcomeControl and BeginForcing at
    /// the start go with EndOutcomeControl and JudgeForcing at the end, and
    /// JackpotWrapper.PrepareWin after the draw goes with ShowWin. Whoever moves or removes one
    /// half must look at the other.
    /// </summary>
    public static void Fill()
    {
        // a spin waits, and nothing is drawn yet
        SlotsEngine.spinStart.Fill(
            SlotsEngine.NotePrice,
            SlotsEngine.TrackFirstSpin,
            Raceway.racewaySlotSpinStarted,
            SlotsEngine.NoteAutoSpin,
            SlotsEngine.FollowLongSession,
            SlotsEngine.StartOutcomeControl,
            SlotsEngine.BeginForcing);

        SlotsEngine.spinCounted.Fill(
            SlotsEngine.CountPaidBet,
            SlotsEngine.CountPlay,
            SlotsEngine.TrackKindOfSpin,
            UISavedLayoutsManager.TrackLayout,
            SlotsEngine.CountSpin);

        // the reels don't move yet
        SlotsEngine.resultDrawn.Fill(
            SlotsEngine.RunRubySystem,
            SlotsEngine.RunJackpotSystem,
            JackpotWrapper.PrepareWin,
            SlotsEngine.SetDebugOverrides,
            SlotsEngine.ChangeForcedBoard,
            SlotsEngine.StoreResult);

        SlotsEngine.spinPaid.Fill(
            BrightwinJackpotManager.SpendHeldSpin,
            SlotsEngine.GrowVault,
            AdventureModeManager.CountChallengeSpending,
            SlotsEngine.SaveNowAndThen,
            SlotsEngine.TrackSpending,
            PlayerScore.GainExperience);

        // PayOut comes near the top, so that the steps below, SaveSpin and
        // InsurancePolicyManager.JudgeBalance among them, find the win paid. The stored token is
        // removed before the spin is saved. The free spins gained can be read only between
        // CountFreeSpinsGained and ForgetFreeSpinsGained, so a step that needs them, such as a
        // report, belongs between the two.
        SlotsEngine.spinEnd.Fill(
            SlotsGameSessionEventTracker.OnSpin,
            SlotsEngine.PayOut,
            SlotsEngine.ClaimJackpot,
            FreeTimeBonusManager.AddCurrentFreeWin,
            LeaguePoints.CountLeagueWinnings,
            RoundTotal.FollowSpin,
            SimTournamentManager.CountTournamentSpin,
            SlotsEngine.RemoveStoredToken,
            SlotsEngine.SaveSpin,
            SlotsEngine.TellSpinEnded,
            PlayerScore.CheckRubySystem,
            JackpotWrapper.ShowWin,
            DoubleUpState.RunDoubleUpSystem,
            PlayerScore.CheckAfterSpin,
            AdsNonBuyerScore.CompareBet,
            AchievementsManager.UnlockForSpin,
            SlotsEngine.TrackWin,
            HousePrizeManager.CountHousePrizeSpin,
            SlotsEngine.CountEngagement,
            Donations25Manager.DonateFromSpin,
            SlotsEngine.CountLosses,
            SpinChallenges.CountNewMachine,
            SlotsEngine.CountMachineWinnings,
            BigWinCollectionsManager.CollectWin,
            ClubsBonusHandler.CountBigWin,
            SlotsEngine.CountFreeSpinsGained,
            Raceway.racewaySlotSpinComplete,
            ScatterCollect.FollowSpin,
            ReleaseEventManager.CountReleaseEventWin,
            Precognition.FollowSpin,
            SlotsEngine.CountResult,
            SpinReport.TrackSpinComplete,
            SpinChallenges.CheckChallengeTrackers,
            SlotsEngine.ForgetFreeSpinsGained,
            SlotsEngine.EndOutcomeControl,
            SlotsEngine.NoteLastSpin,
            SlotsGameSessionEventTracker.CreditsGainedFromSpin,
            AdventureModeManager.CountChallengeSpin,
            SpinQuotaEventHandler.CountSpin,
            RoroVazezorChallengeController.KeepWin,
            InsurancePolicyManager.JudgeBalance,
            SlotsEngine.JudgeForcing);
    }
}
