namespace Brightwin.Painting;

/// <summary>
/// How a band accompanies: one bar for each player, one sign for each half beat, "." for a rest. Bass and strings play digits,
/// the steps above the chord's root; "c" strikes the whole chord; drums play "X" loud and "x" softly.
/// </summary>
/// <param name="Swing">How much later each second half beat comes, in beats.</param>
/// <param name="Rests">Chance that the melody leaves out a weak note.</param>
sealed record TuneStyle(string Bass, string Strings, string Kick, string Snare, string Cymbal, double Swing = 0, double Rests = 0.32, bool HasPad = true)
{
    public static readonly IReadOnlyDictionary<string, TuneStyle> ByName = new Dictionary<string, TuneStyle>
    {
        ["pop"] = new("00040004", "02427424", "X...X...", "..X...X.", "XxXxXxXx"),
        ["march"] = new("0...4...", "..c...c.", "X...X...", "X.xxX.Xx", "....X...", Rests: 0.4, HasPad: false),
        ["polka"] = new("0.4.0.4.", ".c.c.c.c", "X.x.X.x.", ".x.x.x.x", "........", Rests: 0.12, HasPad: false),
        ["waltz"] = new("0.....", "..c.c.", "x.....", "......", "..x.x.", Rests: 0.45),
        ["jig"] = new("0..4..", "024742", "X..x..", "..x..x", "XxxXxx", Rests: 0.08, HasPad: false),
        ["swing"] = new("0.2.4.5.", "c..c....", "x...x...", "..x...x.", "X.XxX.Xx", Swing: 0.16, HasPad: false),
        ["gallop"] = new("0.440.44", ".c.c.c.c", "X...X...", "x.xxx.xx", "..X...X.", Swing: 0.06, Rests: 0.45, HasPad: false),
        ["latin"] = new("0..4..0.", "c.cc.c.c", "X..x..x.", "..x..x..", "XxxXxxXx", Rests: 0.25, HasPad: false),
        ["island"] = new("0..02.4.", "..c...c.", "....X...", "....x...", "xxXxxxXx", Swing: 0.1, Rests: 0.42, HasPad: false),
        ["disco"] = new("07070707", ".c...c.c", "X.X.X.X.", "..X...X.", ".X.X.X.X"),
        ["rock"] = new("00000044", "c..c..c.", "X..xX...", "..X...X.", "XXXXXXXX", Rests: 0.4, HasPad: false),
        ["epic"] = new("0..0..0.", "04740474", "X..X..X.", "......xX", "........", Rests: 0.62),
        ["calm"] = new("0.......", "02479742", "........", "........", "........", Rests: 0.6),
    };

    /// <summary>Half beats in a bar.</summary>
    public int Length => Bass.Length;
}
