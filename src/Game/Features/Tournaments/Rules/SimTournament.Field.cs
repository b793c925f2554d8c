using System.Collections;
using System.Runtime.InteropServices;

namespace Brightwin;

/// <summary>The simulated players of a tournament: how they arrive and take their turns.</summary>
public sealed partial class SimTournament
{
    /// <summary>What one frame of a catch-up takes on; a few milliseconds each.</summary>
    const int SecondsInAFrame = 1800, PlaysInAFrame = 100_000;

    const int Percent = 100;

    /// <summary>What a field has missed within so many seconds changes little.</summary>
    const int SecondsOfNoNews = 10;

    readonly RandomSet botProfileRoller = new() { replacement = true };

    /// <summary>How many of the list have each behaviour; kept as they come and drop out, for a field may be very large.</summary>
    readonly int[] botProfileCounts = new int[SimBot.BehaviorCount + 1];

    /// <summary>Turns since this record was made. Each player knows how many of them he has been given.</summary>
    int turns;

    bool botsNeedToPlay;

    /// <summary>Highest score first, as of the last turn.</summary>
    public List<SimBot> botList { get; } = [];

    /// <summary>The weight of each behaviour from the first on.</summary>
    public List<int> botProfileWeights { get; private set; } = [];

    public decimal secondsTilNewBots, secondsTilBotsPlay;

    /// <summary>Seconds between turns, and between arrivals.</summary>
    public decimal botPlayRate = 8, newBotInterval = 100;

    /// <summary>In percent for each play.</summary>
    public decimal botDropOutChance = 0.1m;

    /// <summary>So many arrive together, and up to so many more.</summary>
    public int newBotCountBase = 5, newBotCountRange = 5;

    int activeBots => botList.Count - botProfileCounts[(int)SimBot.Behaviors.Inactive];

    /// <summary>Nobody plays on while the player is elsewhere, and until the field has caught up his place is one that he may have lost.</summary>
    public bool IsUpToDate => !botsNeedToPlay && SecondsBehind(Time.UtcNow) < SecondsOfNoNews;

    /// <summary>Brings the field up to the present. It pauses whenever it has done enough for one frame.</summary>
    public IEnumerator CatchUp()
    {
        while (!performTime(SecondsInAFrame)) yield return null;
        for (var playing = runBots(); playing.MoveNext();) yield return null;
    }

    /// <summary>Lets the seconds since the last call pass, up to the end. False when more than so many were due.</summary>
    public bool performTime(int maxCatchUpSeconds)
    {
        var now = Time.UtcNow;
        var due = SecondsBehind(now);
        if (due < 1) return true;

        for (var step = Math.Min(due, maxCatchUpSeconds); step > 0; step--) PassSecond();
        lastTimestamp = due > maxCatchUpSeconds ? lastTimestamp.AddSeconds(maxCatchUpSeconds) : now;
        return due <= maxCatchUpSeconds;
    }

    public void addBot()
    {
        Enter(new(0, rollProfileEnforcingDistribution()));
        totalPlayers++;
    }

    public void assignBotProfileWeights(Dictionary<int, int> difficulty) =>
        setupBotProfileWeights([.. Enumerable.Range(1, SimBot.BehaviorCount).Select(behavior => difficulty.GetValueOrDefault(behavior))]);

    void setupBotProfileWeights(List<int> bpw)
    {
        botProfileWeights = [.. bpw.Take(SimBot.BehaviorCount)];
        botProfileRoller.clear();
        foreach (var (index, weight) in botProfileWeights.Index()) botProfileRoller.add(index + 1, weight);
    }

    long SecondsBehind(DateTime now) => (long)((now > timeEnd ? timeEnd : now) - lastTimestamp).TotalSeconds;

    /// <summary>A behaviour that has more than its share of the field isn't drawn; the two highest rollers always can be.</summary>
    SimBot.Behaviors rollProfileEnforcingDistribution()
    {
        for (var behavior = 1; behavior < (int)SimBot.Behaviors.Base49; behavior++)
        {
            var (weight, count) = (botProfileRoller.getWeight(behavior), botProfileCounts[behavior]);
            if (weight > 0 && count > 0 && count * Percent / activeBots > weight) botProfileRoller.use(behavior);
        }

        if (botProfileRoller.remainingCount == 0) botProfileRoller.reset();
        var drawn = botProfileRoller.roll();
        botProfileRoller.reset();
        return (SimBot.Behaviors)drawn;
    }

    void Enter(SimBot bot)
    {
        bot.turnsGiven = turns;
        botList.Add(bot);
        botProfileCounts[(int)bot.behavior]++;
    }

    void PassSecond()
    {
        if (--secondsTilBotsPlay <= 0)
        {
            turns++;
            botsNeedToPlay = true;
            secondsTilBotsPlay += botPlayRate;
        }

        if (--secondsTilNewBots > 0) return;
        for (var left = newBotCountBase + RandomSet.singleInRange(0, newBotCountRange); left > 0; left--) addBot();
        secondsTilNewBots += newBotInterval;
    }

    /// <summary>Plays all turns that wait. The worst of those who have dropped out leaves the list, unless he is ahead of the player.</summary>
    IEnumerator runBots()
    {
        if (!botsNeedToPlay) yield break;
        SimBot? worstInactive = null;
        var plays = 0;

        foreach (var bot in botList)
        {
            if (bot.IsActive) plays += Play(bot);
            else if (worstInactive is null || bot.score < worstInactive.score) worstInactive = bot;

            if (plays < PlaysInAFrame) continue;
            plays = 0;
            yield return null;
        }

        botsNeedToPlay = false;
        SortField();
        if (worstInactive is null || worstInactive.score > playerScore) yield break;
        botList.Remove(worstInactive);
        botProfileCounts[(int)SimBot.Behaviors.Inactive]--;
    }

    /// <summary>By keys of their own, as comparing the scores of a large field takes longer than a frame.</summary>
    void SortField()
    {
        var keys = new double[botList.Count];
        for (var i = 0; i < keys.Length; i++) keys[i] = -(double)botList[i].score;
        keys.AsSpan().Sort(CollectionsMarshal.AsSpan(botList));
    }

    /// <summary>Answers how many plays he has made.</summary>
    int Play(SimBot bot)
    {
        var due = bot.playsToMake = turns - bot.turnsGiven;
        bot.turnsGiven = turns;
        botProfileCounts[(int)bot.behavior]--;
        incPrize(bot.runBot(botDropOutChance, playerScore, highestPlayerBet));
        botProfileCounts[(int)bot.behavior]++;
        return due - bot.playsToMake;
    }
}
