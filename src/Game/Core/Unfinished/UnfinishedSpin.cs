using System.Globalization;

namespace Brightwin;

/// <summary>A spin that the player has paid for or was given, until it is paid out. It waits on its machine for his return.</summary>
/// <param name="Origin">What its result comes from; null = it hasn't been drawn yet, or will be drawn anew.</param>
public sealed record UnfinishedSpin(decimal Bet, int Lines, bool IsGiven, SpinOrigin? Origin = null)
{
    const string BetKey = "_betLevel", LinesKey = "_lineLevel", GivenKey = "_isGiven", OriginKey = "_drawnFrom";

    /// <param name="machine">See <see cref="SlotMachine.storedAs"/>.</param>
    public static bool Waits(string machine) => Prefs.GetString(machine + BetKey) != "";

    /// <summary>Null when none waits, or when its text is damaged.</summary>
    public static UnfinishedSpin? Read(string machine)
    {
        var (bet, lines) = (Prefs.GetString(machine + BetKey), Prefs.GetString(machine + LinesKey));
        if (bet == "" || lines == "") return null;
        if (StoredText.TryDecimal(bet, out var betLevel) && int.TryParse(lines, CultureInfo.InvariantCulture, out var lineLevel))
            return new(betLevel, lineLevel, Prefs.GetInt(machine + GivenKey) != 0, SpinOrigin.Read(Prefs.GetString(machine + OriginKey)));

        Log.Error($"The paid spin of {machine} can't be read: bet \"{bet}\", lines \"{lines}\".");
        return null;
    }

    /// <summary>
    /// Machines of one type once shared a place for it, and a result could be changed by playing it on another one. What still waits there has
    /// no result, and goes to the first that is entered.
    /// </summary>
    public static void TakeOver(string type, string machine)
    {
        if (type == machine || Waits(machine) || Prefs.HasKey(type + OriginKey) || !Prefs.HasKey(type + BetKey)) return;
        Read(type)?.Keep(machine);
        Prefs.DeleteKey(type + BetKey);
    }

    public void Keep(string machine) => Write(machine, StoredText.Of(Bet), Lines.ToString(CultureInfo.InvariantCulture), IsGiven, Origin);

    /// <summary>Adds what its result comes from as soon as it is drawn; null lets it be drawn anew.</summary>
    public static void KeepOrigin(string machine, SpinOrigin? origin) => Prefs.SetString(machine + OriginKey, origin is null ? "" : RecordJson.Write(origin));

    public static void Forget(string machine) => Write(machine, "", "");

    public static void ForgetAll()
    {
        foreach (var key in Prefs.Store.Keys.Where(key => key.EndsWith(BetKey, StringComparison.Ordinal) || key.EndsWith(OriginKey, StringComparison.Ordinal)).ToList()) Prefs.DeleteKey(key);
    }

    static void Write(string machine, string bet, string lines, bool isGiven = false, SpinOrigin? origin = null)
    {
        Prefs.SetString(machine + BetKey, bet);
        Prefs.SetString(machine + LinesKey, lines);
        Prefs.SetInt(machine + GivenKey, isGiven ? 1 : 0);
        KeepOrigin(machine, origin);
    }
}
