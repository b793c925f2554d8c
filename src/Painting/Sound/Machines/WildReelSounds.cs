/*
 * Paints the throws, drips, pops and impacts that bring wilds to the reels. Most entries layer
 * voices on one tape through Mix; the plainer ones borrow Run, Thud or Click.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>How wilds sound on their way to the reels.</summary>
static class WildReelSounds
{
    /// <summary>
    /// In daggerThrow the hit comes at 0.18 s, just before the swoosh ends. In cornBurst, Add
    /// returns the same tape, so Aggregate lays sixteen pops on it; the remainders scatter them
    /// without chance: starts 0, 0.08, 0.12, 0.16 s and pitches 500, 1050, 830, 610 Hz.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["daggerThrow"] = () => Mix(0.8, tape => tape.Add(0, 0.2, Voices.Swoosh(tape.Chance, 0.2)).Add(0.18, 0.3, Tom(140)).Add(0.18, 0.6, Bell(2900, 9), 0.4f)),
        ["brewDrip"] = () => Mix(0.25, tape => tape.Add(0, 0.22, time => Fade(-18 * time) * Wave(420 * time + 3200 * time * time)), Levels.Soft),
        ["blackHoleOpens"] = () => Mix(1.4, tape => tape.Add(0, 1.3, Voices.Swoosh(tape.Chance, 1.3), 0.7f).Add(0, 1.3, Pad(55, 1.2)).Room(0.3f)),
        ["wildImpact"] = () =>
            Mix(0.6, tape => tape.Add(0, 0.5, Kick).Add(0, 0.4, Noise(tape.Chance, 12, 0.4f), 0.6f).Add(0.02, 0.5, Bell(1320, 8), 0.3f), Levels.Landing),
        ["stickerAppear"] = () => Run([79, 86], 0.05, Levels.Chime, 0.35),
        ["stickerHit"] = () => Thud(160),
        ["peakRumble"] = () => Mix(1.6, tape => tape.Add(0, 1.5, Noise(tape.Chance, 2, 0.03f)).Add(0, 1.4, Pad(46, 1.3), 0.6f)),
        ["peakEruption"] = () => Mix(1.3, tape => tape.Add(0, 0.6, Kick).Add(0, 1.2, Noise(tape.Chance, 3.5, 0.15f)).Room(0.25f)),
        ["cornPop"] = () => Click(700),
        ["cornBurst"] = () => Mix(1, tape => Enumerable.Range(0, 16).Aggregate(tape, (pops, i) => pops.Add(i * 0.05 + i * 7 % 4 * 0.01, 0.06, Pop(500 + i * 5 % 7 * 110)))),
    };

    /// <summary>
    /// Returns a voice that remembers its pitch, so that pops of different pitch can lie on one
    /// tape.
    /// </summary>
    static Tone Pop(double pitch) => time => Fade(-80 * time) * Wave(pitch * time);

    /// <summary>
    /// Like Short, but with Levels.Event when no level is given.
    /// </summary>
    static PaintedSound Mix(double length, Func<Tape, Tape> play, double level = Levels.Event) => play(new Tape(length)).Finish(level);
}
