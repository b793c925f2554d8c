using System.Globalization;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>The remote configuration as one player gets it on one day.</summary>
sealed class PlayerKnobs : ServerFeature
{
    const int CompsLevel = 9;

    /// <summary>What the game only ever reads from its own copy.</summary>
    static readonly IReadOnlyList<string> builtInOnly = ["version", "rnggod"];

    protected internal override void AddToUserReply(ServerPlayer player, JsonObject reply)
    {
        var knobs = Server.Knobs.DeepClone().AsObject();
        foreach (var name in builtInOnly) knobs.Remove(name);

        // comps obey this switch rather than their lock
        if (knobs["gameplay"]?["comps"] is JsonObject comps) comps["en"] = player.Level >= CompsLevel;

        // the offer runs from the first of each month
        if (knobs["seasonal"]?["jackpotofferv2"]?["a"] is JsonObject offer)
            offer["start"] = Now.ToString("MM/01/yyyy", CultureInfo.InvariantCulture);
        reply["data"]!["knobs"] = knobs;
    }
}
