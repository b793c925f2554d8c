namespace Brightwin;

public enum ScreenType { LobbyScene, Profile, GameScene, ClubScene, AdventureMap }

public enum ProfileTab { Profile, WallPost, Donors, Friends, Followers, Following, Blocked }

/// <summary>A place that the player can come back to: a machine by its name, or a profile by its member's id.</summary>
public sealed record NavigationScreen(ScreenType stype, string data, ProfileTab tab)
{
    public ProfileTab tab { get; set; } = tab;

    /// <summary>How far down the tab's list the player had read as he went on.</summary>
    public float place { get; set; }

    /// <summary>The tab doesn't make another place of it.</summary>
    public bool Equals(NavigationScreen? other) => other is not null && stype == other.stype && data == other.data;

    public override int GetHashCode() => HashCode.Combine(stype, data);
}
