namespace Brightwin.Painting;

/// <summary>
/// Offers the painter's work to the game by path: the atlas "skin"; for a machine "art/NAME/symbols" as atlas, and
/// "art/NAME/background", "logo", "title" and "tile" as pictures; medals such as "icon_trophy" as pictures.
/// </summary>
public sealed class PaintedAssets(Painter painter) : AssetSource
{
    public const string SkinPath = "skin";

    /// <summary>Makes the painter known to the running game. The skin's sprites are there once the task has ended and its answer was added.</summary>
    public static Task<Atlas> Install(Painter painter)
    {
        Resources.Sources.Add(new PaintedAssets(painter));
        KnownNames.Register("sprite", Skin.Has, () => Skin.Names);
        return SkinOf(painter);
    }

    static async Task<Atlas> SkinOf(Painter painter) => ToAtlas(SkinPath, await painter.Skin());

    public override object? Load(Type type, string path) => LoadAsync(type, path)?.GetAwaiter().GetResult();

    public override Task<object?>? LoadAsync(Type type, string path)
    {
        if (type == typeof(Atlas) && path == SkinPath) return As(painter.Skin(), painted => ToAtlas(path, painted));
        if (type == typeof(Picture) && Skin.Has(path) && !Skin.Names.Contains(path)) return As(painter.Medal(path), ToPicture);

        var slash = path.LastIndexOf('/');
        if (slash < 0 || !path.StartsWith("art/", StringComparison.Ordinal) || Resources.Load<MachineArt>(path[..slash]) is not { } art) return null;
        if (type == typeof(Atlas)) return path[(slash + 1)..] == "symbols" ? As(painter.Symbols(art), painted => ToAtlas(path, painted)) : null;
        if (type != typeof(Picture)) return null;
        return path[(slash + 1)..] switch
        {
            "background" => As(painter.Background(art), ToPicture),
            "logo" => As(painter.Logo(art), ToPicture),
            "title" => As(painter.Title(art), ToPicture),
            "tile" => As(painter.Tile(art), ToPicture),
            _ => null,
        };
    }

    static async Task<object?> As(Task<PaintedAtlas> painted, Func<PaintedAtlas, object> turned) => turned(await painted.ConfigureAwait(false));

    static object ToPicture(PaintedAtlas painted) => Picture.FromBitmap(painted.Picture, painted.Sprites.Keys.First());

    static Atlas ToAtlas(string name, PaintedAtlas painted)
    {
        var sheet = Picture.FromBitmap(painted.Picture, name);
        return new(name, painted.Sprites.Values.Select(s => sheet.Part(s.Name, s.X, s.Y, s.Width, s.Height, new(s.Left, s.Bottom, s.Right, s.Top))));
    }
}
