/*
 * Gathers pairs of a name and a paint function and hands them to ProofSheet, which runs them and
 * lays out the results. The entry points differ only in where the pairs come from: one machine's
 * art, a list of names, or the values of the style enums. Nothing is painted while the pairs are
 * gathered. Since the functions later run in parallel, those that need a changed MachineArt make
 * their own inside the lambda.
 */
using SkiaSharp;
using Proof = (string Name, System.Func<SkiaSharp.SKBitmap> Paint);

namespace Brightwin.Painting;

/// <summary>Sheets that show art large, without the game and without the cache.</summary>
public static class Proofs
{
    /// <summary>
    /// Widths in pixels: symbols of one row are shown large, while taller ones and the samples of
    /// choices are small.
    /// </summary>
    const int Large = 304, Small = 180;

    static readonly SKColor ground = Tint.Of("#2A3260");

    /// <summary>A machine's screen, its tile, and each of its symbols on the colour of its reels.</summary>
    public static SKBitmap OfMachine(MachineArt art) => ProofSheet.Paint(
    [
        ("scenery, frame and logo", () => Screen(art, 1400)),
        ("tile", () => MachinePainter.Tile(art)),
        .. SymbolArt.Own(art).OrderBy(symbol => symbol.Rows).Select(symbol =>
            new Proof($"{string.Join(',', symbol.Codes)} {symbol.Picture}", () => SymbolPainter.Paint(art, symbol, symbol.Rows > 1 ? Small : Large))),
    ], Tint.Of(art.reel.Split(' ')[0]));

    /// <summary>Pictures and places by name, and all that theme classes offer by theirs: "fox", "stadium", "seven(Stripes)", "SeaPictures", "TownLayers", "SkinCards".</summary>
    public static SKBitmap Of(IEnumerable<string> names) => ProofSheet.Paint([.. names.SelectMany(Named)], ground);

    /// <summary>Each choice that an art file has.</summary>
    public static SKBitmap OfChoices() => ProofSheet.Paint(
    [
        .. Each<FrameStyle>("frameStyle", style => Scaled(FramePainter.Paint(new() { frameStyle = style, frame = MetalFor(style) }, new(200, 1, [200, 200])), 370)),
        .. Each<LetterStyle>("letters", style => Symbol(new() { letters = style }, "02=K")),
        .. Each<RankStyle>("rankStyle", style => Symbol(new() { rankStyle = style }, "02=Q")),
        .. Each<Pattern>("rankPattern", pattern => Symbol(new() { rankPattern = pattern }, "02=A")),
        .. Each<PlateShape>("plate", shape => Symbol(new() { plate = shape }, "07=fox")),
        .. Each<BannerShape>("banner", shape => Symbol(new() { banner = shape }, "wi=crown")),
    ], ground);

    /// <summary>The classes that draw a machine's hero and its symbols.</summary>
    public static IEnumerable<Type> ThemesOf(MachineArt art) => $"{art.hero} {art.symbols}".Split([' ', '\n', '=', ':', '*', '(', ',', ')'])
        .Intersect(PictureBook.Names).Select(PictureBook.ThemeOf).Distinct();

    /// <summary>
    /// Gives each frame style a metal to be shown in; a style not listed here falls back to gold.
    /// </summary>
    static string MetalFor(FrameStyle style) => style switch
    {
        FrameStyle.Wood or FrameStyle.Vine => "Oak",
        FrameStyle.Rivets or FrameStyle.Chain or FrameStyle.Stone => "Silver",
        FrameStyle.Rope or FrameStyle.Candy => "Ivory",
        _ => "Gold",
    };

    /// <summary>
    /// Makes one proof for each value of the enum, so a newly added value appears on the sheet
    /// without a change here.
    /// </summary>
    static IEnumerable<Proof> Each<T>(string field, Func<T, SKBitmap> paint) where T : struct, Enum =>
        Enum.GetValues<T>().Select(choice => new Proof($"{field} {choice}", () => paint(choice)));

    /// <summary>
    /// Overwrites the symbols of the art it is given, so pass only a new object, as the callers
    /// here do, and not a machine's real art.
    /// </summary>
    static SKBitmap Symbol(MachineArt art, string entry, int size = Small)
    {
        art.symbols = entry;
        // Own must be called after the entry is set, as it reads the symbols from the art; the
        // single entry is then the first.
        return SymbolPainter.Paint(art, SymbolArt.Own(art)[0], size);
    }

    static IEnumerable<Proof> Named(string name)
    {
        // Places are tried first, so a place hides a picture of the same name.
        if (Places.Find(name) is { } place) return [(name, () => Scenery.Paint(place.scene, Places.Width, Places.Height))];
        Proof Picture(string picture) => (picture, () => Symbol(new(), "07=" + picture, 228));
        // The case of the first letter decides: lower case means a picture, upper case a theme
        // class. Picture names must therefore not begin with a capital. The name needs at least
        // one character.
        if (!char.IsUpper(name[0])) return [Picture(name)];

        // A class may offer pictures, layers or sprites, so all three sources are searched and
        // their results joined. Class names must match exactly, including case.
        Proof[] offered =
        [
            .. PictureBook.Names.Where(picture => PictureBook.ThemeOf(picture).Name == name).Select(Picture),
            .. Scenery.Layers.Names.Where(layer => Scenery.Layers.ThemeOf(layer).Name == name).Select(layer => new Proof(layer, () => Scenery.Paint(SceneOf(layer), 624, 351))),
            .. Themes.Offering<IEnumerable<SkinSprite>>().Where(theme => theme.Theme.Name == name).SelectMany(theme => theme.All).Select(sprite => new Proof(sprite.Name, () => sprite.Paint().Picture)),
        ];
        // An unknown theme stops the whole sheet instead of leaving a gap in it.
        return offered.Length > 0 ? offered : throw new KeyNotFoundException($"There is no art file and no theme of pictures, layers or sprites called {name}");
    }

    /// <summary>A layer with its usual numbers before a plain sky.</summary>
    internal static string SceneOf(string layer) =>
        $"sky #1A2A6A #6A8AC8\n{layer} {(layer == "wall" ? nameof(Pattern.Bricks) : "toadstool")} #C8603A #F0D8A0 #3A9A6A";

    static SKBitmap Screen(MachineArt art, int width)
    {
        const int reels = 5, rows = 3, cellWidth = 225, cellHeight = 210, size = MachinePainter.SymbolSize;
        var shape = new FrameShape(cellWidth, 1, [.. Enumerable.Repeat(rows * cellHeight, reels)]);
        var symbols = SymbolArt.Own(art).Where(symbol => symbol.Rows == 1).ToArray();
        return Scaled(Easel.Paint(MachinePainter.BackgroundWidth, MachinePainter.BackgroundHeight, canvas =>
        {
            // Centres the picture on the point and then disposes it, so each call needs a bitmap
            // of its own.
            void Put(SKBitmap picture, float x, float y)
            {
                using (picture) canvas.DrawBitmap(picture, x - picture.Width / 2f, y - picture.Height / 2f, SKSamplingOptions.Default);
            }
            Put(MachinePainter.Background(art), 960, 540);
            Put(MachinePainter.Frame(art, shape), 960, 565);
            Put(MachinePainter.Logo(art, 860, 146), 960, 158);
            // Columns advance by two and rows by one, so equal symbols are scattered, and as 5 and
            // 3 share no factor the fifteen steps fill each cell once. Step 7 gives column 4 and
            // row 1, at x 1410, y 565. With no symbols of one row, the reels stay empty.
            for (var i = 0; i < reels * rows && symbols.Length > 0; i++)
                Put(SymbolPainter.Paint(art, symbols[i % symbols.Length], size), 960 + (i * 2 % reels - 2) * cellWidth, 565 + (i % rows - 1) * cellHeight);
        }), width);
    }

    /// <summary>
    /// Takes over the bitmap passed in and disposes it after drawing the scaled copy.
    /// </summary>
    static SKBitmap Scaled(SKBitmap picture, int width)
    {
        // Multiplies before dividing, because these are whole numbers: 200 by 150 scaled to 370
        // wide gives a height of 277, whereas dividing 150 by 200 first would give 0.
        var height = picture.Height * width / picture.Width;
        using (picture) return Easel.Paint(width, height, canvas => canvas.Put(picture, new(0, 0, width, height)));
    }
}
