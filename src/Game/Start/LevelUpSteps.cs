/*
 * Supplies the two tables behind a level-up: the steps that follow on reaching a level, and the
 * method that pays each type of reward. Fill runs none of them; it only registers them with
 * PlayerScore and PlayerLevelUpController.
 */
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>What happens on reaching a level, and what pays each kind of reward.</summary>
static class LevelUpSteps
{
    public static void Fill()
    {
        // Taken from top to bottom, the level is raised before it is saved and told, so a step
        // that relies on the new level belongs below RaiseLevel.
        PlayerScore.levelUpSteps.Fill(
            PlayerScore.RaiseLevel,
            PlayerScore.OfferReward,
            PlayerScore.RaiseEconomy,
            PlayerScore.CarrySurplus,
            PlayerScore.SaveLevel,
            PlayerScore.Report,
            PlayerScore.TellLevelUp,
            SpinChallenges.CountLevel,
            ClubsBonusHandler.ProcessLevelUp,
            AchievementsManager.UnlockForLevel,
            PlayerScore.AdviseSavingProgress,
            PlayerScore.ShowUnlockedMachine,
            PlayerScore.RefillBar,
            PlayerScore.OfferNewBet);

        // A new reward type needs a line here, or Fill leaves it without a method to pay it.
        PlayerLevelUpController.grants.Add(LevelUpRewardType.FREE_COINS, PlayerLevelUpController.RewardFreeCoins);
        PlayerLevelUpController.grants.Add(LevelUpRewardType.FREE_VIP_POINTS, PlayerLevelUpController.RewardVIPPoints);
        PlayerLevelUpController.grants.Add(LevelUpRewardType.SECRET_GIFT, SecretGiftAnimation.Offer);
        PlayerLevelUpController.grants.Add(LevelUpRewardType.FREE_PERK, BonusPerkAwardWindow.Offer);
        PlayerLevelUpController.grants.Add(LevelUpRewardType.STAR_JACKPOT_SPIN, PlayerLevelUpController.RewardStarJackpotSpin);
        PlayerLevelUpController.grants.Add(LevelUpRewardType.STATUS_BOOST, VipStatusBoostWindow.RewardStatusBoost);
    }
}
