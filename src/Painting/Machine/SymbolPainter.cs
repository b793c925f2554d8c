using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Paints what stands on the reels: letters in the machine's face, pictures, and special symbols with a caption.</summary>
static class SymbolPainter
{
    static readonly string[] ranks = ["9", "10", "J", "Q", "K", "A"];
    static readonly string[] rankColours = ["#14B8B0", "#19A8FF", "#2FC24A", "#B44CFF", "#FF8A12", "#F02238"];

    static readonly IReadOnlyDictionary<string, (string Caption, string Colour)> captions = new Dictionary<string, (string Caption, string Colour)>
    {
        ["wi"] = ("WILD", "#D8102A"),
        ["sc"] = ("SCATTER", "#7A28D8"),
        ["bo"] = ("BONUS", "#0E9A3C"),
        ["mg"] = ("GAME", "#0E7AC8"),
        ["jp"] = ("JACKPOT", "#C8102E"),
        ["js"] = ("JACKPOT", "#1450D8"),
        ["jm"] = ("MEGA", "#8A1AC8"),
        ["je"] = ("EPIC", "#C8102E"),
        ["xp"] = ("XP", "#1450D8"),
    };

    // every machine may show these, for the engine places them
    static readonly IReadOnlyDictionary<string, string> shared = new Dictionary<string, string>
    {
        ["jp"] = "coin", ["js"] = "coin", ["jm"] = "amethyst", ["je"] = "crown", ["xp"] = "star",
    };

    /// <summary>The pictures of a machine by symbol code, with those that every machine has.</summary>
    public static Dictionary<string, string> Pictures(MachineArt art)
    {
        var pictures = new Dictionary<string, string>(shared);
        foreach (var entry in art.symbols.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split('=');
            if (parts.Length != 2) throw new FormatException($"'{art.title}': '{entry}' is no symbol, expected code=picture");
            pictures[parts[0]] = parts[1];
        }
        return pictures;
    }

    public static SKBitmap Paint(MachineArt art, string code, string picture, int size)
    {
        var parts = picture.Split(':');
        var (caption, colour) = captions.GetValueOrDefault(code, ("", "#1450D8"));
        if (parts.Length == 2) caption = parts[0].Replace('_', ' ');
        var ink = Tint.Of(art.dark).Darker(0.35f);

        // twice the size, then down: the bodies' light is computed for each pixel and wants smooth edges
        using var large = Easel.Paint(size * 2, size * 2, canvas =>
        {
            canvas.Scale(size * 2 / 100f);
            if (ranks.Contains(picture)) Rank(canvas, art, picture, ink);
            else if (caption == "") canvas.At(8, 8, 0.84f, () => canvas.Draw(PictureBook.Open(parts[^1]), ink, 2.8f));
            else
            {
                canvas.At(14, 4.5f, 0.72f, () => canvas.Draw(PictureBook.Open(parts[^1]), ink, 2.8f));
                canvas.At(2.5f, 1, 0.95f, () => Caption(canvas, caption, colour, ink));
            }
        });
        return Easel.Paint(size, size, canvas =>
        {
            if (caption != "")
            {
                var accent = Tint.Of(art.accent);
                using var glow = Ink.Round(size / 2f, size * 0.44f, size * 0.46f, accent.Lighter(0.4f).Faded(0.85f), accent.Faded(0.4f), accent.Faded(0));
                canvas.DrawRect(0, 0, size, size, glow);
            }
            using var shadow = Ink.DropShadow(size * 0.012f, size * 0.028f, size * 0.018f, 0.6f);
            canvas.Put(large, new(0, 0, size, size), shadow);
        });
    }

    /// <summary>The same symbol as it rushes by: smeared along the reel, so a little higher than its cell.</summary>
    public static SKBitmap Blur(SKBitmap symbol)
    {
        var room = symbol.Height / 5;
        return Easel.Paint(symbol.Width, symbol.Height + 2 * room, canvas =>
        {
            using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(0.5f, symbol.Height * 0.085f) };
            canvas.Put(symbol, SKRect.Create(0, room, symbol.Width, symbol.Height), paint);
        });
    }

    static void Rank(SKCanvas canvas, MachineArt art, string rank, SKColor ink)
    {
        var letter = Lettering.Write(rank, 96, art.letters, rank.Length > 1 ? -5 : 0).Centred(50, 50, 80, 70);
        canvas.Draw(
        [
            new(letter.Fattened(9.5f), Finish.Metal, Ramp.Named(art.frame), 3.6f),
            Form.Gloss(letter, rankColours[Array.IndexOf(ranks, rank)], 7, false),
        ], ink, 2.6f);
    }

    static void Caption(SKCanvas canvas, string text, string colour, SKColor ink)
    {
        var tails = Shapes.Polygon((2, 75), (98, 75), (92, 85), (98, 95.5f), (2, 95.5f), (8, 85));
        canvas.Draw(
        [
            Form.Gloss(tails, colour, 3) with { Ramp = Ramp.Of(Tint.Of(colour).Darker(0.32f)) },
            Form.Gold(Shapes.Box(8, 71, 84, 23.5f, 6.5f), 3),
            Form.Gloss(Shapes.Box(11, 74, 78, 17.5f, 4.5f), colour, 4, false),
        ], ink, 2.2f);
        var letters = Lettering.Write(text, 20, LetterStyle.Round, 0.4f).Fitted(50, 82.8f, 68, 12);
        using (var edge = Ink.Rim(Tint.Of(colour).Darker(0.7f), 1.1f)) canvas.DrawPath(letters, edge);
        Glaze.Fill(canvas, letters, Finish.Metal, Ramp.Three("#FFFFFF", "#FFF3C0", "#E8A83A"), 1.4f);
    }
}
