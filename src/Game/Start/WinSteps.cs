namespace Brightwin;

/// <summary>How a big win is celebrated, and what the two buttons at the end of free spins set off.</summary>
static class WinSteps
{
    public static void Fill()
    {
        ReelsManager.bigWinSteps.Fill(
            ReelsManager.PlayBigWinSound,
            ReelsManager.OpenBigWinWindow,
            ReelsManager.KeepBigWinAmount,
            BigWinWheel.OfferMultiplierWheel,
            ReelsManager.AskForRating,
            ReelsManager.TellClubPoints,
            ReelsManager.TellSweepstakes);

        FreeSpinResults.continueSteps.Fill(
            FreeSpinResults.RestoreWinnings,
            FreeSpinResults.EndRound,
            FreeSpinResults.ShowControls,
            FreeSpinResults.ReleaseBalance,
            FreeSpinResults.AllowNextReplay,
            FreeSpinResults.ShowRoundTotal,
            DoubleUpOffer.OfferRound,
            FreeSpinResults.PlayContinueEffect,
            FreeSpinResults.DisableContinue,
            HousePrizeManager.CountHousePrizeRound,
            TournamentRounds.CountTournamentRound,
            FreeTimeBonusManager.FreeSpinsCollected,
            Donations25Manager.CommitRoundDonation,
            FreeSpinResults.TellContinue,
            FreeSpinResults.PlayContinueSound);

        FreeSpinResults.replaySteps.Fill(
            FreeSpinResults.NoteReplay,
            FreeSpinResults.EndRound,
            FreeSpinResults.ReleaseBalance,
            FreeSpinResults.QueueRoundAgain,
            FreeSpinResults.CancelNextSpin,
            FreeSpinResults.ClearReels,
            DoubleUpOffer.WithdrawOffer,
            FreeSpinResults.CloseResults,
            FreeSpinResults.OpenRound);
    }
}
