/*
 * Draws the band around the board, from the board's edge out to Breadth, and the ornaments on its
 * corners. Paint picks one method by the art's frame style; most of these lay a ground with Band
 * or Inlaid and then repeat small pieces on it with Set. Rings of FrameShape give all the
 * outlines, so a style needs to know nothing of the board's steps. The corners come last and cover
 * the band.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>What the frame around the reels is made of.</summary>
public enum FrameStyle
{
    /// <summary>
    /// Lamps comes first and is therefore what an art without a frame style gets.
    /// </summary>
    Lamps, Smooth, Rivets, Gems, Pearls, Rope, Wood, Bamboo, Stone, Candy, Neon, Vine, Meander, Teeth, Chain,

    // these are each a Trim
    Checks, Harlequin, Tiles, Scales, Waves, Pennants, Keys, Film, Rails, Truss, Honeycomb, Shards, Runes, Bones, Thorns, Garland, Laurel,
}

/// <summary>Paints the frame's band around a board, in the machine's style.</summary>
sealed class Moulding(SKCanvas canvas, MachineArt art, FrameShape board)
{
    /// <summary>
    /// A corner picture is 76 wide and centred 0.76 * 34 = 25.84 outside the board, so it reaches
    /// 63.84: just within FrameShape.Margin of 64. A broader band needs a wider margin.
    /// </summary>
    public const float Breadth = 34;

    readonly Ramp metal = Ramp.Named(art.frame);
    readonly SKColor dark = Tint.Of(art.dark), accent = Tint.Of(art.accent), face = Tint.Of(art.face);

    /// <summary>What the band takes from the picture book.</summary>
    public static IEnumerable<string> Pictures(MachineArt art) => art.corner == "" ? [] : [art.corner];

    public void Paint()
    {
        // Styles without a method of their own fall through to Trimmed, which leaves them to Trim.
        Action band = art.frameStyle switch
        {
            FrameStyle.Lamps => Lamps,
            FrameStyle.Smooth => Smooth,
            FrameStyle.Rivets => Rivets,
            FrameStyle.Gems => Gems,
            FrameStyle.Pearls => Pearls,
            FrameStyle.Rope => Rope,
            FrameStyle.Wood => Wood,
            FrameStyle.Bamboo => Bamboo,
            FrameStyle.Stone => Stone,
            FrameStyle.Candy => Candy,
            FrameStyle.Neon => Neon,
            FrameStyle.Vine => Vine,
            FrameStyle.Meander => Meander,
            FrameStyle.Teeth => Teeth,
            FrameStyle.Chain => Chain,
            _ => Trimmed,
        };
        band();
        // clear of the board: the shade before its drums would darken them
        foreach (var corner in board.EndCorners(Breadth * 0.76f)) Corner(corner.X, corner.Y);
    }

    bool HasJewels => art.frameStyle is FrameStyle.Lamps or FrameStyle.Gems or FrameStyle.Meander;

    /// <summary>
    /// Set asks this too, to keep its pieces clear of the ornaments.
    /// </summary>
    bool HasCorners => art.corner != "" || HasJewels;

    /// <summary>The art's picture, or a jewel for the styles that want one.</summary>
    void Corner(float x, float y)
    {
        Form[] jewel = [new(Star(50, 50, 50, 36, 8, 22.5f).Softened(8), Finish.Metal, metal, 9), Form.Gloss(Oval(50, 50, 25), art.face, 18)];
        // A picture named by the art takes the place of the jewel, whatever the style.
        if (art.corner != "") canvas.At(x - 38, y - 38, 0.76f, () => canvas.Draw(PictureBook.Open(art.corner), dark.Darker(0.45f), 3.4f));
        else if (HasJewels) canvas.At(x - 30, y - 30, 0.6f, () => canvas.Draw(jewel, dark.Darker(0.45f), 4));
    }

    void Lamps()
    {
        Inlaid(dark.Lighter(0.14f));
        // Along divides each straight piece evenly: 300 / 46 gives 6 parts of 50 and so five
        // lamps. Even a short piece has one.
        foreach (var at in board.Along(Breadth / 2, 46))
        {
            using (var glow = Ink.Round(at.X, at.Y, 17, accent.Lighter(0.5f).Faded(0.7f), accent.Faded(0))) canvas.DrawCircle(at, 17, glow);
            // The light's centre lies a little up and to the left of the lamp, which makes it look
            // round.
            using var lamp = Ink.Round(at.X - 1.5f, at.Y - 2, 8, SKColors.White, accent.Lighter(0.45f), accent);
            canvas.DrawCircle(at, 6.4f, lamp);
        }
    }

    void Smooth()
    {
        Band(Finish.Metal, metal, 15);
        Thread(0.5f, accent, 4);
    }

    void Rivets()
    {
        Band(Finish.Metal, metal, 5);
        // 184 is four steps of the rivets below, whose heads are drawn over these seams.
        Set(184, _ => [Form.Flat(Box(-1, -16, 2, 32), art.dark)]);
        Set(46, _ => [new(Oval(0, 0, 7), Finish.Metal, metal, 7)]);
    }

    void Gems()
    {
        Band(Finish.Metal, metal, 9);
        Set(50, i => [i % 2 == 0 ? Form.Gloss(Polygon((-19, 0), (0, -12), (19, 0), (0, 12)), art.face, 8) : Form.Gloss(Oval(0, 0, 8), art.accent, 7)]);
    }

    void Pearls()
    {
        Inlaid(dark);
        Set(24, i => [Form.Gloss(Oval(0, 0, 11), i % 2 == 0 ? "#F4EEF8" : art.accent.Lighter(0.5f), 11)]);
    }

    void Rope()
    {
        Band(Finish.Flat, Ramp.Of(metal.Dark), 2);
        Set(19, _ => [new(Oval(0, 0, 9.5f, 22, 38), Finish.Matte, metal, 8)]);
    }

    void Wood()
    {
        Band(Finish.Matte, metal, 6);
        // The remainders scatter the grain without chance, so the same art gives the same picture:
        // the first term runs -9, -2, 5, -7 and stays within -9 to 9. The colour goes on as text,
        // which keeps its alpha.
        Set(74, i => [Form.Flat(Oval(0, i * 7 % 19 - 9, 44, 0.9f).With(Oval(20, i * 11 % 21 - 10, 26, 0.7f)), metal.Dark.Faded(0.6f).ToString())]);
        Set(260, _ => [Form.Steel(Box(-9, -18, 18, 36, 3), 3), Form.Steel(Oval(0, 0, 4), 3)]);
    }

    void Bamboo()
    {
        Band(Finish.Gloss, metal, 16);
        Set(120, _ => [new(Box(-5, -20, 10, 40, 5), Finish.Gloss, metal, 5)]);
    }

    void Stone()
    {
        Band(Finish.Flat, Ramp.Of(metal.Dark), 2);
        // Heights go 36, 38, 40 and the top rises by half of that, which keeps each stone centred.
        // The shades go 0, 0.12, 0.24, 0.06, 0.18, so neighbours differ.
        Set(58, i => [new(Box(-27, -18 - i % 3, 54, 36 + i % 3 * 2, 7), Finish.Matte, Ramp.Of(metal.Own.Darker(i * 7 % 5 * 0.06f)), 6)]);
    }

    void Candy()
    {
        Band(Finish.Gloss, metal, 16);
        // The stripes are joined to one clip and the whole band is filled again through it: gloss
        // and bevel run on along the frame instead of starting anew at each stripe.
        var stripes = Patterns.Joined(Patterns.Along(board.Ring(Breadth / 2), 52).Select(place => Put(Polygon((-24, 24), (0, -24), (24, -24), (0, 24)), place)));
        canvas.Clipped(stripes, () => Band(Finish.Gloss, Ramp.Of(face), 16));
    }

    void Neon()
    {
        Band(Finish.Matte, Ramp.Of(dark.Lighter(0.06f)), 4);
        // Two tubes, 8.5 and 25.5 from the board. Each goes from a wide blurred line to a thin,
        // nearly white one, so the core must be drawn last.
        foreach (var (share, colour) in new[] { (0.25f, accent), (0.75f, face) })
        {
            Thread(share, colour, 14, 7);
            Thread(share, colour.Lighter(0.2f), 7);
            Thread(share, colour.Lighter(0.9f), 2.5f);
        }
    }

    void Vine()
    {
        Band(Finish.Matte, metal, 14);
        var leaf = Path("M0 0 C8 -13 24 -12 34 0 C24 12 8 13 0 0Z");
        // The leaf turns about its own base at -12, so the leaves lean to alternate sides while
        // their stems stay on the middle line.
        Set(30, i => [Form.Gloss(leaf.Moved(-12, 0).Turned(i % 2 == 0 ? 32 : -32, -12, 0), i % 3 == 0 ? "#58C038" : "#2A8E30", 5)]);
        Set(170, _ => Things.Blossom(art.accent, art.face, 5).Placed(0, 0, 40));
    }

    void Meander()
    {
        Inlaid(dark.Lighter(0.1f), 0.14f);
        // The piece runs from -13 to 13 at the same height, and a step of 26 joins it to the next
        // in one line.
        Set(26, _ => [Form.Flat(Tube(Path("M-13 8 L-9 8 L-9 -8 L8 -8 L8 2 L-1 2 M-9 8 L13 8"), 3), metal.Own.Lighter(0.3f).ToString())]);
    }

    void Teeth()
    {
        Inlaid(face, 0.14f);
        Set(28, _ => [Form.Gloss(Polygon((-13, 11), (0, -11), (13, 11)), art.accent, 3, false)]);
    }

    void Chain()
    {
        Band(Finish.Matte, Ramp.Of(dark.Lighter(0.18f)), 5);
        // The link ends at 17 and the next begins at 52 - 17 = 35; the bar from 11 to 41 overlaps
        // each by 6.
        Set(52, _ => [new(Tube(Box(-17, -9, 34, 18, 9), 6.5f), Finish.Metal, metal, 3), new(Box(11, -4, 30, 8, 4), Finish.Metal, metal, 4)]);
    }

    void Trimmed()
    {
        var trim = Trim.Of(art);
        Inlaid(Tint.Of(trim.Ground), 0.1f);
        Set(trim.Step, trim.Piece);
    }

    /// <summary>
    /// Cutting out Ring(0) leaves the drums inside the frame uncovered.
    /// </summary>
    void Band(Finish finish, Ramp ramp, float bevel) => Glaze.Fill(canvas, board.Ring(Breadth).Without(board.Ring(0)), finish, ramp, bevel);

    /// <summary>
    /// The edge is the share of the breadth left as metal on either side: 0.25 puts the inlay
    /// between 8.5 and 25.5. It is filled after the threads and covers their inner halves, so a
    /// dark line stays around it.
    /// </summary>
    void Inlaid(SKColor colour, float edge = 0.25f)
    {
        Band(Finish.Metal, metal, 9);
        Thread(edge, metal.Dark.Faded(0.85f), 3);
        Thread(1 - edge, metal.Dark.Faded(0.85f), 3);
        Glaze.Fill(canvas, board.Ring(Breadth * (1 - edge)).Without(board.Ring(Breadth * edge)), Finish.Gloss, Ramp.Of(colour), 7);
    }

    /// <summary>
    /// A share of 0 is the board's edge and 1 the outer edge of the band.
    /// </summary>
    void Thread(float share, SKColor colour, float width, float blur = 0)
    {
        using var line = Ink.Line(colour, width, blur);
        canvas.DrawPath(board.Ring(Breadth * share), line);
    }

    /// <summary>Sets pieces along the middle of the band; each is described around 0 0, with the band running along x.</summary>
    void Set(float step, Func<int, Form[]> piece)
    {
        var ring = board.Ring(Breadth / 2);
        // a piece that runs around a corner would stick out behind it
        var places = HasCorners ? Patterns.Between(board.EndCorners(Breadth / 2), ring, step) : Patterns.Along(ring, step);
        // The number given to each piece counts on around the ring; styles use it to alternate
        // colours and shapes.
        foreach (var (i, place) in places.Index())
            canvas.Draw([.. piece(i).Select(body => body with { Shape = Put(body.Shape, place) })], dark.Darker(0.45f), 0.8f);
    }

    /// <summary>
    /// Turning comes first, while the piece still lies around 0 0; after the move it would swing
    /// away from its place.
    /// </summary>
    static SKPath Put(SKPath shape, (SKPoint At, float Turn) place) => shape.Turned(place.Turn, 0, 0).Moved(place.At.X, place.At.Y);
}
