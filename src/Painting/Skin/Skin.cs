namespace Brightwin.Painting;

/// <summary>The look of everything that is no machine: one atlas of named sprites, and medals of any icon on request.</summary>
public static class Skin
{
    const string MedalPrefix = "icon_";

    public const int MedalSize = 128;

    static readonly Lazy<string[]> names = new(() => [.. Sprites().SelectMany(sprite => sprite.Names)]);

    /// <summary>The names in the atlas.</summary>
    public static IReadOnlyList<string> Names => names.Value;

    /// <summary>True for the atlas's names, and for "icon_" with the name of any glyph of the icon typeface.</summary>
    public static bool Has(string name) => names.Value.Contains(name) || IsMedal(name);

    public static PaintedAtlas Paint()
    {
        var sprites = Sprites().ToArray();
        var atlas = AtlasPacker.Pack(sprites.AsParallel().AsOrdered().Select(sprite => sprite.Paint()).ToArray());
        var all = new Dictionary<string, PaintedSprite>(atlas.Sprites);
        foreach (var sprite in sprites)
            foreach (var alias in sprite.Aliases) all.Add(alias, atlas.Sprites[sprite.Name] with { Name = alias });
        return new(atlas.Picture, all);
    }

    /// <summary>A medal that the atlas doesn't hold, in a small atlas of its own.</summary>
    public static PaintedAtlas PaintMedal(string name) => IsMedal(name)
        ? PaintedAtlas.Of(name, SkinIcons.Medal(name[MedalPrefix.Length..]).Paint().Picture)
        : throw new KeyNotFoundException($"'{name}' names no medal: expected icon_ and the name of a glyph, such as icon_trophy");

    /// <summary>True for "icon_" with the name of any glyph.</summary>
    public static bool IsMedal(string name) => name.StartsWith(MedalPrefix, StringComparison.Ordinal) && IconShapes.Has(name[MedalPrefix.Length..]);

    static IEnumerable<SkinSprite> Sprites() =>
    [
        .. SkinButtons.All, .. SkinPlates.All, .. SkinPrizes.All, .. SkinWheels.All, .. SkinCards.All, .. SkinIcons.All, .. SkinEffects.All,
    ];
}
