namespace Brightwin;

/// <summary>A window about the tournament of the machine being played.</summary>
public abstract class TournamentWindow : FrameSkipper, HasSample
{
    const int SamplePlayers = 160, SampleStep = 1_000_000, SamplePrizeInPacks = 4;

    public bool SampleNeedsMachine => true;

    protected static UISimTournamentHandler? Handler => UISimTournamentHandler.Instance;

    public abstract void FillWithSample();

    /// <summary>A tournament in which the player holds this place.</summary>
    protected static SimTournament Sample(int place)
    {
        var sample = new SimTournament { name = "Sample Cup", prize = SamplePrizeInPacks * CreditPacks.First };
        while (sample.totalPlayers < SamplePlayers) sample.addBot();
        foreach (var (index, bot) in sample.botList.Index()) bot.score = (SamplePlayers - index) * SampleStep;
        sample.playerScore = sample.botList[place - 1].score;
        return sample;
    }

    protected static void ReportMissing(SimTournament? lastFinished)
    {
        if (Handler is not null && lastFinished is null)
            Log.Error("[TournamentResultsPopup (SimTournament)] - A tournament just completed while the player is in the game scene, but the lastFinishedTournament reference is null.");
    }

    protected static void PlayCollectSound() => SlotsSoundManager.PlaySound(SlotsSoundManager.wins.collectWinSound, SoundCaps.Win, false);

    protected void Hide() => Object.SetActive(false);
}

/// <summary>A window that makes way for the result of a tournament, which leads to its streak again.</summary>
public abstract class RunningTournamentWindow : TournamentWindow, HasEnd
{
    public virtual bool IsOver => Handler is { ShowsResult: true };
}

/// <summary>Asks whether to leave the tournament; the player stays at the machine.</summary>
public class TournamentLeavePopUp : RunningTournamentWindow
{
    const int SamplePlace = 7;

    public override void FillWithSample() => Handler!.ShowSample(Sample(SamplePlace), UISimTournamentHandler.TournamentStatus.enabled);

    protected override void OnEnable()
    {
        if (Handler is { currentTornament: null })
            Log.Error("[TournamentResultsPopup (SimTournament)] - A tournament just completed while the player is in the game scene, but the currentTournament reference is null.");
        if (Handler is { status: UISimTournamentHandler.TournamentStatus.enabled, currentTornament: { } tourney }) Show(tourney);
        else Hide();
    }

    // the others play on
    protected override void UpdateLogic()
    {
        if (Handler?.currentTornament is { } tourney) Show(tourney);
    }

    protected virtual void Show(SimTournament tourney)
    {
    }

    protected void OnLeaveClicked()
    {
        Hide();
        Handler?.LeaveTournament();
    }
}

/// <summary>Shows a player on his way to the lobby what he gives up.</summary>
public sealed class TournamentLossAversionPopUp : TournamentLeavePopUp
{
    public Label placeLabel, rangePlaceLabel, prizeAmountLabel;

    // who could still tap LEAVE once the tournament has ended would miss its result
    public TournamentLossAversionPopUp() => framesToSkip = -1;

    /// <summary>It ends by itself, for it then leads on.</summary>
    public override bool IsOver => false;

    protected override void OnEnable()
    {
        if (Handler?.currentTornament is { } tourney) Show(tourney);
    }

    // the others may have taken the prize, also before the window has come up: nothing speaks against the way home any more
    protected override void UpdateLogic()
    {
        if (UISimTournamentHandler.HoldsPrize)
        {
            base.UpdateLogic();
            return;
        }
        Hide();
        NotificationCenter.Post(News.LeaveGameScene, this);
    }

    protected override void Show(SimTournament tourney)
    {
        var place = tourney.getPlayerPlace();
        placeLabel.text = Ordinal.GetOrdinalFormat(place);
        rangePlaceLabel.text = TournamentPrizeLadder.RangeOf(place);
        prizeAmountLabel.ShowAmount(tourney.getPlayerPayout());
    }
}
