namespace Brightwin;

/// <summary>The bet ladder: multiples of the price of the machine that is being played.</summary>
public static partial class Economy
{
    static readonly PerGame<List<decimal>> bets = new(() => []);

    /// <summary>True when the current level raised the highest bet.</summary>
    public static bool incMaxBet => BetsAt(currentLevel).LastOrDefault() > BetsAt(currentLevel - 1).LastOrDefault();

    /// <summary>Whether the window of a level tells of such a bet.</summary>
    public static bool mustDisplayMaxBetIncrease => Flavour.ShowsNewBets;

    /// <summary>The lowest bet of the ladder, also where bets follow the balance.</summary>
    public static decimal lowestLadderBet => (At(bets.Value, 0) ?? 1) * SlotsEngine.machinePrice;

    /// <summary>A bet of the player's ladder, ascending; an index past an end reads that end.</summary>
    public static decimal getBet(int index) => usingPercentageBets ? getPercentageBet(index) : (At(bets.Value, index) ?? 1) * SlotsEngine.machinePrice;

    public static int getBetCount() => usingPercentageBets ? getPercentageBetCount() : bets.Value.Count;

    /// <summary>Makes the ladder from what the level has unlocked and cuts or extends its top as the server asks.</summary>
    public static void UpdateMaxBet()
    {
        if (!setBetArrayFromMachineLevels()) bets.Value = BetsAt(currentLevel);
    }

    static List<decimal> BetsAt(int level) => Flavour.Ladder.At(level, (App.Knobs ?? new KnobsModel(null)).maxBet);
}
