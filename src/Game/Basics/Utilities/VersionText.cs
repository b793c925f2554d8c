using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Puts versions of the game in order, which may stand among words.</summary>
public static partial class VersionText
{
    /// <summary>Below 0 when the first text names the older version. What is missing counts as 0.</summary>
    public static int Compare(string version, string other)
    {
        var (a, b) = (PartsOf(version), PartsOf(other));
        for (var i = 0; i < Math.Max(a.Length, b.Length); i++)
            if (a.ElementAtOrDefault(i).CompareTo(b.ElementAtOrDefault(i)) is not 0 and var order) return order;
        return 0;
    }

    static long[] PartsOf(string text) => VersionPattern().Match(text) is { Success: true } found
        ? Array.ConvertAll(found.Value.Split('.'), part => long.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : long.MaxValue)
        : [];

    [GeneratedRegex(@"[0-9]+(\.[0-9]+)*", RegexOptions.CultureInvariant)]
    private static partial Regex VersionPattern();
}
