/*
 * Maps wheel sounds to functions that paint on call; spin and stop are both given 60, so change
 * them together.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The sounds of all prize wheels.</summary>
static class WheelSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["wheelTick"] = () => Click(820),
        ["wheelSpin"] = () => Tension(60),
        ["wheelStop"] = () => Release(60, Levels.Event),
    };
}
