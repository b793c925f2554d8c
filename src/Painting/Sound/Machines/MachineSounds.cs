using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>A machine's own sounds, in the key and with the lead instrument of its music. Lists are numbered from 0.</summary>
static class MachineSounds
{
    public static readonly IReadOnlyDictionary<string, Func<Tune, PaintedSound>> All = new Dictionary<string, Func<Tune, PaintedSound>>
    {
        ["spinningSounds0"] = tune => Rattle(Voices.Pitch(tune.Note(0))),
        ["spinningSounds1"] = tune => Rattle(Voices.Pitch(tune.Note(2))),
        ["spinningSounds2"] = tune => Rattle(Voices.Pitch(tune.Note(4))),
        ["spinButtonSound"] = tune => Run([tune.Note(0), tune.Note(4), tune.Note(7)], 0.05, 0.6f, 0.35, 0.1f),
        ["reelStopSound"] = tune => Thud(Voices.Pitch(tune.Note(0))),
        ["backgroundMusic"] = tune => tune.Compose(),
        ["freeSpinsMusic"] = tune => tune.Faster(1.16).Compose(),
        ["bonusPickMusic"] = tune => tune.Faster(0.84).Compose(),
        ["wildSoundOverride"] = tune => Run([tune.Note(7), tune.Note(9), tune.Note(11), tune.Note(14)], 0.06),
        ["expandingWildOverride"] = tune => Run([.. Enumerable.Range(0, 10).Select(i => tune.Note(i))], 0.05),
        ["scatterSoundOverride0"] = tune => Landing(tune, 0),
        ["scatterSoundOverride1"] = tune => Landing(tune, 2),
        ["scatterSoundOverride2"] = tune => Landing(tune, 4),
        ["scatterSoundOverride3"] = tune => Landing(tune, 7),
        ["scatterSoundOverride4"] = tune => Landing(tune, 9),
        ["bonusSoundOverride0"] = tune => Landing(tune, 1),
        ["bonusSoundOverride1"] = tune => Landing(tune, 3),
        ["bonusSoundOverride2"] = tune => Landing(tune, 5),
        ["bonusSoundOverride3"] = tune => Landing(tune, 8),
        ["bonusSoundOverride4"] = tune => Landing(tune, 10),
        ["symbolLocked"] = tune => Thud(Voices.Pitch(tune.Note(7))),
        ["respin"] = tune => Run([tune.Note(7), tune.Note(4), tune.Note(7)], 0.07, 0.6f, 0.5),
        ["freeSpinsStartSound"] = tune => Fanfare(tune.Note(0), 2),
        ["freespinsStart"] = tune => Fanfare(tune.Note(0), 1),
        ["specialFeatureWin"] = tune => Fanfare(tune.Note(0) + 2, 2),
    };

    // each landing symbol sounds higher than the one before it
    static PaintedSound Landing(Tune tune, int step) => Run([tune.Note(step), tune.Note(step + 2), tune.Note(step + 4), tune.Note(step + 7)], 0.045, 0.7f, 0.8);
}
