using System.Text.RegularExpressions;

namespace Brightwin.Engine;

/// <summary>Words that are covered with stars wherever they stand in a text.</summary>
/// <param name="words">"*" stands for any run of characters and "?" for one.</param>
public sealed class MaskedWords(IEnumerable<string> words)
{
    readonly Regex[] patterns = [.. words.Select(word => new Regex(ToRegexPattern(word), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant))];

    /// <summary>Whole words only.</summary>
    public static string ToRegexPattern(string wildcardSearch) =>
        $@"\b{Regex.Escape(wildcardSearch.TrimStart('*')).Replace(@"\*", ".*?").Replace(@"\?", ".")}\b";

    public string Mask(string text) => patterns.Aggregate(text, (masked, word) => word.Replace(masked, StarCensoredMatch));

    static string StarCensoredMatch(Match match) => new('*', match.Length);
}
