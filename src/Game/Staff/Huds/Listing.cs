using System.Collections;
using System.Globalization;

namespace Brightwin;

/// <summary>Named values, one a line; a later value takes the place of one with its name. One that ends with a line break closes a group.</summary>
sealed class Listing : IEnumerable
{
    readonly OrderedDictionary<string, string?> values = [];

    public static string Lines(IEnumerable<string>? lines) => string.Concat(lines?.Select(line => line + "\n") ?? []);

    public static string YesOrNo(bool holds) => holds ? "yes" : "no";

    public void Add(string key, object? value) => values[key] = Convert.ToString(value, CultureInfo.InvariantCulture);

    public override string ToString() => Lines(values.Select(pair => $"{pair.Key}: {pair.Value}"));

    IEnumerator IEnumerable.GetEnumerator() => ToString().Split('\n').GetEnumerator();
}
