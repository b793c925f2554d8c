/*
 * Paints the sounds that belong to one machine, from the music text in its art. Make builds a Tune
 * from that text and hands it, with the art, to the function stored under the name. Most entries
 * pick notes of the tune and pass them to SoundEffects, so they fit the machine's music without
 * further settings. Landing turns a step into four rising notes: step 2 plays notes 2, 4, 6 and 9.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>A machine's own sounds, in the key and with the lead instrument of its music. Lists are numbered from 0.</summary>
public static class MachineSounds
{
    /// <summary>
    /// The two pieces of music ignore the tune they are given and build their own from the art,
    /// since free spins need another second argument, 1.16. A number inside Note picks a note of
    /// the tune, while one added after it, as in specialFeatureWin, shifts the height itself.
    /// </summary>
    static readonly IReadOnlyDictionary<string, Func<MachineArt, Tune, PaintedSound>> sounds = new Dictionary<string, Func<MachineArt, Tune, PaintedSound>>
    {
        ["spinningSounds0"] = (_, tune) => Rattle(Voices.Pitch(tune.Note(0))),
        ["spinningSounds1"] = (_, tune) => Rattle(Voices.Pitch(tune.Note(2))),
        ["spinningSounds2"] = (_, tune) => Rattle(Voices.Pitch(tune.Note(4))),
        ["spinButtonSound"] = (_, tune) => Run([tune.Note(0), tune.Note(4), tune.Note(7)], 0.05, 0.6f, 0.35, 0.1f),
        ["reelStopSound"] = (_, tune) => Thud(Voices.Pitch(tune.Note(0))),
        ["backgroundMusic"] = (art, _) => new Tune(art.music).Compose(),
        ["freeSpinsMusic"] = (art, _) => new Tune(art.music, 1.16).Compose(),
        ["wildSoundOverride"] = (_, tune) => Run([tune.Note(7), tune.Note(9), tune.Note(11), tune.Note(14)], 0.06),
        ["expandingWildOverride"] = (_, tune) => Run([.. Enumerable.Range(0, 10).Select(i => tune.Note(i))], 0.05),
        ["scatterSoundOverride0"] = (_, tune) => Landing(tune, 0),
        ["scatterSoundOverride1"] = (_, tune) => Landing(tune, 2),
        ["scatterSoundOverride2"] = (_, tune) => Landing(tune, 4),
        ["scatterSoundOverride3"] = (_, tune) => Landing(tune, 7),
        ["scatterSoundOverride4"] = (_, tune) => Landing(tune, 9),
        ["bonusSoundOverride0"] = (_, tune) => Landing(tune, 1),
        ["bonusSoundOverride1"] = (_, tune) => Landing(tune, 3),
        ["bonusSoundOverride2"] = (_, tune) => Landing(tune, 5),
        ["bonusSoundOverride3"] = (_, tune) => Landing(tune, 8),
        ["bonusSoundOverride4"] = (_, tune) => Landing(tune, 10),
        ["symbolLocked"] = (_, tune) => Thud(Voices.Pitch(tune.Note(7))),
        ["respin"] = (_, tune) => Run([tune.Note(7), tune.Note(4), tune.Note(7)], 0.07, 0.6f, 0.5),
        ["freeSpinsStartSound"] = (_, tune) => Fanfare(tune.Note(0), 2),
        ["freespinsStart"] = (_, tune) => Fanfare(tune.Note(0), 1),
        ["specialFeatureWin"] = (_, tune) => Fanfare(tune.Note(0) + 2, 2),
    };

    /// <summary>
    /// The names that Make accepts.
    /// </summary>
    public static IEnumerable<string> Names => sounds.Keys;

    /// <summary>
    /// An unknown name throws a KeyNotFoundException. The tune is built anew at each call, so
    /// nothing is kept between sounds.
    /// </summary>
    public static PaintedSound Make(MachineArt art, string name) => sounds[name](art, new Tune(art.music));

    // each landing symbol sounds higher than the one before it
    static PaintedSound Landing(Tune tune, int step) => Run([tune.Note(step), tune.Note(step + 2), tune.Note(step + 4), tune.Note(step + 7)], 0.045, 0.7f, 0.8);
}
