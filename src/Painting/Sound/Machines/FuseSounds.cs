/*
 * Maps names to functions that paint a sound only when called, so loading the table paints nothing
 * and the caller owns each new PaintedSound.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>How the meters of the fuse machines move on, and the sounds of the plate act.</summary>
static class FuseSounds
{
    /// <summary>
    /// Patter's tape lasts beats * gap + 0.4 s, so fuseHiss takes 16 * 0.05 + 0.4 = 1.2 s. A burst
    /// is 0.4 s long and overlaps the next at smaller gaps; only paddleSplash, at 0.45, leaves a
    /// pause.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["fuseHiss"] = () => Patter(beats: 16, gap: 0.05, decay: 26, sharpness: 0.95f),
        ["fuseRumble"] = () => Patter(beats: 22, gap: 0.055, decay: 12, sharpness: 0.1f),
        ["oilGurgle"] = () => Run([50, 57, 52, 59, 55, 62], 0.09, Levels.Soft, 0.14),
        ["mouseNibble"] = () => Patter(beats: 6, gap: 0.15, decay: 90, sharpness: 0.6f),
        ["paddleSplash"] = () => Patter(beats: 2, gap: 0.45, decay: 9, sharpness: 0.4f),
        ["wingFlap"] = () => Patter(beats: 3, gap: 0.3, decay: 20, sharpness: 0.15f),
        ["plateClink"] = () => Run([96, 103, 100, 103], 0.05, Levels.Chime, 0.4),
        ["circusDrumRoll"] = () => Patter(beats: 40, gap: 0.045, decay: 30, sharpness: 0.5f),
    };
}
