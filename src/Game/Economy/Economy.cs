namespace Brightwin;

/// <summary>Bets, rewards and values that depend on the player's level.</summary>
public static class Economy
{
    static readonly decimal[] bets = [1];

    public static int initialCredits => 600;

    /// <summary>Value of a mini-game win that no spin's bet decides.</summary>
    public static decimal independentMinigameValue => 1;

    /// <summary>A bet of the player's ladder; an index past an end reads that end.</summary>
    public static decimal getBet(int index) => bets[Math.Clamp(index, 0, bets.Length - 1)];
}
