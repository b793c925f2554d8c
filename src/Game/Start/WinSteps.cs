/*
 * Orders what follows a win beyond the plain end of a spin: the celebration, the multiplier wheel,
 * the end of free spins, prizes paid beside spins, and wins that are taken back. Continuing and
 * replaying are two separate ways out of the free spin results, each with its own list. RoundTotal
 * links them to the features: it takes part when a prize is paid or a win is taken back, and has a
 * list of its own for those that count a whole round.
 */
namespace Brightwin;

/// <summary>How a big win is celebrated, what the two buttons at the end of free spins set off, and who counts a machine's own prizes.</summary>
static class WinSteps
{
    public static void Fill()
    {
        WinTelling.bigWinSteps.Fill(
            WinTelling.PlayBigWinSound,
            WinTelling.OpenBigWinWindow,
            WinTelling.KeepBigWinAmount,
            BigWinWheel.OfferMultiplierWheel,
            WinTelling.AskForRating,
            ClubPointsToast.TellBigWin,
            WinTelling.TellSweepstakes);

        // The spin's own win has been through the steps of SpinSteps by its own methods, so the
        // features use separate ones here for what the wheel adds. PayExtra comes first, and the
        // total is shown after the features have counted.
        BigWinWheel.closed.Fill(
            BigWinWheel.PayExtra,
            RoroVazezorChallengeController.CountMultipliedWin,
            ReleaseEventManager.CountMultipliedWin,
            Donations25Manager.DonateFromWheel,
            ClubPointsToast.TellMultipliedWin,
            BigWinWheel.ShowTotal,
            BigWinWheel.TellSweepstakes);

        // EndRound also stands in the replay list, but the balance is released by a different
        // method there, and the double-up offered here is withdrawn there.
        FreeSpinResults.continueSteps.Fill(
            FreeSpinResults.RestoreWinnings,
            FreeSpinResults.EndRound,
            FreeSpinResults.ShowControls,
            FreeSpinResults.ReleaseBalance,
            FreeSpinResults.AllowNextReplay,
            FreeSpinResults.ShowRoundTotal,
            DoubleUpOffer.OfferRound,
            FreeSpinResults.PlayContinueEffect,
            FreeSpinResults.DisableButtons,
            FreeSpinResults.TakeRound,
            FreeTimeBonusManager.FreeSpinsCollected,
            FreeSpinResults.TellContinue,
            FreeSpinResults.PlayContinueSound);

        // House prizes, tournaments and donations have a step for single spins in
        // SpinSteps.spinEnd as well; these are their steps for a round as a whole.
        RoundTotal.taken.Fill(
            HousePrizeManager.CountHousePrizeRound,
            SimTournamentManager.CountTournamentRound,
            Donations25Manager.CommitRoundDonation);

        SlotMachine.paidBesideSpins.Fill(
            MachineTotalsCounter.CountPrize);

        // leagues count each spin of a round as it ends
        SlotMachine.prizePaid.Fill(
            LeaguePoints.CountLeaguePrize,
            RoundTotal.Take);

        FreeSpinResults.replayChosen.Fill(
            Donations25Manager.RetryFreeSpinDonation);

        // Undoes what was counted while the win still stood, for instance by
        // FreeTimeBonusManager.AddCurrentFreeWin or ReleaseEventManager.CountReleaseEventWin at
        // the end of a spin. A feature that begins to count wins there needs a step here too, or a
        // win given up for a replay stays in its count.
        SlotMachine.winTakenBack.Fill(
            RoundTotal.Forget,
            ReleaseEventManager.TakeBackWin,
            FreeTimeBonusManager.TakeBackWin,
            RoroVazezorChallengeController.TakeBackWin,
            AdventureModeManager.TakeBackWin,
            LeaguePoints.NoteGivenUp,
            MachineTotalsCounter.TakeBackWin);

        DoubleUpManager.stakeTaken.Fill(
            ReleaseEventManager.CountDoubleUpWin);

        // The old round is ended and its balance released before the round is queued again, and
        // OpenRound comes last, once the reels are cleared and the results closed.
        FreeSpinResults.replaySteps.Fill(
            FreeSpinResults.NoteReplay,
            SpinChallenges.CountReplay,
            FreeSpinResults.EndRound,
            FreeSpinResults.ReleaseBalanceForReplay,
            FreeSpinResults.QueueRoundAgain,
            FreeSpinResults.CancelNextSpin,
            FreeSpinResults.ClearReels,
            DoubleUpOffer.WithdrawOffer,
            FreeSpinResults.CloseResults,
            FreeSpinResults.OpenRound);
    }
}
