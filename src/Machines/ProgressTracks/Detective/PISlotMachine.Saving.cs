using System.Globalization;

namespace Brightwin.Machines;

/// <summary>The case as one stored text.</summary>
public sealed partial class PISlotMachine
{
    /// <summary>What three innocents and the guilty one can add, each with all his multipliers first.</summary>
    const int MostMultiplier = 3 * (1 + 1 + 2 + 3) + (1 + 1 + 2 + 2 + 3);

    [Stored("pi_{machine}")]
    string savedCase = "";

    string lastprinted = "";

    public string getJson()
    {
        var record = new Dictionary<string, object?> { ["case"] = caseNumber, ["item"] = missingItem, ["loc"] = missingLocation };
        for (var i = 0; i < suspectList.Length; i++) record[$"sus{i + 1}"] = suspectList[i].toJson();
        record["mult"] = StoredText.Of(caseClosedMult);
        (record["rounds"], record["weighed"]) = (rounds, StoredText.Of(betsOfRounds));
        return Json.Serialize(record);
    }

    protected override void BeforeStateSaved()
    {
        savedCase = getJson();
        PrintMachine();
    }

    protected override void OnStateLoaded()
    {
        (inCaseClosedBonus, suspectOfRound) = (false, -1);
        if (savedCase == "") return;
        try
        {
            loadJson(savedCase);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.Warn($"The stored case can't be read, and a new one begins: {e.Message}");
        }

        // the program was killed during the bonus; nothing else would ever end this case
        if (guilty.revealed) generateCase();
    }

    /// <summary>Takes all of the text or, with an exception, nothing.</summary>
    void loadJson(string text)
    {
        var record = new CaseRecord(text);
        var number = int.Parse(record["case"], CultureInfo.InvariantCulture);
        var multiplier = decimal.Parse(record["mult"], CultureInfo.InvariantCulture);
        var (item, place) = (record["item"], record["loc"]);
        // cases of earlier versions go by the bets of the rounds that are still to come
        var (played, bets) = record.Has("weighed") ? (uint.Parse(record["rounds"], CultureInfo.InvariantCulture), decimal.Parse(record["weighed"], CultureInfo.InvariantCulture)) : (0, 0);
        if (!items.Contains(item)) throw new FormatException($"Nobody steals \"{item}\".");
        if (multiplier is < 0 or > MostMultiplier || played > Bounds.MostPieces || bets is < 0 or > Bounds.MostCredits)
            throw new FormatException($"No case comes to {multiplier}X in {played} rounds at {bets}.");
        Suspect[] suspects = [.. suspectList.Select((_, i) => Suspect.fromJson(record[$"sus{i + 1}"]))];

        guilty = suspects.LastOrDefault(suspect => suspect.guilty) ?? suspects[Array.IndexOf(suspectList, guilty)];
        (caseNumber, missingItem, missingLocation, suspectList, caseClosedMult) = (number, item, place, suspects, multiplier);
        (rounds, betsOfRounds) = ((int)played, bets);
    }

    void PrintMachine()
    {
        if (savedCase == lastprinted) return;
        lastprinted = savedCase;
        Log.Info(PrettyPrint.printJSON(Json.Deserialize(savedCase)));
    }
}

/// <summary>A stored case or suspect, which must have every value that it is asked for.</summary>
sealed class CaseRecord(string text)
{
    readonly Dictionary<string, object?> values = Json.Deserialize(text) as Dictionary<string, object?> ?? throw new FormatException($"\"{text}\" is no record.");

    public bool Has(string key) => values.ContainsKey(key);

    public string this[string key] => values.GetValueOrDefault(key) is { } value ? Json.TextOf(value) : throw new FormatException($"\"{key}\" is missing.");
}
