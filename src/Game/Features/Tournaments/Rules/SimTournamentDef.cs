using static Brightwin.TournamentValues;

namespace Brightwin;

/// <summary>One entry of the game server's list: when a tournament runs, on which machines, and against what field.</summary>
public sealed class SimTournamentDef
{
    /// <summary>A tournament outlasts its cycle by so much.</summary>
    const int SecondsOfGrace = 5;

    /// <summary>The server's names of the behaviours, from the first on.</summary>
    static readonly IReadOnlyList<string> profiles =
        ["dopp", "dopp2", "dopp5", "dopp10", "pace", "quarter1", "half1", "base1", "base4", "base9", "base19", "base49", "base99"];

    /// <summary>For each difficulty the weight of each behaviour.</summary>
    static readonly IReadOnlyList<IReadOnlyList<int>> builtInWeights =
    [
        [40, 41, 10, 5, 0, 0, 0, 0, 0, 0, 0, 3, 1],
        [40, 41, 10, 5, 0, 0, 0, 0, 0, 0, 0, 3, 1],
        [30, 40, 15, 5, 5, 0, 0, 0, 0, 0, 0, 3, 2],
        [30, 40, 15, 5, 5, 0, 0, 0, 0, 0, 0, 3, 2],
        [20, 35, 25, 5, 10, 0, 0, 0, 0, 0, 0, 2, 3],
        [0, 20, 35, 25, 15, 0, 0, 0, 0, 0, 0, 2, 3],
        [0, 0, 40, 40, 15, 0, 0, 0, 0, 0, 0, 0, 5],
        [0, 0, 20, 60, 15, 0, 0, 0, 0, 0, 0, 0, 5],
        [0, 0, 10, 80, 5, 0, 0, 0, 0, 0, 0, 0, 5],
        [0, 0, 0, 95, 0, 0, 0, 0, 0, 0, 0, 0, 5],
    ];

    public string name = "Tournament";
    public int durationSeconds = 3600;

    /// <summary>Minutes after local midnight from which the cycles count.</summary>
    public int cycleStartOffset;

    public List<string> machineList = [];
    public decimal initialPrize;
    public int initialBotCountLow = 20, initialBotCountHigh = 30;
    public decimal botPlayRate = 5, botDropOutChance = 0.1m, newBotCreateRate = 5;
    public int newBotCreateBaseLow = 1, newBotCreateBaseHigh = 3, newBotCreateRange = 2;
    public decimal betContribution = 0.001m, maxContribFactor = 0.1m;

    /// <summary>The weights of the behaviours, for difficulty 1 first.</summary>
    public List<Dictionary<int, int>> difficulties = [];

    /// <summary>Takes the definition from a JSON text.</summary>
    /// <exception cref="FormatException">It is no list, or an item is not of its kind.</exception>
    public void loadJSON(string defstr) => loadDefObject(Items(Json.Deserialize(defstr)));

    /// <exception cref="FormatException">An item is not of its kind.</exception>
    public void loadDefObject(List<object?> defobj)
    {
        ReadInOrder(
            defobj,
            item => name = Json.TextOf(item),
            item => durationSeconds = Math.Max(Whole(item), 1),
            item => cycleStartOffset = Whole(item),
            item => machineList = Items(item).ConvertAll(Text),
            item => initialPrize = Amount(item),
            item => initialBotCountLow = Whole(item),
            item => initialBotCountHigh = Whole(item),
            item => botPlayRate = Amount(item),
            item => botDropOutChance = Amount(item),
            item => newBotCreateRate = Amount(item),
            item => newBotCreateBaseLow = Whole(item),
            item => newBotCreateBaseHigh = Whole(item),
            item => newBotCreateRange = Math.Max(Whole(item), 0),
            item => betContribution = Amount(item),
            item => maxContribFactor = Amount(item),
            item => difficulties = Items(item).ConvertAll(ReadWeights));

        if (difficulties.Count == 0)
            difficulties = [.. builtInWeights.Select(row => row.Index().ToDictionary(weight => weight.Index + 1, weight => weight.Item))];
    }

    /// <summary>The tournament of the cycle that runs now. Its clock stands at the cycle's start and has all since to catch up.</summary>
    public SimTournament createTourney()
    {
        var now = Time.UtcNow;
        var start = StartOfCycle(now);
        var overdue = (int)(start - now).TotalSeconds;
        var tourney = new SimTournament
        {
            name = name,
            machineList = machineList.FindAll(SimTournament.MayUse),
            prize = initialPrize,
            lastTimestamp = start,
            timeEnd = start.AddSeconds(durationSeconds).AddSeconds(SecondsOfGrace),
            secondsTilBotsPlay = overdue,
            secondsTilNewBots = overdue + newBotCreateRate,
        };

        tourney.assignBotProfileWeights(difficulties[Math.Clamp(SimTournamentManager.currentTourneyDifficulty, 1, difficulties.Count) - 1]);
        for (var left = Draw(initialBotCountLow, initialBotCountHigh); left > 0; left--) tourney.addBot();
        SetPace(tourney);
        return tourney;
    }

    /// <summary>Gives a running tournament of this name the machines and the pace; its prize, times and field stay.</summary>
    public void updateTourney(SimTournament tourney)
    {
        if (tourney.name != name) return;
        tourney.machineList = [.. machineList];
        SetPace(tourney);
    }

    static Dictionary<int, int> ReadWeights(object? entry)
    {
        var weights = new Dictionary<int, int>();
        foreach (var (profile, weight) in Fields(entry)) AddWeight(weights, profile, Integer(weight));
        return weights;
    }

    static void AddWeight(Dictionary<int, int> diff, string profile, int weight)
    {
        var behavior = profiles.ToList().IndexOf(profile.ToLowerInvariant()) + 1;
        if (weight < 1 || behavior == 0) return;
        if (!diff.TryAdd(behavior, weight)) throw new FormatException($"the profile \"{profile}\" is named twice.");
    }

    static int Draw(int lowest, int highest) => RandomSet.singleInRange(lowest, Math.Max(lowest, highest));

    void SetPace(SimTournament tourney)
    {
        tourney.botPlayRate = botPlayRate;
        tourney.botDropOutChance = botDropOutChance;
        tourney.newBotInterval = newBotCreateRate;
        tourney.newBotCountBase = Draw(newBotCreateBaseLow, newBotCreateBaseHigh);
        tourney.newBotCountRange = newBotCreateRange;
        tourney.betContribution = betContribution;
        tourney.maxContribFactor = maxContribFactor;
    }

    /// <summary>Whole cycles before or after today's anchor. The last moment of a cycle still belongs to it.</summary>
    DateTime StartOfCycle(DateTime now)
    {
        var sinceAnchor = now.ToLocalTime().TimeOfDay.Ticks - cycleStartOffset * TimeSpan.TicksPerMinute;
        var cycle = durationSeconds * TimeSpan.TicksPerSecond;
        var intoCycle = sinceAnchor > 0 ? (sinceAnchor - 1) % cycle + 1 : (sinceAnchor % cycle + cycle) % cycle;
        return now.AddTicks(-intoCycle);
    }
}
