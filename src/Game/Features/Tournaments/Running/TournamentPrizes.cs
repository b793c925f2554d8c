namespace Brightwin;

/// <summary>
/// The tournaments whose prize is won and not yet paid. They are stored until it is: by the result window, by the lobby's
/// list after the game was closed, and at the latest with the next change of scene.
/// </summary>
public static class TournamentPrizes
{
    public const SaleType DoublingPerk = SaleType.TimedSale10_2xTournamentWinning;
    public const int PerkFactor = 2;
    public const string Source = "TournamentReward";

    const string Key = "SimTournamentUnpaid";

    static readonly PerGame<List<SimTournament>> finishedTourneys = new(() =>
        TournamentValues.Stored(Key, "unpaid tournaments", entry => new SimTournament(TournamentValues.Fields(entry)))
            .FindAll(one => one.getPlayerPayout() > 0));

    public static IReadOnlyList<SimTournament> Unpaid => finishedTourneys.Value;

    public static bool IsDoubledNow => Perks.IsOn(DoublingPerk);

    internal static bool IsDoublingNone(SaleType perk) => perk == DoublingPerk && SimTournamentManager.Instance is { HasNone: true };

    /// <summary>Pays a prize unless it has been paid.</summary>
    public static bool Pay(SimTournament tourney, decimal amount) => Wallet.PayOnce(amount, Source, () => clearFinishedTourney(tourney));

    /// <summary>Pays a prize that has waited; the perk counts as it stood at the end.</summary>
    public static bool Claim(SimTournament tourney)
    {
        if (!Pay(tourney, LatePayment(tourney))) return false;
        Log.Warn($"TournamentClaimPanel] {LatePayment(tourney)} prize claimed.");
        return true;
    }

    internal static void Keep(SimTournament tourney)
    {
        finishedTourneys.Value.Add(tourney);
        Store();
    }

    /// <summary>The player reads the double amount. He gets it also when the game closes over that, and its perk is one that began after the end.</summary>
    internal static void KeepDoubled(SimTournament tourney)
    {
        tourney.prizeDoubledFromPerk = true;
        Store();
    }

    internal static void Drop()
    {
        finishedTourneys.Value.Clear();
        Store();
    }

    internal static void PayAll()
    {
        foreach (var tourney in Unpaid.ToArray())
        {
            Claim(tourney);
            ToastNotificationManager.Tell(Localization.Format("tournament_prize_paid",
                Ordinal.GetOrdinalFormat(tourney.getPlayerPlace()),
                tourney.name,
                LatePayment(tourney).InFull()));
        }
    }

    static decimal LatePayment(SimTournament tourney) => tourney.getPlayerPayout() * (tourney.prizeDoubledFromPerk ? PerkFactor : 1);

    static bool clearFinishedTourney(SimTournament tourney)
    {
        if (!finishedTourneys.Value.Remove(tourney)) return false;
        TournamentForm.Current.TournamentWins++;
        Store();
        return true;
    }

    static void Store()
    {
        Prefs.SetString(Key, Json.Serialize(finishedTourneys.Value.ConvertAll(one => one.serialize())));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
