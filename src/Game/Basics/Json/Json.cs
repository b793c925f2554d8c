/*
 * Turns text into plain values and such values back into text, keeping nothing between calls. Each
 * read makes a Parser, which moves one position forward through its text: Next tells what comes,
 * TryReadValue picks the reader for it, and ReadObject and ReadArray go back to TryReadValue for
 * what they hold. An object or array that breaks off gives null rather than an exception. Writing
 * runs through Serializer.Write, which calls itself for members and items and appends everything
 * to one StringBuilder.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>
/// JSON to plain values and back: objects are string-keyed dictionaries, arrays lists, numbers integers,
/// 32-bit floats (with a full stop) or decimals. Amounts that must survive exactly travel as text.
/// </summary>
public static class Json
{
    /// <summary>The value of the text, or null when it holds none.</summary>
    public static object? Deserialize(string? json) => json is null ? null : new Parser(json, isExact: false).ReadDocument();

    /// <summary>The value of a text that holds amounts: its numbers are decimals in place of floats.</summary>
    public static object? DeserializeExactly(string json) => new Parser(json, isExact: true).ReadDocument();

    public static string Serialize(object? obj)
    {
        var text = new StringBuilder();
        Serializer.Write(text, obj);
        return text.ToString();
    }

    /// <summary>The plain text of a value, as the typed readers take it.</summary>
    public static string TextOf(object? value) => value switch
    {
        string text => text,
        float real => real.ToString("G7", CultureInfo.InvariantCulture),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    /// <summary>
    /// None stands both for the end of the text and for a word that JSON doesn't know; Null is a
    /// real value, so the two must stay apart.
    /// </summary>
    enum Token { None, BraceOpen, BraceClose, BracketOpen, BracketClose, Colon, Comma, String, Number, True, False, Null }

    sealed class Parser(string text, bool isExact)
    {
        // text from outside must not exhaust the stack
        const int DeepestNesting = 200;

        /// <summary>
        /// Index of the next unread character, moved on by every reader. It may end up past the
        /// text, so it is compared with &gt;= or &lt; before a character is read.
        /// </summary>
        int at;
        int depth;

        /// <summary>
        /// Reads the first value only and ignores what follows: "1 2" gives 1. The result of
        /// TryReadValue can be dropped because value is null when it fails.
        /// </summary>
        public object? ReadDocument()
        {
            TryReadValue(Next(), out var value);
            return value;
        }

        /// <summary>False when no value stands here; a broken object or array is a value, namely null.</summary>
        bool TryReadValue(Token token, out object? value)
        {
            // The word null and a token that starts no value both give null here; only the
            // returned flag tells the callers which it was.
            value = token switch
            {
                Token.BraceOpen => ReadNested(ReadObject),
                Token.BracketOpen => ReadNested(ReadArray),
                Token.String => ReadString(),
                Token.Number => ReadNumber(),
                Token.True => true,
                Token.False => false,
                _ => null,
            };
            return token is not (Token.None or Token.BraceClose or Token.BracketClose or Token.Colon or Token.Comma);
        }

        /// <summary>
        /// Counts the objects and arrays that are open. One opened inside 200 others moves to the
        /// end of the text, so each outer reader then meets None and gives null too: the whole
        /// document is null, not just its deepest part.
        /// </summary>
        object? ReadNested(Func<object?> read)
        {
            if (depth == DeepestNesting)
            {
                at = text.Length;
                return null;
            }
            depth++;
            var value = read();
            depth--;
            return value;
        }

        /// <summary>
        /// Starts behind the opening brace. Commas are skipped wherever a key may stand, so
        /// {"a":1,,"b":2,} reads like {"a":1,"b":2}. Of two equal keys the later value wins, and a
        /// text that ends before the closing brace gives null.
        /// </summary>
        Dictionary<string, object?>? ReadObject()
        {
            var members = new Dictionary<string, object?>();
            while (true)
            {
                var token = Next();
                if (token == Token.Comma) continue;
                if (token == Token.BraceClose) return members;
                if (token != Token.String) return null;
                var key = ReadString();
                if (Next() != Token.Colon || !TryReadValue(Next(), out var value)) return null;
                members[key] = value;
            }
        }

        List<object?>? ReadArray()
        {
            var values = new List<object?>();
            while (true)
            {
                var token = Next();
                if (token == Token.Comma) continue;
                if (token == Token.BracketClose) return values;
                // The token is already consumed, so it is handed on instead of calling Next again.
                // The word null passes as an item, while a stray colon or the end of the text
                // gives up the array.
                if (!TryReadValue(token, out var value)) return null;
                values.Add(value);
            }
        }

        string ReadString()
        {
            var start = at;
            var plain = text.AsSpan(start).IndexOfAny('"', '\\');
            // When a quote comes before any backslash, the string holds no escapes and is cut out
            // in one piece. Otherwise nothing has been consumed yet, and the loop below starts
            // from the same place.
            if (plain >= 0 && text[start + plain] == '"')
            {
                at = start + plain + 1;
                return text.Substring(start, plain);
            }

            var read = new StringBuilder();
            while (at < text.Length && text[at] != '"')
            {
                var character = text[at++];
                if (character != '\\') read.Append(character);
                else if (at < text.Length) ReadEscaped(read);
            }
            // Steps over the closing quote. Without one, what was read so far is still returned
            // and the position lies one past the end, which Next takes as the end.
            at++;
            return WellFormed(read.ToString());
        }

        /// <summary>Half a character, which only an escape can bring, would fail whoever writes the text on.</summary>
        static string WellFormed(string text) =>
            text.AsSpan().ContainsAnyInRange('\uD800', '\uDFFF') ? Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text)) : text;

        void ReadEscaped(StringBuilder read)
        {
            switch (text[at++])
            {
                case '"': read.Append('"'); break;
                case '\\': read.Append('\\'); break;
                case '/': read.Append('/'); break;
                case 'b': read.Append('\b'); break;
                case 'f': read.Append('\f'); break;
                case 'n': read.Append('\n'); break;
                case 'r': read.Append('\r'); break;
                case 't': read.Append('\t'); break;
                // A character beyond 16 bits comes as two such escapes, each adding its half;
                // WellFormed looks at them only once the whole string is there.
                case 'u' when at + 4 <= text.Length && ushort.TryParse(text.AsSpan(at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var unit):
                    read.Append((char)unit);
                    at += 4;
                    break;
            }
        }

        /// <summary>
        /// In the usual mode 1.5 becomes a float, in the exact one a decimal. Without a full stop
        /// both try int first, so 1e3 gives the int 1000, and 3000000000, too large for int, a
        /// decimal. A word that no type takes gives null, which still counts as a value.
        /// </summary>
        object? ReadNumber()
        {
            var word = ReadWord();
            var culture = CultureInfo.InvariantCulture;
            if (word.Contains('.') && !isExact) return float.TryParse(word, NumberStyles.Any, culture, out var real) ? real : null;
            if (int.TryParse(word, NumberStyles.Any, culture, out var whole)) return whole;
            return decimal.TryParse(word, NumberStyles.Any, culture, out var large) ? large : null;
        }

        /// <summary>
        /// Stops before the separator and leaves it for Next, so that in "12}" the brace still
        /// closes its object.
        /// </summary>
        ReadOnlySpan<char> ReadWord()
        {
            var rest = text.AsSpan(at);
            var length = rest.IndexOfAny(" \t\n\r{}[],:\"");
            var word = length < 0 ? rest : rest[..length];
            at += word.Length;
            return word;
        }

        /// <summary>Consumes punctuation, the opening quote and the three words; a number stays for its reader.</summary>
        Token Next()
        {
            while (at < text.Length && char.IsWhiteSpace(text[at])) at++;
            if (at >= text.Length) return Token.None;
            var token = text[at] switch
            {
                '{' => Token.BraceOpen,
                '}' => Token.BraceClose,
                '[' => Token.BracketOpen,
                ']' => Token.BracketClose,
                ':' => Token.Colon,
                ',' => Token.Comma,
                '"' => Token.String,
                '-' or (>= '0' and <= '9') => Token.Number,
                _ => Token.None,
            };
            // An unknown word is consumed as well, though it gives None.
            if (token == Token.None) return ReadWord() switch { "true" => Token.True, "false" => Token.False, "null" => Token.Null, _ => Token.None };
            if (token != Token.Number) at++;
            return token;
        }
    }

    static class Serializer
    {
        public static void Write(StringBuilder text, object? value)
        {
            switch (value)
            {
                case null: text.Append("null"); break;
                case string written: WriteString(text, written); break;
                case bool flag: text.Append(flag ? "true" : "false"); break;
                case IDictionary members: WriteObject(text, members); break;
                case IList values: WriteArray(text, values); break;
                // JSON has no form for NaN and the infinities, hence null. A whole float such as 3
                // is written without a full stop and so comes back as an int.
                case float real: text.Append(float.IsFinite(real) ? real.ToString("G7", CultureInfo.InvariantCulture) : "null"); break;
                case double real: text.Append(double.IsFinite(real) ? real.ToString("G15", CultureInfo.InvariantCulture) : "null"); break;
                // with zeros behind a full stop a whole amount would be read as a float, of seven digits
                case decimal amount when decimal.IsInteger(amount): text.Append(StoredText.Whole(amount)); break;
                case sbyte or byte or short or ushort or int or uint or long or ulong or decimal:
                    text.Append(CultureInfo.InvariantCulture, $"{value}");
                    break;
                // Other types, such as dates, become quoted text and are read back as strings.
                default: WriteString(text, TextOf(value)); break;
            }
        }

        static void WriteObject(StringBuilder text, IDictionary members)
        {
            // The opening brace is written as the first member's separator, so an empty object,
            // which never enters the loop, needs both braces at the end.
            var separator = '{';
            foreach (DictionaryEntry member in members)
            {
                text.Append(separator);
                WriteString(text, TextOf(member.Key));
                text.Append(':');
                Write(text, member.Value);
                separator = ',';
            }
            text.Append(members.Count == 0 ? "{}" : "}");
        }

        static void WriteArray(StringBuilder text, IList values)
        {
            text.Append('[');
            for (var i = 0; i < values.Count; i++)
            {
                if (i > 0) text.Append(',');
                Write(text, values[i]);
            }
            text.Append(']');
        }

        static void WriteString(StringBuilder text, string value)
        {
            text.Append('"');
            foreach (var character in value)
            {
                switch (character)
                {
                    case '"': text.Append("\\\""); break;
                    case '\\': text.Append("\\\\"); break;
                    case '\b': text.Append("\\b"); break;
                    case '\f': text.Append("\\f"); break;
                    case '\n': text.Append("\\n"); break;
                    case '\r': text.Append("\\r"); break;
                    case '\t': text.Append("\\t"); break;
                    // Quote and backslash lie within this range too, so their cases must stand
                    // above it.
                    case >= ' ' and <= '~': text.Append(character); break;
                    default: text.Append("\\u").Append(((int)character).ToString("x4")); break;
                }
            }
            text.Append('"');
        }
    }
}
