/*
 * Maps the names of reel effects to functions that paint them on call, all built from the shared
 * runs, rattles and thuds of SoundEffects; streaks and growing wilds climb, while the zap zigzags
 * downwards.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>What the effects on the reels sound like.</summary>
static class EffectSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["stackStreak"] = () => Run([64, 71, 76, 83, 88], 0.04, Levels.Event),
        ["movingExpandingWild"] = () => Run([55, 62, 67, 74, 79], 0.06, Levels.Event),
        ["zap"] = () => Run([103, 91, 100, 86, 96, 79], 0.018, Levels.Chime, 0.15, 0.05f),
        ["symbolWheelSpin"] = () => Rattle(660),
        ["symbolWheelStop"] = () => Thud(520),
    };
}
