using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>The clubs of the player's tier on a track, each as far as its points take it between the last one and the leader.</summary>
public sealed class ClubRaceTrack : LeaguesView
{
    public SceneObject raceTrack, seasonRolloverInfo;
    public LeaguesUIClubRacerItem[] clubRacerList = [];
    public float trackWidth;

    /// <summary>From 0 to 1.</summary>
    /// <param name="ranking">The leader first.</param>
    public static float CalculateRaceTrackBounds(IReadOnlyList<Guild> ranking, decimal points)
    {
        var (top, bottom) = (ranking[0].LeaguePoints, ranking[^1].LeaguePoints);
        return top == 0 || top == bottom ? 0 : (float)Math.Clamp((points - bottom) / (top - bottom), 0, 1);
    }

    protected override void Redraw()
    {
        var isRolling = LeaguesManager.Instance!.IsInSeasonRollover;
        seasonRolloverInfo.SetActive(isRolling);
        raceTrack.SetActive(!isRolling);
        if (isRolling) return;

        var ranking = DAO.GuildsInMyTier;
        // who flies his flag lower stands in front, so that no pole crosses its number
        foreach (var (i, racer) in clubRacerList.Index().OrderBy(one => one.Item.FlagHeight(one.Index + 1)))
        {
            racer.Object.SetActive(i < ranking.Count);
            if (i >= ranking.Count) continue;
            var club = ranking[i];
            racer.SetupUI(club.AvatarId, yours: club.ServerId == DAO.MyProfile.GuildServerId, rank: i + 1, club.tier);
            racer.Object.LocalPosition = new(trackWidth * CalculateRaceTrackBounds(ranking, club.LeaguePoints), 0, 0);
        }
    }
}

/// <summary>One club on the race track, under a flag with its rank.</summary>
public sealed class LeaguesUIClubRacerItem : Component
{
    public Sprite guildImage, flagImage, pole;
    public SceneObject youGroup, flag;
    public Label rankDisplay;

    /// <summary>Neighbours fly their flags at different heights, so that all can be read.</summary>
    public float[] flagHeights = [];

    public float FlagHeight(int rank) => flagHeights[rank % flagHeights.Length];

    public void SetupUI(int avatarId, bool yours, int rank, int tier)
    {
        guildImage.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(avatarId);
        youGroup.SetActive(yours);
        Object.SiblingIndex = yours ? Object.Parent!.Children.Count - 1 : 0;
        flagImage.sprite = "race_flag_" + LeagueTiers.ProspectOf(rank, tier);
        flag.LocalPosition = new(0, FlagHeight(rank), 0);
        pole.Size = pole.Size with { Y = pole.Object.LocalPosition.Y + FlagHeight(rank) };
        rankDisplay.text = rank.ToString();
    }
}
