namespace Brightwin;

/// <summary>The bet ladder: multiples of the price of the machine that is being played.</summary>
public static partial class Economy
{
    /// <summary>The bets and the player level that unlocks each.</summary>
    static readonly IReadOnlyList<(decimal Bet, int Level)> betUnlocks =
    [
        (1, 1), (2, 1), (3, 3), (5, 5), (10, 7), (15, 9), (20, 11), (30, 13), (50, 15), (75, 17), (100, 19),
    ];

    static readonly PerGame<List<decimal>> bets = new(() => []);

    /// <summary>A bet of the player's ladder, ascending; an index past an end reads that end.</summary>
    public static decimal getBet(int index)
    {
        var ladder = bets.Value;
        return ladder.Count == 0 ? SlotsEngine.machinePrice : ladder[Math.Clamp(index, 0, ladder.Count - 1)] * SlotsEngine.machinePrice;
    }

    public static int getBetCount() => bets.Value.Count;

    /// <summary>Makes the ladder from what the level has unlocked and cuts or extends its top as the server asks.</summary>
    public static void UpdateMaxBet()
    {
        var ladder = bets.Value;
        ladder.Clear();
        foreach (var (bet, unlockLevel) in betUnlocks)
            if (unlockLevel <= currentLevel) ladder.Add(bet);

        var top = (App.Knobs ?? new KnobsModel(null)).maxBet;
        if (top <= 0 || ladder.Count < 5 || top <= ladder[4]) return;
        while (ladder[^1] > top) ladder.RemoveAt(ladder.Count - 1);
        while (ladder[^1] < top) ladder.Add(ladder[^4] * 10);
    }
}
