/*
 * Builds the effects that the sound tables share, by laying voices on a Tape and finishing it at a
 * level. One-shot sounds go through Short, while Rattle and Tension make their own looping tapes,
 * whose voices must meet at the seam. Add records a voice at once and in order, and noise draws
 * from the tape's own Chance, which starts from the same seed on a new tape: a sound comes out the
 * same each time, but reordering its Add calls can change its noise. Room has to come before
 * Finish, which uses the tape up.
 */
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>The game's effects, built from its instruments.</summary>
static class SoundEffects
{
    /// <summary>
    /// The pitch is the slope of the turns, pitch * (1 - 4 * time), so a click at 1500 Hz has sunk
    /// to 1020 Hz after 0.08 s.
    /// </summary>
    public static PaintedSound Click(double pitch = 1500) =>
        Short(0.09, tape => tape.Add(0, 0.08, time => Fade(-70 * time) * Wave(pitch * time - pitch * 2 * time * time)).Add(0, 0.02, Noise(tape.Chance, 260, 0.7f), 0.5f), Levels.Click);

    public static PaintedSound Coin() => Short(0.7, tape => tape
        .Add(0, 0.6, Bell(2350, 9), 0.6f, -0.2f)
        .Add(0.055, 0.6, Bell(3140, 8), 0.7f, 0.2f)
        .Add(0, 0.03, Noise(tape.Chance, 150, 0.95f), 0.25f)
        .Room(0.15f), Levels.Chime);

    public static PaintedSound Swoosh(double length = 0.35, double level = Levels.Click) => Short(length, tape => tape.Add(0, length, Voices.Swoosh(tape.Chance, length)), level);

    /// <summary>Notes one after the other on a bell and a string.</summary>
    public static PaintedSound Run(double[] notes, double step, double level = Levels.Chime, double ring = 0.9, float room = 0.22f) => Short(notes.Length * step + ring, tape =>
    {
        // Notes ring on over the next ones. The last ends one step before the tape does.
        for (var i = 0; i < notes.Length; i++)
        {
            // The bells go round from left to middle to right.
            tape.Add(i * step, ring, Bell(Pitch(notes[i]), 5.5), 0.5f, (i % 3 - 1) * 0.4f);
            // The string doubles the bell an octave, twelve half tones, lower.
            tape.Add(i * step, ring * 0.8, Pluck(tape.Chance, Pitch(notes[i] - 12), 0.6f), 0.4f);
        }
        return tape.Room(room);
    }, level);

    /// <summary>The reels' rattle; whole turns of it fit the loop.</summary>
    public static PaintedSound Rattle(double pitch, int ticks = 20, double level = Levels.Rattle)
    {
        var tape = new Tape(1) { Loop = true };
        // An accent falls on every fourth tick, so only a multiple of four keeps the beat even
        // across the seam.
        for (var i = 0; i < ticks; i++)
        {
            var tone = i % 4 == 0 ? pitch * 1.2 : pitch;
            tape.Add(i / (double)ticks, 0.05, Noise(tape.Chance, 120, 0.8f), 0.5f + 0.1f * (i % 2), i % 2 * 0.5f - 0.25f);
            tape.Add(i / (double)ticks, 0.045, time => Fade(-80 * time) * Wave(tone * time), 0.5f);
        }
        // Lives outside the voice because each sample moves it 6 % of the way to fresh noise,
        // which dulls the hiss. The voice therefore has to be called once per sample, in order.
        var air = 0f;
        // As long as the tape, so Add leaves its ends unfaded; the 70 Hz hum makes whole turns in
        // the second and meets itself.
        tape.Add(0, 1, time => (air += 0.06f * (tape.Chance.Next() - air)) * 0.5f + 0.10f * Wave(70 * time));
        return tape.Finish(level);
    }

    /// <summary>Soft bursts of noise at even gaps: a hiss, a nibble, a drum roll.</summary>
    public static PaintedSound Patter(int beats, double gap, double decay, float sharpness) => Short(beats * gap + 0.4, tape =>
    {
        // Every other burst is softer, so that it sounds like strokes and not like a machine.
        for (var i = 0; i < beats; i++) tape.Add(i * gap, 0.4, Noise(tape.Chance, decay, sharpness), i % 2 == 0 ? 1 : 0.7f);
        return tape;
    }, Levels.Soft);

    /// <summary>
    /// The term with 5 squeezes extra turns into the beginning, so the pitch drops quickly towards
    /// 38 Hz.
    /// </summary>
    public static PaintedSound Boom() => Short(1.5, tape => tape
        .Add(0, 1.4, time => Fade(-3.5 * time) * Wave(38 * time + 5 * (1 - Fade(-14 * time))))
        .Add(0, 1.4, Noise(tape.Chance, 4, 0.12f), 1.2f)
        .Add(0, 0.3, Noise(tape.Chance, 18, 0.7f), 0.6f)
        .Room(0.25f), Levels.Event);

    /// <summary>
    /// ring is a pitch in hertz, not a note number as in Run.
    /// </summary>
    public static PaintedSound Thud(double ring) => Short(0.4, tape => tape
        .Add(0, 0.3, time => Fade(-16 * time) * Wave(70 * time + 1.1 * (1 - Fade(-40 * time))))
        .Add(0, 0.05, Noise(tape.Chance, 90, 0.6f), 0.6f)
        .Add(0.004, 0.3, Bell(ring, 22), 0.16f), Levels.ReelStop);

    /// <summary>Beats under a hovering chord, round after round.</summary>
    public static PaintedSound Tension(double root)
    {
        var tape = new Tape(2) { Loop = true };
        // Sixteen beats of 0.125 s fill the two seconds exactly; what rings past the end wraps
        // round to the start.
        for (var i = 0; i < 16; i++)
        {
            tape.Add(i * 0.125, 0.12, Tom(i % 4 == 0 ? 92 : 70), i % 4 == 0 ? 0.6f : 0.3f);
            tape.Add(i * 0.125, 0.2, Bell(Pitch(root + 24 + i % 4), 16), 0.22f, i % 2 * 0.8f - 0.4f);
        }
        // Rounding to whole hertz gives whole turns in two seconds, so the unfaded chord has no
        // click at the seam: 110.4 becomes 110 Hz, 220 turns.
        foreach (var note in new[] { 0, 6, 12 })
            tape.Add(0, 2, time => 0.7f * Wave(Math.Round(Pitch(root - 12 + note)) * time) * (0.7f + 0.3f * Wave(8 * time)), 0.11f);
        return tape.Room(0.2f).Finish(Levels.Tension);
    }

    /// <summary>What the tension ends with, whether it was worth it or not: mostly it wasn't.</summary>
    public static PaintedSound Release(double root, double level = Levels.Soft) => Short(1.1, tape => tape
        .Add(0, 0.6, Kick, 0.5f)
        .Add(0, 1, Noise(tape.Chance, 6, 0.9f), 0.12f)
        .Add(0, 1, Bell(Pitch(root + 12), 4), 0.4f, -0.3f)
        .Add(0, 1, Bell(Pitch(root + 19), 4), 0.3f, 0.3f)
        .Room(0.25f), level);

    /// <summary>
    /// What reaches past length is cut off, so leave time for the echo. The tape's memory passes to
    /// the sound, so play must not keep the tape.
    /// </summary>
    public static PaintedSound Short(double length, Func<Tape, Tape> play, double level) => play(new Tape(length)).Finish(level);
}
