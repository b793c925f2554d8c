/*
 * Walks a value recursively and gathers its text in one StringBuilder. Write chooses by runtime
 * type: null, maps and lists return early, and other values fall through to one shared step.
 * WriteNested lays out both kinds of collection and calls back into Write one level deeper.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>Indented JSON of plain values, for logs and debug pages.</summary>
public static class PrettyPrint
{
    public static string printJSON(object? obj, bool types = false, bool singleLineOutput = false)
    {
        var text = new StringBuilder();
        // Only the separator differs for a single line; the tabs of each level still follow the
        // space.
        Write(text, obj, 0, types, singleLineOutput ? ' ' : '\n');
        return text.ToString();
    }

    static void Write(StringBuilder text, object? value, int level, bool types, char separator)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                return;
            case IDictionary members:
                WriteNested('{', '}', members.Keys.Cast<object>(), key =>
                {
                    // Keys never show their type, even when the values do.
                    Write(text, key, level + 1, false, separator);
                    text.Append(" : ");
                    Write(text, members[key], level + 1, types, separator);
                });
                return;
            case IList values:
                WriteNested('[', ']', values.Cast<object?>(), item => Write(text, item, level + 1, types, separator));
                return;
        }

        text.Append(value switch
        {
            string written => $"\"{written}\"",
            char character => $"'{character}'",
            // it would only tell the name of its class
            _ when value.ToString() == value.GetType().ToString() => RecordJson.Write(value),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture),
        });
        // Null and collections have returned by now, so an int 5 becomes 5 (Int32), but a list
        // gets no suffix.
        if (types) text.Append($" ({value.GetType().Name})");

        void WriteNested<T>(char open, char close, IEnumerable<T> items, Action<T> write)
        {
            text.Append(open);
            var first = true;
            foreach (var item in items)
            {
                if (!first) text.Append(',');
                first = false;
                text.Append(separator).Append('\t', level + 1);
                write(item);
            }
            // One tab fewer than the items; an empty list at level 0 is just both brackets around
            // the separator.
            text.Append(separator).Append('\t', level).Append(close);
        }
    }
}
