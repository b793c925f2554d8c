/*
 * Paints a single bell stroke that fills its 1.4 s tape, whose last 0.05 s Finish fades out.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The bells of the belfry.</summary>
static class OwnJackpotSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["bellToll"] = () => Short(1.4, tape => tape.Add(0, 1.4, Voices.Bell(Voices.Pitch(57), 3.5)), Levels.Event),
    };
}
