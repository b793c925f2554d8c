namespace Brightwin.Painting;

/// <summary>Sprites that are painted, stored and loaded together.</summary>
/// <param name="theme">The class that describes them.</param>
sealed class SkinSheet(Type theme, IEnumerable<SkinSprite> sprites)
{
    public string Name => theme.Name;

    public Type Theme => theme;

    public bool IsOfMachines => theme.IsDefined(typeof(OfMachinesAttribute), false);

    public SkinSprite[] Sprites { get; } = [.. sprites];

    public IEnumerable<string> Names => Sprites.SelectMany(sprite => sprite.Names);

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
