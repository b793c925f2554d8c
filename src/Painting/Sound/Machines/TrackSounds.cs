/*
 * Paints small signs of progress, either as notes through Run or as bells, noise and drips laid on
 * a tape by Short.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>How progress sounds: a ship's bell, cracking ice, a clue, a coin in the bucket.</summary>
static class TrackSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["shipsBell"] = () => Short(1.2, tape => tape.Add(0, 0.9, Bell(1180, 5)).Add(0.2, 0.9, Bell(1180, 5)), Levels.Event),
        ["vudezEviziSpecialSymbolSound"] = () => Short(0.9, tape => tape.Add(0, 0.2, Noise(tape.Chance, 26, 0.9f)).Add(0.06, 0.5, Bell(2640, 9), 0.5f).Add(0.35, 0.22, Drip).Add(0.6, 0.22, Drip, 0.6f), Levels.Event),
        ["clueFound"] = () => Run([62, 65, 68, 74], 0.07, Levels.Event),
        ["alibiHolds"] = () => Run([67, 64, 60], 0.16),
        ["sealInBucket"] = () => Short(0.35, tape => tape.Add(0, 0.3, Bell(2100, 16)), Levels.Soft),
    };

    /// <summary>
    /// Wave counts in turns, so the squared term makes the pitch rise: 600 Hz at first, 600 + 7200
    /// * 0.22 = 2184 Hz when the drip is cut off.
    /// </summary>
    static float Drip(double time) => Fade(-18 * time) * Wave(600 * time + 3600 * time * time);
}
