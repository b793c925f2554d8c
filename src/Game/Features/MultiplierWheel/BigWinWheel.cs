namespace Brightwin;

/// <summary>Offers the multiplier wheel after the greater big wins, and pays what it adds.</summary>
static class BigWinWheel
{
    /// <summary>The greatest win that is offered, in first credit packs.</summary>
    const int multiplierWheelThreshold = 70;

    const int LowestTier = 2;

    /// <summary>What follows when the wheel has closed, multiplied or not.</summary>
    internal static readonly StepTable<WinTelling, MultipliedWin> closed = new("the multiplier wheel has closed");

    internal static void OfferMultiplierWheel(WinTelling telling, BigWin win)
    {
        var wheel = MultiplierWheelManager.Instance;
        if (win.Amount > multiplierWheelThreshold * CreditPacks.First)
        {
            wheel.TrackShown(false);
            return;
        }
        if (ReelsManager.Tweaks.sparesBigWinPopups || win.Tier < LowestTier || ReelsManager.Instance is { isFreeSpin: true } || win.Machine.spinType == SpinType.FREESPIN || !Unasked.SecondChances.MayCome()) return;
        if (LevelManager.IsChallengeRunning || !wheel.ShowPopup(win.Amount, (total, _) => closed.Run(telling, new(win, total)))) return;

        telling.AwaitMultiplierWheel();
        wheel.TrackShown(true);
    }

    internal static void PayExtra(WinTelling telling, MultipliedWin multiplied)
    {
        DoubleUpState.last_awarded_amount = multiplied.Total;
        // the balance takes it in together with the win, whose coins are still to come
        if (multiplied.Extra > 0) Wallet.Pay(multiplied.Extra, CreditSource.Untracked("MultiplierWheel"), showIn: telling != null ? Wallet.ShownByCaller : 0);
    }

    internal static void ShowTotal(WinTelling telling, MultipliedWin multiplied)
    {
        if (telling != null) telling.FinishMultipliedWin(multiplied.Total);
    }

    internal static void TellSweepstakes(WinTelling telling, MultipliedWin multiplied)
    {
        if (telling != null) telling.PostSweepstakesWin(multiplied.Total);
    }
}
