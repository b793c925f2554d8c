namespace Brightwin;

/// <summary>
/// What a number from outside may be at most, whether it comes from the server, a link, a letter or settings that somebody has
/// changed. It is far above all that can be won, and low enough that no sum or product of such amounts overflows.
/// </summary>
public static class Bounds
{
    /// <summary>Of credits, and of all other amounts that may have a fraction.</summary>
    public const decimal MostCredits = RecordJson.LargestDecimal;

    /// <summary>Of credits that a link, an award or a letter brings: a balance that grows by them stays far below the above.</summary>
    public const decimal MostGiven = 1e15m;

    /// <summary>The economy's tables and the server's records end somewhere above it.</summary>
    public const int HighestLevel = 100_000;

    const float MostReal = 1e9f;

    /// <summary>Of what is counted: keys, power-ups, spins, minutes.</summary>
    public const int MostPieces = 1_000_000;

    public static decimal Amount(decimal amount) => Math.Clamp(amount, -MostCredits, MostCredits);

    public static decimal Given(decimal amount) => Math.Clamp(amount, -MostGiven, MostGiven);

    /// <summary>A fraction is dropped.</summary>
    public static int Pieces(decimal count) => (int)Math.Clamp(count, -MostPieces, MostPieces);

    /// <summary>A whole number that may be as large as its type, such as VIP points.</summary>
    public static int Whole(decimal number) => (int)Math.Clamp(number, int.MinValue, int.MaxValue);

    /// <summary>Dollars and means, which are far smaller.</summary>
    public static float Real(float number) => float.IsNaN(number) ? 0 : Math.Clamp(number, -MostReal, MostReal);

    /// <summary>Adds to a count, which never turns over.</summary>
    public static int Sum(int count, int more) => Whole((decimal)count + more);
}
