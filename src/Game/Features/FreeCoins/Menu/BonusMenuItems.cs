/*
 * Cards of the bonus menu, which tie a bonus of BonusMenuController to the window that a tap
 * opens. A tap closes the menu with the request to bring it back later, and only then opens the
 * bonus's own window. The review and video cards can be locked, and their taps end before the menu
 * closes when there is nothing to open.
 */
using static Brightwin.BonusMenuController;

namespace Brightwin;

/// <summary>Leads to the bonus wheel.</summary>
public sealed class BMI_BonusWheel : BMI_Abstract
{
    protected override Bonuses BonusType => Bonuses.BONUS_WHEEL;

    protected override void HandleBonusClicked()
    {
        CloseBonusMenuPopup(returnToMenuAfter: true);
        ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
    }
}

/// <summary>Leads to the store, where its gift is collected.</summary>
public sealed class BMI_StoreGift : BMI_Abstract
{
    protected override Bonuses BonusType => Bonuses.STORE_GIFT;

    protected override void HandleBonusClicked()
    {
        CloseBonusMenuPopup(returnToMenuAfter: true);
        // Set before the store opens, so that the store starts with this entry as its purchase
        // point.
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.StoreGiftButton_BonusMenu;
        StoreController.ShowBuyWindow();
    }
}

/// <summary>Asks what the player thinks of the game.</summary>
public sealed class BMI_Review : BMI_Abstract
{
    public override bool FeatureCanBeShown => FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.REVIEW_PROMPT_C);

    protected override Bonuses BonusType => Bonuses.REVIEW_BONUS;

    protected override string? LockedExplanation => ReviewPromptManager.IsUnlocked ? null : LevelRequired(ReviewPromptManager.UnlockLevel);

    protected override void HandleBonusClicked()
    {
        // Asks the controller's table again at the tap: a bonus that is missing there, not open or
        // not ready leaves the menu as it is.
        if (!ReadyToCollect(BonusType)) return;
        CloseBonusMenuPopup(returnToMenuAfter: true);
        ReviewPromptManager.OpenReviewPromptWindow(ReviewPromptEntryPoint.Bonus_Menu);
    }
}

/// <summary>Offers credits for a video.</summary>
public sealed class BMI_Video_Bonus : BMI_Abstract
{
    /// <summary>
    /// While videos are enabled, a purchaser sees the card only if the controller can display its
    /// window; for other players that isn't asked.
    /// </summary>
    public override bool FeatureCanBeShown => AdsManager.Instance.VideoEnabled() && (!AdsManager.PlayerIsPurchaser() || BonusVideoController.CanDisplayWindow);

    protected override Bonuses BonusType => Bonuses.VIDEO_BONUS;

    protected override string? LockedExplanation => BonusVideoController.VideoReady ? null : Localization.Localize("unavailable_upper");

    protected override void HandleBonusClicked()
    {
        // Null means unlocked. VideoReady is read anew at the tap, so a video that is no longer
        // ready keeps the menu open.
        if (LockedExplanation is not null) return;
        CloseBonusMenuPopup(returnToMenuAfter: true);
        BonusVideoController.Instance?.OpenWatchVideoPopup(VideoAdEntryPoint.Rewarded_Ad_Bonus_Menu_Button);
    }
}
