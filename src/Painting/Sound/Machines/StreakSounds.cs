using static Brightwin.Painting.SoundEffects;

namespace Brightwin.Painting;

/// <summary>The three steps of a hot streak (the bet is locked, the fire breaks out, the bet is free again), and bonus symbols that land, each higher than the last.</summary>
static class StreakSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["betLockedWarm"] = () => Run([55, 62, 67, 67], 0.11, 0.6f, 0.6),
        ["betLockedFire"] = () => Fanfare(62, 2),
        ["betUnlocked"] = () => Run([79, 74, 71, 67, 62], 0.09, 0.6f, 0.7),
        ["grendeSymbolSounds0"] = () => Rising(67),
        ["grendeSymbolSounds1"] = () => Rising(71),
        ["grendeSymbolSounds2"] = () => Rising(74),
        ["grendeSymbolSounds3"] = () => Rising(79),
    };

    static PaintedSound Rising(double root) => Run([root, root + 7, root + 12], 0.05, 0.7f, 0.6);
}
