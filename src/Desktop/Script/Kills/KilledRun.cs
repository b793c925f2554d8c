using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>What the <see cref="Journal"/> of a killed run says that the next start must find.</summary>
sealed class KilledRun(string[] lines)
{
    /// <summary>So many of its last payments could come again for a mark that missed the disk.</summary>
    const int RecentPayments = 5;

    const string Began = "began ";

    /// <summary>The line that tells of the state that was loaded.</summary>
    int kept;

    /// <summary>The machine and the board of the last spin, if all its reels stood.</summary>
    public (string Machine, string Board)? StandingBoard =>
        lines.LastOrDefault(line => line.StartsWith("spins ", StringComparison.Ordinal) || line.StartsWith("stands ", StringComparison.Ordinal))?.Split(' ', 3) is ["stands", var machine, var board]
            ? (machine, board)
            : null;

    /// <summary>The player must have what was shown last, or what a later save has held; all of one, and no mixture.</summary>
    public string? Compare(Holdings loaded)
    {
        var shown = Array.FindLastIndex(lines, line => line.StartsWith("shown ", StringComparison.Ordinal));
        if (shown < 0) return null;
        kept = Array.FindIndex(lines, shown, line => line == $"shown {loaded}" || line == $"saving {loaded}");
        return kept >= 0 ? null : $"the game has loaded {loaded}, but had {lines[shown]}";
    }

    /// <summary>The purchases of the player once all that were sold are granted; an order may have been written and not yet told.</summary>
    public int? PurchasesDue(IEnumerable<string> openTokens)
    {
        // what the start before that had delivered is in its number
        var since = lines.SkipWhile(static line => !line.StartsWith(Began, StringComparison.Ordinal)).ToList();
        return since.Count == 0 ? null
            : int.Parse(since[0][Began.Length..], CultureInfo.InvariantCulture) + After("sold ", since).Union(openTokens).Count();
    }

    /// <summary>Whether the loaded balance holds such a payment already, and no later one like it has missed the disk.</summary>
    public bool HasPaid(string payment) =>
        After("pays ", lines.Take(kept)).TakeLast(RecentPayments).Contains(payment) && !After("pays ", lines.Skip(kept)).Contains(payment);

    static IEnumerable<string> After(string word, IEnumerable<string> told) =>
        told.Where(line => line.StartsWith(word, StringComparison.Ordinal)).Select(line => line[word.Length..]);
}
