using static Brightwin.LeaguesManager;

namespace Brightwin;

/// <summary>The crests that clubs choose from.</summary>
public static class LeaguesUIGuildAvatarHandler
{
    public const int Count = 18;

    const string Crest = "club_crest_";

    /// <summary>An id beyond the last crest begins again with the first; -1 gives any.</summary>
    public static string GetGuildSpriteByID(int id) => Crest + (id == -1 ? Chance.Range(0, Count) : Math.Abs(id % Count));

    /// <summary>The way back: 0 for what is no crest, or any when that is wanted.</summary>
    public static int GetIDByAvatarSprite(string sprite, bool randomIfNotFound) =>
        Enumerable.Range(0, Count).FirstOrDefault(id => sprite == Crest + id, randomIfNotFound ? Chance.Range(0, Count) : 0);
}

/// <summary>Shows something of one club, and follows what the server says of it. An unknown club leaves it as it was.</summary>
public abstract class LeaguesClubView : LeaguesView
{
    /// <summary>It shows the player's own club, whichever that is.</summary>
    public bool defaultToMyGuildOnEnable;

    /// <summary>Off, it stays as it was when it came into view.</summary>
    public bool refreshOnMyGuildUpdate = true;

    int chosenClub = GuildMember.None;

    protected Guild? guild => defaultToMyGuildOnEnable ? DAO.MyGuild : DAO.GetGuild(chosenClub);

    public void Refresh(int club)
    {
        chosenClub = club;
        Redraw();
    }

    protected override void OnCreate()
    {
        if (refreshOnMyGuildUpdate) base.OnCreate();
    }

    protected abstract void Show(Guild club);

    protected sealed override void Redraw()
    {
        if (guild is { } club) Show(club);
    }
}

/// <summary>A club's crest, name, motto and level.</summary>
public sealed class LeaguesUIGuildDisplay : LeaguesClubView
{
    const float RoomOfMotto = 20;

    public Label guildName, guildMotto, guildLevel;
    public Sprite guildAvatar;

    /// <summary>Name, level and motto; without a motto they stand lower.</summary>
    public SceneObject words;

    protected override void Show(Guild club)
    {
        (guildName.text, guildMotto.text, guildLevel.text) = (club.Name, club.Motto, Localization.Format("level_#_upper", club.guildLevel));
        words.LocalPosition = new(0, club.Motto == "" ? -RoomOfMotto : 0, 0);
        guildAvatar.sprite = LeaguesUIGuildAvatarHandler.GetGuildSpriteByID(club.AvatarId);
    }

    void OnThisButtonClicked()
    {
        if (guild is { } club) LeaguesUIGuildInfoPopup.Show(club.ServerId);
    }
}
