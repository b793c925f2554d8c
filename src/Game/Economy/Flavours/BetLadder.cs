namespace Brightwin;

/// <summary>The bets per line of an economy, ascending, each with the level that opens it.</summary>
public sealed class BetLadder(params IReadOnlyList<(decimal Bet, int Level)> steps)
{
    /// <summary>The server's limit counts from so many open bets on, and must lie above the last of them.</summary>
    const int FewestForLimit = 5;

    /// <summary>A ladder that is open from the start, lengthened to so many bets.</summary>
    public static BetLadder Open(IEnumerable<decimal> first, int length = 0)
    {
        List<decimal> bets = [.. first];
        while (bets.Count < length) Lengthen(bets);
        return new([.. bets.Select(bet => (bet, 0))]);
    }

    /// <summary>The bets of a player at that level. No level has fewer than the one before.</summary>
    /// <param name="limit">The top that the server asks for, lower or higher than the ladder's own; 0 = none.</param>
    public List<decimal> At(int level, decimal limit)
    {
        List<decimal> bets = [.. steps.Where(step => step.Level <= level).Select(step => step.Bet)];
        if (bets.Count < FewestForLimit || limit <= bets[FewestForLimit - 1]) return bets;

        // made from the whole ladder: what a shorter one is lengthened by would go again with the next level
        bets = [.. steps.Select(step => step.Bet).Where(bet => bet <= limit)];
        while (bets[^1] < limit) Lengthen(bets);
        return bets;
    }

    static void Lengthen(List<decimal> bets) => bets.Add(bets[^4] * 10);
}
