/*
 * Checks one statement about the game. The constructor splits the text once into path, sign and
 * wanted value; Failure reads the game afresh through GameValues each time, so one instance can be
 * asked in every frame. Numbers are compared as decimals, collections by their length, and other
 * values as text regardless of case.
 */
using System.Collections;
using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>A statement about the running game: "player.credits > 500", "player.credits == Economy.initialCredits", "scene == Gallery", or a path alone, which must lead to something.</summary>
sealed class Expectation
{
    // the longer signs first: ">" is a part of ">="
    static readonly string[] signs = ["==", "!=", ">=", "<=", ">", "<"];

    readonly string path, sign = "", wanted = "";

    public Expectation(string text)
    {
        path = text.Trim();
        // The spaces around a sign are part of the match; without one the whole text stays a path
        // and sign stays empty.
        if (signs.FirstOrDefault(s => text.Contains($" {s} ", StringComparison.Ordinal)) is not { } found) return;

        var at = text.IndexOf($" {found} ", StringComparison.Ordinal);
        sign = found;
        path = text[..at].Trim();
        // Skips the sign and its two spaces: in "player.level >= 20" the match is at 12, so the
        // value starts at 16.
        wanted = text[(at + sign.Length + 2)..].Trim().Trim('"').Replace("\\n", "\n", StringComparison.Ordinal);
    }

    /// <summary>What is found in place of what is expected, or null when all is as it should be.</summary>
    public string? Failure()
    {
        var found = GameValues.Get(path);
        // Null, false, the int 0 and empty text count as nothing; an empty list counts as
        // something.
        if (sign == "") return found is null or false or 0 or "" ? $"{path} is {Show(found)}" : null;
        return Holds(found) ? null : $"expected {path} {sign} {wanted}, but it is {Show(found)}";
    }

    bool Holds(object? found)
    {
        if (Number(found) is { } number)
        {
            return Holds(number.CompareTo(Limit()));
        }
        // Text has no order: 0 stands for equal and 1 for different, which only these two signs
        // can judge.
        return sign is "==" or "!="
            ? Holds(string.Equals(Show(found), wanted, StringComparison.OrdinalIgnoreCase) ? 0 : 1)
            : throw new ArgumentException($"{path} is {Show(found)}, which is neither more nor less than anything.");
    }

    decimal Limit()
    {
        // A written number wins; otherwise the right side is a path, read at the same moment as
        // the left.
        if (decimal.TryParse(wanted, NumberStyles.Float, CultureInfo.InvariantCulture, out var written)) return written;
        return Number(GameValues.Get(wanted)) ?? throw new ArgumentException($"{path} is a number, but \"{wanted}\" is none.");
    }

    bool Holds(int order) => sign switch
    {
        "==" => order == 0,
        "!=" => order != 0,
        ">=" => order >= 0,
        "<=" => order <= 0,
        ">" => order > 0,
        _ => order < 0,
    };

    /// <summary>
    /// Null means "compare as text". A float is rounded to about seven digits on its way to
    /// decimal, so 0.1f equals a written 0.1.
    /// </summary>
    static decimal? Number(object? value) => value switch
    {
        ICollection all => all.Count,
        float or double or decimal or int or long or uint or ulong or short or byte => Convert.ToDecimal(value, CultureInfo.InvariantCulture),
        _ => null,
    };

    static string Show(object? value) => value switch
    {
        null => "null",
        SceneObject place => place.Name,
        ICollection all => $"{all.Count} long",
        IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };
}
