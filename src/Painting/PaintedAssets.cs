using System.Globalization;

namespace Brightwin.Painting;

/// <summary>
/// Offers the painter's work to the game by path; all is made at its first use. For a machine NAME with an art file:
/// <list type="bullet">
/// <item>the atlas "NAME_symbols", and "NAME_symbols_extra_2" for what moves on special symbols;</item>
/// <item>the pictures "NAME_BG" ("NAME_BG@1440" is so wide), "NAME_frame-SHAPE", "NAME_logo", "NAME_title", "NAME_hero" and "NAME_tile"; backgrounds and tiles also come smaller, as "NAME_BG@small";</item>
/// <item>its own sounds, as "sounds/NAME/reelStopSound".</item>
/// </list>
/// All but the tile has NAME as its owner and goes with <see cref="LateAssets.Release(string)"/>. For all screens:
/// <list type="bullet">
/// <item>the atlas "logos", which holds NAME and "NAME_title" of all machines;</item>
/// <item>medals such as "icon_trophy", pay lines such as "lines_333_111", and the sprites of the features' sheets;</item>
/// <item>scenes in which windows stand, as "place_stadium", and "place_stadium@small";</item>
/// <item>words such as "headline/E8101E/BIG WIN", with "headline-low/" for a low plate;</item>
/// <item>sounds such as "sounds/buttonClick".</item>
/// </list>
/// </summary>
public sealed class PaintedAssets(Painter painter) : AssetSource
{
    public const string LogosPath = "logos";

    /// <summary>Begins the name of a scene for windows.</summary>
    public const string PlacePrefix = "place_";

    /// <summary>Ends the name of a background or tile in the size for a screen of 720 lines.</summary>
    const string Small = "small";

    const string SkinPath = "skin", ArtFolder = "art/", SoundFolder = "sounds/", Symbols = "_symbols", SpecialSymbols = "_symbols_extra_2", FramePrefix = "frame-", FeatureBackground = "_BG_Feature";

    readonly Dictionary<SkinSheet, Atlas> sheets = [];

    /// <summary>Makes the painter known to the running game.</summary>
    /// <param name="skin">The skin's sprites, see <see cref="Painter.Skin"/>; every screen needs them.</param>
    public static void Install(Painter painter, IEnumerable<Picture> skin)
    {
        Resources.Sources.Add(new PaintedAssets(painter));
        KnownNames.Register("sprite", Skin.Has, () => Skin.Names);
        KnownNames.Register("place", name => Places.Find(name) is not null, () => Places.Names);
        KnownNames.Register("sound", path => Resources.Load<Waveform>(path) is not null, () => SoundBook.Common.Select(name => SoundFolder + name));
        Sprites.Add(new(SkinPath, skin));
    }

    public override object? Load(Type type, string path)
    {
        if (type == typeof(Waveform)) return FindSound(path);
        if (type == typeof(Picture) && path.Split('/', 3) is [("headline" or "headline-low") and var kind, var face, var words])
        {
            var height = kind == "headline" ? HeadlinePainter.Height : HeadlinePainter.LowHeight;
            return Later(kind, HeadlinePainter.Width, height, () => painter.Headline(words, "#" + face, height));
        }

        var name = path[(path.LastIndexOf('/') + 1)..];
        if (type == typeof(Atlas)) return FindAtlas(name);
        return type == typeof(Picture) ? FindPicture(name) : null;
    }

    Atlas? FindAtlas(string name) => name switch
    {
        LogosPath => new(name, Machines.SelectMany(Logos)),
        _ when name.EndsWith(Symbols, StringComparison.Ordinal) && ArtOf(name[..^Symbols.Length]) is { } art => SymbolsOf(name, art),
        _ when name.EndsWith(SpecialSymbols, StringComparison.Ordinal) && ArtOf(name[..^SpecialSymbols.Length]) is { } art => SpecialSymbolsOf(name, art),
        _ => null,
    };

    Picture? FindPicture(string name)
    {
        if (Skin.FeatureSheetOf(name) is { } sheet) return SpritesOf(sheet).Find(name);
        if (Skin.IsMedal(name)) return Later(name, Skin.MedalSize, Skin.MedalSize, () => painter.Medal(name));

        if (PayLinesArt.Named(name) is { } lines)
            return Later(name, PayLinesPainter.Width, PayLinesPainter.HeightOf(lines), () => painter.PayLines(lines));
        if (name.StartsWith(PlacePrefix, StringComparison.Ordinal)) return Place(name);
        if (name == ClustersPainter.Name) return Later(name, ClustersPainter.Width, ClustersPainter.Height, painter.ClusterExamples);

        var end = name.LastIndexOf(FeatureBackground, StringComparison.Ordinal) is var feature and >= 0 ? feature : name.LastIndexOf('_');
        var machine = name[..Math.Max(0, end)];
        if (end < 0 || ArtOf(machine) is not { } art) return null;
        return name[(end + 1)..].Split('@') switch
        {
            ["BG", .. var width] => Background(name, art, width, machine),
            ["BG_Feature", .. var width] when art.featureScene != "" => Background(name, art.InFeature(), width, machine),
            ["BG-2", .. var width] when art.sceneAbove != "" => Background(name, art, width, machine, screens: 2),
            ["logo"] => Logo(name, art, machine),
            ["title"] => Title(name, art, machine),
            ["hero"] => Later(name, MachinePainter.HeroSize, MachinePainter.HeroSize, () => painter.Hero(art), machine),
            ["tile"] => Later(name, MachinePainter.TileWidth, MachinePainter.TileHeight, () => painter.Tile(art)),
            ["tile", Small] => Later(name, MachinePainter.TileWidth / 2, MachinePainter.TileHeight / 2, () => Shrink(painter.Tile(art), 2)),
            [var kind] when kind.StartsWith(FramePrefix, StringComparison.Ordinal) && FrameShape.Read(kind[FramePrefix.Length..]) is { } shape =>
                Later(name, shape.PictureWidth, shape.PictureHeight, () => painter.Frame(art, shape), machine),
            _ => null,
        };
    }

    Waveform? FindSound(string path)
    {
        var words = path.Split('/');
        if (words[0] != "sounds") return null;
        if (words.Length == 2 && SoundBook.Common.Contains(words[1])) return Later(path, () => painter.Sound(words[1]));
        if (words.Length == 3 && SoundBook.OfMachines.Contains(words[2]) && ArtOf(words[1]) is { } art) return Later(path, () => painter.Sound(art, words[2]), words[1]);
        return null;
    }

    static Waveform Later(string name, Func<Task<Waveform>> make, string owner = "") => LateAssets.Sound(name, make, owner);

    static IEnumerable<string> Machines => Resources.Folder.Paths.Where(p => p.StartsWith(ArtFolder, StringComparison.Ordinal)).Select(p => p[ArtFolder.Length..]);

    static MachineArt? ArtOf(string machine) => Resources.Load<MachineArt>(ArtFolder + machine);

    IEnumerable<Picture> Logos(string machine) => ArtOf(machine) is { } art ? [Logo(machine, art, machine), Title(machine + "_title", art, machine)] : [];

    Picture? Background(string name, MachineArt art, string[] asked, string machine, int screens = 1)
    {
        var width = MachinePainter.BackgroundWidth;
        if (asked is [not Small and var pixels, ..] && !int.TryParse(pixels, CultureInfo.InvariantCulture, out width)) return null;

        var height = screens * MachinePainter.BackgroundHeight;
        Task<StoredAtlas> Paint() => screens > 1 ? painter.TallBackground(art, width) : painter.Background(art, width);
        return asked is [.., Small] ? Later(name, width * 2 / 3, height * 2 / 3, () => Shrink(Paint(), 1.5f), machine) : Later(name, width, height, Paint, machine);
    }

    Picture? Place(string name)
    {
        var asked = name[PlacePrefix.Length..].Split('@');
        if (Places.Find(asked[0]) is not { } place) return null;
        return asked.Length == 1
            ? Later(name, Places.Width, Places.Height, () => painter.Place(place))
            : Later(name, Places.Width * 2 / 3, Places.Height * 2 / 3, () => Shrink(painter.Place(place), 1.5f));
    }

    Picture Logo(string name, MachineArt art, string machine) =>
        Later(name, MachinePainter.LogoWidth, MachinePainter.LogoHeight, () => painter.Logo(art), machine);

    Picture Title(string name, MachineArt art, string machine) =>
        Later(name, MachinePainter.TitleWidth, MachinePainter.TitleHeight, () => painter.Title(art), machine);

    Atlas SymbolsOf(string name, MachineArt art) =>
        new(name, Later(name, SymbolSheet.Sprites(art, MachinePainter.SymbolSize), () => painter.Symbols(art), name[..^Symbols.Length]));

    Atlas SpecialSymbolsOf(string name, MachineArt art) =>
        new(name, Later(name, SpecialSheet.Sprites(art), () => painter.SpecialSymbols(art), name[..^SpecialSymbols.Length]));

    Atlas SpritesOf(SkinSheet sheet)
    {
        if (sheets.TryGetValue(sheet, out var known)) return known;
        var sprites = sheet.Sprites.SelectMany(sprite => sprite.Names.Select(name => (name, sprite.Width, sprite.Height)));
        return sheets[sheet] = new(sheet.Name, Later(sheet.Name, sprites, () => painter.Sheet(sheet), sheet.IsOfMachines ? LateAssets.Passing : ""));
    }

    static Picture Later(string name, int width, int height, Func<Task<StoredAtlas>> paint, string owner = "") =>
        LateAssets.Picture(name, width, height, async () => (await Take(name, paint).ConfigureAwait(false))[0], owner);

    static IReadOnlyList<Picture> Later(string name, IEnumerable<(string, int, int)> sprites, Func<Task<StoredAtlas>> paint, string owner = "") =>
        LateAssets.Sheet(name, sprites, () => Take(name, paint), owner);

    static async Task<StoredAtlas> Shrink(Task<StoredAtlas> painting, float times) => (await painting.ConfigureAwait(false)).Shrunk(times);

    static async Task<IReadOnlyList<Picture>> Take(string name, Func<Task<StoredAtlas>> paint)
    {
        var isWatched = Screen.Display is not null;
        // a painting that is there at once is still unpacked on another thread
        var pictures = (await paint().ConfigureAwait(ConfigureAwaitOptions.ForceYielding)).ToPictures(name);
        if (isWatched) Picture.Unpack(pictures);
        return pictures;
    }
}
