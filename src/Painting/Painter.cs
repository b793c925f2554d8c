using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>
/// The way to ask for pictures and sounds: each call returns at once, the result comes from the cache or from a worker thread.
/// Single pictures come as an atlas with one sprite. Each call says what its result depends on: the class that paints, and a recipe.
/// </summary>
/// <param name="limit">Bytes that the folder may hold.</param>
public sealed class Painter(string cacheFolder, long limit = PaintCache.UsualLimit)
{
    readonly PaintCache cache = new(cacheFolder, limit);

    /// <summary>Raised on any thread after each new painting: what it took can be cleared away.</summary>
    public event Action? Painted
    {
        add => cache.Painted += value;
        remove => cache.Painted -= value;
    }

    /// <summary>The sprites that every screen needs: buttons, windows, prizes, icons and lights.</summary>
    public Task<StoredAtlas> Skin() => Sheet(Painting.Skin.Common);

    internal Task<StoredAtlas> Sheet(SkinSheet sheet) =>
        Atlas(sheet.Name, typeof(SkinSheet), "", () => [.. sheet.Names, .. sheet.Themes.Select(PainterSource.Sum)], sheet.Paint);

    /// <summary>A medal such as "icon_trophy" that the skin's atlas doesn't hold.</summary>
    public Task<StoredAtlas> Medal(string name) => Atlas(name, typeof(Skin), "", () => [], () => Painting.Skin.PaintMedal(name));

    /// <summary>The symbols of a machine by their codes, and "code BLUR" for each.</summary>
    public Task<StoredAtlas> Symbols(MachineArt art) => Atlas(
        "symbols", typeof(SymbolSheet), art.Text(), () => [art.Text(), MachinePainter.SymbolSize, Recipe.OfPictures(SymbolSheet.Pictures(art))], () => MachinePainter.Symbols(art));

    /// <summary>The captions and lights of a machine's special symbols.</summary>
    public Task<StoredAtlas> SpecialSymbols(MachineArt art) => Atlas(
        "special-symbols", typeof(SpecialSheet), art.Text(), () => [art.Text(), Recipe.OfPictures(SpecialSheet.Pictures(art))], () => SpecialSheet.Paint(art));

    public Task<StoredAtlas> Background(MachineArt art, int width = MachinePainter.BackgroundWidth) => One(
        "background", typeof(Scenery), $"{width} {art.Text()}", () => [Recipe.OfScene(art.scene), width, MachinePainter.BackgroundHeight],
        () => MachinePainter.Background(art, width));

    public Task<StoredAtlas> TallBackground(MachineArt art, int width = MachinePainter.BackgroundWidth) => One(
        "tall-background", typeof(Scenery), $"{width} {art.Text()}", () => [Recipe.OfScene(art.scene), Recipe.OfScene(art.sceneAbove), width],
        () => MachinePainter.TallBackground(art, width));

    /// <summary>A scene in which windows stand.</summary>
    public Task<StoredAtlas> Place(Place place) =>
        One("place", typeof(PlacePainter), place.scene, () => [Recipe.OfScene(place.scene), Places.Width], () => PlacePainter.Paint(place.scene, Places.Width, Places.Height));

    public Task<StoredAtlas> Logo(MachineArt art) =>
        One("logo", typeof(LogoPainter), art.Text(), () => [art.Text(), MachinePainter.LogoWidth, MachinePainter.LogoHeight], () => MachinePainter.Logo(art));

    /// <summary>The title in two rows, for the lobby.</summary>
    public Task<StoredAtlas> Title(MachineArt art) =>
        One("title", typeof(LogoPainter), art.Text(), () => [art.Text(), MachinePainter.TitleWidth, MachinePainter.TitleHeight], () => MachinePainter.Title(art));

    /// <summary>The words of a celebration, with letters of that colour.</summary>
    public Task<StoredAtlas> Headline(string words, string face, int height) =>
        One("headline", typeof(HeadlinePainter), $"{words}\n{face} {height}", () => [words, face, height], () => HeadlinePainter.Paint(words, face, height));

    /// <summary>The picture that stands for the machine, large and by itself.</summary>
    public Task<StoredAtlas> Hero(MachineArt art) =>
        One("hero", typeof(TilePainter), art.Text(), () => [art.dark, MachinePainter.HeroSize, Recipe.OfPictures([art.hero])], () => MachinePainter.Hero(art));

    /// <summary>The card of the machine in the lobby.</summary>
    public Task<StoredAtlas> Tile(MachineArt art) => One(
        "tile",
        typeof(TilePainter),
        art.Text(),
        () => [art.Text(), MachinePainter.TileWidth, MachinePainter.TileHeight, Recipe.OfScene(art.scene), Recipe.OfPictures(TilePainter.Pictures(art))],
        () => MachinePainter.Tile(art));

    /// <summary>The frame around a board.</summary>
    public Task<StoredAtlas> Frame(MachineArt art, FrameShape shape) =>
        One("frame", typeof(FramePainter), $"{art.Text()}\n{shape}", () => [art.Text(), shape, Recipe.OfPictures(Moulding.Pictures(art))], () => MachinePainter.Frame(art, shape));

    /// <summary>The pay lines of machines, for their pay tables.</summary>
    public Task<StoredAtlas> PayLines(PayLinesArt art) => One("paylines", typeof(PayLinesPainter), art.Text(), () => [art.Text()], () => PayLinesPainter.Paint(art));

    /// <summary>What counts as a cluster, for pay tables.</summary>
    public Task<StoredAtlas> ClusterExamples() => One("clusters", typeof(ClustersPainter), "", () => [], ClustersPainter.Paint);

    /// <summary>A sound that all machines share; see <see cref="SoundBook.Common"/>.</summary>
    public Task<Waveform> Sound(string name) => cache.Sound(name, "", () => PainterSource.Sum(SoundBook.CommonThemeOf(name)), () => SoundBook.Make(name));

    /// <summary>A sound of one machine; see <see cref="SoundBook.OfMachines"/>.</summary>
    public Task<Waveform> Sound(MachineArt art, string name) =>
        cache.Sound(name, art.music, () => PainterSource.Sum(SoundBook.MachineThemeOf(name)) + art.music, () => SoundBook.Make(art.music, name));

    Task<StoredAtlas> Atlas(string name, Type painter, string wish, Func<object[]> recipe, Func<PaintedAtlas> paint) =>
        cache.Atlas(name, wish, () => PainterSource.Sum(painter) + string.Join('\n', recipe()), paint);

    Task<StoredAtlas> One(string name, Type painter, string wish, Func<object[]> recipe, Func<SKBitmap> paint) =>
        Atlas(name, painter, wish, recipe, () => PaintedAtlas.Of(name, paint()));
}
