/*
 * Carries the pots between memory and three JSON texts in Prefs. LoadJackpots overwrites pots that
 * JackpotPots.Load has already seeded, so whatever is missing or unsound keeps its seeded figures;
 * the caller then applies the returned interval and refreshes the totals. StoreJackpots writes all
 * three texts again after a claim or an accepted server reply. AreSound sets the limits for stored
 * figures and for those that JackpotSync receives.
 */
using System.Globalization;
using static Brightwin.ProgressiveJackpot;

namespace Brightwin;

/// <summary>The pots in the settings store, as the server told them last: three JSON objects with ten members for each pot.</summary>
static class JackpotRecords
{
    const string MainKey = "prog_jackpot", RateKey = "inc_rate";

    /// <summary>Far above any real pot, and low enough that no growth overflows.</summary>
    const decimal MostValue = 1e22m, MostFactor = 1e11m;

    /// <summary>
    /// Prefixes need to be unique only within their record: "maj" and "gra" occur in two. The names
    /// index the list of pots, which must therefore keep the order of the enum.
    /// </summary>
    static readonly IReadOnlyList<(string Key, (string Prefix, Names Pot)[] Pots)> records =
    [
        (MainKey, [("std", Names.Standard), ("mega", Names.Mega), ("epic", Names.Epic)]),
        ("partner_cc_jackpots", [("maj", Names.CC_Major), ("gra", Names.CC_Grand)]),
        ("partner_dw_jackpots", [("m", Names.DW_Mini), ("min", Names.DW_Minor), ("maj", Names.DW_Major), ("gra", Names.DW_Grand)]),
    ];

    /// <summary>Puts what is stored into the pots and returns the stored interval. A pot that can't be read stays as it is.</summary>
    public static float LoadJackpots(IReadOnlyList<ProgressiveJackpot> pots)
    {
        var rate = JackpotPots.UsualRate;
        foreach (var (key, members) in records)
        {
            if (Prefs.GetString(key) is not { Length: > 0 } text) continue;
            var record = new JsonDictionary(Json.DeserializeExactly(text) as Dictionary<string, object?>);
            foreach (var (prefix, name) in members)
                if (!TryRead(record, prefix, pots[(int)name])) Log.Warn($"The jackpot {name} can't be read from \"{key}\" and begins anew.");
            if (key == MainKey) rate = record.getFloat(RateKey, rate);
        }
        return rate;
    }

    public static void StoreJackpots(JackpotPots pots)
    {
        foreach (var (key, members) in records)
        {
            var record = new Dictionary<string, object?>();
            foreach (var (prefix, name) in members) Write(record, prefix, pots.All[(int)name]);
            // Invariant culture keeps the decimal point the same whatever the player's locale.
            if (key == MainKey) record[RateKey] = pots.INC_RATE.ToString(CultureInfo.InvariantCulture);
            Prefs.SetString(key, Json.Serialize(record));
        }
    }

    /// <summary>Whether a pot can have these figures.</summary>
    public static bool AreSound(decimal value, JackpotFactors factors) =>
        value is >= 0 and <= MostValue && new[] { factors.Default, factors.IncMin, factors.IncMax, factors.Max }.All(factor => factor is >= 0 and <= MostFactor);

    static bool TryRead(JsonDictionary record, string prefix, ProgressiveJackpot pot)
    {
        // A missing member reads as -1, which AreSound rejects, so the pot is changed only when
        // all five figures are there.
        var value = Figure("value");
        var factors = new JackpotFactors(Figure("def"), Figure("incmin"), Figure("incmax"), Figure("max"));
        if (!AreSound(value, factors)) return false;

        (pot.BaseValue, pot.Factors) = (value, factors);
        // FbId and Time aren't stored, so after loading they are back at their defaults, "" and 0.
        pot.LastWin = new(Text("lw_name"), Text("lw_member_id"), record.getInt(prefix + "_lw_image"), record.getDecimal(prefix + "_lw_value"), Text("lw_machine"));
        return true;

        decimal Figure(string member) => record.getDecimal($"{prefix}_{member}", -1);
        string Text(string member) => record.getString($"{prefix}_{member}") ?? "";
    }

    static void Write(Dictionary<string, object?> record, string prefix, ProgressiveJackpot pot)
    {
        // Only the value is rounded, dropping the fraction of a credit grown so far; the factors
        // can be far below 1 and would round to 0.
        record[prefix + "_value"] = Figure(Math.Round(pot.BaseValue));
        record[prefix + "_def"] = Figure(pot.Factors.Default);
        record[prefix + "_incmin"] = Figure(pot.Factors.IncMin);
        record[prefix + "_incmax"] = Figure(pot.Factors.IncMax);
        record[prefix + "_max"] = Figure(pot.Factors.Max);
        record[prefix + "_lw_name"] = pot.LastWin.Name;
        record[prefix + "_lw_member_id"] = pot.LastWin.MemberId;
        record[prefix + "_lw_image"] = StoredText.Of(pot.LastWin.Image);
        record[prefix + "_lw_value"] = StoredText.Of(pot.LastWin.Value);
        record[prefix + "_lw_machine"] = pot.LastWin.Machine;

        // Mega and Epic figures go in as decimals, those of the other pots as text; TryRead gets
        // both through getDecimal.
        object Figure(decimal figure) => pot.Name is Names.Mega or Names.Epic ? figure : StoredText.Of(figure);
    }
}
