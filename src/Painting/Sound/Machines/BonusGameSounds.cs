/*
 * Maps the sounds of side games to functions that paint on call. Melodic ones are runs of notes,
 * while the rest lay drums, noise or a gliding tone on a short tape, from which the noise also
 * takes its chance.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>Sounds of the games beside the reels.</summary>
static class BonusGameSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["parrotCall"] = () => Short(0.7, tape => tape.Add(0, 0.25, Squawk).Add(0.28, 0.4, Squawk), Levels.Event),
        ["rampGrind"] = () => Short(1, tape => tape.Add(0, 0.3, Tom(120)).Add(0.05, 0.8, Noise(tape.Chance, 3, 0.5f), 0.6f).Add(0.6, 0.35, Tom(160)), Levels.Event),
        ["rampAir"] = () => Run([60, 67, 72, 79, 84, 91], 0.06, Levels.Event),
        ["kiteGust"] = () => SoundEffects.Swoosh(2.2, Levels.Soft),
        ["kiteSoars"] = () => Run([65, 69, 72, 77, 81, 84, 89], 0.07, Levels.Event),
        ["kiteWin"] = () => Run([77, 81, 84, 89, 84, 81, 79, 83, 86, 91, 86, 83], 0.11, Levels.MiddleWin, 0.2),
        ["cardLaid"] = () => Short(0.2, tape => tape.Add(0, 0.12, Noise(tape.Chance, 40, 0.6f)).Add(0.01, 0.15, Tom(220), 0.3f), Levels.Soft),
        ["snailDash"] = () => Short(0.7, tape => tape.Add(0, 0.65, time => Fade(-4 * time) * Wave(380 * time + 700 * time * time)), Levels.Chime),
        ["dialRoll"] = () => Rattle(900, 40, Levels.Soft),
    };

    /// <summary>
    /// Wave counts in turns, so the pitch is the slope of its argument: it falls from 900 by 1000 a
    /// second, to 650 after the first call's 0.25 seconds and 500 after the second's 0.4. The inner
    /// wave makes it rough.
    /// </summary>
    static float Squawk(double time) => Fade(-9 * time) * Wave(900 * time - 500 * time * time + 0.6 * Wave(210 * time));
}
