/*
 * Keeps the tallies that DoubleUpState.draw raises with each card, before it saves the player's
 * state. The bet and win totals also steer the game, since draw compares their ratio with its
 * limits; the choice and result tallies are only reported, through AddFacts.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the player has bet and won in the card gamble.</summary>
public sealed class DoubleUpCounts : StoredRecord<DoubleUpCounts>
{
    /// <summary>
    /// Counts bets, not credits. The draw raises it before taking the ratio: after one win in one
    /// bet, the second sees 1 / 2 = 0.5, above 0.45, so a winning card is drawn again. These four
    /// must stay fields, because draw takes them by ref.
    /// </summary>
    [Stored("pp_doubleup_2x_total")] public decimal DoubleUp2XTotal;
    [Stored("pp_doubleup_4x_total")] public decimal DoubleUp4XTotal;
    [Stored("pp_doubleup_2x_wins")] public decimal DoubleUp2XWins;
    [Stored("pp_doubleup_4x_wins")] public decimal DoubleUp4XWins;

    // how often he chose each colour or suit, and how often each came up
    [Stored("timesBlack")] public int timesBlack;
    [Stored("timesRed")] public int timesRed;
    [Stored("timesClub")] public int timesClub;
    [Stored("timesSpade")] public int timesSpade;
    [Stored("timesHeart")] public int timesHeart;
    [Stored("timesDiamond")] public int timesDiamond;
    /// <summary>
    /// Each card counts twice, by colour and by suit, whereas a choice counts once: betting on
    /// black leaves timesClub and timesSpade alone.
    /// </summary>
    [Stored("resultsBlack")] public int resultsBlack;
    [Stored("resultsRed")] public int resultsRed;
    [Stored("resultsClub")] public int resultsClub;
    [Stored("resultsSpade")] public int resultsSpade;
    [Stored("resultsHeart")] public int resultsHeart;
    [Stored("resultsDiamond")] public int resultsDiamond;

    /// <summary>
    /// Setting by key replaces an entry that already has the same name.
    /// </summary>
    internal static void AddFacts(Player player, Facts facts)
    {
        var counts = Current;
        facts["Times Picked Black"] = counts.timesBlack;
        facts["Times Picked Red"] = counts.timesRed;
        facts["Times Picked Club"] = counts.timesClub;
        facts["Times Picked Spade"] = counts.timesSpade;
        facts["Times Picked Heart"] = counts.timesHeart;
        facts["Times Picked Diamond"] = counts.timesDiamond;
        facts["Results Black"] = counts.resultsBlack;
        facts["Results Red"] = counts.resultsRed;
        facts["Results Club"] = counts.resultsClub;
        facts["Results Spade"] = counts.resultsSpade;
        facts["Results Heart"] = counts.resultsHeart;
        facts["Results Diamond"] = counts.resultsDiamond;
    }
}
