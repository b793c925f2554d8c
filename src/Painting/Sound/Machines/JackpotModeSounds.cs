/*
 * Gives the jackpot mode its landing, waiting and winning sounds, painted from the Tune handed in
 * at each call.
 */
using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The stars and gems of the jackpot mode, in its key.</summary>
static class JackpotModeSounds
{
    /// <summary>
    /// houseGemsNear is a two-second loop that goes on until its player stops it; houseStarsNear
    /// climbs steps 4 to 15 once, in 1.58 s.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["houseStarLands"] = tune => Run([tune.Note(11), tune.Note(14)], 0.05, Levels.Landing, 0.6),
        ["houseGemsNear"] = tune => Tension(tune.Note(0)),
        ["houseStarsNear"] = tune => Run([.. Enumerable.Range(0, 12).Select(i => tune.Note(4 + i))], 0.09, Levels.Tension, 0.5),
        ["houseJackpotLands"] = tune => Release(tune.Note(0), Levels.Event),
        ["houseGemsWin"] = tune => Wins.Fanfare(tune, 3, Levels.Jackpot),
        ["houseStarsWin"] = tune => Wins.Fanfare(tune, 2, Levels.BigWin),
    };
}
