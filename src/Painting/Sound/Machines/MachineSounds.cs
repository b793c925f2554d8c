/*
 * Paints a machine's sounds from the Tune handed to an entry, so one table serves machines in
 * different keys. Lists of numbers are steps of the tune's scale, which Jingle and Steps play in
 * turn; Note and Chord give single notes, which Voices.Pitch makes into a pitch. Background music,
 * free spins and bonus pick play the same tune through an Arrangement, at different speeds.
 * Nothing is kept between calls.
 */
using static Brightwin.Painting.SoundEffects;
using static Brightwin.Painting.Wins;

namespace Brightwin.Painting;

/// <summary>A machine's own sounds, in the key and with the lead instrument of its music. Lists are numbered from 0.</summary>
static class MachineSounds
{
    /// <summary>
    /// Factors for Tune.Faster: above 1 hurries the tune, below 1 slows it down.
    /// </summary>
    const double FreeSpinsHaste = 1.16, BonusPickCalm = 0.84;

    /// <summary>
    /// Scatter and bonus names count differently: scatterSoundOverride0 calls Landing with 0,
    /// bonusSoundOverride0 with 1. Landing(tune, 2) plays steps 3, 4, 5, 6 at two decibels above
    /// Levels.Landing, and higher counts rise in pitch but get no louder. The indexer syntax lets a
    /// repeated name silently replace the earlier entry instead of failing.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["spinningSounds0"] = tune => Rattle(Voices.Pitch(tune.Chord(0))),
        ["spinningSounds1"] = tune => Rattle(Voices.Pitch(tune.Chord(1))),
        ["spinningSounds2"] = tune => Rattle(Voices.Pitch(tune.Chord(2))),
        ["spinButtonSound"] = tune => Jingle(tune, [0, 2, 3], 0.05, Levels.Landing, 0.35),
        ["reelStopSound"] = tune => tune.Lead.Knock.Strike(Voices.Pitch(tune.Note(0)), Levels.ReelStop),
        ["symbolLocked"] = tune => tune.Lead.Knock.Strike(Voices.Pitch(tune.Chord(2)), Levels.ReelStop),
        ["backgroundMusic"] = tune => new Arrangement(tune).Play(),
        ["freeSpinsMusic"] = tune => new Arrangement(tune.Faster(FreeSpinsHaste), isFestive: true).Play(),
        ["bonusPickMusic"] = tune => new Arrangement(tune.Faster(BonusPickCalm)).Play(),
        ["wildSoundOverride"] = tune => Jingle(tune, [4, 5, 7], 0.05, Levels.Landing, 0.5),
        ["expandingWildOverride"] = ExpandingWild,
        ["expandingWild"] = ExpandingWild,
        ["autoSpinStart"] = tune => Jingle(tune, [2, 3, 4, 5], 0.05, Levels.Soft, 0.4),
        ["autoSpinStop"] = tune => Jingle(tune, [5, 3, 2], 0.05, Levels.Soft, 0.4),
        ["betRaised"] = tune => Jingle(tune, [3, 5], 0.05, Levels.Soft, 0.25),
        ["betLowered"] = tune => Jingle(tune, [5, 3], 0.05, Levels.Soft, 0.25),
        ["scatterSoundOverride0"] = tune => Landing(tune, 0),
        ["scatterSoundOverride1"] = tune => Landing(tune, 1),
        ["scatterSoundOverride2"] = tune => Landing(tune, 2),
        ["scatterSoundOverride3"] = tune => Landing(tune, 3),
        ["scatterSoundOverride4"] = tune => Landing(tune, 4),
        ["bonusSoundOverride0"] = tune => Landing(tune, 1),
        ["bonusSoundOverride1"] = tune => Landing(tune, 2),
        ["bonusSoundOverride2"] = tune => Landing(tune, 3),
        ["bonusSoundOverride3"] = tune => Landing(tune, 4),
        ["bonusSoundOverride4"] = tune => Landing(tune, 5),
        ["spinLongerAnticipationLoop"] = tune => Tension(tune.Note(0) - 12),
        ["spinLongerAnticipation"] = tune => Release(tune.Note(0) - 12),
        ["respin"] = tune => Jingle(tune, [3, 2, 3], 0.07, Levels.Event, 0.5),
        ["freespinsStart"] = tune => Fanfare(tune, 1, Levels.MiddleWin),
        ["specialFeatureWin"] = tune => Fanfare(tune, 2, Levels.MiddleWin),
    };

    /// <summary>
    /// Both expanding wild names share this run over steps 0 to 9, so a change here is heard under
    /// either.
    /// </summary>
    static PaintedSound ExpandingWild(Tune tune) => Steps(tune, [.. Enumerable.Range(0, 10)], 0.05, Levels.Chime);

    /// <summary>Each landing symbol sounds higher than the one before it, and louder, for the more there are, the more they bring.</summary>
    static PaintedSound Landing(Tune tune, int count) =>
        Jingle(tune, [count + 1, count + 2, count + 3, count + 4], 0.045, Levels.Landing + Math.Min(count, 2), 0.6);
}
