/*
 * Paints a cherry's pop and a wheel's call and waiting from steps of the machine's Tune.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>Sounds of cherries and bonus wheels, in each machine's key.</summary>
static class ThreeReelSounds
{
    /// <summary>
    /// wheelCall climbs in overlapping threes: 0 2 4, 2 4 6, 4 6 8, 6 8 10.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["cherryPop"] = tune => Run([tune.Note(9), tune.Note(14)], 0.07, Levels.Landing, 0.4),
        ["wheelCall"] = tune => Run([.. Enumerable.Range(0, 12).Select(i => tune.Note(i / 3 * 2 + i % 3 * 2))], 0.07, Levels.Event),
        ["wheelWaits"] = tune => Run([tune.Note(7), tune.Note(4), tune.Note(9), tune.Note(4)], 0.3, Levels.Soft, 0.5),
    };
}
