namespace Brightwin.Platform;

/// <summary>The figures of the game's economy by which the server's prizes go.</summary>
/// <param name="FirstPack">Credits of the first pack, the unit of pots and tournament prizes.</param>
/// <param name="JackpotUnit">The credits in which the pots of single machines are measured: a tenth of the lowest bet per line.</param>
/// <param name="ClubMultiplier">What every reward of the daily clubs is multiplied by.</param>
/// <param name="WelcomeCredits">What a new player is greeted with.</param>
public sealed record GameFigures(decimal FirstPack, decimal JackpotUnit, int ClubMultiplier, decimal WelcomeCredits);
