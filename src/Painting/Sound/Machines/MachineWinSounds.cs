/*
 * Pairs the names of wins and rewards with functions that paint them from a machine's Tune. Small
 * rewards spell out their steps for Jingle, while the marches borrow chords from the tune's Theme
 * and Answer, so they change with the music. The Levels value beside an entry sets how loud it is
 * meant to be, and is chosen apart from the notes: levelUpVIP has a longer count than levelUp but
 * the same level. The lambdas keep nothing between calls.
 */
using static Brightwin.Painting.Wins;

namespace Brightwin.Painting;

/// <summary>
/// Wins and rewards in the key of a machine. Where a sound of all machines has such a name too, this one takes its place in the
/// machine. Of a numbered list one is drawn each time.
/// </summary>
static class MachineWinSounds
{
    /// <summary>
    /// The numbers at the end of a name must run on from 0, as the list is drawn from by number.
    /// The slices [..3] and [..2] need a theme or answer with at least that many chords, and a
    /// shorter one throws when the sound is painted, not when the table is built. jackpotWin joins
    /// the whole theme to the first two chords of the answer: four chords in the theme make a march
    /// of six.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["tinyWinSound0"] = tune => Jingle(tune, [3, 4, 5], 0.07, Levels.TinyWin, 0.6),
        ["tinyWinSound1"] = tune => Jingle(tune, [5, 4, 6], 0.08, Levels.TinyWin, 0.6),
        ["tinyWinSound2"] = tune => Jingle(tune, [4, -1, 5], 0.06, Levels.TinyWin, 0.6),
        ["smallWinSound0"] = tune => Jingle(tune, [3, 4, 5, 6, 7], 0.075, Levels.SmallWin),
        ["smallWinSound1"] = tune => Jingle(tune, [6, 5, 4, 5, 6, 7], 0.08, Levels.SmallWin),
        ["smallWinSound2"] = tune => Jingle(tune, [3, 3, -1, 5, -1, 6], 0.075, Levels.SmallWin),
        ["midWinSound0"] = tune => Hook(tune, Levels.MiddleWin),
        ["midWinSound1"] = tune => Fanfare(tune, 1, Levels.MiddleWin),
        ["bigWinSound0"] = tune => Hit(tune, 0, 1.8, Levels.BigWin),
        ["bigWinSound1"] = tune => Fanfare(tune, 1, Levels.BigWin),
        ["bigWinCountUp"] = tune => Drive(tune, Levels.MiddleWin),
        ["bigWinSmallSound0"] = tune => March(tune, tune.Theme.Chords, Levels.BigWin),
        ["bigWinSmallSound1"] = tune => March(tune, tune.Answer.Chords, Levels.BigWin),
        ["bigWinMediumSound0"] = tune => March(tune, tune.Theme.Chords[..3], Levels.BigWin),
        ["bigWinMediumSound1"] = tune => March(tune, tune.Answer.Chords[..3], Levels.BigWin),
        ["bigWinTier"] = tune => Hit(tune, 2, 1.1, Levels.MiddleWin),
        ["jackpotWin"] = tune => March(tune, [.. tune.Theme.Chords, .. tune.Answer.Chords[..2]], Levels.Jackpot),
        ["fiveOfAKind"] = tune => Jingle(tune, [3, 4, 5, 6, 7, 8, 9], 0.065, Levels.MiddleWin),
        ["cashBack"] = tune => Jingle(tune, [9, 10, 11, 12, 11, 12], 0.05, Levels.SmallWin),
        ["doubleUpWinSound"] = tune => Fanfare(tune, 1, Levels.MiddleWin),
        ["flashingWinSound"] = tune => Jingle(tune, [6, 8], 0.09, Levels.Soft, 0.4),
        ["collectWinSound"] = tune => Jingle(tune, [2, 3, 4, 5, 6, 8], 0.05, Levels.SmallWin),
        ["levelUp"] = tune => Fanfare(tune, 2, Levels.MiddleWin),
        ["levelUpVIP"] = tune => Fanfare(tune, 3, Levels.MiddleWin),
        ["freeSpinsStartSound"] = tune => Fanfare(tune, 2, Levels.BigWin),
        ["wheelWin"] = tune => Fanfare(tune, 2, Levels.BigWin),
        ["jackpotChime"] = tune => Jingle(tune, [3, 4, 5, 6, 7], 0.06, Levels.MiddleWin),
        ["multiplierChange"] = tune => Jingle(tune, [3, 4, 5, 6], 0.07, Levels.Event),
        ["getStar"] = tune => Jingle(tune, [6, 7, 8, 9], 0.05, Levels.Landing),
        ["getWild"] = tune => Jingle(tune, [4, 5, 7], 0.05, Levels.Landing, 0.5),
    };
}
