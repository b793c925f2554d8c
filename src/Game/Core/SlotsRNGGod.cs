namespace Brightwin;

/// <summary>What the game knows of the player's luck and habits, for outcome control to read.</summary>
public static class SlotsRNGGod
{
    public const int maxFTUXLevel = 6;
    public const int maxFTUXDropoffLevel = 12;

    static readonly PerGame<int> sevensSpins = new(0);
    static readonly PerGame<int> negativePercent = new(0);

    /// <summary>Spins towards the next guaranteed hit of a new player on the classic machines.</summary>
    public static ref int zidazirSevensFTUX => ref sevensSpins.Value;

    /// <summary>Chance in percent of a second draw for a player with a very high balance.</summary>
    public static ref int negativeRNGPercent => ref negativePercent.Value;

    public static bool isInFTUX() => App.Player.level <= maxFTUXLevel;

    public static bool isInFTUXDropoff() => App.Player.level <= maxFTUXDropoffLevel;
}
