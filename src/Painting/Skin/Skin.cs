namespace Brightwin.Painting;

/// <summary>
/// The look of everything that is no machine: the common sprites, which are there from the start, small sheets of each other class
/// that offers sprites, painted when one of theirs is first drawn, and medals of any icon on request.
/// </summary>
public static class Skin
{
    const string MedalPrefix = "icon_";

    public const int MedalSize = 128;

    static readonly Lazy<SkinSheet[]> sheets = new(() =>
    {
        var sprites = Themes.Offering<IEnumerable<SkinSprite>>().SelectMany(theme => theme.All, (theme, sprite) => (theme.Theme, Sprite: sprite)).ToLookup(offered => CommonPage.Has(offered.Sprite));
        return
        [
            new(nameof(Skin), sprites[true].Select(offered => offered.Theme).Distinct(), sprites[true].Select(offered => offered.Sprite)),
            .. sprites[false].GroupBy(offered => offered.Theme, offered => offered.Sprite).SelectMany(theme => SkinSheet.Of(theme.Key, theme)),
        ];
    });

    static readonly Lazy<ILookup<string, SkinSheet>> byName = new(() =>
        Sheets.SelectMany(sheet => sheet.Names, (sheet, name) => (sheet, name)).ToLookup(found => found.name, found => found.sheet));

    internal static IReadOnlyList<SkinSheet> Sheets => sheets.Value;

    internal static SkinSheet Common => Sheets[0];

    /// <summary>The names on all sheets.</summary>
    public static IEnumerable<string> Names => Sheets.SelectMany(sheet => sheet.Names);

    /// <summary>Those that no single machine owns.</summary>
    public static IEnumerable<string> NamesForAllScreens => Sheets.Where(sheet => !sheet.IsOfMachines).SelectMany(sheet => sheet.Names);

    /// <summary>True for the sheets' names, and for "icon_" with the name of any glyph of the icon typeface.</summary>
    public static bool Has(string name) => byName.Value.Contains(name) || IsMedal(name);

    internal static SkinSheet? FeatureSheetOf(string name) => byName.Value[name].FirstOrDefault(sheet => sheet != Common);

    /// <summary>A medal that no sheet holds, in a small atlas of its own.</summary>
    public static PaintedAtlas PaintMedal(string name) => IsMedal(name)
        ? PaintedAtlas.Of(name, SkinMedals.Of(name[MedalPrefix.Length..]).Paint().Picture)
        : throw new KeyNotFoundException($"'{name}' names no medal: expected icon_ and the name of a glyph, such as icon_trophy");

    /// <summary>True for "icon_" with the name of any glyph.</summary>
    public static bool IsMedal(string name) => name.StartsWith(MedalPrefix, StringComparison.Ordinal) && IconShapes.Has(name[MedalPrefix.Length..]);
}
