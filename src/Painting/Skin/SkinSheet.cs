namespace Brightwin.Painting;

/// <summary>Sprites that are painted, stored and loaded together.</summary>
/// <param name="themes">The classes that describe them.</param>
sealed class SkinSheet(string name, IEnumerable<Type> themes, IEnumerable<SkinSprite> sprites)
{
    /// <summary>Pixels of the sprites on one sheet. A screen that shows one sprite of a theme needn't load them all.</summary>
    const int Room = 1 << 15;

    public string Name => name;

    public Type[] Themes { get; } = [.. themes];

    public bool IsOfMachines => Themes.All(theme => theme.IsDefined(typeof(OfMachinesAttribute), false));

    public SkinSprite[] Sprites { get; } = [.. sprites];

    public IEnumerable<string> Names => Sprites.SelectMany(sprite => sprite.Names);

    /// <summary>The sheets of a theme, each with neighbours in its list.</summary>
    public static IEnumerable<SkinSheet> Of(Type theme, IEnumerable<SkinSprite> sprites)
    {
        var pixels = 0;
        return sprites.GroupBy(sprite => (pixels += sprite.Width * sprite.Height) / Room).Select((group, i) => new SkinSheet($"{theme.Name}-{i + 1}", [theme], group));
    }

    public PaintedAtlas Paint()
    {
        var atlas = AtlasPacker.Pack(Sprites.AsParallel().AsOrdered().Select(sprite => sprite.Paint()).ToArray());
        var all = new Dictionary<string, PaintedSprite>(atlas.Sprites);
        foreach (var sprite in Sprites)
            foreach (var alias in sprite.Aliases) all.Add(alias, atlas.Sprites[sprite.Name] with { Name = alias });
        return new(atlas.Pages, all);
    }
}

/// <summary>Marks sprites that only some machines show: their sheet is freed when the machine is left.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class OfMachinesAttribute : Attribute;
