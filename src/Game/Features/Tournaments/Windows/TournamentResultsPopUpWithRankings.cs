namespace Brightwin;

/// <summary>The player's place and prize in the tournament that has ended, beside the prizes of all places.</summary>
public sealed class TournamentResultsPopUpWithRankings : TournamentWindow
{
    const int SamplePlace = 7;
    const float BesideWheelButton = -183;

    public Label amountLabel, placeLabel, perkLabel;
    public TournamentPrizeLadder prizeLadder;
    public SceneObject increaseRewardButton, collectButton;

    SimTournament? simTournament;

    public override void FillWithSample() => Handler!.ShowSample(Sample(SamplePlace), UISimTournamentHandler.TournamentStatus.finished);

    protected override void OnEnable()
    {
        if (Handler is not { status: UISimTournamentHandler.TournamentStatus.finished, lastFinishedTournament: { } tourney } handler)
        {
            Hide();
            return;
        }

        simTournament = tourney;
        var multiplier = UISimTournamentHandler.PerkMultiplier;
        placeLabel.text = Ordinal.GetOrdinalFormat(tourney.getPlayerPlace());
        amountLabel.ShowAmount(handler.TotalLastFinishedTournamentPayment, Game.numberFormatInt);
        perkLabel.text = multiplier > 1 ? string.Format(Localization.Localize("include_x_tournament_wins"), multiplier) : "";
        prizeLadder.Show(tourney);

        var offersWheel = MultiplierWheelManager.Instance.IsAvailable(handler.TotalLastFinishedTournamentPayment);
        increaseRewardButton.SetActive(offersWheel);
        collectButton.LocalPosition = collectButton.LocalPosition with { X = offersWheel ? BesideWheelButton : 0 };
    }

    void IncreaseReward()
    {
        if (Running && Handler!.ShowMultiplierWheel()) Hide();
    }

    void Collect()
    {
        if (!Running) return;
        TournamentJackpotPopUp.ShowResult(simTournament!);
        PlayCollectSound();
        Continue();
    }

    void Continue()
    {
        Handler?.clearAndCollect();
        Hide();
    }
}
