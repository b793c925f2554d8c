/*
 * Paints a cart and an engine that swell and fade over one shared length. The cart also wanders
 * across the ears, while the engine stays in the middle.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>What passes from left to right.</summary>
static class VehicleSounds
{
    const double Seconds = 2.2;

    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["cartRattle"] = () => Short(Seconds, Clatter, Levels.Event),
        ["engineRoar"] = () => Short(Seconds, tape => tape.Add(0, Seconds, Engine), Levels.Event),
    };

    // two axles over each joint of the rails
    static Tape Clatter(Tape tape)
    {
        // Nine joints, from 0 to 1.76 s, so that the last bell ends before the tape does.
        for (var joint = 0.0; joint < Seconds - 0.3; joint += 0.22)
        {
            // Goes from -0.8 to 0.48; Lay takes roots of 1 - pan and 1 + pan, so it must stay
            // within -1 and 1.
            var side = (float)(joint / Seconds * 1.6 - 0.8);
            foreach (var at in new[] { joint, joint + 0.07 })
                tape.Add(at, 0.08, Noise(tape.Chance, 60, 0.5f), Swell(at), side).Add(at, 0.15, Bell(620, 30), Swell(at) * 0.5f, side);
        }
        return tape;
    }

    static float Engine(double time)
    {
        // The pitch is the slope of this, 55 + 56 * time: from 55 Hz up to about 178 Hz.
        var turns = 55 * time + 28 * time * time;
        return Swell(time) * MathF.Tanh(2 * (Wave(turns) + 0.7f * Wave(2 * turns) + 0.5f * Wave(3 * turns))) * (0.75f + 0.25f * Wave(turns / 4));
    }

    /// <summary>
    /// Half a wave: silent at 0, full at 1.1 s, silent again at 2.2 s. It expects time on the tape,
    /// not within a note.
    /// </summary>
    static float Swell(double time) => Wave(time / Seconds / 2);
}
