using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The remote configuration as one player gets it on one day.</summary>
static class PlayerKnobs
{
    const int CompsLevel = 9;

    /// <summary>What the game only ever reads from its own copy.</summary>
    static readonly IReadOnlyList<string> builtInOnly = ["version", "rnggod"];

    /// <param name="record">The player's record; a new player has none yet.</param>
    public static JsonObject For(JsonObject configured, JsonObject? record, DateTime now)
    {
        var knobs = configured.DeepClone().AsObject();
        foreach (var name in builtInOnly) knobs.Remove(name);

        // comps obey this switch rather than their lock
        if (knobs["gameplay"]?["comps"] is JsonObject comps) comps["en"] = LevelOf(record) >= CompsLevel;

        // the offer runs from the first of each month
        if (knobs["seasonal"]?["jackpotofferv2"]?["a"] is JsonObject offer)
            offer["start"] = now.ToString("MM/01/yyyy", CultureInfo.InvariantCulture);
        return knobs;
    }

    static int LevelOf(JsonObject? record) => int.TryParse(record?["level"]?.ToString(), CultureInfo.InvariantCulture, out var level) ? level : 1;
}
