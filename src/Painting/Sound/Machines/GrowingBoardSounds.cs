/*
 * Paints sounds for a board that grows or shrinks, for suspense, and for thunder, with the Tune
 * turning scale steps into notes. Thunder ignores the tune.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>Sounds of boards that change their shape, and of storms, in each machine's key.</summary>
static class GrowingBoardSounds
{
    /// <summary>
    /// In risingSuspense, i / 4 lifts the line every four notes while i % 2 rocks it: steps 4 5 4
    /// 5, 5 6 5 6, up to 7 8 7 8.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["boardGrows"] = tune => Bellows(tune, [0, 2, 4, 7]),
        ["boardShrinks"] = tune => Bellows(tune, [4, 2, 0, -3]),
        ["risingSuspense"] = tune => Run([.. Enumerable.Range(0, 16).Select(i => tune.Note(4 + i / 4 + i % 2))], 0.08, Levels.Tension, 0.4),
        ["goldenChime"] = tune => Run([tune.Note(14), tune.Note(18), tune.Note(21)], 0.04, Levels.Event),
        ["rollingThunder"] = _ => Thunder(),
    };

    /// <summary>
    /// Brass notes start 0.08 s apart but last 0.32 s, so they pile up into a chord. Four steps end
    /// at 0.56 s; more than six would be cut off by the 0.8 s tape.
    /// </summary>
    static PaintedSound Bellows(Tune tune, int[] steps)
    {
        const double beat = 0.08, held = 0.22;
        var tape = new Tape(0.8);
        tape.Add(0, 0.4, Voices.Swoosh(tape.Chance, 0.4), 0.5f);
        for (var i = 0; i < steps.Length; i++) tape.Add(i * beat, held + 0.1, Voices.Brass(Voices.Pitch(tune.Note(steps[i])), held), 0.5f);
        return tape.Room().Finish(Levels.Event);
    }

    static PaintedSound Thunder()
    {
        var tape = new Tape(2.4);
        tape.Add(0, 0.4, Voices.Noise(tape.Chance, 12, 0.4f), 0.5f);
        // Squaring i widens the gaps from 0.018 s to 0.27 s, so the rumble slows down as it grows
        // softer and jumps between the ears.
        for (var i = 0; i < 9; i++) tape.Add(0.05 + i * i * 0.018, 0.7, Voices.Tom(44 + i * 7 % 17), 1 - i * 0.09f, i % 2 - 0.5f);
        return tape.Room(0.4f).Finish(Levels.Event);
    }
}
