namespace Brightwin;

/// <summary>Offers the multiplier wheel after the greater big wins, and pays what it adds.</summary>
static class BigWinWheel
{
    /// <summary>The greatest win that is offered, in first credit packs.</summary>
    const int multiplierWheelThreshold = 70;

    const int LowestTier = 2;
    const float SecondsUntilShown = 0.5f;

    /// <summary>What follows when the wheel has closed, multiplied or not.</summary>
    internal static readonly StepTable<ReelsManager, MultipliedWin> closed = new("the multiplier wheel has closed");

    internal static void OfferMultiplierWheel(ReelsManager reels, BigWin win)
    {
        var wheel = MultiplierWheelManager.Instance;
        if (win.Amount > multiplierWheelThreshold * CreditPacks.First)
        {
            wheel.TrackShown(false);
            return;
        }
        if (ReelsManager.Tweaks.sparesBigWinPopups || win.Tier < LowestTier || reels.isFreeSpin || win.Machine.spinType == SpinType.FREESPIN || !SecondChances.ComeUnasked) return;
        if (LevelManager.IsChallengeRunning || !wheel.ShowPopup(win.Amount, (total, _) => closed.Run(reels, new(win, total)))) return;

        reels.AwaitMultiplierWheel();
        wheel.TrackShown(true);
    }

    internal static void PayExtra(ReelsManager reels, MultipliedWin multiplied)
    {
        DoubleUpState.last_awarded_amount = multiplied.Total;
        if (multiplied.Extra > 0) Wallet.Pay(multiplied.Extra, CreditSource.Untracked("MultiplierWheel"), showIn: SecondsUntilShown);
    }

    internal static void ShowTotal(ReelsManager reels, MultipliedWin multiplied)
    {
        if (reels != null) reels.FinishMultipliedWin(multiplied.Total);
    }

    internal static void TellSweepstakes(ReelsManager reels, MultipliedWin multiplied)
    {
        if (reels != null) reels.PostSweepstakesWin(multiplied.Total);
    }
}
