namespace Brightwin;

/// <summary>A big win as the multiplier wheel has left it.</summary>
public sealed record MultipliedWin(BigWin Win, decimal Total)
{
    /// <summary>What the wheel has added; the spin has paid the rest.</summary>
    public decimal Extra => Total - Win.Amount;
}

/// <summary>Offers the multiplier wheel after the greater big wins, and pays what it adds.</summary>
static class BigWinWheel
{
    /// <summary>The greatest win that is offered, in first credit packs.</summary>
    const int multiplierWheelThreshold = 70;

    const int LowestTier = 2;
    const float SecondsUntilShown = 0.5f;

    /// <summary>What follows when the wheel has closed, multiplied or not. Each feature that counts winnings has its line here.</summary>
    static readonly StepTable<ReelsManager, MultipliedWin> multiplierClosedSteps = new("the multiplier wheel has closed",
    [
        PayExtra,
        CountForRace,
        CountForReleaseEvent,
        Donations25Manager.DonateFromWheel,
        TellClubPoints,
        ShowTotal,
        TellSweepstakes,
    ]);

    internal static void OfferMultiplierWheel(ReelsManager reels, BigWin win)
    {
        var wheel = MultiplierWheelManager.Instance;
        if (win.Amount > multiplierWheelThreshold * CreditPacks.First)
        {
            wheel.TrackShown(false);
            return;
        }
        if (ReelsManager.Tweaks.sparesBigWinPopups || win.Tier < LowestTier || reels.isFreeSpin || win.Machine.spinType == SpinType.FREESPIN || !SecondChances.ComeUnasked) return;
        if (AdventureModeManager.MachineRunning || !wheel.ShowPopup(win.Amount, (total, _) => HandleMultiplierClosed(reels, new(win, total)))) return;

        reels.AwaitMultiplierWheel();
        wheel.TrackShown(true);
    }

    static void HandleMultiplierClosed(ReelsManager reels, MultipliedWin multiplied) => multiplierClosedSteps.Run(reels, multiplied);

    static void PayExtra(ReelsManager reels, MultipliedWin multiplied)
    {
        DoubleUpState.last_awarded_amount = multiplied.Total;
        if (multiplied.Extra > 0) Wallet.Pay(multiplied.Extra, CreditSource.Untracked("MultiplierWheel"), showIn: SecondsUntilShown);
    }

    static void CountForRace(ReelsManager reels, MultipliedWin multiplied) => RoroVazezorChallengeController.Instance?.IncrementCredits(multiplied.Extra);

    static void CountForReleaseEvent(ReelsManager reels, MultipliedWin multiplied) =>
        ReleaseEventManager.UpdateWinnings(multiplied.Extra, capWinnings: true, fromFreespins: false);

    static void TellClubPoints(ReelsManager reels, MultipliedWin multiplied) => ClubPointsToast.ShowBigWinClubPointsNotification();

    static void ShowTotal(ReelsManager reels, MultipliedWin multiplied)
    {
        if (reels != null) reels.FinishMultipliedWin(multiplied.Total);
    }

    static void TellSweepstakes(ReelsManager reels, MultipliedWin multiplied)
    {
        if (reels != null) reels.PostSweepstakesWin(multiplied.Total);
    }
}
