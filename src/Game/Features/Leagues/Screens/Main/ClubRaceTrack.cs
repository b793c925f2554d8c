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
        foreach (var (i, racer) in clubRacerList.Index())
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

    public void SetupUI(int avatarId, bool yours, int rank, int tier)
    {
        guildImage.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(avatarId);
        youGroup.SetActive(yours);
        Object.SiblingIndex = yours ? Object.Parent!.Children.Count - 1 : 0;
        flagImage.sprite = "race_flag_" + LeagueTiers.ProspectOf(rank, tier);
        var height = flagHeights[rank % flagHeights.Length];
        flag.LocalPosition = new(0, height, 0);
        pole.Size = pole.Size with { Y = pole.Object.LocalPosition.Y + height };
        rankDisplay.text = rank.ToString();
    }
}
