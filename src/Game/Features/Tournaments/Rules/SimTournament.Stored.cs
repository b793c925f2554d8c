/*
 * Turns a running tournament into a dictionary for JSON and back. SimTournamentManager calls
 * serialize whenever it writes its list, and on start hands each stored entry to the constructor,
 * which fills the fields through deserialize. The two methods share nothing but the short keys, so
 * a key changed in one must change in the other. The flags abandoned and resumed are not stored;
 * the manager sets resumed itself after reading.
 */
using static Brightwin.TournamentValues;

namespace Brightwin;

/// <summary>The stored form of a tournament. Of the field only the scores are kept, grouped by behaviour.</summary>
public sealed partial class SimTournament
{
    public SimTournament()
    {
    }

    /// <summary>One that can't be read comes back as long over, without a score.</summary>
    public SimTournament(Dictionary<string, object?> data)
    {
        try
        {
            // The name is read first, so the warning below can tell which tournament failed.
            // Fields read before the failure keep their values; with its end in the past the
            // manager finishes the tournament at a later tick and can start the next.
            deserialize(data);
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException)
        {
            Log.Warn($"The stored tournament \"{name}\" can't be read, and its score is lost: {e.Message}");
            (playerScore, timeEnd) = (0, DateTime.MinValue);
        }
    }

    public Dictionary<string, object?> serialize()
    {
        var data = new Dictionary<string, object?>
        {
            ["n"] = name,
            ["lt"] = StoredText.Of(lastTimestamp),
            ["te"] = StoredText.Of(timeEnd),
            ["stnb"] = StoredText.Of(secondsTilNewBots),
            ["stbp"] = StoredText.Of(secondsTilBotsPlay),
            ["ps"] = StoredText.Of(playerScore),
            ["p"] = StoredText.Of(prize),
            ["bpr"] = StoredText.Of(botPlayRate),
            ["bdoc"] = StoredText.Of(botDropOutChance),
            ["nbi"] = StoredText.Of(newBotInterval),
            ["nbcb"] = newBotCountBase,
            ["nbcr"] = newBotCountRange,
            ["bc"] = StoredText.Of(betContribution),
            ["mcf"] = StoredText.Of(maxContribFactor),
            ["ml"] = machineList,
            ["tp"] = totalPlayers,
            ["fp"] = StoredText.Of(firstPlayed),
            ["lmp"] = lastMachinePlayed,
            ["hpb"] = StoredText.Of(highestPlayerBet),
            ["bots"] = ScoresByBehavior(),
            ["bpw"] = botProfileWeights,
        };

        // Written only when true, since deserialize looks for the key and ignores its value: even
        // a stored 0 would count as doubled.
        if (prizeDoubledFromPerk) data["x2"] = 1;
        data["tps"] = StoredText.Of(totalPlayerSpent);
        data["tpps"] = totalPlayerPaidSpins;
        return data;
    }

    /// <summary>
    /// A key read by index is required, and its absence makes the whole tournament unreadable. One
    /// read by TryGetValue may be missing and leaves the field's initial value, such as 0.001 for
    /// betContribution.
    /// </summary>
    void deserialize(Dictionary<string, object?> data)
    {
        name = Json.TextOf(data["n"]);
        lastTimestamp = Date(data["lt"]);
        timeEnd = Date(data["te"]);
        secondsTilNewBots = Amount(data["stnb"]);
        secondsTilBotsPlay = Amount(data["stbp"]);
        playerScore = Amount(Text(data["ps"]));
        prize = Amount(Text(data["p"]));
        botPlayRate = Amount(data["bpr"]);
        botDropOutChance = Amount(data["bdoc"]);
        newBotInterval = Amount(data["nbi"]);
        newBotCountBase = Integer(data["nbcb"]);
        newBotCountRange = Integer(data["nbcr"]);
        if (data.TryGetValue("bc", out var value)) betContribution = Amount(value);
        if (data.TryGetValue("mcf", out value)) maxContribFactor = Amount(value);
        // Machines that have a release event by now are dropped on loading.
        machineList = Items(data["ml"]).ConvertAll(Text).FindAll(MayUse);
        totalPlayers = Integer(data["tp"]);
        if (data.TryGetValue("fp", out value)) firstPlayed = Date(value);
        lastMachinePlayed = data.GetValueOrDefault("lmp", "none") as string;
        if (data.TryGetValue("hpb", out value)) highestPlayerBet = Amount(value);
        if (data.TryGetValue("bots", out value)) ReadField(Items(value));
        if (data.TryGetValue("bpw", out value)) setupBotProfileWeights(Items(value).ConvertAll(Integer));
        prizeDoubledFromPerk = data.ContainsKey("x2");
        if (data.TryGetValue("tps", out value)) totalPlayerSpent = Amount(value);
        if (data.TryGetValue("tpps", out value)) totalPlayerPaidSpins = Whole(value);
    }

    List<List<string>> ScoresByBehavior()
    {
        var groups = new List<List<string>>();

        foreach (var bot in botList)
        {
            while (groups.Count <= (int)bot.behavior) groups.Add([]);
            groups[(int)bot.behavior].Add(StoredText.Whole(bot.score));
        }

        return groups;
    }

    void ReadField(List<object?> groups)
    {
        // Groups past the last known behaviour are ignored, but one unreadable score fails the
        // whole tournament.
        foreach (var (behavior, scores) in groups.Take(SimBot.BehaviorCount + 1).Index())
            foreach (var score in Items(scores))
                Enter(new(Amount(score), (SimBot.Behaviors)behavior));
        // The bots came in by behaviour, while getBotAtPlace takes the position in the list for
        // the rank.
        SortField();
    }
}
