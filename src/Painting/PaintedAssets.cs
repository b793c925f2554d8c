namespace Brightwin.Painting;

/// <summary>
/// Offers the painter's work to the game by path. For a machine NAME with an art file: the atlas "NAME_symbols" and the
/// pictures "NAME_BG", "NAME_frame", "NAME_logo", "NAME_title", "NAME_hero" and "NAME_tile"; the atlas "logos" holds NAME and "NAME_title" of all
/// machines. Beside these medals such as "icon_trophy", pay lines such as "5x3_25lines", and sounds: "sounds/buttonClick" for all,
/// "sounds/NAME/reelStopSound" for a machine's own. All is made at its first use.
/// </summary>
public sealed class PaintedAssets(Painter painter) : AssetSource
{
    public const string LogosPath = "logos";

    const string SkinPath = "skin", ArtFolder = "art/", PayLinesFolder = "paylines/", SoundFolder = "sounds/", Symbols = "_symbols";

    /// <summary>Makes the painter known to the running game.</summary>
    /// <param name="skin">The skin's sprites, see <see cref="Painter.Skin"/>; every screen needs them.</param>
    public static void Install(Painter painter, IEnumerable<Picture> skin)
    {
        Resources.Sources.Add(new PaintedAssets(painter));
        KnownNames.Register("sprite", Skin.Has, () => Skin.Names);
        KnownNames.Register("sound", path => Resources.Load<Waveform>(path) is not null, () => GameSounds.Names.Select(name => SoundFolder + name));
        Sprites.Add(new(SkinPath, skin));
    }

    public override object? Load(Type type, string path)
    {
        if (type == typeof(Waveform)) return FindSound(path);

        var name = path[(path.LastIndexOf('/') + 1)..];
        if (type == typeof(Atlas)) return FindAtlas(name);
        return type == typeof(Picture) ? FindPicture(name) : null;
    }

    Atlas? FindAtlas(string name) => name switch
    {
        LogosPath => new(name, Machines.SelectMany(Logos)),
        _ when name.EndsWith(Symbols, StringComparison.Ordinal) && ArtOf(name[..^Symbols.Length]) is { } art => SymbolsOf(name, art),
        _ => null,
    };

    Picture? FindPicture(string name)
    {
        if (Skin.IsMedal(name)) return Later(name, Skin.MedalSize, Skin.MedalSize, () => painter.Medal(name));

        if (Resources.Load<PayLinesArt>(PayLinesFolder + name) is { } lines)
            return Later(name, PayLinesPainter.Width, PayLinesPainter.HeightOf(lines), () => painter.PayLines(lines));

        var end = name.LastIndexOf('_');
        if (end < 0 || ArtOf(name[..end]) is not { } art) return null;
        return name[(end + 1)..] switch
        {
            "BG" => Later(name, MachinePainter.BackgroundWidth, MachinePainter.BackgroundHeight, () => painter.Background(art)),
            "frame" => Frame(name, art),
            "logo" => Logo(name, art),
            "title" => Title(name, art),
            "hero" => Later(name, MachinePainter.HeroSize, MachinePainter.HeroSize, () => painter.Hero(art)),
            "tile" => Later(name, MachinePainter.TileWidth, MachinePainter.TileHeight, () => painter.Tile(art)),
            _ => null,
        };
    }

    Waveform? FindSound(string path)
    {
        var words = path.Split('/');
        if (words[0] != "sounds") return null;
        if (words.Length == 2 && GameSounds.Names.Contains(words[1])) return Later(path, () => painter.Sound(words[1]));
        if (words.Length == 3 && MachineSounds.Names.Contains(words[2]) && ArtOf(words[1]) is { } art) return Later(path, () => painter.Sound(art, words[2]));
        return null;
    }

    static Waveform Later(string name, Func<Task<PaintedSound>> make) => LateAssets.Sound(name, async () =>
    {
        var made = await make().ConfigureAwait(false);
        return new(made.Samples, made.Channels, made.Rate, name);
    });

    static IEnumerable<string> Machines => Resources.Folder.Paths.Where(p => p.StartsWith(ArtFolder, StringComparison.Ordinal)).Select(p => p[ArtFolder.Length..]);

    static MachineArt? ArtOf(string machine) => Resources.Load<MachineArt>(ArtFolder + machine);

    IEnumerable<Picture> Logos(string machine) => ArtOf(machine) is { } art ? [Logo(machine, art), Title(machine + "_title", art)] : [];

    Picture Frame(string name, MachineArt art)
    {
        const int margins = 2 * MachinePainter.FrameMargin;
        return Later(name, art.windowWidth + margins, art.windowHeight + margins, () => painter.Frame(art, art.reels, art.windowWidth, art.windowHeight));
    }

    Picture Logo(string name, MachineArt art) => Later(name, MachinePainter.LogoWidth, MachinePainter.LogoHeight, () => painter.Logo(art));

    Picture Title(string name, MachineArt art) => Later(name, MachinePainter.TitleWidth, MachinePainter.TitleHeight, () => painter.Title(art));

    // all symbols come with one painting, which begins before the machine opens
    Atlas SymbolsOf(string name, MachineArt art)
    {
        var painted = new Lazy<Task<Atlas>>(async () => ToAtlas(name, await painter.Symbols(art).ConfigureAwait(false)));
        var sprites = MachinePainter.SymbolNames(art).Select(sprite =>
            LateAssets.Picture(sprite, MachinePainter.SymbolSize, MachinePainter.SymbolSize, async () => (await painted.Value.ConfigureAwait(false)).Find(sprite)!)).ToArray();
        foreach (var sprite in sprites) LateAssets.Begin(sprite);
        return new(name, sprites);
    }

    static Picture Later(string name, int width, int height, Func<Task<PaintedAtlas>> paint) =>
        LateAssets.Picture(name, width, height, async () => (await paint().ConfigureAwait(false)).ToPictures(name)[0]);

    static Atlas ToAtlas(string name, PaintedAtlas painted) => new(name, painted.ToPictures(name));
}
