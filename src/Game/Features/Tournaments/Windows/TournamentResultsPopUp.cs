namespace Brightwin;

/// <summary>The player's place and prize in the tournament that has ended. Without a prize it only tells the place.</summary>
public class TournamentResultsPopUp : TournamentWindow
{
    const int SamplePlace = 7;

    public Label amountLabel, placeLabel, perkLabel;
    public SceneObject increaseRewardButton, collectButton;

    /// <summary>Where the collect button stands beside the wheel's.</summary>
    public float besideWheelButton = -183;

    /// <summary>Shown with a prize, and without one; left out where there always is one.</summary>
    public SceneObject? winGroup, emergencyEscapeButton;

    SimTournament? simTournament;
    decimal payout;

    public override void FillWithSample() => Handler!.ShowSample(Sample(SamplePlace), UISimTournamentHandler.TournamentStatus.finished);

    protected override void OnEnable()
    {
        ReportMissing(Handler?.lastFinishedTournament);
        if (Handler is { status: UISimTournamentHandler.TournamentStatus.finished, lastFinishedTournament: { } tourney }) Show(tourney);
        else Hide();
    }

    // the perk that doubles the prize may be paid for meanwhile
    protected override void UpdateLogic()
    {
        if (simTournament is { } tourney && Handler is { } handler && handler.TotalLastFinishedTournamentPayment != payout) Show(tourney);
    }

    protected virtual void Show(SimTournament tourney)
    {
        simTournament = tourney;
        (payout, var multiplier) = Handler!.ShowPayment();
        placeLabel.text = Ordinal.GetOrdinalFormat(tourney.getPlayerPlace());
        amountLabel.ShowAmount(payout);
        perkLabel.text = multiplier > 1 ? Localization.Format("include_x_tournament_wins", multiplier) : "";
        winGroup?.SetActive(payout > 0);
        emergencyEscapeButton?.SetActive(payout <= 0);

        var offersWheel = MultiplierWheelManager.Instance.IsAvailable(payout);
        increaseRewardButton.SetActive(offersWheel);
        collectButton.SetActive(payout > 0);
        collectButton.LocalPosition = collectButton.LocalPosition with { X = offersWheel ? besideWheelButton : 0 };
    }

    protected void IncreaseReward()
    {
        if (Running && Handler!.ShowMultiplierWheel()) Hide();
    }

    protected void Collect()
    {
        if (!Running) return;
        TournamentJackpotPopUp.ShowAfterPrize(simTournament!);
        PlayCollectSound();
        Continue();
    }

    protected void Continue()
    {
        Handler?.clearAndCollect();
        Hide();
    }
}
