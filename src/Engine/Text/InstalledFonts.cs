/*
 * Finds a typeface that can show a character code. With asks, in turn, the icon typeface for
 * private-use codes, the drawing library's own match, and a list of font files that is gathered
 * once, on first need, and kept in found. That list is filled on Linux only; elsewhere a code
 * without a match gives null.
 */
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>The machine's own fonts, asked for signs that the game's typefaces lack.</summary>
static class InstalledFonts
{
    static readonly Lazy<List<SKTypeface>> found = new(Search);

    public static SKTypeface? With(int code)
    {
        if (code >= 0xe000 && code <= 0xf8ff) return Fonts.Icons;
        if (SKFontManager.Default.MatchCharacter(code) is { } match && Has(match, code)) return match;

        return found.Value.Find(face => Has(face, code));
    }

    static bool Has(SKTypeface face, int code)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(code);
    }

    // the Linux build of the drawing library knows no installed fonts
    static List<SKTypeface> Search()
    {
        if (!OperatingSystem.IsLinux()) return [];

        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts")];
        var every = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        // The limit comes after sorting and before loading, so the 500 best-ranked files are
        // opened; a file that yields no typeface drops out in OfType.
        return folders
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.*", every))
            .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
            .OrderBy(Rank)
            .ThenBy(file => file, StringComparer.Ordinal)
            .Take(500)
            .Select(file => SKTypeface.FromFile(file))
            .OfType<SKTypeface>()
            .ToList();
    }

    /// <summary>
    /// The lowest rank is searched first, so plain sans faces win: "NotoSans-Regular" gets 0,
    /// "DejaVuSansMono-Bold" 2, "NotoSerif-Italic" 4 + 8 + 1 = 13.
    /// </summary>
    static int Rank(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var rank = name.Contains("Sans") ? 0 : 4;
        if (name.Contains("Mono") || name.Contains("Condensed")) rank += 2;
        if (name.Contains("Italic") || name.Contains("Oblique")) rank += 8;
        return name.Contains("Bold") || name.EndsWith("Sans") || name.Contains("Regular") ? rank : rank + 1;
    }
}
