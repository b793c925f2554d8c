/*
 * Paints the train's signals from one base note, and its feature music from tunes written out as
 * text. Arrangements build their tune at each call, while both fanfares share one.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>The night train's whistle, and the music of its features.</summary>
static class SleeperSounds
{
    /// <summary>
    /// Star, latch and whistle count from this note and move with it; the tunes name their key in
    /// their own text and do not.
    /// </summary>
    const int Key = 65;

    static readonly Tune journey = new("dorian F 126 whistle 71 gallop");

    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["sleeperRespins"] = () => new Arrangement(new("minor F 150 marimba 12 gallop")).Play(),
        ["sleeperPick"] = () => new Arrangement(new("major F 116 bell 40 swing")).Play(),
        ["sleeperArrival"] = () => Wins.Fanfare(journey, 4, Levels.Jackpot),
        ["sleeperTerminus"] = () => Wins.Fanfare(journey, 3, Levels.BigWin),
        ["sleeperStar"] = () => Run([Key + 12, Key + 19, Key + 24], 0.05, Levels.Landing, 0.5),
        ["sleeperLatch"] = () => Run([Key, Key + 7, Key + 16], 0.07, Levels.Chime, 0.6),
        ["sleeperWhistle"] = () => Short(2.4, Whistle, Levels.Event),
    };

    // a short blast and a long one, over puffs that come nearer
    static Tape Whistle(Tape tape)
    {
        // Three flutes at 72, 75 and 79 sound together, first for 0.3 s, then from 0.4 s to 1.5 s.
        foreach (var note in new[] { 7, 10, 14 })
            tape.Add(0, 0.3, Flute(Pitch(Key + note), 0.3, tape.Chance), 0.4f).Add(0.4, 1.1, Flute(Pitch(Key + note), 1.1, tape.Chance), 0.4f);
        // The gain climbs from 0.15 to 0.48. The last puff ends at 2.07 s, which leaves the echo
        // room on the 2.4 s tape.
        for (var puff = 0; puff < 12; puff++) tape.Add(puff * 0.17, 0.2, Noise(tape.Chance, 22, 0.35f), 0.15f + 0.03f * puff);
        return tape.Room(0.25f);
    }
}
