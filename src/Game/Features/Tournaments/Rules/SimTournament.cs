namespace Brightwin;

/// <summary>One tournament in progress: its times, its prize, the player's score and where that stands. All times are UTC.</summary>
public sealed partial class SimTournament
{
    /// <summary>The device's clock may be put back by so much without counting as a cheat.</summary>
    const int SecondsOfTolerance = 10;

    /// <summary>The share of the prize for each place up to the last of its tier. Together they are the whole prize.</summary>
    static readonly IReadOnlyList<(int LastPlace, decimal Share)> tiers =
        [(1, 0.3m), (2, 0.15m), (3, 0.075m), (5, 0.05m), (10, 0.02m), (25, 0.01m), (50, 0.005m)];

    /// <summary>The shares of the prize for fewer places. No tournament pays by these two.</summary>
    static readonly IReadOnlyList<(int LastPlace, decimal Share)>
        tiersOf25 = [(1, 0.35m), (2, 0.2m), (3, 0.1m), (5, 0.05m), (10, 0.02m), (25, 0.01m)],
        tiersOf10 = [(1, 0.4m), (2, 0.25m), (3, 0.125m), (5, 0.05m), (10, 0.025m)];

    public string name = "TournamentName";

    /// <summary>The moment up to which the field has been simulated.</summary>
    public DateTime lastTimestamp;

    public DateTime timeEnd;
    public decimal playerScore;
    public List<string> machineList = [];
    public decimal prize;
    public bool prizeDoubledFromPerk;

    /// <summary>The player and all who ever joined, also those no longer listed.</summary>
    public int totalPlayers = 1;

    /// <summary>The share of a spend that goes to the prize, and the most that one spend adds, in first credit packs.</summary>
    public decimal betContribution = 0.001m, maxContribFactor = 0.1m;

    public string? lastMachinePlayed;

    /// <summary>The player has left it; entering one of its machines joins it again.</summary>
    public bool abandoned;

    /// <summary>It began in an earlier run of the game.</summary>
    public bool resumed;

    /// <summary>The earliest date until the player has played.</summary>
    public DateTime firstPlayed;

    public decimal totalPlayerSpent, highestPlayerBet;
    public int totalPlayerPaidSpins;

    /// <summary>A machine has the release event or a tournament, never both.</summary>
    public static bool MayUse(string machine) => !ReleaseEventManager.CheckEventByMachineName(machine, returnTrueIfOver: false);

    /// <summary>The first and the last of the places that are paid like this one.</summary>
    public static (int First, int Last) TierOf(int place) => (
        tiers.LastOrDefault(tier => tier.LastPlace < place).LastPlace + 1,
        tiers.FirstOrDefault(tier => tier.LastPlace >= place, (place, 0)).LastPlace);

    public double getSecondsLeft() => (timeEnd - Time.UtcNow).TotalSeconds;

    public bool detectTimeCheat() => (Time.UtcNow - lastTimestamp).TotalSeconds < -SecondsOfTolerance;

    public void incPrize(decimal spend) => prize += Math.Min(spend * betContribution, maxContribFactor * CreditPacks.First);

    public void playerPaidSpin(decimal amount)
    {
        totalPlayerSpent += amount;
        totalPlayerPaidSpins++;
    }

    public void ForgetPlayer() =>
        (playerScore, highestPlayerBet, totalPlayerSpent, totalPlayerPaidSpins, firstPlayed, lastMachinePlayed) = (0, 0, 0, 0, default, null);

    /// <summary>Last without a score; ahead of all who have the same.</summary>
    public int getPlayerPlace()
    {
        if (playerScore <= 0) return totalPlayers;
        var place = 1;
        foreach (var bot in botList)
            if (bot.score > playerScore) place++;
        return place;
    }

    public decimal getPlayerPayout() => playerScore > 0 ? getPayoutAtPlace(getPlayerPlace()) : 0;

    public decimal getPayoutAtPlace(int place) => ShareOf(place, tiers);

    public decimal getTop25Payout(int place) => ShareOf(place, tiersOf25);

    public decimal getTop10Payout(int place) => ShareOf(place, tiersOf10);

    public static int getMinimumPlaceToGetPayout() => tiers[^1].LastPlace;

    /// <summary>Who stands at a place that isn't the player's; beyond the list, its last.</summary>
    public SimBot? getBotAtPlace(int place)
    {
        var index = place > getPlayerPlace() ? place - 2 : place - 1;
        return botList.Count == 0 ? null : botList[Math.Min(index, botList.Count - 1)];
    }

    decimal ShareOf(int place, IReadOnlyList<(int LastPlace, decimal Share)> scheme) =>
        decimal.Truncate(prize * scheme.FirstOrDefault(tier => place <= tier.LastPlace).Share);
}
