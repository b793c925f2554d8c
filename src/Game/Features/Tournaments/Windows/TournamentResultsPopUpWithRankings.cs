namespace Brightwin;

/// <summary>Shows a tournament's results beside the prizes of all places, with the first three on a podium.</summary>
public sealed class TournamentResultsPopUpWithRankings : TournamentResultsPopUp
{
    public TournamentPrizeLadder prizeLadder;

    /// <summary>The steps of the first, the second and the third place.</summary>
    public GlobalTournamentUIPlayer[] podium = [];

    /// <summary>Lights up for the first place.</summary>
    public SceneObject winnerGroup;

    protected override void Show(SimTournament tourney)
    {
        base.Show(tourney);
        prizeLadder.Show(tourney);
        var own = tourney.getPlayerPlace();
        winnerGroup.SetActive(own == 1);
        foreach (var (index, step) in podium.Index())
        {
            var place = index + 1;
            step.UpdateStats(tourney, place, place == own);
            if (place != own) step.avatar.SetAvatarSprite(FaceOf(tourney, index));
        }
    }

    /// <summary>Simulated players have no face of their own. Each step has its share of the people, so that no two are alike, nor one like the player.</summary>
    int FaceOf(SimTournament tourney, int step)
    {
        var share = (AvatarManager.Count - AvatarManager.FirstPerson) / podium.Length;
        var first = AvatarManager.FirstPerson + step * share;
        var drawn = (int)((uint)(tourney.getBotAtPlace(step + 1)?.score ?? 0).GetHashCode() % (uint)share);
        return first + drawn == ProfilesManager.PROFILES.MyProfile.AvatarId ? first + (drawn + 1) % share : first + drawn;
    }
}
