/*
 * Keeps the time of the last count in Prefs under a prefixed name; Reset records a new count, and
 * IsTracked compares the time with the present.
 */
namespace Brightwin;

/// <summary>Remembers when something that counts once a day was last counted.</summary>
public sealed class DailyEventComponent
{
    readonly string name;
    DateTime updatedAt;

    public DailyEventComponent(string name)
    {
        this.name = "daily_event_component_" + name;
        // With nothing stored the period starts now, so IsTracked is true right after the first
        // construction.
        if (Prefs.GetString(this.name) == "") Reset();
        else Load();
    }

    /// <summary>True for 24 hours after it was counted.</summary>
    public bool IsTracked => updatedAt != default && (DateTimeCheat.UtcNow - updatedAt).TotalDays < 1;

    public void Reset()
    {
        updatedAt = DateTimeCheat.UtcNow;
        Prefs.SetString(name, Json.Serialize(new Dictionary<string, object?> { ["name"] = name, ["updatedAt"] = StoredText.Of(updatedAt) }));
    }

    void Load()
    {
        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(name)) as Dictionary<string, object?>);
        // A time ahead of the clock, as after it was set back, is replaced by now; else IsTracked
        // would hold until a day past that time.
        if (StoredText.TryDate(stored.getString("updatedAt"), out updatedAt) && updatedAt > DateTimeCheat.UtcNow) Reset();
    }
}
