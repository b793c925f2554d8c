using System.Globalization;

namespace Brightwin;

/// <summary>Remembers over many sessions which bets the player uses and names the most used one; recent sessions weigh more.</summary>
public static class CurrencyMode
{
    const string prefkey = "Mode_CreditBetSessions";

    /// <summary>Weight of a session by its age, the running one first. All older sessions are summed up in the last place.</summary>
    static readonly IReadOnlyList<int> mults = [5, 5, 5, 4, 4, 4, 3, 3, 2, 2, 0];

    /// <summary>Spins by bet for each session; null until the first use in this run.</summary>
    static readonly PerGame<List<OrderedDictionary<string, int>>?> creditBetSessions = new((List<OrderedDictionary<string, int>>?)null);

    static List<OrderedDictionary<string, int>> Sessions => creditBetSessions.Value ??= Load();

    /// <summary>Counts one spin at a bet.</summary>
    public static void makeCreditBet(decimal amount) => Add(Sessions[0], decimal.Truncate(amount).ToString("0", CultureInfo.InvariantCulture), 1);

    /// <summary>The most used bet; of equal ones the one met first. 0.1 before any spin.</summary>
    public static decimal getCreditBetMode()
    {
        var weighted = new OrderedDictionary<string, int>();
        for (var i = 0; i < Sessions.Count; i++)
            foreach (var (bet, count) in Sessions[i]) Add(weighted, bet, count * mults[i]);

        var (mode, most) = (0.1m, 0);
        foreach (var (bet, weight) in weighted)
        {
            if (weight <= most || !StoredText.TryDecimal(bet, out var value)) continue;
            (mode, most) = (value, weight);
        }
        return mode;
    }

    /// <summary>Writes the sessions; the caller asks for the save.</summary>
    public static void storeData()
    {
        if (creditBetSessions.Value is { } sessions) Prefs.SetString(prefkey, Json.Serialize(sessions));
    }

    public static void resetData()
    {
        Prefs.DeleteKey(prefkey);
        creditBetSessions.Value = [[]];
    }

    static List<OrderedDictionary<string, int>> Load()
    {
        var sessions = new List<OrderedDictionary<string, int>> { new() };
        if (Json.Deserialize(Prefs.GetString(prefkey)) is not List<object?> stored) return sessions;

        foreach (var session in stored.OfType<Dictionary<string, object?>>())
        {
            var counts = session.Where(one => one.Value is int).ToList();
            if (counts.Count == 0) continue;
            if (sessions.Count < mults.Count) sessions.Add([]);
            foreach (var (bet, count) in counts) Add(sessions[^1], bet, (int)count!);
        }
        return sessions;
    }

    static void Add(OrderedDictionary<string, int> tally, string bet, int count) => tally[bet] = tally.GetValueOrDefault(bet) + count;
}
