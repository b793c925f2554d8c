namespace Brightwin.Painting;

/// <summary>
/// The way to ask for pictures and sounds: each call returns at once, the result comes from the cache or from a worker thread.
/// Single pictures come as an atlas with one sprite.
/// </summary>
public sealed class Painter(string cacheFolder)
{
    readonly PaintCache cache = new(cacheFolder);

    /// <summary>The sprites of buttons, windows, prizes and the rest; see <see cref="Brightwin.Painting.Skin.Names"/>.</summary>
    public Task<PaintedAtlas> Skin() => cache.Atlas("skin", "", Painting.Skin.Paint);

    /// <summary>A medal such as "icon_trophy" that the skin's atlas doesn't hold.</summary>
    public Task<PaintedAtlas> Medal(string name) => cache.Atlas(name, "", () => Painting.Skin.PaintMedal(name));

    /// <summary>The symbols of a machine by their codes, and "code BLUR" for each.</summary>
    public Task<PaintedAtlas> Symbols(MachineArt art) => cache.Atlas("symbols", art.Text(), () => MachinePainter.Symbols(art));

    public Task<PaintedAtlas> Background(MachineArt art) => One("background", art, () => MachinePainter.Background(art));

    public Task<PaintedAtlas> Logo(MachineArt art) => One("logo", art, () => MachinePainter.Logo(art));

    /// <summary>The title in two rows, for the lobby.</summary>
    public Task<PaintedAtlas> Title(MachineArt art) => One("title", art, () => MachinePainter.Title(art));

    /// <summary>The picture that stands for the machine, large and by itself.</summary>
    public Task<PaintedAtlas> Hero(MachineArt art) => One("hero", art, () => MachinePainter.Hero(art));

    /// <summary>The card of the machine in the lobby.</summary>
    public Task<PaintedAtlas> Tile(MachineArt art) => One("tile", art, () => MachinePainter.Tile(art));

    /// <summary>The frame around a reels window of that size; it adds <see cref="MachinePainter.FrameMargin"/> on each side.</summary>
    public Task<PaintedAtlas> Frame(MachineArt art, int reels, int width, int height) =>
        cache.Atlas("frame", $"{art.Text()}\n{reels} {width} {height}", () => PaintedAtlas.Of("frame", MachinePainter.Frame(art, reels, width, height)));

    /// <summary>The pay lines of machines, for their pay tables.</summary>
    public Task<PaintedAtlas> PayLines(PayLinesArt art) => cache.Atlas("paylines", art.Text(), () => PaintedAtlas.Of("paylines", PayLinesPainter.Paint(art)));

    /// <summary>A sound that all machines share; see <see cref="GameSounds.Names"/>.</summary>
    public Task<PaintedSound> Sound(string name) => cache.Sound(name, "", () => GameSounds.Make(name));

    /// <summary>A sound of one machine; see <see cref="MachineSounds.Names"/>.</summary>
    public Task<PaintedSound> Sound(MachineArt art, string name) => cache.Sound(name, art.music, () => MachineSounds.Make(art, name));

    Task<PaintedAtlas> One(string name, MachineArt art, Func<SkiaSharp.SKBitmap> paint) =>
        cache.Atlas(name, art.Text(), () => PaintedAtlas.Of(name, paint()));
}
