namespace Brightwin;

/// <summary>The same beside the prizes of all places.</summary>
public sealed class TournamentResultsPopUpWithRankings : TournamentResultsPopUp
{
    public TournamentPrizeLadder prizeLadder;

    protected override void Show(SimTournament tourney)
    {
        base.Show(tourney);
        prizeLadder.Show(tourney);
    }
}
