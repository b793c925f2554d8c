namespace Brightwin;

/// <summary>Bets, rewards and values that depend on the player's level.</summary>
public static class Economy
{
    static readonly decimal[] bets = [1];
    static readonly PerGame<int> level = new(1);
    static readonly PerGame<int> curve = new(1);

    /// <summary>The level that the economy was last brought to.</summary>
    public static int currentLevel => level.Value;

    public static int initialCredits => 600;

    /// <summary>Stamped on new players; the server's "keys" never fall below it.</summary>
    public static int currentEconVersion => 102;

    public static int periodicIntervalSeconds => 14_400;

    /// <summary>Value of a mini-game win that no spin's bet decides.</summary>
    public static decimal independentMinigameValue => 1;

    /// <summary>A bet of the player's ladder; an index past an end reads that end.</summary>
    public static decimal getBet(int index) => bets[Math.Clamp(index, 0, bets.Length - 1)];

    public static int getBetCount() => bets.Length;

    /// <summary>Brings the economy to the player's level.</summary>
    public static void setLevel(int lev, bool forceSet = false) => level.Value = lev;

    /// <summary>Which experience curve holds.</summary>
    public static ref int LevelCurveEcon => ref curve.Value;
}
