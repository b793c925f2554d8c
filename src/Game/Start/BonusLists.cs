/*
 * Registers the bonuses of the menu in the lists of BonusMenuController, which the static import
 * brings into reach. An entry takes a check for readiness, then, where given, the time still to
 * wait and a condition for showing the bonus. The checks are lambdas, so they read the managers'
 * state when called and not when Fill runs.
 */
using static Brightwin.BonusMenuController;

namespace Brightwin;

/// <summary>When each bonus of the menu is ready, and how long it takes until then. Its card stands in BonusMenuPopup.xml.</summary>
static class BonusLists
{
    public static void Fill()
    {
        bonuses.Add(Bonuses.STORE_GIFT, new(() => StoreGiftManager.ReadyToCollect, StoreGiftManager.GetTimeSpanRemaining));
        bonuses.Add(Bonuses.BONUS_WHEEL, new(() => BonusWheelManager.NumberOfSpins > 0, BonusWheelManager.GetTimeUntilNextBonusWheelSpin));
        bonuses.Add(Bonuses.GAMES_BONUS, new(() => MoreGamesBonusManager.CanCollect, MoreGamesBonusManager.GetTimeRemaining, () => MoreGamesBonusManager.CanShowMoreGames));
        bonuses.Add(Bonuses.CASH_BACK, new(() => CashBackController.IsCashBackAvailable, () => CashBackController.CashBackRemainingTime, () => CashBackController.IsCashBackUnlocked));
        // IsAvailable is asked first, and && keeps DAO from being read while it is false.
        bonuses.Add(Bonuses.LEAGUE_PASS, new(() => LeaguesManager.IsAvailable && LeaguesManager.DAO.CanCollectProCoins, () => BMI_LeaguePro.TimeLeft));
        bonuses.Add(Bonuses.REVIEW_BONUS, new(() => ReviewPromptManager.ReadyToCollect, () => ReviewPromptManager.TimeRemaining, () => ReviewPromptManager.IsUnlocked));
        // This entry and the two after it give readiness only, with no waiting time.
        bonuses.Add(Bonuses.DONATIONS, new(() => Donations25Manager.ReadyToCollect));
        bonuses.Add(Bonuses.FRIENDSHIP, new(() => FriendshipPrizeManager.IsReady));
        bonuses.Add(Bonuses.VIDEO_BONUS, new(() => BonusVideoController.CanDisplayWindow && BonusVideoController.VideoReady));

        comesFirst.Fill(
            BonusVideoController.OffersVideoAfter,
            CashBackController.IsLastChanceLeft);
    }
}
