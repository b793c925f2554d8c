using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>The glyphs of the icon typeface by their names, such as "trophy" or "volume-high".</summary>
static class IconShapes
{
    static readonly Lazy<IReadOnlyDictionary<string, ushort>> glyphs = new(ReadNames);

    public static bool Has(string name) => glyphs.Value.ContainsKey(name);

    /// <summary>The glyph as large as fits into the square around that point.</summary>
    public static SKPath Of(string name, float x, float y, float size)
    {
        if (!glyphs.Value.TryGetValue(name, out var glyph)) throw new KeyNotFoundException($"The icon typeface has no glyph '{name}'");
        using var font = new SKFont(Fonts.Icons, 100);
        return (font.GetGlyphPath(glyph) ?? new SKPath()).Fitted(x, y, size, size);
    }

    // The typeface's "post" table: after 32 bytes the number of glyphs, an index each, then the names, length first.
    // Indexes below 258 stand for the standard names of the plain alphabet.
    static IReadOnlyDictionary<string, ushort> ReadNames()
    {
        const int standard = 258;
        var table = Fonts.Icons.GetTableData(BinaryPrimitives.ReadUInt32BigEndian("post"u8));
        int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(at));

        var count = Word(32);
        var names = new List<string>();
        for (var at = 34 + 2 * count; at < table.Length; at += 1 + table[at]) names.Add(Encoding.ASCII.GetString(table, at + 1, table[at]));

        var found = new Dictionary<string, ushort>();
        for (ushort glyph = 0; glyph < count; glyph++)
        {
            var index = Word(34 + 2 * glyph) - standard;
            if (index >= 0) found.TryAdd(names[index], glyph);
        }
        using var font = new SKFont(Fonts.Icons);
        foreach (var (name, letter) in new[] { ("plus", '+'), ("question", '?'), ("percent", '%') }) found.TryAdd(name, font.GetGlyph(letter));
        return found;
    }
}
