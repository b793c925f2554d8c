using System.Globalization;

namespace Brightwin.Platform;

/// <summary>Anybody whom players can see: a real player, a simulated one, or the game's support.</summary>
/// <param name="Id">The member id. That of a real player is his player id.</param>
public sealed record Member(int Id, string Name, string Hometown, int Avatar, int Level, int VipLevel)
{
    public int AchievementLevel { get; init; }

    public decimal BiggestWin { get; init; }

    /// <summary>His id on the social network; empty when he hasn't signed in there.</summary>
    public string NetworkId { get; init; } = "";

    /// <summary>His picture from the social network stands in the avatar's place.</summary>
    public bool UsesNetworkPicture { get; init; }

    /// <summary>For records without a flag for the picture, in which -2 asks for it.</summary>
    public int ShownAvatar => UsesNetworkPicture ? -2 : Avatar;

    public string IdText => Id.ToString(CultureInfo.InvariantCulture);

    public bool IsSimulated => Id >= Population.FirstSimulatedId;

    public bool IsSupport => Id == Population.SupportId;
}
