namespace Brightwin;

/// <summary>What happens on reaching a level.</summary>
static class LevelUpSteps
{
    public static void Fill()
    {
        PlayerScore.levelUpSteps.Fill(
            PlayerScore.RaiseLevel,
            PlayerScore.OfferReward,
            PlayerScore.RaiseEconomy,
            PlayerScore.CarrySurplus,
            PlayerScore.SaveLevel,
            PlayerScore.Report,
            PlayerScore.TellLevelUp,
            PlayerScore.CountForChallenges,
            ClubsBonusHandler.ProcessLevelUp,
            AchievementsManager.UnlockForLevel,
            PlayerScore.AdviseSavingProgress,
            PlayerScore.ShowUnlockedMachine,
            PlayerScore.OfferNewBet,
            PlayerScore.RefillBar);
    }
}
