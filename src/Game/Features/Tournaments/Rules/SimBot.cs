namespace Brightwin;

/// <summary>A simulated player. His behaviour says what he bets; what he wins comes from one table, on whatever machine.</summary>
public sealed class SimBot(decimal score, SimBot.Behaviors behavior)
{
    public const int BehaviorCount = (int)Behaviors.Base99;

    const int lineCount = 30;

    /// <summary>While so many plays wait, one draw settles them all.</summary>
    const int Batch = 10;

    const int DropOutDraws = 10_000, DrawsInPercent = 100;
    const decimal Tenth = 0.1m;

    /// <summary>What a play wins, in tenths of its cost.</summary>
    static readonly IReadOnlyList<(int Tenths, int Weight)> winList =
    [
        (0, 580), (1, 60), (2, 50), (3, 40), (4, 40), (5, 30), (6, 30), (7, 20), (8, 20), (9, 15), (10, 10), (15, 10), (20, 10), (25, 10),
        (30, 10), (40, 10), (50, 10), (60, 10), (80, 7), (100, 6), (120, 5), (150, 5), (200, 5), (250, 3), (300, 1), (350, 1), (400, 1), (500, 1),
    ];

    /// <summary>After each of these numbers of tournaments without a prize the field gives up sooner.</summary>
    static readonly IReadOnlyList<int> boostSteps = [5, 7, 9, 12, 15];

    static readonly PerGame<RandomSet> winRoller = new(initRoller);

    /// <summary>The bets of <see cref="Behaviors.Base1"/> and those after it: the highest whose play a credit pack pays for.</summary>
    static readonly PerGame<decimal[]> betTiers =
        new(() => [.. new[] { 0, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f }.Select(price => HighestBetWithin(CreditPacks.UpTo(price)))]);

    static readonly PerGame<int> made = new(0);

    public decimal score = score;
    public int playsToMake;

    /// <summary>How many turns of his tournament he has had, or has missed by coming later.</summary>
    internal int turnsGiven;

    /// <summary>The first five follow the player's highest bet, the others the credit packs.</summary>
    public enum Behaviors { Inactive, Doppel, Doppel2x, Doppel5x, Doppel10x, Pacekeeper, Quarter1, Half1, Base1, Base4, Base9, Base19, Base49, Base99 }

    /// <summary>How many this run of the game has made.</summary>
    public static int numBots => made.Value;

    /// <summary>Counts from 1 in each run; it isn't stored.</summary>
    public int botNumber { get; } = ++made.Value;

    public Behaviors behavior { get; private set; } = behavior;

    public bool IsActive => behavior != Behaviors.Inactive;

    /// <summary>The player's bet as one on a simulated player's lines, so that both pay the same for a play, however many lines the machine has.</summary>
    public static decimal BetOf(SlotMachine machine, decimal betLevel) => machine.PlayPriceForBetLevel(betLevel) / lineCount;

    /// <summary>Makes the plays that wait, until he drops out. Answers what they have cost.</summary>
    /// <param name="dropch">The chance to drop out, in percent for each play.</param>
    public decimal runBot(decimal dropch, decimal playerScore, decimal highestPlayerBet)
    {
        if (!IsActive) return 0;
        if (highestPlayerBet == 0) highestPlayerBet = BetOf(SlotMachine.Current, Math.Max(SlotsEngine.betLevelSelection, Economy.getBet(1)));
        var cost = Bet(playerScore, highestPlayerBet) * lineCount;
        var haste = 1 + boostSteps.Count(static step => SimTournamentManager.tourneyBoost >= step);
        var dropsBelow = (int)Math.Clamp(Math.Ceiling(dropch * haste * DrawsInPercent), 0, DropOutDraws);
        var (roller, plays, tenthsWon) = (winRoller.Value, 0, 0L);

        while (playsToMake > 0 && IsActive)
        {
            var settled = playsToMake >= Batch ? Batch : 1;
            tenthsWon += winList[roller.roll()].Tenths * settled;
            plays += settled;
            playsToMake -= settled;

            for (var test = 0; test < settled; test++)
                if (RandomSet.singleInRange(0, DropOutDraws - 1) < dropsBelow) behavior = Behaviors.Inactive;
        }

        score += cost * tenthsWon * Tenth;
        return cost * plays;
    }

    static RandomSet initRoller()
    {
        var roller = new RandomSet { replacement = true };
        foreach (var (index, win) in winList.Index()) roller.add(index, win.Weight);
        return roller;
    }

    static decimal HighestBetWithin(decimal credits)
    {
        var index = Economy.getBetCount() - 1;
        while (index > 0 && Economy.getBet(index) * lineCount > credits) index--;
        return Economy.getBet(index);
    }

    decimal Bet(decimal playerScore, decimal playerBet) => behavior switch
    {
        Behaviors.Doppel => playerBet,
        Behaviors.Doppel2x => 2 * playerBet,
        Behaviors.Doppel5x => 5 * playerBet,
        Behaviors.Doppel10x => 10 * playerBet,
        Behaviors.Pacekeeper => Math.Max(5 * playerBet, HighestBetWithin(playerScore - score)),
        Behaviors.Quarter1 => betTiers.Value[0] / 4,
        Behaviors.Half1 => betTiers.Value[0] / 2,
        _ => betTiers.Value[behavior - Behaviors.Base1],
    };
}
