/*
 * Decides which fields of a client's record are accepted and stored, and which of two records
 * counts as further on. Check runs each sent field through the table and returns a new object with
 * the kept ones. Restored marks a record that was copied from another player, and IsAhead lets a
 * marked record lose, so the client's next flush can replace it. The mark is not in the table, so
 * Check drops it from whatever a client sends.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>What a player's record may hold: the form and size of each field, and which ones the server keeps.</summary>
static class PlayerFields
{
    /// <summary>
    /// In characters of the number's text, not its value.
    /// </summary>
    const int LongestAmount = 40;

    /// <summary>Stands in a record that another player's progress has replaced, until the client tells what it has.</summary>
    const string Unheard = "restored";

    /// <summary>
    /// Fields without Kept are checked but not stored, so a bad value in one still refuses the
    /// flush. A name that is missing here is ignored without an error.
    /// </summary>
    static readonly Dictionary<string, Field> all = new()
    {
        ["level"] = new(Whole(1), Kept: true),
        ["experience_bind"] = new(Amount(0), Kept: true),
        ["credits"] = new(Amount(0), Kept: true),
        ["no_ads"] = new(Whole(0), Kept: true),
        ["total_purchase"] = new(Amount(0), Kept: true),
        ["purchases"] = new(Whole(0), Kept: true),
        ["lifetime_plays"] = new(Whole(0), Kept: true),
        ["vip_points"] = new(Whole(0), Kept: true),
        ["free_item"] = new(Whole(0), Kept: true),
        ["vip_econ"] = new(Whole(0), Kept: true),
        ["adsspins"] = new(Whole(), Kept: true),
        ["starts"] = new(Texts, Kept: true),
        ["houseFavorLevel"] = new(Whole(), Kept: true),
        ["season_gift"] = new(Whole(), Kept: true),
        ["gdpr_consent"] = new(Flag, Kept: true),
        ["second_jackpot"] = new(Whole(), Kept: true),
        ["last_more_games"] = new(Text(64), Kept: true),
        ["last_vip_gift_collected"] = new(Text(64), Kept: true),
        ["vip_unlocked_machines"] = new(Texts, Kept: true),
        ["favorite_machines"] = new(Texts, Kept: true),
        ["keys"] = new(Whole(), Kept: true),
        ["hp_master_crowns"] = new(Amount(0), Kept: true),
        ["adventure_challenge"] = new(Whole(), Kept: true),
        ["release_event_name"] = new(Text(100), Kept: true),
        ["release_event_winnings"] = new(Amount(), Kept: true),
        ["release_event_reward_collected"] = new(Flag, Kept: true),
        ["release_event_last_rank"] = new(Whole(), Kept: true),
        ["level_gift"] = new(Whole()),
        ["bucket"] = new(Text(10)),
        ["google_ad_id"] = new(Text(100)),
        ["client_version"] = new(Text(50)),
        ["country"] = new(Text(50)),
        ["email"] = new(Text(254)),
        ["last_daily_credits"] = new(Text(64)),
        ["machine_scores"] = new(Text(200_000)),
        ["jackpot"] = new(Amount()),
        ["fb_access_token"] = new(Text(4000)),
        ["nrng_times"] = new(Whole()),
        ["vipinfo"] = new(Whole()),
        ["deviceId"] = new(Text(100)),
    };

    /// <summary>The fields that are kept, after all were checked. Fields the server doesn't know are left out.</summary>
    public static JsonObject Check(JsonObject sent)
    {
        // Holds only what was sent: the result replaces the whole stored record, so a kept field
        // that the client leaves out is gone afterwards.
        var kept = new JsonObject();
        foreach (var (name, value) in sent)
        {
            if (!all.TryGetValue(name, out var field)) continue;
            if (value is null || !field.IsValid(value)) throw new Refusal($"\"user\".\"{name}\" is not valid.");
            // Cloned because a JSON node can have only one parent, and this one still belongs to
            // the request.
            if (field.Kept) kept[name] = value.DeepClone();
        }
        if (!kept.ContainsKey("level") || !kept.ContainsKey("credits")) throw new Refusal("\"user\" needs \"level\" and \"credits\".");
        return kept;
    }

    /// <summary>The progress that a player restores. Its answer may get lost: then he plays on with his own, which counts.</summary>
    public static JsonObject Restored(JsonObject record)
    {
        // A copy, so that the mark doesn't get into the record of the player it came from.
        var restored = record.DeepClone().AsObject();
        restored[Unheard] = true;
        return restored;
    }

    /// <summary>True when the first record has played on further than the second, or as far and has bought more.</summary>
    public static bool IsAhead(JsonObject one, JsonObject other) => !one.ContainsKey(Unheard) && Progress(one).CompareTo(Progress(other)) > 0;

    /// <summary>
    /// Compared from left to right: level 13 with no experience beats level 12 with 900, and
    /// purchases decide only when both others are equal. Equal records give 0, so neither is ahead.
    /// </summary>
    static (decimal, decimal, decimal) Progress(JsonObject record) => (Number(record, "level"), Number(record, "experience_bind"), Number(record, "purchases"));

    /// <summary>
    /// Amounts may be stored as numbers or as text, and both are read alike: 1500 and "1500" are
    /// equal. A missing field counts as 0.
    /// </summary>
    static decimal Number(JsonObject record, string name) =>
        record[name] is { } value && decimal.TryParse(value.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Refuses 2.5, the text "2" and numbers beyond the range of an int.
    /// </summary>
    static Func<JsonNode, bool> Whole(int least = int.MinValue) =>
        value => value is JsonValue single && single.TryGetValue<int>(out var number) && number >= least;

    /// <summary>
    /// Takes a number or its text, exponents included, so "1.5E3" passes as 1500. What doesn't fit
    /// a decimal, such as 1E30, is refused although it is short enough.
    /// </summary>
    static Func<JsonNode, bool> Amount(decimal least = decimal.MinValue) => value =>
        value.GetValueKind() is JsonValueKind.Number or JsonValueKind.String
        && value.ToString() is { Length: <= LongestAmount } text
        && decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && number >= least;

    /// <summary>
    /// Empty text passes; only the length is limited.
    /// </summary>
    static Func<JsonNode, bool> Text(int longest) =>
        value => value is JsonValue single && single.TryGetValue<string>(out var text) && text.Length <= longest;

    static bool Flag(JsonNode value) => value.GetValueKind() is JsonValueKind.True or JsonValueKind.False;

    /// <summary>
    /// An empty list passes, a null among the items doesn't.
    /// </summary>
    static bool Texts(JsonNode value) => value is JsonArray { Count: <= 1000 } list && list.All(item => item is not null && Text(100)(item));

    sealed record Field(Func<JsonNode, bool> IsValid, bool Kept = false);
}
