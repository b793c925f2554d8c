/*
 * Keeps one suspect's state from the drawing of a case to his reveal. The machine calls init on
 * all four and then setGuilt(true) on one; winning symbols go through needEvidence and
 * gotEvidence, and once hasAllEvidence holds, Reveal turns the prepared results into a multiplier.
 * toJson and fromJson carry all of this between visits, and fromJson throws rather than return a
 * suspect who could not be played.
 */
namespace Brightwin.Machines;

/// <summary>One of a case's four: what has been found against him, and what his reveal will turn up.</summary>
public sealed class Suspect
{
    public const int Pieces = 6;

    static readonly IReadOnlyList<string> clues = ["05", "06", "07", "08", "09", "10"];
    /// <summary>
    /// MostMultiplier depends on both lists: with all multipliers first, an innocent adds 7 and the
    /// guilty one 9, so a case comes to at most 3 * 7 + 9 = 30. loadJson refuses more.
    /// </summary>
    static readonly IReadOnlyList<string> guiltyResultsArray = ["item", "1x", "1x", "2x", "2x", "3x"];
    static readonly IReadOnlyList<string> innocentResultsArray = ["innocent", "innocent", "1x", "1x", "2x", "3x"];

    public string name { get; private set; } = "";

    public bool guilty { get; private set; }

    public bool revealed { get; private set; }

    /// <summary>The symbols that must win in his rounds, and which of them have.</summary>
    public string[] evidence { get; } = new string[Pieces];

    public bool[] evidenceGot { get; } = new bool[Pieces];

    /// <summary>They are turned up in this order, until one has no multiplier.</summary>
    public string[] revealGameResults { get; } = new string[Pieces];

    public static int ResultMult(string result) => result switch
    {
        "1x" => 1,
        "2x" => 2,
        "3x" => 3,
        "item" or "innocent" => 0,
        _ => throw new FormatException($"\"{result}\" is no result of a reveal."),
    };

    public void init(string newName)
    {
        (name, revealed) = (newName, false);
        Array.Clear(evidenceGot);
        for (var i = 0; i < Pieces; i++) evidence[i] = clues[i];
        setGuilt(false);
    }

    /// <summary>
    /// Each call also shuffles the results anew, so it belongs before the reveal, as in
    /// generateCase.
    /// </summary>
    public void setGuilt(bool isGuilty)
    {
        guilty = isGuilty;
        var results = guilty ? guiltyResultsArray : innocentResultsArray;
        for (var i = 0; i < Pieces; i++)
        {
            // The entry at a random place up to i moves to i, and the new result takes its place.
            // Leftovers of an earlier case are overwritten on the way, so the array needs no
            // clearing.
            var place = RandomSet.singleInRange(0, i);
            revealGameResults[i] = revealGameResults[place];
            revealGameResults[place] = results[i];
        }
    }

    public bool needEvidence(string symbol) => Array.IndexOf(evidence, symbol) is var piece and >= 0 && !evidenceGot[piece];

    public void gotEvidence(string symbol)
    {
        if (Array.IndexOf(evidence, symbol) is var piece and >= 0) evidenceGot[piece] = true;
    }

    public bool hasAllEvidence() => !evidenceGot.AsSpan().Contains(false);

    /// <summary>Reveals him; returns what that adds to the case's multiplier.</summary>
    public int Reveal()
    {
        revealed = true;
        var sum = 0;
        // "2x", "1x", "item" adds 3 whatever follows; "innocent" in front adds 0. A second call
        // would return the same sum, so SetFinalPayout asks only for a suspect not yet revealed.
        for (var i = 0; i < Pieces && ResultMult(revealGameResults[i]) is var gain and > 0; i++) sum += gain;
        return sum;
    }

    public string toJson()
    {
        var record = new Dictionary<string, object?> { ["n"] = name, ["g"] = guilty.ToString() };
        for (var i = 0; i < Pieces; i++) record[$"e{i + 1}"] = evidence[i];
        for (var i = 0; i < Pieces; i++) record[$"eg{i + 1}"] = evidenceGot[i].ToString();
        record["r"] = revealed.ToString();
        for (var i = 0; i < Pieces; i++) record[$"rr{i + 1}"] = revealGameResults[i];
        return Json.Serialize(record);
    }

    /// <exception cref="FormatException">The text is no whole suspect.</exception>
    public static Suspect fromJson(string text)
    {
        var record = new CaseRecord(text);
        var suspect = new Suspect { name = record["n"], guilty = bool.Parse(record["g"]), revealed = bool.Parse(record["r"]) };
        for (var i = 0; i < Pieces; i++)
        {
            suspect.evidence[i] = record[$"e{i + 1}"];
            suspect.evidenceGot[i] = bool.Parse(record[$"eg{i + 1}"]);
            suspect.revealGameResults[i] = record[$"rr{i + 1}"];
            // Called only for its exception, so that an unknown result fails on loading and not in
            // the middle of a payout.
            ResultMult(suspect.revealGameResults[i]);
        }
        // Any order will do, but with six places for six clues this also rules out duplicates.
        if (clues.Except(suspect.evidence).Any()) throw new FormatException($"The evidence against {suspect.name} could never be found.");
        return suspect;
    }
}
