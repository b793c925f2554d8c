/*
 * Passes the remote configuration on from the StorageManager and keeps the tournament definitions,
 * the tournament history and the list of unlocked locations not yet seen. The constructor reads
 * all three into memory, and callers then work with the public lists. The methods that change the
 * unseen locations write them to the settings at once, whereas the history goes to its file
 * through SaveTournaments. Buying a location is separate from that list: it goes through the
 * Wallet and adds to the player's own properties.
 */
namespace Brightwin;

/// <summary>A short way to the remote configuration, and the keeper of the player's tournaments.</summary>
public sealed class VexoDataHandler
{
    const string tournamentPath = "tournament_history", locationsKey = "player_newlyUnlockedLocations";
    const decimal LocationPrice = 2_500;
    /// <summary>
    /// Limits what is written and what is read back, not the list in memory: of 25 entries the file
    /// gets the 6th to the 25th.
    /// </summary>
    const int LongestHistory = 20;

    readonly StorageManager manager;
    readonly DataStoring files = new();

    public VexoDataHandler(StorageManager manager)
    {
        this.manager = manager;
        newlyUnlockedLocations = [.. (Json.Deserialize(Prefs.GetString(locationsKey)) as List<object?> ?? []).Select(Json.TextOf)];
        LoadHistory();
        ParseTournamentsDefinition();
    }

    /// <summary>Each with "name", "fee", "icon", "order" and "exp".</summary>
    public List<Dictionary<string, object?>> tournaments { get; } = [];

    /// <summary>Tournaments played, oldest first, each with "name", "date", "rank", "exp" and "payout".</summary>
    public List<Dictionary<string, object?>> tournamentHistory { get; private set; } = [];

    /// <summary>Locations that the player has not seen since they were unlocked.</summary>
    public List<string> newlyUnlockedLocations { get; }

    public KnobsModel? getKnobs() => manager.getKnobs();

    /// <summary>What the player owns, in a word.</summary>
    public string getPlayerVirtualCurrencies() =>
        "C=" + StoredText.Of(App.Player.credits) + (GameVariant.Current.hasKeys ? $" K= {App.Player.Properties.keys}" : "");

    public void AddNewlyUnlockedLocations(string location)
    {
        // A location already in the list is not added twice, but the list is stored either way.
        if (!newlyUnlockedLocations.Contains(location)) newlyUnlockedLocations.Add(location);
        StoreLocations();
    }

    public void RemoveNewlyUnlockedLocation(string location)
    {
        newlyUnlockedLocations.Remove(location);
        StoreLocations();
    }

    public void ClearNewlyUnlockedLocations()
    {
        newlyUnlockedLocations.Clear();
        StoreLocations();
    }

    public bool isLocationPurchased(string id) => App.Player.Properties.locations.Contains(id);

    /// <summary>Sells a location; true when the player has it now.</summary>
    public bool PurchaseLocation(string locationId)
    {
        if (locationId == "") return false;
        // A location already owned answers true without a second charge. Otherwise the callback
        // handed to the Wallet adds it, so payment and ownership stay in one step.
        return isLocationPurchased(locationId) || Wallet.Spend(LocationPrice, "Location", () => App.Player.Properties.locations.Add(locationId));
    }

    void StoreLocations()
    {
        Prefs.SetString(locationsKey, Json.Serialize(newlyUnlockedLocations));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Stores the latest tournaments after one has ended.</summary>
    public void SaveTournaments()
    {
        Prefs.SetInt("player_tournament_played", 2);
        PrefsSerializationManager.SavePlayerPrefs();
        // Changes the first definition in memory only. Removing an absent key does nothing, so
        // this may run after each tournament.
        if (tournaments.Count > 0) tournaments[0].Remove("free");
        // Writes the history as it stands, so the tournament that has ended must be in the list
        // before this method is called.
        WriteHistory();
    }

    void WriteHistory() => files.SaveData(new() { ["tournaments"] = tournamentHistory.TakeLast(LongestHistory).ToList() }, tournamentPath);

    void LoadHistory()
    {
        // Without a file the history is still empty here, and an empty one is written.
        if (!files.HasData(tournamentPath))
        {
            WriteHistory();
            return;
        }
        // Unreadable entries drop out before the latest 20 are taken, so they use up no place.
        tournamentHistory = ListIn(files.LoadData(tournamentPath)).Select(ReadEntry).OfType<Dictionary<string, object?>>().TakeLast(LongestHistory).ToList();
    }

    /// <summary>Null for an entry without a readable payout: the others still count.</summary>
    static Dictionary<string, object?>? ReadEntry(Dictionary<string, object?> stored)
    {
        var read = new JsonDictionary(stored);
        if (!StoredText.TryDecimal(read.getString("payout"), out var payout))
        {
            Log.Error("Error parsing tournaments, but app is fine");
            return null;
        }
        // The result is ignored on purpose of the rule above: only the payout decides whether an
        // entry counts, and one with an unreadable date stays.
        StoredText.TryDate(read.getString("date"), out var date);
        return new() { ["name"] = read.getString("name"), ["date"] = date, ["rank"] = read.getInt("rank"), ["exp"] = read.getInt("exp"), ["payout"] = (double)payout };
    }

    void ParseTournamentsDefinition()
    {
        if (manager.LoadBuiltIn("tournaments") is not { } built)
        {
            Log.Error("could not parse tournaments definition " + manager.PathOf("tournaments"));
            return;
        }
        foreach (var definition in ListIn(built))
        {
            var read = new JsonDictionary(definition);
            // The order counts from 1 in the sequence of the file. An experience stated in the
            // definition wins, even 0; otherwise it is worked out from the rank and capped before
            // the cast, as a larger number would not fit an int.
            tournaments.Add(new()
            {
                ["name"] = read.getString("name"),
                ["fee"] = read.getString("fee"),
                ["icon"] = read.getString("icon"),
                ["order"] = tournaments.Count + 1,
                ["exp"] = read.Contains("exp") ? read.getInt("exp") : (int)Math.Min(SpinTournament.getTournamentExp(read.getInt("rank")), int.MaxValue),
            });
        }
    }

    /// <summary>
    /// A missing file, a missing key or a value that is no list gives an empty sequence, and
    /// entries that are no dictionaries are skipped.
    /// </summary>
    static IEnumerable<Dictionary<string, object?>> ListIn(Dictionary<string, object?>? file) =>
        (file?.GetValueOrDefault("tournaments") as List<object?> ?? []).OfType<Dictionary<string, object?>>();
}
