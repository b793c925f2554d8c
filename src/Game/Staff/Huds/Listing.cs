using System.Collections;
using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>Named values, one a line. A value that ends with a line break closes a group.</summary>
sealed class Listing : IEnumerable
{
    readonly StringBuilder text = new();

    public static string Lines(IEnumerable<string>? lines) => string.Concat(lines?.Select(line => line + "\n") ?? []);

    public static string YesOrNo(bool holds) => holds ? "yes" : "no";

    public void Add(string key, object? value) => text.Append(CultureInfo.InvariantCulture, $"{key}: {value}\n");

    public override string ToString() => text.ToString();

    IEnumerator IEnumerable.GetEnumerator() => ToString().Split('\n').GetEnumerator();
}
